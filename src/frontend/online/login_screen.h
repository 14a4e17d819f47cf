#pragma once
#include "ui/control.h"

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
