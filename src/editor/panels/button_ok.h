#pragma once
#include "ui/button_parent.h"

// Closes the panel on which it lies.
class Button_ok : public Kind<Button_ok, Button_parent> {
 public:
  void create() override;

 protected:
  void press() override;
};
