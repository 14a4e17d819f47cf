#include "items/blocks/pswitch.h"

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/helpers.h"
#include "core/words/rooms.h"
#include "core/words/solids.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr int kPeriod = 600;  // frames
constexpr int kPressedFrames = 10, kFlatTop = 5, kFlatFrames = 8;
constexpr double kAnimation = 0.15;
constexpr double kTread = 1;  // so deep in it others stand: their weight touches it

constexpr auto kWalls = families<Solid, Solidphy, Helmet, Bullezorb_base>;

void start_period(double x, double y) {
  if (global.apariencia == KAVRA) {
    snd<"snd_KAVRA_switch">.play();
    make_puff(x, y, spr<"spr_KAVRA_ppress_anim">);
  } else {
    snd<"snd_warning">.play();
  }
  Levelmanager* manager = level();
  if (manager == nullptr) return;
  manager->pwarning = false;
  manager->alarm[Levelmanager::COIN_SWITCH] = kPeriod;
  manager->pswitch_on();
}

}  // namespace

void Pswitch::create() {
  Holdparent::create();
  sprite = in_style<"pswitch">();
  frame_speed = kAnimation;
  put_top(::kind<Solidtop>, kTread);
}

void Pswitch::alarm3() {
  inmune = false;
  if (!has_top() && !held) put_top(::kind<Solidtop>, kTread);
}

void Pswitch::alarm4() { remove(*this); }

void Pswitch::draw(Canvas& canvas) {
  const double at = nearest(x), now = press ? frame : shared_frame(*this);
  if (inup)
    canvas.sprite(sprite, now, at + kCell, y + kCell, {.angle = 180});
  else
    canvas.sprite(sprite, now, at, y);
}

// --- Pressed ---------------------------------------------------------------------------------

void Pswitch::press_switch() {
  if (gone()) return;
  start_period(x, y);
  make<Pswitch_press>(x, y);
  remove(*this);
}

void Pswitch::press_from_below() {
  if (press) return;
  press = true;
  start_period(x, y);
  sprite = spr<"spr_pswitch_press">;
  frame = global.apariencia;
  frame_speed = 0;
  alarm[4] = kPressedFrames;
}

bool Pswitch::is_under(const Instance& thing) const {
  return !held && !inup && thing.vspeed >= 0 && comes_from_above(thing, *this);
}

void Pswitch::meet_others() {
  // What it hangs from may break.
  if (inup && !press && playing_level() && !meeting<Solid>(0, -kCell)) inup = 0;
  const Box mine = box(), row{mine.left, mine.top - 1, mine.right, mine.top};
  for (KindId who : families<Pelto, Player_goal_parent>) {
    const Instance* foot = world.touching(who, row, Exactly::box, this);
    if (foot && !inmune && is_under(*foot)) return press_switch();
  }
  if (!inup && meets_icicle()) press_switch();
}

void Pswitch::contacts(Contacts<Pswitch> on) {
  on.ignore<Pelto>();
  on.touch<Kest_arrow>(&Pswitch::touch_weight);
  on.touch<Clown>(&Pswitch::touch_weight);
  on.touch<Physicssolid>(&Pswitch::touch_weight);
  on.touch<Icicle>(&Pswitch::touch_weight);
  on.touch<Bullezorb_base>(&Pswitch::touch_weight);
  on.touch<Enemyparent>(&Pswitch::touch_enemy);
  on.touch<Enemyparent_held>(&Pswitch::touch_thrown);
}

void Pswitch::touch_weight(Instance& thing) {
  if (is_under(thing)) press_switch();
}

void Pswitch::touch_enemy(Instance& enemy) {
  if (!spares(WEIGHTLESS, enemy)) touch_weight(enemy);
}

void Pswitch::touch_thrown(Holdparent& thing) {
  if (!inup || thing.held || thing.vspeed >= 0) return;
  press_from_below();
  thing.vspeed = 0;
}

// --- How it moves ----------------------------------------------------------------------------

void Pswitch::collide_walls() {
  if (!inup) stops_at(kWalls);
}

void Pswitch::apply_vertical_physics() {
  if (!inup) {
    fall_or_land();
  } else {
    gravity = 0;
    vspeed = 0;
  }
}

void Pswitch_press::create() {
  sprite = spr<"spr_pswitch_press">;
  frame = global.apariencia;
  frame_speed = 0;
  auto& top = make<Solidtop>(x, y);
  top.mask = spr<"spr_cell_mask">;
  top.yscale = 1.0 / kCell;
  top.carrier = *this;
  mytop = top;
  alarm[0] = kFlatTop;
  alarm[1] = kFlatFrames;
}

void Pswitch_press::removed() { remove(mytop); }

void Pswitch_press::step() {
  Physicsparent::step();
  if (!gone() && mytop) mytop->y = y;
}
