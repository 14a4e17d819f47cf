#pragma once
#include "core/parents/physicssolid.h"
#include "core/parents/piled.h"
#include "core/words/frame_names.h"
#include "hazards/recoil.h"

// Fires a ball along its barrel in a steady beat. It is held by a floor, a ceiling or a wall; when
// that is gone it turns and drops to the floor.
class Cannon : public Kind<Cannon, Physicssolid, Piled<Cannon, Physicssolid>> {
 public:
  void create() override;
  void alarm0() override;  // fires
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;

  // What holds it; also the order of the wheels in its picture.
  using Mount = frames::CannonMount;
  using enum frames::CannonMount;
  void aim(int degrees, Mount mount);
  int direct = 0;  // degrees: a multiple of 45

 protected:
  virtual Sprite look() const;
  virtual Sprite flash() const;
  virtual int wreck() const;
  struct Shot {
    KindId ball;
    double speed, slow_speed;
  };
  virtual Shot shot() const;

 private:
  void remount_on_floor();  // once its ceiling or wall is gone

  Mount mount_ = FLOOR;
  Recoil recoil_;
};
Sprite cannon_sprite();

// Its balls are faster.
class Cannon_red : public Kind<Cannon_red, Cannon> {
 protected:
  Sprite look() const override;
  Sprite flash() const override;
  int wreck() const override;
  Shot shot() const override;
};
Sprite red_cannon_sprite();
