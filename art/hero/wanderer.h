#pragma once
#include "art/picture.h"

// The hooded wanderers with their streaming scarves. A sprite of theirs is a character in a build,
// a pose and perhaps an outfit. What the poses are stands in actions.h, who wears what and which
// names the pictures have in wardrobe.cpp.
namespace art {

// The origin is on the middle line, 32 px above the ground.
inline constexpr int kHeroWidth = 40, kHeroHeight = 32;
inline constexpr double kHeroMiddle = kHeroWidth / 2.0, kHeroGround = kHeroHeight - 1;

constexpr Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }
constexpr Point operator-(Point a, Point b) { return {a.x - b.x, a.y - b.y}; }
constexpr Point operator*(Point a, double f) { return {a.x * f, a.y * f}; }
// What points to the right of one who stands points down when he lies on his face.
Point turned(Point p, double degrees);

struct Character {
  Material hood, scarf, trousers, shoes;
  enum Tip { bent, round, curl, petals } tip = bent;
  double girth = 1;
  int tall = 0;  // px above the others
};
extern const Character kPelto, kBrask, kQuib, kLirra;

// Heights above the ground, and how thick things are.
struct Build {
  double head, neck, hips;
  Point skull;  // its radii
  double trunk, limb, shoe, scarf;
  double scale;  // how far a pose moves hands and feet
  bool sleeves = true;
};
extern const Build kSmall, kBig, kGiant, kLanky;

enum class View { side, front, back };
enum class Face { calm, blink, up, strain, joy, hurt };

// In pixels from standing at ease; x is forward, y is down.
struct Pose {
  Point near_foot{}, far_foot{};
  Point near_hand{}, far_hand{};
  Point head{};
  double sink = 0;    // the hips go down; below 0 they rise
  double fold = 0;    // the trunk gets shorter
  double lean = 0;    // degrees that the trunk bends forward over the hips
  double pitch = 0;   // degrees that the whole body turns forward; the head stays upright
  double scarf = 12;  // degrees: 0 hangs, 90 flies straight behind, 180 up
  double wave = 0;    // of the scarf and the hood's tip
  Face face = Face::calm;
  View view = View::side;
  bool mirrored = false;
  int roll = 0;      // quarters of a forward somersault
  int legs = 2;      // 1: only the near one shows, 0: he stands in something
  double seat = 0;   // he sits that high above the ground, whatever his size ...
  double crown = 0;  // ... or his hood ends that far below the origin
  double prop = 0;   // what an outfit makes of it: a tail's swing, a weapon's angle
};

struct Body {
  Character character;
  const Build& build;
  const Pose& pose;
  Point head, neck, hips, near_hand, far_hand, near_foot, far_foot;
};

// What a form adds to his clothes. Each piece may be missing.
struct Outfit {
  Character (*dress)(Character) = nullptr;
  Figure (*behind)(const Body&) = nullptr;  // on his back
  Figure (*crown)(const Body&) = nullptr;   // on his head
  Figure (*held)(const Body&) = nullptr;    // before him
};

Figure wanderer(const Character& character, const Build& build, const Pose& pose,
                const Outfit& outfit = {});

}  // namespace art
