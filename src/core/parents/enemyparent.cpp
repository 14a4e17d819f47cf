#include "core/parents/enemyparent.h"

#include <algorithm>

#include "core/parents/blockparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/remains/enemyparent_lava.h"
#include "core/words/exceptions.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr double kWalk = 0.5, kSlowWalk = 0.3;
constexpr double kSlowWalkDepth = 16;  // px under the surface
constexpr double kPushFriction = 0.08;
constexpr double kSinkHeight = 20;  // px over lava at which it is lost
constexpr double kSole = 4;         // the same, under its feet
constexpr double kCrushReach = 6, kCrushTop = 2, kCrushBottom = 30;
constexpr double kCrushedBelow = 16;

// Who may walk faster than the others. Whoever is faster than his pace, by a push or by his own
// `hspeed`, is braked to it within a few frames: a new fast walker needs a row here.
struct Pace {
  KindId family;
  double speed, slow_speed;
};
const Pace kPaces[] = {
    {kind<Digwen_chase>, 1.5, 0.6},
    {kind<Chain_vrask_free>, 1, 0.5},
    {kind<Eggparent>, 1, 0.5},
    {kind<Pyrrot_ready>, 0.7, 0.5},
};

double pace(const Instance& enemy) {
  const auto* own = std::find_if(std::begin(kPaces), std::end(kPaces), [&enemy](const Pace& one) {
    return is_family(enemy.kind(), one.family);
  });
  if (own == std::end(kPaces)) return slow_theme() ? kSlowWalk : kWalk;
  return slow_theme() ? own->slow_speed : own->speed;
}

// The solids in an area that move; nearly always none.
const std::vector<Instance*>& movers(const Instance& asker, const Box& area) {
  static std::vector<Instance*> found;  // kept, since every enemy asks in every frame
  found.clear();
  for (KindId family : families<Solid, Muncher, Cannon>)
    world.touching_all(family, area, &asker, found);
  std::erase_if(found,
                [](const Instance* solid) { return solid->hspeed == 0 && solid->vspeed == 0; });
  return found;
}

// What holds a thing that something else pushes that way.
bool is_wall(const Instance& asker, const Box& line, double way) {
  double side = line.left - (way > 0 ? 1 : 0);
  return touching_any(asker, families<Solid, Bullezorb_base, Muncher, Pinchos, Cannon>, line,
                      Exactly::shape) ||
         world.touching(gate_against(way), {side, line.top, side + 1, line.bottom}, Exactly::box,
                        &asker);
}

}  // namespace

void Enemyparent::contacts(Contacts<Enemyparent> on) { on.touch<Pelto>(&Enemyparent::touch_hero); }

double Enemyparent::walking_speed() const {
  return is_slowed(y, kSlowWalkDepth) ? kSlowWalk : kWalk;
}

void Enemyparent::alarm10() {
  if (hspeed == 0) hspeed = walking_speed() * direct;
}

void Enemyparent::begin_step() {
  if (is_squeezed() && !goes_off()) die(*this);
}

bool Enemyparent::goes_off() {
  if (!is<Pyrrot>()) return false;
  explode(*this);
  return true;
}

bool Enemyparent::is_squeezed() const {
  Box body = box();
  if (body.empty()) return false;
  double top = body.top + kCrushTop, bottom = y + kCrushBottom;
  const std::vector<Instance*>& near =
      movers(*this, {x - kCrushReach, top, x + kCrushReach, bottom});
  if (near.empty()) return false;

  bool grounded = vspeed == 0 && gravity == 0;
  Box middle{x, top, x, top}, feet{body.left + 3, body.bottom, body.right - 3, body.bottom + 1};
  if (grounded && touching_any(*this, families<Solidtop, Pinchos>, feet) &&
      std::any_of(near.begin(), near.end(), [&](const Instance* solid) {
        return solid->is<Solid>() && solid->vspeed > 0 && solid->box().touches(middle) &&
               less(solid->y, y + kCrushedBelow);
      }))
    return true;

  return std::any_of(near.begin(), near.end(), [&](const Instance* solid) {
    double way = sign(solid->hspeed);
    double behind = x - kCrushReach * way, ahead = x + kCrushReach * way;
    return way != 0 && solid->box().touches({behind, top, behind, bottom}) &&
           is_wall(*this, {ahead, top, ahead, bottom}, way);
  });
}

void Enemyparent::step() {
  swimming = is_afloat(*this);
  if (move() && !spares(LAVA_PROOF, *this)) sink(y + kSinkHeight);
}

void Enemyparent::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct)});
}

bool Enemyparent::move() {
  separate();
  collide_walls();
  apply_vertical_physics();
  if (gone()) return false;
  if (hspeed != 0) direct = hspeed > 0 ? 1 : -1;
  return true;
}

bool Enemyparent::sink(double height, Sprite look) {
  return sink_into_lava(*this, height, direct, look, seat());
}
bool Enemyparent::sink() { return sink(bottom() + kSole); }

void Enemyparent::separate() {
  Box body = box();
  body.bottom -= 4;
  const auto* other = touching<Enemyparent>(body);
  if (other != nullptr && other->visible && !spares(PASSED_THROUGH, *other))
    part_from(*this, *other);
  const Instance* carried = world.touching(::kind<Enemyparent_held>, body, Exactly::box, this);
  if (carried != nullptr && !static_cast<const Holdparent*>(carried)->inmune)
    part_from(*this, *carried);

  brake_to_pace();
}

void Enemyparent::brake_to_pace() {
  if (is_exactly<Grinder>()) return;
  double most = pace(*this) * direct;
  if (more(hspeed * direct, most * direct)) hspeed = approach(hspeed, most, kPushFriction);
}

void Enemyparent::turn_at_ledge() {
  if (!stands() || hspeed == 0) return;
  const Box body = box();
  auto has_floor = [&](double way) {
    return touching_any(*this, kFloors, under_toes(body, way)) != nullptr;
  };
  if (has_floor(hspeed)) return;
  if (has_floor(-hspeed) && !is_held_back(*this, -hspeed, column_beside(body, -hspeed)))
    hspeed = -hspeed;
  else
    x -= hspeed;  // too large for its pillar or ledge, it treads on the spot
}

void Enemyparent::die(Instance& hitter) {
  auto& corpse = make<Enemy_dead>(x, y);
  corpse.sprite = sprite;
  corpse.frame = frame;
  corpse.direct = direct;
  corpse.hspeed = away_from(hitter, *this);
  remove(*this);
}

void Enemyparent::flipped(Instance& hitter) { die(hitter); }

void Enemyparent::touch_block(Blockparent& block) {
  bool from_below = block.comes_up_under(*this) && vspeed >= 0;
  bool from_above = block.comes_down_on(*this) && stands();
  if (!from_below && !from_above) return;
  sound_kick().restart();
  award_over(*this, 0);
  bool turns_over = from_below && spares(BUMP_PROOF, *this);
  turns_over ? flipped(block) : die(block);
}
