#include "core/level/halos.h"

#include "core/words/kinds.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kBehindGround = 5.5;  // depth
constexpr double kTurn = 0.1;          // frames of its picture
constexpr double kPlain = 16;          // px; what is larger has a larger one
constexpr double kLarge = 1.6;

constexpr auto kGood = families<Powerupparent, Mushroom_res, Oneup_res, Star_res, Fireflower_res,
                                Superflower_res, Frogsuit_res, Hen_mushroom_res, Cap_res>;

}  // namespace

void Halos::create() { depth = kBehindGround; }

void Halos::draw(Canvas& canvas) {
  const double turned = static_cast<double>(world.clock()) * kTurn;
  for (const KindId family : kGood)
    for (const Instance* thing : world.all(family)) {
      const Sprite look = thing->sprite;
      if (!thing->visible || !look || look == spr<"spr_rotten_b">) continue;
      const double x = nearest(thing->x) - look.xorigin() + look.width() / 2.0,
                   y = thing->y - look.yorigin() + look.height() / 2.0,
                   size = look.width() > kPlain ? kLarge : 1;
      canvas.sprite(in_style<"halo">(), turned, x, y, {.xscale = size, .yscale = size});
    }
}
