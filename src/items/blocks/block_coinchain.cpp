#include "items/blocks/block_coinchain.h"

#include "core/words/rooms.h"
#include "engine/outside/input.h"
#include "engine/sound/sound.h"
#include "engine/world/reals.h"

namespace {

constexpr int kLife = 513;
constexpr double kAnimation = 0.15, kBehind = 10, kInFront = -3;  // of blocks

struct Way {
  int key;
  int direction;
  double x, y;  // the middle of the next cell
  KindId obstacle;
};
const Way kWays[] = {
    // in the order in which the keys count
    {Keys::kUp, 90, 8, -8, kind<Solid>},
    {Keys::kDown, 270, 8, 24, kind<Solidtop>},
    {Keys::kLeft, 180, -8, 8, kind<Solid>},
    {Keys::kRight, 0, 24, 8, kind<Solid>},
};

const Way& way_to(int direction) {
  const Way* way = kWays;
  while (way->direction != direction) ++way;
  return *way;
}

}  // namespace

void Block_coinchain::create() {
  sprite = spr<"spr_block_coinchain">;
  frame_speed = kAnimation;
  auto& cell = make<Solid>(x, y);  // stays solid while the block is bumped
  cell.sprite = sprite;
  cell.visible = false;
  cell_ = cell;
}

void Block_coinchain::removed() { remove(cell_); }

void Block_coinchain::alarm1() {
  come_to_rest();
  make<Coinchain>(x, y);
  sprite = spr<"spr_qblock_empty">;
}

void Coinchain::create() {
  sprite = spr<"spr_coin">;
  frame_speed = kAnimation;
  depth = kBehind;
  vspeed = -1;
  snd<"snd_sprout">.play();
  alarm[0] = kCell;
  alarm[1] = kCell;
  alarm[2] = kLife;
}

void Coinchain::alarm0() {
  x = nearest(x / kCell) * kCell;
  y = nearest(y / kCell) * kCell;
  set_motion(1, nextdir);
  if (!at<Coin>(x + 8, y + 8)) make_kind<Coin>(x, y)->frame = frame;
  const Way& way = way_to(nextdir);
  Box ahead{x + way.x, y + way.y, x + way.x, y + way.y};
  if (world.touching(way.obstacle, ahead, Exactly::box, this)) return remove(*this);
  alarm[0] = kCell;
}

void Coinchain::alarm1() { depth = kInFront; }

void Coinchain::end_step() {
  for (const Way& way : kWays)
    if (keys.pressed(way.key)) {
      nextdir = way.direction;
      return;
    }
}

void Coinchain::contacts(Contacts<Coinchain> on) { on.touch<Slopeparent>(&Coinchain::touch_slope); }
