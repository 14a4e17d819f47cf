#include "level/transit/passenger.h"

#include <algorithm>

#include "core/level/autoscroll.h"
#include "core/level/levelmanager.h"
#include "core/program/persistent.h"
#include "core/words/global.h"
#include "engine/world/reals.h"
#include "frontend/transitions.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "hero/invincibility.h"
#include "hero/poses.h"

namespace {

constexpr double kSmallHands = 15, kBigHands = 12;  // below his top
constexpr double kHalfItem = 8;
constexpr double kGiant = 16;
constexpr double kCapeBehind = 4, kCapeOnAnteater = -9, kCapeInShell = -2;
constexpr int kBarrierOpen = 2;  // frames

}  // namespace

void Passenger::take_place_of(Hero& hero) {
  direct = hero.direct;
  helmet = hero.helmet;
  holding = hero.holding;
  remove(hero);
}

void Passenger::follow(const Passenger& other) {
  helmet = other.helmet;
  holding = other.holding;
  myitem = other.myitem;
  item_frame = other.item_frame;
}

void Passenger::become_hero() {
  if (Hero* hero = make_hero(x, y, direct)) {
    wear_helmet(*hero, helmet);
    use_hands(*hero, holding);
  }
  remove(*this);
}

void Passenger::move_view(double x, double y, double scrolled_to) {
  make<Curtainin>(x, y);
  each<Autoscroll>([scrolled_to](Autoscroll& carrier) {
    carrier.x = std::max<double>(scrolled_to, World::kViewWidth / 2);
  });
  if (Levelmanager* manager = level()) {
    manager->barrier = true;
    manager->alarm[Levelmanager::BARRIER] = kBarrierOpen;
  }
  if (auto* controller = first<Persistent>()) controller->freeze_and_fade();
}

// --- How he looks ----------------------------------------------------------------------------

void Passenger::draw(Canvas& canvas) {
  const Seat seat = this->seat();
  if (global.drovi == ANTEATER) return draw_riding(canvas, seat, ::kind<Drovi2>);
  if (global.drovi == SHOE)
    return draw_riding(canvas, seat,
                       exists<Tobbel_ossel>() ? ::kind<Tobbel_ossel> : ::kind<Tobbelshoe>);
  if (global.powerup == CAPE) draw_cape(canvas, 0, seat.himself);
  if (holding == Hero::CARRYING && myitem) draw_item(canvas, seat);
  const Look look{.xscale = double(direct), .alpha = alpha};
  const double at_x = nearest(x), at_y = y + seat.himself;
  draw_starlit(canvas, sprite, frame, at_x, at_y, look);
}

void Passenger::draw_riding(Canvas& canvas, const Seat& seat, KindId family) const {
  const Instance* mount = world.first(family);
  const bool anteater = is_kind(mount, ::kind<Drovi2>);
  const bool shell = is_kind(mount, ::kind<Tobbel_ossel>);
  auto draw_mount = [&] {
    const auto* worn = dynamic_cast<const Worn*>(mount);
    if (worn != nullptr && worn->at_door())
      canvas.sprite(worn->at_door(), frame, nearest(x), nearest(y) + seat.mount,
                    {.xscale = double(direct)});
  };

  if (anteater) draw_mount();  // he sits on it, but in a shoe or a shell
  const bool green_shoe = is_kind(mount, ::kind<Tobbelshoe>) && mount->is_exactly<Tobbelshoe>();
  const double higher = global.powerup != GIANT ? 0 : green_shoe ? seat.giant_in_shoe : kGiant;
  const Sprite rider = anteater ? peltoride() : shell ? pelto_ossel() : pelto_shoe();
  if (rider)
    canvas.sprite(rider, anteater ? frame : 0, nearest(x),
                  y + (anteater ? seat.saddle : seat.himself - higher),
                  {.xscale = double(direct), .alpha = alpha});
  if (!anteater) draw_mount();
  if (!exists<Cap_pelto>()) return;
  if (anteater) draw_cape(canvas, -kCapeBehind * direct, kCapeOnAnteater);
  if (shell) draw_cape(canvas, 0, kCapeInShell);
}

void Passenger::draw_cape(Canvas& canvas, double dx, double dy) const {
  canvas.sprite(spr<"spr_cap_stay_start">, 0, x + dx, y + dy,
                {.xscale = double(direct), .alpha = alpha});
}

void Passenger::draw_item(Canvas& canvas, const Seat& seat) const {
  if (global.powerup == COSTUME) {
    canvas.sprite(myitem, 0, x, y + seat.costume_hands, {.xscale = double(direct)});
    return;
  }
  const double middle = myitem.xorigin() == 0 ? kHalfItem : 0;
  const double hands = global.powerup == SMALL ? kSmallHands : kBigHands;
  canvas.sprite(myitem, item_frame, x - middle + seat.reach * direct, y + hands);
}
