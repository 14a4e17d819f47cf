#include "hero/transform.h"

#include "core/level/levelmanager.h"
#include "core/level/lighting.h"
#include "core/level/weather.h"
#include "core/parents/surroundings.h"
#include "core/words/contents.h"
#include "core/words/helpers.h"
#include "core/words/roles.h"
#include "engine/picture/screen.h"
#include "hero/cap_pelto.h"
#include "hero/handling.h"
#include "hero/pelto.h"
#include "hero/poses.h"

namespace {

constexpr int kFirstTurn = 6, kTurn = 7, kCostumeTurn = 14;  // frames
constexpr int kTurns = 5;                                    // the last one ends it
constexpr int kLevelSecond = 60;
constexpr double kBehindHero = 100;  // depth of the level's picture

// What he rides and wears, and the puff in which he gains the cape.
constexpr auto kCompany = families<Smoke_cap, Tobbelshoe, Drovi2, Helmet, Brickhelmet>;
// His points rise on over his head: in the level's picture they would stand behind him.
constexpr auto kAwake = families<Persistent, Pelto, Cap_pelto, Smoke_cap, Tobbelshoe, Drovi2,
                                 Helmet, Brickhelmet, Clown, Cloud_cumbel, Autoscroll, Score>;
// All that he has begun waits with the level; his grace starts anew after it.
constexpr int kWaitingAlarms[] = {Pelto::BOUNCE_SEEN, Pelto::LANDING_BREAK, Pelto::SMOKE,
                                  Pelto::KICK,        Pelto::SHOT,          Pelto::SECOND_SHOT,
                                  Pelto::BUBBLES,     Pelto::SPIN};

void show_all(Families families, bool shown) {
  for (KindId family : families)
    for (Instance* thing : world.all(family)) thing->visible = shown;
}

// The room as it is, without what stays awake in front of it.
Canvas picture_of_level() {
  Canvas picture(World::kViewWidth, World::kViewHeight, screen.game_image().density());
  std::vector<Instance*> hidden;
  for (KindId family : kAwake)
    for (Instance* thing : world.all(family))
      if (thing->visible && thing->depth < kBehindHero) hidden.push_back(thing);
  for (Instance* thing : hidden) thing->visible = false;
  world.draw(picture);
  for (Instance* thing : hidden) thing->visible = true;
  return picture;
}

// The editor's switch is turning back: nothing is left to show.
bool test_run_ends() {
  const auto* button = dynamic_cast<const PlaySwitch*>(world.first(kind<Creator_jugar_editar>));
  return button != nullptr && button->ends_run();
}

bool hides_in_shell() {
  const auto* shell = dynamic_cast<const Mount*>(world.first(kind<Tobbel_ossel>));
  return shell != nullptr && shell->invincible;
}

Sprite pose_of(const Pelto& hero) {
  Sprite pose = hero.skidnow                    ? peltoskid()
                : hero.state == Pelto::MOVING   ? peltowalk()
                : hero.state == Pelto::STANDING ? peltoidle()
                                                : Sprite();
  return pose ? pose : hero.sprite;
}

}  // namespace

void Pelto_transform2::create() {
  depth = kBehindHero;
  if (auto* hero = first<Pelto>()) {
    invincible_restart = hero->alarm[Pelto::GRACE] > 0;
    show_all(kCompany, false);
    show_all(families<Pelto_pballon>, false);
    remove_all<Spinner>();
    m_sprite = pose_of(*hero);
    m_index = hero->frame;
    m_x = hero->x;
    m_y = hero->y;
    m_hspeed = hero->hspeed;
    m_vspeed = hero->vspeed;
    m_state = hero->state;
    m_skidnow = hero->skidnow;

    hero->visible = false;
    hero->alpha = 1;
    hero->invincible = Pelto::FLICKERING;
    hero->alarm[Pelto::HIDDEN] = hero->alarm[Pelto::GRACE] = 0;
    for (int waiting : kWaitingAlarms)
      if (hero->alarm[waiting] > 0)
        hero->alarm[waiting] = hero->alarm[waiting] + kFirstTurn + 1 + (kTurns - 1) * kTurn;
    hold(*hero);
  }
  bg_speed = world.backgrounds[0].hspeed;
  world.backgrounds[0].hspeed = 0;
  each<Rainmaker>([](Rainmaker& weather) { weather.toggle_weather_freeze(); });
  alarm[0] = 1;
}

void Pelto_transform2::alarm0() {
  if (test_run_ends()) return remove(*this);
  back = picture_of_level();
  darken(false);  // the dark is in the picture
  auto goes_on = [](const Instance& thing) { return is_of_any(thing, kAwake); };
  world.stand_still(*this, goes_on, World::Stillness::hidden);
  if (auto* hero = first<Pelto>()) hero->visible = global.drovi == NO_RIDE;  // mounts draw him

  powerup_actual = global.powerup;
  powerup_nuevo = coming_form();
  show_form(true);
  alarm[1] = kFirstTurn;
}

int Pelto_transform2::coming_form() const {
  if (c_powerup == 0) return global.powerup;
  return small == 2 ? SMALL : sprite_get_constant(sprite_powerup);
}

void Pelto_transform2::alarm1() {
  if (++turns == kTurns) return remove(*this);
  show_form(turns % 2 == 0);
  const auto* hero = first<Pelto>();
  bool dresses = turns == kTurns - 1 && hero != nullptr && hero->kest_transform;
  alarm[1] = dresses ? kCostumeTurn : kTurn;
}

void Pelto_transform2::show_form(bool is_new) {
  if (c_powerup == 1) global.powerup = is_new ? powerup_nuevo : powerup_actual;
  if (cap != 0) show_all(families<Cap_pelto>, is_new);
}

// After his own step, which goes on.
void Pelto_transform2::step() {
  if (auto* hero = first<Pelto>()) hold(*hero);
  each<Cap_pelto>([this](Cap_pelto& cape) {
    cape.frame_speed = 0;
    if (back) cape.cap_invisible = false;
  });
  if (!back) return;
  show_all(kCompany, true);
}

// In the air his speed has moved him since.
void Pelto_transform2::end_step() {
  auto* hero = first<Pelto>();
  if (hero == nullptr) return;
  hero->x = m_x;
  hero->y = m_y;
}

void Pelto_transform2::hold(Pelto& hero) {
  hero.disablecontrols = Pelto::IGNORED;
  hero.gravity = hero.hspeed = 0;
  hero.x = m_x;
  hero.y = m_y;
  hero.state = m_state;
  hero.skidnow = m_skidnow;
  if (hero.kest_transform) return;
  hero.sprite = m_sprite;
  hero.frame = m_index;
  hero.frame_speed = 0;
}

void Pelto_transform2::draw(Canvas& canvas) {
  if (back) draw_over_view(canvas, *back);
}

void Pelto_transform2::removed() {
  world.backgrounds[0].hspeed = bg_speed;
  if (is_dark()) darken(true);
  if (auto* manager = level()) {
    if (manager->editor) show_all(families<Parent_save>, true);
    manager->alarm[Levelmanager::TIMER] = kLevelSecond;
  }
  if (auto* hero = first<Pelto>()) let_go(*hero);
  if (cap == 2) remove_all<Cap_pelto>();
  if (global.powerup == BALLOON) show_all(families<Pelto_pballon>, true);
  each<Rainmaker>([](Rainmaker& weather) { weather.toggle_weather_freeze(); });
}

void Pelto_transform2::let_go(Pelto& hero) {
  hero.invincible = Pelto::VULNERABLE;
  hero.helice_fly = hero.groundpount = 0;
  hero.kest_transform = false;
  end_strikes(hero);
  hero.put_bow_away();
  if (hero.stuntime == 0 && !hides_in_shell()) hero.disablecontrols = Pelto::ENABLED;
  hero.hspeed = m_hspeed;
  hero.vspeed = m_vspeed;
  if (powerdown == 1 || invincible_restart) hero.start_flicker();
}
