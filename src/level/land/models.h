#pragma once
#include "core/words/solids.h"
#include "level/land/sizable.h"

class Hero;

// What a level's land is made of while it is played. None of it is animated.

// A solid column above a cell in the room's top row, or below one in the lowest; else none.
Solid* extend_beyond_room(const Instance& cell);

// A cell of ground that something can touch.
class Modelsolid : public Kind<Modelsolid, Solid> {
 public:
  void create() override;
  void alarm0() override;  // goes on beyond the room's edge
  void removed() override;
  void draw(Canvas& canvas) override;

  Ref<Solid> mysolid;  // above or below the room
};

// A cell of ground with ground all around. A hero who was pushed into it is stuck.
class Modelbgo : public Kind<Modelbgo, Instance> {
 public:
  void create() override;
  static void contacts(Contacts<Modelbgo> on);

 private:
  void hold(Hero& hero);
};

// A decoration on the ground.
class Modelbgo_dec : public Kind<Modelbgo_dec, Modelbgo> {
 public:
  void create() override;
  static void contacts(Contacts<Modelbgo_dec> on) { on.ignore<Pelto>(); }
};

// A platform of many cells with a top to stand on: a semisolid one, a mushroom or a bridge.
class Modelsizable : public Kind<Modelsizable, Instance> {
 public:
  enum Type { BOX, CAP_AND_STALK, ROW };

  void create() override;
  void alarm0() override;  // its top
  void removed() override;
  void draw(Canvas& canvas) override;

  void draw_box(Canvas& canvas);
  void draw_cap_and_stalk(Canvas& canvas);
  void draw_row(Canvas& canvas);

  int type = BOX;
  int size_x = 3, size_y = 3;  // in cells
  Ref<Solidtop> solidtop;

 private:
  PutTile onto(Canvas& canvas) const;
};
Modelsizable& build_sizable(double x, double y, Modelsizable::Type type, Sprite strip, int columns,
                            int rows);
