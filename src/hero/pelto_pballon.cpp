#include "hero/pelto_pballon.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/parents/blockparent.h"
#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"
#include "hero/invincibility.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"

namespace {

constexpr Sprite kBalloons[] = {spr<"spr_pelto_pballon">, spr<"spr_brask_pballon">,
                                spr<"spr_quib_pballon">, spr<"spr_lirra_pballon">};
constexpr double kResting = 0, kBoosting = 2;  // frames
constexpr double kPaddles = 0.1, kFlies = 0.15;

struct Pace {
  double gain, fastest;
};
constexpr Pace kFloat{0.03, 0.6}, kBoost{0.05, 2};
constexpr double kFriction = 0.01, kTurn = 5;
constexpr double kHardBump = 1, kSoftLanding = 0.1;  // speeds: bumps blocks; does not bounce
constexpr auto kCeilings = families<Solid, Physicssolid, Bullezorb_base, Onewaygate_bottom>;
constexpr double kHeroAbove = 24, kFigureRight = 3, kFigureAbove = 16;
constexpr double kHelmet = 8, kSpikes = 2;
constexpr double kSmallest = 0.9, kSlowBreath = 0.01, kFastBreath = 0.05;
constexpr int kPuffEvery = 10;
constexpr double kPuffBehind = 12, kPuffAnimation = 0.1;
constexpr double kPastGate = 63;

double radians(double degrees) { return degrees * std::numbers::pi / 180; }

// From one heading to another by the shorter way, in whole steps.
double turned_to(double heading, double goal) {
  double way = std::remainder(goal - heading, 360);
  return std::fmod(heading + std::clamp(way, -kTurn, kTurn) + 360, 360);
}

void hit(Blockparent* block, void (Blockparent::*how)()) {
  if (block != nullptr && !block->ready) (block->*how)();
}

}  // namespace

void Pelto_pballon::create() {
  sprite = kBalloons[global.jugador];
  frame_speed = 0;
  friction = kFriction;
  depth = -5;
  set_direction(heading);
}

void Pelto_pballon::removed() {
  auto* hero = first<Pelto>();
  if (hero == nullptr || changing_form()) return;
  hero->disablecontrols = Pelto::ENABLED;
  hero->visible = !riding();
}

void Pelto_pballon::step() {
  if (auto* hero = first<Pelto>()) meet_spikes(*hero);
  if (!carry()) return;
  meet_walls();
  meet_floor();
  meet_ceiling();
  steer();
  breathe();
  trail();
}

void Pelto_pballon::meet_spikes(Pelto& hero) const {
  Box near = box().grown(kSpikes), spikes = near;
  spikes.top += 1;
  if (touching<Muncher>(near) || touching<Pinchos>(spikes)) hero.take_hit();
}

bool Pelto_pballon::carry() {
  auto* hero = first<Pelto>();
  Instance* figure = world.first(::kind<Player_goal_parent>);
  if (hero != nullptr && global.powerup == BALLOON) {
    hero->visible = false;
    hero->x = x;
    hero->y = y - kHeroAbove;
    halt(*hero);
    if (!hero->canjump) {
      set_speed(0);
      crawl(*this);
    }
    hero->state = Pelto::STANDING;
    hero->holding = Pelto::FREE;
    hero->disablecontrols = Pelto::IGNORED;
    hero->stompstyle = false;
    input = hero->canjump ? read_keys() : Input();
  } else if (figure != nullptr) {
    figure->visible = false;
    figure->x = x + kFigureRight;
    figure->y = y - kFigureAbove;
    figure->hspeed = figure->vspeed = 0;
    input = walk_off();
  } else {
    if (!changing_form()) remove(*this);
    return false;
  }
  xDiff_h = kHelmet * std::cos(radians(heading));
  yDiff_h = -kHelmet * std::sin(radians(heading));
  if (Instance* helmet = world.first(::kind<Helmet>)) {
    helmet->x = x + xDiff_h;
    helmet->y = y + yDiff_h;
  }
  return true;
}

// --- What it runs into -----------------------------------------------------------------------

void Pelto_pballon::bounce(double speed_there) {
  set_speed(more(std::abs(speed_there), kSoftLanding) ? -speed() : 0);
}

void Pelto_pballon::meet_walls() {
  if (!runs_into(*this, kSolidWalls)) return;
  double way = sign(hspeed);
  Box body = box();
  double edge = way > 0 ? body.right : body.left - 2;
  if (more(std::abs(hspeed), kHardBump))
    hit(touching<Blockparent>({edge, body.top + 4, edge + 2, body.bottom - 4}),
        &Blockparent::bump_up_by_item);
  set_speed(-speed());
  ease_out(*this);
}

void Pelto_pballon::meet_floor() {
  if (vspeed <= 0) return;
  Instance* floor = floor_below(*this, ::kind<Solidtop>);
  if (floor == nullptr) floor = floor_below(*this, ::kind<Physicssolid>);
  if (floor == nullptr) return;
  Box below = box();
  below.top = below.bottom + 1;
  below.bottom += 2;
  wobble(world.touching(::kind<Onewaygate_top>, below, Exactly::box, this));
  if (more(vspeed, kHardBump)) hit(touching<Blockparent>(below), &Blockparent::bump_down);
  bounce(vspeed);
  put_on(*this, floor->top());
}

void Pelto_pballon::meet_ceiling() {
  if (vspeed >= 0) return;
  Box above = box();
  above.bottom = above.top;
  above.top -= 1;
  Instance* gate = world.touching(::kind<Onewaygate_bottom>, above, Exactly::box, this);
  if (gate == nullptr && !touching_any(*this, kSolids, above)) return;
  wobble(gate);
  above.top -= 1;
  if (less(vspeed, -kHardBump)) hit(touching<Blockparent>(above), &Blockparent::bump_up_by_item);
  bounce(vspeed);
  step_out(*this, 0, 1, [this] {
    Box rows = box();
    Box head{rows.left, rows.top, rows.right, rows.top},
        feet{rows.left, rows.bottom, rows.right, rows.bottom};
    return touching_any(*this, kCeilings, head) && !touching_any(*this, kCeilings, feet);
  });
}

// --- Where it goes ---------------------------------------------------------------------------

Pelto_pballon::Input Pelto_pballon::read_keys() const {
  Input now;
  now.across = keys.held(global.izquierda) ? -1 : keys.held(global.derecha) ? 1 : 0;
  now.up = keys.held(global.abajo) ? -1 : keys.held(global.arriba) ? 1 : 0;
  now.boosts = jump_held() || run_key_held();
  return now;
}

// Through the goal's gate, where it turns upright; in a castle on and on.
Pelto_pballon::Input Pelto_pballon::walk_off() {
  Input now;
  const Instance* gate = world.first(::kind<Goalgate_front>);
  if (mov == TO_THE_RIGHT && global.bg_level != "castle" && gate && x >= gate->x + kPastGate)
    mov = UPRIGHT;
  if (mov == TO_THE_RIGHT) now.across = 1;
  if (mov == UPRIGHT && !same(heading, 90)) now.up = 1;
  return now;
}

void Pelto_pballon::steer() {
  const Pace& pace = input.boosts ? kBoost : kFloat;
  if (input.steers()) {
    double goal = std::atan2(input.up, input.across) / radians(1);
    heading = turned_to(heading, goal);
    double now = speed();
    set_direction(heading);
    set_speed(now + pace.gain);
  }
  if (more(speed(), pace.fastest)) set_speed(pace.fastest);

  snd<"snd_pballon_c">.loop_while(input.boosts && input.steers(), *this);
}

void Pelto_pballon::breathe() {
  bool blows = input.boosts && input.steers();
  double& breath = blows ? ybreath : xbreath;
  (blows ? xbreath : ybreath) = 1;
  double step = blows ? kFastBreath : kSlowBreath;
  breath += inhales ? step : -step;
  if (less(breath, kSmallest)) inhales = true;
  if (more(breath, 1)) inhales = false;
}

void Pelto_pballon::trail() {
  if (!input.boosts || !input.steers() || --time > 0) return;
  time = kPuffEvery;
  Instance& puff =
      make_puff(x - kPuffBehind * std::cos(radians(heading)),
                y + kPuffBehind * std::sin(radians(heading)), spr<"spr_smoke_pballoon">);
  puff.angle = heading;
  puff.frame_speed = kPuffAnimation;
}

void Pelto_pballon::end_step() {
  sprite = kBalloons[global.jugador];
  bool rests = same(speed(), 0);
  if (input.boosts && !rests) {
    frame = kBoosting;
    frame_speed = 0;
  } else if (rests && input.across == 0) {
    frame = kResting;
    frame_speed = 0;
  } else {
    frame_speed = rests ? kPaddles : kFlies;
    if (frame >= kBoosting) frame = 0;  // that one is for boosting alone
  }
  ease_out(*this);
  const auto* hero = first<Pelto>();
  const bool crawls = hero != nullptr && !hero->canjump;
  if (!crawls && is_wedged(*this)) x = xprevious;
  stay_above_ground();
}

// Solid ground holds it even when something has appeared on it.
void Pelto_pballon::stay_above_ground() {
  std::vector<Instance*> grounds;
  for (KindId family : families<Solid, Physicssolid>)
    world.touching_all(family, {x, bottom(), x, bottom()}, this, grounds);
  for (const Instance* ground : grounds)
    if (less(bottom(), ground->top() + kFeet)) put_on(*this, ground->top());
}

void Pelto_pballon::draw(Canvas& canvas) {
  const auto* hero = first<Pelto>();
  Look look{
      .xscale = xbreath, .yscale = ybreath, .angle = heading, .alpha = hero ? hero->alpha : 1};
  draw_starlit(canvas, sprite, frame, x, y, look);
}
