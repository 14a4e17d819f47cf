#pragma once
#include "core/words/editing.h"
#include "engine/outside/input.h"
#include "ui/pointer.h"

class Parent_resource;

// A part of the desk that slides out of the view, to show what lies below, and back.
struct Slide {
  enum State { IN_PLACE, GOES, COMES, OUT } state = IN_PLACE;
  double anim = 0;  // px that it has gone

  void hide() {
    if (state == IN_PLACE || state == COMES) state = GOES;
  }
  void show() {
    if (state == OUT || state == GOES) state = COMES;
  }
  void step(double way, double step);
  // Goes at most so far while `away`, and comes back once it may.
  void give_way(bool away, bool back, double way, double step);
};

// The editor's pointer: on the level it places, paints, picks up and erases.
class Cursor : public Kind<Cursor, Pointer> {
 public:
  void begin_step() override;
  void step() override;
  void draw_screen(Canvas& canvas) override;

  // What it is over.
  enum Place { LEVEL, DESK, MARKER } dont_move = LEVEL;
  const Parent_resource* under() const { return under_.get(); }  // the one in front
  Box cell() const;
  struct Landing {
    Box cells;
    bool free;  // a press places it there
  };
  std::optional<Landing> landing() const;  // what the selected thing would cover

  // The button went down on the level and is held. What it paints, erases or pulls began there; a
  // press on anything else never comes to work on the level, wherever the hand goes.
  bool strokes(Mouse::Button button) const { return strokes_[button]; }

  // A thing that hangs on it, until its button is let go or the thing is gone.
  void carry(Instance& thing);
  bool move() const { return bool(carried_); }
  bool carries_thing() const;  // and not the hero's mark
  bool move_tuberia = false;   // a handle of a placed thing is held
  bool holds() const { return move() || move_tuberia; }
  bool move_view = false;  // near the view's edge it pushes the view on

  Slide right, left, top, creator;  // the three panels, and the corner with the play button
  void hide_side_panels();
  void show_side_panels();

 private:
  void look_below();
  void find_front();
  bool is_over_desk() const;
  bool works_on_level() const;
  void follow_strokes();
  void close_panel();
  void slide();
  void show_content(Canvas& canvas) const;
  void place_or_paint();
  template <class Work>
  void along_stroke(Work work);
  void paint_on();
  void erase_on();
  std::optional<double> free_height() const;
  bool is_free(const Box& area) const;
  void place_selected();
  void erase_with_right_button();

  Ref<Parent_resource> under_;
  Ref<> carried_;
  std::array<bool, Mouse::kButtons> strokes_{};
  bool paints_ = false;               // the left one went down to place something
  double xstroke_ = 0, ystroke_ = 0;  // how far it has painted
};

inline Cursor* pointer() { return first<Cursor>(); }
// While a handle is held, the room may grow narrower and wide again: nothing is cut off yet.
inline bool is_handle_held() { return pointer() != nullptr && pointer()->move_tuberia; }
void select(KindId kind);  // the type that a press places; kNoKind: none
void start_erasing();
void stop_erasing();
