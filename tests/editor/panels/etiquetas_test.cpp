#include "editor/panels/etiquetas.h"

#include "core/words/global.h"
#include "tests/stage.h"

namespace {

TEST(Tags, AreChosenTwoAtATime) {
  Stage stage;
  std::vector<Etiquetas*> tags;
  for (int i = 0; i < 3; ++i) {
    tags.push_back(&make<Etiquetas>(0, 0));
    tags.back()->idd = i;
    tags.back()->place_at(100, 40 + 20 * i);
  }
  auto press = [&stage](int tag) { stage.click(110, 45 + 20 * tag); };
  press(0);
  press(1);
  press(2);
  EXPECT_TRUE(tags[2]->disabled);
  EXPECT_EQ(global.etiqueta1, 0);
  EXPECT_EQ(global.etiqueta2, 1);
  press(0);
  EXPECT_FALSE(tags[2]->disabled);
  press(2);
  EXPECT_EQ(global.etiqueta1, 2);
  EXPECT_EQ(global.etiqueta2, 1);
  press(1);
  EXPECT_EQ(global.etiqueta2, -1);
}

}  // namespace
