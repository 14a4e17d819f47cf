#include "hero/deadpelto.h"

#include <algorithm>
#include <utility>

#include "core/level/checkpoint.h"
#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/roles.h"
#include "core/words/sound_pickers.h"
#include "engine/outside/platform.h"
#include "engine/world/reals.h"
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

// Who goes on while he dies. All else of the level stands still.
constexpr auto kGoesOn = families<
    // the view, the air and the editor's room
    Levelmanager, Bganimator, Lighting, Rainmaker, Timeup, Fadeout, Curtainin, Curtainout,
    Efecto_sonido, Efecto_musica, Efecto_musica_bonus, Toast, Arrow_lock, Effect_touch,
    Editormanager, Title_controller,
    // what was his: most of it goes by itself
    Icon_dead, Pelto_transform2, Cap_pelto, Pelto_pballon, Invincibility, Frozenpelto, Slider,
    Shake_pelto, Helmet, Brickhelmet, Tobbelshoe, Drovi2, Tongue, Key_fallow, Spinner, Blockbumper,
    Groundpount, Penguin_attack, Stomp, Kest_arrow, Kest_arrow_anim,
    // shots: these three burst
    Fireball, Snowball, Superball, Superball_trail, Hammer, Grunhammer_drovi, Boomerang, Vorgo_fire,
    // what nobody stops
    Angrysun, Angrysun_movement, Soplon, Soplon_fog, Skewertrunk, Claw, Bortice, Onewaygate_left,
    Onewaygate_right, Onewaygate_top, Onewaygate_bottom, Icicle, Bouncycloud, Beanstalk,
    Goalgate_tape, Goalcard, ORVO_flag, Mini_flag,
    // what bursts, breaks and flies off
    Explosion, Clown_explotion, Egg_hatch, Powerupsprout, Blockcoin, Coinchain, Veggiecoin,
    Flipblock_anim, Block_pow_active, Score, Shard, Stomped, Wings_dead, Paracaidas_go,
    Paracaidas_dead, Enemy_dead, Enemy_multidead, Enemyparent_lava, Smoke, Smoke_cap, Spinsmoke,
    Spinthump, Statuesmoke, Smoke_steps, Smoke_shoe, Detroy_enemy, Sparkles_coin, Splash_agua,
    Splash_lava, Splash_posion, Bubble, Blownbubble, Gotas, Effect_kest, Sparkletrail>;

bool goes_on(const Instance& thing) {
  return is_machinery(thing) || is_of_any(thing, kGoesOn) ||
         dynamic_cast<const On_view*>(&thing) != nullptr;
}

// These show their first picture.
constexpr auto kAtFirstPicture =
    families<Eggparent, Gillig, Torbellino, Icecoin, Coin, Pink_coin, Key>;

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
    manager->stop_level_music();
    manager->alarm[Levelmanager::TIMER] = manager->alarm[Levelmanager::HURRY_UP] = 0;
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
  if (online.is_played()) make<Icon_dead>(x, y);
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
}

// All others have had their last frame.
void Deadpelto::end_step() {
  if (std::exchange(stopped_, true)) return;
  world.stand_still(*this, goes_on);
  for (KindId family : kAtFirstPicture)
    for (Instance* thing : world.all(family)) thing->frame = 0;
}

void Deadpelto::draw(Canvas& canvas) {
  draw_cut_out(canvas, sprite, frame, nearest(x), y, {.alpha = alpha});
}

void Icon_dead::create() {
  sprite = spr<"spr_icon_dead">;
  frame_speed = kMarkAnimation;
}

void Icon_dead::animation_end() {
  frame = kMarkFrame;
  frame_speed = 0;
}
