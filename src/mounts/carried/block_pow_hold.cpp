#include "mounts/carried/block_pow_hold.h"

#include <algorithm>
#include <cmath>

#include "core/parents/blockparent.h"
#include "core/parents/breaking.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/solids.h"
#include "core/words/styles.h"
#include "hero/hero.h"

namespace {

constexpr int kRearm = 15;  // frames
constexpr double kSetDown = 1;
constexpr double kTossRise = -7, kTossRiseInWater = -2.4;
constexpr double kThrow = 3, kThrowInWater = 1, kThrowRise = -1.2, kThrowRiseInWater = -0.2;
constexpr double kDiveDepth = 16;
constexpr double kScraping = 3;  // its fastest fall along a wall
constexpr double kRideFriction = 0.075;

constexpr auto kWalls = families<Solid, Physicssolid, Solidphy, Helmet, Bullezorb_base>;

}  // namespace

// It is darker in some themes.
void dress_shock_block(Instance& block) {
  constexpr std::array<int, Theme::kNames.size()> kKavra = {0, 1, 2, 0, 3, 4, 4};
  block.sprite = by_style(spr<"spr_ORVO_pow">, spr<"spr_TESK_pow">, spr<"spr_block_pow">,
                          spr<"spr_KAVRA_pow">);
  block.frame = by_style(
      0, global.modo_noche ? 1 : kKavra[static_cast<std::size_t>(global.bg_level.number())]);
}

void Block_pow_hold::create() {
  Holdparent::create();
  dress_shock_block(*this);
  put_top(::kind<Solidphy>);
}

// --- The burst -------------------------------------------------------------------------------

void Block_pow_hold::pow_burst() {
  if (!explode || gone()) return;
  init_shake(1);
  make_kind<Block_pow_active>(x, y);
  remove(*this);
}

void Block_pow_hold::set_off() {
  explode = true;
  pow_burst();
}

void Block_pow_hold::meet_others() {
  if (is_struck_by_hero() || meets_icicle() || is_struck_by_thing()) return set_off();
  if (Hero* upon = modo_lava ? nullptr : rider()) {
    hspeed = approach(hspeed, 0, kRideFriction);
    carry_down(*upon);
  }
}

bool Block_pow_hold::is_struck_by_hero() {
  if (broken_by_giant(*this)) return true;
  const auto* hero = touching<Hero>(above(), Exactly::shape);
  return hero && hero->groundpount == Hero::STRIKING;
}

bool Block_pow_hold::is_struck_by_thing() {
  if (inwall || !exists<Pelto>()) return false;
  const Box mine = box();
  auto* thrown = as<Holdparent>(
      world.touching(::kind<Enemyparent_held>,
                     {mine.left, mine.bottom, mine.right, mine.bottom + 1}, Exactly::box, this));
  Physicsparent* hitter = thrown && thrown->vspeed < 0 && !thrown->held ? thrown : rammer();
  if (hitter) hitter->die(*this);
  return hitter != nullptr;
}

void Block_pow_hold::contacts(Contacts<Block_pow_hold> on) {
  on.ignore<Pelto>();
  on.touch<Enemyparent>(&Block_pow_hold::touch_enemy);
  on.touch<Thudda>(&Block_pow_hold::touch_enemy);
}

void Block_pow_hold::touch_block(Blockparent& block) {
  if (!held && block.vspeed < 0) set_off();
}

void Block_pow_hold::touch_enemy(Physicsparent& enemy) {
  const bool stamped = enemy.is<Granth>() && enemy.vspeed > 0 && !held;
  if (enemy.is<Grinder>() || !(explode || stamped)) return;
  enemy.dead_h = !stamped;
  enemy.die(*this);
  set_off();
}

void Block_pow_hold::be_taken(Hero& hero) {
  explode = false;
  Standable::be_taken(hero);
}

// --- How it moves ----------------------------------------------------------------------------

void Block_pow_hold::collide_walls() {
  if (stops_at(kWalls)) pow_burst();
}

void Block_pow_hold::apply_vertical_physics() {
  if (fall_or_land() != NOTHING) return pow_burst();
  const Box mine = box();
  if (!modo_lava && touching<Solid>({mine.left - 2, mine.top + 1, mine.right + 2, mine.bottom - 4}))
    vspeed = std::min<double>(vspeed, kScraping);
}

void Block_pow_hold::release() {
  auto* hero = first<Hero>();
  if (hero == nullptr) return;
  const bool water = is_slowed(y, kDiveDepth);
  const double way = hero->direct;
  inmune = true;
  alarm[REARM] = kRearm;

  if (keys.held(global.abajo)) {
    inwall = meeting<Solid>(0, 0);
    hspeed = kSetDown * way;
    return;
  }
  explode = true;
  show_kick(*hero);
  const bool tossed = global.apariencia == PELK && keys.held(global.arriba);
  if (!tossed) y += 1;
  inwall = meeting<Solid>(0, 0);
  if (inwall) return;
  if (tossed) {
    hspeed = hero->hspeed == 0 ? 0 : way / 2;
    vspeed = water ? kTossRiseInWater : kTossRise;
  } else {
    hspeed = ((water ? kThrowInWater : kThrow) + std::abs(hero->hspeed)) * way;
    vspeed = water ? kThrowRiseInWater : kThrowRise;
  }
  swimming = water;
}

// Not while the hero stands in it.
void Block_pow_hold::alarm4() {
  inmune = false;
  if (has_top() || held) return;
  if (meeting<Hero>(0, 0))
    alarm[REARM] = 1;
  else
    put_top(::kind<Solidphy>);
}
