#include "core/parents/aloft.h"

#include "core/parents/surroundings.h"
#include "core/remains/paracaidas_go.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kTakeOff = -0.5;
constexpr double kShoulders = 8;  // px below its top that a large thing has its wings

double middle(const Instance& thing) { return nearest(thing.box().xcentre()); }
// Of its picture: boxes lie on whole pixels, while it hovers between them.
double crown(const Instance& thing) { return thing.y + thing.top() - nearest(thing.y); }

}  // namespace

void Gear::hover(Instance& thing) {
  beat += wing_beat();
  thing.gravity = 0;
  thing.carrier = {};
  if (thing.vspeed == 0) thing.vspeed = kTakeOff;
  hover_between(thing, kBob, kFloors, families<Solid>);  // all else stands on it
}

void Gear::draw(Canvas& canvas, const Instance& thing, bool wings, bool parachute) const {
  const bool large = thing.sprite->width() > kCell;
  if (wings && large)
    canvas.sprite(by_style(spr<"spr_wings_items_big">, spr<"spr_TESK_wings_items_big">,
                           spr<"spr_wings_egg_red">, spr<"spr_KAVRA_wings_items_big">),
                  beat, middle(thing), crown(thing) + kShoulders);
  else if (wings)
    canvas.sprite(item_wings(), beat, middle(thing) - by_style(0, 0, 8, 8), crown(thing));
  if (parachute) draw_parachute(canvas, middle(thing), crown(thing));
}

void Gear::shed(Physicsparent& thing, bool wings) {
  if (wings) drop_wings(middle(thing), thing.top());
  if (thing.paracaidas) make<Paracaidas_go>(middle(thing), thing.top());
}
