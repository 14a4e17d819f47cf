/*
 * Builds a list of short scripted scenes for the present style and plays them on a test stage.
 * Each scene pairs a closure that sets the stage with key presses timed by frame, so listing
 * changes nothing in the world; the work happens when play() runs the closure and then steps the
 * frames. Names are put together from the kind or form and the situation, and callers can take
 * them apart again. Placing goes through place(), which swaps a builder's resource for what it
 * becomes in play. The style is read from global.apariencia while listing, so it must be set
 * beforehand.
 */
#include "tests/whole/encounters.h"

#include "editor/placeable.h"
#include "level/gadgets/vine.h"
#include "level/land/lava_water.h"

namespace {

// Indexed by Style in forms_of(), so the rows must stand in the order of its values.
const std::vector<Form> kForms[] = {{SMALL, BIG, FIRE, SUPERBALL, GIANT, HEN, COSTUME},
                                    {SMALL, BIG, FIRE, LEAF, FROG, HAMMER},
                                    {SMALL, BIG, FIRE, CAPE, BALLOON},
                                    {SMALL, BIG, FIRE, PROPELLER, ACORN, PENGUIN}};

// Indexed by style like kForms, and each form here must also stand in that style's row there.
constexpr Form kThrower[] = {COSTUME, HAMMER, FIRE, PENGUIN};

// He walks against it, falls on it from above, stands in it, or it falls on him.
enum Way { BESIDE, BELOW, INSIDE, ABOVE };
// Indexed by Way: a new way needs its words at the same place, with the leading space that parts
// them from the kind's name.
constexpr const char* kWays[] = {" beside him", " below him", " where he is", " above him"};
constexpr double kStep = 40, kFall = 80;

Encounter meeting(KindId placed, Way way, int extras = 0) {
  constexpr int kFrames = 90, kJumpEvery = 20;
  const char* worn = extras == WITH_WINGS ? " with wings" : extras != 0 ? " on a parachute" : "";
  // The closure copies its values, because it runs in play(), long after this function has
  // returned.
  Encounter met{kind_name(placed) + std::string(worn) + kWays[way],
                [=](Stage& stage) {
                  Hero& hero = stage.hero();
                  hero.start_flicker();  // one touch does not end it
                  // The floor given is the height of his feet. BESIDE puts the thing 40 further
                  // right, and ABOVE puts its floor 80 higher, so that it has room to drop.
                  place(placed, hero.x - 8 + (way == BESIDE ? kStep : 0),
                        hero.y + Hero::kHeight - (way == ABOVE ? kFall : 0), extras);
                  // He is lifted only after placing, since the thing's height is reckoned from
                  // where he stood.
                  if (way == BELOW) hero.y -= kFall;
                },
                {{global.lanzar_agarrar, 0, kFrames}},
                kFrames};
  // The thing stands to his right, so holding right for all 90 frames walks him into it.
  if (way == BESIDE) met.keys.push_back({global.derecha, 0, kFrames});
  // Presses begin at 0, 20, 40, 60 and 80 and last one frame, so he also meets the thing from
  // below and while leaving the floor.
  for (int frame = 0; frame < kFrames; frame += kJumpEvery)
    met.keys.push_back({global.saltar, frame, frame + 1});
  return met;
}

// He throws at it whatever his form throws.
Encounter shot(KindId placed, Form form) {
  constexpr int kFrames = 70, kThrowEvery = 16, kHolds = 4;
  constexpr double kAway = 56;
  Encounter met{kind_name(placed) + std::string(" before form ") + std::to_string(form),
                [=](Stage& stage) {
                  // Set when the scene is played and not when it is listed, as all scenes are
                  // listed before the first one runs.
                  global.powerup = form;
                  place(placed, stage.hero().x + kAway, stage.hero().y + Hero::kHeight);
                },
                {},
                kFrames};
  // Throws begin at 0, 16, 32, 48 and 64. The last lets go at 68, still within the 70 frames.
  for (int frame = 0; frame < kFrames; frame += kThrowEvery)
    met.keys.push_back({global.lanzar_agarrar, frame, frame + kHolds});
  return met;
}

enum Where { ON_LAND, AT_A_WALL, IN_WATER, AT_A_VINE, UNDER_A_CEILING };
constexpr const char* kWheres[] = {" on land", " at a wall", " in water", " at a vine",
                                   " under a ceiling"};

Encounter move(Form form, Where where, const char* does, std::vector<Press> keys, int frames) {
  return {"form " + std::to_string(form) + does + kWheres[where],
          [=](Stage& stage) {
            global.powerup = form;
            // His position is read only after these frames, so the wall, vine or ceiling is set by
            // where he is in this form.
            stage.run(5);
            const double x = stage.hero().x, y = stage.hero().y;
            if (where == AT_A_WALL) stage.wall(x + 32, y - 160, 1, 12);
            if (where == IN_WATER) {
              global.bg_level = "beach";
              make<Lava_water>(0, y - 120);
            }
            // Eight pieces, 16 apart, reach from the floor at his feet to 112 above it.
            if (where == AT_A_VINE)
              for (int i = 0; i < 8; ++i) place(kind<Vine_res>, x - 8, y + Hero::kHeight - 16 * i);
            if (where == UNDER_A_CEILING) stage.wall(x - 160, y + Hero::kHeight - 80, 20, 1);
          },
          std::move(keys), frames};
}

Encounter hanging_vine() {
  return {"a vine grows down",
          [](Stage& stage) { make<Beanstalk>(stage.hero().x + 40, 240).downwards = true; },
          {},
          40};
}

void add_moves(std::vector<Encounter>& all) {
  const int right = global.derecha, left = global.izquierda, run = global.lanzar_agarrar,
            jump = global.saltar, spin = global.saltar_spin, up = global.arriba,
            down = global.abajo;
  for (Form form : forms_of(global.apariencia)) {
    // Under a ceiling only the jump matters, so each form gets this one scene and five more in
    // each of the four other places: 21 in all.
    all.push_back(move(form, UNDER_A_CEILING, " jumps", {{jump, 0, 30}}, 30));
    for (Where where : {ON_LAND, AT_A_WALL, IN_WATER, AT_A_VINE}) {
      auto add = [&](const char* does, std::vector<Press> keys, int frames) {
        all.push_back(move(form, where, does, std::move(keys), frames));
      };
      // Keys may end after the scene does: run and left are still held when it stops at 170.
      add(" runs and turns", {{right, 0, 150}, {run, 0, 200}, {left, 150, 200}}, 170);
      add(" jumps", {{right, 0, 120}, {jump, 0, 20}, {jump, 30, 120}}, 120);
      add(" spins", {{right, 0, 120}, {spin, 0, 20}, {spin, 30, 120}}, 120);
      add(" climbs", {{up, 0, 60}}, 60);
      add(" attacks", {{run, 0, 10}, {jump, 10, 30}, {run, 20, 40}, {down, 40, 60}}, 70);
    }
  }
}

}  // namespace

const std::vector<Form>& forms_of(Style style) { return kForms[style]; }

// Keys change before the frame is run, so a press from 0 already counts in the first one. Presses
// are taken in list order: at 150 right is let go before left is held. A result equal to `frames`
// can mean either that `seen` agreed on the last frame or that it never did.
int Encounter::play(Stage& stage, const std::function<bool(int frame)>& seen) const {
  prepare(stage);
  for (int frame = 0; frame < frames; ++frame) {
    for (const Press& press : keys) {
      if (press.from == frame) stage.hold(press.key);
      if (press.to == frame) stage.release(press.key);
    }
    stage.run(1);
    if (seen(frame)) return frame + 1;
  }
  return frames;
}

void place(KindId placed, double x, double floor, int extras) {
  auto& thing = static_cast<Parent_resource&>(*world.make(placed, x, floor - kCell));
  // Moves it so that bottom() comes to floor - 1: with the floor at 400 and a bottom of 407, y
  // goes up by 8. The height of the kind thus does not matter.
  thing.y -= thing.bottom() + 1 - floor;
  thing.wings = extras & WITH_WINGS;
  thing.paracaidas = extras & WITH_PARACHUTE;
  // Wings and parachute must be set before this, as it builds from the resource; the resource
  // itself is then removed and only its product stays.
  thing.build_for_play();
  remove(thing);
}

std::vector<Encounter> all_encounters() {
  std::vector<Encounter> all;
  for (KindId placed : placeable_kinds()) {
    for (Way way : {BESIDE, BELOW, INSIDE, ABOVE}) all.push_back(meeting(placed, way));
    // Extras are tried only where the builder offers that button, and only from above.
    for (int extra : {WITH_WINGS, WITH_PARACHUTE})
      if (placeable(placed)->buttons & extra) all.push_back(meeting(placed, BELOW, extra));
    all.push_back(shot(placed, kThrower[global.apariencia]));
  }
  add_moves(all);
  all.push_back(hanging_vine());
  return all;
}

bool faces_right(Instance& thing) {
  static Canvas canvas(1, 1);
  std::optional<bool> right;
  // The first picture drawn decides; whatever is drawn after it is ignored.
  canvas.witness = [&right](Sprite, double, double, double, const Look& look) {
    if (!right) right = look.xscale > 0;
  };
  thing.draw(canvas);
  // The canvas outlives this call but the witness refers to a local, so it must be let go here.
  canvas.witness = nullptr;
  return right.value_or(thing.xscale > 0);
}

std::string word_of(std::string_view name) {
  // One pass in this order takes off the kind and then the style: "spr_ORVO_quelo" becomes
  // "quelo". A style standing before the kind would leave the kind on.
  for (std::string_view tag : {"snd_", "bgm_", "spr_", "ORVO_", "TESK_", "PELK_", "KAVRA_"})
    if (name.starts_with(tag)) name.remove_prefix(tag.size());
  return std::string(name);
}
