#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <functional>
#include <map>
#include <numbers>
#include <set>

#include "core/level/levelmanager.h"
#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/powerupparent.h"
#include "core/words/rooms.h"
#include "editor/placeable.h"
#include "engine/picture/cels.h"
#include "engine/picture/finer.h"
#include "frontend/menus/pause.h"
#include "hero/handling.h"
#include "hero/pelto_moves.h"
#include "items/pickups/coin.h"
#include "levels/own_levels.h"
#include "tests/whole/changes.h"
#include "tests/whole/encounters.h"
#include "tests/whole/hearing.h"

class Donut;
class Drovi_red;
class Lava_lift;

// Rules of what a player sees, watched in every encounter. Who changes a picture or a move need not
// come here; who breaks one of these has made a mistake, or an exception that belongs into a table.

namespace {

constexpr std::string_view kStyleNames[] = {"ORVO_", "TESK_", "", "KAVRA_"};

struct Drawn {
  Sprite sprite;
  double frame;
  Box area;
};

// What a picture covers that is put down there.
Box covered(Sprite sprite, double x, double y, const Look& look) {
  const double turn = look.angle * std::numbers::pi / 180, cos = std::cos(turn),
               sin = std::sin(turn);
  const double width = sprite.width() * look.xscale, height = sprite.height() * look.yscale,
               right = width / 2 - sprite.xorigin() * look.xscale,  // its middle from x, y
      down = height / 2 - sprite.yorigin() * look.yscale;
  const double xmiddle = x + right * cos + down * sin, ymiddle = y - right * sin + down * cos,
               across = (std::abs(width * cos) + std::abs(height * sin)) / 2,
               along = (std::abs(width * sin) + std::abs(height * cos)) / 2;
  return {xmiddle - across, ymiddle - along, xmiddle + across - 1, ymiddle + along - 1};
}

// What is put on the screen now, wherever it comes from.
std::vector<Drawn> drawn_now() {
  std::vector<Drawn> all;
  Canvas canvas(1, 1);
  canvas.witness = [&all](Sprite sprite, double frame, double x, double y, const Look& look) {
    if (look.alpha > 0) all.push_back({sprite, frame, covered(sprite, x, y, look)});
  };
  world.draw(canvas);
  return all;
}

// --- Who plays in an old style sees nothing of a new one -------------------------------------

// Pictures that several styles share, though one of them has its own for something else.
constexpr std::string_view kShared[] = {"spr_ORVO_points", "spr_boltspark", "spr_spinthump",
                                        "spr_vorgo"};  // the emblem of a placed tune

bool has_picture(const std::string& name) {
  const Sprite sprite = sprite_named(name);
  return sprite && sprite.picture().drawn;
}

// spr_thing is Pelk's, and everybody's who has none of his own.
bool is_of_style(std::string_view name, Style style) {
  constexpr std::string_view kPicture = "spr_";
  if (!name.starts_with(kPicture)) return true;
  name.remove_prefix(kPicture.size());
  for (Style other : {ORVO, TESK, KAVRA})
    if (name.starts_with(kStyleNames[other])) return other == style;
  return style == PELK ||
         !has_picture("spr_" + std::string(kStyleNames[style]) + std::string(name));
}

// Kavra's pictures have four pixels where the others have one: beside them such a one is a block.
bool is_coarse(Sprite sprite) {
  const Picture& shown = as_shown(sprite.picture());
  const PakRecord* record = picture_record(shown);
  return record != nullptr && read_head(*record).density == 1 && cel(shown, 0, 1).inked.right > 0;
}

void check_hand(const std::vector<Drawn>& drawn, Style style,
                const std::function<void(const std::string&)>& complain) {
  for (const Drawn& one : drawn) {
    const std::string name = one.sprite.name();
    if (!one.sprite.picture().drawn) complain(name + " is not drawn yet");
    if (!is_of_style(name, style) && std::ranges::count(kShared, name) == 0)
      complain(name + " is of another style");
    if (style == KAVRA && is_coarse(one.sprite)) complain(name + " is coarse there");
  }
}

// --- Whoever plays, nobody sees another character --------------------------------------------

bool is_of_another(std::string_view picture, Style style) {
  constexpr std::string_view kCharacters[] = {"pelto_", "brask_", "quib_", "lirra_"};
  bool another = false;
  for (int i = PELTO; i <= LIRRA; ++i)
    another |= i != global.jugador && picture.find(kCharacters[i]) != picture.npos;
  return another && style != KAVRA;  // where they look the same
}

// --- Who is there is seen --------------------------------------------------------------------

// They are not, at times: he flickers, others hide, fade or are only where he strikes.
constexpr auto kHide = families<Pelto, Invincibility, Cap_pelto, Egg_hatch, Magiquelo, Soplete,
                                Soplon_fog, Smoke, Crumblebony, Kest_atack, Kest_down_atack>;

// In a picture that is not their own.
constexpr auto kDisguised = families<Lava_lift>;

// Its own picture lies over it; where it has another now, that one.
bool is_seen(const Instance& thing, const std::vector<Drawn>& drawn) {
  const Sprite own = thing.sprite;
  const bool as_itself =
      !is_of_any(thing, kDisguised) && std::ranges::count(drawn, own, &Drawn::sprite) > 0;
  return std::ranges::any_of(drawn, [&](const Drawn& one) {
    return (!as_itself || one.sprite == own) && one.area.touches(thing.box());
  });
}

// --- What he wears, holds and rides is his, and nobody else has any --------------------------

int held_things() {
  int held = 0;
  each<Holdparent>([&held](const Holdparent& thing) { held += thing.held; });
  return held;
}

// --- He stands before all but a few ----------------------------------------------------------

constexpr auto kBeforeHim = families<Bortice, Brickhelmet, Bumper, Drovi2, Drovi_red, Enemy_dead,
                                     Grinder, Helmet, Invincibility, Shell_empty, Shell_ossel,
                                     Spiny_empty, Tobbel_ossel, Tobbelshoe, Tobbelshoe2>;
// Before him or behind him, as he holds them or they fall.
constexpr auto kAtHisHands =
    families<Block_pow_hold, Donut, Mechaquelo_held, Pswitch, Shell, Smoke, Spring>;

// --- Who flies shows his wings, and who loses them sheds them --------------------------------

struct Flight {
  bool wings = false, parachute = false;
};
Flight flight_of(const Instance& thing) {
  if (thing.is<Eggparent>()) return {};  // a shoe: it keeps them to itself
  auto of = [](const auto* one) { return Flight{one->wings, one->paracaidas}; };
  if (const auto* enemy = dynamic_cast<const Enemyparent*>(&thing)) return of(enemy);
  if (const auto* item = dynamic_cast<const Powerupparent*>(&thing)) return of(item);
  if (const auto* coin = dynamic_cast<const Coin*>(&thing)) return of(coin);
  return {};
}
bool shows(const std::vector<Drawn>& drawn, std::string_view part) {
  return std::ranges::any_of(drawn, [part](const Drawn& one) {
    return std::string_view(one.sprite.name()).find(part) != std::string_view::npos;
  });
}

// The wing of who walks sits on his back; some have one on each side.
bool on_his_face(const Instance& thing, const std::vector<Drawn>& drawn) {
  const auto* enemy = dynamic_cast<const Enemyparent*>(&thing);
  if (enemy == nullptr) return false;
  bool before = false, behind = false;
  for (const Drawn& one : drawn) {
    const std::string_view name = one.sprite.name();
    if (name.find("wings_enemigos") == name.npos || !one.area.touches(enemy->box().grown(kCell)))
      continue;
    const double ahead = (one.area.xcentre() - enemy->box().xcentre()) * enemy->direct;
    (ahead > 0 ? before : behind) = true;
  }
  return before && !behind;
}

class Shown : public testing::TestWithParam<Style> {
 protected:
  void watch(const std::string& when) {
    const std::vector<Drawn> drawn = drawn_now();
    auto complain = [&when, this](const std::string& what) { complaints_.emplace(what, when); };
    check_hand(drawn, GetParam(), complain);
    for (const Drawn& one : drawn) {
      const std::string name = one.sprite.name();
      if (!global.modo_noche && name.find("_night") != name.npos)
        complain(name + " is shown by day");
      if (is_of_another(name, GetParam())) complain(name + " is another character's");
    }
    if (changing_form()) return;  // then the level stands still behind him
    const Box view = world.view();
    for (const Instance* thing : world.all(kind<Instance>, true)) {
      if (!thing->sprite.get() || !thing->box().touches(view)) continue;
      if (thing->asleep())
        complain(thing->kind_name() + std::string(" sleeps in view"));
      else if (!is_of_any(*thing, kHide) && !is_seen(*thing, drawn))
        complain(thing->kind_name() + std::string(" is not seen"));
    }
    bool winged = false;
    for (const Instance* thing : world.all(kind<Instance>)) {
      const auto [wings, parachute] = flight_of(*thing);
      winged |= wings;
      if (!thing->box().touches(view)) continue;
      if (wings && !shows(drawn, "wings")) complain("wings are not seen");
      if (wings && on_his_face(*thing, drawn))
        complain(thing->kind_name() + std::string(" has its wings on its face"));
      if (parachute && !shows(drawn, "paracaidas")) complain("a parachute is not seen");
    }
    if (winged_ && !winged && !exists<Wings_dead>()) complain("wings vanish");
    winged_ = winged;

    const auto* hero = first<Hero>();
    if (hero == nullptr) return;
    for (const Instance* thing : world.all(kind<Instance>)) {
      if (!thing->sprite.get() || !thing->visible || thing == hero ||
          !thing->box().touches(hero->box().grown(1)) || is_of_any(*thing, kAtHisHands))
        continue;
      const bool before = thing->depth < hero->depth;
      if (before != is_of_any(*thing, kBeforeHim))
        complain(thing->kind_name() + std::string(before ? " hides him" : " is behind him"));
    }
    const int hats = count<Helmet>() + count<Brickhelmet>();
    const int mounts = count<Drovi2>() + count<Tobbelshoe>();
    if (hats != hero->helmet) complain("a hat without a head, or a head without its hat");
    if (held_things() != (hero->holding == Hero::CARRYING)) complain("something hangs in the air");
    if (mounts != (hero->holding == Hero::RIDING) || mounts != (global.drovi != NO_RIDE))
      complain("a mount without a rider, or a rider without a mount");
  }

  bool winged_ = false;                            // something flew when he looked last
  std::map<std::string, std::string> complaints_;  // and who gave rise to it first
};

TEST_P(Shown, IsWhatBelongsTogether) {
  constexpr int kEvery = 10, kAfterHit = 40;
  global.apariencia = GetParam();
  Hearing hearing;
  for (bool night : {false, true})
    for (const Encounter& encounter : all_encounters()) {
      Stage stage(GetParam(), "ground", night);
      global.jugador = night ? LIRRA : PELTO;
      stage.play();
      winged_ = false;
      Changes changes;
      if (!night) hearing.begin(encounter);
      encounter.play(stage, [&](int frame) {
        if (!night) {
          hearing.listen();
          changes.look([&](const std::string& what) { complaints_.emplace(what, encounter.name); });
        }
        if (frame % kEvery == 4) watch(encounter.name);
        return false;
      });
      input.reset();
      if (!exists<Pelto>()) continue;
      stage.hero().invincible = Hero::VULNERABLE;
      stage.hero().take_hit();
      stage.run(kAfterHit);
      watch(encounter.name + ", then he is hit");
    }
  hearing.compare(GetParam(), [](const std::string& what) { ADD_FAILURE() << what; });
  for (const auto& [what, when] : complaints_) ADD_FAILURE() << what << " (" << when << ")";
}

INSTANTIATE_TEST_SUITE_P(Styles, Shown, testing::Values(ORVO, TESK, PELK, KAVRA));

// From the card before a level to his death in it.
TEST(OwnLevel, IsOfOneHand) {
  constexpr int kMoments = 24, kEvery = 12, kPauses = 16, kDies = 18;
  for (const OwnLevel* level : own_levels()) {
    Stage stage;
    stage.choose(*level);
    global.level_g = true;
    global.peltostart = false;
    stage.enter(rm_biblioteca_play);
    std::set<std::string> complaints;
    for (int i = 0; i < kMoments; ++i) {
      if (i == kPauses) make<Menu_pausa>(0, 0);
      if (i == kDies) {
        first<Menu_pausa>()->resume();
        if (exists<Pelto>()) die_at(stage.hero(), stage.hero().y);
      }
      stage.run(kEvery);
      check_hand(drawn_now(), level->style,
                 [&](const std::string& what) { complaints.insert(what); });
    }
    EXPECT_THAT(complaints, testing::IsEmpty()) << level->name;
  }
}

// However fast the camera follows him.
TEST(View, ShowsNothingAsleep) {
  constexpr int kThings = 40, kApart = 32, kFar = 600, kFrames = 20;
  Stage stage;
  Hero& hero = stage.play();
  for (int i = 0; i < kThings; ++i) place(kind<Spring_res>, kApart * i, Stage::kFloor);
  stage.run(10);
  hero.x += kFar;
  for (int i = 0; i < kFrames; ++i) {
    stage.run(1);
    for (const Instance* thing : world.all(kind<Spring>, true))
      EXPECT_FALSE(thing->asleep() && thing->box().touches(world.view())) << i << " frames later";
  }
}

}  // namespace
