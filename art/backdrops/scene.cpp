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

}  // namespace

// The land ends, and there is air with cloud tops far below. It comes slowly: who walks on lower
// land stands before it.
Figure depths_of(const Air& air) {
  constexpr double kDeep = 0.34, kSoft = 14;
  const std::uint32_t below = mixed(air.depths, 0x2c5cb0, kDeep);
  const Material clear{{below, below, below, below, below}};
  Figure f = mist(
      clear, [](double) { return kHazy; }, kSoft, 1);
  if (!air.clouds) return f;
  struct Row {
    double foot, wide, high, near;
  };
  for (const Row& row : {Row{424, 56, 22, 0.5}, {442, 80, 32, 1}}) {
    Material cloud;
    for (std::size_t i = 0; i < cloud.tones.size(); ++i)
      cloud.tones[i] =
          mixed(mixed(below, air.depths, row.near), 0xffffff, row.near * 0.16 * double(i));
    const int times = static_cast<int>(backdrop_width() / (row.wide * 0.62));
    for (int i = 0; i < times; ++i)
      f.add(cumulus(cloud, double(i) * backdrop_width() / times, row.foot, row.wide, row.high,
                    static_cast<unsigned>(i) * 5 + 2));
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
