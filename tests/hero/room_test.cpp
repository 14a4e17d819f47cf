#include <random>

#include "hazards/bullezorb_base.h"
#include "items/blocks/block.h"
#include "items/blocks/flipblock.h"
#include "level/gadgets/lava_lift.h"
#include "level/land/lava_water.h"
#include "tests/hero/field.h"

namespace {

constexpr int kMinute = 3600;

struct Dress {
  Style style;
  int form;
};
constexpr Dress kDresses[] = {{ORVO, BIG},     {ORVO, GIANT}, {ORVO, COSTUME},    {TESK, BIG},
                              {TESK, LEAF},    {TESK, FROG},  {PELK, BIG},        {PELK, CAPE},
                              {ORVO, SMALL},   {KAVRA, BIG},  {KAVRA, PROPELLER}, {KAVRA, ACORN},
                              {KAVRA, PENGUIN}};

class Corridor : public Field {
 protected:
  // Blocks over the hero's head and steps at his feet, between two walls.
  void build(int cells_high) {
    constexpr int kHalf = 12, kFree = 2;
    for (int i = -kHalf; i <= kHalf; ++i) {
      double x = kStart - 8 + i * kCell, y = kFloor - (cells_high + 1) * kCell;
      if (std::abs(i) == kHalf)
        for (int row = 1; row <= 8; ++row) put<Solid>(x, kFloor - row * kCell);
      else if (picks(3))
        make<Block>(x, y);
      else if (picks(3))
        make<Flipblock>(x, y);
      else if (!picks(4))
        put<Solid>(x, y);
      if (cells_high > 1 && std::abs(i) > kFree && picks(8)) put<Solid>(x, kFloor - kCell);
    }
  }

  static std::array<int, 7> all_keys() {
    return {global.izquierda, global.derecha,     global.abajo,         global.arriba,
            global.saltar,    global.saltar_spin, global.lanzar_agarrar};
  }
  void press_something() {
    int key = all_keys()[dice_() % all_keys().size()];
    keys.held(key) ? release(key) : hold(key);
  }
  void release_all() {
    for (int key : all_keys()) release(key);
  }

  bool picks(unsigned one_in) { return dice_() % one_in == 0; }

  // What his body is in, apart from the rows that may cut into something.
  bool is_inside() {
    Box box = hero().box();
    return hero().touching<Solid>({box.left + 2, box.top + 5, box.right - 2, box.bottom - 5});
  }

  std::minstd_rand dice_;
};

TEST_F(Corridor, NeverHoldsHimInsideOrBelowTheGround) {
  for (unsigned seed = 1; seed <= 50; ++seed) {
    const Dress& dress = kDresses[seed % std::size(kDresses)];
    SCOPED_TRACE(testing::Message() << "seed " << seed << ", form " << dress.form);
    start(dress.style, SMALL, seed % 3 == 0 ? Theme("underwater") : Theme("ground"));
    dice_.seed(seed);
    build(1 + seed % 4);
    int inside = 0;
    for (int frame = 0; frame < kMinute; ++frame) {
      if (frame == 60) global.powerup = dress.form;  // grows where he is
      if (picks(6)) press_something();
      run();
      inside = is_inside() ? inside + 1 : 0;
      ASSERT_LE(inside, 3) << frame;
      ASSERT_LE(hero().bottom(), kFloor + 4) << frame;
    }
  }
}

TEST_F(Corridor, GivesHimHisControlsBackWhateverAppearsOnHim) {
  constexpr Form kForms[] = {SMALL, BIG, FIRE, PROPELLER, ACORN, PENGUIN};
  for (unsigned seed = 1; seed <= 12; ++seed) {
    Form form = kForms[seed / 2 % std::size(kForms)];
    SCOPED_TRACE(testing::Message() << "seed " << seed << ", form " << form);
    start(KAVRA, form, seed % 2 ? Theme("underwater") : Theme("ground"));
    dice_.seed(seed);
    std::vector<Ref<Instance>> solids;
    auto remove_first = [&] {
      if (solids.front()) remove(*solids.front());
      solids.erase(solids.begin());
    };
    for (int frame = 0; frame < kMinute; ++frame) {
      if (picks(6)) press_something();
      if (picks(25)) {
        double column = std::floor(hero().x / kCell) + dice_() % 3 - 1;
        double row = std::min(std::floor(hero().y / kCell) + dice_() % 3, kFloor / kCell - 1);
        solids.emplace_back(put<Solid>(column * kCell, row * kCell));
      }
      if (solids.size() > 3) remove_first();
      run();
      ASSERT_LE(hero().bottom(), kFloor + 4) << frame;
    }
    while (!solids.empty()) remove_first();
    release_all();
    run(180);
    EXPECT_EQ(hero().disablecontrols, Hero::ENABLED);
    double from = hero().x;
    hold(global.derecha);
    run(30);
    EXPECT_GT(hero().x, from + 3);
  }
}

// As one who has jumped onto a block of ice under a ceiling.
TEST_F(Corridor, LetsHimOutFromUnderACeilingLowerThanHeCrouches) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    Stage stage(style);
    global.powerup = BIG;
    Hero& hero = stage.play(300);
    stage.hold(global.abajo);
    stage.run(2);
    stage.wall(200, hero.top() - 15, 15, 1);
    stage.release(global.abajo);
    for (int key : {global.derecha, global.izquierda}) {
      const double x = hero.x;
      stage.hold(key);
      stage.run_until([&] { return std::abs(hero.x - x) > kCell; }, 120);
      stage.release(key);
    }
  }
}

TEST_F(Corridor, KeepsWhoCrawlsThereBeforeItsWalls) {
  for (int way : {1, -1}) {
    Stage stage(PELK);
    global.powerup = BIG;
    Hero& hero = stage.play(300);
    stage.hold(global.abajo);
    stage.run(2);
    stage.wall(200, hero.top() - 11, 15, 1);
    const double wall = 296 + 32 * way;
    stage.wall(wall, Stage::kFloor - 80, 1, 5);
    stage.release(global.abajo);
    stage.hold(way > 0 ? global.derecha : global.izquierda);
    stage.run(200);
    EXPECT_LT((hero.x - (wall + 8)) * way, 0);
  }
}

// Nothing harms him there, and he has no run-up.
TEST_F(Corridor, LetsHimCreepOutBelowANarrowShaft) {
  for (const Dress& dress : kDresses) {
    if (dress.form == SMALL || dress.form == COSTUME) continue;  // they just walk on
    if (dress.form == GIANT) continue;                           // wider than a cell
    for (Theme theme : {Theme("ground"), Theme("underwater")})
      for (int key : {global.derecha, global.izquierda}) {
        start(dress.style, dress.form, theme);
        for (double x = 8; x < 2 * kStart; x += kCell)
          for (int row = 2; x != kStart - 8 && row < 6; ++row) put<Solid>(x, kFloor - row * kCell);
        hold(global.abajo);
        hold(key);
        run(120);
        EXPECT_GT(std::abs(hero().x - kStart), 2 * kCell) << dress.form << ", key " << key;
      }
  }
}

// In a corridor two cells high; on land he jumps, in water he strokes.
TEST_F(Corridor, LetsHimOverAStepUnderTheCeilingIfHeCrouches) {
  for (const Dress& dress : kDresses) {
    if (dress.form == SMALL || dress.form == COSTUME || dress.form == GIANT) continue;
    for (Theme theme : {Theme("ground"), Theme("underwater")})
      for (int way : {1, -1}) {
        start(dress.style, dress.form, theme);
        for (double x = 8; x < 2 * kStart; x += kCell) put<Solid>(x, kFloor - 3 * kCell);
        for (int side : {way, -2 * way}) put<Solid>(kStart - 8 + side * kCell, kFloor - kCell);
        const bool swims = theme == "underwater" && (dress.form == FROG || dress.form == PENGUIN);
        hold(swims ? global.arriba : global.abajo);
        hold(way > 0 ? global.derecha : global.izquierda);
        for (int jump = 0; jump < 4; ++jump) {
          hold(global.saltar);
          run(6);
          release(global.saltar);
          run(24);
        }
        EXPECT_GT((hero().x - kStart) * way, kCell) << dress.form << ", to " << way;
      }
  }
}

TEST_F(Corridor, LetsHimWalkOnWhoHasGrownIntoAGiantThere) {
  for (int cells : {1, 2}) {
    start(ORVO);
    for (int column = -4; column <= 8; ++column)
      put<Solid>(kStart - 8 + column * kCell, kFloor - (cells + 1) * kCell);
    global.powerup = GIANT;
    run(10);
    hold(global.derecha);
    run(120);
    EXPECT_GT(hero().x, kStart + 6 * kCell) << cells;
  }
}

// One cell high, over two of wall: only his head comes up to it.
TEST_F(Corridor, LetsHimSwimIntoAPassageUnderTheCeiling) {
  for (const Dress& dress : kDresses) {
    if (dress.form == GIANT || dress.form == FROG || dress.form == PENGUIN) continue;
    for (int way : {1, -1}) {
      start(dress.style, dress.form, "underwater");
      for (double x = 8; x < 2 * kStart; x += kCell) put<Solid>(x, kFloor - 4 * kCell);
      for (int row : {1, 2}) put<Solid>(kStart - 8 + 2 * way * kCell, kFloor - row * kCell);
      hold(way > 0 ? global.derecha : global.izquierda);
      for (int stroke = 0; stroke < 12; ++stroke) {
        tap(global.saltar);
        run(14);
      }
      EXPECT_GT((hero().x - kStart) * way, 3 * kCell) << dress.form << ", to " << way;
    }
  }
}

// Its mouth is one cell high, `row` cells over the floor and `over` cells under the ceiling.
TEST_F(Corridor, LetsHimIntoALowPassageHoweverHeComesUpToIt) {
  constexpr double kShore = 4, kThrow = -5.5;
  const struct {
    const char* how;
    Theme theme;
    int row, over;
  } cases[] = {{"jumps", "ground", 1, 3},
               {"jumps under a ceiling", "ground", 2, 0},
               {"leaves a pool", "beach", 3, 0},
               {"leaves an open pool", "beach", 3, 1},
               {"is thrown up", "sky", 3, 0}};
  for (const auto& [how, theme, row, over] : cases)
    for (const Dress& dress : kDresses) {
      if (dress.form == GIANT || dress.form == ACORN) continue;  // who clings to walls
      for (int way : {1, -1}) {
        start(dress.style, dress.form, theme);
        const double wall = kStart - 8 + way * kCell, mouth = kFloor - (row + 1) * kCell;
        for (int r = 0; r <= row + over + 1; ++r)
          if (r != row) put<Solid>(wall, kFloor - (r + 1) * kCell);
        for (int column : {-1, 0, 1, 2})
          put<Solid>(wall + column * way * kCell, mouth - (over + 1) * kCell);
        if (theme == "beach") make<Lava_water>(0, mouth + kCell + kShore);
        hold(way > 0 ? global.derecha : global.izquierda);
        if (theme == "beach") hold(global.arriba);  // as frogs swim
        for (int jump = 0; jump < 20; ++jump) {
          if (theme == "sky" && hero().state != Hero::AIRBORNE) {
            hero().state = Hero::AIRBORNE;
            hero().vspeed = kThrow;
          }
          if (theme != "sky") hold(global.saltar);
          run(8);
          release(global.saltar);
          run(8 + jump);
        }
        EXPECT_GT((hero().x - wall - 8) * way, 8) << how << ' ' << dress.form << ", to " << way;
      }
    }
}

// He lands before it, or has room to stand in it.
TEST_F(Corridor, KeepsHimUprightWhoJumpsAtAPassage) {
  const struct { int row, cells; } cases[] = {{0, 1}, {0, 2}, {1, 2}};
  for (const auto& [row, cells] : cases)
    for (const Dress& dress : kDresses) {
      if (dress.form == SMALL || dress.form == COSTUME || dress.form == GIANT) continue;
      for (int run_up = 10; run_up < 40; run_up += 2) {
        start(dress.style, dress.form);
        for (int column = 6; column < 12; ++column)
          for (int r : {row - 1, row + cells})
            put<Solid>(kStart - 8 + column * kCell, kFloor - (r + 1) * kCell);
        hold(global.derecha);
        hold(global.lanzar_agarrar);
        run(run_up);
        hold(global.saltar);
        run(4 + run_up % 3 * 2);
        release(global.saltar);
        for (int i = 0; i < 40; ++i) {
          run(1);
          EXPECT_FALSE(hero().isduck) << dress.form << ", " << cells << " high, jump " << run_up;
        }
      }
    }
}

// By a trampoline that stands in its mouth.
TEST_F(Corridor, LetsHimBeThrownOff) {
  constexpr double kMouth = kFloor - 4 * kCell;
  start(PELK, BIG);
  for (int row : {-1, 1, 2, 3}) put<Solid>(kStart + 8, kMouth + row * kCell);
  hold(global.derecha);
  hero().y = kMouth - kCell - 2;
  hero().state = Hero::AIRBORNE;
  hero().hspeed = -3;
  run(4);
  EXPECT_LT(hero().x, kStart - 8);
}

TEST_F(Corridor, PutsHimOutOfWhatALiftPressesIntoHim) {
  for (int form : {SMALL, BIG}) {
    start(PELK, form);
    const double deck = kFloor - kCell;
    make<Lava_lift>(kStart + kCell, deck);
    make<Bullezorb_base>(kStart - 2 * kCell, deck - 3 * kCell);
    make<Bullezorb_base>(kStart + 4 * kCell, kFloor - 3 * kCell);
    hero().y = deck - Hero::kHeight;
    for (Instance* blaster : world.all(kind<Bullezorb_base>)) blaster->alarm[0] = 0;  // silent
    run(300);
    const double height = hero().y;
    hold(global.saltar);
    run(12);
    release(global.saltar);
    EXPECT_LT(hero().y, height - 2 * kCell) << form;
  }
}

TEST_F(Corridor, LeavesTheGiantHisSpeedBothWays) {
  for (int key : {global.derecha, global.izquierda}) {
    start(ORVO, GIANT);
    for (double x = 0; x < 2 * kStart; x += kCell) put<Solid>(x, kFloor - 4 * kCell);
    hold(key);
    run(60);
    double speed = std::abs(hero().hspeed);
    hold(global.abajo);
    run();
    hold(global.saltar);
    run(3);
    release(global.abajo);
    run(20);
    EXPECT_GE(std::abs(hero().hspeed), speed - 0.1) << "gets up under the ceiling";
  }
}

TEST_F(Field, JumpsOverAStepIntoAPassageAsHighAsHeIs) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (int way : {1, -1}) {
      start(style, BIG);
      const double x = way > 0 ? kStart + 16 : kStart - 32;
      put<Solid>(x, kFloor - kCell);
      put<Solid>(x, kFloor - 9 * kCell).yscale = 6;
      hold(way > 0 ? global.derecha : global.izquierda);
      run(30);
      tap(global.saltar);
      run(40);
      EXPECT_GT((hero().x - kStart) * way, 20) << style << ' ' << way;
    }
}

}  // namespace
