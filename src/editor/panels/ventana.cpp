#include "editor/panels/ventana.h"

#include <algorithm>
#include <bit>

#include "editor/icon_names.h"
#include "editor/icons.h"
#include "editor/placeable.h"

namespace {

// In the order of the buttons.
struct Toggle {
  int extra, icon;
  void (Parent_resource::*change)();
};
constexpr Toggle kToggles[] = {
    {WITH_MUSHROOM, icon::MUSHROOM, &Parent_resource::toggle_form_or_build},
    {WITH_WINGS, icon::WINGS, &Parent_resource::toggle_wings},
    {WITH_PARACHUTE, icon::PARACHUTE, &Parent_resource::toggle_parachute},
};
const Toggle& toggle(int extra) { return *std::ranges::find(kToggles, extra, &Toggle::extra); }

constexpr Sprite kFrames[] = {spr<"spr_windows_1">, spr<"spr_windows_2">, spr<"spr_windows_3">,
                              spr<"spr_windows_4">, spr<"spr_windows_5">};

}  // namespace

void Ventana::show(Parent_resource& placed) {
  id_object_ = placed;
  shown_ = placed.properties();
  const std::size_t buttons = shown_.icons.size() + bool(shown_.warp) +
                              static_cast<std::size_t>(std::popcount(unsigned(shown_.buttons)));
  sprite = kFrames[std::clamp<std::size_t>(buttons, 1, std::size(kFrames)) - 1];
  open_over(placed);
}

void Ventana::lay_out() {
  if (!id_object_) return;
  int column = 0;  // from the right
  auto add_variant = [&](int icon, int number) -> Window_button& {
    auto& button = add_button<Window_button>(column++);
    button.id_object = id_object_;
    button.index_object = icon;
    button.transform = number;
    button.chosen = button.comes_first = number == shown_.chosen;
    return button;
  };
  const int variants = static_cast<int>(shown_.icons.size());
  if (shown_.warp)
    add_variant(icon::WARP_PAIR, variants).disabled =
        shown_.warp == Parent_resource::Properties::GREY;
  for (auto kind = std::rbegin(kToggles); kind != std::rend(kToggles); ++kind) {
    if (!(shown_.buttons & kind->extra)) continue;
    auto& button = add_button<Button_wings>(column++);
    button.id_object = id_object_;
    button.extra = kind->extra;
    button.chosen = id_object_->extras() & kind->extra;
  }
  for (int i = variants - 1; i >= 0; --i) add_variant(shown_.icons[static_cast<std::size_t>(i)], i);
}

void Window_button::press() {
  snd<"snd_cambio_objecto">.play();
  if (chosen || !id_object) return;
  id_object->transform = transform;
  id_object->switch_variant();
}

void Window_button::paint_sign(Canvas& canvas, double left, double top) {
  draw_icon(canvas, index_object, left, top, look());
}

void Button_wings::press() {
  if (id_object) ((*id_object).*toggle(extra).change)();
}

void Button_wings::paint_sign(Canvas& canvas, double left, double top) {
  draw_icon(canvas, toggle(extra).icon, left, top, look());
}
