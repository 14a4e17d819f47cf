#pragma once
#include "editor/placeholders/placed_sounds.h"

// Changes the level's music when the hero comes by; core/level/level_music.cpp plays it.
class Placed_tune : public Parent_sound_o {
 public:
  void fire_effect() override;

 protected:
  void touched(Instance& by) override;
};

// The tune's emblem in the middle of the view: it shrinks away.
class Efecto_musica : public Kind<Efecto_musica, Instance> {
 public:
  void create() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

 private:
  double scale_ = 1;
  int age_ = 0;
};

// That of the bonus tune: three wheels roll across the view.
class Efecto_musica_bonus : public Kind<Efecto_musica_bonus, Instance> {
 public:
  void create() override;
  void end_step() override;
  void draw(Canvas& canvas) override;
};
