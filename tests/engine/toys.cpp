/*
 * Turns the toy family list into the table behind family_tree, with Instance at its root.
 */
#include "tests/engine/toys.h"

namespace {

constexpr KindEntry kToys[] = {{"Instance", kNoKind, 5},
#define ENTRY(name, parent, number, end) {#name, KindOf<parent>::id, end},
                               TOY_FAMILY(ENTRY)
#undef ENTRY
};

}  // namespace

const std::span<const KindEntry> family_tree = kToys;
