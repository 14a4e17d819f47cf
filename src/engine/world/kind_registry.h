#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <type_traits>
#include <vector>

#include "engine/world/instance.h"

// What the runtime keeps of a built type: how to make one, which events it has, what it reacts to.
struct Contact {
  // Which of the family it means: the others are not even looked at.
  using Means = bool (*)(KindId other);
  // Whether these two would do anything: asked of all in a crowd, before they are put in order.
  using Matters = bool (*)(const Instance& self, const Instance& other);
  KindId with;
  std::function<void(Instance& self, Instance& other)> react;
  Means means = nullptr;      // all
  Matters matters = nullptr;  // always

  bool is_for(KindId other) const {
    return react && is_family(other, with) && (means == nullptr || means(other));
  }
};

struct KindType {
  bool claimed = false;                           // a class has this name
  std::unique_ptr<Instance> (*make)() = nullptr;  // none: not built yet
  bool begin_step = false, step = false, end_step = false;
  bool draw = false;  // anywhere; others are only drawn where they are seen
  bool draw_screen = false, animation_end = false;
  bool mouse = false, outside_view = false, outside_room = false;
  std::vector<Contact> contacts;                     // its own declarations
  void (*declare)(std::vector<Contact>&) = nullptr;  // run once, after the parent's
  std::vector<KindRun> partners;                     // whom it reacts to, in order
  bool choosy = false;                               // some of them don't always matter
  bool complete = false;

  // Whom to ask whether it reacts to one of that kind; none when it always does.
  void ask(KindId partner, std::vector<Contact::Matters>& asked) const;
};

KindType& kind_type(KindId kind);
// For a class that begins `offset` bytes before its Instance. Ends the program with a plain word
// when that is not 0, because things are told apart by one address, when the family tree names
// another parent, and when another class has the name already.
KindType& claim_kind(KindId kind, KindId parent, std::ptrdiff_t offset);
// With the parents' contacts taken over; the first call for a kind puts them together.
const KindType& complete_kind(KindId kind);

// Collects a type's reactions: on.touch<Pelto>(&Quelo::touch_hero). A child's reaction to the same
// type replaces its parent's. What can lie in crowds says which of the other family it means, or
// when a touch matters: then hundreds in one place cost little.
template <class Self>
class Contacts {
 public:
  explicit Contacts(std::vector<Contact>& list) : list_(list) {}

  template <class Other, class Base, class Argument>
  void touch(void (Base::*react)(Argument&), Contact::Matters matters = nullptr) {
    put<Other>(react, nullptr, matters);
  }
  template <class Other, class Base, class Argument>
  void touch(void (Base::*react)(Argument&), Contact::Means means) {
    put<Other>(react, means, nullptr);
  }
  template <class Other>
  void ignore() {
    put({KindOf<Other>::id, nullptr});
  }

 private:
  template <class Other, class Base, class Argument>
  void put(void (Base::*react)(Argument&), Contact::Means means, Contact::Matters matters) {
    static_assert(std::is_base_of_v<Base, Self>);
    put({KindOf<Other>::id,
         [react](Instance& self, Instance& other) {
           (static_cast<Self&>(self).*react)(*as<Argument>(&other));
         },
         means, matters});
  }
  void put(Contact declared) {
    for (Contact& contact : list_)
      if (contact.with == declared.with) {
        contact = std::move(declared);
        return;
      }
    list_.push_back(std::move(declared));
  }
  std::vector<Contact>& list_;
};

namespace detail {

template <class Self>
concept DeclaresContacts = requires(Contacts<Self> on) {
  Self::contacts(on);
};

// `static constexpr bool draws_in_place = true;` in a type says that its draw() does nothing but
// show it where its sprite lies: it is not called while that is out of view.
template <class Self>
concept DrawsInPlace = Self::draws_in_place;

// Where the Instance lies in a class.
template <class Self>
std::ptrdiff_t instance_offset() {
  constexpr std::uintptr_t kSomewhere = 1 << 16;
  const Instance* base = reinterpret_cast<const Self*>(kSomewhere);
  return static_cast<std::ptrdiff_t>(reinterpret_cast<std::uintptr_t>(base) - kSomewhere);
}

#define OVERRIDES(event) (!std::is_same_v<decltype(&Self::event), decltype(&Instance::event)>)

template <class Self, class Parent>
bool register_kind() {
  KindType& type = claim_kind(kind<Self>, kind<Parent>, instance_offset<Self>());
  if constexpr (!std::is_abstract_v<Self>)
    type.make = [] { return std::unique_ptr<Instance>(new Self); };
  type.begin_step = OVERRIDES(begin_step);
  type.step = OVERRIDES(step);
  type.end_step = OVERRIDES(end_step);
  type.draw = OVERRIDES(draw) && !DrawsInPlace<Self>;
  type.draw_screen = OVERRIDES(draw_screen);
  type.animation_end = OVERRIDES(animation_end);
  type.mouse = OVERRIDES(mouse_enter) || OVERRIDES(mouse_leave) || OVERRIDES(mouse_press) ||
               OVERRIDES(mouse_hold) || OVERRIDES(mouse_release) || OVERRIDES(mouse_right_press) ||
               OVERRIDES(mouse_right_hold);
  type.outside_view = OVERRIDES(outside_view);
  type.outside_room = OVERRIDES(outside_room);
  if constexpr (DeclaresContacts<Self>)
    type.declare = [](std::vector<Contact>& list) { Self::contacts(Contacts<Self>(list)); };
  return true;
}

#undef OVERRIDES

}  // namespace detail

// The parent of every type of thing: class Quelo : public Kind<Quelo, Enemyparent>. A class that is
// no type of its own may stand in between, for what several children of one parent share.
template <class Self, class Parent, class Base = Parent>
class Kind : public Base {
  static_assert(std::is_base_of_v<Parent, Base>);

 public:
  using Type = Self;  // also that of a class between a type and its children
  KindId kind() const override { return KindOf<Self>::id; }

 private:
  static inline const bool registered = detail::register_kind<Self, Parent>();
  using Registered = Use<&registered>;
};

// One class for many types that differ only in data: `template class Row<Quelo_res, Placeholder>;`
// makes Quelo_res a Placeholder with its own place in the family tree. kind() tells them apart.
template <class Name, class Base>
class Row;
template <class Name, class Base>
struct KindOf<Row<Name, Base>> : KindOf<Name> {};
template <class Name, class Base>
class Row : public Kind<Row<Name, Base>, typename Base::Type, Base> {};
