// sheet [-o FILE] NAME...: a contact sheet of pictures, all frames enlarged on light and dark
// ground. "quelo" shows spr_quelo and its like in all styles; a trailing * matches any ending.
#include <png.h>

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <string>
#include <vector>

#include "art/picture.h"

namespace {

constexpr int kGap = 6;
constexpr int kWidest = 1500, kHighest = 700;  // of each ground
constexpr int kLargest = 12;                   // enlargement
// Both are opaque; the first fills the upper half of the sheet, the second the lower.
constexpr std::uint32_t kGrounds[] = {0xff8cc4f0, 0xff2a2438};

// `wanted` is a copy because the star is cut off. Without a star the whole name must fit one of
// the prefixes: "quelo" finds spr_TESK_quelo but not spr_quelo_walk, which "quelo*" does.
bool matches(const std::string& name, std::string wanted) {
  bool open = wanted.ends_with('*');
  if (open) wanted.pop_back();
  for (const char* style : {"", "spr_", "spr_ORVO_", "spr_TESK_", "spr_KAVRA_"}) {
    std::string full = style + wanted;
    if (open ? name.starts_with(full) : name == full) return true;
  }
  return false;
}

// Expects `top` with its colours already multiplied by its alpha, so only the ground is weakened.
// A channel of 128 at alpha 128 over 200 gives 128 + 99 = 227. The limit of 255 keeps a sum from
// spilling into the next channel.
std::uint32_t over(std::uint32_t top, std::uint32_t ground) {
  std::uint32_t result = 0xff000000, left = 255 - (top >> 24);
  for (int shift : {0, 8, 16})
    result |= std::min(255u, (top >> shift & 255) + (ground >> shift & 255) * left / 255) << shift;
  return result;
}

struct Group {  // one picture's frames
  std::vector<art::Image> images;
  int density;
};

// Points into the groups given to `lay_out`, which must stay alive and unchanged as long as the
// layout is used.
struct Placed {
  const art::Image* image;
  int x, y, scale;
};

struct Layout {
  std::vector<Placed> placed;
  int width = 0, height = 0;
};

// `scale` is in sheet pixels for each room pixel. A picture's frames stay in one row if they can.
Layout lay_out(const std::vector<Group>& groups, int scale) {
  Layout layout;
  int x = kGap, y = kGap, row = 0;
  auto next_row = [&] { x = kGap, y += row + kGap, row = 0; };
  for (const Group& group : groups) {
    // With scale 12 and density 2 a picture pixel becomes 6 sheet pixels. It never falls below 1,
    // even where the density exceeds the scale.
    int each = std::max(1, scale / group.density);
    // The first frame's width serves for all, so a picture needs at least one frame, and the
    // others should be no wider.
    int step = group.images.front().width * each + kGap;
    // Moves the whole picture to a new row if that helps; the test inside the loop breaks up one
    // that is too long even for a row of its own. `x > kGap` prevents empty rows.
    if (x > kGap && x + step * static_cast<int>(group.images.size()) > kWidest) next_row();
    for (const art::Image& image : group.images) {
      if (x > kGap && x + step > kWidest) next_row();
      layout.placed.push_back({&image, x, y, each});
      x += step;
      row = std::max(row, image.height * each);
      layout.width = std::max(layout.width, x);
    }
    x += kGap;
  }
  layout.height = y + row + kGap;
  return layout;
}

// Drops the alpha, which suits the sheet, as `over` gives opaque pixels.
bool save(const std::string& path, const art::Image& image) {
  std::vector<std::uint8_t> rgb;
  for (std::uint32_t p : image.pixels)
    for (int shift : {16, 8, 0}) rgb.push_back(static_cast<std::uint8_t>(p >> shift));
  png_image png{};
  png.version = PNG_IMAGE_VERSION;
  png.width = static_cast<png_uint_32>(image.width);
  png.height = static_cast<png_uint_32>(image.height);
  png.format = PNG_FORMAT_RGB;
  return png_image_write_to_file(&png, path.c_str(), 0, rgb.data(), 0, nullptr) != 0;
}

}  // namespace

int main(int argc, char** argv) {
  std::string file = "sheet.png";
  std::vector<std::string> wanted;
  for (int i = 1; i < argc; ++i) {
    if (std::strcmp(argv[i], "-o") == 0 && i + 1 < argc)
      file = argv[++i];
    else
      wanted.push_back(argv[i]);
  }
  std::vector<const art::Entry*> chosen;
  // Keeps the order of the names asked for and takes an entry once, even if several names match.
  // Entries are told apart by address, so `all_entries` must give the same lasting objects each
  // time.
  for (const std::string& name : wanted)
    for (const art::Entry& entry : art::all_entries())
      if (matches(entry.name, name) && std::ranges::count(chosen, &entry) == 0)
        chosen.push_back(&entry);
  if (chosen.empty()) {
    std::fprintf(stderr, "usage: sheet [-o FILE] NAME...   (no picture has such a name)\n");
    return 2;
  }

  std::vector<Group> groups;
  for (const art::Entry* entry : chosen) {
    std::printf("%s\n", entry->name.c_str());
    groups.push_back({art::frames_of(*entry), art::density(*entry)});
  }
  int scale = kLargest;
  Layout layout = lay_out(groups, scale);
  // Tries 12, 10, 8 and so on until the layout fits. It stops at 2, even if the sheet is then
  // still larger than the limits.
  while (scale > 2 && (layout.width > kWidest || layout.height > kHighest))
    layout = lay_out(groups, scale -= 2);

  int half = layout.width * layout.height;
  art::Image sheet{layout.width, layout.height * 2, {}};
  for (std::uint32_t ground : kGrounds) sheet.pixels.insert(sheet.pixels.end(), half, ground);
  // Draws the same layout on both grounds, the second time lower by its height. Dividing by the
  // scale repeats pixels: at scale 3, columns 0 to 2 all read picture column 0.
  for (int top : {0, layout.height})
    for (const Placed& one : layout.placed)
      for (int y = 0; y < one.image->height * one.scale; ++y)
        for (int x = 0; x < one.image->width * one.scale; ++x) {
          std::uint32_t& at = sheet.at(one.x + x, top + one.y + y);
          at = over(one.image->at(x / one.scale, y / one.scale), at);
        }
  if (!save(file, sheet)) {
    std::fprintf(stderr, "cannot write %s\n", file.c_str());
    return 1;
  }
}
