#include "items/blocks/powerupsprout.h"

#include <algorithm>

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/powerupparent.h"
#include "core/parents/surroundings.h"
#include "core/words/contents.h"
#include "core/words/roles.h"
#include "core/words/sound_pickers.h"

namespace {

constexpr double kRise = 0.5;
constexpr int kRiseFrames = 32;
constexpr double kShallow = 16;       // px below the surface that count as above it
constexpr double kBehindBlocks = 10;  // depth

constexpr int kRising[] = {BIG,   FIRE,   SUPERBALL, COSTUME, HEN,   FROG,
                           ACORN, HAMMER, PENGUIN,   GIANT,   ONEUP, STAR};
// Out of a note block these stand where their picture begins.
constexpr int kUncentred[] = {BIG,     FIRE, SUPERBALL, HEN,       HAMMER, ACORN, PROPELLER, FROG,
                              PENGUIN, CAPE, LEAF,      GREEN_EGG, ONEUP,  GIANT, STAR};

template <class List>
bool contains(const List& list, int code) {
  return std::find(std::begin(list), std::end(list), code) != std::end(list);
}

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

bool solid_at(const Instance& asker, double px, double py) {
  return touching_any(asker, kSolidWalls, {px, py, px, py});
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
  type = contains(kRising, s_sprout) ? 0 : 1;
  if (type == 1) {
    alarm[2] = 1;
    return;
  }
  visible = true;
  vspeed = downwards ? kRise : -kRise;
  alarm[1] = kRiseFrames;
}

void Powerupsprout::alarm1() {
  for (KindId obstacle : kSolidWalls)
    if (world.meeting(obstacle, *this, 0, 0, Exactly::box)) {
      make_kind<Detroy_enemy>(x + 8, y + 8);
      return remove(*this);
    }
  if (Instance* content = constant_make_object(x, y, s_sprout)) equip(*content, wings);
  remove(*this);
}

void Powerupsprout::alarm2() { pop(centring(), {2, 1}, {0.3, 0.1}); }

double Powerupsprout::centring() const {
  return s_sprout != SIDEWAYS_SPRING && sprite->xorigin() != 0 ? 8 : 0;
}

bool Powerupsprout::is_blocked(double px, double py) const { return solid_at(*this, px, py); }

bool Powerupsprout::is_slowed() const { return is_swum(y, kShallow); }

void Powerupsprout::pop(double dx, const Push& heavy, const Push& light) {
  swimming = is_slowed();
  // It stands on the block, or hangs from it.
  Box shape = sprite->box();
  double origin = sprite->yorigin();
  double px = x + dx, py = downwards ? y + 16 + origin - shape.top : y - (shape.bottom - origin);
  bool blocked = downwards ? solid_at(*this, px, py) : is_blocked(px, py);
  if (blocked) {
    make_kind<Detroy_enemy>(x + 8, downwards ? y + 24 : y - 8);
  } else if (s_sprout == VINE) {
    auto* vine = dynamic_cast<Downwards*>(make_kind<Beanstalk>(x, ystart));
    if (vine) vine->downwards = downwards;
  } else if (Instance* content = constant_make_object(px, py, s_sprout)) {
    equip(*content, wings);
    bool car = s_sprout == CLOWN_CAR || s_sprout == FIRE_CLOWN_CAR;
    bool flier = wings && (s_sprout == BEETLE || s_sprout == SPINY);
    const Push& push = car || flier ? light : heavy;
    if (!downwards) content->vspeed = -(swimming ? push.water : push.land);
  }
  remove(*this);
}

void Powerupsprout_note::alarm0() {
  (s_sprout == SUPERBALL ? snd<"snd_ORVO_sprout_superflower"> : sound_sprout()).play();
  type = contains(kUncentred, s_sprout) ? 0 : 1;
  alarm[2] = 1;
}

void Powerupsprout_note::alarm2() { pop(type == 0 ? 0 : centring(), {5, 2}, {0.3, 0.15}); }

bool Powerupsprout_note::is_blocked(double, double) const { return solid_at(*this, x, y - 8); }
bool Powerupsprout_note::is_slowed() const { return ::is_slowed(y, kShallow); }
