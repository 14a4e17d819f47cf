#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <map>
#include <sstream>

#include "editor/placeable.h"
#include "enemies/walkers/shell_held.h"
#include "enemies/walkers/spike_ball.h"
#include "enemies/walkers/tumbrek.h"
#include "hero/shots/fireball.h"
#include "hero/shots/hammer.h"
#include "hero/shots/kest_arrow.h"
#include "hero/shots/snowball.h"
#include "hero/shots/superball.h"
#include "mounts/carried/explosion.h"
#include "tests/whole/encounters.h"

// What becomes of each thing, and of what flies, slides or rolls into it.

namespace {

struct Striker {
  Style style;
  Instance& (*make)(double x, double y);
};
template <class T>
Instance& strike(double x, double y) {
  constexpr double kSpeed = 2.5;
  auto& thing = make<T>(x, y);
  thing.hspeed = kSpeed;
  return thing;
}
Instance& roll(double x, double y) {
  Instance& wheel = strike<Tumbrek>(x, y);
  static_cast<Tumbrek&>(wheel).direct_t = Tumbrek::ROLLS_RIGHT;
  return wheel;
}
Instance& roll_off(double x, double y) {
  Instance& ball = strike<Spike_ball>(x, y);
  static_cast<Spike_ball&>(ball).roll_off(ball.hspeed);
  static_cast<Spike_ball&>(ball).enemy_dead = true;
  return ball;
}
template <Name Look>
Instance& slide(double x, double y) {
  Instance& shell = strike<Shell_held>(x, y);
  shell.sprite = spr<Look>;
  return shell;
}
// In this order the letters of a row stand.
const Striker kStrikers[] = {{PELK, strike<Fireball>},
                             {ORVO, strike<Superball>},
                             {ORVO, strike<Kest_arrow>},
                             {TESK, strike<Hammer>},
                             {KAVRA, strike<Snowball>},
                             {PELK, strike<Explosion>},
                             {TESK, slide<"spr_TESK_shell">},
                             {KAVRA, slide<"spr_KAVRA_shell">},
                             {TESK, roll},
                             {TESK, roll_off}};

constexpr char kNothing = ' ';  // is there in this style

char outcome(const Striker& striker, KindId placed) {
  constexpr int kFrames = 30;
  constexpr double kX = 200, kAway = 20, kGap = 4, kOverFloor = 2;
  Stage stage(striker.style);
  const std::uint64_t newest = world.all(kind<Instance>, true).back()->id();
  place(placed, kX, Stage::kFloor);
  std::vector<Ref<Instance>> targets;
  double left = world.room_width;
  for (Instance* thing : world.all(kind<Instance>, true))
    if (thing->id() > newest) {
      targets.emplace_back(*thing);
      if (thing->sprite.get()) left = std::min(left, thing->left());
    }
  if (left == world.room_width) return kNothing;
  Instance& made = striker.make(left - kAway, Stage::kFloor - kAway);
  made.x -= made.right() + kGap - left;
  made.y -= made.bottom() + kOverFloor - Stage::kFloor;
  const Ref<Instance> strikes(made);
  stage.run(kFrames);
  auto is_gone = [](const Ref<Instance>& thing) { return thing.even_asleep() == nullptr; };
  const bool breaks = std::ranges::any_of(targets, is_gone), used_up = is_gone(strikes);
  return breaks && used_up ? 'b' : breaks ? 'x' : used_up ? 'o' : '.';
}

struct Row {
  const char* outcomes;  // x: breaks or is taken, o: the other does, b: both, else a point
  const char* things;
};
// clang-format off
const Row kRows[] = {
    {"..b..oxx..", "Coin10_res Coin30_res Coin50_res Pink_coin_res Key_res"},
    {"..o..o....", "Semisolid_platform1 Mushroom_platform_res Puente_res Pipebase_res "
                   "Platform_res Platform_blue_res Vine_res Lava_lift_res Fast_lava_lift_res "
                   "Block_hidden_res Onoffplatform_blue_res Pblock2_res Clown_res "
                   "Clown_fire_res Skewer_res Oneway_res Arrow_res Checkpoint_res Icicle_res "
                   "Icicle2_res Mini_icicle_res Mini_icicle2_res Donut_res Torbellino_res "
                   "Bumper_res Nube_res Grinder_res Mushroom_res Oneup_res Star_res "
                   "Fireflower_res Superflower_res Frogsuit_res Hen_mushroom_res Cap_res "
                   "Door_res Door_switch_res Door_lock_res Spring_res Spring_land_res "
                   "Bouncycloud_res"},
    {"..o..ooo..", "Claw_res"},
    {".oo..o....", "Soplete_res Pswitch_res"},
    {".oo.oooo.o", "Thudda_res"},
    {".xb..oxx..", "Coin_res"},
    {"b.o.ob..xb", "Icecoin_res"},
    {"bbbxbbxxxx", "Dulm_res Snib_res Quelo_res Quelo_red_res Pyrrot_res Calamar_res Gillig_res "
                   "Gillig2_res Digwen_res Topero_res Spiny_res Spiny_shell_res Spike_res "
                   "Vplant_res Plant_fire_res Hammergrun_res Firegrun_res Icegrun_res "
                   "Boomeranggrun_res Sledgegrun_res Brunter_res Rocangrejo_res Cactorre_res"},
    {"bbbxobxxxx", "Quelo_b_res Quelo_red_b_res"},
    {"bboxob..x.", "Cumbel_res"},
    {"bobxbbxxxx", "Soplon_res Pyrrot_ready_res Magiquelo_res"},
    {"o.b.ooxxxb", "Noteblock_s_res"},
    {"o.o.ob..xb", "Rock_res Ice_res"},
    {"o.o.ob..xo", "Qblock_res Block_gold_res"},
    {"o.o.obxxxb", "Block_res"},
    {"o.o.oo....", "Espectro_res"},
    {"o.o.oo...o", "Ground Bullezorb_base_res Bullezorb_base_red_res Cannon_res Cannon_red_res "
                   "Pinchos_res Onoffplatform_res Pblock_res Firebar_res Muncher_res "
                   "Muncher_b_res Noteblock_res Musicblock_res"},
    {"o.obbo....", "Flarn_res Flarn_b_res"},
    {"o.oboo..xx", "Spike_ball_res"},
    {"o.obooooxx", "Spike_ball_b_res"},
    {"obbx ox xx", "Egg_res Egg_red_res"},
    {"obbxbbxxxx", "Shell_ossel_res"},
    {"oobxbbxxxx", "Mechaquelo_res Ossel_res Cralk_res Cralk_b_res"},
    {"oobxboxxxx", "Hubbet_shell_res"},
    {"oobxobxxxx", "Crawlum_res Crawlum_angry_res Vrask_res Vrask_b_res"},
    {"ooo.oo...o", "Onoffblock_res"},
    {"oooboo....", "Angrysun_res Granth_res Zorbgiga_res Zorbgiga_red_res"},
    {"oooboooo.o", "Tumbrek_res"},
    {"ooooob..bb", "Pow_res"},
    {"ooooobbo.b", "Vorgojr_res"},
    {"oooooooo.o", "Vorgo_res"},
    {"oooxbbxxxx", "Hubbetbeetle_res"},
    {"oooxobxxxx", "Hubbetbeetle_b_res"},
};
// clang-format on

TEST(Strikes, BreakWhatTheyShouldAndAreUsedUp) {
  std::map<std::string, std::string> expected;
  for (const Row& row : kRows) {
    std::istringstream things(row.things);
    for (std::string thing; things >> thing;) expected[thing] = row.outcomes;
  }
  for (KindId placed : placeable_kinds()) {
    if (is_family(placed, kind<Parent_sounds>)) continue;
    std::string outcomes;
    for (const Striker& striker : kStrikers) outcomes += outcome(striker, placed);
    if (outcomes == std::string(std::size(kStrikers), kNothing)) continue;
    EXPECT_EQ(outcomes, expected[kind_name(placed)]) << kind_name(placed);
  }
}

}  // namespace
