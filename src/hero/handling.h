#pragma once

class Pelto;

// What others do with the hero, whose fields they only read.

void end_strikes(Pelto& hero);  // dash and down-thrust
void end_moves(Pelto& hero);    // and jumps, spins, flight, crouching: all that he was at
// A claw or a vehicle has him, until it lets him go. `how` is one of Pelto::inclown.
void be_caught(Pelto& hero, int how);
void be_let_go(Pelto& hero);
void be_held(Pelto& hero);  // in this frame he stands where he is put
void sink_in(Pelto& hero);  // into a spring. His row of stomps goes on

// Up into the air. He rises on, as in a jump of his own, while the jump key is held.
void be_thrown(Pelto& hero, double speed, bool rises);
// Off what held him, as he jumps off the ground, or in a spin.
void leap_off(Pelto& hero, double speed, bool spins);
