#pragma once
#include "art/backdrops/scenery.h"

// Kavra's far countries: a theme's layers, the farthest first. Each may move on its own.
namespace art {

struct Layer {
  std::function<Figure()> drawing;        // in the whole backdrop's coordinates
  int top = 0, bottom = kBackdropHeight;  // what it needs of the height
};

// The same in the moon's light. Lamps come on top.
Layer by_night(const Layer& day);

// What a theme is seen through, so that those who play in front of it stand out: its own air, pale
// by day and deep by night.
struct Air {
  std::uint32_t colour;  // 0xRRGGBB
  double thick;          // how much of all colours it takes the place of
};
std::vector<Layer> through(const Air& air, std::vector<Layer> layers);

// With colours that many times as strong.
std::vector<Layer> vivid(double strength, std::vector<Layer> layers);
// A night's second light, which rises from the horizon.
std::vector<Layer> aglow(std::uint32_t colour, std::vector<Layer> layers);

// bg_KAVRA_name: all layers in one picture.
Entries as_one(const std::string& name, const std::vector<Layer>& layers);
// bg_KAVRA_name, bg_KAVRA_name_2, ...: one for each layer.
Entries as_layers(const std::string& name, const std::vector<Layer>& layers);

}  // namespace art
