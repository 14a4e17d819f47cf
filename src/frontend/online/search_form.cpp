#include "frontend/online/search_form.h"

#include <algorithm>
#include <array>
#include <iterator>

#include "core/words/global.h"
#include "core/words/online.h"
#include "frontend/online/browser.h"
#include "frontend/online/code_search.h"
#include "frontend/online/server_themes.h"

namespace {

// What one can choose, and the field that tells the server.
struct Choice {
  const char* text;
  const char* field = nullptr;
  const char* value = nullptr;  // none: the player's own number
};
struct Filter {
  KindId kind;
  Filter_arrow& (*add)(Sheet& page, double x, double y);
  const char* caption;
  std::span<const Choice> choices;
  double x, y;  // of its left arrow
};

template <class Name>
Filter_arrow& add_arrow(Sheet& page, double x, double y) {
  return page.add<Row<Name, Filter_arrow>>(x, y);
}

constexpr Choice kAny = {"Cualquiera"};
constexpr Choice kStyles[] = {kAny,
                              {"Orvo", "aparience", "0"},
                              {"Tesk", "aparience", "1"},
                              {"Pelk", "aparience", "2"},
                              {"Kavra", "aparience", "3"}};
constexpr auto kThemes = [] {
  std::array<Choice, 1 + kServerThemes.size()> all = {kAny};
  std::ranges::transform(kServerThemes, all.begin() + 1, [](const ServerTheme& one) {
    return Choice{one.caption, "entorno", one.number};
  });
  return all;
}();
constexpr Choice kDifficulties[] = {kAny,
                                    {"Facil", "dificultad", "0"},
                                    {"Normal", "dificultad", "1"},
                                    {"Dificil", "dificultad", "2"},
                                    {"Experto", "dificultad", "3"}};
constexpr Choice kAges[] = {kAny,
                            {"Hoy", "last", "1d"},
                            {"Ultimos 2 dias", "last", "2d"},
                            {"Ultimos 3 dias", "last", "3d"},
                            {"Ultimos 4 dias", "last", "4d"},
                            {"Ultimos 5 dias", "last", "5d"},
                            {"Ultimos 6 dias", "last", "6d"},
                            {"Ultima semana", "last", "7d"},
                            {"Ultimo mes", "last", "30d"}};
constexpr Choice kHistory[] = {
    kAny, {"Mis Superados", "historial", "0"}, {"Mis no superados", "historial", "1"}};
constexpr Choice kReactions[] = {kAny, {"Mis gustados", "liked"}, {"Mis no gustados", "disliked"}};
constexpr Choice kOrders[] = {{"Novedades"}, {"Mas antiguos", "sort", "antiguos"}};

// In the order in which the server gets them.
constexpr double kLeft = 45, kRight = 211;
const Filter kFilters[] = {
    {kind<Nm_style_game>, add_arrow<Nm_style_game>, "ESTILO DEL JUEGO", kStyles, kLeft, 108},
    {kind<Nm_course_theme>, add_arrow<Nm_course_theme>, "TEMA DEL CURSO", kThemes, kRight, 108},
    {kind<Nm_dificultad>, add_arrow<Nm_dificultad>, "DIFICULTAD", kDifficulties, kLeft, 139},
    {kind<Nm_tiempo>, add_arrow<Nm_tiempo>, "TIEMPO", kAges, kRight, 139},
    {kind<Nm_historial>, add_arrow<Nm_historial>, "HISTORIAL", kHistory, kLeft, 169},
    {kind<Nm_reaccion>, add_arrow<Nm_reaccion>, "REACCION", kReactions, kRight, 169},
    {kind<Nm_orden>, add_arrow<Nm_orden>, "ORDEN", kOrders, kLeft, 199}};
static_assert(std::size(kFilters) == std::tuple_size_v<decltype(Nivelesmundiales::filters)>);

constexpr double kArrowsApart = 130;
constexpr double kBoxX = 9, kBoxY = -9, kCaptionX = -8, kCaptionY = -22, kChoiceX = 64,
                 kChoiceY = -8;
constexpr double kNameX = 37, kCreatorX = 203, kFieldsY = 68, kFieldCaption = -14;
constexpr double kSearchX = 203, kSearchY = 190, kCodeX = 0, kCodeY = 76;

std::size_t row_of(const Control& arrow) {
  return static_cast<std::size_t>(std::ranges::find(kFilters, arrow.kind(), &Filter::kind) -
                                  kFilters);
}

Fields compose_search() {
  Fields fields;
  each<Nm_input_text>([&fields](Nm_input_text& field) {
    if (!field.new_texto.empty())
      fields.emplace_back(field.type == Nm_input_text::LEVEL ? "title" : "author", field.new_texto);
  });
  for (std::size_t i = 0; i < std::size(kFilters); ++i) {
    const Choice& choice = kFilters[i].choices[browser()->filters[i]];
    if (choice.field != nullptr)
      fields.emplace_back(choice.field, choice.value != nullptr ? choice.value : online.my2);
  }
  return fields;
}

}  // namespace

void show_search_form(Sheet& page) {
  page.add<Nm_input_text>(kNameX, kFieldsY);
  page.add<Nm_input_text>(kCreatorX, kFieldsY).type = Nm_input_text::CREATOR;
  for (const Filter& filter : kFilters)
    for (bool next : {false, true})
      filter.add(page, filter.x + next * kArrowsApart, filter.y).next = next;
  page.add<Nm_search_btn>(kSearchX, kSearchY);
  page.add<Nm_search_id_btn>(kCodeX, kCodeY);
}

// --- Texts -----------------------------------------------------------------------------------

void Nm_input_text::create() { sprite = spr<"spr_nm_input">; }

std::string Nm_input_text::question() const {
  constexpr const char* kQuestions[] = {"NOMBRE DEL NIVEL", "NOMBRE DEL CREADOR", "IDENTIFICADOR"};
  return kQuestions[type];
}

std::string Nm_input_text::cleaned(const std::string& typed) const {
  return type == CODE ? written_code(typed) : Text_field::cleaned(typed);
}

void Nm_input_text::paint_face(Canvas& canvas) {
  canvas.text(global.font_ui, shown_x(), shown_y() + kFieldCaption, question());
  Text_field::paint_face(canvas);
}

// --- Choices ---------------------------------------------------------------------------------

void Filter_arrow::create() {
  sprite = spr<"spr_nm_arrow">;
  counts_each = true;
}

void Filter_arrow::step() {
  const std::size_t row = row_of(*this), chosen = browser()->filters[row];
  disabled = chosen == (next ? kFilters[row].choices.size() - 1 : 0);
  Control::step();
}

void Filter_arrow::press() {
  snd<"snd_select_tile">.play();
  std::size_t& chosen = browser()->filters[row_of(*this)];
  next ? ++chosen : --chosen;
}

void Filter_arrow::paint_face(Canvas& canvas) {
  const double x = shown_x(), y = shown_y();
  Look turned = look();
  turned.angle = next ? 180 : 0;
  if (!next) {
    const std::size_t row = row_of(*this);
    const Filter& filter = kFilters[row];
    canvas.sprite(spr<"spr_sid_inputs2">, 0, x + kBoxX, y + kBoxY);
    canvas.text(global.font_ui, x + kCaptionX, y + kCaptionY, filter.caption);
    canvas.text(global.font_ui, x + kChoiceX, y + kChoiceY,
                filter.choices[browser()->filters[row]].text, kBlack, 1, Align::centre);
  }
  canvas.sprite(sprite, 0, x, y, turned);
}

// --- Off it goes -----------------------------------------------------------------------------

void Nm_search_btn::create() {
  sprite = spr<"spr_bt_parent">;
  text = "BUSCAR";
  by_enter = ELSE;
}

void Nm_search_btn::press() {
  snd<"snd_select_tile">.play();
  browser()->search(compose_search());
}
