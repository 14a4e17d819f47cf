/*
 * Asks for a guest's name or an account, and stores in `online` who the player is. Fields and
 * buttons find each other through first<>, so a window has to add its whole set together. A
 * guest's name is settled at once by take_name. A login takes many frames: press copies the fields
 * and sets two alarms, alarm1 sends them, and answered goes on to enter or fail, with alarm0 as
 * the time-out. Success leads from the intro's room to the title, and elsewhere closes the window.
 */
#include "frontend/online/name_windows.h"

#include <algorithm>
#include <array>
#include <tuple>
#include <utility>

#include "core/program/persistent.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/texts.h"
#include "engine/outside/input.h"
#include "engine/outside/platform.h"
#include "ui/busy.h"

namespace {

constexpr double kWindowX = 112, kWindowY = 12;
// Counted in the view: the fields start at 126, the button at 234, the cross at 250.
constexpr double kFieldX = kWindowX + 14, kButtonX = kWindowX + 122, kCloseX = kWindowX + 138;
constexpr double kFieldY = kWindowY + 94, kSecondY = kWindowY + 119, kCloseY = kWindowY + 6;
constexpr double kHeadingX = 80, kHeadingY = 22;
constexpr std::size_t kMostStars = 13;

constexpr int kTab = 9;                                            // the key
// kPatience runs from the press, not from the sending, so the server gets 300 - 10 = 290 frames.
constexpr int kSettles = 5, kBeforeSending = 10, kPatience = 300;  // frames
constexpr int kRest = 5;                                           // seconds after a failure

constexpr double kHintY = kFieldY - 18;
constexpr double kMessageY = 164, kMessageEnd = 200;
constexpr int kMessageWidth = 148;
constexpr Colour kWarning = rgb(0xff8d78);

}  // namespace

void Name_window::open() {
  depth = kWindowDepth;
  sprite = spr<"spr_login_window">;
  place_at(kWindowX, kWindowY);
  freeze();
  add<Iname_close>(kCloseX, kCloseY);
}

void Name_window::paint(Canvas& canvas) {
  // Goes first, or it would cover the window.
  canvas.stretched(spr<"spr_expand_bg">, 0, 0, 0, World::kViewWidth, World::kViewHeight);
  Sheet::paint(canvas);
  canvas.text(global.font_ui, x_pos + kHeadingX, y_pos + kHeadingY, heading(), kWhite, 1,
              Align::centre);
}

void Iname_close::create() { be_cross(); }

void Iname_close::press() {
  snd<"snd_back">.play();
  remove(*sheet);
}

bool Name_button::listens() const {
  return Control::listens() && is_filled_in() && !exists<Toast>();
}

static bool says_something(const Text_field* field) {
  // A missing field, an empty one and a single space count as nothing said.
  return field != nullptr && !field->new_texto.empty() && field->new_texto != " ";
}

// --- As a guest ------------------------------------------------------------------------------

void Iname_control::create() {
  open();
  add<Iname>(kFieldX, kFieldY);
  add<Bl2>(kButtonX, kFieldY);
}

void Iname_control::paint(Canvas& canvas) {
  Name_window::paint(canvas);
  if (!says_something(first<Iname>()))
    canvas.text(global.font_ui, World::kViewWidth / 2.0, kHintY, "Escribe aquí tu nombre", kWarning,
                1, Align::centre);
}

void Iname::create() {
  sprite = spr<"spr_login_field">;
  focus(true);
  fill(online.my1);
}

void Bl2::create() { sprite = spr<"spr_login_ok">; }

bool Bl2::is_filled_in() const { return says_something(first<Iname>()); }

// A guest's name. His levels keep the old one, and remain his. False: it can't be kept beyond
// today, and he is called as before.
static bool take_name(const std::string& name) {
  // Kept to be put back if saving fails.
  const std::array before = {online.my1, global.name_user, online.old_names};
  for (const std::string& old : {online.my1, global.name_user}) {
    // Old names stand between # signs: going from Ana to Leo turns "" into "#Ana#", and from Leo
    // to Eva makes it "#Ana#Leo#". An empty name, the unchanged one and those that was_called
    // finds are not added.
    if (old.empty() || old == name || was_called(old)) continue;
    if (online.old_names.empty()) online.old_names = "#";
    online.old_names += old + '#';
  }
  online.my1 = global.name_user = name;
  // Without a former name there is nothing to go back to, so a failed save is let pass. Otherwise
  // the three strings go back together, or old_names would list the name he still bears.
  if (first<Persistent>()->save_settings() || before[0].empty()) return true;
  std::tie(online.my1, global.name_user, online.old_names) =
      std::tie(before[0], before[1], before[2]);
  return false;
}

void Bl2::press() {
  // If the name isn't taken, the window stays open for another try.
  if (!take_name(first<Iname>()->new_texto)) return;
  snd<"snd_aceptar">.play();
  frame = 1;
  disabled = true;
  world.in(rm_intro) ? world.enter(rm_title) : remove(*sheet);
}

// --- With an account -------------------------------------------------------------------------

bool knows_server() {
  if (!online.api_url.empty()) return true;
  snd<"snd_wrong">.restart();
  toast(kToastError, "No hay ningún servidor configurado");
  return false;
}

void Iname_control2::create() {
  open();
  frame = 1;
  add<Lun>(kFieldX, kFieldY);
  add<Lp>(kFieldX, kSecondY);
  add<Bl>(kButtonX, kSecondY);
}

void Iname_control2::paint(Canvas& canvas) {
  Name_window::paint(canvas);
  const auto* button = first<Bl>();
  if (button == nullptr || button->mensaje.empty()) return;
  std::string text = in_lines(button->mensaje, kMessageWidth);
  if (!button->codigo.empty()) text += "#Código: " + button->codigo;
  const auto lines = static_cast<int>(1 + std::ranges::count(text, '#'));
  const double top = std::min(kMessageY, kMessageEnd - lines * global.font_ui.line_height());
  canvas.text(global.font_ui, World::kViewWidth / 2.0, top, text, kWarning, 1, Align::centre);
}

void Lun::create() {
  sprite = spr<"spr_login_field">;
  alarm[0] = kSettles;
}

void Lun::alarm0() {
  // By now the password field, added after this one, exists. What he typed in the meantime is
  // kept, and the focus isn't taken from the password.
  if (new_texto.empty()) fill(online.my1);
  if (!first<Lp>()->write) focus(true);
}

void Lp::create() {
  sprite = spr<"spr_login_field">;
  frame = 1;
}

// Beyond 13 characters the row of stars grows no longer.
std::string Lp::shown() const { return std::string(std::min(new_texto.size(), kMostStars), '*'); }

void Bl::create() { sprite = spr<"spr_login_ok">; }

bool Bl::is_filled_in() const {
  return says_something(first<Lun>()) && says_something(first<Lp>());
}

// Shut from the press until the answer or the time-out, and during the pause after a failure, so
// that one attempt runs at a time.
bool Bl::listens() const { return !busy_ && !pause_.runs() && Name_button::listens(); }

void Bl::step() {
  // Tab leads from the name to the password, and from anywhere else to the name. The cast gives
  // both branches one type.
  if (keys.pressed(kTab))
    (first<Lun>()->write ? static_cast<Text_field&>(*first<Lp>()) : *first<Lun>()).focus(true);
  Name_button::step();
}

// From the name on to the password that is still to come.
void Bl::entered() {
  auto& password = *first<Lp>();
  first<Lun>()->write&& password.new_texto.empty() ? password.focus(true) : mouse_press();
}

void Bl::refuse() {
  Name_button::refuse();
  if (is_filled_in() || busy_ || pause_.runs()) return;  // there he reads why it failed
  mensaje = "Escribe tu nombre y tu contraseña";
  // An old code would be painted under the new message.
  codigo.clear();
}

void Bl::press() {
  mensaje.clear();
  codigo.clear();
  if (!has_internet()) {
    mensaje = "No hay conexion a internet";
    codigo = "002";
    return;
  }
  snd<"snd_aceptar">.play();
  alias_ = first<Lun>()->new_texto;
  password_ = first<Lp>()->new_texto;
  busy_ = true;
  request_ = 0;  // an answer to the last attempt would empty the password before it is sent
  alarm[0] = kPatience;
  alarm[1] = kBeforeSending;
}

void Bl::alarm1() {
  // The exchange leaves password_ empty once the form has it. The number that comes back is how
  // answered knows its own request.
  request_ = http_post(*this, online.api_url + "user/login",
                       form({{"token", online.token},
                             {"alias", alias_},
                             {"password", std::exchange(password_, "")}}));
}

void Bl::alarm0() {
  // request_ stays, so a late answer is still taken unless a new attempt has begun.
  busy_ = false;
  mensaje = "Error al recuperar los datos";
  codigo = "009";
}

void Bl::answered(const Answer& answer) {
  if (answer.request != request_) return;
  const Reply reply = read_reply(answer);
  if (reply.kind == Reply::LOST) fail("Error al iniciar sesión", "002");
  if (reply.kind == Reply::REFUSED) fail(reply.message, reply.code);
  if (reply.kind == Reply::ANSWERED) enter(reply.body);
}

void Bl::fail(const std::string& message, const std::string& code) {
  mensaje = message;
  codigo = code;
  busy_ = false;
  alarm[0] = 0;
  pause_.start(kRest);
  // Besides the pause of 5 seconds, the emptied field keeps the button shut until a password is
  // typed again.
  first<Lp>()->fill("");
  first<Lp>()->focus(true);
}

// An account without a name, a number or a code is none: the time-out tells it.
void Bl::enter(const Json& account) {
  const std::string alias = name_in(account, "alias"), id = text_in(account, "id"),
                    code = text_in(account, "auth_code");
  // busy_ stays on here, so the button is shut until alarm0 reports code 009.
  if (alias.empty() || id.empty() || code.empty()) return;
  auto flag = [&account](const char* key) {
    // A 1 stays 1, and other numbers become 0. The level cards compare my3 and my7 with 1 to offer
    // deleting and starring.
    return static_cast<int>(number_in(account, key) == 1);
  };
  online.my1 = alias;
  online.my2 = id;
  online.my3 = flag("admin");
  online.my4 = flag("booster");
  online.my5 = code;
  online.my6 = flag("dulm");
  online.my7 = flag("mod");
  first<Persistent>()->save_settings();
  // The change of room takes the place of closing the window and of the toast.
  if (world.in(rm_intro)) return world.enter(rm_title);
  remove(*sheet);
  toast(kToastDone, "Sesion iniciada");
}

void Bl::paint_face(Canvas& canvas) {
  // Set anew at each painting, so a frame given elsewhere wouldn't last.
  frame = busy_ || pause_.runs() ? 2 : 0;
  Control::paint_face(canvas);
  const double middle = shown_x() + sprite->width() / 2.0;
  if (pause_.runs())
    canvas.text(global.font_ui, middle, shown_y() + 4, pause_.text(), kWhite, 1, Align::centre);
  else if (busy_)
    draw_busy(canvas, middle, shown_y() + sprite->height() / 2.0);
}
