#pragma once
#include "engine/world/instance.h"

// How blocks and coins are dressed for the theme around them.

Sprite coin_sprite(int worth = 1);
Sprite ice_coin_sprite();
Sprite ice_sprite();  // the block that it is frozen in

// What blocks look like; all set the sprite, its frame and whether it is animated.
void dress_as_question(Instance& block);  // it holds something
void dress_as_brick(Instance& block);
void dress_as_flipblock(Instance& block);  // a brick that holds nothing
void dress_as_gold(Instance& block);
void dress_as_empty(Instance& block);
void dress_as_noteblock(Instance& block);
void dress_as_musicblock(Instance& block);
void dress_as_rock(Instance& block);
