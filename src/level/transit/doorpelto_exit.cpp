#include "level/transit/doorpelto_exit.h"

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/roles.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/poses.h"

namespace {

constexpr int kWait = 25;
constexpr double kSmallHand = 15, kBigHand = 12;  // below his top
constexpr double kReach = 11, kHalfItem = 8;
constexpr double kOnMount = 17, kOnDinosaur = 8;
constexpr double kGiant = 15, kGiantInGreenShoe = 17;
constexpr int kKavraFrame = 5;  // in which its first poses have settled

}  // namespace

void Doorpelto_exit::create() {
  sprite = peltoidle();
  frame_speed = 0;
  my_y = y + (global.powerup == SMALL ? kSmallHand : kBigHand);
  yview = y + Pelto::kHeight;
  alarm[0] = kWait;
}

void Doorpelto_exit::alarm0() {
  const Levelmanager* manager = level();
  if (manager != nullptr && manager->editor) return;
  if (Pelto* hero = make_hero(x, y)) {
    hero->helmet = helmet;
    hero->holding = holding;
  }
  remove(*this);
}

void Doorpelto_exit::draw(Canvas& canvas) {
  if (global.drovi == DINOSAUR) {
    draw_riding(canvas, ::kind<Drovi2>, peltoride(), kOnDinosaur);
    return;
  }
  if (global.drovi == SHOE) {
    bool giant = global.powerup == GIANT;
    double up = !giant                                            ? -1
                : exists<Tobbel_ossel>() || exists<Tobbelshoe2>() ? kGiant
                                                                  : kGiantInGreenShoe;
    if (exists<Tobbel_ossel>())
      draw_riding(canvas, ::kind<Tobbel_ossel>, pelto_ossel(), up);
    else
      draw_riding(canvas, ::kind<Tobbelshoe>, pelto_shoe(), up);
    return;
  }
  Sprite pose = holding > 0 ? peltohold() : peltoidle();
  if (pose) sprite = pose;
  if (global.apariencia == KAVRA) frame = kKavraFrame;
  Look look{.xscale = double(direct), .alpha = alpha};
  if (global.powerup == CAPE) canvas.sprite(spr<"spr_cap_stay_start">, 0, x, y + 1, look);
  bool carries = holding == Pelto::CARRYING && myitem;
  if (carries) draw_item(canvas);
  canvas.sprite(sprite, carries ? 0 : frame, x, y + 1, look);
}

void Doorpelto_exit::draw_riding(Canvas& canvas, KindId mount, Sprite pose, double up) {
  Look look{.xscale = double(direct)};
  const auto* worn = dynamic_cast<const Worn*>(world.first(mount));
  if (worn != nullptr && worn->at_door())
    canvas.sprite(worn->at_door(), frame, nearest(x), nearest(y) + kOnMount, look);
  look.alpha = alpha;
  if (pose) canvas.sprite(pose, 0, x, y - up, look);
}

void Doorpelto_exit::draw_item(Canvas& canvas) {
  Look look{.xscale = double(direct)};
  if (global.powerup == COSTUME) {
    canvas.sprite(myitem, 0, x, y + 1, look);
    return;
  }
  // A sheet of four holds the thing once for each style.
  int shown = myitem.frames() == 4 ? global.apariencia : 0;
  double middle = myitem.xorigin() == 0 ? kHalfItem : 0;
  canvas.sprite(myitem, shown, x - middle + kReach * direct, my_y);
}
