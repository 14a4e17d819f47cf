#pragma once
#include <optional>
#include <string>
#include <string_view>

// Texts for files and servers. All take and give any bytes.

std::string base64(std::string_view bytes);  // padded, without line breaks
std::optional<std::string> from_base64(std::string_view text);

// Lower-case hexadecimal.
std::string sha1(std::string_view bytes);
std::string hmac_sha1(std::string_view key, std::string_view bytes);
// Takes as long for a wrong signature as for the right one, so that time tells nothing about it.
bool same_signature(std::string_view a, std::string_view b);
