#pragma once
#include "core/parents/physicsparent.h"

class Enemyparent_held;
class Explosion;
class Fireball;
class Hammer;
class Kest_arrow;
class Kest_dash_atack;
class Kest_down_atack;
class Hero;
class Shell_held;
class Spinner;
class Superball;

// What the bosses share. They are no enemies: only what `contacts` lists wears them down, and each
// time that their fire hit points are used up, it counts as a stomp or ends them.
class Bossparent : public Kind<Bossparent, Physicsparent> {
 public:
  void begin_step() override;  // no hop or leap takes it out of the level
  void step() override;
  void draw(Canvas& canvas) override;  // flashes when hit
  static void contacts(Contacts<Bossparent> on);

  void separate();  // two that overlap turn from each other
  void turn_at_ledge();
  void boss_hit_sound();

  int hardness = 0;        // below 2: can be hurt
  int stomp = 0;           // what comes of the hero's feet, see `kTreads`; -1: nobody touches it
  int firehitpoints = 10;  // what it bears before the next hit counts as a stomp
  int hitpoints = 0;       // stomps
  int cooldown = 0;        // frames left of the flash after a hit
  int inv = 0;             // frames in which nothing hurts it after a hit by the spiny helmet
  bool ready = false;      // rests or is hurt: most shots pass through
  int direct = -1;         // where it looks, 1 or -1
  double prevhspeed = 0;   // kept while it stands to attack
  bool wings = false;
  double wings_anim = 0;

 protected:
  // Lesser bosses bear blows more easily, and are stomped where the last ones end.
  struct Build {
    int blow = 5;    // what a sword, an arrow or the fan costs it
    int refill = 0;  // fire hit points after each stomp; 0: it dies when they are used up
  };
  virtual Build build() const { return {}; }
  virtual void touch_hero(Hero& hero);
  bool is_trodden_on(const Hero& hero) const;  // he comes from above
  void flash();                                // was hit

  static constexpr double kLoops = 1e9;
  // A picture from its start, unless it shows already; it stops at that frame.
  void show(Sprite look, double speed, double last = kLoops);
  bool reaches(double key_frame) const;  // its picture; once in each pass
  // Falls, and says whether it has just landed: also where a ceiling on its head kept it down.
  bool lands(const Fall& air);
  bool airborne() const { return airborne_; }
  void take_off(double speed);  // a mere hop where the ceiling is low
  // Of the level: the hero gets its key, and after so many frames its impact is felt.
  void fall_out(int thud);
  bool is_at_ledge() const;
  void draw_flashing(Canvas& canvas, Sprite look, double look_frame, double xlook,
                     double ylook) const;

 private:
  bool is_open() const;  // to all that hurts it
  void hurt(int points, Instance& hitter);
  void tread(Hero& hero);

  bool airborne_ = true;  // until it first stands

  void touch_explosion(Explosion& explosion);
  void touch_shell(Shell_held& shell);
  void touch_arrow(Kest_arrow& arrow);
  void touch_hammer(Hammer& hammer);
  void touch_superball(Superball& ball);
  void touch_fireball(Fireball& ball);
  void touch_flame(Physicsparent& flame);
  void touch_thrust(Kest_down_atack& sword);
  void touch_dash(Kest_dash_atack& sword);
  void touch_blow(Spinner& blow);
  void touch_carried(Enemyparent_held& enemy);
  void touch_icicle(Instance& icicle);
  void touch_rolling(Physicsparent& ball);
};
