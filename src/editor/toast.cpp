#include "editor/toast.h"

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/rooms.h"
#include "editor/icons.h"

namespace {

constexpr int kHeight = 28;
constexpr int kBesideText = 49, kFromTheRight = 16;
constexpr int kTop = 36, kRiseStep = 4;
constexpr int kHalfOut = 18, kLeaveStep = 2;
constexpr int kHoldFrames = 80;
constexpr int kThingWide = 16;                // more, for a thing's icon
constexpr double kThing = 28, kThingUp = -3;  // its place, from the right upper corner
constexpr double kOverMenus = -100000;

}  // namespace

void toast(ToastIcon icon, const std::string& text) {
  remove_all<Toast>();
  Toast& message = make<Toast>(0, 0);
  message.ancho = global.font_ui.width(text) + kBesideText;
  message.xx = global.gw - message.ancho - kFromTheRight;
  message.yy = global.gh;
  message.texto = text;
  message.icon = icon;
}

void Toast::create() {
  depth = kOverMenus;
  sprite = spr<"spr_toast">;
}

void Toast::step() {
  if (playing_level() && !world.in(rm_title)) {
    remove(*this);
    return;
  }
  if (ready == rising) {
    anim += kRiseStep;
    if (anim >= kTop) {
      ready = holding;
      alarm[0] = kHoldFrames;
    }
  } else if (ready == leaving) {
    anim -= kLeaveStep;
    if (anim <= kHalfOut) remove(*this);
  }
}

void Toast::show_thing(KindId placeholder) {
  thing = placeholder;
  ancho += kThingWide;
  xx -= kThingWide;
}

void Toast::alarm0() { ready = leaving; }

void Toast::draw(Canvas& canvas) {
  const Box view = world.view();
  const double left = view.left + xx, top = view.top + yy - anim;
  canvas.stretched(sprite, 0, left, top, ancho, kHeight);
  canvas.sprite(spr<"spr_toast_icons">, icon, left + 5, top + 5);
  canvas.text(global.font_ui, left + 30, top + 6, texto, kBlack);
  if (thing != kNoKind) draw_icon(canvas, icon_of(thing), left + ancho - kThing, top + kThingUp);
}
