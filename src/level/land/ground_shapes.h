#pragma once
#include <array>
#include <cstdint>

// The frames of a ground strip. Each is a cell of ground that joins those of its neighbours that
// are ground too. Both who picks a frame and who draws the strips read this page.

namespace join {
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
inline constexpr int SIDES = UP | RIGHT | DOWN | LEFT;
inline constexpr int ALL = 255;
}  // namespace join

inline constexpr int kInnerGround = 43;  // ground all around
inline constexpr int kPlainGround = 47;  // the same, for the level's first and last ground
inline constexpr int kVariedGround[] = {48, 49};

inline constexpr auto kGroundShapes = [] {
  using namespace join;
  return std::array<std::uint8_t, 50>{
      // clang-format off
      // by sides
      UP, RIGHT, DOWN, LEFT,                                       // 0
      UP + RIGHT, RIGHT + DOWN, DOWN + LEFT, UP + LEFT,            // 4
      UP + RIGHT + UP_RIGHT, RIGHT + DOWN + DOWN_RIGHT,            // 8
      DOWN + LEFT + DOWN_LEFT, UP + LEFT + UP_LEFT,                // 10
      SIDES - LEFT, SIDES - UP, SIDES - RIGHT, SIDES - DOWN,       // 12
      // three sides with the first, the second and both corners between them
      SIDES - LEFT + UP_RIGHT, SIDES - LEFT + DOWN_RIGHT, SIDES - LEFT + UP_RIGHT + DOWN_RIGHT,     // 16
      SIDES - UP + DOWN_RIGHT, SIDES - UP + DOWN_LEFT, SIDES - UP + DOWN_RIGHT + DOWN_LEFT,         // 19
      SIDES - RIGHT + DOWN_LEFT, SIDES - RIGHT + UP_LEFT, SIDES - RIGHT + DOWN_LEFT + UP_LEFT,      // 22
      SIDES - DOWN + UP_RIGHT, SIDES - DOWN + UP_LEFT, SIDES - DOWN + UP_RIGHT + UP_LEFT,           // 25
      // all four sides and some corners
      SIDES, SIDES + UP_RIGHT, SIDES + DOWN_RIGHT, SIDES + DOWN_LEFT, SIDES + UP_LEFT,              // 28
      SIDES + UP_RIGHT + DOWN_RIGHT, SIDES + DOWN_LEFT + DOWN_RIGHT, SIDES + UP_LEFT + DOWN_LEFT,   // 33
      SIDES + UP_LEFT + UP_RIGHT, SIDES + UP_RIGHT + DOWN_LEFT, SIDES + UP_LEFT + DOWN_RIGHT,       // 36
      ALL - UP_LEFT, ALL - DOWN_LEFT, ALL - DOWN_RIGHT, ALL - UP_RIGHT, ALL,                        // 39
      // the thin ones, and more of those with ground all around
      0, UP + DOWN, RIGHT + LEFT, ALL, ALL, ALL,                                                    // 44
      // clang-format on
  };
}();

constexpr int shape_of_ground(int frame) { return kGroundShapes[static_cast<std::size_t>(frame)]; }
// Ground on all four sides: nobody gets there, so it needs no solid.
constexpr bool is_inner_ground(int frame) {
  return (shape_of_ground(frame) & join::SIDES) == join::SIDES;
}
