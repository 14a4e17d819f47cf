#pragma once
#include "ui/button_parent.h"
#include "ui/sheet.h"
#include "ui/text_field.h"

// The form in which one says what kind of levels one is looking for.
void show_search_form(Sheet& page);

class Nm_input_text : public Kind<Nm_input_text, Instance, Text_field> {
 public:
  void create() override;
  enum Type { LEVEL, CREATOR, CODE } type = LEVEL;

 protected:
  std::string question() const override;
  int widest() const override { return type == CODE ? 1000 : 132; }
  std::string cleaned(const std::string& typed) const override;
  std::string shown() const override { return end_of_text(118); }
  void paint_face(Canvas& canvas) override;
};

// One of the two arrows around a filter's choice; search_form.cpp has a table of the filters.
class Filter_arrow : public Control {
 public:
  void create() override;
  void step() override;
  bool next = false;  // else the one before

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

class Nm_search_btn : public Kind<Nm_search_btn, Button_parent> {
 public:
  void create() override;

 protected:
  void press() override;
};
