#include <cmath>

#include "core/parents/blockparent.h"
#include "engine/world/reals.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

// What he stands on. Areas are written with the edges of his box; rows and columns are inclusive.
namespace {

// He came from above, and no wall fills the room for his body.
bool can_land(const Pelto& hero, double surface, double before, double narrower) {
  Box box = hero.box();
  return box.bottom < before + kFeet &&
         !find(hero, kind<Solid>,
               {box.left + narrower, box.top + kHead, box.right - narrower, surface - 1});
}

void take_support(Pelto& hero, double surface) {
  hero.y = surface - Pelto::kHeight;
  hero.vspeed = hero.gravity = 0;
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
  Box box = hero.box();
  hero.canjump =
      !find(hero, kind<Enabledsolid>, {box.left, box.top + 3, box.right, box.bottom - 3});
  if (hero.canjump) return;
  hero.hspeed = hero.vspeed = hero.gravity = 0;
  hero.state = Pelto::STANDING;
  hero.jumpnow = Pelto::GROUNDED;
  hero.isduck = true;
}

void feel_ground(Pelto& hero) {
  Box box = hero.box(), row = under_feet(hero);
  hero.snow = (global.modo_noche && global.bg_level == "snow") ||
              touching_any(hero, families<Block_ice, Icecoin>, row);
  Box around = {box.left, box.bottom - 5, box.right, box.bottom + 5};
  hero.platform_m = hero.state < Pelto::AIRBORNE &&
                    touching_any(hero, families<Platform_parent, Block_pow_hold>, around);
}

void land(Pelto& hero) {
  double fall = hero.vspeed;
  if (less(fall, 0)) return;
  Box box = hero.box(), below = {box.left, box.bottom, box.right, box.bottom + fall};
  Instance* top = across(hero, kind<Solidtop>, box.bottom, box.bottom + fall, Exactly::box);
  Instance* moving = find(hero, kind<Physicssolid>, below, Exactly::box);
  Instance* liquid = find(hero, kind<Lava_water_ossel>, below, Exactly::box);

  if (top && can_land(hero, top->y, top->yprevious, 4)) {
    land_from_dive(hero);
    ready_landing_break(hero, fall);
    take_support(hero, top->y);
  }
  if (moving && can_land(hero, moving->y, moving->yprevious, 0)) {
    land_from_dive(hero);
    take_support(hero, moving->y);
  }
  if (liquid && walks_on_liquid(hero) && can_land(hero, liquid->y, liquid->yprevious, 0))
    take_support(hero, liquid->y);

  if (!exists<Tobbel_ossel>()) return;  // which stands on enemies, too
  box = hero.box();
  Instance* enemy = find(hero, kind<Enemyparent>,
                         {box.left, box.bottom, box.right, box.bottom + hero.vspeed}, Exactly::box);
  if (enemy && can_land(hero, enemy->top(), enemy->top() - enemy->y + enemy->yprevious, 0))
    take_support(hero, std::ceil(enemy->top() - enemy->vspeed));
}
