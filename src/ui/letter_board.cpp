#include "ui/letter_board.h"

#include "core/words/global.h"

namespace {

constexpr double kOverAll = kWindowDepth - 40;
constexpr double kLeft = 30, kTop = 22, kWide = 324, kHigh = 176, kTextTop = 34;
constexpr double kFirstX = 43, kFirstY = 60, kColumn = 30, kRow = 24;
constexpr double kLastRow = 162, kLongX = 74, kLongStep = 90;

constexpr int kRows = 4, kColumns = 10;
constexpr const char* kPages[][kRows * kColumns] = {
    {"1", "2", "3", "4", "5", "6", "7", "8", "9", "0", "q", "w", "e", "r",
     "t", "y", "u", "i", "o", "p", "a", "s", "d", "f", "g", "h", "j", "k",
     "l", "ñ", "z", "x", "c", "v", "b", "n", "m", "-", "_", "."},
    {"1", "2", "3", "4", "5", "6", "7", "8", "9", "0", "Q", "W", "E", "R",
     "T", "Y", "U", "I", "O", "P", "A", "S", "D", "F", "G", "H", "J", "K",
     "L", "Ñ", "Z", "X", "C", "V", "B", "N", "M", "-", "_", "."},
    {"¡", "!", "¿", "?", "\"", "'", "$", "%", "&",  "@", "(", ")", "[", "]",
     "{", "}", "<", ">", "=",  "+", "*", "/", "\\", "|", "^", "~", "`", ",",
     ";", ":", "á", "é", "í",  "ó", "ú", "ü", "ç",  "ª", "º", "·"}};
constexpr const char* kPageNames[] = {"abc", "ABC", "?!"};

}  // namespace

void Letter_board::create() {
  depth = kOverAll;
  lay_out();
}

void Letter_board::lay_out() {
  clear();
  for (int i = 0; i < kRows * kColumns; ++i) {
    auto& card =
        add<Letter_card>(kFirstX + kColumn * (i % kColumns), kFirstY + kRow * (i / kColumns));
    card.show(Letter_card::WRITES, kPages[page_][i]);
    card.comes_first = i == kColumns;  // below the digits
  }
  const std::size_t next = (page_ + 1) % std::size(kPages);
  add<Letter_card>(kFirstX, kLastRow).show(Letter_card::TURNS_PAGE, kPageNames[next]);
  double x = kLongX;
  for (const auto& [does, label] : {std::pair(Letter_card::WRITES, "Espacio"),
                                    {Letter_card::TAKES_BACK, "Borrar"},
                                    {Letter_card::ENDS, "Aceptar"}}) {
    auto& card = add<Letter_card>(x, kLastRow);
    card.show(does, label);
    card.sprite = spr<"spr_bt_ok">;
    x += kLongStep;
  }
}

void Letter_board::turn_page() {
  page_ = (page_ + 1) % std::size(kPages);
  lay_out();
}

void Letter_board::write(const std::string& letter) {
  if (field_) field_->add(letter);
}

void Letter_board::take_back() {
  if (field_) field_->take_back();
}

void Letter_board::paint(Canvas& canvas) {
  canvas.stretched(spr<"spr_expand_bg">, 1, 0, 0, World::kViewWidth, World::kViewHeight);
  canvas.stretched(spr<"spr_question_box">, 0, kLeft, kTop, kWide, kHigh);
  if (field_)
    canvas.text(global.font_ui, World::kViewWidth / 2.0, kTextTop, field_->shown() + '_', kWhite, 1,
                Align::centre);
}

void Letter_card::show(Does what, const std::string& label) {
  does_ = what;
  sprite = spr<"spr_letter_card">;
  counts_each = what != ENDS;
  text = label;
  if (what == ENDS) by_enter = ANYWAY;
  leads_back = what == ENDS;
}

void Letter_card::press() {
  snd<"snd_select_tile">.restart();
  auto& board = *first<Letter_board>();
  if (does_ == WRITES) board.write(text.size() > 2 ? " " : text);
  if (does_ == TURNS_PAGE) board.turn_page();
  if (does_ == TAKES_BACK) board.take_back();
  if (does_ == ENDS) remove(board);
}
