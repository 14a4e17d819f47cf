#include "hero/pelto.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/cap_pelto.h"
#include "hero/handling.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

namespace {

constexpr double kInFront = -5, kSmokeDepth = -6;
constexpr int kGrace = 120, kHidden = 4, kShown = 6;
constexpr int kSmokeEvery = 8;
constexpr int kFirstBubble = 24, kFirstSpread = 96, kBubble = 45, kSpread = 15;  // frames
constexpr int kKick = 16;
constexpr double kQuake = 20;     // px around the view that a heavy landing reaches
constexpr int kLockedBand = 216;  // a locked camera below this height stays there

template <class Kind>
void fell(const Box& area) {
  for (Instance* thing : world.all(kind<Kind>)) {
    auto& victim = static_cast<Physicsparent&>(*thing);
    bool inside = victim.x > area.left && victim.x < area.right && victim.y > area.top &&
                  victim.y < area.bottom;
    if (thing->gone() || !inside || !same(victim.vspeed, 0)) continue;
    if (thing->is<Enemyparent>() &&
        (thing->is<Grinder>() || static_cast<Enemyparent&>(*thing).hardness >= INVULNERABLE))
      continue;
    victim.dead_h = true;
    victim.die(victim);
  }
}

}  // namespace

void Pelto::create() {
  depth = kInFront;
  sprite = peltoidle();
  frame_speed = 0;
  mask = spr<"spr_smallduckmask">;
  take_shape(*this);
  if (global.powerup == CAPE && !exists<Cap_pelto>()) make<Cap_pelto>(x, y).show(true);
  if (global.powerup == BALLOON && !exists<Pelto_pballon>()) make_kind<Pelto_pballon>(x, y + 20);
  Levelmanager* camera = level();
  if (camera && !camera->fallow_pelto && (!camera->camlock || camera->y < kLockedBand))
    camera->y = y + kHeight;
  yview = y + kHeight;
  alarm[SMOKE] = kSmokeEvery;
  alarm[BUBBLES] = kFirstBubble + chance.real(kFirstSpread);
}

void Pelto::removed() { remove_all<Shake_pelto>(); }

void Pelto::room_end() { remove(*this); }

// Grace after a hit.

void Pelto::start_flicker() {
  if (invincible == STARRED) return;
  invincible = FLICKERING;
  alarm[HIDDEN] = 1;
  alarm[GRACE] = kGrace;
}

void Pelto::alarm1() {
  if (!changing_form()) alpha = 1 - alpha;
  alarm[SHOWN] = kHidden;
}

void Pelto::alarm2() {
  alpha = 1;
  if (invincible == FLICKERING) alarm[HIDDEN] = kShown;
}

void Pelto::alarm3() {
  if (!exists<Invincibility>()) invincible = VULNERABLE;
}

// Ends of what he does for a while.

void Pelto::alarm0() { camera_jump = false; }
void Pelto::alarm4() { can_break_block = 2; }
void Pelto::alarm6() {
  if (global.apariencia != KAVRA) iamkicking = false;
}

void Pelto::alarm11() {
  turning = caped = false;
  Instance* cape = world.first(::kind<Cap_pelto>);
  if (global.powerup != CAPE || cape == nullptr) return;
  if (state == AIRBORNE) {
    cape->sprite = spr<"spr_cap_fall">;
  } else if (state == MOVING && !same(hspeed, 0)) {
    cape->sprite = spr<"spr_cap_run">;
  } else if (state == MOVING) {
    cape->sprite = spr<"spr_cap_start_stay">;
    cape->frame_speed = 0.1;
  }
}

void Pelto::kick_pose() {
  iamkicking = true;
  frame = 0;
  if (global.apariencia != KAVRA) alarm[KICK] = kKick;
}

void Pelto::reset_landing() {
  if (jumpnow != GROUNDED) jumpnow_temp = 1;
  jumpnow = GROUNDED;
  hitpoint = 0;
  stompstyle = canfly = false;
  end_flight();
  end_air_spin();
  end_thrust();
  helice_fly = helice_fly_temp = 0;
  doublejump = arcon_slide = squirrel_fly = walljump = jump_type = 0;
}

// Smoke, bubbles and sounds.

void Pelto::alarm5() {
  alarm[SMOKE] = kSmokeEvery;
  if (!skidnow || global.apariencia == ORVO) return;
  make_puff(direct > 0 ? x + 1 : x - 8, y + 24, spr<"spr_skidsmoke">).depth = kSmokeDepth;
}

void Pelto::alarm9() {
  alarm[BUBBLES] = kBubble + chance.real(-kSpread, kSpread);
  if (isswim) make_kind<Bubble>(x, top());
}

void Pelto::heavy_landing() {
  snd<"snd_granth_original">.play();
  if (Levelmanager* manager = level()) manager->alarm[Levelmanager::SHAKE] = 1;
  Box view = world.view();
  Box area = {view.left - kQuake, view.top - kQuake, view.left + World::kViewWidth + kQuake,
              view.top + World::kViewHeight + kQuake};
  fell<Enemyparent>(area);
  fell<Thudda>(area);
  fell<Muncher>(area);
}

Hero* make_hero(double x, double y, int direct) {
  auto* hero =
      as<Hero>(global.apariencia == KAVRA ? make_kind<PeltoU>(x, y) : make_kind<Pelto>(x, y));
  if (hero != nullptr) hero->direct = direct;
  return hero;
}

const Instance& body_of(const Hero& hero) {
  const Instance* balloon = world.first(kind<Pelto_pballon>);
  return balloon != nullptr ? *balloon : hero;
}

// Crouching with an empty shell he has his hands free, and the shell all the same.
static bool has_something() {
  return std::ranges::any_of(world.all(kind<Holdparent>), [](const Instance* thing) {
    return static_cast<const Holdparent*>(thing)->held;
  });
}

bool canhold() {
  const Pelto* hero = first<Pelto>();
  if (hero == nullptr || global.apariencia == ORVO || !run_held() || hero->holding != Pelto::FREE ||
      hero->state == Pelto::CLIMBING || hero->disablecontrols != Pelto::ENABLED)
    return false;
  return (global.apariencia == PELK || (!hero->isduck && hero->walljump != 1)) && !has_something();
}

void step_sounds(int surface, int foot) {
  static constexpr Sound kSteps[3][2] = {
      {snd<"snd_KAVRA_step_normal1">, snd<"snd_KAVRA_step_normal2">},
      {snd<"snd_KAVRA_step_block1">, snd<"snd_KAVRA_step_block2">},
      {snd<"snd_KAVRA_step_airship">, snd<"snd_KAVRA_step_airship2">}};
  if (surface >= 0 && surface < 3) kSteps[surface][foot != 0].play();
}
