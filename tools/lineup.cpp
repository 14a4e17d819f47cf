// lineup [-o FOLDER] [-in STYLE] [NAME...]: things as a player meets them, one picture of each,
// standing in a level beside the hero. Names are those of what builders place, as Quelo; without
// one all of them come.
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

namespace {

constexpr std::string_view kStyleNames[] = {"orvo", "tesk", "pelk", "kavra"};
constexpr std::string_view kPlaced = "_res";
constexpr int kWidth = 144, kHeight = 104, kGround = 16;  // of a picture, px
constexpr double kHero = 128, kAway = 64;

// They swim, fly or sink through floors.
constexpr Kinds kNeverStand = kinds<Cap_res, Gillig_res, Gillig2_res, Flarn_res, Flarn_b_res>;
constexpr double kAbove = 48;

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

// In the moment in which most of it is seen: some turn, some hide. False: it is not in this style.
bool picture(KindId kind, Style style, const std::filesystem::path& file) {
  constexpr int kSettles = 14, kMoments = 5, kBetween = 6;  // frames
  const std::string ground(3 * kScreenWidth / kCell, '#');
  Stage stage(style, "ground");
  apply_theme();
  lay_level({ground, ground, ground});
  const double floor = stage.play(kHero).y + Hero::kHeight;
  stage.run(1);
  const Canvas without = seen_now(floor);
  const std::size_t before = world.all(::kind<Instance>).size();
  const double above = std::ranges::count(kNeverStand, kind) > 0 ? kAbove
                       : kind == ::kind<Pipebase_res>            ? -kCell  // fills half its place
                                                                 : 0;
  place(kind, kHero + kAway, floor - above);
  if (world.all(::kind<Instance>).size() == before) return false;
  stage.run(kSettles);
  int most = -1;
  for (int i = 0; i < kMoments; ++i) {
    const Canvas seen = seen_now(floor);
    if (const int of_it = changed(seen, without); of_it > most) {
      most = of_it;
      seen.save_png(file);
    }
    stage.run(kBetween);
  }
  return true;
}

}  // namespace

int main(int argc, char** argv) {
  std::filesystem::path folder = "lineup";
  std::vector<Style> styles;
  std::set<std::string, std::less<>> names;
  for (int i = 1; i < argc; ++i) {
    const std::string_view word = argv[i];
    if (word == "-o" && i + 1 < argc) {
      folder = argv[++i];
    } else if (word == "-in" && i + 1 < argc) {
      ++i;
      for (Style style : {ORVO, TESK, PELK, KAVRA})
        if (kStyleNames[style] == argv[i]) styles = {style};
      if (styles.empty()) return std::printf("There is no style called %s.\n", argv[i]), 1;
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
      made +=
          picture(kind, style, folder / (name + "-" + std::string(kStyleNames[style]) + ".png"));
  }
  std::printf("%d pictures in %s\n", made, folder.c_str());
  return made > 0 ? 0 : 1;
}
