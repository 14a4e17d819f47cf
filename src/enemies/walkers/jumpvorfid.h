#pragma once
#include "core/parents/enemyparent.h"

// Pincers on a floor, a ceiling or a wall. In Pelk they hop, with wings they hover elsewhere.
class Jumpvorfid : public Kind<Jumpvorfid, Enemyparent> {
 public:
  void create() override;
  void removed() override;  // its wings fall
  void alarm0() override;   // hops, in Pelk
  void alarm1() override;   // rises on its wings, in the other styles
  void alarm2() override { cankill = true; }
  void alarm10() override;
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;
  void apply_vertical_physics() override;

  enum Attachment { STANDS, HANGS, ON_LEFT_WALL, ON_RIGHT_WALL };
  void attach(int to);   // sets `inup`, and the shape that goes with it
  bool cankill = false;  // falls off when its ceiling or wall is gone

 private:
  // Of a flight; it grows slowly while it hovers.
  static constexpr double kWaits = 0, kRises = 1, kHovers = 2, kTires = 7, kFalls = 10;

  bool has_lost_hold() const;
  void hover();
  void sway_down();

  double jump_plant = kWaits;
  double b_start = 0;  // the height about which it hovers
  double wings_anim = 0;
};

// What the plants wear on both sides, and the corpse of those that bite.
void draw_plant_wings(Canvas& canvas, const Instance& plant, double frame);
void leave_biting_corpse(const Enemyparent& plant, const Instance& hitter);
