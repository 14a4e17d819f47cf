#include "bosses/bossparent.h"
#include "bosses/vorgojr_shell.h"
#include "hero/pelto.h"
#include "hero/shots/drovifire.h"
#include "hero/shots/fireball.h"
#include "items/pickups/key.h"
#include "level/gadgets/icicle.h"
#include "tests/stage.h"

// Whoever bears several hits shows each of them, and a boss never takes his key along.

class KAVRA_thudda;

namespace {

const KindId kBosses[] = {kind<ORVO_vorgo>,  kind<TESK_vorgo>,  kind<PELK_vorgo>,
                          kind<KAVRA_vorgo>, kind<Vorgojr>,     kind<KAVRA_vorgojr>,
                          kind<Thudda>,      kind<KAVRA_thudda>};

int drawn_parts(Instance& thing) {
  int parts = 0;
  Canvas canvas(1, 1);
  canvas.witness = [&parts](Sprite, double, double, double, const Look&) { ++parts; };
  thing.draw(canvas);
  return parts;
}

TEST(Bosses, FlashWhenAShotHurtsThem) {
  constexpr int kPatience = 600;  // frames until it can be hurt
  constexpr int kOver = 20;
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (KindId kind : kBosses) {
      Stage stage(style);
      stage.play();
      auto& boss = static_cast<Bossparent&>(*world.make(kind, 240, Stage::kFloor - 60));
      const int bears = boss.firehitpoints;
      int calm = 0;
      for (int frame = 0; frame < kPatience && boss.firehitpoints == bears; ++frame) {
        calm = drawn_parts(boss);
        make<Fireball>(boss.x, boss.y);
        stage.run(1);
      }
      ASSERT_LT(boss.firehitpoints, bears) << kind_name(kind);
      EXPECT_GT(drawn_parts(boss), calm) << kind_name(kind);
      stage.run(kOver);
      EXPECT_EQ(drawn_parts(boss), calm) << kind_name(kind) << " flashes on";
    }
}

// An anteater's flame, then an icicle; each of them once.
TEST(Bosses, AreWornDownByFlamesAndIcicles) {
  constexpr int kBears = 100, kWatched = 4;
  for (KindId kind : kBosses) {
    Stage stage(PELK);
    stage.play();
    auto& boss = static_cast<Bossparent&>(*world.make(kind, 240, Stage::kFloor - 16));
    stage.run(2);
    boss.firehitpoints = kBears;
    boss.ready = false;
    const Ref<> flame = stage.place<Drovifire>(boss.x, boss.y);
    stage.run(kWatched);
    EXPECT_EQ(boss.firehitpoints, kBears - 1) << kind_name(kind);
    EXPECT_FALSE(flame) << kind_name(kind);
    stage.place<Icicle>(boss.x, boss.y).vspeed = 1;
    stage.run(kWatched);
    EXPECT_EQ(boss.firehitpoints, kBears - 6) << kind_name(kind);
  }
}

// He is thrown back each time: up from a thrust, and off from a dash.
TEST(Bosses, AreStruckByTheCostumesThrustAndDash) {
  for (bool dashes : {false, true}) {
    Stage stage(ORVO);
    global.powerup = COSTUME;
    Hero& hero = stage.play(200);
    if (dashes) {
      stage.hold(global.lanzar_agarrar);
      stage.run(3);
      stage.hold(global.abajo);
      stage.run(60);
    }
    auto& boss = static_cast<Bossparent&>(
        *world.make(kind<ORVO_vorgo>, hero.x + (dashes ? 80 : 0), Stage::kFloor - 16));
    const int bears = boss.firehitpoints;
    if (dashes) {
      stage.release(global.abajo);
    } else {
      hero.y = boss.top() - Hero::kHeight - 100;
      stage.run(8);
      stage.tap(global.abajo);
    }
    stage.run_until([&] { return boss.firehitpoints < bears; }, 100);
    EXPECT_LT(dashes ? hero.hspeed : hero.vspeed, -1) << dashes;
    stage.run(3);
    EXPECT_EQ(boss.firehitpoints, bears - 5) << dashes;
    EXPECT_EQ(global.powerup, COSTUME) << dashes;
  }
}

// Without it a locked door stays shut. Where there is a sea they fall through its ground, too.
TEST(Bosses, LeaveTheirKeyWhenTheyFallOutOfTheLevel) {
  constexpr Theme kThemes[] = {"ground", "beach", "forest"};
  std::vector<KindId> all(std::begin(kBosses), std::end(kBosses));
  all.push_back(kind<Vorgojr_shell>);
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (const Theme theme : kThemes)
      for (KindId kind : all) {
        SCOPED_TRACE(testing::Message() << kind_name(kind) << " in " << theme.name() << style);
        Stage stage(style, theme);
        stage.play();
        const Ref<Bossparent> boss =
            static_cast<Bossparent&>(*world.make(kind, 240, world.room_height + 80));
        boss->key = true;
        stage.run(5);
        EXPECT_FALSE(boss);
        EXPECT_EQ(count<Key_appear>(), 1);
      }
}

}  // namespace
