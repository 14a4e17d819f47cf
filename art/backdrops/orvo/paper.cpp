#include "art/backdrops/orvo/paper.h"

namespace art {

Figure hung(const Figure& thing, double x, double y) {
  Figure f;
  return f.limb(kString, x + 0.5, -9, x + 0.5, y, 0.5).bare().add(thing, x, y);
}

Figure paper_cloud(const Material& material, double width) {
  const double r = width / 8;
  Figure f;
  return f
      .path(material,
            {{-width * 0.36, -r * 0.9},
             {-width * 0.12, -r * 1.9},
             {width * 0.12, -r * 2.1},
             {width * 0.37, -r}},
            r * 1.15)
      .box(material, -width / 2, -r * 1.2, width, r * 1.7, r * 0.8)
      .soft();
}

Figure discs(std::initializer_list<std::uint32_t> colours, Point middle, double radius) {
  Figure f;
  double r = radius;
  for (std::uint32_t colour : colours) {
    f.circle(flat(colour), middle.x, middle.y, r);
    r -= radius / static_cast<double>(colours.size());
  }
  return f;
}

Figure folded(std::uint32_t light, std::uint32_t shade, Point top, double left, double right,
              double foot) {
  Figure f;
  f.polygon(flat(shade), {top, {top.x + right, foot}, {top.x - left, foot}});
  const double fold = top.x + (right - left) * 0.3;
  return f.polygon(flat(light), {top, {fold, foot}, {top.x - left, foot}});
}

}  // namespace art
