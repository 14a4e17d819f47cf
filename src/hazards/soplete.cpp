#include "hazards/soplete.h"

#include <algorithm>

#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "enemies/walkers/pyrrot.h"
#include "hero/hero.h"

namespace {

constexpr int kFirst = 1, kFirstInverted = 130;  // frames
constexpr int kBurns = 120, kDark = 168, kTurnsOver = 10;
constexpr int kFirstShrink = 2, kShrink = 4;
constexpr int kSmallest = 1, kLargest = 3;  // frames of the small flame; 0 is none
constexpr double kGrows = 0.3;
constexpr double kMiddle = 8;

}  // namespace

// --- The beat --------------------------------------------------------------------------------

int Soplete_global::first_flame() const { return kFirst; }
int Soplete_invert_global::first_flame() const { return kFirstInverted; }
KindId Soplete_global::rings() const { return ::kind<Soplete>; }
KindId Soplete_invert_global::rings() const { return ::kind<Soplete_invert>; }

void Ring_beat::create() {
  sprite = in_style<"soplete_ignition">();
  frame_speed = 0;
  alarm[IGNITES] = first_flame();
}

void Ring_beat::alarm0() {
  soplete_num = invisible = false;
  sprite = in_style<"soplete_ignition">();
  frame_speed = kGrows;
  const std::vector<Instance*> all = world.all(rings());
  if (std::ranges::none_of(all, [](const Instance* ring) { return !::outside_view(*ring); }))
    return;
  snd<"snd_soplete">.stop();
  snd<"snd_soplete">.play(*this);
}

void Ring_beat::animation_end() {
  if (soplete_num) return;
  soplete_num = true;
  sprite = in_style<"soplete_flame">();
  frame = 0;
  frame_speed = by_style(0.2, 0.5);
  alarm[BURNS_DOWN] = kBurns;
}

void Ring_beat::alarm1() {
  soplete_num = false;
  sprite = in_style<"soplete_ignition">();
  frame = kLargest;
  frame_speed = 0;
  alarm[SHRINKS] = kFirstShrink;
}

void Ring_beat::alarm2() {
  if (frame > kSmallest) {
    frame -= 1;
    alarm[SHRINKS] = kShrink;
    return;
  }
  frame = 0;
  invisible = true;
  alarm[IGNITES] = kDark;
  gone_dark();
}

void Soplete_global::gone_dark() {
  if (auto* other = first<Soplete_invert_global>()) other->alarm[IGNITES] = kTurnsOver;
}

// --- A gas ring ------------------------------------------------------------------------------

KindId Soplete::beat() const { return ::kind<Soplete_global>; }
KindId Soplete_invert::beat() const { return ::kind<Soplete_invert_global>; }

void Soplete::create() {
  Instance* shared = world.first(beat());
  if (shared == nullptr) shared = world.make(beat(), 0, 0);
  beat_ = static_cast<Ring_beat*>(shared);
  sprite = spr<"spr_soplete_base">;
  frame = global.apariencia;
  frame_speed = 0;
  auto& body = make<Solid>(x - kMiddle, y - kMiddle);
  body.mask = spr<"spr_cell_mask">;
  mysolid_ = body;
}

void Soplete::removed() { remove(mysolid_); }

// What touches the flame depends on where it points.
void Soplete::step() {
  constexpr Sprite kFlames[] = {spr<"spr_soplete_mask_up">, spr<"spr_soplete_mask_right">,
                                spr<"spr_soplete_mask_down">, spr<"spr_soplete_mask_left">};
  direct_t = std::clamp<int>(direct_t, UP, LEFT);
  mask = kFlames[direct_t];
}

bool Soplete::burns() const { return beat_ && !beat_->invisible; }
bool Soplete::is_full() const { return burns() && beat_->soplete_num; }
double Soplete::flame_angle() const { return -90 * direct_t; }

void Soplete::draw(Canvas& canvas) {
  const Look turned{.angle = flame_angle()};
  if (burns()) canvas.sprite(beat_->sprite, beat_->frame, x, y, turned);
  canvas.sprite(sprite, frame, x, y, turned);
}

void Soplete::contacts(Contacts<Soplete> on) {
  on.touch<Pelto>(&Soplete::burn_hero);
  on.touch<Pyrrot>(&Soplete::heat_cooker);
}

void Soplete::burn_hero(Hero& hero) {
  if (is_full()) hero.take_hit();
}

void Soplete::heat_cooker(Pyrrot& cooker) {
  if (burns() && !is_full()) cooker.catch_fire(1);
}
