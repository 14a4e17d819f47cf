#pragma once

// Frames that each stand for something: the level's things ask for them by these names, and `art`
// draws them by the same. Menus have theirs in `frontend/icon_names.h`, the editor in
// `editor/icon_names.h`.
namespace frames {
// What one climbs on.
enum VinePiece : int { TOP_END, MIDDLE, BOTTOM_END, HANGING_END };

// A cannon's barrel has the first eight, one for each way that it can point. Then come the
// wheels on which it stands, and one that stands on nothing.
inline constexpr int kCannonWheels = 8;
enum CannonMount : int { FLOOR, CEILING, RIGHT_WALL, LEFT_WALL, LOOSE };

enum GranthMood : int { CALM, WATCHES, ATTACKS };

// Kavra's cooker that is about to burst flashes, and its lid jumps.
constexpr bool is_flash(int frame) { return frame % 8 >= 4; }
}  // namespace frames
