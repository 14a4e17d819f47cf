#include <cmath>

#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

// What each form does on the attack key and out of a spin jump.
namespace {

constexpr double kHand = 12;  // below his top
constexpr double kReach = 14, kShortReach = 8;
constexpr int kThrowPose = 9, kLongThrowPose = 20, kCapeSpin = 25, kBetweenShots = 10;
constexpr double kFireball = 3, kSpunFireball = 4.5, kSnowball = 2.6;
constexpr double kSuperball = 4.5, kSwimmingSuperball = 3, kHammer = 1.5;

template <class Goose>
bool seated_in(const Pelto& hero) {
  return hero.inclown == Pelto::SEATED && hero.touching<Goose>(body(hero));
}

// At most `limit` of a kind fly at once. The worn gold block turns some of them to gold.
template <class Shot, class Golden = Shot>
bool shoot(const Pelto& hero, int limit, double reach, double speed) {
  if (count<Shot>() >= limit) return false;
  double x = hero.x + reach * hero.direct, y = hero.y + kHand;
  Instance* shot = exists<Brickhelmet>() ? make_kind<Golden>(x, y) : make_kind<Shot>(x, y);
  if (shot) shot->hspeed = speed;
  return true;
}

void shoot_from_spin(const Pelto& hero, int way) {
  if (hero.holding != Pelto::FREE) return;
  if (global.powerup == FIRE)
    shoot<Fireball, Fireball_b>(hero, 2, kShortReach, kSpunFireball * way);
  else if (global.powerup == PENGUIN)
    shoot<Snowball>(hero, 2, kShortReach, kSnowball * way);
}

void throw_something(Pelto& hero) {
  if (seated_in<Clown_fire>(hero)) return;
  bool thrown = false;
  int pose = global.apariencia == KAVRA ? kLongThrowPose : kThrowPose;
  switch (global.powerup) {
    case FIRE:
      thrown = shoot<Fireball, Fireball_b>(
          hero, 2, global.apariencia == ORVO ? kShortReach : kReach, kFireball * hero.direct);
      break;
    case PENGUIN:
      thrown = shoot<Snowball>(hero, 2, kReach, kSnowball * hero.direct);
      pose = kLongThrowPose;
      break;
    case SUPERBALL:
      thrown = shoot<Superball>(hero, 1, 0,
                                (hero.isswim ? kSwimmingSuperball : kSuperball) * hero.direct);
      break;
    case HAMMER:
      thrown =
          !(hero.sprite == peltojumpstar()) &&
          shoot<Hammer, Hammer_b>(hero, 2, kReach, (std::abs(hero.hspeed) + kHammer) * hero.direct);
      break;
  }
  if (thrown) hero.firing = pose;
}

void strike_around(Pelto& hero) {
  if (riding() || seated_in<Clown>(hero)) return;
  if (global.powerup == CAPE) {
    snd<"snd_spin">.restart();
    hero.caped = true;
    hero.alarm[Pelto::SPIN] = kCapeSpin;
  } else if (global.powerup == LEAF) {
    if (!(hero.sprite == peltojumpstar()) && !exists<Spinner>()) make_kind<Spinner>(hero.x, hero.y);
  } else if (global.powerup == COSTUME) {
    if (exists<Kest_atack>() || hero.down_atack != 0 || hero.arrow != 0) return;
    Instance* slash = make_kind<Kest_atack>(hero.x, hero.y);
    if (slash && hero.direct < 0) slash->mask = spr<"spr_ORVO_kest_atack_mask">;
  }
}

}  // namespace

void Pelto::alarm7() {
  shoot_from_spin(*this, 1);
  if (stompstyle) alarm[SECOND_SHOT] = kBetweenShots;
}

void Pelto::alarm8() { shoot_from_spin(*this, -1); }

void Pelto::alarm10() {
  bool hands = holding == FREE || (holding == RIDING && global.drovi == SHOE);
  if (disablecontrols != ENABLED || !hands || skidnow || walljump != 0 || stompstyle || isduck)
    return;
  throw_something(*this);
  strike_around(*this);
}
