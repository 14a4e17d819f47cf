#include "editor/icons.h"

#include <algorithm>

#include "editor/icon_names.h"
#include "editor/placeable.h"
#include "tests/editor/desk.h"

namespace {

constexpr int kSize = 22;

class Icons : public Desk {
 protected:
  static std::vector<std::uint32_t> pixels(int icon) {
    Canvas canvas(kSize, kSize, 2);
    draw_icon(canvas, icon, 0, -6);
    return {canvas.pixels(), canvas.pixels() + canvas.pixel_width() * canvas.pixel_height()};
  }
};

// Who fails here has drawn a thing under a name that art/editor/icons.cpp does not look for.
TEST_F(Icons, ShowEverythingThatIsDrawn) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    global.apariencia = style;
    const auto sketch = pixels(icon::UNKNOWN);
    for (KindId kind : placeable_kinds()) {
      if (is_family(kind, ::kind<Parent_sounds>)) continue;
      Instance& placed = *world.make(kind, 200, 200);
      const bool drawn = placed.sprite.get() && placed.sprite->picture().drawn;
      world.drop(placed);
      if (!drawn) continue;
      EXPECT_TRUE(pixels(icon_of(kind)) != sketch) << kind_name(kind) << " in style " << style;
    }
  }
}

TEST_F(Icons, ShowPlatformsAsTheThemeHasThem) {
  using namespace icon;
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (int platform : {SEMISOLID_PLATFORM, SEMISOLID_PLATFORM_3, MUSHROOM_PLATFORM, PUENTE}) {
      global.apariencia = style;
      global.bg_level = "ground";
      const auto on_land = pixels(platform);
      global.bg_level = "snow";
      EXPECT_TRUE(pixels(platform) != on_land) << platform << " in style " << style;
    }
}

TEST_F(Icons, ShowAThingsColourInItsWindowAsOnTheDesk) {
  for (KindId kind : kinds<Tuberia_res, Mushroom_platform_res, Semisolid_platform1, Soplete_res>) {
    auto& placed = static_cast<Parent_resource&>(*world.make(kind, 240, 256));
    const int colours = static_cast<int>(placed.properties().icons.size());
    for (placed.transform = 0; placed.transform < colours; ++placed.transform) {
      placed.switch_variant();
      const auto shown = placed.properties();
      EXPECT_EQ(shown.icons[static_cast<std::size_t>(shown.chosen)], icon_of(kind))
          << kind_name(kind);
    }
    remove(placed);
  }
}

TEST_F(Icons, AreAThingsOwnPictureWhereItHasNoOther) {
  const auto is_blank = [](int icon) {
    return std::ranges::all_of(pixels(icon), [](std::uint32_t pixel) { return pixel == 0; });
  };
  EXPECT_FALSE(is_blank(-kind<Dulm_res>));
  EXPECT_TRUE(is_blank(-kind<Levelmanager>));  // has none
}

}  // namespace
