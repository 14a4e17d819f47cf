#pragma once
#include <string>

#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// The short message that slides up at the bottom right. toast() in core/words/helpers.h shows one.
class Toast : public Kind<Toast, Instance> {
 public:
  void create() override;
  void step() override;
  void alarm0() override;
  void draw(Canvas& canvas) override;
  void show_thing(KindId placeholder);  // beside its text

  double xx = 0, yy = 0;  // its corner on the view, before it slides up
  int ancho = 130;        // its width
  std::string texto;
  int icon = 0;
  KindId thing = kNoKind;

  int anim = 0;  // how far up it has slid
  enum { rising, holding, leaving } ready = rising;
};
