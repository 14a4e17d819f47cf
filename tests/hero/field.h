#pragma once
#include <gmock/gmock.h>

#include <optional>

#include "engine/world/reals.h"
#include "tests/stage.h"

// A flat floor, a small hero on it and the player's keys.
class Field : public testing::Test {
 protected:
  static constexpr double kFloor = Stage::kFloor, kCell = 16, kStart = 400;

  void SetUp() override { start(PELK); }

  void start(Style style, int form = SMALL, Theme theme = "ground", bool night = false) {
    stage_.reset();
    stage_.emplace(style, theme, night);
    global.powerup = form;
    global.instance_deactivate = false;  // tests put things anywhere
    stage_->play(kStart);
  }

  // A cell-sized thing of a type that may have no picture of its own.
  template <class T>
  Instance& put(double x, double y) {
    Instance& thing = *make_kind<T>(x, y);
    thing.mask = Sprite(&kCellPicture);
    return thing;
  }

  Hero& hero() { return stage_->hero(); }

  void run(int frames = 1) { stage_->run(frames); }
  void run_until(const std::function<bool()>& condition, int most = Stage::kPatience,
                 std::source_location asked = std::source_location::current()) {
    stage_->run_until(condition, most, asked);
  }
  void hold(int key) { stage_->hold(key); }
  void release(int key) { stage_->release(key); }
  void tap(int key) { stage_->tap(key); }

  // How far he rises above where he is now, and in which frame from now he is there.
  struct Rise {
    double height = 0;
    int frame = 0;
  };
  Rise rise(int frames = 120) {
    double from = hero().y;
    Rise best;
    for (int i = 1; i <= frames; ++i) {
      run(1);
      if (more(from - hero().y, best.height)) best = {from - hero().y, i};
    }
    return best;
  }

 private:
  static constexpr Picture kCellPicture{
      .name = "cell", .width = 16, .height = 16, .box = {0, 0, 15, 15}};
  std::optional<Stage> stage_;
};
