/*
 * Offers things to place as a ring of cards, one page at a time. The button makes the sheet, the
 * sheet makes a ring for the current page, and the ring makes a card for each thing on it; turning
 * a page throws the ring away and builds another. The page number lives in the editor manager, so
 * it outlasts the sheet. Cards and arrows reach the sheet through palette(), which needs one to
 * exist. A chosen card sees that its thing is on the bar, selects it and closes the sheet.
 */
#include "editor/panels/palette.h"

#include <algorithm>
#include <string>

#include "core/level/levelmanager.h"
#include "core/words/editing.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "editor/icon_names.h"
#include "editor/icons.h"
#include "editor/placeable.h"
#include "engine/outside/input.h"

namespace {

constexpr double kButtonLeft = 351, kButtonTop = 1;
constexpr double kCloseLeft = 350, kCloseTop = 19;
constexpr double kBefore = 51, kNext = 304, kArrows = 111;
constexpr double kRingX = 192, kRingY = 125, kMiddleX = 181, kMiddleY = 107;

// Where the icons lie, from above clockwise.
struct Spot {
  double x, y;
};
constexpr Spot kEight[] = {{181, 58},  {217, 72},  {231, 108}, {217, 142},
                           {181, 156}, {145, 142}, {131, 108}, {145, 72}};
constexpr Spot kSeven[] = {{181, 58},  {218, 74},  {233, 111}, {205, 150},
                           {156, 150}, {129, 111}, {144, 74}};
constexpr Spot kTen[] = {{181, 53},  {209, 63},  {229, 91},  {229, 123}, {209, 151},
                         {181, 161}, {153, 151}, {133, 123}, {133, 91},  {153, 63}};
// Any number but 7 and 8 gets the ring of ten, so a page's places have to be 7, 8 or 10, and a
// card's place must be below that.
const Spot* spots(int places) { return places == 7 ? kSeven : places == 8 ? kEight : kTen; }

// A wedge of the ring: also what the pointer has to be on.
Sprite wedge(int places, int place) {
  // The ring of eight has no number in its name, and places count from 1 there: (8, 0) gives
  // spr_circle_mask_1, (10, 9) gives spr_circle_mask10_10.
  const std::string ring = places == 8 ? "" : std::to_string(places);
  return sprite_named("spr_circle_mask" + ring + "_" + std::to_string(place + 1));
}

constexpr Sound kTones[] = {snd<"snd_circle_1">, snd<"snd_circle_2">, snd<"snd_circle_3">,
                            snd<"snd_circle_4">, snd<"snd_circle_5">, snd<"snd_circle_6">,
                            snd<"snd_circle_7">, snd<"snd_circle_8">};

Panel_expand& palette() { return *first<Panel_expand>(); }

}  // namespace

void Expand::create() { stand(TOP, spr<"spr_expand">, kButtonLeft, kButtonTop); }

bool Expand::listens() const { return editing.cursor == PLACES && Desk_button::listens(); }

void Expand::step() {
  Desk_button::step();
  disabled = level() != nullptr && level()->editor_sonidos;  // the bar has them all
}

void Expand::refuse() {
  // Only the eraser gets an answer; with any other cursor the press passes in silence.
  if (editing.cursor == ERASES && is_pointer_free()) refuse_card(kEraserWorks);
}

void Expand::press() {
  snd<"snd_open_palette">.play();
  make<Panel_expand>(0, 0);
}

// --- The palette -----------------------------------------------------------------------------

void Panel_expand::create() {
  depth = kWindowDepth;
  place_at(0, 0);
  pointer()->hide_side_panels();
  add<Button_close>(kCloseLeft, kCloseTop);
  add<Next_before>(kBefore, kArrows).way = -1;
  add<Next_before>(kNext, kArrows);
  open_ring(true);
}

void Panel_expand::open_ring(bool grows) {
  remove_all<Panel_circle>();
  auto& ring = add<Panel_circle>(kRingX, kRingY);
  // Only the first ring grows; after a turned page the new one stands open at once, so leafing
  // isn't held up.
  if (!grows) ring.open_at_once();
}

void Panel_expand::step() {
  // A positive wheel leads back. A larger value skips pages, and the clamp stops at the ends: from
  // page 12, a wheel of -3 gives 15, held to 13.
  const int to = std::clamp(value() - mouse.wheel, 0, kPages - 1);
  if (to != value()) turn(to - value());
}

int Panel_expand::value() const { return editor()->panel_circle; }

// The caller keeps value() + by between 0 and kPages - 1. The category is read before the number
// changes, to tell a new chapter from a mere new page: going from page 1 to 2, blocks give way to
// things to take, and the chapter sound plays.
void Panel_expand::turn(int by) {
  const Category before = palette_page(value()).category;
  editor()->panel_circle += by;
  const bool chapter = palette_page(value()).category != before;
  (chapter  ? snd<"snd_palette_page2">
   : by > 0 ? snd<"snd_page_enemies">
            : snd<"snd_page_enemies2">)
      .restart();
  open_ring(false);
}

void Panel_expand::removed() {
  Sheet::removed();
  if (Cursor* cursor = pointer()) cursor->show_side_panels();
}

void Panel_expand::paint(Canvas& canvas) {
  constexpr double kNumberX = 12, kNumberY = 35;  // below the header
  constexpr double kNewsY = 26;                   // over the ring
  const Page& page = palette_page(value());
  canvas.stretched(spr<"spr_expand_bg">, 0, 0, 0, World::kViewWidth, World::kViewHeight);
  canvas.sprite(spr<"spr_expand_header">, page.category, 0, 0);
  canvas.text(global.font_ui, kNumberX, kNumberY,
              std::to_string(value() + 1) + " / " + std::to_string(kPages));
  // One real thing on the page is enough to drop the notice.
  if (std::ranges::all_of(page.things, [](const Offered& thing) { return thing.kind == kNoKind; }))
    canvas.text(global.font_ui, kRingX, kNewsY, "Pronto llegarán más", kWhite, 1, Align::centre);
}

void Panel_circle::lay_out() {
  const Page& page = palette_page(palette().value());
  for (int i = 0; const Offered& thing : page.things) {
    auto& card = add<Card_circle>(kRingX, kRingY);
    card.show(i++, thing);
  }
}

void Panel_circle::paint(Canvas& canvas) {
  sprite = spr<"spr_panel_circle">;
  frame = palette_page(palette().value()).category;
  Popup::paint(canvas);
  // The bare wedges and the middle icon wait until the ring stands open.
  if (!stands_open()) return;
  constexpr double kBare = 0.35;
  const Page& page = palette_page(palette().value());
  // Places without a thing are drawn faint to complete the ring: four things on a page of seven
  // leave wedges 4, 5 and 6.
  for (int place = static_cast<int>(page.things.size()); place < page.places; ++place)
    canvas.sprite(wedge(page.places, place), 0, kRingX, kRingY, {.alpha = kBare});
  draw_icon(canvas, palette().image_selected, kMiddleX, kMiddleY);
}

// --- Its cards -------------------------------------------------------------------------------

void Card_circle::show(int place, const Offered& thing) {
  value_ = place;
  // obj_ holds the variant, not the kind that the page lists, so the icon, the limit and the bar
  // all go by the variant.
  obj_ = chosen_variant(thing.kind);
  icon_ = obj_ == kNoKind ? icon::UNKNOWN : icon_of(obj_);
  disabled = obj_ == kNoKind || is_full(obj_);
  comes_first = obj_ != kNoKind && obj_ == editing.select_resource;
  sprite = wedge(palette_page(palette().value()).places, place);
  // Gives the middle an icon before a card is hovered; step() replaces it from then on.
  if (place == 0) palette().image_selected = icon_;
}

Sound Card_circle::hover_sound() const {
  // Silences the tone of the card before, so that sweeping around the ring doesn't pile them up.
  // There are eight tones: places 8 and 9 of a ring of ten share the last.
  for (const Sound& tone : kTones) tone.stop();
  return kTones[std::min<std::size_t>(static_cast<std::size_t>(value_), std::size(kTones) - 1)];
}

void Card_circle::step() {
  Control::step();
  if (effect_hover) palette().image_selected = icon_;
}

Box Card_circle::face() const {
  constexpr double kIcon = 22;
  const Spot& spot = spots(palette_page(palette().value()).places)[value_];
  // The spots are measured on the screen but this box lies in the level, so the view's corner is
  // added; paint() uses the same spot without it.
  const Box view = world.view();
  return Box{0, 0, kIcon, kIcon}.moved(view.left + spot.x, view.top + spot.y);
}

void Card_circle::refuse() { refuse_card(is_full(obj_) ? kNoMoreOfThem : "Esto llegará pronto"); }

void Card_circle::press() {
  // can_place() gives its own refusal, so nothing more is said here and the palette stays open.
  if (!can_place(obj_)) return;
  if (std::ranges::count(editing.bar, obj_) > 0) {
    toast(kToastDone, "Ya está en la barra de arriba");
  } else {
    // The front entry drops out and the rest move up: a, b, c becomes b, c, a and then b, c, new.
    // The bar keeps its length, which must not be zero.
    std::ranges::rotate(editing.bar, editing.bar.begin() + 1);
    editing.bar.back() = obj_;
  }
  select(obj_);
  snd<"snd_select_tile">.restart();
  remove(palette());
}

void Card_circle::paint(Canvas& canvas) {
  constexpr Colour kBands[] = {rgb(0xc8ecb0), rgb(0xffe9a0), rgb(0xffc4b0), rgb(0xb4e4ff)};
  const Page& page = palette_page(palette().value());
  Look cloth = look();
  // One colour per Category, in the order of the enum; a new category needs its colour here.
  if (effect_hover) cloth.colour = kBands[page.category];
  canvas.sprite(sprite, effect_hover, shown_x(), shown_y(), cloth);
  const Spot& spot = spots(page.places)[value_];
  draw_icon(canvas, icon_, spot.x, spot.y, look());
}

// --- Its buttons -----------------------------------------------------------------------------

void Next_before::create() {
  sprite = spr<"spr_next_before">;
  counts_each = true;
}

// On the first page the arrow back takes no press, on the last the arrow onward; paint() leaves it
// out by the same test. This is what lets turn() do without a clamp.
bool Next_before::takes_presses() const {
  const int to = palette().value() + way;
  return to >= 0 && to < kPages;
}

void Next_before::press() { palette().turn(way); }

void Next_before::paint(Canvas& canvas) {
  frame = way > 0;
  const int to = palette().value() + way;
  if (to >= 0 && to < kPages) Control::paint(canvas);
}

void Button_close::create() {
  be_cross();
  by_enter = ELSE;
}

void Button_close::press() {
  snd<"snd_close_palette2">.play();
  remove(palette());
}
