#include "mounts/worn/headwear.h"

#include <cmath>

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "engine/sound/sound.h"
#include "engine/world/reals.h"
#include "hero/invincibility.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

namespace {

// Depths. The hero's is -5.
constexpr double kOnHead = -9, kOverSeat = -12, kBehindPipe = 12;

// Before a vine he leans to the side; the giant further, and all less at the goal's pole.
constexpr double kAtVine = 6, kGiantAtVine = 12, kAtPole = 3, kGiantAtPole = 6;

constexpr auto kFigures = families<Doorpelto, Doorpelto_exit, Player_warp, Player_goal_parent>;
// He holds it in his hand.
constexpr Sprite kVictories[] = {spr<"spr_ORVO_kest_victory">, spr<"spr_ORVO_kest_victory_helmet">,
                                 spr<"spr_ORVO_kest_victory_helmet2">};

const Instance* figure() {
  for (KindId type : kFigures)
    if (const Instance* found = world.first(type)) return found;
  return nullptr;
}

int facing_of(const Instance& figure) {
  if (const auto* carrier = dynamic_cast<const Carrier*>(&figure)) return carrier->direct;
  const auto* winner = dynamic_cast<const GoalFigure*>(&figure);
  return winner ? winner->direct : 1;
}

double depth_on_head() { return exists<Tobbelshoe>() ? kOverSeat : kOnHead; }

bool is_hidden_in_shell() {
  const auto* shell = dynamic_cast<const Mount*>(world.first(kind<Tobbel_ossel>));
  return shell != nullptr && shell->invincible;
}

}  // namespace

bool shows_spin(const Hero& hero) { return hero.stompstyle || hero.caped; }
bool looks_up(const Hero& hero) {
  return (hero.isup || hero.isuphold) && hero.state == Hero::STANDING;
}

void Headwear::create() {
  frame_speed = 0;
  update_sprite();
}

void Headwear::end_step() {
  if (const auto* hero = first<Hero>())
    sit_on(*hero);
  else if (const Instance* stand_in = figure())
    sit_on_figure(*stand_in);
}

void Headwear::sit_on(const Hero& hero) {
  const bool climbs = hero.state == Hero::CLIMBING;
  if (global.powerup != BALLOON) {  // which carries it along by itself
    pos_y = head_height(hero, heights());
    const double lean = global.powerup == GIANT ? kGiantAtVine : kAtVine;
    aside_ = climbs && global.apariencia == ORVO ? -lean * hero.direct : 0;
    x = hero.x + aside_;
    y = hero.y + pos_y;
  }
  depth = depth_on_head();
  const bool flickers = hero.invincible == Hero::FLICKERING && !exists<Invincibility>();
  alpha = is_hidden_in_shell() ? 0 : flickers ? hero.alpha : 1;
  const auto* anteater = dynamic_cast<const Mount*>(world.first(::kind<Drovi2>));
  direct = hero.stompstyle ? 1 : anteater ? anteater->direct : hero.direct;
  if (climbs) {
    rotacion = 0;
    up = false;
  } else if (!changing_form()) {
    tilt(hero, hero.state == Hero::MOVING, more(hero.vspeed, 0) && !hero.stompstyle);
  }
  update_sprite();
}

void Headwear::sit_on_figure(const Instance& figure) {
  direct = facing_of(figure);
  pos_y = figure_head_height(figure, heights());
  const double lean = global.powerup == GIANT ? kGiantAtPole : kAtPole;
  aside_ = figure.is<Player_goal_parent>() && is_climbing(figure) ? -lean * direct : 0;
  x = figure.x + aside_;
  y = figure.y + pos_y;
  const bool in_pipe = figure.is<Player_warp>();
  depth = in_pipe ? kBehindPipe : depth_on_head();
  alpha = shows_one_of(figure, kVictories) ? 0 : 1;
  if (in_pipe)
    rotacion = 0;
  else
    tilt(figure, !same(figure.hspeed, 0), more(figure.vspeed, 0));
  update_sprite();
}

void Headwear::tilt(const Instance& wearer, bool walks, bool falls) {
  if (!walks || falls) {
    up = false;
    return settle(falls);
  }
  const int way = up ? 1 : -1;
  if (less(rotacion * way, most_tilt()))
    rotacion += way * (std::abs(wearer.hspeed) + 1);
  else
    up = !up;
}

void Headwear::knock_off() {
  if (!exists<Player_goal_parent>()) snd<"snd_helmet_remove">.restart();
  auto& lost = make<Enemy_dead>(x, y);
  lost.girar = true;
  lost.sprite = sprite;
  lost.frame = frame;
  lost.direct = direct;
  if (const auto* hero = first<Hero>()) lost.hspeed = away_from(*hero, *this);
  remove(*this);
}

// Where its wearer is now: others may have moved him since.
void Headwear::draw(Canvas& canvas) {
  const auto* hero = first<Hero>();
  const Instance* wearer = hero ? hero : figure();
  if (wearer == nullptr) return;
  const double at_x = nearest(wearer->x) + aside_ + (hero ? hero->shake : 0);
  const double at_y = nearest(wearer->y) + pos_y + 1;
  const Look look{.xscale = double(direct), .angle = rotacion, .alpha = alpha};
  draw_starlit(canvas, sprite, frame, at_x, at_y, look);
}
