#pragma once
#include "art/figure.h"

// What the editor's desk is made of: felt with stitched seams, and patches of linen on it. Whatever
// can be pressed is linen, whatever is chosen glows orange.
namespace art {

// clang-format off
inline constexpr Material kFelt  {{0x1d1838, 0x2c2552, 0x41377a, 0x5a4e9c, 0x8478c4}};
inline constexpr Material kLinen {{0x8d7d7a, 0xc4b4a6, 0xeee2cc, 0xfbf4e2, 0xffffff}};
inline constexpr Material kGlow  {{0x8c2f14, 0xc9511c, 0xf8863a, 0xffb45e, 0xffe3a8}};
inline constexpr Material kFaded {{0x8f8a9e, 0xaba6b8, 0xcbc7d4, 0xdcd9e4, 0xeeecf4}};
inline constexpr Material kThread{{0x9a8ed0, 0xb5aade, 0xcfc6ec, 0xe4def6, 0xffffff}};
// clang-format on

// A sheet of felt with a seam along its edge; one that reaches beyond the frame joins the border.
Figure felt(double x, double y, double width, double height, double rounding = 4);
// A patch that can be pressed.
Figure patch(double x, double y, double width, double height, const Material& cloth = kLinen);
// A sheet of felt that unfolds to the right over the frames of its picture. What lies on it comes
// with the last frame.
Figure unfolding(double x, double y, double width, double height, int frame, int frames);
// A square of a quilt, which may stand in for a brick or a stone.
Figure quilt_patch(double x, double y, double size, const Material& cloth);
// Stitches from one point to another.
Figure seam(double x1, double y1, double x2, double y2);

}  // namespace art
