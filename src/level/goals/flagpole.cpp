#include "level/goals/flagpole.h"

#include <algorithm>

#include "core/words/helpers.h"
#include "core/words/solids.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/pelto_moves.h"
#include "level/goals/ending.h"
#include "level/goals/goal.h"
#include "level/goals/player_goal_kavra.h"

namespace {

constexpr double kPoleDepth = 18, kFlagDepth = 17;
constexpr int kArming = 10, kBeforeTally = 126, kBeforeEnd = 360;
constexpr double kBaseLeft = 4, kBaseDown = 160;  // the block under it, 16 px over the ground

// Where the figure hangs.
constexpr double kHighest = -2, kLowest = 128;  // from the pole's top
constexpr double kOtherSide = 8, kOverTop = 10;
constexpr double kBlockLeft = 4, kBlockDown = 16;  // a block beside the top may hold him higher
constexpr int kGrabbed = 4;                        // Kavra's frame for one who comes from the right

struct Band {
  double down;  // from the pole's top: he hung no lower
  int award;
};
constexpr Band kBands[] = {{-1, Score::kExtraLife}, {19, 6}, {57, 3}, {80, 2}, {112, 1}, {1e9, 0}};

constexpr double kSlide = 1.5;
constexpr double kFlagLeft = 12, kFlagTop = 16, kFlagFoot = 144, kKavraFlagFoot = 126;
constexpr int kFlagWaits = 30, kFlagLeaves = 10, kJumpsAfter = 20;
constexpr double kWave = 0.5, kClassicWave = 0.15;
constexpr double kOwnFlagFrom = 135, kOwnFlagTop = 17, kUnderHands = 25, kHands = 16;

constexpr double kScoreRight = 12, kScoreFoot = 146, kScoreTop = 14;
constexpr int kScoreWaits = 30, kScoreStays = 120, kKavraScoreStays = 150;
constexpr int kExtraLifeFrame = 8;
constexpr double kWideLeft = 8;

bool modern() { return global.apariencia == KAVRA; }

void puff_at(const Instance& flag) {
  make_puff(flag.x + 8, flag.y + 8, spr<"spr_KAVRA_smoke_flag">).frame_speed = kWave;
}

}  // namespace

// --- The pole --------------------------------------------------------------------------------

void Flagpole::create() {
  depth = kPoleDepth;
  frame_speed = 0;
  frame = modern() ? theme_frame() : 0;
  end_step();
  flag_ = make<ORVO_flag>(x - kFlagLeft, y + kFlagTop);
  auto& base = make<Solid>(x - kBaseLeft, y + kBaseDown);
  base.sprite = by_style(spr<"spr_ORVO_flag_base">, spr<"spr_KAVRA_flag_base">);
  base.frame = frame;
  base.frame_speed = 0;
  base.depth = kPoleDepth;
  mysolid_ = base;
  alarm[ARMED] = kArming;
}

void Flagpole::removed() {
  remove(flag_);
  remove(mysolid_);
  remove_all<KAVRA_flag_pelto>();
}

void Flagpole::end_step() {
  sprite = goal_is_open()
               ? by_style(spr<"spr_ORVO_flagpole">, spr<"spr_KAVRA_flagpole">)
               : by_style(spr<"spr_ORVO_flagpole_disabled">, spr<"spr_KAVRA_flagpole_disabled">);
  if (flag_) flag_->visible = goal_is_open();
}

void Flagpole::draw(Canvas& canvas) {
  draw_goal_foot(canvas, kPole, x, y, goal_is_open());
  draw_self(canvas);
  draw_goal_top(canvas, kPole, x, y, goal_is_open());
}

bool Flagpole::flag_is_down() const { return !flag_ || flag_->ready; }

void Flagpole::end_level() {
  alarm[TALLY] = kBeforeTally;
  alarm[LEVEL_ENDS] = kBeforeEnd - way_out();
}

void Flagpole::alarm0() { leave_level(); }
void Flagpole::alarm1() { alarm[TALLY] = count_time(); }

void Flagpole::contacts(Contacts<Flagpole> on) { on.touch<Pelto>(&Flagpole::touch_hero); }

void Flagpole::touch_hero(Hero& hero) {
  if (!goal_is_open() || (global.condiciones && !check)) return;
  if (riding()) get_off(hero);  // nothing of that climbs a pole
  Player_goal_orvo1& figure = replace(hero);
  figure.flagpole = this;
  if (flag_) flag_->lower_flag();
  award_flag_points(figure.y);
  remove(hero);
}

Player_goal_orvo1& Flagpole::replace(Hero& hero) {
  const bool from_right = more(hero.x, x) && hero.hspeed < 0;
  const bool block = (from_right || modern()) &&
                     at<Solid>(x - (from_right ? kBlockLeft : 0), y + kBlockDown) != nullptr;
  const double height = block ? hero.y : std::max<double>(hero.y, y + kHighest);
  if (modern()) {
    auto& figure = make<Player_goal_kavra>(x, std::min(height, y + kLowest));
    if (from_right) figure.frame = kGrabbed;
    return figure;
  }
  const double aside = !from_right ? 0 : same(height, hero.y) ? kOtherSide : kOverTop;
  auto& figure = make<Player_goal_orvo1>(x + aside, height);
  if (from_right) figure.direct = -1;
  return figure;
}

void Flagpole::award_flag_points(double height) {
  const Band* band =
      std::ranges::find_if(kBands, [&](const Band& each) { return !more(height, y + each.down); });
  auto& score = make<Score_flag>(x + kScoreRight, modern() ? height + 8 : y + kScoreFoot);
  if (!modern()) score.limit = band->award == Score::kExtraLife ? y + kScoreTop : height + kHands;
  score.award(band->award);
}

// --- What hangs on it -------------------------------------------------------------------------

void ORVO_flag::create() {
  sprite = by_style(spr<"spr_ORVO_flag">, spr<"spr_KAVRA_flag_vorgo">);
  frame_speed = by_style(kClassicWave, kWave);
  depth = kFlagDepth;
}

void ORVO_flag::lower_flag() { alarm[SLIDES] = modern() ? 1 : kFlagWaits; }

void ORVO_flag::alarm0() {
  vspeed = kSlide;
  const auto* pole = first<Flagpole>();
  const auto* figure = first<Player_goal_kavra>();
  if (pole != nullptr && figure != nullptr)
    make<KAVRA_flag_pelto>(x, pole->y + kOwnFlagFrom).limite = figure->y + kHands;
}

void ORVO_flag::step() {
  const double foot = ystart - kFlagTop + (modern() ? kKavraFlagFoot : kFlagFoot);
  if (ready || !more(y, foot)) return;
  y = foot;
  vspeed = 0;
  ready = true;
  if (modern()) alarm[LEAVES] = kFlagLeaves;
}

void ORVO_flag::alarm1() {
  puff_at(*this);
  if (auto* figure = first<Player_goal_kavra>())
    figure->alarm[Player_goal_orvo1::SETS_OFF] = kJumpsAfter;
  remove(*this);
}

void KAVRA_flag_pelto::create() {
  sprite = spr<"spr_KAVRA_flag_pelto">;
  frame_speed = kWave;
  depth = kFlagDepth;
  vspeed = -kSlide;
  puff_at(*this);
}

void KAVRA_flag_pelto::step() {
  const auto* pole = first<Flagpole>();
  if (pole == nullptr) return;
  const double top = std::max<double>(limite - kUnderHands, pole->y + kOwnFlagTop);
  if (vspeed == 0 || more(y, top)) return;
  y = top;
  vspeed = 0;
}

// --- The points ------------------------------------------------------------------------------

void Score_flag::create() {
  Score::create();
  vspeed = friction = 0;
  if (modern()) {
    alarm[GONE] = kKavraScoreStays;
  } else {
    alarm[RISES] = kScoreWaits;
    alarm[PLACED] = 1;
  }
}

void Score_flag::alarm0() {
  if (static_cast<int>(frame) == kExtraLifeFrame) x += kWideLeft;
}

void Score_flag::alarm2() { vspeed = -kSlide; }

void Score_flag::step() {
  if (!exists<Flagpole>()) return remove(*this);
  if (ready || more(y, limit)) return;
  ready = true;
  y = limit;
  vspeed = 0;
  alarm[GONE] = kScoreStays;
}

void Score_flag::draw(Canvas& canvas) { canvas.sprite(sprite, frame, nearest(x), nearest(y)); }
