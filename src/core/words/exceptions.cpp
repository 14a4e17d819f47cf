#include "core/words/exceptions.h"

#include <algorithm>
#include <cassert>
#include <span>

#include "core/words/kinds.h"

namespace {

// A type without a row goes by its parent's; a row says all that holds for its type.
struct Row {
  KindId type;
  unsigned proofs;
};
constexpr unsigned kAnyFlip = CAPE_PROOF | BUMP_PROOF | BREAK_PROOF;
const Row kRows[] = {
    // enemies/walkers
    {kind<Quelo>, kAnyFlip | SWORD_PROOF},
    {kind<Quelo_b>, CAPE_PROOF | BUMP_PROOF | SWORD_PROOF},
    {kind<Quelo_red>, kAnyFlip | SWORD_PROOF},
    {kind<Quelo_red_b>, CAPE_PROOF | BUMP_PROOF | SWORD_PROOF},
    {kind<Pibbet>, kAnyFlip},
    {kind<Pibbet2>, BUMP_PROOF},
    {kind<Hubbetbeetle>, kAnyFlip | FIREBALL_PROOF | SWORD_PROOF | BALL_PROOF},
    {kind<Hubbetbeetle_b>, CAPE_PROOF | BUMP_PROOF | FIREBALL_PROOF | SWORD_PROOF | COLD_PROOF},
    {kind<Spiny>, BUMP_PROOF | BREAK_PROOF},
    {kind<Shell_held>, kAnyFlip | SWORD_PROOF},
    {kind<Shell_ossel_held>, NO_PROOF},
    {kind<Snow_ball_held>, CAPE_PROOF | BREAK_PROOF | SWORD_PROOF | COLD_PROOF},
    {kind<Pyrrot>, LAVA_PROOF | BUMP_PROOF},
    {kind<Grinder>, LAVA_PROOF | SHOE_PROOF | RUBBLE_PROOF | PRESS_PROOF | CRUSH_PROOF |
                        PASSED_THROUGH | SPIT_PROOF | STAR_PROOF | WEIGHTLESS | LAUNCH_PROOF},
    {kind<Vorfidplant>, RUBBLE_PROOF | LAUNCH_PROOF},
    {kind<Tumbrek>, DEPTH_PROOF},
    {kind<Crawlum>, COLD_PROOF | LAUNCH_PROOF},
    {kind<Crawlum_body>, COLD_PROOF | LAUNCH_PROOF},

    // enemies/regular
    {kind<Chain_vrask_free>, FIREBALL_PROOF | BALL_PROOF | COLD_PROOF},
    {kind<Crumblebones>, SHOE_PROOF | STAR_PROOF},
    {kind<Crumblebony>, NO_PROOF},
    {kind<Crumblebony_b>, NO_PROOF},
    {kind<Cactorre>, LAVA_PROOF},
    {kind<Topero>, RUBBLE_PROOF | LAUNCH_PROOF},
    {kind<Gillig>, LAVA_PROOF | PRESS_PROOF | CRUSH_PROOF | LAUNCH_PROOF},
    {kind<Gillig2>, LAUNCH_PROOF},
    {kind<Angrysun>, SPIN_PROOF | PRESS_PROOF | PASSED_THROUGH | LAUNCH_PROOF},
    {kind<Espectro>, LAVA_PROOF | SPIN_PROOF | RUBBLE_PROOF | PRESS_PROOF | CRUSH_PROOF |
                         PASSED_THROUGH | SPIT_PROOF | WEIGHTLESS | LAUNCH_PROOF},
    {kind<Flarn>, LAVA_PROOF | DEPTH_PROOF | ABYSS_PROOF | SPIN_PROOF | PRESS_PROOF | CRUSH_PROOF |
                      PASSED_THROUGH | SPIT_PROOF | WEIGHTLESS | LAUNCH_PROOF},
    {kind<Magiquelo>, WEIGHTLESS | LAUNCH_PROOF},
    {kind<Flarn_b>, DEPTH_PROOF | ABYSS_PROOF | SPIN_PROOF | LAUNCH_PROOF},

    // hazards
    {kind<Granth>, LAVA_PROOF | DEPTH_PROOF | SHOE_PROOF | PRESS_PROOF | SPIT_PROOF | LAUNCH_PROOF},
    {kind<Cumbel>, PASSED_THROUGH | COLD_PROOF | LAUNCH_PROOF},
    {kind<Bulletzorb>, FIREBALL_PROOF | CRUSH_PROOF | PASSED_THROUGH | WEIGHTLESS | LAUNCH_PROOF},
    {kind<Bulletbull_red>, FIREBALL_PROOF | LAUNCH_PROOF},
    {kind<Gigazorb>,
     PRESS_PROOF | CRUSH_PROOF | PASSED_THROUGH | SPIT_PROOF | WEIGHTLESS | LAUNCH_PROOF},
    {kind<Zorbgiga_red>, LAUNCH_PROOF},
    {kind<Cannonball>,
     FIREBALL_PROOF | PRESS_PROOF | CRUSH_PROOF | PASSED_THROUGH | WEIGHTLESS | LAUNCH_PROOF},

    // mounts
    {kind<Holdparent>, KNOCK_PROOF},
    {kind<Shell>, GRAB_PROOF | KNOCK_PROOF},
    {kind<Shell_ossel>, KNOCK_PROOF},
    {kind<Pibbet_hold>, RIDE_PROOF},
    {kind<Mechaquelo_held>, NO_PROOF},
    {kind<Pyrrot_hold>, RIDE_PROOF},
    {kind<Kest_bomb>, NO_PROOF},

    // hero
    {kind<Fireball>, LAUNCH_PROOF},
    {kind<Snowball>, LAUNCH_PROOF},
    {kind<Drovifire>, LAUNCH_PROOF},

    // others
    {kind<Cap>, PRESS_PROOF | LAUNCH_PROOF},
    {kind<Propellershroom>, PRESS_PROOF | LAUNCH_PROOF},
    {kind<Physicssolid>, DEPTH_PROOF},
    {kind<Bullezorb_base>, DEPTH_PROOF},
    {kind<Spring_land>, DEPTH_PROOF},
    {kind<Player_goal_parent>, DEPTH_PROOF | ABYSS_PROOF},
};

// Who is not thrown, lifted or caught by machines. These add to the rows above.
constexpr unsigned kThrown = PUSH_PROOF | SPRING_PROOF, kMoved = kThrown | WIND_PROOF;
const Row kMovedRows[] = {
    {kind<Grinder>, kMoved | CLAW_PROOF},
    {kind<Crawlum>, PUSH_PROOF | WIND_PROOF},
    {kind<Crawlum_body>, PUSH_PROOF | WIND_PROOF},
    {kind<Vorfidplant>, kMoved | CLAW_PROOF},
    {kind<Eggparent>, PUSH_PROOF},
    {kind<Cactorre>, PUSH_PROOF | WIND_PROOF | CLAW_PROOF},
    {kind<Gillig>, kThrown},
    {kind<Calamar>, PUSH_PROOF},
    {kind<Angrysun>, SPRING_PROOF | WIND_PROOF},
    {kind<Espectro>, kMoved},
    {kind<Flarn>, kMoved},
    {kind<Soplon>, WIND_PROOF | CLAW_PROOF},
    {kind<Magiquelo>, SPRING_PROOF | WIND_PROOF},
    {kind<Topero>, kMoved},
    {kind<Granth>, kMoved},
    {kind<Cumbel>, kMoved},
    {kind<Bulletzorb>, kMoved | CLAW_PROOF},
    {kind<Bulletbull_red>, kMoved | CLAW_PROOF},
    {kind<Gigazorb>, kMoved},
    {kind<Cannonball>, kMoved | CLAW_PROOF},
    {kind<Cannon>, PUSH_PROOF | WIND_PROOF},
    {kind<Muncher>, PUSH_PROOF},
    {kind<Bullezorb_base>, PUSH_PROOF | WIND_PROOF},
    {kind<Cap>, kThrown | CLAW_PROOF},
    {kind<Propellershroom>, SPRING_PROOF | CLAW_PROOF},
    {kind<Pballon>, CLAW_PROOF},
    {kind<Fireball>, PUSH_PROOF | WIND_PROOF},
    {kind<Fire_clown>, kMoved},
    {kind<Snowball>, WIND_PROOF},
    {kind<Drovifire>, kMoved},
    {kind<Drovifire_one>, kMoved},
    {kind<Spring_land>, PUSH_PROOF},
    {kind<Torbellino>, PUSH_PROOF | WIND_PROOF},
};

std::vector<unsigned> told(std::span<const Row> table) {
  for (const Row& row : table) assert(std::ranges::count(table, row.type, &Row::type) == 1);
  std::vector<unsigned> proofs(family_tree.size());
  for (std::size_t id = 1; id < proofs.size(); ++id) {
    proofs[id] = proofs[static_cast<std::size_t>(family_tree[id].parent)];
    for (const Row& row : table)
      if (row.type == static_cast<KindId>(id)) proofs[id] = row.proofs;
  }
  return proofs;
}
const std::vector<unsigned> kProofs = told(kRows), kMovedProofs = told(kMovedRows);

}  // namespace

bool spares(Proof proof, KindId type) {
  const auto at = static_cast<std::size_t>(type);
  return ((kProofs[at] | kMovedProofs[at]) & proof) != 0;
}
