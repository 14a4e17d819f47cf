#include "core/words/contents.h"
#include "levels/own_levels.h"

// The ferry goes when it likes: with whoever steps on it, and not for long. Then he finds a boat of
// his own, and it goes where he likes.
//
// Whoever runs aboard and on, or hops back too short, falls onto a plank, which a gate closes below
// the boats' decks. They are gone 23 cells after the quay, before the next stone: nobody sees one
// sail into it. Who missed his boat has to run and leap.

// clang-format off
const Given gondolero{{
    .name = "Gondolero", .style = PELK, .theme = "castle", .tag = "Tematico",
    .letters = {{'L', {kind<Lava_lift_res>}},
                {'R', {kind<Firebar_res>, {{"width", 8}}}},
                {'V', {kind<Vorgo_res>}},
                {'i', {kind<Oneway_res>, {{"direct_t", 3}, {"rotacion", 180}}}},
                {'-', {kind<Puente_res>}},  // goes on where the longest = ends
                {'f', {kind<Flarn_res>}},
                {'k', {kind<Ossel_res>}},
                {'p', {kind<Spike_res>}},
                {'U', {kind<Shell_ossel_res>}},
                {'S', {kind<Soplete_res>}},
                {'W', {kind<Granth_res>}},
                {'e', {kind<Espectro_res>}},
                {'O', {kind<Grinder_res>}},
                {'b', {kind<Bocina_snd_res>}},
                {'j', {kind<Aplausos_snd_res>}},
                {'!', {kind<Checkpoint_res>, {{"sprout", BIG}}}}},
    .scenes = {
        {  // The ferryman guards the quay: who wants his boat has to get past him. He is first seen
           // from above, where he is easily landed on. The first ride goes along a landing stage as
           // far as the boat gets, so nobody who walks on is lost
            "            ############################     ",
            "            ####   ####   ####    ##         ",
            "            ###     ##     ##      #         ",
            "            ##             ##                ",
            "                                             ",
            "                                o o o        ",
            "                          M       r          ",
            "                               ccccccc       ",
            "          ###                                ",
            "          ###   r    o o                     ",
            "[[[[[[[###########                        ###",
            "[[[[[[[###########  Lccccccccccccccccccccc###",
            "[[[[[[[###########============------------###",
            "[[[[[[[###########                        ###",
        },
        {  // He leaves the boat for a treasure, and catches it again
            "#########################################",
            "###############                ######### ",
            "#   ##########                  #######  ",
            "     ########                     ####   ",
            "      ######                             ",
            "                3                   F    ",
            "                       o                 ",
            "              cccccccc   o               ",
            "                                         ",
            "                          o           r  ",
            "#########                        ########",
            "#########  Lcccccc      fcccccccc########",
            "#########============i~~~cccccccc########",
            "#########                cccccccc########",
        },
        {  // A soup pot, whose balls break at the walls, and in a pit an empty boat: he falls in and
           // sits. It floats, and first of all back: below the quay lies what no ferry ever reached.
           // The pier has another
            "########################################",
            "########################################",
            "          ####            ####     #####",
            "           ##              ##       ####",
            "                                      ##",
            "                                        ",
            "                ## ##                   ",
            "                ##U##                   ",
            "##          ################            ",
            "##   p   #######                        ",
            "################  5   o o o  #### ####  ",
            "################           o ####U####  ",
            "################~~~~~~~~~~~###########~~",
            "################           ###########  ",
        },
        {  // He steers: below a low rib, and past the flame when it rests. Whoever loses his shell
           // there finds another in the next pit. Nothing falls on the shore where he climbs out
            "##################################################",
            "##################################################",
            "#############    #######        ######## W  ######",
            "#############    ######          #######    ######",
            "#############    ######          #######    ######",
            "         ####                                     ",
            "         ####                                     ",
            "                                                  ",
            "                                                  ",
            "                         S                        ",
            "   o o   ##### ##       ##### ##    o o        o  ",
            "         #####U##       #####U##      #########   ",
            "~~~~~~~~~########~~~~~~~########~~~~~~#########~~~",
            "         ########   f   ########  f   #########   ",
        },
        {  // A gatehouse with the flag in it: nobody gets over it. Then a bar of fire, which spares
           // whoever stands still, not whoever hops for the coins. The step before it keeps the dough
           // ashore, and whoever runs
            "################################################",
            "################################################",
            "     ####    ###########      #####             ",
            "     ####     #########        ###              ",
            "     ####      #######         ###              ",
            "     ####  M                R                   ",
            "     ####                                       ",
            "                                                ",
            "                              o                 ",
            "       !        #           o   o               ",
            "#################                        #######",
            "#################  Lcccccc        ccccccc#######",
            "#################============i~~~~ccccccc#######",
            "#################                 ccccccc#######",
        },
        {  // Somebody follows him while he looks away. A stone holds him up where he lands, and
           // fire sweeps what hops over it
            "###############################################",
            "###############################################",
            "  ######    ######        ##########    ###### ",
            "   ####      ####      e   ########       #### ",
            "    ##        ##               #R##            ",
            "         M                                     ",
            "                                               ",
            "                                               ",
            "                                               ",
            "                                               ",
            "###############                   X    ########",
            "###############  Lcccccc        ccccccc########",
            "###############============i~~~~ccccccc########",
            "###############                 ccccccc########",
        },
        {  // A saw. Who leaps aboard too far is stopped by the arch. Who missed the boat has to
           // leap low, as the coins do. Whoever stays aboard gets off at a treasure, below the way
           // out
            "#######################################",
            "#######################################",
            "###   #########          #######       ",
            "##     #######    O       #####        ",
            "          ##                           ",
            "          ##                           ",
            "          ##                           ",
            "          ##                           ",
            "          ##       o o ========########",
            "      #          o        5    ########",
            "#######                      b ########",
            "#######  Lccccc       ccccccccc########",
            "#######===========i~~~ccccccccc########",
            "#######               ccccccccc########",
        },
        {  // The master of the house, on a bridge that the shears will cut: no pepper here, or he
           // falls before it does. Who claps there?
            "##########################             ",
            "####################                   ",
            "                                       ",
            "                   o o                 ",
            "      M          o     o               ",
            "                         o             ",
            "                                       ",
            " k                         o           ",
            "###############      V                 ",
            "###############            j           ",
            "###############              ]]]]]]]]]]",
            "###############              ]]]]]]]]]]",
            "###############~~~~~~~~~~~~~~]]]]]]]]]]",
            "###############              ]]]]]]]]]]",
        }}}};
// clang-format on
