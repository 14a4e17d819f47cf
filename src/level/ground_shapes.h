#pragma once
#include <array>
#include <cstdint>

// The frames of a ground strip. Each is a cell of ground that joins those of its neighbours that
// are ground too. Both who picks a frame and who draws the strips read this page.

enum Join : std::uint8_t {
  UP = 1,
  RIGHT = 2,
  DOWN = 4,
  LEFT = 8,
  UP_RIGHT = 16,
  DOWN_RIGHT = 32,
  DOWN_LEFT = 64,
  UP_LEFT = 128,
};
inline constexpr int kAllSides = UP | RIGHT | DOWN | LEFT;

inline constexpr int kInnerGround = 43;  // ground all around
inline constexpr int kPlainGround = 47;  // the same, for the level's first and last ground
inline constexpr int kVariedGround[] = {48, 49};

inline constexpr std::array<std::uint8_t, 50> kGroundShapes = {
    // 0 to 15: by sides
    UP, RIGHT, DOWN, LEFT,                             //
    UP | RIGHT, RIGHT | DOWN, DOWN | LEFT, UP | LEFT,  //
    UP | RIGHT | UP_RIGHT, RIGHT | DOWN | DOWN_RIGHT,  //
    DOWN | LEFT | DOWN_LEFT, UP | LEFT | UP_LEFT,      //
    UP | RIGHT | DOWN, RIGHT | DOWN | LEFT,            //
    UP | DOWN | LEFT, UP | RIGHT | LEFT,               //
    // 16 to 27: three sides and some of the two corners between them
    UP | RIGHT | DOWN | UP_RIGHT, UP | RIGHT | DOWN | DOWN_RIGHT,
    UP | RIGHT | DOWN | UP_RIGHT | DOWN_RIGHT,  //
    RIGHT | DOWN | LEFT | DOWN_RIGHT, RIGHT | DOWN | LEFT | DOWN_LEFT,
    RIGHT | DOWN | LEFT | DOWN_RIGHT | DOWN_LEFT,  //
    UP | DOWN | LEFT | DOWN_LEFT, UP | DOWN | LEFT | UP_LEFT,
    UP | DOWN | LEFT | DOWN_LEFT | UP_LEFT,  //
    UP | RIGHT | LEFT | UP_RIGHT, UP | RIGHT | LEFT | UP_LEFT,
    UP | RIGHT | LEFT | UP_RIGHT | UP_LEFT,
    // 28 to 43: all four sides and some corners
    kAllSides, kAllSides | UP_RIGHT, kAllSides | DOWN_RIGHT, kAllSides | DOWN_LEFT,
    kAllSides | UP_LEFT, kAllSides | UP_RIGHT | DOWN_RIGHT, kAllSides | DOWN_LEFT | DOWN_RIGHT,
    kAllSides | UP_LEFT | DOWN_LEFT, kAllSides | UP_LEFT | UP_RIGHT,
    kAllSides | UP_RIGHT | DOWN_LEFT, kAllSides | UP_LEFT | DOWN_RIGHT, 0xff & ~UP_LEFT,
    0xff & ~DOWN_LEFT, 0xff & ~DOWN_RIGHT, 0xff & ~UP_RIGHT, 0xff,
    // the thin ones
    0, UP | DOWN, RIGHT | LEFT,
    // more of 43
    0xff, 0xff, 0xff};

constexpr int shape_of_ground(int frame) { return kGroundShapes[static_cast<std::size_t>(frame)]; }
// Ground on all four sides: nobody gets there, so it needs no solid.
constexpr bool is_inner_ground(int frame) {
  return (shape_of_ground(frame) & kAllSides) == kAllSides;
}
