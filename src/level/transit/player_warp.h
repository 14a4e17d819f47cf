#pragma once
#include "level/transit/passenger.h"
#include "level/transit/pipe_shape.h"

// The hero in a pipe: he goes in at one mouth, waits inside while the view moves on, and comes out
// of the other. Where that one is covered he turns back; where both are, he dies.
class Player_warp : public Kind<Player_warp, Instance, Passenger> {
 public:
  void create() override;
  void enter(Hero& hero, const Mouth& from, const Mouth& to);  // takes his place
  void alarm0() override;                                      // comes out
  void alarm1() override;                                      // the way out was covered
  void alarm2() override;                                      // looks whether it is
  void alarm3() override;                                      // is under way to the other mouth
  void step() override;
  void end_step() override;  // picture
  void draw(Canvas& canvas) override;

  void pipe_sound();

 protected:
  Seat seat() const override;

 private:
  enum Timer { COMES_OUT, TURNS_BACK, LOOKS, PASSES };
  void arrive();  // in the mouth that he is to come out of
  const Mouth& mouth() const { return stage_ == GOES_IN ? from_ : to_; }
  double way() const;
  bool is_inside() const;
  bool is_out() const;
  bool is_covered() const;
  bool plant_is_out() const;

  Mouth from_, to_;
  enum { GOES_IN, WAITS, GOES_OUT } stage_ = GOES_IN;
  bool turned_back_ = false;
  double x_begun_ = 0, y_begun_ = 0;  // where he was when this part of the way began
};
