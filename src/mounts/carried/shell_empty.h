#pragma once
#include "mounts/carried/shell.h"

// Shells with nobody in them, which the hero can wear. Bumped from below they hop as they are.
class Worn_shell : public Shell {
 public:
  void end_step() override;
  void special_hit(Instance& hitter) override;

 protected:
  bool is_worn_by(Hero& hero) override;
  virtual KindId helmet() const = 0;
};

// The beetle's: fire and blasts do nothing to it.
class Shell_empty : public Kind<Shell_empty, Shell, Worn_shell> {
 public:
  void create() override;

 protected:
  KindId helmet() const override { return ::kind<Helmet>; }
};

// The spiny's hurts who lands on it.
class Spiny_empty : public Kind<Spiny_empty, Shell, Worn_shell> {
 public:
  void create() override;

 protected:
  bool is_spiny() const override { return true; }
  KindId helmet() const override { return ::kind<Helmet_spiny>; }
};
