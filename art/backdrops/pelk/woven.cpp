#include "art/backdrops/pelk/woven.h"

#include <cmath>
#include <numbers>

namespace art {

Figure dusk(std::initializer_list<std::uint32_t> bands, double foot) {
  Figure f = sheet(flat(*bands.begin()));
  constexpr double kFrom = 150;
  const double high = (foot - kFrom) / static_cast<double>(bands.size());
  double y = kFrom;
  for (std::uint32_t colour : bands) {
    if (colour != *bands.begin()) f.add(strip(flat(colour), zigzag(y, 6, backdrop_width() / 16)));
    y += high;
  }
  return f;
}

Figure border(const Material& ground, const Material& figures, double y, double high) {
  Figure f = strip(
      ground, [=](double) { return y; }, y + high);
  const double every = std::floor(high * 1.6 / 8) * 8 + 8;
  for (double x = every / 2; x < backdrop_width(); x += every) {
    const double half = high * 0.36, middle = y + high / 2;
    f.polygon(figures, {{x, middle - half},
                        {x + half * 1.3, middle},
                        {x, middle + half},
                        {x - half * 1.3, middle}})
        .bare();
  }
  return f;
}

Figure crescent(const Material& material, Point middle, double radius, std::uint32_t air) {
  Figure f;
  return f.circle(material, middle.x, middle.y, radius)
      .circle(flat(air), middle.x + radius * 0.34, middle.y - radius * 0.2, radius * 0.8)
      .bare();
}

Figure petalled_sun(Point middle, double radius) {
  constexpr int kPetals = 16;
  constexpr Material kSun = flat(0xfcecc0);
  Figure f;
  for (int i = 0; i < kPetals; ++i) {
    const double foot = middle.y - radius, tip = foot - radius * (i % 2 ? 0.36 : 0.6);
    Figure petal;
    petal
        .polygon(i % 2 ? kRose : kOldGold, {{middle.x - radius * 0.17, foot - radius * 0.14},
                                            {middle.x, tip},
                                            {middle.x + radius * 0.17, foot - radius * 0.14},
                                            {middle.x, foot + radius * 0.1}})
        .tone(0.5);
    f.add(petal.turn(i * 360.0 / kPetals, middle.x, middle.y));
  }
  f.circle(kOldGold, middle.x, middle.y, radius).tone(0.5);
  f.circle(kRose, middle.x, middle.y, radius * 0.86).tone(0.5);
  return f.circle(kSun, middle.x, middle.y, radius * 0.76).tone(0.5);
}

Figure medallion(const Material& star_of, const Material& ring, Point middle, double radius) {
  Figure f;
  for (int i = 0; i < 16; ++i) {
    const double turn = i * std::numbers::pi / 8;
    f.circle(ring, middle.x + radius * std::cos(turn), middle.y + radius * std::sin(turn),
             radius * 0.08 + 0.6)
        .bare();
  }
  f.add(star(star_of, middle, radius * 0.8, radius * 0.44, 8));
  return f.circle(ring, middle.x, middle.y, radius * 0.24);
}

Figure stitched(const Material& material, double x, double y, double size,
                std::initializer_list<std::string_view> rows) {
  Figure f;
  for (std::string_view row : rows) {
    for (std::size_t from = 0; (from = row.find_first_not_of(' ', from)) != row.npos;) {
      const std::size_t to = std::min(row.find(' ', from), row.size());
      f.box(material, x + static_cast<double>(from) * size, y,
            static_cast<double>(to - from) * size, size, 0)
          .tone(0.5)
          .bare();
      from = to;
    }
    y += size;
  }
  return f;
}

Figure woven_night(Figure land) { return moonlit(std::move(land), 0x220c4a, 0x6a57ad, 0.7); }

}  // namespace art
