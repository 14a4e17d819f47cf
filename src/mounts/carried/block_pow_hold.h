#pragma once
#include "core/parents/standable.h"
#include "core/words/roles.h"

class Enemyparent;

// A charged block. Set down it stays; thrown or struck it bursts, and the shock strikes all that
// stands on the ground.
class Block_pow_hold : public Kind<Block_pow_hold, Holdparent, Standable>, public Struck {
 public:
  enum Timer { REARM = 4 };

  void create() override;
  void alarm4() override;  // can be taken and stood on again
  static void contacts(Contacts<Block_pow_hold> on);

  void pow_burst();  // only an armed one does
  void set_off();    // whether it was armed or not
  void struck(Hero&) override { set_off(); }

  void release() override;
  void collide_walls() override;
  void apply_vertical_physics() override;
  void touch_block(Blockparent& block) override;

  bool explode = false;  // armed: thrown or hit

 protected:
  void meet_others() override;
  void be_taken(Hero& hero) override;

 private:
  void touch_enemy(Physicsparent& enemy);
  bool is_struck_by_hero();
  bool is_struck_by_thing();
};

void dress_shock_block(Instance& block);
