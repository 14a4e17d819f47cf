#include <cmath>
#include <numbers>
#include <utility>

#include "art/enemies/parts.h"
#include "art/picture.h"

// The muncher: a round pincushion with its pins the wrong way up. They push out of it in turn.
namespace art {
namespace {

constexpr int kFrames = 4, kSmoothFrames = 12;

// clang-format off
constexpr Material kFelt      {{0x3c0a20, 0x7c142c, 0xc42440, 0xf05c5c, 0xffb094}};
constexpr Material kGloomyFelt{{0x14204c, 0x24408a, 0x3c6cc0, 0x78a8e8, 0xd0e8ff}};
// clang-format on

// A pin, `high` px above `lip`.
Figure pin(double x, double lip, double high, double wide) {
  Figure f;
  return f.polygon(kSteel, {{x - wide, lip}, {x + wide, lip}, {x, lip - high}}, 0.1).tone(0.8);
}
// How far one of them is out, 0 to 1.
double out(double way, double late) {
  return 0.5 + 0.5 * std::sin((way + late) * 2 * std::numbers::pi);
}

Figure muncher(const Material& felt, double way, int size) {
  Figure f;
  int late = 0;
  for (double x : {2.5, 7.5, 12.5}) f.add(pin(x, 10, 7.9 + 0.9 * out(way, late++ / 2.0), 1.6));
  f.ellipse(felt, 7.5, 11.4, 6.3, 3.6);
  for (double side : {-1.0, 1.0})  // its seams
    f.limb(felt, 7.5 + side * 2.4, 10, 7.5 + side * 3, 14, 0.4).bare().tone(0.15);
  return f.scale(size, size, 0, 0).as_drawn();
}

double way(Style style, int frame) {
  return frame / double(style == KAVRA ? kSmoothFrames : kFrames);
}

Drawing biting(const Material& felt, int size = 1) {
  return [&felt, size](Style style, int frame) { return muncher(felt, way(style, frame), size); };
}

Frame frame(int size, int frames, int kavra_frames = 0) {
  return {.width = 16 * size,
          .height = 16 * size,
          .xorigin = 8 * size,
          .frames = frames,
          .kavra_frames = kavra_frames};
}

// The four styles, then as they look in the dark: only the older ones differ there.
Drawing still(int size) {
  return [size](Style style, int gloomy) {
    const Material& felt = gloomy && style <= TESK ? kGloomyFelt : kFelt;
    return muncher(felt, 0.3, size);
  };
}
Entries corpses(const char* name, int size) {
  return one_sheet(
      name,
      {.width = 16 * size,
       .height = 16 * size,
       .xorigin = 8 * size,
       .yorigin = 8 * size,
       .frames = 2},
      [size](Style style, int gloomy) { return still(size)(style, gloomy).flip(8 * size); });
}

const Pictures pictures = {
    in_all_styles("muncher", frame(1, kFrames, kSmoothFrames), biting(kFelt)),
    in_style(ORVO, "spr_ORVO_muncher_night", frame(1, kFrames), biting(kGloomyFelt)),
    in_style(TESK, "spr_TESK_muncher_night", frame(1, kFrames), biting(kGloomyFelt)),
    in_all_styles("muncher_b", frame(2, kFrames, kSmoothFrames), biting(kFelt, 2)),
    in_style(ORVO, "spr_ORVO_muncher_night_b", frame(2, kFrames), biting(kGloomyFelt, 2)),
    in_style(TESK, "spr_TESK_muncher_night_b", frame(2, kFrames), biting(kGloomyFelt, 2)),
    placeholder("spr_muncher_res", frame(1, 1), biting(kFelt)),
    one_sheet("spr_muncher_night_res", {.width = 16, .height = 16},
              [](Style style, int) { return still(1)(style, 1); }),
    one_sheet("spr_muncher_b_res",
              {.width = 32, .height = 32, .xorigin = 16, .yorigin = 16, .frames = 2}, still(2)),
    corpses("spr_muncher_deads", 1),
    corpses("spr_muncher_b_deads", 2),
};

}  // namespace
}  // namespace art
