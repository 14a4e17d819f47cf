#pragma once
#include "core/words/kinds.h"
#include "editor/record.h"
#include "engine/world/kind_registry.h"

// All that a level stores: placeholders, ground and decorations.
class Parent_save : public Kind<Parent_save, Instance> {
 public:
  Parent_save() { frame_speed = 0; }

  // In a level's file: the list that it stands in ("": another thing brings it), and what is kept
  // of it beside its type and its place.
  virtual const char* list() const = 0;
  virtual void record(Record& file) = 0;

  virtual void loaded() {}            // from there: it has stood here all along
  virtual void dress() = 0;           // as the style, the theme and what lies around it want it
  virtual void build_for_play() = 0;  // makes what stands here while the level is played

  bool exception = false;  // stays awake while it is far from the view
};
