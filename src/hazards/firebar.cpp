#include "hazards/firebar.h"

#include <cmath>
#include <numbers>

#include "core/words/global.h"
#include "hero/hero.h"

namespace {

constexpr double kTurn = 1;  // degrees in a frame
constexpr double kMiddle = 8;
constexpr int kStyles = 4;
constexpr double kHot = 4;  // px from its middle to the two points that burn

}  // namespace

Link piece_place(double heading, int number) {
  const double angle = heading * std::numbers::pi / 180, away = Firebar::kLink * number;
  return {away * std::cos(angle), -away * std::sin(angle)};
}

int piece_frame(int number, int pieces) {
  return global.apariencia + (number == pieces - 1 ? kStyles : 0);
}

void Firebar::create() {
  sprite = spr<"spr_firebar">;
  frame = global.apariencia;
  frame_speed = 0;
  auto& hub = make<Solid>(x - kMiddle, y - kMiddle);
  hub.mask = spr<"spr_cell_mask">;
  mysolid_ = hub;
}

void Firebar::removed() { remove(mysolid_); }

void Firebar::step() {
  if (!exists<Pelto>()) return;
  heading += direct_t ? -kTurn : kTurn;
}

void Firebar::end_step() {
  if (exists<Invincibility>()) return;
  for (int i = 0; i < pieces; ++i) {
    const auto [dx, dy] = piece_place(heading, i);
    auto burns = [&](double from_middle) {
      return at<Hero>(x + dx + from_middle, y + dy + from_middle, Exactly::shape);
    };
    Hero* hero = burns(-kHot);
    if (hero == nullptr) hero = burns(kHot);
    if (hero != nullptr) hero->take_hit();
  }
}

void Firebar::draw(Canvas& canvas) {
  for (int i = 0; i < pieces; ++i) {
    const auto [dx, dy] = piece_place(heading, i);
    canvas.sprite(sprite, piece_frame(i, pieces), x + dx, y + dy, {.angle = heading});
  }
  canvas.sprite(spr<"spr_firebar_base">, frame, x - kMiddle, y - kMiddle);
}
