#include "ui/text_field.h"

#include <algorithm>

#include "core/program/persistent.h"
#include "core/words/global.h"
#include "engine/outside/platform.h"

namespace {

constexpr int kBlink = 30;  // frames

bool has_keyboard() {
  const auto* controller = first<Persistent>();
  return controller == nullptr || !controller->modo_android;
}

}  // namespace

std::string Text_field::cleaned(const std::string& typed) const {
  std::string text = typed;
  std::erase(text, '#');  // the line break of drawn texts
  return text;
}

// One field has it at a time: what is typed belongs to that one alone.
void Text_field::focus(bool on) {
  static Ref<Text_field> in_focus;
  if (on == write) return;
  if (Text_field* other = in_focus.even_asleep(); on && other != nullptr) other->write = false;
  in_focus = on ? Ref<Text_field>(this) : Ref<Text_field>();
  keys.typed = on ? new_texto : "";
  write = on;
}

void Text_field::fill(const std::string& text) {
  new_texto = text;
  if (write) keys.typed = text;
}

void Text_field::mouse_press() {
  if (!listens()) return;
  if (has_keyboard())
    focus(true);
  else
    texto_ = ask_text(*this, question(), proposal());
}

void Text_field::step() {
  Control::step();
  if (write && mouse.pressed(Mouse::left) && !effect_hover) focus(false);
  if (!write || !has_keyboard()) return;
  if (global.font_ui.width(new_texto) < widest() || keys.held(Keys::kBackspace))
    keys.typed = new_texto = cleaned(keys.typed);
  else
    keys.typed = new_texto;
}

std::string Text_field::end_of_text(int width) const {
  std::string text = new_texto;
  while (global.font_ui.width(text) > width) {
    text.erase(0, 1);
    while ((text[0] & 0xc0) == 0x80) text.erase(0, 1);  // the rest of that letter
  }
  return text;
}

void Text_field::answered(const Answer& answer) {
  if (answer.request == texto_ && answer.ok && !answer.text.empty())
    new_texto = cleaned(answer.text);
}

void Text_field::removed() { focus(false); }

void Text_field::paint_face(Canvas& canvas) {
  Control::paint_face(canvas);
  const double left = shown_x() + text_place().x, top = shown_y() + text_place().y;
  canvas.text(global.font_ui, left, top, shown(), kBlack);
  if (write && world.clock() / kBlink % 2 == 0) {
    const double end = left + global.font_ui.width(shown()) + 1;
    canvas.line(end, top + 2, end, top + 10, kBlack);
  }
}
