#pragma once
#include <optional>

#include "core/words/kinds.h"
#include "engine/picture/canvas.h"
#include "engine/world/kind_registry.h"

// The hero as he was seen on his way in the last test run.
class Player_trail : public Kind<Player_trail, Instance> {
 public:
  void create() override;
  void draw(Canvas& canvas) override;

  std::optional<Canvas> picture;
};

int leave_ghost();  // if he moves; returns the frames until the next
