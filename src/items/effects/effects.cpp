/*
 * Gives each effect its picture and speed by style in create(), then lets it run by itself. Those
 * built on Effect end with their animation; the others end by their own rule, such as leaving the
 * view, slowing down, fading out or touching something. Bubbles have two states told apart by
 * their sprite alone, drifting and bursting. Effect_kest is the one that follows the hero, and it
 * goes when he neither aims nor dashes.
 */
#include "items/effects/effects.h"

#include <algorithm>
#include <cmath>

#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "engine/world/path.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"

namespace {

void look(Instance& effect, Sprite sprite, double frame_speed) {
  effect.sprite = sprite;
  effect.frame_speed = frame_speed;
}
// The older styles share one picture, or each has its own.
void look(Instance& effect, Sprite classic, double speed, Sprite kavra, double kavra_speed) {
  bool modern = global.apariencia == KAVRA;
  look(effect, modern ? kavra : classic, modern ? kavra_speed : speed);
}
// The parameters are not in style order: own serves both the first and the third style.
void splash(Instance& effect, Sprite tesk, Sprite own, Sprite kavra) {
  look(effect, by_style(own, tesk, own, kavra), by_style(0.2, 0.5));
}

constexpr double kBeforeHero = -8;
constexpr int kSparkFrames = 16;
constexpr double kBelowSurface = 8;  // where bubbles burst
constexpr double kFadeStep = 0.02, kViewTop = 32;

// One run rises 32 px, swings 3 px to both sides and ends in the column where it began, so
// path_end() can join the next run without a sideways jump.
const Path pth_bubbles = {.points = {{0, 0}, {3, -8}, {0, -16}, {-3, -24}, {0, -32}}};

}  // namespace

void Smoke::create() { look(*this, spr<"spr_smoke">, 0.3, spr<"spr_KAVRA_smoke">, 0.3); }
void Smoke::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, x, y,
                {.xscale = xscale * scale * direct, .yscale = scale, .angle = angle});
}

void Smoke_steps::create() {
  look(*this, global.bg_level == "snow" ? spr<"spr_KAVRA_smoke_snow"> : spr<"spr_smoke_steps">,
       0.8);
}
void Smoke_steps::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, x, y, {.xscale = double(direct)});
}

void Smoke_cap::create() {
  look(*this, spr<"spr_smoke_cap">, 0.25);
  depth = kBeforeHero;
}
void Statuesmoke::create() { look(*this, spr<"spr_statuesmoke">, 0.2); }

void Spinsmoke::create() {
  look(*this, spr<"spr_smokespin">, 0.3, spr<"spr_KAVRA_smokespin">, 0.25);
  if (global.apariencia != KAVRA) snd<"snd_spinstomp">.play();
  alarm[0] = kSparkFrames;
}
// After 10 frames the sparks are 20 px to the sides of the middle and 10 px above and below it.
// The counters run on after alarm 0, which just stops the drawing.
void Spinsmoke::step() {
  starx += 2;
  stary += 1;
}
void Spinsmoke::draw(Canvas& canvas) {
  draw_self(canvas);
  if (starstop) return;
  for (int side : {-1, 1})
    for (int up : {-1, 1})
      canvas.sprite(spr<"spr_star_explosion">, 0, x + 8 + side * starx, y + 8 + up * stary);
}

void Spinthump::create() {
  look(*this, spr<"spr_spinthump">, 0.35, spr<"spr_KAVRA_spinthump">, 0.5);
}
void Sparkletrail::create() {
  look(*this, spr<"spr_sparkletrail">, 0.25, spr<"spr_KAVRA_sparkletrail">, 0.3);
}
void Sparkles_coin::create() {
  look(*this,
       by_style(spr<"spr_TESK_sparkles_coin">, spr<"spr_TESK_sparkles_coin">,
                spr<"spr_sparkles_coin">, spr<"spr_KAVRA_sparkles_coin">),
       0.4);
}
void Detroy_enemy::create() { look(*this, spr<"spr_destroy_enemy">, 0.3); }
void Splash_agua::create() {
  splash(*this, spr<"spr_TESK_splash">, spr<"spr_splash_agua">, spr<"spr_KAVRA_splash_agua">);
}
void Splash_lava::create() {
  splash(*this, spr<"spr_TESK_splash_lava">, spr<"spr_splash_lava">, spr<"spr_KAVRA_splash_lava">);
}
void Splash_posion::create() {
  splash(*this, spr<"spr_TESK_splash_lava_purple">, spr<"spr_splash_lava_purple">,
         spr<"spr_KAVRA_splash_posion">);
}

void Bubble::create() {
  look(*this, spr<"spr_bubble">, 0.1);
  alpha = 0.8;
  follow(pth_bubbles, 1);
}
void Bubble::path_end() { follow(pth_bubbles, 1); }
void Bubble::step() {
  if (::outside_view(*this)) return remove(*this);  // some seas have no surface to burst at
  bool forest = global.bg_level == "forest";
  // The surface counts in a forest by day, once the bubble is no longer 8 px below it. Outside the
  // forest and underwater themes it bursts at once, and a solid bursts it anywhere.
  bool surfaced = forest && !global.modo_noche && liquid() && !below_surface(y, kBelowSurface);
  if ((!forest && global.bg_level != "underwater") || surfaced || meeting<Solid>(0, 0)) pop();
}
void Bubble::pop() {
  // step() calls this again in each frame while the cause lasts. Without this return the frame
  // would go back to 0 each time and the burst would never reach its end.
  if (sprite == spr<"spr_bubble2">) return;
  sprite = spr<"spr_bubble2">;
  frame = 0;
}
void Bubble::animation_end() {
  // The drifting picture also comes to its end and loops, so the sprite must be checked before
  // removal.
  if (sprite == spr<"spr_bubble2">) remove(*this);
}

void Blownbubble::create() {
  look(*this, spr<"spr_blownbubble">, 0.1);
  alpha = 0.8;
  friction = 0.2;
}
// create() gives no speed, so the maker must set one before the first step or the bubble vanishes
// at once. With friction 0.2, a speed of 2 lasts about 10 frames.
void Blownbubble::step() {
  if (less(std::abs(speed()), 0.1)) remove(*this);
}

void Rotten_signal::create() {
  look(*this,
       by_style(spr<"spr_ORVO_rotten_signal">, spr<"spr_TESK_rotten_signal">,
                spr<"spr_rotten_signal">, spr<"spr_rotten_signal">),
       0);
  // Friction stops the rise after about 57 frames and some 28 px; step() then fades it out over
  // about 50 more.
  vspeed = -1;
  friction = 0.0175;
}
void Rotten_signal::step() {
  // Holds it at least 32 px below the top of the view, so it can be seen even if the hero is hurt
  // near the upper edge.
  y = std::max<double>(y, world.view().top + kViewTop);
  if (vspeed != 0) return;
  fade += kFadeStep;
  alpha = 1 - fade;
  if (more(fade, 1)) remove(*this);
}

void Gotas::create() {
  look(*this, spr<"spr_gotas">, 0);
  gravity = 0.2;
}
void Gotas::contacts(Contacts<Gotas> on) {
  on.touch<Solidtop>(&Gotas::splash);
  on.touch<Helmet>(&Gotas::splash);
}

void Effect_kest::create() { look(*this, spr<"spr_effect_kest">, 0.3); }
void Effect_kest::end_step() {
  static constexpr double kAims[] = {16, 22, 27};
  const auto* hero = first<Pelto>();
  if (hero == nullptr || (hero->arrow == 0 && hero->dash_atack == 0)) return remove(*this);
  // While arrow is true the aim is read again in each frame. Aim 2 gives posy 22; aim 0 leaves
  // posy as it was, and an aim above 3 would run past kAims. The dash keeps the posx and posy it
  // was given.
  if (arrow) {
    type = hero->arrow;
    posx = 10;
    if (type > 0) posy = kAims[type - 1];
  }
  x = nearest(hero->x) + posx * hero->direct;  // as he is drawn
  y = nearest(hero->y) + posy;
}
