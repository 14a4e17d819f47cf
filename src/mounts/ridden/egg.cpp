#include "mounts/ridden/egg.h"

#include <utility>

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/remains/paracaidas_go.h"
#include "core/remains/shard.h"
#include "core/remains/wings_dead.h"
#include "core/words/global.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "mounts/ridden/drovi_abandon.h"
#include "mounts/ridden/seat.h"

namespace {

constexpr int kSetsOff = 2, kRestsAfterLanding = 10;  // frames
constexpr double kFriction = 0.2;

// In the shoe.
constexpr int kRests = 60, kGathers = 10, kShoeMoves = 7;
constexpr double kWingBehind = 9, kWingAbove = 20;  // px
constexpr double kLooksOut = 8;                     // px of who sits in it
constexpr double kPeeping = 0.3, kHop = -4.4, kHopInWater = -2.2, kStride = 1;

// The egg.
constexpr int kCracks = 30, kBursts = 16, kHatches = 2, kPieces = 4, kPiecesLast = 25;
constexpr int kMostLoose = 2;  // companions who wait, and as many who hatch
constexpr double kDrift = 0.6, kTakeOff = -0.5, kRocking = 0.5, kHatching = 0.15;
constexpr double kPopsUp = -1.6;
constexpr double kPieceSpeed = 4, kInFront = -2;
constexpr double kHeight = 16;  // px that the hatched one stands under his picture's place

constexpr double kWingsAbove = 6;  // the large egg's middle

// Green and red.
constexpr std::array<Sprite, 4> kLooks[] = {
    {spr<"spr_ORVO_dulm_shoe">, spr<"spr_TESK_dulm_shoe">, spr<"spr_egg">, spr<"spr_KAVRA_egg">},
    {spr<"spr_ORVO_dulm_shoe_red">, spr<"spr_TESK_dulm_shoe_red">, spr<"spr_egg_red">,
     spr<"spr_KAVRA_egg_red">},
};

}  // namespace

bool Egg::is_shoe() const { return global.apariencia <= TESK; }

void Egg::create() {
  sprite = kLooks[color()][global.apariencia];
  frame_speed = 0;
  alarm[SETS_OFF] = kSetsOff;
  if (is_shoe()) {
    edible = 1;
    alarm[SHOE_MOVES] = kShoeMoves;
  } else {
    hardness = GHOSTLY;
    stomp = NO_CONTACT;
    edible = 2;
  }
}

void Egg::step() { is_shoe() ? step_in_shoe() : step_as_egg(); }

void Egg::alarm10() {
  if (paracaidas) {
    hspeed = -kDrift;
  } else if (is_shoe()) {
    ready_ = stands() && !flies();
    frame = 0;
    if (ready_)
      frame_speed = kPeeping;
    else
      alarm[10] = 1;
  } else if (wings) {
    hspeed = kDrift * direct;
    vspeed = kTakeOff;
  } else if (global.apariencia == KAVRA) {
    frame_speed = kRocking;
  }
}

// On a parachute.
void Egg::hang() {
  direct = -1;
  sway(*this);
  if (!drops_parachute(nearest(box().xcentre()), y)) return;
  hspeed = 0;
  alarm[SETS_OFF] = kRestsAfterLanding;
}

void Egg::draw(Canvas& canvas) {
  if (is_shoe()) return draw_in_shoe(canvas);
  canvas.sprite(sprite, frame, nearest(x), nearest(y));
  const double middle = nearest(box().xcentre());
  const bool large = color() == Anteater::RED && global.apariencia == PELK;
  if (wings && large)
    canvas.sprite(spr<"spr_wings_egg_red">, wings_anim_, nearest(x), nearest(y) - kWingsAbove);
  else if (wings)
    canvas.sprite(item_wings(), wings_anim_, nearest(x), nearest(y));
  if (paracaidas) draw_parachute(canvas, middle, top());
}

// --- In the shoe -----------------------------------------------------------------------------

void Egg::step_in_shoe() {
  if (flies()) return gear_.hover(*this);
  if (stands() && jumping_ == RESTS && !paracaidas) hspeed = approach(hspeed, 0, kFriction);
  Enemyparent::step();
  if (gone()) return;
  if (paracaidas) return hang();
  if (jumping_ == FALLS && stands()) {
    hspeed = 0;
    jumping_ = RESTS;
    alarm[SETS_OFF] = kRests;
  } else if (jumping_ == RISES && vspeed >= 0) {
    jumping_ = FALLS;
  }
}

// He has looked about, and gathers himself.
void Egg::animation_end() {
  if (!is_shoe() || !ready_) return;
  ready_ = false;
  frame_speed = 0;
  const auto* hero = first<Hero>();
  way_ = hero != nullptr && at_least(hero->x, x) ? 1 : -1;
  alarm[HOPS] = kGathers;
}

void Egg::draw_in_shoe(Canvas& canvas) {
  const Look look{.xscale = double(direct)};
  const double at_x = nearest(x), at_y = nearest(y);
  canvas.sprite(sprite, frame, at_x, at_y, look);  // that it is not free
  canvas.sprite(shoe_look(color() == Anteater::RED ? SPIKED_SHOE : PLAIN_SHOE).worn, anim_, at_x,
                at_y, look);
  if (wings)
    canvas.sprite(in_style<"wings_enemigos">(), gear_.beat, at_x - kWingBehind * direct,
                  at_y - kWingAbove, look);
  if (paracaidas) draw_parachute(canvas, at_x, top() - kLooksOut);
}

void Egg::lose_wing() {
  if (std::exchange(wings, false)) make<Wings_dead>(x - kWingBehind * direct, y).direct = direct;
}

// In flight it costs him his wings first.
void Egg::stomped(Instance& hitter) {
  if (!is_shoe() || !flies()) return die(hitter);
  lose_wing();
}

void Egg::die(Instance& hitter) {
  if (!is_shoe()) return;
  auto& shoe = make<Getshoe>(x, y);
  shoe.dir = direct;
  shoe.bota = color() == Anteater::RED ? SPIKED_SHOE : PLAIN_SHOE;
  special_hit(hitter);
}

// An egg bears that, and so pays nothing for it.
void Egg::touch_block(Blockparent& block) {
  if (is_shoe()) Enemyparent::touch_block(block);
}

void Egg::special_hit(Instance& hitter) {
  auto& corpse = leave_corpse(*this, hitter, x, y);
  corpse.direct = direct;
  corpse.sprite = sprite;
  corpse.frame = frame;
  if (is_shoe()) {
    lose_wing();
    corpse.sprite = spr<"spr_pibbet_deads">;
    corpse.frame = global.apariencia;
  }
  remove(*this);
}

// --- The egg ---------------------------------------------------------------------------------

void Egg::step_as_egg() {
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

// Only one that flies: it loses its wings and falls.
void Egg::touch_hero(Hero& hero) {
  if (is_shoe()) return Enemyparent::touch_hero(hero);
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
  if (is_shoe()) {
    jumping_ = RISES;
    hspeed = kStride * way_;
    vspeed = swimming ? kHopInWater : kHop;
    return;
  }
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
  if (is_shoe()) {
    ++anim_;
    alarm[SHOE_MOVES] = kShoeMoves;
    return;
  }
  if (count<Drovi_abandon>() < kMostLoose && count<Egg_hatch>() < kMostLoose)
    make<Egg_hatch>(nearest(box().xcentre()), bottom() + 1 - 2 * kHeight).show(color());
  remove(*this);
}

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
