#include "editor/panels/load_window.h"

#include "core/words/editing.h"
#include "core/words/rooms.h"
#include "editor/creator_jugar_editar.h"

void Alert_load::create() {
  Question_box::create();
  text =
      "Se procedera a cargar un nivel, se borrarán#todos los elementos colocados hasta "
      "ahora.#¿Deseas continuar?";
  answer<Noti_load_button>("Sí", 0, 2);
  answer<Load_btn_c>("No", 1, 2);
}

void Noti_load_button::press() {
  first<Creator_jugar_editar>()->music_editor.stop();
  editing.press_load = true;
  world.enter(rm_biblioteca);
}

void Load_btn_c::press() {
  snd<"snd_item_select">.play();
  remove(*sheet);
}
