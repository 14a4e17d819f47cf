#pragma once
#include <array>

#include "core/parents/physicsparent.h"
#include "core/words/kinds.h"
#include "engine/picture/sprite.h"
#include "engine/world/kind_registry.h"

// Shells are known by their pictures: whoever hands one on hands on only that. Pictures stand by
// style.
struct ShellLook {
  std::array<Sprite, 4> lying, corpse;
  KindId resting = kind<Shell>;
  KindId owner = kNoKind;               // who wakes in it
  std::array<Sprite, 4> occupied = {};  // somebody looks out: before he wakes, or hiding there
  KindId bare = kNoKind;                // Pelk: who leaves it without it ...
  int hides = 0;                        // ... and how Shell::queloinside names him in there
  double corpse_frame = 0;
};
// By either of its pictures; that of the blue tailorbird for all others.
const ShellLook& shell_look(Sprite shown);
// Small ones lie lower when they are on their back.
void draw_shell(Canvas& canvas, const Instance& shell, bool flip, Look look = {});
// Struck dead, it leaves this at that height.
void leave_shell_corpse(Physicsparent& shell, const Instance& hitter, double ycorpse);
inline bool is_small_shell(const Instance& shell) { return shell.sprite->height() <= 16; }
inline bool is_spiny_shell(const Instance& shell) {  // an empty one
  return shell_look(shell.sprite).resting == kind<Spiny_empty>;
}
inline bool is_empty_shell(const Instance& shell) {  // of a beetle or a spiny
  return shell_look(shell.sprite).resting == kind<Shell_empty> || is_spiny_shell(shell);
}
