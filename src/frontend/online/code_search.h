#pragma once
#include "frontend/online/search_form.h"

// Finds one level by its code: four groups of four letters or digits.

class Nm_search_id_btn : public Kind<Nm_search_id_btn, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};

// The window for it; the code itself is typed into a Nm_input_text.
class Id_input : public Kind<Id_input, Instance, Sheet> {
 public:
  void create() override;
  void alarm0() override;  // gives the field the focus
  void step() override;
  std::string mensaje;  // why there is no such level; "" nobody asked

  Nm_input_text& field() const { return *field_; }
  bool is_whole() const;

 protected:
  void paint(Canvas& canvas) override;

 private:
  Ref<Nm_input_text> field_;
};

// A code's beginning as it is written: capitals and digits in groups of four.
std::string written_code(const std::string& typed);

class Id_button : public Kind<Id_button, Instance, Control> {
 public:
  void create() override;
  bool listens() const override;
  void alarm0() override;  // sends the code
  void alarm1() override;  // the server has had its time
  void answered(const Answer& answer) override;

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;

 private:
  void fail(const std::string& message, const std::string& code);
  std::string code_;  // that was asked for; one may type on
  int request_ = 0;
  bool busy_ = false;
};

class Btn_close_search : public Kind<Btn_close_search, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};
