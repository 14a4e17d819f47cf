#include "frontend/menus/home_menu.h"

#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "editor/panels/load_window.h"
#include "frontend/online/name_windows.h"
#include "frontend/transitions.h"

namespace {

constexpr double kCloseX = 360, kCloseY = 11;
constexpr double kHomeX = 212, kHomeTop = 34, kHomeStep = 35;
constexpr double kDoveX = 212, kDoveY = 176, kRowY = 187;
constexpr struct {
  Settings_button::Does does;
  double x;
} kRow[] = {{Settings_button::SETTINGS, 273},
            {Settings_button::LOG_OUT, 297},
            {Settings_button::EXIT, 355}};

constexpr int kOnTheWay = 15;  // frames

bool is_here(Button_home::Leads where) {
  switch (where) {
    case Button_home::EDITOR:
      return world.in(rm_editor);
    case Button_home::CHALLENGE:
      return world.in(rm_desafio_super_pelto);
    case Button_home::ONLINE:
      return world.in(rm_mundo_niveles) || world.in(rm_niveles_mundiales);
    case Button_home::LIBRARY:
      return world.in(rm_biblioteca);
  }
  return false;
}

}  // namespace

// --- The menu --------------------------------------------------------------------------------

void Edit_menu::create() {
  depth = kWindowDepth;
  add<Button_close_menu>(kCloseX, kCloseY);
  for (int i = Button_home::EDITOR; i <= Button_home::LIBRARY; ++i)
    add<Button_home>(kHomeX, kHomeTop + kHomeStep * i).show(static_cast<Button_home::Leads>(i));
  add<Button_paloma>(kDoveX, kDoveY);
  for (const auto& [does, x] : kRow) add<Settings_button>(x, kRowY).show(does);
}

void Edit_menu::paint(Canvas& canvas) {
  canvas.stretched(spr<"spr_expand_bg">, 1, 0, 0, World::kViewWidth, World::kViewHeight);
  canvas.sprite(spr<"spr_edit_menu">, 0, 0, 0);
}

void Button_paloma::create() {
  sprite = spr<"spr_paloma">;
  wakes = true;
}

void Button_close_menu::create() { be_cross(); }

void Button_close_menu::press() {
  snd<"snd_cerrar_menu">.play();
  if (auto* menu = first<Edit_menu>()) remove(*menu);
}

// --- The big buttons -------------------------------------------------------------------------

void Button_home::create() {
  depth = kDeskDepth;
  sprite = spr<"spr_button_home">;
}

void Button_home::show(Leads where) {
  leads_ = where;
  frame = where;
  pressed_ = is_here(where);
  disabled = pressed_ || where == CHALLENGE;
  comes_first = where == LIBRARY;  // it has something for everybody
}

void Button_home::press() {
  if (leads_ == ONLINE && !knows_server()) return;
  if (leads_ != ONLINE || online.logged_in()) return leave_desk([this] { go(); });
  snd<"snd_niveles_mundiales">.play();
  make_kind<Iname_control2>(0, 0);
}

void Button_home::go() {
  stop_all_sounds();
  global.lives = 0;
  online.map_consult.clear();
  (leads_ == ONLINE ? snd<"snd_niveles_mundiales"> : snd<"snd_modo_historia">).play();
  pressed_ = true;
  make<Hush>(0, 0).alarm[Hush::ENDS] = kOnTheWay + 1;  // nothing else listens any more
  alarm[0] = kOnTheWay;
}

void Button_home::alarm0() {
  const Room* kRooms[] = {&rm_editor, &rm_desafio_super_pelto, &rm_mundo_niveles, &rm_biblioteca};
  sidefade(*kRooms[leads_]);
}

void Button_home::paint_face(Canvas& canvas) {
  canvas.sprite(pressed_ ? spr<"spr_button_home_pressed"> : spr<"spr_button_home">, frame,
                shown_x(), shown_y(), pressed_ ? Look() : look());
}

// --- The small ones --------------------------------------------------------------------------

void Settings_button::create() {
  depth = kWindowDepth;
  sprite = spr<"spr_settings_button">;
  show(SETTINGS);
}

void Settings_button::show(Does what) {
  does_ = what;
  frame = what;
}

void Settings_button::press() {
  if (does_ == SETTINGS) {
    snd<"snd_niveles_mundiales">.restart();
    const Box view = world.view();
    make_kind<Settings_panel>(view.left, view.top);
    remove_all<Edit_menu>();
  } else if (does_ == EXIT) {
    snd<"snd_inventory">.play();
    leave_desk([] {
      init_globals();
      world.enter(rm_title);
    });
  } else if (online.logged_in()) {
    snd<"snd_inventory">.play();
    leave_desk([] {
      online.my2.clear();
      online.my5.clear();
      online.my3 = online.my4 = online.my6 = -1;
      world.enter(rm_title);
    });
  } else {
    snd<"snd_aceptar">.play();
    make_kind<Iname_control>(0, 0);  // a guest only takes another name
  }
}
