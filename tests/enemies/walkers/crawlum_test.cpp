#include "enemies/walkers/crawlum.h"

#include "core/parents/score.h"
#include "core/remains/enemy_dead.h"
#include "enemies/walkers/shell_held.h"
#include "tests/hero/field.h"

namespace {

class Crawlums : public Field {
 protected:
  static constexpr double kX = 560, kY = kFloor - 16;
  std::vector<Instance*> segments() { return world.all(::kind<Crawlum_body>); }
};

TEST_F(Crawlums, DragTheirBodyAlongTheirWay) {
  auto& head = make<Crawlum>(kX, kY);
  ASSERT_EQ(segments().size(), 4U);
  run(80);
  for (std::size_t i = 0; i < 4; ++i) EXPECT_NEAR(segments()[i]->x, head.x + 8 * (i + 1.0), 1) << i;
  remove(*segments()[1]);
  run(30);
  EXPECT_EQ(segments().size(), 3U);
  EXPECT_FALSE(head.gone());
}

TEST_F(Crawlums, OnWingsTakeTheirBodyOverAWall) {
  put<Solid>(200, kFloor - kCell).xscale = 4;
  auto& head = make<Crawlum>(318, kFloor - kCell);
  head.wings = true;
  run(200);
  ASSERT_NEAR(head.x, 220, 4);
  for (const Instance* segment : segments()) EXPECT_NEAR(segment->bottom(), kFloor - kCell, 1);
}

TEST_F(Crawlums, AreAngryAfterAStompOnAnyPart) {
  for (bool wings : {false, true}) {
    SCOPED_TRACE(wings);
    auto& head = make<Crawlum>(kX, kY);
    head.wings = wings;
    run(60);
    const int points = global.score;
    static_cast<Crawlum_body&>(*segments()[3]).stomped(hero());
    EXPECT_EQ(global.score, points + 200);
    const double place = head.x;
    run(59);
    EXPECT_EQ(head.x, place) << "stunned";
    run(60);
    EXPECT_EQ(std::abs(head.hspeed), 1);
    head.stomped(hero());
    EXPECT_EQ(global.score, points + 200) << "no more for that";
    remove(head);
  }
}

TEST_F(Crawlums, DieAsAWhole) {
  auto& head = make<Crawlum>(kX, kY);
  run(10);
  static_cast<Crawlum_body&>(*segments()[2]).die(hero());
  EXPECT_TRUE(head.gone());
  EXPECT_TRUE(segments().empty());
  int corpses = 0;
  for (int i = 0; i < 15; ++i) {
    corpses = std::max(corpses, count<Enemy_dead>());
    run(1);
  }
  EXPECT_EQ(corpses, 5);
}

TEST_F(Crawlums, PayForTheHeadAloneWhereNobodySeesThem) {
  auto& head = make<Crawlum>(world.view().right + 100, kY);
  head.hspeed = 0.5;
  run(80);
  auto& shell = make<Shell_held>(head.x - 60, kY);
  shell.sprite = spr<"spr_shell">;
  shell.hspeed = 2.5;
  const int points = global.score;
  run(40);
  EXPECT_FALSE(exists<Crawlum>());
  EXPECT_EQ(global.score, points + 200);
}

TEST_F(Crawlums, TurnFromEachOthersHeadsOnly) {
  auto& left = make<Crawlum>(kX, kY);
  auto& right = make<Crawlum>(kX + 60, kY);
  left.direct = 1;
  run(120);
  EXPECT_LT(left.hspeed, 0);
  EXPECT_GT(right.hspeed, 0);
}

}  // namespace
