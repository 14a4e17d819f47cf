#include "level/transit/tuberia.h"

#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/roles.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "level/transit/player_warp.h"

namespace {

constexpr double kDepth = 4;      // before the ground, behind what moves
constexpr double kTooLow = 8;     // he stands lower than a mouth at the side
constexpr double kSideStart = 2;  // who goes in there begins that much higher

}  // namespace

void Tuberia::create() {
  depth = kDepth;
  mask = spr<"spr_cell_mask">;
  lay({x, y});
}

void Tuberia::lay(const PipeShape& shape) {
  shape_ = shape;
  shape_.keep_in_bounds();
  x = shape_.x;
  y = shape_.y;
  xscale = shape_.columns();
  yscale = shape_.rows();
}

void Tuberia::join(Tuberia& other) {
  partner_ = other;
  other.partner_ = *this;
}

void Tuberia::add_plant() {
  const PipeShape::Place head = shape_.head();
  auto* plant = dynamic_cast<Piped*>(make_kind<Vorfidplant>(x + head.x, y + head.y));
  if (plant == nullptr) return;
  plant->direct_t = shape_.direct_t;
  plant->rotacion = shape_.angle();
}

void Tuberia::step() {
  const Tuberia* partner = partner_.even_asleep();
  auto* hero = first<Hero>();
  if (partner == nullptr || hero == nullptr || !takes_in(*hero)) return;
  const double higher = shape_.upright() ? 0 : kSideStart;
  make<Player_warp>(hero->x, hero->y - higher)
      .enter(*hero, shape_.mouth(), partner->shape_.mouth());
}

bool Tuberia::takes_in(const Hero& hero) const {
  // Which key leads in, what must lie free before the mouth, and what he must touch there.
  struct Entry {
    int key;
    Box free, touched;
  };
  const Box pipe = box();
  const double x = pipe.left, y = pipe.top, right = pipe.right, bottom = pipe.bottom;
  const Entry entries[PipeShape::kSides] = {
      {global.abajo, {x + 8, y - 8, x + 24, y - 4}, {x + 13, y - 4, x + 19, y - 4}},
      {global.izquierda,
       {right + 8, y + 8, right + 8, y + 24},
       {right + 2, y + 28, right + 2, y + 32}},
      {global.arriba,
       {x + 8, bottom + 8, x + 24, bottom + 8},
       {x + 13, bottom + 2, x + 19, bottom + 2}},
      {global.derecha, {x - 8, y + 8, x - 8, y + 24}, {x - 2, y + 28, x - 2, y + 32}}};
  const Entry& entry = entries[shape_.direct_t];
  if (!keys.held(entry.key) || !body_of(hero).box().touches(entry.touched)) return false;
  const bool walks_in =
      (hero.state < Hero::AIRBORNE || global.powerup == BALLOON) && at_most(hero.y, y + kTooLow);
  return (shape_.upright() || walks_in) && !touching_any(*this, kSolidWalls, entry.free);
}

void Tuberia::draw(Canvas& canvas) {
  shape_.draw([&](Sprite piece, int colour, double dx, double dy,
                  const Look& look) { canvas.sprite(piece, colour, x + dx, y + dy, look); },
              shape_.angle());
}
