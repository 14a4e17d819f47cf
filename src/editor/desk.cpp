#include "editor/desk.h"

#include <algorithm>

#include "core/words/global.h"
#include "core/words/pickers.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "editor/parent_resource.h"
#include "engine/outside/platform.h"
#include "level/land/groundparent.h"

namespace {

constexpr double kGridDepth = 300, kLockDepth = -18;  // behind the level; before it
constexpr double kLanding = 0.2;                      // where a press would place something
constexpr Colour kNoRoom = rgb(0xff2020);
constexpr double kFaint = 0.12, kFaintInTheDark = 0.1;
constexpr double kTouchPace = 0.45;

}  // namespace

void Grid::create() { depth = kGridDepth; }

void Grid::draw(Canvas& canvas) {
  if (!is_editing()) return;
  const Box view = world.view();
  const bool dark = is_sunless() || global.bg_level == "underwater";
  const Colour colour = dark ? kWhite : kBlack;
  const double alpha = dark ? kFaintInTheDark : kFaint;
  for (double x = to_grid(view.left); x <= view.right; x += kCell)
    canvas.rectangle({x, view.top, x, view.bottom}, colour, alpha);
  for (double y = to_grid(view.top); y <= view.bottom; y += kCell)
    canvas.rectangle({view.left, y, view.right, y}, colour, alpha);
  const Cursor* cursor = pointer();
  if (cursor == nullptr || on_android()) return;
  if (const auto landing = cursor->landing())
    canvas.rectangle(landing->cells, landing->free ? colour : kNoRoom, kLanding);
}

void Effect_touch::create() {
  depth = kLockDepth;
  sprite = spr<"spr_effect_touch">;
  frame_speed = kTouchPace;
}

void Arrow_lock::create() {
  depth = kLockDepth;
  sprite = spr<"spr_arrow_lock">;
  frame_speed = 0;
}

void Arrow_lock::begin_step() {
  const auto* start = first<Ground2>();
  if (start == nullptr) return;
  x = start->x;
  y = start->y - kHeight;
}

// It shows itself where something is in the way already.
void Arrow_lock::draw(Canvas& canvas) {
  if (is_editing() && is_blocked()) draw_self(canvas);
}

const Instance* Arrow_lock::blocker() const {
  std::vector<Instance*> found;
  world.touching_all(::kind<Parent_resource>, box(), this, found, true);
  const auto first = std::ranges::find_if(found, [](const Instance* thing) {
    return !thing->is<Parent_sounds>() && !static_cast<const Parent_resource*>(thing)->drag.held();
  });
  return first == found.end() ? nullptr : *first;
}
