#pragma once
#include <functional>
#include <string>

#include "ui/pinned.h"

// Turns in the corner for the moment before the level is written, and writes it.
class Load_image : public Kind<Load_image, Instance, Pinned> {
 public:
  void create() override;
  void alarm0() override;

  std::string file;  // its name
  int tag1 = -1, tag2 = -1;
  std::function<void(bool written)> ended;  // where not, the player has been told why

 protected:
  void paint(Canvas& canvas) override;

 private:
  bool write();
  double turn_ = 0;
};
