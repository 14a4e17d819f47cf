#include "frontend/online/code_search.h"

#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/texts.h"
#include "engine/outside/input.h"
#include "engine/outside/platform.h"
#include "frontend/online/level_cards.h"
#include "frontend/online/reply.h"
#include "ui/busy.h"

namespace {

constexpr double kFieldX = 107, kFieldY = 72, kButtonX = 254, kCloseX = 357, kCloseY = 11;
constexpr double kPanelX = 36, kPanelY = 46, kPanelWide = 312, kPanelHigh = 104;
constexpr double kHintDown = 24, kMessageDown = 44;
constexpr int kMessageWidth = 290;

constexpr int kSettles = 5, kBeforeSending = 10, kPatience = 600;  // frames
constexpr std::size_t kLetters = 16, kLength = 19;  // of a code; its length with hyphens

bool is_code_letter(char letter) {
  return (letter >= '0' && letter <= '9') || (letter >= 'A' && letter <= 'Z') ||
         (letter >= 'a' && letter <= 'z');
}

}  // namespace

void Nm_search_id_btn::create() {
  sprite = spr<"spr_nm_search_id">;
  wakes = true;
}

void Nm_search_id_btn::press() {
  snd<"snd_select_tile">.play();
  make<Id_input>(0, 0);
}

void Id_input::create() {
  depth = kWindowDepth;
  Nm_input_text& code = add<Nm_input_text>(kFieldX, kFieldY);
  code.type = Nm_input_text::CODE;
  field_ = code;
  add<Id_button>(kButtonX, kFieldY);
  add<Btn_close_search>(kCloseX, kCloseY);
  alarm[0] = kSettles;
}

void Id_input::alarm0() { field_->focus(true); }

void Id_input::paint(Canvas& canvas) {
  canvas.stretched(spr<"spr_expand_bg">, 1, 0, 0, World::kViewWidth, World::kViewHeight);
  canvas.stretched(spr<"spr_question_box">, 0, kPanelX, kPanelY, kPanelWide, kPanelHigh);
  auto line = [&canvas](double down, const std::string& text) {
    canvas.text(global.font_ui, World::kViewWidth / 2.0, kFieldY + down, text, kWhite, 1,
                Align::centre);
  };
  line(kHintDown, "La barra espaciadora pega un código copiado");
  line(kMessageDown, in_lines(mensaje, kMessageWidth));
}

void Id_input::step() {
  if (!field_->write || !keys.pressed(Keys::kSpace)) return;
  const std::string copied = clipboard();
  if (copied.size() == kLength && written_code(copied).size() == kLength) field_->fill(copied);
}

bool Id_input::is_whole() const { return field_->new_texto.size() == kLength; }

std::string written_code(const std::string& typed) {
  std::string code;
  for (char letter : typed)
    if (is_code_letter(letter) && code.size() < kLetters)
      code += letter >= 'a' ? static_cast<char>(letter - 'a' + 'A') : letter;
  return addseparators(code);
}

// --- Asking ----------------------------------------------------------------------------------

void Id_button::create() {
  sprite = spr<"spr_nm_find">;
  by_enter = ELSE;
}

bool Id_button::listens() const {
  const auto* window = first<Id_input>();
  return !busy_ && window != nullptr && window->is_whole() && Control::listens();
}

void Id_button::press() {
  snd<"snd_select_tile">.play();
  first<Id_input>()->mensaje.clear();
  code_ = first<Id_input>()->field().new_texto;
  busy_ = true;
  request_ = 0;  // the code may be another now
  alarm[0] = kBeforeSending;
  alarm[1] = kPatience;
}

void Id_button::alarm0() { request_ = ask_server(*this, "stage/" + url_encoded(code_)); }

void Id_button::alarm1() { fail("Tiempo de conexion agotado", "002"); }

void Id_button::fail(const std::string& message, const std::string& code) {
  busy_ = false;
  alarm[1] = 0;
  first<Id_input>()->mensaje = with_code(message, code);
  first<Id_input>()->field().focus(true);
}

void Id_button::answered(const Answer& answer) {
  if (answer.request != request_) return;
  const Reply reply = read_reply(answer);
  if (reply.kind == Reply::REFUSED) return fail(reply.message, reply.code);
  const Json& level = object_in(reply.body, "result");
  if (reply.kind != Reply::ANSWERED || level.empty()) return fail("Ocurrio un error", "002");
  remove(*sheet);
  make<Nm_card_expand>(0, 0).show(read_online_level(level));
}

void Id_button::paint_face(Canvas& canvas) {
  frame = busy_;
  Control::paint_face(canvas);
  if (busy_)
    draw_busy(canvas, shown_x() + sprite->width() / 2.0, shown_y() + sprite->height() / 2.0);
}

void Btn_close_search::create() { be_cross(); }

void Btn_close_search::press() {
  snd<"snd_item_deselect">.play();
  remove(*sheet);
}
