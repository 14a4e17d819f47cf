#pragma once
#include "frontend/online/countdown.h"
#include "frontend/online/online_level.h"
#include "ui/button_parent.h"

// What one can do with a level of the server, from its opened card.

// A button that needs the level's text.
class Text_fetcher : public Button_parent {
 public:
  bool listens() const override;

 protected:
  void show(const char* label);
  void press() override;
  void paint_face(Canvas& canvas) override;

  bool waiting_ = false;
};

class Nm_play : public Kind<Nm_play, Button_parent, Text_fetcher> {
 public:
  void create() override;
  void step() override;
  void alarm0() override;  // the server has had its time
  void answered(const Answer& answer) override;
  bool listens() const override;
  bool busy() const { return waiting_ || pause_.runs(); }

 protected:
  void press() override;

 private:
  void play(const std::string& level);
  void failed();

  int request_ = 0;
  Countdown pause_;
};

class Nm_download : public Kind<Nm_download, Button_parent, Text_fetcher> {
 public:
  void create() override;
  void end(bool kept);

 protected:
  void press() override;
};

// A level on its way into the player's folder. It arrives wherever he is by then.
class Download : public Kind<Download, Instance> {
 public:
  void create() override { persistent = true; }
  void answered(const Answer& answer) override;
  void fetch(const OnlineLevel& level, const Nm_download& button);

 private:
  std::string name_;
  Ref<Nm_download> button_;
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
