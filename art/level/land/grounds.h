#pragma once
#include <string>

#include "art/level/land/land.h"
#include "core/words/theme.h"

// The land of all themes as each hand makes it. Whoever looks at two of them should think of two
// games: they share the cells they fill and a bright top, nothing else.
namespace art {

// The themes, in whose order all tables have their rows.
enum Place {
  GROUND = Theme("ground").number(),
  UNDERGROUND = Theme("underground").number(),
  CASTLE = Theme("castle").number(),
  UNDERWATER = Theme("underwater").number(),
  GHOST = Theme("ghost").number(),
  AIRSHIP = Theme("airship").number(),
  SKY = Theme("sky").number(),
  FOREST = Theme("forest").number(),
  SNOW = Theme("snow").number(),
  DESERT = Theme("desert").number(),
  FALL = Theme("fall").number(),
  BEACH = Theme("beach").number(),
};
inline constexpr int kPlaces = static_cast<int>(Theme::kNames.size());
inline std::string name_of(int place) { return std::string(Theme::numbered(place).name()); }

// Which of four things lies there, if every other place has the same two.
constexpr int thing_in(Place place, int find) { return place % 2 * 2 + find - 1; }

struct Colours {
  std::uint32_t deep, bright;
};

struct Landscaper {
  // `find`: 0 for the usual cell, 1 or 2 for one in which something lies.
  void (*land)(Figure& f, const Lot& lot, Place place, int find);
  void (*top)(Figure& f, const Lot& lot, Place place);  // what one stands on
  // What a platform that one can jump through hangs down, in one of three colours: pale and calm,
  // for somebody may stand before it.
  void (*hanging)(Figure& f, const Lot& lot, Place place, std::uint32_t colour);
  // What one knows the place by, the deeper one first.
  Colours (*colours)(Place place);
};
extern const Landscaper kCardLand, kWoodcutLand, kRugLand, kMossLand;
inline const Landscaper& landscaper(Style style) {
  constexpr const Landscaper* kAll[] = {&kCardLand, &kWoodcutLand, &kRugLand, &kMossLand};
  return *kAll[style];
}

}  // namespace art
