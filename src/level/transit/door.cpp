#include "level/transit/door.h"

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "level/transit/doorpelto.h"

namespace {

constexpr double kDepth = 4, kGlitterDepth = 3, kKeyDepth = -10;
constexpr double kLeafSpeed = 0.12, kLockSpeed = 0.3;  // frames of the picture a frame
constexpr int kWideOpen = 2;                           // frame of the picture

// Frames.
constexpr int kInDoorway = 55, kBeforeOpening = 20, kStaysOpen = 15, kRefusal = 40;

constexpr double kMiddle = 8, kHeroAbove = 16;  // his place in the doorway, from the door's
constexpr double kLeastAbove = 10, kMostAbove = 17;
constexpr double kFloatsAbove = 40;  // in his balloon, whose middle is in it then
constexpr double kSwing = 5;         // degrees

constexpr Levelmanager::Clock kTimer = Levelmanager::TIMER;

void glitter(const Instance& door) {
  Instance& sparkles =
      make_puff(door.x, door.y,
                by_style(spr<"spr_TESK_sparkles_door">, spr<"spr_TESK_sparkles_door">,
                         spr<"spr_sparkles_door">, spr<"spr_TESK_sparkles_door">));
  sparkles.frame_speed = kLockSpeed;
  sparkles.depth = kGlitterDepth;
}

void spend_key() {
  if (--global.keys == 0) remove_all<Key_fallow>();
}

}  // namespace

template class Row<Door, Plain_door>;
template class Row<Door_exit, Plain_door>;
template class Row<Door_switch, Switch_door>;
template class Row<Door_switch_exit, Switch_door>;
template class Row<Door_lock, Locked_door>;
template class Row<Door_lock_exit, Locked_door>;

void Doorway::create() {
  depth = kDepth;
  mask = spr<"spr_door">;
  show(CLOSED, looks().opening, 0);
}

void Doorway::join(Doorway& other) {
  other_ = other;
  other.other_ = *this;
}

void Doorway::show(State next, Sprite picture, double speed) {
  state = next;
  sprite = picture;
  frame = 0;
  frame_speed = speed;
}

void Doorway::draw(Canvas& canvas) { canvas.sprite(sprite, frame, x, y); }

// --- In and out ------------------------------------------------------------------------------

void Doorway::step() {
  auto* hero = first<Hero>();
  if (hero == nullptr || !keys.held(global.arriba) || !is_usable() || !is_before(*hero)) return;
  take_in(*hero);
  open();
}

bool Doorway::is_before(const Hero& hero) const {
  const double above = y - hero.y, aside = hero.x - x;
  const double highest = global.powerup == BALLOON ? kFloatsAbove : kMostAbove;
  return other_ && !refuses_ && hero.state < Hero::AIRBORNE && hero.inclown == Hero::ON_FOOT &&
         hero.box().touches(box()) && more(above, kLeastAbove) && less(above, highest) &&
         at_least(aside, 0) && at_most(aside, 2 * kMiddle);
}

void Doorway::take_in(Hero& hero) {
  if (Levelmanager* manager = level()) {
    time_blow_ = manager->alarm[kTimer];
    manager->alarm[kTimer] = 0;
  }
  auto& figure = make<Doorpelto>(hero.x, y - kHeroAbove);
  figure.take_place_of(hero);
  visitor_ = figure;
}

void Doorway::open() {
  sound_door_open().play();
  show(OPENS, looks().opening, kLeafSpeed);
  alarm[GOES_OVER] = kInDoorway;
}

void Doorway::alarm0() {
  if (!visitor_ || !other_) return;
  if (Levelmanager* manager = level()) manager->alarm[kTimer] = time_blow_;
  other_->refuses_ = true;
  other_->alarm[ACCEPTS] = kRefusal;
  show(CLOSED, looks().opening, 0);
  make<Doorpelto_exit>(other_->x + kMiddle, other_->y - kHeroAbove).follow(*visitor_);
  remove(*visitor_);
  alarm[SHUTS_OTHER] = kStaysOpen;
  Passenger::move_view(other_->x + kMiddle, other_->y, other_->x);
}

void Doorway::alarm1() {
  if (other_) other_->show(CLOSES, looks().closing, kLeafSpeed);
}

void Doorway::animation_end() {
  if (state == OPENS) {
    state = OPEN;
    frame = kWideOpen;
    frame_speed = 0;
  } else if (state == CLOSES) {
    show(CLOSED, looks().opening, 0);
    sound_door_close().play();
  }
}

// --- The three kinds -------------------------------------------------------------------------

Doorway::Looks Plain_door::looks() const { return {in_style<"door">(), in_style<"door_close">()}; }

Doorway::Looks Switch_door::looks() const {
  return {in_style<"door_switch">(), in_style<"door_switch_close">()};
}

bool Switch_door::is_usable() const { return coin_switch_plays(); }

void Switch_door::step() {
  if (state == CLOSED) sprite = is_usable() ? looks().opening : in_style<"door_switch_outline">();
  Doorway::step();
}

Doorway::Looks Locked_door::looks() const {
  return {in_style<"doorlock_unlock">(), in_style<"doorlock_unlock_close">()};
}

void Locked_door::create() {
  Doorway::create();
  sprite = in_style<"doorlock_anim">();
}

void Locked_door::step() {
  swing();
  if (lock != LOCKED) return Doorway::step();
  auto* hero = first<Hero>();
  if (hero == nullptr || !is_before(*hero)) return;
  if (global.keys > 0 && keys.held(global.arriba))
    unlock(*hero);
  else if (keys.pressed(global.arriba))
    refuse();
}

void Locked_door::refuse() {
  if (swing_ == STILL) swing_ = TO_LEFT;
  const Sound rattle = by_style(snd<"snd_oneway">, snd<"snd_KAVRA_doorlock">);
  if (!rattle.playing()) rattle.play();
}

void Locked_door::swing() {
  if (swing_ == TO_LEFT && at_most(tilt_, -kSwing)) swing_ = TO_RIGHT;
  switch (swing_) {
    case STILL:
      return;
    case TO_LEFT:
      --tilt_;
      return;
    case TO_RIGHT:
      if (less(tilt_, kSwing))
        ++tilt_;
      else
        swing_ = BACK;
      return;
    case BACK:
      if (more(tilt_, 0))
        --tilt_;
      else
        swing_ = STILL;
  }
}

void Locked_door::unlock(Hero& hero) {
  take_in(hero);
  spend_key();
  glitter(*this);
  Instance& key = make_puff(x, y, in_style<"doorlock_anim_key">());
  key.frame_speed = kLockSpeed;
  key.depth = kKeyDepth;
  by_style(snd<"snd_TESK_doorlock_open">, snd<"snd_TESK_doorlock_open">, snd<"snd_doorlock_open">,
           snd<"snd_KAVRA_doorlock_open">)
      .play();
  lock = TURNS;
  frame_speed = kLockSpeed;
  static_cast<Locked_door*>(other())->be_unlocked();
}

void Locked_door::be_unlocked() {
  glitter(*this);
  lock = UNLOCKED;
  show(CLOSED, looks().opening, 0);
}

void Locked_door::animation_end() {
  if (lock != TURNS) return Doorway::animation_end();
  lock = UNLOCKED;
  show(CLOSED, looks().opening, 0);
  alarm[OPENS_NOW] = kBeforeOpening;
}

void Locked_door::draw(Canvas& canvas) {
  if (lock == UNLOCKED) return Doorway::draw(canvas);
  canvas.sprite(sprite, frame, x + kMiddle, y, {.angle = tilt_});
}
