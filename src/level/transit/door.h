#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Doorpelto;
class Hero;

// One of two doors that lead to each other. Its place is the corner of its lower cell.
class Doorway : public Instance {
 public:
  void create() override;
  void step() override;
  void alarm0() override;                       // he goes over to the other
  void alarm1() override;                       // which closes behind him
  void alarm3() override { open(); }            // once its lock is off
  void alarm4() override { refuses_ = false; }  // he may go back
  void animation_end() override;
  void draw(Canvas& canvas) override;

  void join(Doorway& other);

 protected:
  enum Timer { GOES_OVER, SHUTS_OTHER, OPENS_NOW = 3, ACCEPTS };
  enum State { CLOSED, OPENS, OPEN, CLOSES } state = CLOSED;
  struct Looks {
    Sprite opening, closing;  // closed is the first frame of the one
  };
  virtual Looks looks() const = 0;
  virtual bool is_usable() const { return true; }

  void show(State next, Sprite picture, double speed);
  bool is_before(const Hero& hero) const;  // who could go in now, and out at the other side
  void take_in(Hero& hero);
  Doorway* other() const { return other_.get(); }

 private:
  void open();

  Ref<Doorway> other_;
  Ref<Doorpelto> visitor_;
  bool refuses_ = false;
  double time_blow_ = 0;  // of the level's timer, which waits for him
};

class Plain_door : public Doorway {
  Looks looks() const override;
};

// An outline, but while the coin switch's song plays.
class Switch_door : public Doorway {
 public:
  void step() override;

 private:
  Looks looks() const override;
  bool is_usable() const override;
};

// A key opens it for good, and the other with it.
class Locked_door : public Doorway {
 public:
  void create() override;
  void step() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;

  enum { LOCKED, TURNS, UNLOCKED } lock = LOCKED;

 private:
  Looks looks() const override;
  bool is_usable() const override { return lock == UNLOCKED; }
  void refuse();
  void unlock(Hero& hero);
  void be_unlocked();
  void swing();

  enum { STILL, TO_LEFT, TO_RIGHT, BACK } swing_ = STILL;
  double tilt_ = 0;
};
