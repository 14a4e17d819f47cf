#include "items/blocks/noteblock.h"

#include <algorithm>
#include <cmath>

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/powerupparent.h"
#include "core/parents/surroundings.h"
#include "core/words/contents.h"
#include "core/words/exceptions.h"
#include "core/words/helpers.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "items/blocks/powerupsprout.h"
#include "items/blocks/theme_looks.h"
#include "items/effects/blockcoin.h"

namespace {

constexpr double kSpeed = 2, kHighest = 8;
constexpr int kReturn = 10, kRest = 2;  // frames
constexpr double kBounce = 5, kWaterBounce = 3;
constexpr double kLaunch = 5.225, kUnderCeiling = 0.5;
constexpr double kHeavy = 10, kRooted = 3.5;  // what boats and hopping pincers divide it by
constexpr double kFooting = 5;                // px that a lander may be in it
constexpr double kCorner = 3;                 // px of the hero that stand on nothing
constexpr int kLow = 8;                       // px over him, in which it can't throw him up
constexpr double kNear = 128;                 // px beyond the view where things still bounce
constexpr double kDiveDepth = 16;

// The music block's players, by who lands.
struct Player {
  KindId lander;
  Sound note;
};
constexpr Sound kAnyOther = snd<"snd_musicblock_6">;
const Player kPlayers[] = {
    {kind<Pibbet>, snd<"snd_musicblock_1">},        {kind<Pibbet2>, snd<"snd_musicblock_2">},
    {kind<Quelo>, snd<"snd_musicblock_3">},         {kind<Quelo_b>, snd<"snd_musicblock_3">},
    {kind<Quelo_red>, snd<"snd_musicblock_4">},     {kind<Quelo_red_b>, snd<"snd_musicblock_4">},
    {kind<Muncher>, snd<"snd_musicblock_5">},       {kind<Mushroom>, snd<"snd_musicblock_7">},
    {kind<Fireflower>, snd<"snd_musicblock_8">},    {kind<Superflower>, snd<"snd_musicblock_9">},
    {kind<Megamushroom>, snd<"snd_musicblock_10">}, {kind<Superarcon>, snd<"snd_musicblock_11">},
    {kind<Frogsuit>, snd<"snd_musicblock_12">},     {kind<Oneup>, snd<"snd_musicblock_13">},
    {kind<Jumpvorfid>, snd<"snd_musicblock_14">},   {kind<Plant_fire>, snd<"snd_musicblock_15">},
    {kind<Star>, snd<"snd_musicblock_16">},
};
constexpr double kTunedRow = 13;  // where a note sounds as recorded; each row up is a semitone

Sound sound_noteblock() {
  return by_style(snd<"snd_ORVO_noteblock">, snd<"snd_ORVO_noteblock">, snd<"snd_noteblock">,
                  snd<"snd_KAVRA_noteblock">);
}

// Carried, hanging, flying and floating things are not thrown up.
bool is_launched(const Physicsparent& thing) {
  if (spares(LAUNCH_PROOF, thing)) return false;
  if (thing.is<Holdparent>()) {
    const auto& carried = static_cast<const Holdparent&>(thing);
    return !carried.held && !carried.inup;
  }
  if (thing.is<Enemyparent>()) return static_cast<const Enemyparent&>(thing).inup == 0;
  return !thing.is<Powerupparent>() || !static_cast<const Powerupparent&>(thing).wings;
}

double launch_speed(const Physicsparent& thing) {
  double speed = ceiling_above(thing) ? kUnderCeiling : kLaunch;
  if (thing.is<Clown>()) speed /= kHeavy;
  if (thing.is<Jumpvorfid>() && global.apariencia == PELK) speed /= kRooted;
  return is_slowed(thing.y, kDiveDepth) ? speed / 2 : speed;
}

}  // namespace

void Noteblock::create() {
  dress_as_noteblock(*this);
  come_to_rest();
}

// --- It moves by its place -------------------------------------------------------------------

void Noteblock::alarm0() {
  vspeed = kSpeed;
  alarm[1] = kReturn;
}

void Noteblock::alarm3() {
  vspeed = -kSpeed;
  alarm[1] = kReturn;
}

void Noteblock::step() {
  if (ready) turn_at_its_ends();
  meet_hero();
  launch_riders();
}

void Noteblock::turn_at_its_ends() {
  if (vspeed < 0 && !falls && at_most(y, ystart - kHighest)) {
    vspeed = kSpeed;
    falls = true;
  } else if (vspeed > 0 && falls && at_least(y, ystart)) {
    falls = downwards = false;
    alarm[1] = 1;
  } else if (vspeed > 0 && !rises && at_least(y, ystart + give().dip)) {
    vspeed = -kSpeed;
    rises = true;
  } else if (vspeed < 0 && rises && at_most(y, ystart)) {
    rises = false;
    downwards = true;
    alarm[1] = 1;
  }
}

void Noteblock::alarm1() {
  come_to_rest();
  release(downwards);
  auto* hero = first<Hero>();
  if (owes_bounce && hero && hero->box().touches(box().moved(0, -kCell))) throw_up(*hero);
  owes_bounce = false;
  alarm[4] = kRest;
  spring_back();
}

// --- Who lands on it -------------------------------------------------------------------------

void Noteblock::meet_hero() {
  const Box mine = box();
  auto* hero = touching<Hero>(
      {mine.left + kCorner, mine.top - give().strip, mine.right - kCorner, mine.top});
  if (hero == nullptr) {
    // Who jumps by himself while it dips gets his bounce at once.
    hero = meeting<Hero>(0, -kCell);
    if (!owes_bounce || !hero || hero->vspeed >= 0) return;
    owes_bounce = false;
    return throw_up(*hero);
  }
  const bool lands = less(hero->bottom(), mine.top) && hero->vspeed >= 0;
  if (lands && !ready && !owes_bounce && !ceiling_above(*hero, kLow)) {
    ready = owes_bounce = true;
    vspeed = kSpeed;
    hero->hspeed = 0;
    come_down_on(*hero);
  }
  if (!owes_bounce) return;
  be_borne(*hero, y + vspeed);
}

void Noteblock::throw_up(Hero& hero) {
  sound(hero);
  const double speed = hero.isswim ? -kWaterBounce : -kBounce;
  const bool rises = keys.held(global.saltar);
  if (rises || !keys.held(global.saltar_spin) || hero.holding != Hero::FREE || !sound_spinjump())
    return be_thrown(hero, speed, rises);
  sound_spinjump().restart();
  be_thrown_spinning(hero, speed);
}

void Noteblock::launch_riders() {
  const Box view = world.view(), mine = box();
  if (x <= view.left - kNear || x + kCell >= view.left + World::kViewWidth + kNear) return;
  auto* thing = touching<Physicsparent>({mine.left, mine.top - 2, mine.right, mine.top});
  if (thing == nullptr || ready || thing->vspeed < 0 ||
      !less(thing->bottom(), mine.top + kFooting) || !is_launched(*thing))
    return;
  thing->vspeed = -launch_speed(*thing);
  ready = true;
  vspeed = kSpeed;
  sound(*thing);
}

// On its way back from a dip, which ends a little over its place, it only comes under them again.
bool Noteblock::strikes(const Instance& thing) const {
  return (vspeed >= 0 || less(y, ystart - kSpeed)) && Blockparent::strikes(thing);
}

void Noteblock::sound(const Instance&) { sound_noteblock().restart(); }

void Noteblock::release(bool below) {
  if (sprout == NO_CONTENT) return;
  if (sprout == COIN) {
    make<Blockcoin>(x, y).downwards = below;
  } else if (sprout == VINE) {
    sound_sprout().play();
    grow_vine(x, ystart, below);
  } else {
    auto& item = make<Powerupsprout_note>(x, y);
    item.sprite = constant_get_sprite(sprout);
    item.s_sprout = sprout;
    item.wings = wings;
    item.downwards = below;
    item.from = *this;
  }
  sprout = NO_CONTENT;
}

// --- Its kinds -------------------------------------------------------------------------------

void Musicblock::create() {
  Noteblock::create();
  dress_as_musicblock(*this);
}

void Musicblock::sound(const Instance& lander) {
  if (lander.is<Pelto>()) make_puff(x + 8, y - kCell, spr<"spr_mininotes">).frame_speed = 0.5;
  const Player* player = std::ranges::find(kPlayers, lander.kind(), &Player::lander);
  const Sound note = player == std::end(kPlayers) ? kAnyOther : player->note;
  note.play().pitch(std::exp2((kTunedRow - nearest(y / kCell)) / 12));
}

void Noteblock_s::create() {
  Noteblock::create();
  sprite = spr<"spr_noteblock_s">;
  frame = global.apariencia;
  frame_speed = 0;
}

void Noteblock_s::spring_back() {
  if (global.apariencia == KAVRA)
    make_puff(x + 8, y + 8, spr<"spr_KAVRA_smoke_soplon">);
  else
    make_puff(x, y);
  remove(*this);
}
