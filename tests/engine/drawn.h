#pragma once
#include <unistd.h>

#include <cstring>
#include <filesystem>
#include <string>
#include <vector>

#include "engine/outside/assets.h"
#include "engine/outside/pak.h"
#include "engine/picture/canvas.h"
#include "engine/picture/picture_format.h"

// Pictures and images as text, a letter for each pixel: red, green, blue, white, black, half-clear
// grey (h), nothing (.). Rows end with a line break.
inline constexpr std::string_view kLetters = "RGBWKh.";
inline constexpr std::uint32_t kPixels[] = {0xffff0000, 0xff00ff00, 0xff0000ff, 0xffffffff,
                                            0xff000000, 0x80404040, 0};

// An exact shape covers all letters but the dots.
inline PakEntry drawn(const std::string& name, PictureHead head, const std::string& rows) {
  Bytes body;
  for (int i = 0; head.exact && i < head.width * head.height; ++i) {
    int x = i % head.width, y = i / head.width;
    if (x % 8 == 0) body.push_back(0);
    if (rows[static_cast<std::size_t>(y * (head.width + 1) + x)] != '.') body.back() |= 1 << x % 8;
  }
  for (char letter : rows) {
    if (letter == '\n') continue;
    std::uint32_t pixel = kPixels[kLetters.find(letter)];
    const auto* bytes = reinterpret_cast<const std::uint8_t*>(&pixel);
    body.insert(body.end(), bytes, bytes + sizeof pixel);
  }
  const auto* bytes = reinterpret_cast<const std::uint8_t*>(&head);
  return {AssetKind::picture, name, Bytes(bytes, bytes + sizeof head), pack(body),
          static_cast<std::uint32_t>(body.size())};
}

inline std::filesystem::path written(const std::vector<PakEntry>& entries) {
  auto path = std::filesystem::temp_directory_path() / ("drawn" + std::to_string(getpid()));
  write_pak(path, entries);
  return path;
}

inline void load(const std::vector<PakEntry>& entries) {
  std::filesystem::path path = written(entries);
  load_assets(path);
  std::filesystem::remove(path);  // it stays mapped
}

inline std::string shown(const Canvas& canvas) {
  std::string text;
  for (int i = 0; i < canvas.pixel_width() * canvas.pixel_height(); ++i) {
    const auto* known = std::find(std::begin(kPixels), std::end(kPixels), canvas.pixels()[i]);
    text += known == std::end(kPixels) ? '?' : kLetters[static_cast<std::size_t>(known - kPixels)];
    if ((i + 1) % canvas.pixel_width() == 0) text += '\n';
  }
  return text;
}
