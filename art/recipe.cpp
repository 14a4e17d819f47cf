#include "art/recipe.h"

#include <algorithm>
#include <bit>
#include <cmath>

#include "art/field.h"
#include "art/render.h"

#ifndef WORKSHOP
#error "WORKSHOP is a digest of the painters' sources: what they change is baked anew"
#endif

namespace art {

namespace {

constexpr int kManyPoints = 20000, kStep = 7;

}  // namespace

void Recipe::add(std::uint64_t value) {
  hash_ = (hash_ ^ value) * 0x100000001b3;
  hash_ ^= hash_ >> 29;
}

void Recipe::add(double value) { add(std::bit_cast<std::uint64_t>(value)); }

void Recipe::add(const Figure& figure, int width, int height) {
  add(std::uint64_t{figure.joined()} | std::uint64_t{figure.is_distant()} << 1 |
      std::uint64_t{figure.is_part()} << 2);
  add(figure.opacity());
  for (const Shape& shape : figure.shapes()) {
    add(std::uint64_t{shape.kind} | std::uint64_t{shape.light} << 8 |
        std::uint64_t{shape.cut} << 16 | std::uint64_t{shape.line} << 17 |
        std::uint64_t{shape.edge} << 18);
    for (std::uint32_t tone : shape.material.tones) add(std::uint64_t{tone});
    for (Point p : shape.points) add(p.x), add(p.y);
    const Transform& t = shape.own;
    for (double v : {shape.radius, shape.radius2, shape.bulge, shape.tone, shape.tone2,
                     shape.opacity, t.a, t.b, t.c, t.d, t.e, t.f})
      add(v);
    // A texture is code: what it says tells whether it changed.
    const Extent extent = Field(shape).extent(0);
    auto whole = [](double v) { return static_cast<int>(std::floor(v)); };
    int left = whole(extent.left), right = whole(extent.right) + 1;
    if (!figure.joined()) left = std::max(left, 0), right = std::min(right, width);
    const int top = std::max(whole(extent.top), 0);
    const int bottom = std::min(whole(extent.bottom) + 1, height);
    // Of a whole backdrop a part of the points will do.
    const int step = (right - left) * (bottom - top) > kManyPoints ? kStep : 1;
    for (const Texture& texture : {shape.texture, shape.sheer}) {
      if (!texture) continue;
      for (int y = top; y < bottom; ++y)
        for (int x = left + y % step; x < right; x += step) {
          Point own = shape.own({x + 0.5, y + 0.5});
          add(texture(own.x, own.y));
        }
    }
  }
}

std::uint64_t renderer_recipe(Role role) {
  static const auto recipes = [] {
    Figure trial;
    trial.ellipse(kBulb, 12, 16, 9, 7, 20).limb(kLeaf, 4, 4, 16, 9, 2, 1).soft();
    trial.ring(kGold, 24, 22, 7, 6, 2).box(kWood, 18, 3, 12, 9, 1).circle(kDark, 22, 7, 2).cut();
    trial.box(kSky, 0, 26, 32, 6).fade(0, 1).opacity(0.5).circle(kIron, 7, 24, 4).bare();
    trial.dot(kWhite, 4, 9, 14, 2, 3)
        .block(kGold, 2, 2, 6, 6)
        .turn(10, 16, 16)
        .scale(1.1, 0.9, 16, 16);
    trial.box(kCloud, 4, 18, 16, 10).texture([](double x, double) { return x / 24; });
    trial.opacity([](double, double y) { return y / 24; });
    trial.box(kStone, 2, 20, 12, 4).paint([](double x, double) { return x / 16; });
    trial.box(kCloud, 4, 18, 16, 10).paint([](double x, double) { return x / 24; });
    trial.opacity([](double, double y) { return y / 24; });
    Figure far;  // backdrops have a sky, which is worked in its own way
    far.fill(kSky, 32, 32).add(trial);
    std::array<std::uint64_t, kRoles> all{};
    for (std::size_t i = 0; i < kRoles; ++i) {
      Recipe recipe;
      for (char digit : std::string_view(WORKSHOP)) recipe.add(std::uint64_t(digit));
      const auto role = static_cast<Role>(i);
      for (Style style : {ORVO, TESK, PELK, KAVRA})
        for (std::uint32_t pixel :
             render(role == Role::backdrop ? far : trial, style, 32, 32, role).pixels)
          recipe.add(std::uint64_t{pixel});
      all[i] = recipe.value();
    }
    return all;
  }();
  return recipes[static_cast<std::size_t>(role)];
}

}  // namespace art
