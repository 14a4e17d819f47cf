#pragma once
#include <string>

// The player's proof that he has cleared a level of his as it stands in its file: it holds until
// the level is changed or published.
void remember_cleared(const std::string& file);
bool is_cleared(const std::string& file);
void forget_cleared(const std::string& file);
