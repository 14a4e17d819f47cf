#include <gtest/gtest.h>

#include <cmath>
#include <map>
#include <numbers>

#include "core/parents/surroundings.h"
#include "editor/placeable.h"
#include "tests/whole/encounters.h"

// Whatever is thrown, shot or launched flies to the left as it flies to the right: on its belly, or
// on its back, but not once so and once so.

namespace {

struct Pose {
  std::string picture;
  double upright = 0;  // 1; -1 on its head, between them as far as it leans
};
Pose pose_of(Instance& thing) {
  static Canvas canvas(1, 1);
  Pose pose;
  canvas.witness = [&pose](Sprite sprite, double, double, double, const Look& look) {
    if (pose.picture.empty())
      pose = {sprite.name(), look.yscale * std::cos(look.angle * std::numbers::pi / 180)};
  };
  thing.draw(canvas);
  canvas.witness = nullptr;
  return pose;
}

// They turn to the hero, and so any way up.
constexpr auto kHunters = families<Bulletbull_red, Zorbgiga_red>;

class Flights {
 public:
  void watch(std::uint64_t newest) {
    constexpr double kLeast = 0.5, kLevel = 0.3;
    for (Instance* thing : world.all(kind<Instance>)) {
      const double speed = std::abs(thing->hspeed);
      if (thing->id() <= newest || speed < kLeast || std::abs(thing->vspeed) > kLevel * speed ||
          !thing->sprite.get() || !thing->visible || is_of_any(*thing, kHunters))
        continue;
      const auto [picture, upright] = pose_of(*thing);
      Range& range = seen_[thing->kind_name() + (" as " + picture)][thing->hspeed > 0];
      range.least = std::min(range.least, upright);
      range.most = std::max(range.most, upright);
    }
  }
  // Those that turn about themselves are any way up.
  int compare(Style style) const {
    constexpr double kMuch = 0.5;
    int both = 0;
    for (const auto& [name, ways] : seen_) {
      const auto& [left, right] = ways;
      if (left.least > left.most || right.least > right.most) continue;
      ++both;
      const bool turns = left.most - left.least > kMuch || right.most - right.least > kMuch;
      EXPECT_TRUE(turns || std::abs(left.most - right.most) < kMuch)
          << name << " flies on its back to one side in style " << style;
    }
    return both;
  }

 private:
  struct Range {
    double least = 2, most = -2;
  };
  std::map<std::string, std::array<Range, 2>> seen_;
};

// What a builder points somewhere. Five of its ways lead to both sides, however it counts them.
constexpr auto kPointed = kinds<Cannon_res, Cannon_red_res, Zorbgiga_res, Zorbgiga_red_res,
                                Tumbrek_res, Spike_ball_res, Spike_ball_b_res>;

TEST(Flights, AreAsUprightToBothSides) {
  constexpr int kWays = 5, kFrames = 100, kSoon = 40, kEvery = 7, kThrows = 50;
  constexpr double kX = 400, kAway = 70;
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Flights flights;
    auto meet = [&](KindId placed, int way, double aside) {
      Stage stage(style);
      Hero& hero = stage.play(kX + aside);
      const std::uint64_t newest = world.all(kind<Instance>, true).back()->id();
      auto& thing = static_cast<Parent_resource&>(*world.make(placed, kX, Stage::kFloor - 16));
      thing.y -= thing.bottom() + 1 - Stage::kFloor;
      if (way >= 0) thing.direct_t = way;
      thing.build_for_play();
      remove(thing);
      const auto bodies = world.all(kind<Physicsparent>);
      if (way < 0 && (bodies.empty() || bodies.back()->id() <= newest)) return;
      for (int i = 0; i < (way < 0 ? kFrames : kSoon) && !hero.gone(); ++i) {
        hero.invincible = Hero::FLICKERING;
        stage.run(1);
        if (i % kEvery == 0) flights.watch(newest);
      }
    };
    for (KindId placed : placeable_kinds())
      for (double aside : {-kAway, kAway}) meet(placed, -1, aside);
    for (KindId placed : kPointed)
      for (int way = 0; way < kWays; ++way) meet(placed, way, kAway);
    for (Form form : forms_of(style))
      for (int key : {global.izquierda, global.derecha}) {
        Stage stage(style);
        stage.play(kX);
        global.powerup = form;
        stage.run(2);
        const std::uint64_t newest = world.all(kind<Instance>, true).back()->id();
        stage.tap(key);
        stage.hold(global.lanzar_agarrar);
        for (int i = 0; i < kThrows; ++i) {
          stage.run(1);
          flights.watch(newest);
        }
      }
    EXPECT_GT(flights.compare(style), 10);
  }
}

}  // namespace
