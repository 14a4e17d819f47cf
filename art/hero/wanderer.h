#pragma once
#include "art/picture.h"

// The hooded wanderers with their streaming scarves. A picture of theirs is a character in a
// build, a pose and perhaps an outfit. The poses stand in actions.cpp, the outfits in outfits.cpp,
// what the hands do in their own ways in tailors.cpp; wardrobe.cpp says who wears what and names
// the pictures.
namespace art {

// The origin is on the middle line, 32 px above the ground.
inline constexpr int kHeroWidth = 40, kHeroHeight = 32;
inline constexpr double kHeroMiddle = kHeroWidth / 2.0, kHeroGround = kHeroHeight - 1;

constexpr Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }
constexpr Point operator-(Point a, Point b) { return {a.x - b.x, a.y - b.y}; }
constexpr Point operator*(Point a, double f) { return {a.x * f, a.y * f}; }
Point turned(Point p, double degrees);  // clockwise

struct Character {
  Material hood, scarf, trousers, shoes;
  enum Tip { bent, round, curl, petals, none } tip = bent;
  double girth = 1;
  int tall = 0;  // px above the others
  Material tunic = hood;
};
extern const Character kPelto, kBrask, kQuib, kLirra;

// Heights above the ground, and how thick things are.
struct Build {
  double head, neck, hips;
  Point skull;  // its radii
  double trunk, limb, shoe, scarf;
  double reach;  // how far a pose moves hands and feet
  bool sleeves = true;
  bool reaches = false;  // without them: an arm shows where a hand leaves the body
};
extern const Build kSmall, kBig, kGiant, kLanky;

enum class Face { calm, blink, up, strain, joy, hurt };
enum class View { side, front, back };

// In pixels from standing at ease; x is forward, y is down.
struct Pose {
  Point near_foot{}, far_foot{}, near_hand{}, far_hand{};
  double sink = 0;    // the hips go down; below 0 they rise
  double lean = 0;    // degrees that the trunk bends forward over the hips
  double scarf = 12;  // degrees: 0 hangs, 90 flies straight behind, 180 up
  double wave = 0;    // of the scarf and of the hood's tip
  Face face = Face::calm;
  View view = View::side;
  Point head{};
  double fold = 0;   // the trunk gets shorter
  double pitch = 0;  // degrees that the body turns forward; the head stays upright
  double roll = 0;   // quarters of a forward somersault
  int legs = 2;      // 1: only the near one shows, 0: he stands in something
  double seat = 0;   // he sits that high above the ground, whatever his size ...
  static constexpr double kFree = 99;
  double crown = kFree;  // ... or his hood ends that far below the origin
  bool mirrored = false;
  double width = 1;  // less while he turns from one view to the next
  enum { nothing, shell, spiny_shell } trophy = nothing;  // lifted by him who wore it
  double prop = 0;  // what an outfit makes of it: a tail's swing, a weapon's angle
  double beat = 0;  // 0 to 1, over and over, whatever he does: flames flicker, a rotor turns
};

struct Body {
  Character character;
  Build build;
  const Pose& pose;
  Style style;
  Point head, neck, hips, near_hand, far_hand, near_foot, far_foot;
};

// What a form changes in his clothes and adds to them. Each piece may be missing.
struct Outfit {
  void (*dress)(Character&) = nullptr;
  Figure (*behind)(const Body&) = nullptr;                            // on his back
  Figure (*crown)(const Body&) = nullptr;                             // on his head
  Figure (*held)(const Body&) = nullptr;                              // before him
  Figure (*limb)(const Body&, Point shoulder, Point hand) = nullptr;  // instead of an arm
};

Figure wanderer(Character character, const Build& build, const Pose& pose,
                const Outfit& outfit = {}, Style style = KAVRA);
// His head alone, as on a badge.
Figure portrait(const Character& character, Point middle, Style style = KAVRA);

}  // namespace art
