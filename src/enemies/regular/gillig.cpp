#include "enemies/regular/gillig.h"

#include <algorithm>

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/remains/paracaidas_go.h"
#include "core/remains/wings_dead.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr int kSetOff = 4, kSwimsAfterLanding = 10, kSwimsWithoutWings = 2;  // frames
constexpr double kSwim = 0.5, kSway = 16, kSwimDepth = 16;
constexpr Swing kHover{kSway, 0.015, kSwim};
constexpr double kBackToDepth = 0.1;

// A leap: twice low, then high.
constexpr double kLeaps[] = {-3, -3, -5};
constexpr int kHighLeap = 2;
constexpr double kWingedLeap = 1;
constexpr double kGravity = 0.12, kFall = 4, kSlowing = 0.08, kFlight = 0.5;
constexpr double kEdge = 16;  // px over the room's bottom: there it leaps

// On its wings it sinks ever slower, then rises.
constexpr int kGlides = 120;
constexpr double kGlide = 0.2, kLift = 0.03, kRise = 0.3;

constexpr double kParachuteGravity = 0.1, kParachuteFall = 0.4;

constexpr int kFirstSpark = 8, kSparks = 4;
constexpr double kSparkArea = 16, kSparkAnimation = 0.15;

constexpr int kTurns = 240;  // the second fish

}  // namespace

const Gillig::Looks& Gillig::looks() const {
  static constexpr Looks kLooks{spr<"spr_gillig_deads">, 0.8};
  return kLooks;
}

const Gillig::Looks& Gillig2::looks() const {
  static constexpr Looks kLooks{spr<"spr_gillig2_deads">, 0.5};
  return kLooks;
}

void Gillig::create() {
  sprite = in_style<"gillig">();
  frame_speed = by_style(0.125, 0.5);
  alarm[SETS_OFF] = kSetOff;
}

void Gillig2::create() {
  Gillig::create();
  sprite = in_style<"gillig2">();
}

bool Gillig::swims() const { return modo_water || global.bg_level == "underwater"; }

void Gillig::alarm10() {
  if (hspeed != 0) return;
  if (swims()) {
    hspeed = kSwim * direct;
    if (wings) vspeed = kSwim;
  } else if (paracaidas) {
    hspeed = kSwim;
  }
}

void Gillig2::alarm10() {
  Gillig::alarm10();
  if (swims()) alarm[3] = kTurns;
}

void Gillig2::alarm3() {
  hspeed = -hspeed;
  alarm[3] = kTurns;
}

void Gillig::step() {
  swimming = modo_water;
  if (!swims()) leap_about();
  if (lava) anim += by_style(0.15, 0.5);
  if (!paracaidas && hspeed != 0) direct = hspeed > 0 ? 1 : -1;
  if (wings) {
    wings_anim += modo_vuelo ? 0.25 : 0.12;
    if (swims()) vspeed = ::hover(vspeed, y - ystart, kHover);
  } else if (swims()) {
    keep_depth();
  }
  if (modo_water) sink_with_surface(*this, kSwimDepth);
  if (paracaidas && (global.bg_level == "underwater" || is_under_edge())) drop_parachute();
  if (has_fallen_out(*this)) leave_level();
}

// A throw or a whirlwind takes it from there, and it comes back.
void Gillig::keep_depth() {
  if (vspeed == 0) depth_ = y;
  vspeed = approach(vspeed, std::clamp<double>(depth_ - y, -kSwim, kSwim), kBackToDepth);
}

// --- Leaping ---------------------------------------------------------------------------------

void Gillig::leap_about() {
  if (act_modo_vuelo && vspeed > 0 && !meeting<Solid>(0, 1)) {
    act_modo_vuelo = false;
    modo_vuelo = true;
    alarm[2] = kGlides;
  }
  if (paracaidas) {
    gravity = kParachuteGravity;
    vspeed = std::min<double>(vspeed, kParachuteFall);
  } else if (!modo_vuelo) {
    gravity = kGravity;
    if (more(hspeed * direct, kFlight)) hspeed = approach(hspeed, kFlight * direct, kSlowing);
    vspeed = std::min<double>(vspeed, kFall);
  } else {
    gravity = 0;
    vspeed -= kLift;
    if (less(vspeed, kRise)) vspeed = -kRise;
    hspeed = kGlide * direct;
  }
  if (reaches_leap_line()) leap();
  if (paracaidas) {
    direct = -1;
    sway(*this);
    if (runs_into(*this, kSolidWalls)) hspeed = 0;
  }
}

bool Gillig::is_under_edge() const {
  return global.bg_level != "forest" && global.bg_level != "castle" &&
         at_least(y, world.room_height - kEdge);
}

bool Gillig::reaches_leap_line() const {
  const Instance* surface = liquid();
  return (surface != nullptr && at_least(y, surface->y)) || is_under_edge();
}

void Gillig::leap() {
  if (paracaidas) drop_parachute();
  const bool castle = global.bg_level == "castle";
  const int way = jump == kHighLeap ? high_leap_way() : direct;
  hspeed = (wings ? kWingedLeap : looks().leap) * way;
  if (castle && !lava) alarm[1] = kFirstSpark;
  lava = lava || deadly_liquid();
  vspeed = kLeaps[jump];
  if (jump == kHighLeap && wings) act_modo_vuelo = true;
  jump = (jump + 1) % std::size(kLeaps);
  if (!castle) make_kind<Spinthump>(x - 13, y - 6)->sprite = spr<"spr_gillig_bubble">;
}

int Gillig2::high_leap_way() const { return side_of_hero(*this); }

void Gillig::alarm1() {
  auto& spark = make_puff(x - 4 + chance.real(kSparkArea), y - 4 + chance.real(kSparkArea),
                          by_style(spr<"spr_TESK_small_fire">, spr<"spr_TESK_small_fire">,
                                   spr<"spr_small_fire">, spr<"spr_KAVRA_small_fire">));
  spark.frame_speed = kSparkAnimation;
  spark.depth = depth - 1;
  alarm[1] = kSparks;
}

// --- What ends it ----------------------------------------------------------------------------

void Gillig::drop_parachute() {
  make<Paracaidas_go>(x + 3 * direct, y);
  paracaidas = false;
  alarm[SETS_OFF] = kSwimsAfterLanding;
}

void Gillig::drop_wing(double ahead) {
  make<Wings_dead>(x + ahead * direct, y + 9).direct = direct;
}

void Gillig::removed() {
  if (wings) drop_wing(8);
}

void Gillig::touch_hero(Hero& hero) {
  const Instance* surface = liquid();
  const bool in_lake = global.bg_level == "forest" && !global.modo_noche && surface != nullptr &&
                       at_least(y, surface->y);
  if (global.bg_level == "underwater" || in_lake || lava) return hero.take_hit();
  Enemyparent::touch_hero(hero);
}

void Gillig::stomped(Instance& hitter) {
  if (!wings) return die(hitter);
  vspeed = 0;
  drop_wing(9);
  wings = act_modo_vuelo = false;
  alarm[2] = 1;
  alarm[SETS_OFF] = kSwimsWithoutWings;
}

void Gillig::die(Instance& hitter) {
  leave_corpse(*this, hitter, sheet_corpse(looks().corpse, direct));
  remove(*this);
}

void Gillig::draw(Canvas& canvas) {
  if (lava)
    canvas.sprite(global.bg_level == "castle"
                      ? by_style(spr<"spr_TESK_gillig_fire">, spr<"spr_TESK_gillig_fire">,
                                 spr<"spr_gillig_fire">, spr<"spr_KAVRA_gillig_fire">)
                      : in_style<"gillig_poison">(),
                  anim, nearest(x), y);
  Enemyparent::draw(canvas);
  if (paracaidas) draw_parachute(canvas, x, y);
  if (wings)
    draw_enemy_wings(canvas, in_style<"wings_enemigos">(), wings_anim, x - 9 * direct, y - 20,
                     direct);
}
