#pragma once
#include "core/parents/platform_parent.h"
#include "core/words/roles.h"
#include "core/words/solids.h"

// Hangs from a ceiling and drips. It shakes when the hero comes near, falls when he comes close or
// stands on it, breaks on what it falls on, and grows again.
class Icicle : public Kind<Icicle, Instance>, public Brittle {
 public:
  void create() override;
  void removed() override;
  void alarm0() override;  // falls
  void alarm1() override;  // grows again
  void alarm2() override;  // drips
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Icicle> on);

  void break_apart() override;

  double rotacion = 0;  // degrees, while it shakes
  bool crecer = false;  // grows, and harms nobody yet
  bool caer = false;    // will fall, whatever he does
  bool delio = false;   // waits below the room

 protected:
  virtual Sprite look() const;
  virtual int shards() const { return 4; }
  virtual bool breaks_on_him() const { return true; }

 private:
  void watch(const Hero& hero);
  void shake();
  void vanish();
  void land(Instance& floor);
  void touch_hero(Hero& hero);

  Top mytop_;         // to stand on
  bool rot_ = false;  // shakes
  bool up_ = false;   // towards the right
};

class Mini_icicle : public Kind<Mini_icicle, Icicle> {
 protected:
  Sprite look() const override;
  int shards() const override { return 2; }
};

// Nails through a plank: they neither shake nor fall, nor break on him.
class Icicle2 : public Kind<Icicle2, Icicle> {
 public:
  void step() override {}

 protected:
  Sprite look() const override;
  bool breaks_on_him() const override { return false; }
};

class Mini_icicle2 : public Kind<Mini_icicle2, Icicle2> {
 protected:
  Sprite look() const override;
};
