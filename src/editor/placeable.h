#pragma once
#include <array>
#include <functional>
#include <vector>

#include "core/words/editing.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"
#include "editor/parent_resource.h"

// How a thing comes into the editor: one row, in its own file, tells all that the editor, the
// change to playing and back, the level's file and the palette need to know of it.
//
//   const Placeable<Dulm_res> dulm{{.dress = style_sheet<"spr_dulm_res">,
//                                   .play = becomes<Pibbet>(8, 0),
//                                   .order = ENEMIES,
//                                   .variants = &kDulms,
//                                   .buttons = WITH_WINGS | WITH_PARACHUTE,
//                                   .takes_key = true}};
//
// What a row can't tell is a small child of Parent_resource beside it:
// `const Placeable<Firebar_res, Firebar> ...`.

// What a placed thing may have beside itself: asked by its window's buttons and carried over when
// it becomes another variant.
enum Extras : int { WITH_WINGS = 1, WITH_PARACHUTE = 2, WITH_KEY = 4, WITH_MUSHROOM = 8 };

// When playing begins, things are made in this order; those of one step in the family tree's.
enum PlayOrder { LAND, PIPES, MACHINES, PLAIN_THINGS, ENEMIES, ITEMS, GADGETS, BLOCKS, PLAY_STEPS };

// Things of which one is chosen in the window of any of them.
struct Variants {
  std::vector<KindId> kinds;                               // in the order of the buttons
  int EditSession::*memory = nullptr;                      // the one that the palette offers next
  int carried = 0;                                         // the extras that the next one keeps
  enum { NO_CARD, ITS_CARD, ALL_CARDS } cards = ITS_CARD;  // of the bar that follow the choice
};

inline constexpr Worn_picture kOneWing{spr<"spr_wings_editor">};
inline constexpr Worn_picture kWingPair{spr<"spr_wings_pair_editor">};
inline constexpr Worn_picture kLargePair{spr<"spr_wings_items_big_editor">};
inline constexpr Worn_picture kBigWing{spr<"spr_wings_b_editor">};
inline constexpr Worn_picture kParachute{spr<"spr_paracaidas_editor">, 0, 16};
constexpr Worn_picture moved(Worn_picture worn, double dx, double dy) {
  return {worn.sheet, dx, dy};
}
constexpr Worn_picture behind(Worn_picture worn) {
  worn.behind = true;
  return worn;
}

struct PlaceableRow {
  // Its picture, chosen anew in every frame: sets the sprite, its frame and whatever else follows
  // the style, the theme and the time of day.
  std::function<void(Parent_resource&)> dress = {};
  Sprite footprint = {};  // the cells it covers; none: as when it is placed
  Worn_picture wings = kOneWing, parachute = kParachute;

  // Makes the thing itself. None: build_for_play() is its own.
  std::function<Instance*(const Parent_resource&)> play = {};
  PlayOrder order = PLAIN_THINGS;

  const Variants* variants = nullptr;
  int buttons = 0;  // the extras that its window offers
  // What the dough button makes of it: the same in big or small, so far away.
  struct Form {
    KindId kind = kNoKind;
    double dx = 0, dy = 0;
    bool sheds = true;  // shrinking, it lets its dough fall
  } grows = {}, shrinks = {};

  int most = 0;  // that a level may hold; 0: any number
  std::vector<KindId> counted_with = {};
  bool all_are_read = false;  // a level's file may hold more

  bool painted = false;    // laid cell by cell while the button is held
  bool takes_key = false;  // a key dropped on it becomes its own
  bool unlocked = false;   // may be dropped onto others
  // Whether it stays where something else is placed over it; hidden sounds do under light things.
  enum { NEVER, BY_LIGHT_THINGS, ALWAYS } spared = NEVER;
  bool clears = true;       // clears away what it is placed over
  bool heavy = false;       // and what light things spare, as the start and the goal do
  KindId spares = kNoKind;  // but leaves those
};

// The row of a type; none: nobody has brought it into the editor yet.
const PlaceableRow* placeable(KindId kind);
const std::vector<KindId>& placeable_kinds();  // in the order in which playing makes them

// Whether the level holds as many as it may, of this type and those counted with it.
bool is_full(KindId kind);
// The cells that one covers as it is placed, from its place.
const Box& footprint_of(KindId kind);
KindId chosen_variant(KindId kind);  // the one of its family that the palette offers now

void list_placeable(KindId kind, PlaceableRow row);

template <class Name, class Base = Parent_resource>
struct Placeable {
  explicit Placeable(PlaceableRow row) {
    // Brings the type into the program; some have a class of their own.
    using Type = std::conditional_t<std::is_same_v<Name, Base>, Base, Row<Name, Base>>;
    static_assert(sizeof(Type) > 0);
    list_placeable(KindOf<Name>::id, std::move(row));
  }
};

// --- Words for rows --------------------------------------------------------------------------

// One sheet with a frame for each style; one picture for each style.
template <Name Sheet>
void style_sheet(Instance& placed) {
  placed.sprite = spr<Sheet>;
  placed.frame = global.apariencia;
}
template <Name Thing>
void style_pictures(Instance& placed) {
  placed.sprite = in_style<Thing>();
  placed.frame = 0;
}

using Play = std::function<Instance*(const Parent_resource&)>;

// The thing itself, that far from its placeholder. It takes over every field that both have, but
// not `sprout`, which each understands in its own way.
template <class Live>
Play becomes(double dx = 0, double dy = 0) {
  return [=](const Parent_resource& placed) {
    Live& live = make<Live>(placed.x + dx, placed.y + dy);
#define TAKE(field)                       \
  if constexpr (requires { live.field; }) \
  live.field = static_cast<decltype(live.field)>(placed.field)
    TAKE(wings);
    TAKE(paracaidas);
    TAKE(key);
    TAKE(progresivo);
    TAKE(inup);
    TAKE(direct_t);
    TAKE(rotacion);
    TAKE(modo_water);
#undef TAKE
    return &live;
  };
}

// The same without what was put on it: wings and parachutes stay in the editor.
template <class Live>
Play becomes_bare(double dx, double dy) {
  return [=](const Parent_resource& placed) { return &make<Live>(placed.x + dx, placed.y + dy); };
}

// What differs by style; none: nothing is made there.
inline Play becomes_by_style(Play orvo, Play tesk, Play pelk, Play kavra) {
  return [all = std::array{std::move(orvo), std::move(tesk), std::move(pelk), std::move(kavra)}](
             const Parent_resource& placed) {
    const Play& play = all[global.apariencia];
    return play ? play(placed) : nullptr;
  };
}
