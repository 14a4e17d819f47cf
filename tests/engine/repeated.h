/*
 * Joins copies of a text; zero or negative counts give nothing.
 */
#pragma once
#include <string>

inline std::string repeated(const std::string& text, int times) {
  std::string all;
  while (times-- > 0) all += text;
  return all;
}
