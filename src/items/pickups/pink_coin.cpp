#include "items/pickups/pink_coin.h"

#include <algorithm>
#include <utility>

#include "core/level/checkpoint.h"
#include "core/level/levelmanager.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "items/pickups/key.h"

namespace {

constexpr double kWaiting = 0.15, kKavraWaiting = 0.3, kTaken = 0.4, kKavraTaken = 1;
constexpr double kJump = -3, kGravity = 0.2;
constexpr double kEnd = 8;  // px above its place
constexpr int kGlitterEvery = 60;

constexpr Sound kNotes[] = {snd<"snd_pink_coin1">, snd<"snd_pink_coin2">, snd<"snd_pink_coin3">,
                            snd<"snd_pink_coin4">};
constexpr Sound kComplete = snd<"snd_pink_coin5">;

bool taken_before_flag(const Instance& coin) {
  return global.checkpointroom != nullptr &&
         std::ranges::any_of(global.pink_coin, [&coin](const Session::Place& place) {
           return place.taken && same(place.x, coin.x) && same(place.y, coin.y);
         });
}

}  // namespace

int pink_coins_of_level() {
  const auto taken = global.checkpointroom == nullptr
                         ? 0
                         : std::ranges::count_if(global.pink_coin, &Session::Place::taken);
  return count<Pink_coin>() + static_cast<int>(taken);
}

void Pink_coin::create() {
  sprite = in_style<"pink_coin">();
  frame_speed = by_style(kWaiting, kKavraWaiting);
  alarm[0] = 1;
  if (taken_before_flag(*this)) remove(*this);
}

void Pink_coin::alarm0() {
  make_glitter(*this, spr<"spr_boltspark_pinkcoin">).frame_speed = 0.16;
  alarm[0] = kGlitterEvery;
}

void Pink_coin::draw(Canvas& canvas) { canvas.sprite(sprite, frame, nearest(x), y); }

void Pink_coin::contacts(Contacts<Pink_coin> on) {
  on.touch<Pelto>(&Pink_coin::touch_collector);
  on.touch<Shell_held>(&Pink_coin::touch_collector);
  on.touch<Kest_arrow>(&Pink_coin::touch_collector);
  on.touch<Snow_ball_held>(&Pink_coin::touch_collector);
  on.touch<Enemyparent_held>(&Pink_coin::touch_carried);
}

void Pink_coin::touch_carried(Holdparent& thing) {
  if (!thing.held) collect();
}

void Pink_coin::collect() {
  if (std::exchange(taken_, true)) return;
  ++global.pink_coins;
  // A flag may start the count anew while the last one is in the air: it is known now.
  lock = global.pink_coins != global.pink_coins_total;
  const int number = std::clamp<int>(global.pink_coins, 1, std::size(kNotes));
  (lock ? kNotes[number - 1] : kComplete).play();
  record_position();
  vspeed = kJump;
  gravity = kGravity;
  frame_speed = by_style(kTaken, kKavraTaken);
  auto& score = make<Score>(x, y);
  score.award(0);
  score.visible = false;
  if (!lock) make_puff(x, y, spr<"spr_pink_coin_get">).frame_speed = 0.26;
}

void Pink_coin::record_position() {
  each<Checkpoint>(
      [this](Checkpoint& flag) {
        auto free = std::ranges::find(flag.pink_coin, false, &Session::Place::taken);
        if (free != flag.pink_coin.end()) *free = {x, y, true};
      },
      true);
}

void Pink_coin::step() {
  if (vspeed <= 0 || !more(y, ystart - kEnd)) return;
  if (!lock) {
    make<Key_appear>(x, y);
    if (Levelmanager* manager = level()) manager->pink_coins_draw = false;
  }
  remove(*this);
}
