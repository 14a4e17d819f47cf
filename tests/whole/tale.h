#pragma once
#include <functional>
#include <set>
#include <string>

#include "tests/stage.h"

// A stage that tells what is heard and what comes into sight there, one after the other, in words
// that hold for all styles.
class Tale : public Stage {
 public:
  using Stage::Stage;

  void begin();  // from now on it is told
  void run(int frames);

  std::string heard, seen;
  int most = 10000;  // frames that are told
  // Gets them all instead, if it is set.
  std::function<void(Sprite sprite, double x, double y, const Look& look)> each_picture;

 private:
  void note();
  void show_all();

  int last_copy_ = 0, told_ = 0;
  std::set<std::string> known_;
};
