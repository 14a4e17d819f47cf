#include "mounts/ridden/tobbel_ossel.h"

#include "core/parents/blockparent.h"
#include "core/parents/surroundings.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "hero/poses.h"
#include "mounts/ridden/shell_ossel.h"

namespace {

constexpr int kHides = 60, kCrouchesOn = 50, kLooksAgain = 2;  // frames; looks; frames
constexpr int kShakes = 3, kShake = 4, kPause = 8;
constexpr double kCrumbling = 0.09, kModernCrumbling = 0.5;  // of its picture a frame
constexpr double kPound = 2, kCalledOff = -0.2;              // his speeds
constexpr double kLiquidReach = 8, kHighest = 28;            // px
constexpr double kSplash = 16;
constexpr int kSplashEvery = 30;
constexpr double kPaddling = 0.25;  // of his animation, in Kavra

Sprite crumbling() {
  if (global.powerup == GIANT) return spr<"spr_ORVO_shell_ossel_crumble_mega">;
  return by_style(spr<"spr_ORVO_shell_ossel_crumble">, spr<"spr_TESK_shell_ossel_crumble">,
                  spr<"spr_shell_ossel_crumble">, spr<"spr_KAVRA_shell_ossel_desarmar">);
}
Sprite rising() {
  if (global.powerup == GIANT) return spr<"spr_ORVO_shell_ossel_crumble_reverse_mega">;
  return by_style(spr<"spr_ORVO_shell_ossel_crumble_reverse">,
                  spr<"spr_TESK_shell_ossel_crumble_reverse">,
                  spr<"spr_shell_ossel_crumble_reverse">, spr<"spr_KAVRA_shell_ossel_armar">);
}
double crumbling_speed() { return by_style(kCrumbling, kModernCrumbling); }

}  // namespace

ShoeLook Tobbel_ossel::look() const {
  const Sprite worn =
      global.powerup == GIANT ? spr<"spr_ORVO_tobbel_ossel_mega"> : in_style<"tobbel_ossel">();
  return {worn, worn, spr<"spr_tobbel_ossel_deads">, global.apariencia};
}

Physicsparent& Tobbel_ossel::leave_behind() {
  auto& shell = make<Shell_ossel>(x, y);
  shell.direct = direct;
  return shell;
}

void Tobbel_ossel::removed() {
  Tobbelshoe::removed();
  if (invincible) let_go();
}

// --- Under the hero --------------------------------------------------------------------------

void Tobbel_ossel::carry(Hero& hero) {
  if (!invincible) {
    sprite = look().worn;
    frame_speed = 0;
  }
  Tobbelshoe::carry(hero);
  paddle(hero);
}

void Tobbel_ossel::carry_figure(Instance& figure) {
  Tobbelshoe::carry_figure(figure);
  sprite = look().worn;
  frame = frame_speed = 0;
  const auto* goal = dynamic_cast<const GoalFigure*>(&figure);
  const bool cheers = figure.is_exactly<Player_goal_pelk>() && goal != nullptr && goal->pose;
  // The figure's frame tells which helmet he holds up.
  show_rider(cheers ? pelto_ossel_goal() : pelto_ossel(), cheers ? figure.frame : 0);
}

void Tobbel_ossel::choose_pose(const Hero& hero) {
  const bool oldest = global.apariencia == ORVO;
  const bool ducks_next = global.apariencia == KAVRA;  // in the only other picture
  const bool falls = hero.vspeed > 0 || is_in_updraft();
  if (hero.firing > 0) {
    hero.firing > 3 && hero.firing < 6 ? show_rider(m_sprite, 1)
                                       : show_rider(peltoshoot_ossel(), 0);
  } else if (global.powerup == LEAF && hero.state >= Hero::AIRBORNE) {
    show_rider(pelto_ossel_jump(), fan_frame(hero, falls));
  } else if (hero.state == Hero::AIRBORNE && !oldest) {
    show_rider(pelto_ossel_jump(), falls);
  } else if (hero.state == Hero::MOVING && !oldest && !ducks_next) {
    show_rider(pelto_ossel_jump(), hero.frame);
  } else {
    show_rider(pelto_ossel(), hero.isduck);
  }
}

Tobbelshoe::Drawn Tobbel_ossel::drawn() const {
  return {.aside = 1, .shake = shake_draw_, .rider = !invincible, .enlarges = false};
}

void Tobbel_ossel::sound_steps() {
  if (global.apariencia != KAVRA || !exists<Pelto>() || is_on_liquid()) return;
  snd<"snd_KAVRA_step_block1">.stop();
  snd<"snd_KAVRA_step_block2">.play();
}

// --- On lava and water -----------------------------------------------------------------------

bool Tobbel_ossel::is_on_liquid() const {
  return touching<Lava_water_ossel>({left(), bottom(), right(), bottom() + kLiquidReach}) !=
         nullptr;
}

void Tobbel_ossel::paddle(const Hero& hero) {
  const bool paddled = paddles_;
  paddles_ = !invincible && is_on_liquid() && above_surface(hero.y, kHighest) &&
             hero.state == Hero::MOVING;
  if (invincible) return;
  frame_speed = paddles_ ? hero.frame_speed * by_style(1.0, kPaddling) : 0;
  if (!paddles_) {
    frame = 0;
    return;
  }
  if (!paddled) alarm[SPLASHES] = 1;
  const Sound sound = deadly_liquid() ? snd<"snd_chapoteo_lava"> : snd<"snd_chapoteo_agua">;
  if (global.apariencia == PELK && !sound.playing()) sound.play();
}

void Tobbel_ossel::alarm8() {
  if (!paddles_ || liquid() == nullptr) return;
  alarm[SPLASHES] = kSplashEvery;
  for (double side : {x - kSplash, x + kSplash}) splash(side);
}

// --- Pounding the ground ---------------------------------------------------------------------

void Tobbel_ossel::meet_ground(Hero& hero) {
  const Box body{left(), top() + 4, right(), bottom() - 1};
  if (hero.state == Hero::AIRBORNE) {
    if (is_in_updraft() || touching<Spring>(body)) {
      gran_golpe = false;
    } else if (keys.pressed(global.abajo)) {
      snd<"snd_shell_ossel_down">.play();
      gran_golpe = true;
      hero.vspeed = kPound;
    } else if (gran_golpe && keys.pressed(global.arriba)) {
      gran_golpe = false;
      hero.vspeed = kCalledOff;
    }
  } else if (has_landed(hero)) {
    const Box below{left(), bottom(), right(), bottom() + kLiquidReach};
    if (!is_on_liquid() && !touching<Spring>(below) && strikes()) pound(hero);
  } else if (keys.pressed(global.abajo) && hero.state < Hero::AIRBORNE && hero.vspeed == 0 &&
             !invincible && !touching<Clown>(body) && !is_on_liquid()) {
    sound_break().play();
    crumble(hero);
  }
}

void Tobbel_ossel::pound(Hero& hero) {
  sound_break().restart();
  crumble(hero);
  auto* block = touching<Blockparent>({left(), bottom() + 1, right(), bottom() + 1});
  if (block != nullptr && !block->is<Noteblock>() && !block->ready) block->bump_down();
}

// --- Hiding ----------------------------------------------------------------------------------

void Tobbel_ossel::crumble(Hero& hero) {
  sprite = crumbling();
  frame = 0;
  frame_speed = crumbling_speed();
  if (!invincible) alarm[HIDES] = kHides;
  invincible = true;
  be_sheltered(hero);
}

// Whatever else ends meanwhile: a change of his form, a star, the grace after a hit.
void Tobbel_ossel::step() {
  auto* hero = invincible ? first<Hero>() : nullptr;
  if (hero != nullptr) be_sheltered(*hero);
}

void Tobbel_ossel::alarm4() {
  const bool crouches_on = keys.held(global.abajo) && crouched_ < kCrouchesOn;
  crouched_ = crouches_on ? crouched_ + 1 : 0;
  crouches_on ? alarm[HIDES] = kLooksAgain : alarm[SHAKES] = 1;
}

void Tobbel_ossel::alarm5() {
  if (shake_ == kShakes) {
    shake_ = 0;
    shake_draw_ = 0;
    alarm[RISES] = kPause;
    return;
  }
  ++shake_;
  shake_draw_ = 1;
  alarm[SHAKES_BACK] = kShake;
}

void Tobbel_ossel::alarm6() {
  shake_draw_ = -1;
  alarm[SHAKES] = kShake;
}

void Tobbel_ossel::alarm7() {
  rises_ = true;
  sprite = rising();
  frame = 0;
  frame_speed = crumbling_speed();
}

void Tobbel_ossel::animation_end() {
  if (!invincible) return;
  frame_speed = 0;
  if (rises_) return let_go();
  frame = sprite->frames() - 1;
}

void Tobbel_ossel::let_go() {
  invincible = rises_ = false;
  if (auto* hero = first<Hero>()) leave_shelter(*hero);
}
