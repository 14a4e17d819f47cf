#pragma once
#include "core/words/solids.h"

// Solid only while a switch says so.

// The body of the blocks below. It crushes whoever is in its place when it appears, and the hero is
// held crouching inside it. Who comes later finds a wall.
class Enabledsolid : public Kind<Enabledsolid, Solid> {
 public:
  void create() override;
  bool has_just_appeared() const { return alarm[APPEARS] > 0; }

 private:
  enum { APPEARS };  // its alarm
};

// A block that the switches rule: it has its one body while it is solid, also when that sleeps far
// from the view, and is an outline without one.
class Switched : public Instance {
 public:
  void create() override;
  void removed() override;
  void step() override;

  virtual Sprite look() const = 0;
  virtual bool is_solid() const = 0;
  virtual int solid_frame() const { return 1; }

  Ref<Enabledsolid> mysolid;
};

// Solid while the on/off switch is on.
class Onoffplatform : public Kind<Onoffplatform, Instance, Switched> {
 public:
  Sprite look() const override;
  bool is_solid() const override;
};
// And while it is off.
class Onoffplatform_blue : public Kind<Onoffplatform_blue, Instance, Switched> {
 public:
  Sprite look() const override;
  bool is_solid() const override;
};

// Solid while the coin switch's song plays.
class Pblock : public Kind<Pblock, Instance, Switched> {
 public:
  Sprite look() const override;
  bool is_solid() const override;
  int solid_frame() const override { return 0; }
};
// And while it does not.
class Anti_pblock : public Kind<Anti_pblock, Pblock> {
 public:
  bool is_solid() const override { return !Pblock::is_solid(); }
};

// Whoever makes the next two gives them a shape.

// Hurts the hero who touches it.
class Hurtsolid2 : public Kind<Hurtsolid2, Solid> {
 public:
  void step() override;
};

// Gives way a little when he pushes.
class Solidhold : public Kind<Solidhold, Solid> {
 public:
  void step() override;
};
