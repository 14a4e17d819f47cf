#include "level/goals/goalgate.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/score.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "level/goals/ending.h"
#include "level/goals/goal.h"
#include "level/goals/player_goal_pelk.h"

namespace {

constexpr double kBehindHero = 18, kBeforeHero = -6, kOverAll = -11;
constexpr double kTapeRight = 8;                             // px from the gate
constexpr double kPassFrom = 16, kPassTo = 32, kReach = 16;  // where he passes
constexpr double kHighest = 8, kLowest = 121;                // of the slider
constexpr int kBeforeTally = 240, kBeforeEnd = 560;

struct Band {
  double down;  // from where the slider began: he passes above that
  int award, tens, ones;
};
constexpr int kNone = -1;
constexpr Band kBands[] = {{5, Score::kExtraLife, 2, 5},
                           {65, 11, 4, 0},
                           {89, 10, 2, 5},
                           {113, 9, 1, 0},
                           {1e9, 8, kNone, 5}};

constexpr int kBonusShown = 210, kBlink = 5;
constexpr double kDigitsDown = 39, kFirst = -51, kSecond = -11, kAlone = -31;

Sprite open_or(Sprite open, Sprite closed) { return goal_is_open() ? open : closed; }
Sprite posts() { return open_or(spr<"spr_goalgate">, spr<"spr_goalgate_disabled">); }

}  // namespace

// --- The gate --------------------------------------------------------------------------------

void Goalgate::create() {
  sprite = posts();
  frame_speed = 0;
  depth = kBehindHero;
  tape = make<Goalgate_tape>(x + kTapeRight, y + kHighest);
  make<Goalgate_front>(x + kFrontPost, y);
}

void Goalgate::removed() {
  remove_all<Goalgate_tape>();
  remove_all<Goalgate_front>();
}

void Goalgate::step() {
  sprite = posts();
  auto* hero = first<Hero>();
  if (hero == nullptr || !tape || !goal_is_open()) return;
  const bool between = at_least(hero->x, x + kPassFrom) && !more(hero->x, x + kPassTo);
  const bool high = at_least(hero->y + kReach, y) && !more(hero->y, y + kGate.height);
  if (between && high) tape->break_tape(*hero);
}

void Goalgate::end_level() {
  alarm[TALLY] = kBeforeTally;
  alarm[LEVEL_ENDS] = kBeforeEnd - way_out();
}

void Goalgate::alarm0() { alarm[TALLY] = count_time(); }
void Goalgate::alarm1() { leave_level(); }

void Goalgate::draw(Canvas& canvas) {
  draw_goal_foot(canvas, kGate, x, y, goal_is_open());
  canvas.sprite(sprite, 0, x, y + 1);
  draw_goal_top(canvas, kGate, x, y, goal_is_open());
}

// --- The slider ------------------------------------------------------------------------------

void Goalgate_tape::create() {
  sprite = spr<"spr_goal">;
  frame_speed = 0;
  depth = kBehindHero;
  vspeed = 1;
}

void Goalgate_tape::step() {
  sprite = open_or(spr<"spr_goal">, spr<"spr_goal_disabled">);
  if (at_least(y, ystart + kLowest - kHighest)) vspeed = -1;
  if (!more(y, ystart)) vspeed = 1;
}

void Goalgate_tape::draw(Canvas& canvas) { canvas.sprite(sprite, 0, x, y + 1); }

void Goalgate_tape::contacts(Contacts<Goalgate_tape> on) {
  on.touch<Pelto>(&Goalgate_tape::touch_hero);
}

void Goalgate_tape::break_tape(Hero& hero) {
  play_in_level(snd<"bgm_pelkclear">);
  if (auto* gate = first<Goalgate>()) gate->end_level();
  if (bonus) award_height(hero);

  auto& figure = make<Player_goal_pelk>(hero.x, hero.y);
  figure.vspeed = hero.vspeed;
  figure.direct = hero.direct;
  figure.swim = hero.isswim;
  figure.sprite = hero.sprite.get();
  figure.wear_headgear();
  remove(hero);
  make_puff(x + 16, y - 16, spr<"spr_smokegranth">);
  remove(*this);
}

void Goalgate_tape::award_height(const Hero& hero) {
  const Band* band = std::ranges::find_if(
      kBands, [&](const Band& each) { return less(hero.y + kReach, ystart + each.down); });
  auto& score = make<Score>(x - 8, y);
  score.award(band->award);
  score.visible = false;
  each<Goalgate_front>([&](Goalgate_front& post) { post.show_bonus(band->tens, band->ones); });
}

// --- The post before him ---------------------------------------------------------------------

void Goalgate_front::create() {
  sprite = posts();
  frame = 1;
  frame_speed = 0;
  depth = kBeforeHero;
}

void Goalgate_front::step() { sprite = posts(); }

void Goalgate_front::show_bonus(int tens, int ones) {
  bonus = true;
  bonus_a = tens;
  bonus_b = ones;
  depth = kOverAll;
  alarm[BONUS_ENDS] = kBonusShown;
  alarm1();
}

void Goalgate_front::alarm1() {
  constexpr Sprite kColours[] = {spr<"spr_goal_bonus">, spr<"spr_goal_bonus2">};
  sprite_anim = kColours[sprite_anim == kColours[0]];
  if (bonus) alarm[BLINKS] = kBlink;
}

void Goalgate_front::draw(Canvas& canvas) {
  canvas.sprite(sprite, 1, x, y + 1);
  draw_goal_top(canvas, kGate, x, y, goal_is_open());
  if (!bonus) return;
  if (bonus_a != kNone) canvas.sprite(sprite_anim, bonus_a, x + kFirst, y + kDigitsDown);
  canvas.sprite(sprite_anim, bonus_b, x + (bonus_a == kNone ? kAlone : kSecond), y + kDigitsDown);
}
