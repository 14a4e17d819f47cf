#include "frontend/online/upload.h"

#include <algorithm>

#include "core/words/global.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/texts.h"
#include "engine/outside/platform.h"
#include "frontend/online/proofs.h"
#include "frontend/online/reply.h"
#include "frontend/online/server_themes.h"
#include "levelfiles/level_file.h"
#include "levelfiles/reader.h"
#include "ui/busy.h"
#include "ui/pointer.h"

namespace {

constexpr int kBeforeSending = 120, kPatience = 2400;  // frames
constexpr int kBeforePress = 15, kPressed = 6;

constexpr double kMiddle = World::kViewWidth / 2.0;
constexpr double kWindowX = 84, kWindowY = 58, kWindowWide = 216, kWindowHigh = 100;
constexpr double kTextY = 72, kBusyY = 112;
constexpr double kOutX = 136, kOutY = 128, kAgainX = 98, kBesideX = 200;
constexpr int kTextWidth = 196;

}  // namespace

// --- On its way ------------------------------------------------------------------------------

void Upload::create() {
  depth = kWindowDepth - 2;
  if (!exists<Pointer>()) make<Pointer>(0, 0);
  alarm[0] = kBeforeSending;
}

void Upload::alarm0() {
  const std::string& file = global.levelbiblioteca;
  const std::optional<std::string> text = verify_pub(level_path(file));
  const std::optional<Json> level = text ? open_level(*text) : std::nullopt;
  can_be_sent_ = level.has_value();
  if (!level) return fail();
  const LevelLook look = read_look(*level);
  const auto theme = std::ranges::find(kServerThemes, look.entorno, &ServerTheme::theme);
  request_ = ask_server(*this, "stage/upload",
                        {{"name", file.substr(0, file.rfind(kLevelEnding))},
                         {"desc", "Sin Descripción"},
                         {"aparience", std::to_string(look.apariencia)},
                         {"entorno", theme->number},
                         {"tags", online.tag1_pub + ',' + online.tag2_pub},
                         {"trv", *text}});
  alarm[1] = kPatience;
}

void Upload::alarm1() { fail(); }

void Upload::fail() { end(with_code("Hubo un Problema al publicar el nivel", "002")); }

void Upload::answered(const Answer& answer) {
  if (answer.request != request_) return;
  const Reply reply = read_reply(answer);
  if (reply.kind == Reply::UNREADABLE) return;
  if (reply.kind == Reply::REFUSED) return end(with_code(reply.message, reply.code));
  if (reply.kind == Reply::LOST || !reply.body.contains("success")) return fail();
  forget_cleared(global.levelbiblioteca);
  can_be_sent_ = false;
  text2 = name_in(reply.body, "id");
  end(fitted(name_in(reply.body, "success"), 2 * kTextWidth));
}

void Upload::end(const std::string& message) {
  alarm[1] = 0;
  message_ = message;
  clear();
  auto& out = add<Continue_btn>(can_be_sent_ ? kBesideX : kOutX, kOutY);
  out.text = text2.empty() ? "Salir" : "Copiar y Salir";
  if (!can_be_sent_) return;
  out.sprite = spr<"spr_bt_ok">;
  auto& again = add<Continue_btn>(kAgainX, kOutY);
  again.sprite = spr<"spr_bt_ok">;
  again.text = "Reintentar";
  again.sends_again = true;
  again.leads_back = false;
}

void Upload::send_again() {
  message_.clear();
  clear();
  alarm0();
}

void Upload::paint(Canvas& canvas) {
  const bool ended = !message_.empty();
  std::string text = ended ? in_lines(message_, kTextWidth) : "Publicando..";
  if (!text2.empty()) text += '#' + fitted("ID: " + text2, kTextWidth);
  paint_upload(canvas, text, !ended);
}

void paint_upload(Canvas& canvas, const std::string& text, bool busy) {
  canvas.stretched(spr<"spr_expand_bg">, 0, 0, 0, World::kViewWidth, World::kViewHeight);
  canvas.stretched(spr<"spr_question_box">, 0, kWindowX, kWindowY, kWindowWide, kWindowHigh);
  canvas.text(global.font_ui, kMiddle, kTextY, text, kWhite, 1, Align::centre);
  if (busy) draw_busy(canvas, kMiddle, kBusyY);
}

// --- The ways on -----------------------------------------------------------------------------

void Continue_btn::create() {
  sprite = spr<"spr_bt_parent">;
  leads_back = true;
  wait(kBeforePress);
}

void Continue_btn::press() {
  snd<"snd_aceptar">.play();
  frame = 1;
  disabled = true;
  if (!sends_again) set_clipboard(first<Upload>()->text2);
  alarm[0] = kPressed;
}

void Continue_btn::alarm0() {
  if (sends_again) return first<Upload>()->send_again();
  global.apariencia = PELK;
  init_globals();
  world.enter(rm_biblioteca);
}
