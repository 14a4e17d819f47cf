#include "core/level/levelmanager.h"
#include "core/words/sound_pickers.h"
#include "hero/pelto_show.h"

// After everything has moved he takes the mask of his form and the picture of what he does.
namespace {

constexpr double kLastWalkFrame = 0.99;  // while he stands and carries

// With full hands, or on a mount, which shows him itself.

double frame_in_air(const Pelto& hero) {
  bool down = goes_down(hero);
  switch (global.powerup) {
    case COSTUME:
      return down;
    case LEAF:
      return hero.wiggle > 0 ? hero.frame : down ? 2 : 1;
    case SMALL:
      return 1;
    default:
      return global.apariencia == TESK ? 2 : 1;
  }
}

void animate_carrying(Pelto& hero) {
  bool swimming_frog = global.powerup == FROG && hero.isswim;
  bool carries = hero.holding == Pelto::CARRYING;
  hero.frame_speed = 0;
  if (hero.turning && hero.state != Pelto::STANDING) {
    hero.frame = 1;
  } else if (hero.state == Pelto::STANDING) {
    if (swimming_frog)
      show(hero, peltoswim_hold_idle(), kSlow);
    else
      hero.frame = kLastWalkFrame;
  } else if (hero.state == Pelto::MOVING) {
    hero.frame_speed = walk_speed(hero);
  } else if (swimming_frog) {
    show_swimming_frog(hero, true);
  } else if (hero.isswim && carries) {
    if (falls(hero))
      hero.frame_speed = 0.16;
    else
      hero.frame = 0;
  } else if (carries && hero.stompstyle) {
    hero.frame_speed = kSpinJump;
  } else {
    hero.frame = frame_in_air(hero);
  }
}

Sprite carrying_pose(const Pelto& hero) {
  bool frog = global.powerup == FROG, air = hero.state == Pelto::AIRBORNE;
  if (hero.turning) return peltowarp();
  if (hero.holding != Pelto::CARRYING) return {};
  if (hero.isswim && !frog && !same(hero.gravity, 0))
    return global.powerup == COSTUME ? spr<"spr_ORVO_kest_hold_swim"> : peltoswimhold();
  if (hero.stompstyle && !hero.isswim) return peltowarp();
  if (hero.isuphold && hero.jumpnow == Pelto::GROUNDED && hero.state == Pelto::STANDING)
    return peltouphold();
  if (frog && hero.isswim) return hero.state == Pelto::MOVING ? peltoswimhold() : Sprite();
  if (frog) return hero.run_meter_full() && !air ? peltorun() : peltohold();
  if (global.powerup == LEAF && !same(hero.vspeed, 0)) return peltojumphold();
  if (global.powerup == COSTUME && air) return spr<"spr_ORVO_kest_hold_jump">;
  return peltohold();
}

void pose_climbing(Pelto& hero) {
  bool still = same(hero.hspeed, 0) && same(hero.vspeed, 0);
  if (global.apariencia != PELK) {
    show(hero, peltoclimb(), still ? 0 : kSlow);
  } else if (still) {
    show_still(hero, peltoclimb(), 2);
  } else {
    show(hero, peltoclimb(), kStroke);
    if (more(hero.frame, 1.8)) hero.frame = 0;
  }
}

void show_fan(Pelto& hero) {
  if (global.powerup != LEAF || hero.state != Pelto::AIRBORNE) {
    hero.wiggle = 0;
    return;
  }
  if (hero.wiggle == 0) return;
  hero.wiggle = std::max(hero.wiggle - 1, 1);
  constexpr int kFanFrames[] = {2, 1, 2, 3};  // of four counts each, the last first to show
  hero.frame = hero.wiggle == 1 ? 1 : kFanFrames[(hero.wiggle - 1) / 4];
}

void pose_upright(Pelto& hero) {
  show_fan(hero);

  if (hero.state == Pelto::CLIMBING) {
    pose_climbing(hero);
  } else if (hero.holding == Pelto::FREE) {
    pose_free(hero);
  } else {
    animate_carrying(hero);
    show(hero, carrying_pose(hero));
  }
  if (hero.iamkicking && !hero.stompstyle && !(global.powerup == FROG && hero.isswim) &&
      (global.apariencia != ORVO || global.powerup == COSTUME))
    show(hero, peltokick());
}

void pose_crouching(Pelto& hero) {
  int way = direction_held();
  if (way != 0 && hero.disablecontrols == Pelto::ENABLED && !is_behind_shield(hero) &&
      (global.apariencia != ORVO || same(hero.vspeed, 0)))
    hero.direct = way;
  show_fan(hero);
  if (hero.isduckhold) {
    show_still(hero, peltoduckhold(), 0);
    return;
  }
  show(hero, peltoduck());
  if (hero.wiggle > 0) return;
  bool fan_up = global.powerup == LEAF && (falls_freely(hero) || in_updraft(hero));
  show_still(hero, {}, fan_up ? 2 : 0);
}

}  // namespace

void Pelto::end_step() {
  if (const Levelmanager* manager = level()) pmeter = manager->pmeter;
  if (state != MOVING) frog_jump = false;
  take_shape(*this);
  if (kest_transform) {
    show(*this, spr<"spr_ORVO_kest_transform">, kSlow);
    return;
  }
  pass_throw(*this);
  if (isduck)
    pose_crouching(*this);
  else
    pose_upright(*this);

  const bool skids = sprite == peltoskid() && global.powerup != BALLOON;  // which has one picture
  if (skidnow && !skids && !changing_form()) {
    sound_skid().stop();
    skidnow = false;
  }
}
