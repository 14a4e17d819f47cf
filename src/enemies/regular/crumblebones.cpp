#include "enemies/regular/crumblebones.h"

#include "core/words/styles.h"
#include "enemies/regular/china.h"
#include "engine/world/reals.h"

namespace {

constexpr int kFalls = 8, kLies = 200, kTrembles = 5, kRises = 8;  // frames
constexpr int kMostTrembles = 10;
constexpr int kKavraLies = 240;
constexpr double kFallingApart = 0.5, kBackwards = -0.25, kWhole = 0.25;
enum Look { LOOSE, LYING };

}  // namespace

const Crumblebones::Looks& Crumblebones::looks() const {
  static const Looks kLooks = {.heap = styled<"crumblebones">,
                               .pieces = styled<"ossel_bits">,
                               .whole = ::kind<Ossel>,
                               .falls_from = 0,
                               .lies = 37,
                               .rising = spr<"spr_KAVRA_crumblebones_rise">};
  return kLooks;
}
const Crumblebones::Looks& Crumblebony::looks() const {
  static const Looks kLooks = {.heap = styled<"crumblebony">,
                               .pieces = styled<"cralk_bits">,
                               .whole = ::kind<Cralk>,
                               .falls_from = 5,
                               .lies = 33};
  return kLooks;
}
const Crumblebones::Looks& Crumblebony_b::looks() const {
  static const Looks kLooks = {.heap = styled<"crumblebony_b">,
                               .pieces = styled<"cralk_bits">,
                               .whole = ::kind<Cralk_b>,
                               .falls_from = 5,
                               .lies = 33};
  return kLooks;
}

void Crumblebones::create() {
  hardness = GHOSTLY;
  stomp = NO_CONTACT;
  edible = 2;
  direct = 1;
  sprite = looks().heap[global.apariencia];
  if (global.apariencia == KAVRA) {
    frame = looks().falls_from;
    frame_speed = kFallingApart;
    snd<"snd_KAVRA_ossel_desarmar">.restart();
    alarm[1] = kKavraLies;
  } else {
    frame_speed = 0;
    snd<"snd_crumble">.restart();
    alarm[0] = kFalls;
  }
}

void Crumblebones::alarm0() {
  frame = LYING;
  alarm[1] = kLies;
}

void Crumblebones::alarm1() {
  if (global.apariencia == KAVRA) {
    snd<"snd_KAVRA_ossel_armar">.restart();
    if (!looks().rising) {
      frame_speed = kBackwards;
      return;
    }
    sprite = looks().rising;
    frame = 0;
    frame_speed = kFallingApart;
  } else if (shake_ < kMostTrembles) {
    x += 1;
    ++shake_;
    alarm[2] = kTrembles;
  } else {
    frame = LOOSE;
    alarm[3] = kRises;
  }
}

void Crumblebones::alarm2() {
  x -= 1;
  alarm[1] = kTrembles;
}

void Crumblebones::alarm3() {
  auto& whole = static_cast<Enemyparent&>(*world.make(looks().whole, x, y));
  whole.direct = direct;
  remove(*this);
}

void Crumblebones::animation_end() {
  if (global.apariencia != KAVRA || frame_speed < 0) return;
  if (sprite == looks().rising) return alarm3();
  frame = looks().lies;
  frame_speed = 0;
}

void Crumblebones::end_step() {
  if (frame_speed < 0 && less(frame, kWhole)) alarm3();
}

void Crumblebones::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, x, y, {.xscale = double(direct)});
}

void Crumblebones::die(Instance& hitter) {
  shatter(*this, hitter, looks().pieces[global.apariencia]);
}
