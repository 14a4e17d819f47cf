#include "level/land/models.h"

#include "core/words/pickers.h"
#include "level/land/ground.h"
#include "tests/hero/field.h"

namespace {

class Models : public Field {};

TEST_F(Models, ColumnsAtTheRoomsEdgesGoOnBeyondIt) {
  struct Case {
    double y;
    int frame;
    double top, bottom;  // of what is made, if it is
  };
  const Case cases[] = {
      {0, 45, -192, -1},  {0, 18, -192, -1},   {0, 27, 0, 0},   {16, 45, 0, 0},
      {416, 9, 432, 527}, {416, 10, 432, 527}, {416, 21, 0, 0}, {400, 9, 0, 0},
  };
  for (const Case& at : cases) {
    auto& model = static_cast<Modelsolid&>(build_ground(800, at.y, tiles_ground(), at.frame));
    run(14);
    EXPECT_FALSE(model.mysolid);
    run(2);
    if (at.bottom == 0) {
      EXPECT_FALSE(model.mysolid) << at.frame;
    } else {
      ASSERT_TRUE(model.mysolid) << at.frame;
      EXPECT_EQ(model.mysolid->top(), at.top);
      EXPECT_EQ(model.mysolid->bottom(), at.bottom);
    }
    Ref<Solid> extension = model.mysolid;
    remove(model);
    EXPECT_FALSE(extension);
  }
}

TEST_F(Models, GroundWithGroundAroundIsNoSolidButHoldsAHeroInside) {
  EXPECT_FALSE(build_ground(800, 300, tiles_ground(), 43).is<Solid>());
  EXPECT_TRUE(build_ground(800, 300, tiles_ground(), 27).is<Solid>());

  hero().vspeed = -3;
  hero().hspeed = 1;
  make<Modelbgo_dec>(hero().x, hero().y + 16).sprite = tiles_ground();
  run(1);
  EXPECT_NE(hero().vspeed, 0);
  EXPECT_FALSE(hero().isduck);
  make<Modelbgo>(hero().x, hero().y + 16).sprite = tiles_ground();
  run(1);
  EXPECT_EQ(hero().vspeed, 0);
  EXPECT_EQ(hero().hspeed, 0);
  EXPECT_TRUE(hero().isduck);
}

using Rows = std::vector<std::vector<int>>;  // frames from left to right

Rows rows_of(void (*tile)(int, int, const PutTile&), int columns, int rows) {
  Rows found(static_cast<std::size_t>(rows));
  tile(columns, rows, [&](int frame, double, double dy) {
    found[static_cast<std::size_t>(dy / 16)].push_back(frame);
  });
  return found;
}

TEST(Sizable, BoxesChangeTheirBody) {
  EXPECT_EQ(rows_of(tile_box, 4, 4),
            (Rows{{0, 1, 1, 2}, {6, 4, 7, 5}, {3, 7, 4, 8}, {9, 10, 10, 11}}));
  EXPECT_EQ(rows_of(tile_box, 3, 5),
            (Rows{{0, 1, 2}, {3, 7, 5}, {3, 7, 5}, {3, 7, 5}, {9, 10, 11}}));
}

TEST(Sizable, MushroomsStandOnAStalkByTheirHeight) {
  EXPECT_EQ(rows_of(tile_cap_and_stalk, 3, 5), (Rows{{0, 1, 2}, {3}, {6}, {6}, {6}}));
  EXPECT_EQ(rows_of(tile_cap_and_stalk, 4, 4), (Rows{{0, 1, 1, 2}, {4, 5}, {7, 8}, {7, 8}}));
  EXPECT_EQ(rows_of(tile_cap_and_stalk, 3, 21).back(), (std::vector<int>{7, 8}));
  std::vector<double> places;
  tile_cap_and_stalk(4, 3, [&](int, double dx, double) { places.push_back(dx); });
  EXPECT_EQ(places.back(), 24);  // under the middle, off the grid
}

TEST_F(Models, PlatformsStandInTheMoonsLightWhereNoneIsPainted) {
  const struct {
    Style style;
    Theme theme;
    bool night, painted;
  } kCases[] = {{ORVO, "ground", false, true},
                {ORVO, "ground", true, false},
                {ORVO, "snow", true, true},
                {KAVRA, "ground", true, true},
                {KAVRA, "forest", true, false}};
  for (const auto& one : kCases) {
    global.apariencia = one.style;
    global.bg_level = one.theme;
    global.modo_noche = one.night;
    auto& platform = build_sizable(0, 0, Modelsizable::BOX, semisolid_platform_sprite(0), 3, 3);
    Canvas canvas(1, 1);
    int tiles = 0;
    canvas.witness = [&](Sprite, double, double, double, const Look& look) {
      ++tiles;
      EXPECT_EQ(look.colour == kWhite, one.painted) << one.style << one.theme.name() << one.night;
    };
    platform.draw(canvas);
    EXPECT_EQ(tiles, 9);
    remove(platform);
  }
}

TEST_F(Models, PlatformsCarryFromAboveAndLetThroughFromBelow) {
  auto* platform = &build_sizable(hero().x - 32, kFloor - 64, Modelsizable::BOX,
                                  semisolid_platform_sprite(0), 5, 4);
  run(2);
  ASSERT_TRUE(platform->solidtop);
  EXPECT_EQ(platform->solidtop->box().right - platform->solidtop->box().left, 79);
  hold(global.saltar);
  run(90);
  EXPECT_EQ(hero().y, kFloor - 64 - Hero::kHeight);
  Ref<Solidtop> top = platform->solidtop;
  remove(*platform);
  EXPECT_FALSE(top);
}

}  // namespace
