#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <functional>
#include <map>
#include <optional>
#include <set>

#include "bosses/bossparent.h"
#include "core/level/levelmanager.h"
#include "core/parents/enemyparent.h"
#include "core/remains/enemy_dead.h"
#include "editor/placeable.h"
#include "editor/placeholders/turning.h"
#include "tests/whole/encounters.h"

class Paracaidas_go;
class Wings_dead;

// What a builder may count on: a thing looks in play as it did on his desk, and the time of day
// changes what it looks like, not what it does.

namespace {

constexpr Style kStyles[] = {ORVO, TESK, PELK, KAVRA};
using Names = std::set<std::string>;

// --- As on the desk --------------------------------------------------------------------------

// Which part of a picture each colour fills. Equal drawings have much the same, whatever their
// pose and wherever they are.
using Palette = std::map<std::uint32_t, double>;

struct Sight {
  Palette palette;
  Box area{1e6, 1e6, -1e6, -1e6};
};
Sight sight_of(const std::function<void(Canvas&)>& draw) {
  constexpr std::uint32_t kRoughly = 0xe0e0e0;
  constexpr std::string_view kFrames = "spr_grid_selected";
  Sight sight;
  auto& [palette, area] = sight;
  double all = 0;
  Canvas canvas(1, 1);
  canvas.witness = [&](Sprite sprite, double frame, double x, double y, const Look& look) {
    if (look.alpha <= 0 || std::string_view(sprite.name()).starts_with(kFrames)) return;
    for (int side : {0, 1}) {
      const double across = x + (side * sprite.width() - sprite.xorigin()) * look.xscale,
                   down = y + (side * sprite.height() - sprite.yorigin()) * look.yscale;
      area = {std::min(area.left, across), std::min(area.top, down), std::max(area.right, across),
              std::max(area.bottom, down)};
    }
    Canvas picture(sprite.width(), sprite.height());
    picture.sprite(sprite, frame, sprite.xorigin(), sprite.yorigin());
    for (int i = 0; i < picture.pixel_width() * picture.pixel_height(); ++i) {
      const std::uint32_t pixel = picture.pixels()[i];
      if (pixel >> 24 < 255) continue;
      ++palette[pixel & kRoughly];
      ++all;
    }
  };
  draw(canvas);
  for (auto& [colour, part] : palette) part /= all;
  return sight;
}
Sight sight_of_room() {
  return sight_of([](Canvas& canvas) { world.draw(canvas); });
}
double alike(const Palette& one, const Palette& other) {
  double common = 0;
  for (const auto& [colour, part] : one)
    if (const auto found = other.find(colour); found != other.end())
      common += std::min(part, found->second);
  return common;
}

void bare_room() {
  for (Instance* thing : world.all(kind<Instance>, true))
    if (!thing->is<Levelmanager>()) world.drop(*thing);
  level()->visible = false;  // no counters
  world.backgrounds = {};
}

// They become something else, or nothing, or show more of themselves.
const Names kOthers = {"Block_hidden_res",      "Door_exit_res",   "Door_lock_exit_res",
                       "Door_switch_exit_res",  "Door_switch_res", "Egg_res",
                       "Egg_red_res",           "Brunter_res",     "Pyrrot_ready_res",
                       "Onoffplatform_blue_res"};

// They reach farther in play: a beam, a flame, a tail, a claw to the other side.
const Names kLonger = {"Skewer_res",   "Soplete_res",      "Vrask_res",     "Vrask_b_res",
                       "Zorbgiga_res", "Zorbgiga_red_res", "Rocangrejo_res"};

// A cell in the middle of the view.
struct Spot {
  double x, y;
};
Spot middle() {
  const Box view = world.view();
  return {std::floor(view.xcentre() / kCell) * kCell, std::floor(view.ycentre() / kCell) * kCell};
}

struct Looks {
  KindId kind;
  Sight placed, played;
};
Looks looks_of(KindId kind, Style style, bool night) {
  Stage stage(style, "ground", night);
  bare_room();
  const auto [x, y] = middle();
  level()->editor = true;
  auto& thing = static_cast<Parent_resource&>(*world.make(kind, x, y));
  stage.run(2);
  Looks looks{kind, sight_of_room(), {}};
  level()->editor = false;
  thing.build_for_play();
  remove(thing);
  stage.run(1);
  looks.played = sight_of_room();
  return looks;
}

TEST(Placed, ThingsLookInPlayAsOnTheDesk) {
  constexpr double kAlike = 0.5, kMuchMore = 0.2, kLower = 2, kAside = 5;
  for (Style style : kStyles)
    for (bool night : {false, true}) {
      SCOPED_TRACE("style " + std::to_string(style) + (night ? " by night" : " by day"));
      std::vector<Looks> all;
      for (KindId kind : placeable_kinds())
        if (!is_family(kind, ::kind<Parent_sounds>) && !kOthers.contains(kind_name(kind)))
          all.push_back(looks_of(kind, style, night));
      for (const Looks& one : all) {
        const double itself = alike(one.placed.palette, one.played.palette);
        EXPECT_GT(itself, kAlike) << kind_name(one.kind);
        const Looks& nearest = *std::ranges::max_element(all, {}, [&one](const Looks& other) {
          return alike(one.placed.palette, other.played.palette);
        });
        EXPECT_LT(alike(one.placed.palette, nearest.played.palette), itself + kMuchMore)
            << kind_name(one.kind) << " looks like " << kind_name(nearest.kind);
        const Box &there = one.placed.area, &here = one.played.area;
        EXPECT_NEAR(there.bottom, here.bottom, kLower) << kind_name(one.kind);
        EXPECT_TRUE(kLonger.contains(kind_name(one.kind)) ||
                    std::abs(there.xcentre() - here.xcentre()) <= kAside)
            << kind_name(one.kind) << " has moved aside";
      }
    }
}

// --- Turned on the desk ----------------------------------------------------------------------

// The pixels around it on which something is drawn.
std::vector<bool> shape_around(double x, double y) {
  constexpr int kSize = 160, kSolid = 127;
  Canvas canvas(kSize, kSize);
  canvas.clear();
  canvas.xcorner = x - kSize / 2.0;
  canvas.ycorner = y - kSize / 2.0;
  for (Instance* thing : world.all(kind<Instance>))
    if (thing->visible && !thing->is<Levelmanager>()) thing->draw(canvas);
  std::vector<bool> shape;
  for (int i = 0; i < canvas.pixel_width() * canvas.pixel_height(); ++i)
    shape.push_back(canvas.pixels()[i] >> 24 > kSolid);
  return shape;
}
double overlap(const std::vector<bool>& one, const std::vector<bool>& other) {
  double both = 0, either = 0;
  for (std::size_t i = 0; i < one.size(); ++i) {
    both += one[i] && other[i];
    either += one[i] || other[i];
  }
  return either > 0 ? both / either : 1;
}

// How much of its shape on the desk a thing has in play, in one of its first poses.
double kept_in_play(Stage& stage, Parent_resource& thing, double enough) {
  constexpr int kPoses = 12;
  const double x = thing.x, y = thing.y;
  const std::vector<bool> placed = shape_around(x, y);
  level()->editor = false;
  thing.build_for_play();
  remove(thing);
  double kept = 0;
  for (int i = 0; i < kPoses && kept <= enough; ++i) {
    stage.run(1);
    kept = std::max(kept, overlap(placed, shape_around(x, y)));
  }
  return kept;
}

TEST(Placed, ThingsPointInPlayWhereTheyWereTurned) {
  constexpr double kMostly = 0.9, kFliesOn = 0.8;
  constexpr int kQuarters = 4;
  for (KindId kind : placeable_kinds())
    for (int way = 0; way < kQuarters; ++way) {
      Stage stage;
      bare_room();
      const auto [x, y] = middle();
      level()->editor = true;
      auto& thing = static_cast<Parent_resource&>(*world.make(kind, x, y));
      if (dynamic_cast<const Turning*>(&thing) == nullptr || is_family(kind, ::kind<Zorbgiga_res>))
        break;                                                         // that flies off at once
      thing.direct_t = way * (kind == ::kind<Arrow_res> ? 2 : 1) + 1;  // it knows eight
      thing.rotacion = 90 * way;
      stage.run(2);
      const double enough = kind == ::kind<Zorbgiga_red_res> ? kFliesOn : kMostly;
      EXPECT_GT(kept_in_play(stage, thing, enough), enough)
          << kind_name(kind) << ", turned " << way << " times";
    }
}

// Under a brick or beside one. The brick itself is left out.
TEST(Placed, ThingsHangInPlayAsOnTheDesk) {
  constexpr double kMostly = 0.68;  // some lift a foot
  constexpr std::pair<int, int> kBricks[] = {{0, -kCell}, {-kCell, 0}, {kCell, 0}};
  int hung = 0;
  for (Style style : kStyles)
    for (KindId kind : placeable_kinds())
      for (const auto& [aside, down] : kBricks) {
        Stage stage(style);
        bare_room();
        const auto [x, y] = middle();
        level()->editor = true;
        make_kind<Block_res>(x + aside, y + down)->visible = false;
        const Ref<Parent_resource> thing = static_cast<Parent_resource&>(*world.make(kind, x, y));
        stage.run(2);
        if (!thing || thing->inup == Parent_resource::STANDS) break;  // large things find no room
        stage.wall(x + aside, y + down, 1, 1);
        EXPECT_GT(kept_in_play(stage, *thing, kMostly), kMostly)
            << kind_name(kind) << " in style " << style << ", brick at " << aside << ", " << down;
        ++hung;
      }
  EXPECT_GT(hung, 30);
}

// --- What is left of them --------------------------------------------------------------------

struct Remains {
  std::string whose;
  Palette alive, dead;
};
// None of whom leaves nothing that has his look.
std::optional<Remains> remains_of(KindId placed, Style style, bool night) {
  if (placed == kind<Mechaquelo_res>) return {};  // falls to pieces
  Stage stage(style, "ground", night);
  Hero& hero = stage.play();
  place(placed, hero.x + 64, Stage::kFloor);
  stage.run(2);
  auto* enemy = first<Enemyparent>();
  if (enemy == nullptr || !enemy->visible) return {};
  Remains remains{
      kind_name(placed), sight_of([&](Canvas& canvas) { enemy->draw(canvas); }).palette, {}};
  if (remains.alive.empty()) return {};  // it hides
  enemy->die(hero);
  auto* corpse = first<Enemy_dead>();
  if (corpse == nullptr) return {};
  remains.dead = sight_of([&](Canvas& canvas) { corpse->draw(canvas); }).palette;
  return remains;
}

TEST(Placed, EnemiesKeepTheirColoursInDeath) {
  constexpr double kAlike = 0.25, kMuchMore = 0.2;
  for (Style style : kStyles) {
    std::vector<Remains> all;
    for (bool night : {false, true})
      for (KindId kind : placeable_kinds())
        if (auto remains = remains_of(kind, style, night)) {
          remains->whose += night ? " by night" : " by day";
          all.push_back(*remains);
        }
    for (const Remains& one : all) {
      const double itself = alike(one.alive, one.dead);
      EXPECT_GT(itself, kAlike) << one.whose << " in style " << style;
      const Remains& nearest = *std::ranges::max_element(
          all, {}, [&one](const Remains& other) { return alike(one.alive, other.dead); });
      EXPECT_LT(alike(one.alive, nearest.dead), itself + kMuchMore)
          << one.whose << " dies as " << nearest.whose << " in style " << style;
    }
  }
}

// --- Parachutes and wings --------------------------------------------------------------------

// Where they are drawn in the middle; none: nowhere.
std::optional<double> middle_of(std::string_view worn) {
  double all = 0, many = 0;
  Canvas canvas(1, 1);
  canvas.witness = [&](Sprite sprite, double, double x, double, const Look& look) {
    if (std::string_view(sprite.name()).find(worn) == std::string_view::npos) return;
    all += x + (sprite.width() / 2.0 - sprite.xorigin()) * look.xscale;
    ++many;
  };
  world.draw(canvas);
  return many > 0 ? std::optional(all / many) : std::nullopt;
}

TEST(Placed, ParachutesAreLetGoWhereTheyHung) {
  constexpr double kAbove = 12, kNear = 1, kStepsOut = 10;  // px; who walks leaves it behind
  constexpr int kPatience = 80;
  for (Style style : kStyles)
    for (KindId kind : placeable_kinds()) {
      if ((placeable(kind)->buttons & WITH_PARACHUTE) == 0) continue;
      Stage stage(style);
      stage.play();
      place(kind, 200, Stage::kFloor - kAbove, WITH_PARACHUTE);
      std::optional<double> hung;
      for (int i = 0; i < kPatience && !exists<Paracaidas_go>(); ++i) {
        hung = middle_of("paracaidas");
        stage.run(1);
      }
      if (!hung || !exists<Paracaidas_go>()) continue;
      const double near = exists<Enemyparent>() ? kStepsOut : kNear;
      EXPECT_NEAR(*middle_of("paracaidas"), *hung, near)
          << kind_name(kind) << " in style " << style;
    }
}

TEST(Placed, PairsOfWingsFallFromWhereTheyWereWorn) {
  for (Style style : kStyles)
    for (KindId placed : placeable_kinds()) {
      if ((placeable(placed)->buttons & WITH_WINGS) == 0) continue;
      Stage stage(style);
      stage.play();
      place(placed, 240, Stage::kFloor - 80, WITH_WINGS);
      stage.run(1);
      const std::optional<double> worn = middle_of("wings");
      for (Instance* thing : world.all(kind<Physicsparent>)) remove(*thing);
      if (count<Wings_dead>() != 2) continue;
      EXPECT_NEAR(*middle_of("wings"), *worn, 2) << kind_name(placed) << " in style " << style;
    }
}

const Names kHoppers = {"Dulm_res", "Snib_res"};  // their wings rest while they walk

TEST(Placed, WingsBeat) {
  constexpr int kLooks = 12, kEvery = 3;
  for (Style style : {TESK, KAVRA})
    for (KindId kind : placeable_kinds()) {
      if ((placeable(kind)->buttons & WITH_WINGS) == 0 || kHoppers.contains(kind_name(kind)))
        continue;
      Stage stage(style);
      stage.play();
      place(kind, 240, Stage::kFloor - 80, WITH_WINGS);
      std::set<int> frames;
      Canvas canvas(1, 1);
      canvas.witness = [&frames](Sprite sprite, double frame, double, double, const Look&) {
        if (std::string_view(sprite.name()).find("wings") != std::string_view::npos)
          frames.insert(static_cast<int>(frame) % sprite.frames());
      };
      for (int i = 0; i < kLooks; ++i) {
        stage.run(kEvery);
        world.draw(canvas);
      }
      EXPECT_NE(frames.size(), 1u) << kind_name(kind) << " in style " << style;
    }
}

// --- By day and by night ---------------------------------------------------------------------

// Where everything is, for a while after it was placed.
std::string story(Style style, bool night, KindId placed) {
  constexpr int kMoments = 12, kEvery = 10;
  Stage stage(style, "ground", night);
  stage.play().start_flicker();
  place(placed, 144, Stage::kFloor - 32);
  std::string told;
  for (int i = 0; i < kMoments; ++i) {
    stage.run(kEvery);
    for (const Instance* thing : world.all(kind<Instance>))
      told += thing->kind_name() + std::to_string(std::lround(thing->x)) + ',' +
              std::to_string(std::lround(thing->y)) + ' ';
  }
  return told;
}

TEST(Placed, ThingsDoTheSameByDayAndByNight) {
  for (Style style : kStyles) {
    // The lamp is off, dough is rotten, stars and the crusher leap, balls roll on.
    Names nocturnal = {"Angrysun_res", "Mushroom_res",   "Oneup_res",       "Star_res",
                       "Tumbrek_res",  "Spike_ball_res", "Spike_ball_b_res"};
    if (style == TESK) nocturnal.insert({"Frogsuit_res", "Hen_mushroom_res"});  // hop too
    Names changed;
    for (KindId kind : placeable_kinds())
      if (!is_family(kind, ::kind<Parent_sounds>) &&
          story(style, false, kind) != story(style, true, kind))
        changed.insert(kind_name(kind));
    EXPECT_EQ(changed, nocturnal) << "in style " << style;
  }
}

}  // namespace
