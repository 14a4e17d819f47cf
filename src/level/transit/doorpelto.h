#pragma once
#include "level/transit/passenger.h"

// The hero in a doorway.
class In_doorway : public Passenger {
 protected:
  Seat seat() const override;
  void pose(Sprite free, Sprite carrying, double shown);
};

// While the door opens; it is the door that removes him.
class Doorpelto : public Kind<Doorpelto, Instance, In_doorway> {
 public:
  void create() override;
  void end_step() override;
};

// Before the one that he comes out of. Becomes him after a moment.
class Doorpelto_exit : public Kind<Doorpelto_exit, Instance, In_doorway> {
 public:
  void create() override;
  void alarm0() override;
  void end_step() override;
};
