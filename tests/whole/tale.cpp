#include "tests/whole/tale.h"

#include <algorithm>

#include "engine/sound/heard.h"
#include "tests/whole/encounters.h"

namespace {

// Left out: what he does while he waits, his steps, and all after the panel that ends a level.
constexpr std::string_view kWaits[] = {"_idle", "_flip", "_flip_start"};
constexpr std::string_view kSteps = "step_block", kOver = "superado_bg";

void add(std::string& words, const std::string& word) {
  if (!words.empty()) words += ' ';
  words += word;
}

}  // namespace

void Tale::begin() {
  note();
  heard.clear();
  seen.clear();
}

void Tale::run(int frames) {
  for (int i = 0; i < frames && told_ < most; ++i, ++told_) {
    Stage::run(1);
    note();
  }
}

void Tale::note() {
  if (each_picture) return show_all();
  std::set<std::string> sounds;  // those of one frame in any order
  for (const Heard& one : heard_now())
    if (one.copy > last_copy_) sounds.insert(word_of(one.sound.name()));
  for (const Heard& one : heard_now()) last_copy_ = std::max(last_copy_, one.copy);
  for (const std::string& sound : sounds)
    if (!sound.starts_with(kSteps) && !heard.ends_with(' ' + sound) && heard != sound)
      add(heard, sound);

  Canvas canvas(1, 1);
  canvas.witness = [this](Sprite sprite, double, double, double, const Look& look) {
    if (look.alpha <= 0 || seen.ends_with(kOver) || !known_.insert(sprite.name()).second) return;
    const std::string word = word_of(sprite.name());
    if (std::ranges::none_of(kWaits, [&](auto end) { return word.ends_with(end); }))
      add(seen, word);
  };
  world.draw(canvas);
}

void Tale::show_all() {
  constexpr int kEvery = 5;
  if (told_ % kEvery != 0) return;
  Canvas canvas(1, 1);
  canvas.witness = [this](Sprite sprite, double, double x, double y, const Look& look) {
    each_picture(sprite, x, y, look);
  };
  world.draw(canvas);
}
