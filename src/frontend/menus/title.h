#pragma once
#include "core/words/roles.h"
#include "frontend/title_letters.h"
#include "ui/control.h"

// The title stands over a level that is played with the keys. Its prompt offers two clapperboards:
// one to build levels, for which the letters drop away, and one to play them.
class Title_controller : public Kind<Title_controller, Instance>, public RestartKeeper {
 public:
  void create() override;
  void step() override;  // Escape ends the game, when he agrees
  void end_step() override;
  void alarm1() override;  // to the editor
  void draw(Canvas& canvas) override;
  void room_end() override;  // what he has taken here stays here

  bool keeps_restart() override;

  enum { idle, dropping, dropped } ready = idle;  // the letters

 private:
  bool player_chooses() const;
  void drop_letters();
  TitleDrop anim_{};
  double solid_ = 1;          // the letters: they step back while a hero is behind them
  std::size_t dropping_ = 0;  // which of them drops
  bool chose_ = false, played_ = false, restart_due_ = false;
};

// The flashing prompt. Once pressed it is the button that leads back.
class Title_oprime : public Kind<Title_oprime, Instance, Control> {
 public:
  void create() override;
  void alarm0() override;  // dark
  void alarm1() override;  // and bright again

 protected:
  void press() override;

 private:
  void invite();
};

// Claps before it does what it is for.
class Clapperboard : public Control {
 public:
  void step() override;
  bool listens() const override;
  bool at_rest() const { return moves_ == still; }

 protected:
  void stand(Sprite board, double x);
  void press() override { moves_ = opening; }
  void paint_face(Canvas& canvas) override;
  virtual void card_action() = 0;

 private:
  double tilt_ = 0;  // degrees: the clapper goes up and the board down
  enum { still, opening, closing } moves_ = still;
};

class Editor_screen : public Kind<Editor_screen, Instance, Clapperboard> {
 public:
  void create() override;

 protected:
  void card_action() override;
};

class Play_screen : public Kind<Play_screen, Instance, Clapperboard> {
 public:
  void create() override;

 protected:
  void card_action() override;
};
