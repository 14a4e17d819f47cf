#pragma once
#include <vector>

#include "editor/drag.h"
#include "editor/parent_save.h"
#include "editor/pop.h"
#include "ui/presses.h"

struct PlaceableRow;

// A wing or a parachute: its sheet has a frame for each style, and lies at x + dx, y - dy.
struct Worn_picture {
  Sprite sheet;
  double dx = 0, dy = 0;
  bool behind = false;  // it; else before it
};

// A thing while its level is edited: holds what the level stores of it, and is dragged, dropped,
// erased and changed in its window. What a type adds to that stands in its row (editor/placeable.h)
// or, where a row can't tell it, in a child of this class.
class Parent_resource : public Kind<Parent_resource, Parent_save> {
 public:
  void create() override;
  void removed() override;  // with the other of its pair
  void begin_step() override;
  void alarm0() override;  // one frame of a drag, and the drop after the last
  void alarm1() override { pos_cal = false; }
  void mouse_press() override;
  void step() override;      // clears away what it lies on
  void end_step() override;  // is dressed
  void draw(Canvas& canvas) override;

  const char* list() const override { return "NIVEL"; }
  void record(Record& file) override;
  void build_for_play() override;

  // What the buttons of its window do.
  virtual void open_properties();
  virtual void switch_variant();  // to the one numbered `transform`
  virtual void erase();           // audibly, while the pointer is an eraser
  // The dough button: big or small, progressive or not. What is built in a size of its own
  // overrides it to lay itself down when play begins, and has no such button.
  virtual void toggle_form_or_build();
  virtual void toggle_wings();
  void toggle_parachute();

  // What its window shows: an icon for each variant, and the extras that can be changed. With
  // neither it has no window.
  struct Properties {
    std::vector<int> icons = {};
    int chosen = 0;                                    // the present one
    int buttons = 0;                                   // Extras
    enum { NO_BUTTON, GREY, READY } warp = NO_BUTTON;  // which makes a pair of it
  };
  virtual Properties properties() const;
  virtual int extras() const;  // those that it has now

  // What it takes in when one of the two is dropped on the other. That one is gone then.
  virtual bool accepts(const Parent_resource& other) const;
  virtual void take(const Parent_resource& other);
  virtual Sprite content() const { return {}; }  // the picture of what it has taken in

  // Something solid lies right over it and nothing under it.
  bool hangs_from_ceiling() const;
  void frame_around(Sprite frame);  // its cells, which are also its box

  void dress() override;
  virtual void placed();                       // by hand
  bool just_placed() const;                    // so that a quick press may still mean that
  void loaded() override { pos_cal = false; }  // and so it clears nothing away

  // Stored with the level. Types may give them a sense of their own, told there.
  int sprout = 0;           // a content code
  bool progresivo = false;  // a small hero gets dough in its place
  bool wings = false, paracaidas = false, key = false;
  double rotacion = 0;  // degrees
  int direct_t = 0;     // direction or mode
  enum Attachment { STANDS, HANGS, ON_LEFT_WALL, ON_RIGHT_WALL };
  int inup = STANDS;                  // what it is attached to, or as the type says
  bool modo_water = false;            // a fish that swims
  double s_scalex = 1, s_scaley = 1;  // -1 mirrored

  int transform = 0;  // the variant chosen in its window

  Drag drag;
  bool drop_lock = false;  // it may not stay where it is held
  bool pos_cal = true;     // clears away what it lies on
  Pop pop;

  Sprite grid_selected;             // the frame around its cells: plain, and refused. Also its box.
  Worn_picture w_sprite, p_sprite;  // its wings and its parachute

 protected:
  bool is_reachable() const;  // the pointer can work on it now, and nothing lies over it
  virtual void press();       // the left button, while it is reachable
  void grab();
  void take_knob();                 // one of its own
  void leave_knob(bool clears);     // what it has come over since then
  virtual bool lies_badly() const;  // where it is held now
  virtual void dropped() {}         // lies in a new place

  bool is_hovered() const;
  virtual bool shows_wings() const { return true; }
  virtual void draw_body(Canvas& canvas) const;
  virtual void draw_frame(Canvas& canvas, int shown) const;
  // A picture that far from its place; it pops, is dragged and fades with the thing.
  void put(Canvas& canvas, Sprite picture, double shown, double dx = 0, double dy = 0,
           const Look& look = {}) const;

  // Whether one may not reach there: where the hero starts, and into the first and the last ground.
  static bool is_barred(KindId kind, const Box& cells);
  bool has_room(KindId other, double dx, double dy) const;  // in its stead, so far away
  void pair_with(Parent_resource& other);
  const Parent_resource* partner() const { return partner_.even_asleep(); }  // of a pair the other
  // Another placeholder in its stead. It clears only what this one did not cover.
  Parent_resource& turn_into(KindId other, double dx, double dy, int carried);
  void become_variant(int which);  // and the bar and the palette follow
  void lose_mushroom() const;      // that had made it big
  virtual void take_over(const Parent_resource& /*before*/) {}  // what else it keeps of it
  virtual double lower(KindId /*variant*/) const { return 0; }  // how far below it that one lies
  const PlaceableRow& row() const { return *row_; }

 private:
  void drop();
  bool is_taken();
  bool shares_layer(const Instance& other) const;
  bool clears(const Parent_resource& other) const;
  void clear_away();
  void draw_worn(Canvas& canvas, const Worn_picture& worn) const;

  const PlaceableRow* row_ = nullptr;
  Ref<Parent_resource> partner_;
  long placed_at_ = -kDoubleClick;  // the frame
  Box covered_before_;
  double depth_at_rest_ = 0;
};

// Solid to what hangs on ceilings and walls, as ground is.
class Parent_resource_block : public Kind<Parent_resource_block, Parent_resource> {};
