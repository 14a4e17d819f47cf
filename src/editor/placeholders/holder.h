#pragma once
#include <algorithm>

#include "core/words/contents.h"
#include "editor/parent_resource.h"

// Takes in what is dropped on it: that is gone then, and comes out in play.
template <class Parent>
class Holder : public Parent {
 public:
  bool accepts(const Parent_resource& other) const override {
    return std::ranges::count(contents(), other.kind()) > 0;
  }
  void take(const Parent_resource& other) override {
    snd<"snd_colocar_item_bloque">.play();
    this->sprout = sprite_get_constant_res(other.sprite);
  }
  Sprite content() const override {
    return this->sprout != NO_CONTENT ? constant_get_sprite(this->sprout) : Sprite();
  }

 protected:
  virtual Kinds contents() const = 0;
  void draw_body(Canvas& canvas) const override {
    Parent::draw_body(canvas);
    if (this->sprout != NO_CONTENT) this->put(canvas, spr<"spr_icon_hidden">, 0, 0, mark_below());
  }
  virtual double mark_below() const { return 0; }  // px under its place
};
