#include "art/items/blocks/blocks.h"
#include "art/picture.h"

namespace art {

Figure crumb(const Material& material) {
  return Figure().polygon(material, {{1.6, 2.4}, {4.6, 1.4}, {6.5, 3.6}, {5.4, 6.4}, {2.2, 6}},
                          0.4);
}

namespace {

// A torn scrap of paper, a splinter, a curled straw or a piece of glaze.
Figure scrap(Style style, const Material& material) {
  if (style == ORVO)
    return Figure().polygon(material,
                            {{1.4, 1.4}, {6.4, 2}, {5.2, 3.6}, {6.6, 5}, {5, 6.6}, {1.8, 6}});
  if (style == TESK)
    return Figure().polygon(material, {{1, 5.4}, {5.4, 1.6}, {7, 1.2}, {6.2, 3.4}, {2.4, 6.8}});
  if (style == PELK)
    return Figure().path(material, {{1.8, 5.8}, {2.2, 2.6}, {5.2, 1.9}, {6.2, 4.4}}, 0.9);
  return crumb(material);
}

Drawing of(const Material* Make::*part, Ground last = DAY) {
  return [=](Style style, int frame) {
    if (frame > ICE) return scrap(style, kCoin);
    return scrap(
        style, in_theme(*(make_of(style).*part), last != DAY && frame == 3 ? last : Ground(frame)));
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
