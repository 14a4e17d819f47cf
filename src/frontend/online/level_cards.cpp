/*
 * Shows the server's levels in two forms: as cards in the browser's list, and as a sheet that
 * unfolds when one of them is pressed. Both draw their top part through paint_head; a list card
 * moves with the Scrollbar, while the opened one stands still, grows to its full height and then
 * adds date and boxes. Pressing a card makes the sheet, whose create places it and hides the
 * browser's parts, and then calls show, which copies the level and adds the buttons. Removing the
 * sheet brings the browser's parts back.
 */
#include "frontend/online/level_cards.h"

#include <cmath>
#include <cstdio>

#include "core/words/online.h"
#include "core/words/texts.h"
#include "engine/outside/input.h"
#include "engine/outside/platform.h"
#include "frontend/icon_names.h"
#include "frontend/online/browser.h"
#include "frontend/online/browser_tools.h"
#include "frontend/online/level_actions.h"

namespace {

using menu_icon::CardIcon;
using enum menu_icon::CardIcon;

constexpr double kListTop = 52;                   // there the tabs end
constexpr double kGrows = 0.005, kWidest = 1.02;  // of its width

// Of what stands on a card, from its left upper corner.
constexpr double kSignX = 6, kSignY = 4, kImageY = 17;
// Marks may run up to 310 in the list, but stop at 294 on the opened card: its left edge is at 34,
// so the first mark stands at 34 + 294 - 16 = 312, clear of the cross at 332.
constexpr double kTextX = 62, kNameY = 3, kLikesY = 18, kTagY = 33, kRight = 310,
                 kBesideClose = 294;
constexpr double kIconGap = 17, kTriesX = 130, kMarkStep = 16;
constexpr int kNameWidth = 206, kTagWidth = 120, kAuthorWidth = 106, kCountWidth = 46;

// The opened card's left edge is 192 - 158 = 34. Its buttons and boxes below are placed in the
// view, not from the card's corner, so whoever moves the card must move them as well.
constexpr double kCardX = 192, kCardTop = 64, kHalf = 158;
// From 116 to 150 by 4 a step: eight steps reach 148, and the ninth is cut to 150.
constexpr double kSmall = 116, kLarge = 150, kUnfolds = 4;
constexpr int kPhase = 240;  // frames
constexpr double kCloseX = 332, kCloseY = 67, kDeedsY = 188;
constexpr double kReportX = 37, kDeleteX = 86, kPromoteX = 110, kDownloadX = 181, kPlayX = 266;

constexpr double kDateY = 52, kCaptionY = 65;
constexpr Box kRecordBox{40, 141, 132, 184}, kWinsBox{135, 141, 226, 184},
    kCodeBox{229, 141, 346, 184};
constexpr Colour kPale = rgb(0x9c7266);

constexpr Colour kInk = Button_parent::kInkRed;

void icon(Canvas& canvas, CardIcon which, double x, double y) {
  canvas.sprite(spr<"spr_nm_icons">, which, x, y);
}

void tally(Canvas& canvas, CardIcon which, double x, double y, const std::string& number) {
  icon(canvas, which, x, y);
  canvas.text(global.font_ui, x + kIconGap, y, fitted(number, kCountWidth), kInk);
}

// What both kinds of cards begin with; `likes` picks which opinion is told. The marks end at
// `right`.
void paint_head(Canvas& canvas, const OnlineLevel& level, double x, double y, double right,
                bool likes) {
  const Font& font = global.font_ui;
  canvas.sprite(spr<"spr_carteles_small">, level.apariencia, x + kSignX, y + kSignY);
  canvas.sprite(spr<"spr_nm_card_image">, 0, x + kSignX, y + kImageY);
  canvas.text(font, x + kTextX, y + kNameY, fitted(level.name, kNameWidth), kInk);

  // Marks go leftwards, and one that isn't shown takes no room: with `right` at 310 the first
  // stands at 294, a second at 278.
  double mark = x + right;
  for (const auto& [shown, which] :
       {std::pair(level.completed, CLEARED), {level.featured, PROMISING}})
    if (shown) icon(canvas, which, mark -= kMarkStep, y + kNameY);

  // In level.liked a 0 picks LIKED and a 1 picks DISLIKED; another value leaves the plain icons.
  // Zero is thus an opinion, not the lack of one.
  if (likes)
    tally(canvas, level.liked == 0 ? LIKED : LIKE, x + kTextX, y + kLikesY, level.likes);
  else
    tally(canvas, level.liked == 1 ? DISLIKED : DISLIKE, x + kTextX, y + kLikesY, level.dislikes);
  tally(canvas, TRIES, x + kTriesX, y + kLikesY, level.intentos);

  icon(canvas, TAG, x + kTextX, y + kTagY);
  canvas.text(font, x + kTextX + kIconGap, y + kTagY, fitted(level.tag(), kTagWidth), kInk);
  canvas.text(font, x + kRight, y + kTagY, fitted(level.author, kAuthorWidth), kInk, 1,
              Align::right);
}

}  // namespace

// --- In the list -----------------------------------------------------------------------------

void Nm_card::create() { sprite = spr<"spr_nm_card">; }

void Nm_card::step() {
  Control::step();
  // About four steps lead from 1 to 1.02, and as many back; the clamp holds it at both ends.
  wide_ = std::clamp(wide_ + (effect_hover ? kGrows : -kGrows), 1.0, kWidest);
}

Pinned::Shift Nm_card::shift() const {
  // With a travel of 200 and scroll_perc at 0.5 the card stands 100 higher. The Scrollbar must
  // exist, as the lookup isn't checked.
  return {0, -first<Scrollbar>()->travel() * global.scroll_perc};
}

bool Nm_card::in_sight() const {
  // Goes by the card's middle, so one that is out of sight here may still be partly painted.
  const double middle = shown_y() + sprite->height() / 2.0;
  return middle > kListTop && middle < World::kViewHeight;
}

bool Nm_card::listens() const {
  // A card scrolled halfway under the tabs would otherwise take presses made on them.
  return mouse.screen_y > kListTop && browser()->listens() && Control::listens();
}

void Nm_card::press() {
  snd<"snd_aceptar">.play();
  make<Nm_card_expand>(0, 0).show(level);
}

void Nm_card::paint_face(Canvas& canvas) {
  // Skips just what lies wholly outside, taking kRow for the height; a card cut by an edge is
  // still painted.
  if (shown_y() > World::kViewHeight || shown_y() + Scrollbar::kRow < kListTop) return;
  Look face = look();
  face.xscale = wide_;
  canvas.sprite(sprite, 0, shown_x(), shown_y(), face);
  // shown_x is the card's middle, but paint_head counts from the left. What stands on the card
  // doesn't widen with it.
  paint_head(canvas, level, shown_x() - kHalf, shown_y(), kRight, true);
}

// --- Opened ----------------------------------------------------------------------------------

void Nm_card_expand::create() {
  depth = kWindowDepth;
  height_ = kSmall;
  // likes() counts its phases from here, so a card opens on the likes.
  opened_ = world.clock();
  sprite = spr<"spr_nm_detail">;
  place_at(kCardX - kHalf, kCardTop);
  browser()->show_parts(false);  // the list or the form would look out above it
}

void Nm_card_expand::removed() {
  Sheet::removed();
  // The browser may be gone before the sheet is.
  if (browser() != nullptr) browser()->show_parts(true);
}

// Call it once, right after making the sheet: a second call would add the buttons again.
void Nm_card_expand::show(const OnlineLevel& of) {
  level = of;
  add<Nm_card_close>(kCloseX, kCloseY);
  add<Nm_copy>(kCodeBox.xcentre() - 7, kCodeBox.top + 24);
  add<Nm_report>(kReportX, kDeedsY);
  add<Nm_download>(kDownloadX, kDeedsY);
  add<Nm_play>(kPlayX, kDeedsY);
  // Login sets my3 and my7 from the account's admin and mod flags. Either lets him delete and star
  // a level; an author may delete his own.
  const bool keeper = online.my3 == 1 || online.my7 == 1;
  if (keeper || online.my1 == level.author) add<Nm_delete>(kDeleteX, kDeedsY);
  if (keeper) add<Nm_star>(kPromoteX, kDeedsY).frame = level.featured;
}

// Frames 0 to 239 tell the likes, 240 to 479 the dislikes, and so on in turn. The box of victories
// changes with it, from counts to percentage.
bool Nm_card_expand::likes() const { return (world.clock() - opened_) / kPhase % 2 == 0; }

bool Nm_card_expand::on_code() const {
  return in_reach(this) && mouse.screen_x > kCodeBox.left && mouse.screen_x < kCodeBox.right &&
         mouse.screen_y > kCodeBox.top && mouse.screen_y < kCodeBox.bottom;
}

void Nm_card_expand::step() {
  height_ = std::min(height_ + kUnfolds, kLarge);
  if (!mouse.pressed(Mouse::left) || !on_code()) return;
  set_clipboard(level._id);
  snd<"snd_select_tile">.play();
}

void Nm_card_expand::paint(Canvas& canvas) {
  canvas.stretched(spr<"spr_expand_bg">, 0, 0, 0, World::kViewWidth, World::kViewHeight);
  canvas.stretched(sprite, 0, x_pos, y_pos, sprite->width(), height_);
  paint_head(canvas, level, x_pos, y_pos, kBesideClose, likes());
  // At first the card ends at 64 + 116 = 180, above the boxes' lower edge at 184, so they wait
  // until it is unfolded.
  if (height_ < kLarge) return;
  canvas.text(global.font_ui, x_pos + kTextX, y_pos + kDateY, level.date, kInk);
  paint_boxes(canvas);
}

void Nm_card_expand::paint_boxes(Canvas& canvas) const {
  const Font& font = global.font_ui;
  auto box = [&](const Box& area, const char* caption, double alpha = 1) {
    canvas.text(font, area.xcentre(), y_pos + kCaptionY, caption, kPale, 1, Align::centre);
    canvas.stretched(spr<"spr_nm_box">, 0, area.left, area.top, area.width(), area.height(),
                     {.alpha = alpha});
  };
  auto line = [&](const Box& area, double y, const std::string& text) {
    // Leaves 4 free on either side: the record's box is 92 wide, so its text gets 84.
    canvas.text(font, area.xcentre(), area.top + y,
                fitted(text, static_cast<int>(area.width()) - 8), kInk, 1, Align::centre);
  };
  box(kRecordBox, "Record");
  if (level.record_name.empty()) {
    line(kRecordBox, 16, "Sin Record");
  } else {
    line(kRecordBox, 7, level.record());
    line(kRecordBox, 23, level.record_name);
  }

  box(kWinsBox, "Victorias");
  if (likes()) {
    // The counts are doubles, and to_string would give them six decimals; rounded first, 12.0
    // becomes "12".
    auto whole = [](double number) { return std::to_string(std::llround(number)); };
    tally(canvas, DEATHS, kWinsBox.left + 18, kWinsBox.top + 6, whole(level.muertes));
    canvas.line(kWinsBox.left + 8, kWinsBox.ycentre(), kWinsBox.right - 8, kWinsBox.ycentre(),
                kPale);
    tally(canvas, WINS, kWinsBox.left + 18, kWinsBox.top + 25, whole(level.victorias));
  } else {
    char percent[16];
    // A whole number goes without decimals: 50 gives "50%", 33.333 gives "33.33%".
    const double part = level.porcentaje();
    std::snprintf(percent, sizeof percent, part == std::floor(part) ? "%.0f%%" : "%.2f%%", part);
    line(kWinsBox, 16, percent);
  }

  box(kCodeBox, "ID del nivel", on_code() ? 0.4 : 1);
  line(kCodeBox, 8, level._id);
}

void Nm_card_close::create() { be_cross(); }

// The cross relies on the Nm_play that show adds beside it; without one this lookup would fail.
// While that is busy, the sheet can't be closed from here.
bool Nm_card_close::listens() const { return !first<Nm_play>()->busy() && Control::listens(); }

void Nm_card_close::press() {
  snd<"snd_item_deselect">.play();
  remove(*sheet);
}

void Nm_copy::create() {
  sprite = spr<"spr_nm_icons">;
  frame = COPY;
}

void Nm_report::create() {
  sprite = spr<"spr_nm_report">;
  text = "Reportar";
  // Nothing in this class lifts it again.
  disabled = true;
}
