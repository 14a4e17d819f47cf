#include "editor/placeholders/placed_tunes.h"

#include <algorithm>

#include "core/words/global.h"
#include "engine/world/reals.h"

namespace {

struct Tune {
  KindId trigger;
  bool Session::*in_force;
  Ref<> Session::*setter;  // itself, with which it ends; none: it plays on
  Sprite emblem;
};
template <class Name>
KindId row() {
  return sizeof(Row<Name, Placed_tune>) > 0 ? kind<Name> : kNoKind;
}

const Tune kTunes[] = {
    {row<Q48_or>(), &Session::q48_music, nullptr, spr<"spr_Q48">},
    {row<Boss_or>(), &Session::boss_music, &Session::vorgo_obj, spr<"spr_vorgo">},
    {row<Bonus_or>(), &Session::bonus_music, &Session::bonus_obj, spr<"spr_bonus">},
};
const Tune& tune_of(KindId trigger) { return *std::ranges::find(kTunes, trigger, &Tune::trigger); }

constexpr double kOverDisplay = -50;
constexpr double kMiddleX = World::kViewWidth / 2.0, kMiddleY = World::kViewHeight / 2.0;

constexpr double kShrink = 0.012, kSmallest = 0.2;
constexpr double kDim = 0.5, kFade = 0.02;
constexpr int kBrightens = 25;  // frames

constexpr double kRoll = 3, kTurn = -6;                 // px and degrees a frame
constexpr double kWheelsApart = 88, kFadesAfter = 300;  // px
constexpr double kWheelAlpha = 0.6, kWheelFade = 0.01;

}  // namespace

// --- The triggers ----------------------------------------------------------------------------

// Those who walk on behind the goal leave its jingle alone.
void Placed_tune::touched(Instance& by) {
  if (!by.is<Pelto>() || can_active || global.*tune_of(kind()).in_force) return;
  if (!my_object && !exists<Efecto_musica>()) fire_effect();
}

void Placed_tune::fire_effect() {
  const Tune& tune = tune_of(kind());
  if (kind() == ::kind<Bonus_or>)
    my_object = make<Efecto_musica_bonus>(world.view().left, world.view().top + kMiddleY);
  else
    my_object = make<Efecto_musica>(x, y);
  my_object->sprite = tune.emblem;
  can_active = true;
  if (tune.setter != nullptr) {
    global.boss_music = global.bonus_music = false;  // one of them ends the other
    global.*tune.setter = this;
  }
  global.*tune.in_force = true;
}

// --- The emblems -----------------------------------------------------------------------------

void Efecto_musica::create() {
  depth = kOverDisplay;
  alpha = kDim;
}

void Efecto_musica::end_step() {
  if (!more(scale_, kSmallest)) return remove(*this);
  const Box view = world.view();
  x = view.left + kMiddleX;
  y = view.top + kMiddleY;
  scale_ -= kShrink;
  alpha = std::max(0.0, alpha + (++age_ <= kBrightens ? kFade : -kFade));
}

void Efecto_musica::draw(Canvas& canvas) {
  canvas.sprite(sprite, 0, x, y, {.xscale = scale_, .yscale = scale_, .alpha = alpha});
}

void Efecto_musica_bonus::create() {
  depth = kOverDisplay;
  frame_speed = 0;
  hspeed = kRoll;
  alpha = kWheelAlpha;
}

void Efecto_musica_bonus::end_step() {
  angle += kTurn;
  if (!more(x - xstart, kFadesAfter)) return;
  alpha -= kWheelFade;
  if (!more(alpha, 0)) remove(*this);
}

void Efecto_musica_bonus::draw(Canvas& canvas) {
  for (int wheel : {0, 1, 2})
    canvas.sprite(sprite, wheel, x, y + (wheel - 1) * kWheelsApart,
                  {.angle = angle, .alpha = alpha});
}
