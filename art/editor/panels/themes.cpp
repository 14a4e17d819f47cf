#include <algorithm>
#include <cmath>

#include "art/picture.h"
#include "art/ui/cloth.h"
#include "art/ui/sewn_land.h"

// A window into each theme: sky, land and what one finds there, cut from felt and sewn on. In the
// order in which the game numbers them; the last is still to come.
namespace art {
namespace {

constexpr int kWidth = 36, kHeight = 17;
constexpr int kThemes = 12;
constexpr int kLarge = 3;  // times as large, for all about a level
constexpr double kHem = 0.9, kThin = 0.5, kRaised = 0.6;

// Felt of one of a material's colours.
Material felt_of(const Material& material, double tone) {
  const double at = std::clamp(tone, 0.0, 1.0) * 4;
  const auto low = std::min(static_cast<std::size_t>(at), std::size_t{3});
  const std::uint32_t colour =
      mixed(material, material.tones[low + 1], at - static_cast<double>(low)).tones[low];
  const Material plain{{colour, colour, colour, colour, colour}};
  const Material dark = mixed(plain, 0x101030, 0.4), light = mixed(plain, 0xffffff, 0.35);
  return {{dark.tones[0], mixed(plain, 0x101030, 0.16).tones[0], colour,
           mixed(plain, 0xffffff, 0.12).tones[0], light.tones[0]}};
}
// Stitches along a line, as they are on the large picture.
Figure hem(const std::vector<Point>& line, const Material& felt) {
  constexpr double kFine = 1.5;
  std::vector<Point> way;
  for (std::size_t i = 1; i < line.size(); ++i) {
    const Point from = line[i - 1], to = line[i];
    const int parts =
        std::max(1, static_cast<int>(std::hypot(to.x - from.x, to.y - from.y) * kLarge / kFine));
    for (int part = 0; part < parts; ++part)
      way.push_back({kLarge * std::lerp(from.x, to.x, double(part) / parts),
                     kLarge * std::lerp(from.y, to.y, double(part) / parts)});
  }
  way.push_back({kLarge * line.back().x, kLarge * line.back().y});
  return stitched(way, mixed(felt, 0xffffff, 0.4), kThin).scale(1.0 / kLarge, 1.0 / kLarge, 0, 0);
}
std::vector<Point> around(double x, double y, double radius) {
  std::vector<Point> ring;
  for (int i = 0; i <= 16; ++i)
    ring.push_back({x + radius * std::sin(i * 0.3927), y - radius * std::cos(i * 0.3927)});
  return ring;
}

class View {
 public:
  View(const Material& air, double top, double bottom) {
    figure.box(air, 0, 0, kWidth, kHeight, 0.8).bare().fade(top, bottom);
  }
  // From one border to the other, down to the lower edge.
  View& land(const Material& material, double tone, std::vector<Point> line) {
    std::vector<Point> below = line;
    for (Point& point : below) point.y += kHem;
    line.insert(line.begin(), {-2, kHeight + 2});
    line.push_back({kWidth + 2, kHeight + 2});
    line.front().x = line[1].x - 2, line.back().x = line[line.size() - 2].x + 2;
    shape(material, tone, std::move(line));
    figure.add(hem(below, felt_of(material, tone)));
    return *this;
  }
  View& shape(const Material& material, double tone, std::vector<Point> corners) {
    figure.polygon(felt_of(material, tone), std::move(corners)).bulge(kRaised).bare();
    return *this;
  }
  View& disc(const Material& material, double tone, double x, double y, double radius) {
    const Material felt = felt_of(material, tone);
    figure.circle(felt, x, y, radius).bulge(kRaised).bare();
    if (radius > 2) figure.add(hem(around(x, y, radius - kHem), felt));
    return *this;
  }
  View& bar(const Material& material, double tone, double x, double y, double width,
            double height) {
    figure.box(felt_of(material, tone), x, y, width, height, 0).bulge(kRaised).bare();
    return *this;
  }
  View& line(const Material& material, double tone, Point from, Point bend, Point to,
             double radius) {
    figure.curve(felt_of(material, tone), from, bend, to, radius).bulge(kRaised).bare();
    return *this;
  }
  // Sun and moon are buttons.
  View& button(const Material& material, double tone, double x, double y, double radius) {
    figure.circle(felt_of(material, tone), x, y, radius).bulge(kRaised).bare();
    for (double dx : {-0.7, 0.7})
      for (double dy : {-0.7, 0.7}) figure.circle(kWood, x + dx, y + dy, 0.34).bare().tone(0.3);
    return *this;
  }
  View& tree(const Material& crown, double tone, double x, double foot, double radius) {
    bar(kWood, 0.3, x - 0.6, foot - radius * 1.8, 1.2, radius * 1.8);
    disc(crown, tone, x, foot - radius * 2.2, radius);
    return disc(crown, tone + 0.2, x - radius * 0.3, foot - radius * 2.5, radius * 0.5);
  }
  View& cloud(double x, double y, double size) {
    for (double side : {-1.0, 0.0, 1.0})
      disc(kWhite, 0.9, x + side * size, y - (side == 0 ? size * 0.5 : 0), size);
    return *this;
  }

  Figure figure;
};

Figure meadow() {
  View v(kSky, 0.7, 0.95);
  v.cloud(29, 4.4, 1.6).land(kHill, 0.6, {{0, 10}, {8, 7.4}, {18, 11}, {28, 8.4}, {36, 11}});
  v.tree(kLeaf, 0.45, 22, 13, 2.4).land(kGrass, 0.65, {{0, 12.6}, {12, 11}, {24, 13}, {36, 12}});
  return v.figure;
}

Figure cave() {
  View v(kVioletCloth, 0.1, 0.35);
  for (double x : {2.0, 9.0, 15.0, 22.0, 28.0, 34.0})
    v.shape(kStone, 0.25, {{x - 3.4, 0}, {x + 3.4, 0}, {x, 4 + std::fmod(x * 1.7, 4)}});
  v.land(kStone, 0.4, {{0, 12}, {9, 14}, {20, 12.6}, {36, 14}});
  v.shape(kPipe, 0.6, {{16, 14}, {17.4, 8}, {19.4, 14}})
      .shape(kPipe, 0.85, {{19, 14}, {21.4, 9.6}, {22.4, 14}});
  return v.figure;
}

Figure castle() {
  View v(kRedShell, 0.35, 0.75);
  v.bar(kStone, 0.2, 10, 5, 5, 12).bar(kStone, 0.2, 21, 5, 5, 12).bar(kStone, 0.3, 14, 8, 8, 9);
  for (double x : {10.0, 13.4, 21.0, 24.4}) v.bar(kStone, 0.2, x, 3.6, 1.6, 2);
  v.bar(kCoin, 0.7, 16.4, 11, 3.2, 4).land(kOrangeCloth, 0.7, {{0, 14.6}, {12, 15.2}, {36, 14.4}});
  return v.figure;
}

Figure sea() {
  View v(kPipe, 0.75, 0.3);
  v.land(kSand, 0.6, {{0, 14.4}, {14, 15.4}, {36, 13.6}});
  v.line(kLeaf, 0.4, {27, 15}, {25, 11}, {27.4, 8}, 0.8)
      .line(kRoseCloth, 0.6, {10, 15.4}, {9, 12}, {11, 11}, 0.9);
  v.shape(kOrangeCloth, 0.5, {{14.4, 8}, {11.6, 5.8}, {11.6, 10.2}});
  v.figure.ellipse(kOrangeCloth, 17.4, 8, 3.8, 2.5).bare().tone(0.7);
  v.disc(kDark, 0, 19.4, 7.4, 0.6).disc(kWhite, 0.9, 24, 5, 0.8).disc(kWhite, 0.9, 25.6, 2.6, 0.6);
  return v.figure;
}

Figure house() {
  View v(kVioletCloth, 0.25, 0.7);
  v.button(kCoin, 0.95, 28, 4.6, 2.6).land(kDark, 0.3, {{0, 15}, {18, 13.6}, {36, 15}});
  v.bar(kDark, 0.1, 11.6, 8, 13, 8).shape(kDark, 0.2, {{9.6, 8.6}, {18, 2.6}, {26.4, 8.6}});
  return v.bar(kCoin, 0.8, 14, 9.8, 2.4, 2.8).bar(kCoin, 0.8, 20, 9.8, 2.4, 2.8).figure;
}

Figure ship() {
  View v(kSky, 0.45, 0.9);
  v.cloud(6, 13, 2).cloud(31, 7, 1.5);
  v.bar(kWood, 0.2, 17.4, 2.4, 1, 9).shape(kWhite, 0.9, {{18.8, 2.8}, {18.8, 9.4}, {25.6, 9.4}});
  v.shape(kRedShell, 0.6, {{16.8, 3.6}, {16.8, 9.4}, {11.6, 9.4}});
  return v.shape(kWood, 0.5, {{9, 10.6}, {27.6, 10.6}, {23.6, 15}, {12.6, 15}}).figure;
}

Figure clouds() {
  View v(kSky, 0.4, 0.95);
  v.line(kRoseCloth, 0.7, {8, 15}, {18, -5}, {28, 15}, 0.8)
      .line(kCoin, 0.8, {9.6, 15}, {18, -2.4}, {26.4, 15}, 0.7);
  return v.cloud(9, 13.4, 2.6).cloud(27, 13.4, 2.6).cloud(18, 15.6, 2.4).figure;
}

Figure forest() {
  View v(kHill, 0.9, 0.5);
  for (double x : {5.0, 13.0, 23.0, 32.0}) v.bar(kHill, 0.25, x, 0, 2, 17);
  v.tree(kLeaf, 0.3, 10, 15, 3.2).tree(kLeaf, 0.3, 27, 15, 3).tree(kLeaf, 0.5, 18.4, 15.6, 3.6);
  return v.land(kLeaf, 0.25, {{0, 14.6}, {18, 15.4}, {36, 14.4}}).figure;
}

Figure snow() {
  View v(kSky, 0.35, 0.85);
  v.shape(kFarHill, 0.5, {{3, 17}, {14, 3.4}, {25, 17}})
      .shape(kWhite, 0.95, {{9.6, 8.8}, {14, 3.4}, {18.4, 8.8}, {16, 7.8}, {14, 9.6}, {12, 7.8}});
  for (double y : {0.0, 2.6, 5.2})
    v.shape(kPipe, 0.15, {{25 - y / 3, 7 + y}, {27, 3.4 + y}, {29 + y / 3, 7 + y}});
  v.land(kWhite, 0.95, {{0, 13.4}, {14, 12.6}, {26, 13.8}, {36, 12.8}});
  return v.disc(kWhite, 1, 6, 4, 0.6)
      .disc(kWhite, 1, 20, 3, 0.6)
      .disc(kWhite, 1, 32, 6, 0.6)
      .figure;
}

Figure desert() {
  View v(kGold, 0.95, 0.7);
  v.button(kWhite, 0.95, 11, 5, 2.4).land(kSand, 0.5, {{0, 11}, {10, 12.4}, {26, 8.6}, {36, 11.6}});
  v.land(kSand, 0.75, {{0, 13.4}, {12, 12}, {24, 14}, {36, 13}});
  return v.line(kLeaf, 0.4, {21, 14}, {21, 9}, {21, 5}, 1.2)
      .line(kLeaf, 0.4, {21, 10.4}, {24.6, 10.6}, {24.4, 7}, 0.9)
      .line(kLeaf, 0.4, {21, 11.6}, {17.8, 11.6}, {18, 8.6}, 0.9)
      .figure;
}

Figure fall() {
  View v(kGold, 0.9, 0.6);
  v.land(kOrangeCloth, 0.75, {{0, 11}, {12, 9.4}, {26, 11.6}, {36, 9.6}});
  v.tree(kRedShell, 0.5, 9.6, 14.4, 2.8).tree(kOrangeCloth, 0.5, 19, 15, 3.6);
  v.tree(kRedShell, 0.4, 29, 14.4, 2.6).land(kWood, 0.6, {{0, 14}, {18, 14.8}, {36, 14}});
  return v.disc(kRedShell, 0.6, 14, 12, 0.7).disc(kOrangeCloth, 0.8, 25, 9, 0.7).figure;
}

Figure beach() {
  View v(kSky, 0.55, 0.95);
  v.bar(kPipe, 0.5, 0, 9, 36, 4).bar(kPipe, 0.9, 3, 10.4, 6, 0.7).bar(kPipe, 0.9, 13, 11.6, 5, 0.7);
  v.land(kSand, 0.8, {{0, 14.6}, {14, 12.8}, {36, 11.4}});
  v.line(kWood, 0.4, {23, 13.6}, {22.4, 9}, {25, 5}, 0.8);
  for (Point tip : {Point{19.4, 6.4}, {21, 2.6}, {29, 3}, {30, 7}})
    v.line(kLeaf, 0.45, {25, 5}, {(25 + tip.x) / 2, 2.6}, tip, 0.9);
  return v.figure;
}

Figure volcano() {
  View v(kDark, 0.2, 0.5);
  v.shape(kStone, 0.2, {{6, 17}, {15, 6}, {21, 6}, {30, 17}});
  v.shape(kOrangeCloth, 0.6, {{15, 6}, {21, 6}, {19.6, 9}, {18, 7.6}, {16.6, 11}});
  return v.disc(kOrangeCloth, 0.8, 16, 3, 0.9).disc(kRedShell, 0.7, 20.4, 2, 0.8).figure;
}

Figure theme(Style, int number) {
  constexpr Figure (*kAll[])() = {meadow, cave, castle, sea,  house, ship,   clouds,
                                  forest, snow, desert, fall, beach, volcano};
  constexpr double kIn = 1.1;
  Figure f = kAll[number]();
  for (double y : {kIn, kHeight - kIn}) f.add(hem({{kIn, y}, {kWidth - kIn, y}}, kLinen));
  for (double x : {kIn, kWidth - kIn}) f.add(hem({{x, kIn}, {x, kHeight - kIn}}, kLinen));
  return f.runs_on();
}

// The middle of it, for the small card at the view's edge.
constexpr int kSmallWidth = 20, kSmallHeight = 13, kInside = 4;
Figure middle(Style style, int number) {
  return theme(style, number).move((kSmallWidth - kWidth) / 2.0, (kSmallHeight - kHeight) / 2.0);
}

Figure large(Style style, int number) { return theme(style, number).scale(kLarge, kLarge, 0, 0); }

const Pictures pictures = {
    in_style(
        KAVRA, "spr_bg_cards",
        {.width = kWidth, .height = kHeight, .xorigin = -3, .yorigin = -2, .frames = kThemes + 1},
        theme),
    in_style(KAVRA, "spr_cards_entorno",
             {.width = kWidth * kLarge, .height = kHeight * kLarge, .frames = kThemes}, large),
    in_style(KAVRA, "spr_card_bg",
             {.width = kSmallWidth,
              .height = kSmallHeight,
              .xorigin = -kInside,
              .yorigin = -kInside,
              .frames = kThemes},
             middle),
};

}  // namespace
}  // namespace art
