#include "mounts/carried/enemyfrozen.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/parents/enemyparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/shard.h"
#include "core/remains/shell_looks.h"
#include "core/words/helpers.h"
#include "core/words/roles.h"
#include "core/words/rooms.h"
#include "core/words/solids.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"

namespace {

constexpr int kStill = 540, kThaws = 600;  // frames on the ground
constexpr int kHangs = 120, kDrops = 180;  // and in the air
constexpr int kShakeEvery = 2, kFormed = 2, kWaitsInPipe = 240;
constexpr double kFrost = 0.5;  // speed of the puff

constexpr double kGlaze = 0.3;  // of the ice over its prisoner
constexpr double kFast = 2, kFastest = 3, kSpeedUp = 0.1, kFriction = 0.145;
constexpr double kFloats = 12;
constexpr double kWaterLift = 0.04, kWaterRise = -0.4;
constexpr double kFeet = 5;  // rows that its body leaves free, or it would be its own floor

// Who needs a larger block.
struct Size {
  Kinds types;
  Sprite block;
};
constexpr auto kTall = kinds<Quelo, Quelo_red, Ossel, Calamar>;
constexpr auto kWide = kinds<Bulletzorb>;
constexpr auto kLarge =
    kinds<Jumpvorfid, Vorfidplant, Plant_fire, Hammergrun, Firegrun, Icegrun, Boomeranggrun,
          Sledgegrun, Brunter, Digwen_chase, Rocangrejo, Magiquelo, Cralk_b, Bulletbull_red>;
constexpr Size kSizes[] = {{kTall, spr<"spr_frozenblock_24x36">},
                           {kWide, spr<"spr_frozenblock_36x24">},
                           {kLarge, spr<"spr_frozenblock_32x32">}};

struct Piece {
  double x, y, direction;
  bool dir;
};
constexpr Piece kPieces[] = {
    {6, 8, 45, true}, {6, 0, 60, true}, {-6, 0, 120, false}, {-6, 8, 135, false}};
constexpr double kPieceSpeed = 4;

void stay_frozen(Enemyfrozen& ice) {
  for (int timer : {Enemyfrozen::SHAKE, Enemyfrozen::THAW, Enemyfrozen::DROP}) ice.alarm[timer] = 0;
}

void hang_in_air(Enemyfrozen& ice) {
  ice.enable_gravity = false;
  ice.alarm[Enemyfrozen::SHAKE] = kHangs;
  ice.alarm[Enemyfrozen::DROP] = kDrops;
}

Enemyfrozen& enclose(Physicsparent& victim, int direct, bool key) {
  snd<"snd_KAVRA_snowball_freeze">.restart();
  make_frost(victim.x, victim.y);
  auto& ice = make<Enemyfrozen>(victim.x, victim.y);
  ice.inside = victim.sprite;
  ice.index = victim.frame;
  ice.enemy = victim.kind();
  ice.direct = direct;
  ice.key = key;
  if (victim.vspeed != 0) hang_in_air(ice);
  return ice;
}

}  // namespace

void make_frost(double x, double y) {
  make_puff(x, y, spr<"spr_KAVRA_smoke_soplon">).frame_speed = kFrost;
}

void shatter_ice(const Instance& block) {
  by_style(snd<"snd_TESK_estalactita_break">, snd<"snd_TESK_estalactita_break">,
           snd<"snd_estalactita_break">, snd<"snd_KAVRA_estalactita_break">)
      .restart();
  bool modern = global.apariencia == KAVRA;
  for (int i = 0; i < 4; ++i) {
    const Piece& piece = kPieces[i];
    auto& shard = make<Shard>(block.x + piece.x, block.y + piece.y);
    shard.sprite = modern ? spr<"spr_KAVRA_frozenblock_break"> : spr<"spr_frozenblock_break">;
    shard.frame = modern ? i : global.apariencia;
    shard.dir = piece.dir;
    shard.set_motion(kPieceSpeed, piece.direction);
  }
}

Enemyfrozen& freeze(Enemyparent& victim) {
  Enemyfrozen& ice = enclose(victim, victim.direct, victim.key);
  ice.seat = victim.seat();
  if (victim.vspeed == 0) {
    ice.alarm[Enemyfrozen::SHAKE] = kStill;
    ice.alarm[Enemyfrozen::THAW] = kThaws;
  }
  if (victim.is<Cactorre>()) {
    ice.y -= 4;
    ice.pos_y = -4;
    ice.alarm[Enemyfrozen::THAW] = 0;
    hang_in_air(ice);
  } else if (victim.is<Gillig>() && victim.swimming) {
    stay_frozen(ice);
    ice.enable_gravity = true;
  } else if (victim.is<Bulletzorb>() || victim.is<Bulletbull_red>()) {
    stay_frozen(ice);
    ice.enable_gravity = false;
    if (victim.is<Bulletbull_red>()) {
      ice.rotacion = victim.direction();
      ice.direct = 1;
    }
  }
  for (const auto& [types, block] : kSizes)
    if (is_one_of(victim, types)) ice.sprite = block;
  victim.key = false;
  remove(victim);
  return ice;
}

Enemyfrozen& freeze(Holdparent& shell) {
  Enemyfrozen& ice = enclose(shell, shell.direct, shell.key);
  shell.key = false;
  remove(shell);
  return ice;
}

void Enemyfrozen::create() {
  Holdparent::create();
  sprite = spr<"spr_frozenblock">;
  frame = global.apariencia;
  put_top(::kind<Solidphy>);
  begin_step();
  alarm[STUCK] = kFormed;
}

// --- Time ------------------------------------------------------------------------------------

void Enemyfrozen::alarm4() {
  if (swimming) return;
  x += leans ? -1 : 1;
  leans = !leans;
  alarm[SHAKE] = kShakeEvery;
}

void Enemyfrozen::alarm5() {
  if (swimming) return;
  if (exists<Player_warp>()) {
    alarm[THAW] = kWaitsInPipe;
    return;
  }
  if (enemy == ::kind<Vorfidplant> || enemy == ::kind<Plant_fire>) return die(*this);
  make_frost(x, y);
  shatter_ice(*this);
  const bool rolled = is_family(enemy, ::kind<Shell_held>);
  Instance* free = world.make(rolled ? shell_look(inside).resting : enemy, x, y - 2);
  if (auto* walker = dynamic_cast<Enemyparent*>(free)) {
    walker->direct = direct;
    walker->key = std::exchange(key, false);
  } else if (auto* shell = dynamic_cast<Holdparent*>(free)) {
    shell->direct = direct;
    shell->sprite = inside;
  }
  remove(*this);
}

void Enemyfrozen::alarm6() {
  enable_gravity = breaker = true;
  alarm[SHAKE] = 0;
}

void Enemyfrozen::alarm7() {
  if (!held && touching_any(*this, families<Solid, Physicssolid>, box())) die(*this);
}

// He dies as he would have without the ice: his corpse flies.
void Enemyfrozen::die(Instance&) {
  if (gone()) return;
  shatter_ice(*this);
  remove(*this);
  Instance* body = world.make(enemy, x, y + 8);
  auto* victim = dynamic_cast<Physicsparent*>(body);
  if (victim == nullptr) return;
  victim->visible = false;
  victim->sprite = inside;
  victim->frame = index;
  if (auto* walker = dynamic_cast<Enemyparent*>(victim)) walker->stomp = NO_CONTACT;
  victim->die(*this);
}

// --- Free and carried ------------------------------------------------------------------------

void Enemyfrozen::begin_step() {
  if (!mytop) return;
  Box now = box();
  mytop->x = now.left;
  mytop->y = now.top;
  mytop->xscale = now.width() / kCell;
  mytop->yscale = (now.height() - kFeet) / kCell;
}

void Enemyfrozen::step() {
  auto* hero = first<Hero>();
  if (Hero* upon = rider()) carry_down(*upon);
  if (held) return drop_top();
  if (meets_icicle()) return die(*this);
  if (hero && is_beside(*hero) && canhold() && !inmune) {
    be_taken(*hero);
    enable_gravity = true;
    return stay_frozen(*this);
  }
  hide_top();
  move_freely();
  if (!gone()) meet_liquid();
  begin_step();
}

void Enemyfrozen::end_step() {
  if (held || enable_gravity) Holdparent::end_step();
}

void Enemyfrozen::move_freely() {
  swimming = global.bg_level == "underwater" || (swimming_water() && below_surface(y, -kFloats));
  if (inwall && exists<Pelto>()) return leave_wall();
  if (rammer()) return die(*this);
  if (!enable_gravity) return;
  collide_walls();
  if (!gone()) apply_vertical_physics();
  if (gone() || !stands()) return;
  double speed = std::abs(hspeed);
  if (swimming || less(speed, kFast))
    hspeed = approach(hspeed, 0, kFriction);
  else
    hspeed = std::min(speed + kSpeedUp, kFastest) * sign(hspeed);
}

void Enemyfrozen::collide_walls() {
  if (runs_into(*this, kSolids)) die(*this);
}

void Enemyfrozen::apply_vertical_physics() {
  constexpr Fall kAir{0.15, 4}, kWater{0.02, 1};
  bool fell = vspeed > 0, rose = vspeed < 0;
  bouncy = false;
  fall(swimming ? kWater : kAir);
  bool hits_ceiling = rose && vspeed == 0;
  if (hits_ceiling || (fell && stands() && breaker)) die(*this);
}

void Enemyfrozen::meet_liquid() {
  if (is_in_lava(*this)) {
    splash(x);
    die(*this);
  } else if (more(y, world.room_height) || (swimming && less(bottom(), 0))) {
    remove(*this);
  } else if (swimming && enable_gravity) {
    vspeed = std::max(vspeed - kWaterLift, kWaterRise);
    if (!liquid() || below_surface(y + vspeed, -kFloats)) return;
    y = liquid()->y - kFloats;
    vspeed = 0;
  }
}

void Enemyfrozen::draw(Canvas& canvas) {
  double at = nearest(x);
  canvas.sprite(sprite, frame, at, y);
  canvas.sprite(inside, index, at, y - pos_y, {.xscale = double(direct), .angle = rotacion});
  if (seat) canvas.sprite(seat, 0, at, y - pos_y, {.xscale = double(direct)});
  canvas.sprite(sprite, frame, at, y, {.alpha = kGlaze});
}
