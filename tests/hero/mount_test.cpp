#include "tests/hero/field.h"
#include "tests/stand_ins.h"

namespace {

class Mounts : public Field {
 protected:
  void ride(int mount) {
    dinosaur_ = mount == DINOSAUR ? &make<Drovi2>(0, 0) : nullptr;
    shoe_ = mount == SHOE ? &make<Tobbelshoe>(0, 0) : nullptr;
    global.drovi = mount;
    hero().holding = Pelto::RIDING;
  }
  int left() const { return dinosaur_ ? dinosaur_->left : shoe_->left; }
  int lost() const { return dinosaur_ ? dinosaur_->lost : shoe_->lost; }

 private:
  Drovi2* dinosaur_ = nullptr;
  Tobbelshoe* shoe_ = nullptr;
};

TEST_F(Mounts, AreLeftByTheSpinKey) {
  struct {
    Style style;
    Theme theme;
    int form, mount;
    double height, vspeed, hspeed;
    bool spins;
  } cases[] = {
      {PELK, "ground", SMALL, DINOSAUR, 0, -3.3 + 0.1, -1.2, true},
      {PELK, "ground", SMALL, SHOE, 0, -3.3 + 0.1, 0, true},
      {PELK, "ground", SMALL, DINOSAUR, 90, -3.95 + 0.1, 0, false},
      {TESK, "ground", SMALL, SHOE, 0, -3.95 + 0.1, 0, false},
      {ORVO, "ground", SMALL, SHOE, 90, -3.95 + 0.1, 0, false},
      {PELK, "underwater", SMALL, DINOSAUR, 0, -1, 0, false},
      {TESK, "underwater", FROG, DINOSAUR, 0, -1, 0, false},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.style << " " << c.theme.name() << " " << c.height);
    start(c.style, c.form, c.theme);
    hero().y -= c.height;
    if (c.height > 0) run(8);
    ride(c.mount);
    tap(global.saltar_spin);
    EXPECT_EQ(left(), 1);
    EXPECT_EQ(global.drovi, 0);
    EXPECT_EQ(hero().holding, Pelto::FREE);
    EXPECT_EQ(hero().stompstyle, c.spins);
    EXPECT_NEAR(hero().vspeed, c.vspeed, 0.001);
    EXPECT_NEAR(hero().hspeed, c.hspeed, 0.001);
  }
}

TEST_F(Mounts, AreAllThatAHitCosts) {
  for (int mount : {DINOSAUR, SHOE}) {
    start(PELK, BIG);
    ride(mount);
    hero().helmet = true;
    hero().take_hit();
    EXPECT_EQ(lost(), 1);
    EXPECT_EQ(global.drovi, 0);
    EXPECT_EQ(global.powerup, BIG);
    EXPECT_TRUE(hero().helmet);
    EXPECT_EQ(hero().invincible, Pelto::FLICKERING);
    EXPECT_EQ(hero().vspeed, mount == DINOSAUR ? -3.5 : 0);
  }
}

}  // namespace
