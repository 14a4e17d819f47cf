#include "core/remains/wings_dead.h"
#include "core/words/frame_names.h"
#include "core/words/helpers.h"
#include "editor/icon_names.h"
#include "editor/placeable.h"
#include "editor/placeholders/resizable.h"
#include "enemies/regular/cactorre.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "level/gadgets/donut.h"
#include "level/gadgets/lava_lift.h"
#include "level/gadgets/plataforma.h"
#include "level/gadgets/vine.h"
#include "level/land/models.h"

// What one stands on and climbs: platforms of any size, buttons and boats.

namespace {

constexpr double kPuffSpeed = 0.3;

// --- In one of three colours -----------------------------------------------------------------

// A platform with a body below its top.
class Plateau : public Resizable {
 public:
  void create() override {
    color = editing.*memory();
    Resizable::create();
    resized();
  }
  Properties properties() const override {
    Properties colours{.chosen = color};
    for (int one = 0; one < kColours; ++one) colours.icons.push_back(first_icon() + one);
    return colours;
  }
  void switch_variant() override {
    make_puff(x - 8, y - 8, spr<"spr_effect_transform">).frame_speed = kPuffSpeed;
    editing.*memory() = color = transform;
  }
  void toggle_form_or_build() override { build_sizable(x, y, type(), sprite, size_x, size_y); }

 protected:
  static constexpr int kColours = 3;
  const Shape& shape() const override {
    static constexpr Shape kShape{
        Shape::AT_CORNER, spr<"spr_move_semisolid">, {3, 3, 21}, {3, 3, 27}, kColours};
    return kShape;
  }
  virtual int EditSession::*memory() const = 0;
  virtual int first_icon() const = 0;
  virtual Modelsizable::Type type() const = 0;
  void resized() override { depth = sizable_depth(y); }
  void dropped() override { resized(); }
};

class Box_platform : public Plateau {
  int EditSession::*memory() const override { return &EditSession::semisolid_platform; }
  int first_icon() const override { return icon::SEMISOLID_PLATFORM; }
  Modelsizable::Type type() const override { return Modelsizable::BOX; }
  void draw_cells(Canvas& canvas) const override {
    tile_box(size_x, size_y,
             [&](int tile, double dx, double dy) { put_tile(canvas, tile, dx, dy); });
  }
};
// Only its top row takes room: other things may lie in its body.
const Placeable<Semisolid_platform1, Box_platform> semisolid_platform1{
    {.dress =
         [](Parent_resource& placed) {
           placed.sprite = semisolid_platform_sprite(static_cast<Resizable&>(placed).color);
         },
     .order = LAND,
     .unlocked = true,
     .spared = PlaceableRow::ALWAYS,
     .clears = false}};

class Mushroom_platform : public Plateau {
  int EditSession::*memory() const override { return &EditSession::mushroom_platform; }
  int first_icon() const override { return icon::MUSHROOM_PLATFORM; }
  Modelsizable::Type type() const override { return Modelsizable::CAP_AND_STALK; }
  Box cells() const override { return {0, 0, size_x - 1.0, size_y - 1.0}; }
  void draw_cells(Canvas& canvas) const override {
    tile_cap_and_stalk(size_x, size_y,
                       [&](int tile, double dx, double dy) { put_tile(canvas, tile, dx, dy); });
  }
};
const Placeable<Mushroom_platform_res, Mushroom_platform> mushroom_platform_res{
    {.dress =
         [](Parent_resource& placed) {
           placed.sprite = mushroom_platform_sprite(static_cast<Resizable&>(placed).color);
         },
     .order = LAND,
     .unlocked = true,
     .spared = PlaceableRow::ALWAYS,
     .clears = false}};

// --- In one row ------------------------------------------------------------------------------

class Span : public Resizable {
 protected:
  const Shape& shape() const override {
    static constexpr Shape kShape{
        Shape::AT_RIGHT_END, spr<"spr_move_puentes">, {4, 3, 21}, {3, 3, 3}};
    return kShape;
  }
  void draw_cells(Canvas& canvas) const override {
    tile_row(size_x, [&](int tile, double dx, double dy) { put_tile(canvas, tile, dx, dy); });
  }
};

class Bridge : public Span {
 public:
  void toggle_form_or_build() override {
    build_sizable(x, y, Modelsizable::ROW, sprite, size_x, 1);
  }

 protected:
  const Shape& shape() const override {
    static constexpr Shape kShape{
        Shape::AT_RIGHT_END, spr<"spr_move_puentes">, {3, 3, 21}, {3, 3, 3}, 1, true};
    return kShape;
  }
};
const Placeable<Puente_res, Bridge> puente_res{
    {.dress = [](Instance& placed) { placed.sprite = bridge_sprite(); },
     .order = LAND,
     .unlocked = true,
     .heavy = true,
     .spares = kind<Grinder_res>}};

const Variants kPlatforms{{kind<Platform_res>, kind<Platform_blue_res>}, &EditSession::platform};

// A click on its middle turns the way in which it sets off.
class Moving_platform : public Span {
 public:
  void toggle_form_or_build() override {
    auto& live = make<Plataforma>(x, y);
    live.set_size(size_x);
    live.direct_t = static_cast<Plataforma::Way>(direct_t & 3);
    live.depth = depth;
  }

 protected:
  void press_body() override {
    const double beside = mouse.x - x - size_x * kCell / 2.0;
    if (!less(std::abs(beside), kCell / 2.0)) return grab();
    direct_t = (direct_t + 1) & 3;
    snd<"snd_change_arrow">.play();
  }
  void draw_cells(Canvas& canvas) const override {
    Span::draw_cells(canvas);
    if (!drag.held())
      canvas.sprite(spr<"spr_change_direction">, direct_t, x + size_x * kCell / 2.0 - 9, y - 2);
  }
};
const Placeable<Platform_res, Moving_platform> platform_res{{.dress = style_pictures<"platform">,
                                                             .order = MACHINES,
                                                             .variants = &kPlatforms,
                                                             .unlocked = true,
                                                             .spared = PlaceableRow::ALWAYS}};

class Falling_platform : public Span {
 public:
  void toggle_form_or_build() override {
    auto& live = make<Plataforma_blue>(x, y);
    live.set_size(size_x);
    live.wings = wings;
    live.depth = depth;
  }
  void toggle_wings() override {
    wings = !wings;
    (wings ? snd<"snd_agregar_wings"> : snd<"snd_remove_wings">).play();
    if (wings) return;
    auto& right = make<Wings_dead>(right_wing(), y + kWingFall);
    auto& left = make<Wings_dead>(x - kWingBeside, y + kWingFall);
    left.sprite = spr<"spr_wings_dead2">;
    right.direct = left.direct = -1;
  }

 protected:
  bool shows_wings() const override { return false; }  // they are drawn behind it
  void draw_cells(Canvas& canvas) const override {
    if (wings) {
      const Sprite wing = spr<"spr_wings_editor">;
      put(canvas, wing, global.apariencia, -kWingBeside, -kWingAbove);
      put(canvas, wing, global.apariencia, right_wing() - x, -kWingAbove, {.xscale = -1});
    }
    Span::draw_cells(canvas);
  }

 private:
  static constexpr double kWingBeside = 5, kWingAbove = 25, kWingFall = 8;
  double right_wing() const { return x + size_x * kCell + kWingBeside; }
};
const Placeable<Platform_blue_res, Falling_platform> platform_blue_res{
    {.dress = style_pictures<"platform_blue">,
     .order = MACHINES,
     .variants = &kPlatforms,
     .buttons = WITH_WINGS,
     .unlocked = true,
     .spared = PlaceableRow::ALWAYS}};

// --- Vines -----------------------------------------------------------------------------------

class Column : public Resizable {
 public:
  void toggle_form_or_build() override { make<Vine_green>(x, y).set_size(size_y); }

 protected:
  const Shape& shape() const override {
    static constexpr Shape kShape{
        Shape::AT_TOP_AND_BOTTOM, spr<"spr_move_lianas">, {3, 3, 3}, {3, 3, 21}};
    return kShape;
  }
  void draw_cells(Canvas& canvas) const override {
    for (int row = 0; row < size_y; ++row) put_tile(canvas, tile(row), 0, row * kCell);
  }
  virtual int tile(int row) const {
    if (row == 0) return grows_on(top() - 2) ? MIDDLE : TOP_END;
    return row == size_y - 1 && !grows_on(bottom() + 2) ? BOTTOM_END : MIDDLE;
  }

 private:
  using enum frames::VinePiece;
  bool grows_on(double height) const {
    const Box line{left(), height, right(), height};
    return touching<Ground>(line) || touching<Parent_resource_block>(line);
  }
};
const Placeable<Vine_res, Column> vine_res{{.dress = style_pictures<"vine_green">,
                                            .order = MACHINES,
                                            .unlocked = true,
                                            .spared = PlaceableRow::ALWAYS,
                                            .clears = false}};

// A tower of live pieces. Those that it grew over are gone.
class Cactus : public Column {
 public:
  void toggle_form_or_build() override {
    for (int row = 0; row < size_y; ++row) {
      auto& piece = make<Cactorre>(x + kCell / 2.0, y + kCell / 2.0 + row * kCell);
      piece.frame = row > 0;
      piece.up = row % 2 == 1;  // neighbours rock against each other
    }
  }

 protected:
  const Shape& shape() const override {
    static constexpr Shape kShape{
        Shape::AT_TOP_AND_BOTTOM, spr<"spr_move_lianas">, {4, 4, 4}, {4, 2, 8}, 1, true};
    return kShape;
  }
  int tile(int row) const override { return row > 0; }
};
const Placeable<Cactorre_res, Cactus> cactorre_res{
    {.dress =
         [](Instance& placed) {
           global.bg_level == "snow" ? style_pictures<"cactorre_snow_res">(placed)
                                     : style_pictures<"cactorre_res">(placed);
         },
     .order = ENEMIES,
     .heavy = true,
     .spares = kind<Grinder_res>}};

// --- Buttons and boats -----------------------------------------------------------------------

void dress_donut(Instance& placed) {
  placed.sprite = by_style(spr<"spr_ORVO_donut_res">, spr<"spr_TESK_donut_res">,
                           spr<"spr_donut_res">, spr<"spr_donut_res">);
  placed.frame = by_style(donut_frame(), 1);
  placed.colour = donut_light();
}
const Placeable<Donut_res> donut_res{{.dress = dress_donut,
                                      .wings = kWingPair,
                                      .play = becomes<Donut>(kCell / 2.0),
                                      .buttons = WITH_WINGS}};

const Variants kLifts{{kind<Lava_lift_res>, kind<Fast_lava_lift_res>}, &EditSession::lava_lift};
PlaceableRow lift(void (*dress)(Instance&), Play play) {
  return {.dress = dress,
          .footprint = spr<"spr_grid_selected_lift">,
          .play = std::move(play),
          .order = MACHINES,
          .variants = &kLifts};
}
const Placeable<Lava_lift_res> lava_lift_res{
    lift(style_sheet<"spr_lava_fleet_res">, becomes<Lava_lift>(kCell))};
const Placeable<Fast_lava_lift_res> fast_lava_lift_res{
    lift(style_sheet<"spr_fast_lava_fleet_res">, becomes<Fast_lava_lift>(kCell))};

}  // namespace
