#include "core/parents/powerupparent.h"

#include <algorithm>
#include <utility>

#include "core/level/levelmanager.h"
#include "core/parents/blockparent.h"
#include "core/parents/flight.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/words/contents.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/cap_pelto.h"
#include "hero/hero.h"
#include "hero/transform.h"

namespace {

constexpr double kAnimation = 0.15;
constexpr int kStart = 4, kStartAfterLanding = 10;  // frames
constexpr double kFlight = 0.5, kDrift = -0.6;
constexpr double kHover = 32;    // px above its landing place
constexpr double kShallow = 16;  // px below the surface that count as above it
constexpr double kLifted = 2;    // px that a bumped block has to rise before it throws
constexpr double kThrow = -3, kThrowSlow = -1.8;
constexpr double kInFront = -10;  // depth
constexpr int kPoints = 3;        // 1000

constexpr auto kCeilings = families<Solid, Physicssolid, Bullezorb_base, Onewaygate_bottom>;

}  // namespace

void Powerupparent::create() {
  frame_speed = kAnimation;
  sprite_wings = item_wings();
  alarm[SETS_OFF] = kStart;
}

void Powerupparent::removed() {
  if (wings) drop_wings(nearest(box().xcentre()), y);
}

void Powerupparent::alarm10() {
  if (paracaidas) {
    hspeed = kDrift;
  } else if (wings) {
    hspeed = kFlight * direct;
    vspeed = -kFlight;
  }
}

void Powerupparent::step() {
  swimming = is_swum(y, kShallow);
  if (burns() && deadly_liquid() && below_surface(y)) {
    make_puff(x, y).depth = kInFront;
    return remove(*this);
  }
  if (progresivo && !::outside_view(*this) && global.powerup == SMALL) {
    if (auto* mushroom = as<Powerupparent>(make_kind<Mushroom>(x, y))) {
      mushroom->wings = std::exchange(wings, false);
      mushroom->paracaidas = paracaidas;
    }
    return remove(*this);
  }
  if (!flies() && !is<Propellershroom>()) {
    collide_walls();
    apply_vertical_physics();
    if (gone()) return;
  }
  if (paracaidas) {
    sway(*this);
    if (stands()) land();
  }
  if (flies()) {
    wings_anim += wing_beat();
    vspeed = ::hover(vspeed, y - ystart, kBob);
  }
}

// Lets go of the parachute.
void Powerupparent::land() {
  make_kind<Paracaidas_go>(nearest(box().xcentre()), y);
  paracaidas = false;
  ystart = y - kHover;
  y += 1;
  hspeed = 0;
  alarm[SETS_OFF] = kStartAfterLanding;
}

void Powerupparent::vanish(Sprite puff) {
  make_puff(x, y, puff);
  remove(*this);
}

void Powerupparent::draw(Canvas& canvas) {
  draw_flight(canvas);  // behind it: it must be known by its own shape
  canvas.sprite(sprite, frame, nearest(x), y);
}

void Powerupparent::draw_flight(Canvas& canvas) const {
  if (wings) draw_wings(canvas, *this, sprite_wings, wings_anim);
  if (paracaidas) draw_parachute(canvas, nearest(x) + 8, y, angle);
}

void Powerupparent::collide_walls() {
  const bool turned = turn_at(kSolidsAndCarried, Squeezed::yields);
  if (turned && (is<Fireflower>() || is<Superflower>())) hspeed = 0;
}

void Powerupparent::contacts(Contacts<Powerupparent> on) {
  on.touch<Pelto>(&Powerupparent::touch_hero);
}

bool Powerupparent::is_lifted_by(const Blockparent& block) const {
  return block.comes_up_under(*this) && less(block.y, block.ystart - kLifted);
}

bool Powerupparent::has_ceiling(Families ceilings) const {
  return touching_any(*this, ceilings, {left(), top() - 1, right(), top()}, Exactly::shape);
}

void Powerupparent::touch_block(Blockparent& block) {
  if (is_lifted_by(block) && vspeed >= 0) {
    if (has_ceiling(kCeilings)) return vanish();
    vspeed = slow_theme() ? kThrowSlow : kThrow;
  } else if (block.comes_down_on(*this) && stands()) {
    vanish();
  }
}

bool Powerupparent::collectable() { return !exists<Pelto_transform2>() && !exists<Frozenpelto>(); }

void Powerupparent::award() {
  award_hero(x, y, kPoints).visible = shows_points();
  if (global.apariencia != KAVRA) return;
  Instance& halo = make_puff(x + 8, y, spr<"spr_KAVRA_effect_powerup">);
  halo.frame_speed = 0.25;
  halo.depth = kInFront;
}

void Powerupparent::touch_hero(Hero& hero) {
  if (!collectable()) return;
  award();
  if (sprite_get_constant(sprite) == global.powerup) {
    sound_same_form().restart();
  } else {
    hero.vspeed = hero.gravity = 0;
    transform();
    sound_new_form().restart();
  }
  remove(*this);
}

void Powerupparent::transform() {
  auto& change = make<Pelto_transform2>(0, 0);
  change.c_powerup = 1;
  change.sprite_powerup = sprite;
  if (global.powerup == CAPE) {
    change.cap = 2;  // it is taken off when the change ends
    each<Cap_pelto>([](Cap_pelto& cape) { cape.show(false); });
  }
}

Sound Powerupparent::sound_new_form() const { return sound_powerup(); }
Sound Powerupparent::sound_same_form() const {
  return global.apariencia == KAVRA ? snd<"snd_KAVRA_powerup_second"> : sound_powerup();
}
