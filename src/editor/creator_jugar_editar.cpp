#include "editor/creator_jugar_editar.h"

#include <algorithm>

#include "core/level/autoscroll.h"
#include "core/level/levelmanager.h"
#include "core/level/weather.h"
#include "core/parents/surroundings.h"
#include "core/words/contents.h"
#include "core/words/editing.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "editor/panel_sizes.h"
#include "editor/pelto_editor.h"
#include "editor/test_run.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "hero/transform.h"
#include "items/pickups/pink_coin.h"
#include "level/land/groundparent.h"
#include "level/transit/pelto_temp.h"
#include "ui/sheet.h"

namespace {

constexpr double kLeft = 4, kTop = 186;
constexpr double kMostTurn = 20, kTurnStep = 5;

constexpr int kBeforeToggle = 2, kDeskGone = 25, kDeskBack = 10;

// Px a frame. The slow one is faster than in a level that is played (load_biblioteca.cpp).
constexpr double kScrollSpeeds[] = {0, 0.6, 1, 1.5};
constexpr double kScrollRoom = 80;  // between the view's left edge and the hero
constexpr int kMusicPriority = 99;

// The hero's middle and top, from the corner of the cell in which he stands.
constexpr double kHeroRight = 8, kHeroUp = 16;
constexpr double kFromStart = 72;  // where the first ground holds him
constexpr double kShoulders = 3;   // px on each side that he leaves free

// He would set these off from inside. What he has carried away from where a run ends lies there
// again when the next one begins.
constexpr auto kSetOff = families<Holdparent, Spring_land, Bumper>;
constexpr double kAside = 4 * kCell, kAsideStep = kCell / 4.0;

constexpr auto kFigures =
    families<Pelto, Deadpelto, Doorpelto, Doorpelto_exit, Player_warp, Player_goal_parent>;
constexpr auto kDesk =
    families<Editormanager, Panel_left, Expand_panels, Expand_panels_left, Expand_paneles_top>;

void show_desk(bool shown) {
  for (KindId family : kDesk)
    for (Instance* part : world.all(family)) part->visible = shown;
}

int looks_to(Instance& figure) {
  if (figure.is<Pelto>()) return static_cast<Hero&>(figure).direct;
  if (auto* carrier = dynamic_cast<Carrier*>(&figure)) return carrier->direct;
  if (auto* at_goal = dynamic_cast<GoalFigure*>(&figure)) return at_goal->direct;
  return 1;
}

// Whether he would be stuck there.
bool is_solid(const Box& area) {
  if (std::ranges::any_of(kSolids, [&area](KindId wall) {
        return world.touching(wall, area, Exactly::box, nullptr) != nullptr;
      }))
    return true;
  std::vector<Instance*> found;
  world.touching_all(kind<Modelbgo>, area, nullptr, found);
  return std::ranges::any_of(found, [](const Instance* land) { return !land->is<Modelbgo_dec>(); });
}

// Whether spikes or munchers lie there when a run begins.
bool is_biting(const Box& area) {
  std::vector<Instance*> found;
  for (KindId biter : families<Pinchos_res, Muncher_res, Muncher_b_res>)
    world.touching_all(biter, area, nullptr, found, true);
  return !found.empty();
}

// What he fills when he starts in a cell, in the form that the player chose.
Box body_in(double left, double top) {
  const int form = editor_powerup_value(editing.powerup_editor);
  const double tall = kCell * (form == SMALL || form == COSTUME ? 1 : form == GIANT ? 3 : 2);
  return {left, top + kCell - tall, left + kCell - 1, top + kCell - 1};
}

// Whether he can start there.
bool is_free(double left, double top) {
  const Box body = body_in(left, top);
  return !(deadly_liquid() && below_surface(top + kCell)) &&
         !is_solid({left + kShoulders, body.top, body.right - kShoulders, body.bottom}) &&
         !is_biting({left + 1, body.top, body.right - 1, body.bottom + 1});
}

// The nearest place beside them. On top of them he would set them off, too.
double beside_them(double left, double top) {
  auto sets_off = [](const Box& body) {
    return std::ranges::any_of(kSetOff, [&body](KindId thing) {
      return world.touching(thing, body, Exactly::box, nullptr) != nullptr;
    });
  };
  for (double aside = 0; aside <= kAside; aside += kAsideStep)
    for (double at : {left - aside, left + aside})
      if (at >= 0 && is_free(at, top) && !sets_off(body_in(at, top))) return at;
  return left;
}

// The nearest place of the hero's mark where no panel lies over it and the goal is still before
// him.
double on_the_way(double mark_x) {
  return std::clamp(mark_x, kLeftCovered, world.room_width - (Ground3::kColumns + 1) * kCell);
}
bool is_on_the_way(double mark_x) { return same(on_the_way(mark_x), mark_x); }

// The middle of the view that scrolls by itself. It may not push him on, or into a pit, at once.
double scroll_start(const Box& view) {
  constexpr double kHalf = World::kViewWidth / 2.0;
  const auto* mark = first<Pelto_editor>();
  if (mark == nullptr) return view.xcentre();
  return std::max(std::min(view.xcentre(), mark->x - kScrollRoom + kHalf), kHalf);
}

}  // namespace

void Creator_jugar_editar::create() {
  depth = kDeskDepth;
  sprite = spr<"spr_creator_play">;
  by_enter = ANYWAY;
  frame_speed = 0;
  place_at(kLeft, kTop);
}

// --- The button ------------------------------------------------------------------------------

bool Creator_jugar_editar::listens() const {
  const Cursor* cursor = pointer();
  return Control::listens() && !editing.play_lock && cursor != nullptr && !cursor->move() &&
         cursor->creator.state == Slide::IN_PLACE;
}

Pinned::Shift Creator_jugar_editar::shift() const {
  const Cursor* cursor = pointer();
  return {cursor != nullptr ? -cursor->creator.anim : 0, 0};
}

void Creator_jugar_editar::paint_face(Canvas& canvas) {
  const Sprite face = leads_back ? spr<"spr_creator_create"> : spr<"spr_creator_play">;
  Look behind = look(), before = look();
  behind.angle = -turn_;
  before.angle = turn_;
  canvas.sprite(spr<"spr_creator_part">, 0, shown_x(), shown_y(), behind);
  canvas.sprite(face, 0, shown_x(), shown_y(), before);
}

void Creator_jugar_editar::alarm0() {
  turn_ += kTurnStep;
  alarm[turn_ < kMostTurn ? TURNS : TURNS_BACK] = 1;
}

void Creator_jugar_editar::alarm8() {
  turn_ -= kTurnStep;
  if (turn_ > 0) alarm[TURNS_BACK] = 1;
}

void Creator_jugar_editar::request_toggle() {
  alarm[TURNS] = 1;
  stop_erasing();
  if (!is_editing())
    alarm[TO_EDITING] = kBeforeToggle;
  else if (is_pointer_free())
    alarm[TO_PLAYING] = kBeforeToggle;
}

// Something may have come between.
void Creator_jugar_editar::alarm6() {
  if (is_level_at_hand() && !pointer()->move()) toggle();
}
void Creator_jugar_editar::alarm7() { toggle(); }

void Creator_jugar_editar::toggle() {
  remove_all<Pelto_transform2>();  // gives the level back as it was
  global.instance_deactivate = false;
  is_editing() ? begin_run() : end_run();
  global.instance_deactivate = true;
  snd<"snd_play_start_create">.play();
}

void Creator_jugar_editar::alarm4() {
  show_desk(false);
  leads_back = true;
  if (Cursor* cursor = pointer()) cursor->creator.state = Slide::COMES;
}

void Creator_jugar_editar::alarm5() {
  leads_back = false;
  if (Cursor* cursor = pointer()) cursor->creator.state = Slide::COMES;
}

void Creator_jugar_editar::play_editor_music(Sound tune) {
  music_editor.stop();
  music_editor = tune;
  music_editor.song(*this, kMusicPriority);
}

// --- To playing ------------------------------------------------------------------------------

void Creator_jugar_editar::begin_run() {
  Levelmanager& here = *level();
  if (here.editor_sonidos && is_family(editing.select_resource, ::kind<Parent_sounds>))
    select(kNoKind);
  here.editor_sonidos = false;

  const Groundparent* start = first<Ground2>();

  remove_all<Player_trail>();
  remove_all<Toast>();
  close_sheets();
  last_before_run_ = newest_thing();
  edit_to_play();
  last_of_level_ = newest_thing();

  const Box view = world.view();
  if (global.autoavance > 0)
    make<Autoscroll>(scroll_start(view), world.room_height - World::kViewHeight / 2).velocidad =
        kScrollSpeeds[global.autoavance];
  announce_condition();
  if (editing.player_trail) editor()->alarm[Editormanager::NEXT_GHOST] = 2;
  drift_backdrop(true);
  start_weather();

  here.editor = false;
  here.begin_run();
  if (Cursor* cursor = pointer()) cursor->hide_side_panels();
  alarm[DESK_GONE] = kDeskGone;

  sound_letsgo().play();
  music_editor.stop();
  global.pink_coins_total = pink_coins_of_level();

  if (start != nullptr) stood_ = {start->x + kFromStart, start->y - Hero::kHeight};
  if (auto* mark = first<Pelto_editor>()) start_at(*mark, view);
}

void Creator_jugar_editar::start_at(Pelto_editor& mark, const Box& view) {
  if (!mark.box().touches(view)) {  // what is far from the view sleeps, floors too
    level()->x = mark.x;
    level()->y = mark.y;
  }
  // In the air a platform holds him there, in water he would sink again.
  if (global.bg_level != "underwater") stood_ = {on_the_way(mark.x) + kHeroRight, mark.y - kHeroUp};
  place_hero(mark.x, mark.y, mark.direct);
  if (editing.star_flash) mark.start_with_star();
  remove(mark);
}

// Inside something solid, lava or poison he starts on top of it, or beside it where it reaches the
// sky.
void Creator_jugar_editar::place_hero(double x, double y, int direct) {
  auto stand = [&](double left) {
    for (double top = y; top >= 0; top -= kCell)
      if (is_free(left, top)) {
        make<Pelto_temp>(beside_them(left, top) + kHeroRight, top - kHeroUp).direct = direct;
        return true;
      }
    return false;
  };
  for (double aside = 0; aside < world.room_width; aside += kCell)
    if (stand(x - aside) || stand(x + aside)) return;
  make<Pelto_temp>(x + kHeroRight, -kHeroUp).direct = direct;
}

void Creator_jugar_editar::step() {
  Control::step();
  const bool covered = exists<Edit_menu>() || exists<Settings_panel>() || exists<Window_alert>();
  covered ? music_editor.pause() : music_editor.resume();
  const auto* hero = first<Hero>();
  if (hero != nullptr && !is_editing() && hero->state < Hero::AIRBORNE && hero->gravity == 0 &&
      is_on_the_way(hero->x - kHeroRight) && is_ground_under(*hero))
    stood_ = {hero->x, hero->y};
}

// Under his middle, harmless, and there when the next run begins.
bool Creator_jugar_editar::is_ground_under(const Hero& hero) const {
  if (!is_free(hero.x - kHeroRight, hero.y + kHeroUp)) return false;
  const double feet = hero.y + Hero::kHeight;
  std::vector<Instance*> found;
  world.touching_all(::kind<Parent_resource_block>, {hero.x, hero.y, hero.x, feet - 1}, &hero,
                     found, true);
  if (!found.empty()) return false;  // broken by now, it will be there again
  world.touching_all(::kind<Solidtop>, {hero.x, feet, hero.x, feet}, &hero, found);
  return std::ranges::any_of(found, [this](const Instance* floor) {
    return floor->id() <= last_of_level_ && !floor->is<Platform_parent>() &&
           floor->x == floor->xstart && floor->y == floor->ystart;
  });
}

// --- To editing ------------------------------------------------------------------------------

void Creator_jugar_editar::end_run() {
  Levelmanager& here = *level();
  here.editor = true;
  put_mark_back();
  world.wake_family(::kind<Groundparent>);  // what lay far from the view slept
  Levelmanager::forget_placed_tunes();
  stop_all_sounds();
  here.end_run();
  drift_backdrop(false);
  reset_variables();
  global.powerup = SMALL;
  show_desk(true);
  if (Cursor* cursor = pointer()) {
    cursor->show_side_panels();
    cursor->creator.state = Slide::GOES;  // and comes back with its other face
  }
  alarm[DESK_BACK] = kDeskBack;
  music_editor.song(*this, kMusicPriority);
}

// Where the hero is. After his death, at the goal and where a panel would lie over it: where he
// last stood and can play on. All else that the run made goes.
void Creator_jugar_editar::put_mark_back() {
  const Box view = world.view();
  double xmark = view.xcentre(), ymark = view.ycentre();
  int direct = 1;
  for (KindId who : kFigures) {
    Instance* figure = world.first(who);
    if (figure == nullptr) continue;
    const bool plays = !figure->is<Deadpelto>() && !figure->is<Player_goal_parent>() &&
                       can_be_seen(figure->x - kHeroRight);
    xmark = (plays ? figure->x : stood_.x) - kHeroRight;
    ymark = (plays ? figure->y : stood_.y) + kHeroUp;
    direct = looks_to(*figure);
    break;
  }
  remove_since(last_before_run_);
  auto& mark = make<Pelto_editor>(std::clamp(xmark, 0.0, world.room_width - kCell),
                                  std::clamp(ymark, 0.0, world.room_height - kCell));
  mark.direct = direct;
  mark.rests = true;
  editor()->show_mark();
}
