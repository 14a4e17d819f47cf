#include <gtest/gtest.h>

#include "core/level/weather.h"
#include "core/words/rooms.h"
#include "engine/picture/screen.h"
#include "engine/world/chance.h"
#include "levels/own_levels.h"
#include "tests/stage.h"

namespace {

// Everything that lives, and what a player sees.
struct Moment {
  std::vector<std::string> things;
  std::vector<std::uint32_t> picture;
};

Moment now() {
  Moment moment;
  for (const Instance* thing : world.all(kind<Instance>, true)) {
    std::string& line = moment.things.emplace_back(thing->kind_name());
    for (double value : {thing->x.get(), thing->y.get(), thing->hspeed.get(), thing->vspeed.get(),
                         thing->frame, thing->depth})
      line += " " + std::to_string(value);
    for (int i = 0; i < Alarms::kCount; ++i) line += " " + std::to_string(thing->alarm[i]);
  }
  screen.draw();
  const Canvas& shown = screen.finished();
  moment.picture.assign(shown.pixels(),
                        shown.pixels() + shown.pixel_width() * shown.pixel_height());
  return moment;
}

// Someone hits the keys at random while it snows.
std::vector<Moment> played(Style style, unsigned seed) {
  constexpr int kMoments = 20, kFrames = 60;
  Stage stage(style);
  chance.seed(seed);
  stage.choose(*own_levels()[0]);
  stage.enter(rm_biblioteca_play);
  make<Snowmaker>(0, 0);
  std::vector<Moment> moments;
  for (int i = 0; i < kMoments * kFrames; ++i) {
    for (int key : {global.derecha, global.lanzar_agarrar, global.saltar})
      if (chance.real(0, 20) < 1) keys.held(key) ? stage.release(key) : stage.hold(key);
    stage.run(1);
    if (i % kFrames == 0) moments.push_back(now());
  }
  return moments;
}

TEST(Runs, RepeatExactly) {
  const std::vector<Moment> once = played(TESK, 7), other = played(PELK, 8),
                            again = played(TESK, 7);
  for (std::size_t i = 0; i < once.size(); ++i) {
    ASSERT_EQ(once[i].things, again[i].things) << "second " << i;
    ASSERT_TRUE(once[i].picture == again[i].picture) << "second " << i;
  }
  EXPECT_NE(once.back().things, other.back().things);
}

}  // namespace
