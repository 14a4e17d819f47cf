#include "frontend/online/login_screen.h"

#include "core/program/persistent.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "editor/cursor.h"
#include "engine/outside/input.h"
#include "engine/outside/platform.h"
#include "frontend/intro.h"
#include "frontend/title_letters.h"

namespace {

constexpr double kLogInX = 121, kGuestX = 151, kButtonsY = 134;
constexpr double kSocialX = 288, kSocialStep = 23, kSocialY = 190;
constexpr double kVersionX = 8, kVersionY = 198;

constexpr double kWindowX = 112, kWindowY = 12;
constexpr double kFieldX = 14, kButtonX = 122, kFieldY = 94, kCloseX = 138, kCloseY = 6;
constexpr double kHeadingX = 80, kHeadingY = 22;
constexpr double kTextRoom = 80;  // px for what is seen of a name

}  // namespace

// --- The screen ------------------------------------------------------------------------------

void Login_control::create() {
  remove_all<Intro_controller>();
  snd<"snd_add_paracaidas">.play();
  world.backgrounds[0].image = spr<"bg_login">;
  make<Btn_iniciar>(0, 0).place_at(kLogInX, kButtonsY);
  make<Btn_invitado>(0, 0).place_at(kGuestX, kButtonsY);
  const std::string* kAddresses[] = {&online.social_news, &online.social_pictures,
                                     &online.social_films, &online.social_talk};
  for (int i = 0; i < 4; ++i) {
    if (kAddresses[i]->empty()) continue;
    auto& button = make<Btn_social>(0, 0);
    button.address = *kAddresses[i];
    button.frame = i;
    button.place_at(kSocialX + kSocialStep * i, kSocialY);
  }
  make<Cursor>(0, 0);
}

void Login_control::draw(Canvas& canvas) {
  draw_title(canvas, spr<"spr_title_letters">, 0, 0, 0);
  canvas.text(global.font_ui, kVersionX, kVersionY, global.ver);
}

void Btn_iniciar::create() {
  sprite = spr<"spr_btn_iniciar">;
  wakes = true;
}

void Btn_iniciar::press() {
  if (can_open(::kind<Iname_control2>)) make_kind<Iname_control2>(kWindowX, kWindowY);
}

void Btn_invitado::create() {
  sprite = spr<"spr_btn_invitado">;
  wakes = true;
}

void Btn_invitado::press() {
  snd<"snd_aceptar">.play();
  if (online.my1.empty())
    make<Iname_control>(0, 0);
  else
    world.enter(rm_title);
}

void Btn_social::create() { sprite = spr<"spr_social">; }
void Btn_social::press() { open_web_page(address); }
void Btn_social::paint_face(Canvas& canvas) {
  canvas.sprite(effect_hover ? spr<"spr_social_hover"> : sprite.get(), frame, shown_x(), shown_y(),
                look());
}

// --- The window ------------------------------------------------------------------------------

void Iname_control::create() {
  depth = kWindowDepth;
  sprite = spr<"spr_login_window">;
  place_at(kWindowX, kWindowY);
  freeze();
  add<Iname>(kWindowX + kFieldX, kWindowY + kFieldY);
  add<Bl2>(kWindowX + kButtonX, kWindowY + kFieldY);
  add<Iname_close>(kWindowX + kCloseX, kWindowY + kCloseY);
}

void Iname_control::paint(Canvas& canvas) {
  canvas.stretched(spr<"spr_expand_bg">, 0, 0, 0, World::kViewWidth, World::kViewHeight);
  Sheet::paint(canvas);
  canvas.text(global.font_ui, x_pos + kHeadingX, y_pos + kHeadingY, "NOMBRE DE USUARIO", kWhite, 1,
              Align::centre);
}

void Iname::create() {
  sprite = spr<"spr_login_field">;
  focus(true);
}

// The end of a long name.
std::string Iname::shown() const {
  std::string text = new_texto;
  while (global.font_ui.width(text) > kTextRoom) do
      text.erase(0, 1);
    while ((text[0] & 0xc0) == 0x80);  // in the middle of a letter
  return text;
}

void Bl2::create() { sprite = spr<"spr_login_ok">; }

bool Bl2::listens() const {
  const auto* field = first<Iname>();
  return Control::listens() && field != nullptr && !field->new_texto.empty() &&
         field->new_texto != " " && !exists<Toast>();
}

void Bl2::step() {
  Control::step();
  if (!keys.pressed(Keys::kEnter)) return;
  listens() ? press() : refuse();
}

void Bl2::press() {
  snd<"snd_aceptar">.play();
  frame = 1;
  disabled = true;
  online.my1 = first<Iname>()->new_texto;
  first<Persistent>()->save_settings();
  world.enter(rm_title);
}

void Iname_close::create() {
  sprite = spr<"spr_close">;
  wakes = true;
}

void Iname_close::press() {
  snd<"snd_back">.play();
  remove_all<Iname_control>();
}
