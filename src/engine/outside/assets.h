#pragma once
#include <filesystem>

// Opens the asset file and hands its records to the sprites and sounds. Only names and sizes are
// read here; pixels follow when they are first needed. Throws std::runtime_error with a plain
// reason when the file is missing or damaged. A second file adds to the first.
void load_assets(const std::filesystem::path& path);
