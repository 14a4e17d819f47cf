#include "core/program/settings.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <variant>

#include "core/program/persistent.h"
#include "core/words/global.h"
#include "core/words/online.h"
#include "core/words/texts.h"
#include "engine/outside/files.h"
#include "engine/world/reals.h"

namespace {

constexpr std::size_t kLargestFile = 64 * 1024;
constexpr const char* kNoAlias = "0";

struct Line {
  std::variant<bool*, int*, double*, std::string*> value;
  double least = 0, most = 1;
};

constexpr std::size_t kLines = 22;
std::array<std::string, kLines> kept_lines;  // as they were last read or written

std::array<Line, kLines> lines(Persistent& controller, std::string& alias) {
  constexpr double kLastKey = 255;
  return {{
      {&controller.fullscreen},
      {&controller.filter, 1, 4},
      {&controller.vsync},
      {&global.lanzar_agarrar, 1, kLastKey},
      {&global.saltar, 1, kLastKey},
      {&global.saltar_spin, 1, kLastKey},
      {&global.pause, 1, kLastKey},
      {&global.jugador, PELTO, LIRRA},
      {&global.arriba, 1, kLastKey},
      {&global.abajo, 1, kLastKey},
      {&global.izquierda, 1, kLastKey},
      {&global.derecha, 1, kLastKey},
      {&global.last_level},
      {&global.name_user},
      {&global.idioma, 0, 99},
      {&global.w_scale, 1, 4},
      {&global.audiomaster},
      {&global.vexa_style},
      {&global.effect_star},
      {&alias},
      {&global.hd},
      {&online.old_names},  // no line while there are none
  }};
}

std::string without_blanks(const std::string& text) {
  constexpr const char* kBlanks = " \t\r";
  std::size_t from = text.find_first_not_of(kBlanks);
  return from == text.npos ? "" : text.substr(from, text.find_last_not_of(kBlanks) + 1 - from);
}

std::optional<double> number(std::string_view text) {
  double value = 0;
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  return value;
}

// Whole numbers without a point, all others with two decimals.
std::string number_text(double value) {
  char text[32];
  auto end = std::to_chars(text, text + sizeof text, value, std::chars_format::fixed,
                           same(value, nearest(value)) ? 0 : 2);
  return {text, end.ptr};
}

void read_line(const Line& line, std::string_view text) {
  if (auto* words = std::get_if<std::string*>(&line.value)) {
    **words = without_controls(text);
    return;
  }
  std::optional<double> read = number(without_blanks(std::string(text)));
  if (!read || !(*read >= line.least && *read <= line.most)) return;
  if (auto* flag = std::get_if<bool*>(&line.value)) **flag = *read != 0;
  if (auto* whole = std::get_if<int*>(&line.value)) **whole = static_cast<int>(*read);
  if (auto* real = std::get_if<double*>(&line.value)) **real = *read;
}

std::string line_text(const Line& line) {
  if (auto* words = std::get_if<std::string*>(&line.value)) return without_controls(**words);
  if (auto* flag = std::get_if<bool*>(&line.value)) return **flag ? "1" : "0";
  if (auto* whole = std::get_if<int*>(&line.value)) return std::to_string(**whole);
  return number_text(**std::get_if<double*>(&line.value));
}

bool is_digit(char letter) { return letter >= '0' && letter <= '9'; }

// Fifteen digits and capital letters, one of them a hyphen.
bool is_signing_key(std::string_view text) {
  return text.size() == 15 && std::count(text.begin(), text.end(), '-') == 1 &&
         std::all_of(text.begin(), text.end(), [](char letter) {
           return is_digit(letter) || (letter >= 'A' && letter <= 'Z') || letter == '-';
         });
}
bool is_token(std::string_view text) {
  return text.size() == 9 && std::all_of(text.begin(), text.end(), is_digit);
}
bool is_anything(std::string_view text) { return !text.empty(); }

// What has the wrong form is left as it was.
void read_server_lines(std::string_view text) {
  constexpr struct {
    std::string_view name;
    std::string Online::*field;
    bool (*sound)(std::string_view);
  } kNames[] = {
      {"api_url", &Online::api_url, is_anything},
      {"token", &Online::token, is_token},
      {"drez", &Online::drez, is_signing_key},
      {"test_host", &Online::test_host, is_anything},
      {"social_news", &Online::social_news, is_anything},
      {"social_pictures", &Online::social_pictures, is_anything},
      {"social_films", &Online::social_films, is_anything},
      {"social_talk", &Online::social_talk, is_anything},
  };
  for (const std::string& line : split_lines(text)) {
    std::size_t sign = line.find('=');
    if (sign == std::string::npos) continue;
    std::string name = without_blanks(line.substr(0, sign));
    std::string value = without_blanks(without_controls(line.substr(sign + 1)));
    for (const auto& [known, field, sound] : kNames)
      if (name == known && sound(value)) online.*field = value;
  }
}

// What a line says after reading that text; one that makes no sense changes nothing.
std::string reread(const Line& line, std::string_view text) {
  return std::visit(
      [&](auto* value) {
        auto copy = *value;
        const Line read{&copy, line.least, line.most};
        read_line(read, text);
        return line_text(read);
      },
      line.value);
}

}  // namespace

void read_settings(Persistent& controller) {
  std::optional<std::string> text = read_file(data_folder() / "Settings.dat", kLargestFile);
  const std::vector<std::string> texts = text ? split_lines(*text) : std::vector<std::string>();
  std::string alias = online.my1.empty() ? kNoAlias : online.my1;
  std::size_t i = 0;
  for (const Line& line : lines(controller, alias)) {
    if (i < texts.size()) read_line(line, texts[i]);
    kept_lines[i++] = line_text(line);
  }
  online.my1 = alias == kNoAlias ? "" : alias;
  if (!is_bare_name(global.last_level)) global.last_level.clear();
}

// Only what was changed here: a second game or the player himself may have changed other lines.
bool write_settings(Persistent& controller) {
  std::optional<std::string> before = read_file(data_folder() / "Settings.dat", kLargestFile);
  const std::vector<std::string> texts = before ? split_lines(*before) : std::vector<std::string>();
  std::string alias = online.my1.empty() ? kNoAlias : online.my1;
  std::string text;
  std::array<std::string, kLines> own_lines;
  std::size_t i = 0;
  for (const Line& line : lines(controller, alias)) {
    const std::string& own = own_lines[i] = line_text(line);
    const bool changed = kept_lines[i] != own;
    text += (changed || i >= texts.size() ? own : reread(line, texts[i])) + '\n';
    ++i;
  }
  text.erase(text.find_last_not_of('\n') + 1);  // the last line stands open
  if (!write_file(data_folder() / "Settings.dat", text)) return false;
  kept_lines = own_lines;
  return true;
}

void read_server_settings() {
  const std::filesystem::path own = data_folder() / "Server.dat";
  std::optional<std::string> shipped = read_file(shipped_server_file, kLargestFile);
  std::optional<std::string> players = read_file(own, kLargestFile);
  std::error_code unknown;
  if (shipped && !std::filesystem::exists(own, unknown)) write_file(own, *shipped);
  // Without its signing key a level could be opened by nobody: a damaged file must not lose it.
  for (const auto& file : {shipped, players})
    if (file) read_server_lines(*file);
  if (!online.api_url.empty() && online.api_url.back() != '/') online.api_url += '/';
}
