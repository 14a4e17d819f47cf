#include "editor/parent_resource.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/remains/enemy_dead.h"
#include "core/remains/paracaidas_dead.h"
#include "core/remains/wings_dead.h"
#include "core/words/contents.h"
#include "core/words/helpers.h"
#include "core/words/roles.h"
#include "core/words/sound_pickers.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "editor/icons.h"
#include "editor/panels/tools.h"
#include "editor/panels/ventana.h"
#include "editor/placeable.h"
#include "items/effects/effects.h"

namespace {

constexpr int kMostWays = 8;

constexpr int kClearingFrames = 5, kClearsAfterKnob = 15;
constexpr double kInFront = -19;
constexpr double kOutsideAlpha = 0.5;
constexpr double kPuffSpeed = 0.3, kSparkleSpeed = 0.21;
constexpr double kMushroomSpeed = 1;
// The two wings that fall off its sides, and the one off its back.
constexpr double kRightWing = 17, kLeftWing = -3, kPairDown = 8, kSingleDown = 16;
constexpr double kLargeAside = 22, kLargeUp = 8;

enum Frame { PLAIN, REFUSED };

bool is_outside_room(double x, double y) {
  return x < 0 || x >= world.room_width || y < 0 || y >= world.room_height;
}

std::vector<Instance*> placed_at(const Parent_resource& placed) {
  std::vector<Instance*> found;
  world.touching_all(kind<Parent_resource>, placed.box(), &placed, found, true);
  return found;
}

template <class Wing = Wings_dead>
void lose_wing(double x, double y, Sprite look = {}) {
  auto& wing = make<Wing>(x, y);
  wing.direct = -1;
  if (look) wing.sprite = look;
}

// The card of a big one is that of the small.
KindId card_of(KindId kind) {
  const KindId small = placeable(kind)->shrinks.kind;
  return small != kNoKind ? small : kind;
}

void follow_on_bar(const Variants& family, KindId from, KindId to) {
  if (family.cards == Variants::NO_CARD) return;
  for (KindId& card : editing.bar)
    if (card == card_of(from) ||
        (family.cards == Variants::ALL_CARDS && std::ranges::count(family.kinds, card) > 0))
      card = card_of(to);
}

}  // namespace

void Parent_resource::create() {
  row_ = placeable(kind());
  frame_around(row_->footprint ? row_->footprint : resources_get_sprite(kind()));
  w_sprite = row_->wings;
  p_sprite = row_->parachute;
  alarm[1] = kClearingFrames;
  dress();
}

void Parent_resource::removed() { remove(partner_); }

void Parent_resource::pair_with(Parent_resource& other) {
  partner_ = other;
  other.partner_ = *this;
}

void Parent_resource::placed() {
  placed_at_ = world.clock();
  pop.shrink();
}

bool Parent_resource::just_placed() const { return world.clock() - placed_at_ < kDoubleClick; }

void Parent_resource::record(Record& file) {
  file("sprout", sprout, kFirstCode, kLastCode);
  file("progresivo", progresivo);
  file("wings", wings);
  file.angle("rotacion", rotacion);
  file("direct_t", direct_t, 0, kMostWays);
  file("paracaidas", paracaidas);
  file("key", key);
  file("inup", inup, STANDS, ON_RIGHT_WALL);
  file("modo_water", modo_water);
  file("s_scaley", s_scaley, -1, 1);
}

void Parent_resource::build_for_play() {
  dress();  // it may have slept through a change of theme
  if (row_->play)
    row_->play(*this);
  else
    toggle_form_or_build();
}

void Parent_resource::frame_around(Sprite frame) {
  grid_selected = frame;
  mask = frame;
}

bool Parent_resource::hangs_from_ceiling() const {
  auto is_solid = [this](const Box& area) {
    return touching<Ground>(area) || touching<Parent_resource_block>(area);
  };
  const Box cells = box();
  return is_solid(cells.moved(0, -kCell)) &&
         !is_solid({cells.left, cells.bottom + 1, cells.right, cells.bottom + 1});
}

void Parent_resource::dress() {
  if (row_->dress) row_->dress(*this);
  frame_speed = 0;
}

// --- A frame ---------------------------------------------------------------------------------

void Parent_resource::begin_step() {
  pop.step();
  if (!drag.held() && !is_handle_held() && is_editing() && is_outside_room(x, y)) remove(*this);
}

void Parent_resource::step() {
  if (pos_cal && row_->clears && is_editing()) clear_away();
}

void Parent_resource::end_step() {
  if (is_editing()) dress();
}

// Things and sounds leave each other alone.
bool Parent_resource::shares_layer(const Instance& other) const {
  return is<Parent_sounds>() == other.is<Parent_sounds>();
}

bool Parent_resource::clears(const Parent_resource& other) const {
  if (other.kind() == row_->spares) return false;
  const auto spared = shares_layer(other) ? other.row_->spared : PlaceableRow::BY_LIGHT_THINGS;
  return spared == PlaceableRow::NEVER || (spared == PlaceableRow::BY_LIGHT_THINGS && row_->heavy);
}

void Parent_resource::clear_away() {
  for (Instance* thing : placed_at(*this)) {
    auto& other = static_cast<Parent_resource&>(*thing);
    if (other.gone() || !clears(other)) continue;
    if (!covered_before_.empty() && other.box().touches(covered_before_)) continue;
    remove(other);
  }
}

// --- The pointer -----------------------------------------------------------------------------

bool Parent_resource::is_reachable() const {
  const Cursor* cursor = pointer();
  return is_level_at_hand() && cursor != nullptr && cursor->under() == this && insideview() &&
         !editing.resource_create;
}

bool Parent_resource::is_hovered() const {
  const Cursor* cursor = pointer();
  return !drag.held() && is_level_at_hand() && cursor != nullptr && cursor->under() == this;
}

void Parent_resource::mouse_press() {
  if (is_reachable() && editing.cursor == PLACES && pointer()->dont_move == Cursor::LEVEL &&
      !pointer()->move_tuberia)
    press();
}

void Parent_resource::press() { grab(); }

void Parent_resource::grab() {
  pos_cal = false;
  snd<"snd_ground_bomb">.play();
  drag.begin(*this);
  pointer()->carry(*this);
  if (!exists<Effect_touch>()) make_kind<Effect_touch>(mouse.x, mouse.y);
  depth_at_rest_ = depth;
  depth = kInFront;
  alarm[0] = 1;
}

void Parent_resource::take_knob() {
  pointer()->move_tuberia = true;
  covered_before_ = box();
}

void Parent_resource::leave_knob(bool clears) {
  snd<"snd_colocar_objectos">.play();
  if (!clears) return;
  pos_cal = true;
  alarm[1] = kClearsAfterKnob;
}

void Parent_resource::alarm0() {
  const bool had_moved = drag.has_moved(*this);
  const Drag::News news = drag.follow(*this);
  if (news == Drag::NEXT_CELL) {
    if (!had_moved) snd<"snd_drag">.play();
    snd<"snd_move_object">.restart();
  }
  drop_lock = lies_badly();
  if (mouse.held(Mouse::left)) {
    if (news == Drag::HELD_STILL) open_properties();
    alarm[0] = 1;
    return;
  }
  const bool thrown_away = is_over_bin();
  drag.end();
  depth = depth_at_rest_;
  if (thrown_away) {
    snd<"snd_erase_clean">.restart();
    remove(*this);
  } else if (!drag.has_moved(*this) || !is_taken()) {  // a press alone drops nothing
    drop();
    if (is_outside_room(x, y)) return remove(*this);  // far out it would fall asleep there
    editor()->keep_in_sight(*this);
  }
}

bool Parent_resource::is_barred(KindId kind, const Box& cells) {
  return ::touching<Arrow_lock>(cells) ||
         (!placeable(kind)->spared && !is_family(kind, ::kind<Parent_sounds>) &&
          ::touching<Groundparent>(cells));
}

bool Parent_resource::lies_badly() const {
  if (is_barred(kind(), box())) return true;
  bool occupied = false;
  for (const Instance* thing : placed_at(*this)) {
    const auto& other = static_cast<const Parent_resource&>(*thing);
    if (other.accepts(*this)) return false;
    occupied |= shares_layer(other);
  }
  return occupied && !row_->unlocked;
}

void Parent_resource::drop() {
  if (drop_lock) {
    snd<"snd_ground_bomb">.play();
    x = drag.x_start;
    y = drag.y_start;
    drop_lock = false;
  } else if (drag.has_moved(*this)) {
    snd<"snd_pelto_add">.play();
  }
  pop.shrink();
  dropped();
}

// Whoever takes another in does so before a drop on it could be refused. Of several that a large
// thing lies on, the one under the pointer takes it, or goes into it.
bool Parent_resource::is_taken() {
  std::vector<Instance*> things = placed_at(*this);
  std::ranges::stable_partition(things, [cell = pointer()->cell()](const Instance* thing) {
    return thing->box().touches(cell);
  });
  for (Instance* thing : things) {
    auto& other = static_cast<Parent_resource&>(*thing);
    const bool gives = other.accepts(*this);
    if (!gives && !accepts(other)) continue;
    gives ? other.take(*this) : take(other);
    remove(gives ? *this : other);
    return gives;
  }
  return false;
}

bool Parent_resource::accepts(const Parent_resource& other) const {
  return row_->takes_key && other.is<Key_res>();
}

void Parent_resource::take(const Parent_resource&) {
  snd<"snd_TESK_getkey">.play();
  make_puff(x, y,
            by_style(spr<"spr_TESK_sparkles_keys">, spr<"spr_TESK_sparkles_keys">,
                     spr<"spr_sparkles_keys">, spr<"spr_sparkles_keys">))
      .frame_speed = kSparkleSpeed;
  key = true;
}

void Parent_resource::erase() {
  if (editing.cursor == ERASES) snd<"snd_erase_clean">.restart();
  remove(*this);
}

// --- What its window changes -----------------------------------------------------------------

Parent_resource::Properties Parent_resource::properties() const {
  Properties all{.buttons = row_->buttons};
  if (row_->variants == nullptr) return all;
  const std::vector<KindId>& kinds = row_->variants->kinds;
  for (KindId one : kinds) all.icons.push_back(icon_of(one));
  all.chosen = static_cast<int>(std::ranges::find(kinds, kind()) - kinds.begin());
  return all;
}

int Parent_resource::extras() const {
  const bool mushroom = progresivo || row_->shrinks.kind != kNoKind;
  return (wings ? WITH_WINGS : 0) | (paracaidas ? WITH_PARACHUTE : 0) | (key ? WITH_KEY : 0) |
         (mushroom ? WITH_MUSHROOM : 0);
}

void Parent_resource::open_properties() {
  const Properties shown = properties();
  if (shown.icons.empty() && shown.buttons == 0) return;
  make<Ventana>(0, 0).show(*this);
}

bool Parent_resource::has_room(KindId other, double dx, double dy) const {
  return !is_barred(other, footprint_of(other).moved(x + dx, y + dy));
}

Parent_resource& Parent_resource::turn_into(KindId other, double dx, double dy, int carried) {
  auto inside = [](double place, double room) { return std::clamp(place, 0.0, room - kCell); };
  Instance* made =
      world.make(other, inside(x + dx, world.room_width), inside(y + dy, world.room_height));
  auto& next = static_cast<Parent_resource&>(*made);
  next.covered_before_ = box();
  next.wings = wings && (carried & WITH_WINGS);
  next.paracaidas = paracaidas && (carried & WITH_PARACHUTE);
  next.key = key && (carried & WITH_KEY);
  next.progresivo = progresivo && (carried & WITH_MUSHROOM);
  next.take_over(*this);
  remove(*this);
  return next;
}

void Parent_resource::switch_variant() {
  const Variants* family = row_->variants;
  if (family == nullptr) return;
  const int last = static_cast<int>(family->kinds.size()) - 1;
  transform = std::clamp(transform, 0, last);
  const KindId next = family->kinds[static_cast<std::size_t>(transform)];
  if (placeable(next) == nullptr || is_full(next)) return;
  if (!has_room(next, 0, lower(next))) return void(snd<"snd_wrong">.restart());
  make_puff(x, y, spr<"spr_effect_transform">).frame_speed = kPuffSpeed;
  become_variant(transform);
}

void Parent_resource::become_variant(int which) {
  const Variants* family = row_->variants;
  const KindId next = family->kinds[static_cast<std::size_t>(which)];
  if (family->memory != nullptr) editing.*family->memory = which;
  follow_on_bar(*family, kind(), next);
  turn_into(next, 0, lower(next), family->carried);
}

void Parent_resource::lose_mushroom() const {
  auto& mushroom = make<Enemy_dead>(x, y);
  mushroom.sprite = spr<"spr_mushroon_deads">;
  mushroom.frame = global.apariencia;
  mushroom.girar = true;
  mushroom.hspeed = kMushroomSpeed;
}

void Parent_resource::toggle_form_or_build() {
  const bool grows = row_->grows.kind != kNoKind;
  const PlaceableRow::Form& form = grows ? row_->grows : row_->shrinks;
  if (form.kind != kNoKind) {
    if (!has_room(form.kind, form.dx, form.dy)) return void(snd<"snd_wrong">.restart());
    (grows ? sound_powerup() : sound_powerdown()).play();
    if (!grows && form.sheds) lose_mushroom();
    turn_into(form.kind, form.dx, form.dy, WITH_WINGS | WITH_PARACHUTE | WITH_KEY);
  } else if (row_->buttons & WITH_MUSHROOM) {
    make_puff(x, y, spr<"spr_effect_transform">).frame_speed = kPuffSpeed;
    (progresivo ? snd<"snd_remove_hongo"> : snd<"snd_add_hongo">).play();
    if (progresivo) lose_mushroom();
    progresivo = !progresivo;
  }
}

void Parent_resource::toggle_wings() {
  wings = !wings;
  (wings ? snd<"snd_agregar_wings"> : snd<"snd_remove_wings">).play();
  if (wings) return;
  if (w_sprite.sheet == kWingPair.sheet) {
    lose_wing(x + kRightWing, y + kPairDown);
    lose_wing(x + kLeftWing, y + kPairDown, spr<"spr_wings_dead2">);
  } else if (w_sprite.sheet == kLargePair.sheet) {
    const double middle = x + w_sprite.dx, up = y - w_sprite.dy - kLargeUp;
    lose_wing<Wings_dead_b>(middle + kLargeAside, up);
    lose_wing<Wings_dead_b>(middle - kLargeAside, up, spr<"spr_wings_dead2">);
  } else {
    lose_wing(x + w_sprite.dx, y - w_sprite.dy + kSingleDown);
  }
}

void Parent_resource::toggle_parachute() {
  paracaidas = !paracaidas;
  (paracaidas ? snd<"snd_add_paracaidas"> : snd<"snd_remove_wings">).play();
  if (!paracaidas) make<Paracaidas_dead>(x + p_sprite.dx, y - p_sprite.dy);
}

// --- What it looks like ----------------------------------------------------------------------

void Parent_resource::draw(Canvas& canvas) {
  if (!is_editing()) return;
  const bool hovered = is_hovered();
  if (drag.held())
    draw_frame(canvas, drop_lock ? REFUSED : PLAIN);
  else if (hovered && editing.cursor == PLACES)
    draw_frame(canvas, PLAIN);
  if (paracaidas && shows_wings()) draw_worn(canvas, p_sprite);
  const bool winged = wings && shows_wings();
  if (winged && w_sprite.behind) draw_worn(canvas, w_sprite);
  draw_body(canvas);
  if (winged && !w_sprite.behind) draw_worn(canvas, w_sprite);
  if (hovered && editing.cursor == ERASES) draw_frame(canvas, PLAIN);
}

void Parent_resource::draw_frame(Canvas& canvas, int shown) const {
  canvas.sprite(grid_selected, shown, x, y);
}

// Popping, it keeps its middle.
void Parent_resource::put(Canvas& canvas, Sprite picture, double shown, double dx, double dy,
                          const Look& look) const {
  const double xmiddle = xscale * grid_selected.width() / 2 - grid_selected.xorigin() - dx;
  const double ymiddle = yscale * grid_selected.height() / 2 - grid_selected.yorigin() - dy;
  const double left = drag.held() ? drag.x_draw : x, top = drag.held() ? drag.y_draw : y;
  Look popping = look;
  popping.xscale *= pop.scale;
  popping.yscale *= pop.scale;
  if (drag.held() && (is_outside_room(x, y) || is_over_bin())) popping.alpha *= kOutsideAlpha;
  canvas.sprite(picture, shown, left + dx + xmiddle * (1 - pop.scale),
                top + dy + ymiddle * (1 - pop.scale), popping);
}

void Parent_resource::draw_worn(Canvas& canvas, const Worn_picture& worn) const {
  put(canvas, worn.sheet, global.apariencia, worn.dx, -worn.dy);
}

void Parent_resource::draw_body(Canvas& canvas) const {
  put(canvas, sprite, frame, 0, 0,
      {.xscale = s_scalex, .yscale = s_scaley, .angle = rotacion, .colour = colour});
}
