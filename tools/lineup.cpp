// lineup [-o FOLDER] [-in STYLE] [-moving] [NAME...]: things as a player meets them, one picture of
// each, in a level beside the hero; -moving shows three moments, half a second apart. Names are
// those of what builders place, as Quelo; without one all of them come.
#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "core/level/apply_theme.h"
#include "core/level/levelmanager.h"
#include "core/words/kinds.h"
#include "editor/placeable.h"
#include "engine/picture/screen.h"
#include "tests/sketch.h"
#include "tests/stage.h"
#include "tests/whole/encounters.h"
#include "tools/styles.h"

namespace {

constexpr std::string_view kPlaced = "_res";
constexpr int kWidth = 144, kHeight = 104, kGround = 16;  // of a picture, px
constexpr double kHero = 128, kAway = 64;

// They swim, fly or sink through floors.
constexpr Kinds kNeverStand = kinds<Platform_res, Platform_blue_res, Angrysun_res, Cap_res,
                                    Gillig_res, Gillig2_res, Flarn_res, Flarn_b_res, Espectro_res>;
constexpr double kAbove = 48;

constexpr Kinds kHang = kinds<Icicle_res, Icicle2_res, Mini_icicle_res, Mini_icicle2_res>;
constexpr int kCeiling = 5;     // cells above the floor
constexpr int kComesNear = 32;  // frames that he walks until they are about to fall

constexpr Kinds kLeapOutOfPits = kinds<Flarn_res, Flarn_b_res>;
constexpr Kinds kFollowHisBack = kinds<Espectro_res>;

// Until it does what it is known by: some hide first. Frames.
constexpr int kSettles = 14;
struct Wait {
  KindId kind;
  int frames;
  bool only_in_kavra = false;
};
const Wait kWaits[] = {{kind<Topero_res>, 190},
                       {kind<Angrysun_res>, 296},
                       {kind<Flarn_res>, 196},
                       {kind<Flarn_b_res>, 196},
                       {kind<Soplon_res>, 70, true}};

// What is seen around the hero.
Canvas seen_now(double floor) {
  screen.draw();
  const Canvas& all = screen.finished();
  const int scale = all.pixel_width() / kScreenWidth;
  const Box view = world.view();
  Canvas seen(kWidth * scale, kHeight * scale);
  seen.image(all, (view.left - kHero + kCell) * scale,
             (view.top - floor - kGround + kHeight) * scale);
  return seen;
}

int changed(const Canvas& one, const Canvas& other) {
  int pixels = 0;
  for (int i = 0; i < one.pixel_width() * one.pixel_height(); ++i)
    pixels += one.pixels()[i] != other.pixels()[i];
  return pixels;
}

bool is_one_of(KindId kind, Kinds kinds) { return std::ranges::count(kinds, kind) > 0; }

void lay_land(KindId kind) {
  for (Instance* floor : world.all(::kind<Solid>)) remove(*floor);  // the stage's, which is unseen
  constexpr int kThere = (kHero + kAway) / kCell - 1;
  std::string ground(3 * kScreenWidth / kCell, '#'), roof(ground.size(), ' ');
  if (is_one_of(kind, kHang)) roof.replace(kThere, 3, "###");
  if (is_one_of(kind, kLeapOutOfPits)) ground.replace(kThere, 3, "   ");
  std::vector<std::string_view> rows{roof};
  rows.resize(kCeiling);
  rows.insert(rows.end(), 3, ground);
  lay_level(rows);
}

// How high its lower edge is.
double height_of(KindId kind) {
  if (is_one_of(kind, kNeverStand)) return kAbove;
  if (is_one_of(kind, kHang)) return (kCeiling - 1) * kCell - footprint_of(kind).height();
  return kind == ::kind<Pipebase_res> ? -kCell : 0;  // it fills half its place
}

int waits_for(KindId kind) {
  for (const auto& [known, frames, only_in_kavra] : kWaits)
    if (known == kind && (!only_in_kavra || global.apariencia == KAVRA)) return frames;
  return kSettles;
}

// The moment in which most of it is seen: some turn, some hide.
Canvas best_moment(Stage& stage, double floor, const Canvas& without) {
  constexpr int kMoments = 5, kBetween = 6;  // frames
  Canvas best(1, 1);
  int most = -1;
  for (int i = 0; i < kMoments; ++i) {
    Canvas seen = seen_now(floor);
    if (const int of_it = changed(seen, without); of_it > most) {
      most = of_it;
      best = std::move(seen);
    }
    stage.run(kBetween);
  }
  return best;
}

// False: it is not in this style.
bool picture(KindId kind, Style style, bool moving, const std::filesystem::path& file) {
  constexpr int kMoments = 3, kBetween = 30;  // frames
  Stage stage(style, "ground");
  apply_theme();
  lay_land(kind);
  const double floor = stage.play(kHero).y + Hero::kHeight;
  stage.run(1);
  const Canvas without = seen_now(floor);
  const std::size_t before = world.all(::kind<Instance>).size();
  place(kind, kHero + kAway, floor - height_of(kind));
  if (world.all(::kind<Instance>).size() == before) return false;
  if (moving && is_one_of(kind, kHang)) {  // does it fall on him?
    stage.hold(global.derecha);
    stage.run(kComesNear);
  }
  stage.run(waits_for(kind));
  if (!moving) return best_moment(stage, floor, without).save_png(file), true;
  Canvas film(kMoments * without.pixel_width(), without.pixel_height());
  for (int i = 0; i < kMoments; ++i) {
    film.image(seen_now(floor), i * without.pixel_width(), 0);
    if (is_one_of(kind, kFollowHisBack)) stage.hero().direct = -1;
    stage.run(kBetween);
  }
  film.save_png(file);
  return true;
}

}  // namespace

int main(int argc, char** argv) {
  std::filesystem::path folder = "lineup";
  std::vector<Style> styles;
  bool moving = false;
  std::set<std::string, std::less<>> names;
  for (int i = 1; i < argc; ++i) {
    const std::string_view word = argv[i];
    if (word == "-o" && i + 1 < argc) {
      folder = argv[++i];
    } else if (word == "-in" && i + 1 < argc) {
      styles = styles_called(argv[++i]);
      if (styles.empty()) return std::printf("There is no style called %s.\n", argv[i]), 1;
    } else if (word == "-moving") {
      moving = true;
    } else {
      names.insert(std::string(word));
    }
  }
  if (styles.empty()) styles = {ORVO, TESK, PELK, KAVRA};

  std::filesystem::create_directories(folder);
  int made = 0;
  for (KindId kind : placeable_kinds()) {
    std::string name = kind_name(kind);
    if (name.ends_with(kPlaced)) name.resize(name.size() - kPlaced.size());
    if (is_family(kind, ::kind<Parent_sounds>) || (!names.empty() && !names.contains(name)))
      continue;
    for (Style style : styles)
      made += picture(kind, style, moving,
                      folder / (name + "-" + std::string(kStyleNames[style]) + ".png"));
  }
  std::printf("%d pictures in %s\n", made, folder.c_str());
  return made > 0 ? 0 : 1;
}
