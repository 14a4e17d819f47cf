#include "editor/placeholders/resizable.h"

#include <algorithm>

#include "core/words/pickers.h"
#include "editor/editormanager.h"
#include "editor/placeable.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"

namespace {

constexpr double kFirstDepth = -20, kLastDepth = 271;
constexpr double kBeat = 0.06;

// The pointer pulls a cell out of an end from the cell beyond it, and pushes one in from the last
// cell but one.
int wanted(double beyond, int size, int least, int most) {
  if (more(beyond, 0) && less(beyond, kCell)) return size < most ? 1 : 0;
  if (more(beyond, -2 * kCell) && less(beyond, -kCell)) return size > least ? -1 : 0;
  return 0;
}

}  // namespace

void Resizable::create() {
  size_x = shape().columns.first;
  size_y = shape().rows.first;
  Parent_resource::create();
  fit();
}

Box Resizable::cells() const {
  if (is_upright()) return {0, 0, 0, size_y - 1.0};
  return {0, 0, size_x - 1.0, 0};
}

void Resizable::fit() {
  xscale = cells().width();
  yscale = cells().height();
}

void Resizable::record(Record& file) {
  const auto& [knobs, knob, columns, rows, colours, clears_later] = shape();
  file("sprite", sprite);
  record_colour(file);
  file("depth", depth, kFirstDepth, kLastDepth);
  file("width", size_x, columns.least, columns.most);
  file("height", size_y, rows.least, rows.most);
  file("direct_t", direct_t, 0, 3);
  file("wings", wings);
}

// It may sleep from the start.
void Resizable::loaded() {
  Parent_resource::loaded();
  fit();
}

void Resizable::take_over(const Parent_resource& before) {
  if (const auto* other = dynamic_cast<const Resizable*>(&before)) {
    size_x = other->size_x;
    size_y = other->size_y;
    fit();
  }
}

// --- Its knobs -------------------------------------------------------------------------------

Resizable::Knob Resizable::knob(Handle handle) const {
  if (handle == BOTTOM) return {0, (size_y - 1.0) * kCell};
  return {is_upright() ? 0 : (size_x - 1.0) * kCell, 0};
}

bool Resizable::is_on(Handle handle) const {
  const auto [dx, dy] = knob(handle);
  const double px = mouse.x - x - dx, py = mouse.y - y - dy;
  return more(px, 0) && less(px, kCell) && more(py, 0) && less(py, kCell);
}

void Resizable::press() {
  const bool second = shape().knobs == Shape::AT_TOP_AND_BOTTOM;
  held_ = is_on(FIRST) ? FIRST : second && is_on(BOTTOM) ? BOTTOM : NONE;
  if (held_ == NONE) return press_body();
  take_knob();
}

void Resizable::end_step() {
  Parent_resource::end_step();
  if (grows_right_ != 0 || grows_up_ != 0 || grows_down_ != 0) resize();
  fit();
  anim_ = held_ == NONE ? 0 : anim_ + kBeat;
  if (held_ == NONE) return;
  if (mouse.held(Mouse::left)) return follow_pointer();
  held_ = NONE;
  leave_knob(shape().clears_later);
}

void Resizable::follow_pointer() {
  if (!is_pointer_free()) return;
  const auto& [knobs, knob, columns, rows, colours, clears_later] = shape();
  if (!is_upright())
    grows_right_ = wanted(mouse.x - x - size_x * kCell, size_x, columns.least, columns.most);
  if (held_ == BOTTOM)
    grows_down_ = wanted(mouse.y - y - size_y * kCell, size_y, rows.least, rows.most);
  else if (knobs != Shape::AT_RIGHT_END)
    grows_up_ = wanted(y - mouse.y, size_y, rows.least, rows.most);
}

// Up to the room's edge, and to what it may not reach into.
void Resizable::resize() {
  const bool grows = grows_right_ > 0 || grows_up_ > 0 || grows_down_ > 0;
  const double top = y;
  const int columns = size_x, rows = size_y;
  size_x += grows_right_;
  size_y += grows_up_ + grows_down_;
  y -= grows_up_ * kCell;  // its lower end stays where it is
  grows_right_ = grows_up_ = grows_down_ = 0;
  fit();
  if (grows && (y < 0 || is_barred(kind(), box()))) {
    y = top;
    size_x = columns;
    size_y = rows;
    return;
  }
  snd<"snd_rieles">.restart();
  resized();
}

// --- What it looks like ----------------------------------------------------------------------

void Resizable::put_tile(Canvas& canvas, int tile, double dx, double dy) const {
  put(canvas, sprite, tile, dx, dy, {.colour = night_light(sprite)});
}

void Resizable::draw_body(Canvas& canvas) const {
  draw_cells(canvas);
  if (drag.held()) return;
  for (Handle handle : {FIRST, BOTTOM}) {
    if (handle == BOTTOM && shape().knobs != Shape::AT_TOP_AND_BOTTOM) break;
    const auto [dx, dy] = knob(handle);
    const bool shown = held_ == NONE ? is_hovered() : held_ == handle;
    if (shown) canvas.sprite(shape().knob, anim_, x + dx, y + dy);
  }
}

// The corners keep their size, what lies between them stretches.
void Resizable::draw_frame(Canvas& canvas, int shown) const {
  struct Part {
    double from, to, at, scale;
  };
  constexpr double kHalf = kCell / 2.0;
  auto parts = [](double length) {
    return std::array{Part{0, kHalf - 1, 0, 1}, Part{kHalf - 1, kHalf, kHalf, (length - kCell) / 2},
                      Part{kHalf, kCell - 1, length - kHalf, 1}};
  };
  const bool upright = is_upright();
  const bool flat = shape().knobs == Shape::AT_RIGHT_END;
  for (const Part& across : parts(upright ? kCell : size_x * kCell))
    for (const Part& down : parts(flat ? kCell : size_y * kCell))
      if (across.scale > 0 && down.scale > 0)
        canvas.part(grid_selected, shown, {across.from, down.from, across.to, down.to},
                    x + across.at, y + down.at, {.xscale = across.scale, .yscale = down.scale});
}
