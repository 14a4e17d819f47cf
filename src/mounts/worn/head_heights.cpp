#include "mounts/worn/head_heights.h"

#include <algorithm>

#include "core/words/global.h"
#include "engine/world/reals.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"
#include "mounts/ridden/drovi2.h"

namespace {

constexpr HeadHeights kInShoe = {.small = {{9, 9, 11}, {12, 12, 13}},
                                 .other = {{7, 7, 9}, {11, 11, 12}},
                                 .hen = {{7, 7, 9}, {11, 11, 12}},
                                 .giant = {{-14, -14, -12}, {-8, -8, -7}},
                                 .tesk = {{{{8, 8, 8}, {12, 12, 12}}, {{9, 9, 9}, {12, 12, 12}}}}};

// In Pelk: for the large forms, then the small one.
constexpr HeadHeight kInSauceBoat[] = {{{7, 7, 7}, {10, 10, 10}}, {{9, 9, 9}, {11, 11, 11}}};
constexpr HeadHeight kOnAnteater[] = {{{-1, -1, -1}, {10, 10, 10}}, {{3, 3, 3}, {13, 13, 13}}};
struct Snapping {
  double on_ground, low, high;
};
constexpr Snapping kSnapping[] = {{3, 3, -1}, {8, 9, 4}};
constexpr HeadHeight kOnFoot[] = {{{9, 8, 11}, {20, 19, 20}}, {{15, 14, 16}, {21, 20, 20}}};
constexpr Heads kLookingUp[] = {{9, 8, 11}, {16, 15, 17}};
constexpr Heads kCarryingDucked[] = {{16, 15, 17}, {19, 18, 19}};
constexpr double kNoPoint = 4, kNoPointDucked = 1;  // px that a round hood in Tesk ends lower
constexpr double kStride = 2;                       // the sauce boat bobs from there while he moves

struct Posture {
  bool ducks = false, stands = true;
};

double of(const Heads& heads) { return heads[std::min<std::size_t>(global.jugador, 2)]; }
double of(const HeadHeight& height, bool ducks) {
  return of(ducks ? height.ducked : height.upright);
}

const HeadHeight& by_form(const HeadHeights& heights) {
  if (global.apariencia == TESK) return heights.tesk[is_small()];
  return is_small()                ? heights.small
         : global.powerup == HEN   ? heights.hen
         : global.powerup == GIANT ? heights.giant
                                   : heights.other;
}

// Tesk's hood is pointed but for three forms. The smith's hat is as flat when he ducks.
double missing_point(bool ducks) {
  if (global.apariencia != TESK) return 0;
  if (global.powerup == HAMMER) return kNoPoint;
  if (global.powerup != LEAF && global.powerup != FROG) return 0;
  return ducks ? kNoPointDucked : kNoPoint;
}

// Rocked by what he sits in while his head is up.
double in_seat(const HeadHeight& height, bool ducks, double bob) {
  return of(height, ducks) - (ducks ? 0 : bob);
}

double on_anteater(const Drovi2& seat, bool ducks) {
  const Snapping& snapping = kSnapping[is_small()];
  if (!seat.licking) return of(kOnAnteater[is_small()], ducks);
  if (!seat.jumping) return snapping.on_ground;
  return seat.locked == Drovi2::ON_THE_GROUND ? snapping.low : snapping.high;
}

double height(const Posture& posture, const HeadHeights& on_foot) {
  const auto [ducks, stands] = posture;
  if (global.apariencia <= TESK) {
    if (const auto* shoe = dynamic_cast<const Mount*>(world.first(kind<Tobbelshoe>)))
      return in_seat(by_form(kInShoe), ducks, shoe->offset);
    return of(by_form(on_foot), ducks) + missing_point(ducks);
  }
  if (const auto* boat = dynamic_cast<const Mount*>(world.first(kind<Tobbel_ossel>)))
    return in_seat(kInSauceBoat[is_small()], ducks, boat->offset - (stands ? 0 : kStride));
  if (const auto* seat = first<Drovi2>()) return on_anteater(*seat, ducks);
  return of(kOnFoot[is_small()], ducks);
}

}  // namespace

double head_height(const Hero& hero, const HeadHeights& on_foot) {
  const bool stands = hero.state == Hero::STANDING;
  if (global.apariencia == PELK && !riding()) {
    if (stands && (hero.isup || hero.isuphold)) return of(kLookingUp[is_small()]);
    if (hero.isduckhold) return of(kCarryingDucked[is_small()]);
  }
  return height({hero.isduck, stands}, on_foot);
}

double figure_head_height(const Instance& figure, const HeadHeights& on_foot) {
  const bool ducks = global.apariencia == PELK && !riding() && figure.sprite == peltoduck();
  return height({ducks, same(figure.hspeed, 0)}, on_foot);
}
