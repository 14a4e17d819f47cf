#include "levelfiles/level_file.h"

#include "core/words/global.h"
#include "core/words/online.h"
#include "engine/outside/codes.h"
#include "engine/outside/files.h"

namespace {

constexpr std::size_t kSignature = 40;  // digits

constexpr int kMostValues = 600'000, kDeepest = 8;

constexpr std::string_view kPrefix = "obj_";

char in_case(int (*change)(int), char letter) {
  return static_cast<char>(change(static_cast<unsigned char>(letter)));
}

// Counted before anything is made of it.
bool is_modest(std::string_view json, int most_values) {
  int values = 0, depth = 0;
  bool in_text = false;
  for (std::size_t i = 0; i < json.size(); ++i) {
    const char letter = json[i];
    if (in_text && letter == '\\') ++i;
    if (letter == '"') in_text = !in_text;
    if (in_text) continue;
    if (letter == '{' || letter == '[') ++depth, ++values;
    if (letter == '}' || letter == ']') --depth;
    if (letter == ',') ++values;
    if (depth > kDeepest || values > most_values) return false;
  }
  return true;
}

bool is_level(const Json& root) {
  if (!root.is_object() || !root.contains("MAIN") || !root["MAIN"].is_object()) return false;
  const Json& main = root["MAIN"];
  return main.contains("AJUSTES") && main["AJUSTES"].is_array() && !main["AJUSTES"].empty() &&
         main["AJUSTES"][0].is_object();
}

struct RememberedFile {
  std::filesystem::path path;
  std::string signature;  // each text has another
};
RememberedFile remembered;

}  // namespace

std::optional<Json> read_json(std::string_view text, int most_values) {
  if (!is_modest(text, most_values)) return {};
  Json json = Json::parse(text, nullptr, false);
  if (json.is_discarded()) return {};
  return json;
}

std::string sign_level(std::string_view json) {
  const std::string text = base64(json);
  return text + hmac_sha1(online.drez, text);
}

bool is_signed(std::string_view text) {
  if (text.size() <= kSignature) return false;
  const std::string_view body = text.substr(0, text.size() - kSignature);
  return same_signature(hmac_sha1(online.drez, body), text.substr(body.size()));
}

std::optional<Json> open_level(std::string_view text) {
  if (!is_signed(text)) return {};
  const std::optional<std::string> json = from_base64(text.substr(0, text.size() - kSignature));
  if (!json) return {};
  std::optional<Json> root = read_json(*json, kMostValues);
  if (!root || !is_level(*root)) return {};
  return std::move((*root)["MAIN"]);
}

const Json& level_settings(const Json& main) { return main["AJUSTES"][0]; }

bool SaveStringToFile(const std::filesystem::path& file, std::string_view text) {
  return write_file(file, std::string(text) + '\0');
}

static std::optional<std::string> read_level_text(const std::filesystem::path& file) {
  std::optional<std::string> text = read_file(file, kLargestLevel);
  if (text) text->resize(std::min(text->size(), text->find('\0')));
  return text;
}

std::optional<std::string> verify_pub(const std::filesystem::path& file) {
  std::optional<std::string> text = read_level_text(file);
  return text && is_signed(*text) ? text : std::nullopt;
}

std::optional<Json> LoadJSONFromFile(const std::filesystem::path& file) {
  const std::optional<std::string> text = read_level_text(file);
  return text ? open_level(*text) : std::nullopt;
}

std::filesystem::path level_path(const std::string& file_name) {
  return global.directorio + file_name;
}

bool is_level_name(const std::string& name) {
  return is_bare_name(name) && name.size() <= kLongestLevelName && name.front() != '.' &&
         name.find_first_not_of(' ') != name.npos;
}

bool level_exists(const std::string& file_name) {
  std::error_code unknown;
  return is_bare_name(file_name) && std::filesystem::exists(level_path(file_name), unknown);
}

static std::string signature_of(const std::filesystem::path& file) {
  const std::optional<std::string> text = read_level_text(file);
  return text ? text->substr(text->size() - std::min(text->size(), kSignature)) : "";
}

void remember_file(const std::string& file_name) {
  remember_file(file_name, signature_of(level_path(file_name)));
}
void remember_file(const std::string& file_name, const std::string& signature) {
  remembered = {level_path(file_name), signature};
}
const std::string& remembered_signature() { return remembered.signature; }

bool is_changed_file(const std::string& file_name) {
  if (!level_exists(file_name) || level_path(file_name) != remembered.path) return false;
  return signature_of(remembered.path) != remembered.signature;
}

std::string stored_name(KindId kind) {
  std::string name = kind_name(kind);
  name[0] = in_case(std::tolower, name[0]);
  return std::string(kPrefix) + name;
}

KindId kind_stored_as(std::string_view stored) {
  if (!stored.starts_with(kPrefix) || stored.size() == kPrefix.size()) return kNoKind;
  std::string name(stored.substr(kPrefix.size()));
  name[0] = in_case(std::toupper, name[0]);
  return kind_named(name);
}
