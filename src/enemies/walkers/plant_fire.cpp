#include "enemies/walkers/plant_fire.h"

#include "core/parents/flight.h"
#include "core/remains/enemy_dead.h"
#include "core/words/styles.h"
#include "enemies/walkers/jumpvorfid.h"
#include "engine/world/reals.h"

namespace {

constexpr int kSetOff = 2, kFirstShot = 120;  // frames
constexpr int kHoldsBreath = 30, kShut = 40, kRests = 100;
constexpr double kSpits = 5;  // the frame of Kavra's picture in which it does
constexpr double kAnimation = 0.1, kKavraAnimation = 0.25;
constexpr double kFriction = 0.15;
constexpr double kEyes = 21;  // px above its place: he is above or below that
constexpr double kHighMouth = 11, kLowMouth = 6, kLips = 10;
constexpr double kFlight = 1, kRise = 0.5, kSwimming = 0.5;  // the last: part of both
constexpr double kHalf = 8;
constexpr double kCrown = 6;  // px above its place

}  // namespace

void Plant_fire::create() {
  stomp = SPIKED;
  show(in_style<"vplant_fire_up">());
  alarm[2] = kFirstShot;
  alarm[SETS_OFF] = kSetOff;
}

void Plant_fire::show(Sprite look) {
  sprite = look;
  frame = 0;
  frame_speed = by_style(kAnimation, kKavraAnimation);
}

void Plant_fire::face_hero() {
  const auto* hero = world.first(::kind<Pelto>);
  direct = hero != nullptr && more(hero->x, x) ? 1 : -1;
}

void Plant_fire::aim() {
  const auto* hero = world.first(::kind<Pelto>);
  if (hero == nullptr || same(hero->y, y - kEyes)) return;
  const bool up = hero->y < y - kEyes;
  if (up == aims_up) return;
  aims_up = up;
  sprite = up ? in_style<"vplant_fire_up">() : in_style<"vplant_fire_down">();
}

void Plant_fire::step() {
  Enemyparent::step();
  if (!gone() && paracaidas) drops_parachute(x, y);
}

void Plant_fire::end_step() {
  if (stands()) hspeed = approach(hspeed, 0, kFriction);
  if (!shoot) aim();
  face_hero();
  if (wings) wings_anim += wing_beat();
  if (global.apariencia == KAVRA && shoot && !anim_shoot && at_least(frame, kSpits)) {
    alarm[3] = 1;
    anim_shoot = true;
  }
}

// --- A shot ----------------------------------------------------------------------------------

void Plant_fire::alarm2() {
  shoot = true;
  if (global.apariencia == KAVRA)
    return show(aims_up ? spr<"spr_KAVRA_vplant_up_shoot"> : spr<"spr_KAVRA_vplant_down_shoot">);
  frame = 1;
  frame_speed = 0;
  alarm[3] = kHoldsBreath;
}

void Plant_fire::alarm3() {
  snd<"snd_flarn">.restart();
  const double slow = swimming ? kSwimming : 1;
  if (Instance* fire =
          make_kind<Plantfire>(x + kLips * direct, y - (aims_up ? kHighMouth : kLowMouth))) {
    fire->hspeed = kFlight * slow * direct;
    fire->vspeed = kRise * slow * (aims_up ? -1 : 1);
  }
  if (global.apariencia == KAVRA) return;
  frame = 0;
  alarm[4] = kShut;
}

void Plant_fire::alarm4() {
  shoot = anim_shoot = false;
  show(aims_up ? in_style<"vplant_fire_up">() : in_style<"vplant_fire_down">());
  alarm[2] = kRests;
}

void Plant_fire::animation_end() {
  if (global.apariencia == KAVRA && shoot) alarm4();
}

// --- How it looks, and what ends it ----------------------------------------------------------

void Plant_fire::draw(Canvas& canvas) {
  if (paracaidas) draw_parachute(canvas, x, y - kCrown);
  if (wings) draw_plant_wings(canvas, *this, wings_anim);
  Enemyparent::draw(canvas);
}

void Plant_fire::removed() {
  if (wings) drop_wings(x, y);
}

void Plant_fire::die(Instance& hitter) {
  leave_corpse(*this, hitter, sheet_corpse(spr<"spr_plant_fire_deads">, direct, kHalf));
  remove(*this);
}
