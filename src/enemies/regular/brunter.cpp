#include "enemies/regular/brunter.h"

#include <cmath>

#include "core/parents/blockparent.h"
#include "core/parents/flight.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/remains/wings_dead.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr int kFirstLook = 60, kLooksAgain = 32, kAfterBlow = 60, kWalks = 120;  // frames
constexpr int kFirstHoof = 6, kHooves = 7;
constexpr double kWalk = 1, kCharge = 1.75;
constexpr double kSpeedsUp = 1.5, kWingedSpeedsUp = 2.5;  // from its walk
constexpr double kJump = -4.5;
constexpr double kBack = 16, kOvershoots = 32;  // px
constexpr double kStanding = 0.15, kStopped = 0.1, kWalking = 0.15, kRunning = 0.3;
// How near a brick has to be, in px, and its speed.
constexpr double kFlipLeft = 3, kFlipRight = 1;
constexpr int kPoints = 4;  // 2000

// There is no such beast in Kavra.
template <Name Look>
Sprite look() {
  return by_style<Sprite>(spr<joined<"spr_ORVO_brunter", Look>()>,
                          spr<joined<"spr_TESK_brunter", Look>()>,
                          spr<joined<"spr_brunter", Look>()>, spr<joined<"spr_brunter", Look>()>);
}
Sprite standing() { return look<"_idle">(); }
Sprite running() { return look<"">(); }
Sprite jumping() { return look<"_jump">(); }
Sprite hurt() { return look<"_damage">(); }

}  // namespace

void Brunter::create() {
  direct = 1;
  edible = 2;
  show(standing(), kStanding);
  alarm[10] = kFirstLook;
  alarm[0] = kFirstHoof;
}

void Brunter::show(Sprite look, double speed) {
  sprite = look;
  frame_speed = speed;
}

bool Brunter::is_moving() const { return sprite == running() || sprite == jumping(); }

void Brunter::step() {
  if (is_moving()) {
    run_into_walls();
  } else if (stands()) {
    hspeed = 0;
    if (frame_speed == 0) frame_speed = kStanding;
  }
  hold_back();
  apply_vertical_physics();
  if (gone()) return;
  face_hero();
  if (wings && exists<Pelto>()) wings_anim += stands() ? 0.12 : 0.18;
  if (stands()) choose_pace();
  sink();
}

void Brunter::face_hero() {
  direct = hspeed != 0 ? static_cast<int>(sign(hspeed)) : side_of_hero(*this);
}

// --- Walls -----------------------------------------------------------------------------------

bool Brunter::wall_ahead(double reach) const {
  const Box body = box();
  const double side = (hspeed < 0 ? body.left : body.right) + reach * hspeed;
  const Box column{side, body.top + 4, side, body.bottom - 1};
  return hspeed != 0 && is_held_back(*this, hspeed, column);
}

void Brunter::run_into_walls() {
  if (!wall_ahead(2)) return;
  const Box body = box();
  const Box zone =
      hspeed < 0 ? Box{body.left - kFlipLeft + hspeed, body.top + 4, body.left, body.bottom - 4}
                 : Box{body.right, body.top + 4, body.right + kFlipRight + hspeed, body.bottom - 4};
  auto* brick =
      static_cast<Blockparent*>(world.touching(::kind<Flipblock>, zone, Exactly::box, this));
  if (brick != nullptr && !brick->ready) return brick->shatter();
  if (!stands()) return;
  show(jumping(), 0);
  frame = 0;
  vspeed = kJump;
  y -= 1;
}

// It never gets into a wall.
void Brunter::hold_back() {
  if (wall_ahead(1)) x -= hspeed;
}

// --- Its mood --------------------------------------------------------------------------------

void Brunter::choose_pace() {
  if (sprite == jumping()) show(running(), lookout == WALKS ? kWalking : kRunning);
  const auto* hero = world.first(::kind<Pelto>);
  if (hero == nullptr || hspeed == 0) return;
  const double ahead = (hero->x - x) * sign(hspeed);
  if (lookout == CHARGES && less(ahead, -kOvershoots)) return stop();
  if (lookout == WALKS && more(hero->bottom(), y - kBack) && ahead > 0) {
    hspeed *= wings ? kWingedSpeedsUp : kSpeedsUp;
    lookout = CHARGES;
    alarm[1] = 0;
    show(running(), kRunning);
  }
}

void Brunter::stop() {
  show(standing(), kStopped);
  hspeed = 0;
  lookout = LOOKS;
  alarm[10] = kLooksAgain;
}

void Brunter::alarm10() {
  const auto* hero = world.first(::kind<Pelto>);
  if (!stands() || hero == nullptr) {
    alarm[10] = 1;
    return;
  }
  alarm[0] = kFirstHoof;
  const double way = less(hero->x, x) ? -1 : 1;
  const bool above = less(hero->bottom(), y - kBack);
  lookout = above ? WALKS : CHARGES;
  show(running(), above ? kWalking : kRunning);
  hspeed = way * (above ? kWalk : kCharge);
  if (above) alarm[1] = kWalks;
}

void Brunter::alarm1() {
  if (stands()) return stop();
  alarm[1] = 1;
}

void Brunter::alarm0() {
  alarm[0] = kHooves;
  if (global.apariencia == PELK && lookout == CHARGES && stands() && sprite == running())
    sound_bump().restart();
}

// --- What ends it ----------------------------------------------------------------------------

void Brunter::stomped(Instance& hitter) {
  sound_stomp().restart();
  if (global.apariencia == PELK) snd<"snd_tread_boss">.restart();
  if (wings) {
    make<Wings_dead>(x + 9 * direct, y + 9).direct = direct;
    wings = false;
  } else if (sprite == hurt()) {
    return;
  } else if (hp > 1) {
    show(hurt(), 0);
    frame = 0;
    --hp;
    alarm[10] = 0;
  } else {
    award_over(*this, kPoints);
    die(hitter);
  }
}

void Brunter::animation_end() {
  if (sprite != hurt()) return;
  show(standing(), 0);
  alarm[10] = kAfterBlow;
}

void Brunter::die(Instance& hitter) {
  auto& corpse = leave_corpse(*this, hitter, x, y);
  corpse.girar = false;
  corpse.sprite = running();
  corpse.frame_speed = kRunning;
  corpse.direct = direct;
  remove(*this);
}

void Brunter::draw(Canvas& canvas) {
  Enemyparent::draw(canvas);
  if (wings)
    draw_enemy_wings(canvas, in_style<"wings_enemigos">(), wings_anim, x - 12 * direct, y - 26,
                     direct);
}
