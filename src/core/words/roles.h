#pragma once
#include "engine/picture/sprite.h"

class Instance;
class Hero;

// Roles that a type takes beside its Kind, for what others ask of it and its parents know nothing
// of: class Wrench : public Kind<Wrench, Instance>, public Struck. Who asks goes on where a thing
// has not taken the role.
class Role {
 protected:
  virtual ~Role() = default;
};

// --- What the hero does to it ----------------------------------------------------------------

// He strikes it. With his head: a hanging switch is pressed, a shock block bursts, a gold block
// becomes his helmet. With the spinning cape: a flame goes out, a seed falls away.
class Struck : public Role {
 public:
  virtual void struck(Hero& hero) = 0;
};

// He rides or wears it.
class Worn : public Role {
 public:
  virtual void dismount() {}   // he gets off, and it stays
  virtual void knock_off() {}  // a hit costs it: it flies away, and the anteater runs
  virtual Sprite at_door() const { return {}; }  // how it looks while he steps out of a door
};

// An anteater, a teacup or a sauce boat that he sits in: what he wears goes by it.
class Mount : public Worn {
 public:
  int direct = 1;                         // where it looks, 1 or -1
  bool licking = false, jumping = false;  // the anteater
  double offset = 0;                      // the sauce boat's bob
  bool invincible = false;                // the sauce boat hides
  bool gran_golpe = false;                // and pounds the ground
};

// --- Figures in his place --------------------------------------------------------------------

// In a pipe or a door: draws what he carries.
struct Carrier : Role {
  int holding = 0;  // 2: carries `myitem`
  Sprite myitem;
  double item_frame = 0;
  int direct = 1;
};

// At the goal: the cape goes by it.
struct GoalFigure : Role {
  int direct = 1;     // where it looks, 1 or -1
  bool pose = false;  // has come to its last pose
};

// --- What happens around it ------------------------------------------------------------------

// A one-way gate swings when something pushes against it or lands on it.
class Gate : public Role {
 public:
  virtual void wobble() = 0;
};

// Falls apart on the block that it hits.
class Brittle : public Role {
 public:
  virtual void break_apart() = 0;
};

// A plumb bob that drops from its place and goes back up. A cloud stops it.
class Dropping : public Role {
 public:
  virtual bool drops() const = 0;  // downwards, now
  virtual void land() = 0;         // where it is, and rests
};

// Holds the hero and lets him go when something solid appears anywhere.
class Grabbing : public Role {
 public:
  virtual void let_go() = 0;
};

// Goes on with what it does while a claw holds it, but not with all of it.
struct Clawed : Role {
  bool claw = false;  // hangs in one
};

// Is drawn elsewhere than at its x, y.
class Displaced : public Role {
 public:
  struct Place {
    double x, y;
  };
  virtual Place seen_at() const = 0;
};

// Gives light only at times.
class Flickering : public Role {
 public:
  virtual bool shines() const = 0;
};

// Burns only at times: a gas ring while its flame shows, a fish that leaps out of lava.
class Burning : public Role {
 public:
  virtual bool burns() const = 0;
};

// --- What it is told when it is made ---------------------------------------------------------

// Gives coins until it has given so many: a gold block, and the helmet made of it.
struct CoinStore : Role {
  int limit_coins = 100;
};

// Grows out of a pipe, which opens to that side.
struct Piped : Role {
  int direct_t = 0;
  double rotacion = 0;
};

// Grows up or down out of a block.
struct Downwards : Role {
  bool downwards = false;
};

// --- In front of the level -------------------------------------------------------------------

// Keeps its place on the view and has its own time: the level's may stand still.
class On_view : public Role {};

// --- The title -------------------------------------------------------------------------------

// Where a level begins anew only when nobody would be disturbed.
class RestartKeeper : public Role {
 public:
  virtual bool keeps_restart() = 0;  // and does it later by itself
};

// --- The editor ------------------------------------------------------------------------------

// The button that goes from playing to editing, or back.
class PlaySwitch : public Role {
 public:
  virtual void request_toggle() = 0;
  virtual bool ends_run() const = 0;  // it is turning back to editing
};
