#pragma once
#include "editor/parent_save.h"
#include "editor/pop.h"

// What grows on painted ground, see level/land/ground.h. It follows its ground: nobody handles it.
class Decoracion_parent : public Kind<Decoracion_parent, Parent_save> {
 public:
  void create() override;
  void begin_step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

  void dress() override;
  void loaded() override { pop = Pop(); }
  const char* list() const override { return "DECORACION"; }
  void record(Record& file) override;
  void build_for_play() override;

  virtual int number() const = 0;

  Pop pop{0};
};

class Decoracion_1 : public Kind<Decoracion_1, Decoracion_parent> {
 public:
  int number() const override { return 1; }
};
class Decoracion_2 : public Kind<Decoracion_2, Decoracion_parent> {
 public:
  int number() const override { return 2; }
};
class Decoracion_3 : public Kind<Decoracion_3, Decoracion_parent> {
 public:
  int number() const override { return 3; }
};
class Decoracion_4 : public Kind<Decoracion_4, Decoracion_parent> {  // the wide one
 public:
  int number() const override { return 4; }
};
