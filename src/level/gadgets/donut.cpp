#include "level/gadgets/donut.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/flight.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kBeside = 1;  // px beside it where his feet still count
constexpr int kDropsAfter = 30, kBackAfter = 180, kOffAfter = 4;
constexpr double kGravity = 0.1, kFastest = 2.5;
constexpr double kLostBelowRoom = 64;
constexpr double kSeed = 0.2, kGrowth = 0.05;  // its scale

constexpr Swing kHover{14, 0.085, 0.5};
constexpr double kDrift = -0.5;  // with him on it
constexpr double kBeat = 0.12, kInFront = -7;

}  // namespace

int donut_frame() {
  const Theme theme = global.bg_level;
  const bool night = global.modo_noche, snow = theme == "snow";
  if (global.apariencia == ORVO) {
    if (snow) return night ? 5 : 4;
    return theme == "castle" ? 3 : theme == "underwater" ? 2 : is_sunless() ? 1 : 0;
  }
  if (global.apariencia != TESK) return 0;
  return snow && night ? 3 : theme == "castle" ? 2 : is_sunless() ? 1 : 0;
}

Colour donut_light() { return donut_frame() > 0 ? kWhite : night_light(in_style<"donut">()); }

void Donut::create() {
  s_donut = in_style<"donut">();
  s_donut_fall = in_style<"donut_fall">();
  sprite = s_donut;
  frame_speed = 0;
  frame = donut_frame();
  alarm[10] = kOffAfter;
}

void Donut::alarm10() {
  if (!wings) return;
  vspeed = -kHover.most;
  depth = kInFront;
}

void Donut::end_step() {
  if (wings) {
    wings_anim += kBeat;
    vspeed = swing(vspeed, y - ystart, kHover);
  }
  feel_hero();
  if (crecer) {
    xscale = yscale = std::min(xscale + kGrowth, 1.0);
    crecer = less(xscale, 1);
  }
  vspeed = std::min<double>(vspeed, kFastest);
  if (!delio && top() > world.room_height + kLostBelowRoom) {
    delio = true;
    vspeed = gravity = 0;
    shake = false;
    alarm[1] = kBackAfter;
  }
}

void Donut::feel_hero() {
  const bool holds = wings || vspeed == 0, stood_on = is_stood_on(kBeside);
  if (wings) hspeed = stood_on ? kDrift : 0;
  sprite = holds && !stood_on ? s_donut : s_donut_fall;
  if (holds && stood_on) {
    if (shake) return;
    shake = true;
    alarm[SHAKES] = 1;
    alarm[0] = kDropsAfter;
    return;
  }
  shake_no_more();
  shake = false;
  x = xstart;
  if (holds) alarm[0] = 0;
}

void Donut::alarm0() {
  gravity = kGravity;
  hspeed = 0;
  if (!wings) return;
  drop_wings(x, y);
  wings = false;
  return_wings = true;
}

void Donut::alarm1() {
  auto& next = make<Donut>(xstart, ystart);
  next.xscale = next.yscale = kSeed;
  next.crecer = true;
  next.wings = return_wings;
  remove(*this);
}

void Donut::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), nearest(y),
                {.xscale = xscale, .yscale = yscale, .colour = donut_light()});
  if (wings) canvas.sprite(item_wings(), wings_anim, nearest(x) - by_style(0, 0, 8, 8), nearest(y));
}
