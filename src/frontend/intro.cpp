#include "frontend/intro.h"

#include <algorithm>
#include <array>

#include "core/program/persistent.h"
#include "core/words/global.h"
#include "core/words/rooms.h"
#include "frontend/title_letters.h"

namespace {

constexpr double kLogoRise = 18;   // above its own place, from which its line counts
constexpr int kListenFrames = 30;  // until the coin that starts the program has rung out
constexpr double kGround = 184;    // where the spool and the hero stand
constexpr double kFallGravity = 0.3, kFallSpeed = 6;
constexpr double kLeastBounce = 0.5;
constexpr double kAboveTheView = -160;
constexpr int kSkipFrames = 30, kShellFrames = 120, kReadFrames = 220;
constexpr double kShellSpeed = 4, kShellMargin = 32;
constexpr double kKnockSpeed = -6, kTurn = -10, kBelow = 16;
constexpr double kDateStep = 0.25;

Persistent& controller() { return *first<Persistent>(); }

void furnish_logo() {
  make<Persistent>(0, 0);
  make<Logo_c>(kScreenWidth / 2, 80);
}

void furnish_intro() {
  world.backgrounds[0].image = spr<"bg_intro">;
  make<Intro_controller>(0, kAboveTheView);
  make<Pelto_intro>(kScreenWidth / 2, kGround - 16);
  make<Shell_intro>(-kShellMargin, kGround);
}

}  // namespace

const Room rm_logo{"rm_logo", kScreenWidth, kScreenHeight, furnish_logo};
const Room rm_intro{"rm_intro", kScreenWidth, kScreenHeight, furnish_intro};

// --- The logo --------------------------------------------------------------------------------

void Logo_c::create() {
  sprite = spr<"spr_logo">;
  alarm[0] = kListenFrames;
}

void Logo_c::alarm0() { snd<"snd_TROV_logo">.play(); }

void Logo_c::draw(Canvas& canvas) {
  canvas.sprite(sprite, 0, x, y - kLogoRise);
  canvas.text(global.font_ui, x, y + 66, "CARGANDO...", kWhite, 1, Align::centre);
}

// --- The letters -----------------------------------------------------------------------------

std::string line_of_the_day(const std::tm& day) {
  constexpr int kDecember = 11, kJanuary = 0;
  if (day.tm_mon == kDecember && day.tm_mday == 24) return "Feliz Navidad";
  if (day.tm_mon == kJanuary && day.tm_mday == 1) return "Feliz Año Nuevo";
  constexpr const char* kDays[] = {"Ya es DOMINGO, ¡A hacer niveles se ha dicho!",
                                   "LUNES",
                                   "MARTES",
                                   "MIERCOLES",
                                   "JUEVES",
                                   "VIERNES",
                                   "SABADO"};
  return kDays[day.tm_wday];
}

void Intro_controller::create() {
  alarm[0] = kSkipFrames;
  std::time_t now = std::time(nullptr);
  day = line_of_the_day(*std::localtime(&now));
}

void Intro_controller::alarm0() { omitir = true; }

void Intro_controller::step() {
  const bool asked =
      mouse.pressed(Mouse::left) ||
      std::ranges::any_of(std::array{Keys::kEnter, Keys::kEscape, Keys::kSpace, global.saltar},
                          [](int key) { return keys.pressed(key); });
  if (omitir && asked) alarm[1] = 1;
}

void Intro_controller::alarm1() {
  snd<"snd_TROV_intro">.stop();
  remove_all<Shell_intro>();
  remove_all<Pelto_intro>();
  controller().alarm[Persistent::NEXT_PICTURE] = 1;
  remove(*this);
}

void Intro_controller::end_step() {
  if (date) alpha = std::min(1.0, alpha + kDateStep);
  if (ready != falling) return;
  const double top = world.view().top;
  if (y < top) {
    gravity = kFallGravity;
    if (vspeed > kFallSpeed) vspeed = kFallSpeed;
    return;
  }
  gravity = 0;
  if (vspeed < 0) return;  // on its way up from a bounce
  if (vspeed > kLeastBounce) {
    vspeed = -vspeed / 2;
    date = true;
    return;
  }
  vspeed = 0;
  y = top;
  ready = settled;
  controller().alarm[Persistent::NEXT_PICTURE] = kReadFrames;
  snd<"snd_TROV_intro">.play();
}

void Intro_controller::draw(Canvas& canvas) {
  if (alpha > 0) {
    canvas.sprite(spr<"spr_intro_date">, 0, 16, 16, {.alpha = alpha});
    canvas.text(global.font_ui, 34, 13, day, kWhite, alpha);
  }
  draw_title(canvas, spr<"spr_title_letters">, 0, x, y);
}

// --- The scene -------------------------------------------------------------------------------

void Shell_intro::create() {
  sprite = spr<"spr_intro_shell">;
  frame_speed = 0.25;
  alarm[0] = kShellFrames;
}

void Shell_intro::alarm0() { hspeed = kShellSpeed; }

void Shell_intro::outside_room() {
  if (x > world.room_width + kShellMargin) remove(*this);
}

void Pelto_intro::create() {
  sprite = spr<"spr_intro_pelto">;
  frame_speed = 0;
}

void Pelto_intro::hit(Shell_intro&) {
  if (ready) return;
  ready = true;
  frame = 1;
  vspeed = kKnockSpeed;
  snd<"snd_ORVO_kick">.play();
}

void Pelto_intro::end_step() {
  if (!ready) return;
  gravity = kFallGravity;
  if (vspeed > kFallSpeed) vspeed = kFallSpeed;
  angle += kTurn;
  if (top() <= world.room_height + kBelow) return;
  if (auto* intro = first<Intro_controller>()) intro->ready = Intro_controller::falling;
  remove(*this);
}
