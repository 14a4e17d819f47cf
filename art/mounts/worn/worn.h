#pragma once
#include "art/picture.h"

// What he wears on his head hangs from its middle, and only its upper part meets things.
namespace art {

constexpr Frame worn(int frames) {
  return {.width = 16,
          .height = 16,
          .xorigin = 8,
          .yorigin = 8,
          .frames = frames,
          .box = {0, 0, 15, 10}};
}

}  // namespace art
