#include "editor/panels/load_window.h"

#include "core/words/editing.h"
#include "core/words/rooms.h"
#include "editor/creator_jugar_editar.h"
#include "editor/editormanager.h"
#include "levelfiles/writer.h"

void leave_desk(std::function<void()> go) {
  if (!is_editing() || is_level_saved()) return go();
  auto& question = make<Alert_load>(0, 0);
  question.text = "Hay cambios sin guardar, se perderán#si sales ahora.#¿Deseas continuar?";
  question.go = std::move(go);
}

void Alert_load::create() {
  Question_box::create();
  text =
      "Se procedera a cargar un nivel, se borrarán#todos los elementos colocados hasta "
      "ahora.#¿Deseas continuar?";
  go = [] {
    first<Creator_jugar_editar>()->music_editor.stop();
    editing.press_load = true;
    world.enter(rm_biblioteca);
  };
  offer_yes_and_no<Noti_load_button, Load_btn_c>();
}

void Noti_load_button::press() {
  const auto go = first<Alert_load>()->go;
  remove(*sheet);
  go();
}
