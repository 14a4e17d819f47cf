#pragma once
#include "core/parents/surroundings.h"

// Whether one of a pile stands on another, or is it. A wall can push the lowest up into its own
// pile, and there it must not come to stand on itself.
template <class Piece>
bool rests_on(const Piece* piece, const Instance& foot) {
  while (piece != nullptr && piece != &foot) piece = piece->mebelow.even_asleep();
  return piece != nullptr;
}

// What stands on its like: the pile moves, falls and wakes up as one.
template <class Family, class Base>
class Piled : public Base {
 public:
  Ref<Family> mebelow;  // the one it stands on

 protected:
  static constexpr int kMostPiled = 32;

  // Goes along with the one below, or comes to stand on one. False: it is the lowest.
  bool goes_with_pile() {
    constexpr double kSnap = 8;  // px above another
    if (mebelow) {
      this->x = mebelow->x;
      this->y = mebelow->y - this->sprite->height();
      return true;
    }
    const Box mine = this->box();
    const double middle = nearest(mine.xcentre());
    auto* below =
        this->template touching<Family>({middle, mine.bottom + 1, middle, mine.bottom + kSnap});
    if (below == nullptr || rests_on(below, *this)) return false;
    mebelow = *below;
    this->carrier = *below;
    this->hspeed = this->vspeed = this->gravity = 0;
    return true;
  }
};
