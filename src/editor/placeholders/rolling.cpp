#include "core/words/helpers.h"
#include "editor/placeable.h"
#include "editor/placeholders/turning.h"
#include "enemies/regular/spike.h"
#include "enemies/walkers/grinder.h"
#include "enemies/walkers/spike_ball.h"
#include "enemies/walkers/tumbrek.h"
#include "hazards/granth.h"
#include "mounts/carried/snow_ball.h"

// What rolls, who throws it, and what grinds and crushes in its place.

namespace {

constexpr double kMiddle = 8;  // of a cell
constexpr int kExtras = WITH_PARACHUTE | WITH_MUSHROOM;

// --- The soup pot and its balls --------------------------------------------------------------

const Variants kSpikes{
    {kind<Spike_res>, kind<Spike_ball_res>}, nullptr, WITH_PARACHUTE, Variants::NO_CARD};

const Placeable<Spike_res> spike_res{{.dress = style_sheet<"spr_spike_res">,
                                      .wings = moved(kOneWing, 2, 20),
                                      .play = becomes<Spike>(kMiddle),
                                      .order = ENEMIES,
                                      .variants = &kSpikes,
                                      .buttons = WITH_WINGS | WITH_PARACHUTE}};

// In winter they are of snow.
template <class Spiked, class Snow>
Play ball(double dx, double dy) {
  return [=](const Parent_resource& placed) -> Instance* {
    if (global.bg_level == "snow") return becomes<Snow>(dx, dy)(placed);
    auto* live = static_cast<Spiked*>(becomes<Spiked>(dx, dy)(placed));
    live->spike_alone = true;
    return live;
  };
}

void dress_ball(Instance& placed) {
  placed.sprite = global.bg_level == "snow" ? spr<"spr_snow_ball_res">
                  : is_sunless()            ? spr<"spr_spike_ball_night_res">
                                            : spr<"spr_spike_ball_res">;
  placed.frame = global.apariencia;
}
const Placeable<Spike_ball_res> spike_ball_res{{.dress = dress_ball,
                                                .play = ball<Spike_ball, Snow_ball>(kMiddle, 0),
                                                .order = ENEMIES,
                                                .variants = &kSpikes,
                                                .buttons = kExtras,
                                                .grows = {kind<Spike_ball_b_res>, -kCell, -kCell}}};

void dress_big_ball(Instance& placed) {
  constexpr int kDay[] = {0, 2, 4, 5}, kDark[] = {1, 3, 10, 11}, kOfSnow = 6;
  placed.sprite = spr<"spr_spike_ball_b_res">;
  placed.frame = global.bg_level == "snow" ? kOfSnow + global.apariencia
                 : is_sunless()            ? kDark[global.apariencia]
                                           : kDay[global.apariencia];
}

// The pot is as small as ever.
class Big_ball : public Parent_resource {
  Properties properties() const override {
    Properties shown = Parent_resource::properties();
    shown.chosen = 1;
    return shown;
  }
  void switch_variant() override {
    if (transform != 0) return;
    make_puff(x, y, spr<"spr_effect_transform">);
    turn_into(::kind<Spike_res>, kCell, kCell, WITH_PARACHUTE);
  }
};
const Placeable<Spike_ball_b_res, Big_ball> spike_ball_b_res{
    {.dress = dress_big_ball,
     .footprint = spr<"spr_grid_selected_32x32">,
     .parachute = moved(kParachute, 8, 16),
     .play = ball<Spike_ball_b, Snow_ball_b>(kCell, kCell),
     .order = ENEMIES,
     .variants = &kSpikes,
     .buttons = kExtras,
     .shrinks = {kind<Spike_ball_res>, kCell, kCell}}};

// --- The saw ---------------------------------------------------------------------------------

// It may lie over anything but its like.
class Saw : public Parent_resource {
  bool lies_badly() const override {
    return touching<Arrow_lock>(box()) || touching<Grinder_res>(box());
  }
};
const Placeable<Grinder_res, Saw> grinder_res{{.dress = style_sheet<"spr_grinder_res">,
                                               .play = becomes<Grinder>(1.5 * kCell, 1.5 * kCell),
                                               .order = ENEMIES}};

// --- The plumb bob and the wheel -------------------------------------------------------------

const Variants kCrushers{{kind<Granth_res>, kind<Tumbrek_res>}, &EditSession::tumbrek};

// A click on its middle sends it the next way: down, left or right.
template <int FirstWay, int Middle>
class Sent : public Parent_resource {
 public:
  void create() override {
    send(FirstWay);
    Parent_resource::create();
  }

 protected:
  void press() override {
    constexpr double kButton = 9;
    if (!is_on_button(*this, Middle, kButton)) return grab();
    snd<"snd_change_arrow">.play();
    send(direct_t < kWays ? direct_t + 1 : FirstWay);
  }
  void draw_body(Canvas& canvas) const override {
    put(canvas, sprite, frame);
    if (!drag.held())
      put(canvas, spr<"spr_button_change_granth">, 0, Middle, Middle, {.angle = rotacion});
  }
  // The wheel is a cell higher than the bob: they stand on the same ground.
  double lower(KindId other) const override {
    return other == ::kind<Tumbrek_res> ? -kCell : kCell;
  }

 private:
  static constexpr int kWays = 3;
  void send(int way) {
    constexpr double kAngles[kWays] = {0, 270, 90};
    direct_t = way;
    rotacion = kAngles[way - 1];
  }
};

const Placeable<Granth_res, Sent<1, 16>> granth_res{{.dress = style_sheet<"spr_granth_res">,
                                                     .wings = moved(kOneWing, -1, 25),
                                                     .parachute = moved(kParachute, 8, 16),
                                                     .play = becomes<Granth>(kCell, kCell),
                                                     .order = ENEMIES,
                                                     .variants = &kCrushers}};
const Placeable<Tumbrek_res, Sent<2, 25>> tumbrek_res{
    {.dress = style_sheet<"spr_tumbrek_res">,
     .footprint = spr<"spr_grid_selected_48x48">,
     .play = becomes<Tumbrek>(1.5 * kCell, 1.5 * kCell),
     .order = ENEMIES,
     .variants = &kCrushers}};

}  // namespace
