#pragma once
#include <optional>

#include "engine/picture/canvas.h"
#include "engine/world/kind_registry.h"
#include "hero/hero.h"

// The moment in which the hero changes his form, shown old and new by turns, while the level stands
// still as a picture. Who makes one sets the first five fields right after.
class Pelto_transform2 : public Kind<Pelto_transform2, Instance> {
 public:
  void create() override;
  void alarm0() override;  // the level becomes a picture
  void alarm1() override;  // the other form's turn
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;
  void removed() override;  // the level goes on

  int coming_form() const;

  int c_powerup = 0;      // 1: the form changes; 0: it has changed, and only the cape flickers
  int small = 0;          // 2: to the small one
  Sprite sprite_powerup;  // else to that of this item's picture
  int cap = 0;            // 1 the cape flickers too, 2 and is gone at the end
  int powerdown = 0;      // 1: a loss, with the grace of a hit after it

  // The hero as he was.
  Sprite m_sprite;
  double m_index = 0, m_x = 0, m_y = 0, m_hspeed = 0, m_vspeed = 0;
  int m_state = Hero::STANDING;
  bool m_skidnow = false;
  bool invincible_restart = false;  // he was in his grace

 private:
  void hold(Pelto& hero);
  void let_go(Pelto& hero);
  void show_form(bool is_new);

  std::optional<Canvas> back;  // the level's picture
  int powerup_actual = 0, powerup_nuevo = 0;
  int turns = 0;
  double bg_speed = 0;  // of the first backdrop
};
