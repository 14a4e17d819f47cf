#include "enemies/walkers/crawlum.h"

#include <algorithm>
#include <cmath>

#include "core/parents/flight.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/remains/enemy_multidead.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr int kSetOff = 2, kRestAfterLanding = 10;                // frames
constexpr int kPlacedAngry = 4, kStunned = 60, kLooksAgain = 40;  // until it turns to the hero
constexpr int kFirstSteam = 20, kSteams = 80;
constexpr int kCloseBy = 8;  // of the remembered places, when angry
constexpr double kAnimation = 0.125, kAngryAnimation = 0.27, kKavraAnimation = 0.5;
constexpr int kKavraStep = 4;  // frames between the segments' legs
constexpr double kChase = 1;
constexpr double kHop = -4.125, kSwimmingHop = -2.062, kWingBeat = 0.12;
constexpr double kPopUp = -4;
constexpr double kToe = 3, kLedge = 12;
constexpr double kStep = 4;    // px that no segment has to climb
constexpr double kFloats = 8;  // px above a surface that count as in it

constexpr auto kWalls =
    families<Solid, Spring_land, Solidphy, Enemyparent_held, Physicssolid, Bullezorb_base>;

struct Mood {
  std::array<Sprite, 4> head, body;
};
constexpr Mood kMoods[] = {{styled<"crawlum_head">, styled<"crawlum_body">},
                           {styled<"crawlum_angry_head">, styled<"crawlum_angry_body">}};

}  // namespace

template <class Do>
void Crawlum::each_segment(Do act) const {
  for (const Ref<Crawlum_body>& one : mybody)
    if (Crawlum_body* segment = one.even_asleep()) act(*segment);
}

void Crawlum::create() {
  hardness = HARD;
  stomp = WORTHLESS;
  edible = 2;
  past.fill({x, y});
  alarm[SETS_OFF] = kSetOff;

  Ref<Enemyparent> ahead(*this);
  for (int i = 0; i < kSegments; ++i) {
    auto& segment = make<Crawlum_body>(x, y);
    segment.parent = *this;
    segment.carrier = *this;
    segment.prevsegment = ahead;
    segment.depth = i + 1;
    segment.frame = (i + 1) * by_style(1, kKavraStep);
    mybody[static_cast<std::size_t>(i)] = segment;
    ahead = segment;
  }
  show_mood();
  animate(kAnimation);
}

void Crawlum::removed() {
  each_segment([](Crawlum_body& segment) { remove(segment); });
}

void Crawlum::be_angry() {
  state = ANGRY;
  closeness = kCloseBy;
  show_mood();
  alarm[0] = kPlacedAngry;
}

void Crawlum::show_mood() {
  const Mood& mood = kMoods[state != CALM];
  sprite = mood.head[global.apariencia];
  each_segment([&](Crawlum_body& segment) { segment.sprite = mood.body[global.apariencia]; });
}

void Crawlum::animate(double speed) {
  frame_speed = by_style(speed, kKavraAnimation);
  each_segment([this](Crawlum_body& segment) { segment.frame_speed = frame_speed; });
}

// --- How it goes -----------------------------------------------------------------------------

void Crawlum::begin_step() {
  if (hspeed != 0 || vspeed != 0) drag_segments();
}

void Crawlum::drag_segments() {
  for (int i = 0; i < kSegments; ++i)
    if (Crawlum_body* segment = mybody[static_cast<std::size_t>(i)].get())
      segment->follow(past[static_cast<std::size_t>((i + 1) * closeness)]);
  past[0] = {x, y};
  std::shift_right(past.begin(), past.end(), 1);
}

void Crawlum::alarm10() {
  if (::outside_view(*this) || gravity != 0) {  // also as it hops off the floor
    alarm[10] = 1;
    return;
  }
  each_segment([](Crawlum_body& segment) { segment.direct = -1; });
  Enemyparent::alarm10();
}

void Crawlum::step() {
  Enemyparent::step();
  if (gone()) return;
  if (!wings) turn_at_ledge();
  if (wings && !paracaidas) {
    wings_anim += kWingBeat;
    if (stands()) vspeed = swimming ? kSwimmingHop : kHop;
  }
  if (paracaidas) hang_on_parachute();
  if (hspeed != 0) direct = hspeed > 0 ? 1 : -1;
}

void Crawlum::hang_on_parachute() {
  direct = -1;
  sway(*this);
  if (!drops_parachute(x + 3 * direct, y)) return;
  hspeed = 0;
  alarm[SETS_OFF] = kRestAfterLanding;
}

void Crawlum::turn_at_ledge() {
  if (!stands() || hspeed == 0) return;
  const double toe = hspeed < 0 ? left() + kToe : right() - kToe;
  if (touching_any(*this, families<Solidtop, Slopeparent>,
                   {toe, bottom() - 1, toe, bottom() + kLedge}))
    return;
  hspeed = -hspeed;
  x = xprevious;
}

void Crawlum::collide_walls() { turn_at(kWalls); }

// Turns before another, but not before the body of one.
void Crawlum::separate() {
  if (hspeed == 0) return;
  const double far = 2 * std::abs(hspeed);
  const Box ahead = hspeed > 0 ? Box{right(), top(), right() + far, bottom()}
                               : Box{left() - far, top(), left(), bottom()};
  if (!touching<Crawlum_body>(ahead) &&
      touching_any(*this, families<Enemyparent, Enemyparent_held>, ahead))
    hspeed = -hspeed;
}

void Crawlum::draw(Canvas& canvas) {
  if (paracaidas) draw_parachute(canvas, x, nearest(y));
  canvas.sprite(sprite, frame, nearest(x), nearest(y), {.xscale = double(direct)});
  if (wings)
    draw_enemy_wings(canvas, in_style<"wings_enemigos">(), wings_anim, x - 8 * direct,
                     nearest(y) - 20, direct);
}

// --- Its temper ------------------------------------------------------------------------------

void Crawlum::stomped(Instance&) {
  sound_stomp().restart();
  if (state != CALM) return;
  award_over(*this, 0);
  auto& flower = make<Enemy_dead>(x, y);
  flower.sprite = spr<"spr_crawlum_flower">;
  flower.frame = global.apariencia;
  flower.direct = direct;

  set_speed(0);
  state = STUNNED;
  closeness = kCloseBy;
  show_mood();
  alarm[0] = kStunned;
  if (global.apariencia == KAVRA) alarm[2] = kFirstSteam;
}

void Crawlum::alarm0() {
  const auto* hero = world.first(::kind<Pelto>);
  alarm[0] = hero != nullptr ? kLooksAgain : 1;
  state = ANGRY;
  animate(kAngryAnimation);
  if (alarm[SETS_OFF] >= 0) return;  // it still waits
  const bool turns = hero != nullptr && hspeed != 0 && !same(hero->x, x);
  hspeed = kChase * (turns ? side_of_hero(*this) : direct);  // its wings do the rest
}

void Crawlum::alarm2() {
  for (int side : {1, -1}) {
    Instance& steam = make_puff(x + 4 * direct, y + 4, spr<"spr_KAVRA_smoke_crawlum">);
    steam.depth = depth - 1;
    steam.xscale = side;
  }
  alarm[2] = kSteams;
}

void Crawlum::die(Instance&) {
  auto& head = make<Enemy_dead>(x, y);
  head.sprite = sprite;
  head.direct = direct;
  head.vspeed = kPopUp;
  auto& body = make<Enemy_multidead>(x, y);
  body.sprite = kMoods[state != CALM].body[global.apariencia];
  body.count = kSegments;
  body.direct = direct;
  remove(*this);
}

// --- A segment -------------------------------------------------------------------------------

void Crawlum_body::create() {
  hardness = HARD;
  stomp = WORTHLESS;
  edible = 2;
}

void Crawlum_body::step() {
  const Instance* surface = liquid();
  swimming = slow_theme() || (surface != nullptr && at_least(y, surface->y - kFloats));
  if (const Enemyparent* ahead = prevsegment.get(); ahead != nullptr && !same(x, ahead->x))
    direct = x > ahead->x ? -1 : 1;
  apply_vertical_physics();
  carrier = parent.get();
  hardness = ::outside_view(*this) ? UNTOUCHABLE : HARD;  // it pays nothing, either
}

// On its own floor, unless that ends at a wall that the head has hopped over.
void Crawlum_body::follow(const Crawlum_place& place) {
  x = place.x;
  if (!less(place.y, y - kStep)) return;
  const Box body = box();
  if (!touching<Solid>({body.left, body.top, body.right, body.bottom - kStep})) return;
  y = place.y;
  vspeed = 0;
}

void Crawlum_body::draw(Canvas& canvas) {
  const bool goes = parent && !same(x, xprevious);
  const double step = goes ? nearest(parent->x) - parent->x : 0;  // all take each at once
  canvas.sprite(sprite, frame, nearest(x + step), nearest(y), {.xscale = double(direct)});
}

void Crawlum_body::die(Instance& hitter) {
  if (Crawlum* head = parent.get(); head != nullptr && !::outside_view(*this)) head->die(hitter);
}

void Crawlum_body::touch_block(Blockparent& block) {
  if (!::outside_view(*this)) Enemyparent::touch_block(block);
}

void Crawlum_body::stomped(Instance& hitter) {
  if (Crawlum* head = parent.get(); head != nullptr && !::outside_view(*this))
    head->stomped(hitter);
}
