#include <set>
#include <stdexcept>

#include "sound/ogg.h"
#include "sound/recipes.h"
#include "sound/score.h"
#include "tools/job.h"

#ifndef WORKSHOP
#error "WORKSHOP is a digest of the synthesiser's own sources: what it changes is baked anew"
#endif

using namespace sound;

namespace {

std::uint64_t recipe_hash(std::initializer_list<std::string_view> parts) {
  std::uint64_t hash = 0xcbf29ce484222325;
  for (std::string_view part : parts)
    for (char c : part) hash = (hash ^ static_cast<unsigned char>(c)) * 0x100000001b3;
  return hash;
}

Job effect_job(const Effects& file, const std::string& asset, const Effect& effect) {
  std::string way = std::to_string(effect.loop_seconds) + std::to_string(level_of(effect.rank));
  auto make = [where = std::string(file.name), asset, effect] {
    try {
      const Band& band = band_of(asset);
      Clip clip = play_effect(effect.recipe, band, effect.loop_seconds);
      master(clip, loudness(clip), level_of(effect.rank));
      return encode(clip, band.quality);
    } catch (const Mistake& mistake) {
      throw std::runtime_error("sound/effects/" + where + ".cpp: " + mistake.what());
    }
  };
  return {AssetKind::sound, asset_name(asset), recipe_hash({WORKSHOP, asset, way, effect.recipe}),
          make};
}

Job music_job(const Music& music, const Track& track) {
  std::string_view text = music.text;
  // The day's part ends where the night's begins.
  std::string_view decides = track.night ? text : text.substr(0, text.find("\nnight"));
  auto make = [&music, track] {
    try {
      const Band& band = band_of(track.asset);
      Clip clip = play_score(read_score(music.text, track.night), band);
      master(clip, lasting_loudness(clip), kMusicLevel);
      return encode(clip, band.quality);
    } catch (const Mistake& mistake) {
      throw std::runtime_error("sound/music/" + std::string(music.name) +
                               ".cpp: " + mistake.what());
    }
  };
  return {AssetKind::sound, asset_name(track.asset), recipe_hash({WORKSHOP, track.asset, decides}),
          make};
}

}  // namespace

std::vector<Job> sound_jobs() {
  std::vector<Job> jobs;
  // The long ones first: the last to finish are then short.
  for (const Music& music : all_music())
    for (const Track& track : tracks_of(music.text)) jobs.push_back(music_job(music, track));
  for (const Effects& file : all_effects())
    for (const Effect& effect : read_effects(file.text))
      for (const std::string& asset : effect.assets)
        jobs.push_back(effect_job(file, asset, effect));
  std::set<std::string_view> names;
  for (const Job& job : jobs)
    if (!names.insert(job.name).second)
      throw std::runtime_error("two sounds are called " + job.name);
  return jobs;
}
