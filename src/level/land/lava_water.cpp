#include "level/land/lava_water.h"

#include <cmath>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/roles.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/pelto_moves.h"
#include "mounts/ridden/vehicle.h"

namespace {

constexpr double kSurface = 12;  // px below the upper edge of its row
constexpr double kRow = 16;
constexpr int kWait = 120;
constexpr double kInFront = -13, kInEditor = -7;  // depths
constexpr double kStill = 0.4;                    // how opaque lava and poison are in the editor
constexpr double kAnimation = 0.1, kKavraAnimation = 0.3;
constexpr double kDrain = 1;
constexpr double kBody = 4, kBrewBody = 18;  // px below the surface where it is only filled
constexpr double kBeyondView = 16, kDarkens = 232;
// Crust swims in lava, row below row, each a bit further and slower than the one above.
constexpr double kCrustBelow = 14, kCrustApart = 34, kCrustShift = 47, kCrustPace = 0.25;

// Who rides on it in the sauce boat.
constexpr double kBandAbove = 8, kBandBelow = 7, kLowestRider = 28, kLeftBehind = 32;
constexpr double kHeadRoom = 2;

struct Liquid {
  std::array<Sprite, 4> surface;
  Sprite body;  // a frame for each style
};
constexpr Liquid kLava = {styled<"lava">, spr<"spr_lava_fill">};
constexpr Liquid kPoison = {{spr<"spr_ORVO_lava_purple">, spr<"spr_TESK_lava_purple">,
                             spr<"spr_lava_purple">, spr<"spr_KAVRA_pocion">},
                            spr<"spr_lava_purple_fill">};
constexpr Liquid kWater = {styled<"water">, spr<"spr_water_fill">};
constexpr Liquid kSea = {
    {spr<"spr_ORVO_water_b">, spr<"spr_TESK_water_b">, spr<"spr_water_b">, spr<"spr_KAVRA_water">},
    spr<"spr_water_b_fill">};
constexpr Sprite kBrew = spr<"spr_KAVRA_pocion_down">;

const Liquid& liquid_here() {
  if (global.bg_level == "castle") return kLava;
  if (global.bg_level == "beach") return kSea;
  return global.modo_noche ? kPoison : kWater;
}

bool edited() { return level() != nullptr && level()->editor; }

}  // namespace

void Lava_water::create() {
  pos_y = pos_y_limit = y - kSurface;
  depth = kInFront;
  mask = spr<"spr_cell_mask">;
  auto& top = make<Lava_water_ossel>(x, y);
  top.mask = spr<"spr_cell_mask">;
  mytopid = top;
  fill_level();
  choose_liquid_sprite();
}

void Lava_water::removed() { remove(mytopid); }

void Lava_water::rest_at(double line, double highest) {
  pos_y = line;
  pos_y_limit = highest;
  y = line + kSurface;
}

// What floats does so beside the view, too.
void Lava_water::fill_level() {
  x = 0;
  xscale = world.room_width / kRow;
  if (!mytopid) return;
  mytopid->x = x;
  mytopid->y = y;
  mytopid->xscale = xscale;
}

// A sauce boat beside the view sleeps: it would wake below the surface, and be lost.
void Lava_water::lift_sleepers() {
  std::vector<Instance*> boats;
  world.touching_all(::kind<Shell_ossel>, {x, y, world.room_width, y + kRow}, this, boats, true);
  for (Instance* boat : boats)
    if (boat->asleep()) put_on(*boat, y);
}

void Lava_water::choose_liquid_sprite() { sprite = liquid_here().surface[global.apariencia]; }

void Lava_water::step() {
  fill_level();
  depth = edited() ? kInEditor : kInFront;
  choose_liquid_sprite();
  animate();
  if (exists<Player_goal_parent>()) bajar = true;
  auto* hero = first<Hero>();
  if (hero == nullptr) return;
  if (exists<Tobbel_ossel>() && can_carry(*hero)) {
    carry(*hero);
  } else if (carries_) {
    carries_ = false;
    be_let_go(*hero);
  }
}

void Lava_water::animate() {
  alpha = edited() && deadly_liquid() ? kStill : 1;
  if (edited()) {
    frame = frame_speed = anim_lava_ = 0;
    up_down_ = LOW;
    bajar = b_bajar = false;
  } else {
    frame_speed = by_style(kAnimation, kKavraAnimation);
    anim_lava_ += kKavraAnimation;
  }
}

// The sauce boat floats, unless something solid takes him off.
bool Lava_water::can_carry(const Hero& hero) const {
  Box body = hero.box(), feet{body.left, body.bottom - 1, body.right, body.bottom + 1};
  Box above{body.left, body.top - kHeadRoom, body.right, body.top};
  bool sinks = vspeed > 0, rises = vspeed < 0;
  bool stands = floor_under(hero, families<Solidtop>, feet) != nullptr;
  bool blocked =
      rises && (touching_any(hero, kSolids, above) || hero.touching<Onewaygate_bottom>(above));
  if ((stands && (sinks || (rises && more(y, hero.y + kLeftBehind)))) || blocked) return false;
  Box band{body.left, y - kBandAbove, body.right, y + kBandBelow};
  return body.touches(band) && less(hero.y, y - kLowestRider) && hero.state < Hero::AIRBORNE &&
         hero.inclown != Hero::CLAWED;
}

void Lava_water::carry(Hero& hero) {
  if (Vehicle* sinking = ridden_vehicle()) sinking->inpelto = Vehicle::EMPTY;
  if (auto* shell = dynamic_cast<Mount*>(world.first(::kind<Tobbel_ossel>)))
    shell->gran_golpe = false;
  carries_ = true;
  be_floated(hero);
  hero.y = std::ceil(y - Hero::kHeight + vspeed);
}

// --- How it moves ----------------------------------------------------------------------------

void Lava_water::end_step() {
  if (edited()) {
    rest_at(level()->water_level, level()->water_limit);
    vspeed = 0;
  } else if (const Instance* goal = bajar ? world.first(::kind<Ground3>, true) : nullptr) {
    drain(goal->y);
  } else if (!same(pos_y, pos_y_limit)) {
    move_on();
    if (vspeed < 0) lift_sleepers();
  }
}

void Lava_water::drain(double line) {
  if (!deadly_liquid() || b_bajar || at_least(y, line + kSurface)) {
    vspeed = 0;
    b_bajar = deadly_liquid();
  } else {
    vspeed = kDrain;
  }
}

void Lava_water::move_on() {
  if (up_down_ == LOW && less(pos_y_limit, y - kSurface)) {
    vspeed = -global.water_speed;
    up_down_ = RISES;
  } else if (up_down_ == RISES && at_least(pos_y_limit, y - kSurface)) {
    wait(WAITS_HIGH);
  } else if (up_down_ == HIGH) {
    vspeed = global.water_speed;
    up_down_ = SINKS;
  } else if (up_down_ == SINKS && at_least(y, pos_y + kSurface)) {
    wait(WAITS_LOW);
  }
}

void Lava_water::wait(Phase phase) {
  vspeed = 0;
  up_down_ = phase;
  alarm[0] = kWait;
}

void Lava_water::alarm0() { up_down_ = up_down_ == WAITS_HIGH ? HIGH : LOW; }

// --- How it looks ----------------------------------------------------------------------------

void Lava_water::draw(Canvas& canvas) {
  const Box view = world.view();
  const Liquid& liquid = liquid_here();
  const bool brew = &liquid == &kPoison && global.apariencia == KAVRA;
  auto row = [&](Sprite tile, double shown, double top) {
    const double width = tile.width();
    for (double left = std::floor(view.left / width) * width; left <= view.right; left += width)
      canvas.sprite(tile, shown, left, top, {.alpha = alpha});
  };

  if (brew) {
    for (double top = y + kBrewBody; top <= view.bottom; top += kBrew.height())
      row(kBrew, anim_lava_, top);
  } else {
    // It grows dark below its surface, and stays so however deep it is.
    const double width = view.width() + kBeyondView, top = y + kBody, deep = top + kDarkens;
    canvas.stretched(liquid.body, global.apariencia, view.left, top, width, kDarkens,
                     {.alpha = alpha});
    const double last = liquid.body.height() - 1, tile = liquid.body.width();
    canvas.part(
        liquid.body, global.apariencia, {0, last, tile - 1, last}, view.left, deep,
        {.xscale = width / tile, .yscale = std::max(view.bottom + 1 - deep, 0.0), .alpha = alpha});
  }
  if (&liquid == &kLava) {
    const Sprite crust = spr<"spr_lava_crust">;
    const double width = crust.width();
    int rows = 0;
    for (double top = y + kCrustBelow; top <= view.bottom; top += kCrustApart, ++rows) {
      const double drift = rows * kCrustShift - anim_lava_ * kCrustPace / (rows + 1);
      for (double left = std::floor((view.left - drift) / width) * width + drift;
           left <= view.right; left += width)
        canvas.sprite(crust, global.apariencia, left, top, {.alpha = alpha});
    }
  }
  if (y - kSurface <= view.bottom) row(sprite, frame, y);
}
