#include "core/words/sound_pickers.h"
#include "editor/placeable.h"
#include "mounts/ridden/dulm_shoe.h"
#include "mounts/ridden/egg.h"

// Boxes with the companion in them; in the two oldest styles teacups on springs, with somebody in
// them.

namespace {

constexpr double kMiddle = kCell / 2.0;
constexpr double kHop = 0.25;  // frames of the picture
constexpr int kAtRest = 4;     // the last of them

const Variants kEggs{
    {kind<Egg_res>, kind<Egg_red_res>}, &EditSession::drovi_egg, WITH_WINGS | WITH_PARACHUTE};

class Placed_egg : public Parent_resource {
 public:
  void create() override {
    Parent_resource::create();
    hop_ = 0;
  }
  void dress() override;
  int extras() const override;
  void toggle_form_or_build() override;

 protected:
  Properties properties() const override;
  void dropped() override { hop_ = 0; }

 private:
  bool is_red() const { return is<Egg_red_res>(); }
  bool is_large() const { return is_red() && global.apariencia == PELK; }

  double hop_ = 0;  // it hops, or rocks, when it has been put down
};

void Placed_egg::dress() {
  Parent_resource::dress();
  const bool large = is_large();
  frame_around(large ? spr<"spr_grid_selected_thudda"> : spr<"spr_grid_selected_16x16">);
  w_sprite = global.apariencia <= TESK ? moved(kOneWing, 20, 20)
             : large                   ? moved(kLargePair, 0, 6)
                                       : kWingPair;
  p_sprite = large ? moved(kParachute, -8, 32) : kParachute;

  const bool moves = global.apariencia <= TESK || (global.apariencia == KAVRA && is_red());
  hop_ = drag.held() || !moves ? 0 : std::min<double>(hop_ + kHop, kAtRest);
  frame = hop_;
}

// In Pelk the red one is the green one with some dough.
int Placed_egg::extras() const {
  return Parent_resource::extras() | (is_large() ? WITH_MUSHROOM : 0);
}

Parent_resource::Properties Placed_egg::properties() const {
  Properties shown = Parent_resource::properties();
  if (global.apariencia == PELK) shown.icons.clear();
  return shown;
}

void Placed_egg::toggle_form_or_build() {
  if (global.apariencia != PELK) return;
  if (!is_red() && !has_room(::kind<Egg_red_res>, 0, 0)) return void(snd<"snd_wrong">.restart());
  (is_red() ? snd<"snd_remove_hongo_enemigos"> : sound_powerup()).play();
  if (is_red()) lose_mushroom();
  become_variant(is_red() ? 0 : 1);
}

template <class Shoe, class Live>
PlaceableRow egg(void (*dress)(Instance&)) {
  return {.dress = dress,
          .play = becomes_by_style(becomes<Shoe>(kMiddle), becomes<Shoe>(kMiddle), becomes<Live>(),
                                   nullptr),
          .order = ENEMIES,
          .variants = &kEggs,
          .buttons = WITH_WINGS | WITH_PARACHUTE | WITH_MUSHROOM};
}
template <Name Orvo, Name Tesk, Name Pelk, Name Kavra>
void dress_as(Instance& placed) {
  placed.sprite = by_style(spr<Orvo>, spr<Tesk>, spr<Pelk>, spr<Kavra>);
}
const Placeable<Egg_res, Placed_egg> egg_res{
    egg<Dulm_shoe, Egg>(dress_as<"spr_ORVO_shoe_res", "spr_shoe_res", "spr_egg", "spr_KAVRA_egg">)};
const Placeable<Egg_red_res, Placed_egg> egg_red_res{egg<Dulm_shoe_red, Egg_red>(
    dress_as<"spr_ORVO_shoe_red_res", "spr_shoe_red_res", "spr_egg_red", "spr_KAVRA_egg_red">)};

}  // namespace
