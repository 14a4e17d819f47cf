#include "mounts/carried/enemyparent_held.h"

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "hero/shots/fireball.h"

namespace {

constexpr double kFriction = 0.085;  // beside that of all carried things
constexpr double kDeepIn = 4;        // px that a carried one has to reach into an enemy
constexpr int kPointsForBoth = 4;    // 2000

}  // namespace

void Enemyparent_held::contacts(Contacts<Enemyparent_held> on) {
  on.touch<Enemyparent>(&Enemyparent_held::touch_enemy);
  on.touch<Enemyparent_held>(
      &Enemyparent_held::touch_carried, [](const Instance& self, const Instance& other) {
        return self.hspeed != 0 || static_cast<const Enemyparent_held&>(other).held;
      });
  on.touch<Shell_held>(&Enemyparent_held::touch_shell);
  on.touch<Fireball>(&Enemyparent_held::touch_fireball);
  on.touch<Explosion>(&Enemyparent_held::touch_deadly);
  on.touch<Invincibility>(&Enemyparent_held::touch_deadly);
}

void Enemyparent_held::create() {
  Holdparent::create();
  be_untouchable();
}

void Enemyparent_held::step() {
  Holdparent::step();
  if (!gone() && !held && !inwall && stands() && exists<Pelto>())
    hspeed = approach(hspeed, 0, kFriction);
}

void Enemyparent_held::end_step() { held ? Holdparent::end_step() : ride_platforms(); }

void Enemyparent_held::turn_with(const Hero& hero) { direct = hero.stompstyle ? 1 : hero.direct; }

// --- What it kills, and what kills it --------------------------------------------------------

void Enemyparent_held::thump() const {
  make_puff(box().xcentre(), box().ycentre() - 8, spr<"spr_spinthump">);
}

bool Enemyparent_held::runs_down(const Enemyparent& enemy) const {
  const bool thrown = vspeed < 0 || (hspeed != 0 && vspeed == 0);
  return !held && thrown && !enemy.cowers();
}

bool Enemyparent_held::strikes(const Enemyparent& enemy) const {
  return !inmune && (held ? more(bottom(), enemy.top() + kDeepIn) : runs_down(enemy));
}

void Enemyparent_held::touch_enemy(Enemyparent& enemy) {
  if (enemy.hardness >= INVULNERABLE || !strikes(enemy)) return;
  sound_kick().restart();
  enemy.die(*this);
  if (held) die(enemy);
}

void Enemyparent_held::touch_carried(Enemyparent_held& other) {
  if (hardness >= INVULNERABLE || held) return;
  sound_kick().restart();
  award_over(*this, kPointsForBoth);
  thump();
  if (other.held) die(other);
  other.die(*this);
}

void Enemyparent_held::touch_shell(Instance& shell) {
  if (!held) {
    sound_kick().restart();
    thump();
  }
  die(shell);
}

void Enemyparent_held::touch_fireball(Fireball& fireball) {
  if (is<Pyrrot_hold>()) return;  // fireballs push those
  if (hardness < INVULNERABLE) die(fireball);
  fireball.burst();
}

void Enemyparent_held::touch_deadly(Instance& other) {
  if (hardness >= INVULNERABLE) return;
  thump();
  die(other);
}

void Enemyparent_held::touch_block(Blockparent& block) {
  if (held || !kickme || inmune || !block.comes_up_under(*this)) return;
  sound_kick().restart();
  award_over(*this, 0);
  thump();
  y -= 1;
  be_untouchable();
  special_hit(block);
}

void Enemyparent_held::die(Instance& hitter) {
  auto& corpse = make<Enemy_dead>(x, y);
  corpse.sprite = sprite;
  corpse.hspeed = away_from(hitter, *this);
  remove(*this);
}
