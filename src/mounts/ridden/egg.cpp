#include "mounts/ridden/egg.h"

#include "core/parents/aloft.h"
#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/remains/paracaidas_go.h"
#include "core/remains/shard.h"
#include "core/words/global.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "mounts/ridden/drovi_abandon.h"
#include "mounts/ridden/seat.h"

namespace {

constexpr int kSetsOff = 2;  // frames
constexpr double kFriction = 0.2;
constexpr int kCracks = 30, kBursts = 16, kHatches = 2, kPieces = 4, kPiecesLast = 25;
constexpr int kMostLoose = 2;  // companions who wait, and as many who hatch
constexpr double kTakeOff = -0.5, kRocking = 0.5, kHatching = 0.15;
constexpr double kPopsUp = -1.6;
constexpr double kPieceSpeed = 4, kInFront = -2;
constexpr double kHeight = 16;  // px that the hatched one stands under his picture's place

constexpr double kWingsAbove = 6;  // the large egg's middle

}  // namespace

void Egg::create() {
  const bool red = color() == Anteater::RED;
  sprite = global.apariencia == KAVRA ? (red ? spr<"spr_KAVRA_egg_red"> : spr<"spr_KAVRA_egg">)
                                      : (red ? spr<"spr_egg_red"> : spr<"spr_egg">);
  frame_speed = 0;
  alarm[SETS_OFF] = kSetsOff;
  hardness = GHOSTLY;
  stomp = NO_CONTACT;
  edible = 2;
}

void Egg::alarm10() {
  if (paracaidas) {
    drift(-1);
  } else if (wings) {
    drift(direct);
    vspeed = kTakeOff;
  } else if (global.apariencia == KAVRA) {
    frame_speed = kRocking;
  }
}

void Egg::step() {
  if (flies()) {
    wings_anim_ += wing_beat();
    vspeed = ::hover(vspeed, y - ystart, kBob);
    return;
  }
  Enemyparent::step();
  if (gone()) return;
  if (paracaidas) return hang();
  if (!stands()) return;
  hspeed = approach(hspeed, 0, kFriction);
  if (ready_) return;
  ready_ = true;
  alarm[CRACKS] = kCracks;
}

void Egg::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), nearest(y));
  const double middle = nearest(box().xcentre());
  const bool large = color() == Anteater::RED && global.apariencia == PELK;
  if (wings && large)
    canvas.sprite(spr<"spr_wings_egg_red">, wings_anim_, nearest(x), nearest(y) - kWingsAbove);
  else if (wings)
    canvas.sprite(item_wings(), wings_anim_, nearest(x), nearest(y));
  if (paracaidas) draw_parachute(canvas, middle, top());
}

void Egg::special_hit(Instance& hitter) {
  leave_corpse(*this, hitter, {.sprite = sprite, .frame = frame, .direct = direct, .below = 0});
  remove(*this);
}

// Only one that flies: it loses its wings and falls.
void Egg::touch_hero(Hero& hero) {
  if (!wings && !paracaidas) return;
  const bool from_below = vspeed >= 0 && comes_from_above(*this, hero);
  if (wings) drop_wings(box().xcentre(), y);
  if (paracaidas) make<Paracaidas_go>(box().xcentre(), top());
  wings = paracaidas = false;
  hspeed = 0;
  if (touching_any(*this, kSolidWalls, box())) find_room(*this);  // it flew through the ground
  if (!from_below) return;
  hero.vspeed = 0;
  vspeed = kPopsUp;
}

void Egg::alarm0() {
  snd<"snd_hatch">.play();
  depth = kInFront;
  if (global.apariencia == PELK) frame = 1;
  alarm[BURSTS] = kBursts;
}

void Egg::alarm1() {
  constexpr double kPelk[kPieces] = {45, 60, 120, 135}, kKavra[kPieces] = {30, 45, 60, 75};
  for (int i = 0; i < kPieces; ++i) {
    auto& piece = make<Shard>(box().xcentre(), box().ycentre());
    piece.sprite = global.apariencia == PELK ? spr<"spr_egg_bits"> : spr<"spr_KAVRA_egg_bits">;
    piece.frame = i;
    piece.set_motion(kPieceSpeed, (global.apariencia == PELK ? kPelk : kKavra)[i]);
    piece.alarm[Shard::ENDS] = kPiecesLast;
  }
  if (global.apariencia != PELK) return remove(*this);
  visible = false;
  alarm[HATCHES] = kHatches;
}

void Egg::alarm2() {
  if (count<Drovi_abandon>() < kMostLoose && count<Egg_hatch>() < kMostLoose)
    make<Egg_hatch>(nearest(box().xcentre()), bottom() + 1 - 2 * kHeight).show(color());
  remove(*this);
}

// --- The companion ---------------------------------------------------------------------------

void Egg_hatch::create() {
  if (global.apariencia != PELK) return remove(*this);
  snd<"snd_drovi">.restart();
  show(Anteater::GREEN);
}

void Egg_hatch::show(int color) {
  inside_.color = color;
  sprite = color == Anteater::RED ? spr<"spr_hatch_red"> : spr<"spr_hatch">;
  frame_speed = kHatching;
}

void Egg_hatch::animation_end() {
  auto& free = make<Drovi_abandon>(x, y + kHeight);
  static_cast<Anteater&>(free) = inside_;
  free.vspeed = -1.5;
  remove(*this);
}

void Egg_hatch::draw(Canvas& canvas) { canvas.sprite(sprite, frame, nearest(x), y + 1); }

void Egg_hatch::contacts(Contacts<Egg_hatch> on) { on.touch<Pelto>(&Egg_hatch::touch_hero); }

void Egg_hatch::touch_hero(Hero& hero) {
  if (!lands_on(hero, *this)) return;
  mount_anteater(hero, x, y, 1, inside_);
  remove(*this);
}
