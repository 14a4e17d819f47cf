#include <random>

#include "items/blocks/block.h"
#include "items/blocks/flipblock.h"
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

// One cell high: he slides in, and once he has stopped he gets on by hopping.
TEST_F(Field, SlidesIntoALowTunnelAndHopsOn) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (int way : {1, -1}) {
      SCOPED_TRACE(testing::Message() << style << ' ' << way);
      start(style, BIG);
      for (int column = 7; column < 20; ++column)
        put<Solid>(kStart - 8 + way * column * kCell, kFloor - 2 * kCell);
      hold(global.lanzar_agarrar);
      hold(way > 0 ? global.derecha : global.izquierda);
      run_until([&] { return (hero().x - kStart) * way > 5 * kCell; });
      hold(global.abajo);
      run(90);
      release(global.abajo);
      const double stopped = hero().x;
      run(30);
      EXPECT_EQ(hero().x, stopped);
      EXPECT_GT((stopped - kStart) * way, 7 * kCell);
      for (int hop = 0; hop < 10; ++hop) {
        tap(global.saltar);
        run(10);
      }
      EXPECT_GT((hero().x - stopped) * way, kCell / 2);
    }
}

TEST_F(Field, JumpsOverAStepIntoAPassageAsHighAsHeIs) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (Form form : {SMALL, BIG})
      for (int way : {1, -1}) {
        SCOPED_TRACE(testing::Message() << style << ' ' << form << ' ' << way);
        start(style, form);
        const double x = way > 0 ? kStart + 16 : kStart - 32;
        put<Solid>(x, kFloor - kCell);
        put<Solid>(x, kFloor - (form == SMALL ? 8 : 9) * kCell).yscale = 6;
        hold(way > 0 ? global.derecha : global.izquierda);
        run(30);
        hold(global.saltar);
        run(10);
        release(global.saltar);
        run(60);
        EXPECT_GT((hero().x - kStart) * way, 20);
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

}  // namespace
