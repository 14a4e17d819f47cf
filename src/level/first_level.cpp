#include <array>

#include "core/checkpoint.h"
#include "core/contents.h"
#include "core/levelmanager.h"
#include "core/rooms.h"
#include "core/weather.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/quelo.h"
#include "items/block_gold.h"
#include "items/coin.h"
#include "items/theme_looks.h"
#include "level/arch.h"
#include "level/auto_tile.h"
#include "level/pelto_temp.h"
#include "level/sketch.h"

// The first level a player sees: each screen brings one new thing, first where it is safe, then
// where it counts. Whoever looks up finds a second way through.

namespace {

constexpr int kTime = 300;
constexpr double kStartX = 56, kStartY = 352;

constexpr int kScreenColumns = kScreenWidth / kCell;
using Screen = std::vector<std::string_view>;

// clang-format off
const std::array<Screen, 10> kScreens = {{
    {  // A step to jump on, a block to hit
        "                        ",
        "            ?  ?        ",
        "                  ooo   ",
        "                        ",
        "      o o o       ####  ",
        "########################",
        "########################",
        "########################",
    },
    {  // The first walker; what grows runs away, but comes back
        "              oo        ",
        "                        ",
        "       ?BMB?          b ",
        "                        ",
        "                        ",
        "                   ##   ",
        "             g     ##   ",
        "########################",
        "########################",
        "########################",
    },
    {  // A pit, and a platform to jump up through
        "                 oooo   ",
        "                 f      ",
        "              1         ",
        "                        ",
        "              ooo       ",
        "             a          ",
        "       oo               ",
        "      o  o              ",
        "   t                g   ",
        "######    ##############",
        "######    ##############",
        "######    ##############",
    },
    {  // Bricks: small one hits them, big one breaks through to the coins
        "           oooo    oooo ",
        "           f       f    ",
        " ooooooo                ",
        " BBBBBBB                ",
        "                        ",
        "                   BMB  ",
        "                        ",
        "         ##             ",
        "    t    ##        g g  ",
        "###############   ######",
        "###############   ######",
        "###############   ######",
    },
    {  // Mushrooms over the deep, something hops on the widest; the bold go above
        "                     L  ",
        "                        ",
        "                        ",
        "                        ",
        "   oooo    oooo         ",
        "   f       f       f    ",
        "                        ",
        "              ooo       ",
        "     ooo                ",
        "                   w    ",
        "             d          ",
        "    c             c     ",
        "                        ",
        "##                     #",
        "##                     #",
        "##                     #",
    },
    {  // The flag: half the way
        "                        ",
        "                        ",
        "            ?M?         ",
        "                        ",
        "                        ",
        "                        ",
        "    F           g g g   ",
        "########################",
        "########################",
        "########################",
    },
    {  // They come from above
        "     u      u      u    ",
        "                        ",
        "                        ",
        "                        ",
        "                        ",
        "        ooo    ooo      ",
        "                        ",
        "                        ",
        "        ###    ###      ",
        "        ###    ###      ",
        "######  ###    ###  ####",
        "######  ###    ###  ####",
        "######  ###    ###  ####",
    },
    {  // A run, a long jump
        "                        ",
        "                        ",
        "             o o        ",
        "           o     o      ",
        "          o       o     ",
        "                        ",
        "                        ",
        "##########         #####",
        "##########         #####",
        "##########         #####",
    },
    {  // A tower, with gold on top
        "           G            ",
        "                        ",
        "                        ",
        "                        ",
        "          e             ",
        "                        ",
        "       oo               ",
        "      e                 ",
        "              oos       ",
        "              e         ",
        "                        ",
        "      oo                ",
        "      e                 ",
        "                        ",
        "              t    t    ",
        "########################",
        "########################",
        "########################",
    },
    {  // Stairs up to the arch
        "                        ",
        "                        ",
        "                        ",
        "              A         ",
        "           #######      ",
        "          ########      ",
        "         #########      ",
        "        ##########      ",
        "   h   ###########      ",
        "########################",
        "########################",
        "########################",
    },
}};
// clang-format on

template <class T>
Maker dressed(bool T::*gear) {
  return [gear](double x, double y) { make<T>(x + 8, y).*gear = true; };
}

const Legend kThings = {
    {'M', question(BIG, PROGRESSIVE)},
    {'1', hidden_block(ONEUP)},
    {'L', question(ONEUP)},
    {'G', thing<Block_gold>()},
    {'g', thing<Pibbet>(8)},
    {'s', thing<Pibbet2>(8)},
    {'h', dressed<Pibbet>(&Pibbet::wings)},
    {'t', thing<Quelo>(8)},
    {'w', dressed<Quelo>(&Quelo::wings)},
    {'u', dressed<Pibbet>(&Pibbet::paracaidas)},
    {'a', semisolid(0, 5, 4)},
    {'b', semisolid(1, 4, 5)},
    {'c', mushroom_platform(0, 5, 5)},
    {'d', mushroom_platform(1, 3, 6)},
    {'e', semisolid(2, 4, 3)},
    {'f', semisolid(0, 4, 2)},
    {'F', thing<Checkpoint>()},
    {'A', thing<Arch>()},
};

std::vector<std::string> joined() {
  std::size_t high = 0;
  for (const Screen& screen : kScreens) high = std::max(high, screen.size());
  std::vector<std::string> rows(high);
  for (const Screen& screen : kScreens) {
    for (std::size_t row = 0; row < high; ++row) {
      const std::size_t above = high - screen.size();
      rows[row] +=
          row < above ? std::string(kScreenColumns, ' ') : std::string(screen[row - above]);
    }
  }
  return rows;
}

void furnish() {
  Levelmanager& manager = start_level();
  manager.leveltime = kTime;
  manager.camlock = false;  // there is something to find above
  const std::vector<std::string> rows = joined();
  lay_level({rows.begin(), rows.end()}, kThings);
  start_weather();
  if (global.checkpointroom != &rm_template) make<Pelto_temp>(kStartX, kStartY);
}

}  // namespace

const Room rm_template{"rm_template", kLevelWidth, kLevelHeight, furnish};
