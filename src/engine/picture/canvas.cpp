/*
 * Draws pictures and plain shapes into a buffer of premultiplied pixels. Pictures go through the
 * two put methods: the first picks a cel and the part of it to show, the second turns scale and
 * angle into steps across the image and hands the rows to a painter. Rectangles, lines and circles
 * of one colour become polygons in units, which shape converts and fills. Both ways read blend,
 * the corner and the density at the moment of the call, so these must be set before drawing.
 */
#include "engine/picture/canvas.h"

#include <png.h>

#include <algorithm>
#include <cmath>
#include <numbers>
#include <stdexcept>

#include "engine/picture/finer.h"
#include "engine/picture/surface.h"
#include "engine/world/reals.h"

namespace {

constexpr int kCorners = 24, kFewestCorners = 3;  // of circles

// Exact for quarter turns, so that these stay as sharp as the picture.
struct Turn {
  double sine = 0, cosine = 1;

  // The mask also brings negative turns into range: -90 gives -1 quarters, -1 & 3 is 3, so the
  // sine is -1 and the cosine 0.
  explicit Turn(double degrees) {
    double quarters = std::fmod(degrees, 360) / 90;
    if (quarters == std::trunc(quarters)) {
      constexpr int kSines[] = {0, 1, 0, -1};
      int quarter = static_cast<int>(quarters) & 3;
      sine = kSines[quarter];
      cosine = kSines[(quarter + 1) & 3];
    } else {
      sine = std::sin(degrees * std::numbers::pi / 180);
      cosine = std::cos(degrees * std::numbers::pi / 180);
    }
  }
};

// Frame -1 of 4 becomes 3. An infinite or NaN frame, or a picture without frames, makes fmod
// return NaN, which ends as frame 0.
int wrapped(double frame, int frames) {
  double place = std::fmod(std::trunc(frame), frames);
  if (!std::isfinite(place)) return 0;
  return static_cast<int>(place < 0 ? place + frames : place);
}

// Mixes the plain channels first and premultiplies last, so alpha is applied once; part has to lie
// within 0 to 1 for the result to fit a byte.
std::uint32_t between(Colour a, Colour b, double part, double alpha) {
  auto mix = [part](int from, int to) {
    return static_cast<std::uint8_t>(std::lround(from + (to - from) * part));
  };
  return premultiplied({mix(a.red, b.red), mix(a.green, b.green), mix(a.blue, b.blue)}, alpha);
}

}  // namespace

Canvas::Canvas(int width, int height, double density)
    : surface_(std::make_unique<Surface>(width, height, density)) {}
// Defined here because the unique_ptr can only destroy a Surface where that type is complete. A
// canvas that was moved from has no surface and may only be assigned to or destroyed.
Canvas::~Canvas() = default;
Canvas::Canvas(Canvas&&) noexcept = default;
Canvas& Canvas::operator=(Canvas&&) noexcept = default;

// Takes the pixels and the corner along; blend and witness start at their defaults in the copy.
Canvas Canvas::copy() const {
  Canvas result(0, 0);
  *result.surface_ = *surface_;
  result.xcorner = xcorner;
  result.ycorner = ycorner;
  return result;
}

double Canvas::width() const { return surface_->width; }
double Canvas::height() const { return surface_->height; }
double Canvas::density() const { return surface_->density; }
int Canvas::pixel_width() const { return surface_->columns; }
int Canvas::pixel_height() const { return surface_->rows; }
const std::uint32_t* Canvas::pixels() const { return surface_->pixels.data(); }
std::uint32_t* Canvas::pixels() { return surface_->pixels.data(); }

void Canvas::fit(double width, double height) {
  surface_->width = width;
  surface_->height = height;
  // The width alone decides the density: 640 columns shown as 320 units give 2. The height should
  // keep the image's proportions, as vertical places use the same density.
  surface_->density = surface_->columns / width;
}

void Canvas::clear(Colour colour) {
  fill(surface_->pixels.data(), surface_->pixels.size(), premultiplied(colour, 1));
}
void Canvas::clear() { fill(surface_->pixels.data(), surface_->pixels.size(), 0); }

// A place between two pixels is the one to the right or below, also where sums are inexact.
Point Canvas::pixel(double x, double y) const {
  return {(x - xcorner) * density() + kTolerance, (y - ycorner) * density() + kTolerance};
}

void Canvas::put(const Cel& cel, Area area, Point pivot, Point at, double size, const Look& look,
                 Ink ink) {
  // Cutting the area down to the ink does not move the picture, as the pivot is still counted from
  // the cel's own corner.
  if (blend != Blend::opaque) {
    const Area& inked = cel.inked;
    area = {std::max(area.left, inked.left), std::max(area.top, inked.top),
            std::min(area.right, inked.right), std::min(area.bottom, inked.bottom)};
  }
  // Opaque ignores the look's alpha. A result of 0 means fully clear, so there is nothing to draw.
  std::uint32_t colour = premultiplied(look.colour, blend == Blend::opaque ? 1 : look.alpha);
  if (colour == 0) return;
  // Multiplying by full white changes nothing, so the cel's own colours can be used without
  // tinting.
  if (ink == Ink::tinted && colour == premultiplied(kWhite, 1)) ink = Ink::own;
  Turn turn(look.angle);
  double across = look.xscale * size, down = look.yscale * size;
  // The way across the image for one cel pixel to the right, and below it for one down. As y grows
  // downwards, 90 degrees gives right = (0, -across), which points up: counter-clockwise.
  Point right{across * turn.cosine, -across * turn.sine};
  Point below{down * turn.sine, down * turn.cosine};
  // Solved from corner + pivot.x * right + pivot.y * below = at, so the pivot stays in place at
  // any scale or angle.
  Point corner{at.x - pivot.x * right.x - pivot.y * below.x,
               at.y - pivot.x * right.y - pivot.y * below.y};
  surface_->put(cel, area, {corner, right, below}, row_painter(blend, ink, cel.cover), colour);
}

// Whether a picture may cover some of the image from a place, however it is turned: what lies far
// outside needs no pixels.
bool Canvas::within_reach(const Picture& picture, Point at, const Look& look) const {
  auto reach = [this](int origin, int size, double scale) {
    // The extra size leaves room for parts, which start at the given place and not at the origin.
    // A width of 32 with origin 16 at density 2 reaches (16 + 32) * 2 = 96 pixels.
    return (std::max(std::abs(origin), std::abs(size - origin)) + size) * std::abs(scale) *
           density();
  };
  double across = reach(picture.xorigin, picture.width, look.xscale);
  double down = reach(picture.yorigin, picture.height, look.yscale);
  // Once turned, a corner can lie no further along either axis than both reaches together.
  if (look.angle != 0) across = down = across + down;
  return at.x + across >= 0 && at.x - across <= pixel_width() && at.y + down >= 0 &&
         at.y - down <= pixel_height();
}

void Canvas::put(Sprite sprite, double frame, const Box* part, double x, double y, const Look& look,
                 Ink ink) {
  const Picture& picture = sprite.picture();
  // Comes before the test for reach, so that pictures outside the image are reported too; each
  // copy that tiled puts down is reported by itself.
  if (witness && sprite) witness(sprite, frame, x, y, look);
  if (!sprite || !within_reach(picture, pixel(x, y), look)) return;
  const bool leans = std::fmod(look.angle, 90) != 0 && surface_->density != 1;
  const int number = wrapped(frame, picture.frames);
  const Cel& shown = leans ? turned_cel(as_shown(picture), number)
                           : cel(as_shown(picture), number, surface_->density == 1 ? 1 : 2);
  // Read from the cel that was chosen, which may hold several pixels for each of the picture's
  // own.
  const int density = shown.width / picture.width;
  Area area{0, 0, shown.width, shown.height};
  Point pivot{double(picture.xorigin * density), double(picture.yorigin * density)};
  if (part != nullptr) {
    auto place = [density](double edge, int size) {
      return bounded(nearest(edge * density), size);
    };
    // Right and bottom of a box are its last pixels, hence the 1: a box from 0 to 15 at density 2
    // covers cel pixels 0 up to 32.
    area = {place(part->left, shown.width), place(part->top, shown.height),
            place(part->right + 1, shown.width), place(part->bottom + 1, shown.height)};
    // A part hangs from its own top left corner instead of the sprite's origin, and turns about
    // it.
    pivot = {part->left * density, part->top * density};
  }
  put(shown, area, pivot, pixel(x, y), surface_->density / density, look, ink);
}

void Canvas::sprite(Sprite sprite, double frame, double x, double y, const Look& look) {
  put(sprite, frame, nullptr, x, y, look, Ink::tinted);
}

void Canvas::silhouette(Sprite sprite, double frame, double x, double y, const Look& look) {
  put(sprite, frame, nullptr, x, y, look, Ink::filled);
}

void Canvas::part(Sprite sprite, double frame, const Box& part, double x, double y,
                  const Look& look) {
  put(sprite, frame, &part, x, y, look, Ink::tinted);
}

// The scales in the look are replaced: a sprite 16 wide drawn 40 wide gets 2.5. Going through part
// makes x, y the top left corner, whatever the origin is.
void Canvas::stretched(Sprite sprite, double frame, double x, double y, double width, double height,
                       const Look& look) {
  if (!sprite) return;
  Look wide = look;
  wide.xscale = width / sprite.width();
  wide.yscale = height / sprite.height();
  part(sprite, frame, {0, 0, sprite.width() - 1.0, sprite.height() - 1.0}, x, y, wide);
}

void Canvas::tiled(Sprite sprite, double frame, double x, double y, bool across, bool down,
                   const Look& look) {
  if (!sprite) return;
  // Where the copies that are seen lie along one axis.
  struct Copies {
    double first, step;
    int number = 1;
    Copies(bool many, double place, double size, double origin, double scale, double from,
           double length)
        : first(place), step(size * std::abs(scale)) {
      if (!many) return;
      // How far a copy extends to the left of, or above, its origin; mirroring swaps the two
      // sides.
      double before = (scale < 0 ? size - origin : origin) * std::abs(scale);
      // Moves by whole steps to the copy that lies over the canvas edge. With place 10, step 16
      // and the edge at 0, floor(-10 / 16) is -1 and the first copy starts at -6.
      first += std::floor((from - (place - before)) / step) * step;
      // One more for the fraction that the cast drops and one for the copy that begins before the
      // edge.
      number = static_cast<int>(length / step) + 2;
    }
  };
  double smallest = 1 / density();  // smaller copies would not be seen
  // Also keeps out a scale of 0, which would make the step 0, and NaN, which fails every
  // comparison.
  if (!(sprite.width() * std::abs(look.xscale) >= smallest)) return;
  if (!(sprite.height() * std::abs(look.yscale) >= smallest)) return;
  Copies columns(across, x, sprite.width(), sprite.xorigin(), look.xscale, xcorner, width());
  Copies rows(down, y, sprite.height(), sprite.yorigin(), look.yscale, ycorner, height());
  for (int row = 0; row < rows.number; ++row)
    for (int column = 0; column < columns.number; ++column)
      this->sprite(sprite, frame, columns.first + column * columns.step,
                   rows.first + row * rows.step, look);
}

void Canvas::shape(std::vector<Point> corners, Colour colour, double alpha) {
  for (Point& corner : corners) corner = pixel(corner.x, corner.y);
  std::uint32_t ink = premultiplied(colour, blend == Blend::opaque ? 1 : alpha);
  if (ink != 0) surface_->fill(corners, blend, ink);
}

void Canvas::rectangle(const Box& box, Colour colour, double alpha, bool outline) {
  auto [left, top, right, bottom] = box;
  // Smaller boxes have no inside, so filling them gives the same picture.
  if (outline && box.width() > 2 && box.height() > 2) {
    rectangle({left, top, right, top}, colour, alpha);
    rectangle({left, bottom, right, bottom}, colour, alpha);
    // The sides leave out the rows already drawn, or the corners would be painted twice and show
    // darker at partial alpha.
    rectangle({left, top + 1, left, bottom - 1}, colour, alpha);
    rectangle({right, top + 1, right, bottom - 1}, colour, alpha);
  } else if (!box.empty()) {
    shape({{left, top}, {right + 1, top}, {right + 1, bottom + 1}, {left, bottom + 1}}, colour,
          alpha);
  }
}

void Canvas::line(double x1, double y1, double x2, double y2, Colour colour, double alpha,
                  double thickness) {
  double length = std::hypot(x2 - x1, y2 - y1), half = thickness / 2;
  // Half the thickness along the line's direction. A line without length is taken as horizontal
  // and becomes a square dot.
  double along = length > 0 ? (x2 - x1) / length * half : half;
  double aside = length > 0 ? (y2 - y1) / length * half : 0;
  // From the middle of the first pixel to that of the last, and half the thickness beyond both.
  x1 += 0.5 - along, y1 += 0.5 - aside, x2 += 0.5 + along, y2 += 0.5 + aside;
  // (aside, -along) is that step turned by a quarter. From 0, 0 to 4, 0 at thickness 1 this fills
  // x 0 to 5 and y 0 to 1: five pixels.
  shape({{x1 + aside, y1 - along},
         {x2 + aside, y2 - along},
         {x2 - aside, y2 + along},
         {x1 - aside, y1 + along}},
        colour, alpha);
}

void Canvas::circle(double x, double y, double radius, Colour centre, Colour edge, double alpha,
                    bool outline) {
  if (!(radius > 0)) return;
  std::vector<Point> rim;
  // Filled at first use, so the rim below is never empty and has a last corner.
  if (surface_->round.empty()) circle_precision(kCorners);
  rim.reserve(surface_->round.size());
  for (const Point& corner : surface_->round)
    rim.push_back({x + radius * corner.x, y + radius * corner.y});
  if (outline) {
    // Starting from the last corner closes the outline.
    const Point* before = &rim.back();
    for (const Point& corner : rim) {
      // Takes back the half pixel that line adds, since the rim holds exact places and not pixels.
      line(before->x - 0.5, before->y - 0.5, corner.x - 0.5, corner.y - 0.5, edge, alpha);
      before = &corner;
    }
    return;
  }
  if (centre == edge) return shape(std::move(rim), centre, alpha);

  constexpr int kShades = 256;
  std::array<std::uint32_t, kShades> shades;
  for (int i = 0; i < kShades; ++i)
    shades[static_cast<std::size_t>(i)] = between(centre, edge, i / (kShades - 1.0), alpha);
  for (Point& corner : rim) corner = pixel(corner.x, corner.y);
  Point middle = pixel(x, y);
  // Shades for each image pixel of distance: radius 10 at density 2 gives 255 / 20 = 12.75.
  double steps = (kShades - 1) / (radius * density());
  PaintRow paint = row_painter(blend, Ink::own, Cover::soft);
  surface_->fill(rim, [&](int row, int from, int to) {
    double dy = row + 0.5 - middle.y;
    std::uint32_t* line = surface_->line.data();
    for (int column = from; column < to; ++column) {
      double dx = column + 0.5 - middle.x;
      // Pixel centres can lie slightly beyond the radius, so the index is held at the last shade.
      int shade = bounded(std::sqrt(dx * dx + dy * dy) * steps, kShades - 1);
      line[column] = shades[static_cast<std::size_t>(shade)];
    }
    // The shades already contain colour and alpha, hence Ink::own and no colour here.
    paint(surface_->row(row) + from, line + from, to - from, 0);
  });
}

// Stores corners on a circle of radius 1, which circle scales and moves. Fewer than 3 would
// enclose no area.
void Canvas::circle_precision(int corners) {
  corners = std::max(corners, kFewestCorners);
  surface_->round.clear();
  for (int i = 0; i < corners; ++i) {
    const double angle = 2 * std::numbers::pi * i / corners;
    surface_->round.push_back({std::cos(angle), std::sin(angle)});
  }
}

void Canvas::image(const Canvas& from, double x, double y, double scale, double alpha,
                   Colour colour) {
  int width = from.pixel_width(), height = from.pixel_height();
  Area whole{0, 0, width, height};
  // Wraps the other canvas's pixels as a cel whose ink is the whole image, so nothing is trimmed.
  put({from.pixels(), width, height, whole, Cover::soft}, whole, {0, 0}, pixel(x, y),
      scale * density(), {.colour = colour, .alpha = alpha}, Ink::tinted);
}

void Canvas::save_png(const std::string& path) const {
  std::vector<std::uint8_t> plain;
  plain.reserve(surface_->pixels.size() * 4);
  for (std::uint32_t pixel : surface_->pixels) {
    std::uint32_t alpha = pixel >> 24;
    // PNG wants plain colours, so the premultiplication is undone with rounding: 64 at alpha 128
    // gives (64 * 255 + 64) / 128 = 128. Clear pixels become 0, which avoids dividing by 0.
    for (int shift : {16, 8, 0})
      plain.push_back(static_cast<std::uint8_t>(
          alpha == 0 ? 0 : std::min(255u, ((pixel >> shift & 255) * 255 + alpha / 2) / alpha)));
    plain.push_back(static_cast<std::uint8_t>(alpha));
  }
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  image.width = static_cast<png_uint_32>(pixel_width());
  image.height = static_cast<png_uint_32>(pixel_height());
  image.format = PNG_FORMAT_RGBA;
  // A row stride of 0 tells libpng that the rows follow each other without gaps.
  if (!png_image_write_to_file(&image, path.c_str(), 0, plain.data(), 0, nullptr))
    throw std::runtime_error("cannot write " + path + ": " + image.message);
}
