#pragma once
#include "frontend/online/countdown.h"
#include "frontend/online/reply.h"
#include "ui/sheet.h"
#include "ui/text_field.h"

// Windows in which the player says who he is: a guest's name, or an account on the level-sharing
// server.
class Name_window : public Sheet {
 protected:
  void open();
  virtual const char* heading() const = 0;
  void paint(Canvas& canvas) override;
};

class Name_field : public Text_field {
 protected:
  int widest() const override { return 132; }
  std::string shown() const override { return end_of_text(80); }
  Shift text_place() const override { return {20, 2}; }
};

class Iname_close : public Kind<Iname_close, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};

// The button beside a field. Enter presses it, too.
class Name_button : public Control {
 public:
  Name_button() { by_enter = ELSE; }
  bool listens() const override;

 protected:
  virtual bool is_filled_in() const = 0;
  void refuse() override { snd<"snd_wrong">.play(); }
};

// --- As a guest ------------------------------------------------------------------------------

class Iname_control : public Kind<Iname_control, Instance, Name_window> {
 public:
  void create() override;

 protected:
  const char* heading() const override { return "NOMBRE DE USUARIO"; }
  void paint(Canvas& canvas) override;  // says what to do while there is no name
};

class Iname : public Kind<Iname, Instance, Name_field> {
 public:
  void create() override;

 protected:
  std::string question() const override { return "Nombre"; }
};

class Bl2 : public Kind<Bl2, Instance, Name_button> {
 public:
  void create() override;

 protected:
  bool is_filled_in() const override;
  void press() override;
};

// --- With an account -------------------------------------------------------------------------

// Asked by all that leads to the server, before anybody has to log in or to play for it. False: the
// settings name none, and he has been told.
bool knows_server();

class Iname_control2 : public Kind<Iname_control2, Instance, Name_window> {
 public:
  void create() override;

 protected:
  const char* heading() const override { return "INICIAR SESION"; }
  void paint(Canvas& canvas) override;
};

class Lun : public Kind<Lun, Instance, Name_field> {
 public:
  void create() override;
  void alarm0() override;  // takes the focus

 protected:
  std::string question() const override { return "Usuario"; }
};

class Lp : public Kind<Lp, Instance, Name_field> {
 public:
  void create() override;

 protected:
  std::string question() const override { return "Contraseña"; }
  std::string proposal() const override { return {}; }
  int widest() const override { return 1000; }  // it takes no room
  std::string cleaned(const std::string& typed) const override { return typed; }
  std::string shown() const override;  // not what it is
};

class Bl : public Kind<Bl, Instance, Name_button> {
 public:
  void create() override;
  bool listens() const override;
  void step() override;
  void entered() override;
  void alarm0() override;  // the server has had its time
  void alarm1() override;  // sends it
  void answered(const Answer& answer) override;

  std::string mensaje, codigo;  // why it failed; "" it did not

 protected:
  bool is_filled_in() const override;
  void press() override;
  void refuse() override;
  void paint_face(Canvas& canvas) override;

 private:
  void enter(const Json& account);
  void fail(const std::string& message, const std::string& code);
  std::string alias_, password_;  // that are sent; one may type on
  int request_ = 0;
  bool busy_ = false;
  Countdown pause_;
};
