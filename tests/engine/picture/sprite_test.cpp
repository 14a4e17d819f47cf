/*
 * Builds small pictures from letter drawings, loads them as pak entries and checks what Sprite
 * handles then report and draw. A handle stands for a name, so a load can change what an existing
 * handle shows. Damaged input is made by spoiling the bytes of a sound entry before it is loaded.
 * The last tests watch the memory held by unpacked pictures and the messages for broken asset
 * files.
 */
#include "engine/picture/sprite.h"

#include <gtest/gtest.h>

#include "engine/picture/cels.h"
#include "engine/picture/finer.h"
#include "tests/engine/drawn.h"
#include "tests/engine/repeated.h"

namespace {

PictureHead square(std::uint16_t size) {
  // The box includes its last pixel, so a size of 16 ends at 15.
  auto last = static_cast<std::int16_t>(size - 1);
  return {size, size, 0, 0, 1, 1, 0, 0, 0, last, last};
}

TEST(Sprites, HaveSizesBeforeTheyHaveDrawings) {
  Sprite later = spr<"spr_trial_later">;
  EXPECT_FALSE(later.picture().drawn);
  EXPECT_EQ(later.width(), 16);
  EXPECT_EQ(later.box().bottom, 15);
  EXPECT_EQ(sprite_named("spr_trial_later"), later);
  Canvas canvas(16, 16);
  canvas.sprite(later, 3, 0, 0);
  EXPECT_NE(canvas.pixels()[0], 0u);

  // The handle from before the load is used again without a new lookup: its width goes from 16 to
  // 1. Frame 3 lies past the single frame, yet the red pixel must appear.
  load({drawn("spr_trial_later", square(1), "R\n")});
  EXPECT_TRUE(later.picture().drawn);
  EXPECT_EQ(later.width(), 1);
  canvas.clear();
  canvas.sprite(later, 3, 0, 0);
  EXPECT_EQ(canvas.pixels()[0], 0xffff0000);
}

TEST(Sprites, AreToldApartByName) {
  load({drawn("spr_trial_a", square(1), "R\n"), drawn("spr_trial_b", square(1), "R\n")});
  EXPECT_TRUE(sprite_named("spr_trial_a"));
  EXPECT_NE(sprite_named("spr_trial_a"), sprite_named("spr_trial_b"));
  EXPECT_FALSE(sprite_named("spr_trial_nothing"));
  EXPECT_FALSE(sprite_named(""));
  EXPECT_EQ(Sprite().width(), 0);
}

TEST(Sprites, ShowAFinerTwinUnderTheirOwnName) {
  PictureHead fine = square(1);
  fine.density = 2;
  load({drawn("spr_trial_dot", square(1), "R\n"), drawn("spr_trial_dot_finer", fine, "GB\nBG\n"),
        drawn("spr_trial_b", square(1), "W\n")});
  auto seen = [](const char* name) {
    // One unit at density 2 gives two by two pixels, enough to tell the plain dot from its finer
    // twin.
    Canvas canvas(1, 1, 2);
    std::string told;
    canvas.witness = [&told](Sprite sprite, double, double, double, const Look&) {
      told = sprite.name();
    };
    canvas.sprite(sprite_named(name), 0, 0, 0);
    EXPECT_EQ(told, name);
    return shown(canvas);
  };
  EXPECT_EQ(seen("spr_trial_dot"), "RR\nRR\n");
  // This switch is global and must be turned off again at the end, or later tests would draw finer
  // twins too.
  finer_pictures = true;
  EXPECT_EQ(seen("spr_trial_dot"), "GB\nBG\n");
  EXPECT_EQ(seen("spr_trial_b"), "WW\nWW\n");
  finer_pictures = false;
}

TEST(Sprites, KnowTheirExactShape) {
  load({drawn("spr_trial_slope", {9, 2, 0, 0, 1, 1, 1, 0, 0, 8, 1}, "R........\nR......RR\n")});
  Sprite slope = sprite_named("spr_trial_slope");
  std::string covered;
  // The scan goes one pixel past the 9 by 2 picture on every side, so it also proves that nothing
  // outside is covered.
  for (int y = -1; y <= 2; ++y)
    for (int x = -1; x <= 9; ++x) covered += slope.covers(x, y) ? '#' : '.';
  EXPECT_EQ(covered,
            "..........."
            ".#........."
            ".#......##."
            "...........");
}

TEST(Sprites, ReportADamagedPictureByName) {
  PakEntry sound = drawn("spr_trial_hurt", square(2), "RG\nBW\n");
  struct Case {
    const char* what;
    void (*hurt)(PakEntry&);
  };
  // Each case spoils one thing in a copy of the sound entry. The last one claims 200 rows where
  // the body holds two.
  const Case cases[] = {
      {"short head", [](PakEntry& e) { e.head.pop_back(); }},
      {"density", [](PakEntry& e) { e.head[offsetof(PictureHead, density)] = 0; }},
      {"no frames", [](PakEntry& e) { e.head[offsetof(PictureHead, frames)] = 0; }},
      {"missing pixels", [](PakEntry& e) { e.head[offsetof(PictureHead, height)] = 200; }},
  };
  for (const Case& one : cases) {
    PakEntry entry = sound;
    one.hurt(entry);
    try {
      load({entry});
      ADD_FAILURE() << one.what;
    } catch (const std::runtime_error& error) {
      EXPECT_NE(std::string(error.what()).find("spr_trial_hurt"), std::string::npos) << one.what;
    }
  }
}

TEST(Sprites, ShowACrossedBoxForDamagedPixels) {
  PakEntry entry = drawn("spr_trial_broken", {24, 24, 0, 0, 2, 1, 1, 0, 0, 23, 23},
                         repeated("RRRRRRRRRRRRRRRRRRRRRRRR\n", 48));
  // The body must really be packed, or the bytes overwritten below would merely be other pixels
  // instead of data that cannot be unpacked.
  ASSERT_LT(entry.packed.size(), entry.body_size);
  std::fill(entry.packed.begin() + 8, entry.packed.end(), 0xee);
  load({entry});
  Sprite broken = sprite_named("spr_trial_broken");
  // The damage is found at the first use and not by load, so capturing may begin here. Two frames
  // are drawn and the shape is asked for, but one line of complaint is allowed.
  testing::internal::CaptureStderr();
  Canvas canvas(24, 24);
  for (int frame : {0, 1}) {
    canvas.clear();
    canvas.sprite(broken, frame, 0, 0);
    EXPECT_EQ(canvas.pixels()[0], 0xffe060e0);
  }
  EXPECT_TRUE(broken.covers(23, 23));
  const std::string said = testing::internal::GetCapturedStderr();
  EXPECT_EQ(std::count(said.begin(), said.end(), '\n'), 1) << said;
  EXPECT_NE(said.find("spr_trial_broken"), said.npos);
}

// Sixty pictures of 4 MB, each shown twice; every other is unpacked ahead.
TEST(Sprites, LeaveMemoryWhenTheyAreLongUnused) {
  constexpr int kPictures = 60, kSize = 1024;
  std::vector<PakEntry> entries;
  for (int i = 0; i < kPictures; ++i) {
    std::string name = "spr_trial_large" + std::to_string(i);
    entries.push_back(drawn(name, square(kSize), std::string(kSize * kSize, kLetters[i % 5])));
  }
  load(entries);
  Canvas canvas(4, 4);
  for (int i = 0; i < 2 * kPictures; ++i) {
    Sprite large = sprite_named(entries[i % kPictures].name);
    // Sixty is even, so a picture prepared in the first round is prepared in the second as well,
    // and the odd ones are unpacked by drawing.
    if (i % 2 == 0) prepare(large, 1);
    for (int frame = 0; frame < 15; ++frame) {
      canvas.sprite(large, 0, 0, 0);
      release_unused_pictures();
    }
    EXPECT_EQ(canvas.pixels()[0], kPixels[i % kPictures % 5]);
    // 45 MB is room for about eleven pictures of 4 MB, while all sixty would take 240.
    EXPECT_LT(unpacked_bytes(), 45u << 20);
  }
}

TEST(Assets, ReportAMissingOrDamagedFileByName) {
  PakEntry entry = drawn("spr_trial_file", square(2), "RG\nBW\n");
  load({entry});
  std::filesystem::path path = written({entry});
  auto complaint = [&path] {
    try {
      load_assets(path);
    } catch (const std::runtime_error& error) {
      return std::string(error.what());
    }
    // An empty answer means that loading succeeded; the searches below then find nothing and fail.
    return std::string();
  };
  auto size = std::filesystem::file_size(path);
  // The lengths shrink from one to the next, so the same file can be cut further without writing
  // it anew.
  for (std::uintmax_t left : {size - 1, size / 2, std::uintmax_t{3}, std::uintmax_t{0}}) {
    std::filesystem::resize_file(path, left);
    EXPECT_NE(complaint().find(path.string()), std::string::npos) << left;
  }
  std::filesystem::remove(path);
  EXPECT_NE(complaint().find("missing"), std::string::npos);
  EXPECT_TRUE(sprite_named("spr_trial_file").picture().drawn);  // what was loaded stays
}

}  // namespace
