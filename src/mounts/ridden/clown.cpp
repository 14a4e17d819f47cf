#include "mounts/ridden/clown.h"

#include <cmath>

#include "core/level/levelmanager.h"
#include "core/parents/platform_parent.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/pelto_moves.h"
#include "hero/shots/kest_bomb.h"

namespace {

constexpr double kAnimation = 0.4;
constexpr int kFirstBlink = 120, kBlink = 10, kOpen = 120, kSoon = 30;  // frames
constexpr int kBounced = 15, kPushed = 30, kStunned = 180, kProud = 30;

constexpr double kSink = 0.02, kMostSink = 0.5, kHop = -0.5;
constexpr double kLostBelowRoom = 46, kLostDepth = 32;

constexpr double kPush = 3, kBossPush = 1.5;
constexpr double kRock = 16, kRockStep = 2;  // degrees
constexpr double kBombBelow = 16;

}  // namespace

void Clown::create() {
  frame_speed = kAnimation;
  direct = -1;
  show(CALM);
  alarm[FACE] = kFirstBlink;
}

const Vehicle::Flight& Clown::flight() const {
  static constexpr Flight kFlight = {
      .rider = 38, .gain = 0.05, .fastest = 1, .unlock = UNLOCK, .rest = 40};
  return kFlight;
}

// --- Its face --------------------------------------------------------------------------------

const Clown::Faces& Clown::faces() const {
  static constexpr Faces kFaces = {styled<"clown">, styled<"clown_eyes">, styled<"clown_evil">,
                                   styled<"clown_damage">, styled<"clown_kest">};
  return kFaces;
}

void Clown::show(Face face) {
  face_ = face;
  sprite = faces()[face][global.apariencia];
}

void Clown::alarm0() {
  if (face_ == ANGRY || face_ == HURT) {
    alarm[FACE] = kSoon;
  } else if (face_ == CALM) {
    show(BLINKING);
    alarm[FACE] = kBlink;
  } else {
    show(CALM);
    alarm[FACE] = kOpen + std::floor(chance.real(kOpen));
  }
}

void Clown::alarm2() {
  enablecontrol = true;
  sound_clown_damage().stop();
  show(CALM);
  alarm[FACE] = kSoon;
}

void Clown::be_pushed() {
  if (face_ != HURT) alarm[STEERS] = kPushed;
}

// --- Flight ----------------------------------------------------------------------------------

void Clown::greet() {
  constexpr int kLoud = 1;
  if (global.apariencia == KAVRA) {
    snd<"snd_add_wings">.play();
    engine_ = snd<"snd_KAVRA_clown_fly">.loop(*this, kLoud);
  } else {
    snd<"snd_clown_in">.play();
  }
  alarm[FACE] = kSoon;
}

void Clown::step() {
  if (inpelto != TAKEN) engine_.stop();
  Vehicle::step();
}

// The airship's thin night air holds back things, but not him.
bool Clown::is_slow(const Hero& hero) const {
  constexpr double kWaist = 16;
  return floating_theme() ||
         (global.bg_level == "forest" && swimming_water() && below_surface(hero.y + kWaist));
}

void Clown::fly(Hero&) {
  const int way = direction_held();
  const bool steers = way != 0 && enablecontrol &&
                      !touching_any(*this, families<Solid, Bumper>, column_beside(box(), way));
  if (steers) {
    direct = way;
    gravity = 0;
    hspeed = driven(hspeed, way);
  } else if (face_ != HURT) {
    hspeed = driven(hspeed, 0);
  }
  // Downwards only in the air; without a key it sinks by itself.
  const int climb = climb_held();
  if (enablecontrol && (climb < 0 || (climb > 0 && gravity != 0 && vspeed != 0)))
    vspeed = driven(vspeed, climb);
  use_key();
}

void Clown::hover() {
  if (face_ == HURT) return;
  if (face_ != BLINKING && face_ != CALM) show(CALM);
  hspeed = driven(hspeed, 0);
}

// The costume drops a bomb.
void Clown::use_key() {
  if (global.powerup != COSTUME || exists<Kest_bomb>() || !run_key_held() ||
      !keys.pressed(global.abajo))
    return;
  snd<"snd_ORVO_kest_throw">.play();
  show(PROUD);
  alarm[PROUD_ENDS] = alarm[FACE] = kProud;
  auto& bomb = make<Kest_bomb>(x, y + kBombBelow);
  bomb.held = false;
  bomb.bouncy = true;
  Box low = bomb.box();
  low.top += 8;
  if (touching_any(bomb, kSolidWalls, low)) bomb.y -= kBombBelow;
}

// --- What it meets ---------------------------------------------------------------------------

void Clown::drift() {
  meet_spikes();
  Physicsparent::step();
}

void Clown::collide_walls() {
  auto* rider = inpelto == TAKEN ? first<Hero>() : nullptr;
  if (!runs_into(*this, kSolids) && !(rider && rider_meets_wall(*rider))) return;
  hspeed = -hspeed;
  enablecontrol = false;
  if (face_ != HURT) alarm[STEERS] = kBounced;
  leave_walls(*this, Squeezed::stays);
}

// A lift that rises faster than it hops would pass through it.
void Clown::rest_on_rising_lift() {
  constexpr double kReach = 5;
  const auto* lift = touching<Platform_parent>({left(), bottom() - kReach, right(), bottom() + 1});
  if (vspeed < 0 && lift != nullptr && less(lift->vspeed, vspeed) &&
      less(bottom(), lift->yprevious + kReach))
    vspeed = 0;
}

void Clown::apply_vertical_physics() {
  rest_on_rising_lift();
  const bool sinks = vspeed > 0;
  const auto* rider = inpelto == TAKEN ? first<Hero>() : nullptr;
  if (vspeed < 0 && rider) bump_head(*rider);
  fall({kSink, kMostSink});
  if (sinks && stands() && !ceiling_above(*this) && !is_on_lift(*this)) {
    vspeed = kHop;
    if (global.apariencia == KAVRA && inpelto == TAKEN) snd<"snd_KAVRA_clown_bounce">.restart();
  }
  const bool drowned = deadly_liquid() && below_surface(y, kLostDepth);
  if (drowned || more(top() - kLostBelowRoom, world.room_height)) return remove(*this);
  ride_platforms();
}

void Clown::contacts(Contacts<Clown> on) {
  on.touch<Pelto>(&Clown::touch_hero);
  on.touch<Clown>(&Clown::touch_goose);
  on.touch<Thudda>(&Clown::touch_boss);
}

void Clown::touch_goose(Instance& other) {
  if (!playing_level()) return;
  snd<"snd_stomp">.restart();
  wobble();
  const double far = std::hypot(x - other.x, y - other.y);
  const double aside =
      same(far, 0) ? (parts_to_the_right(*this, other) ? 1 : -1) : (x - other.x) / far;
  hspeed = kPush * aside;
}

// They are walls to it: it meets them before it is in them, and is knocked away.
void Clown::meet_spikes() {
  if (!playing_level()) return;
  const Box mine = box();
  auto spikes_in = [this](const Box& area) { return touching_any(*this, families<Pinchos>, area); };
  const Instance* spikes =
      spikes_in({mine.left - 1, mine.top + 1, mine.right + 1, mine.bottom - 1});
  if (spikes == nullptr)
    spikes = spikes_in({mine.left + 1, mine.top - 1, mine.right - 1, mine.bottom + 1});
  if (spikes == nullptr) return;
  sound_clown_damage().restart();
  enablecontrol = false;
  alarm[STEERS] = kStunned;
  alarm[FACE] = 0;
  show(HURT);
  const Box theirs = spikes->box();
  hspeed = less(mine.xcentre(), theirs.xcentre()) ? -1 : 1;
  vspeed = less(theirs.bottom, mine.top) ? 1 : -1;
}

void Clown::touch_boss(Instance& boss) {
  if (!playing_level() || inpelto != TAKEN) return;
  snd<"snd_stomp">.restart();
  const double aside = sign(box().xcentre() - boss.box().xcentre());
  if (aside != 0) hspeed = kBossPush * aside;
}

void Clown::die(Instance& hitter) {
  auto& wreck = make<Enemy_dead>(x, y);
  wreck.girar = true;
  wreck.sprite = faces()[CALM][global.apariencia];
  wreck.direct = direct;
  wreck.hspeed = away_from(hitter, *this);
  remove(*this);
}

// --- Shown -----------------------------------------------------------------------------------

void Clown::end_step() {
  Vehicle::end_step();
  rock();
}

void Clown::rock() {
  if (!rot) return;
  constexpr double kEnds[] = {-kRock, kRock, 0};
  rotacion = approach(rotacion, kEnds[up_], kRockStep);
  if (!same(rotacion, kEnds[up_])) return;
  rot = up_ != BACK;
  up_ = rot ? static_cast<Phase>(up_ + 1) : DOWN;
}

void Clown::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), nearest(y),
                {.xscale = x_scale * direct, .yscale = y_scale, .angle = rotacion});
}
