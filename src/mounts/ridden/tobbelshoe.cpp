#include "mounts/ridden/tobbelshoe.h"

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "hero/invincibility.h"
#include "hero/poses.h"
#include "items/blocks/rockparent.h"

namespace {

constexpr int kBob[] = {1, 2, 3, 4, 5, 4, 3, 2, 1, 0};  // px
constexpr int kBobEvery = 2, kPoundEnds = 10;           // frames
constexpr double kAnimation = 0.15;
constexpr double kDepth = -8;               // over the hero, under what he wears
constexpr double kRider = 16, kGiant = 32;  // px above it
constexpr double kLostBelow = 8;

constexpr double kPound = 3, kDust = 2.6, kDustFriction = 0.05, kDustAnimation = 0.2;

// From full swing to rest.
struct Beat {
  int above, frame;
};
constexpr Beat kBeats[] = {{12, 3}, {8, 2}, {4, 1}, {1, 2}, {0, 1}};

}  // namespace

void Tobbelshoe::create() {
  Seat::create();
  depth = kDepth;
  sprite = look().worn;
  frame_speed = bota() == PLAIN_SHOE ? kAnimation : 0;
  alarm[BOB] = kBobEvery;
}

// --- On and off ------------------------------------------------------------------------------

Physicsparent& Tobbelshoe::leave_behind() {
  auto& shoe = make<Getshoe>(x, y);
  shoe.bota = bota();
  shoe.dir = direct;
  return shoe;
}

void Tobbelshoe::dismount() {
  leave_walls(leave_behind(), Squeezed::yields);
  remove(*this);
}

void Tobbelshoe::knock_off() {
  snd<"snd_helmet_remove">.play();
  auto& corpse = make<Enemy_dead>(x, y + kLostBelow);
  corpse.sprite = look().lost;
  corpse.frame = look().lost_frame;
  corpse.girar = true;
  if (const auto* hero = first<Hero>()) corpse.hspeed = away_from(*hero, *this);
  remove(*this);
}

Sprite Tobbelshoe::at_door() const { return global.powerup == GIANT ? look().big : sprite.get(); }

// --- Under the hero --------------------------------------------------------------------------

void Tobbelshoe::carry(Hero& hero) {
  direct = hero.direct;
  choose_pose(hero);
  meet_ground(hero);
  stateprev_ = hero.state;
}

void Tobbelshoe::carry_figure(Instance& figure) {
  figure.visible = false;
  if (const auto* goal = dynamic_cast<const GoalFigure*>(&figure)) direct = goal->direct;
  show_rider(pelto_shoe(), 0);
}

void Tobbelshoe::choose_pose(const Hero& hero) {
  if (global.powerup == LEAF && hero.state >= Hero::AIRBORNE)
    show_rider(pelto_shoe_fall(), fan_frame(hero, hero.vspeed > 0 || is_in_updraft()));
  else
    show_rider(pelto_shoe(), hero.isduck);
}

double Tobbelshoe::fan_frame(const Hero& hero, bool falls) const {
  for (const Beat& beat : kBeats)
    if (hero.wiggle > beat.above) return beat.frame;
  return falls ? 3 : 0;
}

bool Tobbelshoe::is_in_updraft() const {
  return touching<Bortice>({left(), top() + 4, right(), bottom() - 1}) != nullptr;
}

bool Tobbelshoe::moves() const {
  if (const auto* hero = first<Hero>())
    return hero->state == Hero::MOVING &&
           !touching<Lava_water_ossel>({left(), bottom() + 1, right(), bottom() + 1});
  return figure() != nullptr && figure()->hspeed != 0;
}

void Tobbelshoe::alarm0() {
  alarm[BOB] = kBobEvery;
  if (!moves()) {
    offset = offsetnext_ = 0;
    return;
  }
  offset = kBob[offsetnext_];
  if (++offsetnext_ < static_cast<int>(std::size(kBob))) return;
  offsetnext_ = 0;
  sound_steps();
}

bool Tobbelshoe::has_landed(const Hero& hero) const {
  return stateprev_ == Hero::AIRBORNE && hero.state != Hero::AIRBORNE;
}

bool Tobbelshoe::strikes() {
  if (!gran_golpe || golpe_count) return false;
  golpe_count = true;
  alarm[POUND_ENDS] = kPoundEnds;
  return true;
}

void Tobbelshoe::draw(Canvas& canvas) {
  const auto* hero = first<Hero>();
  if (hero == nullptr && figure() == nullptr) return;
  const Drawn how = drawn();
  const bool giant = global.powerup == GIANT;
  const double at_x = nearest(x) - how.aside * direct, at_y = nearest(y) + 1 - offset;
  auto put = [&](Sprite sprite, double frame, double at_x, double at_y, double alpha) {
    if (!sprite) return;
    const Look look{.xscale = double(direct), .alpha = alpha};
    draw_starlit(canvas, sprite, frame, at_x, at_y, look);
  };
  if (how.rider)
    put(m_sprite, m_subimagen, at_x, at_y - (giant ? kGiant : kRider), hero ? hero->alpha : 1);
  put(giant && how.enlarges ? look().big : sprite.get(), frame, at_x + how.shake, at_y, 1);
}

// --- On spikes -------------------------------------------------------------------------------

void Tobbelshoe2::sound_steps() { snd<"snd_tobbelshoe_steps">.restart(); }

void Tobbelshoe2::meet_ground(Hero& hero) {
  if (hero.state == Hero::AIRBORNE && keys.pressed(global.abajo)) {
    gran_golpe = true;
    hero.vspeed = kPound;
    hero.hspeed = 0;
  }
  if (!has_landed(hero)) return;
  sound_steps();
  if (!strikes()) return;

  for (int way : {1, -1}) {
    auto& dust = make<Smoke_shoe>(x, y);
    dust.hspeed = kDust * way;
    dust.direct = way;
  }
  sound_stomp().play();
  const Box below{left(), bottom() + 1, right(), bottom() + 1};
  if (auto* block = touching<Blockparent>(below)) {
    if (block->is<Flipblock>())
      block->shatter();
    else if (!block->ready)
      block->bump_by_head();
  }
  if (auto* rock = touching<Rockparent>(below)) rock->shatter();
}

void Smoke_shoe::create() {
  sprite = spr<"spr_TESK_smoke_shoe">;
  frame_speed = kDustAnimation;
}

void Smoke_shoe::step() {
  hspeed = approach(hspeed, 0, kDustFriction);
  if (hspeed == 0) remove(*this);
}

void Smoke_shoe::animation_end() { sprite = spr<"spr_TESK_smoke_shoe_end">; }

void Smoke_shoe::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct)});
}

void Smoke_shoe::contacts(Contacts<Smoke_shoe> on) {
  on.touch<Enemyparent>(&Smoke_shoe::touch_enemy);
  on.touch<Shell>(&Smoke_shoe::touch_soft);
  on.touch<Muncher>(&Smoke_shoe::touch_soft);
}

void Smoke_shoe::touch_enemy(Enemyparent& enemy) {
  if (enemy.hardness < INVULNERABLE) touch_soft(enemy);
}

void Smoke_shoe::touch_soft(Physicsparent& thing) {
  sound_kick().restart();
  thing.die(*this);
}
