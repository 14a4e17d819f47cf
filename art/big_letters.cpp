#include <algorithm>

#include "art/lettering.h"

namespace art {
namespace {

// Strokes, separated by blanks, on a grid 12 high. A joint is two hexadecimal digits, x and y; one
// after a '~' bends the way to the next joint instead of being passed.
struct Strokes {
  char32_t letter;
  const char* strokes;
};
// clang-format off
constexpr Strokes kLetters[] = {
    {U'A', "0c408c 1878"},
    {U'B', "0c0050~8083~865606 56~8689~8c5c0c"},
    {U'C', "82~8040~0006~0c4c~8c8a"},
    {U'D', "0c0040~8086~8c4c0c"},
    {U'E', "70000c7c 0666"},
    {U'F', "70000c 0666"},
    {U'G', "82~8040~0006~0c4c~8c8757"},
    {U'H', "000c 808c 0686"},
    {U'I', "000c"},
    {U'J', "6069~6c3c~0c09"},
    {U'K', "000c 7007 357c"},
    {U'L', "000c7c"},
    {U'M', "0c0057a0ac"},
    {U'N', "0c008c80"},
    {U'O', "40~0006~0c4c~8c86~8040"},
    {U'P', "0c0050~8083~875707"},
    {U'Q', "40~0006~0c4c~8c86~8040 598c"},
    {U'R', "0c0050~8083~875707 478c"},
    {U'S', "82~8040~0003~0646~8689~8c4c~0c0a"},
    {U'T', "0080 404c"},
    {U'U', "0008~0c4c~8c8880"},
    {U'V', "004c80"},
    {U'W', "002c548ca0"},
    {U'X', "008c 800c"},
    {U'Y', "004680 464c"},
    {U'Z', "00800c8c"},
    {U'0', "40~0006~0c4c~8c86~8040"},
    {U'1', "13404c"},
    {U'2', "03~0040~8083~860c8c"},
    {U'3', "02~0040~8083~8646 46~8689~8c4c~0c0a"},
    {U'4', "6c600888"},
    {U'5', "80000545~8589~8c4c~0c0a"},
    {U'6', "70~0008~0c4c~8c88~8545~0508"},
    {U'7', "00803c"},
    {U'8', "46~0603~0040~8083~8646~0609~0c4c~8c89~8646"},
    {U'9', "1c~8c84~8040~0004~0747~8784"},
    {U'!', "0007 0c"},
    {U'¡', "00 050c"},
    {U'?', "03~0040~8083~864648 4c"},
    {U'.', "0c"},
    {U':', "03 09"},
    {U'/', "0c60"},
    {U'-', "0656"},
};
// clang-format on
constexpr double kGridHeight = 12;
constexpr int kBend = 6;  // joints along a bend
constexpr double kBlank = 5;

struct Letter {
  std::vector<Point> joints{};
  double width = kBlank;
};

Letter letter_of(char32_t wanted) {
  const auto* found = std::find_if(std::begin(kLetters), std::end(kLetters),
                                   [wanted](const Strokes& one) { return one.letter == wanted; });
  if (found == std::end(kLetters)) return {};
  auto digit = [](char c) { return static_cast<double>(c <= '9' ? c - '0' : c - 'a' + 10); };
  Letter letter{{}, 0};
  bool bends = false;
  Point bend{};
  for (const char* at = found->strokes; *at;) {
    if (*at == ' ') {
      letter.joints.push_back(kLift);
      ++at;
      continue;
    }
    if (*at == '~') {
      bend = {digit(at[1]), digit(at[2])};
      bends = true;
      at += 3;
      continue;
    }
    std::vector<Point>& stroke = letter.joints;
    Point to{digit(at[0]), digit(at[1])};
    at += 2;
    for (int i = 1; bends && i < kBend; ++i) {
      double t = i / double(kBend), u = 1 - t;
      Point from = stroke[stroke.size() - static_cast<std::size_t>(i)];
      stroke.push_back({u * u * from.x + 2 * u * t * bend.x + t * t * to.x,
                        u * u * from.y + 2 * u * t * bend.y + t * t * to.y});
    }
    bends = false;
    stroke.push_back(to);
    letter.width = std::max(letter.width, to.x);
  }
  return letter;
}

}  // namespace

Figure big_letter(char32_t wanted, double x, double y, double height, double thickness,
                  const Material& material) {
  Figure f;
  double unit = (height - thickness) / kGridHeight;
  std::vector<Point> joints = letter_of(wanted).joints;
  for (Point& joint : joints)
    if (joint.x != kLift.x)
      joint = {x + thickness / 2 + joint.x * unit, y + thickness / 2 + joint.y * unit};
  if (!joints.empty()) f.path(material, std::move(joints), thickness / 2).soft();
  return f;
}

double big_letter_width(char32_t letter, double height, double thickness) {
  return letter_of(letter).width * (height - thickness) / kGridHeight + thickness;
}

Figure big_text(std::string_view text, double x, double y, double height, double thickness,
                const Material& material, double gap) {
  Figure f;
  for (char32_t letter : letters_of(text)) {
    f.add(big_letter(letter, x, y, height, thickness, material));
    x += big_letter_width(letter, height, thickness) + gap;
  }
  return f;
}

double big_text_width(std::string_view text, double height, double thickness, double gap) {
  double width = -gap;
  for (char32_t letter : letters_of(text))
    width += big_letter_width(letter, height, thickness) + gap;
  return std::max(0.0, width);
}

}  // namespace art
