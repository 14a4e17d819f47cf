#pragma once
#include <array>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/world/instance.h"

// A place: rooms are constants, told apart by identity.
struct Room {
  const char* name;
  int width, height;
  void (*furnish)();  // makes its first things, in order
};

// One of the pictures behind everything, or before some of it; wrapped across the view.
struct Background {
  Sprite image;
  double x = 0, y = 0;
  double hspeed = 0, vspeed = 0;
  bool visible = true;
  bool across = true, down = false;  // repeated
  bool stretched = false;            // over the whole room
  double depth = 1e9;                // drawn before the things of the same depth
  Colour colour = kWhite;
  double alpha = 1;
};

// Everything that lives, and the clock that gives each its turn.
class World {
 public:
  static constexpr int kViewWidth = 384, kViewHeight = 216;
  static constexpr int kBackgrounds = 8;

  World();
  ~World();

  // One frame of rules; the drawing is separate, so that a run without pictures is fast.
  void frame();
  void draw(Canvas& game_image);     // the room, by depth
  void draw_screen(Canvas& screen);  // the screen pass
  // Has the pictures that may soon be seen unpacked meanwhile, for an image of this density.
  void unpack_ahead(int density) const;
  long clock() const { return clock_; }  // frames since the program's start

  // Rooms change after the running frame: all `room_end`, the things dropped, the new room's made,
  // all `room_start`. The persistent ones stay and get both events.
  void enter(const Room& room);
  void restart_room() { enter(*room_); }
  bool leaving() const;  // another room begins with the next frame
  const Room& room() const { return *room_; }
  bool in(const Room& room) const { return room_ == &room; }
  double room_width = 0, room_height = 0;  // levels set their own
  std::array<Background, kBackgrounds> backgrounds;
  Colour sky = kBlack;  // behind the backgrounds
  // Something hides the whole room, as while it changes: what lies behind all things is not drawn.
  bool covered = false;
  void end_game();  // runs all `game_end`
  void reset();     // back to before the first room, for the next scripted run

  // The part of the room that is seen: centred on the thing followed, inside the room. A room
  // begins with 384 x 216 pixels; the picture stays as large, whatever it shows.
  Ref<Instance> follow;
  double view_width = kViewWidth, view_height = kViewHeight;
  Box view() const;
  void look_at(double x, double y);  // the view's corner, while it follows nothing

  // Making and removing.
  Instance* make(KindId kind, double x, double y);  // none: a type not built yet
  void remove(Instance& thing);                     // harmless on one that is gone
  void drop(Instance& thing);                       // removes without the removal event

  // Looking things up, in order of creation.
  Instance* first(KindId family, bool sleepers = false) const;
  int count(KindId family, bool sleepers = false) const;
  std::vector<Instance*> all(KindId family, bool sleepers = false) const;
  Instance* touching(KindId family, const Box& area, Exactly exactly, const Instance* asker) const;
  void touching_all(KindId family, const Box& area, const Instance* asker,
                    std::vector<Instance*>& found, bool sleepers = false) const;
  Instance* meeting(KindId family, const Instance& asker, double dx, double dy,
                    Exactly exactly) const;
  Instance* crossing(KindId family, double x1, double y1, double x2, double y2,
                     const Instance* asker) const;

  // All that may be seen in an area, and some that lie close to it.
  std::vector<Instance*> around(const Box& area) const;
  bool hears_pointer() const;  // something shown has mouse events

  // Sleeping things get no events, are not drawn and are found by nothing.
  void sleep(Instance& thing);
  void wake(Instance& thing);  // and all that fell asleep together with it
  void sleep_family(KindId family);
  void wake_family(KindId family);
  void wake_all();
  void wake_area(const Box& area);

  // Time stands still for all but the cause and those of whom `goes_on` is true, until go_on() or
  // until the cause is gone: they have no events, and their alarms, speeds and pictures wait. Of
  // several causes the latest counts.
  using Test = bool (*)(const Instance&);
  enum class Stillness {
    seen,   // found and touched as before. What is made meanwhile stands still, too
    hidden  // a picture covers them, and they are as if asleep. What is made meanwhile goes on
  };
  void stand_still(const Instance& cause, Test goes_on, Stillness = Stillness::seen);
  void go_on(const Instance& cause);

  // Lets sleep whoever of these families is outside its area, and wakes whoever is inside. Who is
  // carried does so with its carrier: they are awake while one of them is in its area. A type
  // belongs to the first family that it is of; all others are left alone.
  struct Bed {
    KindId family;
    Box area;
    bool underneath = false;  // also awake in the columns of those whom their company keeps awake
  };
  void let_sleep(std::span<const Bed> beds);

  // Delivers to who asked, if it still exists, before the next frame's steps.
  void answer(const Ref<Instance>& who, Answer answer);

 private:
  friend class Instance;
  friend class Alarms;
  template <class T>
  friend class Ref;
  void change_room();
  void rouse(Instance& thing);  // alone
  void draw_background(Canvas& canvas, const Background& layer) const;
  Instance* lookup(std::uint32_t slot, std::uint64_t id, bool sleepers) const;
  // `shape`: who stands in the area with its own shape.
  Instance* find(KindId family, const Box& area, Exactly exactly, const Instance* asker,
                 const Instance* shape) const;
  struct Impl;
  std::unique_ptr<Impl> impl_;
  const Room* room_ = nullptr;
  long clock_ = 0;
  double xview_ = 0, yview_ = 0;  // the view's corner when it follows nothing that is awake
};
extern World world;

template <class T>
Ref<T>::Ref(const T* thing) {
  if (thing == nullptr) return;
  const auto* instance = static_cast<const Instance*>(static_cast<const void*>(thing));
  slot_ = instance->slot_;
  id_ = instance->id_;
}
template <class T>
T* Ref<T>::get() const {
  return static_cast<T*>(static_cast<void*>(world.lookup(slot_, id_, false)));
}
template <class T>
T* Ref<T>::even_asleep() const {
  return static_cast<T*>(static_cast<void*>(world.lookup(slot_, id_, true)));
}

// The words that game code uses.
template <class T>
T* as(Instance* thing) {  // works for types that are only named
  return static_cast<T*>(static_cast<void*>(thing));
}
template <class T>
T& make(double x, double y) {
  static_assert(sizeof(T) > 0, "include its header, or use make_kind");
  return static_cast<T&>(*world.make(KindOf<T>::id, x, y));
}
// For types that are only named, or known as a value: makes nothing where one is not built yet.
template <class T>
Instance* make_kind(double x, double y) {
  return world.make(KindOf<T>::id, x, y);
}
inline void remove(Instance& thing) { world.remove(thing); }
template <class T>
void remove(const Ref<T>& thing) {  // if it is still there, also asleep
  if (T* there = thing.even_asleep())
    world.remove(*static_cast<Instance*>(static_cast<void*>(there)));
}
template <class T>
T* first() {
  return as<T>(world.first(KindOf<T>::id));
}
template <class T>
bool exists() {
  return world.first(KindOf<T>::id) != nullptr;
}
template <class T>
int count() {
  return world.count(KindOf<T>::id);
}
// All of a family at this moment; ones removed on the way are skipped.
template <class T, class Body>
void each(Body body, bool sleepers = false) {
  for (Instance* thing : world.all(KindOf<T>::id, sleepers))
    if (!thing->gone()) body(*as<T>(thing));
}
template <class T>
void remove_all() {
  for (Instance* thing : world.all(KindOf<T>::id)) world.remove(*thing);
}
template <class T>
T* touching(const Box& area, Exactly exactly = Exactly::box) {
  return as<T>(world.touching(KindOf<T>::id, area, exactly, nullptr));
}
inline bool is_kind(const Instance* thing, KindId family) {
  return thing != nullptr && is_family(thing->kind(), family);
}

template <class T>
T* Instance::touching(const Box& area, Exactly exactly) const {
  return as<T>(world.touching(KindOf<T>::id, area, exactly, this));
}
template <class T>
T* Instance::meeting(double dx, double dy, Exactly exactly) const {
  return as<T>(world.meeting(KindOf<T>::id, *this, dx, dy, exactly));
}
template <class T>
T* Instance::crossing(double x1, double y1, double x2, double y2) const {
  return as<T>(world.crossing(KindOf<T>::id, x1, y1, x2, y2, this));
}
