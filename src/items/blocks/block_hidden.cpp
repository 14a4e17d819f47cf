#include "items/blocks/block_hidden.h"

#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "items/blocks/block.h"
#include "items/blocks/theme_looks.h"

namespace {
constexpr double kGlimmer = 0.3;  // how much of it an attentive player sees
}

void Block_hidden::create() {
  sprite = in_style<"block_hidden">();
  frame_speed = 0;
  alpha = kGlimmer;
}

void Block_hidden::step() {
  const auto* hero = touching<Hero>({left(), bottom(), right(), bottom() + 2});
  if (hero && hero->vspeed < 0 && more(hero->top(), bottom() + 1 + hero->vspeed))
    reveal(global.apariencia == KAVRA ? Look::question : Look::empty);
}

void Block_hidden::contacts(Contacts<Block_hidden> on) {
  on.touch<Shell_held>(&Block_hidden::touch_shell);
  on.touch<Shell>(&Block_hidden::touch_shell);
  on.touch<Spinner>(&Block_hidden::touch_spinner);
}

void Block_hidden::touch_shell(Instance& shell) {
  if (shell.vspeed < 0 && more(shell.top(), bottom() + shell.vspeed)) reveal_by_other();
}

// Not around the hero himself, whom it would hold.
void Block_hidden::touch_spinner(Instance&) {
  if (!meeting<Hero>(0, 0)) reveal_by_other();
}

void Block_hidden::reveal_by_other() {
  reveal(by_style(Look::question, Look::hidden, Look::empty, Look::question));
}

void Block_hidden::reveal(Look while_bumped) {
  auto& block = make<Block>(x, y);
  if (while_bumped == Look::empty) dress_as_empty(block);
  if (while_bumped == Look::hidden) {
    block.sprite = sprite;
    block.frame_speed = 0;
  }
  block.sprout = sprout;
  block.wings = wings;
  block.progresivo = progresivo;
  block.bump_up();
  remove(*this);
}
