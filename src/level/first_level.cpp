#include "level/first_level.h"

#include <array>
#include <map>
#include <string>

#include "core/level/checkpoint.h"
#include "core/level/levelmanager.h"
#include "core/level/weather.h"
#include "core/words/contents.h"
#include "core/words/rooms.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/quelo.h"
#include "items/blocks/block.h"
#include "items/blocks/block_coinchain.h"
#include "items/blocks/block_gold.h"
#include "items/blocks/noteblock.h"
#include "items/blocks/pswitch.h"
#include "items/blocks/theme_looks.h"
#include "items/pickups/coin.h"
#include "level/gadgets/donut.h"
#include "level/gadgets/plataforma.h"
#include "level/goals/arch.h"
#include "level/land/auto_tile.h"
#include "level/sketch.h"
#include "level/transit/pelto_temp.h"
#include "mounts/clown.h"

// The first level a player sees: each screen brings one new thing, first where it is safe, then
// where it counts. Whoever looks up finds a second way through.

namespace {

constexpr int kTime = 300;
constexpr double kStartX = 56, kStartY = 352;

constexpr int kScreenColumns = kScreenWidth / kCell;
using Screen = std::vector<std::string_view>;

// The screens of each theme's way, in the order of the themes. The first way teaches; the others
// mix what is known with what is new there.
constexpr std::array<std::string_view, 12> kWays = {
    "abcdefgxhij",  // ground
    "okbmnfslij",   // underground
    "ubnkcfhmvj",   // castle
    "apbqefpinr",   // underwater
    "ukdbcfmgij",   // ghost
    "oslngfehij",   // airship
    "ubelnfhgvj",   // sky
    "omdbcfleij",   // forest
    "ubhmlfnsij",   // snow
    "obmkhfcgvj",   // desert
    "adbncflmij",   // fall
    "uslmefhkvj",   // beach
};

constexpr std::string_view kNightCastle = "uqbpkfcpnr";  // under water

// clang-format off
const std::map<char, Screen> kScreens = {
    {'a', {  // A step to jump on, a block to hit
        "                        ",
        "            ?  ?        ",
        "                  ooo   ",
        "                        ",
        "      o o o       ####  ",
        "########################",
        "########################",
        "########################",
    }},
    {'b', {  // The first walker; what grows runs away, but comes back
        "              oo        ",
        "                        ",
        "     ?BMB?            b ",
        "                        ",
        "                        ",
        "                   ##   ",
        "                 g ##   ",
        "########################",
        "########################",
        "########################",
    }},
    {'c', {  // A pit, and a platform to jump up through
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
    }},
    {'d', {  // Bricks: small one hits them, big one breaks through; or a switch makes coins of them
        "           oooo    oooo ",
        "           f       f    ",
        " oooPooo                ",
        " BBBBBBB                ",
        "                        ",
        "             N     BMB  ",
        "                        ",
        "         ##             ",
        "    t    ##        g g  ",
        "###############   ######",
        "###############   ######",
        "###############   ######",
    }},
    {'e', {  // Mushrooms over the deep, something hops on the widest; the bold go above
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
    }},
    {'f', {  // The flag: half the way, something to ride, and a row of walkers, one bounce apart
        "                        ",
        "                        ",
        "            ?ME         ",
        "                        ",
        "                        ",
        "                        ",
        "    F          g  g  g  ",
        "########################",
        "########################",
        "########################",
    }},
    {'g', {  // They come from above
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
    }},
    {'h', {  // A run, a long jump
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
    }},
    {'i', {  // A tower with gold on top; coins grow up through it and follow the arrow keys
        "           G            ",
        "                        ",
        "                        ",
        "                        ",
        "          e             ",
        "                        ",
        "      oos               ",
        "      e                 ",
        "              ooo       ",
        "              e         ",
        "                        ",
        "      oo    K           ",
        "      e                 ",
        "                        ",
        "                        ",
        "########################",
        "########################",
        "########################",
    }},
    {'j', {  // Stairs up to the arch, and ground behind it for those who leap over
        "                        ",
        "                        ",
        "                        ",
        "                A       ",
        "           #############",
        "          ##############",
        "         ###############",
        "        ################",
        "   h   #################",
        "########################",
        "########################",
        "########################",
    }},
    {'k', {  // A roof: the quick run over it, the careful find more below
        "        o  o  o  o      ",
        "                        ",
        "                        ",
        "       ############     ",
        "       ############     ",
        "                        ",
        " a         ?M?          ",
        "                        ",
        "                        ",
        "               s     t  ",
        "########################",
        "########################",
        "########################",
    }},
    {'l', {  // A bridge, and one who hops along it
        "       oooo   oooo      ",
        "       f      f         ",
        "                        ",
        "                        ",
        "                        ",
        "         o   o   o      ",
        "                        ",
        "                 h      ",
        "####r               ####",
        "####                ####",
        "####                ####",
    }},
    {'m', {  // A row of walkers, one high bounce apart for those who run
        "        oo        oo    ",
        "       o  o      o  o   ",
        "                        ",
        "                        ",
        "                        ",
        "                        ",
        "   g         g         g",
        "########################",
        "########################",
        "########################",
    }},
    {'n', {  // Pillars to run over, each a little higher
        "                    oo  ",
        "                        ",
        "             oo         ",
        "                   #### ",
        "      oo           #### ",
        "            ####   #### ",
        "            ####   #### ",
        "     ####   ####   #### ",
        "     ####   ####   #### ",
        "###  ####   ####   #####",
        "###  ####   ####   #####",
        "###  ####   ####   #####",
    }},
    {'o', {  // Another start: a hill, and a brick that holds more than one coin
        "              B$B       ",
        "                        ",
        "                        ",
        "                        ",
        "             #####      ",
        "      o o  #########    ",
        "########################",
        "########################",
        "########################",
    }},
    {'s', {  // A hoard among bricks: the bigger one is, the more one gets
        "            BBBBBBBB    ",
        "            BooBBooB    ",
        "            BBB$BBBB    ",
        "                        ",
        "     W f                ",
        "                        ",
        "                        ",
        "                g    g  ",
        "########################",
        "########################",
        "########################",
    }},
    {'u', {  // Another start: over them or among them; whoever waits is safe
        "            oo     oo   ",
        "                        ",
        "           f      f     ",
        "                        ",
        "                        ",
        "      o o  #    t       ",
        "########################",
        "########################",
        "########################",
    }},
    {'v', {  // Over the deep in three leaps, or by boat; a treasure for a fourth
        "              5         ",
        "                        ",
        "             f          ",
        "                        ",
        "                        ",
        "                        ",
        "            f           ",
        "                        ",
        "      f                 ",
        " Y                      ",
        "####                ####",
        "####                ####",
        "####                ####",
    }},
    {'x', {  // Rings give way to those who linger; above them a board goes to and fro
        "        o  o  o  o      ",
        "                        ",
        "        =               ",
        "                        ",
        "                        ",
        "    f                   ",
        "                        ",
        "                        ",
        "######%%%%%%%%%%%%######",
        "######            ######",
        "######            ######",
    }},
    {'p', {  // Under water: a reef to dive under
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "           ####         ",
        "     oo    ####    oo   ",
        "    o      ####      o  ",
        "                        ",
        "         o      o       ",
        "           oooo         ",
        "                        ",
        "      s            s    ",
        "########################",
        "########################",
        "########################",
    }},
    {'q', {  // Under water: a reef to rise over, with a treasure in its cave
        "                        ",
        "           oooo         ",
        "         o      o       ",
        "                        ",
        "       o  ######  o     ",
        "          ######        ",
        "          ######        ",
        "      o   ##        o   ",
        "          ##  ?1?       ",
        "          ##            ",
        "          ##            ",
        "   g      ## oooo    t  ",
        "########################",
        "########################",
        "########################",
    }},
    {'r', {  // Under water: the arch stands in a gate, for all would swim over it
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "            ##########  ",
        "                        ",
        "                        ",
        "                        ",
        "                A       ",
        "           #############",
        "          ##############",
        "         ###############",
        "        ################",
        "   h   #################",
        "########################",
        "########################",
        "########################",
    }},
};
// clang-format on

template <class T>
Maker dressed(bool T::*gear) {
  return [gear](double x, double y) { make<T>(x + 8, y).*gear = true; };
}

void coin_bank(double x, double y) { dress_as_brick(make<Block_multicoin>(x, y)); }
void growth(double x, double y) { question(global.apariencia == ORVO ? GIANT : BIG)(x, y); }

// Who lives in it, or in the shoe, is different in each style; in Kavra nobody.
void egg(double x, double y) { question(global.apariencia == KAVRA ? COIN : GREEN_EGG)(x, y); }

void board(double x, double y) { make<Plataforma>(x, y).direct_t = Plataforma::RIGHT; }

const Legend kThings = {
    {'M', question(BIG, PROGRESSIVE)},
    {'W', growth},
    {'E', egg},
    {'$', coin_bank},
    {'5', thing<Coin50>()},
    {'1', hidden_block(ONEUP)},
    {'L', question(ONEUP)},
    {'G', thing<Block_gold>()},
    {'K', thing<Block_coinchain>()},
    {'N', thing<Noteblock>()},
    {'P', thing<Pswitch>()},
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
    {'r', bridge(16)},
    {'%', thing<Donut>(8)},
    {'=', board},
    {'Y', thing<Clown>(16)},
    {'F', thing<Checkpoint>()},
    {'A', thing<Arch>()},
};

std::vector<std::string> joined(std::string_view way) {
  std::size_t high = 0;
  for (char name : way) high = std::max(high, kScreens.at(name).size());
  std::vector<std::string> rows(high);
  for (char name : way) {
    const Screen& screen = kScreens.at(name);
    const std::size_t above = high - screen.size();
    for (std::size_t row = 0; row < high; ++row)
      rows[row] +=
          row < above ? std::string(kScreenColumns, ' ') : std::string(screen[row - above]);
  }
  return rows;
}

}  // namespace

void lay_first_level() {
  Levelmanager& manager = start_level();
  manager.leveltime = kTime;
  manager.camlock = false;  // there is something to find above
  const bool flooded = global.bg_level == "castle" && global.modo_noche;
  const std::vector<std::string> rows =
      joined(flooded ? kNightCastle : kWays[static_cast<std::size_t>(global.bg_level.number())]);
  lay_level({rows.begin(), rows.end()}, kThings);
  start_weather();
  if (global.checkpointroom != &rm_template) make<Pelto_temp>(kStartX, kStartY);
}

const Room rm_template{"rm_template", kLevelWidth, kLevelHeight, lay_first_level};
