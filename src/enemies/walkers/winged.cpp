#include "enemies/walkers/winged.h"

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/wings_dead.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr Swing kHover = {32, 0.015, 0.5};
constexpr double kLeftBehind = 3;  // px: its parachute, when it has landed
constexpr double kWingsBelow = 9;  // px: where lost wings begin to fall

}  // namespace

const Winged::Gear Winged::kSmallGear = {.wings = styled<"wings_enemigos">,
                                         .parachute_below = {-6, -6, -6, -6},
                                         .parachute_behind = 3,
                                         .wings_behind = 9,
                                         .wings_above = 25,
                                         .lost_wings = ::kind<Wings_dead>};
const Winged::Gear Winged::kBigGear = {.wings = styled<"wings_enemigos_b">,
                                       .parachute_below = {-27, -26, -25, -27},
                                       .parachute_behind = 6,
                                       .wings_behind = 8,
                                       .wings_above = 16,
                                       .lost_wings = ::kind<Wings_dead_b>};

Winged::Gear Winged::small_gear(double wings_behind, double wings_above) {
  Gear gear = kSmallGear;
  gear.parachute_below = {};
  gear.wings_behind = wings_behind;
  gear.wings_above = wings_above;
  return gear;
}

void Winged::look_at_hero() { direct = side_of_hero(*this); }

void Winged::start_hovering() {
  vspeed = kHover.most;
  look_at_hero();
}

void Winged::hover(Families floors, Families ceilings) {
  hspeed = 0;  // no spring sends it off: nothing would stop it
  look_at_hero();
  hover_between(*this, kHover, floors, ceilings);
}

void Winged::hang_on_parachute() { hang(x - kLeftBehind, parachute_height()); }

double Winged::parachute_height() const { return y + gear().parachute_below[global.apariencia]; }

void Winged::drop_wings(double xwings) {
  auto& lost = static_cast<Wings_dead&>(*world.make(gear().lost_wings, xwings, y + kWingsBelow));
  lost.direct = direct;
}

void Winged::draw(Canvas& canvas) {
  const Gear& worn = gear();
  if (paracaidas)
    draw_parachute(canvas, x - worn.parachute_behind * direct, parachute_height(), angle);
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct), .yscale = yscale});
  if (wings)
    draw_enemy_wings(canvas, worn.wings[global.apariencia], wings_anim,
                     x - worn.wings_behind * direct, y - worn.wings_above, direct);
}
