#include "enemies/walkers/spike_ball.h"

#include <cmath>

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "enemies/walkers/rolling.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "items/blocks/pswitch.h"
#include "items/blocks/rockparent.h"

namespace {

constexpr int kSetOff = 2, kHarmless = 10;  // frames
constexpr double kThrow = -2.5, kSlowThrow = -1;
constexpr double kDrift = -0.5;
constexpr double kTurn = 5;  // degrees in a frame
constexpr double kSpeedUp = 0.125, kRoll = 1.2;
constexpr double kWardedHop = -1;
constexpr double kEntry = -4;  // px under a surface

constexpr int kLooks = 4;  // of the pieces
struct Piece {
  double hspeed, vspeed;
};
constexpr Piece kPieces[] = {{0, -2}, {0, -0.6}, {0.6, 0}, {0.6, 0}, {-0.6, 0}, {-0.6, 0}};

}  // namespace

const Spike_ball::Size& Spike_ball::size() const {
  static constexpr Size kSmall{styled<"spike_ball">, 8, 0, 1};
  return kSmall;
}
const Spike_ball::Size& Spike_ball_b::size() const {
  static constexpr Size kBig{styled<"spike_ball_b">, 0, 16, 2};
  return kBig;
}

void Spike_ball::create() {
  sprite = size().balls[global.apariencia];
  if (size().middle != 0) mask = in_style<"snow_ball">();  // whose place is its top
  frame = is_sunless();
  frame_speed = 0;
  alarm[SETS_OFF] = kSetOff;
}

void Spike_ball::alarm10() {
  if (!spike_alone) {
    if (global.apariencia == PELK) vspeed = slow_theme() ? kSlowThrow : kThrow;
    return;
  }
  roll_off(0);
  if (!paracaidas) return;
  hspeed = kDrift;
  alarm[KILLS] = 0;  // kills nobody before it has landed
}

void Spike_ball::roll_off(double speed) {
  ready = ROLLS;
  fisica = true;
  hspeed = speed;
  alarm[KILLS] = kHarmless;
}

bool Spike_ball::falls() const { return fisica || global.apariencia >= PELK; }

void Spike_ball::step() {
  if (ready == HELD) return;
  press_switch();
  if (vspeed != 0) fisica = true;  // thrown up, it comes down again
  swimming = is_afloat(*this);
  chase_by_night(*this);
  if (ready == ROLLS) falls() ? Physicsparent::step() : collide_walls();
  if (gone()) return;
  if (!paracaidas) roll();
  keep_pace(*this);
  meet_liquid();
  if (!gone() && paracaidas) sway_down();
}

// The coin switch that it lands on in this frame: then it bounces off.
void Spike_ball::press_switch() {
  auto* button = touching<Pswitch>({left(), bottom(), right(), bottom() + 1 + vspeed});
  const bool lies_free = button != nullptr && !button->held && !button->inup && !button->inmune;
  if (lies_free && vspeed >= 0 && at_most(bottom(), button->top())) button->press_switch();
}

void Spike_ball::roll() {
  const auto* hero = first<Hero>();
  if (spike_alone)
    angle += hero != nullptr && more(hero->x, x) ? -kTurn : kTurn;
  else if (ready == ROLLS)
    angle -= kTurn * sign(hspeed);
  if (spike_alone_a == 0) return;
  hspeed += kSpeedUp * spike_alone_a;
  if (!more(hspeed * spike_alone_a, kRoll)) return;
  hspeed = kRoll * spike_alone_a;
  spike_alone_a = 0;
}

void Spike_ball::sway_down() {
  sway(*this);
  if (drops_parachute(x, y)) roll_off(hspeed);
}

void Spike_ball::meet_liquid() {
  const bool splashes = deadly_liquid() || global.bg_level == "forest";
  if (!modo_lava && splashes && below_surface(bottom(), kEntry)) {
    splash(x);
    modo_lava = true;
  } else if (has_fallen_out(*this) || has_left_room(*this)) {
    return leave_level();
  }
  go_with_tide(*this, modo_lava, swimming);
}

void Spike_ball::draw(Canvas& canvas) {
  if (paracaidas) draw_parachute(canvas, x, y - size().parachute);
  // Its thorns bend away from where it rolls.
  const auto* hero = first<Hero>();
  const bool leftwards = spike_alone ? hero != nullptr && less(hero->x, x) : hspeed < 0;
  canvas.sprite(sprite, frame, nearest(x), y + size().middle,
                {.xscale = leftwards ? -1.0 : 1.0, .angle = angle});
}

// --- Floors and walls ------------------------------------------------------------------------

void Spike_ball::apply_vertical_physics() {
  constexpr Fall kAir{0.2, 4}, kWater{0.03, 0.5}, kLava{0.02, 0.1}, kParachute{0.1, 0.4};
  if (gone()) return;
  const bool sinks = modo_lava && deadly_liquid();
  bouncy = true;
  fall(sinks ? kLava : paracaidas ? kParachute : swimming ? kWater : kAir);
  if (gravity == 0)  // it may bounce
    land();
  else if (sinks)
    hspeed = 0;
  ride_platforms();
}

void Spike_ball::land() {
  const auto* hero = first<Hero>();
  if (spike_alone) {
    spike_alone_a = hero != nullptr && more(hero->x, x) ? 1 : -1;
    spike_alone = false;
  } else if (hspeed == 0) {
    hspeed = direct_spike;
  }
}

void Spike_ball::collide_walls() {
  if (ready != ROLLS || !runs_into(*this, kSolids, ahead_of(*this, 1 + std::abs(hspeed)))) return;
  burst_shock_block(*this);
  strike_rock();
  if (Blockparent* block = block_ahead(*this)) strike(*block);
  if (!is_warded_off(*this)) return die(*this);
  fisica = true;
  vspeed = kWardedHop;
  hspeed = -hspeed;
}

void Spike_ball::strike_rock() {
  if (auto* rock = touching<Rockparent>(striking_distance(*this))) rock->shatter();
}

void Spike_ball::strike(Blockparent& block) {
  block.is<Flipblock>() && global.apariencia == TESK ? block.shatter() : block.bump_up();
}

void Spike_ball_b::strike(Blockparent& block) {
  block.is<Onoffblock>() ? block.bump_up() : block.bump_up_by_item();
}

// --- Whom it meets ---------------------------------------------------------------------------

void Spike_ball::contacts(Contacts<Spike_ball> on) {
  on.touch<Invincibility>(&Spike_ball::die);
  on.touch<Enemyparent>(&Spike_ball::touch_enemy, can_be_killed);
  on.touch<Enemyparent_held>(&Spike_ball::touch_carried);
  on.touch<Spike_ball>(&Spike_ball::touch_ball,
                       [](KindId other) { return other == ::kind<Spike_ball>; });
  on.touch<Pelto>(&Spike_ball::touch_hero);
}

void Spike_ball::touch_enemy(Enemyparent& enemy) {
  if (enemy_dead) run_over(*this, enemy, true);
}

void Spike_ball::touch_carried(Physicsparent& carried) {
  if (!enemy_dead) return;
  sound_kick().restart();
  carried.die(*this);
}

void Spike_ball::touch_ball(Spike_ball& other) {
  if (ready == ROLLS) die(other);
}

void Spike_ball::touch_hero(Hero& hero) {
  if (is_trodden(*this, hero) && (hero.stompstyle || global.drovi != NO_RIDE)) {
    hero.stomp_bounce();
    sound_stomp().play();
    make_thump(hero);
  } else if (exists<Invincibility>()) {
    die(hero);
  } else {
    hero.take_hit();
  }
}

void Spike_ball::die(Instance&) {
  const Sprite pieces = in_light<"spike_ball_part">();
  sound_kick().restart();
  for (const Piece& piece : kPieces) {
    auto& part = make<Enemy_dead>(x, y);
    part.girar = true;
    part.sprite = pieces;
    part.frame = chance.whole(0, kLooks - 1);
    part.hspeed = piece.hspeed;
    part.vspeed = piece.vspeed;
    part.scale = size().scale;
  }
  remove(*this);
}
