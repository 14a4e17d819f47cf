#include "core/parents/blockparent.h"

#include "core/level/levelmanager.h"
#include "core/parents/breaking.h"
#include "core/parents/holdparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/shard.h"
#include "core/words/global.h"
#include "core/words/roles.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr double kSpeed = 2;  // of a bump
constexpr int kRise = 4, kRiseByItem = 5, kNoteRise = 7, kReturn = 4;
constexpr double kShardSpeed = 5;
constexpr double kStill = 9, kMoving = -2;  // depths
constexpr double kFooting = 5;              // how deep feet may be in a rising block
constexpr double kThrow = -3, kThrowInWater = -1;

// What a block breaks into, by the picture that it shows; a style's last row is for all others.
constexpr int kOwnFrame = -1;
struct Pieces {
  Style style;
  Sprite block, shard;
  int frame;
};
constexpr Sprite kAnyOther;
constexpr Pieces kPieces[] = {
    {ORVO, spr<"spr_ORVO_empty_block">, spr<"spr_ORVO_empty_block_shard">, kOwnFrame},
    {ORVO, spr<"spr_ORVO_qblock">, spr<"spr_ORVO_qblock_shard">, kOwnFrame},
    {ORVO, spr<"spr_ORVO_block">, spr<"spr_ORVO_block_shard">, 0},
    {ORVO, spr<"spr_ORVO_block_night">, spr<"spr_ORVO_block_shard">, 1},
    {ORVO, spr<"spr_ORVO_block_dark">, spr<"spr_ORVO_block_shard">, 2},
    {ORVO, spr<"spr_ORVO_block_snow">, spr<"spr_ORVO_block_shard">, 3},
    {ORVO, spr<"spr_ORVO_block_ice">, spr<"spr_ORVO_block_shard">, 4},
    {ORVO, kAnyOther, spr<"spr_shard">, 0},
    {TESK, spr<"spr_TESK_empty_block">, spr<"spr_TESK_shard">, kOwnFrame},
    {TESK, spr<"spr_TESK_qblock">, spr<"spr_TESK_shard">, 0},
    {TESK, spr<"spr_TESK_block">, spr<"spr_TESK_shard">, 0},
    {TESK, spr<"spr_TESK_qblock_night">, spr<"spr_TESK_shard">, 1},
    {TESK, spr<"spr_TESK_block_night">, spr<"spr_TESK_shard">, 1},
    {TESK, spr<"spr_TESK_qblock_dark">, spr<"spr_TESK_shard">, 2},
    {TESK, spr<"spr_TESK_block_dark">, spr<"spr_TESK_shard">, 2},
    {TESK, kAnyOther, spr<"spr_TESK_shard">, 3},
    {PELK, spr<"spr_qblock_empty">, spr<"spr_qblock_empty_shard">, 0},
    {PELK, kAnyOther, spr<"spr_shard">, 0},
    {KAVRA, spr<"spr_KAVRA_block_night">, spr<"spr_KAVRA_shard">, 1},
    {KAVRA, spr<"spr_KAVRA_block_dark">, spr<"spr_KAVRA_shard">, 2},
    {KAVRA, kAnyOther, spr<"spr_KAVRA_shard">, 0},
};

const Pieces& pieces_of(Sprite block) {
  const Pieces* row = kPieces;
  while (row->style != global.apariencia || (row->block != kAnyOther && row->block != block)) ++row;
  return *row;
}

bool breaks_below(const Instance& block) {
  return !block.is<Onoffblock>() && !block.is<Noteblock>();
}
bool breaks_sideways(const Instance& block) {
  return block.is<Block>() || block.is<Block_multicoin>() || block.is<Flipblock>();
}

}  // namespace

void Blockparent::bump(double speed, int turning_alarm, double frames) {
  ready = true;
  vspeed = speed;
  depth = kMoving;  // already when its contents come out behind it
  alarm[turning_alarm] = frames;
  release_contents();
}

void Blockparent::bump_up() { bump(-kSpeed, 0, kRise); }
void Blockparent::bump_up_by_item() { bump(-kSpeed, 0, kRiseByItem); }
void Blockparent::bump_by_head() { bump(-kSpeed, 0, is<Noteblock>() ? kNoteRise : kRise); }
void Blockparent::bump_down() {
  downwards = true;
  bump(kSpeed, 3, kRiseByItem);
}

bool Blockparent::comes_up_under(const Instance& thing) const {
  return vspeed < 0 && less(thing.bottom(), yprevious + kFooting);
}

bool Blockparent::comes_down_on(const Instance& thing) const {
  return vspeed > 0 && more(thing.top(), bottom() - vspeed);
}

void Blockparent::alarm0() {
  vspeed = kSpeed;
  alarm[1] = kReturn;
}

void Blockparent::alarm3() {
  vspeed = -kSpeed;
  alarm[1] = kReturn;
}

void Blockparent::alarm1() {
  come_to_rest();
  ready = false;
}

void Blockparent::come_to_rest() {
  vspeed = 0;
  y = ystart;
  depth = kStill;
  let_out = {};
}

void Blockparent::alarm2() {
  knock_rider(*this, RUBBLE_PROOF);
  sound_break().restart();
  const Pieces& pieces = pieces_of(sprite);
  throw_shards(*this, pieces.shard, pieces.frame == kOwnFrame ? frame : pieces.frame, kShardSpeed);
  remove(*this);
}

void Blockparent::step() {
  if (breaks_below(*this) && broken_by_giant(*this)) shatter();
  if (breaks_sideways(*this) && broken_by_ball(*this)) shatter();
  if (!ready) meet_icicle();
  if (!ready) meet_carried();
  if (!ready) meet_cape();
  depth = vspeed == 0 ? kStill : kMoving;
}

void Blockparent::meet_icicle() {
  Box above{left(), top() - 6, right(), top()};
  Instance* icicle = world.touching(::kind<Icicle>, above, Exactly::shape, this);
  if (icicle == nullptr || icicle->vspeed <= 0) return;
  bump_by_head();
  if (auto* brittle = dynamic_cast<Brittle*>(icicle)) brittle->break_apart();
}

// Thrown up, it reached the block with this frame's move.
void Blockparent::meet_carried() {
  auto* thing = touching<Holdparent>({left() + 1, bottom(), right() - 1, bottom() + 4});
  if (thing && thing->vspeed < 0 && more(thing->top(), bottom() + thing->vspeed)) bump_up();
}

void Blockparent::meet_cape() {
  const auto* hero = first<Hero>();
  if (hero == nullptr || !(hero->caped || hero->stompstyle)) return;
  for (double edge : {right(), left() - 1}) {
    Box beside{edge, top() + 1, edge + 1, bottom() - 4};
    const Instance* cape = world.touching(::kind<Cap_pelto>, beside, Exactly::box, this);
    if (cape && (edge < left() ? cape->x < left() : cape->x > right())) return bump_up();
  }
}

void Blockparent::contacts(Contacts<Blockparent> on) { on.touch<Pelto>(&Blockparent::touch_hero); }

// Throws up who stands on it.
void Blockparent::touch_hero(Hero& hero) {
  if (!comes_up_under(hero) || hero.groundpount) return;
  hero.vspeed = hero.isswim ? kThrowInWater : kThrow;
  hero.y -= 1;
}

void Blockparent::draw(Canvas& canvas) {
  canvas.sprite(sprite, shared_frame(*this), nearest(x), y);
}
