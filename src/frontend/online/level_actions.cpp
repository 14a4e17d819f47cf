#include "frontend/online/level_actions.h"

#include <array>

#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/texts.h"
#include "engine/outside/platform.h"
#include "frontend/icon_names.h"
#include "frontend/online/level_cards.h"
#include "frontend/online/reply.h"
#include "levelfiles/download.h"
#include "ui/busy.h"

namespace {

using namespace menu_icon;

constexpr int kStaysArmed = 120, kPatience = 300;  // frames
constexpr int kPause = 5;                          // seconds
constexpr int kToastWidth = 300;

const OnlineLevel& shown_level() { return first<Nm_card_expand>()->level; }

// Servers may tell an error as if it were a level.
bool is_level_text(const Answer& answer) {
  if (!arrived(answer) || answer.text.empty() || answer.text.size() > kLargestLevel) return false;
  if (is_signed(answer.text)) return true;
  constexpr std::array kErrors = {"Error", "Code", "Message"};
  return std::ranges::none_of(
      kErrors, [&answer](const char* word) { return answer.text.find(word) != std::string::npos; });
}

}  // namespace

void Text_fetcher::show(const char* label) {
  sprite = spr<"spr_nm_deed">;
  text = label;
}

bool Text_fetcher::listens() const {
  return frame == kIdle && !waiting_ && Button_parent::listens();
}

void Text_fetcher::press() {
  snd<"snd_aceptar">.play();
  frame = kBusy;
  waiting_ = true;
}

void Text_fetcher::paint_face(Canvas& canvas) {
  if (!waiting_) return Button_parent::paint_face(canvas);
  Control::paint_face(canvas);
  draw_busy(canvas, shown_x() + sprite->width() / 2.0, shown_y() + sprite->height() / 2.0);
}

// --- Playing ---------------------------------------------------------------------------------

void Nm_play::create() {
  show("Jugar");
  by_enter = ELSE;
}

bool Nm_play::listens() const { return !pause_.runs() && Text_fetcher::listens(); }

void Nm_play::press() {
  Text_fetcher::press();
  request_ = http_get(*this, shown_level().archivo);
  alarm[0] = kPatience;
}

void Nm_play::answered(const Answer& answer) {
  if (answer.request != request_) return;
  waiting_ = false;
  is_level_text(answer) ? play(answer.text) : failed();
}

void Nm_play::alarm0() {
  waiting_ = false;
  failed();
}

void Nm_play::failed() {
  alarm[0] = 0;
  pause_.start(kPause);
}

void Nm_play::step() {
  frame = busy() ? kBusy : kIdle;
  text = pause_.runs() ? pause_.text() : "Jugar";
  c_button = pause_.runs() ? kWhite : kInkRed;
  Text_fetcher::step();
}

void Nm_play::play(const std::string& level) {
  alarm[0] = 0;
  const OnlineLevel& shown = shown_level();
  online.nm_play = level;
  online.level_id = shown._id;
  online.level_name = shown.name;
  online.level_like = online.liked_CR = shown.liked;
  online.id_CR = shown._id;
  online.complete_CR = shown.completed;
  online.tag1_pub = shown.etiquetas[0];
  online.tag2_pub = shown.etiquetas[1];
  online.nrecord = shown.nrecord;
  online.author = shown.author;
  world.enter(rm_biblioteca_play);
}

// --- Keeping a copy --------------------------------------------------------------------------

void Nm_download::create() { show("Descargar"); }

void Nm_download::press() {
  Text_fetcher::press();
  make<Download>(0, 0).fetch(shown_level(), *this);
}

void Nm_download::end(bool kept) {
  waiting_ = false;
  frame = kept ? kDone : kIdle;
  if (kept) c_button = kInkGrey;
}

void Download::fetch(const OnlineLevel& level, const Nm_download& button) {
  name_ = level.name;
  button_ = button;
  http_get(*this, level.archivo);
}

void Download::answered(const Answer& answer) {
  const bool kept = is_level_text(answer) && keep_download(name_, answer.text);
  kept ? toast(kToastDone, "Nivel descargado")
       : toast(kToastError, "No se pudo descargar el nivel");
  if (button_) button_->end(kept);
  remove(*this);
}

// --- Deleting --------------------------------------------------------------------------------

void Nm_delete::create() {
  sprite = spr<"spr_nm_delete">;
  deletes = true;
}

void Nm_delete::alarm0() { frame = kIdle; }

void Nm_delete::press() {
  if (frame == kSent) return;
  snd<"snd_delete_level">.play();
  if (frame == kIdle) {
    frame = kArmed;
    alarm[0] = kStaysArmed;
    return;
  }
  frame = kSent;
  request_ = ask_about_stage(*this, shown_level()._id, "delio");
}

void Nm_delete::answered(const Answer& answer) {
  if (answer.request != request_) return;
  const Reply reply = read_reply(answer);
  if (reply.kind == Reply::REFUSED) toast(kToastError, fitted(reply.message, kToastWidth));
  if (reply.kind == Reply::LOST) toast(kToastError, "Ocurrio un Error");
  if (reply.kind != Reply::ANSWERED) return;
  online.map_consult.clear();
  world.restart_room();
}

// --- Promoting -------------------------------------------------------------------------------

void Nm_star::create() { sprite = spr<"spr_nm_star">; }

void Nm_star::press() {
  snd<"snd_aceptar">.play();
  request_ = ask_about_stage(*this, shown_level()._id, "switch/promising");
}

void Nm_star::answered(const Answer& answer) {
  if (answer.request != request_) return;
  const Reply reply = read_reply(answer);
  if (reply.kind == Reply::REFUSED) toast(kToastError, fitted(reply.message, kToastWidth));
  if (reply.kind == Reply::LOST) toast(kToastError, "Ocurrio un error");
  if (reply.kind != Reply::ANSWERED) return;
  frame = text_in(reply.body, "type") == "promising";
  toast(kToastDone, frame == 1 ? "Se agrego a prometedores" : "Se elimino de prometedores");
}
