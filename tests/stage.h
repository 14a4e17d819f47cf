#pragma once
#include <filesystem>
#include <functional>
#include <source_location>
#include <string>
#include <vector>

#include "core/words/global.h"
#include "core/words/solids.h"
#include "engine/outside/platform.h"
#include "engine/world/world.h"
#include "hero/hero.h"

struct OwnLevel;

// The real game without a window, a sound device or a network: for tests, for measuring and for
// anyone who wants to see something.
//
//   Stage stage(TESK);                    // a level's room: flat floor, day, nobody there
//   auto& walker = stage.place<Pibbet>(320, Stage::kFloor - 16);
//   stage.play();                         // the hero stands at the left
//   stage.hold(global.derecha);
//   stage.run(120);
//   stage.picture("walker.png");          // what a player would see now
class Stage {
 public:
  static constexpr int kFloor = 384;      // its top
  static constexpr int kStart = 64;       // where the hero begins
  static constexpr int kPatience = 2000;  // frames

  explicit Stage(Style style = PELK, Theme theme = "ground", bool night = false);
  ~Stage();

  template <class T>
  T& place(double x, double y) {
    return make<T>(x, y);
  }
  // A solid of whole cells, or something else in that shape; the floor is one.
  template <class T = Solid>
  T& wall(double x, double y, int columns, int rows) {
    T& thing = make<T>(x, y);
    shape(thing, columns, rows);
    return thing;
  }

  // Runs until the hero stands.
  Hero& play(double x = kStart);
  Hero& hero();  // the test fails where there is none

  void run(int frames);
  // Until it is so. The test fails where that takes more frames.
  void run_until(const std::function<bool()>& condition, int most = kPatience,
                 std::source_location asked = std::source_location::current());
  void hold(int key);
  void release(int key);
  void tap(int key);  // down for one frame, which runs
  void click(double view_x, double view_y);

  void choose(const OwnLevel& level);  // which one rm_biblioteca_play will play
  // Any room of the game, as the game enters it; returns when it is shown.
  void enter(const Room& room);

  void picture(const std::filesystem::path& file);

  // What the game asked of the outside, and the answers it gets.
  struct Request {
    int number = 0;
    std::string what;  // the address, or the dialog's question
    std::string body;
  };
  std::vector<Request> requests;
  // `status` is HTTP's, 0 for a dialog; below 0 nothing arrived, or the player cancelled.
  void answer(const Request& request, int status, const std::string& text = "");
  std::string clipboard;
  bool online = false;
  bool closed = false;  // the game has closed its window

  std::filesystem::path folder;  // the player's data, empty at the start

 private:
  static void shape(Instance& thing, int columns, int rows);
  const Outside real_outside = outside;
};
