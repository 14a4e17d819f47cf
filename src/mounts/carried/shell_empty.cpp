#include "mounts/carried/shell_empty.h"

#include "core/parents/enemyparent.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"
#include "engine/outside/input.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "mounts/worn/helmet.h"

void Shell_empty::create() {
  Shell::create();
  hardness = GHOSTLY;
  const bool dark = is_sunless();
  sprite = by_style(dark ? spr<"spr_ORVO_shell_empty_night"> : spr<"spr_ORVO_shell_empty">,
                    dark ? spr<"spr_TESK_shell_empty_night"> : spr<"spr_TESK_shell_empty">,
                    spr<"spr_shell_hubbet_empty">, spr<"spr_KAVRA_shell_hubbet_empty">);
  direct = by_style(1, -1);
}

void Spiny_empty::create() {
  Shell::create();
  sprite = by_style(spr<"spr_ORVO_shell_empty_spiny">, spr<"spr_TESK_shell_spiny_empty">,
                    spr<"spr_shell_spiny_empty">, spr<"spr_KAVRA_shell_spiny_empty">);
  direct = by_style(1, -1);
}

void Worn_shell::special_hit(Instance& hitter) {
  auto& fresh = static_cast<Shell&>(*world.make(kind(), x, y - 2));
  fresh.hop_off(*this, hitter);
  remove(*this);
}

// He crouches into it. With a helmet on he only crouches, and keeps it.
void Worn_shell::end_step() {
  auto* hero = held ? first<Hero>() : nullptr;
  const bool crouches = hero != nullptr && global.apariencia != KAVRA && keys.held(global.abajo) &&
                        hero->state < Hero::AIRBORNE && !hero->stompstyle;
  if (crouches && is_worn_by(*hero)) return;
  Shell::end_step();
  if (crouches && held) use_hands(*hero, Hero::FREE);
}

bool Worn_shell::is_worn_by(Hero& hero) {
  const bool worn = put_on_helmet(hero, helmet());
  if (worn) remove(*this);
  return worn;
}
