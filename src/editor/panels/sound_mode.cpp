#include "editor/panels/sound_mode.h"

#include "core/level/levelmanager.h"
#include "core/words/editing.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "editor/icon_names.h"

namespace {

constexpr double kLeft = 4, kTop = 1;
constexpr int kFlash = 10, kPause = 120, kSoon = 30;
constexpr double kBeat = 0.15;

constexpr double kLabelLeft = 60, kLabelTop = 36;
constexpr double kEraserPace = 0.1;

}  // namespace

void Card_block_sounds::create() { stand(TOP, spr<"spr_cardblock_blocks">, kLeft, kTop); }

void Card_block_sounds::press() {
  snd<"snd_select_sounds">.play();
  toggle_sound_mode();
}

void Card_block_sounds::toggle_sound_mode() {
  select(kNoKind);
  level()->editor_sonidos = !level()->editor_sonidos;
  flash_in_ = kSoon;
}

void Card_block_sounds::step() {
  Desk_button::step();
  if (--flash_in_ < -kFlash) flash_in_ = kPause + static_cast<int>(world.clock() * 37 % kPause);
}

void Card_block_sounds::paint_face(Canvas& canvas) {
  const bool sounds = level()->editor_sonidos;
  sprite = sounds ? spr<"spr_cardblock_sounds"> : spr<"spr_cardblock_blocks">;
  frame = sounds ? beat_ += kBeat : flash_in_ < 0;
  Desk_button::paint_face(canvas);
}

void Modo_sonidos_control::create() { depth = kDeskDepth + 1; }

void Modo_sonidos_control::paint(Canvas& canvas) {
  const bool erases = editing.cursor == ERASES, sounds = level()->editor_sonidos;
  anim_eraser_ = erases ? anim_eraser_ + kEraserPace : 0;
  if (!is_editing() || editing.play_lock || (!erases && !sounds)) return;
  if (erases)
    canvas.sprite(spr<"spr_bg_goma_de_borrar">, anim_eraser_, 0, 0);
  else
    canvas.stretched(spr<"spr_sounds_veil">, 0, 0, 0, World::kViewWidth, World::kViewHeight);
  canvas.sprite(spr<"spr_minitabs">, erases ? icon::ERASER_LABEL : icon::SOUNDS_LABEL,
                kLabelLeft - pointer()->left.anim, kLabelTop - pointer()->top.anim);
}
