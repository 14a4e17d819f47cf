#include "items/blocks/onoffblock.h"

#include "core/level/levelmanager.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr int kPause = 5;  // frames after a change

void show_state(Onoffblock& block) {
  block.sprite =
      global.onoffblock == 0 ? in_style<"onoffblock_on">() : in_style<"onoffblock_off">();
}

}  // namespace

void Onoffblock::create() { show_state(*this); }

void Onoffblock::removed() { global.onoffblock = 0; }

void Onoffblock::step() {
  show_state(*this);
  if (ready) meet_icicle();  // its weight counts at any time
  Blockparent::step();
}

void Onoffblock::release_contents() {
  by_style(snd<"snd_ORVO_switch">, snd<"snd_TESK_switch">, snd<"snd_warning">,
           snd<"snd_KAVRA_switch">)
      .restart();
  if (enable) return;
  global.onoffblock = 1 - global.onoffblock;
  each<Onoffblock>([](Onoffblock& block) {
    show_state(block);
    block.enable = true;
    block.alarm[MAY_SWITCH] = kPause;
  });
}

void Onoffblock::draw(Canvas& canvas) {
  const Levelmanager* manager = level();
  canvas.sprite(sprite, manager ? manager->banim3 : 0, nearest(x), y);
}
