#pragma once
#include "ui/button_parent.h"
#include "ui/sheet.h"
#include "ui/text_field.h"

// Letters to choose from, for who has nothing to type with. It opens when a pad presses a field, or
// the mouse's right button.
class Letter_board : public Kind<Letter_board, Instance, Sheet> {
 public:
  void create() override;
  void write_for(Text_field& field) { field_ = field; }

  void write(const std::string& letter);
  void take_back();  // the last one
  void turn_page();  // small letters, capitals, signs

 protected:
  void paint(Canvas& canvas) override;

 private:
  void lay_out();
  Ref<Text_field> field_;
  std::size_t page_ = 0;
};

class Letter_card : public Kind<Letter_card, Instance, Button_parent> {
 public:
  enum Does { WRITES, TURNS_PAGE, TAKES_BACK, ENDS };
  void show(Does what, const std::string& label);

 protected:
  void press() override;

 private:
  Does does_ = WRITES;
};
