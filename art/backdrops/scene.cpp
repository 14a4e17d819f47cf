#include "art/backdrops/scene.h"

#include <algorithm>
#include <cmath>

#include "art/backdrops/paint.h"
#include "art/colour.h"

namespace art {

namespace {

std::string numbered(const std::string& name, std::size_t number) {
  const std::string image = "bg_KAVRA_" + name;
  return number == 0 ? image : image + "_" + std::to_string(number + 1);
}

// Below this the haze thickens: above the usual floors, so that every pit shows it.
constexpr double kHazy = 380;

// An open sky stands still in the room: it is wider, so that a walk shows more.
int width_of(const std::string& name) {
  const bool still = name.starts_with("sky") || name.starts_with("airship");
  return still ? kWideBackdrop : kBackdropWidth;
}

// A lit flank and one in shadow, down to the backdrop's foot.
Figure needle(const Material& rock, double x, double tip, double wide) {
  const double foot = kBackdropHeight, waist = (tip + foot) / 2;
  Figure f;
  f.polygon(rock, {{x, tip},
                   {x + wide * 0.4, waist},
                   {x + wide, foot},
                   {x - wide, foot},
                   {x - wide * 0.4, waist}})
      .tone(0.25)
      .bare();
  return f
      .polygon(rock, {{x, tip},
                      {x - wide * 0.1, waist},
                      {x + wide * 0.1, foot},
                      {x - wide, foot},
                      {x - wide * 0.4, waist}})
      .tone(0.75)
      .bare();
}

}  // namespace

// The land ends, and needles of rock wait far below: pointed, so that nobody takes them for a
// floor, and as low as the lowest land, so that nobody fears a ditch that has a floor. It comes
// slowly: who walks on lower land stands before it.
Figure depths_of(const Air& air) {
  constexpr double kDeep = 0.34, kSoft = 14;
  constexpr std::uint32_t kAbyss = 0x2c5cb0, kRock = 0x24409c, kShade = 0x14307c;
  const std::uint32_t below = mixed(air.depths, kAbyss, kDeep);
  const Material clear{{below, below, below, below, below}};
  Figure f = mist(
      clear, [](double) { return kHazy; }, kSoft, 1);
  if (!air.rocks) return f;
  struct Row {
    double apart, tip, wide, near;
    unsigned seed;
  };
  for (const Row& row : {Row{12, 415, 6, 0.5, 4}, {20, 417, 9, 1, 9}}) {
    const std::uint32_t rock = mixed(below, kRock, row.near * 0.5);
    const Material shaded{{mixed(rock, kShade, 0.25), mixed(rock, kShade, 0.1), rock,
                           mixed(rock, 0xffffff, 0.3), mixed(rock, 0xffffff, 0.5)}};
    Scatter some(row.seed);
    for (double x = row.apart / 2; x < backdrop_width(); x += row.apart)
      f.add(needle(shaded, x + some(-4, 4), row.tip + some(0, 4), row.wide));
  }
  return f;
}

Layer by_night(const Layer& day) {
  constexpr std::uint32_t kDarkest = 0x060c2c, kBrightest = 0x6d96cc;
  constexpr double kOwnColour = 0.2;
  Layer night = day;
  night.drawing = [drawing = day.drawing] {
    return relit(drawing(), kDarkest, kBrightest, kOwnColour);
  };
  return night;
}

std::vector<Layer> through(const Air& air, std::vector<Layer> layers) {
  for (Layer& layer : layers)
    layer.drawing = [air, drawing = layer.drawing] {
      return drawing().repaint(
          [&](const Material& material) { return mixed(material, air.colour, air.thick); });
    };
  Layer& nearest = layers.back();
  nearest.top = std::min(nearest.top, static_cast<int>(kHazy));
  nearest.bottom = kBackdropHeight;
  nearest.drawing = [air, drawing = nearest.drawing] { return drawing().add(depths_of(air)); };
  return layers;
}

std::vector<Layer> vivid(double strength, std::vector<Layer> layers) {
  auto stronger = [strength](Material material) {
    for (std::uint32_t& tone : material.tones) {
      Rgb colour = split(tone);
      const double light = grey(colour);
      for (double& part : colour) part = std::floor(std::lerp(light, part, strength));
      tone = joined(colour);
    }
    return material;
  };
  for (Layer& layer : layers)
    layer.drawing = [stronger, drawing = layer.drawing] { return drawing().repaint(stronger); };
  return layers;
}

std::vector<Layer> aglow(std::uint32_t colour, std::vector<Layer> layers) {
  constexpr double kFrom = 170, kDeep = 200, kStrength = 0.5;
  const Material light{{colour, colour, colour, colour, colour}};
  Layer& nearest = layers.back();
  nearest.top = std::min(nearest.top, static_cast<int>(kFrom));
  nearest.drawing = [light, drawing = nearest.drawing] {
    return drawing().add(mist(
        light, [](double) { return kFrom; }, kDeep, kStrength));
  };
  return layers;
}

Entries as_one(const std::string& name, const std::vector<Layer>& layers) {
  const int width = width_of(name);
  auto drawing = [layers, width](Style, int) {
    draw_backdrop(width);
    Figure all;
    for (const Layer& layer : layers) all.add(layer.drawing());
    return all.distant().join_sides();
  };
  return {{numbered(name, 0), backdrop(width), drawing, KAVRA}};
}

Entries as_layers(const std::string& name, const std::vector<Layer>& layers) {
  Entries made;
  for (std::size_t i = 0; i < layers.size(); ++i) {
    const Layer& layer = layers[i];
    const int width = i == 0 ? kBackdropWidth : width_of(name);  // the farthest follows
    Frame frame = backdrop(width);
    frame.height = layer.bottom - layer.top;
    frame.yorigin = -layer.top;
    auto drawing = [layer, width](Style, int) {
      draw_backdrop(width);
      return layer.drawing().move(0, -layer.top).distant().join_sides();
    };
    made.push_back({numbered(name, i), frame, drawing, KAVRA});
  }
  return made;
}

}  // namespace art
