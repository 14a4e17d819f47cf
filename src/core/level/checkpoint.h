#pragma once
#include <array>

#include "core/words/global.h"
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;

// The flag midway through a level. The hero's first touch makes it the place where he starts again,
// and the pink coins taken so far stay his. It may give him something.
class Checkpoint : public Kind<Checkpoint, Instance> {
 public:
  static void contacts(Contacts<Checkpoint> on);
  void create() override;
  void room_start() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;

  void become_start() const;  // of the next try

  double rotacion = 0;                         // degrees
  int sprout = -1;                             // content code of its gift; 0 none
  Sprite my_sprite;                            // of the gift
  int pink_coins = 0;                          // taken when it was claimed
  std::array<Session::Place, 10> pink_coin{};  // every one taken so far goes to the first free slot

 private:
  enum State { UNCLAIMED, RISING, TAKEN };
  void show(State state);
  void claim(Hero& hero);
  void snapshot_pink_coins();
  void give(const Hero& hero);

  State state = UNCLAIMED;
};

// The next try begins at the level's start, with all its pink coins.
void forget_checkpoint();
// Those taken since the checkpoint are lost again; once their key has come out, all of them.
void lose_pink_coins();
