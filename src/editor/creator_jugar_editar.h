#pragma once
#include "core/words/roles.h"
#include "engine/sound/sound.h"
#include "ui/control.h"

class Pelto_editor;

// The button in the corner: from editing a level to trying it in the same room, and back.
class Creator_jugar_editar : public Kind<Creator_jugar_editar, Instance, Control>,
                             public PlaySwitch {
 public:
  enum Timer { TURNS, DESK_GONE = 4, DESK_BACK, TO_PLAYING, TO_EDITING, TURNS_BACK };

  void create() override;
  void step() override;    // remembers where the hero stood
  void alarm0() override;  // turns there
  void alarm8() override;  // and back
  void alarm4() override;  // the desk is out of the way
  void alarm5() override;  // the desk comes back
  void alarm6() override;  // to playing
  void alarm7() override;  // to editing

  bool ends_run() const override { return alarm[TURNS] > 0 && alarm[TO_EDITING] > 0; }
  void request_toggle() override;  // once the hero has changed his form
  void toggle();

  bool listens() const override;
  Shift shift() const override;

  Sound music_editor;  // the tune of the desk
  void play_editor_music(Sound tune);

 protected:
  void press() override { request_toggle(); }
  void paint_face(Canvas& canvas) override;

 private:
  void begin_run();
  void end_run();
  void start_at(Pelto_editor& mark, const Box& view);  // the hero, in its place
  void place_hero(double x, double y, int direct);
  void put_mark_back();
  bool is_ground_under(const Hero& hero) const;

  double turn_ = 0;  // degrees of its face; what lies behind it turns the other way
  std::uint64_t last_before_run_ = 0, last_of_level_ = 0;  // things
  struct {
    double x = 0, y = 0;
  } stood_;  // where the hero last could have started
};
