#include <algorithm>
#include <cmath>
#include <map>
#include <sstream>

#include "art/picture.h"
#include "art/ui/cloth.h"

// The icons of all that can be placed, put together from the things' own pictures: whoever draws a
// thing has drawn its icon. `bake` needs no word of it, and what nobody has drawn yet is a sketch.
namespace art {
namespace {

constexpr int kIcons = 227;
constexpr int kSize = 22;     // of an icon; it lies in the middle of a card
constexpr double kRoom = 18;  // that a thing fills at most
constexpr int kAlone = 44;    // the frame of ground that has no neighbours

// A number with the names that its picture may have; the first one that exists in a style is taken.
// "quelo" is first of all its placeholder, spr_quelo_res, then the thing itself: spr_ORVO_quelo and
// so on, or a sheet with a frame for each style. "ORVO_qblock" counts in Orvo only. A number may
// have several rows.
struct Row {
  int icon;
  const char* names;
  int frame = 0;
  int wide = 1;  // so many frames side by side
  int step = 1;  // from one of them to the next
};
constexpr Row kRows[] = {
    // land and blocks
    {72, "tiles_ground", kAlone},
    {73, "tiles_underground", kAlone},
    {74, "tiles_castle", kAlone},
    {75, "tiles_castle_night tiles_castle", kAlone},
    {76, "tiles_underwater", kAlone},
    {77, "tiles_underwater_night tiles_underwater", kAlone},
    {78, "tiles_ghost", kAlone},
    {79, "tiles_airship", kAlone},
    {80, "tiles_airship_night tiles_airship", kAlone},
    {81, "tiles_forest", kAlone},
    {82, "tiles_sky", kAlone},
    {83, "tiles_desert", kAlone},
    {84, "tiles_snow", kAlone},
    {85, "tiles_snow_night tiles_snow", kAlone},
    {50, "semisolid1_ground", 0, 3},
    {51, "semisolid2_ground", 0, 3},
    {52, "semisolid3_ground", 0, 3},
    {90, "mushroom1_ground", 0, 3},
    {91, "mushroom2_ground", 0, 3},
    {92, "mushroom3_ground", 0, 3},
    {118, "puente puente_overworld", 0, 3},
    {134, "tuberia"},
    {135, "tuberia", 1},
    {136, "tuberia", 2},
    {137, "tuberia", 3},
    {183, "warp_pair"},
    {106, "pinchos"},
    {107, "pinchos_swin pinchos"},
    {108, "pinchos_snow pinchos"},
    {109, "pinchos_ice pinchos_night pinchos"},
    {64, "ORVO_qblock TESK_qblock PELK_flipblock KAVRA_block"},
    {65, "ORVO_qblock", 1},
    {65, "TESK_qblock_night PELK_flipblock KAVRA_block_night"},
    {66, "ORVO_qblock", 2},
    {66, "TESK_qblock_dark PELK_flipblock KAVRA_block_dark"},
    {67, "ORVO_qblock", 3},
    {67, "TESK_qblock PELK_flipblock KAVRA_block"},
    {68, "ORVO_qblock", 4},
    {68, "TESK_qblock_ice PELK_flipblock KAVRA_block_night"},
    {63, "ORVO_qblock", 5},
    {63, "TESK_qblock_gold PELK_flipblock_gold KAVRA_block_gold"},
    {93, "ORVO_block TESK_block PELK_qblock KAVRA_qblock"},
    {17, "block_rock"},
    {18, "block_rock", 1},
    {19, "block_rock", 2},
    {20, "block_rock", 3},
    {21, "block_rock", 4},
    {22, "block_rock", 5},
    {8, "block_hidden"},
    {10, "block_hidden"},
    {11, "block_hidden"},
    {12, "block_hidden"},
    {53, "donut"},
    {178, "donut"},
    {179, "donut"},
    {180, "donut"},
    {181, "donut"},
    {102, "noteblock"},
    {140, "musicblock"},
    {216, "noteblock_s"},
    {103, "nube"},
    {104, "nube"},
    {174, "nube"},
    {175, "nube"},
    {176, "nube"},
    {177, "nube"},
    {16, "blockice block_ice"},
    {13, "onoffplatform", 1},
    {14, "onoffplatform_blue", 1},
    {15, "onoffblock_on"},
    {154, "pblock"},
    {182, "pblock2 pblock", 1},
    // items
    {46, "coin"},
    {150, "ice_coin"},
    {47, "coin_10"},
    {48, "coin_30"},
    {49, "coin_50"},
    {148, "pink_coin"},
    {96, "mushroom"},
    {61, "fireflower"},
    {62, "superflower fireflower"},
    {113, "ORVO_megamushroom TESK_leaf PELK_cap KAVRA_girocap"},
    {184, "ORVO_kest TESK_frogsuit PELK_pballon KAVRA_superacorn"},
    {31, "ORVO_hen_mushroom TESK_hammersuit PELK_pballon KAVRA_penguin_suit"},
    {130, "star"},
    {0, "1up"},
    {123, "rotten_b"},
    {59, "shoe egg"},
    {60, "shoe_red egg_red"},
    {146, "key"},
    {117, "pswitch"},
    {115, "pow block_pow"},
    {128, "spring"},
    {129, "spring_land"},
    // enemies and bosses
    {69, "dulm"},
    {70, "snib"},
    {94, "quelo"},
    {95, "quelo_red"},
    {35, "hubbetbeetle"},
    {36, "hubbetbeetle_night hubbetbeetle"},
    {87, "hubbet_shell"},
    {88, "hubbet_shell"},
    {127, "spiny"},
    {89, "spiny_shell"},
    {23, "calamar"},
    {38, "gillig"},
    {39, "gillig2"},
    {116, "vplant"},
    {110, "plant_fire"},
    {100, "muncher"},
    {101, "muncher_night muncher"},
    {132, "granth"},
    {217, "tumbrek"},
    {97, "digwen"},
    {98, "topero"},
    {145, "magiquelo"},
    {86, "hammergrun"},
    {222, "firegrun"},
    {223, "icegrun"},
    {224, "boomeranggrun"},
    {124, "sledgegrun"},
    {212, "brunter"},
    {141, "chainvrask"},
    {142, "chainvrask_night chainvrask"},
    {151, "spike"},
    {209, "spike_ball"},
    {210, "spike_ball_night spike_ball"},
    {211, "snow_ball"},
    {158, "crawlum"},
    {159, "crawlum_angry"},
    {28, "espectro espectro_overworld"},
    {114, "flarn"},
    {25, "pyrrot"},
    {26, "pyrrot_night pyrrot"},
    {27, "pyrrot_ready"},
    {185, "mechaquelo"},
    {56, "ossel"},
    {57, "shell_ossel"},
    {152, "cactorre"},
    {153, "cactorre_snow cactorre"},
    {220, "cralk"},
    {219, "rocangrejo"},
    {32, "vorgo"},
    {33, "vorgojr"},
    {30, "thudda"},
    {161, "cumbel"},
    {131, "angrysun angrysun_idle"},
    {99, "happymoon"},
    {44, "clown"},
    {45, "clown_fire"},
    // machines and gadgets
    {5, "bullezorb_base bulletzorb_base"},
    {6, "bullezorb_base_night bulletzorb_base_night bullezorb_base bulletzorb_base"},
    {7, "bullezorb_base_red bulletzorb_base_red"},
    {2, "gigazorb"},
    {3, "gigazorb"},
    {4, "zorbgiga_red"},
    {155, "cannon"},
    {156, "cannon_night cannon"},
    {157, "cannon_red"},
    {43, "soplete", 1},
    {166, "soplete"},
    {213, "mini_icicle"},
    {214, "mini_icicle2"},
    {138, "icicle"},
    {139, "icicle2"},
    {133, "torbellino"},
    {215, "soplon"},
    {37, "checkpoint flag_move"},
    {54, "door"},
    {55, "door_switch"},
    {147, "door_lock doorlock_anim"},
    {149, "vine_green"},
    {1, "arrow"},
    {111, "platform", 0, 2, 2},
    {112, "platform_blue", 0, 2, 2},
    {168, "lava_bow", 0, 2, 0},
    {169, "lava_bow", 1, 2, 0},
    {71, "grinder"},
    {34, "bumper"},
    {164, "skewer"},
    {165, "skewer"},
    {163, "claw"},
    {167, "firebar firebar_base"},
    {105, "oneway"},
    {218, "bouncycloud"},
    {221, "pipebase"},
    // what a thing may have beside itself
    {225, "wings_pair_editor"},
    {226, "paracaidas_editor"},
};

const Entry* entry_named(const std::string& name) {
  static const auto all = [] {
    std::map<std::string, const Entry*> named;
    for (const Entry& entry : all_entries()) named.emplace(entry.name, &entry);
    return named;
  }();
  const auto found = all.find(name);
  return found == all.end() ? nullptr : found->second;
}

struct Source {
  const Entry* entry = nullptr;
  int frame = 0;
};

// Without those of other styles.
std::string names_in(const char* names, Style style) {
  static constexpr const char* kWords[] = {"ORVO_", "TESK_", "PELK_", "KAVRA_"};
  std::string own;
  std::istringstream all(names);
  for (std::string name; all >> name;) {
    const auto word =
        std::ranges::find_if(kWords, [&name](const char* word) { return name.starts_with(word); });
    if (word == std::end(kWords))
      own += name + ' ';
    else if (*word == kWords[style])
      own += name.substr(std::string(*word).size()) + ' ';
  }
  return own;
}

Source source(const Row& row, Style style) {
  static constexpr const char* kStarts[] = {"spr_ORVO_", "spr_TESK_", "spr_", "spr_KAVRA_"};
  const std::string names = names_in(row.names, style);
  for (const char* start : {kStarts[style], "spr_"}) {
    std::istringstream all(names);
    for (std::string name; all >> name;)
      for (const char* end : {"_res", ""}) {
        const Entry* own = entry_named(start + name + end);
        if (own != nullptr && !own->style_frames)
          return {own, std::min(row.frame, own->frame.frames - 1)};
        const Entry* sheet = entry_named("spr_" + name + end);
        if (sheet != nullptr && sheet->style_frames)
          return {sheet, std::min(row.frame, sheet->frame.frames / kStyles - 1)};
      }
  }
  return {};
}

// Chalk on cloth: it is still to come.
Figure sketch() {
  Figure f;
  f.ring(kThread, 11, 11, 8, 8, 1.2).bare().tone(0.35).opacity(0.7);
  f.path(kThread, {{8.4, 9}, {9, 7.2}, {11, 6.4}, {13.2, 7.4}, {13.2, 9.4}, {11, 11}, {11, 12.4}},
         0.8)
      .bare()
      .tone(0.25);
  return f.circle(kThread, 11, 15.2, 1).bare().tone(0.25);
}

// What is drawn of it, in the middle; smaller where it is large.
Figure fitted(Figure f, const Frame& frame, Style style) {
  const Image image = render(f, style, frame.width, frame.height);
  const double dense = density(style);
  int left = image.width, top = image.height, right = 0, bottom = 0;
  for (int y = 0; y < image.height; ++y)
    for (int x = 0; x < image.width; ++x)
      if (image.at(x, y) >> 24 > 0) {
        left = std::min(left, x), right = std::max(right, x + 1);
        top = std::min(top, y), bottom = std::max(bottom, y + 1);
      }
  if (right <= left) return sketch();
  const double width = (right - left) / dense, height = (bottom - top) / dense;
  const double shrink = std::min(1.0, kRoom / std::max(width, height));
  // Whole pixels, so that what needs no shrinking looks as it does in the level.
  const double dx = std::round((kSize - width * shrink) / 2 - left / dense * shrink);
  const double dy = std::round((kSize - height * shrink) / 2 - top / dense * shrink);
  if (shrink == 1) return f.move(dx, dy);
  f.scale(shrink, shrink, 0, 0).move(dx, dy);
  // What reaches beyond its own frame ends there here, too.
  constexpr double kFar = 100;
  f.box(kDark, dx - kFar, -kFar, kFar, 2 * kFar).cut();
  f.box(kDark, dx + frame.width * shrink, -kFar, kFar, 2 * kFar).cut();
  return f.box(kDark, -kFar, dy + frame.height * shrink, 2 * kFar, kFar).cut();
}

Figure icon(Style style, int number) {
  for (const Row& row : kRows) {
    if (row.icon != number) continue;
    const Source from = source(row, style);
    if (from.entry == nullptr) continue;
    Frame frame = from.entry->frame;
    Figure f = from.entry->drawing(style, from.frame);
    for (int i = 1; i < row.wide; ++i)
      f.add(from.entry->drawing(style, from.frame + i * row.step), frame.width * i);
    frame.width *= row.wide;
    return fitted(f, frame, style);
  }
  return sketch();
}

const Pictures pictures = {
    in_all_styles("item_icons", {.width = kSize, .height = kSize, .yorigin = -6, .frames = kIcons},
                  icon),
};

}  // namespace
}  // namespace art
