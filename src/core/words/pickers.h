#pragma once
#include <span>

#include "core/words/styles.h"
#include "core/words/theme.h"

// Pictures that follow the game style, the theme and the time of day.

bool is_sunless();    // at night and where the sun never comes: some things look darker there
bool spoils_items();  // the ground by night: jars go bad there, and mushrooms flee
// Those have a second picture in the two oldest styles: spr_ORVO_thing_night.
template <Name Thing, Name Dark = joined<Thing, "_night">()>
Sprite in_light() {
  if (global.apariencia > TESK || !is_sunless()) return in_style<Thing>();
  return global.apariencia == ORVO ? spr<joined<"spr_ORVO_", Dark>()>
                                   : spr<joined<"spr_TESK_", Dark>()>;
}

// The picture farthest away, on background layer 0. Several themes may share one.
Sprite backdrop(Theme theme);

// Of several layers, the farthest first; and the images of one that moves. None: it has one
// picture.
std::span<const Sprite> layered_backdrop();
std::span<const Sprite> animated_backdrop();

// What stands before a backdrop that several themes share, and tells them apart.
Sprite landmarks();

// Of the platforms that one can jump through, in one of three colours, 0 to 2.
Sprite semisolid_platform_sprite(int colour);
Sprite mushroom_platform_sprite(int colour);
Sprite bridge_sprite();
// The moon's, on what one stands on and climbs, by night: white where it has a picture for that.
Colour night_light(Sprite shown);

// A pipe's mouth, and one cell of what leads to it. Both have a frame for each of its four colours.
struct PipeLook {
  Sprite mouth, part;
};
PipeLook pipe_look();
int pipebase_frame();

Sprite tiles_ground();  // the strip of frames that ground is laid from
// What grows on the ground, numbered from 1.
struct Still {
  Sprite sprite;
  int frame;
};
Still decoration_look(int number);

Sprite pink_coins_sprite();  // the display's counter: a frame for each number found
