#include "items/blocks/enabledsolid.h"

#include "core/level/levelmanager.h"
#include "core/words/roles.h"
#include "core/words/styles.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "items/blocks/crush.h"

namespace {

constexpr int kAppears = 2;         // frames, so that the hero's next step meets it
constexpr double kUnderneath = 12;  // px below it where spikes reach an unhelmeted head
constexpr double kRiderHead = 11, kRiderHeight = 16;
constexpr double kStrip = 3;  // at the sides where the hero pushes

}  // namespace

void Enabledsolid::create() {
  mask = spr<"spr_cell_mask">;
  alarm[APPEARS] = kAppears;
  crush_overlapping(*this, Crushes::items_and_carried);
  for (Instance* claw : world.all(::kind<Claw>))
    if (auto* grabbing = dynamic_cast<Grabbing*>(claw)) grabbing->let_go();
}

// --- What has such a body at times -----------------------------------------------------------

void Switched::create() {
  sprite = look();
  frame_speed = 0;
  step();  // a hero who begins in its place finds it solid
}

void Switched::removed() { remove(mysolid); }

void Switched::step() {
  const bool solid = is_solid();
  frame = solid ? solid_frame() : 1 - solid_frame();
  auto* body = mysolid.even_asleep();
  if (solid && body == nullptr)
    mysolid = make<Enabledsolid>(x, y);
  else if (!solid && body != nullptr)
    remove(*body);
}

Sprite Onoffplatform::look() const { return in_style<"onoffplatform">(); }
bool Onoffplatform::is_solid() const { return global.onoffblock == 0; }
Sprite Onoffplatform_blue::look() const { return in_style<"onoffplatform_blue">(); }
bool Onoffplatform_blue::is_solid() const { return global.onoffblock == 1; }
Sprite Pblock::look() const { return in_style<"pblock">(); }
bool Pblock::is_solid() const { return coin_switch_plays(); }

// --- Others ----------------------------------------------------------------------------------

void Hurtsolid2::step() {
  auto* hero = first<Hero>();
  if (hero == nullptr) return;
  const bool helmet = exists<Helmet>(), rides = global.drovi != NO_RIDE;
  Box zone = box();
  const double top = zone.top;
  zone.left -= 1;
  zone.right += 1;
  zone.top += rides ? (helmet ? 2 : 0) : -1;
  if (!helmet) zone.bottom += kUnderneath;
  if (rides && !helmet && hero->y + kRiderHeight <= top - kRiderHead) return;
  if (hero->box().touches(zone)) hero->take_hit();
}

void Solidhold::step() {
  const Box mine = box();
  const auto* hero = touching<Hero>({mine.left, mine.top, mine.left + kStrip, mine.bottom});
  if (hero && hero->hspeed > 0) {
    x -= 1;
    return;
  }
  hero = touching<Hero>({mine.right - kStrip, mine.top, mine.right, mine.bottom});
  if (hero && hero->hspeed < 0) x += 1;
}
