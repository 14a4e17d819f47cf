#include "editor/placeable.h"
#include "editor/placeholders/attachment.h"
#include "editor/placeholders/holder.h"
#include "editor/placeholders/resizable.h"
#include "editor/placeholders/turning.h"
#include "hazards/bullezorb_base.h"
#include "hazards/cannon.h"
#include "hazards/gigazorb.h"

// What shoots, and the sewing machines, which come from nowhere.

namespace {

// --- Blasters --------------------------------------------------------------------------------

constexpr auto kAmmunition =
    kinds<Mushroom_res, Fireflower_res, Superflower_res, Hen_mushroom_res, Cap_res, Oneup_res,
          Star_res, Egg_res, Egg_red_res, Hubbet_shell_res, Spiny_shell_res, Coin_res, Frogsuit_res,
          Spring_res, Pswitch_res, Pow_res, Quelo_res, Quelo_red_res, Hubbetbeetle_res, Spiny_res,
          Gillig_res, Gillig2_res, Dulm_res, Snib_res, Pyrrot_res, Pyrrot_ready_res, Hammergrun_res,
          Digwen_res, Vplant_res, Plant_fire_res, Ossel_res>;

const Variants kBlasters{{kind<Bullezorb_base_res>, kind<Bullezorb_base_red_res>},
                         &EditSession::bulletzorb_base};

// A column that fires what was dropped on it.
template <class Live>
class Blaster : public Holder<Resizable> {
 public:
  void toggle_form_or_build() override {
    auto& live = make<Live>(x, y);
    live.set_size(size_y);
    live.sprout = sprout;
  }

 protected:
  Kinds contents() const override { return kAmmunition; }
  double mark_below() const override { return kCell; }
  const Shape& shape() const override {
    static constexpr Shape kShape{Shape::AT_TOP, spr<"spr_move_lianas">, {2, 2, 2}, {2, 2, 14}, 1,
                                  true};
    return kShape;
  }
  void draw_cells(Canvas& canvas) const override {
    for (int row = 0; row < size_y; ++row) put_tile(canvas, blaster_tile(row), 0, row * kCell);
  }
  void record_colour(Record& file) override { file("color", sprout, kFirstCode, kLastCode); }
  void take_over(const Parent_resource& before) override {
    Resizable::take_over(before);
    sprout = before.sprout;
  }
};

PlaceableRow blaster(Sprite (*look)()) {
  return {.dress = [look](Instance& placed) { placed.sprite = look(); },
          .footprint = spr<"spr_grid_selected_16x16">,  // of one of its cells
          .order = MACHINES,
          .variants = &kBlasters};
}
const Placeable<Bullezorb_base_res, Blaster<Bullezorb_base>> bullezorb_base_res{
    blaster(blaster_sprite)};
const Placeable<Bullezorb_base_red_res, Blaster<Bullezorb_base_red>> bullezorb_base_red_res{
    blaster(red_blaster_sprite)};

// --- Cannons ---------------------------------------------------------------------------------

constexpr auto kCarriages =
    families<Bullezorb_base_res, Muncher_res, Nube_res, Donut_res, Granth_res, Icicle_res,
             Icicle2_res, Mini_icicle_res, Mini_icicle2_res, Spring_land_res>;
constexpr double kMiddle = kCell / 2.0, kButton = 4;  // px

// Away from what holds it: eighths of a turn, in the order in which clicks choose them.
struct Side {
  std::array<int, 5> directions;
  int first;  // for one that came with another direction
  Cannon::Mount mount;
};
constexpr Side kSides[] = {{{0, 1, 2, 3, 4}, 2, Cannon::FLOOR},
                           {{0, 4, 5, 6, 7}, 6, Cannon::CEILING},
                           {{0, 1, 2, 6, 7}, 0, Cannon::LEFT_WALL},
                           {{2, 3, 4, 5, 6}, 4, Cannon::RIGHT_WALL}};

// It finds its own hold. A click on its middle turns the barrel.
class Mounted : public Parent_resource {
 public:
  const char* list() const override { return "CANNON"; }
  void record(Record& file) override {
    file("direct", direct_t, 0, 7);
    constexpr std::pair<const char*, Attachment> kKeys[] = {
        {"down", STANDS}, {"up", HANGS}, {"left", ON_LEFT_WALL}, {"right", ON_RIGHT_WALL}};
    const int before = inup;
    for (const auto& [key, attached] : kKeys) {
      bool holds = before == attached;
      file(key, holds);
      if (holds) inup = attached;
    }
  }
  void dress() override {
    Parent_resource::dress();
    if (!is_hovered()) hold_on();
  }

 protected:
  void press() override {
    if (!is_on_button(*this, kMiddle, kButton)) return grab();
    snd<"snd_change_arrow">.play();
    const auto& all = side().directions;
    const auto next = std::ranges::find(all, direct_t) + 1;
    direct_t = next == all.end() ? all.front() : *next;
    pop.swell();
  }
  void take_over(const Parent_resource& before) override {
    direct_t = before.direct_t;
    inup = before.inup;
  }
  void draw_body(Canvas& canvas) const override {
    put(canvas, sprite, direct_t);
    put(canvas, sprite, frames::kCannonWheels + side().mount);
    constexpr double kSmall = 0.6;  // its barrel is to be seen
    if (!drag.held())
      put(canvas, spr<"spr_button_change_32x32">, 0, kMiddle, kMiddle,
          {.xscale = kSmall, .yscale = kSmall, .angle = 45.0 * direct_t});
  }

 private:
  const Side& side() const { return kSides[inup]; }
  void hold_on() {
    inup = attachment(*this, kCarriages);
    if (std::ranges::count(side().directions, direct_t) == 0) direct_t = side().first;
  }
};

const Variants kCannons{{kind<Cannon_res>, kind<Cannon_red_res>}, &EditSession::cannon};
template <class Live>
PlaceableRow cannon(Sprite (*look)()) {
  return {.dress = [look](Instance& placed) { placed.sprite = look(); },
          .play = [](const Parent_resource& placed) -> Instance* {
            auto& live = make<Live>(placed.x, placed.y);
            live.aim(45 * placed.direct_t, kSides[placed.inup].mount);
            return &live;
          },
          .order = MACHINES,
          .variants = &kCannons};
}
const Placeable<Cannon_res, Mounted> cannon_res{cannon<Cannon>(cannon_sprite)};
const Placeable<Cannon_red_res, Mounted> cannon_red_res{cannon<Cannon_red>(red_cannon_sprite)};

// --- Sewing machines -------------------------------------------------------------------------

const Variants kGreatBullets{{kind<Zorbgiga_res>, kind<Zorbgiga_red_res>}, &EditSession::zorbgiga};

class Great_bullet : public Turning {
 public:
  void dress() override {
    Turning::dress();
    s_scaley = direct_t >= Gigazorb::RIGHT ? -1 : 1;  // never on its back
  }

 protected:
  const Button& button() const override { return kFlies; }
  void take_over(const Parent_resource& before) override {
    direct_t = before.direct_t;
    rotacion = before.rotacion;
  }
};
template <class Live>
PlaceableRow great_bullet(void (*dress)(Instance&)) {
  return {.dress = dress,
          .footprint = spr<"spr_grid_selected_zorbgiga">,
          .play = becomes<Live>(),
          .order = ENEMIES,
          .variants = &kGreatBullets};
}
const Placeable<Zorbgiga_res, Great_bullet> zorbgiga_res{
    great_bullet<Gigazorb>([](Instance& placed) {
      placed.sprite = in_style<"gigazorb">();
      placed.frame = gigazorb_frame();
    })};
const Placeable<Zorbgiga_red_res, Great_bullet> zorbgiga_red_res{
    great_bullet<Zorbgiga_red>(style_sheet<"spr_zorbgiga_red_res">)};

}  // namespace
