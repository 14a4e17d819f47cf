#include "level/land/models.h"

#include <algorithm>

#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "level/land/ground.h"

namespace {

constexpr double kGroundDepth = 5, kDecorationDepth = 6;
constexpr Sprite kCellMask = spr<"spr_cell_mask">;

// Columns of ground that end at the room's upper or lower edge go on beyond it.
constexpr int kExtensionAfter = 15;
constexpr int kRowsAbove = 12, kRowsBelow = 6;
constexpr int kUpTo[] = {0, 8, 11, 18, 24, 45}, kDownTo[] = {2, 9, 10, 18, 24, 45};  // frames

constexpr double kSeenAbove = 32, kSeenBelow = 248;  // from the view's top

}  // namespace

void Modelsolid::create() {
  frame_speed = 0;
  depth = kGroundDepth;
  alarm[0] = kExtensionAfter;
}

Solid* extend_beyond_room(const Instance& cell) {
  bool highest = same(cell.y, 0);
  if (!highest && !same(cell.y, world.room_height - kCell)) return nullptr;
  auto& column = make<Solid>(cell.x, highest ? -kRowsAbove * kCell : cell.y + kCell);
  column.mask = kCellMask;
  column.yscale = highest ? kRowsAbove : kRowsBelow;
  return &column;
}

void Modelsolid::alarm0() {
  auto is_one_of = [this](auto& frames) {
    return std::ranges::count(frames, static_cast<int>(frame)) > 0;
  };
  if (same(y, 0) ? is_one_of(kUpTo) : is_one_of(kDownTo)) mysolid = extend_beyond_room(*this);
}

void Modelsolid::removed() { remove(mysolid); }

void Modelsolid::draw(Canvas& canvas) {
  double top = world.view().top;
  if (y > top - kSeenAbove && y < top + kSeenBelow) draw_self(canvas);
}

void Modelbgo::create() {
  frame_speed = 0;
  depth = kGroundDepth;
}

void Modelbgo::contacts(Contacts<Modelbgo> on) { on.touch<Pelto>(&Modelbgo::hold); }

void Modelbgo::hold(Hero& hero) {
  hero.gravity = hero.hspeed = hero.vspeed = 0;
  crouch(hero);
}

void Modelbgo_dec::create() {
  Modelbgo::create();
  depth = kDecorationDepth;
}

void Modelsizable::create() {
  frame_speed = 0;
  alarm[0] = 1;
}

void Modelsizable::alarm0() {
  auto& top = make<Solidtop>(x, y);
  top.mask = kCellMask;
  top.xscale = size_x;
  solidtop = top;
}

void Modelsizable::removed() { remove(solidtop); }

void Modelsizable::draw(Canvas& canvas) {
  if (type == BOX) draw_box(canvas);
  if (type == CAP_AND_STALK) draw_cap_and_stalk(canvas);
  if (type == ROW) draw_row(canvas);
}

PutTile Modelsizable::onto(Canvas& canvas) const {
  return [this, &canvas, light = night_light(sprite)](int shown, double dx, double dy) {
    canvas.sprite(sprite, shown, x + dx, y + dy, {.colour = light});
  };
}

void Modelsizable::draw_box(Canvas& canvas) { tile_box(size_x, size_y, onto(canvas)); }
void Modelsizable::draw_cap_and_stalk(Canvas& canvas) {
  tile_cap_and_stalk(size_x, size_y, onto(canvas));
}
void Modelsizable::draw_row(Canvas& canvas) { tile_row(size_x, onto(canvas)); }

Modelsizable& build_sizable(double x, double y, Modelsizable::Type type, Sprite strip, int columns,
                            int rows) {
  auto& body = make<Modelsizable>(x, y);
  body.type = type;
  body.sprite = strip;
  body.size_x = columns;
  body.size_y = rows;
  body.xscale = columns;
  body.depth = sizable_depth(y);
  return body;
}
