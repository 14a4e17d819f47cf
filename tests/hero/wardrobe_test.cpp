#include <map>
#include <set>

#include "hero/poses.h"
#include "tests/hero/field.h"

namespace {

using Pose = Sprite (*)();

constexpr Pose kPoses[] = {peltoidle,
                           peltowalk,
                           peltojump,
                           peltodrop,
                           peltorun,
                           peltorunjump,
                           peltoskid,
                           peltoslide,
                           peltoclimb,
                           peltoduck,
                           peltoup,
                           peltowarp,
                           peltokick,
                           peltoshoot,
                           peltogoal,
                           peltodead,
                           peltohold,
                           peltoduckhold,
                           peltouphold,
                           peltojumphold,
                           peltojumpstar,
                           peltoswim,
                           peltoswimhold,
                           peltoswim_idle,
                           peltoswim2,
                           peltoswim3,
                           peltoswim_hold_idle,
                           pelto_cap_fly,
                           pelto_cap_fly_acender,
                           pelto_cap_fly_decender,
                           pelto_cap_fly_acender_decender,
                           peltoride,
                           pelto_drovi_atack,
                           pelto_drovi_crouch,
                           pelto_drovi_goal,
                           pelto_shoe,
                           pelto_shoe_fall,
                           pelto_ossel,
                           pelto_ossel_jump,
                           peltoshoot_ossel,
                           pelto_ossel_goal};

constexpr int kForms[] = {SMALL, BIG,    FIRE, SUPERBALL, GIANT,     HEN,   COSTUME, LEAF,
                          FROG,  HAMMER, CAPE, BALLOON,   PROPELLER, ACORN, PENGUIN};

class Wardrobe : public Field {
 protected:
  static void wear(Style style, int form, int character = PELTO) {
    global.apariencia = style;
    global.powerup = form;
    global.jugador = character;
  }
};

// The pixels of its first frames.
std::string look(Sprite sprite) {
  constexpr int kFrames = 4, kSize = 96;
  Canvas frames(kFrames * kSize, kSize);
  frames.clear();
  for (int i = 0; i < kFrames; ++i) frames.sprite(sprite, i, (i + 0.5) * kSize, kSize / 3.0);
  return {reinterpret_cast<const char*>(frames.pixels()),
          sizeof(std::uint32_t) * kFrames * kSize * kSize};
}

TEST_F(Wardrobe, HoldsARealPictureForEveryPose) {
  std::set<std::string> shown, missing;
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (int form : kForms)
      for (int character : {PELTO, BRASK, QUIB, LIRRA}) {
        wear(style, form, character);
        std::vector<Sprite> sprites;
        for (Pose pose : kPoses) sprites.push_back(pose());
        for (int aim : {1, 2, 3})
          sprites.insert(sprites.end(),
                         {kest_arrow_walk(aim), kest_arrow_swim(aim), kest_arrow_jump(aim)});
        for (Sprite sprite : sprites)
          if (sprite) (sprite.picture().drawn ? shown : missing).insert(sprite.name());
      }
  EXPECT_THAT(missing, testing::IsEmpty());
  EXPECT_GT(shown.size(), 1000u);

  std::map<std::string, std::string> looks;
  for (const std::string& name : shown) {
    const auto [alike, is_new] = looks.emplace(look(sprite_named(name)), name);
    EXPECT_TRUE(is_new) << name << " looks like " << alike->second;
  }
}

// What the rules count on, by the frames they choose or wait for.
TEST_F(Wardrobe, HasTheFramesThatTheRulesChoose) {
  struct {
    Pose pose;
    Style style;
    int form;
    int least, most;
  } cases[] = {
      {peltoswim, ORVO, BIG, 5, 5},  // a stroke ends with its pictures
      {peltoswim, ORVO, COSTUME, 3, 3},
      {peltoswim, TESK, BIG, 3, 3},
      {peltoswim, PELK, BIG, 3, 3},
      {peltowalk, TESK, FROG, 4, 4},  // a hop
      {peltoclimb, PELK, BIG, 3, 3},
      {peltowarp, PELK, BIG, 2, 9},
      {peltoshoot, ORVO, FIRE, 2, 2},
      {peltoshoot, TESK, HAMMER, 2, 2},
      {peltoshoot, PELK, FIRE, 2, 2},
      {peltohold, ORVO, COSTUME, 2, 9},
      {peltohold, TESK, BIG, 3, 9},
      {peltohold, PELK, BIG, 2, 9},
      {peltojump, TESK, LEAF, 4, 4},  // the fan
      {peltorunjump, TESK, LEAF, 4, 4},
      {peltojumphold, TESK, LEAF, 4, 4},
      {peltoduck, TESK, LEAF, 4, 4},
      {pelto_shoe_fall, TESK, LEAF, 4, 4},
      {pelto_ossel_jump, TESK, LEAF, 4, 4},
      {pelto_shoe, ORVO, BIG, 2, 2},
      {pelto_ossel, PELK, BIG, 2, 2},
      {pelto_cap_fly, PELK, CAPE, 3, 3},  // the last is held
      {pelto_cap_fly_decender, PELK, CAPE, 3, 3},
      {peltogoal, PELK, BIG, 3, 3},  // bare, with a shell, with a spiny one
      {pelto_ossel_goal, PELK, BIG, 3, 3},
  };
  for (const auto& c : cases) {
    wear(c.style, c.form);
    Sprite sprite = c.pose();
    ASSERT_TRUE(sprite);
    EXPECT_GE(sprite.frames(), c.least) << sprite.name();
    EXPECT_LE(sprite.frames(), c.most) << sprite.name();
  }
  EXPECT_EQ(spr<"spr_ORVO_kest_arrow_idle">.frames(), 3);
}

// Whatever he wears and does, his feet are 32 px below his origin, in the picture's middle.
TEST_F(Wardrobe, StandsOnTheGround) {
  for (Style style : {ORVO, TESK, PELK})
    for (int form : kForms)
      for (Pose pose : kPoses) {
        wear(style, form);
        Sprite sprite = pose();
        if (!sprite) continue;
        EXPECT_EQ(sprite.height() - sprite.yorigin(), Hero::kHeight) << sprite.name();
        EXPECT_EQ(sprite.width(), 2 * sprite.xorigin()) << sprite.name();
      }
}

}  // namespace
