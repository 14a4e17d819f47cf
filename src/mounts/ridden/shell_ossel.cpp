#include "mounts/ridden/shell_ossel.h"

#include <algorithm>

#include "core/parents/blockparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "mounts/ridden/seat.h"

namespace {

constexpr int kUntouchable = 10;  // frames
constexpr double kHop = -4.125, kHopInWater = -2.125, kSlide = 0.5, kTurned = 2;
constexpr double kDiveDepth = 16, kTossInWater = -3;
constexpr double kWallTop = 4, kWallReach = 3;
constexpr double kPieces[] = {-0.5, -0.5, 0.5};  // how fast they fly apart

void fall_to_pieces(Instance& shell, int direct) {
  sound_break().play();
  int frame = 0;
  for (double speed : kPieces) {
    auto& piece = make<Enemy_dead>(shell.x, shell.y);
    piece.sprite = in_style<"shell_ossel_bits">();
    piece.frame = frame++;
    piece.girar = true;
    piece.direct = direct;
    piece.hspeed = speed;
  }
  remove(shell);
}

}  // namespace

void Shell_ossel::create() {
  Shell::create();
  sprite = in_style<"shell_ossel">();
  frame_speed = 0;
  alarm[3] = kUntouchable;
}

KindId Shell_ossel::sliding_kind() const { return ::kind<Shell_ossel_held>; }

void Shell_ossel::contacts(Contacts<Shell_ossel> on) { on.touch<Fireball>(&Shell_ossel::quench); }

void Shell_ossel::die(Instance&) { fall_to_pieces(*this, direct); }

void Shell_ossel::special_hit(Instance& hitter) {
  vspeed = is_slowed(y, 0) ? kHopInWater : kHop;
  hspeed = at_most(hitter.box().xcentre(), box().xcentre()) ? kSlide : -kSlide;
}

void Shell_ossel::apply_vertical_physics() {
  Shell::apply_vertical_physics();
  if (is_lost()) leave_level();
}

// --- The hero --------------------------------------------------------------------------------

void Shell_ossel::touch_hero(Hero& hero) {
  if (!kickme || inmune || held || hero.groundpount != Hero::NO_STRIKE || exists<Invincibility>())
    return;
  // Whoever took it out of the lava onto which he leaps would fall in.
  const bool saves = deadly_liquid() && touching<Lava_water_ossel>(box().moved(0, 1)),
             grabs = keys.held(global.lanzar_agarrar) && global.apariencia != ORVO && !saves;
  if (lands_on(hero, *this) && global.drovi == NO_RIDE && !grabs) return mount(hero);
  if (canhold() && !inwall) return be_taken(hero);

  const bool trodden = hero.vspeed > 0 && comes_from_above(hero, *this);
  if (trodden && (hero.stompstyle || global.drovi != NO_RIDE)) {
    bounce(hero, sound_tread());
    die(hero);
  } else if (!hero.stompstyle && vspeed >= 0) {
    be_kicked(hero);
  }
}

void Shell_ossel::mount(Hero& hero) {
  if (!hero.visible) return;
  held = false;
  snd<"snd_shell_ossel_in">.play();
  take_seat(hero, ::kind<Tobbel_ossel>);
  remove(*this);
}

// Carried, he crouches into it.
void Shell_ossel::end_step() {
  auto* hero = held ? first<Hero>() : nullptr;
  if (hero != nullptr && keys.held(global.abajo) && hero->state < Hero::AIRBORNE &&
      !hero->stompstyle)
    return mount(*hero);
  Shell::end_step();
}

void Shell_ossel::release() {
  Shell::release();
  if (!gone() && is_slowed(y, kDiveDepth)) vspeed = std::max<double>(vspeed, kTossInWater);
}

// --- Kicked ----------------------------------------------------------------------------------

void Shell_ossel_held::die(Instance&) { fall_to_pieces(*this, direct); }

void Shell_ossel_held::flipped(Instance& hitter) {
  Shell& shell = come_to_rest();
  shell.y -= kTurned;
  shell.hop_off(*this, hitter);
}

void Shell_ossel_held::collide_walls() {
  if (!runs_into(*this, kSolidWalls)) return;
  strike_block();
  die(*this);
}

void Shell_ossel_held::strike_block() {
  const double edge = hspeed > 0 ? right() : left(),
               reach = edge + hspeed + kWallReach * sign(hspeed);
  auto* block = touching<Blockparent>(
      {std::min(edge, reach), top() + kWallTop, std::max(edge, reach), bottom() - kWallTop});
  if (block == nullptr || block->ready) return;
  if (block->is<Flipblock>() && global.apariencia == TESK)
    block->shatter();
  else if (block->is<Onoffblock>())
    block->bump_up();
  else
    block->bump_by_head();
}
