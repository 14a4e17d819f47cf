#include "bosses/vorgo_fire_down.h"

#include "core/parents/blockparent.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr double kAnimation = 0.15, kDepth = -7;
constexpr double kGravity = 0.1, kFastestFall = 1.4;
constexpr int kBurns = 180;      // frames
constexpr double kInView = 16;   // px below its top where it may land
constexpr double kDrowned = 24;  // px above the room's end

constexpr auto kCatch = families<Solidtop, Physicssolid, Granth>;

}  // namespace

void Vorgo_fire_down::create() {
  sprite = spr<"spr_vorgo_fire_down">;
  frame_speed = kAnimation;
  depth = kDepth;
}

void Vorgo_fire_down::step() {
  const bool may_land = more(y, world.view().top + kInView);
  fall({kGravity, kFastestFall, may_land ? kCatch : families<>});
  if (stands()) {
    if (!destruir) alarm[0] = kBurns;
    destruir = true;
  } else if (global.bg_level == "castle" && at_least(y, world.room_height - kDrowned)) {
    return vanish();
  }
  if (has_fallen_out(*this)) remove(*this);
}

void Vorgo_fire_down::contacts(Contacts<Vorgo_fire_down> on) {
  on.touch<Invincibility>(&Vorgo_fire_down::touch_armour);
  on.touch<Helmet>(&Vorgo_fire_down::touch_armour);
  on.touch<Pelto>(&Vorgo_fire_down::touch_hero);
}

void Vorgo_fire_down::touch_block(Blockparent& block) {
  if (block.vspeed < 0) vanish();
}

void Vorgo_fire_down::touch_hero(Hero& hero) {
  if (!exists<Invincibility>()) hero.take_hit();
}

void Vorgo_fire_down::vanish() {
  if (gone()) return;
  make_puff(x, y, spr<"spr_smokespin">);
  remove(*this);
}
