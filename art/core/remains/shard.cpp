#include "art/items/blocks/blocks.h"
#include "art/picture.h"

namespace art {

Figure crumb(const Material& material) {
  return Figure().polygon(material, {{1.6, 2.4}, {4.6, 1.4}, {6.5, 3.6}, {5.4, 6.4}, {2.2, 6}},
                          0.4);
}

namespace {

Drawing of(const Material* Make::*part, Ground last = DAY) {
  return [=](Style style, int frame) {
    if (frame > ICE) return crumb(kCoin);
    return crumb(
        in_theme(*(make_of(style).*part), last != DAY && frame == 3 ? last : Ground(frame)));
  };
}

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_block_shard", crumbs(5), of(&Make::holder)),
    in_style(ORVO, "spr_ORVO_qblock_shard", crumbs(6), of(&Make::broken)),
    in_style(ORVO, "spr_ORVO_empty_block_shard", crumbs(5), of(&Make::leftover)),
    in_style(TESK, "spr_TESK_shard", crumbs(4), of(&Make::broken, ICE)),
    in_style(PELK, "spr_shard", crumbs(1), of(&Make::broken)),
    in_style(PELK, "spr_qblock_empty_shard", crumbs(1), of(&Make::leftover)),
    in_style(KAVRA, "spr_KAVRA_shard", crumbs(3), of(&Make::broken)),
    in_all_styles("ice_shard", crumbs(1), [](Style, int) { return crumb(kIceBlue); }),
};

}  // namespace
}  // namespace art
