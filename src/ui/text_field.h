#pragma once
#include <string>

#include "ui/control.h"

// A line that one types into. With a keyboard it takes what is typed while it has the focus. Of the
// fields in a window one always has it: until a press gives it to another, or until Escape or a pad
// leads the pointer away. On a touch screen a press asks with the system's dialog; a pad chooses
// its letters from a board.
class Text_field : public Control {
 public:
  Text_field() { counts_each = true; }  // the buttons ask for different things
  void mouse_press() override;
  void step() override;
  void answered(const Answer& answer) override;
  void removed() override { focus(false); }
  void room_end() override { focus(false); }  // what was typed may be a password

  std::string new_texto;
  bool write = false;  // it has the focus
  void focus(bool on);
  static Text_field* in_focus();  // none: nobody writes
  void fill(const std::string& text);
  void add(const std::string& letter);
  void take_back();  // the last one
  virtual std::string shown() const { return new_texto; }

 protected:
  virtual std::string question() const = 0;  // the dialog's
  virtual std::string proposal() const { return new_texto; }
  virtual int widest() const = 0;  // what is typed beyond that is dropped
  virtual std::string cleaned(const std::string& typed) const;  // what may stand in it
  std::string end_of_text(int width) const;                     // as much of it as fits
  virtual Shift text_place() const { return {7, 2}; }
  void paint_face(Canvas& canvas) override;

 private:
  bool is_due() const;  // nobody writes, and it is its turn
  int request_ = 0;     // the dialog's
};
