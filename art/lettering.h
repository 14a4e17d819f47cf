#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "art/figure.h"

// Text in pictures. Texts are UTF-8.
namespace art {

// The interface font's letters: a cell of '#' and '.', the letter at its left, capitals from
// row 2 to 8.
inline constexpr int kSmallWidth = 8, kSmallHeight = 12;
std::vector<std::string> small_letter(char32_t letter);

// A line in that font, without its shadow; x, y is the top left of its cells.
Figure small_text(std::string_view text, double x, double y, const Material& material,
                  int tone = 4);
int small_text_width(std::string_view text);

// Round, thick letters for titles, signs and numbers: capitals, digits and "!¡?.:/-". Height and
// width count the strokes' thickness.
Figure big_letter(char32_t letter, double x, double y, double height, double thickness,
                  const Material& material);
double big_letter_width(char32_t letter, double height, double thickness);
Figure big_text(std::string_view text, double x, double y, double height, double thickness,
                const Material& material, double gap = 1);
double big_text_width(std::string_view text, double height, double thickness, double gap = 1);

std::u32string letters_of(std::string_view text);

}  // namespace art
