#include <gmock/gmock.h>

#include <set>

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "editor/placeable.h"
#include "mounts/carried/enemyfrozen.h"
#include "tests/whole/encounters.h"

// Whatever becomes of it, an enemy stays the one that a builder chose: as large, of the same colour
// and with its key.

namespace {

struct Change {
  const char* name;
  void (*happen)(Enemyparent& enemy, Hero& hero);
};
const Change kChanges[] = {
    {"stomped", [](Enemyparent& enemy, Hero& hero) { enemy.stomped(hero); }},
    {"struck from below", [](Enemyparent& enemy, Hero& hero) { enemy.flipped(hero); }},
    {"frozen", [](Enemyparent& enemy, Hero&) { freeze(enemy); }}};

// Who lies there for ten seconds gets up soon.
void hurry(std::uint64_t newest) {
  constexpr double kSoon = 12;
  constexpr int kAlarms = 8;
  for (Instance* thing : world.all(kind<Physicsparent>))
    if (thing->id() > newest)
      for (int i = 0; i < kAlarms; ++i)
        if (thing->alarm[i] > kSoon) thing->alarm[i] = kSoon;
}

// In whomever, or free; but not those that he has already.
int keys_about() {
  int keys = count<Key_appear>() + count<Key>();
  each<Physicsparent>([&keys](const Physicsparent& thing) { keys += thing.key; });
  return keys;
}

// What its name says of its size and its colour.
std::string variant_of(std::string name) {
  if (name.ends_with("_res")) name.erase(name.size() - 4);
  return std::string(name.find("_red") != name.npos ? "red " : "") +
         (name.ends_with("_b") ? "large" : "");
}

TEST(Enemies, StayWhoTheyAre) {
  constexpr int kFrames = 90;
  int woken = 0;
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (KindId placed : placeable_kinds())
      for (const Change& change : kChanges) {
        if (change.name == std::string("frozen") && style != KAVRA) continue;
        const bool takes_key = placeable(placed)->takes_key;
        if (!takes_key && variant_of(kind_name(placed)).empty()) break;
        Stage stage(style);
        Hero& hero = stage.play(200);
        hero.start_flicker();
        const std::uint64_t newest = world.all(kind<Instance>, true).back()->id();
        place(placed, 300, Stage::kFloor);
        auto* enemy = first<Enemyparent>();
        if (enemy == nullptr) break;
        const std::string name = enemy->kind_name();
        enemy->key = takes_key;
        change.happen(*enemy, hero);
        std::set<std::string> later;
        int keys = 0;
        for (int i = 0; i < kFrames; ++i) {
          hurry(newest);
          stage.run(1);
          keys = std::max(keys, keys_about());
          for (const Instance* one : world.all(kind<Enemyparent>)) later.insert(one->kind_name());
        }
        for (const std::string& one : later)
          EXPECT_EQ(variant_of(one), variant_of(name))
              << name << ", " << change.name << ", becomes " << one;
        EXPECT_EQ(keys, takes_key)
            << "keys of one " << name << ", " << change.name << ", in style " << style;
        auto* last = first<Enemyparent>();
        if (last == nullptr) continue;
        ++woken;
        EXPECT_TRUE(last->key == takes_key || exists<Key_appear>())
            << name << ", " << change.name << ", has lost its key in style " << style;
      }
  EXPECT_GT(woken, 30);
}

}  // namespace
