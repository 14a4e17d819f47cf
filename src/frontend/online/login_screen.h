#pragma once
#include "ui/button_parent.h"
#include "ui/sheet.h"
#include "ui/text_field.h"

// After the opening scene: who plays? In the intro's room.
class Login_control : public Kind<Login_control, Instance> {
 public:
  void create() override;
  void draw(Canvas& canvas) override;
};

class Btn_iniciar : public Kind<Btn_iniciar, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};

// As a guest, under a name of his own.
class Btn_invitado : public Kind<Btn_invitado, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};

class Btn_social : public Kind<Btn_social, Instance, Control> {
 public:
  void create() override;
  std::string address;

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

// --- The window that asks for a guest's name -------------------------------------------------

class Iname_control : public Kind<Iname_control, Instance, Sheet> {
 public:
  void create() override;

 protected:
  void paint(Canvas& canvas) override;
};

class Iname : public Kind<Iname, Instance, Text_field> {
 public:
  void create() override;

 protected:
  std::string question() const override { return "Nombre"; }
  int widest() const override { return 132; }
  std::string shown() const override;
  Shift text_place() const override { return {20, 2}; }
};

class Bl2 : public Kind<Bl2, Instance, Control> {
 public:
  void create() override;
  void step() override;
  bool listens() const override;

 protected:
  void press() override;
  void refuse() override { snd<"snd_wrong">.play(); }
};

class Iname_close : public Kind<Iname_close, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};
