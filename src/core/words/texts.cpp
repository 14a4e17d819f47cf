#include "core/words/texts.h"

#include <algorithm>

#include "core/words/global.h"
#include "core/words/helpers.h"

namespace {

std::string first_letters(std::string_view text, int letters) {
  std::size_t end = 0;
  for (; end < text.size(); ++end)
    if ((text[end] & 0xc0) != 0x80 && letters-- == 0) break;
  return std::string(text.substr(0, end));
}

}  // namespace

std::string fitted(std::string_view words, int width) {
  std::string text(words);
  std::ranges::replace(text, '#', ' ');
  if (global.font_ui.width(text) <= width) return text;
  int letters = 0;
  std::string shown;
  for (std::string more = "..."; global.font_ui.width(more) <= width;) {
    shown = more;
    more = first_letters(text, ++letters) + "...";
  }
  return shown;
}

std::string in_lines(std::string_view text, int width) {
  std::string lines, line;
  for (const std::string& word : string_split(' ', text, true)) {
    const std::string longer = line.empty() ? word : line + ' ' + word;
    if (!line.empty() && global.font_ui.width(longer) > width) {
      lines += line + '#';
      line = fitted(word, width);
    } else {
      line = fitted(longer, width);
    }
  }
  return lines + line;
}

std::string without_controls(std::string_view text) {
  std::string clean;
  for (char letter : text) {
    const auto byte = static_cast<unsigned char>(letter);
    if (byte < ' ' || byte == 0x7f) continue;
    if (clean.ends_with('\xc2') && byte >= 0x80 && byte < 0xa0)  // those beyond ASCII
      clean.pop_back();
    else
      clean += letter;
  }
  return clean;
}

std::string time_text(long milliseconds) {
  const long seconds = milliseconds / 1000;
  return string_add_zeros(seconds / 60, 2) + ':' + string_add_zeros(seconds % 60, 2) + ':' +
         string_add_zeros(milliseconds % 1000, 3);
}
