#pragma once
#include <string>
#include <string_view>

#include "sound/clip.h"

namespace sound {

// Who plays a score or an effect: the sound of one game style.
struct Band {
  std::string_view mark;  // in the names of its assets
  double pulse;           // a chip plays, its pulses so wide beside the usual; 0 for no chip
  bool chip_drums;
  int rate, channels;
  double quality;           // of the encoding, 0 to 1
  double vibrato;           // cents, on top of an instrument's own
  double chorus;            // cents between the two players of each part, 0 for a single one
  double echo;              // share that comes back
  double hall;              // share of reverb
  std::string_view struck;  // who plays the notes of an effect's squares; slides stay plain

  bool chip() const { return pulse > 0; }
};

// An asset as it is written in scores and effects: its name tells its band, or the band's stands
// behind a slash: "snd_q48/orvo".
const Band& band_of(std::string_view written);
std::string asset_name(std::string_view written);

// Adds the band's echo and reverb. A loop's echoes run on into its start.
void add_room(Clip& clip, const Band& band, double echo_seconds);

// Who plays in this band what a score gives to somebody.
std::string_view player_in(const Band& band, std::string_view written);

// The band's drum for a letter, as a recipe; empty if there is none. A capital letter in a score is
// the same drum together with a closed hat.
std::string_view drum_recipe(const Band& band, char letter);
constexpr char drum_letter(char sign) {
  return sign >= 'A' && sign <= 'Z' ? static_cast<char>(sign - 'A' + 'a') : sign;
}

}  // namespace sound
