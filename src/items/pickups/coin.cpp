/*
 * Small coins stay put, fly on wings or sink by parachute, and swap with bricks as the switch song
 * starts and ends. Touches from the hero, shells, arrows and the like lead to collect(), which
 * adds to global.coins, gives points and removes the coin. Big coins are paid for at the first
 * touch but live on for a short jump. A block that rises into a small coin hands it over to
 * Veggiecoin instead.
 */
#include "items/pickups/coin.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/blockparent.h"
#include "core/parents/flight.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "items/blocks/crush.h"
#include "items/blocks/flipblock.h"
#include "items/blocks/theme_looks.h"

namespace {

constexpr double kAnimation = 0.15, kAnimationKavra = 0.3;
constexpr int kStart = 4;  // frames until it takes off
constexpr double kFlight = -0.6, kRise = -0.5;
constexpr double kInFront = -7;
constexpr double kParachuteGravity = 0.1, kParachuteFall = 0.4;

constexpr double kBigJump = -3, kBigGravity = 0.2, kBigSpin = 0.5;
constexpr double kBigEnd = 20;  // px above its place

}  // namespace

void give_points(double x, double y, double sparkle_dx) {
  auto& score = make<Score>(x, y);
  score.award(0);
  score.visible = false;
  if (global.apariencia != ORVO) make_kind<Sparkles_coin>(x + sparkle_dx, y);
}

void big_coin_sound() {
  by_style(snd<"snd_TESK_coin10">, snd<"snd_TESK_coin10">, snd<"snd_coin10">,
           snd<"snd_KAVRA_coin10">)
      .restart();
}

void Coin::create() {
  sprite = coin_sprite();
  frame_speed = by_style(kAnimation, kAnimationKavra);
  sprite_wings = item_wings();
  // Wings and parachute are set by others after create(), so alarm0() waits a few frames before it
  // reads them.
  alarm[0] = kStart;
}

void Coin::removed() {
  if (wings && playing_level()) drop_wings(x + 8, y);
}

void Coin::alarm0() {
  if (!wings && !paracaidas) return;
  hspeed = kFlight;
  // A parachute coin gets no upward speed even if it has wings; end_step() makes it sink.
  if (!paracaidas) vspeed = kRise;
  frame = frame_speed = 0;
  depth = kInFront;
}

void Coin::end_step() {
  if (paracaidas) {
    gravity = kParachuteGravity;
    // At 0.1 per frame the fall reaches its limit of 0.4 in about four frames.
    vspeed = std::min<double>(vspeed, kParachuteFall);
    sway(*this);
  }
  if (wings) {
    wings_anim += wing_beat();
    // Hovering sets vspeed, so with a parachute it is left out; otherwise it would undo the fall.
    // The wings still beat.
    if (!paracaidas) vspeed = ::hover(vspeed, y - ystart, kBob);
  }
  // A coin with convertirse true turns when the song starts, one with false when it ends. This
  // stays last because the coin is removed by it. Coins with wings or a parachute never turn.
  if (!wings && !paracaidas && convertirse == coin_switch_plays()) turn_into_brick();
}

void Coin::turn_into_brick() {
  crush_overlapping();
  // The brick gets the opposite value: a coin with true becomes a brick with false, which marks it
  // as due to turn back.
  make<Flipblock>(x, y).convertirse = !convertirse;
  remove(*this);
}

void Coin::crush_overlapping() { ::crush_overlapping(*this, Crushes::items); }

void Coin::draw(Canvas& canvas) {
  if (wings) draw_wings(canvas, *this, sprite_wings, wings_anim);
  canvas.sprite(sprite, shared_frame(*this), nearest(x), y);
  if (paracaidas) draw_parachute(canvas, nearest(x) + 8, y);
}

void Coin::contacts(Contacts<Coin> on) {
  on.touch<Pelto>(&Coin::touch_collector);
  on.touch<Player_goal_parent>(&Coin::touch_collector);
  on.touch<Shell_held>(&Coin::touch_collector);
  on.touch<Kest_arrow>(&Coin::touch_collector);
  on.touch<Superball>(&Coin::touch_collector);
  on.touch<Spinner>(&Coin::touch_collector);
  on.touch<Clown>(&Coin::touch_clown);
  on.touch<Enemyparent_held>(&Coin::touch_carried);
  on.touch<Blockparent>(&Coin::touch_block);
}

void Coin::collect() {
  sound_coin().restart();
  global.coins += 1;
  give_points(x, y);
  remove(*this);
}

// Only the goose on which the hero sits.
void Coin::touch_clown(Instance& clown) {
  const auto* hero = first<Hero>();
  // Being seated is not enough, since several clowns may be about: the hero must also touch this
  // one.
  if (hero && hero->inclown == Hero::SEATED && hero->touches(clown)) collect();
}

void Coin::touch_carried(Holdparent& thing) {
  if (!thing.held) collect();
}

void Coin::touch_block(Blockparent& block) {
  // Only a block on its way up knocks the coin out. Veggiecoin counts the coin in its own
  // create(), so adding to global.coins here would pay twice.
  if (block.vspeed >= 0) return;
  make_kind<Veggiecoin>(x, y);
  remove(*this);
}

void Coin10::create() {
  sprite = coin_sprite(worth());
  frame_speed = kAnimation;
}

void Coin10::step() {
  // A coin not yet taken has vspeed 0 and passes this test untouched. Once taken it climbs about
  // 22 px and goes as soon as it falls back below 20 px.
  if (vspeed > 0 && more(y, ystart - kBigEnd)) remove(*this);
}

void Coin10::draw(Canvas& canvas) {
  // Resting coins turn in step through the shared frame; a taken one needs its own frame for the
  // faster spin to show.
  canvas.sprite(sprite, active ? frame : shared_frame(*this), nearest(x), y);
}

void Coin10::contacts(Contacts<Coin10> on) {
  on.touch<Pelto>(&Coin10::touch_collector);
  on.touch<Player_goal_parent>(&Coin10::touch_collector);
  on.touch<Shell_held>(&Coin10::touch_collector);
  on.touch<Kest_arrow>(&Coin10::touch_collector);
  on.touch<Enemyparent_held>(&Coin10::touch_carried);
}

void Coin10::collect() {
  // The coin goes on touching the hero while it flies up, so without this it would pay again in
  // each frame.
  if (active) return;
  active = true;
  big_coin_sound();
  add_coin_value();
  vspeed = kBigJump;
  gravity = kBigGravity;
  frame_speed = kBigSpin;
  give_points(x, y, 8);
}

void Coin10::add_coin_value() { global.coins += worth(); }

void Coin10::touch_carried(Holdparent& thing) {
  // A thing still in the hero's hands takes no coins; once let go, it does.
  if (!thing.held) collect();
}
