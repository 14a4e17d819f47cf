#pragma once
#include <functional>
#include <string>

#include "art/backdrops/scenery.h"

// What the far countries of Orvo, Tesk and Pelk are made of: shapes of one colour each, cut,
// printed or woven. Each of these hands has a country of its own for every theme, in a folder of
// its own.
namespace art {

// One colour, and that of the line which Tesk and Pelk draw around it.
constexpr Material flat(std::uint32_t colour, std::uint32_t line) {
  return {{line, colour, colour, colour, colour}};
}
constexpr Material flat(std::uint32_t colour) { return flat(colour, colour); }

// A backdrop's picture in colours as they are: bg_<STYLE>_<name>, with _2, _3, ... if it has
// several frames. One that stands before another picture starts at `top`.
using View = std::function<Figure(int frame)>;
Entries view(Style style, const std::string& name, const View& drawn, int frames = 1, int top = 0);

// The whole width, from a line down; beyond the lower edge, where a hand would draw a line.
Figure sheet(const Material& material);
Figure strip(const Material& material, const Line& top, double foot = kBackdropHeight + 9);
// Tops that many times over the whole width: round ones, pointed ones, square ones.
Line scallops(double top, double high, int times, double shift = 0);
Line zigzag(double top, double high, int times, double shift = 0);
Line battlement(double top, double high, int times, double shift = 0);

// Round the middle: a star with so many points, or wedges of light that fill that share of it.
Figure star(const Material& material, Point middle, double outer, double inner, int points,
            double turn = 0);
Figure rays(const Material& material, Point middle, double from, double to, int count,
            double share = 0.5, double turn = 0);
// A line that winds inwards.
Figure spiral(const Material& material, Point middle, double radius, double turns, double thick,
              double from = 0);

// So many times over the whole width, each with numbers of its own.
void repeat(int times, unsigned seed, const std::function<void(double x, Scatter& some)>& put);

// A lit window keeps its colour by night.
inline constexpr Material kWindow = flat(0xc8b47c);
// A thing in the light of the night: `dark` is what black becomes, `bright` white.
Figure moonlit(Figure figure, std::uint32_t dark, std::uint32_t bright, double own);

}  // namespace art
