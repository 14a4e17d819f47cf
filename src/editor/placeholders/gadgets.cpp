#include "core/level/checkpoint.h"
#include "editor/placeable.h"
#include "editor/placeholders/holder.h"
#include "editor/placeholders/turning.h"
#include "enemies/regular/soplon.h"
#include "level/gadgets/arrow.h"
#include "level/gadgets/bumper.h"
#include "level/gadgets/icicle.h"
#include "level/gadgets/torbellino.h"

// What hangs, blows and throws, and the signs on the way.

namespace {

constexpr double kMiddle = kCell / 2.0;

// --- Icicles ---------------------------------------------------------------------------------

const Variants kIcicles{
    {kind<Mini_icicle_res>, kind<Mini_icicle2_res>, kind<Icicle_res>, kind<Icicle2_res>},
    &EditSession::estalactita,
    0,
    Variants::ALL_CARDS};
template <Name Sheet, class Live>
PlaceableRow icicle() {
  return {.dress = style_sheet<Sheet>, .play = becomes<Live>(kMiddle), .variants = &kIcicles};
}
const Placeable<Mini_icicle_res> mini_icicle_res{icicle<"spr_mini_icicle_res", Mini_icicle>()};
const Placeable<Mini_icicle2_res> mini_icicle2_res{icicle<"spr_mini_icicle2_res", Mini_icicle2>()};
const Placeable<Icicle_res> icicle_res{icicle<"spr_icicle_res", Icicle>()};
const Placeable<Icicle2_res> icicle2_res{icicle<"spr_icicle2_res", Icicle2>()};

// --- Wind and ball ---------------------------------------------------------------------------

const Variants kWinds{{kind<Torbellino_res>, kind<Soplon_res>}, &EditSession::soplon};
const Placeable<Torbellino_res> torbellino_res{
    {.dress = style_pictures<"torbellino">, .play = becomes<Torbellino>(), .variants = &kWinds}};
const Placeable<Soplon_res> soplon_res{{.dress = style_sheet<"spr_soplon_res">,
                                        .play = becomes<Soplon>(kMiddle),
                                        .variants = &kWinds}};

const Placeable<Bumper_res> bumper_res{{.dress = style_sheet<"spr_bumper_res">,
                                        .play = becomes<Bumper>(1.5 * kCell, 1.5 * kCell),
                                        .unlocked = true}};

// --- Signs -----------------------------------------------------------------------------------

class Sign : public Turning {
  int directions() const override { return 8; }
};
const Placeable<Arrow_res, Sign> arrow_res{
    {.dress = style_sheet<"spr_arrow">, .play = becomes<Arrow>()}};

// The flag midway: it gives him who reaches it what was dropped on it here.
class Flag : public Holder<Turning> {
 public:
  void create() override {
    Turning::create();
    exception = true;
  }

 protected:
  Kinds contents() const override {
    return kinds<Mushroom_res, Fireflower_res, Superflower_res, Hen_mushroom_res, Cap_res,
                 Star_res>;
  }
};
const Placeable<Checkpoint_res, Flag> checkpoint_res{{.dress = style_sheet<"spr_checkpoint_res">,
                                                      .play =
                                                          [](const Parent_resource& placed) {
                                                            auto& live = make<Checkpoint>(placed.x,
                                                                                          placed.y);
                                                            live.rotacion = placed.rotacion;
                                                            live.sprout = placed.sprout;
                                                            return &live;
                                                          },
                                                      .most = 1,
                                                      .clears = false}};

}  // namespace
