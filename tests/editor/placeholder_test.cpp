#include "core/parents/enemyparent.h"
#include "core/words/contents.h"
#include "editor/desk.h"
#include "engine/sound/heard.h"
#include "items/blocks/block.h"
#include "items/blocks/block_hidden.h"
#include "tests/editor/desk.h"

namespace {

class Placeholders : public Desk {};

TEST_F(Placeholders, AreDraggedFromCellToCell) {
  auto& coin = put<Coin_res>(160, 320);
  auto& other = put<Coin_res>(224, 320);
  drag(168, 328, 200, 300);
  EXPECT_EQ(coin.x, 192);
  EXPECT_EQ(coin.y, 288);
  drag(200, 296, 230, 325);
  EXPECT_EQ(coin.x, 192) << "another coin lies there: it goes back";
  EXPECT_FALSE(other.gone());
  drag(200, 296, 100, 412);
  EXPECT_EQ(coin.x, 192) << "the first ground";
  drag(200, 296, 50, 370);
  EXPECT_EQ(coin.x, 192) << "where the hero starts";
  drag(200, 296, 200, 200);
  EXPECT_EQ(coin.y, 192);
  EXPECT_EQ(editing.cursor, PLACES);
}

TEST_F(Placeholders, HeldStillOpenTheirWindowOnce) {
  put<Coin_res>(160, 320);
  press(168, 328);
  run(25);
  EXPECT_FALSE(exists<Ventana>());
  run(1);
  ASSERT_TRUE(exists<Ventana>());
  point(190, 328);
  run(1);
  EXPECT_FALSE(exists<Ventana>()) << "it closes when the thing moves";
  point(168, 328);
  run(60);
  EXPECT_FALSE(exists<Ventana>());
  let_go();
}

TEST_F(Placeholders, BecomeTheirVariantsAndTheCardsFollow) {
  editing.bar[0] = kind<Coin10_res>;
  editing.bar[1] = kind<Coin30_res>;
  auto& coin = put<Coin10_res>(160, 320);
  const Ref<> the_coin = coin;
  coin.transform = coin.properties().chosen + 2;
  coin.switch_variant();
  run(1);
  EXPECT_EQ(the_coin.even_asleep(), nullptr);
  EXPECT_EQ(count<Coin50_res>(), 1);
  EXPECT_EQ(editing.bar[0], kind<Coin50_res>);
  EXPECT_EQ(editing.bar[1], kind<Coin50_res>);
  EXPECT_EQ(chosen_variant(kind<Coin10_res>), kind<Coin50_res>);
}

TEST_F(Placeholders, OfTailorbirdsGrowAndShrinkWithAllTheyHave) {
  auto& quelo = put<Quelo_res>(160, 320);
  auto& beside = put<Coin_res>(144, 320);
  const Ref<> the_beside = beside;
  auto& below = put<Coin_res>(176, 320);
  quelo.wings = quelo.key = true;
  quelo.toggle_form_or_build();
  run(6);
  EXPECT_EQ(the_beside.even_asleep(), nullptr) << "only what it newly covers";
  EXPECT_FALSE(below.gone());
  auto& big = static_cast<Parent_resource&>(*world.first(kind<Quelo_b_res>));
  EXPECT_TRUE(big.wings && big.key);
  EXPECT_EQ(big.box().left, 144);
  EXPECT_EQ(big.box().top, 304);
  big.toggle_form_or_build();
  auto& again = static_cast<Parent_resource&>(*world.first(kind<Quelo_res>));
  EXPECT_EQ(again.x, 160);
  EXPECT_EQ(again.y, 320);
  EXPECT_TRUE(again.wings && again.key);
}

TEST_F(Placeholders, LetWingsAndMushroomsFallAsTheyWoreThem) {
  const struct {
    Style style;
    KindId placed;
    int wings, mushrooms;
  } kCases[] = {{PELK, kind<Coin_res>, 2, 0},      {PELK, kind<Quelo_b_res>, 1, 1},
                {ORVO, kind<Cap_res>, 2, 0},       {PELK, kind<Egg_red_res>, 2, 1},
                {TESK, kind<Muncher_b_res>, 2, 1}, {TESK, kind<Vrask_b_res>, 1, 0},
                {TESK, kind<Sledgegrun_res>, 1, 0}};
  for (const auto& [style, which, wings, mushrooms] : kCases) {
    global.apariencia = style;
    auto& placed = static_cast<Parent_resource&>(*world.make(which, 240, 288));
    run(1);
    placed.toggle_wings();
    placed.toggle_wings();
    EXPECT_EQ(count<Wings_dead>(), wings) << kind_name(which);
    if (placed.extras() & WITH_MUSHROOM) placed.toggle_form_or_build();
    EXPECT_EQ(world.count(kind<Enemy_dead>), mushrooms) << kind_name(which);
    for (KindId family : kinds<Parent_resource, Wings_dead, Enemy_dead>)
      for (Instance* one : world.all(family)) remove(*one);
  }
}

TEST_F(Placeholders, OfBeetlesHangUnderACeilingUnlessSomethingHoldsThem) {
  auto& large = put<Hubbetbeetle_b_res>(240, 304);
  put<Qblock_res>(240, 288);
  EXPECT_EQ(large.inup, Parent_resource::HANGS);
  auto& beetle = put<Hubbetbeetle_res>(160, 320);
  const auto hangs = [&] {
    run(1);
    return beetle.inup == Parent_resource::HANGS;
  };
  EXPECT_FALSE(hangs());
  put<Qblock_res>(160, 304);
  EXPECT_TRUE(hangs());
  for (auto worn : {&Parent_resource::wings, &Parent_resource::paracaidas}) {
    beetle.*worn = true;
    EXPECT_FALSE(hangs());
    beetle.*worn = false;
  }
  EXPECT_TRUE(hangs());
  put<Qblock_res>(160, 336);
  EXPECT_FALSE(hangs()) << "a gap of one cell";
}

TEST_F(Placeholders, OfPlantsLoseTheirWingsOnlyWhereTheyArePutDown) {
  put<Ground>(224, 304);
  auto& plant = put<Vplant_res>(160, 320);
  plant.wings = true;
  press(168, 330);
  for (double x : {232, 296}) {
    point(x, 330);
    run(2);
  }
  let_go();
  EXPECT_TRUE(plant.wings) << "it only came by there";
  drag(296, 330, 232, 330);
  EXPECT_FALSE(plant.wings);
}

TEST_F(Placeholders, GiveAKeyOrGoIntoBlocks) {
  auto& quelo = put<Quelo_res>(160, 320);
  auto& block = put<Qblock_res>(224, 320);
  const Ref<> the_block = block;
  auto& coin = put<Coin_res>(288, 320);
  for (const Parent_resource* taker : {&quelo, &block}) {
    auto& key = put<Key_res>(160, 256);
    const Ref<> the_key = key;
    drag(168, 264, taker->x + 8, 328);
    EXPECT_EQ(the_key.even_asleep(), nullptr);
  }
  EXPECT_TRUE(quelo.key);
  EXPECT_EQ(block.sprout, KEY);

  auto& key = put<Key_res>(160, 256);
  drag(168, 264, coin.x + 8, 328);
  EXPECT_EQ(key.y, 256) << "a coin takes none";
  drag(168, 328, block.x + 8, 328);
  EXPECT_EQ(block.sprout, BLUE_TAILORBIRD) << "without his key";

  coin.wings = true;
  drag(coin.x + 8, 328, block.x + 8, 328);
  EXPECT_EQ(block.sprout, COIN);
  EXPECT_TRUE(block.wings) << "the content's";
  auto& walker = put<Dulm_res>(320, 320);
  drag(block.x + 8, 328, walker.x + 8, 328);
  EXPECT_EQ(block.sprout, SCISSORS) << "dropped on it, the block takes it in";
  EXPECT_EQ(block.x, 224) << "and goes back";
  put<Ground>(224, 336);
  put<Espectro_res>(288, 320);
  drag(296, 328, block.x + 8, 328);
  EXPECT_EQ(block.sprout, NIGHTSHIRT) << "though the ground there stretches it out";
  block.erase();
  EXPECT_EQ(block.sprout, NO_CONTENT);
  EXPECT_FALSE(block.gone());
  block.erase();
  EXPECT_EQ(the_block.even_asleep(), nullptr);
}

TEST_F(Placeholders, BeginAnewAsTheirSiblings) {
  put<Block_res>(224, 320).sprout = KEY;
  put<Granth_res>(96, 304).direct_t = 3;
  auto change = [](KindId one, int which) {
    auto& placed = static_cast<Parent_resource&>(*world.first(one));
    placed.transform = which;
    placed.switch_variant();
  };
  change(kind<Block_res>, 1);
  change(kind<Block_gold_res>, 0);
  EXPECT_EQ(static_cast<Parent_resource*>(world.first(kind<Block_res>))->sprout, NO_CONTENT);
  change(kind<Granth_res>, 1);
  EXPECT_EQ(static_cast<Parent_resource*>(world.first(kind<Tumbrek_res>))->direct_t, 2);
}

TEST_F(Placeholders, LargerThanABlockGoIntoTheOneUnderThePointer) {
  const std::array blocks = {&put<Qblock_res>(224, 352), &put<Qblock_res>(208, 352),
                             &put<Qblock_res>(192, 352)};
  for (Parent_resource* block : blocks) {
    put<Clown_res>(304, 336);
    drag(304, 346, block->x + 8, 360);
    EXPECT_EQ(block->sprout, GOOSE);
    for (Parent_resource* one : blocks) one->sprout = NO_CONTENT;
  }

  for (double x : {176, 192}) put<Star_res>(x, 304);
  auto& flag = put<Checkpoint_res>(304, 336);
  drag(314, 346, 202, 314);
  EXPECT_EQ(flag.sprout, STAR);
  ASSERT_EQ(count<Star_res>(), 1) << "it takes in one, not all that it lies on";
  EXPECT_EQ(world.first(kind<Star_res>)->x, 176);
}

TEST_F(Placeholders, ThatPointSomewhereTurnWithAClickOnTheirMiddle) {
  const KindId kGates[] = {kind<Onewaygate_top>, kind<Onewaygate_left>, kind<Onewaygate_bottom>,
                           kind<Onewaygate_right>};
  auto& gate = put<Oneway_res>(160, 320);
  click(170, 320);
  EXPECT_EQ(gate.direct_t, 1) << "beside its middle it is only taken hold of";
  for (int i = 0; i < 4; ++i) {
    click(162, 321);
    click(162, 321);  // too early
    run(10);
    EXPECT_EQ(gate.rotacion, 90 * (i + 1));
    gate.build_for_play();
    ASSERT_NE(world.first(kGates[i]), nullptr);
    remove(*world.first(kGates[i]));
  }
}

TEST_F(Placeholders, AnswerEveryClickWithASoundAndEndAsLargeAsTheyWere) {
  constexpr int kPops = 20;
  for (KindId kind : placeable_kinds()) {
    if (is_family(kind, ::kind<Parent_sounds>) || kind == ::kind<Ground>) continue;
    const Ref<Parent_resource> thing = static_cast<Parent_resource&>(*world.make(kind, 160, 256));
    run(2);
    stop_all_sounds();
    click(std::floor(thing->box().xcentre()), std::floor(thing->box().ycentre()));
    EXPECT_FALSE(heard_now().empty()) << kind_name(kind);
    run(kPops);
    EXPECT_EQ(thing->pop.scale, 1) << kind_name(kind);
    for (Instance* placed : world.all(::kind<Parent_resource>)) remove(*placed);
  }
}

TEST_F(Placeholders, DraggedOutOfTheRoomAreGone) {
  for (double to : {-12, -160}) {  // the panel there gives way; far outside the window
    auto& coin = put<Coin_res>(96, 256);
    const Ref<> the_coin = coin;
    press(104, 264);
    point(to, 264);
    run(3);
    EXPECT_FALSE(coin.gone());
    let_go();
    run(2);
    EXPECT_EQ(the_coin.even_asleep(), nullptr) << to;
    EXPECT_EQ(editing.cursor, PLACES);
  }
}

TEST_F(Placeholders, StayInTheLastRowAndColumnWhileTheHandIsThere) {
  const double row = world.room_height - kCell, column = world.room_width - kCell;
  auto& coin = put<Coin_res>(column, row);
  point(column + 1, row + 1);
  run(1);
  Drag hand;
  hand.begin(coin);
  point(column + 15, row + 15);
  run(1);
  hand.follow(coin);
  EXPECT_EQ(coin.x, column);
  EXPECT_EQ(coin.y, row);
}

TEST_F(Placeholders, BecomeWhatTheyStandFor) {
  struct Case {
    KindId placed;
    int content;
    KindId live;
  };
  const Case kCases[] = {
      {kind<Qblock_res>, NO_CONTENT, kind<Block>},
      {kind<Qblock_res>, COIN, kind<Block_multicoin>},
      {kind<Block_res>, NO_CONTENT, kind<Flipblock>},
      {kind<Block_res>, BIG, kind<Block>},
      {kind<Block_hidden_res>, NO_CONTENT, kind<Block_hidden>},
      {kind<Quelo_b_res>, NO_CONTENT, kind<Quelo_b>},
  };
  for (const Case& one : kCases) {
    SCOPED_TRACE(kind_name(one.placed));
    auto& placed = static_cast<Parent_resource&>(*world.make(one.placed, 160, 320));
    placed.sprout = one.content;
    placed.build_for_play();
    Instance* live = world.all(one.live).back();
    EXPECT_EQ(live->kind(), one.live);
    if (live->is_exactly<Block>()) {
      const int inside = one.content == NO_CONTENT ? COIN : one.content;
      EXPECT_EQ(static_cast<Block*>(live)->sprout, inside);
    }
    remove(*live);
    remove(placed);
  }
}

// A file may say so of any of them.
TEST_F(Placeholders, OfTeapotsAndToastersBringNoParachuteIntoPlay) {
  for (KindId one : {kind<Cralk_res>, kind<Cralk_b_res>, kind<Vrask_res>, kind<Vrask_b_res>}) {
    auto& placed = static_cast<Parent_resource&>(*world.make(one, 160, 320));
    placed.paracaidas = true;
    placed.build_for_play();
    EXPECT_FALSE(static_cast<Enemyparent*>(world.all(kind<Enemyparent>).back())->paracaidas);
    remove(placed);
  }
}

TEST_F(Placeholders, EggsAreShoesInTheOldestStylesAndGrowOnlyInPelk) {
  for (Style style : {ORVO, PELK}) {
    global.apariencia = style;
    auto& egg = put<Egg_res>(160, 288);
    egg.wings = egg.paracaidas = true;
    egg.toggle_form_or_build();
    run(2);
    ASSERT_EQ(exists<Egg_red_res>(), style == PELK);
    auto& now = *static_cast<Parent_resource*>(world.first(kind<Parent_resource>));
    EXPECT_TRUE(now.wings && now.paracaidas);
    remove(now);
  }
  auto& beside_start = put<Egg_res>(first<Arrow_lock>()->right() + 1, 368);
  beside_start.toggle_form_or_build();
  EXPECT_FALSE(beside_start.gone()) << "there is no room for a larger one";
  remove(beside_start);

  auto plays = [this](Style style) {
    global.apariencia = style;
    auto& egg = put<Egg_red_res>(160, 288);
    egg.wings = true;
    egg.build_for_play();
    remove(egg);
    return world.count(kind<Egg>);
  };
  EXPECT_EQ(plays(KAVRA), 0);
  EXPECT_EQ(plays(PELK), 1);
}

TEST(Placeables, AreListedInFull) {
  std::vector<const Variants*> all;
  for (KindId placed : placeable_kinds()) {
    SCOPED_TRACE(kind_name(placed));
    const PlaceableRow& row = *placeable(placed);
    std::vector<KindId> others;
    if (row.variants != nullptr) {
      others = row.variants->kinds;
      const bool is_large = row.shrinks.kind != kNoKind;  // it shares the small one's card
      if (!is_large && std::ranges::count(all, row.variants) == 0) all.push_back(row.variants);
    }
    for (const auto& form : {row.grows, row.shrinks})
      if (form.kind != kNoKind) others.push_back(form.kind);
    for (KindId other : others) EXPECT_NE(placeable(other), nullptr) << kind_name(other);
  }
  for (const Variants* one : all)
    EXPECT_TRUE(one->memory == nullptr ||
                std::ranges::count(all, one->memory, &Variants::memory) == 1)
        << kind_name(one->kinds[0]) << " follows the choice of another card";
}

TEST_F(Placeholders, StandWhereTheyStoodAsWhateverIsChosenInTheirWindow) {
  constexpr double kX = 160, kY = 256;
  int chosen = 0;
  for (KindId kind : placeable_kinds()) {
    if (is_family(kind, ::kind<Parent_sounds>) || is_family(kind, ::kind<Ground>)) continue;
    const bool hangs = std::string_view(kind_name(kind)).find("cicle") != std::string_view::npos;
    world.make(kind, kX, kY);
    run(2);
    auto placed = [] { return as<Parent_resource>(world.first(::kind<Parent_resource>)); };
    for (int which = static_cast<int>(placed()->properties().icons.size()); which-- > 0;) {
      if (placed()->properties().chosen == which) continue;
      const double bottom = placed()->box().bottom;
      placed()->transform = which;
      placed()->switch_variant();
      run(2);
      ASSERT_NE(placed(), nullptr) << kind_name(kind);
      EXPECT_EQ(placed()->properties().chosen, which) << kind_name(kind);
      EXPECT_TRUE(hangs || placed()->box().bottom == bottom) << kind_name(kind) << " as " << which;
      ++chosen;
    }
    if (placeable(kind)->shrinks.kind != kNoKind) {
      const Box large = placed()->box();
      placed()->toggle_form_or_build();
      run(2);
      const Box small = placed()->box();
      EXPECT_TRUE(small.left >= large.left && small.right <= large.right &&
                  small.bottom == large.bottom)
          << kind_name(kind) << " shrinks out of its place";
    }
    for (Instance* thing : world.all(::kind<Parent_resource>)) remove(*thing);
  }
  EXPECT_GT(chosen, 60);
}

TEST_F(Placeholders, OnTheGoalsGroundRollAsWellAsFall) {
  const Box ground = world.first(kind<Ground3>)->box();
  auto& bob =
      static_cast<Parent_resource&>(*make_kind<Granth_res>(ground.left, ground.top - 2 * kCell));
  bob.transform = 1;
  bob.switch_variant();
  ASSERT_TRUE(exists<Tumbrek_res>());
  EXPECT_EQ(world.first(kind<Tumbrek_res>)->bottom() + 1, ground.top);
}

TEST_F(Placeholders, ThatRollAndFallAreSentAnotherWayWithAClickOnTheirMiddle) {
  constexpr int kQuick = 10;  // frames; two quicker clicks are one
  struct {
    KindId kind;
    double middle;
    std::vector<int> ways;
  } const cases[] = {{kind<Granth_res>, 16, {1, 2, 3, 1}}, {kind<Tumbrek_res>, 25, {2, 3, 2}}};
  for (const auto& [kind, middle, ways] : cases) {
    auto& thing = static_cast<Parent_resource&>(*world.make(kind, 160, 256));
    run(6);
    for (int way : ways) {
      EXPECT_EQ(thing.direct_t, way) << kind_name(kind);
      click(thing.x + middle, thing.y + middle);
      run(kQuick);
    }
    remove(thing);
  }
}

}  // namespace
