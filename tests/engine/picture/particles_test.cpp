/*
 * Lets three drops fall and follows them by the rows in which their letters show up, from their
 * start on a line to their end after four steps. advance moves and ages them, but does nothing
 * while running is false.
 */
#include "engine/picture/particles.h"

#include <gtest/gtest.h>

#include "engine/world/chance.h"
#include "tests/engine/drawn.h"

namespace {

TEST(Particles, FallFromALineUntilTheirLifeEnds) {
  load({drawn("spr_trial_drop", {1, 1, 0, 0, 2, 1, 0, 0, 0, 0, 0}, "R\nG\n")});
  const ParticleKind rain{.sprite = sprite_named("spr_trial_drop"),
                          .speed = {2, 2},
                          .direction = {270, 270},
                          .life = {4, 4}};
  chance.seed(5);
  Particles particles;
  particles.emit(rain, 2, 0, 8, 0, 3);
  auto places = [&particles](char letter) {
    Canvas canvas(10, 8);
    particles.draw(canvas);
    std::string rows = shown(canvas);
    std::string found;
    for (std::size_t at = rows.find(letter); at != rows.npos; at = rows.find(letter, at + 1)) {
      // A row of the text is 10 pixels and a line break, 11 characters, so the quotient is the row
      // and the remainder the column, which must stay between the line's ends.
      found += std::to_string(at / 11);
      EXPECT_GE(at % 11, 2u);
      EXPECT_LE(at % 11, 8u);
    }
    return found;
  };
  EXPECT_EQ(places('R'), "000");
  particles.advance();
  EXPECT_EQ(places('R'), "222");
  particles.running = false;
  particles.advance();
  EXPECT_EQ(places('R'), "222");
  particles.running = true;
  particles.advance();
  EXPECT_EQ(places('G'), "444");  // the second frame for the second half of its life
  particles.advance();
  EXPECT_EQ(particles.count(), 3u);
  particles.advance();
  EXPECT_EQ(particles.count(), 0u);
}

}  // namespace
