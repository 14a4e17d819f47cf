#pragma once
#include "engine/picture/canvas.h"

class Instance;

// The hero's picture in each pose, for the style, character and form of this moment. Some yield no
// sprite: their style or form does not take the pose. Others ask whether he is in a pose by
// comparing his sprite with what its function yields, or by these questions.

bool is_climbing(const Instance& figure);       // he, or who stands in his place
bool is_behind_shield(const Instance& figure);  // the crouching costume's

Sprite peltoidle();
Sprite peltowalk();
Sprite peltojump();
Sprite peltodrop();
Sprite peltorun();  // with a full run meter, as the next
Sprite peltorunjump();
Sprite peltoskid();
Sprite peltoslide();  // on his seat, down a slope
Sprite peltoclimb();
Sprite peltoduck();
Sprite peltoup();
Sprite peltowarp();  // facing the viewer: spins, and turns with a carried thing
Sprite peltokick();
Sprite peltoshoot();
Sprite peltogoal();
Sprite peltodead();

Sprite peltohold();
Sprite peltoduckhold();
Sprite peltouphold();
Sprite peltojumphold();  // leaf
Sprite peltojumpstar();  // somersault under star power

Sprite peltoswim();       // a stroke
Sprite peltoswimhold();   // between strokes, or carrying
Sprite peltoswim_idle();  // frog, as the next
Sprite peltoswim2();      // up
Sprite peltoswim3();      // down
Sprite peltoswim_hold_idle();

Sprite pelto_cap_fly();  // cape: gliding, rising, diving, pulling out of a dive
Sprite pelto_cap_fly_acender();
Sprite pelto_cap_fly_decender();
Sprite pelto_cap_fly_acender_decender();

Sprite peltoride();  // the anteater
Sprite pelto_drovi_atack();
Sprite pelto_drovi_crouch();
Sprite pelto_drovi_goal();
Sprite pelto_shoe();
Sprite pelto_shoe_fall();  // leaf
Sprite pelto_ossel();      // the sauce boat
Sprite pelto_ossel_jump();
Sprite peltoshoot_ossel();
Sprite pelto_ossel_goal();

// The costume with its bow drawn: aim 1 to 3.
Sprite kest_arrow_walk(int aim);
Sprite kest_arrow_swim(int aim);
Sprite kest_arrow_jump(int aim);

// One of them, or what he wears: by night Tesk cuts it out of the dark ink, with a line of paper.
void draw_cut_out(Canvas& canvas, Sprite sprite, double frame, double x, double y,
                  const Look& look = {});
