#include <algorithm>
#include <cmath>
#include <map>
#include <sstream>

#include "art/editor/cloth.h"
#include "art/picture.h"

// The icons of all that can be placed, put together from the things' own pictures: whoever draws a
// thing has drawn its icon. `bake` needs no word of it, and what nobody has drawn yet is a sketch.
namespace art {
namespace {

constexpr int kIcons = 225;
constexpr int kSize = 22;     // of an icon; it lies in the middle of a card
constexpr double kRoom = 20;  // that a thing fills at most
constexpr int kAlone = 44;    // the frame of ground that has no neighbours

// A number with the names that its picture may have; the first one that exists in a style is taken.
// "quelo_res" is spr_ORVO_quelo_res and so on, or the sheet spr_quelo_res with a frame a style.
struct Row {
  int icon;
  const char* names;
  int frame = 0;
  int wide = 1;  // so many frames side by side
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
    {134, "tuberia_res"},
    {135, "tuberia_res", 1},
    {136, "tuberia_res", 2},
    {137, "tuberia_res", 3},
    {106, "pinchos"},
    {107, "pinchos_swin pinchos"},
    {108, "pinchos_snow pinchos"},
    {109, "pinchos_ice pinchos_night pinchos"},
    {64, "block flipblock"},
    {65, "block_dark flipblock"},
    {66, "block_dark flipblock"},
    {67, "block_snow block flipblock"},
    {68, "block_night flipblock"},
    {63, "block_gold flipblock_gold qblock_gold"},
    {93, "qblock"},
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
    {53, "donut_res"},
    {178, "donut_res"},
    {179, "donut_res"},
    {180, "donut_res"},
    {181, "donut_res"},
    {102, "noteblock"},
    {140, "musicblock"},
    {216, "noteblock_s_res"},
    {103, "nube"},
    {104, "nube"},
    {174, "nube"},
    {175, "nube"},
    {176, "nube"},
    {177, "nube"},
    {16, "block_ice blockice"},
    {13, "onoffplatform"},
    {14, "onoffplatform_blue"},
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
    {61, "fireflower_res"},
    {62, "superflower_res fireflower_res"},
    {113, "megamushroom_res leaf_res cap_res girocap_res"},
    {184, "kest_res pballon_res superacorn_res frogsuit"},
    {31, "hen_mushroom hammersuit_res penguin_suit_res"},
    {130, "star_res"},
    {0, "1up"},
    {123, "rotten_b"},
    {59, "shoe_res egg"},
    {60, "shoe_red_res egg_red"},
    {146, "key"},
    {117, "pswitch"},
    {115, "pow block_pow"},
    {128, "spring"},
    {129, "spring_land_res"},
    // enemies and bosses
    {69, "dulm_res"},
    {70, "snib_res"},
    {94, "quelo_res"},
    {95, "quelo_red_res"},
    {35, "hubbetbeetle_res hubbetbeetle"},
    {36, "hubbetbeetle_night hubbetbeetle_res hubbetbeetle"},
    {87, "hubbet_shell_res"},
    {88, "hubbet_shell_res"},
    {127, "spiny_res"},
    {89, "spiny_shell_res"},
    {23, "calamar_res calamar"},
    {38, "gillig_res"},
    {39, "gillig2_res"},
    {116, "vplant_res"},
    {110, "plant_fire_res"},
    {100, "muncher_res"},
    {101, "muncher_night_res muncher_res"},
    {132, "granth_res granth"},
    {217, "tumbrek_res tumbrek"},
    {97, "digwen_res"},
    {98, "topero_res"},
    {145, "magiquelo_res"},
    {86, "hammergrun_res"},
    {222, "firegrun_res"},
    {223, "icegrun_res"},
    {224, "boomeranggrun_res"},
    {124, "sledgegrun_res"},
    {212, "brunter_res"},
    {141, "chainvrask_res"},
    {142, "chainvrask_night_res chainvrask_res"},
    {151, "spike_res"},
    {209, "spike_ball_res"},
    {210, "spike_ball_night_res spike_ball_res"},
    {211, "snow_ball_res"},
    {158, "crawlum_res"},
    {159, "crawlum_angry_res"},
    {28, "espectro_res espectro_overworld_res"},
    {114, "flarn_res"},
    {25, "pyrrot_res"},
    {26, "pyrrot_night_res pyrrot_res"},
    {27, "pyrrot_ready_res"},
    {185, "mechaquelo_res"},
    {56, "ossel_res"},
    {57, "shell_ossel_res"},
    {152, "cactorre_res"},
    {153, "cactorre_snow_res cactorre_res"},
    {220, "cralk_res"},
    {219, "rocangrejo_res"},
    {32, "vorgo_res"},
    {33, "vorgojr_res"},
    {30, "thudda_res"},
    {161, "cumbel_res"},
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
    {4, "zorbgiga_red_i"},
    {155, "cannon"},
    {156, "cannon_night cannon"},
    {157, "cannon_red"},
    {43, "soplete_res", 1},
    {166, "soplete_res"},
    {213, "mini_icicle_res"},
    {214, "mini_icicle2_res"},
    {138, "icicle_res"},
    {139, "icicle2_res"},
    {133, "torbellino"},
    {215, "soplon_res"},
    {37, "checkpoint flag_move"},
    {54, "door"},
    {55, "door_switch"},
    {147, "door_lock"},
    {149, "vine_green"},
    {1, "arrow_res"},
    {111, "platform"},
    {112, "platform_blue"},
    {168, "lava_lift_res"},
    {169, "fast_lava_lift_res"},
    {71, "grinder_res grinder"},
    {34, "bumper_res bumper"},
    {164, "skewer_res"},
    {165, "skewer_res"},
    {163, "claw_res"},
    {167, "firebar_res firebar_base"},
    {105, "oneway_res"},
    {218, "bouncycloud_res"},
    {221, "pipebase_res"},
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

Source source(const Row& row, Style style) {
  static constexpr const char* kStarts[] = {"spr_ORVO_", "spr_TESK_", "spr_", "spr_KAVRA_"};
  const std::string names = row.names;
  for (const char* start : {kStarts[style], "spr_"}) {
    std::istringstream all(names);
    for (std::string name; all >> name;) {
      if (const Entry* own = entry_named(start + name); own != nullptr && !own->style_frames)
        return {own, std::min(row.frame, own->frame.frames - 1)};
      if (const Entry* sheet = entry_named("spr_" + name); sheet != nullptr && sheet->style_frames)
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
  if (shrink < 1) f.scale(shrink, shrink, 0, 0);
  return f.move(dx, dy);
}

Figure icon(Style style, int number) {
  const auto* row = std::ranges::find(kRows, number, &Row::icon);
  if (row == std::end(kRows)) return sketch();
  const Source from = source(*row, style);
  if (from.entry == nullptr) return sketch();
  Frame frame = from.entry->frame;
  Figure f = from.entry->drawing(style, from.frame);
  for (int i = 1; i < row->wide; ++i)
    f.add(from.entry->drawing(style, from.frame + i), frame.width * i);
  frame.width *= row->wide;
  return fitted(f, frame, style);
}

const Pictures pictures = {
    in_all_styles("item_icons", {.width = kSize, .height = kSize, .yorigin = -6, .frames = kIcons},
                  icon),
};

}  // namespace
}  // namespace art
