#include "core/parents/score.h"

#include <algorithm>

#include "core/words/global.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kRise = -1, kRiseFriction = 0.0175;
constexpr double kFade = 0.05;
constexpr double kHighest = 32;  // below the view's top
constexpr double kDepth = -11;
constexpr int kMostExtraLives = 3;
constexpr int kHidden = -1;  // leaves the picture alone

struct Award {
  int points, frame;
};
constexpr Award kAwards[] = {{200, 1},        {400, 2},         {800, 3},         {1000, 4},
                             {2000, 5},       {4000, 6},        {8000, 7},        {0, 8},
                             {5000, kHidden}, {10000, kHidden}, {25000, kHidden}, {40000, kHidden}};

void earn_extra_life() {
  if (global.apariencia == KAVRA) snd<"snd_KAVRA_1up_coins">.restart();
  if (world.in(rm_editor) || world.in(rm_title)) return;
  global.liveleves = std::min(global.liveleves + 1, kMostExtraLives);
}

// The sounds of a row of kills: one for each of the first seven, then that of the extra lives.
struct Scale {
  Sound steps[Score::kExtraLife];
  Sound extra;
};
constexpr Scale same_note(Sound step, Sound extra) {
  return {{step, step, step, step, step, step, step}, extra};
}

void play_step(int& chain, const Instance& victim, const Scale& scale) {
  int step = std::min(chain, Score::kExtraLife);
  step < Score::kExtraLife ? scale.steps[step].play() : scale.extra.restart();
  award_over(victim, step);
  ++chain;
}

}  // namespace

void Score::create() {
  sprite = by_style(spr<"spr_ORVO_points">, spr<"spr_ORVO_points">, spr<"spr_points">,
                    spr<"spr_KAVRA_points">);
  frame_speed = 0;
  vspeed = kRise;
  friction = kRiseFriction;
  depth = kDepth;
}

void Score::step() {
  if (vspeed == 0) fade += kFade;
  if (at_least(fade, 1)) return remove(*this);
  y = std::max<double>(y, world.view().top + kHighest);
}

void Score::draw(Canvas& canvas) {
  double line = std::max(nearest(y), world.view().top + kHighest);
  canvas.sprite(sprite, frame, nearest(x), line, {.xscale = scale, .yscale = scale});
  if (fade > 0) canvas.sprite(sprite, frame, nearest(x), line, {.alpha = fade});
}

void Score::award(int step) {
  const Award& award = kAwards[step];
  global.score += award.points;
  if (award.frame != kHidden) frame = award.frame;
  if (step == kExtraLife) earn_extra_life();
}

void award_over(const Instance& thing, int step) {
  constexpr double kHalf = 8;  // of the number
  make<Score>(nearest(thing.box().xcentre() - kHalf), nearest(thing.y)).award(step);
}

Score& award_hero(double x, double y, int step) {
  constexpr double kAboveHim = 8;  // px over his place
  auto& score = make<Score>(x, y);
  score.award(step);
  if (const Instance* hero = world.first(kind<Pelto>)) score.y = std::min(y, hero->y - kAboveHim);
  return score;
}

void musicalscale(int& chain, const Instance& victim) {
  static constexpr Scale kOrvo = same_note(snd<"snd_step_enemy">, snd<"snd_step_enemy_1up">);
  static constexpr Scale kTeskCooker = same_note(snd<"snd_TESK_kick">, snd<"snd_step_enemy_1up">);
  static constexpr Scale kPelk = {
      {snd<"snd_kick">, snd<"snd_kick2">, snd<"snd_kick3">, snd<"snd_kick4">, snd<"snd_kick5">,
       snd<"snd_kick6">, snd<"snd_kick7">},
      snd<"snd_kick_1up">};
  static constexpr Scale kKavra =
      same_note(snd<"snd_KAVRA_kick_jump">, snd<"snd_KAVRA_1up_original">);
  if (global.apariencia == KAVRA && chain >= Score::kExtraLife)
    snd<"snd_KAVRA_kick_jump">.restart();
  play_step(chain, victim,
            by_style(kOrvo, victim.is<Pyrrot>() ? kTeskCooker : kOrvo, kPelk, kKavra));
}

void musicalscale_TESK(int& chain, const Instance& victim) {
  play_step(chain, victim, same_note(snd<"snd_TESK_kick">, snd<"snd_TESK_1up">));
}

void musicalscale_kick(int& chain, const Instance& victim) {
  static constexpr Scale kTesk = same_note(snd<"snd_TESK_kick">, snd<"snd_TESK_1up">);
  static constexpr Scale kPelk = same_note(snd<"snd_kick">, snd<"snd_kick_1up">);
  static constexpr Scale kKavra = {
      {snd<"snd_KAVRA_kick_1">, snd<"snd_KAVRA_kick_2">, snd<"snd_KAVRA_kick_3">,
       snd<"snd_KAVRA_kick_4">, snd<"snd_KAVRA_kick_5">, snd<"snd_KAVRA_kick_6">,
       snd<"snd_KAVRA_kick_7">},
      snd<"snd_KAVRA_kick_1up">};
  play_step(chain, victim, by_style(kTesk, kTesk, kPelk, kKavra));
}

void musicalscale_shell(int& chain, const Instance& victim) {
  if (global.apariencia == PELK) return musicalscale(chain, victim);
  global.apariencia == KAVRA ? musicalscale_kick(chain, victim) : musicalscale_TESK(chain, victim);
}

void KAVRA_musicalscale_rebote(int& chain, const Instance& victim) {
  play_step(chain, victim, same_note(snd<"snd_KAVRA_rebote">, snd<"snd_KAVRA_rebote_1up">));
}

void KAVRA_musicalscale_minirebote(int& chain, const Instance& victim) {
  static constexpr Scale kScale = {
      {snd<"snd_KAVRA_minirebote_1">, snd<"snd_KAVRA_minirebote_2">, snd<"snd_KAVRA_minirebote_3">,
       snd<"snd_KAVRA_minirebote_4">, snd<"snd_KAVRA_minirebote_5">, snd<"snd_KAVRA_minirebote_6">,
       snd<"snd_KAVRA_minirebote_6">},
      snd<"snd_KAVRA_minirebote_7">};
  play_step(chain, victim, kScale);
}

void KAVRA_spinstomp(int& chain, const Instance& victim) {
  static constexpr Scale kScale = {
      {snd<"snd_KAVRA_spinstomp_1">, snd<"snd_KAVRA_spinstomp_2">, snd<"snd_KAVRA_spinstomp_3">,
       snd<"snd_KAVRA_spinstomp_4">, snd<"snd_KAVRA_spinstomp_5">, snd<"snd_KAVRA_spinstomp_6">,
       snd<"snd_KAVRA_spinstomp_7">},
      snd<"snd_KAVRA_spinstomp_8">};
  play_step(chain, victim, kScale);
}
