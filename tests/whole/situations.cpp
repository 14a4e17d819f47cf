#include "tests/whole/situations.h"

#include "core/level/levelmanager.h"
#include "core/words/rooms.h"
#include "level/gadgets/vine.h"
#include "level/transit/tuberia.h"
#include "mounts/carried/shell.h"
#include "mounts/ridden/cloud_cumbel.h"
#include "mounts/ridden/clown_fire.h"
#include "mounts/ridden/drovi2.h"
#include "mounts/ridden/seat.h"
#include "mounts/ridden/tobbel_ossel.h"
#include "mounts/ridden/tobbelshoe.h"
#include "tests/whole/encounters.h"

namespace {

void stand(Stage&) {}

// So wide and high that he does not leave it.
void climb(Stage& stage) {
  constexpr int kAside = 8, kHigh = 14;
  const double x = stage.hero().x - kCell / 2;
  for (int column = -kAside; column <= kAside; ++column)
    for (int row = 1; row <= kHigh; ++row)
      stage.place<Vine>(x + kCell * column, Stage::kFloor - kCell * row);
  stage.hold(global.arriba);
  stage.run(50);
  stage.release(global.arriba);
  stage.run(1);
}

void carry(Stage& stage) {
  stage.hold(global.lanzar_agarrar);
  stage.place<Shell>(stage.hero().x - stage.hero().direct * kCell / 2, Stage::kFloor - kCell);
  stage.run_until([&stage] { return stage.hero().holding == Hero::CARRYING; });
}

template <class Mount>
void ride(Stage& stage) {
  take_seat(stage.hero(), kind<Mount>);
  stage.run(2);
}

template <class Goose>
void fly(Stage& stage) {
  constexpr double kHigh = 120, kBelow = 70;
  Hero& hero = stage.hero();
  hero.y -= kHigh;
  auto& goose = stage.place<Goose>(hero.x, hero.y + kBelow);
  goose.inpelto = Vehicle::EMPTY;
  stage.run_until([&goose] { return goose.inpelto == Vehicle::TAKEN; });
  stage.run(30);
}

struct Place {
  const char* name;
  void (*prepare)(Stage& stage);
  int rests;
  std::vector<Style> styles;
  Theme theme = "ground";
  bool night = false;
};
const std::vector<Style> kAll = {ORVO, TESK, PELK, KAVRA};
// In all his forms, and in one of them.
const Place kPlaces[] = {{" on land", stand, 45, kAll},
                         {" in water", stand, 12, kAll, "underwater"},
                         {" at a vine", climb, 1, kAll}};
const Place kMounts[] = {{" on ice", stand, 320, kAll, "snow", true},
                         {" with full hands", carry, 50, {TESK, PELK, KAVRA}},
                         {" in a shoe", ride<Tobbelshoe>, 45, {ORVO, TESK}},
                         {" in a spiked shoe", ride<Tobbelshoe2>, 45, {ORVO, TESK}},
                         {" in a sauce boat", ride<Tobbel_ossel>, 45, kAll},
                         {" on an anteater", ride<Drovi2>, 45, {PELK}},
                         {" on a red anteater", ride<Drovi_red>, 45, {PELK}},
                         {" on a goose", fly<Clown>, 24, kAll},
                         {" on a red goose", fly<Clown_fire>, 24, kAll},
                         {" on a cloud", fly<Cloud_cumbel>, 18, kAll}};

// They float and slide farther.
int rests(const Place& place, Form form) {
  constexpr int kBalloon = 64, kPenguin = 30;
  return form == BALLOON                                  ? kBalloon
         : form == PENGUIN && place.theme == "underwater" ? kPenguin
                                                          : place.rests;
}

}  // namespace

std::vector<Situation> all_situations() {
  std::vector<Situation> all;
  auto add = [&all](const Place& place, Style style, Form form) {
    if (std::ranges::count(place.styles, style) == 0) return;
    all.push_back({"style " + std::to_string(style) + ", form " + std::to_string(form) + place.name,
                   style, form, place.theme, place.night, place.prepare, rests(place, form)});
  };
  for (Style style : kAll) {
    for (const Place& place : kPlaces)
      for (Form form : forms_of(style)) add(place, style, form);
    for (const Place& place : kMounts) add(place, style, BIG);
  }
  return all;
}

Situated::Situated(const Situation& situation, double x, int way)
    : Stage(situation.style, situation.theme, situation.night) {
  global.powerup = situation.form;
  global.instance_deactivate = false;
  level()->x = x;
  play(x).direct = way;
  situation.prepare(*this);
}

void put_on_pipe(Hero& hero, double ahead) {
  constexpr double kTop = Stage::kFloor - 2 * kCell;
  auto &near = make<Tuberia>(0, 0), &far = make<Tuberia>(0, 0);
  near.lay({.x = hero.x - kCell, .y = kTop, .direct_t = Mouth::UP});
  far.lay({.x = hero.x + ahead, .y = kTop, .direct_t = Mouth::UP});
  near.join(far);
  hero.y = kTop - Hero::kHeight;
}

void hold_only(Stage& stage, std::string_view keys) {
  const std::pair<char, int> all[] = {{'l', global.izquierda},     {'r', global.derecha},
                                      {'u', global.arriba},        {'d', global.abajo},
                                      {'j', global.saltar},        {'s', global.saltar_spin},
                                      {'b', global.lanzar_agarrar}};
  for (const auto& [letter, key] : all)
    keys.find(letter) != keys.npos ? stage.hold(key) : stage.release(key);
}
