#pragma once
#include <string>

#include "ui/button_parent.h"
#include "ui/sheet.h"

// A box in the middle of the darkened view that says something and wants an answer.
class Question_box : public Sheet {
 public:
  void create() override;
  std::string text;  // '#' starts a new line

 protected:
  // Buttons side by side, so many of so many.
  template <class T>
  T& answer(const char* label, int place = 0, int places = 1) {
    T& button = add<T>(left_of(place, places), kButtonTop);
    button.sprite = spr<"spr_bt_ok">;
    button.text = label;
    return button;
  }
  template <class Yes, class No>
  void offer_yes_and_no() {
    answer<Yes>("Sí", 0, 2);
    answer<No>("No", 1, 2);
  }
  void paint(Canvas& canvas) override;

 private:
  static constexpr double kButtonTop = 136;
  static double left_of(int place, int places);
};

// An answer that only closes the box: one press too many agrees to nothing.
class Closing_answer : public Button_parent {
 public:
  Closing_answer() {
    leads_back = true;
    by_enter = ELSE;
  }

 protected:
  void press() override;
};
