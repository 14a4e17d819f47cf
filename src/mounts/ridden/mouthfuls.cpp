#include "mounts/ridden/mouthfuls.h"

#include <algorithm>
#include <cmath>
#include <iterator>

#include "core/parents/holdparent.h"
#include "core/parents/powerupparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/shell_looks.h"
#include "core/words/global.h"
#include "core/words/roles.h"
#include "enemies/walkers/shell_held.h"
#include "enemies/walkers/spike_ball.h"
#include "hero/hero.h"
#include "mounts/carried/block_pow_hold.h"
#include "mounts/carried/shell.h"
#include "mounts/carried/snow_ball.h"
#include "mounts/ridden/anteater.h"

namespace {

// --- What he catches -------------------------------------------------------------------------

KindId itself(const Instance& eaten) { return eaten.kind(); }
KindId its_shell(const Instance& eaten) { return shell_look(eaten.sprite).resting; }
template <class T>
KindId made(const Instance&) {
  return kind<T>;
}
// A fish is only hot while it leaps out of lava or poison.
KindId its_fire(const Instance& eaten) {
  const auto* fish = dynamic_cast<const Burning*>(&eaten);
  if (fish == nullptr || !fish->burns()) return kNoKind;
  return global.bg_level == "castle" ? kind<Drovifire> : kind<Drovifire_purple>;
}

// The first row that a thing belongs to holds for it.
const Bite kBites[] = {
    // The tongue passes through these.
    {kind<Granth>, Bite::NEVER},
    {kind<Grinder>, Bite::NEVER},
    {kind<Gigazorb>, Bite::NEVER},
    {kind<Tumbrek>, Bite::NEVER},
    {kind<Enemyfrozen>, Bite::NEVER},
    {kind<Spike_ball_b>, Bite::NEVER},

    // Shots
    {kind<Grunhammer>, Bite::ALWAYS, made<Grunhammer_drovi>},
    {kind<Bone>, Bite::ALWAYS, made<Bones_drovi_one>},
    {kind<Plantfire>, Bite::ALWAYS, made<Drovifire_one>},
    {kind<Vorgo_fire>, Bite::ALWAYS, made<Drovifire_one>},
    {kind<Vorgo_fire_down>, Bite::ALWAYS, made<Drovifire_one>},

    // Enemies
    {kind<Quelo>, Bite::STRETCHING, made<Shell>, spr<"spr_shell">},
    {kind<Quelo_red>, Bite::STRETCHING, made<Shell>, spr<"spr_shell_red">},
    {kind<Spiny>, Bite::STRETCHING, made<Shell>, spr<"spr_spiny_dead">},
    {kind<Spiny_ball>, Bite::STRETCHING, made<Shell>, spr<"spr_spiny_dead">},
    {kind<Hubbetbeetle>, Bite::STRETCHING, made<Shell>, spr<"spr_shell_hubbet">},
    {kind<Shell_held>, Bite::STRETCHING, its_shell},
    {kind<Snow_ball_held>, Bite::STRETCHING, made<Snow_ball>},
    {kind<Ossel>, Bite::STRETCHING, made<Bones_drovi>},
    {kind<Gillig>, Bite::STRETCHING, its_fire},
    {kind<Flarn>, Bite::STRETCHING, made<Drovifire>},
    {kind<Enemyparent>, Bite::STRETCHING},

    // Things
    {kind<Pibbet_hold>, Bite::STRETCHING},
    {kind<Pyrrot_hold>, Bite::STRETCHING},
    {kind<Holdparent>, Bite::ALWAYS, itself},
    {kind<Powerupparent>, Bite::ALWAYS, itself},
    {kind<Spring_land>, Bite::ALWAYS, itself},
    {kind<Spike_ball>, Bite::STRETCHING, itself},
    {kind<Coin10>, Bite::ALWAYS},
};
constexpr Bite kInedible{kind<Instance>, Bite::NEVER};

// --- What he spits ---------------------------------------------------------------------------

constexpr double kMouth = 12, kForward = 10;  // px above and before his place
constexpr double kAhead = 17.5, kTop = 16, kLowTop = 13;
constexpr int kFansOut = 4;  // frames

// One flies level; of three the others rise and sink.
struct Fan {
  KindId shot;
  int shots;
  double low, high;  // speeds; 0: it has its own
};
const Fan kFans[] = {
    {kind<Bones_drovi_one>, 1, 1, 1.5}, {kind<Bones_drovi>, 3, 1.5, 1.5},
    {kind<Drovifire_one>, 1, 0, 0},     {kind<Drovifire>, 3, 0, 0},
    {kind<Drovifire_purple>, 3, 0, 0},
};
const Fan* fan_of(KindId shot) {
  const auto* fan = std::ranges::find(kFans, shot, &Fan::shot);
  return fan == std::end(kFans) ? nullptr : fan;
}

// All else: how fast it rolls off, gently and far.
constexpr double kPut = 1, kPutHammer = 0.8, kPutSnow = 0.6;
constexpr double kItem = 1, kItemSwims = 0.5, kThing = 3.5, kThingSwims = 2;
constexpr double kBall = 2.8, kSnow = 3.2;
constexpr double kShell = 2, kShellMoving = 2.2, kShellSpeed = 2.5;
constexpr int kShellUntouchable = 15;
constexpr int kPoisonSetsOff = 4;  // frames

bool is_in_wall(const Instance& thing) { return touching_any(thing, kSolidWalls, thing.box()); }

// An item goes on that way instead of setting out by itself; a jar gone bad still chases him.
void send(Instance& thing, double speed) {
  thing.hspeed = speed;
  if (thing.is<Powerupparent>()) thing.alarm[Powerupparent::SETS_OFF] = 0;
  if (thing.is<Oneup>()) thing.alarm[Powerupparent::CHASES] = kPoisonSetsOff;
}

void put_down(Instance& thing, int way) {
  send(thing, way * (thing.is<Grunhammer_drovi>() ? kPutHammer
                     : thing.is<Snow_ball>()      ? kPutSnow
                                                  : kPut));
}

void kick(Shell& shell, const Hero& hero) {
  const double push = std::abs(hero.hspeed) / 2, start = push == 0 ? kShell : kShellMoving + push;
  Shell_held& moving = shell.slide(shell.x, shell.y, start * hero.direct,
                                   push == 0 ? kShellSpeed : start, kShellUntouchable);
  if (is_in_wall(moving)) moving.die(moving);
}

void shoot(Instance& thing, const Hero& hero) {
  if (thing.is<Block_pow_hold>()) static_cast<Block_pow_hold&>(thing).explode = true;
  if (is_in_wall(thing)) {
    if (thing.is<Holdparent>())
      static_cast<Holdparent&>(thing).inwall = true;
    else
      leave_walls(thing, Squeezed::yields);
    return;
  }
  const bool item = is_one_of(thing, kinds<Mushroom, Oneup, Star>);
  send(thing,
       hero.direct * (hero.isswim ? (item ? kItemSwims : kThingSwims) : (item ? kItem : kThing)));
}

}  // namespace

const Bite& bite_of(const Instance& thing) {
  const auto* row =
      std::ranges::find_if(kBites, [&](const Bite& bite) { return is_kind(&thing, bite.family); });
  return row == std::end(kBites) ? kInedible : *row;
}

void spit_fan(KindId shot, const Instance& anteater, const Hero& hero) {
  const Fan& fan = *fan_of(shot);
  if (fan.low == 0) snd<"snd_flames">.play();
  for (int i = 0; i < fan.shots; ++i) {
    Instance* one = world.make(shot, anteater.x + kForward * hero.direct, anteater.y - kMouth);
    if (one == nullptr) return;
    if (fan.low != 0) one->hspeed = hero.direct * (hero.isduck ? fan.low : fan.high);
    if (i > 0) one->alarm[i] = kFansOut;
  }
}

void spit_out(const Anteater& mouthful, const Instance& anteater, const Hero& hero) {
  if (fan_of(mouthful.mouthholder)) return spit_fan(mouthful.mouthholder, anteater, hero);
  Instance* thing = world.make(mouthful.mouthholder, anteater.x, anteater.y);
  if (thing == nullptr) return;
  if (mouthful.mouthsprite) thing->sprite = mouthful.mouthsprite;
  const Box body = thing->box();
  thing->x += anteater.x + kAhead * hero.direct - body.xcentre();
  thing->y += anteater.y - (hero.isduck ? kLowTop : kTop) - body.top;
  if (auto* ball = dynamic_cast<Spike_ball*>(thing))
    return ball->roll_off((kBall + std::abs(hero.hspeed)) * hero.direct);
  if (hero.isduck) return put_down(*thing, hero.direct);
  if (auto* snow = dynamic_cast<Snow_ball*>(thing)) {
    snow->roll(snow->x, kSnow * hero.direct);
    return;
  }
  thing->is<Shell>() ? kick(static_cast<Shell&>(*thing), hero) : shoot(*thing, hero);
}
