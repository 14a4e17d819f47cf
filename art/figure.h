#pragma once
#include <array>
#include <cstdint>
#include <functional>
#include <vector>

#include "art/materials.h"

// A figure is a list of soft shapes, painted one over the other, in room pixels from the frame's
// top left corner. The renderers (art/render.h) light it and draw one pixel of edge around it, so
// shapes keep 1 px away from the frame's border unless they are meant to run on beyond it.
namespace art {

enum Style { ORVO, TESK, PELK, KAVRA };
inline constexpr int kStyles = 4;

struct Point {
  double x, y;
};

inline constexpr Point kLift = {1e6, 1e6};

// Figure coordinates to a shape's own: u = a x + b y + c, v = d x + e y + f.
struct Transform {
  double a = 1, b = 0, c = 0, d = 0, e = 1, f = 0;
  Point operator()(Point p) const { return {a * p.x + b * p.y + c, d * p.x + e * p.y + f}; }
  Transform after(const Transform& first) const;
};

using Texture = std::function<double(double x, double y)>;

struct Shape {
  enum Kind : std::uint8_t { ellipse, path, polygon, block, pixels, land } kind;
  enum Light : std::uint8_t { lit, flat, fading, textured, painted } light = lit;
  bool cut = false;   // takes away what lies below
  bool line = true;   // set off from what lies below by a line
  bool edge = true;   // has an outline where it borders on nothing
  bool held = false;  // by somebody: a hand that builds him anew leaves it as it is
  Material material{};
  std::vector<Point> points{};     // ellipse: centre and radii; block, pixels: two corners;
                                   // land: its foot and then a height for each x
  double radius = 0, radius2 = 0;  // of a path's two ends; of a polygon's corners; of a ring's band
  double bulge = 0;                // how far in from its edge the shape still rises
  double tone = 0, tone2 = 0;      // flat and fading light: 0 darkest, 1 brightest
  double opacity = 1;
  Texture texture{};  // tone for each point
  Texture sheer{};    // opacity for each point
  Transform own{};
};

class Figure {
 public:
  Figure& ellipse(const Material& material, double x, double y, double rx, double ry,
                  double angle = 0);
  Figure& circle(const Material& material, double x, double y, double radius) {
    return ellipse(material, x, y, radius, radius);
  }
  Figure& ring(const Material& material, double x, double y, double rx, double ry,
               double thickness);
  // A limb, thick as its radii say, from one joint to the other.
  Figure& limb(const Material& material, double x1, double y1, double x2, double y2, double radius,
               double radius2 = -1);
  // A limb along a line of joints; `curve` bends it softly towards a middle point. kLift between
  // two joints leaves a gap, so that several strokes melt into one shape.
  Figure& path(const Material& material, std::vector<Point> joints, double radius,
               double radius2 = -1);
  Figure& curve(const Material& material, Point from, Point bend, Point to, double radius,
                double radius2 = -1);
  // Angles in degrees: 0 right, 90 up.
  Figure& arc(const Material& material, double x, double y, double radius, double from, double to,
              double thickness);
  // Rounding grows the polygon by that much.
  Figure& polygon(const Material& material, std::vector<Point> corners, double rounding = 0);
  Figure& box(const Material& material, double x, double y, double width, double height,
              double rounding = 0.5);
  // A box whose outline has full corners, for tiles that stand side by side: in a 16 px cell it
  // goes from 1, 1 and is 14 wide, and the outline fills the cell.
  Figure& block(const Material& material, double x, double y, double width, double height);
  // Everything from a line of heights, one for each x of a backdrop's width, down to the foot.
  Figure& land(const Material& material, std::vector<Point> heights, double foot);
  // Covers a whole frame, for skies; goes below everything else.
  Figure& fill(const Material& material, double width, double height) {
    return block(material, 0, 0, width, height).bare();
  }
  // Whole pixels set by hand, in the material's tone 0 (darkest) to 4. They have no outline.
  Figure& dot(const Material& material, int tone, double x, double y, double width = 1,
              double height = 1);
  // A picture in letters: each letter of `key` stands for one tone of the material; others are
  // free.
  Figure& dots(const Material& material, const char* key, double x, double y,
               std::initializer_list<const char*> rows);

  // These change the shape just added.
  Figure& cut();                            // a hole in what was drawn before
  Figure& soft();                           // no line between it and what lies below
  Figure& bare();                           // no outline at all
  Figure& bulge(double depth);              // small: a flat plate with a bevelled edge
  Figure& tone(double tone);                // not lit: one tone, 0 to 1
  Figure& fade(double top, double bottom);  // not lit: from one tone at its top to another
  Figure& texture(Texture light);           // not lit: for each point how light it is there
  Figure& paint(Texture tone);              // not lit: 0, 0.25 to 1 are the material's five colours
  Figure& opacity(double opacity);          // what lies below shines through
  Figure& opacity(Texture opacity);         // for each point: glows, mist, shafts of light

  // These change all shapes so far.
  Figure& move(double dx, double dy);
  Figure& mirror(double x);                          // left to right, about the vertical line at x
  Figure& flip(double y);                            // upside down
  Figure& turn(double degrees, double x, double y);  // counter-clockwise
  Figure& scale(double sx, double sy, double x, double y);  // squash and stretch; x, y stay
  Figure& recolour(const Material& from, const Material& to);
  Figure& tint(const Material& all);
  Figure& held();  // stays as it is where a hand builds its holder anew
  // Every material becomes another.
  Figure& repaint(const std::function<Material(const Material&)>& paint);
  Figure& reshape(const std::function<void(Shape&)>& cut);

  Figure& add(const Figure& other, double dx = 0, double dy = 0);  // over what is there

  // The frame joins its own other side: what leaves at the right comes in at the left.
  Figure& join_sides();
  // Outlines in the materials' own colours in every style: what is far away stays calm.
  Figure& distant();
  Figure& ghostly(double opacity);  // the whole picture at once
  // The frame shows a part of something larger: its edges and lines do not end at the border.
  Figure& runs_on();

  // The drawing has a way of its own in each hand, or fits to other pictures: no hand builds it
  // anew. So is whatever it is added to.
  Figure& as_drawn();

  const std::vector<Shape>& shapes() const { return shapes_; }
  bool joined() const { return joined_; }
  bool is_distant() const { return distant_; }
  bool is_part() const { return part_; }
  bool is_as_drawn() const { return as_drawn_; }
  double opacity() const { return opacity_; }

 private:
  Figure& put(Shape shape);
  Figure& change(const Transform& transform);
  std::vector<Shape> shapes_;
  bool joined_ = false;
  bool distant_ = false;
  bool part_ = false;
  bool as_drawn_ = false;
  double opacity_ = 1;
};

}  // namespace art
