#include "level/gadgets/vine.h"

#include <algorithm>
#include <vector>

#include "core/words/frame_names.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kDepth = 4, kBehindBlocks = 10;
constexpr int kRest = 2, kReady = 60;  // frames

using enum frames::VinePiece;

}  // namespace

// --- Placed ----------------------------------------------------------------------------------

void Vine_green::create() {
  depth = kDepth;
  sprite = in_style<"vine_green">();
  frame_speed = 0;
  set_size(kShortest);
}

void Vine_green::set_size(int cells) {
  size_y_ = std::clamp(cells, kShortest, kLongest);
  yscale = size_y_;
}

bool Vine_green::goes_on(double dy) const {
  return touching<Modelsolid>(box().moved(0, dy)) && !touching<Modelsolid>(box());
}

void Vine_green::draw(Canvas& canvas) {
  for (int i = 0; i < size_y_; ++i) {
    int piece = MIDDLE;
    if (i == 0 && !goes_on(-kCell)) piece = TOP_END;
    if (i == size_y_ - 1 && !goes_on(kCell)) piece = BOTTOM_END;
    canvas.sprite(sprite, piece, x, y + i * kCell, {.colour = night_light(sprite)});
  }
}

// --- Grown -----------------------------------------------------------------------------------

void Vine::create() {
  depth = kBehindBlocks;
  sprite = in_style<"vine">();
  frame_speed = by_style(0.0, 0.12, 0.12, 0.2);
}

void Beanstalk::create() {
  depth = kBehindBlocks;
  sprite = in_style<"beanstalk">();
  frame_speed = by_style(0.12, 0.3);
  alarm[0] = kCell;
  alarm[1] = kRest;
  alarm[2] = kReady;
}

void Beanstalk::alarm0() {
  x = nearest(x);
  y = nearest(y / kCell) * kCell;
  bean_last_ = make<Vine>(x, y);
  alarm[0] = kCell;
}

void Beanstalk::step() {
  if (less(y, 0) || more(y, world.room_height))
    remove(*this);
  else if (ready_ && is_stopped())
    stop();
}

// What lies in its block's row never stops it.
bool Beanstalk::is_stopped() const {
  constexpr bool kAsleep = true;  // he may have gone on meanwhile
  std::vector<Instance*> solids;
  world.touching_all(downwards ? ::kind<Solidtop> : ::kind<Solid>, box(), this, solids, kAsleep);
  return std::ranges::any_of(solids,
                             [this](const Instance* solid) { return !same(solid->y, ystart); });
}

void Beanstalk::stop() {
  each<Vine>([](Vine& cell) { cell.frame_speed = 0; });
  if (bean_last_) {
    bean_last_->sprite = in_style<"vine_green">();
    bean_last_->frame = downwards ? HANGING_END : MIDDLE;
  }
  remove(*this);
}

void Beanstalk::draw(Canvas& canvas) {
  if (downwards)
    canvas.sprite(sprite, frame, x + kCell, y + kCell, {.angle = 180});
  else
    canvas.sprite(sprite, frame, nearest(x), y);
}
