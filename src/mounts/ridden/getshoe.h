#pragma once
#include "core/parents/physicsparent.h"

class Hero;

// What he hops about in, as `bota` counts it: teacups on springs, which names call shoes. The
// second has teeth below.
enum ShoeType : int { PLAIN_SHOE = 1, SPIKED_SHOE = 2 };
struct ShoeLook {
  Sprite worn, big;  // under the giant
  Sprite lost;       // knocked off
  int lost_frame = 0;
};
ShoeLook shoe_look(int bota);

// An empty one on the ground, for a while. The hero hops into it.
class Getshoe : public Kind<Getshoe, Physicsparent> {
 public:
  enum Timer { FLICKERS, ENDS };

  void create() override;
  void alarm0() override;
  void alarm1() override { remove(*this); }
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Getshoe> on);

  int bota = PLAIN_SHOE;
  int dir = 1;  // where it points, 1 or -1

 private:
  void mount(Hero& hero);
};
