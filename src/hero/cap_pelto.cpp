#include "hero/cap_pelto.h"

#include <cmath>

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/roles.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/invincibility.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

namespace {

constexpr Sprite kRun = spr<"spr_cap_run">, kFall = spr<"spr_cap_fall">,
                 kStayFall = spr<"spr_cap_stay_fall">, kClimb = spr<"spr_cap_climb">,
                 kSpin = spr<"spr_cap_spinjump">, kSpinFall = spr<"spr_cap_spinjump_fall">;

// Depths. The hero's is -5.
constexpr double kBehind = -4, kOverBack = -9, kOnMount = -10, kInSauceBoat = -12;

// Frames of the picture a frame of the game.
constexpr double kSettle = 0.1, kClimbing = 0.15, kSwimming = 0.12, kBillow = 0.4;
constexpr double kStreamShare = 10, kBlownShare = 8;  // of his speed

constexpr int kSpinFrames = 4;  // in the last one he turns his back
constexpr double kBallSpeed = 1.2, kBallRise = -2, kBallRiseInWater = -1;

const Mount* mount(KindId family) { return dynamic_cast<const Mount*>(world.first(family)); }
const Mount* anteater() { return mount(kind<Drovi2>); }
const Mount* sauce_boat() { return mount(kind<Tobbel_ossel>); }

bool spins(const Pelto& hero) { return hero.stompstyle || hero.caped; }

bool shows_back(const Pelto& hero) {
  return hero.state == Pelto::CLIMBING ||
         (spins(hero) && static_cast<int>(hero.frame) % kSpinFrames == kSpinFrames - 1);
}

double depth_on(const Pelto& hero) {
  if (shows_back(hero)) return kOverBack;
  if (sauce_boat() && same(hero.hspeed, 0)) return kInSauceBoat;
  return riding() ? kOnMount : kBehind;
}

int facing_of(const Pelto& hero) {
  if (hero.skidnow && more(hero.hspeed, 0)) return -1;
  if (hero.modo_vuelo || hero.stompstyle || hero.state == Pelto::CLIMBING || hero.turning ||
      hero.skidnow)
    return 1;
  return anteater() ? anteater()->direct : hero.direct;
}

double beside(int direct, int mount_direct) {
  if (anteater()) return -4 * mount_direct;
  return sauce_boat() && global.jugador == PELTO ? -2 * direct : 0;
}

double height_on(const Pelto& hero, bool streams) {
  bool falls = hero.state == Pelto::AIRBORNE && more(hero.vspeed, 0);
  if (const Mount* seat = anteater()) {
    if (hero.isduck) return falls ? 0 : -2;
    if (seat->licking && !seat->jumping) return -6;
    return falls ? -8 : streams ? -11 : -10;
  }
  if (const Mount* seat = sauce_boat())
    return falls ? 0 : -2 + (hero.isduck ? seat->offset : -seat->offset);
  if (!falls) return 0;
  return hero.isduck ? 4 : hero.isduckhold ? 2 : 0;
}

double height_on(const Instance& figure, bool streams) {
  if (anteater()) return more(figure.vspeed, 0) ? -8 : streams ? -11 : -10;
  return sauce_boat() ? -2 - sauce_boat()->offset : 0;
}

double lift() { return global.jugador == BRASK ? 1 : 0; }  // of the broader shoulders

}  // namespace

void Cap_pelto::create() {
  visible = false;
  frame_speed = 0;
  choose_sprites();
  sprite = s_cap_stay;
}

void Cap_pelto::show(bool shown) {
  cap_invisible = !shown;
  visible = shown;
}

void Cap_pelto::step() {
  if (global.powerup != CAPE && !changing_form()) remove(*this);
}

void Cap_pelto::choose_sprites() {
  bool rides = riding();
  s_cap_stay = rides ? spr<"spr_cap_ride_stay"> : spr<"spr_cap_stay">;
  s_cap_stay_start = rides ? spr<"spr_cap_ride_stay_start"> : spr<"spr_cap_stay_start">;
  s_cap_start_stay = rides ? spr<"spr_cap_ride_start_stay"> : spr<"spr_cap_start_stay">;
}

void Cap_pelto::end_step() {
  if (const auto* hero = first<Pelto>()) return wear(*hero);
  const Instance* body = world.first(::kind<Player_goal_pelk>);
  if (const auto* figure = dynamic_cast<const GoalFigure*>(body)) wear(*body, *figure);
}

void Cap_pelto::wear(const Pelto& hero) {
  depth = depth_on(hero);
  choose_sprites();
  bool boat_hides = sauce_boat() && sauce_boat()->invincible;
  if (!changing_form() || !ready_cap) visible = !cap_invisible && !boat_hides && !hero.modo_vuelo;
  direct = facing_of(hero);
  pos_x = beside(hero.direct, anteater() ? anteater()->direct : 1);
  pos_y = height_on(hero, sprite == kRun) - lift();
  animate(hero);
  x = hero.x;
  y = hero.y;
}

void Cap_pelto::wear(const Instance& body, const GoalFigure& figure) {
  bool sits = sauce_boat() && same(body.hspeed, 0);
  depth = figure.pose ? kBehind : sits ? kInSauceBoat : riding() ? kOnMount : kBehind;
  choose_sprites();
  bool boat_hides = sauce_boat() && sauce_boat()->invincible;
  if (!changing_form() || !ready_cap) visible = !cap_invisible && !boat_hides;
  direct = figure.direct;
  pos_x = beside(figure.direct, figure.direct);
  pos_y = height_on(body, sprite == kRun) - lift();

  if (!same(body.hspeed, 0)) {
    stream(body.hspeed);
  } else if (body.sprite == peltogoal()) {
    play(s_cap_stay_start, 0);
    frame = 0;
  } else if (!same(body.vspeed, 0)) {
    hang_in_air(body.vspeed);
  } else {
    settle();
  }
  x = body.x + pos_x;
  y = body.y + pos_y;
}

// --- How it hangs ----------------------------------------------------------------------------

void Cap_pelto::play(Sprite picture, double speed) {
  if (!(sprite == picture)) frame = 0;
  sprite = picture;
  frame_speed = speed;
}

void Cap_pelto::animate(const Pelto& hero) {
  if (hero.modo_vuelo) return;
  if (changing_form() && ready_cap) {
    frame_speed = 0;
    return;
  }
  ready_cap = true;

  bool airborne = hero.state == Pelto::AIRBORNE, moves = !same(hero.hspeed, 0);
  bool rises = less(hero.vspeed, 0);
  bool swims_up = airborne && hero.isswim && rises &&
                  (hero.sprite == peltoswim() || hero.sprite == peltoswimhold());
  bool runs_off = hero.run_meter_full() && !hero.stompstyle && !same(hero.vspeed, 0) &&
                  (hero.sprite == peltohold() || riding());
  if (hero.state == Pelto::CLIMBING || hero.turning) {
    play(kClimb, hero.turning || same(hero.speed(), 0) ? 0 : kClimbing);
  } else if (spins(hero)) {
    play(more(hero.vspeed, 0) ? kSpinFall : kSpin, 0);
    frame = hero.frame;
  } else if (hero.sprite == peltorunjump() || (runs_off && !swims_up)) {
    play(kRun, std::abs(hero.hspeed) / kStreamShare);
  } else if (swims_up) {
    play(kRun, kSwimming);
  } else if (airborne) {
    hang_in_air(hero.vspeed);
  } else if (hero.state == Pelto::MOVING && moves) {
    stream(hero.hspeed);
  } else if (hero.state == Pelto::STANDING && !moves &&
             (sprite == kRun || sprite == kSpin || sprite == kFall || sprite == kSpinFall)) {
    play(s_cap_start_stay, kSettle);
  } else {
    settle();
  }
}

void Cap_pelto::hang_in_air(double vspeed) {
  if (more(vspeed, 0)) {
    if (sprite == kFall)
      frame_speed = kBillow;
    else
      play(kStayFall, std::abs(vspeed) / kBlownShare);
  } else if (sprite == s_cap_stay) {
    frame = 0;
    frame_speed = 0;
  } else {
    play(s_cap_start_stay, kSettle);
  }
}

void Cap_pelto::stream(double hspeed) {
  if (sprite == kFall || sprite == kSpinFall)
    play(s_cap_start_stay, kSettle);
  else if (sprite == kRun)
    frame_speed = std::abs(hspeed) / kStreamShare;
  else
    play(s_cap_stay_start, kSettle);
}

void Cap_pelto::settle() {
  if (sprite == s_cap_stay) {
    frame = 0;
    frame_speed = 0;
  } else {
    play(sprite == s_cap_stay_start ? s_cap_stay_start : s_cap_start_stay, kSettle);
  }
}

void Cap_pelto::animation_end() {
  const Instance* wearer = first<Pelto>();
  if (wearer == nullptr) wearer = world.first(::kind<Player_goal_pelk>);
  if (wearer == nullptr) return;
  if (sprite == s_cap_stay_start)
    play(same(wearer->hspeed, 0) ? s_cap_start_stay : kRun, frame_speed);
  else if (sprite == s_cap_start_stay)
    play(s_cap_stay, frame_speed);
  else if (sprite == kStayFall)
    play(kFall, frame_speed);
}

void Cap_pelto::draw(Canvas& canvas) {
  const auto* hero = first<Pelto>();
  const Instance* wearer = hero ? hero : world.first(::kind<Player_goal_pelk>);
  if (wearer == nullptr) return;
  double at_x = nearest(wearer->x) + pos_x + (hero ? hero->shake : 0);
  double at_y = nearest(wearer->y) + pos_y + 1;
  Look look{.xscale = double(direct), .alpha = wearer->alpha};
  draw_starlit(canvas, sprite, frame, at_x, at_y, look);
}

// --- What it strikes -------------------------------------------------------------------------

void Cap_pelto::contacts(Contacts<Cap_pelto> on) {
  on.touch<Vorgo_fire>(&Cap_pelto::touch_struck);
  on.touch<Vorgo_fire_down>(&Cap_pelto::touch_struck);
  on.touch<Wrench>(&Cap_pelto::touch_struck);
  on.touch<Holdparent>(&Cap_pelto::touch_carried);
  on.touch<Enemyparent>(&Cap_pelto::touch_enemy);
  on.touch<Spike_ball>(&Cap_pelto::touch_ball);
}

bool Cap_pelto::strikes(bool rising_only) const {
  const auto* hero = first<Pelto>();
  return hero != nullptr && spins(*hero) &&
         (sprite == kSpin || (sprite == kSpinFall && !rising_only));
}

void Cap_pelto::touch_struck(Instance& thing) {
  auto* struck = dynamic_cast<Struck*>(&thing);
  if (struck && strikes(false)) struck->struck(*first<Pelto>());
}

void Cap_pelto::touch_carried(Holdparent& thing) {
  if (!strikes(false)) return;
  thing.is_exactly<Shell>() ? thing.special_hit(*this) : thing.flipped(*this);
}

void Cap_pelto::touch_enemy(Enemyparent& enemy) {
  if (!strikes(true) || enemy.is<Eggparent>()) return;
  if (enemy.hardness >= INVULNERABLE && !enemy.is<Hubbetbeetle>()) return;
  const Pelto& hero = *first<Pelto>();
  bool falls_on_him = enemy.vspeed > 0 && comes_from_above(enemy, hero);
  if (falls_on_him) return;
  snd<"snd_kick">.restart();
  award_over(enemy, 0);
  spares(CAPE_PROOF, enemy) ? enemy.flipped(*this) : enemy.die(*this);
}

void Cap_pelto::touch_ball(Physicsparent& ball) {
  if (!strikes(true)) return;
  sound_kick().restart();
  ball.vspeed = ball.swimming ? kBallRiseInWater : kBallRise;
  ball.hspeed = less(first<Pelto>()->x, ball.x) ? kBallSpeed : -kBallSpeed;
}
