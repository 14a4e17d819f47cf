#include <gtest/gtest.h>

#include <climits>
#include <map>

#include "core/level/levelmanager.h"
#include "editor/placeable.h"
#include "engine/world/chance.h"
#include "level/land/lava_water.h"
#include "tests/whole/encounters.h"

// Nothing flickers while the view goes along: what is in the level keeps its picture wherever it is
// seen from, and what goes together takes its steps together.

namespace {

// --- From wherever it is seen ----------------------------------------------------------------

// Pixels of the level that look otherwise once the view has moved.
int changed_by_moving() {
  constexpr int kRight = 3, kDown = 2, kDensity = 2;
  auto seen = [] {
    Canvas canvas(World::kViewWidth, World::kViewHeight, kDensity);
    chance.seed(1);
    world.draw(canvas);
    return canvas;
  };
  const Canvas before = seen();
  level()->x += kRight;
  level()->y += kDown;
  const Canvas after = seen();
  const int width = before.pixel_width(), way = kDensity * (kDown * width + kRight);
  int changed = 0;
  for (int y = kDensity * kDown; y < before.pixel_height(); ++y)
    for (int x = kDensity * kRight; x < width; ++x) {
      const int at = y * width + x;
      changed += before.pixels()[at] != after.pixels()[at - way];
    }
  return changed;
}

void look_at_floor() {
  world.backgrounds = {};    // they keep up with the view for a part of its way
  level()->visible = false;  // the display keeps its place on it
  level()->x = World::kViewWidth / 2 + 32;
  level()->y = Stage::kFloor - 68;
}

class Calm : public testing::TestWithParam<Style> {};

TEST_P(Calm, ThingsKeepTheirPicture) {
  for (KindId placed : placeable_kinds()) {
    Stage stage(GetParam());
    stage.play();
    place(placed, World::kViewWidth / 2, Stage::kFloor);
    stage.run(20);
    look_at_floor();
    EXPECT_EQ(changed_by_moving(), 0) << kind_name(placed);
  }
}

TEST_P(Calm, LiquidsKeepTheirPicture) {
  struct Filled {
    Theme theme;
    bool night;
  };
  for (auto [theme, night] :
       {Filled{"castle", false}, Filled{"forest", true}, Filled{"beach", false}})
    for (double line : {20.3, 100.3, 200.3, 380.3}) {
      Stage stage(GetParam(), theme, night);
      make<Lava_water>(0, 0).rest_at(line, line);
      stage.run(20);
      look_at_floor();
      EXPECT_EQ(changed_by_moving(), 0) << theme.name() << " filled up to " << line;
    }
}

// --- Step by step ----------------------------------------------------------------------------

struct Place {
  int x = INT_MIN, y = 0;  // in halves of a pixel, as it is drawn
};
using Track = std::vector<Place>;  // frame by frame

class Tracks {
 public:
  void note_frame() {
    ++frames_;
    for (Instance* thing : world.all(kind<Instance>)) {
      if (!thing->visible || thing->is<Levelmanager>()) continue;
      std::map<std::string, int> times;
      Canvas canvas(1, 1);
      canvas.witness = [&](Sprite sprite, double, double x, double y, const Look& look) {
        if (look.alpha <= 0 || look.angle != 0) return;
        const std::string word = word_of(sprite.name());
        Track& track = tracks_[{thing->id(), word, times[word]++}];
        track.resize(frames_ - 1);
        track.push_back({halves(x), halves(y)});
      };
      thing->draw(canvas);
    }
  }

  // Two that stay side by side, but for one that steps aside and back again in every few frames.
  void expect_in_step(const std::string& where) const {
    constexpr int kMost = 15;
    for (auto one = tracks_.begin(); one != tracks_.end(); ++one)
      for (auto other = std::next(one); other != tracks_.end(); ++other) {
        const auto& [id, word, time] = one->first;
        const auto& [other_id, other_word, other_time] = other->first;
        if (id != other_id && word == other_word) continue;  // two of a kind, each on its own way
        EXPECT_LE(trembles(one->second, other->second), kMost)
            << word << " and " << other_word << ", " << where;
      }
  }

 private:
  static int halves(double place) { return static_cast<int>(std::floor(2 * place + 1e-6)); }

  static int trembles(const Track& one, const Track& other) {
    constexpr int kSmall = 2;
    int count = 0;
    for (std::size_t i = 2; i < std::min(one.size(), other.size()); ++i) {
      int across[3], down[3];
      bool seen = true;
      for (std::size_t j = 0; j < 3; ++j) {
        const Place &a = one[i - j], &b = other[i - j];
        seen = seen && a.x != INT_MIN && b.x != INT_MIN;
        if (!seen) break;
        across[j] = a.x - b.x;
        down[j] = a.y - b.y;
      }
      if (!seen) continue;
      for (const int* gap : {across, down})
        count += gap[0] == gap[2] && gap[0] != gap[1] && std::abs(gap[0] - gap[1]) <= kSmall;
    }
    return count;
  }

  std::map<std::tuple<std::uint64_t, std::string, int>, Track> tracks_;
  std::size_t frames_ = 0;
};

TEST_P(Calm, WhatGoesTogetherGoesInStep) {
  global.apariencia = GetParam();
  for (const Encounter& encounter : all_encounters()) {
    Stage stage(GetParam());
    stage.play();
    Tracks tracks;
    encounter.play(stage, [&tracks](int) {
      tracks.note_frame();
      return false;
    });
    tracks.expect_in_step(encounter.name);
  }
}

INSTANTIATE_TEST_SUITE_P(Styles, Calm, testing::Values(ORVO, TESK, PELK, KAVRA));

}  // namespace
