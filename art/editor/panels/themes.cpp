#include <array>

#include "art/level/goals/emblem.h"
#include "art/ui/cloth.h"

// A window into each theme as each style makes it: where one would stand there, made small and sewn
// on. In the order in which the game numbers them; the last is still to come.
namespace art {
namespace {

constexpr int kWidth = 36, kHeight = 17;
constexpr int kLarge = 3;  // times as large, for all about a level
constexpr int kSmallWidth = 20, kSmallHeight = 13, kInside = 4;  // for the card at the view's edge

// --- What is seen there --------------------------------------------------------------------------

constexpr int kFloor = 384;   // of the room
constexpr int kSurface = 21;  // the frame of ground that is open above
constexpr const char* kSigns[] = {"ORVO_", "TESK_", "PELK_", "KAVRA_"};
constexpr const char* kThings[] = {"spr_ORVO_", "spr_TESK_", "spr_", "spr_KAVRA_"};

// Where in its backdrop each of them is most itself.
constexpr std::array<std::array<int, kPlaces>, kStyles> kLefts = {{
    {0, 128, 0, 160, 0, 128, 0, 0, 0, 128, 0, 0},
    {128, 192, 0, 176, 0, 32, 112, 0, 0, 0, 0, 64},
    {0, 0, 0, 0, 0, 192, 0, 0, 0, 0, 0, 96},
    {0, 0, 0, 0, 0, 0, 0, 0, 0, 128, 0, 0},
}};

// Where themes share a backdrop, something stands before it that tells them apart.
std::vector<Placed> country(Style style, Place place) {
  const std::string start = std::string("bg_") + kSigns[style], name = name_of(place);
  std::vector<Placed> all;
  if (entry_named(start + name) != nullptr)
    all.push_back({start + name});
  else
    all.push_back({place == AIRSHIP ? start + "sky" : "bg_ORVO_underground"});
  const bool islands = style == KAVRA && place == AIRSHIP;  // the ships fly past those of the sky
  const std::string before = start + "day_" + (islands ? "sky" : name);
  if (entry_named(before) != nullptr) all.push_back({before});
  if (style == KAVRA)  // its layers
    for (int i = 2; entry_named(all[0].picture + "_" + std::to_string(i)) != nullptr; ++i)
      all.push_back({all[0].picture + "_" + std::to_string(i)});
  return all;
}

struct Window {
  int shrink;    // room pixels for each of its own
  int land;      // and how many of them it shows of the ground
  double vivid;  // the smaller it is, the stronger
};

Miniature view(Style style, int theme, const Window& window, const Frame& frame) {
  if (theme >= kPlaces) return {};
  const auto place = static_cast<Place>(theme);
  const int width = frame.width * density(KAVRA) * window.shrink,
            height = frame.height * density(KAVRA) * window.shrink;
  Miniature view{kLefts[style][place], kFloor + window.land - height, window.shrink, window.vivid,
                 country(style, place)};
  const std::string tiles = std::string(kThings[style]) + "tiles_" + name_of(place);
  for (int x = 0; x < width; x += kCell)
    for (int y = 0; y < window.land; y += kCell)
      view.all.push_back({tiles, view.left + x, kFloor + y, y == 0 ? kSurface : kInnerGround});
  return view;
}

// --- The hem ---------------------------------------------------------------------------------

Figure hem(double width, double height) {
  constexpr double kIn = 3.3;
  Figure f;
  for (double y : {kIn, height - kIn}) f.add(seam(kIn, y, width - kIn, y));
  for (double x : {kIn, width - kIn}) f.add(seam(x, kIn, x, height - kIn));
  return f.runs_on();
}

// What one finds on top of its goal. A castle ends at the shears.
Figure sign(int theme, double x, double y) {
  const bool castle = theme == CASTLE;
  const double size = castle ? 0.42 : 0.55;
  Figure f =
      castle ? entry_named("spr_KAVRA_axe")->drawing(KAVRA, 0) : emblem(static_cast<Place>(theme));
  f.move(castle ? -16 : -13, castle ? -16 : -11);
  return f.scale(size, size, 0, 0).move(x, y).runs_on();
}

Figure volcano() {
  Figure f;
  f.box(kFelt, 0, 0, kWidth, kHeight, 0.8).bare().fade(0.2, 0.5);
  f.polygon(kStone, {{6, 17}, {15, 6}, {21, 6}, {30, 17}}).tone(0.25).bare();
  f.polygon(kGlow, {{15, 6}, {21, 6}, {19.6, 9}, {18, 7.6}, {16.6, 11}}).tone(0.5).bare();
  return f.circle(kGlow, 16, 3, 0.9)
      .tone(0.7)
      .bare()
      .circle(kGlow, 20.4, 2, 0.8)
      .tone(0.5)
      .bare()
      .runs_on();
}

Entries windows(const std::string& name, const Frame& frame, const Window& window,
                const Drawing& drawing) {
  Entries all = in_all_styles(name, frame, drawing);
  for (Entry& entry : all) {
    entry.view = [=, style = entry.style](int theme) { return view(style, theme, window, frame); };
    entry.style = KAVRA;  // as fine as all of the desk
  }
  return all;
}

const Pictures pictures = {
    windows(
        "bg_cards",
        {.width = kWidth, .height = kHeight, .xorigin = -3, .yorigin = -2, .frames = kPlaces + 1},
        {6, 36, 1.5},
        [](Style, int theme) { return theme == kPlaces ? volcano() : sign(theme, 27, 9); }),
    windows("cards_entorno",
            {.width = kWidth * kLarge, .height = kHeight * kLarge, .frames = kPlaces}, {2, 40, 1.2},
            [](Style, int) { return hem(kWidth * kLarge, kHeight * kLarge); }),
    windows("card_bg",
            {.width = kSmallWidth,
             .height = kSmallHeight,
             .xorigin = -kInside,
             .yorigin = -kInside,
             .frames = kPlaces},
            {6, 36, 1.5},
            [](Style, int theme) { return sign(theme, kSmallWidth / 2.0, kSmallHeight / 2.0); }),
};

}  // namespace
}  // namespace art
