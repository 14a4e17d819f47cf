#pragma once
#include "core/words/kinds.h"
#include "engine/picture/canvas.h"
#include "engine/world/kind_registry.h"

class Bossparent;
class Enemyparent;
class Physicsparent;

// Star power: goes with the hero, or with the figure in his place, and kills whom he touches.
class Invincibility : public Kind<Invincibility, Instance> {
 public:
  enum Timer { END, WARNING, SPARKLE };

  void create() override;
  void alarm0() override;  // it is over
  void alarm1() override;  // it is about to be
  void alarm2() override;  // the next sparkle behind it
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Invincibility> on);

  void renew();  // another star

  // The light over him, which pulses.
  int cp = 0;  // which of its style's colours
  bool brightens = false;
  double flashAlpha = 1;
  Colour colour() const;

  int hitpoint = 0;  // kills in a row

 private:
  void pulse();
  void touch_enemy(Enemyparent& enemy);
  void touch_carried(Physicsparent& carried);
};

// Touched a star, or starts with it.
void gain_star_power(double x, double y);
// A picture with the light of star power over it, while there is any.
void draw_starlit(Canvas& canvas, Sprite sprite, double frame, double x, double y, Look look);
