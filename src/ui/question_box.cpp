#include "ui/question_box.h"

#include <algorithm>

#include "core/words/global.h"

namespace {

constexpr double kOverWindows = kWindowDepth - 20;
constexpr double kLeft = 54, kTop = 52, kTextMiddle = 96;
constexpr double kButton = 86, kGap = 16;

}  // namespace

void Question_box::create() {
  depth = kOverWindows;
  sprite = spr<"spr_question_box">;
  place_at(kLeft, kTop);
}

double Question_box::left_of(int place, int places) {
  const double width = places * kButton + (places - 1) * kGap;
  return (World::kViewWidth - width) / 2 + place * (kButton + kGap);
}

void Question_box::paint(Canvas& canvas) {
  canvas.stretched(spr<"spr_expand_bg">, 1, 0, 0, World::kViewWidth, World::kViewHeight);
  Sheet::paint(canvas);
  const auto lines = 1 + std::ranges::count(text, '#');
  canvas.text(global.font_ui, World::kViewWidth / 2.0,
              kTextMiddle - static_cast<double>(lines * global.font_ui.line_height()) / 2, text,
              kWhite, 1, Align::centre);
}

void Closing_answer::press() {
  snd<"snd_item_select">.play();
  remove(*sheet);
}
