#include "enemies/walkers/ceiling_walker.h"

#include <cmath>

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/wings_dead.h"
#include "enemies/walkers/hubbet_ceiling.h"
#include "engine/world/reals.h"
#include "mounts/carried/shell.h"

namespace {

constexpr int kNeedsCeiling = 5;  // frames after it was made
constexpr double kSight = 32;     // px to both sides
constexpr double kKnockedUp = 2;

}  // namespace

void Ceiling_walker::create() { alarm[4] = kNeedsCeiling; }

void Ceiling_walker::draw(Canvas& canvas) {
  const double turned = sprite->height() - 2 * sprite->yorigin();
  canvas.sprite(sprite, frame, nearest(x), y + (inup ? turned : 0),
                {.xscale = double(direct), .yscale = inup ? -1.0 : 1.0});
  if (wings)
    draw_enemy_wings(canvas, form().wings[global.apariencia], wings_anim, x - 9 * direct,
                     y - form().wings_above, direct);
  if (paracaidas) draw_parachute(canvas, x, y - form().parachute_above);
}

// --- Under a ceiling -------------------------------------------------------------------------

void Ceiling_walker::crawl() {
  if (ready) return drop();
  look_for_hero();
  const double toe = hspeed < 0 ? left() : right(), over = y - form().edge;
  if (hspeed != 0 && !touching<Solid>({toe, over, toe, over})) hspeed = -hspeed;
  if (cankill &&
      !touching_any(*this, families<Solid, Physicssolid>, box().moved(0, -form().ceiling)))
    return die(*this);
  separate();
  collide_walls();
  if (hspeed != 0) direct = hspeed > 0 ? 1 : -1;
}

void Ceiling_walker::look_for_hero() {
  const auto* hero = world.first(::kind<Pelto>);
  if (hero == nullptr || !less(std::abs(hero->x - x), kSight) || !more(hero->y, y)) return;
  hspeed = 0;
  ready = true;
}

void Ceiling_walker::drop() {
  auto& falling = make<Hubbet_ceiling>(x, y);
  falling.sprite = shell();
  if (form().tough) falling.hardness = INVULNERABLE;
  remove(*this);
}

// --- What ends it ----------------------------------------------------------------------------

Shell& Ceiling_walker::leave_shell(double yshell, int wakes) {
  auto& left = make<Shell>(x, yshell);
  left.sprite = shell();
  left.queloinside = Shell::OWNER;
  if (form().tough) left.hardness = GHOSTLY;
  left.wake_after(wakes);
  return left;
}

void Ceiling_walker::flipped(Instance& hitter) {
  Shell& left = leave_shell(inup ? y + form().hangs_lower : y - kKnockedUp, form().wakes);
  left.flip = form().turns_over;
  if (!inup) left.hop_off(*this, hitter);
  remove(*this);
}

void Ceiling_walker::pow_hit(Instance&) {
  leave_shell(y, form().wakes).flip = true;
  remove(*this);
}

void Ceiling_walker::drown(double line) { sink(line, inup ? shell() : sprite.get()); }

void Ceiling_walker::removed() {
  if (wings) drop_wings(x + 8 * direct, y + 9);
}

void Ceiling_walker::drop_wings(double xwings, double ywings) {
  make<Wings_dead>(xwings, ywings).direct = direct;
}
