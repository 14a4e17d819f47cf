#include "core/remains/shell_looks.h"

#include <algorithm>

#include "core/remains/enemy_dead.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

template <Name Thing>
constexpr std::array<Sprite, 4> beetle_corpse = {
    spr<joined<"spr_ORVO_shell_", Thing>()>, spr<joined<"spr_TESK_shell_", Thing>()>,
    spr<joined<"spr_shell_", Thing>()>, spr<joined<"spr_KAVRA_shell_", Thing>()>};

const ShellLook kLooks[] = {
    // Tailorbirds
    {.lying = styled<"shell">,
     .corpse = {spr<"spr_ORVO_shell_deads">, spr<"spr_TESK_quelo_deads">, spr<"spr_shell_deads">,
                spr<"spr_KAVRA_shell_deads">},
     .owner = kind<Quelo>,
     .occupied = {spr<"spr_ORVO_shell_wakeup">, spr<"spr_TESK_shell_wakeup">,
                  spr<"spr_shell_inside">},
     .bare = kind<Beachquelo>,
     .hides = 1},
    {.lying = styled<"shell_red">,
     .corpse = {spr<"spr_ORVO_shell_red_deads">, spr<"spr_TESK_quelo_red_deads">,
                spr<"spr_shell_red_deads">, spr<"spr_KAVRA_shell_red_deads">},
     .owner = kind<Quelo_red>,
     .occupied = {spr<"spr_ORVO_shell_red_wakeup">, spr<"spr_TESK_shell_red_wakeup">,
                  spr<"spr_shell_red_inside">},
     .bare = kind<Beachquelo_red>,
     .hides = 2},
    {.lying = styled<"shell_b">,
     .corpse = styled<"shell_b">,
     .owner = kind<Quelo_b>,
     .occupied = {spr<"spr_ORVO_shell_wakeup_b">, spr<"spr_TESK_shell_wakeup_b">,
                  spr<"spr_shell_inside_b">},
     .bare = kind<Beachquelo_b>,
     .hides = 1},
    {.lying = styled<"shell_red_b">,
     .corpse = styled<"shell_red_b">,
     .owner = kind<Quelo_red_b>,
     .occupied = {spr<"spr_ORVO_shell_red_wakeup_b">, spr<"spr_TESK_shell_red_wakeup_b">,
                  spr<"spr_shell_red_inside_b">},
     .bare = kind<Beachquelo_red_b>,
     .hides = 2},

    // Beetles, by day and where it is dark
    {.lying = styled<"shell_hubbet">,
     .corpse = beetle_corpse<"hubbet_deads">,
     .owner = kind<Hubbetbeetle>},
    {.lying = {spr<"spr_ORVO_shell_hubbet_night">, spr<"spr_TESK_shell_hubbet_night">},
     .corpse = beetle_corpse<"hubbet_deads">,
     .owner = kind<Hubbetbeetle>,
     .corpse_frame = 1},
    {.lying = styled<"shell_hubbet_b">,
     .corpse = styled<"shell_hubbet_b">,
     .owner = kind<Hubbetbeetle_b>},
    {.lying = {spr<"spr_ORVO_shell_hubbet_night_b">, spr<"spr_TESK_shell_hubbet_night_b">},
     .corpse = {spr<"spr_ORVO_shell_hubbet_night_b">, spr<"spr_TESK_shell_hubbet_night_b">},
     .owner = kind<Hubbetbeetle_b>},
    {.lying = {spr<"spr_ORVO_shell_empty">, spr<"spr_TESK_shell_empty">,
               spr<"spr_shell_hubbet_empty">, spr<"spr_KAVRA_shell_hubbet_empty">},
     .corpse = {spr<"spr_ORVO_shell_hubbet_empty_deads">, spr<"spr_TESK_shell_hubbet_empty_deads">,
                spr<"spr_hubbet_empty_deads">, spr<"spr_KAVRA_shell_hubbet_empty_deads">},
     .resting = kind<Shell_empty>},
    {.lying = {spr<"spr_ORVO_shell_empty_night">, spr<"spr_TESK_shell_empty_night">},
     .corpse = {spr<"spr_ORVO_shell_hubbet_empty_night_deads">,
                spr<"spr_TESK_shell_hubbet_empty_night_deads">},
     .resting = kind<Shell_empty>},

    // Spinies
    {.lying = styled<"spiny_dead">, .corpse = beetle_corpse<"spiny_deads">, .owner = kind<Spiny>},
    {.lying = {spr<"spr_ORVO_shell_empty_spiny">, spr<"spr_TESK_shell_spiny_empty">,
               spr<"spr_shell_spiny_empty">, spr<"spr_KAVRA_shell_spiny_empty">},
     .corpse = {spr<"spr_ORVO_shell_spiny_empty_deads">, spr<"spr_TESK_shell_spiny_empty_deads">,
                spr<"spr_spiny_empty_deads">, spr<"spr_KAVRA_shell_spiny_empty_deads">},
     .resting = kind<Spiny_empty>},

    // Of china
    {.lying = styled<"shell_ossel">, .corpse = {}, .resting = kind<Shell_ossel>},
};

}  // namespace

const ShellLook& shell_look(Sprite shown) {
  const auto style = static_cast<std::size_t>(global.apariencia);
  const auto* look = std::ranges::find_if(kLooks, [shown, style](const ShellLook& one) {
    return shown && (one.lying[style] == shown || one.occupied[style] == shown);
  });
  return look == std::end(kLooks) ? kLooks[0] : *look;
}

void draw_shell(Canvas& canvas, const Instance& shell, bool flip, Look look) {
  const bool lowered = flip && is_small_shell(shell);
  look.yscale = flip ? -1 : 1;
  look.alpha = shell.alpha;
  canvas.sprite(shell.sprite, shell.frame, nearest(shell.x),
                shell.y + (lowered ? shell.sprite->height() : 0), look);
}

void leave_shell_corpse(Physicsparent& shell, const Instance& hitter, double ycorpse) {
  const ShellLook& look = shell_look(shell.sprite);
  auto& corpse = leave_corpse(shell, hitter, shell.x, ycorpse);
  corpse.sprite = look.corpse[global.apariencia];
  corpse.frame = look.corpse_frame;
  remove(shell);
}
