#include "level/land/pits.h"

#include <algorithm>
#include <bit>
#include <cmath>

#include "core/parents/surroundings.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "editor/editormanager.h"

namespace {

constexpr double kBehindLevel = 300;  // depth: behind platforms and weather
constexpr int kLooksEvery = 10;       // frames: builders change the land

constexpr int kRows = 3;  // the dark begins at most so high above the room's lower edge
constexpr double kDeep = kRows * kCell;
constexpr double kOnDesk = 0.5;  // opacity: there it lies behind all that is still to be built

constexpr auto kLand = families<Ground, Groundparent, Modelsolid, Modelbgo, Pinchos>;

// For each column, which of the lowest rows are land: the last one is the lowest bit.
std::vector<unsigned> land_below() {
  const int columns = static_cast<int>(world.room_width) / kCell;
  const double bottom = world.room_height;
  std::vector<Instance*> found;
  for (KindId family : kLand)
    world.touching_all(family, {0, bottom - kDeep + 1, world.room_width - 1, bottom - 2}, nullptr,
                       found, true);
  std::vector<unsigned> land(static_cast<std::size_t>(columns));
  for (const Instance* thing : found) {
    if (thing->is<Modelbgo_dec>()) continue;
    unsigned rows = 0;
    for (int row = 0; row < kRows; ++row) {
      const double middle = bottom - (row + 0.5) * kCell;
      if (thing->top() < middle && thing->bottom() > middle) rows |= 1u << row;
    }
    const int last = std::min(columns - 1, static_cast<int>(thing->right()) / kCell);
    for (int column = std::max(0, static_cast<int>(thing->left()) / kCell); column <= last;
         ++column)
      land[static_cast<std::size_t>(column)] |= rows;
  }
  return land;
}

// The height of the land that reaches down to the last row.
double shore(unsigned rows) {
  double top = world.room_height;
  for (; rows & 1; rows >>= 1) top -= kCell;
  return top;
}

// Land covers those columns from shore to shore, so nobody falls in there.
bool is_hollow(const std::vector<unsigned>& land, std::size_t from, std::size_t to) {
  for (std::size_t column = from; column < to; ++column)
    if (land[column] == 0) return false;
  auto closed = [&land](std::size_t beside, std::size_t column) {
    const double roof = world.room_height - std::countr_zero(land[column]) * kCell;
    return beside >= land.size() || shore(land[beside]) <= roof;
  };
  return closed(from - 1, from) && closed(to, to - 1);
}

}  // namespace

void Pits::create() { depth = kBehindLevel; }

void Pits::step() {
  if (--rest_ > 0) return;
  rest_ = kLooksEvery;
  survey();
}

void Pits::survey() {
  pits_.clear();
  if (liquid() != nullptr) return;  // one falls into that
  const std::vector<unsigned> land = land_below();
  for (std::size_t from = 0, to; from < land.size(); from = to + 1) {
    for (to = from; to < land.size() && !(land[to] & 1);) ++to;
    if (to == from || is_hollow(land, from, to)) continue;
    double top = world.room_height - kDeep;
    if (from > 0) top = std::max(top, shore(land[from - 1]));
    if (to < land.size()) top = std::max(top, shore(land[to]));
    pits_.push_back({double(from) * kCell, double(to) * kCell, top});
  }
}

void Pits::draw(Canvas& canvas) {
  const Sprite dark = in_style<"pit">();
  const Look look{.colour = night_light(dark), .alpha = is_editing() ? kOnDesk : 1};
  const double wide = dark.width(), high = dark.height();
  const Box view = world.view();
  for (const auto& [left, right, top] : pits_) {
    const double end = std::min(right, std::ceil(view.right) + 1);
    for (double x = std::max(left, std::floor(view.left)), part; x < end; x += part) {
      const double start = std::fmod(x, wide);
      part = std::min(wide - start, end - x);
      canvas.part(dark, 0, {start, 0, start + part - 1, high - 1}, x, top, look);
    }
  }
}
