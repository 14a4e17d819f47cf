#include "core/level/halos.h"

#include <algorithm>
#include <cmath>

#include "core/parents/holdparent.h"
#include "core/words/kinds.h"
#include "core/words/roles.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

// Behind blocks, land and goals, whatever of them one bumps, stands on or has to see. Only
// platforms that one can jump through lie deeper.
constexpr double kBehindLevel = 95;  // depth
constexpr double kTurn = 0.1;        // frames of its picture
constexpr double kPlain = kCell;     // px; what is larger has a larger one

constexpr auto kGood =
    families<Powerupparent, Mushroom_res, Oneup_res, Star_res, Fireflower_res, Superflower_res,
             Frogsuit_res, Hen_mushroom_res, Cap_res, Clown_res, Clown_fire_res, Shell_ossel_res>;

// There a companion hatches for him.
constexpr auto kEggsInPelk = families<Egg, Egg_res, Egg_red_res>;
constexpr auto kLampsByNight = families<Angrysun, Angrysun_res>;

struct Point {
  double x, y;
};
Point middle_of(const Instance& thing) {
  if (const auto* displaced = dynamic_cast<const Displaced*>(&thing)) {
    const auto [x, y] = displaced->seen_at();
    return {x, y};
  }
  const Sprite look = thing.sprite;
  const bool alive = thing.is<Clown>() || thing.is<Egg>();
  const double y = alive ? nearest(thing.y) : thing.y;  // as each draws itself
  return {nearest(thing.x) + (look.width() / 2.0 - look.xorigin()) * thing.xscale,
          y + (look.height() / 2.0 - look.yorigin()) * thing.yscale};
}

// How much of it has come out of its block, which is where it began.
double risen(const Instance& sprout) {
  const double way = middle_of(sprout).y - (sprout.ystart + kCell / 2);
  return std::min(1.0, std::abs(way) / ((kCell + sprout.sprite->height()) / 2.0));
}

// Where a platform that it floats over or stands on begins: there the light sets, like a sun.
double horizon(const Instance& thing, const Box& light) {
  double line = light.bottom;
  for (const Instance* platform : world.all(kind<Modelsizable>))
    if (at_least(platform->y, thing.bottom()) && less(platform->left(), light.right) &&
        more(platform->right(), light.left))
      line = std::min<double>(line, platform->y);
  return line;
}

void shine_behind(Canvas& canvas, const Instance& thing, double grown) {
  const Sprite look = thing.sprite;
  if (!thing.visible || !look || look == spr<"spr_rotten_b"> || grown <= 0) return;
  const Sprite halo = look.width() > kPlain ? in_style<"large_halo">() : in_style<"halo">();
  const double turned = static_cast<double>(world.clock()) * kTurn, size = halo.width() * grown;
  const auto [x, y] = middle_of(thing);
  const Box light{x - size / 2, y - size / 2, x + size / 2, y + size / 2};
  if (!world.view().touches(light)) return;
  const double seen = (horizon(thing, light) - light.top) / grown;
  if (seen > 0)
    canvas.part(halo, turned, {0, 0, double(halo.width()), seen}, light.left, light.top,
                {.xscale = grown, .yscale = grown});
}

}  // namespace

void Halos::create() { depth = kBehindLevel; }

void Halos::draw(Canvas& canvas) {
  auto shine_behind_all = [&](const auto& families) {
    for (const KindId family : families)
      for (const Instance* thing : world.all(family)) shine_behind(canvas, *thing, 1);
  };
  shine_behind_all(kGood);
  if (global.apariencia == PELK) shine_behind_all(kEggsInPelk);
  if (global.modo_noche) shine_behind_all(kLampsByNight);
  const auto* hero = first<Hero>();
  if (hero == nullptr || hero->inclown == Hero::ON_FOOT)  // he is to get on
    for (const Instance* goose : world.all(::kind<Clown>)) shine_behind(canvas, *goose, 1);
  each<Holdparent>([&canvas](const Holdparent& thing) {
    if (thing.is<Shell_ossel>() && !thing.held) shine_behind(canvas, thing, 1);
  });
  for (const Instance* sprout : world.all(::kind<Powerupsprout>))
    shine_behind(canvas, *sprout, risen(*sprout));
}
