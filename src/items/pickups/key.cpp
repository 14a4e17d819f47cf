#include "items/pickups/key.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/holdparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "hero/poses.h"

namespace {

constexpr double kAnimation = 0.18, kKavraAnimation = 0.25;
constexpr double kPop = -3, kFriction = 0.2175;
constexpr int kWait = 60, kGlitterEvery = 8;  // frames
constexpr double kSpeed = 10;                 // on the way to the hero
constexpr double kHands = 16;                 // below the hero's place

constexpr std::size_t kCloseness = 7;  // frames between two carried keys
constexpr double kFormChangeDepth = -5;

bool can_be_taken() { return global.keys < static_cast<int>(world.all(kind<Door_lock>).size()); }

void take(Instance& key) {
  ++global.keys;
  if (!exists<Key_fallow>()) make<Key_fallow>(key.x, key.y);
  remove(key);
}

void jingle() { by_style(snd<"snd_TESK_getkey">, snd<"snd_KAVRA_getkey">).play(); }

void sparkle(double x, double y, double frame_speed) {
  make_puff(x, y,
            by_style(spr<"spr_TESK_sparkles_coin">, spr<"spr_TESK_sparkles_coin">,
                     spr<"spr_sparkles_coin">, spr<"spr_sparkles_coin">))
      .frame_speed = frame_speed;
}

void shatter(Instance& key, const Instance* hitter) {
  snd<"snd_TESK_key_destroy">.restart();
  auto& pieces = make<Enemy_dead>(key.x + 8, key.y + 8);
  pieces.sprite = in_style<"key_deads">();
  pieces.girar = true;
  pieces.hspeed = hitter ? away_from(*hitter, key) : 0;
  remove(key);
}

}  // namespace

// --- One that hangs in the level -------------------------------------------------------------

void Key::create() {
  sprite = in_style<"key">();
  frame_speed = by_style(kAnimation, kKavraAnimation);
}

void Key::contacts(Contacts<Key> on) {
  on.touch<Pelto>(&Key::touch_hero);
  on.touch<Shell_held>(&Key::pop_up);
  on.touch<Kest_arrow>(&Key::pop_up);
  on.touch<Snow_ball_held>(&Key::pop_up);
  on.touch<Enemyparent_held>(&Key::touch_carried);
}

void Key::touch_hero(Hero& hero) {
  if (!can_be_taken()) return break_key(&hero);
  jingle();
  sparkle(x, y, 0.21);
  take(*this);
}

void Key::pop_up(Instance&) {
  make<Key_appear>(x, y);
  remove(*this);
}

void Key::touch_carried(Holdparent& thing) {
  if (!thing.held) pop_up(thing);
}

void Key::break_key(Instance* hitter) { shatter(*this, hitter); }

// --- One that comes by itself ----------------------------------------------------------------

void Key_appear::create() {
  sprite = in_style<"key">();
  frame_speed = kAnimation;
  vspeed = kPop;
  friction = kFriction;
  snd<"snd_key_appear">.restart();
  alarm[1] = 1;
}

void Key_appear::alarm0() {
  ready = COMES;
  snd<"snd_key_go">.play();
}

void Key_appear::alarm1() {
  make_glitter(*this, global.apariencia == PELK ? spr<"spr_boltspark2"> : spr<"spr_TESK_boltspark">)
      .frame_speed = 0.1;
  alarm[1] = kGlitterEvery;
}

void Key_appear::step() {
  if (ready == COMES) return come();
  if (ready != RISES || !same(speed(), 0)) return;
  if (!can_be_taken()) return break_key(nullptr);
  ready = WAITS;
  alarm[0] = kWait;
}

void Key_appear::come() {
  for (KindId figure : families<Doorpelto, Player_warp>)
    if (const Instance* there = world.first(figure)) {
      x = there->x;
      y = there->y + kHands;
      return;
    }
  if (const auto* hero = first<Hero>()) move_towards(hero->x, hero->y + kHands, kSpeed);
}

void Key_appear::contacts(Contacts<Key_appear> on) {
  on.touch<Pelto>(&Key_appear::touch_taker);
  on.touch<Doorpelto>(&Key_appear::touch_taker);
  on.touch<Player_warp>(&Key_appear::touch_taker);
}

void Key_appear::touch_taker(Instance& taker) {
  if (ready == COMES) collect(taker);
}

void Key_appear::collect(Instance& taker) {
  if (!can_be_taken()) return break_key(&taker);
  if (exists<Pelto>()) {
    jingle();
    sparkle(taker.x - 7, y + 10, 0.22);
  }
  take(*this);
}

void Key_appear::break_key(Instance* hitter) { shatter(*this, hitter); }

// --- Those that he carries -------------------------------------------------------------------

void Key_fallow::create() {
  sprite = in_style<"key">();
  way_.fill({x, y});
}

void Key_fallow::go_behind(const Instance& leader, double leader_depth, bool moves) {
  x = leader.x - 8;
  y = leader.y;
  depth = leader_depth + 1;
  frame_speed = moves ? kKavraAnimation : 0;
  if (!moves) frame = 0;
}

void Key_fallow::step() {
  if (const auto* hero = first<Hero>()) {
    const Instance* cover = world.first(::kind<Drovi2>);
    if (cover == nullptr) cover = world.first(::kind<Pelto_pballon>);
    go_behind(*hero, cover ? cover->depth : hero->depth, !same(hero->hspeed, 0));
    if (is_climbing(*hero)) depth = hero->depth - 1;
  } else {
    for (KindId figure : families<Doorpelto, Doorpelto_exit, Player_goal_parent, Player_warp>)
      if (const Instance* leader = world.first(figure)) {
        bool walks = leader->is<Player_goal_parent>() || leader->is<Player_warp>();
        go_behind(*leader, leader->depth, walks && !same(leader->speed(), 0));
        break;
      }
  }
  if (exists<Pelto_transform2>()) {
    depth = kFormChangeDepth;
  } else if (global.keys > 0) {
    std::shift_right(way_.begin(), way_.end(), 1);
    way_.front() = {x, y + kHands};
  }
}

void Key_fallow::draw(Canvas& canvas) {
  std::size_t carried = std::min<std::size_t>(std::max(global.keys, 0), way_.size() / kCloseness);
  for (std::size_t i = 1; i <= carried; ++i) {
    const Place& place = way_[i * kCloseness - 1];
    canvas.sprite(sprite, frame, place.x, place.y);
  }
}
