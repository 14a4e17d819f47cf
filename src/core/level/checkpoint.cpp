#include "core/level/checkpoint.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/words/contents.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

struct Flag {
  Sprite sprite;
  double speed;
  bool by_character = false;  // a frame for each
};
// By style, and by state: waiting, rising, taken.
constexpr Flag kLooks[4][3] = {
    {{spr<"spr_ORVO_checkpoint_vorgo">, 0},
     {spr<"spr_ORVO_checkpoint_ready">, 0.22},
     {spr<"spr_ORVO_checkpoint">, 0, true}},
    {{spr<"spr_TESK_checkpoint_vorgo">, 0},
     {spr<"spr_TESK_checkpoint_ready">, 0.22},
     {spr<"spr_TESK_checkpoint">, 0, true}},
    {{spr<"spr_flag_vorgo">, 0.15}, {spr<"spr_flag_move">, 0.15}, {spr<"spr_flag_pelto">, 0.15}},
    {{spr<"spr_KAVRA_checkpoint">, 0.5},
     {spr<"spr_KAVRA_checkpoint_move">, 0.6},
     {spr<"spr_KAVRA_checkpoint_pelto">, 0.5}}};
// In Pelk each character has a flag of his own.
constexpr Sprite kRisingFlags[] = {spr<"spr_flag_move">, spr<"spr_flag_move_brask">,
                                   spr<"spr_flag_move_quib">, spr<"spr_flag_move_lirra">};
constexpr Sprite kFlags[] = {spr<"spr_flag_pelto">, spr<"spr_flag_brask">, spr<"spr_flag_quib">,
                             spr<"spr_flag_lirra">};

constexpr double kEffectDepth = 9;
constexpr double kGiftLeft = 8, kGiftDown = 16;  // from the hero's place

bool taken_before() { return global.checkpointroom == &world.room(); }

}  // namespace

void forget_checkpoint() {
  global.checkpointroom = nullptr;
  global.checkpoint_x = global.checkpoint_y = 0;
  global.pink_coins = 0;
  global.pink_coin = {};
  online.ms_check = 0;
}

void lose_pink_coins() {
  auto* manager = level();
  const bool key_made = manager != nullptr && !manager->pink_coins_draw;
  if (manager != nullptr) manager->pink_coins_draw = true;
  if (global.checkpointroom == nullptr || key_made) global.pink_coin = {};
  const auto kept = std::ranges::count_if(global.pink_coin, &Session::Place::taken);
  global.pink_coins = static_cast<int>(kept);
}

void Checkpoint::contacts(Contacts<Checkpoint> on) { on.touch<Pelto>(&Checkpoint::claim); }

void Checkpoint::create() {
  show(taken_before() ? TAKEN : UNCLAIMED);
  pink_coins = global.pink_coins;
  pink_coin = global.pink_coin;
}

void Checkpoint::room_start() {
  if (taken_before()) show(TAKEN);
}

void Checkpoint::show(State now) {
  state = now;
  const Flag& look = kLooks[global.apariencia][state];
  sprite = look.sprite;
  if (global.apariencia == PELK && state != UNCLAIMED)
    sprite = (state == RISING ? kRisingFlags : kFlags)[global.jugador];
  frame = look.by_character ? global.jugador : 0;
  frame_speed = look.speed;
}

void Checkpoint::claim(Hero& hero) {
  if (state != UNCLAIMED || sound_getcheckpoint().playing()) return;
  each<Checkpoint>([](Checkpoint& flag) { flag.show(UNCLAIMED); }, true);
  show(RISING);
  become_start();
  if (world.in(rm_biblioteca_play) && global.ms != 0) {
    online.ms_check += global.ms;
    global.ms = 0;
  }
  snapshot_pink_coins();
  sound_getcheckpoint().play();
  if (global.apariencia == PELK) {
    Instance& glitter = *make_kind<Spinthump>(x, y);
    glitter.sprite = spr<"spr_checkpoint_effect">;
    glitter.depth = kEffectDepth;
  }
  give(hero);
}

void Checkpoint::become_start() const {
  global.checkpoint_x = x;
  global.checkpoint_y = y;
  global.checkpointroom = &world.room();
}

void Checkpoint::snapshot_pink_coins() {
  each<Checkpoint>([](Checkpoint& flag) { flag.pink_coins = global.pink_coins; }, true);
  for (std::size_t i = 0; i < pink_coin.size(); ++i)
    if (!global.pink_coin[i].taken) global.pink_coin[i] = pink_coin[i];
  if (pink_coins == global.pink_coins_total) global.pink_coins = 0;
}

void Checkpoint::give(const Hero& hero) {
  if (sprout == NO_CONTENT) return;
  my_sprite = constant_get_sprite(sprout);
  sprite_make_object(hero.x - kGiftLeft, hero.y + kGiftDown, my_sprite);
  sprout = NO_CONTENT;
}

void Checkpoint::animation_end() {
  if (state == RISING) show(TAKEN);
}

void Checkpoint::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.angle = rotacion});
}
