/*
 * Picks the sprite, frame and animation speed of blocks and coins from three globals: style
 * (global.apariencia), theme (global.bg_level) and night (global.modo_noche). ground() folds theme
 * and night into one ground, and here() uses it as the column of a table whose row is the style.
 * dress() looks up sprite and frame this way and writes them into the block; the dress_as
 * functions either call it or set the fields themselves. Nothing is remembered here, so a block
 * must be dressed again if the globals change.
 */
#include "items/blocks/theme_looks.h"

#include <array>

#include "core/words/pickers.h"
#include "core/words/styles.h"

namespace {

constexpr double kAnimation = 0.15;

// These values are the column numbers of the tables below, so a new ground or a new order means
// changing each row. GROUNDS comes last because it is the column count.
enum Ground { DAY, NIGHT, CAVE, DARK, SNOW, ICE, GROUNDS };

// Night matters in snow and in the themes that reach the last line. A castle is DARK and a ghost
// house CAVE, whatever modo_noche says.
Ground ground() {
  if (global.bg_level == "snow") return global.modo_noche ? ICE : SNOW;
  if (global.bg_level == "castle") return DARK;
  if (global.bg_level == "ghost" || global.bg_level == "underground") return CAVE;
  return global.modo_noche ? NIGHT : DAY;
}

// By style, then by ground.
using Sprites = std::array<std::array<Sprite, GROUNDS>, 4>;
using Frames = std::array<std::array<int, GROUNDS>, 4>;

// Spreads three pictures over six columns: CAVE and ICE borrow the night picture, SNOW the plain
// one.
template <Name Plain, Name Night, Name Dark>
constexpr std::array<Sprite, GROUNDS> three = {spr<Plain>, spr<Night>, spr<Night>,
                                               spr<Dark>,  spr<Plain>, spr<Night>};
template <Name Only>
constexpr std::array<Sprite, GROUNDS> one = {spr<Only>, spr<Only>, spr<Only>,
                                             spr<Only>, spr<Only>, spr<Only>};

constexpr Sprites kQuestion = {{
    {spr<"spr_ORVO_block">, spr<"spr_ORVO_block_night">, spr<"spr_ORVO_block_night">,
     spr<"spr_ORVO_block_dark">, spr<"spr_ORVO_block_snow">, spr<"spr_ORVO_block_ice">},
    {spr<"spr_TESK_block">, spr<"spr_TESK_block_night">, spr<"spr_TESK_block_night">,
     spr<"spr_TESK_block_dark">, spr<"spr_TESK_block">, spr<"spr_TESK_blocks_ice">},
    one<"spr_qblock">,
    three<"spr_KAVRA_qblock", "spr_KAVRA_qblock_night", "spr_KAVRA_qblock_dark">,
}};
constexpr Sprites kBrick = {{
    one<"spr_ORVO_qblock">,
    three<"spr_TESK_qblock", "spr_TESK_qblock_night", "spr_TESK_qblock_dark">,
    one<"spr_flipblock">,
    three<"spr_KAVRA_block", "spr_KAVRA_block_night", "spr_KAVRA_block_dark">,
}};
// Only the first style has brick frames by ground; the rows left out are filled with zeros, so the
// others show frame 0.
constexpr Frames kBrickFrames = {{{0, 0, 1, 2, 3, 4}}};
constexpr Sprites kEmpty = {{
    one<"spr_ORVO_empty_block">,
    one<"spr_TESK_empty_block">,
    one<"spr_qblock_empty">,
    one<"spr_KAVRA_qblock_empty">,
}};
constexpr Frames kEmptyFrames = {{{0, 1, 1, 2, 3, 4}, {0, 1, 1, 2, 0, 3}, {}, {0, 1, 1, 2, 0, 1}}};
constexpr int kGoldFrame = 5;
constexpr Sprites kNote = {{
    one<"spr_ORVO_noteblock">,
    {spr<"spr_TESK_noteblock">, spr<"spr_TESK_noteblock_night">, spr<"spr_TESK_noteblock_night">,
     spr<"spr_TESK_noteblock_dark">, spr<"spr_TESK_noteblock">, spr<"spr_TESK_noteblock_ice">},
    one<"spr_noteblock">,
    one<"spr_KAVRA_noteblock">,
}};
constexpr Sprites kMusic = {{
    one<"spr_ORVO_musicblock">,
    one<"spr_TESK_musicblock">,
    one<"spr_musicblock">,
    one<"spr_KAVRA_musicblock">,
}};
constexpr Frames kNoteFrames = {{{0, 1, 1, 2, 3, 4}}};

// By style and theme, in the order of Theme::kNames.
constexpr std::array<std::array<int, Theme::kNames.size()>, 4> kRockFrames = {
    {{0, 1, 2, 3, 1, 2, 2, 0, 4}, {0, 1, 2, 0, 1, 0, 0, 0, 3}, {}, {0, 1, 2, 3, 5, 4, 4}}};

// Worth goes between the base name and the ground: "_10" at night gives spr_TESK_coin_10_night,
// while "" gives the plain coin.
template <Name Worth>
constexpr Sprites coins = {{
    three<joined<"spr_ORVO_coin", Worth>(), joined<"spr_ORVO_coin", Worth, "_night">(),
          joined<"spr_ORVO_coin", Worth, "_dark">()>,
    three<joined<"spr_TESK_coin", Worth>(), joined<"spr_TESK_coin", Worth, "_night">(),
          joined<"spr_TESK_coin", Worth, "_dark">()>,
    one<joined<"spr_coin", Worth>()>,
    one<joined<"spr_KAVRA_coin", Worth>()>,
}};

// The style is used as an index as it stands, so it must be from 0 to 3.
Sprite here(const Sprites& sprites) { return sprites[global.apariencia][ground()]; }

void dress(Instance& block, const Sprites& sprites, const Frames& frames, bool animated) {
  block.sprite = here(sprites);
  block.frame = frames[global.apariencia][ground()];
  block.frame_speed = animated ? kAnimation : 0;
}

}  // namespace

// Any worth other than 10, 30 or 50 gets the plain coin's picture.
Sprite coin_sprite(int worth) {
  if (worth == 10) return here(coins<"_10">);
  if (worth == 30) return here(coins<"_30">);
  if (worth == 50) return here(coins<"_50">);
  return here(coins<"">);
}

Sprite ice_coin_sprite() {
  if (global.apariencia != TESK) return in_style<"ice_coin">();
  if (global.bg_level == "snow")
    return global.modo_noche ? spr<"spr_TESK_ice_coin_ice"> : spr<"spr_TESK_ice_coin">;
  return is_sunless() ? spr<"spr_TESK_ice_coin_night"> : spr<"spr_TESK_ice_coin">;
}

Sprite ice_sprite() {
  return by_style(spr<"spr_ORVO_blockice">, spr<"spr_TESK_block_ice">, spr<"spr_block_ice">,
                  spr<"spr_KAVRA_block_ice">);
}

void dress_as_question(Instance& block) { dress(block, kQuestion, {}, true); }
void dress_as_brick(Instance& block) {
  dress(block, kBrick, kBrickFrames, by_style(false, true, false, true));
}
// The ice picture replaces the sprite after dressing, so frame and speed stay those of the brick.
// A TESK brick dressed by dress_as_brick() keeps the night picture on ice.
void dress_as_flipblock(Instance& block) {
  dress_as_brick(block);
  if (global.apariencia == TESK && ground() == ICE) block.sprite = spr<"spr_TESK_qblock_ice">;
}
void dress_as_empty(Instance& block) { dress(block, kEmpty, kEmptyFrames, false); }

void dress_as_noteblock(Instance& block) {
  dress(block, kNote, kNoteFrames, global.apariencia != ORVO);
}
void dress_as_musicblock(Instance& block) {
  dress(block, kMusic, kNoteFrames, global.apariencia != ORVO);
}

void dress_as_rock(Instance& block) {
  const Theme theme = global.bg_level;
  const bool wooden = theme == "ghost" || theme == "airship";
  // Relies on ORVO and TESK being the lowest style numbers.
  const bool icy = ground() == ICE && global.apariencia <= TESK;
  block.sprite =
      by_style(spr<"spr_ORVO_block_rock">, spr<"spr_TESK_block_rock">,
               wooden ? spr<"spr_madera"> : spr<"spr_block_rock">, spr<"spr_KAVRA_block_rock">);
  // icy counts as 1 here: a rock with frame 2 by day in the snow gets frame 3 at night. The empty
  // third row gives frame 0 in each theme; that style shows wood by changing the sprite instead.
  block.frame = kRockFrames[global.apariencia][static_cast<std::size_t>(theme.number())] + icy;
  block.frame_speed = 0;
}

void dress_as_gold(Instance& block) {
  block.sprite = by_style(spr<"spr_ORVO_qblock">, spr<"spr_TESK_qblock_gold">,
                          spr<"spr_flipblock_gold">, spr<"spr_KAVRA_block_gold">);
  // ORVO keeps gold in its brick sheet, just after the brick's frames 0 to 4. Its speed must
  // therefore stay 0, or the block would run through the brick pictures.
  block.frame = by_style(kGoldFrame, 0, 0, 0);
  block.frame_speed = by_style(0.0, kAnimation, kAnimation, kAnimation);
}
