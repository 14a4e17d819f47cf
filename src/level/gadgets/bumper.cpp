#include "level/gadgets/bumper.h"

#include <cmath>
#include <numbers>

#include "core/parents/rebound.h"
#include "core/parents/surroundings.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"

namespace {

constexpr double kInFront = -7;
constexpr int kPlain = 0, kFlashes = 1, kStruck = 2;  // frames
constexpr int kFlash = 10, kRest = 120;               // frames
constexpr double kSwelling = 0.04, kLargest = 1.3;

constexpr double kSway = 0.13, kGives = 0.06;  // it is never quite at rest; radians in a frame

constexpr double kMiddle = 16;            // px below his place
constexpr double kHole = 62;              // px from his middle to either wall of one
constexpr double kCorner = 32;            // and to what stands behind him
constexpr double kBelow = 24, kStep = 4;  // px under his feet where it may begin
// How often it throws him in a row, and in how many frames he is back for the next.
struct Patience {
  int throws, soon;
};
constexpr Patience kInHole{2, 200}, kInCorner{6, 30};
constexpr int kSwimsBack = 4;  // times as many in water
struct Throw {
  double up, down;
};
constexpr Throw kHero{-5, 3.125}, kSlowHero{-2.125, 1.125};

Sound sound_first() {
  return by_style(snd<"snd_TESK_bumper1">, snd<"snd_TESK_bumper1">, snd<"snd_bumper1">,
                  snd<"snd_KAVRA_bumper1">);
}
Sound sound_high() {
  return by_style(snd<"snd_TESK_bumper2">, snd<"snd_TESK_bumper2">, snd<"snd_bumper2">,
                  snd<"snd_KAVRA_bumper2">);
}

// It hangs over a hole that he is in, or about to fall back into.
bool is_in_hole_under(const Instance& round, const Hero& hero) {
  const Box body = hero.box();
  const auto row = [&hero](double y) { return Box{hero.x, y, hero.x, y}; };
  if (is_upon(round, hero) || is_in_shaft(hero, row(round.y), kHole)) return false;
  for (double y = body.bottom; y <= body.bottom + kBelow; y += kStep) {
    if (touching_any(hero, kSolids, row(y))) return false;
    if (is_in_shaft(hero, row(y), kHole)) return true;
  }
  return false;
}

// It throws him at a wall, or at the view's edge.
bool is_in_corner(const Instance& round, const Hero& hero) {
  const Box body = hero.box(), view = world.view();
  const double out = hero.x + kCorner * sign(hero.x - round.x);
  return out < view.left || out > view.right ||
         touching_any(hero, kSolids,
                      {std::fmin(hero.x, out), body.top, std::fmax(hero.x, out), body.bottom});
}

}  // namespace

void Bumper::create() {
  sprite = in_style<"bumper">();
  frame_speed = 0;
  depth = kInFront;
  alarm[0] = kRest;
}

void Bumper::alarm0() {
  frame = frame == kPlain ? kFlashes : kPlain;
  alarm[0] = frame == kFlashes ? kFlash : kRest + chance.real(kRest);
}

void Bumper::step() {
  if (const auto* hero = first<Hero>(); hero == nullptr || !touches(*hero)) thrown_from_ = kOff;
  sway_ = std::fmod(sway_ + kSway, 2 * std::numbers::pi);
  if (ready_ == SWELLS) {
    scale_ += kSwelling;
    if (more(scale_, kLargest)) ready_ = SHRINKS;
  } else if (ready_ == SHRINKS) {
    scale_ = std::fmax(scale_ - kSwelling, 1);
    if (scale_ == 1) ready_ = AT_REST;
  }
}

void Bumper::draw(Canvas& canvas) {
  const double give = kGives * std::sin(sway_);
  canvas.sprite(sprite, ready_ == AT_REST ? frame : kStruck, nearest(x), nearest(y),
                {.xscale = scale_ + give, .yscale = scale_ - give});
}

void Bumper::contacts(Contacts<Bumper> on) {
  on.touch<Pelto>(&Bumper::throw_hero);
  on.touch<Clown>(&Bumper::throw_goose);
}

void Bumper::ring() {
  if (ready_ != AT_REST) return;
  sound_first().play();
  ready_ = SWELLS;
}

// Where a wall or the view's edge puts him back it would hold him for ever. So it would down in a
// hole, and between a wall and a low ceiling, where he soon comes back to it again and again. There
// it lets him go until he is off it. Elsewhere it may be what keeps him out of the lava.
bool Bumper::holds(const Hero& hero) {
  const bool in_hole = is_in_hole_under(*this, hero);
  const Patience& patience = in_hole ? kInHole : kInCorner;
  const double away = std::hypot(hero.x - x, hero.y + kMiddle - y);
  if (thrown_from_ == kOff) {
    ++throws_;
    alarm[FORGETS] = patience.soon * (hero.isswim ? kSwimsBack : 1);
  }
  const bool tired = throws_ > patience.throws && (in_hole || is_in_corner(*this, hero));
  const bool stays = tired || at_most(away, thrown_from_);
  thrown_from_ = stays ? kLetGo : away;
  return thrown_from_ == kLetGo;
}

void Bumper::throw_hero(Hero& hero) {
  if (holds(hero)) return;
  ring();
  const Throw& thrown = floating_theme() ? kSlowHero : kHero;
  hero.hspeed = push_aside(*this, hero.x, hero.y + kMiddle);
  if (is_upon(*this, hero)) {
    hero.stomp_bounce();
    if (keys.held(global.saltar) || keys.held(global.saltar_spin)) {
      sound_first().stop();
      sound_high().play();
    }
    hero.vspeed = thrown.up;
  } else {
    hero.vspeed = thrown.down;
  }
  end_strikes(hero);
}

void Bumper::throw_goose(Instance& goose) {
  ring();
  ::throw_goose(*this, goose);
}
