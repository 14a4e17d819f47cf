#pragma once
#include "core/words/kinds.h"
#include "engine/outside/input.h"
#include "engine/world/kind_registry.h"

class Control;
class Sheet;

inline constexpr int kDoubleClick = 30;  // frames: two presses within them may be one hand's

// Whose press is it? The second press of a double click is no press of its own: within half a
// second, one at the same place counts only on a control that counts each, or where the first did
// nothing. Nobody meant to undo that one, nor to press what it has opened or bared by closing. A
// press that does not count is seen by nobody.
class Presses : public Kind<Presses, Instance> {
 public:
  void create() override { persistent = true; }
  void begin_step() override;  // before all that can be pressed

 private:
  // A control, known by its place: some are made anew by every press. Else the window or panel that
  // lies there, or the room, as near as it is seen.
  struct Met {
    KindId kind = kNoKind;
    double x = 0, y = 0;
    bool operator==(const Met&) const = default;
  };
  static Met met_by(const Control* control);
  bool is_same_place() const;
  void judge(Mouse::Button button);
  void remember(const Met& met);

  Ref<Sheet> missed_;                // it fell beside all that lies on this one
  Met met_;                          // by the last press that counted
  bool took_ = false;                // that was a control, and it listened
  bool deletes_ = false;             // one that deletes
  long counted_at_ = -kDoubleClick;  // when that was, by the world's clock
  double x_ = 0, y_ = 0;             // and where on the view
  bool led_on_ = false;              // the direction keys have led the pointer on since
  bool asks_ = false;                // a text dialog lies over everything, and takes the presses
};

// The control in front that a press reaches now, whether or not it can take one.
const Control* pointed_at();
