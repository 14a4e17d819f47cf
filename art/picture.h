#pragma once
#include <array>
#include <functional>
#include <optional>
#include <source_location>
#include <string>
#include <vector>

#include "art/figure.h"
#include "art/miniature.h"
#include "art/render.h"
#include "engine/world/box.h"

// How a drawing's file offers its pictures to the game. At its end stands:
//   const Pictures quelo = {
//       in_all_styles("quelo", {.width = 16, .height = 16, .frames = 2}, walker),
//       one_sheet("spr_quelo_deads", {.width = 16, .height = 16}, corpse),
//   };
namespace art {

// In room pixels. The rules see the same frame and box in every style.
struct Frame {
  int width, height;
  int xorigin = 0, yorigin = 0;
  int frames = 1;
  int kavra_frames = 0;      // where Kavra moves in finer steps; 0: as many as the others
  Box box = {0, 0, -1, -1};  // from the top left; left out: the whole frame
  bool exact = false;        // solid only where the first frame is drawn, not in the whole box
};
inline constexpr Box kNoBox = {0, 0, -2, -2};  // touches nothing
// A square around its own middle, only to be seen.
constexpr Frame centred(int size, int frames = 1) {
  return {.width = size,
          .height = size,
          .xorigin = size / 2,
          .yorigin = size / 2,
          .frames = frames,
          .box = kNoBox};
}

using Drawing = std::function<Figure(Style style, int frame)>;

// One picture of the asset file.
struct Entry {
  std::string name;
  Frame frame;
  Drawing drawing;
  Style style;                 // that of all frames ...
  bool style_frames = false;   // ... or frame 0 is Orvo, 1 Tesk, 2 Pelk, 3 Kavra, and so on again
  std::optional<Role> role{};  // left out: that of its folder
  std::vector<Style> looks{};  // or each frame has a style of its own
  std::function<Role(Style style, int frame)> roles{};  // and so with its role
  std::function<Miniature(int frame)> view{};           // what lies below the drawing
};
using Entries = std::vector<Entry>;

// spr_ORVO_name, spr_TESK_name, spr_name (Pelk) and spr_KAVRA_name, or four names as they stand.
Entries in_all_styles(const std::string& name, const Frame& frame, const Drawing& drawing);
Entries in_all_styles(const std::array<std::string, kStyles>& names, const Frame& frame,
                      const Drawing& drawing);
// The same name in only some styles.
Entries in_styles(const std::vector<Style>& styles, const std::string& name, const Frame& frame,
                  const Drawing& drawing);
Entries in_style(Style style, const std::string& name, const Frame& frame, const Drawing& drawing);
// A sheet that all styles share: its four frames are the four styles. With more frames, the next
// four are the second pose, and so on; the drawing gets the pose.
Entries one_sheet(const std::string& name, Frame frame, const Drawing& drawing);
// A sheet whose frames are looks of a thing, each in the style that it belongs to.
Entries mixed_sheet(const std::string& name, const Frame& frame, const std::vector<Style>& looks,
                    const Drawing& drawing);
// The thing as the editor shows it, in one sheet: its first picture, put where playing will put the
// thing itself, `dx` and `dy` from the corner of its cell.
Entries placeholder(const std::string& name, Frame frame, const Drawing& drawing, int dx = 8,
                    int dy = 0);
// Both: the thing in all styles, and spr_name_res.
Entries with_placeholder(const std::string& name, const Frame& frame, const Drawing& drawing,
                         int dx = 8, int dy = 0);

// Where a thing's folder holds another kind of things: as(Role::danger, in_all_styles(...)).
Entries as(Role role, Entries entries);

Entries& operator+=(Entries& entries, const Entries& more);

// Registers what it is made of, in the role that the folder of the drawing's file stands for.
class Pictures {
 public:
  Pictures(std::initializer_list<Entries> groups,
           std::source_location drawn = std::source_location::current());
};
const Entries& all_entries();
const Entry* entry_named(const std::string& name);  // or null

// All frames in the picture's own density.
std::vector<Image> frames_of(const Entry& entry);
int density(const Entry& entry);
Image enlarged(const Image& small, int factor);
std::uint64_t recipe_of(const Entry& entry);

}  // namespace art
