#include "hero/deadpelto.h"

#include <algorithm>

#include "core/level/checkpoint.h"
#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/online.h"
#include "core/words/roles.h"
#include "core/words/sound_pickers.h"
#include "engine/outside/platform.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/poses.h"

namespace {

constexpr double kInFront = -10;
constexpr int kPause = 30, kKavraPause = 40;

struct Jump {
  double speed, gravity, animation;
  int frames;  // until the attempt is over
};
constexpr Jump kJumps[] = {{-3.5, 0.2, 0.15, 160},
                           {-3.5, 0.2, 0.15, 160},
                           {-3.5, 0.2, 0.15, 120},
                           {-3.225, 0.15, 0.5, 120}};
constexpr double kFall = 4, kSlowFall = 2, kSlowDepth = 16;
constexpr double kLastFrame = 23;  // of Kavra's second half
constexpr double kMarkAnimation = 0.3, kMarkFrame = 6;

template <Name Form>
constexpr std::array<Sprite, 2> halves = {spr<joined<"spr_KAVRA_pelto_", Form, "_dead1">()>,
                                          spr<joined<"spr_KAVRA_pelto_", Form, "_dead2">()>};
constexpr std::array<Sprite, 2> kHalves[] = {halves<"small">,  halves<"big">,   halves<"fire">,
                                             halves<"helice">, halves<"arcon">, halves<"penguin">};

// How the world is frozen: what stands still of each family, and which of its alarms are called
// off.
enum Still : unsigned { MOTION = 1, FALLING = 2, ANIMATION = 4, FIRST_FRAME = 8 };
constexpr unsigned kAll = MOTION | FALLING | ANIMATION;
struct Frozen {
  KindId family;
  unsigned still;
  unsigned alarms = 0;  // a bit for each
};
constexpr unsigned alarms(std::initializer_list<int> numbers) {
  unsigned bits = 0;
  for (int number : numbers) bits |= 1U << number;
  return bits;
}
constexpr Frozen kFrozen[] = {
    {kind<Physicsparent>, kAll},
    {kind<Vorfidplant>, 0, alarms({0, 1, 2, 3})},
    {kind<Spike>, 0, alarms({0, 10})},
    {kind<Egg>, FIRST_FRAME, alarms({2, 10})},
    {kind<Gillig>, FIRST_FRAME, alarms({1})},
    {kind<Chain_vrask_free>, 0, alarms({10})},
    {kind<Oneup>, 0, alarms({10})},
    {kind<Cap>, 0, alarms({0})},
    {kind<Torbellino>, FIRST_FRAME, alarms({0, 10})},
    {kind<Bullezorb_base>, 0, alarms({0})},
    {kind<Pibbet>, 0, alarms({0})},
    {kind<Jumpvorfid>, 0, alarms({0})},
    {kind<Plant_fire>, 0, alarms({0, 2})},
    {kind<Hammergrun>, 0, alarms({0, 1, 2})},
    {kind<Sledgegrun>, 0, alarms({0, 1, 3})},
    {kind<Cumbel>, 0, alarms({0, 1, 2})},
    {kind<Pyrrot_ready>, 0, alarms({1})},
    {kind<Gigazorb>, 0, alarms({10})},
    {kind<Ossel>, 0, alarms({0})},
    {kind<Clown>, 0, alarms({0, 4})},
    {kind<Bossparent>, 0, ~0U},

    {kind<Solidtop>, MOTION | ANIMATION},
    {kind<Plataforma>, 0, alarms({0, 1})},
    {kind<Plataforma_blue>, FALLING, alarms({0, 1, 2})},
    {kind<Lava_lift>, FALLING, alarms({0, 1, 2})},
    {kind<Icecoin>, FIRST_FRAME},

    {kind<Coin>, MOTION | ANIMATION | FIRST_FRAME},
    {kind<Coin10>, ANIMATION},
    {kind<Pink_coin>, ANIMATION | FIRST_FRAME, alarms({0})},
    {kind<Key>, MOTION | ANIMATION | FIRST_FRAME},
    {kind<Key_appear>, MOTION | ANIMATION, alarms({1})},
    {kind<Checkpoint>, ANIMATION},
    {kind<Smoke>, ANIMATION},
    {kind<Rotten_signal>, MOTION | ANIMATION},
    {kind<Bumper>, 0, alarms({0})},

    {kind<Enemy_dead>, kAll},
    {kind<Enemy_dead_castle>, kAll},
    {kind<Vorgo_dead>, kAll},
    {kind<Magic>, kAll, alarms({0})},
    {kind<Grunhammer>, kAll},
    {kind<Soplete_global>, ANIMATION, alarms({0, 1, 2})},
    {kind<Soplete_invert_global>, ANIMATION, alarms({0, 1, 2})},
};
constexpr auto kRestless = families<Spike_ball, Chain_vrask_free>;

void freeze(Instance& thing, const Frozen& how) {
  if (how.still & MOTION) thing.hspeed = thing.vspeed = 0;
  if (how.still & FALLING) thing.gravity = 0;
  if (how.still & ANIMATION) thing.frame_speed = 0;
  if (how.still & FIRST_FRAME) thing.frame = 0;
  for (int i = 0; i < Alarms::kCount; ++i)
    if (how.alarms >> i & 1) thing.alarm[i] = 0;
}

// Those taken since the checkpoint are lost again.
void lose_pink_coins() {
  auto* manager = level();
  bool all_taken = manager != nullptr && !manager->pink_coins_draw;
  if (global.checkpointroom == nullptr || all_taken) {
    if (manager != nullptr) manager->pink_coins_draw = true;
    global.pink_coins = 0;
    global.pink_coin = {};
  }
  const auto* flag = first<Checkpoint>();
  if (global.checkpointroom != nullptr && flag != nullptr && global.pink_coins != 0)
    global.pink_coins = flag->pink_coins;
}

}  // namespace

void Deadpelto::create() {
  report_to_stage(*this, "muertes");
  depth = kInFront;
  sprite = peltodead();
  (global.apariencia == KAVRA ? KAVRA_sound_dead(global.dead_type) : sound_dead()).play();
  global.dead_type = DIED;
  quieten_level();
  lose_pink_coins();
  Levelmanager::forget_placed_tunes();
  global.lives = std::max(global.lives - 1, 0);
  global.powerup = SMALL;
  bool modern = global.apariencia == KAVRA;
  frame_speed = modern ? 1 : 0;
  alarm[0] = modern ? kKavraPause : kPause;
}

void Deadpelto::quieten_level() {
  remove_all<Invincibility>();
  if (auto* manager = level()) {
    if (global.powerup == SUPERBALL) {  // had music of its own
      manager->levelmusic.stop();
      manager->levelmusic = manager->levelmusic_temp;
      manager->levelmusic_temp = {};
    }
    manager->stop_level_music();
    manager->alarm[Levelmanager::TIMER] = 0;
    manager->alarm[Levelmanager::COIN_SWITCH] = 1;
    manager->set_speed(0);
  }
}

void Deadpelto::removed() { global.dead_type = DIED; }

void Deadpelto::alarm0() {
  const Jump& jump = kJumps[global.apariencia];
  vspeed = jump.speed;
  gravity = jump.gravity;
  frame_speed = jump.animation;
  alarm[1] = jump.frames;
  for (const auto& [first, second] : kHalves)
    if (sprite == first) {
      sprite = second;
      frame = 0;
      anim_dead2 = true;
      break;
    }
  if (!online.nm_play.empty()) make<Icon_dead>(x, y);
}

void Deadpelto::alarm1() {
  if (end_test_run()) return;
  if (online.verpub == 1) forget_checkpoint();  // has to be cleared from its start
  restart();
}

void Deadpelto::step() {
  if (anim_dead2 && at_least(frame, kLastFrame + 0.5)) {
    frame = kLastFrame;
    frame_speed = 0;
  }
  double most = is_slowed(y, kSlowDepth) ? kSlowFall : kFall;
  if (more(vspeed, most)) {
    vspeed = most;
    gravity = 0;
  }
  freeze_world();
}

void Deadpelto::freeze_world() {
  for (const Frozen& how : kFrozen)
    for (Instance* thing : world.all(how.family)) freeze(*thing, how);
  for (KindId family : kRestless)
    for (Instance* thing : world.all(family))
      if (auto* restless = dynamic_cast<Restless*>(thing)) restless->rest();
}

void Deadpelto::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.alpha = alpha});
}

void Icon_dead::create() {
  sprite = spr<"spr_icon_dead">;
  frame_speed = kMarkAnimation;
}

void Icon_dead::animation_end() {
  frame = kMarkFrame;
  frame_speed = 0;
}
