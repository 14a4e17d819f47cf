#pragma once

// Frames that each stand for something: menus ask for them by these names, and `art/frontend` draws
// them by the same. `editor/icon_names.h` has those of the editor.
namespace menu_icon {
enum HomeButton : int { EDITOR, CHALLENGE, ONLINE, LIBRARY };
enum SmallButton : int { SETTINGS, EXIT, LOG_OUT };

// What tells something about an online level.
enum CardIcon : int {
  LIKE,
  TRIES,
  DEATHS,
  TAG,
  PLAYS,
  WINS,
  DISLIKE,
  CLEARED,
  PROMISING,
  LIKED,
  DISLIKED,
  COPY
};
// Of the buttons below it, and of its bin: armed, the next press deletes.
inline constexpr int kIdle = 0, kBusy = 1, kDone = 2, kArmed = 1, kSent = 2;

// The arrows follow in the order of their keys' numbers.
enum KeyCap : int { PLAIN_KEY, LEFT_KEY, UP_KEY, RIGHT_KEY, DOWN_KEY, PAD_CROSS, PAD_BUTTON };
}  // namespace menu_icon
