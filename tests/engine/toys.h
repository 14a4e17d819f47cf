/*
 * Supplies a small class family with which the runtime can be tested. TOY_FAMILY is the one list
 * of names, parents and numbers; it is expanded here into declarations and in toys.cpp into the
 * family tree. Toys write their events into the shared diary and then run what a test has stored
 * for that event.
 */
#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/world/kind_registry.h"
#include "engine/world/world.h"

// A family of its own for testing the runtime, which knows nothing of the game's:
//
//   Toy                 writes down its events and does what a test tells it to
//     Small_toy
//   Wall
//     Spike
//   Unbuilt             is only named
#define TOY_FAMILY(TOY)     \
  TOY(Toy, Instance, 1, 2)  \
  TOY(Small_toy, Toy, 2, 2) \
  TOY(Wall, Instance, 3, 4) \
  TOY(Spike, Wall, 4, 4)    \
  TOY(Unbuilt, Instance, 5, 5)

// The numbers run depth first, so id to last spans a class with its descendants: Wall has 3 to 4
// and Spike is 4.
#define DECLARE_TOY(name, parent, number, end)       \
  class name;                                        \
  template <>                                        \
  struct KindOf<name> {                              \
    static constexpr KindId id = number, last = end; \
  };
TOY_FAMILY(DECLARE_TOY)
#undef DECLARE_TOY

inline std::vector<std::string> diary;  // "a step", "b step", ...

class Toy : public Kind<Toy, Instance> {
 public:
  static void contacts(Contacts<Toy> on) {
    on.touch<Wall>(&Toy::touch_wall);
    // A Spike is also a Wall, so touching one sets off both reactions, the wall's first.
    on.touch<Spike>(&Toy::touch_spike);
  }

  std::string name = "?";
  // The keys are the words passed to happen, such as "begin" or "alarm 0", not the method names.
  std::map<std::string, std::function<void()>> when;  // by event
  std::vector<Answer> answers;

  void happen(const std::string& event) {
    // The line is written before the test's function runs, so whatever that causes stands after
    // it.
    diary.push_back(name + " " + event);
    if (auto told = when.find(event); told != when.end()) told->second();
  }
  void removed() override { happen("removed"); }
  void game_start() override { happen("game start"); }
  void room_start() override { happen("room start"); }
  void begin_step() override { happen("begin"); }
  void alarm0() override { happen("alarm 0"); }
  void alarm1() override { happen("alarm 1"); }
  void alarm5() override { happen("alarm 5"); }
  void mouse_press() override { happen("press"); }
  void step() override { happen("step"); }
  void outside_room() override { happen("outside"); }
  void end_step() override { happen("end"); }
  void animation_end() override { happen("animation end"); }
  void answered(const Answer& answer) override { answers.push_back(answer); }
  void room_end() override { happen("room end"); }
  void touch_wall(Wall&) { happen("wall"); }
  void touch_spike(Spike&) { happen("spike"); }
};

class Small_toy : public Kind<Small_toy, Toy> {
 public:
  static void contacts(Contacts<Small_toy> on) {
    on.touch<Wall>(&Small_toy::lean);
    // This takes away Toy's reaction to spikes, but a spike still counts as a wall and is leaned
    // on.
    on.ignore<Spike>();
    on.touch<Toy>(&Small_toy::greet, [](KindId other) { return other != ::kind<Small_toy>; });
  }
  void lean(Wall&) { happen("leans"); }
  void greet(Toy&) { happen("greets"); }
};

class Wall : public Kind<Wall, Instance> {};
class Spike : public Kind<Spike, Wall> {};

inline constexpr Picture kCell{
    .name = "cell", .width = 16, .height = 16, .frames = 4, .box = {0, 0, 15, 15}};
