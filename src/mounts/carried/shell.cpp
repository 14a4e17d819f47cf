#include "mounts/carried/shell.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/parents/enemyparent.h"
#include "core/parents/flight.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/remains/enemyparent_lava.h"
#include "core/remains/shell_looks.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "enemies/walkers/beachquelo.h"
#include "enemies/walkers/shell_held.h"
#include "enemies/walkers/tailorbird.h"
#include "engine/outside/input.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"

namespace {

constexpr int kCanBeBumped = 4, kRocks = 540;  // frames
constexpr int kWaitsForPipe = 30;
constexpr int kPeek = 10, kHide = 120;
constexpr double kAnimation = 0.2, kBareAnimation = 0.15;

constexpr double kTilt = 10, kTiltStep = 5;  // degrees
constexpr double kDepth = 16;                // px under lava and poison
constexpr double kHop = -3, kSlowHop = -1.8, kSlide = 0.5;

constexpr double kPoundedDepth = 14;  // px under its top that he may be when he pounds it

// How fast it sets off, and how fast it becomes: for a hero who stands, and who moves.
constexpr double kStart = 2, kSpeed = 2.5, kMovingSpeed = 2.2, kMost = 3.2;
constexpr int kKicked = 12, kThrown = 15;  // frames that it does not touch him
constexpr double kToss = -6.125, kDrop = 0.3;

}  // namespace

void Shell::create() {
  Enemyparent_held::create();
  sprite = spr<"spr_shell">;
  alarm[2] = kCanBeBumped;
}

void Shell::wake_after(int frames) {
  alarm[6] = kRocks;
  alarm[4] = frames;
}

void Shell::settle(int frames) {
  alarm[6] = 1;
  alarm[5] = 1;
  alarm[7] = frames;
}

void Shell::begin_step() {
  if (held) paracaidas = false;
  if (rocks_) {
    if (same(tilt_, way_ * kTilt))
      way_ = -way_;
    else
      tilt_ += way_ * kTiltStep;
  }
  if (floats() || !deadly_liquid() || !below_surface(y, kDepth)) return;
  splash(x);
  make<Enemyparent_lava>(x, y).sprite = sprite;
  remove(*this);
}

void Shell::apply_vertical_physics() {
  constexpr Fall kParachute{0.1, 0.4};
  if (!paracaidas) return Enemyparent_held::apply_vertical_physics();
  fall(kParachute);
  drops_parachute(x, y);
}

void Shell::draw(Canvas& canvas) {
  if (paracaidas) draw_parachute(canvas, x, y);
  draw_shell(canvas, *this, flip, {.xscale = double(direct), .angle = tilt_});
}

// --- Who is in it ----------------------------------------------------------------------------

void Shell::alarm6() {
  rocks_ = true;
  const Sprite awake = shell_look(sprite).occupied[global.apariencia];
  if (global.apariencia > TESK || !awake || queloinside != NOBODY) return;
  sprite = awake;
  frame_speed = kAnimation;
}

void Shell::alarm5() {
  const bool peeks = frame == 0;
  frame = peeks;
  alarm[5] = peeks ? kPeek : kHide + chance.real(kHide);
}

void Shell::alarm4() {
  if (exists<Player_warp>()) {
    alarm[4] = kWaitsForPipe;
    return;
  }
  if (queloinside > NOBODY) return let_bare_tailorbird_out();
  const KindId owner = shell_look(sprite).owner;
  auto* woken = owner == kNoKind ? nullptr : as<Enemyparent>(world.make(owner, x, y));
  if (woken != nullptr) {
    woken->key = std::exchange(key, false);
    if (queloinside == OWNER) woken->direct = direct;
    if (auto* bird = dynamic_cast<Tailorbird*>(woken)) bird->rise(direct);
  }
  remove(*this);
}

void Shell::let_bare_tailorbird_out() {
  const ShellLook& look = shell_look(sprite);
  auto& bird = static_cast<Beachquelo&>(*world.make(look.bare, x, y));
  bird.frame_speed = kBareAnimation;
  bird.cankill = true;
  bird.key = std::exchange(key, false);
  sprite = look.lying[PELK];
  frame = 0;
  queloinside = NOBODY;
  rocks_ = false;
  alarm[5] = alarm[6] = 0;
}

void Shell::alarm7() {
  auto& bird = static_cast<Enemyparent&>(*world.make(shell_look(sprite).owner, x, y));
  bird.key = std::exchange(key, false);
  remove(*this);
}

// --- Struck ----------------------------------------------------------------------------------

void Shell::hop_off(const Physicsparent& struck, const Instance& hitter) {
  if (!ceiling_above(struck)) vspeed = struck.swimming ? kSlowHop : kHop;
  hspeed = at_most(hitter.box().xcentre(), struck.box().xcentre()) ? kSlide : -kSlide;
}

void Shell::special_hit(Instance& hitter) {
  auto& turned = make<Shell>(x, y - 2);
  turned.sprite = sprite;
  turned.flip = true;
  turned.key = std::exchange(key, false);
  turned.hop_off(*this, hitter);
  if (global.apariencia != PELK || queloinside != NOBODY) {
    turned.queloinside = queloinside;
    turned.wake_after(kWakesKnocked);
  }
  remove(*this);
}

void Shell::die(Instance& hitter) {
  leave_shell_corpse(*this, hitter, y + (is_small_shell(*this) ? 8 : 0));
}

// --- The hero --------------------------------------------------------------------------------

void Shell::touch_hero(Hero& hero) {
  if (!kickme || inmune || held || exists<Invincibility>()) return;
  if (canhold() && !inwall && is_small_shell(*this)) return be_taken(hero);
  const bool on_his_head = comes_from_above(*this, hero);
  if (on_his_head && vspeed >= 0 && is_worn_by(hero)) return;
  if (be_struck(hero) || vspeed < 0) return;
  if (is_spiny() && comes_from_above(hero, *this)) return hero.take_hit();
  be_kicked(hero);
}

void Shell::bounce(Hero& hero, Sound sound) const {
  hero.stomp_bounce();
  sound.restart();
  make_thump(hero);
}

// By more than his feet: pounded, spun or ridden on.
bool Shell::be_struck(Hero& hero) {
  if (global.apariencia == KAVRA && hero.groundpount == Hero::STRIKING &&
      comes_from_above(hero, *this, kPoundedDepth)) {
    sound_kick().play();
    make_thump(hero);
    die(hero);
    return true;
  }
  if (hero.vspeed <= 0 || !comes_from_above(hero, *this)) return false;
  if (hero.stompstyle || global.drovi == ANTEATER) {
    if (is_spiny() && global.apariencia >= PELK) {
      bounce(hero, sound_stomp());
      return true;
    }
    hero.stomp_bounce();
    if (global.apariencia == KAVRA) KAVRA_spinstomp(hero.hitpoint, *this);
    make_kind<Spinsmoke>(box().xcentre() - 8, y);
    remove(*this);
    return true;
  }
  if (global.drovi != SHOE) return false;
  bounce(hero, is_spiny() ? sound_tread() : snd<"snd_step_enemy">);
  if (!is_spiny()) die(hero);
  return true;
}

KindId Shell::sliding_kind() const { return ::kind<Shell_held>; }

Shell_held& Shell::slide(double xstart, double ystart, double start, double spd, int untouchable) {
  auto& moving = static_cast<Shell_held&>(*world.make(sliding_kind(), xstart, ystart));
  const ShellLook& look = shell_look(sprite);
  const bool looks_out = look.occupied[global.apariencia] == sprite.get();
  moving.sprite = looks_out ? look.lying[global.apariencia] : sprite.get();
  moving.queloinside = queloinside;
  moving.hardness = hardness;
  moving.flip = flip;
  moving.hspeed = moving.prevhspeed = start;
  moving.spd = std::min(spd, kMost);
  moving.be_untouchable(untouchable);
  remove(*this);
  return moving;
}

void Shell::be_kicked(Hero& hero) {
  sound_kick().play();
  if (!exists<Smoke>()) make_puff(x, y, spr<"spr_spinthump">);
  const bool poses = global.apariencia == TESK || global.apariencia == PELK;
  if (poses && hero.holding == Hero::FREE) hero.kick_pose();
  const double push = std::abs(hero.hspeed) / 2, fall = vspeed;
  const int away = more(hero.x, x) ? -1 : 1;
  slide(x, y, away * (kStart + push), push == 0 ? kSpeed : kMovingSpeed + push, kKicked).vspeed =
      fall;
}

void Shell::release() {
  auto* hero = first<Hero>();
  if (hero == nullptr) return;
  if (keys.held(global.abajo)) {
    inwall = touching<Solid>(box()) != nullptr;
    if (hero->vspeed != 0) vspeed = kDrop;
    hspeed = kSlide * hero->direct;
    return be_untouchable();
  }
  if (global.apariencia == PELK && keys.held(global.arriba)) {
    sound_kick().play();
    make_puff(x, y, spr<"spr_spinthump">);
    throw_pose(*hero);
    hspeed = hero->hspeed == 0 ? 0 : hero->direct / 2.0;
    vspeed = kToss;
    inwall = touching<Solid>(box()) != nullptr;
    return;
  }
  be_thrown(*hero);
}

void Shell::be_thrown(Hero& hero) {
  show_kick(hero);
  end_propeller(hero);
  const double back = touching<Solid>(box()) ? 16 * hero.direct : 0;
  const double push = std::abs(hero.hspeed) / 2;
  const double start = push == 0 ? kStart : kMovingSpeed + push;
  slide(x - back, y + 1, start * hero.direct, push == 0 ? kSpeed : start, kThrown).vspeed = 0.1;
}
