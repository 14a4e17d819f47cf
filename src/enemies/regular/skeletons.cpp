#include "enemies/regular/skeletons.h"

#include "core/remains/enemy_dead.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"

namespace {
constexpr double kPieces[] = {1, -1, -0.3};  // how fast they fly, seen from the hitter
}  // namespace

void shatter(Enemyparent& skeleton, const Instance& hitter, Sprite pieces, double scale) {
  sound_break().restart();
  const double way = sign(hitter.box().xcentre() - skeleton.box().xcentre());
  int frame = 0;
  for (double speed : kPieces) {
    auto& piece = make<Enemy_dead>(skeleton.x, skeleton.y);
    piece.sprite = pieces;
    piece.frame = frame++;
    piece.scale = scale;
    piece.girar = true;
    piece.direct = skeleton.direct;
    piece.hspeed = speed * way;
  }
  remove(skeleton);
}

void collapse(Enemyparent& skeleton, KindId heap) {
  auto& bones = static_cast<Enemyparent&>(*world.make(heap, nearest(skeleton.x), skeleton.y));
  bones.direct = skeleton.direct;
  remove(skeleton);
}
