#include "hero/peltou.h"

#include <cmath>

#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/modern_poses.h"
#include "hero/peltou_moves.h"

namespace {

constexpr double kChainSpeed = 2.5;
constexpr int kSpinShot = 5;                                 // frames after a bounce
constexpr int kSlowSteps = 16, kSteps = 12, kFastSteps = 9;  // frames from foot to foot

enum Surface { NATURAL, BLOCKS, DECK };

Surface surface(const PeltoU& hero) {
  static constexpr Theme kNatural[] = {"ground", "forest", "beach", "fall", "snow", "sky"};
  Box row = under_feet(hero);
  bool start = hero.touching<Groundparent>(row), land = start || hero.touching<Modelsolid>(row);
  if (global.bg_level == "airship") return start ? NATURAL : land ? DECK : BLOCKS;
  return land && std::ranges::count(kNatural, global.bg_level) > 0 ? NATURAL : BLOCKS;
}

}  // namespace

void PeltoU::step() {
  Pelto::step();
  if (walljump != 1) snd<"snd_KAVRA_desllizarse_walljump">.stop();
  if (!isswim) new_swim = false;
  if (!new_swim) snd<"snd_KAVRA_swim2">.stop();
}

void PeltoU::alarm4() { walljump_ex = false; }
void PeltoU::alarm11() { walljump = 0; }

void PeltoU::stomp_bounce() {
  if (state == CLIMBING) return;
  leave_for_bounce(*this);
  if (stompstyle)
    triple_jump = 0;
  else
    chain_jump(*this, kChainSpeed * (1 + stars()));
  triple_number = triple_jump == 3 ? 35 : 33;

  Box box = this->box();
  if (!touching_any(*this, kSolidWalls, {box.left, box.top - 4, box.right, box.top}) &&
      !touching<Onewaygate_bottom>({box.left, box.top - 1, box.right, box.top - 1}))
    bounce_up(*this);
  if (stompstyle) alarm[SHOT] = kSpinShot;
  bool jumps = sprite == KAVRA_jump1() || sprite == KAVRA_jump2() || sprite == KAVRA_jump3();
  if (jumps || holding == CARRYING) frame = 0;
  end_air_spin();
  groundpount = doublejump = walljump = 0;
  end_propeller(*this);
}

void PeltoU::swim_physics() {
  flip = 0;
  helice_fly = NO_PROPELLER;
  snd<"snd_KAVRA_helice_planear">.stop();
  Pelto::swim_physics();
  if (!new_swim || !keys.released(global.saltar)) return;
  new_swim = false;
  sprite = KAVRA_swim();
  frame = 8;
}

void PeltoU::show_stroke() {
  bool penguin = global.powerup == PENGUIN;
  Sprite pose = penguin ? spr<"spr_KAVRA_pelto_penguin_swim"> : KAVRA_swim();
  if (sprite != pose || at_least(frame, pose.frames() - 4)) frame = 0;
  sprite = pose;
  frame_speed = penguin ? 0.5 : 0.9;
  new_swim = iamkicking = false;
}

void PeltoU::play_footsteps() {
  if (isswim || state != MOVING || isduck || skidnow) {
    steps_count = step_inter = 0;
    return;
  }
  if (steps_count > 0) {
    --steps_count;
    return;
  }
  static constexpr Sound kFlippers[] = {snd<"snd_KAVRA_step_penguin1">,
                                        snd<"snd_KAVRA_step_penguin2">};
  if (global.powerup == PENGUIN)
    kFlippers[step_inter].play();
  else
    step_sounds(surface(*this), step_inter);
  step_inter = 1 - step_inter;
  steps_count = pmeter > 6 ? kFastSteps : more(std::abs(hspeed), 1) ? kSteps : kSlowSteps;
}
