#include "art/backdrops/orvo/paper.h"

// A town of tall paper houses on a day for kites.
namespace art {
namespace {

constexpr std::uint32_t kAir = 0x9fd3f7;
constexpr std::uint32_t kWalls[] = {0xf6d9c8, 0xfcdfe2, 0xcfe6ee, 0xf3cfd2, 0xe3ddf2};
constexpr std::uint32_t kRoofs[] = {0x9fb9dc, 0xe9b9a2, 0x9ccab8, 0xc3a9d0, 0xe8cf8e};

Figure house(Scatter& some, bool night) {
  constexpr double kFoot = 400;
  const double wide = some(13, 21), top = some(282, 340), roof = some(18, 44);
  const auto wall = static_cast<std::size_t>(some(0, 5)),
             cover = static_cast<std::size_t>(some(0, 5));
  Figure f;
  f.box(flat(kWalls[wall]), -wide, top, 2 * wide, kFoot - top, 0);
  const Material slates = flat(kRoofs[cover]);
  switch (static_cast<int>(some(0, 4))) {
    case 0:  // a gable
      f.polygon(slates, {{-wide - 3, top}, {0, top - roof}, {wide + 3, top}});
      break;
    case 1:  // a dome
      f.ellipse(slates, 0, top, wide, wide * 1.1)
          .box(flat(kWalls[wall]), -wide, top, 2 * wide, 24, 0);
      break;
    case 2:  // a saw
      f.polygon(
          slates,
          {{-wide, top}, {-wide, top - roof * 0.6}, {0, top}, {0, top - roof * 0.6}, {wide, top}});
      break;
    default:  // a step
      f.box(slates, -wide, top - 8, 2 * wide, 9, 0).box(slates, -wide / 2, top - 16, wide, 17, 0);
  }
  const Material pane = night ? kWindow : slates;
  for (double y = top + 12; y < 368; y += 20)
    for (double x : {-wide * 0.5, wide * 0.5})
      if (!night || some(0, 1) < 0.25) f.box(pane, x - 2.5, y, 5, 8, 0);
  return f;
}

Figure town(bool night) {
  Figure f = strip(flat(0xb9dcf4), battlement(312, 26, 12, 0.2));
  f.add(strip(flat(0xc9e4f4), battlement(352, 34, 17)));
  repeat(27, 5, [&](double x, Scatter& some) { f.add(house(some, night), x, 0); });
  return f.add(strip(flat(0xc8ecd0), waves(388, {{5, 3, 0.2}, {3, 4, 0.6}})));
}

Figure kite(std::uint32_t light, std::uint32_t dark, double size, double lean) {
  Figure f;
  f.path(flat(dark), {{0, size}, {-8, size + 14}, {3, size + 26}, {-6, size + 40}}, 0.6);
  for (double bow : {12.0, 26.0, 39.0})
    f.polygon(
        flat(light),
        {{-11, size + bow - 4}, {-11, size + bow + 4}, {3, size + bow - 4}, {3, size + bow + 4}});
  f.polygon(flat(light),
            {{0, -size}, {size * 0.7, -size * 0.2}, {0, size}, {-size * 0.7, -size * 0.2}});
  f.polygon(flat(dark), {{0, -size}, {size * 0.7, -size * 0.2}, {0, -size * 0.2}});
  f.polygon(flat(dark), {{0, size}, {-size * 0.7, -size * 0.2}, {0, -size * 0.2}});
  return f.turn(lean, 0, 0);
}

Figure sky() {
  Figure f = sheet(flat(kAir));
  f.add(discs({0xb5ddf5, 0xcde8f3, 0xeee6f2, 0xfce4ec}, {250, 290}, 108));
  for (auto [x, y, wide] : {std::array{64.0, 238.0, 84.0},
                            {420, 252, 110},
                            {700, 230, 90},
                            {905, 258, 120},
                            {1090, 120, 90},
                            {520, 110, 120},
                            {210, 90, 100}})
    f.add(hung(paper_cloud(kPaper, wide), x, y));
  f.add(kite(0xf8d6a8, 0xf0b8a8, 34, 24), 168, 262)
      .add(kite(0xd4ecc8, 0xa8d4c4, 24, -18), 352, 256);
  f.add(kite(0xf6cdd4, 0xd8b4dc, 38, 16), 590, 256)
      .add(kite(0xf8ecb4, 0xe8cc90, 26, -24), 806, 270);
  return f.add(kite(0xd8dcf8, 0xb0bce8, 34, 20), 1010, 262);
}

const Pictures pictures = {
    view(ORVO, "ground", [](int) { return sky().add(town(false)); }),
    view(
        ORVO, "night_ground", [](int) { return moonlit(town(true), 0x050a1d, 0x42739d, 0.35); }, 1,
        220),
};

}  // namespace
}  // namespace art
