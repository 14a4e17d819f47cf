#include "frontend/online/browser.h"

#include "core/words/global.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/texts.h"
#include "editor/panels/tools.h"
#include "frontend/menus/endings.h"
#include "frontend/online/browser_tools.h"
#include "frontend/online/hub.h"
#include "frontend/online/level_cards.h"
#include "frontend/online/search_form.h"
#include "ui/busy.h"
#include "ui/pointer.h"

namespace {

constexpr int kTurnsPage = 5, kPatience = 600;  // frames
constexpr double kDrift = -0.5;                 // of the backdrop

constexpr double kCardX = 192, kCardTop = 56;
constexpr double kRetryX = 136, kRetryY = 126;

constexpr double kRobotX = 20, kRobotY = 14, kRobotSize = 0.65, kTitleX = 40, kTitleY = 9;
constexpr double kPlateX = 268, kPlateY = 4, kPageX = 308, kPageY = 9;
constexpr double kMessageY = 92, kBusyY = 128;
constexpr int kMessageWidth = 300;

void furnish() {
  world.backgrounds[0].image = spr<"bg_niveles_mundiales">;
  world.backgrounds[0].down = true;
  world.backgrounds[0].hspeed = world.backgrounds[0].vspeed = kDrift;
  make<Pointer>(0, 0);
  make<Nivelesmundiales>(0, 0);
}

Fields fields_of(Nivelesmundiales::Query query, const Fields& searched) {
  switch (query) {
    case Nivelesmundiales::PROMISING:
      return {{"featured", "promising"}};
    case Nivelesmundiales::POPULAR:
      return {{"featured", "notpromising"}, {"sort", "popular"}, {"last", "7d"}};
    case Nivelesmundiales::LIKED:
      return {{"liked", online.my2}};
    case Nivelesmundiales::FOUND:
      return searched;
    default:
      return {};
  }
}

}  // namespace

const Room rm_niveles_mundiales{"rm_niveles_mundiales", kScreenWidth, kScreenHeight, furnish};

void Nivelesmundiales::create() {
  layer = Layer::desk;
  depth = COVERS;
  global.powerup = SMALL;
  global.peltostart = false;
  page = online.pages_nm;
  type_consulta = static_cast<Query>(online.tabvalue);
  snd<"snd_super_experto">.song(*this);
  make<Menu_editor_ext>(0, 0).depth = TOOLS;
  make<Button_back>(0, 0).depth = TOOLS;
  make<Scrollbar>(0, 0);
  furnish_tools();
  alarm[0] = kTurnsPage;
}

// --- Pages -----------------------------------------------------------------------------------

void Nivelesmundiales::open(Query what, int which_page) {
  type_consulta = what;
  page = online.pages_nm = which_page;
  online.map_consult.clear();
  try_again();
}

void Nivelesmundiales::try_again() {
  clear_browser();
  message_.clear();
  active = false;
  loading = type_consulta != FORM;
  request_ = 0;
  alarm[0] = kTurnsPage;
  alarm[1] = 0;
}

void Nivelesmundiales::search(const Fields& fields) {
  searched_ = fields;
  online.tabvalue = LIKED;  // where the results are listed
  open(FOUND, 1);
}

void Nivelesmundiales::clear_browser() {
  clear();
  filters = {};
  first<Scrollbar>()->button_y = 0;
}

void Nivelesmundiales::alarm0() {
  if (type_consulta == FORM) {
    show_search_form(*this);
    pages = 1;
    active = true;
    loading = false;
    return;
  }
  const std::optional<Json> kept = read_body(online.map_consult);
  const std::optional<Listing> listing = kept ? read_listing(*kept) : std::nullopt;
  listing ? show(*listing) : ask_for_page();
}

void Nivelesmundiales::ask_for_page() {
  Fields fields = {{"page", std::to_string(page)}};
  for (const auto& field : fields_of(type_consulta, searched_)) fields.push_back(field);
  request_ = ask_server(*this, "stages/detailed_search", fields);
  alarm[1] = kPatience;
}

void Nivelesmundiales::answered(const Answer& answer) {
  if (answer.request != request_) return;
  const Reply reply = read_reply(answer);
  // After a first page the time-out tells that another one failed.
  if (reply.kind == Reply::LOST && !listed_) fail("Ocurrio un error", "002");
  if (reply.kind == Reply::REFUSED) fail(reply.message, reply.code);
  if (reply.kind != Reply::ANSWERED) return;
  const std::optional<Listing> listing = read_listing(reply.body);
  if (!listing) return fail("Ocurrio un error", "002");
  online.map_consult = answer.text;
  online.id_CR.clear();
  show(*listing);
}

void Nivelesmundiales::show(const Listing& listing) {
  clear_browser();
  alarm[1] = 0;
  message_.clear();
  loading = false;
  active = listed_ = true;
  pages = listing.pages;
  double y = kCardTop, played = 0;
  for (const OnlineLevel& level : listing.result) {
    auto& card = add<Nm_card>(kCardX, y);
    card.level = level;
    if (!level._id.empty() && level._id == online.id_CR) {
      card.level.liked = online.liked_CR;
      card.level.completed = online.complete_CR;
      card.comes_first = true;
      played = y - kCardTop;
    }
    card.depth = LIST;
    y += Scrollbar::kRow;
  }
  first<Scrollbar>()->scroll_to(played);
}

void Nivelesmundiales::fail(const std::string& message, const std::string& code) {
  clear_browser();
  alarm[1] = 0;
  loading = false;
  message_ = with_code(message, code);
  add<Nm_button_retry>(kRetryX, kRetryY).depth = TOOLS;
}

void Nivelesmundiales::alarm1() {
  fail("Tiempo de conexion agotado", "002");
  active = true;
}

// --- The picture -----------------------------------------------------------------------------

void Nivelesmundiales::paint(Canvas& canvas) {
  canvas.sprite(spr<"spr_nm_cover">, 0, 0, 0);
  draw_robot(canvas, kRobotX, kRobotY, 0, kRobotSize);
  canvas.text(global.font_ui, kTitleX, kTitleY, "Explorar Niveles");
  canvas.sprite(spr<"spr_nm_plate">, 0, kPlateX, kPlateY);
  canvas.text(global.font_ui, kPageX, kPageY, std::to_string(page), Button_parent::kInkRed, 1,
              Align::centre);
  if (exists<Nm_search_btn>() && !exists<Nm_card_expand>())
    canvas.sprite(spr<"spr_nm_form">, 0, 0, 0);
  if (loading) {
    canvas.text(global.font_ui, World::kViewWidth / 2.0, kMessageY, "Cargando...", kWhite, 1,
                Align::centre);
    draw_busy(canvas, World::kViewWidth / 2.0, kBusyY);
  }
  if (!message_.empty())
    canvas.text(global.font_ui, World::kViewWidth / 2.0, kMessageY,
                in_lines(message_, kMessageWidth), kWhite, 1, Align::centre);
}
