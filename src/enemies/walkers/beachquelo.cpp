#include "enemies/walkers/beachquelo.h"

#include <cmath>
#include <utility>

#include "core/level/levelmanager.h"
#include "core/parents/blockparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/shell_looks.h"
#include "core/remains/stomped.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "mounts/carried/shell.h"

namespace {

constexpr int kHopsOut = 2, kSits = 90, kHarmless = 30;  // frames
constexpr double kAnimation = 0.15;
constexpr double kFriction = 0.05;
constexpr double kHop = -2, kSwimmingHop = -0.625;
constexpr double kWalk = 0.5;
constexpr double kStompedDepth = 6;  // px under its top; deeper he kicks it
constexpr double kFeet = 4;          // px above its bottom that do not count

}  // namespace

const Beachquelo::Looks& Beachquelo::looks() const {
  static constexpr Looks kLooks = {.seated = spr<"spr_beachquelo">,
                                   .walking = spr<"spr_beachquelo_walk">,
                                   .corpse_seated = spr<"spr_beachquelo2_deads">,
                                   .corpse_walking = spr<"spr_beachquelo_deads">,
                                   .squashed = spr<"spr_quelo_sq">,
                                   .squashed_frame = 0,
                                   .corpse_below = 8,
                                   .rise = 1,
                                   .shell = spr<"spr_shell">,
                                   .settles = 60};
  return kLooks;
}

const Beachquelo::Looks& Beachquelo_red::looks() const {
  static constexpr Looks kLooks = {.seated = spr<"spr_beachquelo_red">,
                                   .walking = spr<"spr_beachquelo_walk_red">,
                                   .corpse_seated = spr<"spr_beachquelo_red2_deads">,
                                   .corpse_walking = spr<"spr_beachquelo_red_deads">,
                                   .squashed = spr<"spr_quelo_sq_red">,
                                   .squashed_frame = 0,
                                   .corpse_below = 8,
                                   .rise = 2,
                                   .shell = spr<"spr_shell_red">,
                                   .settles = 70};
  return kLooks;
}

const Beachquelo::Looks& Beachquelo_b::looks() const {
  static constexpr Looks kLooks = {.seated = spr<"spr_beachquelo_b">,
                                   .walking = spr<"spr_beachquelo_walk_b">,
                                   .corpse_seated = spr<"spr_beachquelo_b">,
                                   .corpse_walking = spr<"spr_beachquelo_walk_b">,
                                   .squashed = spr<"spr_quelo_sq_b">,
                                   .squashed_frame = 0,
                                   .corpse_below = 0,
                                   .rise = 2,
                                   .shell = spr<"spr_shell_b">,
                                   .settles = 70};
  return kLooks;
}

const Beachquelo::Looks& Beachquelo_red_b::looks() const {
  static constexpr Looks kLooks = {.seated = spr<"spr_beachquelo_red_b">,
                                   .walking = spr<"spr_beachquelo_walk_red_b">,
                                   .corpse_seated = spr<"spr_beachquelo_red_b">,
                                   .corpse_walking = spr<"spr_beachquelo_walk_red_b">,
                                   .squashed = spr<"spr_quelo_sq_b">,
                                   .squashed_frame = 1,
                                   .corpse_below = 0,
                                   .rise = 3,
                                   .shell = spr<"spr_shell_red_b">,
                                   .settles = 70};
  return kLooks;
}

void Beachquelo::create() {
  sprite = looks().seated;
  frame_speed = 0;
  alarm[10] = kHopsOut;
}

void Beachquelo::slide_from(const Instance& hitter, double speed) {
  double way = sign(box().xcentre() - hitter.box().xcentre());
  if (way == 0 && hitter.is<Pelto>()) way = static_cast<const Hero&>(hitter).direct;
  hspeed = speed * way;
  ready = SLIDES;
  alarm[11] = kHarmless;
}

void Beachquelo::alarm10() {
  if (ready == SLIDES) return;
  y -= looks().rise;
  vspeed = swimming ? kSwimmingHop : kHop;
  Enemyparent::alarm10();
  if (is_seated()) sprite = looks().walking;
}

void Beachquelo::step() {
  static constexpr Search kSmallShells = {false, 5, 8, -2.6, -1.2, 0};
  Enemyparent::step();
  if (!gone()) live(kSmallShells);
}

void Beachquelo_red::step() {
  Beachquelo::step();
  if (!gone() && ready == WALKS) turn_at_ledge();
}

// It also hops at small shells, but fits into none.
void Beachquelo_b::step() {
  static constexpr Search kBigShells = {true, 10, 16, -4, -1.6, 0.6};
  Beachquelo::step();
  if (!gone()) live(kBigShells);
}

void Beachquelo::live(const Search& search) {
  if (jumping) swimming = false;
  Box body = box();
  body.bottom -= kFeet;
  const bool of_this_size = search.big == is<Beachquelo_b>();
  if (ready == SLIDES) {
    if (stands()) hspeed = approach(hspeed, 0, kFriction);
    if (less(std::abs(hspeed), kFriction)) {
      hspeed = 0;
      frame_speed = kAnimation;
      ready = LEAVES;
      alarm[10] = kSits;
    }
  } else if (ready == LEAVES && of_this_size && sprite == looks().walking &&
             !touching<Shell>(body)) {
    ready = WALKS;
  } else if (ready == WALKS) {
    look_for_shell(search);
  }
  if (hspeed != 0) direct = hspeed > 0 ? 1 : -1;
}

void Beachquelo::look_for_shell(const Search& search) {
  const Box body = box();
  const double near = x + search.from * direct, far = x + search.to * direct;
  const auto* shell =
      touching<Shell>({std::min(near, far), body.top, std::max(near, far), body.bottom - kFeet});
  if (shell != nullptr && !shell->held && is_small_shell(*shell) != search.big) {
    if (shell->queloinside != Shell::NOBODY) {
      hspeed = -hspeed;
    } else if (!jumping) {
      jumping = true;
      y -= 1;
      vspeed = swimming ? search.swimming_hop : search.hop;
      if (search.speed != 0) hspeed = search.speed * direct;
    }
  }
  if (!jumping || !stands() || (search.big && touching<Shell>(body))) return;
  jumping = false;
  if (search.big && more(std::abs(hspeed), kWalk)) hspeed = kWalk * direct;
}

void Beachquelo::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct), .yscale = yscale});
}

// --- What it meets ---------------------------------------------------------------------------

void Beachquelo::contacts(Contacts<Beachquelo> on) { on.touch<Shell>(&Beachquelo::creep_into); }

void Beachquelo::creep_into(Shell& shell) {
  const bool reaches = box().moved(0, -kFeet).touches(shell.box());
  if (shell.held || !jumping || ready != WALKS || !reaches || shell.sprite != looks().shell) return;
  const ShellLook& look = shell_look(shell.sprite);
  shell.sprite = look.occupied[PELK];
  shell.queloinside = look.hides;
  if (key && shell.key) free_key(shell);
  shell.key |= std::exchange(key, false);
  shell.settle(looks().settles);
  remove(*this);
}

void Beachquelo::separate() {
  if (ready == WALKS) Enemyparent::separate();
}

// Its own shell does not stop it.
void Beachquelo::collide_walls() {
  static constexpr auto kWalls = families<Solid, Solidphy, Bullezorb_base>;
  if (hspeed == 0) return;
  const double edge = hspeed > 0 ? right() : left() - 1;
  const auto* carried = as<Holdparent>(world.touching(
      ::kind<Enemyparent_held>, {edge, top() + 1, edge + 1, bottom() - kFeet}, Exactly::box, this));
  const bool in_the_way = carried != nullptr && carried->sprite != looks().shell &&
                          (!carried->held || is<Beachquelo_red>());
  if (!runs_into(*this, kWalls) && !in_the_way) return;
  hspeed = ready == SLIDES ? 0 : -hspeed;
  leave_walls(*this, Squeezed::stays);
}

void Beachquelo::touch_block(Blockparent& block) {
  if (block.vspeed < 0) vspeed = kHop;
}

// A seated one is kicked away.
void Beachquelo::touch_hero(Hero& hero) {
  if (!cankill) return;
  if (!is_seated() || comes_from_above(hero, *this, kStompedDepth))
    return Enemyparent::touch_hero(hero);
  snd<"snd_kick">.play();
  make_puff(box().xcentre(), box().ycentre() - 8, spr<"spr_spinthump">);
  die(hero);
  hero.kick_pose();
}

// --- What ends it ----------------------------------------------------------------------------

Corpse Beachquelo::corpse() const {
  return {.sprite = is_seated() ? looks().corpse_seated : looks().corpse_walking,
          .direct = direct,
          .below = looks().corpse_below};
}

void Beachquelo::removed() {
  if (playing_level()) drop_key();
}

void Beachquelo::stomped(Instance&) {
  auto& flat = make<Stomped>(x, y);
  flat.sprite = looks().squashed;
  flat.frame = looks().squashed_frame;
  remove(*this);
}
