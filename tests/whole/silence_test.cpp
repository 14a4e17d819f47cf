/*
 * Looks for sounds that outlive the level they belong to. lasting_sounds plays every encounter and
 * collects recordings that are long or loop, and warnings adds some that come late. heard_after
 * opens a bare level, brings about one such sound, leaves by one of the ways out and gathers the
 * names heard afterwards. The test does this once with no noise to learn what is usual, then once
 * per noise, and whatever is not usual is a complaint.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <set>

#include "core/level/levelmanager.h"
#include "core/words/rooms.h"
#include "editor/creator_jugar_editar.h"
#include "engine/outside/files.h"
#include "engine/sound/heard.h"
#include "frontend/menus/pause.h"
#include "hero/deadpelto.h"
#include "hero/handling.h"
#include "hero/invincibility.h"
#include "hero/pelto_moves.h"
#include "levelfiles/level_file.h"
#include "levelfiles/writer.h"
#include "levels/own_levels.h"
#include "tests/whole/encounters.h"

// What sounds while a level is played is silent in its menu and once the level is left. So each
// lasting sound of each style is made, the level is left in each way, and then the same is heard as
// if nobody had made it.

namespace {

using Names = std::set<std::string>;

// --- What sounds -----------------------------------------------------------------------------

Names heard() {
  // A set: a sound heard twice, or in several samples, counts once.
  Names names;
  for (const Heard& one : heard_now()) names.insert(one.sound.name());
  return names;
}

// A sound that goes on for longer than the way out takes, unless somebody stops it.
struct Lasting {
  // Played again in the bare level to bring the sound about.
  Encounter encounter;
  Sound sound;  // he leaves soon after it has begun; none: at the encounter's end
};
// In frames. It divides long recordings from short ones, and is also how long a menu is kept open.
constexpr int kLong = 60;

// Gives each recording once, with the first encounter in which it was caught.
std::vector<Lasting> lasting_sounds(Style style) {
  std::vector<Lasting> all;
  std::set<Recording*> known;
  global.apariencia = style;
  for (const Encounter& encounter : all_encounters()) {
    Stage stage(style);
    stage.play();
    auto keep = [&](auto&& lasts) {
      // The order of the conditions matters: known.insert comes last, so a short sound turned down
      // during play is not yet marked and can still be kept as a loop afterwards.
      for (Recording* sound : all_recordings())
        if (Sound(sound).playing() && lasts(sound) && known.insert(sound).second)
          all.push_back({encounter, sound});
    };
    encounter.play(stage, [&](int) {
      keep([](Recording* sound) { return sound->frames > kLong; });
      return false;
    });
    // Only the sound moves on here, not the level, so nothing new is started. A recording of 20
    // frames that still plays after these 60 must be looping.
    for (int i = 0; i < kLong; ++i) sound_frame();
    keep([](Recording*) { return true; });  // it loops
  }
  return all;
}

// What is heard later, if he stays.
std::vector<Lasting> warnings() {
  // These carry no Sound, so heard_after does not wait for one and leaves at the encounter's end.
  // What it listens for is the warning that would come after that.
  constexpr int kSoon = 20;
  auto star = [](Stage& stage) {
    gain_star_power(stage.hero().x, stage.hero().y);
    stage.run(400);
  };
  auto coin_switch = [](Stage&) {
    level()->pswitch_on();
    level()->alarm[Levelmanager::COIN_SWITCH] = 160;
  };
  auto time = [](Stage&) {
    global.timer = 102;
    level()->alarm[Levelmanager::TIMER] = 10;
  };
  return {{{"a star about to end", star, {}, 1}, {}},
          {{"coins about to be bricks again", coin_switch, {}, kSoon}, {}},
          {{"time about to end", time, {}, kSoon}, {}}};
}

// --- Ways out --------------------------------------------------------------------------------

constexpr int kRoomChange = 70;

// Each returns whether he got out, and notes what is heard on the way.

void expect_same_after_pause(Stage& stage) {
  // Only what sounded before is asked for; a sound that is new after the pause is no complaint.
  // Nothing runs between resume and listening, so the sounds have to be back at once.
  const Names before = heard();
  make<Menu_pausa>(0, 0);
  stage.run(kLong);
  first<Menu_pausa>()->resume();
  const Names after = heard();
  for (const std::string& name : before)
    EXPECT_TRUE(after.contains(name)) << name << " does not go on after a pause";
}
// The pause is tried first, as it needs the level still going on. The second menu stays open for
// 60 frames, and what is heard then counts as heard on the way out.
bool quit(Stage& stage, Names& in_menu) {
  expect_same_after_pause(stage);
  make<Menu_pausa>(0, 0);
  stage.run(kLong);
  in_menu = heard();
  first<Menu_pausa>()->quit_level();
  return true;
}
// Leaves after a single frame of the menu, so sounds have hardly any time to end by themselves.
bool begin_anew(Stage& stage, Names&) {
  make<Menu_pausa>(0, 0);
  stage.run(1);
  first<Menu_pausa>()->restart_level();
  return true;
}
bool die(Stage& stage, Names& meanwhile) {
  die_at(stage.hero(), stage.hero().y);
  stage.run(kLong);
  // Of what still sounds 60 frames after his death, only recordings under 30 frames are noted: one
  // of 20 would have ended long ago. A longer one may just be playing out.
  for (const std::string& name : heard())  // what is much shorter is a loop
    if (sound_named(name).frames() < kLong / 2) meanwhile.insert(name);
  // His death has to be over before the caller starts to listen to what follows.
  stage.run_until([] { return !exists<Deadpelto>(); });
  return true;
}
// A win leads to the library, or back to building if he was trying out his own level. level() may
// be null between rooms, hence the check.
bool has_won() { return world.in(rm_biblioteca) || (level() != nullptr && level()->editor); }
bool reach_goal(Stage& stage, Names&) {
  // Each hop takes 28 frames, 8 with the jump key and 20 without, so he gives up after 1680 at
  // most.
  constexpr int kHops = 60, kHop = 8, kPause = 20;
  stage.hold(global.derecha);
  for (int i = 0; i < kHops && !has_won(); ++i) {
    stage.hold(global.saltar);
    stage.run(kHop);
    stage.release(global.saltar);
    stage.run(kPause);
  }
  // Held keys would otherwise act on in the room that follows.
  input.reset();
  return has_won();  // something may have been in his way
}
// What he did is over, and what he met lies far behind him. What he has taken along plays on.
constexpr std::string_view kTakenAlong[] = {"switchsong", "switchalert", "starsong",
                                            "kestblade",  "q48",         "music_superflower",
                                            "clown_fly",  "hurryup",     "swim2"};
bool is_taken_along(const std::string& name) {
  // A part of the name is enough, so variants of a song with something before or after it are
  // covered too.
  return std::ranges::any_of(
      kTakenAlong, [&name](std::string_view part) { return name.find(part) != name.npos; });
}
bool walk_on(Stage& stage, Names&) {
  constexpr double kFar = 420;
  constexpr int kOver = 100;
  // Frames for the sounds he left behind to fade once he has been moved 420 px on.
  input.reset();
  stage.hero().x += kFar;
  stage.run(kOver);
  return exists<Pelto>();
}
bool go_on_building(Stage&, Names&) {
  // Only asked for here; the change itself falls into the frames that heard_after runs next.
  first<Creator_jugar_editar>()->request_toggle();
  return true;
}

// One way to leave. With test_run the level is opened in the editor and switched to play,
// otherwise from the library.
struct WayOut {
  const char* name;
  bool (*leave)(Stage&, Names& in_menu);
  bool test_run = false;
};
constexpr WayOut kWaysOut[] = {{"he quits in the menu", quit},
                               {"he begins anew in the menu", begin_anew},
                               {"he dies and tries again", die},
                               {"he walks on", walk_on},
                               {"he wins", reach_goal},
                               {"he goes on building", go_on_building, true},
                               {"he wins the level that he builds", reach_goal, true},
                               {"he dies in the level that he builds", die, true}};

// --- The level -------------------------------------------------------------------------------

constexpr const char* kFile = "llano.trv";
// clang-format off
const OwnLevel kBareLevel{
    .name = "llano", .style = ORVO, .theme = "ground",
    .scenes = {{"[[[[[[[#############################]]]]]]]]]]",
                "[[[[[[[#############################]]]]]]]]]]"}}};
// clang-format on

std::string bare_level(Style style) {
  Stage stage;
  stage.enter(rm_editor);
  lay(kBareLevel);
  global.apariencia = style;
  EXPECT_TRUE(write_level_file(kFile, 3, -1));
  // The text is handed on, not just the file, so that each visit can start from the same level.
  return *read_file(level_path(kFile));
}

void open_level(Stage& stage, const std::string& text, bool test_run) {
  // Written anew each time, so nothing an earlier visit did to the file carries over.
  write_file(level_path(kFile), text);
  global.levelbiblioteca = global.last_level = kFile;
  global.level_g = !test_run;
  global.peltostart = true;
  stage.enter(test_run ? rm_editor : rm_biblioteca_play);
  // The request comes after the editor has been entered, since the object it goes to lives in that
  // room. The 40 frames below then let play begin.
  if (test_run) first<Creator_jugar_editar>()->request_toggle();
  stage.run(40);
}

// Returns nothing if he is dead before leaving or does not get out; such a run then raises no
// complaint.
Names heard_after(const WayOut& out, const std::string& level, const Lasting& noise) {
  constexpr int kBegun = 3, kListen = 100;
  Stage stage;
  open_level(stage, level, out.test_run);
  int since = 0;
  // Counts the frames in which the sound plays, and ends the encounter at the fourth, but not in
  // the middle of a change of form. With no sound the count stays 0 and the encounter runs to its
  // end.
  auto begun = [&](int) {
    if (noise.sound.playing()) ++since;
    return since > kBegun && !changing_form();
  };
  noise.encounter.play(stage, begun);
  // A sound may start late: it gets up to 60 more frames. Without a sound to wait for, the loop is
  // skipped.
  for (int i = 0; i < kLong && noise.sound && !begun(i); ++i) stage.run(1);
  input.reset();
  // The ways out need him able to act, so a change of form is waited for.
  stage.run_until([] { return !changing_form(); });
  Names names;
  if (!exists<Pelto>() || !out.leave(stage, names)) return {};
  stage.run(kRoomChange);
  // Ten samples, one every 10 frames, are added to what the way out has noted. The 70 frames
  // before them leave time for the change of room.
  for (int i = 0; i < kListen; i += 10) {
    stage.run(10);
    names.merge(heard());
  }
  return names;
}

class Silence : public testing::TestWithParam<Style> {};

TEST_P(Silence, FollowsWhoLeavesALevel) {
  // Collected before the bare level is written, as playing the encounters uses stages of its own.
  std::vector<Lasting> noises = lasting_sounds(GetParam());
  std::ranges::move(warnings(), std::back_inserter(noises));
  const std::string level = bare_level(GetParam());
  const Lasting nothing{{"", [](Stage&) {}, {}, 1}, {}};
  for (const WayOut& out : kWaysOut) {
    const Names usual = heard_after(out, level, nothing);
    // An empty result means that this way out failed even undisturbed, or that nothing sounded at
    // all; then there is nothing to compare with.
    ASSERT_FALSE(usual.empty()) << out.name;
    // Names heard in both runs pass, such as the music of the next room. Only walking on has
    // exceptions, because there he stays in the level and keeps what he carries.
    for (const Lasting& noise : noises)
      for (const std::string& name : heard_after(out, level, noise))
        EXPECT_TRUE(usual.contains(name) || (out.leave == walk_on && is_taken_along(name)))
            << name << " is heard when " << out.name << " (" << noise.encounter.name << ")";
  }
}

INSTANTIATE_TEST_SUITE_P(Styles, Silence, testing::Values(ORVO, TESK, PELK, KAVRA));

}  // namespace
