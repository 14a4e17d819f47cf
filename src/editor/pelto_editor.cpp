#include "editor/pelto_editor.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/words/contents.h"
#include "core/words/roles.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "editor/panels/ventana_pelto.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hero/invincibility.h"
#include "hero/modern_poses.h"
#include "hero/poses.h"

namespace {

constexpr double kInFront = -20, kDepth = -18;
constexpr double kWalk = 4, kRun = 12;  // as the view follows
constexpr double kCarriedPace = 0.25, kKavraPace = 1;

// The hero's picture hangs from its top, one cell above the mark.
constexpr double kPictureRight = 8, kPictureUp = 15;

constexpr Colour kStar[] = {{255, 255, 72}, {254, 138, 139}, {102, 245, 157}};
constexpr double kFaintest = 0.2, kStrongest = 0.9, kBlinkStep = 0.1;

bool is_small() { return global.powerup == SMALL || global.powerup == COSTUME; }

}  // namespace

void Pelto_editor::create() {
  frame_speed = 0;
  depth = kDepth;
  step();
}

// --- Where he stands -------------------------------------------------------------------------

void Pelto_editor::begin_step() {
  x = std::clamp<double>(x, 0, world.room_width - kCell);
  y = std::clamp<double>(y, 0, world.room_height - kCell);
}

void Pelto_editor::step() {
  global.powerup = editor_powerup_value(editing.powerup_editor);
  rests = rests && (keys.held(global.izquierda) || keys.held(global.derecha) ||
                    keys.held(global.arriba) || keys.held(global.abajo));
  mask = is_small() ? spr<"spr_grid_selected_16x16"> : spr<"spr_grid_selected_16x32">;
  if (editing.star_flash) flash();
  walk();
}

// By the keys, and pushed on while he is carried to the view's edge. The view goes with him.
void Pelto_editor::walk() {
  hspeed = vspeed = 0;
  if (drag.held() || !keys_move_mark()) return;
  const double speed = keys.held(global.lanzar_agarrar) ? kRun : kWalk;
  auto way = [speed](int back, int forth, double place, double room) {  // not out of the room
    return std::clamp(speed * (keys.held(forth) - keys.held(back)), -place, room - kCell - place);
  };
  hspeed = way(global.izquierda, global.derecha, x, world.room_width);
  vspeed = way(global.arriba, global.abajo, y, world.room_height);
}

// --- Carried ---------------------------------------------------------------------------------

void Pelto_editor::mouse_press() {
  const Cursor* cursor = pointer();
  if (!is_level_at_hand() || cursor == nullptr || cursor->dont_move != Cursor::MARKER ||
      editing.resource_create || editing.cursor != PLACES)
    return;
  snd<"snd_ground_bomb">.play();
  drag.begin(*this);
  pointer()->carry(*this);
  if (!exists<Effect_touch>()) make_kind<Effect_touch>(mouse.x, mouse.y);
  depth = kInFront;
  alarm[0] = 1;
}

void Pelto_editor::alarm0() {
  const Drag::News news = drag.follow(*this);
  if (news == Drag::NEXT_CELL) snd<"snd_move_object">.restart();
  if (mouse.held(Mouse::left)) {
    if (news == Drag::HELD_STILL) open_properties();
    pointer()->move_view = true;
    alarm[0] = 1;
    return;
  }
  drag.end();
  depth = kDepth;
  if (drag.has_moved(*this)) snd<"snd_pelto_add">.play();
  editor()->keep_in_sight(*this);
}

void Pelto_editor::open_properties() { make<Ventana_pelto>(0, 0).show(*this); }

void Pelto_editor::start_with_star() { gain_star_power(x, y); }

// --- His picture -----------------------------------------------------------------------------

void Pelto_editor::flash() {
  blink_ += blink_step_;
  if (blink_step_ < 0 && less(blink_, kFaintest)) {
    blink_step_ = kBlinkStep;
    colour_ = (colour_ + 1) % static_cast<int>(std::size(kStar));
  } else if (blink_step_ > 0 && more(blink_, kStrongest)) {
    blink_step_ = -kBlinkStep;
  }
}

void Pelto_editor::end_step() {
  const bool moves = drag.held() || hspeed != 0 || vspeed != 0;
  const bool swims = global.bg_level == "underwater";
  sprite = !moves ? peltoidle() : global.apariencia == KAVRA ? KAVRA_walk(swims) : peltowalk();
  frame = moves ? frame + by_style(kCarriedPace, kKavraPace) : 0;
  if (hspeed != 0) direct = hspeed > 0 ? 1 : -1;
}

void Pelto_editor::draw(Canvas& canvas) {
  const Cursor* cursor = pointer();
  const bool hovered = cursor != nullptr && cursor->dont_move == Cursor::MARKER &&
                       editing.cursor == PLACES && is_pointer_free();
  if (drag.held() || hovered) canvas.sprite(mask, 0, x, y);
  const double left = x + kPictureRight, top = y - kPictureUp;
  const Look look{.xscale = double(direct)};
  if (global.powerup == CAPE) canvas.sprite(spr<"spr_cap_stay_start">, 0, left, top, look);
  canvas.sprite(sprite, frame, left, top, look);
  if (editing.star_flash && global.effect_star)
    canvas.silhouette(sprite, frame, left, top,
                      {.xscale = double(direct), .colour = kStar[colour_], .alpha = blink_});
}
