#pragma once
#include "core/parents/blockparent.h"

// The blocks that give something when they are hit.

// One coin, or what it holds. A brick that holds something is one of these, dressed as a brick.
class Block : public Kind<Block, Blockparent> {
 public:
  void create() override;
  void alarm1() override;
  void release_contents() override;

  int sprout = -1;          // a content code; -1 a coin
  bool progresivo = false;  // gives a small hero dough in its place
  bool wings = false;       // what comes out is winged
};

// A coin with each bump, for a while.
class Block_multicoin : public Kind<Block_multicoin, Blockparent> {
 public:
  void create() override;
  void alarm1() override;
  void alarm4() override { cointime = 2; }
  void release_contents() override;

  int cointime = 0;  // 1 while the time runs, 2 after it
};
