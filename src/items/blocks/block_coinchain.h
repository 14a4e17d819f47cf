#pragma once
#include "core/parents/blockparent.h"

// Once hit, it lets out a chain of coins.
class Block_coinchain : public Kind<Block_coinchain, Blockparent> {
 public:
  void create() override;
  void removed() override;
  void alarm1() override;

 private:
  Ref<Solid> cell_;
};

// A snake that leaves a coin in each cell it crosses. The player steers it with the arrow keys.
class Coinchain : public Kind<Coinchain, Instance> {
 public:
  void create() override;
  void alarm0() override;  // in the middle of a cell
  void alarm1() override;  // comes to the front
  void alarm2() override { remove(*this); }
  void end_step() override;
  void outside_room() override { remove(*this); }
  static void contacts(Contacts<Coinchain> on);

  int nextdir = 90;  // degrees: 0 right, 90 up

 private:
  void touch_slope(Instance&) { remove(*this); }
};
