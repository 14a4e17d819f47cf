#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <map>
#include <set>

#include "bosses/bossparent.h"
#include "core/level/levelmanager.h"
#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/powerupparent.h"
#include "core/parents/surroundings.h"
#include "core/words/rooms.h"
#include "editor/placeable.h"
#include "engine/world/chance.h"
#include "tests/hero/run_meter.h"
#include "tests/whole/encounters.h"
#include "tests/whole/situations.h"

// Left is as right: each thing is met twice, the second time with everything the other way round,
// and all goes and looks as in a mirror.

namespace {

constexpr double kMiddle = 400;  // where the hero begins
constexpr int kSetsOut = 6;      // frame: by then it goes its way

struct Place {
  double x, y;
  bool faces_right;
};
using Moment = std::map<std::string, std::vector<Place>>;
struct Start {
  KindId kind;
  double x, speed;
};
struct Story {
  std::vector<Moment> moments;
  std::vector<Start> starts;
};

// --- What has two sides ----------------------------------------------------------------------

// They go, lead or lean one way only, or do as chance has it.
const std::set<std::string> kOneWay = {
    "Angrysun_res",  "Brunter_res", "Cap_res",    "Claw_res",        "Cumbel_res",
    "Door_lock_res", "Door_res",    "Oneway_res", "Door_switch_res", "Fast_lava_lift_res",
    "Lava_lift_res", "Thudda_res",  "Vorgo_res",  "Torbellino_res"};
// They fly by chance, are words or lie beside the middle of their pictures.
constexpr auto kUncertain = families<Bossparent, Enemy_dead, Invincibility, Score, Smoke,
                                     Soplon_fog, Sparkletrail, Spinthump>;

// They are much the same from both sides, or turn about themselves.
constexpr auto kRound =
    families<Beachquelo, Cactorre, Calamar, Chain_vrask_free, Crawlum_body, Eggparent, Flarn,
             Gigazorb, Granth, Grinder, Jumpvorfid, Muncher, Spike_ball, Tumbrek>;
bool has_face(const Instance& thing) {
  const auto* hero = dynamic_cast<const Hero*>(&thing);
  if (hero != nullptr) return hero->inclown == Hero::ON_FOOT;  // else he is drawn by what he rides
  return thing.is<Enemyparent>() && !is_of_any(thing, kRound);
}

int* direction_of(Instance& thing) {
  if (auto* one = dynamic_cast<Enemyparent*>(&thing)) return &one->direct;
  if (auto* one = dynamic_cast<Powerupparent*>(&thing)) return &one->direct;
  if (auto* one = dynamic_cast<Bossparent*>(&thing)) return &one->direct;
  return nullptr;
}

// --- A story and its mirror image ------------------------------------------------------------

double centre(const Instance& thing) { return thing.box().xcentre() + 0.5; }

Moment moment_now(std::uint64_t from, bool mirrored) {
  constexpr double kNear = 200;
  Moment moment;
  for (Instance* thing : world.all(kind<Instance>)) {
    const double x = (centre(*thing) - kMiddle) * (mirrored ? -1 : 1);
    if ((thing->id() <= from && !thing->is<Pelto>()) || std::abs(x) > kNear ||
        is_of_any(*thing, kUncertain) || thing->box().right < thing->box().left)
      continue;
    moment[thing->kind_name()].push_back(
        {x, thing->y, !has_face(*thing) || faces_right(*thing) != mirrored});
  }
  for (auto& [kind, places] : moment)
    std::ranges::sort(places, {}, [](const Place& place) { return std::pair{place.x, place.y}; });
  return moment;
}

// Whoever sets out to the same side whatever one does begins at the other.
void set_out(const Story& other, std::uint64_t from) {
  auto next = other.starts.begin();
  for (Instance* thing : world.all(kind<Instance>)) {
    if (thing->id() <= from) continue;
    while (next != other.starts.end() && next->kind != thing->kind()) ++next;
    if (next == other.starts.end()) return;
    if (next->speed != 0 && next->speed == thing->hspeed) {
      thing->x += 2 * kMiddle - next->x - centre(*thing);
      thing->hspeed = -next->speed;
    }
    ++next;
  }
}

Story story_of(Style style, KindId placed, bool above, const Story* other) {
  constexpr double kBeside = 24, kFall = 80;
  constexpr int kFrames = 60, kJump = 20, kLand = 30;
  const bool mirrored = other != nullptr;
  Stage stage(style);
  global.instance_deactivate = false;
  Hero& hero = stage.play(kMiddle);
  hero.start_flicker();
  chance.seed(1);

  auto& thing = static_cast<Parent_resource&>(*world.make(placed, kMiddle, Stage::kFloor - 16));
  const double width = thing.right() + 1 - thing.left(), aside = above ? -width / 2 : kBeside;
  thing.y -= thing.bottom() + 1 - Stage::kFloor;
  thing.x += kMiddle + (mirrored ? -aside - width : aside) - thing.left();
  const std::uint64_t newest = thing.id();
  thing.build_for_play();
  remove(thing);
  if (above) hero.y -= kFall;
  if (mirrored) {
    hero.direct = -1;
    for (Instance* one : world.all(kind<Instance>))
      if (one->id() > newest) {
        if (int* direct = direction_of(*one)) *direct = -*direct;
        one->hspeed = -one->hspeed;
      }
  }

  Story story;
  stage.hold(mirrored ? global.izquierda : global.derecha);
  for (int i = 0; i < kFrames; ++i) {
    stage.run(1);
    if (i == kJump) stage.hold(global.saltar);
    if (i == kLand) stage.release(global.saltar);
    if (i < kSetsOut) continue;
    if (i == kSetsOut && mirrored) set_out(*other, newest);
    if (i == kSetsOut && !mirrored)
      for (const Instance* one : world.all(kind<Instance>))
        if (one->id() > newest) story.starts.push_back({one->kind(), centre(*one), one->hspeed});
    story.moments.push_back(moment_now(newest, mirrored));
  }
  return story;
}

std::string difference(const Moment& one, const Moment& other) {
  constexpr double kNearly = 2.5;
  for (const auto& [kind, places] : one) {
    const auto found = other.find(kind);
    if (found == other.end() || found->second.size() != places.size())
      return kind + " is there on one side only";
    for (std::size_t i = 0; i < places.size(); ++i) {
      const Place &here = places[i], &there = found->second[i];
      if (std::abs(here.x - there.x) > kNearly || std::abs(here.y - there.y) > kNearly)
        return kind + " is " + std::to_string(here.x) + ", " + std::to_string(here.y) + " and " +
               std::to_string(there.x) + ", " + std::to_string(there.y) + " away";
      if (here.faces_right != there.faces_right) return kind + " looks the same way";
    }
  }
  return "";
}

class Mirror : public testing::TestWithParam<Style> {};

TEST_P(Mirror, ShowsTheSameStory) {
  for (KindId placed : placeable_kinds())
    for (bool above : {false, true}) {
      if (kOneWay.contains(kind_name(placed))) continue;
      const Story story = story_of(GetParam(), placed, above, nullptr),
                  mirrored = story_of(GetParam(), placed, above, &story);
      for (std::size_t i = 0; i < story.moments.size(); ++i) {
        const std::string differs = difference(story.moments[i], mirrored.moments[i]);
        EXPECT_EQ(differs, "") << kind_name(placed) << (above ? " below him" : " beside him")
                               << " in frame " << i + kSetsOut;
        if (!differs.empty()) break;
      }
    }
}

// --- His own moves ---------------------------------------------------------------------------

struct Step {
  const char* keys;  // as he runs to the right
  int frames;
};
// With a full run meter, so that the cape takes off, flies, dives and rises again.
constexpr Step kSteps[] = {{"rb", 40}, {"rbj", 80}, {"b", 15}, {"lb", 3}, {"b", 20}, {"rb", 30},
                           {"b", 20},  {"lb", 12},  {"b", 12}, {"", 30},  {"s", 12}, {"rs", 12},
                           {"r", 12},  {"rd", 12},  {"b", 12}, {"u", 12}, {"l", 12}, {"lj", 24}};

std::vector<Place> moves_of(const Situation& situation, bool mirrored) {
  const int way = mirrored ? -1 : 1;
  Situated stage(situation, kLevelWidth / 2, way);
  const double from = stage.hero().x;
  set_run_meter(6);
  std::vector<Place> places;
  for (const Step& step : kSteps) {
    std::string keys = step.keys;
    for (char& key : keys)
      if (mirrored && (key == 'l' || key == 'r')) key = key == 'l' ? 'r' : 'l';
    hold_only(stage, keys);
    for (int i = 0; i < step.frames && exists<Pelto>(); ++i) {
      stage.run(1);
      const auto* hero = first<Hero>();
      if (hero != nullptr)
        places.push_back({(hero->x - from) * way, hero->y, hero->caped || hero->direct == way});
    }
  }
  return places;
}

TEST(MirroredMoves, GoAsFarToBothSides) {
  constexpr double kNearly = 5;  // the balloon drifts
  for (const Situation& situation : all_situations()) {
    const std::vector<Place> moves = moves_of(situation, false),
                             mirrored = moves_of(situation, true);
    ASSERT_EQ(moves.size(), mirrored.size()) << situation.name;
    for (std::size_t i = 0; i + 1 < moves.size(); ++i) {
      const Place &here = moves[i], &there = mirrored[i];
      // A turn to the left shows one frame later.
      const bool looks_back = here.faces_right != there.faces_right &&
                              moves[i + 1].faces_right != mirrored[i + 1].faces_right;
      if (!looks_back && std::abs(here.x - there.x) <= kNearly &&
          std::abs(here.y - there.y) <= kNearly)
        continue;
      ADD_FAILURE() << situation.name << ", frame " << i << ": to the right he is " << here.x
                    << ", " << here.y << " away, to the left " << there.x << ", " << there.y
                    << (looks_back ? ", and looks back" : "");
      break;
    }
  }
}

INSTANTIATE_TEST_SUITE_P(Styles, Mirror, testing::Values(ORVO, TESK, PELK, KAVRA));

}  // namespace
