#pragma once

class Pelto;

// What others do with the hero. They may push and place him as they do with any thing, but what he
// is at, holds and wears they only read.

// --- His moves -------------------------------------------------------------------------------

void end_strikes(Pelto& hero);    // dash and down-thrust
void end_propeller(Pelto& hero);  // until he lands
void end_moves(Pelto& hero);      // and jumps, spins, flight, crouching: all that he was at
void come_down_on(Pelto& hero);   // something that will throw him up again
void be_blown(Pelto& hero);       // by an updraft: he neither spins nor pounds nor skids
void be_held(Pelto& hero);        // in this frame he stands where he is put
void be_borne(Pelto& hero, double surface);  // in this frame he stands there, and may walk
void be_squeezed(Pelto& hero);               // by a solid that appears
void crouch(Pelto& hero);                    // in this frame, whatever his keys say
void obey_keys(Pelto& hero, bool obeys);

// --- Up into the air -------------------------------------------------------------------------

// He rises on, as in a jump of his own, while the jump key is held.
void be_thrown(Pelto& hero, double speed, bool rises);
void be_thrown_spinning(Pelto& hero, double speed);
// Off what held him, as he jumps off the ground, or in a spin.
void leap_off(Pelto& hero, double speed, bool spins);
void sink_in(Pelto& hero);  // into a spring. His row of stomps goes on
void be_sprung(Pelto& hero, double speed);
void spend_landing(Pelto& hero);  // the giant breaks no more blocks for a moment
// The camera aims at where he is now, and with `rises` goes up with him from there.
void lead_camera(Pelto& hero, bool rises = false);

// --- What has him ----------------------------------------------------------------------------

// A claw or a vehicle has him, until it lets him go. `how` is one of Pelto::Vehicle.
void be_caught(Pelto& hero, int how);
void be_floated(Pelto& hero);  // by a liquid, until it lets him go; he goes on with what he is at
void be_let_go(Pelto& hero);
void be_put(Pelto& hero, double x, double y, int direct);
// In a closed shell, where nothing harms him and he does nothing.
void be_sheltered(Pelto& hero);
void leave_shelter(Pelto& hero);

// --- What he has -----------------------------------------------------------------------------

void use_hands(Pelto& hero, int hands);  // one of Pelto::Hands
void throw_pose(Pelto& hero);            // it ends a spin jump
void wear_helmet(Pelto& hero, bool worn);
void put_on_costume(Pelto& hero);
