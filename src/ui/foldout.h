#pragma once
#include "ui/control.h"
#include "ui/sheet.h"

// A panel whose picture unfolds over its frames. Once it stands open its controls are laid out, and
// the cross in its corner works; closing folds it up again.
class Foldout : public Sheet {
 public:
  Foldout() { layer = Layer::panel; }
  void create() override;
  void begin_step() override;  // gone once it is folded up
  void animation_end() override;

  void close_panel();
  virtual Sound close_sound() const { return snd<"snd_panel_close">; }
  bool stands_open() const { return state_ == open; }
  bool closing() const override { return state_ == folding; }

 protected:
  virtual void lay_out() = 0;
  virtual void closed() {}             // it begins to fold up
  virtual double cross_x() const = 0;  // the cross, from the view's left edge

 private:
  enum { unfolding, open, folding } state_ = unfolding;
};

// In the corner of such a panel.
class Panel_cross : public Kind<Panel_cross, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
  Sound hover_sound() const override { return {}; }
  void paint(Canvas& canvas) override { paint_face(canvas); }
};
