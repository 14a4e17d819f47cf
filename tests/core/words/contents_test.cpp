#include "core/words/contents.h"

#include <gtest/gtest.h>

#include "core/words/kinds.h"
#include "core/words/styles.h"

namespace {

// What the code makes and shows in the four styles.
struct Row {
  int code;
  std::array<Sprite, 4> image;
};

class Contents : public testing::Test {
 protected:
  void SetUp() override { global = Global(); }
};

TEST_F(Contents, PicturesFollowTheStyle) {
  const Row rows[] = {
      {BIG, styled<"mushroom">},
      {HEN,
       {spr<"spr_ORVO_hen_mushroom">, spr<"spr_TESK_mushroom">, spr<"spr_pballon">,
        spr<"spr_KAVRA_superacorn">}},
      {CAPE, {spr<"spr_ORVO_megamushroom">, spr<"spr_cap">, spr<"spr_cap">, spr<"spr_cap">}},
      {BLUE_TAILORBIRD, styled<"quelo">},
      {NO_CONTENT, {}},
      {12345, {}},
  };
  for (const Row& row : rows)
    for (int style = ORVO; style <= KAVRA; ++style) {
      global.apariencia = static_cast<Style>(style);
      EXPECT_EQ(constant_get_sprite(row.code), row.image[style]) << row.code << " in " << style;
    }
}

TEST_F(Contents, WhatIsMadeFollowsTheStyle) {
  const std::pair<int, std::array<KindId, 4>> rows[] = {
      {HEN, {kind<Hen_mushroom>, kind<Frogsuit>, kind<Pballon>, kind<Superarcon>}},
      {PENGUIN, {kind<Hen_mushroom>, kind<Hammersuit>, kind<Pballon>, kind<Penguin_suit>}},
      {CAPE, {kind<Megamushroom>, kind<Cap>, kind<Cap>, kind<Propellershroom>}},
      {SUPERBALL, {kind<Superflower>, kind<Fireflower>, kind<Fireflower>, kind<Fireflower>}},
      {ONEUP, {kind<Oneup>, kind<Oneup>, kind<Oneup>, kind<Oneup>}},
      {STRETCHED_NIGHTSHIRT, {kNoKind, kNoKind, kNoKind, kNoKind}},
      {12345, {kNoKind, kNoKind, kNoKind, kNoKind}},
  };
  for (const auto& [code, made] : rows)
    for (int style = ORVO; style <= KAVRA; ++style) {
      global.apariencia = static_cast<Style>(style);
      EXPECT_EQ(constant_get_kind(code), made[style]) << code << " in " << style;
    }
}

TEST_F(Contents, NightPoisonsTheExtraLifeOnTheGroundOnly) {
  global.modo_noche = true;
  EXPECT_EQ(constant_get_sprite(ONEUP), spr<"spr_rotten_b">);
  global.bg_level = "sky";
  EXPECT_EQ(constant_get_sprite(ONEUP), spr<"spr_1up">);
}

// Whatever a content shows on its way out is read back as something that gives the same form.
TEST_F(Contents, EveryFormIsReadFromItsPicture) {
  const std::pair<Style, std::vector<int>> forms[] = {
      {ORVO, {BIG, FIRE, SUPERBALL, GIANT, HEN, COSTUME}},
      {TESK, {BIG, FIRE, LEAF, FROG, HAMMER}},
      {PELK, {BIG, FIRE, CAPE, BALLOON}},
      {KAVRA, {BIG, FIRE, PROPELLER, ACORN, PENGUIN}},
  };
  for (const auto& [style, codes] : forms) {
    global.apariencia = style;
    for (int code : codes) EXPECT_EQ(sprite_get_constant(constant_get_sprite(code)), code);
  }
}

TEST_F(Contents, PlaceholdersThatStillShowAnotherStyleAreUnderstood) {
  global.apariencia = PELK;
  EXPECT_EQ(sprite_get_constant_res(spr<"spr_ORVO_superflower_res">), FIRE);
  EXPECT_EQ(sprite_get_constant_res(spr<"spr_TESK_leaf_res">), CAPE);
  EXPECT_EQ(sprite_get_constant_res(spr<"spr_TESK_hammersuit_res">), -1);
  EXPECT_EQ(sprite_get_constant_res(spr<"spr_dulm_res">), SCISSORS);
  EXPECT_EQ(sprite_get_constant_res(Sprite()), -1);
}

TEST_F(Contents, TheStartFormFollowsTheStyle) {
  const int third[] = {GIANT, LEAF, CAPE, PROPELLER};
  for (int style = ORVO; style <= KAVRA; ++style) {
    global.apariencia = static_cast<Style>(style);
    EXPECT_EQ(editor_powerup_value(3), third[style]);
  }
  EXPECT_EQ(editor_powerup_value(8), -1);
}

}  // namespace
