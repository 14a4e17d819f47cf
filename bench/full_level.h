#pragma once
#include "core/words/rooms.h"
#include "editor/parent_resource.h"
#include "level/land/groundparent.h"
#include "tests/stage.h"

// The editor with the longest level. Every cell is taken: eighteen rows of ground, and things in
// the nine above.
struct FullLevel : Stage {
  static constexpr int kLongest = 9216;

  FullLevel() {
    enter(rm_editor);
    world.room_width = kLongest;
    first<Ground3>()->set_place(kLongest - 160, 400);
    const KindId kThings[] = {kind<Coin_res>, kind<Quelo_res>, kind<Qblock_res>, kind<Dulm_res>};
    for (int column = 0; column < kLongest / kCell; ++column)
      for (int row = 0; row < kLevelHeight / kCell; ++row) {
        const bool thing = row < 9;
        if (!thing && (column < 7 || column > kLongest / kCell - 11) && row > 20) continue;
        if (thing && (column + row) % 2) continue;
        Instance* placed = world.make(thing ? kThings[(column / 2 + row) % 4] : kind<Ground>,
                                      column * kCell, row * kCell);
        static_cast<Parent_resource*>(placed)->loaded();
        if (!thing) placed->frame = 43;
      }
    run(10);
  }
};
