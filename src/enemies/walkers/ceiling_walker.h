#pragma once
#include <array>

#include "core/words/pickers.h"
#include "enemies/walkers/walker.h"

class Shell;

// What the spiny and the beetles share. Under a ceiling they walk upside down, and drop in their
// shell when somebody passes below. Knocked over they lie in it until they wake.
class Ceiling_walker : public Walker {
 public:
  void create() override;
  void removed() override;  // its wings fall
  void alarm4() override { cankill = true; }
  void draw(Canvas& canvas) override;

  void flipped(Instance& hitter) override;  // onto its back
  void pow_hit(Instance& hitter) override;  // off its ceiling

  bool ready = false;    // has seen him: it drops
  bool cankill = false;  // it dies where its ceiling is gone
  double wings_anim = 0;

 protected:
  struct Form {
    double edge, ceiling;    // px up to its ceiling: from its place, and for its whole box
    bool tough;              // its shell bears fire, shells and the star
    int wakes;               // frames after it was knocked over ...
    bool turns_over = true;  // ... onto its back ...
    double hangs_lower = 0;  // ... px lower, off a ceiling
    std::array<Sprite, 4> wings = styled<"wings_enemigos">;
    double wings_above = 25, parachute_above = 0;
  };
  virtual const Form& form() const = 0;
  virtual Sprite shell() const = 0;
  virtual void drop_wings(double xwings, double ywings);

  void crawl();             // one frame along its ceiling
  void drown(double line);  // in lava or poison that reaches that height
  Shell& leave_shell(double yshell, int wakes);

 private:
  void look_for_hero();
  void drop();
};
