/*
 * Draws tiny pictures on small canvases and compares the pixels, often as text in which each
 * letter is one pixel and a dot an empty one. The fixture's pictures are loaded once, then drawn
 * whole, in parts, tiled or mixed; shapes and copies of images follow the same pattern. A canvas
 * has a density, the pixels for one unit of its coordinates, and a corner that shifts what it
 * shows. Places are given in units, while pixels() is indexed in pixels, row by row.
 */
#include "engine/picture/canvas.h"

#include <gtest/gtest.h>

#include <cmath>
#include <limits>
#include <set>
#include <vector>

#include "tests/engine/drawn.h"

namespace {

constexpr double kNoNumber = std::numeric_limits<double>::quiet_NaN();

class Drawing : public testing::Test {
 protected:
  // Runs before any fixture is made, which the members below rely on: they look the pictures up by
  // name when a test starts.
  static void SetUpTestSuite() {
    load({
        drawn("spr_trial_flag", {3, 2, 1, 1, 2, 1, 0, 0, 0, 2, 1},
              "RGB\nW.K\n"
              "WWW\nWWW\n"),
        drawn("spr_trial_fine", {1, 1, 0, 0, 1, 2, 0, 0, 0, 0, 0}, "RG\nBW\n"),
        drawn("spr_trial_veil", {3, 1, 0, 0, 1, 1, 0, 0, 0, 2, 0}, "hhh\n"),
        drawn("spr_trial_tile", {3, 3, 0, 0, 1, 1, 0, 0, 0, 2, 2}, "RGB\nG.B\nWWK\n"),
        drawn("spr_trial_leaf", {4, 4, 2, 2, 1, 1, 0, 0, 0, 3, 3}, ".RR.\nRRhR\nRRRR\n.RR.\n"),
    });
  }

  Sprite flag = sprite_named("spr_trial_flag"), fine = sprite_named("spr_trial_fine"),
         veil = sprite_named("spr_trial_veil"), tile = sprite_named("spr_trial_tile"),
         leaf = sprite_named("spr_trial_leaf");
};

TEST_F(Drawing, TurnsAndMirrorsAboutTheOrigin) {
  // With its origin at column 1, row 1, the flag put at 3, 3 starts at column 2, row 2. Mirroring
  // goes about the edge at 3, not the middle of a pixel, so the G moves from column 3 to column 2.
  // Scale is applied before the angle, and angles run anticlockwise. A scale of zero or an angle
  // that is no number draws nothing.
  struct Case {
    Look look;
    std::string picture;  // 6 x 6, the origin at 3, 3
  };
  const std::string row = "......\n";
  const Case cases[] = {
      {{},
       row + row +
           "..RGB.\n"
           "..W.K.\n" +
           row + row},
      {{.xscale = -1},
       row + row +
           ".BGR..\n"
           ".K.W..\n" +
           row + row},
      {{.yscale = -1},
       row + row +
           "..W.K.\n"
           "..RGB.\n" +
           row + row},
      {{.angle = 90},
       row +
           "..BK..\n"
           "..G...\n"
           "..RW..\n" +
           row + row},
      {{.angle = -180},
       row + row +
           ".K.W..\n"
           ".BGR..\n" +
           row + row},
      {{.angle = 270},
       row + row +
           "..WR..\n"
           "...G..\n"
           "..KB..\n" +
           row},
      {{.xscale = -1, .angle = 90},
       row + row +
           "..RW..\n"
           "..G...\n"
           "..BK..\n" +
           row},
      {{.xscale = 1, .yscale = 2},
       row +
           "..RGB.\n"
           "..RGB.\n"
           "..W.K.\n"
           "..W.K.\n" +
           row},
      {{.xscale = 0}, row + row + row + row + row + row},
      {{.angle = kNoNumber}, row + row + row + row + row + row},
  };
  for (const Case& one : cases) {
    Canvas canvas(6, 6);
    canvas.sprite(flag, 0, 3, 3, one.look);
    EXPECT_EQ(shown(canvas), one.picture)
        << one.look.xscale << ' ' << one.look.yscale << ' ' << one.look.angle;
  }
}

TEST_F(Drawing, KeepsSmoothPicturesSmoothWhileTheyTurn) {
  // Counts the different pixel values. The leaf has three, empty, R and the soft h, and gains more
  // when its edges are blended; the tile has no soft pixel and must gain none.
  auto shades = [](Sprite sprite, double angle) {
    Canvas canvas(16, 16);
    canvas.sprite(sprite, 0, 8, 8, {.angle = angle});
    return std::set<std::uint32_t>(canvas.pixels(), canvas.pixels() + 16 * 16).size();
  };
  EXPECT_EQ(shades(leaf, 0), 3U);
  EXPECT_EQ(shades(leaf, 90), 3U);
  EXPECT_GT(shades(leaf, 30), 3U);
  EXPECT_EQ(shades(tile, 30), shades(tile, 0)) << "hard pixels stay hard";
}

TEST_F(Drawing, ShowsTheSameThroughEveryWindow) {
  const Look looks[] = {{},
                        {.xscale = -1},
                        {.xscale = 2.3, .yscale = -1.7},
                        {.angle = 33},
                        {.xscale = -3, .yscale = 0.7, .angle = 200}};
  for (const Look& look : looks) {
    for (double density : {1.0, 2.0, 1.5}) {
      Canvas whole(24, 24, density);
      whole.sprite(flag, 0, 12, 12, look);
      std::string all = shown(whole);
      EXPECT_NE(all.find_first_not_of(".\n"), all.npos);
      // Steps of 2 land on whole pixels at density 1.5, too. The expected part is cut from the
      // text, whose rows end in a line break: at that density corner 2 is column 3, row 27 of rows
      // 37 long, so it starts at 27 * 37 + 3 = 1002.
      for (int corner = 0; corner <= 20; corner += 2) {
        Canvas window(4, 4, density);
        window.xcorner = corner;
        window.ycorner = 20 - corner;
        window.sprite(flag, 0, 12, 12, look);
        std::string part;
        for (int y = 0; y < window.pixel_height(); ++y)
          part += all.substr(static_cast<std::size_t>((y + (20 - corner) * density) *
                                                          (whole.pixel_width() + 1) +
                                                      corner * density),
                             static_cast<std::size_t>(window.pixel_width())) +
                  '\n';
        EXPECT_EQ(shown(window), part) << density << ' ' << look.angle << ' ' << corner;
      }
    }
  }
}

TEST_F(Drawing, TakesAnyFrameNumber) {
  // The fraction is dropped towards zero, so -0.5 is frame 0, and the rest wraps round the two
  // frames, also below zero and beyond the range of a 32-bit int. What is no number shows the
  // first frame.
  for (auto [frame, second] : std::initializer_list<std::pair<double, bool>>{{0.99, false},
                                                                             {1, true},
                                                                             {2.5, false},
                                                                             {-0.5, false},
                                                                             {-1, true},
                                                                             {-2, false},
                                                                             {1e12 + 1, true},
                                                                             {kNoNumber, false}}) {
    Canvas canvas(3, 2);
    canvas.sprite(flag, frame, 1, 1);
    EXPECT_EQ(shown(canvas), second ? "WWW\nWWW\n" : "RGB\nW.K\n") << frame;
  }
}

TEST_F(Drawing, KeepsToThePixelsOfTheImage) {
  Canvas canvas(4, 2, 2);
  canvas.sprite(flag, 0, 1.5, 1);
  EXPECT_EQ(shown(canvas), ".RRGGBB.\n.RRGGBB.\n.WW..KK.\n.WW..KK.\n");
  canvas.clear();
  canvas.sprite(fine, 0, 1, 0);
  EXPECT_EQ(shown(canvas), "..RG....\n..BW....\n........\n........\n");
  // The fine picture stores 2 x 2 pixels for one unit, and here they share one pixel: (255 + 0 + 0
  // + 255) / 4 gives 0x80 in each channel.
  Canvas coarse(2, 1);
  coarse.sprite(fine, 0, 0, 0);
  EXPECT_EQ(coarse.pixels()[0], 0xff808080);  // the mean of its four
}

TEST_F(Drawing, MixesColours) {
  // The fifth pixel of the flag is empty and shows what each way of mixing does where there is no
  // picture.
  auto result = [this](Blend blend, std::uint32_t below, const Look& look, bool filled = false) {
    Canvas canvas(3, 2);
    std::fill_n(canvas.pixels(), 6, below);
    canvas.blend = blend;
    if (filled)
      canvas.silhouette(flag, 0, 1, 1, look);
    else
      canvas.sprite(flag, 0, 1, 1, look);
    return std::vector<std::uint32_t>(canvas.pixels(), canvas.pixels() + 6);
  };
  using Pixels = std::vector<std::uint32_t>;
  const std::uint32_t grey = 0xff808080;
  // Half of 0xff and half of 0x80 make 0xc0, half of 0 and half of 0x80 make 0x40.
  EXPECT_EQ(result(Blend::normal, grey, {.alpha = 0.5}),
            (Pixels{0xffc04040, 0xff40c040, 0xff4040c0, 0xffc0c0c0, grey, 0xff404040}));
  EXPECT_EQ(result(Blend::normal, grey, {.alpha = 7}), result(Blend::normal, grey, {}));
  EXPECT_EQ(result(Blend::normal, grey, {.alpha = -1}), Pixels(6, grey));
  EXPECT_EQ(result(Blend::normal, grey, {.colour = rgb(0x8040ff)}),
            (Pixels{0xff800000, 0xff004000, 0xff0000ff, 0xff8040ff, grey, 0xff000000}));
  EXPECT_EQ(result(Blend::normal, 0xff000000, {.colour = rgb(0x8040ff), .alpha = 0.5}, true),
            (Pixels{0xff402080, 0xff402080, 0xff402080, 0xff402080, 0xff000000, 0xff402080}));
  // Opaque replaces what was there: alpha is ignored, and the empty pixel is written as black.
  EXPECT_EQ(result(Blend::opaque, grey, {.alpha = 0.5}),
            (Pixels{0xffff0000, 0xff00ff00, 0xff0000ff, 0xffffffff, 0xff000000, 0xff000000}));
  // Cut takes opacity away whatever the picture's colour: 0xff * (1 - 0.2) = 0xcc.
  EXPECT_EQ(result(Blend::cut, 0xff000000, {.alpha = 0.2}),
            (Pixels{0xcc000000, 0xcc000000, 0xcc000000, 0xcc000000, 0xff000000, 0xcc000000}));
}

TEST_F(Drawing, CutsLightsOutOfADarkness) {
  Canvas dark(20, 20, 2);
  dark.clear(kBlack);
  dark.blend = Blend::cut;
  dark.circle(10, 10, 8, kWhite, 0.5);
  dark.circle(10, 10, 4, kWhite, 0.5);
  dark.circle(2, 2, 1.5, kWhite, 1);
  auto opacity = [&dark](int x, int y) {
    return dark.pixels()[2 * y * dark.pixel_width() + 2 * x] >> 24;
  };
  // Both large circles cover the middle, so a quarter is left, 255 * 0.5 * 0.5; 6 units out only
  // the one of radius 8 does, which leaves half.
  EXPECT_NEAR(opacity(10, 10), 64, 1);
  EXPECT_NEAR(opacity(16, 10), 128, 1);
  EXPECT_EQ(opacity(19, 10), 255u);
  EXPECT_EQ(opacity(2, 2), 0u);

  Canvas room(20, 20, 2);
  room.clear(kWhite);
  room.image(dark, 0, 0, 0.5);
  EXPECT_EQ(room.pixels()[2 * room.pixel_width() * 2 + 4], 0xffffffff);
  EXPECT_EQ(room.pixels()[room.pixel_width() - 1], 0xff000000);
}

TEST_F(Drawing, JoinsTilesWithoutGapsOrOverlaps) {
  for (double density : {1.0, 2.0, 1.92}) {
    for (double x : {0.0, 0.25, -0.1, 7.49999999, 1e5 / 3}) {
      for (double scale : {1.0, -1.0, 1.5}) {
        Canvas canvas(25, 9, density);
        canvas.xcorner = 0.25;
        // A gap would show as a dot and an overlap as something denser than h, so anything but h
        // is a bad seam.
        canvas.tiled(veil, 0, x, x, true, true, {.xscale = scale});
        EXPECT_EQ(shown(canvas).find_first_not_of("h\n"), std::string::npos)
            << density << ' ' << x << ' ' << scale;
      }
    }
  }
  Canvas canvas(7, 3);
  canvas.tiled(tile, 0, 2, -1, true, false);
  EXPECT_EQ(shown(canvas), ".BG.BG.\nWKWWKWW\n.......\n");
}

TEST_F(Drawing, CutsPartsAndStretchesThem) {
  Canvas canvas(5, 3);
  canvas.part(tile, 0, {1, 1, 2, 2}, 0, 0);
  EXPECT_EQ(shown(canvas), ".B...\nWK...\n.....\n");
  canvas.clear();
  // Column -1 is missing but keeps its place: doubled, it leaves two empty pixels from 1 on, and
  // column 0 follows at 3.
  canvas.part(tile, 0, {-1, 0, 0, 9}, 1, 0, {.xscale = 2});  // only what the picture has
  EXPECT_EQ(shown(canvas), "...RR\n...GG\n...WW\n");
  canvas.clear();
  canvas.stretched(flag, 0, 0, 1, 5, 2);  // its corner, not its origin
  EXPECT_EQ(shown(canvas), ".....\nRRGBB\nWW.KK\n");
}

TEST_F(Drawing, DrawsShapes) {
  Canvas canvas(6, 4);
  canvas.rectangle({1, 0, 4, 2}, kWhite, 1, true);
  EXPECT_EQ(shown(canvas), ".WWWW.\n.W..W.\n.WWWW.\n......\n");
  canvas.clear();
  canvas.line(0, 3, 5, 3, kWhite);
  canvas.line(2, 0, 2, 1, kBlack);
  canvas.line(4, 1, 4, 1, kGreen);
  EXPECT_EQ(shown(canvas), "..K...\n..K.G.\n......\nWWWWWW\n");

  Canvas round(41, 41);
  // The colour runs from the centre to the rim: 10 units out of 20 leave half of 255, 18 leave a
  // tenth, about 26.
  round.circle(20.5, 20.5, 20, kWhite, kBlack);
  auto red = [&round](int x, int y) { return round.pixels()[y * 41 + x] >> 16 & 255; };
  EXPECT_EQ(red(20, 20), 255u);
  EXPECT_NEAR(red(30, 20), 128, 2);
  EXPECT_NEAR(red(20, 38), 26, 2);
  EXPECT_EQ(round.pixels()[0], 0u);
  round.clear();
  // Four corners on the axes make a square: pixel 8, 8 is 12 + 12 = 24 from the centre along the
  // axes, beyond 20, but about 17 in a straight line.
  round.circle_precision(4);
  round.circle(20.5, 20.5, 20, kWhite);
  EXPECT_EQ(round.pixels()[20 * 41 + 38], 0xffffffff);
  EXPECT_EQ(round.pixels()[8 * 41 + 8], 0u);  // outside the square, inside the circle
}

TEST_F(Drawing, CopiesImages) {
  Canvas canvas(3, 2, 2);
  canvas.sprite(flag, 0, 1, 1);
  Canvas kept = canvas.copy();
  canvas.clear(kGreen);
  Canvas small(6, 2);
  small.image(kept, 2, 0, 0.5);
  EXPECT_EQ(shown(small), "..RGB.\n..W.K.\n");
}

TEST_F(Drawing, SurvivesWildNumbers) {
  const double wild[] = {1e300, -1e300, 1e-300, 1e9, kNoNumber, INFINITY};
  Canvas canvas(8, 8, 2);
  // Nothing is compared here: the calls only have to come back, for each of the 36 pairs.
  for (double a : wild) {
    for (double b : wild) {
      canvas.sprite(flag, a, b, 0, {.xscale = a, .yscale = b, .angle = b});
      canvas.sprite(flag, a, 1, 1, {.xscale = a, .yscale = b, .angle = 30});
      canvas.sprite(flag, a, 1, 1, {.xscale = a, .yscale = b});
      canvas.part(flag, 0, {a, b, b, a}, 0, 0);
      canvas.stretched(flag, 0, a, 0, b, a);
      canvas.tiled(flag, 0, a, b, true, true);
      canvas.line(a, b, 0, 0, kWhite);
      canvas.circle(a, 0, b, kWhite, kBlack);
      canvas.rectangle({a, b, b, a}, kWhite, a);
    }
  }
  canvas.sprite(Sprite(), 0, 0, 0);
}

// How many parts of it do not touch.
int pieces(const Canvas& canvas) {
  const int width = canvas.pixel_width(), all = width * canvas.pixel_height();
  // The pixels not reached yet. Each round of the outer loop takes one of them and all that is
  // joined to it by its sides, so the rounds are the pieces.
  std::set<int> left;
  for (int i = 0; i < all; ++i)
    if (canvas.pixels()[i] != 0) left.insert(i);
  int count = 0;
  for (; !left.empty(); ++count)
    for (std::vector<int> edge{*left.begin()}; !edge.empty();) {
      const int at = edge.back();
      edge.pop_back();
      if (left.erase(at) == 0) continue;
      // The ends of a row do not stop this step: at + 1 from the last column is the start of the
      // next row, so a picture must keep clear of the left and right edges to be counted rightly.
      for (int next : {at - 1, at + 1, at - width, at + width}) edge.push_back(next);
    }
  return count;
}

TEST(Turned, KeepThinLinesWhole) {
  constexpr int kLength = 12;
  // A diagonal whose pixels meet only at their corners, which pieces() would count as 12 as it
  // stands here; turned, it must come out as one. The second holds 2 x 2 pixels for each of the
  // first.
  std::string line, doubled;  // as pictures store it that have finer frames, too
  for (int i = 0; i < kLength; ++i) {
    std::string row(kLength, '.'), wide(2 * kLength, '.');
    row[static_cast<std::size_t>(i)] = 'R';
    wide.replace(static_cast<std::size_t>(2 * i), 2, "RR");
    line += row + '\n';
    doubled += wide + '\n' + wide + '\n';
  }
  load({drawn("spr_trial_line", {kLength, kLength, 6, 6, 1, 1, 0, 0, 0, 11, 11}, line),
        drawn("spr_trial_doubled", {kLength, kLength, 6, 6, 1, 2, 0, 0, 0, 11, 11}, doubled)});
  for (const char* name : {"spr_trial_line", "spr_trial_doubled"})
    for (double angle : {20.0, 45.0, 110.0}) {
      Canvas canvas(24, 24, 2);
      canvas.sprite(sprite_named(name), 0, 12, 12, {.angle = angle});
      EXPECT_EQ(pieces(canvas), 1) << name << ' ' << angle << '\n' << shown(canvas);
    }
}

}  // namespace
