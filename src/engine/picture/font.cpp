#include <algorithm>

#include "engine/picture/canvas.h"
#include "engine/picture/cels.h"

namespace {

constexpr char32_t kFirstLatin = 32, kLastLatin = 255;
constexpr int kLatinLetters = kLastLatin - kFirstLatin + 1;
constexpr char32_t kUnknown = U'?';
constexpr int kSpace = 4;  // as wide as this, in fonts whose letters are as wide as they look

// Takes the first letter off a UTF-8 text; broken bytes count as unknown letters.
char32_t take_letter(std::string_view& text) {
  auto byte = [&text](std::size_t i) {
    return i < text.size() ? static_cast<unsigned char>(text[i]) : 0u;
  };
  unsigned first = byte(0);
  std::size_t length = first < 0x80       ? 1
                       : first >> 5 == 6  ? 2
                       : first >> 4 == 14 ? 3
                       : first >> 3 == 30 ? 4
                                          : 0;
  char32_t letter = length <= 1 ? first : first & (0x7fu >> length);
  for (std::size_t i = 1; i < length; ++i) {
    if (byte(i) >> 6 != 2) length = 0;
    letter = letter << 6 | (byte(i) & 63);
  }
  text.remove_prefix(std::max<std::size_t>(length, 1));
  return length == 0 ? kUnknown : letter;
}

bool is_dark(Colour colour) { return colour.red + colour.green + colour.blue < 3 * 128; }

std::string_view take_line(std::string_view& text) {
  std::string_view line = text.substr(0, text.find('#'));
  text.remove_prefix(std::min(line.size() + 1, text.size()));
  return line;
}

// The edge around a letter that is not quite opaque does not count.
int inked_width(Sprite strip, int frame) {
  if (frame < 0 || frame >= strip.frames()) return 0;
  const Cel& letter = cel(strip.picture(), frame, 1);
  for (int x = letter.inked.right; x > 0; --x)
    for (int y = letter.inked.top; y < letter.inked.bottom; ++y)
      if (letter.pixels[y * letter.width + x - 1] >> 24 == 255) return x;
  return 0;
}

}  // namespace

Font::Font(Sprite strip, std::u32string_view glyphs, bool fixed_width)
    : strip_(strip), glyphs_(glyphs), fixed_width_(fixed_width) {}

Font Font::latin(Sprite strip) { return Font(strip, {}, false); }

int Font::frame(char32_t letter) const {
  if (glyphs_.empty()) {
    bool known = letter >= kFirstLatin && letter <= kLastLatin;
    return static_cast<int>((known ? letter : kUnknown) - kFirstLatin);
  }
  std::size_t place = glyphs_.find(letter);
  return place == glyphs_.npos ? -1 : static_cast<int>(place);
}

int Font::advance(char32_t letter) const {
  if (fixed_width_) return strip_.width();
  int width = inked_width(strip_, frame(letter));
  return width == 0 ? kSpace : width + 1;
}

int Font::width(std::string_view text) const {
  int widest = 0;
  while (!text.empty()) {
    std::string_view line = take_line(text);
    int width = 0;
    while (!line.empty()) width += advance(take_letter(line));
    widest = std::max(widest, width);
  }
  return widest;
}

int Font::line_height() const { return strip_.height(); }

void Canvas::text(const Font& font, double x, double y, std::string_view text, Colour colour,
                  double alpha, Align align) {
  // Where a unit is less than a pixel, letters stay as large as their own pixels: readable.
  double scale = std::max(1.0, 1 / density());
  Look look{.xscale = scale, .yscale = scale, .colour = colour, .alpha = alpha};
  // The second half of a Latin font's strip has no edge around the letters.
  bool plain = font.glyphs_.empty() && is_dark(colour) && font.strip_.frames() == 2 * kLatinLetters;
  for (; !text.empty(); y += font.line_height() * scale) {
    std::string_view line = take_line(text);
    double pen = x;
    if (align != Align::left) pen -= font.width(line) * scale / (align == Align::centre ? 2 : 1);
    while (!line.empty()) {
      char32_t letter = take_letter(line);
      if (int frame = font.frame(letter); frame >= 0)
        sprite(font.strip_, plain ? frame + kLatinLetters : frame, pen, y, look);
      pen += font.advance(letter) * scale;
    }
  }
}
