#pragma once

class Hero;
class Instance;

// What others do with the hero. They may push and place him as they do with any thing, but what he
// is at, holds and wears they only read.

// --- His life --------------------------------------------------------------------------------

// The hero of the current style.
Hero* make_hero(double x, double y, int direct = 1);
const Instance& body_of(const Hero& hero);  // himself, or the balloon that he is
// Costs his life, whatever he wears: the death sequence takes his place. `shown`: he is seen to
// fall.
void die_at(Hero& hero, double y, bool shown = true);

// --- His moves -------------------------------------------------------------------------------

void end_strikes(Hero& hero);    // dash and down-thrust
void end_propeller(Hero& hero);  // until he lands
void end_moves(Hero& hero);      // and jumps, spins, flight, crouching: all that he was at
void come_down_on(Hero& hero);   // something that will throw him up again
void be_blown(Hero& hero);       // by an updraft: he neither spins nor pounds nor skids
void be_held(Hero& hero);        // in this frame he stands where he is put
void be_borne(Hero& hero, double surface);  // in this frame he stands there, and may walk
void be_squeezed(Hero& hero);               // by a solid that appears
void crouch(Hero& hero);                    // in this frame, whatever his keys say
void obey_keys(Hero& hero, bool obeys);

// --- Up into the air -------------------------------------------------------------------------

// He rises on, as in a jump of his own, while the jump key is held.
void be_thrown(Hero& hero, double speed, bool rises);
void be_thrown_spinning(Hero& hero, double speed);
// Off what held him, as he jumps off the ground, or in a spin.
void leap_off(Hero& hero, double speed, bool spins);
void sink_in(Hero& hero);  // into a spring. His row of stomps goes on
void be_sprung(Hero& hero, double speed);
void spend_landing(Hero& hero);  // the giant breaks no more blocks for a moment
// The camera aims at where he is now, and with `rises` goes up with him from there.
void lead_camera(Hero& hero, bool rises = false);

// --- What has him ----------------------------------------------------------------------------

// A claw or a vehicle has him, until it lets him go. `how` is one of Hero::Vehicle.
void be_caught(Hero& hero, int how);
void be_floated(Hero& hero);  // by a liquid, until it lets him go; he goes on with what he is at
void be_let_go(Hero& hero);
void be_put(Hero& hero, double x, double y, int direct);
// In a closed shell, where nothing harms him and he does nothing.
void be_sheltered(Hero& hero);
void leave_shelter(Hero& hero);

// --- What he has -----------------------------------------------------------------------------

bool canhold();                         // whether he may pick something up now
void use_hands(Hero& hero, int hands);  // one of Hero::Hands
void throw_pose(Hero& hero);            // it ends a spin jump
void wear_helmet(Hero& hero, bool worn);
void put_on_costume(Hero& hero);
