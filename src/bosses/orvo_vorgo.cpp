#include "bosses/orvo_vorgo.h"

#include "bosses/vorgo_fire.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"

namespace {

constexpr Sprite kWalks = spr<"spr_ORVO_vorgo">, kBreathes = spr<"spr_ORVO_vorgo_fire">;
constexpr double kCalm = 0.1, kQuick = 0.2;  // animation

constexpr int kSoon = 2, kUntilBreath = 90, kInhales = 20, kUntilJump = 120;
constexpr double kSetOff = 0.3, kJump = 3;
constexpr double kMouthAhead = 29, kMouthBelow = -2;

}  // namespace

void ORVO_vorgo::create() {
  begin();
  sprite = kWalks;
  frame_speed = kCalm;
  alarm[START] = kSoon;
}

void ORVO_vorgo::alarm10() {
  hspeed = -kSetOff;
  alarm[JUMP] = chance.pick({100, 120, 120});
  alarm[OPEN_MOUTH] = kUntilBreath;
}

void ORVO_vorgo::walk() {
  const auto* hero = world.first(::kind<Pelto>);
  if (hero == nullptr) return;
  const bool to_the_right = more(hero->x, x);
  direct = to_the_right ? 1 : -1;
  if (to_the_right && frame_speed != 0) frame_speed = kQuick;
  pace(sprite != kWalks);
}

void ORVO_vorgo::alarm0() {
  if (vspeed == 0) take_off(kJump);
  alarm[JUMP] = kUntilJump;
}

void ORVO_vorgo::alarm1() {
  sprite = kBreathes;
  frame = frame_speed = 0;
  alarm[BREATH] = kInhales;
}

void ORVO_vorgo::alarm2() {
  breathe(kMouthAhead, kMouthBelow).decender = chance.whole(Vorgo_fire::LEVEL, Vorgo_fire::RISES);
  sprite = kWalks;
  frame_speed = kCalm;
  alarm[OPEN_MOUTH] = chance.pick({90, 90, 90, 60});
}
