#include "core/level/bganimator.h"

#include "core/level/levelmanager.h"
#include "core/words/global.h"

namespace {

constexpr int kImageFrames = 10;

struct Flash {
  int image, frames;
};
constexpr int kHalves = 2, kSteps = 4;
constexpr Flash kLightning[kHalves][kSteps] = {{{1, 10}, {2, 50}, {3, 10}, {0, 60}},
                                               {{1, 10}, {2, 100}, {3, 10}, {0, 180}}};

}  // namespace

void Bganimator::create() { alarm[0] = 1; }

void Bganimator::alarm0() {
  const Levelmanager* manager = level();
  if (manager == nullptr || anibg.empty()) return;
  Sprite& shown = world.backgrounds[0].image;
  alarm[0] = kImageFrames;
  if (manager->editor) {
    shown = anibg.front();
  } else if (global.bg_level == "airship" && global.apariencia != ORVO) {
    alarm[0] = next_flash();
    shown = anibg[static_cast<std::size_t>(numb)];
  } else {
    shown = anibg[static_cast<std::size_t>(numb)];
    numb = (numb + 1) % static_cast<int>(anibg.size());
  }
}

int Bganimator::next_flash() {
  const Flash& flash = kLightning[type][cont];
  numb = flash.image;
  cont = (cont + 1) % kSteps;
  if (cont == 0) type = (type + 1) % kHalves;
  return flash.frames;
}
