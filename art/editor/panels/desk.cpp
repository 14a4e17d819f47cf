#include "art/picture.h"
#include "art/ui/cloth.h"
#include "editor/panel_sizes.h"

// The three panels around the level, the tabs that slide them away and the cards of the bar.
namespace art {
namespace {

constexpr int kWidth = 384, kHeight = 216;

// The felt runs on beyond the view's border, so that only its inner edge is seen.
Figure top(Style, int) { return felt(-6, -8, kWidth + 12, 41, 3).runs_on(); }
Figure left(Style, int) { return felt(-8, 20, 60.5, kHeight, 5).runs_on(); }
Figure right(Style, int) { return felt(1.5, 20, 44, kHeight, 5).runs_on(); }

Figure card(Style, int chosen) { return patch(1, 1, 20, 26.6, chosen ? kGlow : kLinen); }

// What kind of thing is on a card: land, items, enemies, gadgets; music.
Figure band(Style, int category) {
  const Material* kInks[] = {&kLeaf, &kCoin, &kRedShell, &kPipe, &kVioletCloth};
  return Figure().box(*kInks[category], 3.4, 25.8, 15.2, 1.6, 0.8).bare().tone(0.55);
}

// Loops at the panels' edges, with an arrow that shows where they go.
Drawing tab(double turn) {
  return [turn](Style, int) {
    Figure f = Figure().runs_on();
    f.box(kFelt, -4, 1, 10.4, 22, 4).bulge(1.6);
    f.path(kThread, {{4.2, 8.6}, {1.8, 12}, {4.2, 15.4}}, 0.9).bare().tone(0.7);
    if (turn != 0) f.turn(turn, 4, 12);
    return turn == 270 ? f.move(8, -8) : f;
  };
}

const Pictures pictures = {
    in_style(KAVRA, "spr_banner", {.width = kWidth, .height = int(kTopPanel)}, top),
    in_style(KAVRA, "spr_panel_left", {.width = int(kLeftPanel), .height = kHeight}, left),
    in_style(KAVRA, "spr_panel_right", {.width = int(kRightPanel), .height = kHeight}, right),
    in_style(KAVRA, "spr_card_item", {.width = 22, .height = 29, .yorigin = -2, .frames = 2}, card),
    in_style(KAVRA, "spr_cards_bands", {.width = 22, .height = 34, .frames = 5}, band),
    in_style(KAVRA, "spr_expand_panels", {.width = 8, .height = 24, .xorigin = 5}, tab(180)),
    in_style(KAVRA, "spr_expand_panels_left", {.width = 8, .height = 24, .xorigin = 2}, tab(0)),
    in_style(KAVRA, "spr_expand_panels_top", {.width = 24, .height = 8, .yorigin = 2}, tab(270)),
};

}  // namespace
}  // namespace art
