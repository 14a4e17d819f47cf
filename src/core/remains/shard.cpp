#include "core/remains/shard.h"

#include <algorithm>
#include <cmath>

#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"

namespace {

struct Fall {
  double turn, gravity, fastest, hspeed;
};
constexpr Fall kAir = {6, 0.2, 3, 1}, kWater = {3, 0.1, 1.5, 0.5};
constexpr double kShallow = 16;  // px under the surface where the air's rules still hold
constexpr double kBehindGround = 7;  // depth: they fall through it

struct Piece {
  double x, y, direction;
  bool dir;
};
constexpr Piece kPieces[] = {
    {4, 4, 45, true}, {4, 12, 60, true}, {12, 12, 120, false}, {12, 4, 135, false}};

}  // namespace

void Shard::create() {
  frame_speed = 0;
  depth = kBehindGround;
}

void Shard::step() {
  if (::outside_view(*this)) return remove(*this);
  const Fall& fall = is_slowed(y, kShallow) ? kWater : kAir;
  angle += dir ? -fall.turn : fall.turn;
  gravity = fall.gravity;
  vspeed = std::min<double>(vspeed, fall.fastest);
  hspeed = sign(hspeed) * fall.hspeed;
}

void Shard::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct), .angle = angle});
}

void throw_shards(const Instance& block, Sprite sprite, double frame, double speed,
                  bool from_middle) {
  for (const Piece& piece : kPieces) {
    auto& shard =
        make<Shard>(block.x + (from_middle ? 8 : piece.x), block.y + (from_middle ? 8 : piece.y));
    shard.sprite = sprite;
    shard.frame = frame;
    shard.dir = piece.dir;
    shard.set_motion(speed, piece.direction);
  }
}
