#include "core/words/sound_pickers.h"
#include "hero/pelto.h"
#include "hero/poses.h"
#include "tests/hero/field.h"
#include "tests/hero/run_meter.h"

namespace {

TEST_F(Field, SkidsWithAFullRunMeter) {
  for (Style style : {ORVO, TESK, PELK}) {
    for (int meter : {3, 7}) {
      start(style);
      set_run_meter(meter);
      hero().hspeed = 3;
      hold(global.izquierda);
      run(3);
      bool skids = meter > 5;
      EXPECT_EQ(hero().sprite == peltoskid(), skids) << style;
      EXPECT_EQ(sound_skid().playing(), skids && style != ORVO) << style;
      run(60);
      EXPECT_FALSE(first<Pelto>()->skidnow);
      EXPECT_FALSE(sound_skid().playing());
    }
  }
}

TEST_F(Field, ShowsWhatHeDoes) {
  for (Style style : {ORVO, TESK, PELK}) {
    start(style, BIG);
    EXPECT_EQ(hero().sprite, peltoidle());
    hold(global.derecha);
    run(2);
    EXPECT_EQ(hero().sprite, peltowalk());
    hold(global.saltar);
    run(2);
    EXPECT_EQ(hero().sprite, peltojump());
    release(global.saltar);
    run(20);
    EXPECT_EQ(hero().sprite, peltodrop());
    run(60);
    release(global.derecha);
    hold(global.abajo);
    run(2);
    EXPECT_EQ(hero().sprite, peltoduck()) << style;
  }
}

TEST_F(Field, KeepsHisPictureWhereHisFormTakesNoPose) {
  for (Theme theme : {Theme("ground"), Theme("underwater")}) {
    start(TESK, BIG, theme);
    const Sprite before = hero().sprite;
    global.powerup = CAPE;  // not of this style
    for (int key : {global.derecha, global.saltar, global.abajo}) {
      hold(key);
      run(3);
      EXPECT_EQ(hero().sprite, before) << theme.name();
    }
  }
}

TEST_F(Field, ThrowsInThreeMovements) {
  start(TESK, HAMMER);
  hero().firing = 9;
  std::string frames;
  for (int i = 0; i < 9; ++i) {
    run(1);
    frames += hero().sprite == peltoshoot() ? std::to_string(int(hero().frame)) : "-";
  }
  EXPECT_EQ(frames, "00011000-");
}

TEST_F(Field, ThrowsNotAgainAfterACrouch) {
  for (auto [style, form] : {std::pair(TESK, HAMMER), std::pair(KAVRA, PENGUIN)}) {
    start(style, form);
    tap(global.lanzar_agarrar);
    run(2);
    ASSERT_GT(hero().firing, 0);
    hold(global.abajo);
    run(30);
    release(global.abajo);
    for (int i = 0; i < 20; ++i) {
      run(1);
      EXPECT_FALSE(hero().sprite == peltoshoot()) << style;
    }
  }
}

TEST_F(Field, ChoosesPicturesByStyleCharacterAndForm) {
  struct {
    Sprite (*pose)();
    Style style;
    int character, form;
    const char* name;  // "" none
  } cases[] = {
      {peltoidle, TESK, BRASK, FROG, "spr_TESK_pelto_frog_idle"},
      {peltoidle, TESK, QUIB, FROG, "spr_TESK_quib_frog_idle"},
      {peltowalk, PELK, LIRRA, CAPE, "spr_lirra_big_walk"},
      {pelto_cap_fly, PELK, LIRRA, CAPE, "spr_lirra_cap_fly"},
      {peltoclimb, PELK, QUIB, BALLOON, "spr_quib_balloon"},
      {pelto_ossel, PELK, QUIB, BALLOON, ""},
      {peltoidle, ORVO, QUIB, COSTUME, "spr_ORVO_kest_idle"},
      {peltoduck, ORVO, QUIB, COSTUME, "spr_ORVO_kest_shield"},
      {peltodead, ORVO, QUIB, COSTUME, "spr_ORVO_quib_dead"},
      {peltogoal, ORVO, BRASK, BIG, "spr_ORVO_brask_big_climb"},
      {peltorun, ORVO, PELTO, BIG, ""},
      {peltoidle, ORVO, PELTO, CAPE, ""},
      {peltohold, ORVO, PELTO, CAPE, "spr_ORVO_kest_hold"},
      {peltoskid, TESK, PELTO, FROG, ""},
      {peltojumpstar, PELK, PELTO, LEAF, "spr_TESK_pelto_leaf_jumpstar"},
      {peltodead, KAVRA, LIRRA, ACORN, "spr_KAVRA_pelto_arcon_dead1"},
      {peltowalk, KAVRA, PELTO, BIG, ""},
      {peltoidle, PELK, 4, BIG, ""},
  };
  for (const auto& c : cases) {
    global.apariencia = c.style;
    global.jugador = c.character;
    global.powerup = c.form;
    Sprite sprite = c.pose();
    EXPECT_STREQ(sprite ? sprite.name() : "", c.name);
  }
}

}  // namespace
