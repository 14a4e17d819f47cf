#pragma once
#include "core/parents/enemyparent.h"
#include "core/words/roles.h"

// A plumb bob that hangs still until the hero is near. Then it slams down, or to one side, breaks
// what it hits, rests and goes back to its place.
class Granth : public Kind<Granth, Enemyparent>, public Dropping {
 public:
  void create() override;
  void alarm0() override;  // it has rested
  void alarm1() override;  // splashes
  void alarm10() override {}
  void begin_step() override {}  // nothing crushes it
  void step() override;
  void end_step() override;  // watches
  static void contacts(Contacts<Granth> on);

  void die(Instance& hitter) override;
  void apply_vertical_physics() override;
  void touch_block(Blockparent&) override {}

  bool drops() const override { return ready_ == STRIKES && direct_t == FALLS; }
  void land() override;

  enum Way { FALLS = 1, SLIDES_LEFT, SLIDES_RIGHT };
  int direct_t = FALLS;

 private:
  bool falls() const { return direct_t != SLIDES_LEFT && direct_t != SLIDES_RIGHT; }
  int way() const { return direct_t == SLIDES_LEFT ? -1 : 1; }  // of one that slides
  bool is_near(const Hero& hero) const;
  bool is_seen(const Hero& hero) const;  // he is not near yet, but soon
  bool is_in_line(const Hero& hero, double reach) const;
  bool is_stopped(double side) const;  // by a wall right beside it

  void set_off();
  void strike();
  void go_back();
  void hit();
  void break_blocks();
  void strike_block(Blockparent& block) const;
  void meet_liquid();
  void touch_enemy(Enemyparent& enemy);

  enum { WAITS, STRIKES, RESTS, RETURNS } ready_ = WAITS;
  double rest_x_ = 0, rest_y_ = 0;
  int breaks_on_ = 0;  // for so many frames
  bool is_wet_ = false;
};
