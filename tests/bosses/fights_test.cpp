#include <gmock/gmock.h>

#include <set>

#include "bosses/bossparent.h"
#include "bosses/vorgo_fire.h"
#include "core/level/levelmanager.h"
#include "core/remains/enemy_dead.h"
#include "core/words/rooms.h"
#include "engine/picture/cels.h"
#include "engine/sound/heard.h"
#include "engine/world/chance.h"
#include "hero/shots/fireball.h"
#include "level/goals/goal.h"
#include "tests/whole/encounters.h"

class KAVRA_thudda;
class Vorgojr_shell;

// Each boss fights to its end before a hero whom nothing hurts. All that was drawn and recorded for
// bosses is met on the way: so no cry, blow or pose of theirs is forgotten.

namespace {

using Names = std::set<std::string, std::less<>>;

constexpr double kStart = kLevelWidth - 400, kApart = 120;

class Fight : public Stage {
 public:
  Fight(Style style, KindId kind, Names& met) : Stage(style, "castle"), met_(met) {
    play(kStart);
    boss = static_cast<Bossparent*>(world.make(kind, kStart + kApart, kFloor - 16));
    newest_ = boss->id();
  }

  void go_on(int frames) {
    for (int i = 0; i < frames; ++i) {
      if (exists<Pelto>()) hero().invincible = 100;
      auto* before = first<Bossparent>();
      const bool right = before != nullptr && faces_right(*before);
      const double x = before != nullptr ? double(before->x) : 0;
      run(1);
      note();
      if (before != nullptr) compare(right, x);
      for (const Instance* thing : world.all(kind<Instance>))
        newest_ = std::max(newest_, thing->id());
    }
  }
  // Whether it has looked his way meanwhile.
  bool finds_hero(int frames) {
    bool found = false;
    for (int i = 0; i < frames; ++i) {
      go_on(1);
      found |= faces_right(*boss) == (hero().x > boss->x);
    }
    return found;
  }
  // Shot until it falls, or stomped whenever it is open.
  void end(bool with_shots) {
    constexpr int kPatience = 4000, kShotEvery = 10, kStompEvery = 400, kGone = 200;
    for (int i = 0; i < kPatience && !is_over(); i += kShotEvery) {
      auto* foe = first<Bossparent>();
      if (foe != nullptr && with_shots) make<Fireball>(foe->x, foe->y);
      if (foe != nullptr && !with_shots && !foe->ready && i - stomped_ >= kStompEvery) {
        foe->stomped(hero());
        stomped_ = i;
      }
      go_on(kShotEvery);
    }
    EXPECT_TRUE(is_over());
    go_on(kGone);
  }
  void let_bridge_fall() {
    constexpr int kFalls = 500;
    const double x = boss->x + kApart / 2;
    build_goal(x, kFloor);
    level()->x = hero().x = x + 8;
    hero().y = kFloor - 56;
    go_on(kFalls);
  }

  Bossparent* boss;

 private:
  static bool is_over() { return !exists<Bossparent>() && !exists<Vorgojr_shell>(); }

  void note() {
    for (const Heard& one : heard_now()) met_.insert(one.sound.name());
    Canvas canvas(1, 1);
    canvas.witness = [this](Sprite sprite, double, double, double, const Look&) {
      met_.insert(sprite.name());
    };
    world.draw(canvas);
  }
  // What is left of it looks where it did, and its flames leave it that way.
  void compare(bool right, double x) const {
    constexpr Sprite kTurnsOver = spr<"spr_KAVRA_thudda_dead2">;
    for (Instance* thing : world.all(kind<Instance>)) {
      if (thing->id() <= newest_) continue;
      const char* look = thing->sprite.get().name();
      const bool left_behind = thing->is<Enemy_dead>() && thing->sprite != kTurnsOver;
      EXPECT_TRUE(!left_behind || faces_right(*thing) == right) << look;
      EXPECT_TRUE(!thing->is<Vorgo_fire>() || (thing->x > x) == right) << look;
    }
  }

  Names& met_;
  std::uint64_t newest_ = 0;
  int stomped_ = 0;
};

// Of the desk and of flags that bear his face.
bool is_made_for_fights(std::string_view name) {
  auto has = [name](std::string_view part) { return name.find(part) != name.npos; };
  return (has("vorgo") || has("thudda")) && !has("_res") && !has("grid_") && !has("flag") &&
         !has("checkpoint") && name != "spr_vorgo";
}

Names made_for_fights() {
  Names names;
  for (const Recording* sound : all_recordings())
    if (is_made_for_fights(sound->name)) names.insert(sound->name);
  for (Sprite picture : all_pictures())
    if (picture.picture().drawn && is_made_for_fights(picture.name())) names.insert(picture.name());
  return names;
}

void fight_all(int seed, Names& met) {
  constexpr int kBefore = 2000, kBehind = 400;  // frames that he stands there
  const KindId kLast[] = {kind<ORVO_vorgo>, kind<TESK_vorgo>, kind<PELK_vorgo>, kind<KAVRA_vorgo>};
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    const KindId young = style == KAVRA ? kind<KAVRA_vorgojr> : kind<Vorgojr>,
                 middle = style == KAVRA ? kind<KAVRA_thudda> : kind<Thudda>;
    for (KindId boss : {kLast[style], young, middle})
      for (bool wings : {false, true}) {
        if (wings && boss != young) continue;
        SCOPED_TRACE(testing::Message() << kind_name(boss) << " in style " << style);
        Fight fight(style, boss, met);
        chance.seed(seed);
        fight.boss->wings = wings;
        fight.go_on(kBefore);
        fight.hero().x = fight.boss->x + kApart;
        EXPECT_TRUE(fight.finds_hero(kBehind));
        fight.end(boss == kLast[style]);
      }
    for (KindId boss : {kLast[style], young}) Fight(style, boss, met).let_bridge_fall();
  }
}

TEST(Fights, ShowAndSoundAllThatWasMadeForThem) {
  constexpr int kFirst = 2, kLast = 7;  // seeds: they leave much to chance
  Names met, missed;
  for (int seed = kFirst; seed <= kLast && (seed == kFirst || !missed.empty()); ++seed) {
    fight_all(seed, met);
    missed = made_for_fights();
    std::erase_if(missed, [&met](const std::string& name) { return met.contains(name); });
  }
  EXPECT_THAT(missed, testing::IsEmpty());
}

}  // namespace
