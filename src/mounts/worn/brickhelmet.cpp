#include "mounts/worn/brickhelmet.h"

#include <algorithm>
#include <cmath>

#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"
#include "mounts/worn/helmet.h"

namespace {

// Frames between two coins, by how fast he is.
constexpr double kWalk = 1.3, kRun = 2.3;
constexpr int kSlow = 30, kQuick = 15, kFastest = 6;

constexpr HeadHeights kHeights = {
    .small = {{15, 16, 18}, {18, 19, 20}},
    .other = {{8, 8, 9}, {17, 17, 17}},
    .hen = {{2, 2, 4}, {12, 13, 14}},
    .giant = {{-2, 0, 2}, {6, 8, 8}},
    .tesk = {{{{8, 8, 9}, {17, 17, 17}}, {{15, 17, 18}, {18, 20, 21}}}}};

// Their suits have a head of their own.
bool is_covered() {
  constexpr int kForms[] = {FROG, PENGUIN, ACORN, PROPELLER};
  return std::find(std::begin(kForms), std::end(kForms), global.powerup) != std::end(kForms);
}

}  // namespace

void Brickhelmet::create() {
  Headwear::create();
  limit_coins = 200;
  alarm[0] = repeat_coins;
}

const HeadHeights& Brickhelmet::heights() const { return kHeights; }

// He wears one thing at a time, and this rather than a shell.
void Brickhelmet::step() {
  knock_off_all<Helmet>();
  if (exists<Pelto_pballon>()) fall_off();
}

void Brickhelmet::end_step() {
  const auto* hero = first<Hero>();
  if (hero && is_covered() && !changing_form()) return fall_off();
  Headwear::end_step();
  if (hero == nullptr) return;
  const double speed = std::abs(hero->hspeed);
  repeat_coins = at_most(speed, kWalk) ? kSlow : less(speed, kRun) ? kQuick : kFastest;
}

void Brickhelmet::fall_off() {
  if (auto* hero = first<Hero>()) wear_helmet(*hero, false);
  knock_off();
}

void Brickhelmet::alarm0() {
  auto* hero = first<Hero>();
  alarm[0] = repeat_coins;
  if (hero == nullptr || same(hero->hspeed, 0)) return;
  if (get_coin < limit_coins) {
    make_kind<Blockcoin>(x - 8, y);
    ++get_coin;
    return;
  }
  make_puff(x - 8, y - 8);
  wear_helmet(*hero, false);
  remove(*this);
}

// --- Looks -----------------------------------------------------------------------------------

namespace {

struct Looks {
  Sprite orvo, giant, tesk, turning, pelk, raised, on_anteater;
};
template <Name End>
constexpr Looks kLooks = {
    spr<joined<"spr_ORVO_brickhelmet", End>()>, spr<joined<"spr_ORVO_brickhelmet_mega", End>()>,
    spr<joined<"spr_TESK_brickhelmet", End>()>, spr<joined<"spr_TESK_brickhelmet_round", End>()>,
    spr<joined<"spr_brickhelmet", End>()>,      spr<joined<"spr_brickhelmet_up", End>()>,
    spr<joined<"spr_brickhelmet_drovi", End>()>};
constexpr int kFromBehindTesk = 2, kFromBehindPelk = 3;

}  // namespace

void Brickhelmet::update_sprite() {
  const Looks& look = global.jugador <= BRASK ? kLooks<""> : kLooks<"_narrow">;
  const auto* hero = first<Hero>();
  const bool climbs = hero && is_climbing(*hero);
  if (global.apariencia == ORVO) {
    sprite = global.powerup == GIANT ? look.giant : look.orvo;
    frame = direct < 0;  // it is lit from the same side
  } else if (global.apariencia == TESK) {
    const Instance* spin = world.first(::kind<Spinner>);
    sprite = climbs || spin ? look.turning : look.tesk;
    frame = climbs ? kFromBehindTesk : spin ? spin->frame : 0;
  } else if (global.apariencia == PELK) {
    const auto* winner = dynamic_cast<const GoalFigure*>(world.first(::kind<Player_goal_pelk>));
    const bool poses = winner && winner->pose, rides = exists<Drovi2>();
    const bool raised = hero && !climbs && !shows_spin(*hero) && looks_up(*hero);
    sprite = poses ? look.pelk : rides ? look.on_anteater : raised ? look.raised : look.pelk;
    frame = poses                      ? 1
            : rides || hero == nullptr ? 0
            : climbs                   ? kFromBehindPelk
            : shows_spin(*hero)        ? hero->frame
                                       : 0;
  }
}
