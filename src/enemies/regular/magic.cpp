#include "enemies/regular/magic.h"

#include "core/level/levelmanager.h"
#include "core/parents/blockparent.h"
#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr double kFlight = 1, kSlowFlight = 0.5, kWaterDepth = 16;
constexpr double kHeroMiddle = 16;
constexpr int kFirstSpark = 4, kSparks = 10;
constexpr double kAnimation = 0.15, kSparkAnimation = 0.2, kSparkArea = 12, kTurn = 5;
constexpr double kInFront = -7, kInFrontOfChange = -5;
constexpr double kReach = 2;
constexpr Sprite kSpark = spr<"spr_boltspark_magic">;

constexpr auto kWalls = families<Solid, Muncher, Bullezorb_base, Pinchos, Block_pow_hold>;

// What it finds near itself and can change, in this order.
constexpr auto kChanged = families<Block, Flipblock, Block_rock, Block_ice, Powerupparent>;
bool can_be_changed(const Instance& thing) {
  if (!thing.is<Block>()) return true;
  const auto& block = static_cast<const Blockparent&>(thing);
  return block.ready && block.vspeed == 0;  // it is empty
}

// Five fly up. One of two sprays has a lower one in the middle.
void spray_coins(double x, double y, double lowest) {
  constexpr double kRise = -1.5;
  const std::pair<double, double> speeds[] = {
      {0.5, kRise}, {0.7, kRise}, {-0.5, kRise}, {-0.7, kRise}, {0.6, lowest}};
  for (const auto& [hspeed, vspeed] : speeds) {
    Instance& coin = *make_kind<Coin_pow>(x, y);
    coin.hspeed = hspeed;
    coin.vspeed = vspeed;
  }
}

void change(Instance& thing) {
  const double x = thing.x, y = thing.y;
  make_puff(x, y);
  switch (chance.whole(0, 7)) {
    case 1:
      make_kind<Hubbetbeetle>(x + 8, y);
      break;
    case 2:
      spray_coins(x, y, -1);
      break;
    case 4:
      spray_coins(x, y, -1.5);
      break;
    case 5:
      make_kind<Mushroom>(x, y)->hspeed = 1.1;
      break;
    default:
      make_kind<Pibbet>(x + 8, y);
  }
  remove(thing);
}

}  // namespace

void Magic::create() {
  sprite = in_style<"magic">();
  frame_speed = kAnimation;
  alarm[0] = kFirstSpark;
  const bool slow = global.bg_level != "beach" && is_swum(y, kWaterDepth);
  const double speed = slow ? kSlowFlight : kFlight;
  if (const auto* hero = first<Hero>())
    move_towards(hero->x, hero->y + kHeroMiddle, speed);
  else if (const auto* manager = level())
    move_towards(manager->x, manager->y, speed);
}

void Magic::step() {
  depth = exists<Pelto_transform2>() ? kInFrontOfChange : kInFront;
  angle -= kTurn * sign(hspeed);
  if (global.apariencia == KAVRA) anim_magic += kAnimation;
  if (changes_something() || hits_something()) return burst();
  if (::outside_view(*this)) remove(*this);
}

bool Magic::changes_something() {
  const Box near = box().grown(kReach);
  for (KindId family : kChanged) {
    std::vector<Instance*> found;
    world.touching_all(family, near, this, found);
    for (Instance* thing : found)
      if (can_be_changed(*thing)) {
        change(*thing);
        return true;
      }
  }
  return false;
}

bool Magic::hits_something() const {
  const Box body = box();
  if (hspeed != 0) {
    const double side = hspeed > 0 ? body.right : body.left - 1;
    if (touching_any(*this, kWalls, {side, body.top + 4, side + 1, body.bottom - 4},
                     Exactly::shape))
      return true;
  }
  const Box below{body.left, body.bottom + 1, body.right, body.bottom + 1};
  if (vspeed > 0 && touching<Solidtop>(below)) return true;
  if (world.touching(::kind<Slopeparent>, below, Exactly::shape, this)) return true;
  return vspeed < 0 &&
         touching<Solid>({body.left, body.top - 1, body.right, body.top}, Exactly::shape);
}

void Magic::alarm0() {
  make_puff(x - 6 + chance.real(kSparkArea), y - 6 + chance.real(kSparkArea), kSpark).frame_speed =
      kSparkAnimation;
  alarm[0] = kSparks;
}

void Magic::contacts(Contacts<Magic> on) {
  on.touch<Pelto>(&Magic::touch_hero);
  on.touch<Helmet>(&Magic::touch_helmet);
}

void Magic::touch_hero(Hero& hero) {
  if (exists<Invincibility>()) return burst();
  if (hero.invincible == 0) hero.take_hit();
}

void Magic::burst() {
  if (gone()) return;
  if (global.apariencia == KAVRA) snd<"snd_KAVRA_magic_destroy">.restart();
  make_puff(x, y, kSpark);
  for (double dx : {-8.0, 8.0})
    for (double dy : {-8.0, 8.0}) make_puff(x + dx, y + dy, kSpark);
  remove(*this);
}

void Magic::draw(Canvas& canvas) {
  if (global.apariencia == KAVRA) canvas.sprite(spr<"spr_KAVRA_magic_effect">, anim_magic, x, y);
  canvas.sprite(sprite, frame, x, y, {.angle = angle});
}
