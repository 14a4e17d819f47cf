#pragma once
#include <span>

#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// Shows the images of an animated backdrop in turn.
class Bganimator : public Kind<Bganimator, Instance> {
 public:
  void create() override;
  void alarm0() override;  // the next image

  std::span<const Sprite> anibg;
  int numb = 0;            // the image to show
  int type = 0, cont = 0;  // half and step of the airship's lightning

 private:
  int next_flash();  // chooses the image and returns how long it shows
};
