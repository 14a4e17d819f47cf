#include "art/shared.h"

#include "engine/picture/finer.h"

namespace art {

Entries shared(const std::string& name, const Frame& frame, const Drawing& drawing, Style hand) {
  Entries both = in_style(hand, name, frame, drawing);
  return both += in_style(KAVRA, name + std::string(kFinerTwin), frame, drawing);
}

}  // namespace art
