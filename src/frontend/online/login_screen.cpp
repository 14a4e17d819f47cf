/*
 * Builds the screen that asks who plays, and leads on from there. Login_control clears away the
 * intro's controller and sets out the buttons. The account's button opens the login window if a
 * server is configured; the guest's goes straight to the title room if online.my1 holds a name,
 * and otherwise opens a window to ask for one.
 */
#include "frontend/online/login_screen.h"

#include "core/words/global.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "engine/outside/platform.h"
#include "frontend/intro.h"
#include "frontend/online/name_windows.h"
#include "frontend/title_letters.h"
#include "ui/pointer.h"

namespace {

constexpr double kLogInX = 121, kGuestX = 151, kButtonsY = 134;
constexpr double kSocialX = 288, kSocialStep = 23, kSocialY = 190;
constexpr double kVersionX = 8, kVersionY = 198;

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
    // An empty address gets no button, and its place stays free: without the second, the others
    // stand at 288, 334 and 357. As i also picks the picture, the addresses must keep the order of
    // the sprite's frames.
    if (kAddresses[i]->empty()) continue;
    auto& button = make<Btn_social>(0, 0);
    button.address = *kAddresses[i];
    button.frame = i;
    button.place_at(kSocialX + kSocialStep * i, kSocialY);
  }
  make<Pointer>(0, 0);
}

void Login_control::draw(Canvas& canvas) {
  draw_title(canvas, spr<"spr_title_letters">, 0, 0, 0);
  canvas.sprite(spr<"spr_title_bar">, 1, kVersionX - 6, kVersionY + 2);
  canvas.text(global.font_ui, kVersionX, kVersionY, global.ver);
}

void Btn_iniciar::create() {
  sprite = spr<"spr_btn_iniciar">;
  wakes = true;
}

void Btn_iniciar::press() {
  if (!knows_server()) return;
  snd<"snd_aceptar">.play();
  make<Iname_control2>(0, 0);
}

void Btn_invitado::create() {
  sprite = spr<"spr_btn_invitado">;
  wakes = true;
  // Enter presses this one, as it does the buttons of the name windows.
  by_enter = ELSE;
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
  // One frame number serves both sprites, so their pictures must stand in the same order.
  canvas.sprite(effect_hover ? spr<"spr_social_hover"> : sprite.get(), frame, shown_x(), shown_y(),
                look());
}
