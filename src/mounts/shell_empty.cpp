#include "mounts/shell_empty.h"

#include "core/parents/enemyparent.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"
#include "engine/outside/input.h"
#include "hero/pelto.h"

namespace {
constexpr double kHead = 15;  // px below the hero's place
}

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
  auto* hero = held ? first<Pelto>() : nullptr;
  const bool crouches = hero != nullptr && global.apariencia != KAVRA && keys.held(global.abajo) &&
                        hero->state < Pelto::AIRBORNE && !hero->stompstyle;
  if (crouches && is_worn_by(*hero)) return;
  Shell::end_step();
  if (crouches && held) hero->holding = Pelto::FREE;
}

bool Worn_shell::is_worn_by(Pelto& hero) {
  if (global.apariencia == KAVRA || hero.helmet || exists<Helmet>()) return false;
  if (become_helmet(hero) == nullptr) return false;
  hero.helmet = true;
  remove(*this);
  return true;
}

Instance* Shell_empty::become_helmet(Pelto& hero) {
  Instance* helmet = make_kind<Helmet>(hero.x, hero.y + kHead);
  if (helmet != nullptr) snd<"snd_helmet_add">.restart();
  return helmet;
}

Instance* Spiny_empty::become_helmet(Pelto& hero) {
  Instance* helmet = make_kind<Helmet_spiny>(hero.x, hero.y + kHead);
  if (helmet == nullptr) return nullptr;
  snd<"snd_helmet_spiny_add">.restart();
  make_puff(hero.x - 4, hero.y + 14, spr<"spr_sparkles_helmet">);
  return helmet;
}
