#include "editor/panels/save_window.h"

#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/tags.h"
#include "editor/panels/etiquetas.h"
#include "editor/panels/saving.h"
#include "engine/outside/input.h"
#include "levelfiles/level_file.h"

namespace {

constexpr double kLeft = 20;
constexpr double kNameTop = 44, kTagsTop = 86, kTagStep = 19, kTagColumn = 116;
constexpr int kTagColumns = 3;
constexpr double kAcceptTop = 187, kCloseLeft = 356, kCloseTop = 8;
constexpr double kHeadingUp = 14;

void refuse_name(const char* why) {
  snd<"snd_wrong">.play();
  toast(kToastError, why);
}

}  // namespace

void Window_alert::create() {
  depth = kWindowDepth;
  sprite = spr<"spr_window_alert">;
  add<Input>(kLeft, kNameTop).focus(true);
  for (int i = 0; i < static_cast<int>(kTags.size()); ++i)
    add<Etiquetas>(kLeft + kTagColumn * (i % kTagColumns), kTagsTop + kTagStep * (i / kTagColumns))
        .idd = i;
  add<Button_notification_aceptar>(kLeft, kAcceptTop);  // messages stand at the right
  add<Button_notification_cancelar>(kCloseLeft, kCloseTop);
}

void Window_alert::removed() {
  Sheet::removed();
  global.etiqueta1 = global.etiqueta2 = -1;
}

void Window_alert::paint(Canvas& canvas) {
  canvas.stretched(spr<"spr_expand_bg">, 1, 0, 0, World::kViewWidth, World::kViewHeight);
  Sheet::paint(canvas);
  canvas.text(global.font_ui, kLeft + 2, kNameTop - kHeadingUp, "Nombre");
  canvas.text(global.font_ui, kLeft + 2, kTagsTop - kHeadingUp, "Una o dos etiquetas");
}

void Input::create() {
  sprite = spr<"spr_input">;
  keys.typed.clear();
}

int Input::widest() const { return kWidestLevelName; }

std::string Input::cleaned(const std::string& typed) const {
  std::string name = Text_field::cleaned(typed);
  while (name.size() > kLongestLevelName) remove_last_letter(name);
  return name;
}

void Button_notification_aceptar::create() {
  sprite = spr<"spr_bt_ok">;
  by_enter = ELSE;
}

bool Button_notification_aceptar::listens() const {
  return !exists<Load_image>() && Button_parent::listens();
}

void Button_notification_aceptar::press() {
  const std::string& name = first<Input>()->new_texto;
  const std::string file = name + kLevelEnding;
  if (name.empty()) return refuse_name("Ingrese el nombre del nivel");
  if (global.etiqueta1 < 0 && global.etiqueta2 < 0) return refuse_name("Elige una o dos etiquetas");
  if (name.find_first_of("/\\") != name.npos)
    return refuse_name("El nombre no puede llevar / ni \\");
  if (!is_level_name(name)) return refuse_name("Ese nombre no se puede usar");
  snd<"snd_aceptar">.play();
  if (level_exists(file)) return toast(kToastError, "El nivel ya existe");
  auto& saving = make<Load_image>(0, 0);
  saving.file = file;
  saving.tag1 = global.etiqueta1;
  saving.tag2 = global.etiqueta2;
  saving.ended = [](bool written) {
    if (!written) return;
    toast(kToastDone, "Nivel Guardado Corectamente");
    remove_all<Window_alert>();
  };
}

void Button_notification_cancelar::create() { be_cross(); }

bool Button_notification_cancelar::listens() const {
  return !exists<Toast>() && !exists<Load_image>() && Control::listens();
}

void Button_notification_cancelar::press() {
  snd<"snd_item_select">.play();
  remove(*sheet);
}
