#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/shell_looks.h"
#include "core/words/exceptions.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

// What happens when the hero touches an enemy: by how deep he has come into it from above, by what
// he does and wears, and by the enemy's `stomp`.
namespace {

// How far his feet may be under the enemy's top when he comes from above, and an enemy's under his.
constexpr double kUsual = 5, kPounding = 14, kEmptyShell = 12, kShell = 15, kOntoHelmet = 3;

struct Stomping {
  Enemyparent& enemy;
  Hero& hero;
  bool shell = enemy.is<Shell_held>();
  bool empty_shell = global.apariencia != KAVRA && is_empty_shell(enemy);
  bool spiny_shell = shell && is_spiny_shell(enemy);

  void carry_out() {
    if (is_pounded()) return kill();
    if (is_trodden_in_shoe()) {
      hero.stomp_bounce();
      exists<Tobbel_ossel>() ? musicalscale_kick(hero.hitpoint, enemy)
                             : musicalscale(hero.hitpoint, enemy);
      thump();
      return enemy.die(hero);
    }
    if (is_trodden_by_giant()) {
      if (spiny_shell) return hero.take_hit();
      hero.stomp_bounce();
      return kill();
    }
    // A moving shell is stomped whatever its own fall.
    const bool steady = shell && !empty_shell;
    if (steady ? comes_from_above(hero, enemy.top(), deepest())
               : comes_from_above(hero, enemy, deepest()))
      return tread();
    if (!lands_on_helmet() && !stands_on_top()) hero.take_hit();
  }

  // --- How he comes --------------------------------------------------------------------------

  double deepest() const { return empty_shell ? kEmptyShell : shell ? kShell : kUsual; }
  bool is_pounded() const {
    return global.apariencia == KAVRA && comes_from_above(hero, enemy, kPounding) &&
           (enemy.stomp == STOMPABLE || enemy.stomp == ROBUST) &&
           (hero.groundpount == Hero::STRIKING || hero.helice_fly == Hero::PROPELLER_DIVES);
  }
  bool is_trodden_in_shoe() const {
    return global.drovi == SHOE && comes_from_above(hero, enemy, deepest()) &&
           !spares(SHOE_PROOF, enemy);
  }
  bool is_trodden_by_giant() const {
    return global.powerup == GIANT && comes_from_above(hero, enemy, deepest()) &&
           enemy.hardness < INVULNERABLE && enemy.stomp != SPIKED;
  }
  bool lands_on_helmet() const {
    return hero.helmet && enemy.vspeed > 0 && comes_from_above(enemy, hero, kOntoHelmet);
  }
  bool stands_on_top() const {
    return shell && enemy.mytopid && more(hero.y, enemy.y - Hero::kHeight) &&
           less(hero.y, enemy.y - Hero::kHeight + 3);
  }

  // --- What comes of it ----------------------------------------------------------------------

  void thump(Sprite picture = {}) const {
    Instance& impact = make_thump(hero);
    if (picture) impact.sprite = picture;
  }
  void bounce_off(Sound sound = {}) const {
    hero.stomp_bounce();
    sound.restart();
    thump();
  }
  void kill() {
    musicalscale(hero.hitpoint, enemy);
    thump();
    enemy.die(hero);
  }

  void tread() {
    bool turns_to_stomp =
        enemy.stomp == ROBUST || enemy.stomp == WORTHLESS || enemy.stomp == STANDABLE;
    if ((hero.stompstyle || global.drovi != NO_RIDE) && !turns_to_stomp) return spin();
    if (enemy.stomp == STOMPABLE || enemy.stomp == ROBUST || enemy.stomp == WORTHLESS)
      return stomp();
    if (is_soft_head()) stomp_head();
  }

  void spin() {
    if (enemy.stomp == STOMPABLE || enemy.stomp == SPIN_ONLY) return spin_kill();
    if (spares(SPIN_PROOF, enemy)) return hero.take_hit();
    is_soft_head() ? stomp_head() : bounce_off(sound_stomp());
  }

  void spin_kill() {
    if (enemy.is<Pyrrot>()) {
      bounce_off(sound_stomp());
      Holdparent* lit = lay_down(enemy, kind<Pyrrot_hold>);
      if (lit == nullptr) return;
      lit->hitpoint = 1;
      return lit->stomped(hero);
    }
    if (spiny_shell) return bounce_off(sound_stomp());
    if (enemy.is_exactly<Brunter>() || enemy.is<Cannonball>()) {
      bounce_off(enemy.is_exactly<Brunter>() ? Sound() : sound_stomp());
      return enemy.stomped(hero);
    }
    enemy.drop_key();
    if (global.apariencia == KAVRA) KAVRA_spinstomp(hero.hitpoint, enemy);
    hero.stomp_bounce();
    make_kind<Spinsmoke>(enemy.box().xcentre() - 8, enemy.y);
    remove(enemy);
  }

  void stomp() {
    if (enemy.is<Hubbetbeetle>() && enemy.wings) return;
    if (shell && (enemy.mytopid || enemy.top_requested)) return;
    if (spiny_shell) return hero.take_hit();
    if (enemy.vspeed < 0) {
      put_back(enemy);
      if (hero.vspeed > 0) put_back(hero);
    }
    hero.stomp_bounce();
    if (enemy.stomp != WORTHLESS) score();
    thump(global.apariencia == KAVRA ? spr<"spr_KAVRA_effect_stomp"> : Sprite());
    global.drovi == SHOE ? enemy.die(hero) : enemy.stomped(hero);
  }

  static void put_back(Instance& thing) {
    thing.x = thing.xprevious;
    thing.y = thing.yprevious;
  }

  void score() {
    if (global.apariencia != KAVRA) return musicalscale(hero.hitpoint, enemy);
    bool high = keys.held(global.saltar) || keys.held(global.saltar_spin);
    high ? KAVRA_musicalscale_rebote(hero.hitpoint, enemy)
         : KAVRA_musicalscale_minirebote(hero.hitpoint, enemy);
  }

  // The head of a tower wears snow in winter.
  bool is_soft_head() const {
    return enemy.stomp == SPIKED && enemy.is_exactly<Cactorre>() && std::floor(enemy.frame) == 0 &&
           global.bg_level == "snow";
  }
  void stomp_head() {
    sound_kick().play();
    bounce_off();
    enemy.stomped(hero);
  }
};

}  // namespace

void Enemyparent::touch_hero(Hero& hero) {
  if (stomp == NO_CONTACT || hero.invincible == Hero::STARRED || exists<Slider>()) return;
  Stomping{*this, hero}.carry_out();
}
