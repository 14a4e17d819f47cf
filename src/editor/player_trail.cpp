#include "editor/player_trail.h"

#include <algorithm>
#include <cmath>

#include "core/parents/surroundings.h"
#include "core/words/editing.h"
#include "core/words/global.h"
#include "editor/editormanager.h"
#include "engine/picture/screen.h"
#include "engine/world/reals.h"
#include "mounts/ridden/vehicle.h"

namespace {

constexpr double kAlpha = 0.5;
constexpr double kDepth = -17;
constexpr int kEvery = 10, kEveryAsBalloon = 30;  // frames
constexpr int kMost = 31;
constexpr double kMovesAcross = 0.5, kMovesDown = 0.25;

// What he shows himself with, and how far around him it reaches.
constexpr auto kHimself =
    families<Pelto, Cap_pelto, Helmet, Brickhelmet, Drovi2, Tobbelshoe, Pelto_pballon, Spinner>;
constexpr double kAcross = 40, kAbove = 32, kHeight = 96;

std::vector<Instance*> himself() {
  std::vector<Instance*> parts;
  for (KindId family : kHimself)
    for (Instance* part : world.all(family))
      if (part->visible) parts.push_back(part);
  std::ranges::stable_sort(parts, std::greater(), &Instance::depth);
  return parts;
}

void remove_farthest(const Instance& from) {
  const std::vector<Instance*> ghosts = world.all(kind<Player_trail>);
  if (static_cast<int>(ghosts.size()) < kMost) return;
  remove(**std::ranges::max_element(ghosts, {}, [&from](const Instance* ghost) {
    return std::hypot(ghost->x - from.x, ghost->y - from.y);
  }));
}

}  // namespace

void Player_trail::create() { depth = kDepth; }

void Player_trail::draw(Canvas& canvas) {
  if (picture && editing.player_trail && is_editing())
    canvas.image(*picture, x - kAcross, y - kAbove, 1 / picture->density(), kAlpha);
}

int leave_ghost() {
  const Instance* hero = world.first(kind<Pelto_pballon>);
  if (hero == nullptr) hero = world.first(::kind<Pelto>);
  if (hero == nullptr) return kEvery;
  const std::vector<Instance*> parts = himself();
  const Instance* vehicle = ridden_vehicle();
  const Instance& moved = vehicle != nullptr ? *vehicle : *hero;  // which moves him
  if (!parts.empty() &&
      (more(std::abs(moved.hspeed), kMovesAcross) || more(std::abs(moved.vspeed), kMovesDown))) {
    remove_farthest(*hero);
    auto& ghost = make<Player_trail>(nearest(hero->x), nearest(hero->y));
    Canvas& picture = ghost.picture.emplace(2 * kAcross, kHeight, screen.game_image().density());
    picture.clear();
    picture.xcorner = ghost.x - kAcross;
    picture.ycorner = ghost.y - kAbove;
    for (Instance* part : parts) part->draw(picture);
  }
  return global.powerup == BALLOON ? kEveryAsBalloon : kEvery;
}
