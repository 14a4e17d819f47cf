#include <cmath>

#include "art/level/land/land.h"

// What grows and stands on the ground, by theme. Feet go on below the frame, behind the ground.
// Nobody may take it for somebody: its colours are weak and mostly cool, it has no dark outline, no
// face and no round body.
namespace art {
namespace {

// clang-format off
constexpr Material kCrystal {{0x1c3c8a, 0x2a78c8, 0x50c0ee, 0xa0ecfa, 0xf0ffff}};
constexpr Material kPetal   {{0x4c4c8c, 0x7078b8, 0x9ca8e0, 0xc8d4f8, 0xf0f6ff}};
constexpr Material kCactus  {{0x3c6470, 0x5c8c90, 0x8cb8b0, 0xb8dccc, 0xe4f6e4}};
constexpr Material kKelp    {{0x0c4a34, 0x147a40, 0x30b04c, 0x80dc60, 0xe0fa9c}};
constexpr Material kDry     {{0x5a3c1c, 0x8c6428, 0xc49a3c, 0xecc868, 0xfff0b0}};
constexpr Material kPine    {{0x0c3440, 0x145a54, 0x248a6a, 0x58bc84, 0xb0ecb0}};
constexpr Material kFlame   {{0xc89040, 0xe8b858, 0xfcdc80, 0xfff0b0, 0xffffe8}};
constexpr Material kWax     {{0x6a5a70, 0xa0949c, 0xd4ccc0, 0xf4eedc, 0xffffff}};
constexpr Material kHeather {{0x5c4870, 0x806898, 0xac90bc, 0xd4bcdc, 0xf4e6f6}};
constexpr Material kGhostly {{0x2a2c48, 0x464c70, 0x6c76a0, 0xa0accc, 0xdce6f4}};
// clang-format on

constexpr double kFoot = 18;

void stem(Figure& f, const Material& m, double x, double tip_x, double tip_y, double thick = 0.8) {
  f.curve(m, {x, kFoot}, {x, (kFoot + tip_y) / 2}, {tip_x, tip_y}, thick, thick * 0.7);
}
// Blades fanning out from x.
void tuft(Figure& f, const Material& m, double x, int blades, double height, double spread) {
  for (int i = 0; i < blades; ++i) {
    double way = blades == 1 ? 0 : 2.0 * i / (blades - 1) - 1;
    stem(f, m, x + way * 1.5, x + way * spread, kCell - height * (1 - 0.4 * way * way), 1.1);
  }
}
void flower(Figure& f, const Material& petals, double x, double y, double size) {
  for (int i = 0; i < 5; ++i) {
    double angle = i * 1.2566 - 1.5708;
    f.circle(petals, x + size * std::cos(angle), y + size * std::sin(angle), size * 0.72);
    if (i > 0 || size < 2) f.soft();
  }
  f.circle(kGold, x, y, size * 0.6).soft();
}
void heap(Figure& f, const Material& m, std::initializer_list<std::array<double, 3>> parts) {
  for (auto [x, height, radius] : parts) f.circle(m, x, kCell - height, radius);
}
void crystal(Figure& f, const Material& m, double x, double lean, double height, double half = 2) {
  double top = kCell - height;
  f.polygon(m, {{x - half, kFoot},
                {x + lean - half, top + 3},
                {x + lean, top},
                {x + lean + half, top + 2.4},
                {x + half, kFoot}});
}
void rock(Figure& f, const Material& m, double x, double half, double height) {
  double top = kCell - height;
  f.polygon(m,
            {{x - half, kFoot},
             {x - half, top + height * 0.5},
             {x - half * 0.4, top},
             {x + half * 0.5, top + 0.6},
             {x + half, top + height * 0.6},
             {x + half, kFoot}},
            0.4);
}
void barrel(Figure& f, double x) {
  f.ellipse(kWood, x, 11, 4.6, 7.6).box(kWood, x - 5, 0, 10, 4.4, 0).cut();
  f.limb(kIron, x - 4.2, 7.4, x + 4.2, 7.4, 0.6).limb(kIron, x - 4.4, 13, x + 4.4, 13, 0.6);
}
void flame(Figure& f, double x, double y, double size) {
  f.limb(kFlame, x, y, x + 0.3, y - size * 1.4, size, 0.4).bare();
}

using Draw = void (*)(Figure&);

// In the order of the strips' frames; see decoration_look() in core/words/land_pickers.cpp.
constexpr Draw kFirst[] = {
    [](Figure& f) {  // ground
      stem(f, kLeaf, 8, 8, 7);
      f.ellipse(kLeaf, 5.4, 12.4, 2.4, 1.1, -30).ellipse(kLeaf, 10.6, 13, 2.4, 1.1, 30);
      flower(f, kPetal, 8, 5.6, 2.4);
    },
    [](Figure& f) {  // underground
      crystal(f, kCrystal, 11, 1.6, 8);
      crystal(f, kCrystal, 5, -1.4, 9);
      crystal(f, kCrystal, 8, 0, 14, 2.4);
    },
    [](Figure& f) {  // underwater
      f.path(kKelp, {{5, kFoot}, {4, 13}, {6, 9}, {4, 5}, {5.4, 2}}, 1.5, 0.7);
      f.path(kKelp, {{10.6, kFoot}, {12, 14}, {10, 10.6}, {12, 7}}, 1.4, 0.7);
    },
    [](Figure& f) {  // desert
      f.limb(kCactus, 3.6, 8, 3.6, 10.6, 1.3).limb(kCactus, 3.6, 10.6, 8, 11, 1.3).soft();
      f.limb(kCactus, 12.4, 6, 12.4, 9, 1.2).limb(kCactus, 12.4, 9, 8, 9.6, 1.2).soft();
      f.limb(kCactus, 8, kFoot, 8, 4.6, 2.3);
      f.circle(kPetal, 8, 2.6, 1.5);
    },
    [](Figure& f) {  // snow
      f.limb(kWood, 8, kFoot, 8, 12, 1.1);
      for (int i = 0; i < 3; ++i)
        f.polygon(kPine,
                  {{8, 1.5 + 3.4 * i}, {11.6 + 0.9 * i, 7 + 3.4 * i}, {4.4 - 0.9 * i, 7 + 3.4 * i}},
                  0.4);
      f.limb(kWhite, 8, 2, 6.4, 4.6, 0.9).soft().limb(kWhite, 5.6, 8.6, 5, 10, 0.8).soft();
    },
    [](Figure& f) {  // sky
      stem(f, kLeaf, 8, 8, 7);
      f.ellipse(kLeaf, 10.6, 12.6, 2.4, 1.1, 30);
      for (int i = 0; i < 5; ++i) {
        double angle = i * 1.2566 - 1.5708;
        f.limb(kPetal, 8, 6, 8 + 3.8 * std::cos(angle), 6 + 3.8 * std::sin(angle), 1.7, 0.7);
        if (i > 0) f.soft();
      }
    },
    [](Figure& f) {  // forest
      for (int side : {-1, 1}) {
        f.curve(kLeaf, {8, kFoot}, {8 + side * 2., 7}, {8 + side * 6., 7}, 1, 0.6);
        for (int i = 0; i < 3; ++i)
          f.limb(kLeaf, 8 + side * (1.8 + 1.7 * i), 10.6 - 1.3 * i, 8 + side * (3.2 + 1.6 * i),
                 12.6 - i, 0.8, 0.5)
              .soft();
      }
      f.curve(kLeaf, {8, kFoot}, {8, 8}, {9.4, 2.6}, 1.1, 0.6);
      for (int i = 0; i < 3; ++i)
        f.limb(kLeaf, 8.3, 11 - 2.6 * i, 5.4 + 0.6 * i, 9.4 - 2.6 * i, 0.8, 0.5)
            .soft()
            .limb(kLeaf, 8.3, 10.6 - 2.6 * i, 11.4 - 0.2 * i, 9.6 - 2.6 * i, 0.8, 0.5)
            .soft();
    },
    [](Figure& f) {  // ghost
      f.limb(kIron, 4.6, 15.2, 11.4, 15.2, 1.2);
      f.limb(kWax, 8, 15, 8, 7.4, 1.9).limb(kWax, 9.4, 8, 9.6, 10.4, 0.8).soft();
      flame(f, 8, 4.6, 1.6);
    },
    [](Figure& f) {  // airship
      for (int i = 0; i < 3; ++i) f.ellipse(kSand, 8, 14.4 - 2.6 * i, 5.6 - 0.3 * i, 2.2);
      f.ellipse(kDark, 8, 8.4, 2.4, 0.8).soft();
    },
    [](Figure& f) {  // castle
      f.limb(kIron, 8, kFoot, 8, 9, 1).limb(kIron, 5.4, 15.4, 10.6, 15.4, 0.8);
      flame(f, 8, 5.4, 2.4);
      f.polygon(kIron, {{4.4, 7}, {11.6, 7}, {10, 10}, {6, 10}}, 0.4);
    },
    [](Figure& f) {  // fall
      for (auto [x, tip, height] : {std::array{6., 3., 10.}, {8., 8.4, 14.}, {10., 13., 11.}}) {
        stem(f, kDry, x, tip, kCell - height);
        f.limb(kDry, tip, kCell - height, tip + (tip - x) * 0.2, kCell - height + 4, 1.3, 0.8)
            .soft();
      }
    },
    [](Figure& f) {  // beach
      f.ellipse(kPetal, 8, 11.4, 5.8, 5.2);
      for (int i = -2; i <= 2; ++i)
        f.limb(kPetal, 8 + i * 0.7, 15.4, 8 + i * 2.2, 7.6 + std::abs(i) * 0.8, 0.8)
            .soft()
            .tone(0.2);
      f.limb(kPetal, 6, 15.4, 10, 15.4, 1.1);
    },
};

constexpr Draw kSecond[] = {
    [](Figure& f) { tuft(f, kGrass, 8, 5, 11, 5.6); },
    [](Figure& f) {
      for (auto [x, height] : {std::array{11.4, 7.}, {5.4, 11.}}) {
        stem(f, kWax, 8, x, kCell - height + 1, 0.7);
        f.ellipse(kCrystal, x, kCell - height + 1, 3, 2).soft().tone(0.8);
      }
    },
    [](Figure& f) {
      for (auto [x, height, half] : {std::array{12., 8., 1.8}, {4.4, 9., 1.9}, {8., 13., 2.3}}) {
        f.limb(kPetal, x, kFoot, x, kCell - height + half, half);
        f.ellipse(kDark, x, kCell - height + half * 0.8, half * 0.6, 0.8).soft();
      }
    },
    [](Figure& f) {  // a jar
      f.limb(kSand, 8, 8.4, 8, 14, 3.6, 2.4).limb(kSand, 8, 4.6, 8, 7, 1.6).soft();
      f.limb(kSand, 5.6, 3.6, 10.4, 3.6, 0.8).dot(kSand, 1, 5, 10, 6, 1);
    },
    [](Figure& f) {
      f.path(kWood, {{8, kFoot}, {8, 10}, {5, 5}}, 0.9, 0.6)
          .path(kWood, {{8, 10}, {11.4, 6}, {11, 3}}, 0.8, 0.5)
          .soft();
      for (auto [x, y] : {std::array{5., 4.4}, {11., 2.6}, {12., 7.}, {7., 8.}})
        f.circle(kPetal, x, y, 1.2);
      f.ellipse(kWhite, 8, 16, 6.4, 2.6);
    },
    [](Figure& f) {
      stem(f, kLeaf, 8, 8, 7);
      for (int i = 0; i < 8; ++i)
        f.limb(kWhite, 8, 5.6, 8 + 3.8 * std::cos(i * 0.785), 5.6 + 3.8 * std::sin(i * 0.785), 0.7,
               0.9)
            .soft();
      f.circle(kCloud, 8, 5.6, 1.6).soft();
    },
    [](Figure& f) {  // bellflowers
      for (auto [x, y] : {std::array{3.6, 8.}, {8.6, 4.}, {12.8, 8.6}}) {
        stem(f, kLeaf, 8, x, y, 0.7);
        f.limb(kPetal, x, y, x, y + 2.4, 1, 1.9);
      }
    },
    [](Figure& f) {
      f.path(kGhostly, {{8, kFoot}, {7.4, 11}, {4, 8}, {3.6, 4}}, 1.2, 0.5);
      f.path(kGhostly, {{7.6, 11.6}, {11, 8}, {10.4, 4}, {12.6, 2}}, 1, 0.5).soft();
      f.path(kGhostly, {{10.8, 7.4}, {13.6, 7}}, 0.7, 0.5).soft();
    },
    [](Figure& f) { barrel(f, 8); },
    [](Figure& f) {
      f.box(kStone, 3, 13.6, 10, 4, 0.4);
      f.polygon(kStone, {{4.6, 14}, {4.6, 5.4}, {7, 3.6}, {8.6, 5.4}, {11.4, 4.4}, {11.4, 14}},
                0.2);
      f.dot(kStone, 1, 7, 6, 1, 7).dot(kStone, 1, 9, 7, 1, 6);
    },
    [](Figure& f) {
      for (auto [x, height] : {std::array{3.6, 6.}, {12.6, 7.}, {8., 11.}}) {
        stem(f, kHeather, x, x, kCell - height, 0.9);
        for (double up = 2; up < height; up += 2.4)
          f.limb(kHeather, x - 1.4, kCell - up - 1, x + 1.4, kCell - up - 1, 0.9).soft();
      }
    },
    [](Figure& f) { tuft(f, kGrass, 8, 4, 12, 5); },
};

constexpr Draw kThird[] = {
    [](Figure& f) {
      for (auto [x, y] : {std::array{4.4, 7.}, {11.4, 5.}}) {
        stem(f, kLeaf, 8, x, y);
        f.limb(kBlueCloth, x, y - 0.6, x, y + 2, 1.5, 2);
      }
      f.ellipse(kLeaf, 8, 14.6, 3.4, 1.4);
    },
    [](Figure& f) { crystal(f, kStone, 12, 0, 6, 2), crystal(f, kStone, 7, 0, 13, 3.4); },
    [](Figure& f) {
      rock(f, kStone, 8, 6, 7);
      for (int i = 0; i < 5; ++i) {
        f.limb(kHeather, 8, 8.4, 8 + 4 * std::sin(i * 1.2566), 8.4 - 4 * std::cos(i * 1.2566), 1.5,
               0.8);
        if (i > 0) f.soft();
      }
    },
    [](Figure& f) { tuft(f, kDry, 8, 6, 9, 6); },
    [](Figure& f) {
      crystal(f, kCrystal, 11.4, 1, 7, 1.8), crystal(f, kCrystal, 6, -0.6, 12, 2.2);
    },
    [](Figure& f) {  // a pinwheel
      f.limb(kWood, 8, kFoot, 8, 6, 0.7);
      for (int i = 0; i < 4; ++i) {
        const double s = std::sin(i * 1.5708), c = std::cos(i * 1.5708);
        f.polygon(i % 2 ? kWhite : kPetal,
                  {{8, 6},
                   {8 + 4.4 * s + 1 * c, 6 - 4.4 * c + 1 * s},
                   {8 + 2.6 * s + 3 * c, 6 - 2.6 * c + 3 * s}},
                  0.3);
      }
      f.circle(kGold, 8, 6, 0.9).soft();
    },
    [](Figure& f) {
      f.path(kLeaf, {{6, kFoot}, {6, 9}, {7.4, 5.4}, {10.4, 4.6}, {12, 7}, {10.4, 8.8}, {9, 7.4}},
             1.3, 0.7);
      f.ellipse(kLeaf, 9.6, 13.6, 3, 1.2, 30);
    },
    [](Figure& f) {
      f.limb(kGhostly, 8, kFoot, 8, 7.4, 4.6);
      f.dot(kGhostly, 1, 6, 7, 4, 1).dot(kGhostly, 1, 5, 9, 6, 1).dot(kGhostly, 1, 6, 11, 4, 1);
    },
    [](Figure& f) {  // a lantern
      f.arc(kIron, 8, 6.4, 3, 0, 180, 1);
      f.box(kFlame, 5, 7, 6, 7, 1).tone(0.85);
      f.limb(kGold, 5, 6.8, 11, 6.8, 1).limb(kGold, 4.8, 14.6, 11.2, 14.6, 1.3);
      f.dot(kGold, 1, 5, 8, 1, 6).dot(kGold, 1, 10, 8, 1, 6);
    },
    [](Figure& f) {  // a shield on its stand; a banner would be taken for a checkpoint
      f.limb(kIron, 8, 9, 4.4, kFoot, 0.8).limb(kIron, 8, 9, 11.6, kFoot, 0.8);
      f.polygon(kPetal, {{3.4, 3.4}, {8, 2.2}, {12.6, 3.4}, {12, 9}, {8, 14}, {4, 9}}, 0.5);
      f.limb(kIron, 8, 4.2, 8, 11.4, 0.6).soft().limb(kIron, 5.2, 6.6, 10.8, 6.6, 0.6).soft();
    },
    [](Figure& f) {  // a sheaf
      for (int i = -2; i <= 2; ++i)
        f.limb(kDry, 8 + i, kFoot, 8 + i * 2.2, 4.4 + std::abs(i), 1.4, 1.1);
      f.limb(kSand, 5.8, 11.4, 10.2, 11.4, 0.9);
    },
    [](Figure& f) {  // a castle of sand
      f.box(kSand, 2, 10, 12, 8, 0.2).box(kSand, 5.4, 5.6, 5.2, 6, 0.2);
      for (int x : {2, 5, 8, 11}) f.dot(kSand, 4, x, 9, 2, 1);
      f.limb(kWood, 8, 5, 8, 1.6, 0.4).polygon(kPetal, {{8.4, 1.4}, {11.4, 2.4}, {8.4, 3.6}});
      f.dot(kSand, 0, 7, 13, 2, 3);
    },
};

constexpr Draw kWideOnes[] = {
    [](Figure& f) {
      for (double x : {4., 10., 16., 22., 28.}) tuft(f, kGrass, x, 4, x == 16 ? 8 : 6, 4);
      for (auto [x, y] : {std::array{7., 8.}, {15., 4.}, {24., 7.}}) {
        stem(f, kGrass, x, x, y, 0.6);
        flower(f, kWhite, x, y, 1.5);
      }
    },
    [](Figure& f) {
      crystal(f, kCrystal, 25, 1.6, 9), crystal(f, kCrystal, 10, -1, 12, 2.2);
      rock(f, kStone, 6, 4.6, 6), rock(f, kStone, 18, 7, 9);
      crystal(f, kCrystal, 27.4, 1, 5, 1.6);
    },
    [](Figure& f) {  // a fan of coral
      for (int i = -3; i <= 3; ++i) {
        f.curve(kPetal, {16, kFoot}, {16 + i * 1.6, 10}, {16 + i * 3.8, 3.4 + std::abs(i) * 1.3},
                1.2, 0.9);
        if (i != -3) f.soft();
      }
      rock(f, kStone, 7, 4.4, 4), rock(f, kStone, 25.6, 3.6, 3.4);
    },
    [](Figure& f) {
      rock(f, kSand, 8, 6, 7.6), rock(f, kSand, 25, 4.6, 5);
      for (int i = -2; i <= 2; ++i)
        f.limb(kLeaf, 17, kFoot, 17 + i * 3.4, 6 + std::abs(i) * 1.6, 1.7, 0.5);
    },
    [](Figure& f) {
      f.limb(kWood, 22, kFoot, 22, 10, 1);
      f.polygon(kPine, {{22, 2}, {25.6, 8}, {18.4, 8}}, 0.4)
          .polygon(kPine, {{22, 5.4}, {27, 12.6}, {17, 12.6}}, 0.4);
      f.limb(kWhite, 22, 2.4, 20.6, 5, 0.9).soft();
      heap(f, kWhite, {{25, 0, 4}, {6, 0, 4.4}, {13, 1, 6.4}});
    },
    [](Figure& f) {
      heap(f, kCloud, {{5.4, 1.6, 4}, {26.6, 1.6, 4}, {11, 4.6, 5.4}, {21, 5, 5.8}, {16, 2, 5}});
      for (auto [x, y] : {std::array{9., 6.}, {23., 6.4}})
        f.polygon(kPetal,
                  {{x, y - 3},
                   {x + 1, y - 1},
                   {x + 3, y},
                   {x + 1, y + 1},
                   {x, y + 3},
                   {x - 1, y + 1},
                   {x - 3, y},
                   {x - 1, y - 1}},
                  0.1);
    },
    [](Figure& f) {  // a fallen trunk
      stem(f, kLeaf, 18, 19, 2);
      f.limb(kWood, 7, 11, 26, 11, 4);
      f.ellipse(kSand, 6, 11, 2.8, 4).ellipse(kSand, 6, 11, 1.3, 2).soft().tone(0.25);
      f.limb(kLeaf, 12, 7.4, 24, 7.4, 1.6)
          .limb(kLeaf, 14, 8, 14, 11, 1.3, 0.8)
          .soft()
          .limb(kLeaf, 21, 8, 21, 10, 1.3, 0.8)
          .soft();
    },
    [](Figure& f) {  // a broken fence
      f.limb(kGhostly, 1.6, 9, 19, 8, 0.9).limb(kGhostly, 3, 13, 30, 13, 0.9);
      for (auto [x, top, lean] :
           {std::array{4., 3., 0.}, {10.4, 4., -0.6}, {17., 3.4, 0.4}, {26., 7., 2.}})
        f.polygon(kGhostly,
                  {{x - 1.5, kFoot},
                   {x - 1.5 + lean, top + 2},
                   {x + lean, top},
                   {x + 1.5 + lean, top + 2},
                   {x + 1.5, kFoot}},
                  0.2);
    },
    [](Figure& f) {
      f.limb(kWood, 5.4, 8.4, 14, 8.4, 3.8).box(kWood, 1.6, 9, 16.4, 9, 0.3);  // a chest
      for (int x : {4, 14}) f.dot(kIron, 2, x, 5, 2, 13);
      f.dot(kGold, 3, 8, 8, 4, 3);
      barrel(f, 23);
    },
    [](Figure& f) {  // a balustrade
      for (int x : {7, 12, 20, 25}) f.limb(kStone, x, 7, x, 14, 1.2, 1.9);
      f.box(kStone, 2, 3, 28, 3.4, 0.6)
          .box(kStone, 2, 14, 28, 4, 0.3)
          .box(kStone, 14, 2, 4, 16, 0.3);
    },
    [](Figure& f) {
      for (double x : {3., 9., 15., 21., 27.}) tuft(f, kHeather, x, 4, x == 15 ? 10 : 7, 4);
    },
    [](Figure& f) {  // a low palm
      f.path(kWood, {{15, kFoot}, {15.4, 10}, {17, 6}}, 1.9, 1.3);
      for (auto [x, y] : {std::array{5., 10.}, {28., 11.}, {7., 3.6}, {27., 4.}, {17., 1.8}})
        f.curve(kKelp, {17, 6}, {(x + 17) / 2, y - 3}, {x, y}, 1.7, 0.5);
      f.circle(kWood, 15.6, 7.4, 1.4).circle(kWood, 18.6, 7.6, 1.4);
    },
};

constexpr Frame kSmall = {.width = kCell, .height = kCell, .frames = 12};
constexpr Frame kWide = {.width = 2 * kCell, .height = kCell, .xorigin = kCell, .frames = 12};

// Printed in two inks, the thing's own colour only a breath.
Material printed(const Material& material) {
  constexpr std::uint32_t kInk = 0x445878, kPaper = 0xf0e4c0;
  Material print = mixed(material, kPaper, 0.4);
  for (std::size_t i = 0; i < print.tones.size(); ++i)
    print.tones[i] = mixed(mixed(kInk, kPaper, double(i) / 4), print.tones[i], 0.25);
  return print;
}

// A third weaker than what is alive, and in the colours of the hand.
Figure weak(Style style, Figure f) {
  struct Air {
    std::uint32_t colour;
    double share;
  };
  constexpr Air kAirs[] = {{0xd0e4f4, 0.3}, {}, {0xa878a4, 0.46}, {0xb4c2d4, 0.36}};
  const Air& air = kAirs[style];
  return f.repaint([&](const Material& material) {
    return style == TESK ? printed(material) : mixed(material, air.colour, air.share);
  });
}

Drawing from(const Draw* draws) {
  return [draws](Style style, int frame) {
    Figure f;
    draws[frame](f);
    return weak(style, f).runs_on();
  };
}

// Kavra's beach has a strip of its own with all four: the wide one reaches into the cell before it.
Figure on_the_beach(Style style, int frame) {
  constexpr int kBeach = 11;
  constexpr const Draw* kAll[] = {kFirst, kSecond, kThird, kWideOnes};
  Figure f;
  kAll[frame][kBeach](f);
  if (frame < 3) f.move(kCell, 0);
  return weak(style, f).runs_on();
}
constexpr Frame kBeachStrip = {.width = 2 * kCell, .height = kCell, .xorigin = kCell, .frames = 4};

Entries by_day_and_night(const std::string& name, const Frame& frame, const Draw* draws) {
  Entries all = in_all_styles(name, frame, from(draws));
  return all += in_all_styles(name + "_night", frame, by_night(from(draws)));
}

const Pictures pictures = {
    in_style(PELK, "spr_wide_mask", {.width = 2 * kCell, .height = kCell, .xorigin = kCell},
             [](Style, int) { return Figure(); }),
    by_day_and_night("decoracion_1", kSmall, kFirst),
    by_day_and_night("decoracion_2", kSmall, kSecond),
    by_day_and_night("decoracion_3", kSmall, kThird),
    by_day_and_night("decoracion_4", kWide, kWideOnes),
    in_style(KAVRA, "spr_KAVRA_decoracion_beach", kBeachStrip, on_the_beach),
    in_style(KAVRA, "spr_KAVRA_decoracion_beach_night", kBeachStrip, by_night(on_the_beach)),
};

}  // namespace
}  // namespace art
