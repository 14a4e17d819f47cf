#include "frontend/online/hearts.h"

#include <algorithm>

#include "core/words/global.h"
#include "core/words/online.h"
#include "frontend/online/reply.h"
#include "ui/busy.h"
#include "ui/button_parent.h"

namespace {

constexpr int kPatience = 600;  // frames
constexpr int kPause = 10;      // seconds
constexpr double kPressed = 0.8, kGrows = 0.05;
constexpr double kApart = 30;  // from the middle between the two
constexpr double kIconUp = 6, kLabelDown = 2;

constexpr int kPlain = 0, kChosen = 1, kGrey = 3;  // frames; the chosen one differs by heart
constexpr Colour kDarkGrey = rgb(0x3c3a46), kGreyBlue = rgb(0x6a7288);

}  // namespace

void add_hearts(Sheet& sheet, double x, double y) {
  if (!online.is_played()) return;
  sheet.add<Nm_dislike_heart>(x + kApart, y);
  sheet.add<Nm_like_heart>(x - kApart, y);
}

bool hearts_wait() {
  const auto hearts = world.all(kind<Nm_like_heart>);
  return std::ranges::any_of(hearts,
                             [](Instance* heart) { return as<Nm_like_heart>(heart)->loading; });
}

void Nm_like_heart::create() { sprite = spr<"spr_nm_heart">; }

// One's own level can't be liked, and an opinion stands.
bool Nm_like_heart::listens() const {
  const auto hearts = world.all(::kind<Nm_like_heart>);
  return online.level_like > DISLIKE && online.author != online.my1 &&
         std::ranges::all_of(hearts,
                             [](Instance* heart) { return as<Nm_like_heart>(heart)->is_idle(); }) &&
         Control::listens();
}

void Nm_like_heart::step() {
  Control::step();
  scale_ = std::min(scale_ + kGrows, 1.0);
}

void Nm_like_heart::press() {
  (type() == LIKE ? snd<"snd_like"> : snd<"snd_dislike">).play();
  scale_ = kPressed;
  loading = true;
  request_ =
      ask_about_stage(*this, online.level_id, type() == LIKE ? "stats/likes" : "stats/dislikes");
  alarm[0] = kPatience;
}

void Nm_like_heart::alarm0() { loading = false; }

void Nm_like_heart::answered(const Answer& answer) {
  if (answer.request != request_) return;
  const Reply reply = read_reply(answer);
  if (reply.kind == Reply::UNREADABLE) return;
  loading = false;
  alarm[0] = 0;
  if (reply.kind == Reply::ANSWERED && reply.body.contains("success"))
    online.level_like = online.liked_CR = type();
  else
    pause_.start(kPause);
}

void Nm_like_heart::paint_face(Canvas& canvas) {
  const bool chosen = online.level_like == type() && online.author != online.my1;
  const bool grey = !chosen && (online.level_like <= DISLIKE || online.author == online.my1);
  const double x = shown_x(), y = shown_y();
  canvas.sprite(sprite,
                chosen ? kChosen + type()
                : grey ? kGrey
                       : kPlain,
                x, y, {.xscale = scale_, .yscale = scale_, .colour = look().colour});
  if (loading) return draw_busy(canvas, x, y);
  const Colour ink = chosen ? kWhite : grey ? kGreyBlue : kDarkGrey;
  if (pause_.runs())
    return canvas.text(global.font_ui, x, y - kIconUp, pause_.text(), ink, 1, Align::centre);
  canvas.sprite(type() == LIKE ? spr<"spr_nm_like"> : spr<"spr_nm_dislike">, chosen ? 1 : grey * 2,
                x, y - kIconUp);
  canvas.text(global.font_ui, x, y + kLabelDown, type() == LIKE ? "¡Genial!" : "¡Así No!", ink, 1,
              Align::centre);
}
