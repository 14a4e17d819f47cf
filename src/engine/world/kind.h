#pragma once
#include <array>
#include <cstdint>
#include <span>
#include <string_view>

class Instance;

// Every type of thing has a number; the family tree lists them depth first, so that a family is a
// run of numbers.
using KindId = std::int16_t;
inline constexpr KindId kNoKind = -1;

// Where the family tree has a type. Only the page that defines them (core/words/kinds.cpp) knows
// the numbers: were they constants, each new type would build everything anew.
template <class T>
struct KindOf {
  static const KindId id;
  static const KindId last;  // of its family
};

template <>
struct KindOf<Instance> {
  static constexpr KindId id = 0;
  static constexpr KindId last = 0x7fff;
};

struct KindEntry {
  const char* name;
  KindId parent;
  KindId last;  // of its family
};
extern const std::span<const KindEntry> family_tree;  // core/words/kinds.cpp

// Names in level files may mean no type at all: that is nobody's parent, and no one's family.
inline const KindEntry& kind_entry(KindId kind) {
  static constexpr KindEntry kNobody{"", kNoKind, kNoKind - 1};
  return kind == kNoKind ? kNobody : family_tree[static_cast<std::size_t>(kind)];
}
inline const char* kind_name(KindId kind) { return kind_entry(kind).name; }
inline KindId kind_parent(KindId kind) { return kind_entry(kind).parent; }
inline bool is_family(KindId kind, KindId family) {
  return kind >= family && kind <= kind_entry(family).last;
}
// Types as a run of numbers, both ends included.
struct KindRun {
  KindId first, last;
};
KindId kind_named(std::string_view name);  // kNoKind: there is none

template <class T>
inline constexpr const KindId& kind = KindOf<T>::id;

// Lists of types: kinds<Quelo, Spiny> are these very types, families<Quelo, Spiny> these with their
// children.
struct Kinds : std::span<const KindId> {
  explicit constexpr Kinds(std::span<const KindId> types) : span(types) {}
};
struct Families : std::span<const KindId> {
  explicit constexpr Families(std::span<const KindId> types) : span(types) {}
};
template <class... T>
inline const std::array<KindId, sizeof...(T)> listed{kind<T>...};
template <class... T>
inline constexpr Kinds kinds{listed<T...>};
template <class... T>
inline constexpr Families families{listed<T...>};

enum class Exactly { box, shape };
