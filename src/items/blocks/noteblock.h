#pragma once
#include "core/parents/blockparent.h"

// A cushion on coils: it dips under whoever lands on it and throws him up. What it holds leaves
// above when it is hit, and below when something lands on it.
class Noteblock : public Kind<Noteblock, Blockparent> {
 public:
  void create() override;
  void alarm0() override;                    // turns back, where its place has not turned it
  void alarm1() override;                    // is back
  void alarm3() override;                    // turns back up
  void alarm4() override { ready = false; }  // may move again
  void step() override;
  static void contacts(Contacts<Noteblock> on) { on.ignore<Pelto>(); }

  void release_contents() override { release(false); }
  void bump_up() override { bump_by_head(); }
  bool strikes(const Instance& thing) const override;

  int sprout = 0;  // a content code; NO_CONTENT none
  bool wings = false;

 protected:
  struct Give {
    double dip;  // px
    int strip;   // rows over its top that belong to it
  };
  virtual Give give() const { return {8, 3}; }
  virtual void sound(const Instance& lander);
  virtual void spring_back() {}  // after the bounce

 private:
  void turn_at_its_ends();
  void meet_hero();
  void launch_riders();
  void throw_up(Hero& hero);
  void release(bool below);

  bool owes_bounce = false;           // to the hero who landed on it
  bool rises = false, falls = false;  // on its way back from a dip, or from a hit
};

// Plays a note for each: the lander chooses the instrument, its height the pitch.
class Musicblock : public Kind<Musicblock, Noteblock> {
 public:
  void create() override;

 protected:
  Give give() const override { return {12, 2}; }
  void sound(const Instance& lander) override;
};

// A cracked biscuit on a coil: it bears one bounce.
class Noteblock_s : public Kind<Noteblock_s, Noteblock> {
 public:
  void create() override;

 protected:
  Give give() const override { return {12, 2}; }
  void spring_back() override;
};
