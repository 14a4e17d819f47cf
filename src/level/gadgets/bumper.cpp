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

constexpr double kMiddle = 16;  // px below his place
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

// Where a wall or the view's edge puts him back it would hold him for ever: there it lets him go
// until he is off it.
bool Bumper::holds(const Hero& hero) {
  const double away = std::hypot(hero.x - x, hero.y + kMiddle - y);
  thrown_from_ = at_most(away, thrown_from_) ? kLetGo : away;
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
