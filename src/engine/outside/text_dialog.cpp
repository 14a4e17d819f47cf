/*
 * Asks queued questions one at a time and borrows keys.typed as the line being edited. begin()
 * puts the game's own typed text aside and the proposal in its place; end() swaps them back and
 * delivers the answer. frame() handles keys and clicks once for each frame of the rules, while
 * draw() only paints the present state.
 */
#include "engine/outside/text_dialog.h"

#include <algorithm>
#include <utility>

#include "engine/outside/input.h"
#include "engine/outside/platform.h"

TextDialog text_dialog;

namespace {

// The panel stands in the middle of the view; all else counts from its corner, in view pixels.
constexpr double kWidth = 240, kHeight = 76;
constexpr double kLeft = (World::kViewWidth - kWidth) / 2, kTop = 40;
constexpr double kDensity = 2;  // image pixels for each of these
constexpr double kMargin = 10, kTextInset = 3;
constexpr Box kField{kMargin, 24, kWidth - kMargin - 1, 41};
constexpr Box kAccept{kMargin, 51, 109, 68}, kCancel{130, 51, kWidth - kMargin - 1, 68};
constexpr Colour kPanelColour = rgb(0x2b2d4a), kFieldColour = rgb(0x14152a),
                 kButtonColour = rgb(0x4a4e7c);

bool clicked(const Box& button) {
  // The mouse becomes a box without size, and the button is moved from the panel's corner to its
  // place in the view.
  Box at{mouse.screen_x, mouse.screen_y, mouse.screen_x, mouse.screen_y};
  return mouse.pressed(Mouse::left) && button.moved(kLeft, kTop).touches(at);
}

}  // namespace

void TextDialog::ask(int request, const std::string& question, const std::string& proposal) {
  questions_.push_back({request, question, proposal});
  // Later questions wait until end() reaches them; beginning one now would overwrite the saved
  // text.
  if (questions_.size() == 1) begin();
}

void TextDialog::begin() { games_text_ = std::exchange(keys.typed, questions_.front().proposal); }

void TextDialog::end(bool confirmed) {
  std::string text = std::exchange(keys.typed, games_text_);
  int request = questions_.front().request;
  // The question is removed, and the next one begun, before the answer goes out, so that an asker
  // who asks again at once finds the queue in order.
  questions_.erase(questions_.begin());
  if (open()) begin();
  deliver(request, confirmed, 0, confirmed ? text : "");
}

void TextDialog::frame() {
  if (!open()) return;
  std::erase(keys.typed, '#');  // would break the line
  // At most one question ends in a frame, so one key press cannot answer two.
  if (keys.pressed(Keys::kEnter) || clicked(kAccept))
    end(true);
  else if (keys.pressed(Keys::kEscape) || clicked(kCancel))
    end(false);
  // Reached also in the frame that closes the dialog, so the key or click that ended it is let go
  // as well.
  input.let_go();
}

void TextDialog::draw(Canvas& finished, const Font& font) const {
  if (!open()) return;
  Canvas panel(static_cast<int>(kWidth), static_cast<int>(kHeight), kDensity);
  panel.clear(kPanelColour);
  panel.text(font, kMargin, kMargin - 2, questions_.front().text);

  // A long text shows its end.
  Canvas field(static_cast<int>(kField.width()), static_cast<int>(kField.height()), kDensity);
  field.clear(kFieldColour);
  double width = font.width(keys.typed);
  // In a field 200 wide a text of 100 starts at 3; one of 250 starts at 200 - 6 - 250 = -56 and
  // ends at 194, with the cursor at 195.
  double left = std::min(kTextInset, kField.width() - 2 * kTextInset - width);
  field.text(font, left, kTextInset, keys.typed);
  field.rectangle({left + width + 1, kTextInset, left + width + 1, kField.height() - kTextInset},
                  kWhite);
  panel.image(field, kField.left, kField.top, 1 / kDensity);

  for (auto [button, text] : {std::pair(kAccept, "Aceptar"), std::pair(kCancel, "Cancelar")}) {
    panel.rectangle(button, kButtonColour);
    panel.text(font, button.xcentre(), button.top + kTextInset, text, kWhite, 1, Align::centre);
  }
  // If the finished picture is twice as wide as the view, unit is 2 and the panel, itself of
  // density 2, is drawn at scale 1.
  double unit = finished.width() / World::kViewWidth;
  finished.image(panel, kLeft * unit, kTop * unit, unit / kDensity);
}
