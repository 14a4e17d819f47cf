#include <cmath>
#include <numbers>

#include "art/enemies/walkers/husks.h"
#include "art/enemies/walkers/jerboa.h"
#include "art/picture.h"

// What lies on the ground and can be kicked: jerboas' burrows that spin, stir and are looked out
// of, beetles' and burrs' shells, and two hollow ones that make a helmet.
namespace art {
namespace {

constexpr int kSpin = 4, kStir = 2;
constexpr int kSeams = 6;

Figure closed_burrow(const Jerboa& jerboa, double turn) {
  return burrow(jerboa, 8, 9, 6.7, 5.8, turn);
}
Figure sized(Figure f, const Jerboa& jerboa) { return f.scale(jerboa.size, jerboa.size, 0, 0); }

Drawing spin(const Jerboa& jerboa) {
  return [&jerboa](Style, int frame) {
    return sized(closed_burrow(jerboa, 2.0 * frame / kSpin), jerboa);
  };
}

// Its owner tries the ground with one foot after the other.
Drawing stir(const Jerboa& jerboa) {
  return [&jerboa](Style, int frame) {
    Figure f;
    for (int side : {-1, 1}) {
      const bool out = (side > 0) == (frame > 0);
      f.limb(kSand, 8 + side * 4, 12.6, 8 + side * (out ? 6 : 5), out ? 14 : 13.6, 1.2);
    }
    return sized(f.add(closed_burrow(jerboa, 0.5), 0, -0.8), jerboa);
  };
}

// Somebody else sits in it; in the second frame one sees his eyes.
Drawing inside(const Jerboa& jerboa) {
  return [&jerboa](Style, int eyes) {
    Figure f = closed_burrow(jerboa, 0.5);
    f.ellipse(kDark, 8, 12.6, 3.8, 1.7).bare();
    f = sized(f, jerboa);
    const double size = jerboa.size;
    for (double x : {6.0, 9.0})
      if (eyes) f.dot(kWhite, 4, x * size, 12 * size, size, size * 2);
    return f;
  };
}

// The beetle's horn stands at its shell's edge: 1 right, -1 left.
Figure horn(const Material& shell, double side) {
  Figure f;
  return f.curve(shell, {8 + side * 4, 7}, {8 + side * 6, 5.4}, {8 + side * 5, 2}, 1.3, 0.6);
}

// The beetle's and the spiny's, with their owner asleep inside. Seams and horn or spikes go round.
Figure closed_shell(const Material& shell, bool spikes, double turn, double size) {
  Figure around, dome;
  for (int i = 0; i < kSeams; ++i) {
    const double angle = (i + turn) * 2 * std::numbers::pi / kSeams;
    const double aside = -std::cos(angle);
    if (std::sin(angle) <= 0) continue;
    if (spikes)
      around.add(
          Figure().polygon(kBone, {{5.6, 6}, {8, 0.6}, {10.4, 6}}, 0.1).turn(-66 * aside, 8, 10));
    else if (i % 2 == 0)
      dome.curve(shell, {8, 4.8}, {8 + 4 * aside, 5.8}, {8 + 5.8 * aside, 11}, 0.5 / size + 0.1)
          .tone(0)
          .bare();
  }
  if (!spikes) around.add(horn(shell, std::cos(turn * std::numbers::pi)));
  Figure f = around.ellipse(shell, 8, spikes ? 9.6 : 9.2, spikes ? 5.4 : 6.4, spikes ? 4.6 : 4.8);
  f.ellipse(spikes ? kLeather : kSand, 8, 12.8, 5, 1.6);
  f.ellipse(shell, 8, 11.8, spikes ? 5.9 : 6.4, 1.9).tone(spikes ? 0.7 : 0.45);
  f.add(dome).scale(size, size, 0, 0);
  const double lid = std::round(12 * size);
  for (double x : {5.0, 9.0}) f.dot(kDark, 0, x * size, lid, 2 * size, size);
  return f;
}
Drawing rolling(const Material& shell, bool spikes, double size = 1) {
  return [&shell, spikes, size](Style, int frame) {
    return closed_shell(shell, spikes, 0.5 + 2.0 * frame / kSpin, size);
  };
}

// Nobody is in it: one looks into the hollow.
Figure hollow(const Material& shell, bool spikes) {
  Figure f;
  if (spikes)
    for (double lean : {-52.0, -18.0, 18.0, 52.0}) {
      Figure spike;
      spike.polygon(kBone, {{6.5, 4.4}, {8, 0.6}, {9.5, 4.4}}, 0.2);
      f.add(spike.turn(lean, 8, 11));
    }
  else
    f.add(horn(shell, 1));
  f.ellipse(shell, 8, 9.4, 6.5, 5.2).ellipse(shell, 8, 12.2, 6.6, 2.6).tone(0.4).soft();
  return f.ellipse(kDark, 8, 12.5, 5.4, 1.9).bare();
}
Drawing hollow_beetle(const Material& shell) {
  return [&shell](Style, int) { return hollow(shell, false); };
}
Figure hollow_spiny(Style, int) { return hollow(kHusk, true); }
Drawing fallen(const Drawing& drawing) {
  return [drawing](Style style, int frame) { return drawing(style, frame).flip(8); };
}

Frame lying(const Jerboa& jerboa, int frames) { return jerboa_frame(jerboa, frames, 2); }
const Frame kEmpty = lying(kGreenJerboa, 1);
constexpr Frame corpses(int frames) {
  return {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = frames};
}
constexpr Frame kCorpse = corpses(1);

// `colour`: "" or "_red"; `size`: "" or "_b".
Entries shells(const Jerboa& jerboa, const std::string& colour, const std::string& size) {
  const Frame stirring = lying(jerboa, kStir);
  Entries all = in_all_styles("shell" + colour + size, lying(jerboa, kSpin), spin(jerboa));
  all += in_styles({ORVO, TESK}, "shell" + colour + "_wakeup" + size, stirring, stir(jerboa));
  return all += in_style(PELK, "spr_shell" + colour + "_inside" + size, stirring, inside(jerboa));
}

const Pictures pictures = {
    shells(kGreenJerboa, "", ""),
    shells(kRedJerboa, "_red", ""),
    shells(kBigGreenJerboa, "", "_b"),
    shells(kBigRedJerboa, "_red", "_b"),

    in_all_styles("shell_hubbet", lying(kGreenJerboa, kSpin), rolling(kBeetle, false)),
    in_styles({ORVO, TESK}, "shell_hubbet_night", lying(kGreenJerboa, kSpin),
              rolling(kDarkBeetle, false)),
    in_all_styles("shell_hubbet_b", lying(kBigGreenJerboa, kSpin), rolling(kBeetle, false, 2)),
    in_styles({ORVO, TESK}, "shell_hubbet_night_b", lying(kBigGreenJerboa, kSpin),
              rolling(kDarkBeetle, false, 2)),
    // The second frame: where it is dark.
    in_all_styles(
        "shell_hubbet_deads", corpses(2),
        [](Style style, int dark) {
          return closed_shell(dark && style <= TESK ? kDarkBeetle : kBeetle, false, 0.5, 1).flip(8);
        }),
    in_all_styles("spiny_dead", lying(kGreenJerboa, kSpin), rolling(kHusk, true)),
    in_all_styles("shell_spiny_deads", kCorpse, fallen(rolling(kHusk, true))),

    in_all_styles({"spr_ORVO_shell_empty", "spr_TESK_shell_empty", "spr_shell_hubbet_empty",
                   "spr_KAVRA_shell_hubbet_empty"},
                  kEmpty, hollow_beetle(kBeetle)),
    in_styles({ORVO, TESK}, "shell_empty_night", kEmpty, hollow_beetle(kDarkBeetle)),
    in_all_styles({"spr_ORVO_shell_empty_spiny", "spr_TESK_shell_spiny_empty",
                   "spr_shell_spiny_empty", "spr_KAVRA_shell_spiny_empty"},
                  kEmpty, hollow_spiny),
    in_all_styles({"spr_ORVO_shell_hubbet_empty_deads", "spr_TESK_shell_hubbet_empty_deads",
                   "spr_hubbet_empty_deads", "spr_KAVRA_shell_hubbet_empty_deads"},
                  kCorpse, fallen(hollow_beetle(kBeetle))),
    in_styles({ORVO, TESK}, "shell_hubbet_empty_night_deads", kCorpse,
              fallen(hollow_beetle(kDarkBeetle))),
    in_all_styles({"spr_ORVO_shell_spiny_empty_deads", "spr_TESK_shell_spiny_empty_deads",
                   "spr_spiny_empty_deads", "spr_KAVRA_shell_spiny_empty_deads"},
                  kCorpse, fallen(hollow_spiny)),
    // The second pose: where it is dark.
    one_sheet("spr_hubbet_shell_res", {.width = 16, .height = 16, .frames = 2},
              [](Style style, int dark) {
                return hollow(dark && style <= TESK ? kDarkBeetle : kBeetle, false);
              }),
    one_sheet("spr_spiny_shell_res", {.width = 16, .height = 16}, hollow_spiny),
};

}  // namespace
}  // namespace art
