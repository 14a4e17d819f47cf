#include <algorithm>

#include "core/parents/blockparent.h"
#include "core/parents/holdparent.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "items/blocks/rockparent.h"

// What he runs into and knocks his head on. Areas are written with the edges of his box; rows and
// columns are inclusive.
namespace {

// True where the thing answers to it.
bool strike(Pelto& hero, Instance* thing) {
  auto* struck = dynamic_cast<Struck*>(thing);
  if (struck) struck->struck(hero);
  return struck != nullptr;
}

// Walls. `side` is 1 for his right, -1 for his left.

Box flank(const Pelto& hero, int side, double outwards) {
  const Box box = hero.box();
  const double edge = side > 0 ? box.right : box.left, out = edge + side * outwards;
  return above_bottom({std::min(edge, out), box.top + kHead, std::max(edge, out), box.bottom - 1});
}

bool walled(const Pelto& hero, int side) {
  return touching_any(hero, kSolidWalls, flank(hero, side, 1), Exactly::shape);
}

// Up to the next wall: between two, or deep inside one, he stays where he is.
void push_out(Pelto& hero, KindId wall, int side) {
  step_out(hero, -side, 0, [&hero, wall, side] {
    return find(hero, wall, flank(hero, side, 0)) && !walled(hero, -side);
  });
}

// Into a passage hardly higher than he is, against whose mouth he presses as he falls: he would
// have passed it before he had gained any speed.
void slip_in(Pelto& hero) {
  constexpr double kWalk = 1.3;
  const int way = direction_held();
  if (way == 0 || hero.state != Pelto::AIRBORNE || !more(hero.vspeed, 0) ||
      hero.disablecontrols != Pelto::ENABLED)
    return;
  const Box body = hero.box(), ahead = flank(hero, way, 1);
  const auto is_wall = [&hero](const Box& area) { return touching_any(hero, kSolidWalls, area); };
  if (is_wall(ahead) || !is_wall(ahead.moved(0, -hero.vspeed)) ||
      !is_wall({ahead.left, body.bottom, ahead.right, body.bottom + kCell}))
    return;
  hero.hspeed = way * std::max<double>(hero.hspeed * way, kWalk);
  hero.vspeed = 0;
}

struct Wall {
  KindId kind;
  KindId spikes;  // hurt him who touches this wall
};
const Wall kWalls[] = {{kind<Solid>, kind<Pinchos>},
                       {kind<Physicssolid>, kind<Muncher>},
                       {kind<Bullezorb_base>, kNoKind}};

void meet_wall(Pelto& hero, const Wall& wall, int side) {
  if (!find(hero, wall.kind, flank(hero, side, 1))) return;
  if (more(hero.hspeed * side, 0)) hero.hspeed = 0;
  if (hero.inclown != Pelto::CLAWED) push_out(hero, wall.kind, side);
  if (wall.spikes == kNoKind) return;
  Box box = hero.box();
  Box spikes = {side > 0 ? box.left + 4 : box.left - 1, box.top + kHead,
                side > 0 ? box.right + 1 : box.right - 4, box.bottom};
  if (find(hero, wall.spikes, spikes, Exactly::box)) hero.take_hit();
}

void meet_gate(Pelto& hero, KindId gate, int side) {
  Instance* met = find(hero, gate, flank(hero, side, 1));
  if (!met) return;
  if (more(hero.hspeed * side, 0)) {
    hero.hspeed = 0;
    wobble(met);
  }
  double top = hero.top() + kHead;  // half way through he may pass
  if (!find(hero, gate, {hero.x, top, hero.x, top})) push_out(hero, gate, side);
}

// Ceilings.

// One that hangs from a ceiling is pressed by his head.
const Holdparent* press_switch(Pelto& hero) {
  Box box = hero.box();
  auto* found = static_cast<Holdparent*>(
      find(hero, kind<Pswitch>, {box.left, box.top - 2, box.right, box.top}));
  if (found && !found->inmune && found->inup == 1) strike(hero, found);
  return found;
}

void burst_shock_block(Pelto& hero) {
  Box box = hero.box();
  auto* block = static_cast<Holdparent*>(
      find(hero, kind<Block_pow_hold>, {box.left + 1, box.top - 2, box.right - 1, box.top}));
  if (!block || !less(hero.vspeed, 0) || block->held || block->inmune ||
      !less(block->y + 8, box.top))
    return;
  hero.vspeed = 0;
  strike(hero, block);
}

bool under_ceiling(const Pelto& hero, const Holdparent* coin_switch) {
  Box box = hero.box(), above = {box.left, box.top - 1, box.right, box.top};
  const Instance* gate =
      find(hero, kind<Onewaygate_bottom>, {box.left, box.top, box.right, box.top}, Exactly::box);
  auto solid = [&](double left, double right) {
    return find(hero, kind<Solid>, {left, above.top, right, above.bottom});
  };
  return across(hero, solid) || touching_any(hero, families<Physicssolid, Bullezorb_base>, above) ||
         (coin_switch && !coin_switch->held && less(coin_switch->y + 16, box.top)) ||
         (gate && box.top + 5 >= gate->bottom());
}

// Of two side by side, the one over his middle.
Instance* hit_by_head(const Pelto& hero, KindId family) {
  Box box = hero.box();
  Instance* hit = find(hero, family, {hero.x, box.top - 2, hero.x, box.top});
  return hit ? hit : find(hero, family, {box.left, box.top - 2, box.right, box.top});
}

bool is_note(const Instance& block) { return block.is<Noteblock>(); }
bool rests(const Instance& thing) { return same(thing.vspeed, 0); }

void hit_block(Pelto& hero, Blockparent& block) {
  bool giant = global.powerup == GIANT;
  if ((giant || exists<Helmet_spiny>()) && rests(block) && !block.is<Onoffblock>() &&
      !is_note(block))
    block.shatter();

  if (block.is<Flipblock>() && rests(block) && global.apariencia != PELK &&
      (!is_small() || exists<Helmet>()))
    block.shatter();
  else if (block.ready)
    return;
  else if (block.is<Onoffblock>())
    block.bump_up();
  else if (block.is<Block_gold>() && global.apariencia != KAVRA && !hero.helmet &&
           strike(hero, &block))
    return;  // now he wears it
  else if (!giant || is_note(block) || block.is<Block_gold>())
    block.bump_by_head();
}

void hit_ceiling(Pelto& hero, const Holdparent* coin_switch) {
  if (!less(hero.vspeed, 0) || !under_ceiling(hero, coin_switch)) return;
  if (hero.state > Pelto::MOVING && hero.canjump)
    step_out(hero, 0, 1, [&hero] {
      Box box = hero.box();
      return hero.touching<Solid>({box.left, box.top + 1, box.right, box.top + 1}) != nullptr &&
             !supported(hero);
    });
  hero.vspeed = 0;

  Box box = hero.box();
  Box spikes = {box.left, box.top - 1, box.right, box.bottom - 2};
  if (!hero.helmet && touching_any(hero, families<Pinchos, Muncher>, spikes)) {
    hero.take_hit();
    if (hero.gone()) return;
  }

  Box above = {box.left, box.top - 2, box.right, box.top};
  if (Instance* gate = find(hero, kind<Onewaygate_bottom>, above, Exactly::box)) {
    wobble(gate);
  } else if (!sound_bump().playing()) {
    sound_jump().stop();
    sound_bump().play();
  }
  Instance* rock = hit_by_head(hero, kind<Rockparent>);
  if (rock && rests(*rock) && exists<Helmet_spiny>()) static_cast<Rockparent&>(*rock).shatter();
  if (Instance* block = hit_by_head(hero, kind<Blockparent>))
    hit_block(hero, static_cast<Blockparent&>(*block));
}

}  // namespace

void meet_walls(Pelto& hero) {
  for (const Wall& wall : kWalls)
    for (int side : {1, -1}) {
      meet_wall(hero, wall, side);
      if (hero.gone()) return;
    }
  slip_in(hero);
  meet_gate(hero, kind<Onewaygate_right>, -1);
  meet_gate(hero, kind<Onewaygate_left>, 1);
}

void knock_head(Pelto& hero) {
  burst_shock_block(hero);
  hit_ceiling(hero, press_switch(hero));
}
