#include "enemies/regular/sledgegrun.h"

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/wings_dead.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hazards/grunhammer.h"
#include "hero/shake_pelto.h"

namespace {

constexpr int kSetOff = 2, kFirstThrow = 60, kThrows = 80, kFirstJump = 480,
              kJumps = 490;  // frames
constexpr int kWindUp = 10, kAfterThrow = 5, kAfterLanding = 15, kCrouches = 30, kWaits = 5;
constexpr int kHangs = 60, kStuns = 80;
constexpr double kJump = -6, kSwimmingJump = -3, kDrop = 2;
constexpr Swing kHang{8, 0.085, 0.2};
constexpr double kThrow = 1.5, kHammerAbove = 10;
constexpr double kAnimation = 0.125, kFlight = 0.15, kKavraAnimation = 0.5;
constexpr int kKavraCorpse = 7;
constexpr double kWaterLine = 8;  // px below his place

constexpr Sprite kKavraThrow = spr<"spr_KAVRA_sledgegrun_throw">,
                 kKavraJump = spr<"spr_KAVRA_sledgegrun_jump">;

}  // namespace

void Sledgegrun::create() {
  sprite = in_style<"sledgegrun">();
  frame_speed = by_style(kAnimation, kKavraAnimation);
  alarm[SETS_OFF] = kSetOff;
  alarm[3] = kFirstThrow;
  alarm[1] = kFirstJump;
}

void Sledgegrun::step() {
  if (global.apariencia == KAVRA)
    animation_cues({.throwing = kKavraThrow,
                    .jumping = kKavraJump,
                    .lets_go = 13,
                    .takes_off = 3,
                    .airborne = 11,
                    .lands = 12,
                    .let_go = 4,
                    .take_off = 2},
                   vspeed != 0 || volar);
  swimming = is_swum(y + kWaterLine, 0);
  if (vspeed == 0 && !paracaidas) pace();
  slow_down();
  collide_walls();
  if (volar)
    hang();
  else
    apply_vertical_physics();
  if (gone()) return;
  come_down();
  look_at_hero();
  if (wings) wings_anim += volar || gravity > 0 ? 0.18 : 0.12;
  if (paracaidas) {
    direct = -1;
    sway(*this);
    drops_parachute(x - 3, y);
  }
  sink();
}

// --- Throwing --------------------------------------------------------------------------------

void Sledgegrun::alarm3() {
  const bool kavra = global.apariencia == KAVRA;
  if ((kavra && sprite == kKavraJump) || !stands() || volar) {
    alarm[3] = kavra && sprite == kKavraJump ? kWaits : 1;
    return;
  }
  trow = WINDS_UP;
  stand_still();
  if (kavra) return show(kKavraThrow);
  alarm[4] = kWindUp;
  alarm[3] = kThrows;
}

void Sledgegrun::alarm4() {
  const bool kavra = global.apariencia == KAVRA;
  if (kavra) snd<"snd_KAVRA_hammer_throw">.restart();
  if (const int way = aim(); way != 0) {
    auto& hammer = make<Grunhammer>(x, y - kHammerAbove);
    hammer.hspeed = kThrow * way;
    hammer.direct = way;
    if (kavra) hammer.sprite = spr<"spr_KAVRA_hammer2">;
  }
  trow = HAS_THROWN;
  if (!kavra) alarm[5] = kAfterThrow;
}

void Sledgegrun::alarm5() {
  trow = NO_THROW;
  walk_on();
}

// --- Jumping ---------------------------------------------------------------------------------

void Sledgegrun::alarm1() {
  if (global.apariencia == KAVRA) {
    if (sprite == kKavraThrow) {
      alarm[1] = kWaits;
      return;
    }
    show(kKavraJump);
    return stand_still();
  }
  if (vspeed != 0 || trow != NO_THROW) {
    alarm[1] = 1;
    return;
  }
  stand_still();
  alarm[4] = 0;
  alarm[3] = kThrows;
  alarm[2] = kCrouches;
}

void Sledgegrun::alarm2() {
  vspeed = swimming ? kSwimmingJump : kJump;
  jumping = RISES;
  alarm[1] = kJumps;
}

void Sledgegrun::hang() {
  vspeed = ::hover(vspeed, y - ystart, kHang);
  if (vspeed < 0 && ceiling_above(*this)) vspeed = 0;
}

void Sledgegrun::alarm6() {
  volar = false;
  vspeed = kDrop;
}

void Sledgegrun::come_down() {
  if (jumping == RISES && gravity > 0 && vspeed > 0) {
    jumping = FALLS;
    if (!wings) return;
    vspeed = gravity = 0;
    volar = true;
    alarm[6] = kHangs;
  } else if (jumping == FALLS && stands() && !volar) {
    shake_ground(*this, kStuns);
    jumping = GROUNDED;
    if (global.apariencia != KAVRA) alarm[5] = kAfterLanding;
  }
}

// --- Pictures --------------------------------------------------------------------------------

void Sledgegrun::animation_end() {
  if (global.apariencia != KAVRA) return;
  const bool has_thrown = sprite == kKavraThrow;
  if (!has_thrown && sprite != kKavraJump) return;
  show(in_style<"sledgegrun">());
  if (has_thrown) {
    alarm[3] = kThrows;
    alarm[5] = 1;
  } else {
    walk_on();
  }
}

void Sledgegrun::end_step() {
  if (global.apariencia == KAVRA) return;
  sprite = in_style<"sledgegrun">();
  if (gravity > 0) {
    frame_speed = by_style(kFlight, kFlight, 0.0, 0.0);
    if (global.apariencia == PELK) frame = vspeed > 0;
  } else if (trow == NO_THROW) {
    frame_speed = kAnimation;
  } else {
    sprite = in_style<"sledgegrun_throw">();
    frame = trow - 1;
    frame_speed = 0;
  }
}

// --- What ends him ---------------------------------------------------------------------------

const Winged::Gear& Sledgegrun::gear() const {
  static const Gear kGear = [] {
    Gear gear = small_gear(11, 26);
    gear.parachute_below = {-10, -11, -10, -10};
    gear.parachute_behind = 0;
    return gear;
  }();
  return kGear;
}

Corpse Sledgegrun::corpse() const {
  return {.sprite = in_style<"sledgegrun">(),
          .frame = by_style(0.0, double(kKavraCorpse)),
          .direct = direct,
          .below = 0};
}

void Sledgegrun::removed() {
  if (wings) drop_wings(x - 9 * direct);
}
