#include "items/blocks/icecoin.h"

#include "core/level/levelmanager.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/roles.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "items/blocks/theme_looks.h"

namespace {

constexpr double kAnimation = 0.15;
constexpr double kKavraLag = 0.05;  // frames that it runs behind the others

}  // namespace

void Icecoin::create() {
  sprite = sprite_coin = ice_coin_sprite();
  sprite_block = ice_sprite();
  shard = in_style<"ice_shard">();
  frame_speed = kAnimation;
}

void Icecoin::step() {
  Rockparent::step();
  sprite = coin_switch_plays() ? sprite_block : sprite_coin;
}

void Icecoin::draw(Canvas& canvas) {
  canvas.sprite(sprite, shared_frame(*this) - by_style(0.0, kKavraLag), nearest(x), y);
}

void Icecoin::contacts(Contacts<Icecoin> on) {
  on.touch<Vorgo_fire>(&Icecoin::touch_fire);
  on.touch<Fire_clown>(&Icecoin::touch_fire);
  on.touch<Flarn>(&Icecoin::touch_fire);
  on.touch<Plantfire>(&Icecoin::touch_plantfire);
  on.touch<Drovifire>(&Icecoin::touch_drovifire);
  on.touch<Drovifire_one>(&Icecoin::touch_drovifire);
  on.touch<Angrysun>(&Icecoin::touch_lamp);
  on.touch<Soplete>(&Icecoin::touch_at_times);
  on.touch<Gillig>(&Icecoin::touch_at_times);
  on.touch<Explosion>(&Icecoin::touch_explosion);
}

void Icecoin::thaw() {
  make_puff(x, y);
  make_kind<Coin>(x, y);
  remove(*this);
}

void Icecoin::touch_plantfire(Instance& fire) {
  remove(fire);
  thaw();
}
void Icecoin::touch_drovifire(Instance&) {
  if (playing_level()) thaw();
}
void Icecoin::touch_lamp(Instance&) {
  if (!global.modo_noche) thaw();
}
void Icecoin::touch_at_times(Instance& fire) {
  const auto* burning = dynamic_cast<const Burning*>(&fire);
  if (burning && burning->burns()) thaw();
}
void Icecoin::touch_explosion(Instance&) {
  if (playing_level()) shatter();
}
