#pragma once
#include "ui/button_parent.h"
#include "ui/sheet.h"

// What follows when an online level is cleared, or one that is to be published. A quilt covers the
// level. On it stand the time and what one can do now; or the level is played once more from its
// checkpoint, or goes to the server.
class Superado_bg : public Kind<Superado_bg, Instance, Sheet> {
 public:
  void create() override;
  void alarm0() override;  // the quilt lies
  void alarm1() override;  // so does the panel
  void alarm2() override;  // plays again

  void play_again();
  void leave();

  long timer = 0;  // the clear time in milliseconds

 protected:
  void paint(Canvas& canvas) override;

 private:
  void paint_cheer(Canvas& canvas) const;
  void paint_quilt(Canvas& canvas) const;
  void paint_summary(Canvas& canvas) const;

  enum Phase { COVERS, CHEERS, SHOWS, WAITS } phase_ = COVERS;
  long began_ = 0;  // the phase
  void enter(Phase phase);
  long age() const { return world.clock() - began_; }
};

class Button_superado : public Kind<Button_superado, Button_parent> {
 public:
  enum Type { RESTART, QUIT };
  void create() override;
  void show(Type what);
  void alarm0() override;
  bool listens() const override;

 protected:
  void press() override;

 private:
  Type type_ = RESTART;
};
