#pragma once
#include "art/backdrops/scenery.h"

// A theme's depths, the farthest first. Kavra moves each on its own; the other styles show them as
// one picture.
namespace art {

struct Layer {
  Drawing drawing;                        // in the whole backdrop's coordinates
  int top = 0, bottom = kBackdropHeight;  // what it needs of the height
};

// The same in the moon's light. Lamps come on top.
Layer by_night(const Layer& day);

// What a theme is seen through, so that those who play in front of it stand out: its own air, pale
// by day and deep by night. From the usual floor down all dissolves in haze.
struct Air {
  std::uint32_t colour;  // 0xRRGGBB
  double thick;          // how much of all colours it takes the place of
  std::uint32_t depths;  // the colour of the haze below
  bool clouds = true;    // and whether there are any in it
};
std::vector<Layer> through(const Air& air, std::vector<Layer> layers);
inline constexpr std::uint32_t kNightHaze = 0x617396;  // of the night that many themes share

// Each hand composes a view of its own from the same parts: they stand elsewhere, face the other
// way or rise higher. Layer 0 is the farthest. Kavra's stay as they are drawn.
Figure composed(Figure part, Style style, std::size_t layer, bool nearest);

// With colours that many times as strong: for what they tell where a style's own palette would
// drown it.
std::vector<Layer> vivid(double strength, std::vector<Layer> layers);
// A night's second light, which rises from the horizon.
std::vector<Layer> aglow(std::uint32_t colour, std::vector<Layer> layers);

// bg_ORVO_name, bg_TESK_name, bg_PELK_name, each with _2, _3, ... if it has several frames.
Entries as_one(Style style, const std::string& name, const std::vector<Layer>& layers,
               int frames = 1);
// bg_KAVRA_name, bg_KAVRA_name_2, ...: one for each layer.
Entries as_layers(const std::string& name, const std::vector<Layer>& layers);

}  // namespace art
