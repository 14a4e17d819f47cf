#pragma once
#include <array>

#include "engine/picture/canvas.h"

// The game's name as the intro and the title screen show it: a small word, ten letters, a tag.
// `drop` moves each down: first the tag, then the letters from the right, then the word.
constexpr int kTitleElements = 12;
using TitleDrop = std::array<double, kTitleElements>;

// `frame` picks the light (0) or dark (1) word and tag that go with the letters.
void draw_title(Canvas& canvas, Sprite letters, int frame, double x, double y,
                const TitleDrop& drop = {}, double alpha = 1);
