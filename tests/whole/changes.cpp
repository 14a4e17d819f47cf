#include "tests/whole/changes.h"

#include "core/parents/enemyparent.h"
#include "core/words/kinds.h"
#include "engine/sound/heard.h"
#include "tests/whole/encounters.h"

class Fireball_grun;
class Snowball_grun;
class Mechaquelo;
class Noteblock_s;
class Vine;

namespace {

// --- What comes and goes is heard ------------------------------------------------------------

constexpr int kSoon = 2;  // frames before or after

// Trails and puffs, what enemies throw, and what only takes another's place.
constexpr auto kComeSilently =
    families<Smoke, Smoke_steps, Bubble, Sparkles_coin, Sparkletrail, Superball_trail, Soplon_fog,
             Bortice, Boomerang, Grunhammer, Fireball_grun, Snowball_grun, Spike_ball,
             Flipblock_anim, Cap_pelto, Groundpount, Kest_arrow_anim, Pelto, Pelto_pballon, Vine>;
constexpr auto kGoAudibly =
    families<Enemyparent, Holdparent, Powerupparent, Blockparent, Coin, Key, Bossparent>;
// They hide by themselves.
constexpr auto kHide = families<Magiquelo, Flarn, Flipblock, Noteblock_s>;

// --- Who walks moves his legs ----------------------------------------------------------------

constexpr int kSlide = 25;  // frames
// They roll, fly, float or slide on their bellies.
constexpr auto kSlides = families<Beachquelo, Cactorre, Calamar, Cumbel, Eggparent, Espectro,
                                  Gigazorb, Hubbetbeetle, Sledgegrun, Spiny, Tumbrek>;

// --- What is left of somebody looks where he did ---------------------------------------------

constexpr double kNear = 20;
constexpr auto kRemains = families<Enemy_dead, Enemyparent_lava, Pibbet_hold>;
constexpr auto kTurnToHim = families<Digwen_chase, Mechaquelo, Spike>;  // even while they die
// Nothing of them is left that has a face.
constexpr auto kShells =
    families<Chain_vrask_free, Hubbetbeetle, Pyrrot_ready, Quelo, Quelo_red, Spiny>;

// --- A puff comes from somebody --------------------------------------------------------------

constexpr auto kPuffs = families<Smoke, Spinthump>;
constexpr double kPuffReach = 16;
// Behind what is fast, and from muzzles.
constexpr std::string_view kTrails[] = {"fireparticle", "snowball_smoke", "smokespin"};

bool is_any(KindId kind, Families families) {
  return std::ranges::any_of(families, [kind](KindId one) { return is_family(kind, one); });
}

bool is_inside(const Box& one, const Box& other) {
  return one.left > other.left && one.right < other.right && one.top > other.top &&
         one.bottom < other.bottom;
}
bool exists_still(std::uint64_t id) {
  return std::ranges::any_of(world.all(kind<Instance>, true),
                             [id](const Instance* thing) { return thing->id() == id; });
}

}  // namespace

Changes::All Changes::seen_now() {
  All all;
  const Box view = world.view();
  for (Instance* thing : world.all(kind<Instance>, true))
    if (thing->sprite.get() && thing->visible && thing->box().touches(view))
      all[thing->id()] = {
          thing->kind(),
          thing->x,
          thing->y,
          thing->sprite,
          thing->frame,
          thing->angle,
          thing->hspeed,
          thing->vspeed,
          (thing->is<Enemyparent>() || is_any(thing->kind(), kRemains)) && faces_right(*thing),
          is_inside(thing->box(), view),
          thing->box()};
  return all;
}

void Changes::look(const Complain& complain) {
  All now = seen_now();
  if (frame_ > 0) {
    hear(now, complain);
    walk(now, complain);
    compare_remains(now, complain);
    look_for_puffs(now, complain);
  }
  before_ = std::move(now);
  ++frame_;
}

void Changes::hear(const All& now, const Complain& complain) {
  for (const Heard& one : heard_now())
    if (one.copy > last_copy_) last_copy_ = one.copy, last_sound_ = frame_;
  for (const auto& [id, seen] : now)
    if (!before_.contains(id) && !is_any(seen.kind, kComeSilently) && !falls_apart_)
      unheard_.push_back({kind_name(seen.kind) + std::string(" comes"), frame_});
  for (const auto& [id, seen] : before_)
    if (seen.in_sight && is_any(seen.kind, kGoAudibly) && !is_any(seen.kind, kHide) &&
        !exists_still(id))
      unheard_.push_back({kind_name(seen.kind) + std::string(" goes"), frame_});
  falls_apart_ = exists<Enemy_multidead>();  // one piece after the other
  std::erase_if(unheard_, [&](const Event& event) {
    if (last_sound_ >= event.frame - kSoon) return true;
    if (frame_ <= event.frame + kSoon) return false;
    complain(event.what + " without a sound");
    return true;
  });
}

void Changes::walk(All& now, const Complain& complain) const {
  constexpr double kMoved = 0.2;
  for (auto& [id, seen] : now) {
    const auto found = before_.find(id);
    if (found == before_.end()) continue;
    const Seen& was = found->second;
    const bool rolls = seen.vspeed == 0 && was.vspeed == 0 && was.hspeed * seen.hspeed > 0;
    if (rolls && std::remainder(seen.angle - was.angle, 360) * seen.hspeed > 0)
      complain(kind_name(seen.kind) + std::string(" rolls backwards"));
    if (seen.sprite.frames() == 1 || seen.sprite != was.sprite || seen.frame != was.frame ||
        std::abs(seen.x - was.x) < kMoved)
      continue;
    seen.slides = was.slides + 1;
    if (seen.slides == kSlide && is_family(seen.kind, kind<Enemyparent>) &&
        !is_any(seen.kind, kSlides))
      complain(kind_name(seen.kind) + std::string(" slides along"));
  }
}

void Changes::compare_remains(const All& now, const Complain& complain) const {
  for (const auto& [id, left] : now) {
    if (before_.contains(id) || !is_any(left.kind, kRemains)) continue;
    const Seen* victim = nullptr;  // the nearest: a tower falls all at once
    double away = kNear;
    for (const auto& [dead, was] : before_) {
      const double far = std::hypot(was.x - left.x, was.y - left.y);
      if (!now.contains(dead) && is_family(was.kind, kind<Enemyparent>) && far < away)
        victim = &was, away = far;
    }
    if (victim != nullptr && !is_any(victim->kind, kTurnToHim) && !is_any(victim->kind, kShells) &&
        victim->faces_right != left.faces_right)
      complain(kind_name(victim->kind) + std::string(" is turned round by its death"));
  }
}

void Changes::look_for_puffs(const All& now, const Complain& complain) const {
  for (const auto& [id, puff] : now) {
    const std::string_view look = puff.sprite.name();
    if (const auto* hero = first<Hero>(); hero != nullptr && !before_.contains(id) &&
                                          is_family(puff.kind, kind<Smoke_steps>) &&
                                          (puff.box.xcentre() - hero->x) * hero->hspeed > 0)
      complain("he runs after his dust");
    if (before_.contains(id) || !is_any(puff.kind, kPuffs) ||
        std::ranges::any_of(kTrails, [look](auto part) { return look.find(part) != look.npos; }))
      continue;
    const double x = puff.x + puff.sprite.width() / 2.0 - puff.sprite.xorigin(),
                 y = puff.y + puff.sprite.height() / 2.0 - puff.sprite.yorigin();
    const Box around = Box{x, y, x, y}.grown(kPuffReach);
    auto is_source = [&around](const auto& other) {
      return !is_any(other.second.kind, kPuffs) && other.second.box.touches(around);
    };
    if (std::ranges::none_of(before_, is_source) && std::ranges::none_of(now, is_source))
      complain(std::string(look) + " comes from nowhere");
  }
}
