#include <array>

#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "editor/editormanager.h"
#include "editor/icon_names.h"
#include "editor/placeable.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "level/transit/tuberia.h"

// Pipes while their level is edited. A knob in the mouth makes one longer; one that has only its
// mouth it turns. A pipe becomes a pair in its window.

namespace {

constexpr int kMostPipes = 11;
constexpr double kQuarter = 90, kTurnStep = 10;  // degrees
constexpr double kBeat = 0.06;
constexpr double kPuffAside = 8, kPuffSpeed = 0.3;

// From the mouth's corner, by the side that it opens to.
struct Pull {
  Box knob;
  Box clockwise, counter_clockwise, longer, shorter;  // where the held knob is drawn to
};
// clang-format off
constexpr Pull kPulls[PipeShape::kSides] = {
    {{9, 0, 23, 14},  {32, 16, 64, 32}, {-32, 16, 0, 32}, {5, -16, 27, 0},  {5, 16, 27, 32}},
    {{18, 9, 32, 23}, {0, 32, 16, 64},  {0, -32, 16, 0},  {32, 5, 64, 27},  {-16, 5, 16, 27}},
    {{9, 18, 23, 32}, {-32, 0, 0, 16},  {32, 0, 64, 16},  {5, 32, 27, 64},  {5, -16, 27, 16}},
    {{0, 9, 14, 23},  {16, -32, 32, 0}, {16, 32, 32, 64}, {-32, 5, 0, 27},  {16, 5, 48, 27}},
};
// clang-format on

class Pipe : public Parent_resource {
 public:
  void create() override;
  void alarm2() override;
  void end_step() override;

  const char* list() const override { return warp == PARTNER ? "" : "TUBERIAS"; }
  void record(Record& file) override;
  void build_for_play() override;

  Properties properties() const override;
  void switch_variant() override;
  bool accepts(const Parent_resource& other) const override;
  void take(const Parent_resource& other) override;
  void draw(Canvas& canvas) override;

  enum Warp { PLAIN, FIRST, PARTNER };
  int warp = PLAIN;
  bool plant = false;  // pincers snap from its mouth
  int size = 0, color = 0;

 protected:
  void press() override;
  void dropped() override { pop = Pop(); }
  void draw_body(Canvas& canvas) const override;
  void draw_frame(Canvas& canvas, int shown) const override;

 private:
  bool can_warp() const { return warp == PLAIN && size == 0; }
  Pipe& create_warp_partner();
  void sync_warp_partner();  // looks where it is now
  PipeShape shape() const { return {x, y, size, direct_t, color}; }
  void take_shape(const PipeShape& shape);
  bool is_pulled_to(const Box& area) const;
  void turn();
  void grow();
  void follow_pointer();

  bool held_ = false;  // the knob
  double anim_ = 0;
  int turns_ = 0, grows_ = 0;  // what comes next: 1 counter-clockwise; 1 longer; or -1
  double from_ = 0;            // the angle at which it began to turn
  PipeShape partner_shape_;
};

void Pipe::create() {
  color = editing.tuberia;
  Parent_resource::create();
  partner_shape_ = {x + 2 * kCell, y};
  alarm[2] = 1;
  exception = true;  // until it has made the other one of its pair
}

void Pipe::take_shape(const PipeShape& shape) {
  x = shape.x;
  y = shape.y;
  size = shape.size;
  direct_t = shape.direct_t;
  color = shape.color;
  rotacion = from_ = shape.angle();
  xscale = shape.columns() / 2.0;
  yscale = shape.rows() / 2.0;
}

// --- Pairs -----------------------------------------------------------------------------------

// A level's file holds both in the first one's record.
void Pipe::alarm2() {
  exception = false;
  if (warp == FIRST && !partner() && is_editing()) create_warp_partner().loaded();
}

Pipe& Pipe::create_warp_partner() {
  auto& partner = static_cast<Pipe&>(*world.make(kind(), partner_shape_.x, partner_shape_.y));
  partner.take_shape(partner_shape_);
  partner.warp = PARTNER;
  pair_with(partner);
  return partner;
}

void Pipe::sync_warp_partner() {
  if (partner()) partner_shape_ = static_cast<const Pipe*>(partner())->shape();
}

// --- Files and play --------------------------------------------------------------------------

void Pipe::record(Record& file) {
  sync_warp_partner();
  file("size", size, 0, PipeShape::kLongest);
  file.note("rotacion", rotacion);
  file("direct_t", direct_t, 0, PipeShape::kSides - 1);
  file.note("scalex", s_scalex);
  file("color", color, 0, PipeShape::kColours - 1);
  file("mask", plant);
  file.note("xscale", xscale);
  file.note("yscale", yscale);
  file("warp", warp, PLAIN, FIRST);
  take_shape(shape());

  file("t_x_pos", partner_shape_.x, 0, world.room_width - kCell);
  file("t_y_pos", partner_shape_.y, 0, world.room_height - kCell);
  file("t_size", partner_shape_.size, 0, PipeShape::kLongest);
  file.note("t_rotacion", partner_shape_.angle());
  file("t_direct_t", partner_shape_.direct_t, 0, PipeShape::kSides - 1);
  file.note("t_s_scalex", partner_shape_.mirrored());
  file("t_color", partner_shape_.color, 0, PipeShape::kColours - 1);
  file.note("t_xscale", partner_shape_.columns() / 2.0);
  file.note("t_yscale", partner_shape_.rows() / 2.0);
}

// The first one builds both, so that neither can be missing.
void Pipe::build_for_play() {
  if (warp == PARTNER) return;
  sync_warp_partner();
  auto& live = make<Tuberia>(x, y);
  live.lay(shape());
  if (plant) live.add_plant();
  if (warp != FIRST) return;
  auto& partner = make<Tuberia>(partner_shape_.x, partner_shape_.y);
  partner.lay(partner_shape_);
  live.join(partner);
}

// --- Its window ------------------------------------------------------------------------------

Parent_resource::Properties Pipe::properties() const {
  Properties all{.chosen = color, .warp = can_warp() ? Properties::READY : Properties::GREY};
  for (int colour = 0; colour < PipeShape::kColours; ++colour)
    all.icons.push_back(icon::TUBERIA + colour);
  return all;
}

void Pipe::switch_variant() {
  if (transform >= PipeShape::kColours) {
    if (!can_warp()) return;
    sound_pipes().restart();
    const double right = x + 2 * kCell, left = x - 2 * kCell;
    partner_shape_ = {right < world.room_width ? right : left, y};
    warp = FIRST;
    create_warp_partner();
    return;
  }
  make_puff(x - kPuffAside, y - kPuffAside, spr<"spr_effect_transform">).frame_speed = kPuffSpeed;
  editing.tuberia = color = transform;
}

bool Pipe::accepts(const Parent_resource& other) const {
  return other.is<Vplant_res>() && !plant && warp == PLAIN;
}

void Pipe::take(const Parent_resource&) {
  sound_powerdown().play();
  plant = true;
}

// --- Its knob --------------------------------------------------------------------------------

bool Pipe::is_pulled_to(const Box& area) const {
  const PipeShape::Place middle = shape().head();
  const double px = mouse.x - x - middle.x + kCell, py = mouse.y - y - middle.y + kCell;
  return more(px, area.left) && less(px, area.right) && more(py, area.top) && less(py, area.bottom);
}

void Pipe::press() {
  if (!is_pulled_to(kPulls[direct_t].knob)) return grab();
  held_ = true;
  take_knob();
}

void Pipe::end_step() {
  Parent_resource::end_step();
  if (turns_ != 0)
    turn();
  else if (grows_ != 0)
    grow();
  anim_ = held_ ? anim_ + kBeat : 0;
  if (!held_ || turns_ != 0) return;
  if (mouse.held(Mouse::left)) {
    if (is_pointer_free()) follow_pointer();
    return;
  }
  held_ = false;
  leave_knob(true);
}

void Pipe::follow_pointer() {
  const Pull& pull = kPulls[direct_t];
  if (size == 0 && is_pulled_to(pull.clockwise))
    turns_ = -1;
  else if (size == 0 && is_pulled_to(pull.counter_clockwise))
    turns_ = 1;
  else if (size < PipeShape::kLongest && is_pulled_to(pull.longer))
    grows_ = 1;
  else if (size > 0 && is_pulled_to(pull.shorter))
    grows_ = -1;
}

void Pipe::turn() {
  rotacion += kTurnStep * turns_;
  if (less(std::abs(rotacion - from_), kQuarter)) return;
  const int side = (direct_t - turns_ + PipeShape::kSides) % PipeShape::kSides;
  const PipeShape before = shape();
  take_shape({x, y, size, side, color});
  if (is_barred(kind(), box())) take_shape(before);
  turns_ = 0;
}

// The closed end stays where it is. It stops before its partner: the two go together.
void Pipe::grow() {
  const PipeShape before = shape();
  const bool longer = grows_ > 0;
  const double up = direct_t == Mouth::UP ? kCell * grows_ : 0;
  const double left = direct_t == Mouth::LEFT ? kCell * grows_ : 0;
  take_shape({x - left, y - up, size + grows_, direct_t, color});
  grows_ = 0;
  const bool covers_partner = partner() && partner()->box().touches(box());
  if (longer && (x < 0 || y < 0 || covers_partner || is_barred(kind(), box())))
    return take_shape(before);
  snd<"snd_rieles">.restart();
}

// --- What it looks like ----------------------------------------------------------------------

// With the one under the pointer it shows to where that leads.
void Pipe::draw(Canvas& canvas) {
  const auto* other = static_cast<const Pipe*>(partner());
  if (is_editing() && other && other->is_hovered()) draw_frame(canvas, PLAIN);
  Parent_resource::draw(canvas);
}

void Pipe::draw_body(Canvas& canvas) const {
  const PipeShape shape = this->shape();
  const PipeShape::Place head = shape.head();
  if (plant) {
    constexpr PipeShape::Place kPlants[] = {{-8, -24}, {24, -8}, {8, 24}, {-24, 8}};
    const PipeShape::Place& at = kPlants[direct_t];
    put(canvas, spr<"spr_vplant_res">, global.apariencia, head.x + at.x, head.y + at.y,
        {.angle = rotacion});
  }
  shape.draw([&](Sprite piece, int colour, double dx, double dy,
                 const Look& look) { put(canvas, piece, colour, dx, dy, look); },
             rotacion);
  if (drag.held() || !(held_ || is_hovered())) return;
  put(canvas, held_ ? spr<"spr_pipes_move_drag"> : spr<"spr_tuberias_move">, anim_, head.x, head.y,
      {.angle = rotacion});
}

void Pipe::draw_frame(Canvas& canvas, int shown) const {
  canvas.sprite(grid_selected, shown, x, y, {.xscale = xscale, .yscale = yscale});
}

const Placeable<Tuberia_res, Pipe> tuberia_res{
    {.dress = [](Instance& placed) { placed.sprite = pipe_look().mouth; },
     .footprint = spr<"spr_grid_selected_32x32">,
     .order = PIPES,
     .most = kMostPipes,
     .all_are_read = true,
     .heavy = true}};

}  // namespace
