#pragma once
#include "frontend/menus/gb_level.h"
#include "ui/question_box.h"

// Publishes the level, once its maker has shown that it can be beaten.
class Bt_pub : public Kind<Bt_pub, Instance, Gb_deed> {
 public:
  void create() override;
  void alarm0() override;  // looks at the name

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

class Alert_message : public Kind<Alert_message, Instance, Question_box> {
 public:
  void ask_to_play();
  void refuse();
};

class Alert_button : public Kind<Alert_button, Instance, Button_parent> {
 protected:
  void press() override;
};

class Alert_close : public Kind<Alert_close, Instance, Closing_answer> {};

// Whether a level may not be called so where everybody sees it.
bool is_rude(std::string name);
