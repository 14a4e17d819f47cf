#pragma once
#include "ui/button_parent.h"
#include "ui/sheet.h"
#include "ui/text_field.h"

// Gives the level on the desk a name and up to two tags, and saves it as a new file.
class Window_alert : public Kind<Window_alert, Instance, Sheet> {
 public:
  void create() override;
  void removed() override;

 protected:
  void paint(Canvas& canvas) override;
};

class Input : public Kind<Input, Instance, Text_field> {
 public:
  void create() override;

 protected:
  std::string question() const override { return "Nombre del nivel"; }
  int widest() const override;
  std::string cleaned(const std::string& typed) const override;
  Shift text_place() const override { return {10, 5}; }
};

class Button_notification_aceptar
    : public Kind<Button_notification_aceptar, Instance, Button_parent> {
 public:
  void create() override;
  bool listens() const override;

 protected:
  void press() override;
};

class Button_notification_cancelar : public Kind<Button_notification_cancelar, Instance, Control> {
 public:
  void create() override;
  bool listens() const override;

 protected:
  void press() override;
};
