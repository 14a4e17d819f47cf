#pragma once
#include <span>

#include "engine/world/kind.h"

// All that can be placed, page by page.

enum Category : int { LAND_AND_BLOCKS, THINGS_TO_TAKE, FOES, DEVICES };

struct Offered {
  KindId kind;  // that of its family which was chosen last is offered
};

struct Page {
  Category category;
  int places;  // of its ring
  std::span<const Offered> things;
};
inline constexpr int kPages = 14;
const Page& palette_page(int number);  // from 0

Category category_of(KindId placeholder);
bool can_place(KindId placeholder);  // and says so if nobody can yet
void refuse_card(const char* why);   // audibly; who presses on and on reads it in peace
inline constexpr const char* kNoMoreOfThem = "Ya no caben más en el nivel";
inline constexpr const char* kEraserWorks = "Primero suelta la goma";
