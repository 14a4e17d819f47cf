/*
 * Runs enemies through long stretches of play and checks what they make, draw and do. The first
 * test gathers pictures and new things through Watch, across all styles, and judges the pictures
 * only at the end, when every style has added to the same sets. The other two place one enemy at a
 * time in Orvo, and measure how near it comes to a hero who stands still and what it does at the
 * end of an island. Enemies may vanish during any frame, so they are looked up again or held by a
 * Ref.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <cctype>
#include <map>
#include <set>

#include "core/parents/enemyparent.h"
#include "editor/placeable.h"
#include "engine/picture/cels.h"
#include "engine/picture/finer.h"
#include "tests/whole/encounters.h"

// Each enemy is watched for a while, stomped, watched again and killed. So it shows all that was
// drawn for it; and whoever throws, breathes or lays something goes on with it.

namespace {

constexpr int kWatched = 260, kLater = 560;  // frames
constexpr int kRises = 330, kFalls = 20;
constexpr double kAway = 80;

using Names = std::set<std::string, std::less<>>;

// They come once, some at a time.
constexpr auto kDebris = families<Smoke, Spinthump, Shard>;

// With an end or a beginning.
const Names kOnce = {"Angrysun_movement", "Drovi_abandon", "Egg_hatch", "Enemy_dead", "Score"};

// Keeps one enemy under watch across several calls of go_on(). The sets belong to the test and are
// shared by all watches, so they must outlive them.
class Watch : public Stage {
 public:
  // Play has to begin before the enemy is placed; the initializer of x_ sees to that, and also
  // keeps the spot where the hero is held.
  Watch(Style style, KindId placed, Names& seen, Names& backwards)
      : Stage(style), x_(play(200).x), seen_(seen), backwards_(backwards) {
    ::place(placed, x_ + kAway, kFloor);
  }
  // What has come meanwhile, and how much of it.
  std::map<std::string, int> go_on(int frames) {
    constexpr int kEvery = 6;
    std::map<std::string, int> things;
    Canvas canvas(1, 1);
    canvas.witness = [this](Sprite sprite, double, double, double, const Look&) {
      seen_.insert(sprite.name());
    };
    // Ends early when there is no Pelto any more, so callers check for one before they go on.
    for (int i = 0; i < frames && exists<Pelto>(); ++i) {
      // Renewed before each frame, so that touches do not end the watch and pushes do not carry
      // him off.
      hero().invincible = 100;
      hero().x = x_;
      run(1);
      // Every sixth frame is drawn: a picture that stays for six frames in a row is sure to be
      // seen, a shorter one may be missed.
      if (i % kEvery == 0) world.draw(canvas);
      // Ids grow, so whatever is above the last highest one is new. The old value is kept while
      // newest_ rises, or only some of several things made in one frame would count.
      const std::uint64_t last = newest_;
      for (const Instance* thing : world.all(kind<Instance>)) {
        newest_ = std::max(newest_, thing->id());
        // In the very first frame there is nothing to compare with, so all that is there counts as
        // known. Later calls keep newest_ and lose nothing.
        if (thing->id() <= last || last == 0) continue;
        note_way_of(*thing);
        if (!is_of_any(*thing, kDebris)) ++things[thing->kind_name()];
      }
    }
    return things;
  }

 private:
  // Guesses the sender by age and place: any older enemy within 24 sideways and 32 up or down. A
  // thing flying left at -2 beside an enemy with direct 1 is noted as backwards; a direct of 0
  // counts as looking left.
  void note_way_of(const Instance& sent) {
    constexpr double kAside = 24, kAbove = 32;
    if (sent.hspeed == 0 || sent.is<Enemyparent>() || is_of_any(sent, kDebris)) return;
    for (Instance* sender : world.all(kind<Enemyparent>))
      if (sender->id() < sent.id() && std::abs(sender->x - sent.x) <= kAside &&
          std::abs(sender->y - sent.y) <= kAbove &&
          (sent.hspeed > 0) != (as<Enemyparent>(sender)->direct > 0))
        backwards_.insert(sender->kind_name() + std::string(" sends out ") + sent.kind_name());
  }

  double x_;
  Names& seen_;
  Names& backwards_;  // who sends out what to the side to which he does not look
  std::uint64_t newest_ = 0;
};

// What its pictures are called by.
std::string picture_word(KindId placed) {
  // "Quelo_red_res" becomes "quelo_red"; a name without "_res" is kept whole.
  std::string word = kind_name(placed);
  word = word.substr(0, word.find("_res"));
  for (char& letter : word) letter = static_cast<char>(std::tolower(letter));
  return word;
}

// Seen by night, in snow, with wings, in poison or under another name; and by whoever does more
// than to stomp them.
constexpr std::string_view kElsewhere[] = {"_wings", "_night",  "_night_b", "_snow",
                                           "_fly",   "_poison", "_res",     kFinerTwin};
// Whole words parted by single spaces, since is_of_one() looks for them with a space on either
// side.
constexpr std::string_view kRarely =
    "brunter brunter_jump cralk_b_bits cralk_b_drawing_in cralk_drawing_in dulm_float egg "
    "egg_bits egg_red espectro espectro_ghost espectro_ghost_hidden espectro_glow "
    "espectro_sink espectro_stretch gillig_fire granth_h mechaquelo_pieces "
    "mechaquelo_wakeup pyrrot_deads pyrrot_hold_deads pyrrot_ready_deads quelo_b_wakeup "
    "quelo_deads quelo_red_b_wakeup quelo_red_deads quelo_red_wakeup quelo_sq quelo_sq_b "
    "quelo_sq_red quelo_wakeup sledgegrun_jump soplon_fog spike_ball_b spike_ball_part "
    "spiny_dead spiny_empty_deads vplant_fire_up vplant_up_shoot zorbgiga_red";

bool is_of_one(const std::string& picture, const Names& enemies) {
  // The added spaces keep a name from matching inside a longer one: "spiny" is not excused because
  // "spiny_dead" is in the list.
  if (std::ranges::any_of(kElsewhere, [&](auto end) { return picture.ends_with(end); }) ||
      (' ' + std::string(kRarely) + ' ').find(' ' + picture + ' ') != std::string::npos)
    return false;
  // The underscore is needed: "spike" owns "spike_ball" but not a picture called "spikes".
  return std::ranges::any_of(enemies, [&picture](const std::string& word) {
    return picture == word || picture.starts_with(word + '_');
  });
}

TEST(Enemies, GoOnWithTheirHabitsAndShowAllTheirPictures) {
  Names seen, backwards, enemies;
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (KindId placed : placeable_kinds()) {
      // Orvo comes first and fills `enemies`; the other styles then visit only those already
      // known, which saves them a stage for every block and coin.
      if (style != ORVO && !enemies.contains(picture_word(placed))) continue;
      Watch watch(style, placed, seen, backwards);
      if (!exists<Enemyparent>()) continue;
      enemies.insert(picture_word(placed));
      std::map<std::string, int> before = watch.go_on(kWatched);
      // These need not come again, so they are dropped before the two watches are compared.
      std::erase_if(before, [](const auto& thing) { return kOnce.contains(thing.first); });
      if (!before.empty()) {
        // The second watch is more than twice as long, so a slow habit has time to come round.
        // Only kinds are compared, not how often they came.
        const std::map<std::string, int> later = watch.go_on(kLater);
        for (const auto& [thing, times] : before)
          EXPECT_TRUE(later.contains(thing)) << kind_name(placed) << " makes no more " << thing;
      }
      if (!exists<Pelto>()) continue;
      if (auto* enemy = first<Enemyparent>()) enemy->stomped(watch.hero());
      watch.go_on(kFalls);
      // What was stomped may still be lying there, or have become something to hold; then it gets
      // 330 frames more to rise and show those pictures.
      if (exists<Enemyparent>() || exists<Holdparent>()) watch.go_on(kRises);
      if (!exists<Pelto>()) continue;
      if (auto* enemy = first<Enemyparent>()) enemy->die(watch.hero());
      watch.go_on(kFalls);
    }
  EXPECT_THAT(backwards, testing::IsEmpty());
  Names missed;
  // Checked once after all styles, because a picture may be shown by another enemy than the one it
  // is named after.
  for (Sprite picture : all_pictures())
    if (picture.picture().drawn && !seen.contains(picture.name()) &&
        is_of_one(word_of(picture.name()), enemies))
      missed.insert(picture.name());
  EXPECT_THAT(missed, testing::IsEmpty());
}

// Whoever walks up to him, charges or leaps gets to him, and does not turn back before that.
TEST(Enemies, ReachWhoStandsStill) {
  constexpr int kFrames = 500;
  constexpr double kX = 200, kFar = 100, kClose = 60, kThere = 8;
  int come = 0;
  for (KindId kind : placeable_kinds()) {
    Stage stage(ORVO);
    global.powerup = BIG;
    stage.play(kX);
    ::place(kind, kX + kFar, Stage::kFloor);
    if (!exists<Enemyparent>()) continue;
    // A Ref and not a pointer, because the enemy may be gone after any frame.
    const Ref<Enemyparent> enemy(*first<Enemyparent>());
    double nearest = kFar;
    for (int i = 0; i < kFrames && enemy && nearest > kThere; ++i) {
      stage.run(1);
      if (enemy) nearest = std::min(nearest, std::abs(enemy->x - kX));
      // He began BIG, so another form tells of a hit. Zero also ends the loop.
      if (!exists<Pelto>() || global.powerup != BIG) nearest = 0;  // it has hurt him
    }
    come += nearest <= kThere;
    // Only stopping between 8 and 60 away is wrong: a nearest of 30 fails, while one that stays at
    // 100 or walks off passes.
    EXPECT_TRUE(nearest <= kThere || nearest >= kClose) << kind_name(kind) << " stops before him";
  }
  // Without this the test would also pass if none of them moved.
  EXPECT_GT(come, 20);
}

// Who walks along an island soon comes to its end. In Orvo more of them walk than elsewhere.
TEST(Enemies, TurnAtLedgesOrWalkOverThem) {
  constexpr int kFrames = 300, kStroll = 10, kCells = 6;
  constexpr double kX = 240, kTop = 240, kAhead = 24, kToe = 8, kDrop = 12;
  Names turn, walk_over;
  std::vector<KindId> all = placeable_kinds();
  // These cannot be placed by a builder, so they are added by hand and made directly below.
  for (KindId out_of_shell : kinds<Beachquelo, Beachquelo_b, Beachquelo_red, Beachquelo_red_b>)
    all.push_back(out_of_shell);
  for (KindId kind : all) {
    Stage stage(ORVO);
    stage.play(0);
    stage.wall(kX, kTop, kCells, 1);
    if (placeable(kind) != nullptr)
      ::place(kind, kX + kAhead, kTop);
    else
      world.make(kind, kX + kAhead, kTop - kCell);
    Ref<Enemyparent> enemy;  // the lowest of a tower
    // Only the lowest one touches the island, so it alone can show what happens at the ledge.
    for (Instance* one : world.all(::kind<Enemyparent>))
      if (!enemy || one->bottom() > enemy->bottom()) enemy = *as<Enemyparent>(one);
    int steps = 0;
    bool at_edge = false, fell = false;
    for (int i = 0; i < kFrames && enemy && !fell; ++i) {
      const double before = enemy->x;
      stage.run(1);
      if (!enemy) break;
      // Counts only frames in which it moved while its bottom was within 2 of the island's top, so
      // leaps and falls are no steps.
      steps += enemy->x != before && std::abs(enemy->bottom() - kTop) < 2;
      // It starts 24 from the left end and must come within 8 of it, or it has not been put to the
      // choice.
      at_edge |= enemy->left() < kX + kToe;
      fell = enemy->top() > kTop + kDrop;
    }
    if (enemy && steps > kStroll && at_edge) (fell ? walk_over : turn).insert(enemy->kind_name());
  }
  // Both lists are exact and use the names of the enemies themselves, not of what was placed. A
  // new walker must be added to one of them.
  EXPECT_EQ(turn, (Names{"Beachquelo_red", "Cactorre", "Cralk", "Cralk_b", "Crawlum", "Mechaquelo",
                         "Ossel", "Pibbet2", "Quelo_red", "Quelo_red_b"}));
  EXPECT_EQ(walk_over, (Names{"Beachquelo", "Beachquelo_b", "Beachquelo_red_b", "Brunter",
                              "Digwen_chase", "Hubbetbeetle", "Hubbetbeetle_b", "Pibbet", "Pyrrot",
                              "Pyrrot_ready", "Quelo", "Quelo_b", "Spike", "Spiny", "Tumbrek"}));
}

}  // namespace
