#pragma once
#include "core/words/kinds.h"
#include "engine/world/instance.h"

// Wings and parachutes, for all enemies and items that can be given them.

// A slow swing about a place: farther than `reach` px from it the speed changes by `change` in each
// frame towards it, up to `most`.
struct Swing {
  double reach, change, most;
};
inline constexpr Swing kSway = {16, 0.015, 0.5};         // from side to side on a parachute
inline constexpr Swing kBob = {16, 0.085, 0.5};          // up and down on an item's wings
inline constexpr Swing kLevelFlight = {10, 0.085, 0.4};  // hardly: an enemy that flies straight on

double swing(double speed, double away, const Swing& swing);
// The same for what keeps its height: no block or spring throws it off.
double hover(double speed, double away, const Swing& swing);

// Up and down about the height where it was made, between floors and ceilings.
void hover_between(Instance& thing, const Swing& swing, Families floors, Families ceilings);

void sway(Instance& thing);  // about the column in which it was made

// Who wears them is drawn on whole pixels across, so these are too: half a pixel beside its wearer
// what it wears would tremble with each step.
void draw_parachute(Canvas& canvas, double x, double y, double angle = 0);
void draw_enemy_wings(Canvas& canvas, Sprite wings, double frame, double x, double y, int direct);

// The wings of items and coins, which fill a cell of 16 px.
Sprite item_wings();
double wing_beat();  // frames of the wings in a frame of the game
void draw_wings(Canvas& canvas, const Instance& thing, Sprite wings, double frame);

// Both wings fall, left and right of the middle of what wore them.
void drop_wings(double xmiddle, double y);
