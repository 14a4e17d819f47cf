#pragma once
#include <span>

#include "bosses/bossparent.h"
#include "core/parents/enemyparent.h"
#include "core/words/solids.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hazards/pinchos.h"
#include "items/blocks/noteblock.h"
#include "level/gadgets/clouds.h"
#include "level/gadgets/lava_lift.h"
#include "tests/stage.h"

// Plays a level with the keys, as somebody does who sees it for the first time: walks to the right,
// waits for what comes down, jumps over what is in his way and runs where the jump is long. Under
// water he swims to the nearest height at which the way is free. Where a level asks for more, he
// is told what to do when he gets there.
struct Hint {
  double column;     // once he stands beyond it; each hint waits for the one before
  const char* keys;  // l r u d: directions, j: jump, b: run; "": waits
  int frames;
  double row = -1;  // and not below it; -1: anywhere
};

class Newcomer {
 public:
  explicit Newcomer(Stage& stage, std::span<const Hint> hints = {}) : stage_(stage), hints_(hints) {
    release_all();
  }

  void play(const Hero& hero) {
    if (told_ > 0) {
      if (--told_ == 0) release_all();
      return;
    }
    if (!hints_.empty() && is_due(hints_.front(), hero)) {
      follow(hints_.front());
      hints_ = hints_.subspan(1);
      return;
    }
    hero.isswim ? swim(hero) : walk(hero);
  }
  bool is_free() const { return told_ == 0; }
  void follow(const Hint& hint) {
    release_all();
    for (const char* key = hint.keys; *key != 0; ++key) stage_.hold(key_of(*key));
    told_ = hint.frames;
    held_ = 0;
  }

 private:
  static bool is_due(const Hint& hint, const Hero& hero) {
    return hero.state != Hero::AIRBORNE && hero.x >= hint.column * 16 &&
           (hint.row < 0 || hero.y + Hero::kHeight <= hint.row * 16 + 1);
  }
  static int key_of(char letter) {
    switch (letter) {
      case 'l':
        return global.izquierda;
      case 'r':
        return global.derecha;
      case 'u':
        return global.arriba;
      case 'd':
        return global.abajo;
      case 'j':
        return global.saltar;
      default:
        return global.lanzar_agarrar;
    }
  }
  void release_all() {
    for (char key : {'l', 'r', 'u', 'd', 'j', 'b'}) stage_.release(key_of(key));
  }

  void walk(const Hero& hero) {
    if (throws_up(hero)) return stage_.hold(global.saltar);
    if (hero.state != Hero::AIRBORNE && is_on_raft(hero)) return ride(hero);
    if (hero.state == Hero::AIRBORNE) {
      if (held_ > 0 && --held_ == 0) stage_.release(global.saltar);
      if (!floor(hero.x + 8, hero.y + Hero::kHeight)) stage_.hold(global.saltar);
      const double feet = hero.y + Hero::kHeight;
      const bool beside = hero.vspeed > 0 && floor(hero.x, feet) &&
                          foe(hero.x + 14, feet - 16, hero.x + 44, feet + 32);
      hold(global.derecha, !beside);
      hold(global.izquierda, beside && hero.hspeed > 0);
      return;
    }
    const double x = hero.x, feet = hero.y + Hero::kHeight;
    stage_.release(global.saltar);
    stage_.release(global.izquierda);
    const Instance* above = foe(x - 16, feet - 130, x + 64, feet - 26);
    hold(global.derecha, above == nullptr || above->vspeed <= 0);
    hold(global.lanzar_agarrar, next_pit(x, feet) > 4.5 * 16);
    const bool pit = !floor(x + 8, feet),
               wall = touching<Solid>(Box{x + 8, feet - 14, x + 22, feet - 3}) != nullptr;
    if (!pit && !wall && !foe(x + 6, feet - 24, x + 34, feet + 2)) return;
    stage_.hold(global.saltar);
    held_ = pit || wall ? 40 : 12;
  }
  // Stands still until something comes near.
  void ride(const Hero& hero) {
    const double feet = hero.y + Hero::kHeight;
    const bool near = touching<Solid>(Box{hero.x + 8, feet - 20, hero.x + 34, feet - 3}) != nullptr;
    hold(global.derecha, near);
    hold(global.izquierda, !near && !is_on_raft(hero, 16));
    hold(global.saltar, near);
    hold(global.lanzar_agarrar, false);
    held_ = near ? 40 : 0;
  }
  static bool is_on_raft(const Hero& hero, double ahead = 0) {
    const double x = hero.x + ahead, feet = hero.y + Hero::kHeight;
    return touching<Lava_lift>(Box{x - 8, feet, x + 8, feet + 6}) != nullptr;
  }
  void swim(const Hero& hero) {
    const double top = hero.y + 8, feet = hero.y + Hero::kHeight;
    auto blocked = [&](double down) {
      const Box ahead{hero.x, top + down, hero.x + 56, feet + down - 1};
      return touching<Solid>(ahead) || touching<Enemyparent>(ahead);
    };
    double aim = 0;
    while (std::abs(aim) < kLevelHeight && blocked(aim)) aim = aim < 0 ? -aim : -aim - 8;
    hold(global.derecha, true);
    const bool stroke = aim < 0 || (less(aim, 16) && hero.vspeed > 0.5);
    hold(global.saltar, stroke && !keys.held(global.saltar));
  }

  static bool throws_up(const Hero& hero) {  // what he falls on
    const Box below{hero.x - 6, hero.y + 24, hero.x + 6, hero.y + 64};
    return hero.vspeed >= 0 && (touching<Noteblock>(below) || touching<Bouncycloud>(below));
  }
  static bool floor(double x, double feet) {  // spikes are none
    for (double y = feet - 40; y < feet + 200; y += 8) {
      const Box there{x - 1, y, x + 1, y + 8};
      if (touching<Pinchos>(there)) return false;
      if (touching<Solidtop>(there) || touching<Bouncycloud>(there)) return true;
    }
    return false;
  }
  static Instance* foe(double left, double top, double right, double bottom) {
    const Box area{left, top, right, bottom};
    if (Instance* boss = touching<Bossparent>(area)) return boss;
    return touching<Enemyparent>(area);
  }
  static double next_pit(double x, double feet) {  // how wide it is
    double from = x, to;
    while (from < x + 120 && floor(from, feet)) from += 8;
    for (to = from; to < from + 240 && !floor(to, feet);) to += 8;
    return to - from;
  }
  void hold(int key, bool down) { down ? stage_.hold(key) : stage_.release(key); }

  Stage& stage_;
  std::span<const Hint> hints_;
  int told_ = 0;  // frames left of what he was told
  int held_ = 0;  // and of the jump key
};
