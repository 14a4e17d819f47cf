#include "items/blocks/powerupsprout.h"

#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/parents/breaking.h"
#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/powerupparent.h"
#include "core/parents/surroundings.h"
#include "core/words/contents.h"
#include "core/words/roles.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"

class Gold_explosion;

namespace {

constexpr int kRiseFrames = 32;
constexpr int kTriesAgain = 2;
constexpr double kHead = 8;           // px of a body that may be in a ceiling
constexpr double kRider = 16;         // px free over what he gets onto
constexpr double kShallow = 16;       // px below the surface that count as above it
constexpr double kBehindBlocks = 10;  // depth

// What breaks boats or sets off shock blocks.
constexpr auto kHarmful = families<Explosion, Clown_explotion, Gold_explosion, Invincibility,
                                   Tumbrek, Spike_ball, Snow_ball_held, Shell_held, Bossparent>;

constexpr int kRising[] = {BIG,   FIRE,   SUPERBALL, COSTUME, HEN,   FROG,
                           ACORN, HAMMER, PENGUIN,   GIANT,   ONEUP, STAR};

template <class T>
T* in_family(Instance& thing) {
  return thing.is<T>() ? static_cast<T*>(&thing) : nullptr;
}

// Whatever can look somewhere looks to the right.
void equip(Instance& thing, bool wings) {
  if (auto* item = in_family<Powerupparent>(thing)) {
    item->direct = 1;
    item->wings = wings;
  } else if (auto* enemy = in_family<Enemyparent>(thing)) {
    enemy->direct = 1;
    enemy->wings = wings;
  } else if (auto* carried = in_family<Holdparent>(thing)) {
    carried->direct = 1;
  }
}

bool is_goose(int code) { return code == GOOSE || code == RED_GOOSE; }

// A coin over the block is knocked out of the way also while the switch has made it a brick.
void knock_coin_away(const Powerupsprout& content) {
  if (!coin_switch_plays()) return;
  const double x = content.xstart + kCell / 2,
               y = content.ystart + (content.downwards ? 1.5 : -0.5) * kCell;
  Instance* brick = world.touching(kind<Flipblock>, {x, y, x, y}, Exactly::box, &content);
  if (brick == nullptr) return;
  make_kind<Veggiecoin>(brick->x, brick->y);
  remove(*brick);
}

}  // namespace

void Powerupsprout::create() {
  visible = false;
  depth = kBehindBlocks;
  frame_speed = 0;
  alarm[0] = 1;
}

void Powerupsprout::alarm0() {
  knock_coin_away(*this);
  if (sprite == spr<"spr_ORVO_kest">)
    snd<"snd_ORVO_kest_itemappear">.play();
  else if (sprite == spr<"spr_ORVO_superflower">)
    snd<"snd_ORVO_sprout_superflower">.play();
  else
    sound_sprout().play();
  if (s_sprout == ONEUP) frame = sprite == spr<"spr_rotten_b"> ? global.apariencia : 1;
  // Out of a broken block all pops.
  const bool rises = from && std::ranges::count(kRising, s_sprout) > 0;
  rises ? rise() : pop_next();
}

void Powerupsprout::rise() {
  rises_ = visible = true;
  const Place out = outside();
  const double scale = kCell / shape().height();  // a giant grows on its way
  xscale = yscale = scale;
  growth_ = (1 - scale) / kRiseFrames;
  x = out.x;
  y = ystart - scale * shape().top;
  vspeed = (out.y - y) / kRiseFrames;
  alarm[1] = kRiseFrames;
}

void Powerupsprout::step() {
  if (rises_) xscale = yscale = yscale + growth_;
}

void Powerupsprout::alarm1() {
  const auto out = find_room();
  // Whoever has struck the block from above has room for it there.
  if (!out && (downwards || is_shut_in())) return pop_next();
  out ? void(let_out(*out)) : vanish();
  remove(*this);
}

void Powerupsprout::pop_next() {
  rises_ = visible = false;
  vspeed = 0;
  alarm[2] = 1;
}

void Powerupsprout::alarm2() { pop({2, 1}, {0.3, 0.1}); }

// --- The way out -----------------------------------------------------------------------------

Box Powerupsprout::shape() const {
  return sprite->box().moved(-sprite->xorigin(), -sprite->yorigin());
}

// Over or under the middle of the block. What pops out stands on it at once, a pixel deep.
Powerupsprout::Place Powerupsprout::outside() const {
  const double over = ystart - (rises_ ? 1 : 0) - shape().bottom;
  return {xstart + (shape().left < 0 ? kCell / 2 : 0),
          downwards ? ystart + kCell - shape().top : over};
}

Box Powerupsprout::body_at(const Place& place) const { return shape().moved(place.x, place.y); }

// The block itself is no wall to it, nor to a vine what a switch will open.
const Instance* Powerupsprout::bar_in(const Box& area) const {
  const Instance& asker = from ? static_cast<const Instance&>(*from) : *this;
  const Instance* bar = touching_any(asker, kSolidWalls, area);
  return bar && s_sprout == VINE && opens_again(*bar) ? nullptr : bar;
}

// Straight out, else as little aside as the walls beside it ask for. `spare`: px that stay free
// beyond it.
std::optional<Powerupsprout::Place> Powerupsprout::find_room(double spare) const {
  if (s_sprout == KEY) return outside();  // flies through everything
  for (double aside = 0; aside <= kCell / 2; ++aside)
    for (double dx : {aside, -aside})
      if (const auto out = fit_in(dx, spare)) return out;
  return {};
}

// Upright, else with its head in the ceiling or in the block: so an enemy taller than a cell gets
// through a passage of one cell.
std::optional<Powerupsprout::Place> Powerupsprout::fit_in(double dx, double spare) const {
  Place out{outside().x + dx, outside().y};
  const auto has_room = [&](double head) {
    Box body = body_at(out);
    if (downwards)
      body.bottom += spare - head;
    else
      body = {body.left, body.top + head - spare, body.right, ystart - 1};
    return !bar_in(body);
  };
  if (has_room(0)) return out;
  const double head =
      may_be_needed(s_sprout) ? 0 : std::clamp(shape().height() - kCell, 0.0, kHead);
  if (!has_room(head)) return {};
  if (downwards) out.y -= head;
  return out;
}

// What he gets onto wants room for him, too, on whichever side of its block there is some; else it
// leaves just where it fits.
std::optional<Powerupsprout::Place> Powerupsprout::choose_side(bool may_turn) {
  for (const double spare : {is_got_onto(s_sprout) ? kRider : 0, 0.0}) {
    if (const auto out = find_room(spare)) return out;
    if (!may_turn) continue;
    downwards = !downwards;
    if (const auto out = find_room(spare)) return out;
    downwards = !downwards;
  }
  return {};
}

bool Powerupsprout::is_shut_in() const {
  const Instance* bar = bar_in(body_at(outside()));
  return bar != nullptr && can_be_opened(*bar);
}

Instance* Powerupsprout::let_out(const Place& place) {
  Instance* content = constant_make_object(place.x, place.y, s_sprout);
  if (content == nullptr) return nullptr;
  equip(*content, wings);
  if (from && from->vspeed != 0) from->let_out = *content;
  return content;
}

void Powerupsprout::vanish() {
  make_kind<Detroy_enemy>(xstart + kCell / 2, ystart + (downwards ? 1.5 : -0.5) * kCell);
}

// What has broken the block may still be there, or come back, and a boss may stand below it.
bool Powerupsprout::is_in_danger() const {
  if (s_sprout != SAUCE_BOAT && s_sprout != SHOCK_BLOCK) return false;
  return touching_any(*this, kHarmful, body_at(outside()).grown(kCell / 2)) != nullptr;
}

void Powerupsprout::pop(const Push& heavy, const Push& light) {
  const bool needed = from && may_be_needed(s_sprout);
  const bool turns = needed && (s_sprout != VINE || downwards);  // growing down it leads nobody up
  const std::optional<Place> out = choose_side(turns);
  if (is_in_danger() || (!out && needed)) {
    alarm[2] = kTriesAgain;
    return;
  }
  if (!out && from) {
    vanish();
  } else if (s_sprout == VINE) {
    grow_vine(x, ystart, downwards);
  } else if (Instance* content = let_out(out.value_or(outside()))) {
    if (!out) ::find_room(*content);  // wider than the gap that its block has left
    const bool flier = wings && (s_sprout == BEETLE || s_sprout == SPINY);
    const Push& push = is_goose(s_sprout) || flier ? light : heavy;
    const double own = std::abs(content->vspeed);  // a key's
    content->vspeed = downwards ? own : -(is_slowed() ? push.water : push.land);
  }
  remove(*this);
}

bool Powerupsprout::is_slowed() const { return is_swum(y, kShallow); }

void Powerupsprout_note::alarm0() {
  knock_coin_away(*this);
  (s_sprout == SUPERBALL ? snd<"snd_ORVO_sprout_superflower"> : sound_sprout()).play();
  pop_next();
}

void Powerupsprout_note::alarm2() { pop({5, 2}, {0.3, 0.15}); }

bool Powerupsprout_note::is_slowed() const { return ::is_slowed(y, kShallow); }

void grow_vine(double x, double y, bool downwards) {
  Instance* vine = make_kind<Beanstalk>(x, y);
  if (auto* tip = dynamic_cast<Downwards*>(vine)) tip->downwards = downwards;
  const Box above{x, y - kCell, x + kCell - 1, y - 1};
  if (downwards && !world.touching(kind<Solid>, above, Exactly::box, vine)) grow_vine(x, y, false);
}
