#include "hero/blows/stand_in.h"

#include "engine/world/reals.h"
#include "hero/invincibility.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"

void Stand_in::begin(Sprite look, double speed) {
  sprite = look;
  frame_speed = speed;
  if (auto* hero = first<Pelto>()) follow(*hero);
}

void Stand_in::removed() {
  auto* hero = first<Pelto>();
  if (hero == nullptr || changing_form()) return;
  hero->alpha = 1;
  hero->visible = !riding();  // a mount shows him itself
}

void Stand_in::step() {
  auto* hero = first<Pelto>();
  hero != nullptr&& lasts(*hero) ? follow(*hero) : remove(*this);
}

void Stand_in::follow(Pelto& hero) {
  hero.visible = false;
  x = nearest(hero.x);
  y = nearest(hero.y);
  depth = hero.depth;
}

void Stand_in::draw(Canvas& canvas) {
  const auto* hero = first<Pelto>();
  if (hero == nullptr) return;
  double at_x = nearest(hero->x) + hero->shake, at_y = nearest(hero->y) + 1;
  Look look{.xscale = double(hero->direct), .alpha = hero->alpha};
  draw_starlit(canvas, sprite, frame, at_x, at_y, look);
}
