#pragma once
#include "bosses/bossparent.h"

class Enemy_dead;

// The young boss: stands and hops, spits fire or throws hammers on wings, and pounds the ground.
// Each stomp sends him into his kettle, and so does a hero who keeps away.
class Vorgojr : public Kind<Vorgojr, Bossparent> {
 public:
  enum Timer { HOP = 0, ATTACK, BREATH, POUND, LEAP, WITHDRAW = 7, SPIT, AIM, START, THROW };
  enum Pound { NONE, RISES, DROPS, LANDED };

  void create() override;
  void alarm0() override;
  void alarm1() override;
  void alarm2() override;
  void alarm3() override;
  void alarm4() override;
  void alarm7() override;
  void alarm8() override;
  void alarm9() override;
  void alarm10() override;
  void alarm11() override;
  void step() override;
  void end_step() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;

  void apply_vertical_physics() override;
  void stomped(Instance& hitter) override;
  void die(Instance& hitter) override;

  Pound groundpount = NONE;
  int groundpount_wings = 0;  // frames that he still hovers over it
  int groundpount_cont = 0;   // and strikes what lies below
  int fire = 0;               // shots or throws of this attack
  bool fire_anim = false;     // is at it

 protected:
  Build build() const override;
  void drop_plans();  // all timers but the one that withdraws him

  // What Kavra's does in another way.
  virtual bool is_rooted() const { return !airborne(); }
  virtual bool hangs() const { return groundpount_wings > 0; }
  virtual void reach_top();  // of his great leap
  virtual void drop();
  virtual void land();
  virtual Fall air() const;
  virtual void spit();

 private:
  void withdraw_from_afar();
  void sink();
  void throw_one();
};

// He is beaten, in his kettle or out of it.
Enemy_dead& leave_young_corpse(Bossparent& boss, Instance& hitter);
