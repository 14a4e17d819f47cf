#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <type_traits>

#include "engine/picture/canvas.h"
#include "engine/picture/sprite.h"
#include "engine/world/box.h"
#include "engine/world/kind.h"
#include "engine/world/ref.h"

class Instance;
struct Path;

// A field whose writes the world must learn of: what touches a thing is found by an index that
// has to know its place, and only things with a speed are moved.
template <class T, void (Instance::*Told)()>
class Watched {
 public:
  explicit Watched(Instance* owner, T value = T()) : owner_(owner), value_(value) {}
  Watched(const Watched&) = delete;
  Watched& operator=(const Watched& other) { return *this = other.value_; }
  Watched& operator=(T value) {
    if (!(value == value_)) {
      value_ = value;
      (owner_->*Told)();
    }
    return *this;
  }
  operator const T&() const { return value_; }
  const T& get() const { return value_; }
  const T* operator->() const { return &value_; }
  Watched& operator+=(T by) { return *this = value_ + by; }
  Watched& operator-=(T by) { return *this = value_ - by; }
  Watched& operator*=(T by) { return *this = value_ * by; }
  Watched& operator++() { return *this = value_ + 1; }
  Watched& operator--() { return *this = value_ - 1; }

 private:
  Instance* owner_;
  T value_;
};

// The twelve countdowns of a thing. `alarm[3] = 20` runs alarm3() twenty frames later; 0 and -1
// stop it; an alarm that is off reads -1. Fractions run on the first frame at or past them.
class Alarms {
 public:
  static constexpr int kCount = 12;

  class Alarm {
   public:
    Alarm(Alarms& alarms, int index) : alarms_(alarms), index_(index) {}
    Alarm& operator=(double frames) {
      alarms_.set(index_, frames);
      return *this;
    }
    Alarm& operator=(const Alarm& other) { return *this = static_cast<double>(other); }
    operator double() const { return alarms_.get(index_); }

   private:
    Alarms& alarms_;
    int index_;
  };

  explicit Alarms(Instance* owner) : owner_(owner) {}
  Alarm operator[](int index) { return Alarm(*this, index); }
  double operator[](int index) const { return get(index); }

 private:
  friend class World;
  void set(int index, double frames);
  double get(int index) const;

  static constexpr double kOff = -1, kNever = 1e18;

  Instance* owner_;
  // In frames of the world's clock; made when needed.
  std::unique_ptr<std::array<double, kCount>> due_;
  double next_ = kNever;  // none is due earlier
};

// An answer that comes later: to a web request or a dialog.
struct Answer {
  int request = 0;  // what the asking call returned
  bool ok = false;  // arrived, or confirmed
  int status = 0;   // HTTP status, 0 for dialogs
  std::string text;
};

// A thing in a room. Types of things inherit from this through Kind<> and override the events they
// live by; every event is public so that one thing can run another's.
class Instance {
 public:
  using Type = Instance;
  Instance();
  virtual ~Instance();
  Instance(const Instance&) = delete;
  Instance& operator=(const Instance&) = delete;

  virtual KindId kind() const = 0;
  const char* kind_name() const { return ::kind_name(kind()); }

  // Events, in the order of a frame. A type that leaves one out costs nothing in that phase.
  virtual void create() {}   // inside the call that makes it; the maker's writes come after
  virtual void removed() {}  // inside the call that removes it
  virtual void game_start() {}
  virtual void room_start() {}
  virtual void begin_step() {}
  virtual void alarm0() {}
  virtual void alarm1() {}
  virtual void alarm2() {}
  virtual void alarm3() {}
  virtual void alarm4() {}
  virtual void alarm5() {}
  virtual void alarm6() {}
  virtual void alarm7() {}
  virtual void alarm8() {}
  virtual void alarm9() {}
  virtual void alarm10() {}
  virtual void alarm11() {}
  virtual void mouse_enter() {}  // the pointer over the thing's shape
  virtual void mouse_leave() {}
  virtual void mouse_press() {}  // left button, on the thing; reaches all that lie there
  virtual void mouse_hold() {}
  virtual void mouse_release() {}
  virtual void mouse_right_press() {}
  virtual void mouse_right_hold() {}
  virtual void step() {}
  virtual void outside_view() {}  // each frame in which its box lies wholly outside
  virtual void outside_room() {}
  virtual void path_end() {}
  virtual void end_step() {}
  virtual void animation_end() {}
  virtual void answered(const Answer&) {}
  virtual void draw(Canvas& canvas) { draw_self(canvas); }
  virtual void draw_screen(Canvas&) {}  // over the finished picture, in screen pixels
  virtual void room_end() {}
  virtual void game_end() {}

  void draw_self(Canvas& canvas);

  // Its kind's family tree.
  template <class T>
  bool is() const {
    return kind() >= KindOf<T>::id && kind() <= KindOf<T>::last;
  }
  template <class T>
  bool is_exactly() const {
    return kind() == KindOf<T>::id;
  }
  template <class T>
  bool is_child_of() const {  // T is its immediate parent
    return kind_parent(kind()) == KindOf<T>::id;
  }

 private:
  void place_changed();
  void speed_changed();
  void stir();  // it may have to be moved or animated from now on
  void slow_down(double by);
  void measure() const;

 public:
  using Place = Watched<double, &Instance::place_changed>;
  using Speed = Watched<double, &Instance::speed_changed>;
  using Drive = Watched<double, &Instance::stir>;
  using Shape = Watched<Sprite, &Instance::place_changed>;

  // Where it is. Positions are real; boxes are whole pixels.
  Place x, y;
  double xprevious = 0, yprevious = 0;  // at the start of this frame
  double xstart = 0, ystart = 0;        // where it was made

  // How it moves after its step: friction, then gravity (downwards), then the speeds.
  Speed hspeed, vspeed;
  Drive gravity, friction;
  double speed() const;      // below 0 while it backs up
  double direction() const;  // degrees, counter-clockwise; kept while it stands still or backs up
  void set_speed(double speed);
  void set_direction(double degrees);
  void set_motion(double speed, double degrees);
  void add_motion(double speed, double degrees);
  void move_towards(double x, double y, double speed);
  // Along a path from where it stands, `speed` pixels a frame (below 0: backwards).
  void follow(const Path& path, double speed);
  void stop_following();

  // What it looks like and what touches it. The mask, if there is one, is touched in place of the
  // sprite; scales widen both; an angle or a mirrored drawing changes neither.
  Shape sprite, mask;
  double frame = 0;
  Drive frame_speed;
  Place xscale, yscale;
  Place angle;
  double alpha = 1;
  Colour colour = kWhite;
  double depth = 0;  // smaller lies over larger
  bool visible = true;
  bool persistent = false;  // stays when the room changes

  // On what it stands or rides, if that can move, or whose part it is: they sleep and wake up
  // together. An unseen part does only as its carrier does.
  Ref<> carrier;
  bool stays_awake = false;  // however far from the view

  Alarms alarm;

  Box box() const {  // empty without a sprite
    if (!box_known_) measure();
    return box_;
  }
  double left() const { return box().left; }
  double top() const { return box().top; }
  double right() const { return box().right; }
  double bottom() const { return box().bottom; }

  // Probes never find the asker. Sleeping and removed things are never found. The first in order
  // of creation answers, or none. `Exactly` tests the other thing's shape in place of its box.
  template <class T>
  T* touching(const Box& area, Exactly exactly = Exactly::box) const;
  template <class T>
  T* at(double px, double py, Exactly exactly = Exactly::box) const {
    return touching<T>({px, py, px, py}, exactly);
  }
  // Its own box (or shape, against the other's shape) moved by dx, dy.
  template <class T>
  T* meeting(double dx, double dy, Exactly exactly = Exactly::box) const;

  // The other's box on the way from one point to another.
  template <class T>
  T* crossing(double x1, double y1, double x2, double y2) const;

  bool touches(const Instance& other, Exactly exactly = Exactly::box) const;

  std::uint64_t id() const { return id_; }  // grows with each thing made; never used again
  bool gone() const { return removed_; }
  bool asleep() const { return asleep_; }
  // It has no turn now: it sleeps, or time stands still for it.
  bool halted() const { return asleep_ || still_; }

 private:
  friend class World;
  friend class Alarms;
  template <class T>
  friend class Ref;
  struct Follow;

  std::uint64_t id_ = 0;
  std::uint32_t slot_ = 0;
  bool removed_ = false;
  bool sleeps_ = false, hidden_ = false;  // why it is asleep: by itself, or behind a picture
  bool asleep_ = false, still_ = false;
  bool place_dirty_ = false;               // the index has to look again
  bool was_moved_ = false;                 // xprevious has to follow at the next frame
  bool moving_ = false, playing_ = false;  // listed as such
  bool armed_ = false;                     // an alarm runs
  bool hovered_ = false;
  long halted_since_ = 0;               // the last frame whose alarms it had
  double xheading_ = 1, yheading_ = 0;  // where it last went: any length, y downwards
  std::uint32_t awake_at_ = 0;          // its place among the awake of its kind
  std::uint32_t cells_ = 0;             // the cells of the index that hold it
  std::uint32_t wanted_ = 0;            // the last round in which one in its area needed it
  Instance* asleep_with_ = nullptr;     // the next in the ring of those who wake up together
  mutable bool box_known_ = false;
  mutable Box box_;
  std::unique_ptr<Follow> follow_;
};

#include "engine/world/world.h"  // the probes' bodies need it
