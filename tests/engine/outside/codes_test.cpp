#include "engine/outside/codes.h"

#include <gtest/gtest.h>

namespace {

TEST(Codes, Base64GoesBothWays) {
  constexpr std::pair<std::string_view, std::string_view> kCases[] = {
      {"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {"a\xff\xfe?", "Yf/+Pw=="}};
  for (auto [bytes, text] : kCases) {
    EXPECT_EQ(base64(bytes), text);
    EXPECT_EQ(from_base64(text), bytes);
  }
  const std::string zeros(5, '\0');
  EXPECT_EQ(from_base64(base64(zeros)), zeros);
  for (std::string_view broken :
       {"Zg=", "Zm9vZ", "Z===", "====", "Zg==Zg==", "Zm 9", "Zm\n9", "Zm-9", "Zm9\xc3"})
    EXPECT_FALSE(from_base64(broken)) << broken;
}

TEST(Codes, SignaturesAreThoseOfTheStandard) {
  EXPECT_EQ(sha1("abc"), "a9993e364706816aba3e25717850c26c9cd0d89d");
  EXPECT_EQ(hmac_sha1("Jefe", "what do ya want for nothing?"),
            "effcdf6ae5eb2fa2d27416d5f184df9c259a7c79");
  EXPECT_EQ(
      hmac_sha1(std::string(80, '\xaa'), "Test Using Larger Than Block-Size Key - Hash Key First"),
      "aa4ae5e15272d00e95705637ce8a3b55ed402112");
  EXPECT_TRUE(same_signature("ab", "ab"));
  EXPECT_FALSE(same_signature("ab", "ac"));
  EXPECT_FALSE(same_signature("ab", "abc"));
}

}  // namespace
