#include <algorithm>
#include <cmath>

#include "art/hero/actions.h"
#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"

// What ends something: the last life, the time, the credits.
namespace art {
namespace {

// How far something has come that falls and bounces twice, 0 to 1.
double bounce(double way) {
  way = std::clamp(way, 0.0, 1.0);
  if (way < 0.5) return way * way * 4;
  if (way < 0.8) return 1 - 0.16 * (1 - std::pow((way - 0.65) / 0.15, 2));
  return 1 - 0.04 * (1 - std::pow((way - 0.9) / 0.1, 2));
}

// The letters drop one after another around him who lost.
Figure game_over(Style, int frame) {
  constexpr int kWide = 300;
  constexpr double kLetter = 34, kStroke = 8, kTop = 8;
  constexpr const char* kWords = "FIN DEL JUEGO";
  Figure f = Figure().runs_on();
  const std::u32string letters = letters_of(kWords);
  double x = (kWide - big_text_width(kWords, kLetter, kStroke)) / 2;
  for (std::size_t i = 0; i < letters.size(); ++i) {
    const double way = bounce((frame - static_cast<double>(i) * 0.7) / 9);
    const double y = kTop - (1 - way) * (kTop + kLetter + 6);
    f.add(big_letter(letters[i], x, y + 2, kLetter, kStroke, kDark));
    f.add(big_letter(letters[i], x, y, kLetter, kStroke, i % 2 ? kRedShell : kOrangeCloth));
    x += big_letter_width(letters[i], kLetter, kStroke) + 1;
  }
  f.ellipse(kStone, kWide / 2.0, 128, 70, 6).bulge(3);
  Figure hero = wanderer(kPelto, kSmall, kDuck.poses[0]);
  return f.add(hero.scale(2, 2, kHeroMiddle, kHeroGround), kWide / 2.0 - kHeroMiddle,
               126 - kHeroGround);
}

// A board on two ropes comes down, bounces and swings out.
Figure time_up(Style, int frame) {
  constexpr double kMiddle = 80, kHangs = 62;
  const double way = bounce(frame / 20.0);
  const double y = -40 + way * (kHangs + 40);
  const double swing =
      frame < 10 ? 0 : 5 * std::exp(-(frame - 10) / 8.0) * std::sin((frame - 10) * 0.7);
  Figure board = felt(kMiddle - 62, y, 124, 34, 5);
  board.add(
      big_text("¡TIEMPO!", kMiddle - big_text_width("¡TIEMPO!", 17, 4) / 2, y + 9, 17, 4, kCoin));
  Figure f = Figure().runs_on();
  for (double x : {-44.0, 44.0}) f.limb(kWood, kMiddle + x, -4, kMiddle + x, y + 2, 1);
  return f.add(board).turn(swing, kMiddle, -30);
}

Drawing walks(const Character& who) {
  return [&who](Style, int frame) {
    return wanderer(who, kSmall, kWalk.poses[static_cast<std::size_t>(frame)]);
  };
}
Entries walker(const char* name, const Character& who) {
  return in_style(KAVRA, name,
                  {.width = kHeroWidth,
                   .height = kHeroHeight,
                   .xorigin = kHeroWidth / 2,
                   .yorigin = 0,
                   .frames = kWalk.frames},
                  walks(who));
}

const Pictures pictures = {
    in_style(KAVRA, "spr_game_over",
             {.width = 300, .height = 140, .xorigin = 150, .yorigin = 70, .frames = 19}, game_over),
    in_style(KAVRA, "spr_timeup", {.width = 160, .height = 104, .xorigin = 80, .frames = 32},
             time_up),
    walker("spr_brask", kBrask),
    walker("spr_quib", kQuib),
    walker("spr_lirra", kLirra),
};

}  // namespace
}  // namespace art
