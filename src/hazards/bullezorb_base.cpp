#include "hazards/bullezorb_base.h"

#include <algorithm>
#include <cmath>

#include "core/parents/enemyparent.h"
#include "core/parents/powerupparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/contents.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hazards/bulletzorb.h"
#include "hero/hero.h"
#include "items/blocks/enabledsolid.h"
#include "items/effects/effects.h"

namespace {

constexpr int kFirst = 90, kReloads = 192, kHeldBack = 15, kLooksAgain = 60;  // frames

// Where he is fired at, in px from its top left corner.
constexpr double kFar = 256, kBelow = 160, kLeftUntil = 2, kRightFrom = 14;

// How fast things leave it, and how much slower in water.
struct Launch {
  double speed, slower;
  double operator()(bool swims) const { return swims ? speed - slower : speed; }
};
constexpr Launch kBullet{1, 0.5}, kShell{2.9, 1}, kContent{3.5, 2};
constexpr int kCoins = 8;
constexpr double kLeastCoin = 1.6, kMostCoin = 3, kCoinSlower = 1.5;
constexpr double kLowestCoin = 1, kHighestCoin = 1.5, kCoinSinks = 1;
constexpr int kChases = 4;  // frames after which the spoilt jar does
// Would set off at a speed of their own.
constexpr auto kSelfStarters = families<Gillig, Gillig2, Mushroom, Oneup, Star, Hen_mushroom,
                                        Megamushroom, Frogsuit, Hammersuit>;

constexpr double kPuffInFront = -10, kBlastBehind = 11, kBlast = 0.5;

constexpr double kWet = 4;                // px of its foot under a surface
constexpr int kShaft = 2, kRedWreck = 2;  // frames

}  // namespace

Sprite blaster_sprite() {
  const bool dark = is_sunless();
  return by_style(dark ? spr<"spr_ORVO_bulletzorb_base_night"> : spr<"spr_ORVO_bulletzorb_base">,
                  dark ? spr<"spr_TESK_bullezorb_base_night"> : spr<"spr_TESK_bullezorb_base">,
                  spr<"spr_bullezorb_base">, spr<"spr_KAVRA_bullezorb_base">);
}
int blaster_tile(int cell) { return std::min(cell, kShaft); }
Sprite Bullezorb_base::look() const { return blaster_sprite(); }
Sprite Bullezorb_base::flash() const { return spr<"spr_KAVRA_bullezorb_base_shoot">; }
int Bullezorb_base::wreck() const { return global.apariencia <= TESK && is_sunless(); }

void Bullezorb_base::create() {
  sprite = look();
  frame_speed = 0;
  mask = spr<"spr_cell_mask">;
  set_size(3);
  put_top();
  alarm[0] = kFirst;
}

void Bullezorb_base::set_size(int cells) {
  size_y_ = cells;
  yscale = cells;
}

// --- Firing ----------------------------------------------------------------------------------

void Bullezorb_base::alarm0() {
  const auto* hero = first<Hero>();
  alarm[0] = hero == nullptr ? 1 : aim(*hero);
}

int Bullezorb_base::aim(const Hero& hero) {
  for (Side side : {LEFT, RIGHT}) {
    if (waits(side)) return 1;
    if (!reaches(hero, side)) continue;
    if (contents_[side]) return kHeldBack;
    fire(side);
    return kReloads;
  }
  return kLooksAgain;
}

double Bullezorb_base::mouth(Side side) const { return side == LEFT ? x : x + kCell; }

// Nothing may stand right before its mouth.
bool Bullezorb_base::reaches(const Hero& hero, Side side) const {
  const double away = hero.x - x;
  if (side == LEFT ? more(away, kLeftUntil) : less(away, kRightFrom)) return false;
  if (!less(std::abs(away), kFar) || more(hero.y, y + kBelow)) return false;
  const double column = side == LEFT ? left() - 1 : right() + 1;
  const Box before{column, y, column, y + kCell - 1};
  return !touching_any(*this, kSolids, before) && !touching<Hero>(before);
}

void Bullezorb_base::fire(Side side) {
  by_style(snd<"snd_TESK_explode">, snd<"snd_TESK_explode">, snd<"snd_explode">,
           snd<"snd_KAVRA_bullet">)
      .restart();
  recoil_.start();
  const bool modern = recoil_.is_shown();
  auto& smoke = make<Smoke>(mouth(side) + (modern ? 0 : way(side) * kCell), y);
  smoke.direct = -way(side);
  smoke.depth = modern ? kBlastBehind : kPuffInFront;
  if (modern) {
    smoke.sprite = spr<"spr_KAVRA_bullet_explotion">;
    smoke.frame_speed = kBlast;
  }
  if (sprout == NO_CONTENT)
    shoot(side, way(side) * kBullet(swimming));
  else
    throw_content(side);
}

void Bullezorb_base::shoot(Side side, double speed) {
  auto& bullet = make<Bulletzorb>(mouth(side), y);
  bullet.hspeed = speed;
  bullet.direct = way(side);
}

void Bullezorb_base::throw_content(Side side) {
  const Sprite image = constant_get_sprite(sprout);
  // As in a mirror, whether its place is its corner or its middle.
  const double xmouth = side == LEFT ? x + 2 * image.xorigin() - image.width() : x + kCell;
  if (sprout == COIN) {
    for (int i = 0; i < kCoins; ++i) {
      Instance& coin = *make_kind<Coin_pow>(xmouth, y);
      coin.hspeed = way(side) * (chance.real(kLeastCoin, kMostCoin) - kCoinSlower * swimming);
      coin.vspeed = kCoinSinks * swimming - chance.real(kLowestCoin, kHighestCoin);
    }
    return;
  }
  const bool shell = sprout == EMPTY_BEETLE_SHELL || sprout == EMPTY_SPINY_SHELL;
  Instance* thing = shell ? make_kind<Shell_held>(xmouth, y) : sprite_make_object(xmouth, y, image);
  if (thing == nullptr) return;
  if (shell) {
    thing->sprite = image;
    static_cast<Enemyparent*>(thing)->top_requested = true;
  }
  if (is_of_any(*thing, kSelfStarters)) thing->alarm[Powerupparent::SETS_OFF] = 0;
  if (thing->is<Oneup>()) thing->alarm[Powerupparent::CHASES] = kChases;
  thing->hspeed = way(side) * (shell ? kShell : kContent)(swimming);
  contents_[side] = *thing;
}

// --- Standing --------------------------------------------------------------------------------

double Bullezorb_base::waterline() const { return bottom() - kWet; }

void Bullezorb_base::step() {
  Heavy::step();
  if (gone()) return;
  recoil_.step();
  let_hero_out();
  sink();
  if (is_crushed()) die(*this);
}

Physicsparent::Fall Bullezorb_base::air() const {
  return modo_lava ? Fall{0.02, 0.03} : Heavy::air();
}

void Bullezorb_base::sink() {
  if (modo_lava || !deadly_liquid() || !below_surface(bottom(), kWet)) return;
  splash(x + kCell / 2);
  modo_lava = true;
}

// A lift may bring it into a block that a switch has made solid. The red ones only count where they
// are seen.
bool Bullezorb_base::is_crushed() const {
  const Box view = world.view(), mine = box();
  const Box inside{mine.left, mine.top + 4, mine.right, mine.bottom - 1};
  auto meets_solid = [&](KindId blocks) {
    const Instance* block = world.touching(blocks, inside, Exactly::box, this);
    return block != nullptr && static_cast<const Switched*>(block)->is_solid();
  };
  if (at_most(x, view.left) || more(x, view.right)) return false;
  const bool seen = more(y, view.top) && at_most(y, view.bottom);
  return meets_solid(::kind<Onoffplatform_blue>) || (seen && meets_solid(::kind<Onoffplatform>));
}

void Bullezorb_base::die(Instance& hitter) {
  auto& corpse = leave_corpse(*this, hitter, x + kCell / 2, y);
  corpse.sprite = in_style<"bulletzorb_base_deads">();
  corpse.frame = wreck();
  remove(*this);
}

void Bullezorb_base::draw(Canvas& canvas) {
  for (int cell = 0; cell < size_y_; ++cell)
    canvas.sprite(sprite, blaster_tile(cell), x, y + kCell * cell);
  if (recoil_.is_shown()) canvas.sprite(flash(), recoil_.frame(), x, y);
}

// --- The red one -----------------------------------------------------------------------------

Sprite red_blaster_sprite() {
  return by_style(spr<"spr_ORVO_bulletzorb_base_red">, spr<"spr_TESK_bullezorb_base_red">,
                  spr<"spr_bullezorb_base_red">, spr<"spr_KAVRA_bullezorb_base_red">);
}
Sprite Bullezorb_base_red::look() const { return red_blaster_sprite(); }
Sprite Bullezorb_base_red::flash() const { return spr<"spr_KAVRA_bullezorb_base_red_shoot">; }
int Bullezorb_base_red::wreck() const { return kRedWreck; }

void Bullezorb_base_red::shoot(Side side, double speed) {
  auto& bullet = make<Bulletbull_red>(mouth(side), y + kCell / 2);
  bullet.launch(speed);
  bullets_[side] = bullet;
}
