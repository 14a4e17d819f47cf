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

// An open sky stands still in the room: it is wider, so that a walk shows more.
int width_of(const std::string& name) {
  const bool still = name.starts_with("sky") || name.starts_with("airship");
  return still ? kWideBackdrop : kBackdropWidth;
}

}  // namespace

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
