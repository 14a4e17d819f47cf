#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// Runs the editor's room, while its level is edited and while it is tried there. While it is
// edited, this is what the view follows.
class Editormanager : public Kind<Editormanager, Instance> {
 public:
  void create() override;
  void begin_step() override;  // zooms, and stays inside the view
  void step() override;        // follows the keys
  void alarm0() override;      // the pointer works on the level again
  void alarm1() override;      // a ghost for the trail
  void alarm2() override;      // what lies far away sleeps

  // Who may listen to the pointer: 0 the level and every button; 1 an option panel is open, and the
  // buttons beside it listen; 2 only what lies over all else. Whoever opens something sets it. With
  // nothing open any more it goes back to 0 by itself, so late that the press which closed the last
  // thing places nothing.
  int expand_open = 0;

  enum Zoom { NEAR, GOES_FAR, FAR, COMES_NEAR } zoom = NEAR;
  void zoom_out();  // not where the whole room is seen already
  void zoom_in();

  int panel_circle = 0;  // the palette's page
  // The four signs that pairs of doors bear, for each kind: those taken.
  std::array<bool, 4> door_symbols{}, door_p_symbols{}, door_l_symbols{};

 private:
  void animate_zoom();
  void stay_in_view();
  void scroll();
  void free_pointer();
  double move_velocity = 0;
};

// That of this room, or none.
inline Editormanager* editor() { return first<Editormanager>(); }
bool is_editing();       // and not trying the level just now
bool is_pointer_free();  // edited, and nothing is open
