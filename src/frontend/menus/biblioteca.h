#pragma once
#include <optional>

#include "levelfiles/reader.h"
#include "ui/control.h"
#include "ui/scroller.h"

// The screen that shows the player's levels. Opened from the editor, it lets one be picked for the
// desk.
class Biblioteca : public Kind<Biblioteca, Instance, Pinned> {
 public:
  void create() override;
  void step() override;    // looks into one level after another
  void alarm0() override;  // there was nothing to pick

  int cont_scroll = 1;  // one more than the rows that are full
  int rows() const;
  double travel() const;                                  // how far the list can move, in pixels
  std::string neighbour(const std::string& level) const;  // the next, or the one before the last
  std::vector<std::string> my_list;

 protected:
  void paint(Canvas& canvas) override;

 private:
  void lay_out_cards();
  void show_present();
  double anim_ = 0;  // of the librarian
};

// A level: what it looks like, and its name.
class Gb_button : public Kind<Gb_button, Instance, Control> {
 public:
  void create() override;
  bool listens() const override;
  bool in_sight() const override;  // the keys lead to it
  bool is_shown() const;           // at least a part of it
  Shift shift() const override;

  std::string texto;  // its file's name
  bool is_read = false;
  void read();

 protected:
  void press() override;
  void paint(Canvas& canvas) override;
  void paint_face(Canvas& canvas) override;

 private:
  std::optional<LevelLook> level_;  // none: not read yet, or not to be read
};

class Scrollbar2 : public Kind<Scrollbar2, Instance, Scroller> {
 public:
  void create() override;

 protected:
  double travel() const override;
  double row() const override;
  bool is_needed() const override;
};

// Looks into the folder again.
class Btn_reload : public Kind<Btn_reload, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};
