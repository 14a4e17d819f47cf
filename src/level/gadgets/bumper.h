#pragma once
#include <limits>

#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;

// A tight ball that throws him, and the goose, away from its middle.
class Bumper : public Kind<Bumper, Instance> {
 public:
  void create() override;
  void alarm0() override;  // flashes now and then
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Bumper> on);

 private:
  bool holds(const Hero& hero);
  void throw_hero(Hero& hero);
  void throw_goose(Instance& goose);
  void ring();

  enum Beat { AT_REST, SWELLS, SHRINKS } ready_ = AT_REST;
  double scale_ = 1;
  double sway_ = 0;  // radians

  // px from its middle to his when it last threw him
  static constexpr double kOff = -1, kLetGo = std::numeric_limits<double>::infinity();
  double thrown_from_ = kOff;
};
