#pragma once
#include <functional>

#include "ui/question_box.h"

// Leads away from the desk: at once, or when the player has agreed to lose what he has not saved.
void leave_desk(std::function<void()> go);
// The same for the window's cross. False: he is asked. Another press of it ends the game, once he
// has had the time to read, but only his answer drops what he has not saved: it waits for the next
// time.
bool may_close_window();
bool is_closing_asked();

// Asks before the level on the desk gives way to another, or whatever else it is told to ask.
class Alert_load : public Kind<Alert_load, Instance, Question_box> {
 public:
  void create() override;
  void step() override;
  std::function<void()> go;  // when he agrees
  int seen = 0;              // frames
};

class Noti_load_button : public Kind<Noti_load_button, Instance, Button_parent> {
 protected:
  void press() override;
};

class Load_btn_c : public Kind<Load_btn_c, Instance, Closing_answer> {};
