#include <gmock/gmock.h>

#include "core/level/levelmanager.h"
#include "hero/blows/stand_in.h"
#include "hero/invincibility.h"
#include "level/gadgets/vine.h"
#include "level/land/lava_water.h"
#include "mounts/carried/shell.h"
#include "mounts/ridden/drovi2.h"
#include "mounts/ridden/seat.h"
#include "mounts/ridden/tobbel_ossel.h"
#include "tests/whole/encounters.h"
#include "tests/whole/situations.h"

// What he looks like while he obeys the same keys in one place after the other: each pose when it
// is due, and none that stays.

namespace {

// --- Where he is -----------------------------------------------------------------------------

void stand(Stage&) {}
void swim(Stage& stage) {
  global.bg_level = "beach";
  stage.place<Lava_water>(0, Stage::kFloor - 120);
}
void carry(Stage& stage) {
  stage.hold(global.lanzar_agarrar);
  stage.hold(global.derecha);
  stage.place<Shell>(stage.hero().x + 12, Stage::kFloor - 16);
  stage.run(20);
}
void carry_in_water(Stage& stage) {
  carry(stage);
  swim(stage);
}
void meet_wall(Stage& stage) { stage.wall(stage.hero().x + 32, Stage::kFloor - 160, 1, 10); }
void climb(Stage& stage) {
  for (int i = 0; i < 12; ++i) make_kind<Vine>(stage.hero().x - 8, Stage::kFloor - 16 * i);
  stage.hold(global.arriba);
  stage.run(10);
}
void climb_with_full_hands(Stage& stage) {
  carry(stage);
  climb(stage);
}
void shine(Stage& stage) { gain_star_power(stage.hero().x, stage.hero().y); }
template <class Mount>
void ride(Stage& stage) {
  take_seat(stage.hero(), kind<Mount>);
}

// --- What he does there ----------------------------------------------------------------------

struct Press {
  const char* keys;  // as for hold_only()
  int frames;
};
const std::vector<Press> kPresses = {{"rb", 90}, {"rbj", 20}, {"rb", 30}, {"lb", 12}, {"b", 20},
                                     {"bu", 10}, {"bd", 10},  {"bdj", 5}, {"b", 30},  {"", 12},
                                     {"b", 12},  {"d", 10},   {"", 5},    {"s", 10},  {"", 30}};

// His picture, and a `!` where it looks the other way, as while he spins. What he rides draws him
// itself: then its picture, too.
std::string pose_now() {
  Hero& hero = *first<Hero>();
  constexpr std::string_view kHis = "pelto_";
  std::string pose;
  bool right = hero.direct > 0;
  Canvas canvas(1, 1);
  canvas.witness = [&](Sprite sprite, double, double, double, const Look& look) {
    std::string word = word_of(sprite.name());
    if (word.starts_with(kHis)) word.erase(0, word.find('_', kHis.size()) + 1);  // and his form
    if (pose.find(word) == pose.npos) pose += (pose.empty() ? "" : "+") + word;
    right = look.xscale > 0;
  };
  if (hero.visible) hero.draw(canvas);
  for (Instance* mount : world.all(kind<Instance>))
    if (!hero.visible &&
        (dynamic_cast<Seat*>(mount) != nullptr || dynamic_cast<Stand_in*>(mount) != nullptr))
      mount->draw(canvas);
  if (right != (hero.direct > 0)) pose += '!';
  return pose;
}

std::string poses(Stage& stage, const std::vector<Press>& presses = kPresses) {
  std::string all, last;
  for (const Press& press : presses) {
    hold_only(stage, press.keys);
    for (int i = 0; i < press.frames && exists<Pelto>(); ++i) {
      stage.run(1);
      if (!exists<Pelto>()) break;
      const std::string pose = pose_now();
      if (pose == last) continue;
      last = pose;
      all += (all.empty() ? "" : " ") + pose;
    }
  }
  return all;
}

struct Row {
  void (*prepare)(Stage& stage);
  Form form;
  std::vector<Style> styles;
  const char* poses;
};
// clang-format off
const Row kRows[] = {
    {stand, FIRE, {ORVO},
     "idle shoot walk jump drop skid walk idle duck drop idle shoot idle duck idle jump drop "
     "idle"},
    {stand, HEN, {ORVO},
     "idle walk jump drop skid walk idle duck drop idle duck idle jump drop"},
    {stand, COSTUME, {ORVO},
     "kest_idle kest_atack kest_walk kest_jump kest_drop kest_skid kest_walk kest_hold "
     "kest_hold_jump kest_hold kest_kick kest_atack kest_shield kest_idle kest_arrow_anim "
     "kest_idle"},
    {stand, FIRE, {TESK},
     "idle shoot walk run runjump skid run walk idle duck drop idle shoot idle duck idle jump "
     "drop idle"},
    {stand, LEAF, {TESK},
     "idle attack walk run runjump skid run walk idle duck jump idle attack duck idle jump"},
    {stand, FROG, {TESK},
     "idle walk jump drop walk idle walk idle duck drop idle duck idle jump drop idle"},
    {stand, FIRE, {PELK},
     "idle shoot walk run runjump skid run walk up duck drop idle shoot idle duck idle warp! "
     "idle"},
    {stand, CAPE, {PELK},
     "idle warp walk run runjump fly fly_decender fly_acender walk duck drop walk idle warp duck "
     "warp idle warp! idle"},
    {stand, FIRE, {KAVRA},
     "ground_idle shoot walk run runmax jump1 skid runmax walk walkhome crouch crouch_idle "
     "crouch_jump jump1 ground_idle shoot crouch crouch_idle acrouch spinjump! ground_idle"},
    {stand, PROPELLER, {KAVRA},
     "ground_idle walk run runmax jump1 skid runmax walk walkhome crouch crouch_idle crouch_jump "
     "jump1 ground_idle idle crouch crouch_idle acrouch fly!"},
    {stand, ACORN, {KAVRA},
     "idle walk run runmax jump1 skid runmax walk walkhome crouch crouch_idle crouch_jump jump1 "
     "ground_idle idle crouch crouch_idle acrouch spinjump!"},
    {stand, PENGUIN, {KAVRA},
     "idle shoot walk run runmax jump1 skid runmax walk walkhome crouch crouch_idle crouch_jump "
     "jump1 ground_idle shoot crouch crouch_idle acrouch spinjump! ground_idle"},
    {swim, FIRE, {ORVO, TESK},
     "idle shoot walk swim swimhold walk idle duck swim swimhold shoot swimhold duck idle"},
    {swim, HEN, {ORVO},
     "idle walk swim swimhold walk idle duck swim swimhold duck idle"},
    {swim, COSTUME, {ORVO},
     "kest_idle kest_atack kest_walk kest_swim kest_swimhold kest_walk kest_idle kest_hold "
     "kest_hold_jump kest_hold_swim kest_hold kest_hold_jump kest_hold_swim kest_kick kest_atack "
     "kest_swimhold kest_arrow_anim kest_swimhold"},
    {swim, LEAF, {TESK},
     "idle attack walk swim swimhold walk idle duck swim swimhold attack swimhold duck idle"},
    {swim, FROG, {TESK},
     "swim_idle swim swim_idle swim swim_idle swim2 swim3 swim_idle swim3 swim_idle swim3 "
     "swim_idle"},
    {swim, FIRE, {PELK},
     "idle shoot walk swim swimhold walk idle up duck swim swimhold shoot swimhold duck idle"},
    {swim, CAPE, {PELK},
     "idle warp walk swim swimhold walk idle up duck swim swimhold warp duck warp idle"},
    {swim, FIRE, {KAVRA},
     "ground_idle_swim shoot_swim walk_swim swim swim2 swim swim_fall walk_swim ground_idle_swim "
     "idle_swim crouch crouch_idle swim swim_fall shoot_swim swim_fall crouch ground_idle_swim "
     "idle_swim"},
    {swim, PROPELLER, {KAVRA},
     "ground_idle_swim walk_swim swim swim2 swim swim_fall walk_swim ground_idle_swim idle_swim "
     "crouch crouch_idle swim swim_fall crouch ground_idle_swim idle_swim"},
    {swim, ACORN, {KAVRA},
     "ground_idle_swim walk_swim swim swim2 swim swim_fall walk_swim ground_idle_swim idle_swim "
     "crouch crouch_idle swim swim_fall crouch ground_idle_swim idle_swim"},
    {swim, PENGUIN, {KAVRA},
     "swim_idle shoot_swim swim_idle swim swim_idle swim swim_idle shoot_swim swim_idle"},
    {carry, BIG, {TESK},
     "hold kick idle duck idle jump drop idle"},
    {carry, BIG, {PELK},
     "hold warp hold uphold duckhold hold kick idle duck idle warp! idle"},
    {carry, BIG, {KAVRA},
     "walkhold hold_jump walkhold hold_ground hold hold_jump hold_ground kick ground_idle crouch "
     "crouch_idle acrouch spinjump! ground_idle"},
    {carry_in_water, BIG, {TESK},
     "hold swimhold hold swimhold hold swimhold hold swimhold hold swimhold hold swimhold kick "
     "swimhold"},
    {carry_in_water, BIG, {PELK},
     "hold swimhold hold swimhold hold warp swimhold hold swimhold hold swimhold hold swimhold "
     "kick swimhold"},
    {carry_in_water, BIG, {KAVRA},
     "swim_hold hold_jump swim_hold hold_jump swim_hold hold_jump swim_hold hold_jump swim_hold "
     "hold_jump swim_hold kick_swim kick kick_swim swim_fall"},
    {meet_wall, FIRE, {ORVO, TESK},
     "idle shoot walk idle jump drop idle walk idle duck drop idle shoot idle duck idle jump "
     "drop idle"},
    {meet_wall, FIRE, {PELK},
     "idle shoot walk idle jump drop idle walk idle up duck drop idle shoot idle duck idle warp! "
     "idle"},
    {meet_wall, FIRE, {KAVRA},
     "ground_idle shoot walk run walk walkhome idle jump1 wall_slide jump1 walk walkhome idle "
     "crouch crouch_idle crouch_jump jump1 ground_idle shoot crouch crouch_idle acrouch spinjump! "
     "ground_idle"},
    {climb, FIRE, {ORVO},
     "climb jump drop walk idle duck drop idle shoot idle duck idle jump drop idle"},
    {climb, FIRE, {TESK},
     "climb jump drop walk run runjump skid run walk idle duck drop idle shoot idle duck idle "
     "jump drop idle"},
    {climb, FIRE, {PELK},
     "climb jump drop walk run runjump skid run walk up duck drop idle shoot idle duck idle "
     "warp! idle"},
    {climb, FIRE, {KAVRA},
     "climb jump2 jump1 run runmax jump3 skid runmax walk walkhome crouch crouch_idle "
     "crouch_jump jump1 ground_idle shoot crouch crouch_idle acrouch spinjump! ground_idle"},
    {climb_with_full_hands, BIG, {TESK},
     "hold kick idle duck idle jump drop idle"},
    {shine, FIRE, {ORVO},
     "idle shoot walk jump drop walk duck drop walk idle shoot idle duck idle jump drop idle"},
    {shine, FIRE, {TESK},
     "idle shoot walk jumpstar walk duck jumpstar walk idle shoot idle duck idle jumpstar idle"},
    {shine, FIRE, {PELK},
     "idle shoot walk jump drop walk duck drop walk idle shoot idle duck idle warp! idle"},
    {shine, FIRE, {KAVRA},
     "ground_idle shoot walk run runmax jump_star skid runmax walk crouch crouch_idle "
     "crouch_jump jump_star walk walkhome shoot crouch crouch_idle acrouch spinjump! ground_idle"},
    {ride<Tobbelshoe>, FIRE, {ORVO, TESK},
     "shoe+tobbelshoe jump drop shoe+tobbelshoe"},
    {ride<Tobbel_ossel>, FIRE, {ORVO},
     "ossel+tobbel_ossel shoot_ossel+tobbel_ossel ossel+tobbel_ossel shell_ossel_crumble "
     "shell_ossel_crumble_reverse ossel+tobbel_ossel"},
    {ride<Tobbel_ossel>, FIRE, {TESK, PELK},
     "ossel+tobbel_ossel shoot_ossel+tobbel_ossel ossel_jump+tobbel_ossel ossel+tobbel_ossel "
     "shell_ossel_crumble shell_ossel_crumble_reverse ossel+tobbel_ossel"},
    {ride<Tobbel_ossel>, FIRE, {KAVRA},
     "ossel+tobbel_ossel shell_ossel_desarmar shell_ossel_armar ossel+tobbel_ossel"},
    {ride<Drovi_red>, FIRE, {PELK},
     "drovi_lick_red+drovi_atack drovi_red+ride drovi_jump_red+ride drovi_red+ride "
     "drovi_wait_red+drovi_crouch drovi_jump_red+ride drovi_red+ride drovi_lick_red+drovi_atack "
     "drovi_red+ride drovi_wait_red+drovi_crouch drovi_red+ride warp! walk"},
    {ride<Drovi2>, FIRE, {PELK},
     "drovi_lick+drovi_atack drovi+ride drovi_jump+ride drovi+ride drovi_wait+drovi_crouch "
     "drovi_jump+ride drovi+ride drovi_lick+drovi_atack warp! walk"},
};
// clang-format on

TEST(Moves, ShowEachPoseInItsTurn) {
  for (const Row& row : kRows)
    for (Style style : row.styles) {
      Stage stage(style);
      global.powerup = row.form;
      stage.play(200);
      row.prepare(stage);
      EXPECT_EQ(poses(stage), row.poses) << "style " << style << ", row " << &row - kRows;
    }
}

// At full speed; the next leap follows at once.
template <int Leaps>
void leap(Stage& stage) {
  hold_only(stage, "rb");
  stage.run(90);
  for (int i = 0; i < Leaps; ++i) {
    hold_only(stage, "rbj");
    stage.run(12);
    hold_only(stage, "rb");
    stage.run_until([&stage] { return stage.hero().state != Hero::AIRBORNE; });
  }
}

// Of the modern hero: what the keys above leave out.
struct Feat {
  const char* name;
  Form form;
  void (*prepare)(Stage& stage);
  std::vector<Press> presses;
  const char* poses;
};
// clang-format off
const Feat kFeats[] = {
    {"turns out of a skid", BIG, stand, {{"rb", 90}, {"lb", 60}},
     "ground_idle walk run runmax skid skid_left runmax"},
    {"thinks better of a turn", BIG, stand, {{"rb", 90}, {"lb", 30}, {"", 3}, {"l", 20}},
     "ground_idle walk run runmax skid skid_left runmax walk"},
    {"stays low after a pound", BIG, stand, {{"j", 20}, {"", 2}, {"d", 60}, {"", 40}},
     "jump2 groundpound stop crouch_idle ground_idle idle"},
    {"shoots after he crouched", FIRE, stand, {{"d", 10}, {"", 40}, {"b", 4}, {"", 40}},
     "crouch crouch_idle acrouch idle shoot ground_idle idle"},
    {"spins in the air", BIG, stand, {{"j", 20}, {"", 2}, {"s", 60}},
     "jump2 airspin1 jump1 ground_idle idle"},
    {"leaps a second time", BIG, leap<1>, {{"rbj", 12}, {"rb", 60}}, "triple_jump1 runmax"},
    {"leaps a third time", BIG, leap<2>, {{"rbj", 12}, {"rb", 60}}, "triple_jump2 runmax"},
    {"turns as he glides", ACORN, stand, {{"j", 45}, {"rj", 20}, {"lj", 20}, {"rj", 20}},
     "jump2 fly_start fly fly_turn fly"},
    {"spins after his boost", ACORN, stand,
     {{"j", 20}, {"", 2}, {"s", 4}, {"", 82}, {"s", 40}}, "jump2 doblejump fly_d airspin1 fly_d"},
};
// clang-format on

TEST(Moves, ShowEachFeatOfTheModernHero) {
  for (const Feat& feat : kFeats) {
    Stage stage(KAVRA);
    global.powerup = feat.form;
    stage.play(200);
    feat.prepare(stage);
    EXPECT_EQ(poses(stage, feat.presses), feat.poses) << feat.name;
  }
}

// Wherever he is and whatever he rides. On a vine of old he changes sides instead.
TEST(Moves, GoWhereTheKeysSayAndEndWithThem) {
  constexpr int kGoes = 30, kEnds = 90, kStill = 10;
  for (const Row& row : kRows)
    for (Style style : row.styles)
      for (const std::string_view keys : {"r", "u", "dl"}) {
        Stage stage(style);
        global.powerup = row.form;
        stage.play(200);
        row.prepare(stage);
        hold_only(stage, keys);
        stage.run(kGoes);
        const int way = (keys.find('r') != keys.npos) - (keys.find('l') != keys.npos);
        EXPECT_TRUE(way == 0 || row.prepare == climb || stage.hero().direct == way)
            << "he looks back in style " << style << ", row " << &row - kRows << ", keys " << keys;
        hold_only(stage, "");
        stage.run(kEnds);
        const double x = stage.hero().x, y = stage.hero().y;
        stage.run(kStill);
        EXPECT_EQ(std::pair(x, y), std::pair(double(stage.hero().x), double(stage.hero().y)))
            << "style " << style << ", row " << &row - kRows << ", key " << keys;
      }
}

}  // namespace
