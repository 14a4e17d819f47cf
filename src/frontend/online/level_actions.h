#pragma once
#include "frontend/online/countdown.h"
#include "ui/button_parent.h"

// What one can do with a level of the server, from its opened card.

// A button that needs the level's text.
class Text_fetcher : public Button_parent {
 public:
  bool listens() const override;
  void answered(const Answer& answer) override;

 protected:
  void show(const char* label);
  void press() override;
  void paint_face(Canvas& canvas) override;
  virtual void got(const std::string& text) = 0;
  virtual void failed() = 0;

  bool waiting_ = false;

 private:
  int request_ = 0;
};

class Nm_play : public Kind<Nm_play, Button_parent, Text_fetcher> {
 public:
  void create() override;
  void step() override;
  void alarm0() override;  // the server has had its time
  bool listens() const override;
  bool busy() const { return waiting_ || pause_.runs(); }

 protected:
  void press() override;
  void got(const std::string& text) override;
  void failed() override;

 private:
  Countdown pause_;
};

class Nm_download : public Kind<Nm_download, Button_parent, Text_fetcher> {
 public:
  void create() override;

 protected:
  void got(const std::string& text) override;
  void failed() override;
};

// Pressed twice, it deletes the level from the server.
class Nm_delete : public Kind<Nm_delete, Instance, Control> {
 public:
  void create() override;
  void alarm0() override;
  void answered(const Answer& answer) override;

 protected:
  void press() override;
  Sound hover_sound() const override { return snd<"snd_menu_settings_button_move">; }

 private:
  int request_ = 0;
};

// Marks it as promising, or takes the mark away.
class Nm_star : public Kind<Nm_star, Instance, Control> {
 public:
  void create() override;
  void answered(const Answer& answer) override;

 protected:
  void press() override;
  Sound hover_sound() const override { return snd<"snd_menu_settings_button_move">; }

 private:
  int request_ = 0;
};
