#include "hero/pelto.h"

#include "core/global.h"

void Pelto::take_hit() {}
void Pelto::stomp_bounce() {}
void Pelto::land_physics() {}
void Pelto::swim_physics() {}
void Pelto::climb_physics() {}

constexpr int kGrace = 120;

void Pelto::start_flicker() {
  if (invincible == STARRED) return;
  invincible = FLICKERING;
  alarm[1] = 1;
  alarm[3] = kGrace;
}

void Pelto::kick_pose() {}
void Pelto::heavy_landing() {}
void Pelto::stop_loops() {}
void Pelto::reset_landing() {}
void Pelto::create() { yview = y + kHeight; }
void Pelto::removed() { stop_loops(); }
void Pelto::alarm0() {}
void Pelto::alarm1() {}
void Pelto::alarm2() {}
void Pelto::alarm3() {}
void Pelto::alarm4() {}
void Pelto::alarm5() {}
void Pelto::alarm6() {}
void Pelto::alarm7() {}
void Pelto::alarm8() {}
void Pelto::alarm9() {}
void Pelto::alarm10() {}
void Pelto::alarm11() {}
void Pelto::step() {}
void Pelto::end_step() {}
void Pelto::animation_end() {}
void Pelto::draw(Canvas&) {}
void Pelto::room_end() {}

bool canhold() { return false; }
void step_sounds(int, int) {}
