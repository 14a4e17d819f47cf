#include "core/parents/surroundings.h"
#include "editor/placeable.h"
#include "editor/placeholders/holder.h"
#include "items/blocks/block.h"
#include "items/blocks/block_gold.h"
#include "items/blocks/block_hidden.h"
#include "items/blocks/flipblock.h"
#include "items/blocks/noteblock.h"
#include "items/blocks/theme_looks.h"

// Blocks. Four of them hold what is dropped on them: it is gone then, and comes out in play.

namespace {

constexpr auto kContents =
    kinds<Mushroom_res, Fireflower_res, Superflower_res, Hen_mushroom_res, Frogsuit_res, Cap_res,
          Oneup_res, Star_res, Egg_res, Egg_red_res, Vine_res, Coin_res, Spring_res,
          Spring_land_res, Pswitch_res, Pow_res, Clown_res, Clown_fire_res, Hubbet_shell_res,
          Spiny_shell_res, Shell_ossel_res, Key_res, Quelo_res, Quelo_red_res, Hubbetbeetle_res,
          Spiny_res, Gillig_res, Gillig2_res, Dulm_res, Snib_res, Pyrrot_res, Pyrrot_ready_res,
          Hammergrun_res, Espectro_res, Muncher_res, Digwen_res, Vplant_res, Plant_fire_res,
          Ossel_res, Flarn_res>;

class Full_block : public Holder<Parent_resource_block> {
 public:
  void take(const Parent_resource& other) override {
    Holder::take(other);
    wings = other.wings;
    progresivo = other.progresivo;
  }

  // First what it holds, silently, then itself.
  void erase() override {
    if (sprout == NO_CONTENT) return Holder::erase();
    sprout = NO_CONTENT;
    wings = progresivo = false;
  }

 protected:
  Kinds contents() const override { return kContents; }
  bool shows_wings() const override { return false; }  // they are those of the content
};

// With its own content where nothing was put into it.
template <class Live>
Live& build(const Parent_resource& placed) {
  auto& block = make<Live>(placed.x, placed.y);
  if (placed.sprout != NO_CONTENT) block.sprout = placed.sprout;
  if constexpr (requires { block.progresivo; }) block.progresivo = placed.progresivo;
  block.wings = placed.wings;
  return block;
}

// --- Question blocks and hidden ones ---------------------------------------------------------

const Placeable<Qblock_res, Full_block> qblock_res{
    {.dress =
         [](Parent_resource& placed) {
           dress_as_question(placed);
           // That flower grows in Orvo only.
           if (placed.sprout == SUPERBALL && global.apariencia != ORVO) placed.sprout = FIRE;
         },
     .play = [](const Parent_resource& placed) -> Instance* {
       if (placed.sprout == COIN) return &make<Block_multicoin>(placed.x, placed.y);
       return &build<Block>(placed);
     },
     .order = BLOCKS,
     .painted = true}};

void dress_hidden(Instance& placed) {
  const Theme theme = global.bg_level;
  const bool night = global.modo_noche;
  placed.sprite = in_style<"block_hidden">();
  placed.frame = theme == "underground" || theme == "ghost" ? 1
                 : theme == "underwater"                    ? 2
                 : night                                    ? 1
                 : theme == "forest"                        ? by_style(1, 4, 4, 4)
                 : theme == "desert"                        ? 3
                                                            : 0;
}
const Placeable<Block_hidden_res, Full_block> block_hidden_res{
    {.dress = dress_hidden,
     .play = [](const Parent_resource& placed) -> Instance* {
       return &build<Block_hidden>(placed);
     },
     .painted = true}};

// --- Bricks ----------------------------------------------------------------------------------

const Variants kBricks{{kind<Block_res>, kind<Block_gold_res>}, nullptr, 0, Variants::NO_CARD};

const Placeable<Block_res, Full_block> block_res{
    {.dress = dress_as_flipblock,
     .play = [](const Parent_resource& placed) -> Instance* {
       if (placed.sprout == NO_CONTENT) return &make<Flipblock>(placed.x, placed.y);
       Instance& block = placed.sprout == COIN
                             ? static_cast<Instance&>(make<Block_multicoin>(placed.x, placed.y))
                             : build<Block>(placed);
       dress_as_brick(block);
       return &block;
     },
     .order = BLOCKS,
     .variants = &kBricks,
     .painted = true}};
const Placeable<Block_gold_res, Parent_resource_block> block_gold_res{
    {.dress = dress_as_gold, .play = becomes<Block_gold>(), .order = BLOCKS, .variants = &kBricks}};

// --- Note blocks -----------------------------------------------------------------------------

const Variants kNoteblocks{{kind<Noteblock_res>, kind<Musicblock_res>, kind<Noteblock_s_res>},
                           &EditSession::noteblock};

PlaceableRow noteblock(void (*dress)(Instance&), Play play) {
  return {.dress = dress, .play = std::move(play), .order = BLOCKS, .variants = &kNoteblocks};
}
const Placeable<Noteblock_res, Full_block> noteblock_res{noteblock(
    dress_as_noteblock,
    [](const Parent_resource& placed) -> Instance* { return &build<Noteblock>(placed); })};
const Placeable<Musicblock_res, Parent_resource_block> musicblock_res{
    noteblock(dress_as_musicblock, becomes<Musicblock>())};
const Placeable<Noteblock_s_res, Parent_resource_block> noteblock_s_res{
    noteblock(style_sheet<"spr_noteblock_s_res">, becomes<Noteblock_s>())};

}  // namespace
