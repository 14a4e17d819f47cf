#include "enemies/walkers/shell_held.h"

#include <cmath>

#include "core/parents/blockparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/remains/shell_looks.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "enemies/walkers/beachquelo.h"
#include "enemies/walkers/saddle.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "mounts/carried/shell.h"
#include "mounts/worn/helmet.h"

namespace {

constexpr double kAnimation = 0.2, kKavraAnimation = 0.25;
constexpr double kSpeedUp = 0.05;
constexpr double kDiveDepth = 16;       // px under the surface
constexpr int kHard = 2, kGetsTop = 4;  // frames
constexpr double kGapAcross = 4, kGapDown = 2, kDrop = 4;
constexpr double kBumper = 8;  // px below it

constexpr double kBareSlide = 3;
constexpr int kBothPoints = 5;  // 4000

constexpr Saddle kTop{.cells = 1, .above = 0, .reach_up = 8, .reach = 7, .lowest = 28};

}  // namespace

void Shell_held::create() {
  edible = 1;
  frame_speed = by_style(kAnimation, kKavraAnimation);
  alarm[10] = kGetsTop;
}

void Shell_held::removed() { remove(mytopid); }

void Shell_held::be_untouchable(int frames) {
  inmune = true;
  alarm[2] = frames;
}

void Shell_held::step() {
  const Instance* surface = liquid();
  swimming = slow_theme() ||
             (swimming_water() && surface != nullptr && at_least(y, surface->y + kDiveDepth));
  if (hspeed != 0 && less(std::abs(hspeed), spd))
    hspeed = approach(hspeed, spd * sign(hspeed), kSpeedUp);
  drop_into_gap();
  prevhspeed = hspeed;
  collide_walls();
  const bool turned = hspeed != prevhspeed;
  apply_vertical_physics();
  if (gone()) return;
  if (turned) strike_wall();
  if (!floats() && sink()) return;
  auto* hero = first<Hero>();
  if (hero != nullptr && mytopid) kTop.carry(*this, *hero);
}

// Also into one as narrow as itself.
void Shell_held::drop_into_gap() {
  if (fall_) {
    fall_ = !stands();
    return;
  }
  const Box feet{left(), bottom(), right(), bottom() + 1};
  if (!stands() || !exists<Pelto>() || touching_any(*this, kFloors, feet)) return;
  x = kGapAcross * nearest(x / kGapAcross);
  y = kGapDown * nearest(y / kGapDown) + kDrop;
  fall_ = true;
}

void Shell_held::apply_vertical_physics() {
  constexpr Fall kAir{0.22, 4}, kWater{0.02, 2};
  fall(swimming ? kWater : kAir);
  if (is_lost()) return leave_level();
  ride_platforms();
}

void Shell_held::strike_wall() {
  if (!::outside_view(*this)) sound_bump().restart();
  hardness = GHOSTLY;  // so that it does not strike itself
  alarm[0] = kHard;
  Instance* bump = make_kind<Blockbumper>(x, y);
  if (bump != nullptr && !is_small_shell(*this)) bump->mask = spr<"spr_blockbumper_tall">;
}

void Shell_held::alarm0() {
  Box below = box();
  below.bottom += kBumper;
  if (touching<Blockbumper>(below) || touching<Blockparent>(box()))
    alarm[0] = 1;
  else
    hardness = shell_look(sprite).owner == ::kind<Hubbetbeetle> ? HARD : SOFT;
}

void Shell_held::draw(Canvas& canvas) {
  draw_shell(canvas, *this, flip, {.xscale = double(direct)});
}

void Shell_held::alarm10() {
  if (!top_requested || is_spiny_shell(*this)) return;
  kTop.put_on(*this);
}

// --- Whom it meets ---------------------------------------------------------------------------

void Shell_held::contacts(Contacts<Shell_held> on) {
  on.touch<Enemyparent>(&Shell_held::touch_enemy);
}

void Shell_held::touch_enemy(Enemyparent& enemy) {
  const bool shell = enemy.is<Shell_held>();
  if (hspeed != 0 && enemy.hardness < INVULNERABLE) {
    if (auto* hero = first<Hero>()) musicalscale_shell(hero->hitpoint, enemy);
    enemy.die(*this);
  }
  if (!shell) return;
  sound_kick().restart();
  make_puff(box().xcentre(), box().ycentre() - 8, spr<"spr_spinthump">);
  if (!enemy.gone()) enemy.die(*this);
  award_over(*this, kBothPoints);
  die(enemy);
}

void Shell_held::touch_hero(Hero& hero) {
  if (inmune) return;
  const KindId shell = shell_look(sprite).resting;
  const KindId helmet = shell == ::kind<Shell_empty>   ? ::kind<Helmet>
                        : shell == ::kind<Spiny_empty> ? ::kind<Helmet_spiny>
                                                       : kNoKind;
  const bool on_his_head = comes_from_above(*this, hero);
  if (helmet != kNoKind && vspeed > 0 && on_his_head && put_on_helmet(hero, helmet))
    return remove(*this);
  Enemyparent::touch_hero(hero);
}

// --- What ends it ----------------------------------------------------------------------------

void Shell_held::die(Instance& hitter) { leave_shell_corpse(*this, hitter, y + 8); }

void Shell_held::stomped(Instance& hitter) {
  if (top_requested || mytopid) return;
  if (queloinside > 0) {
    const KindId bird =
        queloinside == Shell::RED_TAILORBIRD_HIDES ? ::kind<Beachquelo_red> : ::kind<Beachquelo>;
    auto& bare = static_cast<Beachquelo&>(*world.make(bird, x, y));
    bare.slide_from(hitter, kBareSlide);
    queloinside = Shell::NOBODY;
  }
  come_to_rest().inwall = true;
}

Shell& Shell_held::come_to_rest() {
  auto& shell = static_cast<Shell&>(*world.make(shell_look(sprite).resting, x, y));
  shell.sprite = sprite;
  shell.flip = flip;
  if (global.apariencia != PELK || queloinside != Shell::NOBODY) {
    shell.queloinside = queloinside;
    if (shell.is_exactly<Shell>())
      shell.wake_after(global.apariencia == PELK ? Shell::kWakesKnocked : Shell::kWakesStomped);
  }
  remove(*this);
  return shell;
}

void Shell_held::flipped(Instance& hitter) {
  const bool empty_beetle = shell_look(sprite).resting == ::kind<Shell_empty>;
  auto& shell = static_cast<Shell&>(
      *world.make(empty_beetle ? ::kind<Shell_empty> : ::kind<Shell>, x, y - 1));
  shell.sprite = sprite;
  shell.flip = !empty_beetle;
  shell.hop_off(*this, hitter);
  if (!empty_beetle && (global.apariencia != PELK || queloinside != Shell::NOBODY)) {
    shell.queloinside = queloinside;
    shell.wake_after(Shell::kWakesKnocked);
  }
  remove(*this);
}
