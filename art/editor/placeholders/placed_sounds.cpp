/*
 * Draws the sounds of the editor as 22 px icons, as the same icons shrunk to a 16 px cell, and as
 * 48 px animations for play. A table ties a sound to a body function of time: the icon freezes it
 * at a chosen moment, the animation runs it from frame to frame over a second figure that is drawn
 * around it. Nothing is kept between frames, so any frame can be drawn alone. Two sounds move in
 * scenes of their own, which take the whole 48 px and bypass the table's animation.
 */
#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/bosses/enamel.h"
#include "art/lettering.h"
#include "art/picture.h"
#include "editor/icon_names.h"

// The sounds that can be hidden in a level: as icons, as they lie in the level, and what one sees
// when the hero sets them off.
namespace art {
namespace {

using icon::SoundIcon;
using enum icon::SoundIcon;

// The bodies are laid out in literal numbers for this square, with 11 as its middle, so a new size
// here would not rescale them.
constexpr double kSize = 22, kMiddle = kSize / 2;  // of an icon
// The figures around a body count from 24, the middle of this scene, again in literal numbers.
constexpr int kScene = 48;                         // of what is seen in play
constexpr double kCell = 16;

constexpr double kRound = 2 * std::numbers::pi;

// clang-format off
constexpr Material kPig   {{0x8a2f4f, 0xc4587a, 0xf48fa8, 0xffb8c4, 0xffe2e4}};
constexpr Material kFur   {{0x4a3a5c, 0x7a6688, 0xb8a4b8, 0xe0d0d8, 0xfff6f2}};
constexpr Material kSpark {{0x2f6fe0, 0x58b4ff, 0xa8ecff, 0xe4fcff, 0xffffff}};
// clang-format on

// From 0 up to 1 and back, so many times.
double wave(double time, double times) { return 0.5 - 0.5 * std::cos(kRound * time * times); }
// How far `time` has come between two moments, held at 0 before and at 1 after: part(0.3, 0.2,
// 0.6) is 0.25. The two moments must differ, or it divides by zero.
double part(double time, double from, double to) {
  return std::clamp((time - from) / (to - from), 0.0, 1.0);
}

// --- Parts -----------------------------------------------------------------------------------

Figure head(const Material& skin) { return Figure().circle(skin, 11, 11, 8.4).bulge(4); }

// `up` shifts the middle of the stroke against its ends. As y grows downwards, the default arches
// the lids for a laugh, while the baby passes 1.2 to let them sag.
Figure shut_eyes(double y, double up = -1.6) {
  Figure f;
  for (double x : {7.6, 14.4})
    f.path(kDark, {{x - 1.8, y}, {x, y + up}, {x + 1.8, y}}, 0.6).bare().tone(0);
  return f;
}
Figure open_eyes(double y, double height = 2.5) {
  return Figure().dot(kDark, 0, 7, y, 1.5, height).dot(kDark, 0, 13.5, y, 1.5, height);
}
Figure mouth(double y, double width, double height) {
  return Figure().ellipse(kRedShell, 11, y, width, height).bare().tone(0);
}

// Spokes at even angles, the first straight up and the rest clockwise, thinning outwards to 0.7 of
// `thick`. `first` turns the whole set, in radians.
Figure rays(const Material& ink, double x, double y, double from, double to, int number,
            double thick = 0.9, double first = 0) {
  Figure f;
  for (int i = 0; i < number; ++i) {
    const double angle = kRound * i / number + first;
    f.limb(ink, x + from * std::sin(angle), y - from * std::cos(angle), x + to * std::sin(angle),
           y - to * std::cos(angle), thick, thick * 0.7);
  }
  return f;
}

Figure twinkle(const Material& ink, double x, double y, double size) {
  Figure f;
  // Callers pass sizes that follow a sine down to zero, so a star too small to be seen yields an
  // empty figure.
  if (size < 0.8) return f;
  // The four inner corners lie this far out along both axes. A smaller share makes the points
  // thinner.
  const double waist = size * 0.22;
  return f
      .polygon(ink,
               {{x, y - size},
                {x + waist, y - waist},
                {x + size, y},
                {x + waist, y + waist},
                {x, y + size},
                {x - waist, y + waist},
                {x - size, y},
                {x - waist, y - waist}},
               0.3)
      .bulge(1.6);
}

// x and y are the middle of the note's head; the stem rises from its right side.
Figure single_note(const Material& ink, double x, double y) {
  Figure f;
  f.limb(ink, x + 2, y, x + 2, y - 8, 0.8)
      .curve(ink, {x + 2, y - 8}, {x + 5, y - 7}, {x + 5, y - 4}, 0.8)
      .soft();
  return f.ellipse(ink, x, y, 2.6, 2, 20).soft();
}
// x lies midway between the two heads. The right head sits 2 px higher, and the beam climbs by the
// same 2 px, which keeps both stems 9 px long.
Figure double_note(const Material& ink, double x, double y) {
  Figure f;
  f.path(ink, {{x - 2, y}, {x - 2, y - 9}, {x + 6, y - 11}, {x + 6, y - 2}}, 0.8);
  f.limb(ink, x - 2, y - 8.4, x + 6, y - 10.4, 1.5).soft();
  return f.ellipse(ink, x - 4, y, 2.6, 2, 20).soft().ellipse(ink, x + 4, y - 2, 2.6, 2, 20).soft();
}

// --- Faces -----------------------------------------------------------------------------------

Figure oops(double) {  // it has dropped something
  Figure f = head(kTealCloth).add(open_eyes(7));
  f.path(kRedShell, {{7.6, 14.6}, {9.4, 13.4}, {11, 14.8}, {12.6, 13.4}, {14.4, 14.6}}, 0.7)
      .bare()
      .tone(0);
  return f.ellipse(kPipe, 18.2, 5.4, 1.6, 2.4);
}

// The time goes unused, but the parameter has to stay: the table holds pointers to functions that
// take one double.
Figure scream(double) {
  Figure f = head(kBone);
  f.circle(kWhite, 7.4, 8, 2.2).bare().tone(1).circle(kWhite, 14.6, 8, 2.2).bare().tone(1);
  f.dot(kDark, 0, 7, 7.5).dot(kDark, 0, 14, 7.5).add(mouth(14.4, 2.2, 3.4));
  return f.ellipse(kSkin, 3.6, 14, 2, 3.4, -16).ellipse(kSkin, 18.4, 14, 2, 3.4, 16);
}

Figure laugh(double time) {
  const double shake = wave(time, 7);
  Figure f = head(kCoin).add(shut_eyes(9));
  f.ellipse(kRedShell, 11, 13.4, 4.4, 2.2 + 1.4 * shake).bare().tone(0);
  f.box(kWhite, 8, 11.4, 6, 1.4, 0.4).bare().tone(1);
  // The face gets wider as it gets flatter, about y 19 near the chin, and hops at the same moment.
  // All three follow `shake`, so they peak together.
  return f.scale(1 + 0.05 * shake, 1 - 0.05 * shake, 11, 19).move(0, -1.6 * shake);
}
Figure ha(double time) {
  Figure f;
  for (int i = 0; i < 4; ++i) {
    // The calls start 0.2 apart and last 0.38, so neighbours overlap. The second, for instance,
    // runs from 0.24 to 0.62.
    const double age = part(time, 0.04 + 0.2 * i, 0.42 + 0.2 * i);
    // part() holds its end values, so without this a call would hang at its first or last place
    // outside its own span.
    if (age <= 0 || age >= 1) continue;
    const double side = i % 2 ? 36 : 12;
    f.add(big_text("JA", side - 5, 13 - 10 * age, 8, 2, kWhite));
  }
  return f;
}

Figure baby(double time) {
  const double cry = wave(time, 2);
  Figure f;
  // Drawn before the head, which covers the root of the curl.
  f.curve(kWood, {11, 4}, {10, 0.6}, {13.4, 1.6}, 0.8);
  f.add(head(kSkin)).ellipse(kPig, 5, 13, 1.8, 1.4).bare().ellipse(kPig, 17, 13, 1.8, 1.4).bare();
  f.add(shut_eyes(8, 1.2));
  f.ellipse(kRedShell, 11, 14.4, 2.2 + 1.4 * cry, 1.4 + 1.8 * cry).bare().tone(0);
  // At 0.4 the mouth reaches down to about y 16.5, so a tongue around y 16 has to wait until it is
  // opened wider.
  if (cry > 0.4) f.ellipse(kPig, 11, 16, 1.6, 0.9).bare();
  return f.ellipse(kPipe, 5, 10.8, 1, 1.5).ellipse(kPipe, 17, 10.8, 1, 1.5);
}
Figure tears(double time) {
  Figure f;
  for (int i = 0; i < 12; ++i) {
    // Three whole rounds in one run, so the stream at time 1 would look as it does at time 0. Odd
    // and even tears fly to opposite sides.
    const double age = std::fmod(time * 3 + i / 6.0, 1.0), side = i % 2 ? 1 : -1;
    // A tear starts at y 20, rises to about 18 when its age is 0.29, then falls to 30, while it
    // moves from 6 to 17 px off the middle.
    const double far = 6 + 11 * age, y = 20 - 14 * age + 24 * age * age;
    f.ellipse(kPipe, 24 + side * far, y, 1.3, 1.8, side * 20 * (1 - 2 * age));
  }
  return f;
}

Figure ouch(double time) {
  const double throb = wave(time, 3);
  Figure f;
  // The middle rises by as much as the radius grows, so the lower edge stays at y 6.8, behind the
  // head that is drawn next.
  f.ellipse(kRedShell, 14.6, 4.2 - throb, 3, 2.6 + throb);  // the bump
  f.add(head(kSand));
  f.path(kDark, {{5.8, 7}, {8.6, 8.6}, {5.8, 10.2}}, 0.6).bare().tone(0);
  f.path(kDark, {{16.2, 7}, {13.4, 8.6}, {16.2, 10.2}}, 0.6).bare().tone(0);
  f.ellipse(kRedShell, 11, 14.6, 3, 1.6 + throb).bare().tone(0);
  return f.move(throb - 0.5, 0);
}
Figure stars(double time) {
  Figure f;
  for (int i = 0; i < 4; ++i) {
    // One and a half rounds are six quarters, and the four stars are alike and a quarter apart, so
    // the ring ends as it began.
    const double angle = kRound * (time * 1.5 + i / 4.0);
    f.add(twinkle(kCoin, 24 + 13 * std::sin(angle), 12 + 4 * std::cos(angle), 3));
  }
  return f;
}

// Three who are amazed together.
Figure crowd(double time) {
  Figure f;
  const Material* kSkins[] = {&kTealCloth, &kVioletCloth, &kOrangeCloth};
  // The middle one stands lower and is drawn last, in front of the other two.
  for (int i : {0, 2, 1}) {
    // Up and down again along half a sine. The later ones start 0.05 after one another, but all
    // are back down at 0.9.
    const double rise = std::sin(kRound / 2 * part(time, 0.05 * i, 0.9)), x = 5 + 6.0 * i;
    const double y = (i == 1 ? 13 : 9.4) - 1.5 * rise;
    f.circle(*kSkins[i], x, y, 4.4).bulge(2.4);
    f.dot(kDark, 0, x - 2, y - 2, 1, 1.5).dot(kDark, 0, x + 1, y - 2, 1, 1.5);
    f.ellipse(kRedShell, x, y + 1.8, 1.2, 0.7 + rise).bare().tone(0);
  }
  return f;
}
Figure amazement(double time) {
  Figure f;
  for (int i = 0; i < 3; ++i) {
    const double age = part(time, 0.1 + 0.18 * i, 0.6 + 0.18 * i);
    // A ring exists only inside its own span; it rises 9 px and widens by 1 px on the way.
    if (age > 0 && age < 1) f.ring(kWhite, 13 + 11.0 * i, 13 - 9 * age, 2.4 + age, 3 + age, 1.4);
  }
  return f;
}

Figure pig(double time) {
  const double hop = wave(time, 3);
  Figure f;
  f.polygon(kPig, {{3.4, 8}, {3, 2.4}, {8.4, 4}}, 0.8)
      .polygon(kPig, {{18.6, 8}, {19, 2.4}, {13.6, 4}}, 0.8);
  f.add(head(kPig)).add(open_eyes(7.4, 2));
  f.ellipse(kRoseCloth, 11, 12.6, 4, 2.9).bulge(1.4);
  f.dot(kDark, 0, 9, 11.5, 1, 2).dot(kDark, 0, 12, 11.5, 1, 2);
  if (hop > 0.3) f.ellipse(kRedShell, 11, 17.2, 2, 1).bare().tone(0);
  // Stretched about y 19 and then lifted, so the head is tallest at the top of its hop.
  return f.scale(1 - 0.06 * hop, 1 + 0.06 * hop, 11, 19).move(0, -3 * hop);
}
Figure curls(double time) {
  Figure f;
  for (int i = 0; i < 2; ++i) {
    // The same three beats as the pig's hop, but 0.08 earlier, so the strokes spread before the
    // pig is at its highest.
    const double side = i ? 1 : -1, out = wave(time + 0.08, 3);
    if (out > 0.35)
      for (double up : {-3.0, 2.0})
        f.limb(kWhite, 24 + side * 13, 21 + up, 24 + side * (14 + 4 * out), 21 + up * 1.8, 0.8);
  }
  return f;
}

// --- Things ----------------------------------------------------------------------------------

// A paper tongue rolls out of its mouthpiece and back.
Figure blower(double time) {
  // Rolled up at both ends of the run and fully out at 0.5, which is also the moment the icon
  // shows.
  const double out = std::sin(kRound / 2 * part(time, 0.05, 0.95));
  const double tip = 7 + 9 * out;
  Figure f;
  f.limb(kIron, 1.8, 17, 5, 15, 1.3);
  // Six pieces in alternating colours always span from the mouthpiece to the tip, so they lengthen
  // with it. They climb 0.4 px for each px to the right.
  for (int i = 0; i < 6; ++i) {
    const double x1 = 5 + (tip - 5) * i / 6, x2 = 5 + (tip - 5) * (i + 1) / 6;
    f.limb(i % 2 ? kCoin : kVioletCloth, x1, 15 - (x1 - 5) * 0.4, x2, 15 - (x2 - 5) * 0.4, 1.7)
        .soft();
  }
  // The roll shrinks as paper leaves it, and its middle is set one radius above the tip so that it
  // rests on the strip. Fully out, the tip is at (16, 10.6) and the roll's middle at y 8.4.
  const double curl = 4.4 - 2.2 * out, x = tip + 0.6, y = 15 - (tip - 5) * 0.4 - curl;
  return f.ring(kVioletCloth, x, y, curl, curl, 1.8).circle(kCoin, x, y, 1.1);
}
Figure confetti(double time) {
  const Material* kInks[] = {&kRedShell, &kLeaf, &kCoin, &kPipe, &kRoseCloth};
  Figure f;
  const double age = part(time, 0.2, 1);
  // Nothing flies before 0.2, when `age` is still 0.
  for (int i = 0; i < 12 && age > 0; ++i) {
    // The angles run from 0.3 to 2.61 radians, a fan above the horizontal, with three speeds in
    // turn so that the pieces don't form one arc.
    const double angle = 0.3 + i * 0.21, speed = 16 + 7 * (i % 3);
    const double x = 24 + speed * age * std::cos(angle), y = 20 - speed * age * std::sin(angle);
    // The growing square of the age pulls the pieces down again. The clamp keeps a 2 px piece
    // inside the scene, so far ones stop near its edge.
    f.box(*kInks[i % 5], std::clamp(x, 2.0, 44.0), std::clamp(y + 20 * age * age, 2.0, 44.0), 2, 2,
          0.3);
  }
  return f;
}

Figure hand() {
  Figure f;
  // The tips stand further apart than the roots, which spreads the fingers. The term with the
  // remainder makes the middle two 1 px longer.
  for (int finger = 0; finger < 4; ++finger)
    f.limb(kSkin, 6.4 + finger * 1.1, 12, 4.6 + finger * 2.1, 5.4 - (finger % 3 > 0), 1.25).soft();
  f.ellipse(kSkin, 8, 12.6, 3.6, 4).soft();
  f.limb(kSkin, 9, 13, 12.2, 9.6, 1.3);
  return f.box(kBlueCloth, 5, 16, 6, 3.4, 1);
}
Figure clap(double time) {
  const double apart = wave(time, 5);
  Figure f;
  // Both hands move 2 px outwards at the widest, in opposite directions, before the pair is made
  // smaller as one.
  f.add(hand().turn(-6, 8, 18), -1.2 - 2 * apart, 0);
  f.add(hand().mirror(8).turn(6, 8, 18), 7.2 + 2 * apart, 0);
  return f.scale(0.85, 0.85, 11, 17);
}
Figure claps(double time) {
  // Has to be the same wave as in clap(), as the rays are shown while the hands are close
  // together.
  const double apart = wave(time, 5);
  return apart < 0.45 ? rays(kCoin, 24, 20, 10, 13 + 4 * apart, 9, 0.9, kRound / 18) : Figure();
}

Figure horn(double time) {
  // Two presses, a short one and a long one. Each is a rise minus a later fall: at 0.1 the first
  // gives 1 - 0, at 0.2 it gives 1 - 1.
  const double squeeze = std::max(part(time, 0, 0.05) - part(time, 0.14, 0.2),
                                  part(time, 0.26, 0.32) - part(time, 0.76, 0.82));
  Figure f;
  f.limb(kGold, 8, 13, 13, 11, 1.4, 2)
      .polygon(kGold, {{12, 9.4}, {18.6, 4.4}, {20, 14.6}, {13, 12.8}}, 0.7);
  f.ellipse(kDark, 19, 9.4, 1.3, 4.6, 8).tone(0.3);
  return f.ellipse(kRedShell, 5.2, 13.6, 3.8 - 1.3 * squeeze, 3.4 + 0.6 * squeeze).bulge(3);
}
Figure toots(double time) {
  Figure f;
  // These spans follow the two presses in horn(); change them together, or sound waves appear
  // while the bulb is at rest.
  const bool loud = time < 0.15 || (time > 0.28 && time < 0.78);
  if (!loud) return f;
  const double beat = std::fmod(time * 12, 1.0);
  for (double far : {5.0, 9.0}) f.arc(kWhite, 30, 22, far + 2 * beat, -36, 46, 1.5);
  return f;
}

// Shared by the lamp and its rays so that both come on together. With 28 frames, frame 8 is still
// dark and frame 9 is lit.
constexpr double kLit = 0.29;

Figure lamp(double time) {
  const bool lit = time > kLit;
  Figure f;
  f.box(kIron, 8.2, 14.4, 5.6, 5, 1).circle(lit ? kCoin : kStone, 11, 8.8, 6.4).bulge(4);
  const Material& wire = lit ? kWhite : kDark;
  const double glow = lit ? 1 : 0.3;
  f.ring(wire, 11, 9, 2.2, 2, 0.9).bare().tone(glow);
  for (double x : {9.8, 12.2}) f.limb(wire, x, 11, x, 14, 0.45).bare().tone(glow);
  return f.limb(kIron, 8.6, 16.8, 13.4, 16.2, 0.5).tone(0.2);
}
Figure shine(double time) {
  if (time < kLit) return {};
  // Counted from the moment of lighting, so the rays start at their shortest.
  const double beat = wave(time - kLit, 4);
  Figure f = rays(kCoin, 24, 22, 10.4, 14 + 3 * beat, 9);
  return f;
}

Figure wrong(double time) {
  // Red for the first 0.6 of each of four blinks. With 28 frames a blink takes seven, five red and
  // two grey.
  const double blink = std::fmod(time * 4, 1.0) < 0.6 ? 0 : 1;
  Figure f;
  f.polygon(blink > 0 ? kIron : kRedShell,
            {{7, 2}, {15, 2}, {20, 7}, {20, 15}, {15, 20}, {7, 20}, {2, 15}, {2, 7}}, 0.4)
      .bulge(1.6);
  return f.limb(kWhite, 7, 7, 15, 15, 1.6).limb(kWhite, 15, 7, 7, 15, 1.6).soft();
}

Figure melody(double time) {
  return double_note(kVioletCloth, 10.4, 17.4 - 2 * wave(time, 3))
      .turn(8 * std::sin(kRound * time * 1.5), 11, 18);
}
Figure notes(double time) {
  const Material* kInks[] = {&kRoseCloth, &kTealCloth, &kCoin, &kPipe};
  Figure f;
  for (int i = 0; i < 4; ++i) {
    // Starts are 0.15 apart and a note lasts 0.5, so for a moment just before 0.5 all four are in
    // the air.
    const double age = part(time, 0.15 * i, 0.5 + 0.15 * i);
    if (age <= 0 || age >= 1) continue;
    f.add(single_note(*kInks[i], 9 + 9.0 * i + 2 * std::sin(age * 8), 25 - 12 * age));
  }
  return f;
}

Figure whirl(double time) {
  std::vector<Point> turns;
  for (int i = 0; i <= 30; ++i) {
    // The 31 points wind about two turns outwards, to a radius of 8.9. The whole spiral spins
    // three full rounds in a run, so it closes on itself.
    const double angle = i * 0.42 - kRound * 3 * time, far = 0.8 + i * 0.27;
    turns.push_back({11 + far * std::cos(angle), 11 + far * std::sin(angle)});
  }
  return Figure().path(kPipe, turns, 0.9, 1.4);
}
Figure leaves(double time) {
  Figure f;
  for (int i = 0; i < 6; ++i) {
    // The leaves circle the same way as the spiral, but two rounds to its three, and drift from 12
    // to 19 px out.
    const double angle = -kRound * (2 * time + i / 6.0), far = 12 + 7 * part(time, 0, 1);
    f.ellipse(i % 2 ? kLeaf : kOrangeCloth, 24 + far * std::cos(angle), 24 + far * std::sin(angle),
              2.2, 1.2, angle * 57);
  }
  return f;
}

Figure blossom(double) {
  return rays(kRedShell, 8, 8, 2, 6, 8)
      .add(rays(kLeaf, 15, 14.6, 1.6, 5, 7))
      .circle(kCoin, 8, 8, 1)
      .circle(kCoin, 15, 14.6, 0.9);
}
// A rocket climbs and bursts into three flowers.
Figure rocket(double time) {
  Figure f;
  // The climb ends at y 20 at 0.35, exactly where and when the first flower opens. Keep the two in
  // line.
  const double climb = part(time, 0, 0.35);
  if (climb < 1) {
    const double y = 44 - 24 * climb;
    // The trail would start below the scene, at y 54, so its end is held at 46.
    f.limb(kCoin, 24, y + 2, 24, std::min(46.0, y + 10), 1, 0.5);
    return f.limb(kRedShell, 24, y - 2, 24, y + 1, 1.6);
  }
  const struct {
    const Material& ink;
    double x, y, size, at;
  } kFlowers[] = {
      {kRedShell, 24, 20, 17, 0.35}, {kLeaf, 13, 31, 10, 0.5}, {kPipe, 36, 30, 10, 0.6}};
  for (const auto& [ink, x, y, size, at] : kFlowers) {
    const double age = part(time, at, at + 0.4);
    if (age <= 0 || age >= 1) continue;
    // Fast at first, then slowing: at half its age a flower has three quarters of its size.
    const double out = 1 - (1 - age) * (1 - age);
    // The inner ends move from 0.3 to 0.9 of the outer ones, so the flower hollows out into a thin
    // ring before it goes.
    f.add(rays(ink, x, y, size * out * (0.3 + 0.6 * age), size * out, 12, 1 - 0.4 * age));
    if (age < 0.5) f.add(rays(kCoin, x, y, size * out * 0.1, size * out * 0.5, 6, 0.8, 0.26));
  }
  return f;
}

Figure glint(double time) {
  return twinkle(kCoin, 11, 11, 9 * std::sin(kRound / 2 * part(time, 0, 0.9)))
      .turn(40 * time, 11, 11);
}
Figure glints(double time) {
  Figure f;
  for (int i = 0; i < 7; ++i) {
    // Steps of 2.4 radians, about 137 degrees, scatter neighbours in time around the scene, at 13,
    // 16 or 19 px.
    const double angle = i * 2.4, far = 13 + i % 3 * 3;
    f.add(twinkle(i % 2 ? kWhite : kCoin, 24 + far * std::cos(angle), 24 + far * std::sin(angle),
                  4.5 * std::sin(kRound / 2 * part(time, 0.1 * i, 0.1 * i + 0.35))));
  }
  return f;
}

// The default lets boxing() call it without a time, while the table can still point to it as a
// function of one double.
Figure paw(double = 0) {
  Figure f;
  f.ellipse(kFur, 11, 12.4, 7.4, 6.8).bulge(3);
  for (double x : {5.4, 9.2, 12.8, 16.6}) f.ellipse(kFur, x, x < 6 || x > 16 ? 7 : 4.8, 2.2, 2.6);
  f.ellipse(kPig, 11, 13.8, 3.4, 2.7).bare();
  for (double x : {5.4, 9.2, 12.8, 16.6})
    f.ellipse(kPig, x, x < 6 || x > 16 ? 7 : 4.8, 0.9, 1.2).bare();
  return f;
}
// Two quick jabs, left and right, then a swipe that leaves its marks.
Figure boxing(double time) {
  Figure f;
  // `last` drives both the swipe and the marks it leaves; `gone` then thins the marks until they
  // are dropped.
  const double last = part(time, 0.5, 0.66), gone = part(time, 0.75, 0.95);
  if (last > 0 && gone < 1)
    for (double x : {14.0, 21.0, 28.0})
      f.curve(kWhite, {x + 8, 10}, {x + 6, 22}, {x + 8 - 10 * last, 10 + 27 * last}, 0.5,
              1.4 * (1 - gone) + 0.3);
  // Draws an arm with its paw straight into `f`. At full reach the paw's middle is at (24, 22);
  // the 11 px taken off turn that middle into the corner of the paw's square.
  const auto jab = [&f](double reach, double from, double side) {
    if (reach < 0.02) return;
    const double x = from + (24 - from) * reach, y = 38 - 16 * reach;
    f.limb(kFur, from, 46, x, y + 6, 3.4, 4).add(paw().turn(side * 14, 11, 11), x - 11, y - 11);
    // The flash of a hit, shown just around the full stretch.
    if (reach > 0.9) f.add(rays(kCoin, 24, 20, 12, 17, 8, 1.1, 0.4));
  };
  jab(std::sin(kRound / 2 * part(time, 0, 0.22)), 10, 1);
  // Starts as the first jab ends and is back by 0.46, when the swiping paw takes over.
  jab(std::sin(kRound / 2 * part(time, 0.22, 0.46)), 38, -1);
  if (time > 0.46 && time < 0.8)
    f.add(paw().turn(60 * last - 20, 11, 11), 23 - 16 * last, 2 + 22 * last);
  return f.runs_on();
}

Figure bolt(double time) {
  Figure f;
  f.polygon(kCoin, {{13, 2}, {6, 12}, {10.4, 12}, {8, 20}, {16.4, 9}, {11.6, 9}}, 0.4).bulge(1.4);
  // A short flash late in each of six beats; with 14 frames it falls on frames 2, 4, 9 and 11.
  return std::fmod(time * 6, 1.0) > 0.7 ? f.tint(kSpark) : f;
}
Figure sparks(double time) {
  Figure f;
  // Cut to a whole number so that the sparks jump instead of gliding. With 14 frames a pattern
  // stays for about two of them.
  const int beat = static_cast<int>(time * 7);
  for (int i = 0; i < 5; ++i) {
    const double angle = i * kRound / 5 + beat * 1.9, way = beat % 2 ? 1 : -1;
    // A point `far` along the spark's direction and `aside` across it, so one zigzag serves for
    // all five angles. `way` mirrors it on every other beat.
    auto at = [angle](double far, double aside) {
      return Point{24 + far * std::cos(angle) - aside * std::sin(angle),
                   24 + far * std::sin(angle) + aside * std::cos(angle)};
    };
    f.path(kSpark, {at(9, 0), at(12, 2.4 * way), at(14.5, -2 * way), at(19, 1 * way)}, 0.9, 0.5);
  }
  return f;
}

// --- Tunes -----------------------------------------------------------------------------------

// A little console with an aerial and a note on its screen.
Figure console(double) {
  Figure f;
  f.limb(kIron, 16, 6, 18.6, 2.4, 0.6).circle(kRedShell, 18.8, 2.2, 1.2);
  f.box(kVioletCloth, 1.4, 6, 19.2, 13, 4).bulge(1.8).box(kDark, 6.4, 8, 9.2, 8.6, 0.8);
  f.dot(kLeaf, 4, 9, 13.5, 2, 1.5)
      .dot(kLeaf, 4, 10.5, 9.5, 0.5, 4)
      .dot(kLeaf, 4, 10.5, 9.5, 2.5, 1);
  return f.circle(kCoin, 4, 12.4, 1.4).circle(kRedShell, 18, 10.6, 1).circle(kPipe, 18, 14.4, 1);
}
Figure gift(double) {
  Figure f;
  f.box(kLeaf, 3.4, 9, 15.2, 11, 1).bulge(1.6).box(kLeaf, 2.4, 6.4, 17.2, 4, 0.8);
  f.box(kCoin, 9.4, 6.4, 3.2, 13.6, 0.2);
  return f.ring(kCoin, 8, 4.4, 2.6, 2, 1.4).ring(kCoin, 14, 4.4, 2.6, 2, 1.4);
}
Figure stove(double) {
  Figure f;
  f.box(kIron, 8.4, 0.8, 5.2, 6, 0.6).ellipse(kEnamel, 11, 13, 9, 7.6).box(kIron, 3, 4, 16, 3, 1);
  f.dot(kCoin, 4, 5.5, 9, 3, 2.5)
      .dot(kCoin, 4, 13.5, 9, 3, 2.5)
      .dot(kDark, 0, 7, 9.5, 1.5, 2)
      .dot(kDark, 0, 13.5, 9.5, 1.5, 2);
  f.path(kIron, {{4.6, 7.4}, {11, 9.6}, {17.4, 7.4}}, 0.8);
  f.box(kDark, 5.4, 13, 11.2, 5.6, 1).box(kCoals, 6.4, 14, 9.2, 3.6, 0.4).soft();
  // The bars go on last, over the coals, and turn the opening into a grate.
  for (double x : {8.6, 11.0, 13.4}) f.limb(kDark, x, 14, x, 17, 0.4).bare();
  return f;
}

// --- All of them -----------------------------------------------------------------------------

struct Joke {
  SoundIcon icon;
  Figure (*body)(double time);  // in an icon's square
  double pose = 0;              // the moment that the icon shows
  // In play; `time` runs from 0 to 1.
  const char* name = nullptr;
  // Divides the frame number into the time, so a row with a name needs more than 0 here.
  int frames = 0;
  Figure (*around)(double time) = nullptr;
};
// A row without a name gives a still icon alone; FUEGOS and GOLPE_GATO have none as their scenes
// are added separately below. Poses pick a telling moment: RISAS at 0.07, with seven shakes, is
// almost exactly at the first peak. `around` may be left out, as for ERROR.
constexpr Joke kJokes[] = {
    {UBSI, oops},
    {AHH, scream},
    {RISAS, laugh, 0.07, "es_risas", 26, ha},
    {BEBE, baby, 0.25, "es_bebe", 24, tears},
    {SERPENTINA, blower, 0.5, "es_serpentina", 18, confetti},
    {APLAUSOS, clap, 0.03, "es_aplausos", 25, claps},
    {AUH, ouch, 0.17, "es_auh", 24, stars},
    {UHH, crowd, 0.5, "es_uhh", 26, amazement},
    {BOCINA, horn, 0, "es_bocina", 24, toots},
    {CERDITO, pig, 0, "es_cerdito", 24, curls},
    {BOMBILLA, lamp, 1, "es_bombilla", 28, shine},
    {ERROR, wrong, 0, "es_error", 28},
    {NOTA_MUSICAL, melody, 0, "es_nota_musical", 24, notes},
    {REMOLINO, whirl, 0, "es_remolino", 20, leaves},
    {FUEGOS, blossom},
    {DESTELLO, glint, 0.45, "es_destello", 14, glints},
    {GOLPE_GATO, paw},
    {CHISPORRETEO, bolt, 0, "es_chisporreo", 14, sparks},
    {Q48, console},
    {BONUS, gift},
    {BOSS, stove},
};

// The frame number is the sound's own number, so the rows may stand in any order. A number without
// a row gives an empty picture.
Figure icon(Style, int number) {
  for (const Joke& joke : kJokes)
    if (joke.icon == number) return joke.body(joke.pose);
  return {};
}
Figure placed(Style style, int number) {
  return icon(style, number).scale(kCell / kSize, kCell / kSize, 0, 0);
}

constexpr Frame scene(int frames) {
  // 16, the corner of a 16 px cell in the middle of the scene, which puts the origin there and not
  // at the scene's edge.
  constexpr int kCorner = (kScene - static_cast<int>(kCell)) / 2;
  return {.width = kScene,
          .height = kScene,
          .xorigin = kCorner,
          .yorigin = kCorner,
          .frames = frames,
          .box = kNoBox};
}

// It pops up and sinks back into the air.
Entries animation(const Joke& joke) {
  // The row is captured by reference, which holds because kJokes lives as long as the program. A
  // temporary Joke would be left dangling if the drawing ran later.
  return in_all_styles(joke.name, scene(joke.frames), [&joke](Style, int frame) {
    constexpr double kPop = 0.1, kBack = (kScene - kSize) / 2;
    const double time = frame / double(joke.frames);
    // Grows from 0.3 to 1 in the first tenth and shrinks in the last. Time stops short of 1: with
    // 24 frames the last is at 0.958 and still 0.59 of full size.
    const double size = 0.3 + 0.7 * std::min(part(time, 0, kPop), 1 - part(time, 1 - kPop, 1));
    Figure f = joke.around != nullptr ? joke.around(time) : Figure();
    return f.add(joke.body(time).scale(size, size, kMiddle, kMiddle), kBack, kBack);
  });
}
Entries animations() {
  Entries all;
  for (const Joke& joke : kJokes)
    if (joke.name != nullptr) all += animation(joke);
  return all;
}
// Makes a function of time into one of style and frame, for scenes that need neither the popping
// nor a figure around them.
template <Figure (*Picture)(double), int Frames>
Figure whole(Style, int frame) {
  return Picture(frame / double(Frames));
}

// Used both for the sheet's length and for the time in whole(); the two must agree, or the scene
// is cut short or runs past 1.
constexpr int kRocket = 26, kBoxing = 28;

const Pictures pictures = {
    in_style(KAVRA, "spr_sound_icons",
             {.width = int(kSize), .height = int(kSize), .yorigin = -6, .frames = SOUND_COUNT},
             icon),
    in_style(KAVRA, "spr_sounds_res",
             {.width = int(kCell), .height = int(kCell), .frames = SOUND_COUNT}, placed),
    animations(),
    in_all_styles("es_fuegos", scene(kRocket), whole<rocket, kRocket>),
    in_all_styles("es_golpe_gato", scene(kBoxing), whole<boxing, kBoxing>),
};

}  // namespace
}  // namespace art
