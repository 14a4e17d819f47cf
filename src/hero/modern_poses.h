#pragma once
#include "engine/picture/sprite.h"

// The modern hero's picture in each pose, for the form of this moment; none where the form does not
// take the pose. All four characters look alike.

Sprite KAVRA_idle(bool in_water);
Sprite KAVRA_ground_idle();  // settles down; under water if he is
Sprite KAVRA_walk(bool in_water);
Sprite KAVRA_kick(bool in_water);
Sprite KAVRA_groundpound_stop();  // one picture; its frames are the forms, see `impact_frame`
double impact_frame();

Sprite KAVRA_flip_start();  // start of the fidget after a long wait
Sprite KAVRA_flip();
Sprite KAVRA_walkpipes();  // out of a pipe or into one
Sprite KAVRA_walkhome();   // slows down to a stand
Sprite KAVRA_run();
Sprite KAVRA_runmax();  // with a full run meter
Sprite KAVRA_jump1();   // these three rise and fall
Sprite KAVRA_jump2();
Sprite KAVRA_jump3();
Sprite KAVRA_triple_jump0();  // 0, 1 and 3 the second of three jumps, 2 the third
Sprite KAVRA_triple_jump1();
Sprite KAVRA_triple_jump2();
Sprite KAVRA_triple_jump3();
Sprite KAVRA_jump_star();  // somersault under star power
Sprite KAVRA_airspin1();
Sprite KAVRA_spinjump();
Sprite KAVRA_spincrouch();
Sprite KAVRA_groundpound();
Sprite KAVRA_groundpound_canceled();
Sprite KAVRA_standup();  // after the impact
Sprite KAVRA_crouch();   // goes down
Sprite KAVRA_acrouch();  // gets up
Sprite KAVRA_crouch_idle();
Sprite KAVRA_crouch_jump();
Sprite KAVRA_crouch_fall();
Sprite KAVRA_skid();
Sprite KAVRA_skid_right();  // turns round out of it
Sprite KAVRA_skid_left();
Sprite KAVRA_wall_slide();
Sprite KAVRA_hold();
Sprite KAVRA_hold_ground();  // lands
Sprite KAVRA_walkhold();
Sprite KAVRA_hold_jump();
Sprite KAVRA_hold_spinjump();
Sprite KAVRA_hold_airspin();
Sprite KAVRA_swim();       // a stroke
Sprite KAVRA_swim2();      // fast strokes
Sprite KAVRA_swim_fall();  // sinks between strokes
Sprite KAVRA_swim_hold();
Sprite KAVRA_peltoclimb_start();
Sprite KAVRA_climb_pole();  // at the goal
Sprite KAVRA_goal_pole();
Sprite KAVRA_standup_pole();
Sprite KAVRA_stun();
Sprite KAVRA_drill_spin();  // the propeller's

// The acorn's glide, with something in his hands or without.
Sprite arcon_fly_start();
Sprite arcon_fly();
