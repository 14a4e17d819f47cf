/*
 * Collects which sounds are heard in each encounter and compares them with tables of what each
 * thing and each form should sound like. begin() chooses the set to fill and marks the sounds
 * already playing, listen() adds the new ones and is meant to be called as frames pass, and
 * compare() judges everything gathered so far. Names are reduced to words without style before
 * they are stored, so one table serves several styles. Sounds that loop are kept apart and checked
 * against the recipes.
 */
#include "tests/whole/hearing.h"

#include <algorithm>
#include <sstream>
#include <vector>

#include "core/level/levelmanager.h"
#include "engine/sound/heard.h"
#include "sound/recipes.h"
#include "tests/whole/encounters.h"

namespace {

using Words = std::set<std::string>;

// --- What is heard when ----------------------------------------------------------------------

// Sounds are told by their names without the style, and rows of which any may come by their root.
struct Root {
  // A sound whose word starts with `begins` is stored as `word`.
  std::string_view begins, word;
};
// The first root that fits wins. "kick" becomes "stomped", so the tables must use the word on the
// right; "kick" in a row could never be matched.
constexpr Root kRoots[] = {{"step_enemy", "stomped"},   {"kick", "stomped"},
                           {"minirebote", "stomped"},   {"es_risas", "es_risas"},
                           {"musicblock", "noteblock"}, {"thudda_grito", "thudda_grito"}};

// The hero's own, whatever he meets.
constexpr std::string_view kHis[] = {
    "jump",  "smalljump", "bigjump", "superball_jump", "mega",     "hen_jump", "kest_j",
    "step_", "duck",      "standup", "take",           "walljump", "skid",     "desllizarse"};

// One row says that each of its things makes each of its sounds in the given styles. Rows add up:
// Star_res gets "powerup" and "starsong" from two rows, and "get_start2" from a third in Kavra
// only.
struct Row {
  // Words parted by spaces, in the reduced form that word_of() gives.
  const char* sounds;
  // Kind names just as the encounters begin with them, "_res" included, since they are the keys
  // that begin() uses.
  const char* things;
  std::vector<Style> styles = {ORVO, TESK, PELK, KAVRA};
};
// For sounds that Kavra replaces by others: Ossel_res has "crumble" in these three and
// "ossel_desarmar" there.
const std::vector<Style> kOld = {ORVO, TESK, PELK};
// clang-format off
const Row kThings[] = {
    // Enemies
    {"stomped", "Quelo_res Quelo_b_res Quelo_red_res Quelo_red_b_res Mechaquelo_res Dulm_res Snib_res "
                "Gillig_res Gillig2_res Digwen_res Topero_res Rocangrejo_res Spike_res Soplon_res "
                "Hubbetbeetle_res Hubbetbeetle_b_res Pyrrot_res Pyrrot_ready_res Brunter_res "
                "Ossel_res Cralk_res Cralk_b_res "
                "Hammergrun_res Boomeranggrun_res Sledgegrun_res Firegrun_res Icegrun_res"},
    {"crumble", "Ossel_res Cralk_res Cralk_b_res", kOld},
    {"ossel_desarmar", "Ossel_res Cralk_res Cralk_b_res", {KAVRA}},
    {"hammer_throw", "Hammergrun_res Boomeranggrun_res Sledgegrun_res", {KAVRA}},
    {"fireball", "Firegrun_res", {KAVRA}},
    {"snowball", "Icegrun_res", {KAVRA}},
    {"pyrrot_charge", "Pyrrot_res Pyrrot_ready_res", {KAVRA}},
    {"soplon_blow soplon_dead", "Soplon_res", {KAVRA}},
    {"stomp", "Crawlum_res Crawlum_angry_res"},
    {"angrysun", "Angrysun_res", {KAVRA}},
    {"espectro_chase", "Espectro_res", {KAVRA}},
    {"vrask", "Vrask_res Vrask_b_res", {KAVRA}},
    {"zoruk_disappear", "Magiquelo_res", {KAVRA}},
    {"stomp", "Brunter_res", kOld},
    {"tread_boss", "Brunter_res", {PELK}},
    {"stomped", "Thudda_res Vorgojr_res", {ORVO, TESK}},
    {"stomp tread_boss", "Thudda_res Vorgojr_res", {PELK, KAVRA}},
    {"thudda_grito", "Thudda_res", {KAVRA}},
    {"vorgojr_shell", "Vorgojr_res", kOld},
    {"vorgo_fire", "Vorgojr_res", {ORVO}},
    {"vorgojr_inside vorgojr_jump vorgojr_stomp", "Vorgojr_res", {KAVRA}},
    {"vorgo_paso1 vorgo_paso2", "Vorgo_res", {KAVRA}},
    // Dangers
    {"dead", "Bullezorb_base_res Bullezorb_base_red_res Cannon_res Cannon_red_res "
             "Muncher_res Muncher_b_res"},
    {"explode", "Cannon_res Cannon_red_res"},
    {"explode", "Bullezorb_base_res Bullezorb_base_red_res", kOld},
    {"bullet", "Bullezorb_base_res Bullezorb_base_red_res", {KAVRA}},
    {"estalactita_fall estalactita_break", "Icicle_res Mini_icicle_res"},
    {"granth shakes", "Granth_res"},
    {"skewer1", "Skewer_res", {KAVRA}},
    {"soplete", "Soplete_res"},
    // Prizes
    {"coin", "Coin_res Qblock_res"},
    {"coin", "Block_gold_res", {KAVRA}},
    {"coin10", "Coin10_res Coin30_res Coin50_res"},
    {"pink_coin1", "Pink_coin_res"},
    {"key_destroy", "Key_res"},
    {"1up", "Oneup_res", kOld},
    {"1up_coins 1up_original", "Oneup_res", {KAVRA}},
    {"powerup", "Mushroom_res Fireflower_res Star_res"},
    {"starsong", "Star_res"},
    {"get_start2", "Star_res", {KAVRA}},
    {"powerup_superflower music_superflower", "Superflower_res", {ORVO}},
    {"powerup_kest kestblade", "Frogsuit_res", {ORVO}},
    {"hen_powerup", "Hen_mushroom_res", {ORVO}},
    {"powerup_supermushroom", "Cap_res", {ORVO}},
    {"changeleaf", "Cap_res Frogsuit_res Hen_mushroom_res", {TESK}},
    {"atack_leaf", "Cap_res", {TESK}},
    {"pballon_item pballon_c", "Frogsuit_res Hen_mushroom_res", {PELK}},
    {"powerup_cap", "Cap_res", {PELK}},
    {"powerup", "Superflower_res", {TESK, PELK, KAVRA}},
    {"powerup", "Cap_res Frogsuit_res Hen_mushroom_res", {KAVRA}},
    // What moves him, and what he rides and wears
    {"spring", "Spring_res Spring_land_res"},
    {"bouncycloud", "Bouncycloud_res"},
    {"noteblock", "Noteblock_res Noteblock_s_res Musicblock_res"},
    {"bumper1", "Bumper_res"},
    {"clawin clawout", "Claw_res"},
    {"clown_in", "Clown_res Clown_fire_res", kOld},
    {"add_wings clown_fly", "Clown_res Clown_fire_res", {KAVRA}},
    {"clown_fire_charge", "Clown_fire_res", kOld},
    {"clown_charge_start", "Clown_fire_res", {KAVRA}},
    {"hatch drovi", "Egg_res Egg_red_res", {PELK}},
    {"stomped", "Egg_res Egg_red_res", {ORVO, TESK}},
    {"tobbelshoe_steps", "Egg_red_res", {ORVO, TESK}},
    {"stomped", "Hubbet_shell_res Spiny_shell_res Shell_ossel_res", {ORVO}},
    {"helmet_add", "Hubbet_shell_res", {ORVO}},
    {"helmet_spiny_add", "Spiny_shell_res", {ORVO}},
    {"shell_ossel_in", "Shell_ossel_res", {ORVO}},
    // Switches and flags
    {"checkpoint", "Checkpoint_res"},
    {"switchsong", "Pswitch_res"},
    {"warning", "Pswitch_res", kOld},
    {"switch", "Pswitch_res", {KAVRA}},
    {"switch", "Onoffblock_res", {ORVO, TESK, KAVRA}},
    {"warning", "Onoffblock_res", {PELK}},
    // Placed sounds
    {"es_ahh shakes", "Ahh_snd_res"}, {"es_aplausos", "Aplausos_snd_res"}, {"es_auh", "Auh_snd_res"},
    {"es_bebe", "Bebe_snd_res"}, {"es_bocina", "Bocina_snd_res"}, {"es_uhh", "Uhh_snd_res"},
    {"es_bombilla", "Bombilla_snd_res"}, {"es_cerdito", "Cerdito_snd_res"},
    {"es_chisporreo", "Chisporreteo_snd_res"}, {"es_destello", "Destello_snd_res"},
    {"es_error", "Error_snd_res"}, {"es_fuegos_artificiales", "Fuegos_snd_res"},
    {"es_golpe_gato", "Golpe_gato_snd_res"}, {"es_nota_musical", "Nota_musical_snd_res"},
    {"es_remolino", "Remolino_snd_res"}, {"es_risas", "Risas_snd_res"},
    {"es_serpentina", "Serpentina_snd_res"}, {"es_ubsi shakes", "Ubsi_snd_res"},
    {"bonus", "Bonus_snd_res"}, {"boss", "Boss_snd_res"}, {"q48", "Q48_snd_res"},
};

// Whether he touches it differs from run to run of the scenes, so compare() passes over whatever
// was heard with it.
constexpr std::string_view kDrifts = "Calamar_res";  // he lands on it or does not

// What the hero's forms sound like when they leap, spin, strike and swim.
struct Voice {
  // A form may stand in only one row of a style, because expected() overwrites here and does not
  // add up.
  Style style;
  std::vector<Form> forms;
  // Each holds everything heard in that move, not only what it adds: the fire form's strikes name
  // the jump as well, since that scene also presses jump.
  const char *leaps, *spins, *strikes, *swims;
};
const Voice kVoices[] = {
    {ORVO, {SMALL}, "smalljump", "smalljump", "smalljump", "smalljump stomp"},
    {ORVO, {BIG}, "bigjump", "bigjump", "bigjump", "bigjump stomp"},
    {ORVO, {FIRE}, "bigjump", "bigjump", "bigjump fireball", "bigjump stomp"},
    {ORVO, {SUPERBALL}, "music_superflower superball_jump", "music_superflower superball_jump",
     "music_superflower superball_jump fireball", "music_superflower superball_jump stomp"},
    {ORVO, {GIANT}, "mega_jump", "mega_jump", "mega_jump", "mega_jump stomp"},
    {ORVO, {HEN}, "hen_jump hen_jump_fall", "hen_jump hen_jump_fall", "hen_jump hen_jump_fall",
     "hen_jump stomp"},
    {ORVO, {COSTUME}, "kestblade kest_jump",
     "kestblade kest_charge2 kest_guard kest_guardbullet", "kestblade kest_jump kest_sword",
     "kestblade kest_jump stomp"},
    {TESK, {SMALL, BIG}, "jump", "jump", "jump", "jump stomp"},
    {TESK, {FIRE, HAMMER}, "jump", "jump", "jump fireball", "jump stomp"},
    {TESK, {LEAF}, "jump atack_leaf", "jump", "jump atack_leaf", "jump stomp"},
    {TESK, {FROG}, "jump smalljump", "jump smalljump", "jump", "jump stomp"},
    {PELK, {SMALL, BIG}, "jump", "spin", "jump", "jump swim"},
    {PELK, {FIRE}, "jump", "spin fireball", "jump fireball", "jump swim"},
    {PELK, {CAPE}, "jump", "spin", "jump spin", "jump swim"},
    {KAVRA, {SMALL, BIG, ACORN}, "jump", "spinjump", "jump groundpound", "jump swim swim2"},
    {KAVRA, {FIRE}, "jump", "spinjump fireball", "jump groundpound fireball", "jump swim swim2"},
    {KAVRA, {PROPELLER}, "jump", "helice helice_voice helice_planear", "jump groundpound",
     "jump swim swim2"},
    {KAVRA, {PENGUIN}, "jump", "spinjump snowball snowball_break",
     "jump groundpound snowball snowball_break", "jump swim"},
};
// clang-format on

// ---------------------------------------------------------------------------------------------

Words words_in(std::string_view text) {
  // Any run of spaces parts words, and a word given twice counts once.
  std::istringstream stream{std::string(text)};
  return {std::istream_iterator<std::string>(stream), {}};
}
std::string sentence(const Words& words) {
  std::string list;
  // Each word brings its own space before it, so the result can follow directly on "sounds like".
  for (const std::string& word : words) list += ' ' + word;
  return list.empty() ? " nothing" : list;
}

// Takes off the style first and looks for a root afterwards, as the roots are written without one:
// "snd_ORVO_kick" becomes "kick" and then "stomped".
std::string word_of(Sound sound) {
  const std::string word = ::word_of(sound.name());
  for (const Root& root : kRoots)
    if (word.starts_with(root.begins)) return std::string(root.word);
  return word;
}
bool is_his(const std::string& word) {
  // "bump" is compared whole while the rest are beginnings; as a beginning it would swallow the
  // "bumper1" that Bumper_res must make.
  return word == "bump" ||
         std::ranges::any_of(kHis, [&word](std::string_view his) { return word.starts_with(his); });
}

constexpr const char* kShakes = "shakes";  // the screen does, as loud things have it
// Must match the words that the encounter's name is made of, from the move to the place.
constexpr const char* kKnocks = " jumps under a ceiling";  // all else is heard elsewhere

// Gives the same text as the names of the moves, with the form as its number. If the two drift
// apart, the move finds no entry and is no longer compared.
std::string form_key(Form form, const char* does) { return "form " + std::to_string(form) + does; }

std::map<std::string, Words> expected(Style style) {
  std::map<std::string, Words> all;
  // Things are merged because several rows may speak of one; the order of the rows does not
  // matter.
  for (const Row& row : kThings)
    if (std::ranges::count(row.styles, style) > 0)
      for (const std::string& thing : words_in(row.things)) all[thing].merge(words_in(row.sounds));
  for (const Voice& voice : kVoices)
    if (voice.style == style)
      for (Form form : voice.forms) {
        // Only these five scenes of a form get an entry. Climbing, vines, walls and the like have
        // none, and compare() leaves them out.
        all[form_key(form, " jumps on land")] = words_in(voice.leaps);
        // The same for all forms, since the jump itself is already judged on land.
        all[form_key(form, kKnocks)] = {"bump"};
        all[form_key(form, " spins on land")] = words_in(voice.spins);
        all[form_key(form, " attacks on land")] = words_in(voice.strikes);
        all[form_key(form, " jumps in water")] = words_in(voice.swims);
      }
  return all;
}

// All but those whose end goes over into their beginning: again and again they would click there.
Words heard_once() {
  // Gives names in the form that loops_ holds, so that the two can be compared directly.
  Words names;
  for (const sound::Effects& file : sound::all_effects())
    for (const sound::Effect& effect : sound::read_effects(file.text))
      if (effect.loop_seconds == 0)
        for (const std::string& asset : effect.assets) names.insert(sound::asset_name(asset));
  return names;
}

}  // namespace

void Hearing::begin(const Encounter& encounter) {
  const bool move = encounter.name.starts_with("form ");
  // Shots are listened to only for loops. Their words are not stored, or the hero's throwing would
  // be charged to the thing he throws at.
  met_ = encounter.name.find(" before form") == std::string::npos;  // else his shots are heard, too
  // A move keeps its whole name, while all ways to meet a thing share its first word: "Coin_res
  // below him" and "Coin_res beside him" both fill "Coin_res". The entry is made even if nothing
  // is heard, so silence is compared, too.
  words_ = &heard_[move ? encounter.name : encounter.name.substr(0, encounter.name.find(' '))];
  last_copy_ = 0;
  // What still sounds from before belongs to the former encounter; only copies with a higher
  // number count from here on.
  for (const Heard& one : heard_now()) last_copy_ = std::max(last_copy_, one.copy);
}

void Hearing::listen() {
  // Shaking is no sound but is kept among the words, so that the rows can ask for it. It is looked
  // at on each call, as it may end before the next.
  if (met_ && level() != nullptr && level()->shake_time > 0) words_->insert(kShakes);
  for (const Heard& one : heard_now())
    if (one.copy > last_copy_) {
      // Raised at once, so a sound that plays on over many frames is taken once. This counts on
      // heard_now() giving copies in rising order: a lower number after a higher one would be
      // passed over.
      last_copy_ = one.copy;
      // Kept under the full name with its style, as the recipes have it, and for shots as well.
      if (one.loops) loops_.insert(one.sound.name());
      if (met_) words_->insert(word_of(one.sound));
    }
}

// Reports each difference through `complain` and goes on, so one run shows them all. Only
// encounters that were begun are compared: a row about a thing that was never met raises no
// complaint.
void Hearing::compare(Style style, const std::function<void(const std::string&)>& complain) const {
  const Words once = heard_once();
  for (const std::string& name : loops_)
    if (once.contains(name))
      complain(name + " is heard again and again, but its recipe says no \"loop\"");
  std::map<std::string, Words> all = expected(style);
  for (const auto& [what, words] : heard_) {
    // A copy, because words are struck from it and what was gathered must stay as it is.
    Words heard = words;
    const bool move = what.starts_with("form ");
    // A move without an entry is skipped, but a thing without a row is not: it is expected to be
    // silent.
    if ((move && !all.contains(what)) || what == kDrifts) continue;
    const bool knocks = what.ends_with(kKnocks);
    // What is struck depends on the scene. Under a ceiling all but "bump" goes, in other moves
    // only his steps, and for things all that is his own. An enemy's "step_enemy" survives, having
    // become "stomped" when it was stored.
    std::erase_if(heard, [move, knocks](const std::string& word) {
      if (knocks) return word != "bump";
      return move ? word.starts_with("step_") : is_his(word);
    });
    // Both ways count: a missing sound is as wrong as one too many. For a thing without a row,
    // all[what] makes an empty set, which the message then calls "nothing".
    if (heard != all[what])
      complain(what + " sounds like" + sentence(heard) + ", not like" + sentence(all[what]));
  }
}
