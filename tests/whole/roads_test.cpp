/*
 * Compares what lives in a level when its builder tries it out with what lives there when it is
 * opened in the library, online or on the title. A first pass builds one level per style and theme
 * in the editor, saves it, switches to play and counts. A second pass opens each saved level by
 * the three ways and counts again. The counts are maps from name to number, so a difference can be
 * told in words.
 */
#include <map>

#include "core/level/apply_theme.h"
#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/rooms.h"
#include "editor/creator_jugar_editar.h"
#include "editor/editormanager.h"
#include "levelfiles/writer.h"
#include "tests/frontend/online/visit.h"

// A level is the same by whichever way one comes to it: what a builder has tried, his friends meet.

class Dog;
class Grid;
class Robot;

namespace {

// What the room itself has, or gets in its first frames.
constexpr auto kOfTheRoom =
    families<Parent_resource, Pelto, Pelto_temp, Lighting, Editormanager, Grid, Arrow_lock, Dog,
             Robot, Title_controller, Curtainin, Pointer, Cursor, Parent_layout>;

// Holds the census and the ways to get one. living() counts the present room, after() enters a
// room first, and differences() puts two counts side by side.
class Roads : public Visit {
 protected:
  using Living = std::map<std::string, int>;

  // What lives there when play begins, and how its backdrop drifts.
  static Living living() {
    Living all;
    for (const Instance* thing : world.all(kind<Instance>, true))
      if (!is_of_any(*thing, kOfTheRoom) && dynamic_cast<const On_view*>(thing) == nullptr)
        ++all[thing->kind_name()];
    // Backdrops are not instances, so their speed becomes part of a name: two layers at -0.5 count
    // as 2 under "a drift of -0.500000", and another speed shows up as another name.
    for (const auto& layer : world.backgrounds)
      if (layer.hspeed != 0) ++all["a drift of " + std::to_string(layer.hspeed)];
    return all;
  }
  // "" none.
  static std::string differences(const Living& found, const Living& tried) {
    // A plus marks a kind that is new or whose number differs, even if there are fewer: 1 found
    // against 2 tried gives a plus. A minus marks only what is missing altogether.
    std::string all;
    for (const auto& [what, number] : found)
      if (!tried.contains(what) || tried.at(what) != number) all += " + " + what;
    for (const auto& [what, number] : tried)
      if (!found.contains(what)) all += " - " + what;
    return all;
  }
  // The globals must be set before the room is entered. The online text is written on each call,
  // so that of an earlier visit does not linger.
  Living after(const Room& room, const std::string& file, const std::string& online_text = "") {
    ::online.nm_play = online_text;
    global.levelbiblioteca = global.last_level = file;
    global.peltostart = true;
    world.enter(room);
    run(2);
    return living();
  }
  // The switch is only requested here and takes effect while frames run, so the old state is noted
  // first and awaited to change.
  void toggle() {
    const bool edited = is_editing();
    first<Creator_jugar_editar>()->request_toggle();
    run_until([edited] { return is_editing() != edited; });
  }
};

TEST_F(Roads, LeadToTheSameLevel) {
  struct Level {
    std::string name, text;
    Living tried;
  };
  std::vector<Level> levels;
  for (const Style style : {ORVO, TESK, PELK, KAVRA}) {
    global.last_level.clear();
    enter(rm_editor);
    // x grows before each use: the eight things stand 64 px apart, from 224 to 672.
    double x = 160;
    for (const KindId placed : kinds<Quelo_res, Coin_res, Qblock_res, Pinchos_res, Pink_coin_res,
                                     Checkpoint_res, Vine_res, Platform_res>)
      world.make(placed, x += 64, 288);
    for (std::size_t theme = 0; theme < Theme::kNames.size(); ++theme) {
      global.apariencia = style;
      global.bg_level = Theme::numbered(static_cast<int>(theme));
      // Day and night alternate from theme to theme: style 1 with theme 2 gives 3, an odd sum, so
      // night.
      global.modo_noche = (static_cast<std::size_t>(style) + theme) % 2 == 1;
      global.autoavance = 2;
      apply_theme();
      const std::string name = "style " + std::to_string(style) + ", " +
                               std::string(global.bg_level.name()) +
                               (global.modo_noche ? " by night" : " by day");
      // Saved while still editing, before the try-out can change anything.
      ASSERT_TRUE(write_level_file(name + kLevelEnding, 3, -1));
      toggle();
      levels.push_back({name, sign_level(level_json(3, -1)), living()});
      // Back to the editor, as the next theme is put on the same things.
      toggle();
    }
  }
  for (auto& [name, text, tried] : levels) {
    SCOPED_TRACE(name);
    const std::string file = name + kLevelEnding;
    EXPECT_EQ(differences(after(rm_biblioteca_play, file), tried), "") << "in the library";
    EXPECT_EQ(differences(after(rm_biblioteca_play, file, text), tried), "") << "online";
    // This changes the stored count itself, so the title has to come after the library and online
    // checks.
    tried.erase("Autoscroll");  // the title waits
    tried.erase("Arrow_big");
    EXPECT_EQ(differences(after(rm_title, file), tried), "") << "on the title";
  }
}

}  // namespace
