#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;

// The hero in a block of ice. It breaks, and he comes out of it with a hit.
class Frozenpelto : public Kind<Frozenpelto, Instance> {
 public:
  enum Timer { SHAKE, BREAK };

  void create() override;
  void alarm0() override;  // shakes
  void alarm1() override;  // breaks
  void step() override;
  void draw(Canvas& canvas) override;

  // How he looks in it, with what he wears, each by its place from the block's own.
  struct Piece {
    Sprite sprite;
    double frame = 0, x = 0, y = 0;
  };
  Piece cap, body, worn;
  double rotacion = 0;
  int direct = 1;
  bool helmet = false;

 private:
  bool leans = false;  // to the right, while it shakes
};

// He is gone until the ice breaks. Nothing happens to him who flickers or has star power.
void freeze_hero(Hero& hero);
