#include "hero/invincibility.h"

#include <span>

#include "core/level/levelmanager.h"
#include "core/parents/enemyparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "hero/poses.h"

namespace {

constexpr int kPower = 600, kWarned = 180;  // frames
constexpr int kSparkleEvery = 10;
constexpr double kOverHero = -6, kBehindPipe = 12, kSparkleDepth = -5;
constexpr int kMusicPriority = 99;  // over the level's

constexpr Colour kClassic[] = {{255, 255, 72}, {254, 138, 139}, {102, 245, 157}};
constexpr Colour kModern[] = {{255, 140, 199}, {254, 252, 143}};
struct Pulse {
  double step, faintest, strongest;
};
constexpr Pulse kFlash{0.15, 0.3, 0.9}, kGlow{0.05, 0.6, 0.8};

std::span<const Colour> colours() {
  return global.apariencia == KAVRA ? std::span<const Colour>(kModern) : kClassic;
}
bool sparkles() { return global.apariencia >= PELK; }

// The hero, or the figure in his place.
Instance* wearer() {
  for (KindId figure : families<Pelto, Player_goal_parent, Player_warp>)
    if (Instance* found = world.first(figure)) return found;
  return nullptr;
}

}  // namespace

void Invincibility::create() {
  sprite = by_style(spr<"spr_invincibility">, spr<"spr_KAVRA_invincibility">);
  frame_speed = by_style(0.4, 0.3);
  visible = sparkles();
  renew();
  if (sparkles()) alarm[SPARKLE] = 1;
}

void Invincibility::renew() {
  alarm[END] = kPower;
  alarm[WARNING] = kPower - kWarned;
}

Colour Invincibility::colour() const { return colours()[static_cast<std::size_t>(cp)]; }

void Invincibility::alarm0() {
  if (Levelmanager* manager = level()) manager->alarm[Levelmanager::MUSIC_STARTS] = 1;
  if (auto* hero = first<Hero>()) {
    hero->invincible = Hero::FLICKERING;
    hero->start_flicker();
  }
  remove(*this);
}

void Invincibility::alarm1() {
  if (!exists<Player_goal_parent>()) sound_switchalert().play(*this);
}

void Invincibility::alarm2() {
  if (visible) make_kind<Sparkletrail>(x, y)->depth = kSparkleDepth;
  alarm[SPARKLE] = kSparkleEvery;
}

void Invincibility::step() {
  pulse();
  const Instance* he = wearer();
  visible = sparkles() && he != nullptr;
  if (he == nullptr) return;
  x = he->x;
  y = he->y;
  const bool in_pipe = he->is<Player_warp>();
  if (in_pipe && !he->visible) visible = false;
  depth = in_pipe ? kBehindPipe : kOverHero;
  if (auto* hero = first<Hero>()) hero->invincible = Hero::STARRED;
}

// Around him as he is drawn: he has moved on since.
void Invincibility::draw(Canvas& canvas) {
  const Instance* he = wearer();
  if (he != nullptr) canvas.sprite(sprite, frame, nearest(he->x), nearest(he->y));
}

void Invincibility::pulse() {
  const Pulse& pulse = global.apariencia == KAVRA ? kGlow : kFlash;
  flashAlpha += brightens ? pulse.step : -pulse.step;
  if (!brightens && less(flashAlpha, pulse.faintest)) {
    brightens = true;
    cp = (cp + 1) % static_cast<int>(colours().size());
  } else if (brightens && more(flashAlpha, pulse.strongest)) {
    brightens = false;
  }
}

void Invincibility::contacts(Contacts<Invincibility> on) {
  on.touch<Enemyparent>(&Invincibility::touch_enemy);
  on.touch<Enemyparent_held>(&Invincibility::touch_carried);
  on.touch<Bossparent>(&Invincibility::touch_carried);
}

void Invincibility::touch_enemy(Enemyparent& enemy) {
  if (spares(STAR_PROOF, enemy) || (enemy.is<Eggparent>() && sparkles())) return;
  musicalscale(hitpoint, enemy);
  enemy.hitpoints = 0;
  enemy.die(*this);
}

void Invincibility::touch_carried(Physicsparent& victim) {
  sound_kick().restart();
  victim.die(*this);
}

void gain_star_power(double x, double y) {
  if (auto* star = first<Invincibility>()) return star->renew();
  const auto& star = make<Invincibility>(x, y);
  Levelmanager* manager = level();
  if (!manager || !manager->switchon) sound_starsong().song(star, kMusicPriority);
  if (manager) manager->alarm[Levelmanager::MUSIC_STOPS] = 1;
}

void draw_starlit(Canvas& canvas, Sprite sprite, double frame, double x, double y, Look look) {
  draw_cut_out(canvas, sprite, frame, x, y, look);
  const auto* star = first<Invincibility>();
  if (star == nullptr || !global.effect_star) return;
  look.colour = star->colour();
  look.alpha = star->flashAlpha;
  canvas.silhouette(sprite, frame, x, y, look);
}
