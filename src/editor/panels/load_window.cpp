#include "editor/panels/load_window.h"

#include <utility>

#include "core/words/editing.h"
#include "core/words/rooms.h"
#include "editor/creator_jugar_editar.h"
#include "editor/editormanager.h"
#include "engine/outside/platform.h"
#include "levelfiles/load_level.h"
#include "levelfiles/unsaved.h"
#include "levelfiles/writer.h"

namespace {

constexpr int kRead = 60;  // frames in which one sees what is asked

Ref<Alert_load> about_closing;

bool is_work_kept() { return !world.in(rm_editor) || is_level_saved(); }

Alert_load& warn(std::function<void()> go) {
  auto& question = make<Alert_load>(0, 0);
  question.text = "Hay cambios sin guardar, se perderán#si sales ahora.#¿Deseas continuar?";
  question.go = [go = std::move(go)] {
    remember_as_saved();  // he has agreed to lose it
    forget_unsaved();
    go();
  };
  return question;
}

}  // namespace

void leave_desk(std::function<void()> go) {
  if (!is_work_kept()) return void(warn(std::move(go)));
  if (world.in(rm_editor)) forget_unsaved();
  go();
}

bool may_close_window() {
  if (!is_closing_asked()) {
    if (is_work_kept()) return true;
    about_closing = warn(close_window);
  }
  raise_window();
  auto& question = *about_closing.even_asleep();
  // Keys that are held ask again and again: they say nothing.
  return std::exchange(question.seen, 0) >= kRead;
}

bool is_closing_asked() { return about_closing.even_asleep() != nullptr; }

void Alert_load::create() {
  if (world.in(rm_editor) && !is_editing()) freeze();  // the level is tried just now
  Question_box::create();
  text =
      "Se procedera a cargar un nivel, se borrarán#todos los elementos colocados hasta "
      "ahora.#¿Deseas continuar?";
  go = [] {
    first<Creator_jugar_editar>()->music_editor.stop();
    editing.press_load = true;
    set_desk_aside();
    keep_unsaved_now();  // until he has chosen another
    world.enter(rm_biblioteca);
  };
  offer_yes_and_no<Noti_load_button, Load_btn_c>();
}

void Alert_load::step() { seen += is_window_seen(); }

void Noti_load_button::press() {
  snd<"snd_aceptar">.play();
  const auto go = static_cast<Alert_load&>(*sheet).go;  // there may be two
  remove(*sheet);
  go();
}
