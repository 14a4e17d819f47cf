#include "level/land/pits.h"

#include <algorithm>
#include <cmath>

#include "core/parents/surroundings.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "editor/editormanager.h"

namespace {

constexpr double kBehindLevel = 300;  // depth: behind platforms and weather
constexpr int kLooksEvery = 10;       // frames: builders change the land

constexpr int kRows = 3;  // the dark begins so high above the room's lower edge
constexpr double kDeep = kRows * kCell;
// Beside lower land it sets in by and by.
constexpr double kSetsIn = 48, kStrip = 4;  // px
constexpr double kOnDesk = 0.5;  // opacity: there it lies behind all that is still to be built

constexpr auto kLand = families<Ground, Groundparent, Modelsolid, Modelbgo>;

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

// Where such a column begins, px below the dark's top.
double bank(unsigned rows) {
  double down = kDeep;
  for (; rows & 1; rows >>= 1) down -= kCell;
  return down;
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
    if (to > from)
      pits_.push_back({double(from) * kCell, double(to) * kCell,
                       from > 0 ? bank(land[from - 1]) : 0, to < land.size() ? bank(land[to]) : 0});
  }
}

void Pits::draw(Canvas& canvas) {
  const Sprite dark = in_style<"pit">();
  const Colour light = night_light(dark);
  const double opacity = is_editing() ? kOnDesk : 1;
  const double wide = dark.width(), top = world.room_height - kDeep;
  const Box view = world.view();
  auto put = [&](double from, double to, double upper, double lower, double alpha) {
    from = std::max(from, std::floor(view.left));
    to = std::min(to, std::ceil(view.right) + 1);
    while (from < to) {
      const double start = std::fmod(from, wide), part = std::min(wide - start, to - from);
      canvas.part(dark, 0, {start, upper, start + part - 1, lower - 1}, from, top + upper,
                  {.colour = light, .alpha = opacity * alpha});
      from += part;
    }
  };
  for (const auto& [left, right, left_bank, right_bank] : pits_) {
    if (right < view.left || left > view.right) continue;
    const double low = std::max(left_bank, right_bank);
    put(left, right, low, dark.height(), 1);
    // Above the lower bank: in strips where it sets in, then the rest at once.
    for (double x = left, next; x < right && low > 0; x = next) {
      const double far = std::min(left_bank > 0 ? x - left : kSetsIn,
                                  right_bank > 0 ? right - kStrip - x : kSetsIn);
      next = far < kSetsIn ? x + kStrip : right_bank > 0 ? right - kSetsIn : right;
      put(x, next, 0, low, std::min(1.0, (far + kStrip / 2) / kSetsIn));
    }
  }
}
