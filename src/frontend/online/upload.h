#pragma once
#include "ui/button_parent.h"
#include "ui/sheet.h"

// Sends the chosen level of the library to the server, once its maker has shown that it can be
// cleared. What breaks off can be sent again: at once, or another day from the library.
class Upload : public Kind<Upload, Instance, Sheet> {
 public:
  void create() override;
  void alarm0() override;  // sends it
  void alarm1() override;  // the server has had its time
  void answered(const Answer& answer) override;

  void send_again();
  std::string text2;  // the published level's code

 protected:
  void paint(Canvas& canvas) override;

 private:
  void end(const std::string& message);
  void fail();

  std::string message_;  // how it ended; "" it is on its way
  bool can_be_sent_ = false;
  int request_ = 0;
};

// Leads out once a level has gone to the server, or has not; or sends it again.
class Continue_btn : public Kind<Continue_btn, Button_parent> {
 public:
  void create() override;
  void alarm0() override;
  bool sends_again = false;

 protected:
  void press() override;
};

// The window that tells how publishing goes on.
void paint_upload(Canvas& canvas, const std::string& text, bool busy);
