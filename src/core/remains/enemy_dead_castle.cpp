#include "core/remains/enemy_dead_castle.h"

#include <algorithm>

#include "core/parents/surroundings.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kLavaGravity = 0.1;
constexpr double kEntry = -4;  // px below the surface

// What has nothing to struggle with.
constexpr Sprite kStiff[] = {spr<"spr_ORVO_granth">,
                             spr<"spr_ORVO_granth_h">,
                             spr<"spr_TESK_granth">,
                             spr<"spr_TESK_granth_h">,
                             spr<"spr_granth">,
                             spr<"spr_granth_h">,
                             spr<"spr_KAVRA_granth">,
                             spr<"spr_KAVRA_granth_h">,
                             spr<"spr_topero_idle">,
                             spr<"spr_topero_idle2">,
                             spr<"spr_topero_throw">,
                             spr<"spr_tumbrek">,
                             spr<"spr_spiny_wings">,
                             spr<"spr_bulletzorb_red">,
                             spr<"spr_zorbgiga_red">,
                             spr<"spr_zorbgiga_red_i">,
                             spr<"spr_KAVRA_gigazorb">,
                             spr<"spr_TESK_gigazorb">,
                             spr<"spr_ORVO_gigazorb">,
                             spr<"spr_TESK_bulletzorb_red">,
                             spr<"spr_TESK_bulletzorb">,
                             spr<"spr_ORVO_bulletzorb">,
                             spr<"spr_ORVO_bulletzorb_red">,
                             spr<"spr_ORVO_cannonball">,
                             spr<"spr_TESK_cannonball">,
                             spr<"spr_cannonball">,
                             spr<"spr_KAVRA_cannonball">,
                             spr<"spr_ORVO_cactorre">,
                             spr<"spr_TESK_cactorre">,
                             spr<"spr_cactorre">,
                             spr<"spr_KAVRA_cactorre">};

}  // namespace

void Enemy_dead_castle::create() { frame_speed = 0; }

void Enemy_dead_castle::alarm0() {
  if (shows_one_of(*this, kStiff)) return;
  frame_speed = by_style(0.25, 1.0);
  if (global.apariencia == KAVRA) snd<"snd_KAVRA_vorgo_castle1">.restart();
}

void Enemy_dead_castle::alarm1() {
  gravity = kLavaGravity;
  by_style(snd<"snd_ORVO_vorgo_dead">, snd<"snd_ORVO_vorgo_dead">, snd<"snd_enemy_fall_castle">,
           snd<"snd_KAVRA_vorgo_castle2">)
      .restart();
}

void Enemy_dead_castle::step() {
  if (global.bg_level == "castle" && !modo_lava && below_surface(box().bottom, kEntry)) {
    modo_lava = true;
    enter_lava();
  }
  const Drop way = drop();
  if (gravity != 0) {
    gravity = modo_lava ? kLavaGravity : way.gravity;
    vspeed = std::min<double>(vspeed, modo_lava ? way.lava_cap : way.cap);
  }
  bool drowned = vspeed > 0 && deadly_liquid() && below_surface(y, way.lost_depth);
  if (drowned || more(y, world.room_height + way.lost_below_room)) remove(*this);
}

void Enemy_dead_castle::enter_lava() { splash(x); }

void Enemy_dead_castle::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, x, y, {.xscale = double(direct), .angle = angle});
}
