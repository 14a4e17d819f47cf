/*
 * Registers unsound classes and checks that the program exits with code 1 and a message naming the
 * class and what is wrong with it.
 */
#include "engine/world/kind_registry.h"

#include <gtest/gtest.h>

#include "tests/engine/toys.h"

namespace {

struct Extra {
  virtual ~Extra() = default;
  int more = 0;
};

}  // namespace

// Extra comes before Instance among the bases, which is what the first expectation needs.
class Unbuilt : public Extra, public Instance {
 public:
  KindId kind() const override { return KindOf<Unbuilt>::id; }
};

namespace {

using testing::ExitedWithCode;

TEST(KindsDeathTest, AnUnsoundClassStopsTheProgramAtItsStart) {
  EXPECT_EXIT((detail::register_kind<Unbuilt, Instance>()), ExitedWithCode(1), "Unbuilt: .* first");
  EXPECT_EXIT((detail::register_kind<Toy, Instance>()), ExitedWithCode(1), "Toy: two classes");
  EXPECT_EXIT((detail::register_kind<Toy, Wall>()), ExitedWithCode(1), "Toy: .* another parent");
}

}  // namespace
