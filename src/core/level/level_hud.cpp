#include <string>

#include "core/level/levelmanager.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"

namespace {

struct Spot {  // in the view
  double x, y;
};
struct Layout {
  Spot coin, coins;  // where no lives are counted
  Spot head, lives;
  Spot score, clock, timer;
};
constexpr Layout kClassic = {{15, 11},  {32, 11},  {11, 6},  {36, 11},
                             {257, 11}, {337, 11}, {346, 11}};
constexpr Layout kModern = {{7, 6}, {29, 9}, {7, 6}, {29, 9}, {258, 9}, {337, 9}, {349, 9}};
constexpr Spot kExtraLives = {68, 8}, kSecondCoin = {15, 25}, kSecondCoins = {36, 25};
constexpr Spot kCondition = {58, 6}, kPinkCoins = {250, 24};
constexpr double kMeterBelow = 15;  // the coin

// Numbers lie on a label, so that one reads them before a patterned ceiling, too; Kavra's before
// dark glass. The colours are those of art/ui/number_plates.h.
struct Label {
  Colour edge, cloth;
};
constexpr Label kLabels[] = {{rgb(0x501068), rgb(0xffffff)},   // Orvo
                             {rgb(0x1c2450), rgb(0xf8ecc8)},   // Tesk
                             {rgb(0xd8983c), rgb(0x501c44)}};  // Pelk
constexpr double kCross = 9;  // px from the coin: it lies on the label, too
constexpr Colour kGlass = rgb(0x081848);
constexpr double kGlassDark = 0.35;  // its opacity
constexpr double kLivesCross = 5;    // px before the lives: in Kavra it lies on the glass, too

// On which a number stands out.
void draw_glass(Canvas& canvas, const Box& inside) {
  auto pane = [&](double left, double right, double lower) {
    const Box part{left, inside.top - 1 + lower, right, inside.bottom + 1 - lower};
    canvas.rectangle(part, kGlass, kGlassDark);
  };
  pane(inside.left, inside.right, 0);
  for (double end : {1, 2}) {  // round
    pane(inside.left - end, inside.left - end, end);
    pane(inside.right + end, inside.right + end, end);
  }
}
void draw_label(Canvas& canvas, const Box& inside) {
  const auto& [edge, cloth] = kLabels[global.apariencia];
  canvas.rectangle(inside.grown(1), edge);
  canvas.rectangle(inside, cloth);
}

}  // namespace

void Levelmanager::draw(Canvas& canvas) {
  if (editor) return;
  const Box view = world.view();
  auto picture = [&](Sprite sprite, int frame, Spot at) {
    canvas.sprite(sprite, frame, view.left + at.x, view.top + at.y);
  };
  const bool modern = global.apariencia == KAVRA;
  const Layout& layout = modern ? kModern : kClassic;
  const Font& digits =
      *by_style(&global.wdigits_ORVO, &global.wdigits_TESK, &global.wdigits, &global.wdigits_KAVRA);
  // What stands before it, from `from` on, has the same label.
  auto number = [&](const Font& font, long value, int places, Spot at, double from) {
    const double left = view.left + at.x, top = view.top + at.y;
    const Box inside{view.left + from, top, left + font.width("0") * places - 1,
                     top + font.line_height() - 1};
    modern ? draw_glass(canvas, inside) : draw_label(canvas, inside);
    canvas.text(font, left, top, string_add_zeros(value, places));
  };
  Spot coin = layout.coin, coins = layout.coins;
  if (global.lives > 0 && !world.in(rm_editor)) {
    number(digits, global.lives, 3, layout.lives, layout.lives.x - (modern ? kLivesCross : 0));
    picture(spr<"spr_player_lives">, global.jugador, layout.head);
    picture(spr<"spr_cont_lives">, global.liveleves, kExtraLives);
    coin = kSecondCoin;
    coins = kSecondCoins;
  }
  number(digits, global.coins, 2, coins, coin.x + kCross);
  picture(spr<"spr_coinhud">, global.apariencia, coin);
  if (global.apariencia == TESK) picture(spr<"spr_pmeter">, pmeter, {coin.x, coin.y + kMeterBelow});
  if (global.condiciones) picture(spr<"spr_cond_hud">, global.condiciones_count, kCondition);

  number(modern ? global.wdigits_KAVRA_points : digits, global.score, 9, layout.score,
         layout.score.x);
  number(digits, global.timer, 3, layout.timer, layout.clock.x);
  picture(spr<"spr_timehud">, global.apariencia, layout.clock);

  s_pink_coins = pink_coins_sprite();
  if (global.pink_coins_total != 0 && pink_coins_draw)
    picture(s_pink_coins, global.pink_coins, kPinkCoins);
}
