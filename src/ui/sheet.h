#pragma once
#include <optional>
#include <vector>

#include "engine/picture/canvas.h"
#include "ui/pinned.h"

// What lies over what, as far as the pointer can tell. A panel leaves those controls in reach that
// open other panels; a window takes the pointer for itself.
enum class Layer { desk, panel, window };

// Lies on the view with controls on it, which come and go with it: an option panel, a window, a
// menu. From when it is made until it is gone, the pointer reaches nothing below it. Nobody has to
// lock or free anything.
class Sheet : public Pinned {
 public:
  Sheet();
  ~Sheet() override;

  template <class T>
  T& add(double x, double y) {  // from the view's corner
    T& part = make<T>(0, 0);
    part.sheet = this;
    part.depth = depth - 1;
    part.place_at(x, y);
    parts_.push_back(part);
    return part;
  }
  void clear();  // takes its controls away
  void show_parts(bool shown);
  // From now on all but the sheet, what is added to it, the controller and the pointer stands
  // still; the last picture shows it until the sheet is gone.
  void freeze();
  void removed() override;
  void draw(Canvas& canvas) override;

  Layer layer = Layer::window;  // desk: it covers nothing, and is in reach when what it lies on is
  virtual bool closing() const { return false; }  // on its way out it covers nothing any more

 private:
  std::vector<Ref<>> parts_;
  std::optional<Canvas> back_;
};

// The uppermost layer in use. While it is `desk` the level is free to edit.
Layer open_layer();
void close_sheets();  // whatever lies open
// The panel or window that covers all others; none: the desk is bare.
Sheet* uppermost();
// The one that this sheet is or lies on.
const Sheet* cover_of(const Sheet* sheet);
// Whether the pointer reaches what lies on this sheet, or on the bare desk.
bool in_reach(const Sheet* sheet);

// A sheet that one cannot see, for a while or until it is removed.
class Hush : public Kind<Hush, Instance, Sheet> {
 public:
  enum Timer { ENDS };

  void alarm0() override { remove(*this); }

 protected:
  void paint(Canvas&) override {}
};
