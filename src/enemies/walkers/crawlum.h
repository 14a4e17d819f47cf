#pragma once
#include <array>

#include "core/parents/enemyparent.h"

class Crawlum_body;
struct Crawlum_place {
  double x, y;
};

// A train on fire: its engine goes ahead, four trucks follow along its path. A stomp costs it
// the cap of its chimney and its temper; from then on it chases the hero. What kills any part kills
// it all.
class Crawlum : public Kind<Crawlum, Enemyparent> {
 public:
  void create() override;
  void removed() override;
  void alarm0() override;   // turns to the hero
  void alarm2() override;   // Kavra: steams
  void alarm10() override;  // sets off
  void begin_step() override;
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;
  void separate() override;
  void collide_walls() override;
  void turn_at_ledge() override;

  void be_angry();  // from the start

 private:
  enum { CALM, STUNNED, ANGRY } state = CALM;
  static constexpr int kSegments = 4, kRemembered = 64;

  void drag_segments();
  void show_mood();
  void animate(double speed);
  void hang_on_parachute();
  template <class Do>
  void each_segment(Do act) const;

  std::array<Ref<Crawlum_body>, kSegments> mybody;
  std::array<Crawlum_place, kRemembered + 1> past{};  // where it was, the newest first
  int closeness = 16;                                 // so many of these lie between two segments
  double wings_anim = 0;
};

class Crawlum_body : public Kind<Crawlum_body, Enemyparent> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;
  void touch_block(Blockparent& block) override;

  void follow(const Crawlum_place& place);  // to where the head was

  Ref<Crawlum> parent;
  Ref<Enemyparent> prevsegment;  // the part ahead of it
};
