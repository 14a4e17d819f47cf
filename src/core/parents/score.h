#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// Points floating up from where they were earned: make<Score>(x, y).award(0).
class Score : public Kind<Score, Instance> {
 public:
  static constexpr int kExtraLife = 7;

  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;

  // 0 to 6: 200, 400, 800, 1000, 2000, 4000, 8000 points; 7: an extra life; 8 to 11: 5000, 10000,
  // 25000, 40000 points without a picture.
  void award(int step);

  double fade = 0;
  double scale = 1;
};

// Over the middle of that thing; `step` as in Score::award().
void award_over(const Instance& thing, int step);
// For what the hero takes there: over his head, where it does not hide his face.
Score& award_hero(double x, double y, int step);

// Kills in a row are worth more and more, from the eighth on an extra life each. `chain` counts
// them: the hero's hitpoint for stomps and kicked shells, a hitter's own for what it strikes.
void musicalscale(int& chain, const Instance& victim);
void musicalscale_TESK(int& chain, const Instance& victim);   // kicked shells, Orvo and Tesk
void musicalscale_kick(int& chain, const Instance& victim);   // the same in Kavra; the sauce boat
void musicalscale_shell(int& chain, const Instance& victim);  // the one of the style for shells
void KAVRA_musicalscale_rebote(int& chain, const Instance& victim);      // jump key held
void KAVRA_musicalscale_minirebote(int& chain, const Instance& victim);  // or not
void KAVRA_spinstomp(int& chain, const Instance& victim);
