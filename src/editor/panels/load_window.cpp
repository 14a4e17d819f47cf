#include "editor/panels/load_window.h"

#include "core/words/editing.h"
#include "core/words/rooms.h"
#include "editor/creator_jugar_editar.h"
#include "editor/editormanager.h"
#include "engine/outside/platform.h"
#include "levelfiles/load_level.h"
#include "levelfiles/writer.h"

namespace {

bool is_work_kept() { return !world.in(rm_editor) || is_level_saved(); }

Alert_load& warn(std::function<void()> go) {
  auto& question = make<Alert_load>(0, 0);
  question.text = "Hay cambios sin guardar, se perderán#si sales ahora.#¿Deseas continuar?";
  question.go = std::move(go);
  return question;
}

}  // namespace

void leave_desk(std::function<void()> go) { is_work_kept() ? go() : void(warn(std::move(go))); }

bool may_close_window() {
  static Ref<Alert_load> warned;
  if (warned.even_asleep() != nullptr || is_work_kept()) return true;
  warned = warn(close_window);
  return false;
}

void Alert_load::create() {
  if (!is_editing()) freeze();  // the level is tried just now
  Question_box::create();
  text =
      "Se procedera a cargar un nivel, se borrarán#todos los elementos colocados hasta "
      "ahora.#¿Deseas continuar?";
  go = [] {
    first<Creator_jugar_editar>()->music_editor.stop();
    editing.press_load = true;
    set_desk_aside();
    world.enter(rm_biblioteca);
  };
  offer_yes_and_no<Noti_load_button, Load_btn_c>();
}

void Noti_load_button::press() {
  const auto go = first<Alert_load>()->go;
  remove(*sheet);
  go();
}
