#include <algorithm>

#include "editor/editormanager.h"
#include "editor/placeable.h"
#include "level/transit/door.h"

// Doors while their level is edited. One is placed and brings its other, which is then dragged to
// where the first shall lead. Both bear the sign of their pair.

namespace {

constexpr int kMostPairs = 4;

struct Pair {
  KindId entry, exit;
  KindId live, live_exit;
  std::array<bool, kMostPairs> Editormanager::*signs;  // those taken
};
const Pair kPairs[] = {
    {kind<Door_res>, kind<Door_exit_res>, kind<Door>, kind<Door_exit>,
     &Editormanager::door_symbols},
    {kind<Door_switch_res>, kind<Door_switch_exit_res>, kind<Door_switch>, kind<Door_switch_exit>,
     &Editormanager::door_p_symbols},
    {kind<Door_lock_res>, kind<Door_lock_exit_res>, kind<Door_lock>, kind<Door_lock_exit>,
     &Editormanager::door_l_symbols},
};

class Placed_door : public Parent_resource {
 public:
  int symbol = 0;

 protected:
  void draw_body(Canvas& canvas) const override {
    Parent_resource::draw_body(canvas);
    put(canvas, spr<"spr_door_symbols">, symbol, 0, -kCell);
  }
};

class Door_out : public Placed_door {
 public:
  void create() override {
    Placed_door::create();
    exception = true;
  }
  const char* list() const override { return ""; }
  void build_for_play() override {}
};

class Door_in : public Placed_door {
 public:
  void create() override;
  void removed() override;
  void alarm2() override;
  void end_step() override;

  const char* list() const override { return "PUERTAS"; }
  void record(Record& file) override;
  void build_for_play() override;

 protected:
  void take_over(const Parent_resource& before) override;

 private:
  const Pair& pair() const { return *std::ranges::find(kPairs, kind(), &Pair::entry); }
  void find_exit();

  double door_x_ = 0, door_y_ = 0;  // where the other is, or will be
  bool signed_ = false;
};

void Door_in::create() {
  Placed_door::create();
  exception = true;
  door_x_ = x + (x + kCell < world.room_width ? kCell : -kCell);
  door_y_ = y;
  alarm[2] = 1;
  Editormanager* manager = editor();
  if (manager == nullptr) return;
  auto& signs = manager->*pair().signs;
  const auto free = std::ranges::find(signs, false);
  if (free == signs.end()) return;
  *free = signed_ = true;
  symbol = static_cast<int>(free - signs.begin());
}

void Door_in::removed() {
  if (Editormanager* manager = editor(); manager != nullptr && signed_)
    (manager->*pair().signs)[static_cast<std::size_t>(symbol)] = false;
  Placed_door::removed();
}

// Whoever makes a door may still say where the other shall be.
void Door_in::alarm2() {
  if (!is_editing()) return;
  auto& exit = static_cast<Placed_door&>(*world.make(pair().exit, door_x_, door_y_));
  exit.symbol = symbol;
  pair_with(exit);
  if (!pos_cal) exit.loaded();  // as this one
}

void Door_in::take_over(const Parent_resource& before) {
  if (const auto* door = dynamic_cast<const Door_in*>(&before)) {
    door_x_ = door->door_x_;
    door_y_ = door->door_y_;
    pos_cal = false;  // both stand where they stood
  }
}

void Door_in::find_exit() {
  const Parent_resource* exit = partner();
  if (exit == nullptr || exit->drag.held()) return;
  door_x_ = exit->x;
  door_y_ = exit->y;
}

void Door_in::end_step() {
  Placed_door::end_step();
  find_exit();
}

void Door_in::record(Record& file) {
  find_exit();
  file("door_x", door_x_, 0, world.room_width - kCell);
  file("door_y", door_y_, 0, world.room_height - kCell);
}

void Door_in::build_for_play() {
  find_exit();
  auto& live = static_cast<Doorway&>(*world.make(pair().live, x, y));
  live.join(static_cast<Doorway&>(*world.make(pair().live_exit, door_x_, door_y_)));
}

const Variants kDoors{{kind<Door_res>, kind<Door_switch_res>, kind<Door_lock_res>},
                      &EditSession::door};

PlaceableRow entry(void (*dress)(Instance&)) {
  return {.dress = dress,
          .footprint = spr<"spr_grid_selected_16x32">,
          .order = GADGETS,
          .variants = &kDoors,
          .most = kMostPairs,
          .spared = PlaceableRow::ALWAYS};
}
PlaceableRow exit_of(void (*dress)(Instance&)) {
  return {
      .dress = dress, .footprint = spr<"spr_grid_selected_16x32">, .spared = PlaceableRow::ALWAYS};
}
constexpr auto plain = style_pictures<"door">, switched = style_pictures<"door_switch">,
               locked = style_sheet<"spr_door_lock_res">;

const Placeable<Door_res, Door_in> door_res{entry(plain)};
const Placeable<Door_exit_res, Door_out> door_exit_res{exit_of(plain)};
const Placeable<Door_switch_res, Door_in> door_switch_res{entry(switched)};
const Placeable<Door_switch_exit_res, Door_out> door_switch_exit_res{exit_of(switched)};
const Placeable<Door_lock_res, Door_in> door_lock_res{entry(locked)};
const Placeable<Door_lock_exit_res, Door_out> door_lock_exit_res{exit_of(locked)};

}  // namespace
