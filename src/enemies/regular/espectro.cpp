#include "enemies/regular/espectro.h"

#include <algorithm>
#include <cmath>

#include "core/parents/blockparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/remains/wings_dead.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

// Afloat.
constexpr double kSpeedsUp = 0.015, kFastest = 0.4, kWingedSpeedsUp = 0.1, kWingedFastest = 0.8;
constexpr double kBrakes = 0.025;
constexpr double kBeside = 8, kInLine = 4, kUnderHero = 20;
constexpr double kFlight = 2;
constexpr double kAnimation = 0.3, kCovered = 2;  // Kavra: the frame in which its face is hidden

// Halted right over the hero it is seen a little higher, or its hem would lie on his cap. A small
// hero's cap is higher over his box.
constexpr double kOverCap = 14, kNearCap = 12;                 // px across, down
constexpr double kLift = 5, kLiftOverSmall = 9, kLifts = 0.5;  // px; px a frame

// Stretched.
constexpr int kSurfaceCounts = 5, kWalks = 180, kNoRoom = 2;  // frames
constexpr double kWalk = 1, kSurface = 12, kPlatformEdge = 3;
constexpr double kSinkAnimation = 0.15, kStretchAnimation = 0.5;

constexpr auto kInTheWay = families<Solid, Physicssolid, Bullezorb_base, Modelbgo>;

bool haunts() { return global.apariencia == KAVRA && global.bg_level == "ghost"; }
Sprite chasing() { return haunts() ? spr<"spr_KAVRA_espectro_ghost"> : in_style<"espectro">(); }
Sprite hiding() {
  return haunts() ? spr<"spr_KAVRA_espectro_ghost_hidden"> : spr<"spr_KAVRA_espectro_hidden">;
}
constexpr Sound kChase = snd<"snd_KAVRA_espectro_chase">, kHalt = snd<"snd_KAVRA_espectro_halt">;

}  // namespace

void Espectro::create() {
  hardness = GHOSTLY;
  stomp = UNSTOMPABLE;
  edible = 2;
  sprite = chasing();
  frame_speed = by_style(0.0, kAnimation);
  alarm[0] = 1;
  alarm[3] = kSurfaceCounts;
}

void Espectro::step() {
  if (inup != FLOATS) return keep_to_surface();
  if (espectro_huida) {
    espectro_huida = false;
    vspeed = -kFlight;
    hspeed = chance.pick({kFlight, -kFlight});
    return;
  }
  chase_hero();
  if (wings) wings_anim += by_style(0.12, 1.0);
  velocity = wings ? kWingedSpeedsUp : kSpeedsUp;
  const double fastest = wings ? kWingedFastest : kFastest;
  if (more(speed(), fastest)) set_speed(fastest);
}

// --- Afloat ----------------------------------------------------------------------------------

void Espectro::chase_hero() {
  const auto* hero = first<Hero>();
  if (hero != nullptr && !movenow) {
    if (const double away = hero->x - x; more(std::abs(away), kBeside)) {
      direct = away > 0 ? 1 : -1;
      hspeed += velocity * direct;
    }
    vspeed += less(y, hero->y + kUnderHero) ? velocity : -velocity;
  } else {
    set_speed(std::max(0.0, speed() - kBrakes));
    if (less(speed(), velocity)) set_speed(0);
  }
  look_at_hero();
  clear_cap(hero);
}

void Espectro::clear_cap(const Hero* hero) {
  const double gap = hero != nullptr ? hero->top() - bottom() : -1;
  const bool over = movenow && gap > 0 && gap < kNearCap && std::abs(hero->x - x) < kOverCap;
  const double lift = !over ? 0 : global.powerup == SMALL ? kLiftOverSmall : kLift;
  lift_ = approach(lift_, lift, kLifts);
}

void Espectro::look_at_hero() {
  const auto* hero = first<Hero>();
  const double away = hero != nullptr ? hero->x - x : 0;
  movenow = at_most(std::abs(away), kInLine) || hero->direct != sign(away);
  if (global.apariencia != KAVRA) return;

  if (movenow != move_sound) {
    kChase.stop();
    kHalt.stop();
    if (!::outside_view(*this) && (movenow || chance.pick({true, false})))
      (movenow ? kHalt : kChase).play();
    move_sound = movenow;
  }
  sprite = movenow ? hiding() : chasing();
  frame_speed = kAnimation;
  if (movenow && more(frame, kCovered + 0.7)) {
    frame = kCovered;
    frame_speed = 0;
  }
}

// --- Stretched -------------------------------------------------------------------------------

void Espectro::show_stretched() {
  sprite = by_style(spr<"spr_espectro_stretch">, spr<"spr_KAVRA_espectro_stretch">);
  if (global.apariencia == KAVRA) return;
  frame = global.apariencia;
  frame_speed = 0;
}

void Espectro::set_off() {
  hspeed = kWalk * direct;
  alarm[1] = kWalks;
}

void Espectro::alarm0() {
  if (inup == FLOATS) return;
  show_stretched();
  set_off();
}

void Espectro::keep_to_surface() {
  if (inup == ON_CEILING) {
    const double edge = hspeed < 0 ? left() : right();
    if (hspeed != 0 && !touching<Solid>({edge, y - kSurface, edge, y - kSurface})) hspeed = -hspeed;
  } else {
    turn_at_ledge();
  }
  if (cankill && has_lost_surface()) die(*this);
}

bool Espectro::has_lost_surface() const {
  const KindId surface = inup == ON_CEILING ? ::kind<Solid> : ::kind<Solidtop>;
  const double way = inup == ON_CEILING ? -kSurface : kSurface;
  return !world.meeting(surface, *this, 0, way, Exactly::box) && !meeting<Physicssolid>(0, way);
}

void Espectro::turn_at_ledge() {
  const double before = hspeed;
  Enemyparent::turn_at_ledge();
  if (hspeed == 0 || hspeed != before) return;
  const double edge = hspeed < 0 ? left() - kPlatformEdge : right() + kPlatformEdge;
  if (touching<Platform_parent>({edge, bottom() - 1, edge, bottom() + 4})) hspeed = -hspeed;
}

void Espectro::alarm1() {
  sprite = in_style<"espectro_sink">();
  frame = by_style(0.0, kAnimation);
  if (global.apariencia != KAVRA) frame_speed = kSinkAnimation;
  hspeed = 0;
  stretch = SINKS;
  stomp = NO_CONTACT;
}

void Espectro::animation_end() {
  if (stretch != SINKS || !visible) return;
  frame_speed = 0;
  frame = sprite->frames() - 1;
  visible = false;
  hspeed = kWalk * direct;
  alarm[2] = chance.pick({60, 90});
}

void Espectro::alarm2() {
  if (touching_any(*this, kInTheWay, box())) {
    alarm[2] = kNoRoom;
    return;
  }
  hspeed = 0;
  visible = true;
  frame_speed = by_style(-kSinkAnimation, -kAnimation);
  stretch = COMES_OUT;
}

void Espectro::end_step() {
  if (inup == FLOATS) return;
  if (stretch == WALKS) {
    if (hspeed != 0) direct = hspeed > 0 ? 1 : -1;
    collide_walls();
  } else if (stretch == COMES_OUT && less(frame, 1)) {
    show_stretched();
    if (global.apariencia == KAVRA) {
      frame_speed = kStretchAnimation;
      kChase.restart();
    }
    stomp = UNSTOMPABLE;
    stretch = WALKS;
    set_off();
  }
}

// --- What ends it ----------------------------------------------------------------------------

void Espectro::touch_block(Blockparent& block) {
  if (inup == FLOATS || vspeed < 0 || !block.comes_up_under(*this)) return;
  sound_kick().restart();
  award_over(*this, 0);
  die(block);
}

void Espectro::die(Instance& hitter) {
  if (global.apariencia == KAVRA) snd<"snd_KAVRA_espectro_dead">.restart();
  leave_corpse(*this, hitter, {.sprite = sprite, .frame = frame, .direct = direct, .below = 0});
  remove(*this);
}

void Espectro::removed() {
  if (wings) make<Wings_dead>(x - 9 * direct, y + 9).direct = direct;
}

void Espectro::draw(Canvas& canvas) {
  const double mirrored = direct;
  if (inup != FLOATS) {
    canvas.sprite(sprite, frame, inup == ON_FLOOR ? nearest(x) : double(x), y,
                  {.xscale = mirrored, .yscale = inup == ON_CEILING ? -1.0 : 1.0});
    return;
  }
  const double seen = y - lift_;
  if (haunts()) canvas.sprite(spr<"spr_KAVRA_espectro_glow">, frame, x, seen, {.xscale = mirrored});
  canvas.sprite(sprite, by_style(double(movenow), double(frame)), x, seen, {.xscale = mirrored});
  if (wings)
    canvas.sprite(in_style<"wings_enemigos">(), wings_anim, x - 9 * direct, seen - 25,
                  {.xscale = mirrored});
}
