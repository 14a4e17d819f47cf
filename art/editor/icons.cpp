#include <algorithm>
#include <cmath>
#include <sstream>

#include "art/picture.h"
#include "art/ui/cloth.h"
#include "core/words/frame_names.h"
#include "editor/icon_names.h"

// The icons of all that can be placed, put together from the things' own pictures: whoever draws a
// thing has drawn its icon. `bake` needs no word of it, and what nobody has drawn yet is a sketch.
namespace art {
namespace {

using icon::Icon;
using enum icon::Icon;

constexpr int kSize = 22;     // of an icon; it lies in the middle of a card
constexpr double kRoom = 18;  // that a thing fills at most
constexpr int kAlone = 44;    // the frame of ground that has no neighbours

// An icon with the names that its picture may have; the first one that exists in a style is taken.
// "quelo" is first of all its placeholder, spr_quelo_res, then the thing itself: spr_ORVO_quelo and
// so on, or a sheet with a frame for each style. "ORVO_qblock" counts in Orvo only. An icon may
// have several rows.
struct Row {
  Icon icon;
  const char* names;
  int frame = 0;
  int wide = 1;   // so many frames side by side
  int step = 1;   // from one of them to the next; 0: the last goes on to its left by itself
  int over = -1;  // a frame that lies on it
};
constexpr Row kRows[] = {
    // land and blocks
    {LAND_GROUND, "tiles_ground", kAlone},
    {LAND_UNDERGROUND, "tiles_underground", kAlone},
    {LAND_CASTLE, "tiles_castle", kAlone},
    {LAND_CASTLE_NIGHT, "tiles_castle_night tiles_castle", kAlone},
    {LAND_UNDERWATER, "tiles_underwater", kAlone},
    {LAND_UNDERWATER_NIGHT, "tiles_underwater_night tiles_underwater", kAlone},
    {LAND_GHOST, "tiles_ghost", kAlone},
    {LAND_AIRSHIP, "tiles_airship", kAlone},
    {LAND_AIRSHIP_NIGHT, "tiles_airship_night tiles_airship", kAlone},
    {LAND_FOREST, "tiles_forest", kAlone},
    {LAND_SKY, "tiles_sky", kAlone},
    {LAND_DESERT, "tiles_desert", kAlone},
    {LAND_SNOW, "tiles_snow", kAlone},
    {LAND_SNOW_NIGHT, "tiles_snow_night tiles_snow", kAlone},
    {TUBERIA, "tuberia"},
    {TUBERIA_2, "tuberia", 1},
    {TUBERIA_3, "tuberia", 2},
    {TUBERIA_4, "tuberia", 3},
    {WARP_PAIR, "warp_pair"},
    {PINCHOS, "pinchos"},
    {PINCHOS_UNDERWATER, "pinchos_swin pinchos"},
    {PINCHOS_SNOW, "pinchos_snow pinchos"},
    {PINCHOS_ICE, "pinchos_ice pinchos_night pinchos"},
    {BLOCK, "ORVO_qblock TESK_qblock PELK_flipblock KAVRA_block"},
    {BLOCK_UNDERGROUND, "ORVO_qblock", 1},
    {BLOCK_UNDERGROUND, "TESK_qblock_night PELK_flipblock KAVRA_block_night"},
    {BLOCK_CASTLE, "ORVO_qblock", 2},
    {BLOCK_CASTLE, "TESK_qblock_dark PELK_flipblock KAVRA_block_dark"},
    {BLOCK_SNOW, "ORVO_qblock", 3},
    {BLOCK_SNOW, "TESK_qblock PELK_flipblock KAVRA_block"},
    {BLOCK_SNOW_NIGHT, "ORVO_qblock", 4},
    {BLOCK_SNOW_NIGHT, "TESK_qblock_ice PELK_flipblock KAVRA_block_night"},
    {BLOCK_GOLD, "ORVO_qblock", 5},
    {BLOCK_GOLD, "TESK_qblock_gold PELK_flipblock_gold KAVRA_block_gold"},
    {QBLOCK, "ORVO_block TESK_block PELK_qblock KAVRA_qblock"},
    {ROCK, "block_rock"},
    {ROCK_UNDERGROUND, "block_rock", 1},
    {ROCK_CASTLE, "block_rock", 2},
    {ROCK_UNDERWATER, "block_rock", 3},
    {ROCK_SNOW, "block_rock", 4},
    {ROCK_SNOW_NIGHT, "block_rock", 5},
    {BLOCK_HIDDEN_UNDERWATER, "block_hidden"},
    {BLOCK_HIDDEN_FOREST, "block_hidden"},
    {BLOCK_HIDDEN, "block_hidden"},
    {BLOCK_HIDDEN_DARK, "block_hidden"},
    {DONUT, "donut"},
    {DONUT_DARK, "donut"},
    {DONUT_CASTLE, "donut"},
    {DONUT_SNOW, "donut"},
    {DONUT_SNOW_NIGHT, "donut"},
    {NOTEBLOCK, "noteblock"},
    {MUSICBLOCK, "musicblock"},
    {NOTEBLOCK_S, "noteblock_s"},
    {NUBE, "nube"},
    {NUBE_UNDERWATER, "nube"},
    {NUBE_DARK, "nube"},
    {NUBE_CASTLE, "nube"},
    {NUBE_SNOW, "nube"},
    {NUBE_SNOW_NIGHT, "nube"},
    {ICE, "blockice block_ice"},
    {ONOFFPLATFORM, "onoffplatform", 1},
    {ONOFFPLATFORM_BLUE, "onoffplatform_blue", 1},
    {ONOFFBLOCK, "onoffblock_on"},
    {PBLOCK, "pblock"},
    {PBLOCK2, "pblock2 pblock", 1},
    // items
    {COIN, "coin"},
    {ICECOIN, "ice_coin"},
    {COIN10, "coin_10"},
    {COIN30, "coin_30"},
    {COIN50, "coin_50"},
    {PINK_COIN, "pink_coin"},
    {MUSHROOM, "mushroom"},
    {FIREFLOWER, "fireflower"},
    {SUPERFLOWER, "superflower fireflower"},
    {CAP, "ORVO_megamushroom TESK_leaf PELK_cap KAVRA_girocap"},
    {FROGSUIT, "ORVO_kest TESK_frogsuit PELK_pballon KAVRA_superacorn"},
    {HEN_MUSHROOM, "ORVO_hen_mushroom TESK_hammersuit PELK_pballon KAVRA_penguin_suit"},
    {STAR, "star"},
    {ONEUP, "1up"},
    {ONEUP_ROTTEN, "rotten_b"},
    {EGG, "shoe egg"},
    {EGG_RED, "shoe_red egg_red"},
    {KEY, "key"},
    {PSWITCH, "pswitch"},
    {POW, "pow block_pow"},
    {SPRING, "spring"},
    {SPRING_LAND, "spring_land"},
    // enemies and bosses
    {DULM, "dulm"},
    {SNIB, "snib"},
    {QUELO, "quelo"},
    {QUELO_RED, "quelo_red"},
    {HUBBETBEETLE, "hubbetbeetle"},
    {HUBBETBEETLE_NIGHT, "hubbetbeetle_night hubbetbeetle"},
    {HUBBET_SHELL, "hubbet_shell"},
    {HUBBET_SHELL_NIGHT, "hubbet_shell"},
    {SPINY, "spiny"},
    {SPINY_SHELL, "spiny_shell"},
    {CALAMAR, "calamar"},
    {GILLIG, "gillig"},
    {GILLIG2, "gillig2"},
    {VPLANT, "vplant"},
    {PLANT_FIRE, "plant_fire"},
    {MUNCHER, "muncher"},
    {MUNCHER_NIGHT, "muncher_night muncher"},
    {GRANTH, "granth"},
    {TUMBREK, "tumbrek"},
    {DIGWEN, "digwen"},
    {TOPERO, "topero"},
    {MAGIQUELO, "magiquelo"},
    {HAMMERGRUN, "hammergrun"},
    {FIREGRUN, "firegrun"},
    {ICEGRUN, "icegrun"},
    {BOOMERANGGRUN, "boomeranggrun"},
    {SLEDGEGRUN, "sledgegrun"},
    {BRUNTER, "brunter"},
    {VRASK, "chainvrask"},
    {VRASK_NIGHT, "chainvrask_night chainvrask"},
    {SPIKE, "spike"},
    {SPIKE_BALL, "spike_ball"},
    {SPIKE_BALL_DARK, "spike_ball_night spike_ball"},
    {SNOW_BALL, "snow_ball"},
    {CRAWLUM, "crawlum"},
    {CRAWLUM_ANGRY, "crawlum_angry"},
    {ESPECTRO, "espectro espectro_overworld"},
    {FLARN, "flarn"},
    {PYRROT, "pyrrot"},
    {PYRROT_NIGHT, "pyrrot_night pyrrot"},
    {PYRROT_READY, "pyrrot_ready"},
    {MECHAQUELO, "mechaquelo"},
    {OSSEL, "ossel"},
    {SHELL_OSSEL, "shell_ossel"},
    {CACTORRE, "cactorre"},
    {CACTORRE_SNOW, "cactorre_snow cactorre"},
    {CRALK, "cralk"},
    {ROCANGREJO, "rocangrejo"},
    {VORGO, "vorgo"},
    {VORGOJR, "vorgojr"},
    {THUDDA, "thudda"},
    {CUMBEL, "cumbel"},
    {ANGRYSUN, "angrysun angrysun_idle"},
    {HAPPYMOON, "happymoon"},
    {CLOWN, "clown"},
    {CLOWN_FIRE, "clown_fire"},
    // machines and gadgets
    {BULLEZORB_BASE, "bullezorb_base bulletzorb_base"},
    {BULLEZORB_BASE_NIGHT,
     "bullezorb_base_night bulletzorb_base_night bullezorb_base bulletzorb_base"},
    {BULLEZORB_BASE_RED, "bullezorb_base_red bulletzorb_base_red"},
    {ZORBGIGA, "gigazorb"},
    {ZORBGIGA_NIGHT, "gigazorb"},
    {ZORBGIGA_RED, "zorbgiga_red"},
    {CANNON, "cannon", 0, 1, 1, frames::kCannonWheels},
    {CANNON_NIGHT, "cannon_night cannon", 0, 1, 1, frames::kCannonWheels},
    {CANNON_RED, "cannon_red", 0, 1, 1, frames::kCannonWheels},
    {SOPLETE_INVERTED, "soplete", 1},
    {SOPLETE, "soplete"},
    {MINI_ICICLE, "mini_icicle"},
    {MINI_ICICLE2, "mini_icicle2"},
    {ICICLE, "icicle"},
    {ICICLE2, "icicle2"},
    {TORBELLINO, "torbellino"},
    {SOPLON, "soplon"},
    {CHECKPOINT, "checkpoint flag_move"},
    {DOOR, "door"},
    {DOOR_SWITCH, "door_switch"},
    {DOOR_LOCK, "door_lock doorlock_anim"},
    {VINE, "vine_green"},
    {ARROW, "arrow"},
    {PLATFORM, "platform", 0, 2, 2},
    {PLATFORM_BLUE, "platform_blue", 0, 2, 2},
    {LAVA_LIFT, "lava_bow", 0, 2, 0},
    {FAST_LAVA_LIFT, "lava_bow", 1, 2, 0},
    {GRINDER, "grinder"},
    {BUMPER, "bumper"},
    {SKEWER, "skewer"},
    {SKEWER_NIGHT, "skewer"},
    {CLAW, "claw"},
    {FIREBAR, "firebar firebar_base"},
    {ONEWAY, "oneway"},
    {BOUNCYCLOUD, "bouncycloud"},
    {PIPEBASE, "pipebase"},
    // what a thing may have beside itself
    {WINGS, "wings_pair_editor"},
    {PARACHUTE, "paracaidas_editor"},
};

struct Source {
  const Row* row = nullptr;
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
          return {&row, own, std::min(row.frame, own->frame.frames - 1)};
        const Entry* sheet = entry_named("spr_" + name + end);
        if (sheet != nullptr && sheet->style_frames)
          return {&row, sheet, std::min(row.frame, sheet->frame.frames / kStyles - 1)};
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

// The first of its rows that names a picture of that style.
Source source(Style style, int number) {
  for (const Row& row : kRows)
    if (row.icon == number)
      if (const Source found = source(row, style); found.entry != nullptr) return found;
  return {};
}

Figure icon(Style style, int number) {
  if (const Source from = source(style, number); from.entry != nullptr) {
    const Row& row = *from.row;
    Frame frame = from.entry->frame;
    Figure f = from.entry->drawing(style, from.frame);
    if (row.step == 0) f.move(frame.width * (row.wide - 1), 0);
    for (int i = 1; i < row.wide && row.step > 0; ++i)
      f.add(from.entry->drawing(style, from.frame + i * row.step), frame.width * i);
    if (row.over >= 0) f.add(from.entry->drawing(style, row.over));
    frame.width *= row.wide;
    return fitted(f, frame, style);
  }
  return sketch();
}

// They look as they do in the level.
Entries icons() {
  Entries all = in_all_styles(
      "item_icons", {.width = kSize, .height = kSize, .yorigin = -6, .frames = COUNT}, icon);
  for (Entry& entry : all)
    entry.roles = [](Style style, int number) {
      const Entry* own = source(style, number).entry;
      return own != nullptr ? own->role.value_or(Role::plain) : Role::plain;
    };
  return all;
}

const Pictures pictures = {icons()};

}  // namespace
}  // namespace art
