#pragma once
#include "editor/panels/parent_layout.h"

// One of the twelve cards along the view's upper edge, with a thing at hand; in sound mode, with a
// sound. The one that a press places lies lit up.
class Card_item : public Kind<Card_item, Parent_layout, Desk_button> {
 public:
  bool listens() const override;
  void step() override;

  int value = 0;  // its place, from the left
  KindId obj() const;
  bool active() const;

 protected:
  void press() override;
  void refuse() override;
  Sound hover_sound() const override { return snd<"snd_pass_carditems">; }
  void paint_face(Canvas& canvas) override;
};
