#include "level/goals/goalcard.h"

#include "core/level/levelmanager.h"
#include "core/parents/score.h"
#include "core/words/global.h"
#include "hero/hero.h"
#include "level/goals/ending.h"
#include "level/goals/goal.h"
#include "level/goals/player_goal_tesk.h"

namespace {

constexpr double kBehindAll = 90, kInFront = -11;
constexpr int kEvery = 10, kBeforeTally = 120, kBeforeEnd = 270;
constexpr double kRise = -2, kGlitter = 0.3;
constexpr Sprite kPrizes[] = {spr<"spr_TESK_goalcard_mush">, spr<"spr_TESK_goalcard_flower">,
                              spr<"spr_TESK_goalcard_star">, spr<"spr_TESK_goalcard_1up">};
constexpr int kLife = 3;

}  // namespace

void Goalcard::create() {
  sprite = spr<"spr_TESK_goalcard">;
  frame_speed = 0;
  depth = kBehindAll;
  alarm[CHANGES] = kEvery;
}

void Goalcard::alarm0() {
  if (ready) return;
  frame = static_cast<int>(frame + 1) % static_cast<int>(std::size(kPrizes));
  alarm[CHANGES] = kEvery;
}

void Goalcard::alarm2() { leave_level(); }
void Goalcard::alarm3() { alarm[TALLY] = count_time(); }

void Goalcard::contacts(Contacts<Goalcard> on) { on.touch<Pelto>(&Goalcard::touch_hero); }

void Goalcard::touch_hero(Hero& hero) {
  if (ready || !goal_is_open()) return;
  auto& figure = make<Player_goal_tesk>(hero.x, hero.y);
  figure.vspeed = hero.vspeed;
  figure.direct = hero.direct;
  if (Levelmanager* manager = level()) manager->stop_for_goal();
  alarm[TALLY] = kBeforeTally;
  alarm[LEVEL_ENDS] = kBeforeEnd - way_out();
  ready = true;
  card_collected();
  remove(hero);
}

void Goalcard::card_collected() {
  play_in_level(snd<"snd_TESK_course_clear">);
  const int shown = static_cast<int>(frame);
  if (shown == kLife) {
    auto& life = make<Score>(x + 16, y);
    life.award(Score::kExtraLife);
    life.visible = false;
  }
  make<Goalcard_get>(x + 8, y + 7).sprite = kPrizes[shown];
}

void Goalcard::draw(Canvas& canvas) {
  draw_last_steps(canvas, y);
  draw_goal_foot(canvas, kCard, x, y, goal_is_open());
  canvas.sprite(spr<"spr_TESK_goalbox">, 0, x, y);
  draw_goal_top(canvas, kCard, x, y, goal_is_open());
  if (ready) return;
  canvas.sprite(goal_is_open() ? sprite.get() : spr<"spr_TESK_goalcard_disabled">, frame, x, y);
}

void Goalcard_get::create() {
  frame_speed = kGlitter;
  depth = kInFront;
  vspeed = kRise;
}
