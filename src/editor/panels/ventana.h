#pragma once
#include "editor/panels/thing_window.h"
#include "editor/parent_resource.h"

// Opens over a placed thing that is held still: its variants, and what it may have beside itself.
class Ventana : public Kind<Ventana, Instance, Thing_window> {
 public:
  void show(Parent_resource& placed);

 protected:
  void lay_out() override;

 private:
  Ref<Parent_resource> id_object_;
  Parent_resource::Properties shown_;
};

// Makes another variant of it.
class Window_button : public Kind<Window_button, Instance, Thing_button> {
 public:
  Ref<Parent_resource> id_object;
  int index_object = 0;  // its icon
  int transform = 0;     // the variant's number

 protected:
  void press() override;
  void paint_sign(Canvas& canvas, double left, double top) override;
};

// Gives it dough, wings or a parachute, or takes them away.
class Button_wings : public Kind<Button_wings, Instance, Thing_button> {
 public:
  Ref<Parent_resource> id_object;
  int extra = 0;  // one of Extras

 protected:
  void press() override;
  void paint_sign(Canvas& canvas, double left, double top) override;
};
