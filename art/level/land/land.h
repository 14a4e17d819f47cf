#pragma once
#include <cmath>
#include <functional>
#include <numbers>
#include <string_view>

#include "art/picture.h"
#include "level/land/ground_shapes.h"

// A cell of land and the cells around it, as far as its frame tells them. Drawings cover all nine
// cells, so that what crosses a border meets itself in the next frame; the picture shows the middle
// one. Coordinates count from its upper left corner.
namespace art {

inline constexpr int kCell = 16;
// sin(x * kPerCell) repeats with each cell.
inline constexpr double kPerCell = 2 * std::numbers::pi / kCell;

class Lot {
 public:
  explicit Lot(int frame) : joins_(shape_of_ground(frame)) {}
  // A cell of a box of land, open where that ends.
  Lot(bool left, bool right, bool top, bool bottom);
  // Whether there is land in the cell so many steps away. What lies farther off goes on like that.
  bool has(int dx, int dy) const;
  void each(const std::function<void(int dx, int dy)>& body) const;  // cell of land
  // How deep in the land a point lies, up to a cell. It counts more from the sides than from above.
  double depth(double x, double y) const;
  // How deep it lies below the surface of its column, up to a cell.
  double below(double x, double y) const;
  // How far the nearest side lies that is open to the left or right, up to a cell.
  double beside(double x, double y) const;

 private:
  int joins_;
};

// The bare land, one pixel inside its cells where it is open. `corner`: how much of its outer
// corners is cut off. Tones 0, 0.25 to 1 are the material's five colours.
Figure mass(const Lot& lot, Style style, const Material& material, double corner,
            const Texture& tone);

// What lies on the land in another material: `tone` as above, or kNone where there is nothing of
// it.
inline constexpr double kNone = -1;
void layer(Figure& f, const Lot& lot, const Material& material, const Texture& tone);

// A picture in letters, its upper left corner at x, y: the letter at a point, or '.'.
template <class Rows>
char letter_at(const Rows& rows, double x, double y) {
  const int column = static_cast<int>(std::floor(x)), row = static_cast<int>(std::floor(y));
  if (row < 0 || row >= static_cast<int>(std::size(rows)) || column < 0) return '.';
  const std::string_view line = rows[static_cast<std::size_t>(row)];
  return column < static_cast<int>(line.size()) ? line[static_cast<std::size_t>(column)] : '.';
}

// The same for one of several pictures that stand side by side, one letter apart.
template <class Rows>
char letter_at(const Rows& rows, int width, int which, double x, double y) {
  return x >= 0 && x < width ? letter_at(rows, which * (width + 1) + x, y) : '.';
}

// Ribbons hang from platforms that one can jump through, one in each cell. One sees between
// them.
bool is_between_ribbons(const Lot& lot, double x, double y);

// One of them, a cloth or a sheet, that hangs down as far as `hem` says for each x, in its last row
// of cells.
enum class Cut { OUTSIDE, LIT_EDGE, DARK_EDGE, INSIDE };  // towards the light, and away from it
Cut cut_of(const Lot& lot, double (*hem)(double x), double x, double y);

inline constexpr double kFlush = 0.4;

// A stretch of surface, as long as a cell.
struct Surface {
  double x, y;        // its left end
  bool starts, ends;  // the land ends there; else it goes on, or a wall rises
  double from(double inset) const { return starts ? x + inset * kFlush : x; }
  double to(double inset) const { return ends ? x + kCell - inset * kFlush : x + kCell; }
};
void along_top(const Lot& lot, const std::function<void(const Surface&)>& cover);

// Patterns that repeat with each cell, and so go on from one to the next.
double ripple(double x, double y);  // soft disorder between -1.7 and 1.7
struct Grain {
  double tone;   // to add to that of the land
  Point middle;  // of the piece that a point belongs to; pieces are bright or dark as a whole
};
struct Stone {
  double x, y, rx, ry;
};
Grain stones(double x, double y, std::initializer_list<Stone> all);
// Rock broken into pieces around the given middles; `crack` is the width between them.
Grain rubble(double x, double y, double crack, std::initializer_list<Point> middles);
// Bricks or boards in rows. A row is cut at its joint in each cell, or not at all.
struct Row {
  double height, joint;
};
inline constexpr double kUncut = -1;
Grain courses(double x, double y, std::initializer_list<Row> rows);

Material at_night(const Material& material);
Material moonlit(const Material& material);  // at night too, but what one walks on stands out
Drawing by_night(const Drawing& day);        // moonlit

}  // namespace art
