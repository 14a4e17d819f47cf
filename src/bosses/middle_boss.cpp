#include "bosses/middle_boss.h"

#include "core/parents/score.h"
#include "core/remains/enemy_dead.h"

namespace {

constexpr int kStomps = 3, kFireHits = 14;
constexpr int kDefeatStep = 5;  // of the points

}  // namespace

void Middle_boss::begin() {
  hitpoints = kStomps;
  firehitpoints = kFireHits;
}

double Middle_boss::jump(double height, double less_in_water) const {
  return swimming ? less_in_water - height : -height;
}

void Middle_boss::stomped(Instance& hitter) {
  if (ready) return;
  hspeed = 0;
  if (hitpoints == 1) {
    make<Score>(box().xcentre() - 8, top()).award(kDefeatStep);
    drop_key();
    give_up(hitter);
  } else {
    increment = hitpoints == kStomps ? 1.5 : 2;
    hitpoints = hitpoints == kStomps ? 2 : 1;
    wince();
  }
  ready = true;
  stomp = -1;
  drop_plans();
}

void Middle_boss::drop_plans() {
  for (int timer : {1, 3, 4, 9, 10, 11}) alarm[timer] = 0;
}

Enemy_dead& Middle_boss::become_corpse(Sprite look, int facing, bool flung) {
  drop_key();
  auto& corpse = make<Enemy_dead>(x, y);
  corpse.sprite = look;
  corpse.frame_speed = frame_speed;
  corpse.direct = facing;
  if (flung) corpse.hspeed = facing;
  remove(*this);
  return corpse;
}
