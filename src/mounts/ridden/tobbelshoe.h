#pragma once
#include "mounts/ridden/getshoe.h"
#include "mounts/ridden/seat.h"

// The teacup on a spring that the hero hops about in.
class Tobbelshoe : public Kind<Tobbelshoe, Instance, Seat> {
 public:
  enum Timer { BOB, POUND_ENDS = 3 };

  void create() override;
  void alarm0() override;  // it bobs while he walks
  void alarm3() override { gran_golpe = golpe_count = false; }
  void draw(Canvas& canvas) override;

  void dismount() override;   // it lies there, empty
  void knock_off() override;  // it flies away
  Sprite at_door() const override;

  Sprite m_sprite;  // the rider
  double m_subimagen = 0;
  bool golpe_count = false;  // his pound of the ground has struck

 protected:
  Ride ride() const override { return SHOE; }
  void carry(Hero& hero) override;
  void carry_figure(Instance& figure) override;

  // What differs by shoe, and in the shell.
  virtual int bota() const { return PLAIN_SHOE; }
  virtual void choose_pose(const Hero& hero);
  virtual void meet_ground(Hero&) {}
  virtual void sound_steps() {}
  virtual Physicsparent& leave_behind();
  virtual ShoeLook look() const { return shoe_look(bota()); }
  struct Drawn {
    double aside = 0;      // px backwards
    double shake = 0;      // of it alone, to the right
    bool rider = true;     // he is seen
    bool enlarges = true;  // the big picture is for the giant
  };
  virtual Drawn drawn() const { return {}; }

  void show_rider(Sprite pose, double frame) { m_sprite = pose, m_subimagen = frame; }
  double fan_frame(const Hero& hero, bool falls) const;
  bool is_in_updraft() const;
  bool has_landed(const Hero& hero) const;
  bool strikes();  // once a pound

 private:
  bool moves() const;

  int offsetnext_ = 0;
  int stateprev_ = 0;  // the hero's in the last frame
};

// On its spikes he pounds the ground.
class Tobbelshoe2 : public Kind<Tobbelshoe2, Tobbelshoe> {
 protected:
  int bota() const override { return SPIKED_SHOE; }
  void meet_ground(Hero& hero) override;
  void sound_steps() override;
};

// The dust that this throws to both sides runs down whatever is soft.
class Smoke_shoe : public Kind<Smoke_shoe, Instance> {
 public:
  void create() override;
  void step() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Smoke_shoe> on);

  int direct = 1;

 private:
  void touch_enemy(Enemyparent& enemy);
  void touch_soft(Physicsparent& thing);
};
