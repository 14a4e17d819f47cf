#include "frontend/menus/publish.h"

#include <algorithm>

#include "core/words/global.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "editor/panels/parent_layout.h"
#include "frontend/online/name_windows.h"
#include "frontend/online/proofs.h"
#include "frontend/online/upload.h"
#include "ui/busy.h"

namespace {

constexpr int kLooks = 16;
constexpr double kSignLeft = 42, kSignTop = 14;

// Chosen so that no harmless word holds one of them.
constexpr std::string_view kRude[] = {
    "mierda",  "joder",   "gilipolla", "cabron",  "cabrón",  "maricon", "maricón", "pendejo",
    "hijoput", "putada",  "putero",    "vergazo", "follar",  "cojones", "chingar", "coñazo",
    "cocaina", "cocaína", "marihuana", "hdp",     "subnorm", "mrd"};

// In UTF-8 the letters from À to Þ lie 32 before their small ones, behind a byte of their own.
std::string small_letters(std::string text) {
  for (std::size_t i = 0; i < text.size(); ++i) {
    const auto letter = static_cast<unsigned char>(text[i]);
    const bool accented = i > 0 && text[i - 1] == '\xc3' && letter >= 0x80 && letter <= 0x9e;
    if (accented || (letter >= 'A' && letter <= 'Z')) text[i] = static_cast<char>(letter + 32);
  }
  return text;
}

}  // namespace

bool is_rude(std::string name) {
  name = small_letters(std::move(name));
  return std::ranges::any_of(
      kRude, [&name](std::string_view word) { return name.find(word) != name.npos; });
}

void Bt_pub::create() {
  Gb_deed::create();
  text = "Publicar";
  icon = 2;
  disabled = !first<Gb_level>()->is_own();
}

void Bt_pub::press() {
  if (!knows_server()) return;
  snd<"snd_aceptar">.play();
  if (!online.logged_in()) {
    make_kind<Iname_control2>(0, 0);
    return;
  }
  text.clear();
  alarm[0] = kLooks;
}

void Bt_pub::alarm0() {
  text = "Publicar";
  auto& answer = make<Alert_message>(0, 0);
  is_rude(global.levelbiblioteca) ? answer.refuse() : answer.ask_to_play();
}

void Bt_pub::paint_face(Canvas& canvas) {
  if (!text.empty()) return Gb_deed::paint_face(canvas);
  Control::paint_face(canvas);
  draw_busy(canvas, shown_x() + kSignLeft, shown_y() + kSignTop);
}

void Alert_message::refuse() {
  text = "No se puede publicar este nivel debido a que#utiliza un lenguaje inapropiado";
  answer<Alert_close>("Cerrar");
}

void Alert_message::ask_to_play() {
  constexpr const char* kPlay =
      "Para poder publicar el nivel, debes comprobar#que puedes superarlo. ¿Quieres intentarlo "
      "ahora?";
  constexpr const char* kSend = "Ya has superado este nivel.#¿Quieres publicarlo ahora?";
  text = is_cleared(global.levelbiblioteca) ? kSend : kPlay;
  offer_yes_and_no<Alert_button, Alert_close>();
}

void Alert_button::press() {
  if (is_cleared(global.levelbiblioteca)) {
    snd<"snd_aceptar">.play();
    make<Upload>(0, 0);
    return remove(*sheet);
  }
  snd<"snd_biblioteca">.stop();
  snd<"snd_inventory">.play();
  online.verpub = 1;
  world.enter(rm_biblioteca_play);
}
