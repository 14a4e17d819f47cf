#pragma once
#include <array>

#include "core/words/roles.h"
#include "engine/sound/sound.h"
#include "mounts/ridden/vehicle.h"

// A goose with a saddle, whose face tells how it fares. Left alone it sinks slowly and
// hops about on the ground. It bounces off walls and its like, and spikes stun it.
class Clown : public Kind<Clown, Physicsparent, Vehicle>, public Gate {
 public:
  enum Timer { FACE, UNLOCK, STEERS, PROUD_ENDS = 4 };
  enum Face { CALM, BLINKING, ANGRY, HURT, PROUD };

  void create() override;
  void alarm0() override;  // it blinks
  void alarm1() override { inpelto = EMPTY; }
  void alarm2() override;  // can be steered again
  void alarm4() override { show(CALM); }
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Clown> on);

  void die(Instance& hitter) override;
  void wobble() override { rot = true; }
  void be_pushed();  // by a sideways spring
  void collide_walls() override;
  void apply_vertical_physics() override;

  bool enablecontrol = true;
  bool rot = false;     // rocks
  double rotacion = 0;  // degrees
  double x_scale = 1, y_scale = 1;

 protected:
  using Faces = std::array<std::array<Sprite, 4>, 5>;  // by style
  virtual const Faces& faces() const;
  virtual void use_key();  // that of his attacks
  void show(Face face);
  Face face() const { return face_; }

  const Flight& flight() const override;
  void fly(Hero& hero) override;
  void hover() override;
  void drift() override;
  void greet() override;
  bool is_slow(const Hero& hero) const override;
  bool has_body() const override { return true; }

 private:
  void touch_goose(Instance& other);
  void meet_spikes();
  void rest_on_rising_lift();
  void touch_boss(Instance& boss);
  void rock();

  Face face_ = CALM;
  Voice engine_;
  enum Phase { DOWN, UP, BACK } up_ = DOWN;
};
