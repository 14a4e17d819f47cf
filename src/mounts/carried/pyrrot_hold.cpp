#include "mounts/carried/pyrrot_hold.h"

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/frame_names.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr int kStill = 240, kBursts = 300, kSmokes = 15;  // frames
constexpr double kKick = 4.2;
constexpr double kLavaLine = 4;  // px over the surface, of its lower edge
double last_frame() { return by_style(0, 13); }

}  // namespace

void draw_bursting(Canvas& canvas, const Instance& cooker, bool jumps, int way) {
  canvas.sprite(in_style<"pyrrot_bursting">(), jumps, nearest(cooker.x), cooker.y,
                {.xscale = double(way)});
}

void valve_smoke(const Instance& cooker, double behind, double above) {
  Instance& puff = make_puff(cooker.x - behind, cooker.y - above, spr<"spr_KAVRA_smoke_pyrrot">);
  puff.frame_speed = 0.6;
  puff.depth = cooker.depth + 1;
}

void Pyrrot_hold::create() {
  Enemyparent_held::create();
  sprite = in_style<"pyrrot_hold">();
  burn();
  if (global.apariencia != KAVRA) return;
  alarm[SMOKE] = 1;
  snd<"snd_KAVRA_pyrrot_charge">.play(*this);
}

// --- Until it bursts -------------------------------------------------------------------------

void Pyrrot_hold::burn() {
  frame_speed = by_style(0.1, 0.5);
  alarm[STILL] = kStill;
  alarm[BURSTS] = kBursts;
}

void Pyrrot_hold::alarm4() {
  frame_speed = 0;
  frame = last_frame();
}

void Pyrrot_hold::alarm5() { exists<Player_warp>() ? burn() : explode(*this); }

void Pyrrot_hold::alarm6() {
  valve_smoke(*this, 5, 5);  // it is never mirrored
  alarm[SMOKE] = kSmokes;
}

void Pyrrot_hold::step() {
  Enemyparent_held::step();
  if (!gone() && global.bg_level == "castle" && below_surface(bottom(), -kLavaLine)) explode(*this);
}

void Pyrrot_hold::draw(Canvas& canvas) {
  Enemyparent_held::draw(canvas);
  const int shown = static_cast<int>(frame);
  draw_bursting(canvas, *this, by_style(shown > 0, frames::is_flash(shown)));
}

// --- What is done to it ----------------------------------------------------------------------

void Pyrrot_hold::stomped(Instance&) {
  auto* hero = first<Hero>();
  if (hero == nullptr) return;
  if (hitpoint == 0) {
    if (!hero->stompstyle && global.drovi == NO_RIDE) return;
    hero->stomp_bounce();
    sound_stomp().play();
    Instance& impact = make_thump(*hero);
    impact.xscale = impact.yscale = 0.8;
  }
  hitpoint = 0;
  direct = hero->box().xcentre() > box().xcentre() ? -1 : 1;
  hspeed = kKick * direct;
}

void Pyrrot_hold::die(Instance& hitter) {
  leave_corpse(*this, hitter, sheet_corpse(spr<"spr_pyrrot_hold_deads">));
  remove(*this);
}
