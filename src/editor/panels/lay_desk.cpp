/*
 * Puts the editor's desk together in one pass, making its panels, cards and tools one after
 * another. It keeps none of them: the pieces that need a place or a number here get it right after
 * make().
 */
#include "editor/panel_sizes.h"
#include "editor/panels/card_item.h"
#include "editor/panels/palette.h"
#include "editor/panels/panel_left.h"
#include "editor/panels/sound_mode.h"
#include "editor/panels/tabs.h"
#include "editor/panels/tools.h"

namespace {

constexpr int kCards = 12;
constexpr double kFirstCard = 38, kCardStep = 26;

}  // namespace

void lay_desk() {
  make<Modo_sonidos_control>(0, 0);
  make<Expand_panels>(0, 0);
  make<Expand_panels_left>(0, 0);
  make<Expand_paneles_top>(0, 0);
  make<Parent_layout>(0, 0).stand(Parent_layout::RIGHT, spr<"spr_panel_right">,
                                  World::kViewWidth - kRightPanel, 0);
  make<Panel_left>(0, 0);
  make<Parent_layout>(0, 0).stand(Parent_layout::TOP, spr<"spr_banner">, 0, 0);

  make<Card_block_sounds>(0, 0);
  for (int i = 0; i < kCards; ++i) {
    auto& card = make<Card_item>(0, 0);
    card.value = i;
    // The row is evenly spaced: card 0 stands at 38, card 11 at 38 + 26 * 11 = 324.
    card.stand(Parent_layout::TOP, spr<"spr_card_item">, kFirstCard + kCardStep * i, 0);
  }
  make<Expand>(0, 0);

  make<Menu_editor>(0, 0);
  make<Robot>(0, 0);
  make<Erase>(0, 0);
  make<Dog>(0, 0);
  make<Card_rocket>(0, 0);
}
