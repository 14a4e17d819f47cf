#include "level/goals/axe_pelk.h"

#include <algorithm>

#include "bosses/bossparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead_castle.h"
#include "core/words/helpers.h"
#include "core/words/roles.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "hero/pelto_pballon.h"
#include "hero/transform.h"
#include "level/goals/ending.h"
#include "level/goals/house.h"
#include "level/goals/player_goal_pelk_castle.h"
#include "level/land/groundparent.h"

namespace {

constexpr double kDepth = 18;
constexpr double kOnSupport = 12;  // to the left
constexpr double kSupportLeft = 16, kChainLeft = 48, kBridgeLeft = 32;
constexpr double kCastleRight = 64, kCastleUp = 32;

constexpr double kTurn = 5, kDown = 90;  // degrees, of the swing
constexpr int kBeforeBridge = 5, kBeforeFigure = 65, kBeforeCorpses = 185;
constexpr int kNextPiece = 5;
constexpr int kBeforeJingle = 150, kBeforeEnd = 630;
constexpr int kPoints = 5;  // 4000

constexpr double kPieceGravity = 0.12, kPieceFastest = 1.5;

constexpr auto kVanish = families<Egg, Flarn>;
constexpr auto kFinalBosses = families<ORVO_vorgo, TESK_vorgo, PELK_vorgo, KAVRA_vorgo>;
constexpr auto kSubBosses = families<Vorgojr, KAVRA_vorgojr>;

void freeze(Instance& victim, KindId corpse, int direct) {
  if (auto* body = static_cast<Enemy_dead_castle*>(world.make(corpse, victim.x, victim.y))) {
    body->sprite = victim.sprite.get();
    body->frame = victim.frame;
    body->direct = direct;
  }
  remove(victim);
}

}  // namespace

int Axe_pelk::pieces(double nearest) {
  const double first_ground = Ground2::kColumns * kCell;
  return std::clamp(static_cast<int>((nearest - first_ground) / kCell) + 1, 0, kPieces);
}

void Axe_pelk::create() {
  sprite =
      by_style(spr<"spr_ORVO_axe">, spr<"spr_TESK_axe">, spr<"spr_axe_pelk">, spr<"spr_KAVRA_axe">);
  frame_speed = by_style(0.15, 0.09, 0.15, 0.15);
  depth = kDepth;
  auto& support = make<Solid>(x - kSupportLeft, y);
  support.mask = spr<"spr_cell_mask">;
  support.xscale = 2;
  support_ = support;
  for (int piece = 0; piece < pieces(x - kBridgeLeft); ++piece)
    floor_[static_cast<std::size_t>(piece)] =
        make<Castle_floor>(x - kBridgeLeft - kCell * piece, y + kCell);
  castle_ = make<Castle>(x + kCastleRight, y - kCastleUp);
}

void Axe_pelk::removed() {
  remove(support_);
  for (const auto& piece : floor_) remove(piece);
  remove(castle_);
}

// --- He has come to it -----------------------------------------------------------------------

void Axe_pelk::contacts(Contacts<Axe_pelk> on) { on.touch<Pelto>(&Axe_pelk::touch_hero); }

void Axe_pelk::touch_hero(Hero& hero) {
  if (!goal_is_open() || caer != WAITS || exists<Pelto_transform2>()) return;
  caer = SWINGS;
  collapse_enemies();
  make<Score>(x - 8, y - kCell).award(kPoints);

  // Who comes from the bridge would hang beside its support when that has gone, or stand there on
  // the tip of a toe: he gets onto it.
  const double below = std::max<double>(hero.bottom() - y, 0);
  auto& figure =
      make<Player_goal_pelk_castle>(std::max<double>(hero.x, x - kOnSupport), hero.y - below);
  figure.direct = hero.direct;
  figure.jump_type = hero.jump_type;
  figure.sprite = hero.sprite.get();
  figure.frame = hero.frame;
  figure.wear_headgear();
  if (auto* balloon = first<Pelto_pballon>()) balloon->set_speed(0);
  remove(hero);
}

void Axe_pelk::collapse_enemies() {
  each<Enemyparent>([](Enemyparent& enemy) {
    if (enemy.is<Grinder>()) return;
    if (auto* fleeing = dynamic_cast<Fleeing*>(&enemy)) return fleeing->flee();
    if (!is_of_any(enemy, kVanish)) return freeze(enemy, ::kind<Enemy_dead_castle>, enemy.direct);
    make_puff(enemy.box().xcentre(), enemy.box().ycentre(), spr<"spr_destroy_enemy">);
    remove(enemy);
  });
  each<Bossparent>([](Bossparent& boss) {
    freeze(boss,
           is_of_any(boss, kFinalBosses) ? ::kind<Vorgo_dead_castle>
           : is_of_any(boss, kSubBosses) ? ::kind<Vorgojr_dead_castle>
                                         : ::kind<Enemy_dead_castle>,
           boss.direct);
  });
}

// --- It strikes ------------------------------------------------------------------------------

void Axe_pelk::step() {
  if (caer == WAITS) {  // who is too small to reach them from below may run against their support
    const double side = x - kSupportLeft - 1;
    if (auto* hero = touching<Hero>(Box{side, y + 1, side, y + kCell - 1})) touch_hero(*hero);
  }
  if (caer != SWINGS) return;
  angle += kTurn;
  if (at_least(angle, kDown)) strike();
}

void Axe_pelk::strike() {
  caer = HAS_STRUCK;
  angle = kDown;
  cadena = true;
  (global.apariencia == KAVRA ? snd<"snd_KAVRA_hacha"> : sound_granth()).play();
  init_shake(1);
  alarm[BRIDGE_FALLS] = kBeforeBridge;
  alarm[FIGURE_FALLS] = kBeforeFigure;
  each<Enemy_dead_castle>([](Enemy_dead_castle& body) {
    body.alarm[Enemy_dead_castle::STRUGGLES] = kBeforeFigure;
    body.alarm[Enemy_dead_castle::FALLS] = kBeforeCorpses;
  });
}

void Axe_pelk::alarm0() {
  for (int piece = 0; piece < kPieces; ++piece)
    if (const auto& floor = floor_[static_cast<std::size_t>(piece)])
      floor->alarm[Castle_floor::FALLS] = std::max(piece * kNextPiece, 1);
}

void Axe_pelk::alarm2() {
  if (auto* figure = first<Player_goal_pelk_castle>()) {
    figure->fall = true;
    figure->alarm[Player_goal_pelk_castle::HEARS_JINGLE] = kBeforeJingle;
  }
  alarm[LEVEL_ENDS] = kBeforeEnd - way_out();
}

void Axe_pelk::hear_jingle() {
  alarm[LEVEL_ENDS] = std::max<double>(alarm[LEVEL_ENDS], castle_jingle().frames() - way_out());
}

void Axe_pelk::alarm3() { leave_level(); }

void Axe_pelk::draw(Canvas& canvas) {
  const int style = global.apariencia;
  if (!cadena) canvas.sprite(spr<"spr_cadena">, style, x - kChainLeft, y);
  canvas.sprite(spr<"spr_axe_support">, style, x - kSupportLeft, y);
  if (goal_is_open())
    canvas.sprite(sprite, frame, x, y, {.angle = angle});
  else
    canvas.sprite(spr<"spr_axe_disabled">, style, x, y);
}

// --- The bridge ------------------------------------------------------------------------------

void Castle_floor::create() {
  sprite = spr<"spr_castle_floor">;
  frame = global.apariencia;
  frame_speed = 0;
  depth = kDepth;
}

void Castle_floor::alarm0() {
  snd<"snd_castle_destroyed">.restart();
  gravity = kPieceGravity;
}

void Castle_floor::step() {
  vspeed = std::min<double>(vspeed, kPieceFastest);
  if (more(y, world.room_height)) remove(*this);
}
