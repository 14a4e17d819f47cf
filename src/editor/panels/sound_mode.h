#pragma once
#include "editor/panels/parent_layout.h"

// Changes the bar between things and sounds. What it changes is Levelmanager::editor_sonidos.
class Card_block_sounds : public Kind<Card_block_sounds, Parent_layout, Desk_button> {
 public:
  void create() override;
  void step() override;
  void toggle_sound_mode();

 protected:
  void press() override;
  Sound hover_sound() const override { return snd<"snd_pase_bloque_sonido">; }
  void paint_face(Canvas& canvas) override;

 private:
  int flash_in_ = 120;  // frames; below 0 while it flashes
  double beat_ = 0;
};

// Lies over the level while sounds are placed or something is erased, so that nobody wonders why a
// press does what it does.
class Modo_sonidos_control : public Kind<Modo_sonidos_control, Instance, Pinned> {
 public:
  void create() override;

 protected:
  void paint(Canvas& canvas) override;

 private:
  double anim_eraser_ = 0;
};
