#pragma once
#include "core/levelmanager.h"
#include "core/solids.h"
#include "engine/chance.h"
#include "engine/reals.h"
#include "hero/pelto.h"
#include "tests/core/program.h"

// An empty level with a flat floor, a small hero on it and the player's keys.
class Field : public Program {
 protected:
  static constexpr double kFloor = 400, kCell = 16;
  static constexpr int kFloorCells = 200;

  void SetUp() override { start(PELK); }
  void TearDown() override {
    world.reset();
    input.reset();
    global = Global();
  }

  void start(Style style, int form = SMALL, Theme theme = "ground", bool night = false) {
    world.reset();
    input.reset();
    chance.seed(1);
    global = Global();
    global.apariencia = style;
    global.powerup = form;
    global.bg_level = theme;
    global.modo_noche = night;
    world.enter(kRoom);
    run(1);
    for (int i = 0; i < kFloorCells; ++i) put<Solid>(i * kCell, kFloor);
    hero_ = &make<Pelto>(400, kFloor - Pelto::kHeight);
    run(2);
  }

  // A cell-sized thing of a type that may have no picture of its own.
  template <class T>
  Instance& put(double x, double y) {
    Instance& thing = *make_kind<T>(x, y);
    thing.sprite = Sprite(&kCellPicture);
    return thing;
  }

  Pelto& hero() { return *hero_; }

  template <class T>
  static bool built() {
    return kind_type(kind<T>).make != nullptr;
  }

  void hold(int key) { input.device_key(key, true); }
  void release(int key) { input.device_key(key, false); }
  void tap(int key) {
    hold(key);
    run(1);
    release(key);
  }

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
  static constexpr Room kRoom{"field", 3200, 432, [] {}};
  static constexpr Picture kCellPicture{
      .name = "cell", .width = 16, .height = 16, .box = {0, 0, 15, 15}};
  Pelto* hero_ = nullptr;
};
