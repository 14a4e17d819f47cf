#pragma once
#include <filesystem>
#include <nlohmann/json.hpp>
#include <optional>
#include <string>
#include <string_view>

#include "core/words/kinds.h"

// A level's file is one text: its JSON as base64, then a signature of 40 digits. The signature
// tells damage, not who wrote it: anybody can sign with a key that is in every copy of the game.
// So readers check each value (levelfiles/reader.cpp).
using Json = nlohmann::ordered_json;
inline constexpr const char* kLevelEnding = ".trv";
// Bytes: more than the fullest level needs, and little enough for any machine.
inline constexpr std::size_t kLargestLevel = std::size_t{12} << 20;

// None: no JSON, or more of it than any honest file or server has to say.
std::optional<Json> read_json(std::string_view text, int most_values);

std::string sign_level(std::string_view json);
// Its "MAIN"; none: damaged, or something else than a level.
std::optional<Json> open_level(std::string_view signed_text);
const Json& level_settings(const Json& main);

bool SaveStringToFile(const std::filesystem::path& file, std::string_view text);
std::optional<Json> LoadJSONFromFile(const std::filesystem::path& file);   // see open_level()
std::optional<std::string> verify_pub(const std::filesystem::path& file);  // its signed text
bool is_signed(std::string_view text);

// A name for a level's file, without its ending: one that a file can have and every list shows.
bool is_level_name(const std::string& name);
inline constexpr int kWidestLevelName = 296;  // px as text; what is typed beyond that is dropped
inline constexpr std::size_t kLongestLevelName = 200;  // bytes, likewise
bool level_exists(const std::string& file_name);
std::filesystem::path level_path(const std::string& file_name);

// A second game may save the level that lies on this one's desk.
// As it is now, just read or written; or as it was when unsaved work was taken from it.
void remember_file(const std::string& file_name);
void remember_file(const std::string& file_name, const std::string& signature);
const std::string& remembered_signature();
bool is_changed_file(const std::string& file_name);  // the one remembered, by somebody else

// How levels call a type: obj_quelo_res.
std::string stored_name(KindId kind);
KindId kind_stored_as(std::string_view name);

// Beside the level itself, unsaved work says where it came from.
struct LevelOrigin {
  std::string archivo;          // its file; "" a new level
  std::string firma;            // the signature that this had then
  double xmark = 0, ymark = 0;  // the hero's mark
};

// The lists in which a level keeps its things, in the order in which they are read.
struct LevelList {
  std::string_view name;
  KindId only = kNoKind;  // its things tell no type: there is but one
};
inline const LevelList kLevelLists[] = {{"SUELO", kind<Ground>},
                                        {"NIVEL"},
                                        {"TUBERIAS", kind<Tuberia_res>},
                                        {"DECORACION"},
                                        {"CANNON"},
                                        {"PLATAFORMAS"},
                                        {"PUERTAS"}};
