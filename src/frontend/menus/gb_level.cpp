#include "frontend/menus/gb_level.h"

#include "core/words/editing.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "core/words/tags.h"
#include "core/words/texts.h"
#include "engine/outside/files.h"
#include "frontend/menus/biblioteca.h"
#include "frontend/menus/publish.h"
#include "levelfiles/reader.h"

namespace {

constexpr double kLeft = 32, kTop = 26;

constexpr double kNameLeft = 44, kNameTop = 34;
constexpr int kWidestName = 270, kLongestName = 52, kNameRoom = 282;
constexpr double kViewLeft = 44, kViewTop = 50, kSunLeft = 137, kSunTop = 86;
constexpr double kStyleLeft = 44, kStyleTop = 106, kConditionLeft = 98, kConditionTop = 109;
constexpr double kTextLeft = 168, kUserTop = 52, kTagTop = 70, kTagStep = 14;
constexpr double kDateLeft = 168, kTimeLeft = 256, kDateTop = 112;
constexpr double kStampLeft = 298, kStampTop = 56;
constexpr Colour kPale = rgb(0xcfc6ec);

constexpr double kDeedsTop = 134, kPlayLeft = 44, kEditLeft = 132, kPublishLeft = 220,
                 kBinLeft = 308, kCloseLeft = 328, kCloseTop = 30;
constexpr int kGoesDown = 6, kArmed = 120;
constexpr double kIconLeft = 5, kIconTop = 5, kLabelMiddle = 52, kLabelTop = 8;

void forget_condition() {
  global.condiciones = false;
  global.condiciones_type = global.condiciones_object = global.condiciones_count = 0;
}

}  // namespace

void Gb_level::create() {
  depth = kWindowDepth;
  sprite = spr<"spr_gb_level">;
  place_at(kLeft, kTop);
  if (level_exists(global.levelbiblioteca)) {
    if (!read()) {
      toast(kToastError, "No se puede leer el nivel");
      global.levelbiblioteca.clear();
      global.apariencia = PELK;
      forget_condition();
      return remove(*this);
    }
    add<Bt_pub>(kPublishLeft, kDeedsTop);
  }
  add<Bt_gb_play>(kPlayLeft, kDeedsTop);
  add<Bt_gb_edit>(kEditLeft, kDeedsTop);
  add<Bt_gb_delete>(kBinLeft, kDeedsTop);
  add<Bt_gb_close>(kCloseLeft, kCloseTop);
}

bool Gb_level::read() {
  const std::optional<Json> file = LoadJSONFromFile(level_path(global.levelbiblioteca));
  if (!file) return false;
  look = read_look(*file);
  global.apariencia = look->apariencia;
  global.condiciones = look->condiciones;
  global.condiciones_count = look->condiciones_count;
  global.etiqueta1_temp = look->tags[0];
  global.etiqueta2_temp = look->tags[1];
  online.tag1_pub = tag_text(look->tags[0]);
  online.tag2_pub = tag_text(look->tags[1]);
  return true;
}

bool Gb_level::is_own() const { return look && is_player(look->user); }

void Gb_level::paint(Canvas& canvas) {
  const Font& font = global.font_ui;
  canvas.stretched(spr<"spr_expand_bg">, 0, 0, 0, World::kViewWidth, World::kViewHeight);
  Sheet::paint(canvas);
  canvas.text(font, kNameLeft, kNameTop,
              fitted(add3points(global.levelbiblioteca, kWidestName, kLongestName), kNameRoom));
  if (!look) return;
  const Sprite view = styled<"cards_entorno">[look->apariencia];
  canvas.sprite(view, look->entorno.number(), kViewLeft, kViewTop,
                {.colour = look->modo_noche ? kMoonlight : kWhite});
  canvas.sprite(spr<"spr_night_change">, look->modo_noche, kSunLeft, kSunTop);
  canvas.sprite(spr<"spr_cartels_bg">, 0, kStyleLeft, kStyleTop);
  canvas.sprite(spr<"spr_logo_game">, look->apariencia, kStyleLeft, kStyleTop);
  if (look->condiciones)
    canvas.sprite(spr<"spr_cond_hud">, look->condiciones_count, kConditionLeft, kConditionTop);
  else
    canvas.text(font, kConditionLeft, kConditionTop, "---");
  if (!look->user.empty()) canvas.text(font, kTextLeft, kUserTop, "de " + look->user, kPale);
  for (int i = 0; i < 2; ++i)
    canvas.text(font, kTextLeft, kTagTop + kTagStep * i,
                tag_text(look->tags[static_cast<std::size_t>(i)]));
  const int stamp = look->tags[0] >= 0 ? look->tags[0] : look->tags[1];
  if (stamp >= 0) canvas.sprite(spr<"spr_stamps">, stamp, kStampLeft, kStampTop);
  canvas.text(global.numbers_datetime, kDateLeft, kDateTop, look->date);
  canvas.text(global.numbers_datetime, kTimeLeft, kDateTop, look->time);
}

// --- What one can do -------------------------------------------------------------------------

void Gb_deed::create() { sprite = spr<"spr_gb_btn">; }

bool Gb_deed::listens() const {
  return !pressed_ && !global.levelbiblioteca.empty() && Button_parent::listens();
}

void Gb_deed::go_down(Sound sound) {
  snd<"snd_biblioteca">.stop();
  sound.play();
  pressed_ = true;
  frame = 1;
  alarm[0] = kGoesDown;
}

void Gb_deed::paint_face(Canvas& canvas) {
  Control::paint_face(canvas);
  canvas.sprite(spr<"spr_gb_btn_icons">, icon, shown_x() + kIconLeft, shown_y() + kIconTop, look());
  canvas.text(global.font_ui, shown_x() + kLabelMiddle, shown_y() + kLabelTop, text,
              disabled ? kInkGrey : c_button, 1, Align::centre);
}

void Bt_gb_play::create() {
  Gb_deed::create();
  text = "Jugar";
  icon = 0;
  by_enter = ELSE;
}

void Bt_gb_play::alarm0() {
  global.level_g = true;
  world.enter(rm_biblioteca_play);
}

void Bt_gb_edit::create() {
  Gb_deed::create();
  text = "Editar";
  icon = 1;
  const auto& look = first<Gb_level>()->look;
  disabled = !look || !may_change(look->user);
}

void Bt_gb_edit::alarm0() {
  global.last_level = global.levelbiblioteca;
  editing.level_chosen = true;
  world.enter(rm_editor);
}

void Bt_gb_delete::create() {
  sprite = spr<"spr_gb_delete">;
  deletes = true;
}

void Bt_gb_delete::press() {
  snd<"snd_delete_level">.play();
  if (frame == 0) {
    frame = 1;
    alarm[0] = kArmed;
    return;
  }
  if (!remove_file(level_path(global.levelbiblioteca)))
    return toast(kToastError, "No se puede borrar el nivel");
  global.levelbiblioteca = first<Biblioteca>()->neighbour(global.levelbiblioteca);
  world.restart_room();
}

void Bt_gb_close::create() { be_cross(); }

void Bt_gb_close::press() {
  snd<"snd_item_deselect">.play();
  forget_condition();
  remove(*sheet);
}
