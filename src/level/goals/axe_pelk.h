#pragma once
#include <array>

#include "core/words/solids.h"

class Castle_floor;
class Enemyparent;
class Hero;

// The end of a castle: shears that cut the bridge before them, and with it falls whoever stands
// there. They build the bridge and the castle behind them, too.
class Axe_pelk : public Kind<Axe_pelk, Instance> {
 public:
  enum Timer { BRIDGE_FALLS, FIGURE_FALLS = 2, LEVEL_ENDS };
  enum Swing { WAITS, SWINGS, HAS_STRUCK };
  static constexpr int kPieces = 14;  // of the bridge
  // In a narrow level there are fewer: it ends at the first ground. `nearest` is the place of the
  // one beside the last.
  static int pieces(double nearest);

  void create() override;
  void removed() override;
  void alarm0() override;
  void alarm2() override;
  void alarm3() override;
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Axe_pelk> on);

  void collapse_enemies();  // all stand still, until they fall
  void hear_jingle();       // the level lasts until it is over

  Swing caer = WAITS;
  bool cadena = false;  // the chain is cut

 private:
  void touch_hero(Hero& hero);
  void strike();

  Ref<Solid> support_;
  std::array<Ref<Castle_floor>, kPieces> floor_;
  Ref<Castle> castle_;
};

class Castle_floor : public Kind<Castle_floor, Solid> {
 public:
  enum Timer { FALLS };

  void create() override;
  void alarm0() override;  // falls
  void step() override;
};
