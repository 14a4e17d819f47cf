#include "hazards/muncher.h"

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kThud = 2;
constexpr double kPush = 2, kLeastPush = 1;  // speeds of the hero behind his shield
constexpr int kSunlessCorpses = 4;           // frames: one for each style, then the dark ones

}  // namespace

const Muncher::Looks& Muncher::looks() const {
  static constexpr Looks kLooks = {styled<"muncher">,
                                   {spr<"spr_ORVO_muncher_night">, spr<"spr_TESK_muncher_night">,
                                    spr<"spr_muncher">, spr<"spr_KAVRA_muncher">},
                                   spr<"spr_muncher_deads">};
  return kLooks;
}

const Muncher::Looks& Muncher_b::looks() const {
  static constexpr Looks kLooks = {
      styled<"muncher_b">,
      {spr<"spr_ORVO_muncher_night_b">, spr<"spr_TESK_muncher_night_b">, spr<"spr_muncher_b">,
       spr<"spr_KAVRA_muncher_b">},
      spr<"spr_muncher_b_deads">};
  return kLooks;
}

void Muncher::create() {
  sprite = (is_sunless() ? looks().dark : looks().bright)[global.apariencia];
}

void Muncher::step() {
  if (flies() || !goes_with_pile())
    Heavy::step();
  else
    drop_parachute();
  let_hero_out();  // one that fell onto him while he could not be hurt
}

void Muncher::draw(Canvas& canvas) {
  canvas.sprite(sprite, level() ? level()->banim2 : 0, nearest(x), y);
  draw_gear(canvas);
}

double Muncher::load() const {
  double height = 0;
  for (int i = 0; i < kMostPiled; ++i) {
    double above = top() - height - 1;
    const auto* rider = touching<Muncher>({x, above, x, above});
    if (rider == nullptr) break;
    height = top() - rider->top();
  }
  return height;
}

void Muncher::apply_vertical_physics() {
  bool fell = vspeed > 0;
  Aloft::apply_vertical_physics();
  if (fell && !gone() && !flies() && stands()) land();
}

void Muncher_b::land() {
  sound_granth().restart();
  init_shake(kThud);
}

void Muncher::die(Instance& hitter) {
  const int dead = global.apariencia + (is_sunless() ? kSunlessCorpses : 0);
  leave_corpse(*this, hitter, {.sprite = looks().corpse, .frame = double(dead)});
  remove(*this);
}

void Muncher::contacts(Contacts<Muncher> on) {
  on.touch<Shield_left>(&Muncher::touch_left_shield);
  on.touch<Shield_right>(&Muncher::touch_right_shield);
}

void Muncher::be_pushed(int way) {
  auto* hero = world.first(::kind<Pelto>);
  if (hero == nullptr || !more(hero->hspeed * way, kLeastPush)) return;
  snd<"snd_ORVO_kest_guardbullet">.restart();
  if (more(hero->hspeed * way, kPush)) {
    double edge = way < 0 ? left() - 1 : right() + 1;
    Box beside{edge, top() - load(), edge, bottom() - 8};
    if (touching<Physicssolid>(beside))
      hspeed = 0;
    else if (!mebelow && !touching_any(*this, families<Solid, Solidphy, Bullezorb_base>, beside) &&
             !world.touching(gate_against(way), beside, Exactly::box, this))
      hspeed = kPush * way;
  }
  hero->hspeed = -way;
}
