#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Pelto;

// The hero blown up like a balloon: without weight, steered in eight directions. It carries the
// hidden hero along, and at the goal the figure in his place.
class Pelto_pballon : public Kind<Pelto_pballon, Instance> {
 public:
  enum Walk { STEERED, TO_THE_RIGHT, UPRIGHT };

  void create() override;
  void removed() override;
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

  int mov = STEERED;                // how it leaves the level; the figure at the goal says so
  double heading = 90;              // degrees
  double xDiff_h = 0, yDiff_h = 0;  // where a worn helmet sits

 private:
  struct Input {
    int across = 0, up = 0;
    bool boosts = false;
    bool steers() const { return across != 0 || up != 0; }
  };
  Input read_keys() const;
  Input walk_off();
  bool carry();  // false: there is nobody left
  void meet_spikes(Pelto& hero) const;
  void meet_walls();
  void meet_floor();
  void meet_ceiling();
  void stay_above_ground();
  void bounce(double speed_there);
  void steer();
  void breathe();
  void trail();

  Input input;
  double xbreath = 1, ybreath = 1;  // scales
  bool inhales = false;
  int time = 10;  // frames to the next puff behind it
};
