#include "hero/poses.h"

#include <array>
#include <span>
#include <utility>

#include "core/words/global.h"
#include "hero/hero.h"

// Every picture has a name of its own: spr_, style, character, form, pose.
namespace {

constexpr Colour kPaper = rgb(0xc8d8d8);  // by night
constexpr std::pair<int, int> kAround[] = {{-1, 0}, {1, 0}, {0, -1}, {0, 1}};

template <Name... Parts>
constexpr Sprite named = spr<joined<Parts...>()>;

using Characters = std::array<Sprite, 4>;  // in the order of `Character`

struct Cells {
  int form;
  Characters sprites;
};

template <Name Before, Name After>
constexpr Characters each_own = {named<Before, "pelto", After>, named<Before, "brask", After>,
                                 named<Before, "quib", After>, named<Before, "lirra", After>};
// Brask borrows the suits of the others.
template <Name Before, Name After>
constexpr Characters suit = {named<Before, "pelto", After>, named<Before, "pelto", After>,
                             named<Before, "quib", After>, named<Before, "lirra", After>};
template <Name Pose>
constexpr Sprite kest = named<"spr_ORVO_kest_", Pose>;
template <>  // it crouches behind its shield
constexpr Sprite kest<"duck"> = kest<"shield">;

template <Name Pose>
constexpr Cells orvo[] = {
    {SMALL, each_own<"spr_ORVO_", joined<"_small_", Pose>()>},
    {BIG, each_own<"spr_ORVO_", joined<"_big_", Pose>()>},
    {FIRE, each_own<"spr_ORVO_", joined<"_fire_", Pose>()>},
    {SUPERBALL, each_own<"spr_ORVO_", joined<"_superball_", Pose>()>},
    {GIANT, each_own<"spr_ORVO_", joined<"_mega_", Pose>()>},
    {HEN, each_own<"spr_ORVO_", joined<"_hen_", Pose>()>},
    {COSTUME, {kest<Pose>, kest<Pose>, kest<Pose>, kest<Pose>}},
};

template <Name Pose>
constexpr Characters frog = suit<"spr_TESK_", joined<"_frog_", Pose>()>;
template <Name Pose>
constexpr Characters leaf = each_own<"spr_TESK_", joined<"_leaf_", Pose>()>;
template <Name Pose>
constexpr Cells tesk_but_frog[] = {
    {SMALL, each_own<"spr_TESK_", joined<"_small_", Pose>()>},
    {BIG, each_own<"spr_TESK_", joined<"_big_", Pose>()>},
    {FIRE, each_own<"spr_TESK_", joined<"_fire_", Pose>()>},
    {LEAF, leaf<Pose>},
    {HAMMER, suit<"spr_TESK_", joined<"_hammer_", Pose>()>},
};
template <Name Pose>
constexpr Cells tesk[] = {
    {FROG, frog<Pose>},     tesk_but_frog<Pose>[0], tesk_but_frog<Pose>[1],
    tesk_but_frog<Pose>[2], tesk_but_frog<Pose>[3], tesk_but_frog<Pose>[4],
};
template <Name Pose>
constexpr Cells star_forms[] = {
    {BIG, each_own<"spr_TESK_", joined<"_big_", Pose>()>},
    {FIRE, each_own<"spr_TESK_", joined<"_fire_", Pose>()>},
    {LEAF, leaf<Pose>},
    {HAMMER, suit<"spr_TESK_", joined<"_hammer_", Pose>()>},
};

// The cape itself is drawn behind the big form; the balloon looks alike in every pose.
template <Name Pose>
constexpr Cells pelk_but_balloon[] = {
    {SMALL, each_own<"spr_", joined<"_small_", Pose>()>},
    {BIG, each_own<"spr_", joined<"_big_", Pose>()>},
    {FIRE, each_own<"spr_", joined<"_fire_", Pose>()>},
    {CAPE, each_own<"spr_", joined<"_big_", Pose>()>},
};
template <Name Pose>
constexpr Cells pelk[] = {
    {BALLOON, each_own<"spr_", "_balloon">},
    pelk_but_balloon<Pose>[0],
    pelk_but_balloon<Pose>[1],
    pelk_but_balloon<Pose>[2],
    pelk_but_balloon<Pose>[3],
};

template <Name Pose>
constexpr Sprite kavra_one = named<"spr_KAVRA_pelto_", Pose>;
constexpr Characters alike(Sprite sprite) { return {sprite, sprite, sprite, sprite}; }
template <Name Pose>
constexpr Cells kavra[] = {
    {SMALL, alike(kavra_one<joined<"small_", Pose>()>)},
    {BIG, alike(kavra_one<joined<"big_", Pose>()>)},
    {FIRE, alike(kavra_one<joined<"fire_", Pose>()>)},
    {PROPELLER, alike(kavra_one<joined<"helice_", Pose>()>)},
    {ACORN, alike(kavra_one<joined<"arcon_", Pose>()>)},
    {PENGUIN, alike(kavra_one<joined<"penguin_", Pose>()>)},
};

Sprite of_character(const Characters& sprites) {
  if (global.jugador < PELTO || global.jugador > LIRRA) return {};
  return sprites[static_cast<std::size_t>(global.jugador)];
}

using Table = std::span<const Cells>;

Sprite of_form(Table table) {
  for (const Cells& cells : table)
    if (cells.form == global.powerup) return of_character(cells.sprites);
  return {};
}

// An empty table: the style does not take the pose.
Sprite of_style(Table orvo, Table tesk, Table pelk, Table kavra = {}) {
  const Table tables[] = {orvo, tesk, pelk, kavra};
  return of_form(tables[global.apariencia]);
}

template <Name Pose>
Sprite classic() {
  return of_style(orvo<Pose>, tesk<Pose>, pelk<Pose>);
}

Sprite of_aim(int aim, const std::array<Sprite, 3>& sprites) {
  return aim < 1 || aim > 3 ? Sprite() : sprites[static_cast<std::size_t>(aim - 1)];
}

bool swims() {
  const Hero* hero = first<Hero>();
  return hero != nullptr && hero->isswim;
}

}  // namespace

Sprite peltoidle() {
  // The modern idle pose has two beginnings.
  if (global.apariencia == KAVRA && global.powerup != ACORN && global.powerup != PENGUIN)
    return of_form(kavra<"ground_idle">);
  return of_style(orvo<"idle">, tesk<"idle">, pelk<"idle">, kavra<"idle">);
}
Sprite peltowalk() { return classic<"walk">(); }
Sprite peltojump() { return classic<"jump">(); }
Sprite peltodrop() { return classic<"drop">(); }
Sprite peltorun() { return of_style({}, tesk<"run">, pelk<"run">); }
Sprite peltorunjump() { return of_style({}, tesk_but_frog<"runjump">, pelk<"runjump">); }
Sprite peltoskid() { return of_style(orvo<"skid">, tesk_but_frog<"skid">, pelk<"skid">); }
Sprite peltoslide() { return of_style(orvo<"slide">, tesk_but_frog<"slide">, pelk<"slide">); }
Sprite peltoclimb() {
  return of_style(orvo<"climb">, tesk<"climb">, pelk<"climb">, kavra<"climb">);
}
Sprite peltoduck() { return classic<"duck">(); }
Sprite peltoup() { return of_form(pelk<"up">); }
Sprite peltowarp() { return of_style({}, {}, pelk<"warp">); }
Sprite peltokick() {
  return global.apariencia == ORVO ? kest<"kick"> : of_style({}, tesk<"kick">, pelk<"kick">);
}

Sprite peltoshoot() {
  switch (global.apariencia) {
    case ORVO:
      return of_character(global.powerup == SUPERBALL ? each_own<"spr_ORVO_", "_superball_shoot">
                                                      : each_own<"spr_ORVO_", "_fire_shoot">);
    case TESK:
      return of_character(global.powerup == HAMMER ? suit<"spr_TESK_", "_hammer_shoot">
                                                   : each_own<"spr_TESK_", "_fire_shoot">);
    case PELK:
      return of_character(each_own<"spr_", "_fire_shoot">);
    case KAVRA:
      if (global.powerup == PENGUIN)
        return swims() ? kavra_one<"penguin_shoot_swim"> : kavra_one<"penguin_shoot">;
      return swims() ? kavra_one<"fire_shoot_swim"> : kavra_one<"fire_shoot">;
  }
  return {};
}

Sprite peltogoal() { return global.apariencia == ORVO ? peltoclimb() : of_form(pelk<"goal">); }

Sprite peltodead() {
  switch (global.apariencia) {
    case ORVO:
      return of_character(each_own<"spr_ORVO_", "_dead">);
    case TESK:
      return of_character(each_own<"spr_TESK_", "_dead">);
    case PELK:
      return of_character(each_own<"spr_", "_dead">);
    case KAVRA:
      return of_form(kavra<"dead1">);
  }
  return {};
}

Sprite peltohold() {
  return global.apariencia == ORVO ? kest<"hold"> : of_style({}, tesk<"hold">, pelk<"hold">);
}
Sprite peltoduckhold() { return of_style({}, {}, pelk<"duckhold">); }
Sprite peltouphold() { return of_form(pelk<"uphold">); }
Sprite peltojumphold() { return of_character(leaf<"jumphold">); }
Sprite peltojumpstar() { return of_form(star_forms<"jumpstar">); }

Sprite peltoswim() { return classic<"swim">(); }
Sprite peltoswimhold() { return classic<"swimhold">(); }
Sprite peltoswim_idle() { return of_character(frog<"swim_idle">); }
Sprite peltoswim2() { return of_character(frog<"swim2">); }
Sprite peltoswim3() { return of_character(frog<"swim3">); }
Sprite peltoswim_hold_idle() { return of_character(frog<"swim_hold_idle">); }

Sprite pelto_cap_fly() { return of_character(each_own<"spr_", "_cap_fly">); }
Sprite pelto_cap_fly_acender() { return of_character(each_own<"spr_", "_cap_fly_acender">); }
Sprite pelto_cap_fly_decender() { return of_character(each_own<"spr_", "_cap_fly_decender">); }
Sprite pelto_cap_fly_acender_decender() {
  return of_character(each_own<"spr_", "_cap_fly_acender_decender">);
}

Sprite peltoride() { return of_form(pelk<"ride">); }
Sprite pelto_drovi_atack() { return of_form(pelk<"drovi_atack">); }
Sprite pelto_drovi_crouch() { return of_form(pelk<"drovi_crouch">); }
Sprite pelto_drovi_goal() { return of_form(pelk_but_balloon<"drovi_goal">); }
Sprite pelto_shoe() { return of_style(orvo<"shoe">, tesk<"shoe">, {}); }
Sprite pelto_shoe_fall() { return of_character(leaf<"shoe_fall">); }
Sprite pelto_ossel() {
  return of_style(orvo<"ossel">, tesk<"ossel">, pelk_but_balloon<"ossel">, kavra<"ossel">);
}
Sprite pelto_ossel_jump() {
  return of_style({}, tesk<"ossel_jump">, pelk_but_balloon<"ossel_jump">, kavra<"ossel">);
}
Sprite pelto_ossel_goal() { return of_form(pelk_but_balloon<"ossel_goal">); }

Sprite peltoshoot_ossel() {
  switch (global.apariencia) {
    case ORVO:
      return of_character(global.powerup == SUPERBALL
                              ? each_own<"spr_ORVO_", "_superball_shoot_ossel">
                              : each_own<"spr_ORVO_", "_fire_shoot_ossel">);
    case TESK:
      return of_character(global.powerup == HAMMER ? suit<"spr_TESK_", "_hammer_shoot_ossel">
                                                   : each_own<"spr_TESK_", "_fire_shoot_ossel">);
    case PELK:
      return of_character(each_own<"spr_", "_fire_shoot_ossel">);
    case KAVRA:
      return global.powerup == PENGUIN ? kavra_one<"penguin_ossel"> : kavra_one<"fire_ossel">;
  }
  return {};
}

bool is_climbing(const Instance& figure) { return figure.sprite == peltoclimb(); }
bool is_behind_shield(const Instance& figure) {
  return figure.sprite == spr<"spr_ORVO_kest_shield">;
}

Sprite kest_arrow_walk(int aim) {
  return of_aim(aim, {kest<"arrow_walk1">, kest<"arrow_walk2">, kest<"arrow_walk3">});
}
Sprite kest_arrow_swim(int aim) {
  return of_aim(aim, {kest<"arrow_swim1">, kest<"arrow_swim2">, kest<"arrow_swim3">});
}
Sprite kest_arrow_jump(int aim) {
  return of_aim(aim, {kest<"arrow_jump1">, kest<"arrow_jump2">, kest<"arrow_jump3">});
}

void draw_cut_out(Canvas& canvas, Sprite sprite, double frame, double x, double y,
                  const Look& look) {
  if (global.apariencia == TESK && global.modo_noche) {
    Look line = look;
    line.colour = kPaper;
    for (const auto& [dx, dy] : kAround) canvas.silhouette(sprite, frame, x + dx, y + dy, line);
  }
  canvas.sprite(sprite, frame, x, y, look);
}
