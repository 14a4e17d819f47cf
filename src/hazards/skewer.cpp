#include "hazards/skewer.h"

#include <algorithm>
#include <cmath>

#include "core/parents/blockparent.h"
#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "items/blocks/rockparent.h"

namespace {

constexpr int kFirstRest = 60, kRest = 120, kAims = 60, kHolds = 60;  // frames
constexpr double kBack = 32, kFarthest = 128;                         // px from where it rests
constexpr double kSlow = 1, kSpeedUp = 0.5, kFastest = 5;
constexpr double kHead = 16, kWide = 64;  // px
constexpr double kDeep = 5;               // px that its head may be in what stops it
constexpr double kOutside = 16;           // px that it may leave the view or the room
constexpr int kBreaks = 4;                // frames
constexpr double kReach = 2;              // px to what it breaks
constexpr double kShake = 1;
constexpr double kBlunt = 3, kBluntAside = 5;  // px at its edges that do not hurt
constexpr double kBeforeIt = -3;

}  // namespace

int skewer_look() {
  constexpr int kLooks[] = {0, 2, 4, 5};
  return kLooks[global.apariencia] + (global.apariencia <= TESK && is_sunless());
}

// In the order of its directions.
struct Skewertrunk::Way {
  int dx, dy;
  Sprite mask;
  Families obstacles;
  KindId gate;                  // that stops it
  std::array<Sprite, 2> shaft;  // Kavra's last
};
const Skewertrunk::Way& Skewertrunk::way() const {
  static const Way kWays[] = {{0,
                               1,
                               spr<"spr_skewertrunk">,
                               kFloors,
                               ::kind<Onewaygate_top>,
                               {spr<"spr_skewer_down">, spr<"spr_KAVRA_skewer_down">}},
                              {1,
                               0,
                               spr<"spr_mask_skewer_left">,
                               kSolidWalls,
                               ::kind<Onewaygate_left>,
                               {spr<"spr_skewer_right">, spr<"spr_KAVRA_skewer_right">}},
                              {0,
                               -1,
                               spr<"spr_mask_skewer_up">,
                               kSolidWalls,
                               ::kind<Onewaygate_bottom>,
                               {spr<"spr_skewer_up">, spr<"spr_KAVRA_skewer_up">}},
                              {-1,
                               0,
                               spr<"spr_mask_skewer_right">,
                               kSolidWalls,
                               ::kind<Onewaygate_right>,
                               {spr<"spr_skewer_left">, spr<"spr_KAVRA_skewer_left">}}};
  return kWays[direct_t_];
}

// --- The base --------------------------------------------------------------------------------

void Skewer::create() {
  sprite = spr<"spr_skewer_base">;
  frame = skewer_look();
  frame_speed = 0;
  mask = spr<"spr_cell_mask">;
}

void Skewer::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, box().xcentre() + 0.5, box().ycentre() + 0.5, {.angle = facing});
}

Skewertrunk& build_skewer(double x, double y, int direct_t) {
  constexpr double kBehind = 24;
  const auto direction =
      static_cast<Skewertrunk::Direction>(std::clamp(direct_t - 1, 0, int(Skewertrunk::LEFT)));
  const bool upright = direction == Skewertrunk::DOWN || direction == Skewertrunk::UP;
  const int way = direction == Skewertrunk::DOWN || direction == Skewertrunk::RIGHT ? 1 : -1;
  const double dx = upright ? 0 : way, dy = upright ? way : 0;
  const double wide = upright ? kWide : kHead, high = upright ? kHead : kWide;
  auto& base = make<Skewer>(x - kBehind * dx - wide / 2, y - kBehind * dy - high / 2);
  base.xscale = wide / kHead;
  base.yscale = high / kHead;
  auto& head = make<Skewertrunk>(x + kHead * dx, y + kHead * dy);
  head.belong_to(base, direction);
  return head;
}

// --- The head's cycle ------------------------------------------------------------------------

void Skewertrunk::create() {
  sprite = by_style(spr<"spr_skewertrunk">, spr<"spr_KAVRA_skewertrunk">);
  frame = global.apariencia == KAVRA ? 0 : skewer_look();
  frame_speed = 0;
  alarm[BACKS_OFF] = kFirstRest;
}

void Skewertrunk::belong_to(Skewer& base, Direction direction) {
  direct_t_ = direction;
  mask = way().mask;
  base_ = base;
  base.facing = 90 * int(direction);
}

// Far from the view its base sleeps, as does the ground that would stop it: it waits.
void Skewertrunk::alarm0() {
  if (!base_) {
    alarm[BACKS_OFF] = 1;
    return;
  }
  ready_ = DRAWS_BACK;
  move(-kSlow);
  turn_head(0.5, 1);
  if (is_heard()) snd<"snd_skewer1">.restart();
}

void Skewertrunk::alarm1() {
  if (!base_) {
    alarm[THRUSTS] = 1;
    return;
  }
  ready_ = STRIKES;
  turn_head(0.6, 2);
  if (is_heard()) snd<"snd_skewer2">.loop(*this);
}

void Skewertrunk::alarm2() {
  ready_ = SLIDES_BACK;
  move(-kSlow);
  if (is_heard()) snd<"snd_skewer4">.loop(*this);
}

void Skewertrunk::step() {
  if (ready_ == DRAWS_BACK && at_most(out(), -kBack)) {
    stop_at(-kBack);
    ready_ = AIMS;
    alarm[THRUSTS] = kAims;
  } else if (ready_ == STRIKES) {
    thrust();
  } else if (ready_ == SLIDES_BACK && at_most(out(), 0)) {
    stop_at(0);
    ready_ = AT_REST;
    alarm[BACKS_OFF] = kRest;
    snd<"snd_skewer4">.stop(*this);
    if (is_heard()) snd<"snd_skewer5">.restart();
  }
}

bool Skewertrunk::is_heard() const { return base_ && global.apariencia == KAVRA; }

void Skewertrunk::turn_head(double pace, int turns) {
  if (global.apariencia != KAVRA) return;
  frame_speed = pace;
  turns_ = turns;
}

void Skewertrunk::animation_end() {
  if (--turns_ > 0) return;
  frame = 0;
  frame_speed = 0;
}

// --- Along its way ---------------------------------------------------------------------------

double Skewertrunk::along(double px, double py) const {
  return way().dx * (px - xstart) + way().dy * (py - ystart);
}

void Skewertrunk::stop_at(double out) {
  x = xstart + way().dx * out;
  y = ystart + way().dy * out;
  move(0);
}

void Skewertrunk::move(double speed) {
  hspeed = way().dx * speed;
  vspeed = way().dy * speed;
}

Box Skewertrunk::ahead(double from, double to) const {
  const Box head = box();
  if (way().dx > 0) return {head.right + from, head.top, head.right + to, head.bottom};
  if (way().dx < 0) return {head.left - to, head.top, head.left - from, head.bottom};
  if (way().dy > 0) return {head.left, head.bottom + from, head.right, head.bottom + to};
  return {head.left, head.top - to, head.right, head.top - from};
}

void Skewertrunk::thrust() {
  const double pace = way().dx * hspeed + way().dy * vspeed;
  const Instance* stops = less(out(), 0) ? nullptr : obstacle(std::fmax(pace, 1));
  if (stops != nullptr) return strike(*stops);
  if (leaves() || at_least(out(), kFarthest)) {
    stop_at(std::fmin(out(), kFarthest));
    return hold();
  }
  move(more(pace, kFastest) ? kFastest : pace + kSpeedUp);
}

// Sideways the view ends its way, up and down the room.
bool Skewertrunk::leaves() const {
  const Box view = world.view();
  const double edge = way().dx > 0   ? along(view.right, y)
                      : way().dx < 0 ? along(view.left, y)
                                     : along(x, way().dy > 0 ? world.room_height : 0);
  return more(out(), edge + kOutside);
}

// How far out it stands when its head touches that.
double Skewertrunk::reaches(const Instance& thing) const {
  const Box box = thing.box();
  const double edge =
      way().dx + way().dy > 0 ? along(box.left, box.top) : along(box.right + 1, box.bottom + 1);
  return edge - kHead;
}

// The nearest. Bricks break before its head, and it goes through a platform that it is deep in.
Instance* Skewertrunk::obstacle(double reach) const {
  std::vector<Instance*> found;
  for (KindId family : way().obstacles) world.touching_all(family, ahead(0, reach), this, found);
  world.touching_all(way().gate, ahead(0, reach), this, found);
  std::erase_if(found, [this](const Instance* thing) {
    const bool passed = !thing->is<Solid>() && less(reaches(*thing), out() - kDeep);
    return passed || thing->is<Flipblock>();
  });
  const auto nearest = std::ranges::min_element(
      found, {}, [this](const Instance* thing) { return reaches(*thing); });
  return nearest == found.end() ? nullptr : *nearest;
}

void Skewertrunk::strike(const Instance& obstacle) {
  const double there = reaches(obstacle);
  stop_at(less(there, out() - kDeep) ? out() : there);
  hold();
  if (global.apariencia != KAVRA) sound_granth().restart();
  init_shake(kShake);
  breaks_on_ = kBreaks;
  wobble(world.touching(way().gate, ahead(0, 1), Exactly::box, this));
  const bool upright = way().dx == 0;
  if (global.apariencia == KAVRA) {
    Instance& dust =
        make_puff(x + kHead * way().dx, y + kHead * way().dy, spr<"spr_KAVRA_smoke_granth">);
    dust.angle = upright ? 0 : 90;
    dust.depth = kBeforeIt;
  } else {
    const Box edge = ahead(0, 0);
    make_puff(edge.left - 8, edge.top + (upright ? -8 : 8));
    make_puff(edge.right - 8, edge.bottom - 8);
  }
}

void Skewertrunk::hold() {
  ready_ = HOLDS;
  alarm[RETURNS] = kHolds;
  snd<"snd_skewer2">.stop(*this);
  if (is_heard()) snd<"snd_skewer3">.restart();
}

// --- What it does to others ------------------------------------------------------------------

void Skewertrunk::end_step() {
  hurt_hero();
  if (breaks_on_ > 0) break_blocks();
}

void Skewertrunk::break_blocks() {
  --breaks_on_;
  const Box struck = ahead(1, kReach);
  if (auto* rock = touching<Rockparent>(struck)) rock->shatter();
  auto* block = touching<Blockparent>(struck);
  if (block == nullptr || block->ready) return;
  block->is<Noteblock>() || block->is<Onoffblock>() ? block->bump_down() : block->shatter();
}

// From its base to the end of its head.
void Skewertrunk::hurt_hero() const {
  const double xroot = xstart - kBack * way().dx, yroot = ystart - kBack * way().dy;
  const bool upright = way().dx == 0;
  Box hot = box();
  hot = upright ? Box{hot.left + kBlunt, std::fmin(hot.top, yroot), hot.right - kBlunt,
                      std::fmax(hot.bottom, yroot - 1)}
                : Box{std::fmin(hot.left, xroot), hot.top + kBluntAside,
                      std::fmax(hot.right, xroot - 1), hot.bottom - kBluntAside};
  if (auto* hero = touching<Hero>(hot, upright ? Exactly::shape : Exactly::box)) hero->take_hit();
}

void Skewertrunk::draw(Canvas& canvas) {
  constexpr double kHalf = kWide / 2;
  const double xroot = xstart - kBack * way().dx, yroot = ystart - kBack * way().dy;
  const Box shaft =
      way().dx == 0 ? Box{x - kHalf, std::fmin(y, yroot), x + kHalf - 1, std::fmax(y, yroot) - 1}
                    : Box{std::fmin(x, xroot), y - kHalf, std::fmax(x, xroot) - 1, y + kHalf - 1};
  draw_sprite_tiled_area_ext(canvas, by_style(way().shaft[0], way().shaft[1]), frame,
                             way().dx == 0 ? shaft.left : x, way().dx == 0 ? y : shaft.top, shaft);
  canvas.sprite(sprite, frame, x, y, {.angle = 90.0 * int(direct_t_)});
}
