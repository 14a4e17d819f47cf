#include "items/blocks/powerupsprout.h"

#include <algorithm>
#include <cmath>

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/powerupparent.h"
#include "core/parents/surroundings.h"
#include "core/words/contents.h"
#include "core/words/roles.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"

namespace {

constexpr int kRiseFrames = 32;
constexpr double kShallow = 16;       // px below the surface that count as above it
constexpr double kBehindBlocks = 10;  // depth

constexpr int kRising[] = {BIG,   FIRE,   SUPERBALL, COSTUME, HEN,   FROG,
                           ACORN, HAMMER, PENGUIN,   GIANT,   ONEUP, STAR};

template <class T>
T* in_family(Instance& thing) {
  return thing.is<T>() ? static_cast<T*>(&thing) : nullptr;
}

// Whatever can look somewhere looks to the right.
void equip(Instance& thing, bool wings) {
  if (auto* item = in_family<Powerupparent>(thing)) {
    item->direct = 1;
    item->wings = wings;
  } else if (auto* enemy = in_family<Enemyparent>(thing)) {
    enemy->direct = 1;
    enemy->wings = wings;
  } else if (auto* carried = in_family<Holdparent>(thing)) {
    carried->direct = 1;
  }
}

}  // namespace

void Powerupsprout::create() {
  visible = false;
  depth = kBehindBlocks;
  frame_speed = 0;
  alarm[0] = 1;
}

void Powerupsprout::alarm0() {
  if (sprite == spr<"spr_ORVO_kest">)
    snd<"snd_ORVO_kest_itemappear">.play();
  else if (sprite == spr<"spr_ORVO_superflower">)
    snd<"snd_ORVO_sprout_superflower">.play();
  else
    sound_sprout().play();
  if (s_sprout == ONEUP) frame = sprite == spr<"spr_rotten_b"> ? global.apariencia : 1;
  rises_ = std::ranges::count(kRising, s_sprout) > 0;
  if (!rises_) {
    alarm[2] = 1;
    return;
  }
  visible = true;
  const Place out = outside();
  const double scale = kCell / shape().height();  // a giant grows on its way
  xscale = yscale = scale;
  growth_ = (1 - scale) / kRiseFrames;
  x = out.x;
  y = ystart - scale * shape().top;
  vspeed = (out.y - y) / kRiseFrames;
  alarm[1] = kRiseFrames;
}

void Powerupsprout::step() {
  if (rises_) xscale = yscale = yscale + growth_;
}

void Powerupsprout::alarm1() {
  is_barred() ? vanish() : void(let_out());
  remove(*this);
}

void Powerupsprout::alarm2() { pop({2, 1}, {0.3, 0.1}); }

// --- The way out -----------------------------------------------------------------------------

Box Powerupsprout::shape() const {
  return sprite->box().moved(-sprite->xorigin(), -sprite->yorigin());
}

// Over or under the middle of the block. What pops out stands on it at once, a pixel deep.
Powerupsprout::Place Powerupsprout::outside() const {
  const double over = ystart - (rises_ ? 1 : 0) - shape().bottom;
  return {xstart + (shape().left < 0 ? kCell / 2 : 0),
          downwards ? ystart + kCell - shape().top : over};
}

bool Powerupsprout::is_barred() const {
  const double px = xstart + kCell / 2, py = ystart + (downwards ? 1.5 : -0.5) * kCell;
  return touching_any(*this, kSolidWalls, {px, py, px, py}) != nullptr;
}

Instance* Powerupsprout::let_out() {
  const Place out = outside();
  Instance* content = constant_make_object(out.x, out.y, s_sprout);
  if (content == nullptr) return nullptr;
  equip(*content, wings);
  if (from && from->vspeed != 0) from->let_out = *content;
  return content;
}

void Powerupsprout::vanish() {
  make_kind<Detroy_enemy>(xstart + kCell / 2, ystart + (downwards ? 1.5 : -0.5) * kCell);
}

void Powerupsprout::pop(const Push& heavy, const Push& light) {
  if (is_barred()) {
    vanish();
  } else if (s_sprout == VINE) {
    grow_vine(x, ystart, downwards);
  } else if (Instance* content = let_out()) {
    const bool goose = s_sprout == GOOSE || s_sprout == RED_GOOSE;
    const bool flier = wings && (s_sprout == BEETLE || s_sprout == SPINY);
    const Push& push = goose || flier ? light : heavy;
    const double own = std::abs(content->vspeed);  // a key's
    content->vspeed = downwards ? own : -(is_slowed() ? push.water : push.land);
  }
  remove(*this);
}

bool Powerupsprout::is_slowed() const { return is_swum(y, kShallow); }

void Powerupsprout_note::alarm0() {
  (s_sprout == SUPERBALL ? snd<"snd_ORVO_sprout_superflower"> : sound_sprout()).play();
  alarm[2] = 1;
}

void Powerupsprout_note::alarm2() { pop({5, 2}, {0.3, 0.15}); }

bool Powerupsprout_note::is_slowed() const { return ::is_slowed(y, kShallow); }

void grow_vine(double x, double y, bool downwards) {
  if (auto* tip = dynamic_cast<Downwards*>(make_kind<Beanstalk>(x, y))) tip->downwards = downwards;
}
