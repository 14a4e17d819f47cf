#include "core/words/pickers.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <set>
#include <string>

#include "core/level/apply_theme.h"
#include "core/level/bganimator.h"
#include "core/level/levelmanager.h"
#include "editor/test_run.h"
#include "level/land/ground.h"
#include "tests/stage.h"

namespace {

void set(Style style, Theme theme, bool night) {
  global.apariencia = style;
  global.bg_level = theme;
  global.modo_noche = night;
}
Sprite picture(Style style, Theme theme, bool night = false) {
  set(style, theme, night);
  return backdrop(theme);
}

// How many pictures a picker yields over all themes, by day and by night.
template <class Pick>
int variety(Style style, Pick pick) {
  std::set<std::string> names;
  for (std::string_view name : Theme::kNames)
    for (bool night : {false, true}) {
      set(style, *Theme::named(name), night);
      names.insert(pick().name());
    }
  return static_cast<int>(names.size());
}

TEST(Pickers, ThemesShareBackdrops) {
  EXPECT_EQ(picture(ORVO, "castle"), picture(ORVO, "underground"));
  EXPECT_EQ(picture(TESK, "ghost"), picture(ORVO, "ghost"));
  EXPECT_EQ(picture(TESK, "sky"), picture(TESK, "airship"));
  EXPECT_EQ(picture(ORVO, "beach", true), picture(ORVO, "ground", true));
  EXPECT_NE(picture(ORVO, "snow", true), picture(ORVO, "ground", true));
  auto now = [] { return backdrop(global.bg_level); };
  EXPECT_EQ(variety(ORVO, now), 9 + 4);
  EXPECT_EQ(variety(TESK, now), 10 + 3 + 2);  // two of them are Orvo's
}

TEST(Pickers, PlatformsHaveAsManyLooksAsTheyNeed) {
  constexpr int kSemisolids[4][3] = {{11, 15, 13}, {14, 14, 14}, {12, 13, 13}, {18, 18, 18}};
  constexpr int kMushrooms[4] = {6, 7, 5, 12};
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (int colour = 0; colour < 3; ++colour) {
      EXPECT_EQ(variety(style, [colour] { return semisolid_platform_sprite(colour); }),
                kSemisolids[style][colour]);
      EXPECT_EQ(variety(style, [colour] { return mushroom_platform_sprite(colour); }),
                kMushrooms[style]);
    }
}

TEST(Pickers, BackdropsMoveOnlyWhereTheyShould) {
  struct {
    Style style;
    Theme theme;
    bool night;
    int images;  // 0: stands still
  } cases[] = {{ORVO, "ground", false, 0}, {ORVO, "castle", true, 2},  {ORVO, "ghost", true, 0},
               {TESK, "ghost", true, 0},   {TESK, "airship", true, 4}, {PELK, "ghost", false, 4},
               {PELK, "sky", true, 4},     {KAVRA, "ground", true, 0}};
  Stage stage;
  for (const auto& c : cases) {
    set(c.style, c.theme, c.night);
    apply_theme();
    const auto* animator = first<Bganimator>();
    EXPECT_EQ(animator ? std::ssize(animator->anibg) : 0, c.images) << c.theme.name();
    EXPECT_LE(count<Bganimator>(), 1);
  }
  const struct {
    Theme theme;
    bool drifts;
  } kSkies[] = {{"sky", true}, {"airship", true}, {"ground", false}};
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (const auto& [theme, drifts] : kSkies) {
      set(style, theme, false);
      apply_theme();
      drift_backdrop(true);
      for (const Background& layer : world.backgrounds) EXPECT_LE(layer.hspeed, 0) << theme.name();
      EXPECT_EQ(world.backgrounds[style == KAVRA ? 1 : 0].hspeed < 0, drifts) << theme.name();
      drift_backdrop(false);
      EXPECT_EQ(world.backgrounds[style == KAVRA ? 1 : 0].hspeed, 0);
    }
  set(KAVRA, "ground", true);
  apply_theme();
  EXPECT_FALSE(world.backgrounds[1].visible);
  set(KAVRA, "castle", false);
  apply_theme();
  EXPECT_TRUE(world.backgrounds[2].visible);
  EXPECT_FALSE(world.backgrounds[3].visible);
}

TEST(Pickers, EverythingTheyYieldIsDrawn) {
  Stage stage;
  std::set<std::string> undrawn;
  auto see = [&undrawn](Sprite sprite) {
    if (!sprite || !sprite.picture().drawn) undrawn.insert(sprite ? sprite.name() : "nothing");
  };
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (std::string_view name : Theme::kNames)
      for (bool night : {false, true}) {
        set(style, *Theme::named(name), night);
        apply_theme();
        for (const Background& layer : world.backgrounds)
          if (layer.visible && layer.image) see(layer.image);
        see(world.backgrounds[0].image);
        if (const auto* animator = first<Bganimator>())
          for (Sprite image : animator->anibg) see(image);
        for (int colour : {0, 1, 2}) {
          see(semisolid_platform_sprite(colour));
          see(mushroom_platform_sprite(colour));
        }
        for (int number : {1, 2, 3, 4}) see(decoration_look(number).sprite);
        see(tiles_ground());
        see(bridge_sprite());
      }
  EXPECT_THAT(undrawn, testing::IsEmpty());
}

TEST(Pickers, EveryThemeTellsWhereOneIs) {
  Stage stage;
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (bool night : {false, true}) {
      std::set<std::pair<std::string, std::string>> seen;
      for (std::string_view name : Theme::kNames) {
        set(style, *Theme::named(name), night);
        apply_theme();
        const Sprite before = world.backgrounds[kLandmarkLayer].image;
        seen.emplace(world.backgrounds[0].image.name(), before ? before.name() : "");
      }
      const std::size_t shared = style == KAVRA && !night;  // the airships' sky
      EXPECT_EQ(seen.size(), Theme::kNames.size() - shared) << style << night;
    }
}

TEST(Pickers, NoLandKeepsItsDayByNight) {
  Stage stage;
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (std::string_view name : Theme::kNames) {
      set(style, *Theme::named(name), false);
      const Instance& day = build_ground(0, 0, tiles_ground(), 0);
      set(style, *Theme::named(name), true);
      const Instance& night = build_ground(0, 0, tiles_ground(), 0);
      EXPECT_TRUE(day.sprite.get() != night.sprite.get() || day.colour != night.colour)
          << style << name;
    }
}

TEST(Bganimator, FlashesOverTheAirshipAtItsOwnPace) {
  Stage stage(TESK, "airship", true);
  apply_theme();
  const auto& images = first<Bganimator>()->anibg;
  const int ends[] = {10, 60, 70, 130, 140, 240, 250, 430};
  const int shown[] = {1, 2, 3, 0, 1, 2, 3, 0};
  stage.run(1);
  for (int frame = 0, i = 0; frame < 430; ++frame) {
    if (frame == ends[i]) ++i;
    ASSERT_EQ(world.backgrounds[0].image, images[static_cast<std::size_t>(shown[i])]) << frame;
    stage.run(1);
  }
  EXPECT_EQ(world.backgrounds[0].image, images[1]);
}

TEST(Parallax, MovesLayersByTheirDepth) {
  Stage stage(KAVRA);
  apply_theme();
  level()->x = 1192;
  stage.run(10);
  EXPECT_EQ(world.backgrounds[0].x, world.view().left);
  EXPECT_NEAR(world.backgrounds[1].x, 1000 * 0.9 - level()->spd, 0.01);
  EXPECT_NEAR(level()->spd, 1, 0.01);
  set(KAVRA, "sky", false);
  world.backgrounds[1].x = 7;
  stage.run(1);
  EXPECT_EQ(world.backgrounds[1].x, 7);
  EXPECT_NEAR(world.backgrounds[kLandmarkLayer].x, 900, 0.01);  // islands pass slowly
  level()->editor = true;
  stage.run(1);
  EXPECT_NEAR(world.backgrounds[1].x, 900, 0.01);
}

}  // namespace
