/*
 * Drives the global world frame by frame and checks the order of events, motion, alarms, removal,
 * sleep, stillness, probes, rooms, animation and drawing. A typical test places toys and walls in
 * an empty room, lets run play some frames, and compares the diary lines it returns. Functions
 * stored in a toy's when map act in the middle of a phase, which is how changes during a frame are
 * tried. The fixture resets world and input around each test.
 */
#include "engine/world/world.h"

#include <gmock/gmock.h>

#include "engine/outside/input.h"
#include "engine/outside/platform.h"
#include "engine/picture/screen.h"
#include "engine/world/path.h"
#include "tests/engine/drawn.h"
#include "tests/engine/toys.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

using Diary = std::vector<std::string>;

// The room is a constant and its function captures nothing. Going through this variable lets a
// test decide, even with its own locals, what the room is furnished with.
std::function<void()> furnish = [] {};
constexpr Room kRoom{"room", 800, 432, [] { furnish(); }};

struct WorldTest : testing::Test {
  void SetUp() override {
    world.reset();
    input.reset();
    empty_room();
  }
  void TearDown() override {
    // A test may leave a function here that refers to its locals, so it is replaced before the
    // world is reset.
    furnish = [] {};
    world.reset();
    input.reset();
  }

  static void empty_room() {
    furnish = [] {};
    world.enter(kRoom);
    // The room is entered in a frame and not by the call above. Without this run a test would
    // place its things in the time before the change.
    run_frame();
  }

  template <class T = Toy>
  static T& toy(const std::string& name, double x = 0, double y = 0) {
    T& made = make<T>(x, y);
    made.name = name;
    made.sprite = Sprite(&kCell);
    // The cell has four frames; standing still keeps "animation end" out of the diary unless a
    // test wants it.
    made.frame_speed = 0;
    return made;
  }
  template <class T = Wall>
  static T& wall(double x, double y) {
    T& made = make<T>(x, y);
    made.sprite = Sprite(&kCell);
    return made;
  }

  // What happens in the next frames, to all or to one.
  static Diary run(int frames = 1, const std::string& whom = "") {
    // The old diary is lost with each call. The filter compares the beginning of the line, so "b"
    // or "b alarm 1" both work, and an empty text keeps everything.
    diary.clear();
    for (int i = 0; i < frames; ++i) run_frame();
    std::erase_if(diary, [&whom](const std::string& line) { return !line.starts_with(whom); });
    return diary;
  }
  // The frame from now in which something happens; 0: not soon.
  static int frame_of(const std::string& line) {
    // Looking costs time: the world has moved on by as many frames as the answer says, or by 60 if
    // the answer is 0.
    for (int frame = 1; frame <= 60; ++frame)
      if (!run(1, line).empty()) return frame;
    return 0;
  }
};

// --- The frame -------------------------------------------------------------------------------

TEST_F(WorldTest, RunsPhaseByPhaseOldestFirst) {
  // The second toy starts left of the room to be outside it, and its speed of 4 passes the end of
  // four frames at once. The first one lies under the mouse and on the wall. Alarms go thing by
  // thing and then by number, so alarm 0 of the second follows alarm 5 of the first.
  Toy &a = toy("a"), &b = toy("b", -100);
  b.frame_speed = 4;
  a.alarm[5] = b.alarm[0] = a.alarm[1] = 1;
  wall(10, 10);
  input.device_mouse(5, 5);
  input.device_button(Mouse::left, true);
  EXPECT_THAT(run(), ElementsAre("b animation end", "a begin", "b begin", "a alarm 1", "a alarm 5",
                                 "b alarm 0", "a press", "a step", "b step", "b outside", "a wall",
                                 "a end", "b end"));
}

TEST_F(WorldTest, WhatIsMadeInAPhaseJoinsTheNext) {
  struct Case {
    const char* phase;
    Diary first_frame;
  };
  for (const Case& one :
       {Case{"begin", {"new step", "new wall", "new end"}},
        Case{"alarm 0", {"new step", "new wall", "new end"}},
        Case{"press", {"new step", "new wall", "new end"}}, Case{"step", {"new wall", "new end"}},
        Case{"wall", {"new end"}}, Case{"end", {}}}) {
    SCOPED_TRACE(one.phase);
    empty_room();
    input.reset();
    input.device_button(Mouse::left, true);
    Toy& maker = toy("a");
    wall(0, 0);
    maker.alarm[0] = 1;
    // The new toy appears at 0, 0, on the wall, so a contact is expected as soon as that phase
    // comes after its making.
    maker.when[one.phase] = [] { toy("new"); };
    EXPECT_EQ(run(1, "new"), one.first_frame);
    // Without its function the maker adds no second toy, and the lines of the next frame belong to
    // the first.
    maker.when.clear();
    EXPECT_THAT(run(1, "new"), ElementsAre("new begin", "new step", "new wall", "new end"));
  }
}

TEST_F(WorldTest, APressIsNotSeenByWhatItMade) {
  for (const char* phase : {"begin", "alarm 0", "step"}) {
    SCOPED_TRACE(phase);
    empty_room();
    input.reset();
    int opened = 0, closed = 0;
    Toy& level = toy("a");
    level.alarm[0] = 1;
    level.when[phase] = [&] {
      // A second press only raises the count, so one menu is made however often the key goes down.
      if (!keys.pressed(Keys::kEnter) || opened++ > 0) return;
      Toy& menu = toy("menu");
      menu.when["step"] = menu.when["end"] = [&] { closed += keys.pressed(Keys::kEnter); };
    };
    input.device_key(Keys::kEnter, true);
    run();
    EXPECT_EQ(opened, 1);
    EXPECT_EQ(closed, 0);
    // The key must be let go for a frame, or holding it would not count as a new press.
    input.device_key(Keys::kEnter, false);
    run();
    input.device_key(Keys::kEnter, true);
    run();
    EXPECT_EQ(closed, 2) << "the next one, in its step and at its end";
  }
}

// --- Motion ----------------------------------------------------------------------------------

TEST_F(WorldTest, FallsAfterItsStep) {
  Toy& stone = toy("a");
  stone.gravity = 0.2;
  stone.when["step"] = [&] { stone.vspeed = std::min<double>(stone.vspeed, 4); };
  run(30);
  // Gravity is added after the step has limited the speed to 4. The speed grows to 4 in 20 frames,
  // which makes 42, and the next 10 frames run at 4.2, which makes 42 more.
  EXPECT_NEAR(stone.y, 84, 1e-9);
  run();
  EXPECT_NEAR(stone.y, 88.2, 1e-9);
  EXPECT_NEAR(stone.yprevious, 84, 1e-9);
  EXPECT_EQ(stone.ystart, 0);
}

TEST_F(WorldTest, SpeedAndDirectionAreOneMotion) {
  struct Case {
    double speed, direction, hspeed, vspeed;
  };
  Toy& thing = toy("a");
  // Angles run counterclockwise while y grows downward, so 90 degrees means a negative vspeed. A
  // negative speed is kept as such and not turned into the opposite direction, and a direction
  // survives a speed of 0.
  for (const Case& one : {Case{2, 0, 2, 0},
                          {2, 90, 0, -2},
                          {2, 180, -2, 0},
                          {2, 270, 0, 2},
                          {2, 30, 1.7320508, -1},
                          {-2, 0, -2, 0},
                          {0, 120, 0, 0}}) {
    SCOPED_TRACE(testing::Message() << one.speed << " at " << one.direction);
    thing.set_motion(one.speed, one.direction);
    EXPECT_NEAR(thing.hspeed, one.hspeed, 1e-6);
    EXPECT_NEAR(thing.vspeed, one.vspeed, 1e-6);
    EXPECT_EQ(thing.hspeed == 0, one.hspeed == 0) << "rules compare with 0";
    EXPECT_EQ(thing.vspeed == 0, one.vspeed == 0);
    EXPECT_NEAR(thing.speed(), one.speed, 1e-9);
    EXPECT_NEAR(thing.direction(), one.direction, 1e-9);
  }
  // Setting a component directly works out speed and direction anew: 3 at 180 degrees. Turned to
  // 90 that is a vspeed of -3, and adding 4 to the right gives 5.
  thing.hspeed = -3;
  EXPECT_EQ(thing.direction(), 180);
  thing.set_direction(90);
  EXPECT_EQ(thing.vspeed, -3);
  thing.add_motion(4, 0);
  EXPECT_NEAR(thing.speed(), 5, 1e-9);
}

TEST_F(WorldTest, FrictionStopsButDoesNotTurn) {
  Toy &slides = toy("a", 300), &backs_up = toy("b", 300);
  slides.hspeed = -3;
  slides.friction = 0.2175;
  backs_up.set_motion(-2, 30);
  backs_up.friction = 0.5;
  run(3);
  EXPECT_NEAR(backs_up.speed(), -0.5, 1e-9);
  // After 13 frames 3 - 13 * 0.2175 leaves 0.1725. The next friction is larger than that and must
  // stop the toy at exactly 0 instead of driving it back.
  run(10);
  EXPECT_NE(slides.hspeed, 0);
  run();
  EXPECT_EQ(slides.hspeed, 0);
  EXPECT_EQ(slides.direction(), 180);
  EXPECT_EQ(backs_up.speed(), 0);
  EXPECT_NEAR(backs_up.direction(), 30, 1e-9);
}

TEST_F(WorldTest, FollowsAPathAgainAndAgain) {
  // The path is 9 long, so at 1.5 one pass takes 6 frames. The next pass begins where the last one
  // ended, which is why 12 frames lead to 12, 6. A negative speed starts from the path's end: 4.5
  // backward is 3 up and 1.5 left.
  const Path path{{{0, 0}, {6, 0}, {6, 3}}, false};
  struct Case {
    double speed;
    int frames;
    double x, y;
  };
  for (const Case& one : {Case{1.5, 3, 4.5, 0},
                          {1.5, 6, 6, 3},
                          {1.5, 12, 12, 6},
                          {-1.5, 3, -1.5, -3},
                          {-1.5, 12, -12, -6}}) {
    Toy& rider = toy("a", 100, 50);
    rider.follow(path, one.speed);
    run(one.frames);
    EXPECT_NEAR(rider.x, 100 + one.x, 1e-9) << one.speed << " for " << one.frames;
    EXPECT_NEAR(rider.y, 50 + one.y, 1e-9) << one.speed << " for " << one.frames;
  }
}

// --- Alarms ----------------------------------------------------------------------------------

TEST_F(WorldTest, AlarmsRunAfterSoManyFrames) {
  struct Case {
    double armed;
    int frame;
  };
  // Fractions ring in the frame that uses them up, 1.6 in the second. Zero and negative values do
  // not ring, which frame_of reports as 0.
  for (const Case& one : {Case{1, 1}, {30, 30}, {1.6, 2}, {2.6, 3}, {0, 0}, {-1, 0}})
    for (const std::string phase : {"room start", "begin", "alarm 5", "step", "end"}) {
      furnish = [&] {
        Toy& made = toy("a");
        made.alarm[5] = 1;
        made.when[phase] = [&, done = false]() mutable {
          // The flag arms the alarm once; otherwise phases that return every frame would set it
          // back each time.
          if (!std::exchange(done, true)) made.alarm[0] = one.armed;
        };
      };
      world.enter(kRoom);
      // For the other phases this frame enters the room and arms the alarm, and counting begins
      // with the next, even if it was armed before the alarm phase. Room start comes before the
      // first whole frame, which therefore counts already.
      if (phase != "room start") run();
      EXPECT_EQ(frame_of("a alarm 0"), one.frame) << one.armed << ", armed in " << phase;
    }
}

TEST_F(WorldTest, AlarmsStandStillWhileTheirThingSleeps) {
  struct Case {
    std::string sleep, wake;  // in the 2nd and in the 10th frame
    double armed;
    int frame;
  };
  // An alarm of 5 loses one in each frame whose alarm phase finds the sleeper awake. Asleep from
  // the begin of frame 2 it has lost one; awake from the begin of frame 10 it loses the other four
  // in 10 to 13. Going to sleep at the end of frame 2 saves one frame, waking at the end of frame
  // 10 costs one.
  for (const Case& one : {Case{"begin", "begin", 5, 13},
                          {"end", "end", 5, 13},
                          {"begin", "end", 5, 14},
                          {"end", "begin", 5, 12},
                          {"alarm 0", "alarm 0", 5, 13},
                          {"alarm 0", "alarm 0", 2, 10},
                          {"step", "alarm 0", 3, 10}}) {
    empty_room();
    // The clock is made first, so in the alarm phase it acts before the sleeper's alarms are
    // looked at.
    Toy &clock = toy("a"), &sleeper = toy("b");
    clock.alarm[0] = sleeper.alarm[1] = one.armed;
    int frame = 1;
    for (const std::string phase : {"begin", "alarm 0", "step", "end"})
      clock.when[phase] = [&, phase] {
        if (frame == 2 && phase == one.sleep) world.sleep(sleeper);
        if (frame == 10 && phase == one.wake) world.wake(sleeper);
      };
    int ran = 0;
    for (; frame < 20 && ran == 0; ++frame) {
      // The clock's alarm is set again for every frame, so that its function can act in the alarm
      // phase of frames 2 and 10.
      clock.alarm[0] = 1;
      if (!run(1, "b alarm 1").empty()) ran = frame;
    }
    EXPECT_EQ(ran, one.frame) << one.armed << ", asleep from " << one.sleep << " to " << one.wake;
  }
}

// --- Removing and sleeping -------------------------------------------------------------------

TEST_F(WorldTest, WhatIsRemovedIsGoneForEverybody) {
  Toy &hunter = toy("a"), &prey = toy("b");
  wall(0, 0);
  Ref<Toy> kept = prey, own = hunter;
  std::uint64_t last = prey.id();
  hunter.when["step"] = [&] {
    ASSERT_TRUE(kept);
    remove(prey);
    // The second removal has no effect: the diary below shows "b removed" once.
    remove(prey);
    EXPECT_FALSE(kept);
    EXPECT_EQ(kept.even_asleep(), nullptr);
    EXPECT_EQ(count<Toy>(), 1);
    EXPECT_EQ(hunter.meeting<Toy>(0, 0), nullptr);
    remove(hunter);
    EXPECT_FALSE(exists<Toy>());
    // The hunter has removed itself, but its running step may still use it. It gets no further
    // events, so no wall and no end follow.
    hunter.happen("goes on");
  };
  EXPECT_THAT(run(),
              ElementsAre("a begin", "b begin", "a step", "b removed", "a removed", "a goes on"));
  for (int i = 0; i < 50; ++i) {
    run();
    Toy& next = toy("next");
    // Ids rise without being given out twice, so the two old references stay empty however many
    // toys are made later, and a reset does not start the count again.
    EXPECT_GT(next.id(), last);
    last = next.id();
    EXPECT_FALSE(kept || own);
  }
  world.reset();
  EXPECT_GT(toy("next").id(), last) << "nor after a new start";
}

TEST_F(WorldTest, LoopsOverAFamilySurviveWhatTheyDo) {
  for (int i = 0; i < 20; ++i) toy("old");
  int seen = 0;
  // The loop covers the toys that were there at its start, without the new ones. Each visit
  // removes the next old toy before its turn, so 10 of 20 are seen, and 10 old and 10 new remain.
  each<Toy>([&](Toy& one) {
    ++seen;
    toy("new");
    for (Instance* other : world.all(kind<Toy>))
      if (other->id() == one.id() + 1) remove(*other);
  });
  EXPECT_EQ(seen, 10);
  EXPECT_EQ(count<Toy>(), 20);
}

TEST_F(WorldTest, SleepersAreFoundByNothingUntilTheyWake) {
  Toy &a = toy("a"), &b = toy("b");
  wall(0, 0);
  Ref<Toy> kept = b;
  world.sleep(b);
  world.sleep_family(kind<Wall>);
  EXPECT_FALSE(kept || exists<Wall>() || a.meeting<Toy>(0, 0) != nullptr);
  EXPECT_EQ(count<Toy>(), 1);
  EXPECT_EQ(world.count(kind<Toy>, true), 2);
  EXPECT_THAT(run(1, "b"), IsEmpty());
  // A sleeper can still be moved through even_asleep. At 40 its box covers 40 to 55, so an area
  // that begins at 55 wakes it and one that begins at 56 does not.
  kept.even_asleep()->x = 40;

  struct Case {
    const char* what;
    std::function<void()> wake;
    bool wakes;
  };
  for (const Case& one : {Case{"area beside it",
                               [] {
                                 world.wake_area({56, 0, 90, 10});
                               },
                               false},
                          Case{"area",
                               [] {
                                 world.wake_area({55, 0, 90, 10});
                               },
                               true},
                          Case{"other family", [] { world.wake_family(kind<Wall>); }, false},
                          Case{"family", [] { world.wake_family(kind<Toy>); }, true},
                          Case{"all", [] { world.wake_all(); }, true},
                          Case{"itself", [&] { world.wake(*kept.even_asleep()); }, true}}) {
    // An earlier case may have woken it, so it is put to sleep again before each one.
    world.sleep(b);
    one.wake();
    EXPECT_EQ(static_cast<bool>(kept), one.wakes) << one.what;
  }
  EXPECT_THAT(run(1, "b"), ElementsAre("b begin", "b step", "b end"));
}

bool nobody(const Instance&) { return false; }
bool toys(const Instance& thing) { return thing.is<Toy>(); }

TEST_F(WorldTest, TimeStandsStillForAllButSome) {
  struct Case {
    const char* what;
    World::Test goes_on;
    World::Stillness how;
    bool toys, new_toys;  // go on
  };
  // Hidden things are not found by searches, while things made later go on. Seen things are still
  // found though halted, and then later ones stand still too unless the test lets them go on.
  for (const Case& one : {Case{"behind a picture", nobody, World::Stillness::hidden, false, true},
                          Case{"all", nobody, World::Stillness::seen, false, false},
                          Case{"all but a family", toys, World::Stillness::seen, true, true}}) {
    SCOPED_TRACE(one.what);
    empty_room();
    Toy &cause = toy("a"), &runner = toy<Small_toy>("b");
    wall(0, 0);
    Ref<Toy> kept = runner;
    runner.hspeed = runner.gravity = 1;
    runner.frame_speed = 0.5;
    runner.alarm[0] = 5;
    run();
    const double x = runner.x, frame = runner.frame, fall = runner.vspeed;
    world.stand_still(cause, one.goes_on, one.how);
    toy<Small_toy>("c").alarm[0] = 2;
    Diary all = run(3);
    auto lives = [&all](const char* event) {
      return std::count(all.begin(), all.end(), event) > 0;
    };
    EXPECT_TRUE(lives("a step"));
    EXPECT_EQ(kept && exists<Wall>(), one.how == World::Stillness::seen) << "found";
    EXPECT_EQ(runner.halted(), !one.toys);
    for (const char* event : {"b begin", "b step", "b leans", "b end"})
      EXPECT_EQ(lives(event), one.toys) << event;
    EXPECT_EQ(runner.x > x && runner.frame > frame && runner.vspeed > fall, one.toys);
    EXPECT_EQ(runner.x == x && runner.frame == frame && runner.vspeed == fall, !one.toys);
    // Of the 5 frames one has passed before the stillness. If the runner goes on, three more pass
    // and leave 1; otherwise 4 are left, and the count continues there once the cause lets go.
    EXPECT_EQ(runner.alarm[0], one.toys ? 1 : 4);
    EXPECT_EQ(lives("c alarm 0") && lives("c step"), one.new_toys);

    world.go_on(cause);
    EXPECT_EQ(frame_of("b alarm 0"), one.toys ? 1 : 4);
    EXPECT_GT(runner.x, x);
  }
}

TEST_F(WorldTest, TheLatestStillnessCountsUntilItsCauseIsGone) {
  Toy &a = toy("a"), &b = toy("b"), &c = toy("c");
  c.alarm[0] = 9;
  auto alive = [&] {
    std::string who;
    for (const Toy* one : {&a, &b, &c})
      if (!one->gone() && !one->halted()) who += one->name;
    return who;
  };
  world.stand_still(a, nobody);
  EXPECT_EQ(alive(), "a");
  // Stillnesses pile up: the newer one halts even the cause of the older, which counts again as
  // soon as the newer cause is dropped.
  world.stand_still(b, nobody);
  EXPECT_EQ(alive(), "b");
  run(5);
  world.sleep(c);
  world.drop(b);
  EXPECT_EQ(alive(), "a") << "and its pointer means nobody";
  remove(a);
  run(5);
  world.wake(c);
  // Neither the frames under the stillness nor those spent asleep afterwards were taken from the
  // alarm, so all 9 remain.
  EXPECT_EQ(frame_of("c alarm 0"), 9) << "what sleeps meanwhile loses no time";

  c.persistent = true;
  world.stand_still(toy("d"), nobody);
  empty_room();
  EXPECT_FALSE(c.halted()) << "another room is another time";
}

// A pile that reaches into the view from the left, and walls on all its way.
TEST_F(WorldTest, WhoCarryEachOtherSleepTogether) {
  Toy &lowest = toy("lowest", 0), &middle = toy("middle", 60), &highest = toy("highest", 120);
  Toy &part = toy("part", 200), &alone = toy("alone", 60), &steady = toy("steady", 0);
  Wall &under = wall(0, 32), &far = wall(400, 32);
  middle.carrier = lowest;
  // Two toys rest on the middle one, so the pile branches; what wakes one branch must reach the
  // other through their common carrier.
  highest.carrier = part.carrier = middle;
  // Without a sprite this toy has no visible extent. It lies inside the area from 150 to 250 but
  // does not keep the pile awake there.
  part.sprite = {};
  steady.stays_awake = true;
  auto awake_from = [&](double left) {
    const Box area{left, 0, left + 100, 100};
    // The walls' bed has its flag set. That keeps the wall under the pile awake at 130, although
    // it ends at x 15; once the pile sleeps it sleeps too, even with the steady toy above it.
    const World::Bed beds[] = {{kind<Toy>, area}, {kind<Wall>, area, true}};
    world.let_sleep(beds);
    std::string awake;
    for (const Toy* one : {&lowest, &middle, &highest, &part, &alone, &steady})
      if (!one->asleep()) awake += one->name + " ";
    return awake + (under.asleep() ? "" : "under ") + (far.asleep() ? "" : "far ");
  };
  // The highest toy ends at x 135 and so reaches into the area from 130. From 150 on it does not,
  // and the whole pile goes to sleep.
  EXPECT_EQ(awake_from(130), "lowest middle highest part steady under ");
  EXPECT_EQ(awake_from(150), "steady ") << "unseen parts wake nobody";
  EXPECT_EQ(awake_from(130), "lowest middle highest part steady under ");
  EXPECT_EQ(awake_from(350), "steady far ");
  // The link between the others must outlast the toy that carried them: waking the part still
  // wakes the lowest.
  remove(middle);
  world.wake(part);
  EXPECT_FALSE(lowest.asleep()) << "they wake up together whoever is woken";
}

// --- Contacts and probes ---------------------------------------------------------------------

TEST_F(WorldTest, ReactsToEachFamilyItNames) {
  struct Case {
    KindId toy, partner;
    Diary reactions;
  };
  for (const Case& one : {Case{kind<Toy>, kind<Wall>, {"? wall"}},
                          Case{kind<Toy>, kind<Spike>, {"? wall", "? spike"}},
                          Case{kind<Small_toy>, kind<Wall>, {"? leans"}},
                          Case{kind<Small_toy>, kind<Spike>, {"? leans"}},
                          Case{kind<Small_toy>, kind<Toy>, {"? greets"}},
                          Case{kind<Small_toy>, kind<Small_toy>, {}}}) {
    empty_room();
    for (KindId who : {one.toy, one.partner}) world.make(who, 0, 0)->sprite = Sprite(&kCell);
    Diary reactions = run();
    // The ordinary lines of each frame are dropped so that the contacts remain.
    std::erase_if(reactions, [](const std::string& line) {
      return line == "? begin" || line == "? step" || line == "? end";
    });
    EXPECT_EQ(reactions, one.reactions) << kind_name(one.toy) << " on " << kind_name(one.partner);
  }
}

TEST_F(WorldTest, ARemovedPartnerSetsOffNothingMore) {
  Toy& a = toy("a");
  toy("b");
  Spike& spike = wall<Spike>(0, 0);
  // The spike would be met as a wall and as a spike by two toys. Removed in the first reaction, it
  // causes none of the other three.
  a.when["wall"] = [&] { remove(spike); };
  EXPECT_THAT(run(),
              ElementsAre("a begin", "b begin", "a step", "b step", "a wall", "a end", "b end"));
}

TEST_F(WorldTest, ProbesTouchWholePixels) {
  Wall& found = wall(32, 32);
  struct Case {
    Box area;
    bool touches;
  };
  // The wall covers pixels 32 to 47, both included. An area that reaches partly into a pixel
  // touches it, so 31.4 meets 32 and 47.9 still meets 47, but a difference of 1e-12 is taken as
  // rounding error.
  for (const Case& one : {Case{{47, 47, 47, 47}, true},
                          {{48, 40, 60, 40}, false},
                          {{0, 0, 32, 32}, true},
                          {{0, 0, 31, 40}, false},
                          {{0, 0, 31.4, 40}, true},
                          {{0, 0, 31 + 1e-12, 40}, false},  // as sums of fractions come out
                          {{48 - 1e-12, 40, 60, 40}, false},
                          {{47.9, 40, 60, 40}, true},
                          {{40, 0, 40, 400}, true}})
    EXPECT_EQ(touching<Wall>(one.area) == &found, one.touches)
        << one.area.left << " " << one.area.top << " " << one.area.right << " " << one.area.bottom;
}

TEST_F(WorldTest, LinesCrossWhatLiesOnTheirWay) {
  Toy& asker = toy("a", 40, 40);
  Wall& found = wall(32, 32);
  struct Case {
    double x1, y1, x2, y2;
    bool crosses;
  };
  // The two sloping lines that miss have bounding boxes that overlap the wall, so comparing boxes
  // would not do. From 0, 80 to 64, 40 the line is still at about y 50.6 when it passes x 47.
  for (const Case& one : {Case{0, 0, 80, 80, true},
                          {80, 80, 0, 0, true},
                          {0, 40, 80, 40, true},
                          {0, 48, 80, 48, false},
                          {47, 0, 47, 80, true},
                          {40, 40, 41, 42, true},
                          {0, 40, 40, 0, false},  // past a corner
                          {0, 80, 64, 40, false},
                          {0, 0, 31, 31, false}})  // ends before it
    EXPECT_EQ(asker.crossing<Wall>(one.x1, one.y1, one.x2, one.y2) == &found, one.crosses)
        << one.x1 << ", " << one.y1 << " to " << one.x2 << ", " << one.y2;
  EXPECT_EQ(asker.crossing<Toy>(0, 0, 80, 80), nullptr) << "never itself";
}

TEST_F(WorldTest, ProbesSeeEveryChangeAtOnce) {
  Toy& asker = toy("a", 16, 32);
  Wall& other = wall(32, 32);
  // The probe asks as if the asker were moved by dx; it stays at 16 itself.
  auto met = [&](double dx) { return asker.meeting<Wall>(dx, 0) == &other; };
  EXPECT_FALSE(met(0));
  EXPECT_TRUE(met(1));
  EXPECT_EQ(asker.meeting<Toy>(0, 0), nullptr) << "never itself";
  other.x = 31;
  EXPECT_TRUE(met(0));
  other.x = 600;
  EXPECT_FALSE(met(1));
  EXPECT_FALSE(met(560));
  other.xscale = -2;
  // Twice as wide, the wall covers 600 to 631, and moved by 615 the asker begins exactly at 631.
  EXPECT_TRUE(met(615)) << "it widens, and is never mirrored";
  constexpr static Picture kWide{.name = "wide", .width = 64, .height = 16, .box = {0, 0, 63, 15}};
  other.xscale = 1;
  // The mask replaces the sprite for probes: 64 pixels from 600 end at 663, which 16 + 647 just
  // reaches.
  other.mask = Sprite(&kWide);
  EXPECT_TRUE(met(647));
  EXPECT_FALSE(met(648));
  Wall& newer = wall(600, 32);
  EXPECT_TRUE(met(590)) << "the older one answers";
  remove(other);
  EXPECT_EQ(asker.meeting<Wall>(590, 0), &newer);
}

TEST_F(WorldTest, ExactProbesFollowTheShape) {
  load({drawn("spr_trial_slope", {4, 4, 0, 0, 1, 1, 1, 0, 0, 3, 3}, "...R\n..RR\n.RRR\nRRRR\n"),
        drawn("spr_trial_ball", {3, 3, 1, 1, 1, 1, 1, 0, 0, 2, 2}, ".R.\nRRR\n.R.\n")});
  wall(100, 100).sprite = sprite_named("spr_trial_slope");
  Toy& ball = toy("a", 100, 100);
  ball.sprite = sprite_named("spr_trial_ball");
  struct Case {
    double dx, dy;
    bool box, shape;
  };
  // The ball's origin is its middle, so at 100, 100 it covers 99 to 101. Moved by 1, 1, its right
  // pixel lies at 102, 101, the first filled one in the slope's second row. Moved by 0, 1, just an
  // empty corner of the ball meets the slope.
  for (const Case& one : {Case{0, 0, true, false},
                          {1, 1, true, true},
                          {0, 1, true, false},
                          {0, 2, true, true},
                          {-2, 0, false, false}}) {
    EXPECT_EQ(ball.meeting<Wall>(one.dx, one.dy) != nullptr, one.box) << one.dx << ", " << one.dy;
    EXPECT_EQ(ball.meeting<Wall>(one.dx, one.dy, Exactly::shape) != nullptr, one.shape)
        << one.dx << ", " << one.dy;
  }
  EXPECT_FALSE(ball.at<Wall>(101, 101, Exactly::shape));
  EXPECT_TRUE(ball.at<Wall>(102, 101, Exactly::shape));
  EXPECT_FALSE(touching<Wall>({100, 100, 102, 100}, Exactly::shape));
  EXPECT_TRUE(touching<Wall>({100, 100, 102.1, 100}, Exactly::shape)) << "reaches into the next";
}

TEST_F(WorldTest, NoTypeIsNobodysFamily) {
  KindId none = kind_named("Cuckoo");
  EXPECT_EQ(none, kNoKind);
  EXPECT_EQ(kind_named("Spike"), kind<Spike>);
  // A kind without a class makes nothing and belongs to no family, so names can be looked up
  // without knowing whether they exist.
  EXPECT_EQ(world.make(none, 0, 0), nullptr);
  toy("a");
  EXPECT_EQ(world.count(none), 0);
  EXPECT_FALSE(is_family(kind<Toy>, none) || is_family(none, kind<Toy>));
}

// --- Rooms -----------------------------------------------------------------------------------

TEST_F(WorldTest, ChangesRoomsBetweenFrames) {
  world.reset();
  furnish = [] {
    diary.push_back("furnish");
    // The persistent toy comes along into the next room, so a second one must not be made there.
    if (!exists<Toy>()) toy("p").persistent = true;
    toy("a").when["room start"] = [] { toy("b"); };
  };
  world.enter(kRoom);
  EXPECT_THAT(run(), ElementsAre("furnish", "p game start", "a game start", "p room start",
                                 "a room start", "b room start", "p begin", "a begin", "b begin",
                                 "p step", "a step", "b step", "p end", "a end", "b end"));
  // The restart waits for the next frame; the rest of this one still runs for everybody.
  first<Toy>()->when["step"] = [&] { world.restart_room(); };
  first<Toy>()->alarm[0] = 3;
  EXPECT_THAT(run(), ElementsAre("p begin", "a begin", "b begin", "p step", "a step", "b step",
                                 "p end", "a end", "b end"));
  first<Toy>()->when.clear();
  // Although put to sleep, the persistent toy takes part in the change. "game start" does not come
  // again, and its alarm keeps counting: two of its 3 frames are over after the next run.
  world.sleep(*first<Toy>());
  Diary change = run();
  EXPECT_THAT(Diary(change.begin(), change.begin() + 8),
              ElementsAre("p room end", "a room end", "b room end", "furnish", "p room start",
                          "a room start", "b room start", "p begin"));
  EXPECT_EQ(frame_of("p alarm 0"), 1) << "goes on through the change";
}

// --- Animation -------------------------------------------------------------------------------

TEST_F(WorldTest, AnimationsEndPastTheirLastFrame) {
  struct Case {
    double from, speed;
    std::vector<double> frames;  // as the begin step sees them
    int ends;
  };
  // Frames wrap at 4: from 3 by 0.3 the fourth value is 4.2, which becomes 0.2 and ends the
  // animation. A frame already out of range, such as 9, is brought back without an end, and so is
  // one that runs backward past 0.
  for (const Case& one :
       {Case{0, 1, {1, 2, 3, 0, 1}, 1}, Case{3, 0.3, {3.3, 3.6, 3.9, 0.2}, 1},
        Case{0, 0, {0, 0}, 0}, Case{9, 1, {2, 3}, 0}, Case{1, -0.5, {0.5, 0, 3.5, 3}, 0}}) {
    empty_room();
    Toy& thing = toy("a");
    thing.frame = one.from;
    thing.frame_speed = one.speed;
    std::vector<double> seen;
    thing.when["begin"] = [&] { seen.push_back(thing.frame); };
    EXPECT_EQ(std::ssize(run(static_cast<int>(one.frames.size()), "a animation")), one.ends);
    EXPECT_THAT(seen, testing::Pointwise(testing::DoubleNear(1e-9), one.frames))
        << "from " << one.from << " by " << one.speed;
  }
}

// --- Drawing ---------------------------------------------------------------------------------

TEST_F(WorldTest, DrawsThingsAndLayersByDepth) {
  PictureHead dot{1, 1, 0, 0, 1, 1, 0, 0, 0, 0, 0};
  load({drawn("spr_trial_r", dot, "R"), drawn("spr_trial_g", dot, "G"),
        drawn("spr_trial_b", dot, "B"), drawn("spr_trial_w", dot, "W")});
  world.backgrounds[0].image = sprite_named("spr_trial_b");
  Background& leaves = world.backgrounds[1];
  leaves.image = sprite_named("spr_trial_g");
  // Greater depths are drawn first, so at -5 the leaves cover the toys at 0 but not the one at
  // -10.
  leaves.depth = -5;
  auto dot_at = [](double x, const char* sprite, double depth) -> Toy& {
    Toy& made = toy("dot", x);
    made.sprite = sprite_named(sprite);
    made.depth = depth;
    return made;
  };
  dot_at(1, "spr_trial_r", 0);
  // The toys at 3 and 4 are invisible or asleep, so the layer shows in their places.
  dot_at(2, "spr_trial_w", -10);
  dot_at(3, "spr_trial_w", 0).visible = false;
  world.sleep(dot_at(4, "spr_trial_w", 0));
  auto drawn_now = [] {
    Canvas canvas(5, 1);
    world.draw(canvas);
    return shown(canvas);
  };
  EXPECT_EQ(drawn_now(), "GGWGG\n");
  leaves.visible = false;
  EXPECT_EQ(drawn_now(), "BRWBB\n");
  dot_at(1, "spr_trial_w", 0);
  EXPECT_EQ(drawn_now(), "BWWBB\n") << "newer over older";
  world.covered = true;
  EXPECT_EQ(drawn_now(), ".WW..\n") << "no layers and no sky";
}

TEST_F(WorldTest, TheViewCanShowMoreInTheSamePicture) {
  Toy& seen = make<Toy>(790, 200);
  world.follow = seen;
  // Centred on 790 the view would begin at 598, but it may not pass the room's right edge at 800.
  // Vertically there is room, so it is centred.
  EXPECT_EQ(world.view().left, 800 - 384);
  EXPECT_EQ(world.view().top, 200 - 108);
  world.view_width = 768;
  world.view_height = 432;
  EXPECT_EQ(world.view().left, 32);
  input.device_mouse(100, 50);
  run();
  // The device gives 100, 50 in a picture of 384 by 216. The view is twice as large and begins at
  // 32, 0, so the mouse is at 32 + 200 and 0 + 100.
  EXPECT_EQ(mouse.x, 232);
  EXPECT_EQ(mouse.y, 100);
  Screen window;
  window.draw();
  EXPECT_EQ(window.game_image().pixel_width(), 768);
  // The picture keeps its 768 pixels: a view 768 wide leaves one pixel per unit. Entering a room
  // brings back the usual view and with it a density of 2.
  EXPECT_EQ(window.game_image().density(), 1);
  empty_room();
  window.draw();
  EXPECT_EQ(window.game_image().density(), 2);
}

}  // namespace
