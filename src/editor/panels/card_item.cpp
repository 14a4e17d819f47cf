#include "editor/panels/card_item.h"

#include "core/level/levelmanager.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "editor/icons.h"
#include "editor/panels/palette_pages.h"
#include "editor/placeable.h"
#include "ui/sheet.h"

namespace {

constexpr double kLift = 2;

struct Offer {
  KindId sound;  // or the one of its pair that was chosen last
  int band;
};
const Offer kSounds[] = {
    {kind<Ubsi_snd_res>, 0},         {kind<Risas_snd_res>, 0},  {kind<Serpentina_snd_res>, 0},
    {kind<Auh_snd_res>, 1},          {kind<Bocina_snd_res>, 1}, {kind<Bombilla_snd_res>, 2},
    {kind<Nota_musical_snd_res>, 2}, {kind<Fuegos_snd_res>, 3}, {kind<Golpe_gato_snd_res>, 1},
    {kind<Q48_snd_res>, 4},          {kind<Bonus_snd_res>, 4},  {kind<Boss_snd_res>, 4},
};

bool offers_sounds() { return level() != nullptr && level()->editor_sonidos; }

}  // namespace

KindId Card_item::obj() const {
  const auto place = static_cast<std::size_t>(value);
  if (!offers_sounds()) return editing.bar[place];
  return chosen_variant(kSounds[place].sound);
}

bool Card_item::active() const { return editing.select_resource == obj(); }

// Sounds can be chosen beside an open panel too.
bool Card_item::listens() const {
  if (editing.cursor == ERASES) return false;
  return offers_sounds() ? is_editing() && open_layer() != Layer::window : Desk_button::listens();
}

void Card_item::step() {
  disabled = !offers_sounds() && is_full(obj());
  if (disabled && active()) select(kNoKind);
  Desk_button::step();
}

void Card_item::press() {
  const bool chosen = active();
  if (!chosen && !can_place(obj())) return;
  (chosen ? snd<"snd_item_deselect"> : snd<"snd_select_tile">).restart();
  select(chosen ? kNoKind : obj());
}

// While something lies open it keeps still.
void Card_item::refuse() {
  if (!is_pointer_free()) return;
  refuse_card(editing.cursor == ERASES ? kEraserWorks : kNoMoreOfThem);
}

void Card_item::paint_face(Canvas& canvas) {
  const double left = shown_x(), top = shown_y() - (effect_hover ? kLift : 0);
  const bool sounds = offers_sounds();
  canvas.sprite(sprite, active(), left, top, look());
  draw_icon(canvas, icon_of(obj()), left, top, look());
  canvas.sprite(spr<"spr_cards_bands">,
                sounds ? kSounds[static_cast<std::size_t>(value)].band : category_of(obj()), left,
                top, look());
}
