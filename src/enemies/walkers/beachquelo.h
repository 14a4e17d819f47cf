#pragma once
#include "enemies/walkers/walker.h"

class Shell;

// A tailorbird without its shell, in Pelk: it slides out, sits for a moment, and walks until it
// finds an empty one of its own colour and size.
class Beachquelo : public Kind<Beachquelo, Enemyparent, Walker> {
 public:
  void create() override;
  void removed() override;  // its key is free
  void alarm10() override;  // hops up and walks
  void alarm11() override { cankill = true; }
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Beachquelo> on);

  void stomped(Instance& hitter) override;
  void separate() override;
  void collide_walls() override;
  void touch_block(Blockparent& block) override;
  void touch_hero(Hero& hero) override;
  bool cowers() const override { return is_seated(); }

  void slide_from(const Instance& hitter, double speed);  // out of its shell

  enum { SLIDES, LEAVES, WALKS };
  int ready = LEAVES;
  bool cankill = false;  // touches the hero
  bool jumping = false;  // at an empty shell

 protected:
  struct Looks {
    Sprite seated, walking, corpse_seated, corpse_walking, squashed;
    int squashed_frame;
    double corpse_below, rise;
    Sprite shell;
    int settles;  // frames until it walks off in it
  };
  virtual const Looks& looks() const;
  bool is_seated() const { return sprite == looks().seated; }
  Corpse corpse() const override;

  // How it looks for shells of one size.
  struct Search {
    bool big;
    double from, to;  // px ahead
    double hop, swimming_hop;
    double speed;  // 0: as it walks
  };
  void live(const Search& search);

 private:
  void look_for_shell(const Search& search);
  void creep_into(Shell& shell);
};

class Beachquelo_red : public Kind<Beachquelo_red, Beachquelo> {
 public:
  void step() override;  // turns at ledges

 protected:
  const Looks& looks() const override;
};

class Beachquelo_b : public Kind<Beachquelo_b, Beachquelo> {
 public:
  void step() override;
  bool cowers() const override { return false; }

 protected:
  const Looks& looks() const override;
};

class Beachquelo_red_b : public Kind<Beachquelo_red_b, Beachquelo_b> {
 protected:
  const Looks& looks() const override;
};
