#include "level/gadgets/spring.h"

#include "core/parents/powerupparent.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"

namespace {

constexpr double kBounce = 0.3;    // frames of its picture in a frame of the game
constexpr double kLaunched = 2.7;  // the frame that throws him off
constexpr double kSinks = 4;       // px with each frame
constexpr double kStands = 31;
constexpr double kFeet = 6, kThingsFeet = 8;  // px under its top

constexpr double kLift = 5.225, kLiftInWater = 3.625;
constexpr double kLowLift = 0.6;  // for what has no room above it
constexpr double kCarWeight = 3.5;
constexpr double kFloats = 3.5;  // what sinks slowly would fly out of the level
constexpr double kDiveDepth = 16;

}  // namespace

void Spring::create() {
  Holdparent::create();
  sprite = in_style<"spring">();
}

void Spring::animation_end() {
  frame_speed = 0;
  frame = 0;
  ready = AT_REST;
}

void Spring::draw(Canvas& canvas) {
  Holdparent::draw(canvas);
  draw_gear(canvas);
}

void Spring::be_taken(Hero& hero) {
  shed();
  Holdparent::be_taken(hero);
}

// --- The hero --------------------------------------------------------------------------------

void Spring::touch_hero(Hero& hero) {
  const bool dives = hero.groundpount != Hero::NO_STRIKE;
  if (held || ready != AT_REST || hero.vspeed <= 0 ||
      !(dives || less(hero.bottom(), yprevious + kFeet)) || ceiling_above(*this) ||
      touching<Onewaygate_bottom>({left(), top() - 1, right(), top()}))
    return;
  ready = PRESSED;
  frame = 0;
  frame_speed = kBounce;

  sink_in(hero);
}

void Spring::end_step() {
  Holdparent::end_step();
  auto* hero = first<Hero>();
  if (hero == nullptr || held || ready != PRESSED) return;
  at_least(frame, kLaunched) ? launch(*hero) : press(*hero);
}

void Spring::press(Hero& hero) {
  be_held(hero);
  hero.y = y + kSinks * frame - kStands;
}

void Spring::launch(Hero& hero) {
  ready = LAUNCHED;
  const bool high = keys.held(global.saltar) || keys.held(global.saltar_spin);
  if (global.apariencia == KAVRA && high)
    snd<"snd_KAVRA_spring_high">.play();
  else
    sound_spring().restart();
  const bool slow = floating_theme() || below_surface(hero.y, kDiveDepth);
  be_sprung(hero, slow ? -kLiftInWater : -kLift);
}

// --- Everything else -------------------------------------------------------------------------

void Spring::contacts(Contacts<Spring> on) {
  on.touch<Physicsparent>(&Spring::throw_thing,
                          [](const Instance&, const Instance& thing) { return thing.vspeed > 0; });
}

void Spring::throw_thing(Physicsparent& thing) {
  if (held || !comes_from_above(thing, *this, kThingsFeet) || spares(SPRING_PROOF, thing)) return;
  const auto* carried = dynamic_cast<const Holdparent*>(&thing);
  const auto* item = dynamic_cast<const Powerupparent*>(&thing);
  if ((carried != nullptr && carried->held) || (item != nullptr && item->wings)) return;

  const double lift = ceiling_above(thing) ? kLowLift : kLift;
  if (carried != nullptr || item != nullptr) {
    thing.hspeed = 0;
    thing.vspeed = -(swimming ? lift / 2 : lift);
  } else {
    const double weight = thing.is<Clown>()                                     ? kCarWeight
                          : thing.is<Jumpvorfid>() && global.apariencia == PELK ? kFloats
                                                                                : 1;
    const bool slow = thing.swimming || is_slowed(thing.y, kDiveDepth);
    thing.vspeed = -lift / weight / (slow ? 2 : 1);
  }
  if (frame_speed == 0) frame_speed = kBounce;
  if (!::outside_view(*this)) sound_spring().restart();
}
