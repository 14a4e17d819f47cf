#include "core/level/lighting.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <span>
#include <vector>

#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/roles.h"
#include "engine/picture/rows.h"

namespace {

constexpr double kOverLevel = -14;
constexpr int kCorners = 64;  // of the circles
constexpr double kFade = 7;   // px from the whole light to the dark, half of them on either side
constexpr int kSteps = 3, kFineSteps = 5;

struct Light {
  KindId who;
  double dx, dy;  // its middle, from the thing's place
  double radius;
};

// Who is the light's middle: the first of these that exists.
constexpr auto kHeroes =
    families<Pelto, Doorpelto, Doorpelto_exit, Player_goal_pelk, Player_goal_tesk,
             Player_goal_orvo1, Player_warp, Frozenpelto, Deadpelto>;
constexpr double kChest = 16;
constexpr double kHalo = 62, kCore = 54, kStarHalo = 216, kStarCore = 200;
constexpr double kHaloStrength = 0.7;

// A thing shines as its first row in each table says.
constexpr double kFaint = 0.2, kBright = 0.8;
const Light kFaintLights[] = {{kind<Granth>, 0, 0, 30},        {kind<Gigazorb>, 0, 0, 55},
                              {kind<Enemyparent>, 0, 0, 25},   {kind<Cannon>, 8, 0, 25},
                              {kind<Key>, 8, 0, 20},           {kind<Key_appear>, 8, 0, 20},
                              {kind<Torbellino>, 8, 0, 20},    {kind<Muncher>, 0, 0, 20},
                              {kind<Thudda>, 0, 0, 30},        {kind<Bullezorb_base>, 8, 0, 35},
                              {kind<Wrench>, 0, 0, 20},        {kind<Grunhammer>, 0, 0, 20},
                              {kind<Shell>, 0, 0, 25},         {kind<Megamushroom>, 0, 0, 20},
                              {kind<Powerupparent>, 8, 0, 20}, {kind<Checkpoint>, 0, 0, 25},
                              {kind<Clown>, 0, 0, 30},         {kind<Arrow>, 0, 0, 25},
                              {kind<Ground2>, 24, -24, 35},    {kind<Vorgo_fire>, 0, 0, 25}};
const Light kBrightLights[] = {
    {kind<Soplete>, 0, -24, 45},  {kind<Angrysun>, 0, 0, 30},      {kind<Flarn>, 0, 0, 25},
    {kind<Egg_hatch>, 8, 0, 25},  {kind<Drovi_abandon>, 0, 0, 25}, {kind<Explosion>, 11, 11, 25},
    {kind<Plantfire>, 0, 0, 15},  {kind<Coin>, 8, 8, 20},          {kind<Coin10>, 16, 16, 25},
    {kind<Goalcard>, 16, 16, 25}, {kind<Flagpole>, 105, 80, 190},  {kind<Goalgate>, 105, 80, 190},
    {kind<Fireball>, 0, 0, 16}};

bool shines(const Instance& thing) {
  if (thing.is<Enemyparent>() && !thing.visible) return false;
  const auto* flickering = dynamic_cast<const Flickering*>(&thing);
  return flickering == nullptr || flickering->shines();
}

constexpr double kFarthest = 300;  // from a thing to the end of its light

// The row for each type, if it has one.
class Lamps {
 public:
  explicit Lamps(std::span<const Light> lights) : rows_(family_tree.size()) {
    for (const Light& light : lights)
      for (int kind = light.who; kind <= kind_entry(light.who).last; ++kind) {
        const Light*& row = rows_[static_cast<std::size_t>(kind)];
        if (row == nullptr) row = &light;
      }
  }
  const Light* of(const Instance& thing) const {
    return rows_[static_cast<std::size_t>(thing.kind())];
  }

 private:
  std::vector<const Light*> rows_;
};

// How much of the dark is left, from 0 to 255 in each pixel: nothing but that changes where lights
// lie over each other, and a crowd has thousands.
struct Dimness {
  explicit Dimness(const Canvas& canvas)
      : width(canvas.pixel_width()),
        height(canvas.pixel_height()),
        line(width + kMultiplied),
        left(static_cast<std::size_t>(line * height), 255) {}
  std::uint8_t* at(int x, int y) { return left.data() + y * line + x; }

  int width, height, line;
  std::vector<std::uint8_t> left;
};

// What a light leaves of the dark around it. Rings lie one in another, so that it sinks away. There
// are as many lights as rows in the tables, so each is drawn once.
Dimness& glow(double radius, double strength, double density) {
  static std::map<std::array<double, 3>, Dimness> drawn;
  const auto known = drawn.find({radius, strength, density});
  if (known != drawn.end()) return known->second;
  const double reach = std::ceil(radius + kFade / 2);
  const auto size = static_cast<int>(2 * reach);
  Canvas light(size, size, density);
  light.clear();
  light.circle_precision(kCorners);
  const int steps = density > 1 ? kFineSteps : kSteps;
  for (int i = 0; i < steps; ++i) {
    const double left = 1 - strength * i / steps, next = 1 - strength * (i + 1) / steps;
    light.circle(reach, reach, radius + kFade * (0.5 - (i + 0.5) / steps), kBlack, 1 - next / left);
  }
  Dimness dim(light);
  for (int y = 0; y < dim.height; ++y)
    for (int x = 0; x < dim.width; ++x)
      *dim.at(x, y) = static_cast<std::uint8_t>(255 - (light.pixels()[y * dim.width + x] >> 24));
  return drawn.emplace(std::array{radius, strength, density}, std::move(dim)).first->second;
}

class Lights {
 public:
  Lights(const Canvas& dark, const Box& view) : dim_(dark), density_(dark.density()), view_(view) {}

  void cut(double x, double y, double radius, double strength) {
    Dimness& light = glow(radius, strength, density_);
    auto first = [this](double middle, int size) {
      return static_cast<int>(std::floor(middle * density_)) - size / 2;
    };
    const int left = first(x - view_.left, light.width), top = first(y - view_.top, light.height);
    const int from = std::max(left, 0), to = std::min(left + light.width, dim_.width);
    if (from >= to) return;
    for (int row = std::max(top, 0); row < std::min(top + light.height, dim_.height); ++row)
      multiply(dim_.at(from, row), light.at(from - left, row - top), to - from);
  }

  void cut_all(const std::vector<Instance*>& things, const Lamps& lamps, double strength) {
    for (const Instance* thing : things)
      if (const Light* light = lamps.of(*thing); light != nullptr && shines(*thing))
        cut(thing->x + light->dx, thing->y + light->dy, light->radius, strength);
  }

  void cut_hero() {
    auto who = std::find_if(kHeroes.begin(), kHeroes.end(),
                            [](KindId one) { return world.first(one) != nullptr; });
    if (who == kHeroes.end()) return;
    const bool star = *who == kind<Pelto> && exists<Invincibility>();
    const std::vector<Instance*> heroes = world.all(*who);
    for (const Instance* hero : heroes)
      cut(hero->x, hero->y + kChest, star ? kStarHalo : kHalo, kHaloStrength);
    for (const Instance* hero : heroes) cut(hero->x, hero->y + kChest, star ? kStarCore : kCore, 1);
  }

  void paint(Canvas& dark) {
    for (int row = 0; row < dim_.height; ++row)
      std::transform(dim_.at(0, row), dim_.at(dim_.width, row), dark.pixels() + row * dim_.width,
                     [](std::uint32_t left) { return left << 24; });
  }

 private:
  Dimness dim_;
  double density_;
  Box view_;
};

}  // namespace

bool is_dark() {
  return global.modo_noche && (global.bg_level == "ghost" || global.bg_level == "underwater");
}

void darken(bool dark) {
  if (!dark)
    remove_all<Lighting>();
  else if (!exists<Lighting>())
    make<Lighting>(0, 0);
}

// Kavra's circles have finer edges.
Lighting::Lighting()
    : dark_(World::kViewWidth, World::kViewHeight, global.apariencia == KAVRA ? 2 : 1) {}

void Lighting::create() { depth = kOverLevel; }

void Lighting::draw(Canvas& canvas) {
  const Box view = world.view();
  Lights lights(dark_, view);
  lights.cut_hero();
  static const Lamps faint(kFaintLights), bright(kBrightLights);
  const std::vector<Instance*> near = world.around(view.grown(kFarthest));
  lights.cut_all(near, faint, kFaint);
  lights.cut_all(near, bright, kBright);
  lights.paint(dark_);
  canvas.image(dark_, view.left, view.top, 1 / dark_.density());
}
