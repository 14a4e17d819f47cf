#include "ui/sheet.h"

#include <algorithm>
#include <utility>

#include "core/words/helpers.h"
#include "engine/picture/screen.h"
#include "engine/sound/sound.h"
#include "ui/control.h"

namespace {

std::vector<Sheet*> sheets;  // the oldest first

// Also in the frame that removes it: what closes a window must reach nothing behind it.
bool covers(const Sheet& sheet) {
  return sheet.layer != Layer::desk && !sheet.closing() && !sheet.asleep();
}

}  // namespace

Sheet::Sheet() { sheets.push_back(this); }
Sheet::~Sheet() { std::erase(sheets, this); }

void Sheet::clear() {
  for (const Ref<>& part : std::exchange(parts_, {})) remove(part);
}

void Sheet::show_parts(bool shown) {
  for (const Ref<>& part : parts_)
    if (Instance* thing = part.even_asleep()) thing->visible = shown;
}

void Sheet::freeze() {
  Canvas& last = screen.game_image();
  if (Control* marked = marked_control()) {  // what lies on the sheet is marked from now on
    marked->effect_hover = visible = false;
    world.draw(last);
    marked->effect_hover = visible = true;
  }
  back_ = last.copy();
  world.stand_still(*this, is_machinery, World::Stillness::hidden);
}

void Sheet::draw(Canvas& canvas) {
  if (back_) draw_over_view(canvas, *back_);
  Pinned::draw(canvas);
}

void Sheet::removed() { clear(); }

Layer open_layer() {
  Layer open = Layer::desk;
  for (const Sheet* sheet : sheets)
    if (covers(*sheet)) open = std::max(open, sheet->layer);
  return open;
}

void close_sheets() {
  std::vector<Ref<Sheet>> open(sheets.begin(), sheets.end());
  for (const Ref<Sheet>& sheet : open) remove(sheet);
}

Sheet* uppermost() {
  const auto upper = std::find_if(sheets.rbegin(), sheets.rend(),
                                  [](const Sheet* sheet) { return covers(*sheet); });
  return upper != sheets.rend() ? *upper : nullptr;
}

const Sheet* cover_of(const Sheet* sheet) {
  while (sheet != nullptr && sheet->layer == Layer::desk) sheet = sheet->sheet.get();
  return sheet;
}

bool in_reach(const Sheet* on) {
  const Sheet* sheet = cover_of(on);
  for (auto upper = sheets.rbegin(); upper != sheets.rend(); ++upper) {
    if (!covers(**upper)) continue;
    if (*upper == sheet) return true;
    if ((*upper)->layer == Layer::window || sheet == nullptr) return false;
  }
  return sheet == nullptr;
}
