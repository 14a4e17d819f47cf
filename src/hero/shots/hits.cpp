#include "hero/shots/hits.h"

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/roles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr double kCookerSpeed = 1.2, kCookerRise = -1, kCookerRiseInSea = -0.5;

void show_hit(const Instance& victim) {
  Box body = victim.box();
  make_puff(body.xcentre(), body.ycentre() - 8, spr<"spr_spinthump">);
  award_over(victim, 0);
}

}  // namespace

void knock_out(Physicsparent& victim, Instance& hitter, Sound kick) {
  kick.restart();
  award_over(victim, 0);
  victim.die(hitter);
}

void slay(Enemyparent& enemy, Instance& blow, Sound sound) {
  sound.restart();
  if (enemy.is<Pyrrot>()) return heat_cooker(enemy);
  show_hit(enemy);
  enemy.die(blow);
}

void strike(Enemyparent& enemy, Instance& blow, Sound sound) {
  if (!spares(SWORD_PROOF, enemy)) return slay(enemy, blow, sound);
  sound.restart();
  show_hit(enemy);
  enemy.flipped(blow);
}

void strike(Instance& thing) {
  auto* struck = dynamic_cast<Struck*>(&thing);
  if (auto* hero = first<Hero>(); struck && hero) struck->struck(*hero);
}

void push_cooker(const Instance& hitter, Instance& cooker, double rise) {
  int way = more(hitter.box().xcentre(), cooker.box().xcentre()) ? -1 : 1;
  static_cast<Holdparent&>(cooker).direct = way;
  cooker.hspeed = kCookerSpeed * way;
  cooker.vspeed = rise;
}

void heat_cooker(Enemyparent& walker) {
  Holdparent* cooker = lay_down(walker, kind<Pyrrot_hold>);
  const auto* hero = first<Hero>();
  if (cooker && hero)
    push_cooker(*hero, *cooker, global.bg_level == "underwater" ? kCookerRiseInSea : kCookerRise);
}
