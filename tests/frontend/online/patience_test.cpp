/*
 * Presses the controls of three screens one after another while no answer comes, and checks that
 * each works again after 700 frames or is gone. Every press starts from a new server and a newly
 * opened screen, because the one before may have changed both. The server answers while a screen
 * opens and falls silent only then.
 */
#include <functional>

#include "core/words/rooms.h"
#include "frontend/menus/pause.h"
#include "frontend/online/browser_tools.h"
#include "frontend/online/level_actions.h"
#include "frontend/online/level_cards.h"
#include "tests/frontend/online/visit.h"
#include "ui/control.h"

// The server is silent. Whatever a player presses, in the end he can press it again, or it has led
// him on.

namespace {

class Patience : public Visit {
 protected:
  void open_card() {
    enter(rm_niveles_mundiales);
    run(60);
    press<Nm_card>();
    run(40);
  }
  void open_pause() {
    ::online.nm_play = server.levels[0].text;
    ::online.level_id = server.levels[0].id;
    ::online.author = "Beto";
    ::online.level_like = 3;
    enter(rm_biblioteca_play);
    run(10);
    make<Menu_pausa>(0, 0);
    run(20);
  }
  std::vector<Control*> controls() const {
    std::vector<Control*> all;
    for (Instance* thing : world.around(world.view()))
      if (auto* control = dynamic_cast<Control*>(thing);
          control && control->listens() && !control->is<Nm_tabs>())
        all.push_back(control);
    return all;
  }
};

TEST_F(Patience, EndsWhereverTheServerIsSilent) {
  constexpr int kLongest = 700;  // frames
  const std::pair<const char*, std::function<void()>> kScreens[] = {
      {"the list", [this] { enter(rm_niveles_mundiales), run(60); }},
      {"a level's card", [this] { open_card(); }},
      {"the pause menu", [this] { open_pause(); }}};
  std::set<std::string> asked;
  for (const auto& [name, open] : kScreens) {
    std::set<KindId> pressed;
    // Each round presses one kind of control not yet pressed on this screen; a round that finds
    // none ends the loop.
    for (bool found = true; found;) {
      found = false;
      silent = false;
      ::online.map_consult.clear();
      server = LevelServer(texts_of_own_levels());
      log_in();
      open();
      silent = true;
      for (Control* control : controls()) {
        if (!pressed.insert(control->kind()).second) continue;
        found = true;
        const KindId kind = control->kind();
        // Tells later whether the control still exists, as a press may remove it.
        const Ref<Control> which(*control);
        const std::size_t before = requests.size();
        control->mouse_press();
        run(20);
        // Nothing was asked, or the control is gone: there is nothing to wait for, and the next
        // round begins.
        if (requests.size() == before || !which) break;
        asked.insert(kind_name(kind));
        // A level may take long to arrive: the network ends that.
        if (kind == ::kind<Nm_download>) answer(requests.back(), -1);
        run(kLongest);
        EXPECT_TRUE(!which || which->listens()) << kind_name(kind) << " waits for ever in " << name;
        break;
      }
    }
  }
  // Without this the test would also pass if no press ever reached the server.
  EXPECT_GE(asked.size(), 5u);
}

}  // namespace
