#pragma once
#include "items/blocks/rockparent.h"

class Block_rock : public Kind<Block_rock, Rockparent> {
 public:
  void create() override;
};

class Block_ice : public Kind<Block_ice, Rockparent> {
 public:
  void create() override;
};
