#pragma once
#include "hero/pelto.h"

// The hero of the modern style. He lands, meets walls, enters water and dies as his parent does;
// his own are how he moves and how he looks. Some of his moves last as long as their pictures: the
// end step, which shows them, also ends them.
class PeltoU : public Kind<PeltoU, Pelto> {
 public:
  void stomp_bounce() override;
  void land_physics() override;
  void swim_physics() override;
  void show_stroke() override;
  virtual void play_footsteps();

  void step() override;
  void end_step() override;
  void alarm4() override;   // he may turn back to the wall that he jumped off
  void alarm11() override;  // and slide down another

  int triple_number = 33;                // frame at which the second or third jump of three is held
  int helice_temp = 0, helice_cont = 0;  // propeller: 1 falls faster for a while
  bool groundpount_cancelled = false;
  int time_groundpount = 0;             // frames that the wind-up is held
  double impact = 0;                    // of the ground pound, from 3 up; `groundpount` follows it
  int steps_count = 0, step_inter = 0;  // footsteps: frames to the next, and the foot
  double flip = 0;                      // how long he has stood: from 7 on he fidgets
  bool crouch_temp = false;             // has crouched
  int polvo = 0;                        // frames to the next dust
};
