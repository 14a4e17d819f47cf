#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/level/levelmanager.h"
#include "core/words/helpers.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "editor/icon_names.h"
#include "editor/placeable.h"
#include "editor/placeholders/turning.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hazards/firebar.h"
#include "hazards/soplete.h"

// Gas rings, and the red-hot fork that turns.

namespace {

constexpr double kMiddle = kCell / 2.0, kButton = 4;  // px
constexpr double kSmall = 0.6;  // of the button: what lies below it is to be seen

// --- Gas rings -------------------------------------------------------------------------------

// `sprout` tells the kind: 1 burns while the others are dark.
class Gas_ring : public Parent_resource {
 public:
  void create() override {
    sprout = editing.soplete;
    Parent_resource::create();
  }
  Properties properties() const override {
    return {.icons = {icon::SOPLETE, icon::SOPLETE_INVERTED}, .chosen = sprout != 0};
  }
  void switch_variant() override {
    make_puff(x, y, spr<"spr_effect_transform">);
    editing.soplete = sprout = sprout == 0;
  }

 protected:
  void press() override {
    if (!is_on_button(*this, kMiddle, kButton)) return grab();
    snd<"snd_change_arrow">.play();
    direct_t = (direct_t + 1) % 4;
  }
  void draw_body(Canvas& canvas) const override {
    put(canvas, sprite, frame, kMiddle, kMiddle, {.angle = -90.0 * direct_t});
    if (!drag.held())  // its arrow points where the flame will
      put(canvas, spr<"spr_button_change_32x32">, 0, kMiddle, kMiddle,
          {.xscale = kSmall, .yscale = kSmall, .angle = 90.0 - 90 * direct_t});
  }
};
void dress_ring(Parent_resource& placed) {
  constexpr int kStyles = 4;
  placed.sprite = spr<"spr_soplete_res">;
  placed.frame = global.apariencia + (placed.sprout != 0 ? kStyles : 0);
}
Instance* build_ring(const Parent_resource& placed) {
  return placed.sprout == 0 ? becomes<Soplete>(kMiddle, kMiddle)(placed)
                            : becomes<Soplete_invert>(kMiddle, kMiddle)(placed);
}
const Placeable<Soplete_res, Gas_ring> soplete_res{{.dress = dress_ring, .play = build_ring}};

// --- The fork ----------------------------------------------------------------------------

// Its last piece is a handle: it turns the bar and makes it longer and shorter.
class Bar : public Parent_resource {
 public:
  void begin_step() override;
  void end_step() override;

  const char* list() const override { return "PLATAFORMAS"; }
  void record(Record& file) override;

  int size_x = Firebar::kShortest;  // pieces
  double color = 0;                 // where it points, in degrees

 protected:
  void press() override;
  void draw_body(Canvas& canvas) const override;

 private:
  static constexpr int kStep = 2;

  Link end() const { return piece_place(color, size_x - 1); }
  bool is_end_pressed() const;

  bool move_bar_ = false;
  long turned_at_ = -kDoubleClick;
};

// Others who read levels look for all keys of a thing with a size.
void Bar::record(Record& file) {
  file("sprite", sprite);
  file.angle("color", color);
  file.note("depth", depth);
  file("width", size_x, Firebar::kShortest, Firebar::kLongest);
  size_x -= size_x % kStep;
  file.note("height", Firebar::kShortest);
  file("direct_t", direct_t, 0, 1);
  file.note("wings", 0);
}

void Bar::press() {
  if (!is_on_button(*this, kMiddle, kButton)) return grab();
  if (world.clock() - turned_at_ < kDoubleClick) return;  // it would turn back
  turned_at_ = world.clock();
  snd<"snd_change_arrow">.play();
  direct_t = direct_t == 0;
}

bool Bar::is_end_pressed() const {
  const Cursor* cursor = pointer();
  if (!mouse.pressed(Mouse::left) || !is_level_at_hand() || cursor == nullptr || !insideview())
    return false;
  return editing.cursor == PLACES && !level()->editor_sonidos &&
         cursor->dont_move != Cursor::DESK && !cursor->move_tuberia &&
         std::abs(mouse.x - x - kMiddle - end().dx) <= kMiddle &&
         std::abs(mouse.y - y - kMiddle - end().dy) <= kMiddle;
}

// Before anything else takes the press for itself: the ball may lie over other things.
void Bar::begin_step() {
  Parent_resource::begin_step();
  if (gone() || !is_end_pressed()) return;
  move_bar_ = true;
  pointer()->move_tuberia = true;
}

void Bar::end_step() {
  Parent_resource::end_step();
  if (!move_bar_) return;
  if (!mouse.held(Mouse::left)) {
    move_bar_ = false;
    snd<"snd_colocar_objectos">.play();
    return;
  }
  const double dx = mouse.x - x - kMiddle, dy = mouse.y - y - kMiddle;
  const double away = std::hypot(dx, dy) - Firebar::kLink * (size_x - 1);
  const int before = size_x;
  if (more(away, kCell)) size_x = std::min(size_x + kStep, Firebar::kLongest);
  if (less(away, -kCell)) size_x = std::max(size_x - kStep, Firebar::kShortest);
  if (size_x != before) snd<"snd_rieles">.restart();
  if (dx == 0 && dy == 0) return;
  const double angle = std::atan2(-dy, dx) * 180 / std::numbers::pi;
  color = angle < 0 ? angle + 360 : angle;
}

void Bar::draw_body(Canvas& canvas) const {
  for (int i = 0; i < size_x; ++i) {
    const auto [dx, dy] = piece_place(color, i);
    put(canvas, spr<"spr_firebar">, piece_frame(i, size_x), kMiddle + dx, kMiddle + dy,
        {.angle = color});
  }
  put(canvas, sprite, frame);
  if (drag.held()) return;
  const Look small{.xscale = kSmall, .yscale = kSmall};
  put(canvas, spr<"spr_button_change_firebar">, direct_t, kMiddle, kMiddle, small);
  put(canvas, spr<"spr_firebar_move">, move_bar_, kMiddle + end().dx, kMiddle + end().dy, small);
}

const Placeable<Firebar_res, Bar> firebar_res{
    {.dress = style_sheet<"spr_firebar_base">,
     .play = [](const Parent_resource& placed) -> Instance* {
       const auto& bar = static_cast<const Bar&>(placed);
       auto& live = make<Firebar>(bar.x + kMiddle, bar.y + kMiddle);
       live.pieces = bar.size_x;
       live.heading = bar.color;
       live.direct_t = bar.direct_t != 0;
       return &live;
     }}};

}  // namespace
