#include <algorithm>
#include <cmath>

#include "art/cast.h"
#include "art/field.h"
#include "art/hand.h"
#include "art/painters.h"

// Kavra blends soft edges, light and shade at twice the resolution.
namespace art {

namespace {

constexpr double kSoftOutline = 0.8;
constexpr int kSoftTones = 9;
constexpr double kRim = 0.8;    // width of the outline, in room pixels
constexpr double kShade = 1.6;  // how far a shape's shadow falls on what lies below
constexpr double kShadeDepth = 0.34;
constexpr double kAround = 2;  // how far its line and its shadow reach
// What levels are built of glows near its upper edge; the light sinks in from there.
constexpr double kGlow = 0.3, kGlowDepth = 3.5, kSinks = 0.5;
// Who acts has it around him: his shade is bright, and his upper edge shines.
constexpr double kLeastLight = 0.12, kSinksLess = 0.4, kShine = 0.3;
constexpr Rgb kSunlight{255, 250, 214};

Rgb soft_tone(const Material& material, double light, bool stepped) {
  double at = std::clamp(light, 0.0, 1.0) * 4;
  if (stepped) at = std::round(at * (kSoftTones - 1) / 4) * 4 / (kSoftTones - 1);
  auto low = static_cast<std::size_t>(std::min(3.0, std::floor(at)));
  return mix(split(material.tones[low]), split(material.tones[low + 1]), at - double(low));
}

// Textures may change from one point to the next: this takes the mean of a pixel's four quarters.
double even_light(const Field& field, const Sample& sample, double x, double y) {
  constexpr double kQuarter = 0.25 / density(KAVRA);
  double sum = 0;
  for (double dx : {-kQuarter, kQuarter})
    for (double dy : {-kQuarter, kQuarter}) sum += field.light(sample, x + dx, y + dy);
  return sum / 4;
}

}  // namespace

Image paint_in_light(const Figure& figure, int width, int height, Role role) {
  constexpr int d = density(KAVRA);
  struct Soft {
    Rgb colour{}, rim{};
    double cover = 0, near = 1e9, rim_width = 0, rim_opacity = 0;
  };
  int w = width * d, h = height * d;
  const bool acts = is_acting(role);
  const double glow = is_built(role) ? kGlow : acts ? kGlow / 2 : 0;
  const double sinks = acts ? kSinksLess : kSinks;
  std::vector<Soft> cells(static_cast<std::size_t>(w * h));
  for (const Shape& shape : figure.shapes()) {
    Field field(shape);
    Extent extent = field.extent(kAround);
    int left = static_cast<int>(std::floor(extent.left * d));
    int right = static_cast<int>(std::ceil(extent.right * d));
    int top = std::max(0, static_cast<int>(std::floor(extent.top * d)));
    int bottom = std::min(h, static_cast<int>(std::ceil(extent.bottom * d)));
    if (!figure.joined()) left = std::max(left, 0), right = std::min(right, w);
    const double own = figure.is_distant() || is_built(role) ? 1 : kSoftOutline;
    const Rgb rim =
        acts ? split(rim_by(KAVRA, shape.material)) : line_of(shape.material, own, role);
    for (int y = top; y < bottom; ++y) {
      for (int x = left; x < right; ++x) {
        Soft& at = cells[static_cast<std::size_t>(y * w + (x % w + w) % w)];
        double px = (x + 0.5) / d, py = (y + 0.5) / d;
        Sample sample = field.at(px, py);
        double cover = std::clamp(0.5 - sample.distance * d, 0.0, 1.0);
        if (shape.cut) {
          at.cover *= 1 - cover;
          at.near = std::max(at.near, -sample.distance);
          continue;
        }
        if (shape.edge && sample.distance < at.near) {
          at.near = sample.distance;
          at.rim = rim;
          at.rim_width = shape.kind == Shape::block || acts ? 1 : kRim;
          at.rim_opacity = shape.opacity;
        }
        if (shape.line && cover < 1 && sample.distance < kShade)
          at.colour = at.colour * (1 - kShadeDepth * (1 - std::max(0.0, sample.distance) / kShade));
        double paint = cover * field.opacity(px, py);
        if (paint <= 0) continue;
        bool lit = shape.light == Shape::lit;
        double light = shape.light == Shape::textured ? even_light(field, sample, px, py)
                                                      : field.light(sample, px, py);
        if (lit) light = light * 0.9 + 0.06 + 0.22 * field.back_light(sample);
        if (lit && acts) light = std::lerp(kLeastLight, 1, light);
        if (lit && glow > 0) {
          const double deep = py - extent.top - kAround, high = extent.bottom - extent.top;
          light += glow * (std::exp(-std::max(deep, 0.0) / kGlowDepth) - sinks * deep / high);
        }
        double total = paint + at.cover * (1 - paint);
        at.colour = mix(at.colour, soft_tone(shape.material, light, lit), paint / total);
        at.cover = total;
      }
    }
  }
  Image image{w, h, std::vector<std::uint32_t>(cells.size())};
  for (std::size_t i = 0; i < cells.size(); ++i) {
    const Soft& at = cells[i];
    double rim = std::clamp(0.5 + (at.rim_width - at.near) * d, 0.0, 1.0) * at.rim_opacity;
    rim *= std::clamp(1.5 + at.near * d, 0.0, 1.0);  // none behind glass
    double alpha = at.cover + rim * (1 - at.cover);
    if (alpha <= 0) continue;
    const std::size_t above = static_cast<std::size_t>(d * w);  // a room pixel
    const double shine = !acts ? 0 : i < above ? kShine : kShine * (1 - cells[i - above].cover);
    const Rgb colour = mix(at.colour, kSunlight, shine);
    image.pixels[i] = pixel(mix(at.rim, colour, at.cover / alpha), alpha * figure.opacity());
  }
  if (role == Role::backdrop) finish_backdrop(image, KAVRA, {});
  return image;
}

}  // namespace art
