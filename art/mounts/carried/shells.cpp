#include "art/enemies/walkers/brush.h"
#include "art/enemies/walkers/tailorbird.h"
#include "art/enemies/walkers/thimble.h"
#include "art/picture.h"

// What lies on the ground and can be kicked: tailorbirds' spools that spin, stir and are looked
// out of, beetles' thimbles and brushes, and two with nobody in them, that make a helmet.
namespace art {
namespace {

constexpr int kSpin = 4, kStir = 2;

Figure lying_spool(const Tailorbird& bird, double turn) {
  return spool(bird, 8, 9.2, 6.8, 5.8, turn);
}
Figure sized(Figure f, const Tailorbird& bird) { return f.scale(bird.size, bird.size, 0, 0); }

Drawing spin(const Tailorbird& bird) {
  return [&bird](Style style, int frame) {
    return sized(lying_spool(of(style, bird), frame / double(kSpin)), bird);
  };
}

// Its owner tries the ground with one foot after the other.
Drawing stir(const Tailorbird& bird) {
  return [&bird](Style style, int frame) {
    Figure f;
    for (int side : {-1, 1}) {
      const bool out = (side > 0) == (frame > 0);
      f.limb(kBirdLeg, 8 + side * 4, 13, 8 + side * (out ? 6 : 5), out ? 14 : 13.6, 1);
    }
    return sized(f.add(lying_spool(of(style, bird), 0), 0, -0.8), bird);
  };
}

// Somebody else sits in it; in the second frame his eyes look out between the threads.
Drawing inside(const Tailorbird& bird) {
  return [&bird](Style style, int eyes) {
    Figure f = sized(lying_spool(of(style, bird), 0), bird);
    const double size = bird.size;
    for (double x : {6.0, 9.0})
      if (eyes)
        f.dot(kWhite, 4, x * size, 8 * size, size, size * 2)
            .dot(kDark, 0, (x - 1) * size, 7 * size, 2 * size, size);
    return f;
  };
}

// Its eyes are shut.
Figure brush(Style style, int turn) {
  return tumbling_brush(style, turn).dot(kSand, 3, 5, 9, 2, 1).dot(kSand, 3, 9, 9, 2, 1);
}

// The mouse's, with its owner inside: he looks out of a hole in it, and his tail lies outside.
Figure closed_thimble(Style style, const Material& metal, double turn, double size) {
  Figure f;
  f.curve(kRoseCloth, {4, 13}, {1.6, 14.4}, {1.8, 11}, 0.6);
  f.add(thimble(style, metal, 8, 14.6, 5.8, 12, turn));
  f.box(kDark, 5, 12, 6, 3, 0).tone(0);
  f.polygon(kDark, {{5, 14}, {5, 10.4}, {6.6, 8.8}, {9.4, 8.8}, {11, 10.4}, {11, 14}}, 0.2)
      .bare()
      .tone(0);
  f.ellipse(kFur, 8, 12.2, 2.6, 1.9).bare().tone(0.6);
  f.circle(kRoseCloth, 8, 12, 0.8).bare().tone(0.6);
  f.scale(size, size, 0, 0);
  for (double x : {6.0, 9.0}) f.dot(kWhite, 4, x * size, 9 * size, size, 2 * size);
  return f.as_drawn();
}
Drawing rolling(const Material& metal, double size = 1) {
  return [&metal, size](Style style, int frame) {
    return closed_thimble(style, metal, frame / double(kSpin), size);
  };
}

// Nobody is in it: it has toppled over, and one looks into the hollow. That is light: dark, it
// would pass for a gun's. Tesk's has lost the waist of a bell, Pelk's lies flat.
Figure hollow_thimble(Style style, const Material& metal) {
  Figure f = thimble(style == TESK ? KAVRA : style, metal, 8, 12.6, 5, 9.6, 0);
  f.ellipse(metal, 8, 12.6, 5.4, 2.9).tone(0.9);
  f.ellipse(kSand, 8, 12.6, 4.4, 2.1).bare().tone(0.2);
  f.ellipse(kSand, 8, 13.6, 3.5, 1.3).bare().tone(0.8);
  if (style == PELK) return f.turn(-90, 8, 8).move(0, 1.4).as_drawn();
  return f.turn(-58, 8, 8).move(0.7, -0.7).as_drawn();
}
Drawing hollow_beetle(const Material& metal) {
  return [&metal](Style style, int) { return hollow_thimble(style, metal); };
}

// A brush that nobody walks in has toppled over, and has a strap to take it by.
Figure strapped_brush(Style style, int) {
  Figure f;
  f.path(kTealCloth, {{4, 11}, {4.6, 14.6}, {11.4, 14.6}, {12, 11}}, 0.8).tone(0.8);
  return f.add(scrubbing_brush(style, 8, 6.8)).turn(80, 8, 8).as_drawn();
}
Drawing fallen(const Drawing& drawing) {
  return [drawing](Style style, int frame) { return drawing(style, frame).flip(8); };
}

Frame lying(const Tailorbird& bird, int frames) { return tailorbird_frame(bird, frames, 2); }
const Frame kEmpty = lying(kBlueTailorbird, 1);
constexpr Frame corpses(int frames) {
  return {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = frames};
}
constexpr Frame kCorpse = corpses(1);

// `colour`: "" or "_red"; `size`: "" or "_b".
Entries shells(const Tailorbird& bird, const std::string& colour, const std::string& size) {
  const Frame stirring = lying(bird, kStir);
  Entries all = in_all_styles("shell" + colour + size, lying(bird, kSpin), spin(bird));
  all += in_styles({ORVO, TESK}, "shell" + colour + "_wakeup" + size, stirring, stir(bird));
  return all += in_style(PELK, "spr_shell" + colour + "_inside" + size, stirring, inside(bird));
}

const Pictures pictures = {
    shells(kBlueTailorbird, "", ""),
    shells(kRedTailorbird, "_red", ""),
    shells(kBigBlueTailorbird, "", "_b"),
    shells(kBigRedTailorbird, "_red", "_b"),

    in_all_styles("shell_hubbet", lying(kBlueTailorbird, kSpin), rolling(kBeetle)),
    in_styles({ORVO, TESK}, "shell_hubbet_night", lying(kBlueTailorbird, kSpin),
              rolling(kDarkBeetle)),
    in_all_styles("shell_hubbet_b", lying(kBigBlueTailorbird, kSpin), rolling(kBeetle, 2)),
    in_styles({ORVO, TESK}, "shell_hubbet_night_b", lying(kBigBlueTailorbird, kSpin),
              rolling(kDarkBeetle, 2)),
    // The second frame: where it is dark.
    in_all_styles(
        "shell_hubbet_deads", corpses(2),
        [](Style style, int dark) {
          return closed_thimble(style, dark && style <= TESK ? kDarkBeetle : kBeetle, 0, 1).flip(8);
        }),
    in_all_styles("spiny_dead", lying(kBlueTailorbird, kSpin), brush),
    in_all_styles("shell_spiny_deads", kCorpse, fallen(brush)),

    in_all_styles({"spr_ORVO_shell_empty", "spr_TESK_shell_empty", "spr_shell_hubbet_empty",
                   "spr_KAVRA_shell_hubbet_empty"},
                  kEmpty, hollow_beetle(kBeetle)),
    in_styles({ORVO, TESK}, "shell_empty_night", kEmpty, hollow_beetle(kDarkBeetle)),
    in_all_styles({"spr_ORVO_shell_empty_spiny", "spr_TESK_shell_spiny_empty",
                   "spr_shell_spiny_empty", "spr_KAVRA_shell_spiny_empty"},
                  kEmpty, strapped_brush),
    in_all_styles({"spr_ORVO_shell_hubbet_empty_deads", "spr_TESK_shell_hubbet_empty_deads",
                   "spr_hubbet_empty_deads", "spr_KAVRA_shell_hubbet_empty_deads"},
                  kCorpse, fallen(hollow_beetle(kBeetle))),
    in_styles({ORVO, TESK}, "shell_hubbet_empty_night_deads", kCorpse,
              fallen(hollow_beetle(kDarkBeetle))),
    in_all_styles({"spr_ORVO_shell_spiny_empty_deads", "spr_TESK_shell_spiny_empty_deads",
                   "spr_spiny_empty_deads", "spr_KAVRA_shell_spiny_empty_deads"},
                  kCorpse, fallen(strapped_brush)),
    // The second pose: where it is dark.
    one_sheet("spr_hubbet_shell_res", {.width = 16, .height = 16, .frames = 2},
              [](Style style, int dark) {
                return hollow_thimble(style, dark && style <= TESK ? kDarkBeetle : kBeetle);
              }),
    one_sheet("spr_spiny_shell_res", {.width = 16, .height = 16}, strapped_brush),
};

}  // namespace
}  // namespace art
