#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/picture/colour.h"
#include "engine/picture/sprite.h"

// How a picture is put down. Scales below 0 mirror about the origin; the angle is in degrees,
// counter-clockwise.
struct Look {
  double xscale = 1, yscale = 1;
  double angle = 0;
  Colour colour = kWhite;  // multiplies the picture's own colours
  double alpha = 1;
};

enum class Blend { normal, opaque, cut };  // cut: takes opacity away where something is drawn
enum class Align { left, centre, right };

class Font;
struct Area;
struct Cel;
struct Point;
enum class Ink;

// An image and the pen that draws on it. Coordinates are in units (room or screen pixels): the
// canvas knows how many image pixels a unit has and which unit lies at its top left corner.
class Canvas {
 public:
  Canvas(int width, int height, double density = 1);  // size in units
  ~Canvas();
  Canvas(Canvas&&) noexcept;
  Canvas& operator=(Canvas&&) noexcept;
  Canvas copy() const;

  double width() const;
  double height() const;
  double density() const;
  int pixel_width() const;
  int pixel_height() const;
  const std::uint32_t* pixels() const;  // rows of pixel_width() premultiplied 0xAARRGGBB
  std::uint32_t* pixels();

  double xcorner = 0, ycorner = 0;        // the unit shown at the top left
  void fit(double width, double height);  // the same image shows so many units from now on
  Blend blend = Blend::normal;

  // Told of every picture that is put down, wherever that is: for whoever asks what is shown.
  std::function<void(Sprite, double frame, double x, double y, const Look&)> witness = {};

  void clear(Colour colour);
  void clear();  // to nothing, for layers of their own

  // Any frame number: its whole part counts, wrapped into the picture's frames.
  void sprite(Sprite sprite, double frame, double x, double y, const Look& look = {});
  // The sprite's shape filled with one colour.
  void silhouette(Sprite sprite, double frame, double x, double y, const Look& look);
  // A rectangle of a frame, in the sprite's pixels, with its top left corner at x, y.
  void part(Sprite sprite, double frame, const Box& part, double x, double y,
            const Look& look = {});
  void stretched(Sprite sprite, double frame, double x, double y, double width, double height,
                 const Look& look = {});
  // Fills the canvas with copies, one of them at x, y.
  void tiled(Sprite sprite, double frame, double x, double y, bool across, bool down,
             const Look& look = {});

  void rectangle(const Box& box, Colour colour, double alpha = 1, bool outline = false);
  void line(double x1, double y1, double x2, double y2, Colour colour, double alpha = 1,
            double thickness = 1);
  // From one colour in the middle to another at the edge.
  void circle(double x, double y, double radius, Colour centre, Colour edge, double alpha = 1,
              bool outline = false);
  void circle(double x, double y, double radius, Colour colour, double alpha = 1) {
    circle(x, y, radius, colour, colour, alpha);
  }
  // Corners of the circles drawn from now on; 24 at the start.
  void circle_precision(int corners);

  // '#' starts a new line.
  void text(const Font& font, double x, double y, std::string_view text, Colour colour = kWhite,
            double alpha = 1, Align align = Align::left);
  // Another canvas, its top left corner at x, y, each of its image pixels `scale` units wide.
  void image(const Canvas& from, double x, double y, double scale = 1, double alpha = 1,
             Colour colour = kWhite);

  void save_png(const std::string& path) const;

 private:
  struct Surface;
  Point pixel(double x, double y) const;  // a place in image pixels
  // `area` of a frame with its place `pivot` at `at`; `size`: image pixels for each of its own.
  void put(const Cel& cel, Area area, Point pivot, Point at, double size, const Look& look,
           Ink ink);
  bool within_reach(const Picture& picture, Point at, const Look& look) const;
  void put(Sprite sprite, double frame, const Box* part, double x, double y, const Look& look,
           Ink ink);
  void shape(std::vector<Point> corners, Colour colour, double alpha);
  std::unique_ptr<Surface> surface_;
};

// Letters from a sprite: frame i is the i-th of the glyphs. The interface font's letters are as
// wide as they look (their pixels that are at least half opaque: a faint edge lies between them),
// those of number fonts all as wide as the sprite.
class Font {
 public:
  Font() = default;
  Font(Sprite strip, std::u32string_view glyphs, bool fixed_width);
  // Characters 32 to 255, as wide as they look. The strip may hold them a second time, for dark
  // text.
  static Font latin(Sprite strip);

  int width(std::string_view text) const;  // of the longest line
  int line_height() const;

 private:
  friend class Canvas;
  int advance(char32_t letter) const;
  int frame(char32_t letter) const;  // -1: no such letter
  Sprite strip_;
  std::u32string_view glyphs_;  // empty: Latin
  bool fixed_width_ = true;
};
