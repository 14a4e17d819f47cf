#include "art/hand.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "art/cast.h"
#include "art/colour.h"
#include "art/render.h"

namespace art {

namespace {

// What a hand makes of light: six colours from the darkest to the brightest. Things keep some of
// their own colour beside it.
struct Palette {
  std::array<std::uint32_t, 6> light;
  double own;  // how much
};
constexpr std::array<Palette, kStyles> kPalettes = {{
    {{0x040410, 0x141c48, 0x445078, 0x7c88ac, 0xb8c0cc, 0xffffff}, 1},
    {{0x02060e, 0x081e38, 0x204a5c, 0x84a094, 0xe8d6ac, 0xfff8e0}, 0.7},
    {{0x10041c, 0x42195c, 0x783a80, 0xa464a4, 0xcc94c0, 0xf8d0d8}, 0.4},
    {{0x020c1c, 0x103858, 0x3c6c80, 0x80b0bc, 0xc8dcdc, 0xffffff}, 1.3},
}};

// Red is for those who act: 0 for green, blue and grey.
double red(const Rgb& c) { return std::clamp((c[0] - std::max(c[1], c[2])) / 90, 0.0, 1.0); }
constexpr double kRedLost = 0.5;

Rgb lit(const Palette& palette, double light) {
  const double at = std::clamp(light / 255, 0.0, 1.0) * (palette.light.size() - 1);
  const auto low = std::min(static_cast<std::size_t>(at), palette.light.size() - 2);
  const Rgb from = split(palette.light[low]), to = split(palette.light[low + 1]);
  Rgb result;
  for (std::size_t i = 0; i < 3; ++i) result[i] = std::lerp(from[i], to[i], at - double(low));
  return result;
}
Rgb dyed(const Palette& palette, const Rgb& own, double keep) {
  const double light = grey(own);
  keep *= 1 - kRedLost * red(own);
  Rgb made = lit(palette, light);
  // The dark of the earth stays warm.
  const double earth =
      std::clamp((own[0] - own[2]) / 12, 0.0, 1.0) * std::clamp(1.5 - light / 64, 0.0, 1.0);
  for (std::size_t i = 0; i < 3; ++i)
    made[i] = std::lerp(made[i] + (own[i] - light) * keep, own[i], earth);
  return made;
}

Material dyed(Material material, Style style, double share) {
  const Palette& palette = kPalettes[style];
  if (share > 0)
    for (std::uint32_t& tone : material.tones)
      tone = mixed(tone, joined(dyed(palette, split(tone), palette.own)), share);
  return material;
}

// --- Paper ------------------------------------------------------------------------------------

constexpr double kPapers = 15;    // steps of red, green and blue
constexpr double kShadow = 0.84;  // of the light that is left in one

Rgb cut_from_paper(Rgb colour, bool shaded) {
  for (double& part : colour)
    part = std::round(part * (shaded ? kShadow : 1) / 255 * kPapers) * 255 / kPapers;
  return colour;
}

// Where an edge runs the way that the light falls, its shadow breaks into specks: those are left
// out.
void drop_specks(std::vector<Stroke>& strokes, int width) {
  constexpr std::size_t kSmallest = 14;  // px
  const int count = static_cast<int>(strokes.size());
  std::vector<bool> seen(strokes.size());
  std::vector<int> speck;
  for (int start = 0; start < count; ++start) {
    speck.clear();
    auto visit = [&](int i) {
      const auto at = static_cast<std::size_t>(i);
      if (!strokes[at].shaded || seen[at]) return;
      seen[at] = true;
      speck.push_back(i);
    };
    visit(start);
    for (std::size_t next = 0; next < speck.size(); ++next) {
      const int x = speck[next] % width, row = speck[next] - x;
      if (row > 0) visit(speck[next] - width);
      if (row + width < count) visit(speck[next] + width);
      for (int aside : {width - 1, 1}) visit(row + (x + aside) % width);  // its sides meet
    }
    if (speck.size() < kSmallest)
      for (int i : speck) strokes[static_cast<std::size_t>(i)].shaded = false;
  }
}

// --- Woodcut ----------------------------------------------------------------------------------

// Between the few tones of a print lie lines, thicker where it is darker. They swell and fade over
// twelve rows: a view that climbs goes by them one by one, and one that falls in thirds. A sky
// stays plain.
Rgb engraved(Rgb colour, Stroke::Way way, int x, int y) {
  constexpr double kTones = 13, kStep = 255 / kTones, kInked = 0.35;
  constexpr int kRows = 12;
  constexpr std::array<double, kRows> kLines = {-0.375, -0.375, -0.25, -0.125, 0.125,  0.25,
                                                0.375,  0.375,  0.25,  0.125,  -0.125, -0.25};
  const int across = x >> 2, row = way == Stroke::rising ? y + across : y - across;
  const double light = grey(colour),
               line = way == Stroke::level
                          ? 0
                          : kLines[static_cast<std::size_t>((row % kRows + kRows) % kRows)];
  const double cut = std::round(light / kStep + line) * kStep;
  for (double& part : colour) part += (cut - light) * kInked;
  return colour;
}

// --- Tapestry ---------------------------------------------------------------------------------

constexpr int kStitch = 2;  // px

// Each stitch has one colour. One that less than half of it lies under isn't there.
void stitch(Image& image) {
  for (int top = 0; top + kStitch <= image.height; top += kStitch)
    for (int left = 0; left + kStitch <= image.width; left += kStitch) {
      Rgb sum{};
      std::uint32_t cover = 0;
      for (int i = 0; i < kStitch * kStitch; ++i) {
        const std::uint32_t pixel = image.at(left + i % kStitch, top + i / kStitch);
        sum = sum + split(pixel);
        cover += pixel >> 24;
      }
      const bool there = cover >= 255 * kStitch * kStitch / 2;
      const std::uint32_t thread = there ? 0xff000000u | joined(sum * (255.0 / cover)) : 0;
      for (int i = 0; i < kStitch * kStitch; ++i)
        image.at(left + i % kStitch, top + i / kStitch) = thread;
    }
}

// Small figures in the cloth of a sky, in rows that stand between one another.
bool brocade(int x, int y) {
  constexpr int kApart = 16, kRow = 8;  // stitches
  x /= kStitch, y /= kStitch;
  const int across = std::abs((x + y / kRow % 2 * kRow) % kApart - 4),
            down = std::abs(y % kRow - 3);
  return across + down == 2 || across + down == 0;
}

Rgb woven(Rgb colour, bool sky, int x, int y) {
  constexpr double kFigure = 0.14;                      // how much brighter those are
  constexpr Rgb kHigh{-34, -30, -4}, kLow{12, 2, -12};  // the last light lies low
  constexpr double kFrom = 150, kTo = 350;
  if (sky) {
    const double low = std::clamp((y - kFrom) / (kTo - kFrom), 0.0, 1.0),
                 light = grey(colour) / 255;
    for (std::size_t i = 0; i < 3; ++i) {
      if (brocade(x, y)) colour[i] = std::lerp(colour[i], 255, kFigure);
      colour[i] += std::lerp(kHigh[i], kLow[i], low) * light;
    }
  }
  return colour;
}

}  // namespace

Material dyed_by(Style style, Role role, const Material& material) {
  if (manner(role).work == Manner::acting) return coloured_by(style, material);
  Material result = dyed(material, style, manner(role).dye);
  for (std::size_t i = 0; i < material.tones.size(); ++i)  // lava stays as red as it is
    result.tones[i] = mixed(result.tones[i], material.tones[i], red(split(material.tones[i])));
  return result;
}

void finish_backdrop(Image& image, Style style, std::vector<Stroke> strokes) {
  constexpr double kOwnDark = 0.9, kOwnBright = 1.75;  // of its own colour, in shadow and in light
  if (style == PELK) stitch(image);
  if (style == ORVO) drop_specks(strokes, image.width);
  for (int y = 0; y < image.height; ++y)
    for (int x = 0; x < image.width; ++x) {
      std::uint32_t& pixel = image.at(x, y);
      const double alpha = (pixel >> 24) / 255.0;
      if (alpha <= 0) continue;
      const Stroke stroke =
          strokes.empty() ? Stroke() : strokes[static_cast<std::size_t>(y * image.width + x)];
      Rgb colour = split(pixel);
      for (double& part : colour) part /= alpha;
      if (style == TESK) colour = engraved(colour, stroke.way, x, y);
      if (style == KAVRA)  // the others' countries have the colours they are drawn in
        colour =
            dyed(kPalettes[KAVRA], colour, std::lerp(kOwnDark, kOwnBright, grey(colour) / 255));
      if (style == ORVO) colour = cut_from_paper(colour, stroke.shaded);
      if (style == PELK) colour = woven(colour, stroke.sky, x, y);
      pixel = (pixel & 0xff000000u) | joined(colour, alpha);
    }
}

}  // namespace art
