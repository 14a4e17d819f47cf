#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// Runs the editor's room, while its level is edited and while it is tried there. While it is
// edited, this is what the view follows.
class Editormanager : public Kind<Editormanager, Instance> {
 public:
  enum Timer { NEXT_GHOST = 1 };

  void create() override;
  void begin_step() override;  // zooms, and stays inside the view
  void step() override;        // follows the keys
  void end_step() override;    // says whose they are
  void game_end() override;    // what lies here waits for the next time
  void alarm1() override;      // a ghost for the trail

  enum Zoom { NEAR, GOES_FAR, FAR, COMES_NEAR } zoom = NEAR;
  void zoom_out();  // not where the whole room is seen already
  void zoom_in();
  void zoom_to_pointer();  // from the far view to that place
  // What was dropped where a panel gave way to the hand: that comes back, and the view goes on
  // until a cell of the thing lies beside it.
  void keep_in_sight(const Instance& dropped);
  void show_mark();  // the view goes to the hero's mark, unless it is to be seen already

  int panel_circle = 0;  // the palette's page
  // The four signs that pairs of doors bear, for each kind: those taken.
  std::array<bool, 4> door_symbols{}, door_p_symbols{}, door_l_symbols{};

 private:
  void animate_zoom();
  void stay_in_view();
  void scroll();
  void scroll_by_wheel();
  void scroll_to_dropped();
  static void cull();             // what lies far away sleeps
  double xhand_ = 0, yhand_ = 0;  // the pointer on the view, a frame ago
  Ref<> dropped_;                 // may have to come into sight
  bool points_ = false;           // the keys lead the pointer, not the hero's mark
};

// That of this room, or none.
inline Editormanager* editor() { return first<Editormanager>(); }
bool is_editing();        // and not trying the level just now
bool keys_move_mark();    // and the view with it
bool is_pointer_free();   // it is edited, and no panel or window lies over it
bool is_level_at_hand();  // and it is seen from near: from afar nothing in it can be worked on
// Whether the view can show the hero's mark there beside the panels: at the level's ends it can't.
bool can_be_seen(double mark_x);
