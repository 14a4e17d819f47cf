#pragma once
#include "core/words/solids.h"

class Hero;

// Every block that can be bumped or broken. Hitters test `ready` first.
class Blockparent : public Kind<Blockparent, Solid> {
 public:
  void alarm0() override;  // turns back from an upward bump
  void alarm1() override;  // back in its place
  void alarm2() override;  // breaks
  void alarm3() override;  // turns back from a downward bump
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Blockparent> on);

  void shatter() { alarm[2] = 1; }  // breaks in the next frame
  virtual void release_contents() {}
  virtual void bump_up();          // hit from below
  virtual void bump_up_by_item();  // by something carried, thrown or falling
  virtual void bump_down();        // hit from above
  void bump_by_head();             // by the hero's head or an icicle: note blocks rise longer
  bool comes_down_on(const Instance& thing) const;
  bool comes_up_under(const Instance& thing) const;  // what stands on it is thrown up
  virtual bool strikes(const Instance& thing) const { return let_out != &thing; }

  bool ready = false;      // set from a hit until it may be hit again
  bool downwards = false;  // what it holds leaves below
  Ref<> let_out;           // its content, which it does not strike on its way back

 protected:
  void come_to_rest();  // stops exactly where it was made
  void meet_icicle();

 private:
  void bump(double speed, int turning_alarm, double frames);
  void meet_carried();
  void meet_cape();
  void touch_hero(Hero& hero);
};
