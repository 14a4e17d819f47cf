#pragma once
#include "core/words/kinds.h"
#include "engine/picture/sprite.h"

class Hero;

// The companion of the style Pelk has three bodies: ridden (Drovi2), waiting (Drovi_abandon) and
// running away (Drovi_runaway). What he is and what he has in his mouth goes along from one to the
// next: `static_cast<Anteater&>(next) = *this`.
struct Anteater {
  enum Colour { GREEN, RED };  // the red one breathes fire and has no use for his tongue

  int color = GREEN;
  KindId mouthholder = kNoKind;  // what he will spit; none: his mouth is empty
  Sprite mouthsprite;            // and how that looks

  bool full() const { return mouthholder != kNoKind; }
  void empty_mouth() {
    mouthholder = kNoKind;
    mouthsprite = {};
  }
};

// Pictures of one colour; `fm` has a full mouth.
struct AnteaterLook {
  Sprite s_drovi, s_drovi_jump, s_drovi_wait;
  Sprite s_drovi_fm, s_drovi_fm_jump, s_drovi_fm_wait;
  Sprite s_drovi_lick, s_drovi_swallow;  // on the ground and in the air
  Sprite runaway;
};
const AnteaterLook& look_of(const Anteater& anteater);

// The hero comes down onto his back.
void mount_anteater(Hero& hero, double x, double y, int direct, const Anteater& anteater);
