#include <algorithm>
#include <cmath>

#include "core/levelmanager.h"
#include "engine/reals.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

Sprite standing_mask() {
  switch (global.powerup) {
    case SMALL:
    case COSTUME:
    case BALLOON:
      return spr<"spr_smallmask">;
    case GIANT:
      return spr<"spr_megamask">;
    default:
      return spr<"spr_bigmask">;
  }
}

Sprite crouching_mask() {
  switch (global.powerup) {
    case SMALL:
    case COSTUME:
      return spr<"spr_smallduckmask">;
    case GIANT:
      return exists<Tobbelshoe>() ? spr<"spr_megamask"> : spr<"spr_mega_mask_duck">;
    default:
      return spr<"spr_smallmask">;
  }
}

void Pelto::end_step() {
  if (const auto* level = first<Levelmanager>()) pmeter = level->pmeter;
  mask = isduck ? crouching_mask() : standing_mask();

  Sprite pose = isduck              ? peltoduck()
                : state == CLIMBING ? peltoclimb()
                : state == STANDING ? peltoidle()
                : state == MOVING   ? peltowalk()
                : isswim            ? peltoswimhold()
                : more(vspeed, 0)   ? peltodrop()
                                    : peltojump();
  if (pose) sprite = pose;
  frame_speed = state == MOVING ? std::min(std::abs(hspeed.get()) / 5, 0.3) : 0;
}
