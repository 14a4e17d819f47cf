#include "hero/transform.h"

#include "core/contents.h"
#include "hero/pelto.h"

void Pelto_transform2::create() {
  alarm[0] = 1;
  if (const auto* hero = first<Pelto>()) m_hspeed = hero->hspeed;
}

void Pelto_transform2::alarm0() {
  if (c_powerup == 1) global.powerup = small == 2 ? SMALL : sprite_get_constant(sprite_powerup);
  remove(*this);
  if (auto* hero = first<Pelto>(); hero && powerdown == 1) hero->start_flicker();
}
