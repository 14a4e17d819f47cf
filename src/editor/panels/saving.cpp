#include "editor/panels/saving.h"

#include "core/program/persistent.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "editor/desk.h"
#include "editor/toast.h"
#include "levelfiles/unsaved.h"
#include "levelfiles/writer.h"

namespace {

constexpr double kLeft = 338, kTop = 198;
constexpr int kWait = 12;    // frames: one sees that something happens
constexpr double kTurn = 8;  // degrees a frame

}  // namespace

void Load_image::create() {
  sprite = spr<"spr_load_image">;
  depth = kWindowDepth - 2;
  place_at(kLeft, kTop);
  alarm[0] = kWait;
}

void Load_image::alarm0() {
  const bool written = write();
  if (written) {
    remember_file(file);
    forget_unsaved();
    global.last_level = global.levelbiblioteca = file;
    first<Persistent>()->save_settings();  // the game may end unasked
    global.save_changes = true;
    global.etiqueta1_temp = tag1;
    global.etiqueta2_temp = tag2;
  }
  ended(written);
  remove(*this);
}

bool Load_image::write() {
  const auto* lock = first<Arrow_lock>();
  const Instance* blocker = lock != nullptr ? lock->blocker() : nullptr;
  const char* trouble = world.count(::kind<Parent_resource>, true) == 0
                            ? "No hay elementos para guardar"
                        : blocker != nullptr    ? "No se guarda: esto estorba al principio"
                        : is_changed_file(file) ? "Otra ventana lo cambió: usa otro nombre"
                        : !write_level_file(file, tag1, tag2) ? "No se puede guardar el nivel"
                                                              : nullptr;
  if (trouble == nullptr) return true;
  toast(kToastError, trouble);
  if (blocker != nullptr) first<Toast>()->show_thing(blocker->kind());
  return false;
}

void Load_image::paint(Canvas& canvas) {
  turn_ -= kTurn;
  canvas.sprite(sprite, 0, shown_x(), shown_y(), {.angle = turn_});
}
