#pragma once
#include <array>
#include <cstdint>

// What things are made of: five colours from shadow to highlight. Recolour a thing by giving it
// another material; a colour that only one thing has can stand in that thing's own file.
namespace art {

struct Material {
  std::array<std::uint32_t, 5> tones;  // 0xRRGGBB
  bool operator==(const Material&) const = default;
};

// clang-format off
// Heroes
inline constexpr Material kOrangeCloth {{0x6b1e12, 0xa8361a, 0xe05a1f, 0xf9913a, 0xffd16b}};
inline constexpr Material kTealCloth   {{0x0c2f47, 0x14556b, 0x1f8a8c, 0x4fc0a8, 0xb2efd0}};
inline constexpr Material kVioletCloth {{0x2c1a57, 0x4c2f8f, 0x7b52c8, 0xab85ea, 0xe0c8ff}};
inline constexpr Material kRoseCloth   {{0x64173f, 0x9c2a5c, 0xdb5585, 0xf792ae, 0xffd3dc}};
inline constexpr Material kBlueCloth   {{0x1c2348, 0x2d3d7a, 0x4766b8, 0x78a0e6, 0xc0dcff}};
inline constexpr Material kSkin        {{0x7a3b2e, 0xb5654a, 0xe59a6c, 0xffc796, 0xffe6c4}};
inline constexpr Material kLeather     {{0x2b1b2e, 0x4a2f3d, 0x7a4a45, 0xb0774f, 0xe0ad72}};
// Creatures
inline constexpr Material kBulb        {{0x5a1f38, 0x96304a, 0xd4524f, 0xf08a5c, 0xffd08a}};
inline constexpr Material kRedShell    {{0x4e1626, 0x8a2233, 0xcc3b3b, 0xf27a55, 0xffc48c}};
inline constexpr Material kSand        {{0x5e3a24, 0x94603a, 0xcf945a, 0xf0c384, 0xffe8b8}};
inline constexpr Material kBlueScale   {{0x14285a, 0x24489a, 0x3a74d0, 0x74aef0, 0xc4e4ff}};
inline constexpr Material kBone        {{0x5c5468, 0x968d9c, 0xcdc5c4, 0xf0e9da, 0xfffdf2}};
// Metals, stone, wood
inline constexpr Material kGold        {{0x6b3a10, 0xa8641a, 0xe09a28, 0xf8cc4a, 0xfff2a0}};
inline constexpr Material kCoin        {{0x7a3d0c, 0xc07818, 0xf0b020, 0xffe050, 0xfffbd0}};
inline constexpr Material kIron        {{0x1c2030, 0x363d54, 0x5f6a86, 0x9aa8c2, 0xe2ecf8}};
inline constexpr Material kSteel       {{0x20243c, 0x5c6888, 0xb4c0d8, 0xe8eef8, 0xffffff}};
inline constexpr Material kStone       {{0x2d3142, 0x4a5068, 0x737b94, 0xa3abc0, 0xd8deea}};
inline constexpr Material kBrick       {{0x4a1d2a, 0x7a3236, 0xb5553f, 0xe0885a, 0xffc08a}};
inline constexpr Material kWood        {{0x3d2018, 0x6b3a22, 0xa1632f, 0xd19a50, 0xf5d28c}};
inline constexpr Material kPipe        {{0x16305a, 0x1f5590, 0x2f8cc8, 0x62c4ea, 0xc0f2ff}};
// Land and sky
inline constexpr Material kLeaf        {{0x12402f, 0x1f6b3a, 0x3fa34d, 0x86cf5a, 0xd6f28a}};
inline constexpr Material kGrass       {{0x0f4a3c, 0x1d7a48, 0x49ad45, 0x95d552, 0xdcf57a}};
inline constexpr Material kHill        {{0x2f7f8f, 0x3f9aa0, 0x5cb8ac, 0x86d3bb, 0xb4ead0}};
inline constexpr Material kFarHill     {{0x3a6fae, 0x4b8ac4, 0x66a6d8, 0x8cc3e8, 0xb6def5}};
inline constexpr Material kCloud       {{0x9fb8e0, 0xc3d5f0, 0xe2ecfa, 0xf4f8fe, 0xffffff}};
inline constexpr Material kSky         {{0x3e76de, 0x5c92ea, 0x7cb4f4, 0xa4d2fb, 0xd6f0ff}};
// Light and dark
inline constexpr Material kWhite       {{0x6a7596, 0x9aa6c2, 0xcfd8e6, 0xeef3f8, 0xffffff}};
inline constexpr Material kGunFire     {{0x9c3010, 0xe06818, 0xffa830, 0xffdc70, 0xfffbd8}};
inline constexpr Material kDark        {{0x0d0b18, 0x17142a, 0x241f3d, 0x37305a, 0x504680}};
// clang-format on

// One colour with a share of another.
constexpr std::uint32_t mixed(std::uint32_t colour, std::uint32_t other, double share) {
  std::uint32_t result = 0;
  for (int shift : {16, 8, 0}) {
    const double own = colour >> shift & 255, way = (other >> shift & 255) - own;
    result |= static_cast<std::uint32_t>(own + way * share + 0.5) << shift;
  }
  return result;
}
constexpr Material mixed(Material material, std::uint32_t other, double share) {
  for (std::uint32_t& tone : material.tones) tone = mixed(tone, other, share);
  return material;
}

// A whole material from its middle tone: shadows turn violet, lights yellow.
constexpr Material dyed(std::uint32_t colour) {
  auto mixed = [colour](std::uint32_t other, int part) {  // of 16
    std::uint32_t result = 0;
    for (int shift : {16, 8, 0}) {
      const int own = static_cast<int>(colour >> shift & 255);
      const int way = static_cast<int>(other >> shift & 255) - own;
      result |= static_cast<std::uint32_t>(own + way * part / 16) << shift;
    }
    return result;
  };
  return {
      {mixed(0x1c1040, 11), mixed(0x3a1c60, 6), colour, mixed(0xffe8a8, 5), mixed(0xfff8e0, 11)}};
}

}  // namespace art
