#include "editor/placeable.h"
#include "mounts/ridden/clown_fire.h"

// What flies with the hero aboard.

namespace {

const Variants kCars{{kind<Clown_res>, kind<Clown_fire_res>}, &EditSession::clown};

// They look to the left, as they do until he steers them.
template <Name Thing>
void dress_car(Parent_resource& placed) {
  style_pictures<Thing>(placed);
  placed.s_scalex = -1;
}
const Placeable<Clown_res> clown_res{
    {.dress = dress_car<"clown">, .play = becomes<Clown>(), .variants = &kCars}};
const Placeable<Clown_fire_res> clown_fire_res{
    {.dress = dress_car<"clown_fire">, .play = becomes<Clown_fire>(), .variants = &kCars}};

}  // namespace
