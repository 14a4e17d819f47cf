#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// Short-lived pictures that others put somewhere. Whoever makes one may change its look at once.

// Plays once and is gone.
template <class Self>
class Effect : public Kind<Self, Instance> {
 public:
  void animation_end() override { remove(*this); }
};

class Smoke : public Effect<Smoke> {
 public:
  void create() override;
  void draw(Canvas& canvas) override;

  int direct = 1;  // mirrored with -1
  double scale = 1;
};

// Dust under the hero's feet.
class Smoke_steps : public Effect<Smoke_steps> {
 public:
  void create() override;
  void draw(Canvas& canvas) override;

  int direct = 1;
};

// In which the hero gets the fan or the kite.
class Smoke_cap : public Effect<Smoke_cap> {
 public:
  void create() override;
};

class Statuesmoke : public Effect<Statuesmoke> {
 public:
  void create() override;
};

// Of an enemy that a spin jump has crushed; four sparks fly out of it.
class Spinsmoke : public Effect<Spinsmoke> {
 public:
  void create() override;
  void alarm0() override { starstop = true; }
  void step() override;
  void draw(Canvas& canvas) override;

  double starx = 0, stary = 0;
  bool starstop = false;
};

class Spinthump : public Effect<Spinthump> {
 public:
  void create() override;
};

class Sparkletrail : public Effect<Sparkletrail> {
 public:
  void create() override;
};

class Sparkles_coin : public Effect<Sparkles_coin> {
 public:
  void create() override;
};

class Detroy_enemy : public Effect<Detroy_enemy> {
 public:
  void create() override;
};

class Splash_agua : public Effect<Splash_agua> {
 public:
  void create() override;
};

class Splash_lava : public Effect<Splash_lava> {
 public:
  void create() override;
};

class Splash_posion : public Effect<Splash_posion> {
 public:
  void create() override;
};

// A swimmer's breath: wavers up to the surface.
class Bubble : public Kind<Bubble, Instance> {
 public:
  void create() override;
  void step() override;
  void path_end() override;
  void animation_end() override;

  void pop();
};

class Blownbubble : public Kind<Blownbubble, Instance> {
 public:
  void create() override;
  void step() override;
};

// Floats up from a hero whom the spoilt jar has hurt.
class Rotten_signal : public Kind<Rotten_signal, Instance> {
 public:
  void create() override;
  void step() override;

  double fade = 0;
};

// Drips from an icicle.
class Gotas : public Kind<Gotas, Instance> {
 public:
  void create() override;
  void outside_room() override { remove(*this); }
  static void contacts(Contacts<Gotas> on);

 private:
  void splash(Instance&) { remove(*this); }
};

// Gathers before the costumed hero while he draws his bow or dashes.
class Effect_kest : public Kind<Effect_kest, Instance> {
 public:
  void create() override;
  void end_step() override;

  bool arrow = true;  // else the dash
  int type = 0;       // his aim
  double posx = 16, posy = 26;
};
