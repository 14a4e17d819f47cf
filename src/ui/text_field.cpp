#include "ui/text_field.h"

#include <algorithm>

#include "core/program/persistent.h"
#include "core/words/global.h"
#include "engine/outside/platform.h"
#include "ui/letter_board.h"
#include "ui/sheet.h"
#include "ui/steering.h"

namespace {

constexpr int kBlink = 30;  // frames

Ref<Text_field> listener;  // one field has the focus at a time
Ref<Text_field> latest;    // the one that had it last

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

// Below another window it only rests.
Text_field* Text_field::in_focus() {
  Text_field* field = listener.get();
  return field != nullptr && in_reach(field->sheet.get()) ? field : nullptr;
}

// What is typed belongs to that one alone.
void Text_field::focus(bool on) {
  if (on == write) return;
  if (Text_field* other = listener.even_asleep(); on && other != nullptr) other->write = false;
  listener = on ? Ref<Text_field>(this) : Ref<Text_field>();
  latest = this;
  keys.typed = on ? new_texto : "";
  write = on;
}

void Text_field::fill(const std::string& text) {
  new_texto = text;
  if (write) keys.typed = text;
}

void Text_field::add(const std::string& letter) {
  if (global.font_ui.width(new_texto) < widest()) fill(cleaned(new_texto + letter));
}

void Text_field::take_back() {
  std::string text = new_texto;
  remove_last_letter(text);
  fill(cleaned(text));
}

void Text_field::mouse_press() {
  if (!listens()) return;
  if (!has_keyboard())
    request_ = ask_text(*this, question(), proposal());
  else if (steering().leads() && steering().pad_presses())
    make<Letter_board>(0, 0).write_for(*this);
  else
    focus(true);
}

bool Text_field::is_due() const {
  const bool other_is_next = latest && latest != Ref<Text_field>(this) && latest->listens();
  return sheet && in_focus() == nullptr && !other_is_next && !steering().leads() && listens();
}

void Text_field::step() {
  Control::step();
  if (mouse.pressed(Mouse::right) && effect_hover && listens()) {
    focus(false);
    make<Letter_board>(0, 0).write_for(*this);
  }
  if (!has_keyboard()) return;
  if (is_due()) focus(true);
  if (in_focus() != this) return;
  input.write();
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
  if (answer.request == request_ && answer.ok && !answer.text.empty())
    new_texto = cleaned(answer.text);
}

void Text_field::paint_face(Canvas& canvas) {
  Control::paint_face(canvas);
  const double left = shown_x() + text_place().x, top = shown_y() + text_place().y;
  canvas.text(global.font_ui, left, top, shown(), kBlack);
  if (write && world.clock() / kBlink % 2 == 0) {
    const double end = left + global.font_ui.width(shown()) + 1;
    canvas.line(end, top + 2, end, top + 10, kBlack);
  }
}
