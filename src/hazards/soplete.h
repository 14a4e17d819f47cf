#pragma once
#include "core/words/roles.h"
#include "core/words/solids.h"

class Hero;
class Pyrrot;

// The beat of all gas rings of one kind: a small flame warns, the full one burns, then it dies down
// and is dark for a while.
class Ring_beat : public Instance {
 public:
  enum Timer { IGNITES, BURNS_DOWN, SHRINKS };

  void create() override;
  void alarm0() override;
  void alarm1() override;
  void alarm2() override;
  void animation_end() override;  // the small flame has grown
  void draw(Canvas&) override {}

  bool soplete_num = false;  // the full flame burns
  bool invisible = true;     // no flame at all

 protected:
  virtual int first_flame() const = 0;  // frames until it
  virtual KindId rings() const = 0;     // those that are heard with it
  virtual void gone_dark() {}
};

class Soplete_global : public Kind<Soplete_global, Instance, Ring_beat> {
 protected:
  int first_flame() const override;
  KindId rings() const override;
  void gone_dark() override;
};

class Soplete_invert_global : public Kind<Soplete_invert_global, Instance, Ring_beat> {
 protected:
  int first_flame() const override;
  KindId rings() const override;
};

// A gas ring in its block. Its full flame burns the hero, the small one heats cookers up.
class Soplete : public Kind<Soplete, Instance>, public Flickering, public Burning {
 public:
  void create() override;
  void removed() override;
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Soplete> on);

  bool shines() const override { return burns(); }
  bool burns() const override;

  enum { UP, RIGHT, DOWN, LEFT };
  int direct_t = UP;

 protected:
  virtual KindId beat() const;

 private:
  bool is_full() const;
  double flame_angle() const;
  void burn_hero(Hero& hero);
  void heat_cooker(Pyrrot& cooker);

  Ref<Ring_beat> beat_;
  Ref<Solid> mysolid_;
};

// Burns while the others are dark.
class Soplete_invert : public Kind<Soplete_invert, Soplete> {
 protected:
  KindId beat() const override;
};
