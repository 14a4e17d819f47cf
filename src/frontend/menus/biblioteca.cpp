#include "frontend/menus/biblioteca.h"

#include <algorithm>

#include "core/words/editing.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "core/words/texts.h"
#include "editor/panels/tools.h"
#include "engine/outside/files.h"
#include "frontend/menus/endings.h"
#include "frontend/menus/gb_level.h"
#include "levelfiles/level_file.h"
#include "levelfiles/unsaved.h"
#include "ui/pointer.h"

namespace {

constexpr double kLeft = 38, kTop = 55, kColumn = 104, kRow = 52;
constexpr int kColumns = 3, kRowsInSight = 3;
constexpr double kWindowTop = 46, kWindowBottom = 208;  // between the two covers
constexpr double kNameTop = 28;
constexpr int kWidestName = 80, kLongestName = 18, kNameRoom = 88;
constexpr double kViewLeft = 3, kViewTop = 4, kSignLeft = 43, kSignTop = 13;

constexpr double kBarLeft = 350, kBarTop = 49, kReloadLeft = 8, kReloadTop = 56;

constexpr double kCounterMiddle = 325, kCounterTop = 15;
constexpr double kTaskLeft = 204, kTaskTop = 12;
constexpr double kPace = 0.3;
constexpr int kBackToDesk = 60;

// The covers lie over the cards, and what stands on them over both.
enum Depth { CARDS = kDeskDepth, COVERS = kDeskDepth - 10, TOOLS = kDeskDepth - 20 };

void furnish() {
  world.backgrounds[0].image = spr<"bg_biblioteca">;
  make<Pointer>(0, 0);
  make<Biblioteca>(0, 0);
}

}  // namespace

const Room rm_biblioteca{"rm_biblioteca", kScreenWidth, kScreenHeight, furnish};

void Biblioteca::create() {
  depth = COVERS;
  global.powerup = SMALL;
  global.peltostart = false;
  make<Menu_editor_ext>(0, 0).depth = TOOLS;
  make<Scrollbar2>(0, 0).depth = TOOLS;
  make<Btn_reload>(0, 0);
  auto& back = make<Button_back>(0, 0);
  back.depth = TOOLS;
  if (editing.press_load) back.by_enter = Control::ELSE;  // to the work that lies on the desk
  snd<"snd_biblioteca">.song(*this);
  my_list = list_files(global.directorio, kLevelEnding);
  lay_out_cards();
  show_present();
  alarm[0] = kBackToDesk;
}

void Biblioteca::lay_out_cards() {
  const int cards = static_cast<int>(my_list.size());
  for (int i = 0; i < cards; ++i) {
    auto& card = make<Gb_button>(0, 0);
    card.texto = my_list[static_cast<std::size_t>(i)];
    card.place_at(kLeft + kColumn * (i % kColumns), kTop + kRow * (i / kColumns));
  }
  cont_scroll = 1 + cards / kColumns;
}

int Biblioteca::rows() const {
  return (static_cast<int>(my_list.size()) + kColumns - 1) / kColumns;
}

// Farther than it takes to see them all: the last row can leave the lower cover for the middle, and
// a full one for the top.
double Biblioteca::travel() const { return std::max(0, cont_scroll - 2) * kRow; }

std::string Biblioteca::neighbour(const std::string& level) const {
  const auto found = std::ranges::find(my_list, level);
  if (found == my_list.end() || my_list.size() < 2) return "";
  return found + 1 != my_list.end() ? *(found + 1) : *(found - 1);
}

// In the middle row of those in sight, unless the list ends there.
void Biblioteca::show_present() {
  if (!level_exists(global.levelbiblioteca)) global.levelbiblioteca = global.last_level;
  const auto found = std::ranges::find(my_list, global.levelbiblioteca);
  if (found == my_list.end()) return;
  const int place = static_cast<int>(found - my_list.begin());
  first<Scrollbar2>()->scroll_to(
      std::clamp(place / kColumns - 1, 0, std::max(0, rows() - kRowsInSight)) * kRow);
  auto* card = as<Gb_button>(world.all(::kind<Gb_button>).at(static_cast<std::size_t>(place)));
  card->comes_first = !editing.press_load;
}

void Biblioteca::step() {
  for (Instance* one : world.around(world.view())) {
    auto* card = dynamic_cast<Gb_button*>(one);
    if (card == nullptr || card->is_read || !card->is_shown()) continue;
    return card->read();  // a large one takes a while
  }
}

void Biblioteca::alarm0() {
  if (!editing.press_load || !my_list.empty()) return;
  editing.press_load = false;
  world.enter(rm_editor);
}

void Biblioteca::paint(Canvas& canvas) {
  if (open_layer() == Layer::desk) anim_ += kPace;
  canvas.sprite(spr<"spr_gb_cover1">, 0, 0, 0);
  canvas.sprite(spr<"spr_gb_cover2">, 0, 0, kWindowBottom);
  canvas.sprite(spr<"spr_biblioteca_tabs">, editing.press_load, kTaskLeft, kTaskTop);
  canvas.sprite(spr<"spr_biblioteca_head">, anim_, 0, 0);
  canvas.text(global.font_ui, kCounterMiddle, kCounterTop, std::to_string(my_list.size()) + "/90",
              Button_parent::kInkRed, 1, Align::centre);
}

// --- A card ----------------------------------------------------------------------------------

void Gb_button::create() {
  depth = CARDS;
  sprite = spr<"spr_gb_button">;
}

Pinned::Shift Gb_button::shift() const {
  const auto* library = first<Biblioteca>();
  return {0, library != nullptr ? -library->travel() * global.scroll_perc : 0};
}

bool Gb_button::is_shown() const {
  return shown_y() + sprite->height() >= kWindowTop && shown_y() <= kWindowBottom;
}

bool Gb_button::in_sight() const {
  const double middle = shown_y() + sprite->height() / 2.0;
  return middle > kWindowTop && middle < kWindowBottom;
}

bool Gb_button::listens() const {
  return mouse.screen_y > kWindowTop && mouse.screen_y < kWindowBottom && Control::listens();
}

void Gb_button::press() {
  snd<"snd_aceptar">.play();
  if (!editing.press_load) {
    global.levelbiblioteca = texto;
    make<Gb_level>(0, 0);
    return;
  }
  const std::optional<Json> file = LoadJSONFromFile(level_path(texto));
  if (!file) return toast(kToastError, "No se puede leer el nivel");
  if (!may_change(read_look(*file).user)) return toast(kToastError, "No se puede cargar el nivel");
  forget_unsaved();  // he has agreed to lose it, for this one
  global.last_level = texto;
  editing.press_load = false;
  editing.level_chosen = true;
  world.enter(rm_editor);
}

void Gb_button::read() {
  is_read = true;
  if (const std::optional<Json> file = LoadJSONFromFile(level_path(texto)))
    level_ = read_look(*file);
}

void Gb_button::paint(Canvas& canvas) {
  if (!is_shown()) return;
  Control::paint(canvas);
  if (global.levelbiblioteca == texto && in_reach(sheet.get()) && marked_control() == nullptr)
    anim_hover(canvas, *this, shown_x(), shown_y(), 0, 0);  // it is the one that he had
}

// What can't be read has a cloth by its name.
void Gb_button::paint_face(Canvas& canvas) {
  unsigned cloth = 0;
  for (char letter : texto) cloth = cloth * 31 + static_cast<unsigned char>(letter);
  frame = cloth % static_cast<unsigned>(sprite->frames());
  Control::paint_face(canvas);
  if (level_) {
    Look light = look();
    if (level_->modo_noche) light.colour = kMoonlight;
    const Sprite view = styled<"bg_cards">[level_->apariencia];
    canvas.sprite(view, level_->entorno.number(), shown_x() + kViewLeft, shown_y() + kViewTop,
                  light);
    canvas.sprite(spr<"spr_carteles_small">, level_->apariencia, shown_x() + kSignLeft,
                  shown_y() + kSignTop, look());
  }
  canvas.text(global.font_ui, shown_x() + sprite->width() / 2.0, shown_y() + kNameTop,
              fitted(add3points(texto, kWidestName, kLongestName), kNameRoom),
              Button_parent::kInkRed, 1, Align::centre);
}

// --- What stands around them -----------------------------------------------------------------

void Scrollbar2::create() {
  sprite = spr<"spr_scrollbar2">;
  place_at(kBarLeft, kBarTop);
}

double Scrollbar2::travel() const { return first<Biblioteca>()->travel(); }
double Scrollbar2::row() const { return kRow; }

bool Scrollbar2::is_needed() const {
  const auto* library = first<Biblioteca>();
  return library != nullptr && library->rows() >= kRowsInSight;
}

void Btn_reload::create() {
  depth = TOOLS;
  sprite = spr<"spr_btn_reload">;
  disabled = editing.press_load;
  wakes = true;
  place_at(kReloadLeft, kReloadTop);
}

void Btn_reload::press() {
  snd<"snd_aceptar">.play();
  world.restart_room();
}
