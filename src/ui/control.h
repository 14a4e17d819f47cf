#pragma once
#include "engine/sound/sound.h"
#include "ui/pinned.h"

// A button, card or tab. It shows that the pointer is on it, that it is held down and that it
// can't be used now; its own file says what it looks like and what a press does.
class Control : public Pinned {
 public:
  Control();
  bool disabled = false;
  bool effect_hover = false;  // the pointer is on it and it would react
  double anim = 0;            // of the marks at its corners
  bool wakes = false;         // shows the second frame while the pointer is on it
  // Two quick presses on it are one, so that none undoes the other; unless each takes it one
  // further, or drags it.
  bool counts_each = false;
  // Whoever presses on there presses nothing that comes to lie under his hand, until he pauses.
  bool deletes = false;
  void wait(int frames);  // takes no press so long: it comes unasked, under a busy hand

  // Without a mouse. Enter presses what the keys have led the pointer to; else, or in any case, the
  // one that says so. Escape presses the one that leads back.
  enum ByEnter { NOT, ELSE, ANYWAY } by_enter = NOT;
  virtual void entered() { mouse_press(); }
  bool leads_back = false;
  bool comes_first = false;  // on it the pointer begins; else on what Enter presses
  void be_cross();           // the round one that closes a window

  // Whether a press does something now. Controls with rules of their own ask this first.
  virtual bool listens() const;
  // Whether one ever does: the keys lead the pointer there, to the middle of its face.
  virtual bool takes_presses() const { return !disabled; }
  virtual Box face() const { return box(); }
  Shift heart() const { return {face().xcentre(), face().ycentre()}; }
  bool is_new() const;  // the key that made it is still going down
  virtual bool can_hover() const { return listens(); }
  // What stands in a list may have slid out of it.
  virtual bool in_sight() const { return true; }

  void mouse_enter() override;
  void mouse_leave() override;
  void mouse_press() override;
  void step() override;
  void draw_marks(Canvas& canvas, double inset = 0);

 protected:
  bool is_ready() const;  // done with waiting
  virtual void press() {}
  virtual void refuse() {}  // a press that it can't take now
  virtual Sound hover_sound() const { return snd<"snd_panel_right_move">; }

  // Its face; the marks are drawn over it.
  virtual void paint_face(Canvas& canvas);
  void paint(Canvas& canvas) override;
  Look look() const;  // for all that its face is made of: greyed, or darker while held

 private:
  bool over_ = false, held_ = false;
  long ready_at_ = 0;
  const long born_;
};

Control* marked_control();  // the one with marks at its corners, or none
