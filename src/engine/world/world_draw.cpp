#include "engine/picture/cels.h"
#include "engine/world/world_impl.h"

namespace {

constexpr double kBesides = 32;  // what a thing wears may lie so far from its picture
constexpr double kSoon = 96;     // from the view: it may be seen within a second
constexpr int kAheadPause = 8;   // frames

}  // namespace

void World::draw(Canvas& canvas) {
  Impl& impl = *impl_;
  impl.refresh();
  Box seen = view();
  canvas.xcorner = seen.left;
  canvas.ycorner = seen.top;
  canvas.blend = Blend::normal;
  if (!covered) canvas.clear(sky);

  Things shown;
  for (Instance* thing : impl.drawers)
    if (!thing->removed_ && !thing->asleep_ && thing->visible) shown.push_back(thing);
  std::size_t own = shown.size();
  impl.places.visit(seen.grown(kBesides), [&shown](const PlaceIndex::Cell& cell) {
    for (const PlaceIndex::Entry& entry : cell)
      if (!entry.thing->asleep_ && entry.thing->visible && entry.thing->sprite.get() &&
          !kind_type(entry.kind).draw)
        shown.push_back(entry.thing);
  });
  std::sort(shown.begin() + static_cast<std::ptrdiff_t>(own), shown.end());
  shown.erase(std::unique(shown.begin() + static_cast<std::ptrdiff_t>(own), shown.end()),
              shown.end());
  std::sort(shown.begin(), shown.end(), [](const Instance* a, const Instance* b) {
    return a->depth != b->depth ? a->depth > b->depth : older(a, b);
  });

  std::array<const Background*, kBackgrounds> layers;
  std::transform(backgrounds.begin(), backgrounds.end(), layers.begin(),
                 [](const Background& layer) { return &layer; });
  std::stable_sort(layers.begin(), layers.end(),
                   [](const Background* a, const Background* b) { return a->depth > b->depth; });
  auto layer = layers.begin();
  for (Instance* thing : shown) {
    while (layer != layers.end() && (*layer)->depth >= thing->depth)
      draw_background(canvas, **layer++);
    if (!thing->removed_ && !thing->asleep_) thing->draw(canvas);
  }
  while (layer != layers.end()) draw_background(canvas, **layer++);
  release_unused_pictures();
}

void World::unpack_ahead(int density) const {
  if (clock_ % kAheadPause != 0 && !covered) return;
  for (const Background& layer : backgrounds)
    if (layer.visible) prepare(layer.image, density);
  impl_->places.visit(view().grown(kSoon), [density](const PlaceIndex::Cell& cell) {
    for (const PlaceIndex::Entry& entry : cell) prepare(entry.thing->sprite, density);
  });
}

void World::draw_background(Canvas& canvas, const Background& layer) const {
  if (covered || !layer.visible || !layer.image) return;
  Look look{.colour = layer.colour, .alpha = layer.alpha};
  if (layer.stretched)
    canvas.stretched(layer.image, 0, 0, 0, room_width, room_height, look);
  else
    canvas.tiled(layer.image, 0, layer.x, layer.y, layer.across, layer.down, look);
}

void World::draw_screen(Canvas& canvas) {
  Things shown = impl_->screen_drawers;
  std::stable_sort(shown.begin(), shown.end(),
                   [](const Instance* a, const Instance* b) { return a->depth > b->depth; });
  for (Instance* thing : shown)
    if (!thing->removed_ && !thing->asleep_ && thing->visible) thing->draw_screen(canvas);
}
