#include "enemies/regular/angrysun.h"

#include <cmath>
#include <numbers>

#include "bosses/bossparent.h"
#include "core/parents/score.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "engine/world/path.h"
#include "engine/world/reals.h"

namespace {

// In the view.
constexpr double kLeftSpot = 64, kRightSpot = 304, kSky = 48;
constexpr double kAtSpot = 8, kComes = 4;

constexpr int kFirstRest = 10, kRests = 22, kCircles = 200;  // frames
constexpr double kCircling = 3, kTurn = 11.25, kDown = 270;
constexpr double kSwoop = 3.5;

constexpr int kGlitters = 4;
constexpr double kGlitterAnimation = 0.1;
constexpr int kRays = 8;

// Down to the hero's height and up to the other spot.
Path swoop(int way) {
  constexpr double kDepth = 122;
  constexpr int kPoints = 40;
  Path path;
  for (int i = 0; i <= kPoints; ++i) {
    const double part = i / double(kPoints);
    path.points.push_back(
        {way * part * (kRightSpot - kLeftSpot), kDepth * std::sin(part * std::numbers::pi)});
  }
  return path;
}
const Path pth_angrysun_right = swoop(1), pth_angrysun_left = swoop(-1);

// Stars fly off in two rings.
void burst(double x, double y) {
  for (int ray = 0; ray < 2 * kRays; ++ray) {
    Instance& star = make_puff(x, y, spr<"spr_boltspark">);
    star.frame_speed = kGlitterAnimation;
    star.set_motion(ray % 2 ? 1 : 0.5, ray * 180.0 / kRays);
  }
}

}  // namespace

void Angrysun::create() {
  happy = global.modo_noche;
  stays_awake = true;
  hardness = happy ? GHOSTLY : INVULNERABLE;
  stomp = happy ? NO_CONTACT : UNSTOMPABLE;
  edible = 2;
  direct = 1;
  sprite = happy ? in_style<"happymoon">()
                 : by_style(spr<"spr_ORVO_angrysun">, spr<"spr_TESK_angrysun">, spr<"spr_angrysun">,
                            spr<"spr_KAVRA_angrysun_idle">);
  frame_speed = happy ? by_style(0.1, 0.5) : by_style(0.1, 0.1, 0.15, 0.5);
}

void Angrysun::step() {
  const Box view = world.view();
  const double xspot = view.left + kLeftSpot, yspot = view.top + kSky;
  if (ready == COMES) {
    move_towards(xspot, yspot, kComes);
    if (less(std::abs(x - xspot), kAtSpot) && less(std::abs(y - yspot), kAtSpot)) {
      set_speed(0);
      ready = WAITS;
    }
    return;
  }
  const auto* way = movement.get();
  x = way != nullptr ? view.left + way->x : xspot;
  y = way != nullptr ? view.top + way->y : yspot;
  if (ready == MOVES || !exists<Pelto>()) return;
  if (global.apariencia == PELK && !happy) sprite = spr<"spr_angrysun_attack">;
  ready = MOVES;
  alarm[0] = 1;
  movement = make<Angrysun_movement>(kLeftSpot, kSky);
}

void Angrysun::alarm0() {
  if (!happy) return;
  make_glitter(*this, spr<"spr_boltspark">).frame_speed = kGlitterAnimation;
  alarm[0] = kGlitters;
}

// The view has moved since.
Displaced::Place Angrysun::seen_at() const {
  const auto* way = movement.get();
  if (ready != WAITS && way == nullptr) return {x, y};
  const Box view = world.view();
  return {nearest(view.left) + (way != nullptr ? way->x : kLeftSpot),
          nearest(view.top) + (way != nullptr ? way->y : kSky)};
}

void Angrysun::draw(Canvas& canvas) {
  const auto at = seen_at();
  canvas.sprite(sprite, frame, at.x, at.y);
}

void Angrysun::touch_hero(Hero& hero) {
  happy&& ready == MOVES ? clear_level() : Enemyparent::touch_hero(hero);
}

void Angrysun::clear_level() {
  snd<"snd_happymoon_clear">.play();
  std::vector<Instance*> all = world.all(::kind<Enemyparent>);
  for (Instance* boss : world.all(::kind<Bossparent>)) all.push_back(boss);
  award_over(*this, 3);
  for (Instance* thing : all) {
    if (thing->gone() || thing->is<Grinder>()) continue;
    burst(thing->box().xcentre(), thing->box().ycentre());
    award_over(*thing, 0);
    if (auto* enemy = dynamic_cast<Enemyparent*>(thing)) enemy->drop_key();
    if (auto* boss = dynamic_cast<Bossparent*>(thing)) boss->drop_key();
    remove(*thing);
  }
}

void Angrysun::die(Instance& hitter) {
  auto& corpse = make<Enemy_dead>(x, y);
  corpse.sprite = sprite;
  corpse.direct = direct;
  corpse.direct_y = -1;
  if (!dead_h && hitter.hspeed == 0) corpse.hspeed = direct;
  remove(*this);
}

void Angrysun::removed() { remove(movement); }

// --- Its way ---------------------------------------------------------------------------------

void Angrysun_movement::create() { alarm[0] = kFirstRest; }

void Angrysun_movement::circle(int side) {
  x = side == LEFT ? kLeftSpot : kRightSpot;
  y = kSky;
  ready = side;
  set_motion(kCircling, kDown);
  alarm[2] = kCircles;
  if (global.apariencia == KAVRA && side == LEFT)
    (global.modo_noche ? snd<"snd_KAVRA_happymoon"> : snd<"snd_KAVRA_angrysun">).play();
}

void Angrysun_movement::step() {
  if (ready == LEFT) set_direction(direction() + kTurn);
  if (ready == RIGHT) set_direction(direction() - kTurn);
}

void Angrysun_movement::alarm2() {
  if (ready == RIGHT && less(x, kRightSpot)) {
    alarm[2] = 1;  // only at the end of a loop
    return;
  }
  x = ready == LEFT ? kLeftSpot : kRightSpot;
  y = kSky;
  set_speed(0);
  ready = RESTS;
  alarm[3] = kRests;
}

void Angrysun_movement::alarm3() {
  const bool right = same(x, kLeftSpot);
  ready = right ? TO_RIGHT : TO_LEFT;
  follow(right ? pth_angrysun_right : pth_angrysun_left, kSwoop);
}

void Angrysun_movement::path_end() {
  stop_following();
  alarm[ready == TO_RIGHT ? 1 : 0] = 1;
}
