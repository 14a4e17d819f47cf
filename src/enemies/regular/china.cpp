#include "enemies/regular/china.h"

#include "core/remains/enemy_dead.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"

namespace {
constexpr double kPieces[] = {1, -1, -0.3};  // how fast they fly, seen from the hitter
}  // namespace

void shatter(Enemyparent& china, const Instance& hitter, Sprite pieces, double scale) {
  sound_break().restart();
  const double way = sign(hitter.box().xcentre() - china.box().xcentre());
  int frame = 0;
  for (double speed : kPieces) {
    auto& piece = make<Enemy_dead>(china.x, china.y);
    piece.sprite = pieces;
    piece.frame = frame++;
    piece.scale = scale;
    piece.girar = true;
    piece.direct = china.direct;
    piece.hspeed = speed * way;
  }
  remove(china);
}

void collapse(Enemyparent& china, KindId heap) {
  auto& shards = static_cast<Enemyparent&>(*world.make(heap, nearest(china.x), china.y));
  shards.direct = china.direct;
  remove(china);
}
