#include <algorithm>
#include <cmath>

#include "core/parents/blockparent.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"
#include "items/blocks/enabledsolid.h"

// What he stands on. Areas are written with the edges of his box; rows and columns are inclusive.
namespace {

constexpr double kSides = 4;  // px of his box that may be in a wall as he lands: he runs into one

// He came from above. While he hovers, what his feet are in is no ground.
bool was_above(const Pelto& hero, double surface_before) {
  double deepest = hero.groundpount == Pelto::WINDING_UP ? 0 : kFeet;
  return hero.bottom() < surface_before + deepest;
}

// And no wall fills the room for his body.
bool can_land(const Pelto& hero, double surface, double before, double narrower) {
  Box box = hero.box();
  return was_above(hero, before) &&
         !find(hero, kind<Solid>,
               {box.left + narrower, box.top + kHead, box.right - narrower, surface - 1});
}

// Solid ground holds him even when something has appeared on him.
Instance* floor_below(const Pelto& hero, double fall) {
  double feet = hero.bottom();
  return across(hero, [&](double left, double right) -> Instance* {
    std::vector<Instance*> tops;
    world.touching_all(kind<Solidtop>, {left, feet, right, feet + fall}, &hero, tops);
    auto holds = [&](const Instance* top) {
      bool under_middle = top->left() <= hero.x && hero.x <= top->right();
      return can_land(hero, top->y, top->yprevious, kSides) ||
             (top->is<Solid>() && under_middle && was_above(hero, top->yprevious));
    };
    auto found = std::ranges::find_if(tops, holds);
    return found == tops.end() ? nullptr : *found;
  });
}

// Where a ceiling holds him, a lift goes on through him.
double surface_for(const Pelto& hero, const Instance& top) {
  const Box box = hero.box(), above{box.left + 4, box.top - 1, box.right - 4, box.top};
  const bool pressed = top.vspeed != 0 && touching_any(hero, kSolidWalls, above);
  return pressed ? std::fmax(top.y, hero.y + Pelto::kHeight) : top.y;
}

void take_support(Pelto& hero, double surface) {
  hero.y = surface - Pelto::kHeight;
  hero.vspeed = hero.gravity = 0;
  if (hero.groundpount == Pelto::WINDING_UP) hero.groundpount = Pelto::NO_STRIKE;
  hero.reset_landing();
}

void land_from_dive(Pelto& hero) {
  if (hero.sprite == pelto_cap_fly_decender() && same(hero.frame, 2)) hero.heavy_landing();
}

// A jump onto blocks readies the giant to break them, but not straight after such a bounce.
void ready_landing_break(Pelto& hero, double fall) {
  Box box = hero.box(), below = {box.left, box.bottom + 2, box.right, box.bottom + fall + 2};
  bool blocks = touching_any(hero, families<Rockparent, Blockparent, Block_pow_hold>, below);
  if (hero.can_break_block == 2)
    hero.can_break_block = 0;
  else if (blocks && hero.can_break_block == 0 && hero.jumpnow != Pelto::GROUNDED && more(fall, 0))
    hero.can_break_block = 1;
}

}  // namespace

void squeeze(Pelto& hero) {
  bool modern = global.apariencia == KAVRA;
  double aside = modern ? 4 : 0, above = modern ? 5 : 3;  // px that may be in it
  Box box = hero.box();
  const double middle = std::floor(box.ycentre());  // he may be lower than what may be in it
  std::vector<Instance*> solids;
  world.touching_all(kind<Enabledsolid>,
                     {box.left + aside, std::min<double>(box.top + above, middle),
                      box.right - aside, std::max<double>(box.bottom - above, middle)},
                     &hero, solids);
  // Once caught he is held until he is out of all of them.
  hero.canjump = std::ranges::none_of(solids, [&hero](const Instance* solid) {
    return !hero.canjump || static_cast<const Enabledsolid*>(solid)->has_just_appeared();
  });
  if (hero.canjump) return;
  be_squeezed(hero);
  hero.groundpount = Pelto::NO_STRIKE;
  hero.end_thrust();
  if (hero.inclown == Pelto::ON_FOOT && hero.disablecontrols != Pelto::IGNORED) crawl(hero);
}

void crawl(Instance& squeezed) {
  constexpr double kCrawl = 0.5;
  const double across = kCrawl * direction_held(), down = across == 0 ? kCrawl * climb_held() : 0;
  if (across == 0 && down == 0) return;
  Box there = squeezed.box().moved(std::copysign(std::ceil(std::abs(across)), across),
                                   std::copysign(std::ceil(std::abs(down)), down));
  std::vector<Instance*> walls;
  for (KindId family : kSolidWalls) world.touching_all(family, there, &squeezed, walls);
  if (!std::ranges::all_of(walls, [](Instance* wall) { return wall->is<Enabledsolid>(); })) return;
  squeezed.x += across;
  squeezed.y += down;
}

void feel_ground(Pelto& hero) {
  Box box = hero.box(), row = under_feet(hero);
  hero.snow = night_snow() ||
              (global.powerup != PENGUIN && touching_any(hero, families<Block_ice, Icecoin>, row));
  Box around = {box.left, box.bottom - 5, box.right, box.bottom + 5};
  hero.platform_m = hero.state < Pelto::AIRBORNE &&
                    touching_any(hero, families<Platform_parent, Block_pow_hold>, around);
}

void land(Pelto& hero) {
  double fall = hero.vspeed;
  if (less(fall, 0)) return;
  Box box = hero.box(), below = {box.left, box.bottom, box.right, box.bottom + fall};
  Instance* top = floor_below(hero, fall);
  Instance* moving = find(hero, kind<Physicssolid>, below, Exactly::box);
  Instance* liquid = find(hero, kind<Lava_water_ossel>, below, Exactly::box);

  if (top) {
    land_from_dive(hero);
    ready_landing_break(hero, fall);
    take_support(hero, surface_for(hero, *top));
  }
  if (moving && can_land(hero, moving->y, moving->yprevious, 0)) {
    land_from_dive(hero);
    take_support(hero, moving->y);
  }
  if (liquid && walks_on_liquid(hero) && can_land(hero, liquid->y, liquid->yprevious, kSides))
    take_support(hero, liquid->y);

  if (!exists<Tobbel_ossel>() || global.apariencia == KAVRA) return;  // it stands on enemies, too
  box = hero.box();
  Instance* enemy = find(hero, kind<Enemyparent>,
                         {box.left, box.bottom, box.right, box.bottom + hero.vspeed}, Exactly::box);
  if (enemy && can_land(hero, enemy->top(), enemy->top() - enemy->y + enemy->yprevious, 0))
    take_support(hero, std::ceil(enemy->top() - enemy->vspeed));
}
