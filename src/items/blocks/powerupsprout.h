#pragma once
#include <optional>

#include "core/parents/blockparent.h"

// What a block holds, on its way out: items rise slowly, all else pops out. What the way on may
// need leaves on the other side where one is barred; where both are it waits. Who makes it sets the
// code and its picture.
class Powerupsprout : public Kind<Powerupsprout, Instance> {
 public:
  void create() override;
  void alarm0() override;  // starts
  void alarm1() override;  // has risen
  void alarm2() override;  // pops out
  void step() override;

  int s_sprout = -1;  // a content code
  bool downwards = false;
  bool wings = false;
  Ref<Blockparent> from;  // no wall to it

 protected:
  // How fast something leaves upwards: on land, and in water.
  struct Push {
    double land, water;
  };
  void pop_next();
  void pop(const Push& heavy, const Push& light);
  virtual bool is_slowed() const;  // by water or thin air

 private:
  struct Place {
    double x, y;
  };
  void rise();
  Box shape() const;  // about its place
  Place outside() const;
  Box body_at(const Place& place) const;
  const Instance* bar_in(const Box& area) const;
  std::optional<Place> find_room(double spare = 0) const;
  std::optional<Place> fit_in(double dx, double spare) const;
  std::optional<Place> choose_side(bool may_turn);
  bool is_shut_in() const;  // by what can be opened
  bool is_in_danger() const;
  Instance* let_out(const Place& place);
  void vanish();

  bool rises_ = false;
  double growth_ = 0;  // in a frame
};

// Out of a note block everything pops, and faster.
class Powerupsprout_note : public Kind<Powerupsprout_note, Powerupsprout> {
 public:
  void alarm0() override;
  void alarm2() override;

 protected:
  bool is_slowed() const override;
};

// Out of the block there. Only hanging down, from one that was struck from above, it would lead
// nobody up.
void grow_vine(double x, double y, bool downwards);
