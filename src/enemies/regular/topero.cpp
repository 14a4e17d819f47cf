#include "enemies/regular/topero.h"

#include <algorithm>

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/rooms.h"
#include "core/words/solids.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hazards/wrench.h"

namespace {

constexpr int kHides = 60, kBlocked = 10, kWatches = 90, kBeforeThrow = 2, kThrows = 30;  // frames
constexpr double kHop = -1.5, kSwimmingHop = -0.8;
constexpr double kClimb = 0.5, kPeep = 2, kOut = 9;  // px
constexpr double kHoleDepth = 12;
constexpr double kBandTop = 14, kBandBottom = 13;  // px over his feet: what is there holds him
constexpr double kBrake = 0.2;
constexpr double kWrench = 1, kSlowWrench = 0.5;
constexpr double kKavraAnimation = 0.5, kKavraThrow = 16.5;
constexpr double kLavaLine = 10;  // px: his head is no higher over it than that

constexpr Sprite kPeeping = spr<"spr_topero_idle2">, kEmpty = spr<"spr_topero_idle">,
                 kThrowing = spr<"spr_topero_throw">,
                 kKavraThrowing = spr<"spr_KAVRA_topero_throw">;

constexpr auto kNoGround = families<Muncher, Cannon>;

}  // namespace

void Topero::create() { show(kPeeping); }

void Topero::show(Sprite look) {
  sprite = look;
  frame = global.apariencia;
  frame_speed = 0;
}

void Topero::step() {
  if (ready == DROPS) apply_vertical_physics();
  if (gone()) return;
  if (ready == DIGS) dig();
  if (gone()) return;
  if (ready == LIVES) {
    move_in_hole();
    if (!meeting<Solid>(0, kHoleDepth) && !meeting<Physicssolid>(0, kHoleDepth)) return die(*this);
  }
  swimming = is_afloat(*this) || is_swum(y, 4);
  if (stands()) hspeed = approach(hspeed, 0, kBrake);
  direct = side_of_hero(*this);
  sink(top() + kLavaLine);
}

// --- Into the ground -------------------------------------------------------------------------

void Topero::apply_vertical_physics() {
  constexpr Fall kAir{0.2, 4}, kWater{0.02, 1};
  fall(swimming ? kWater : kAir);
  if (is_lost()) return leave_level();
  if (!stands()) return;
  vspeed = swimming ? kSwimmingHop : kHop;
  ready = DIGS;
}

// Nothing holds him up now, until he is well inside something.
void Topero::dig() {
  gravity = swimming ? 0.02 : 0.2;
  vspeed = std::min<double>(vspeed, swimming ? 1 : 4);
  if (is_lost()) return leave_level();
  if (vspeed < 0) return hit_ceiling();
  const Box body = box();
  const Box band{body.left, body.bottom - kBandTop, body.right, body.bottom - kBandBottom + vspeed};
  if (const auto* ground = touching<Solid>(band)) return settle_in_hole(*ground);
  std::vector<Instance*> moving;
  world.touching_all(::kind<Physicssolid>, band, this, moving);
  for (const Instance* ground : moving)
    if (!is_of_any(*ground, kNoGround)) return settle_in_hole(*ground);
}

void Topero::settle_in_hole(const Instance& ground) {
  y = ground.y;
  depth = ground.depth + 1;
  show(kPeeping);
  vspeed = gravity = 0;
  rest_ = y;
  make_puff(x - 8, y - 8);
  ready = LIVES;
  alarm[0] = kHides;
}

// --- In his hole -----------------------------------------------------------------------------

void Topero::move_in_hole() {
  const bool rises = ready2 == PEEPS || ready2 == RISES;
  if (rises) {
    const double height = rest_ - (ready2 == PEEPS ? kPeep : kOut);
    y -= kClimb;
    if (at_least(y, height)) return;
    y = height;
    alarm[0] = ready2 == PEEPS ? kWatches : kBeforeThrow;
    ++ready2;
  } else if (ready2 == SINKS) {
    y += kClimb;
    if (less(y, rest_)) return;
    y = rest_;
    alarm[0] = kHides;
    ready2 = HIDES;
  }
  if (sprite == kKavraThrowing && !thrown_ && at_least(frame, kKavraThrow)) {
    throw_wrench();
    thrown_ = true;
  }
}

void Topero::alarm0() {
  const double above = -kCell;
  if (ready2 == HIDES) {
    if (meeting<Solid>(0, above) || meeting<Physicssolid>(0, above) ||
        meeting<Bullezorb_base>(0, above)) {
      alarm[0] = kBlocked;
      return;
    }
    ready2 = PEEPS;
  } else if (ready2 == WATCHES) {
    ready2 = RISES;
  } else if (sprite == kPeeping && !thrown_) {  // he is up
    lift_arms();
  } else if (sprite == kThrowing) {
    show(kEmpty);
    throw_wrench();
    thrown_ = true;
    alarm[0] = kThrows;
  } else {
    show(kPeeping);
    thrown_ = false;
    ready2 = SINKS;
  }
}

void Topero::lift_arms() {
  if (global.apariencia != KAVRA) {
    show(kThrowing);
    alarm[0] = kThrows;
    return;
  }
  sprite = kKavraThrowing;
  frame = 0;
  frame_speed = kKavraAnimation;
}

void Topero::animation_end() {
  if (sprite != kKavraThrowing) return;
  show(kPeeping);
  alarm[0] = kThrows;
}

void Topero::throw_wrench() {
  auto& wrench = make<Wrench>(x, y);
  wrench.hspeed = (swimming ? kSlowWrench : kWrench) * direct;
  wrench.height = chance.whole(0, 4);
}

// --- What ends him ---------------------------------------------------------------------------

void Topero::die(Instance& hitter) {
  const bool kavra = global.apariencia == KAVRA;
  auto& corpse = kavra ? leave_corpse(*this, hitter, x, y + 8) : make<Enemy_dead>(x, y + 8);
  corpse.girar = false;
  corpse.direct = direct;
  corpse.sprite = kavra ? spr<"spr_KAVRA_topero_deads"> : spr<"spr_topero_deads">;
  corpse.frame = kavra ? 0 : static_cast<int>(global.apariencia);
  corpse.frame_speed = kavra ? kKavraAnimation : 0;
  remove(*this);
}
