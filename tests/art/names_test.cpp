#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <string>

namespace {

// All drawings share one namespace. If two headers give one name to two colours, each compiles, and
// the linker picks one of them for both: buttons turn out in the colour of a far hill.
TEST(Names, StandInOneHeaderOnly) {
  const std::regex kTells("(struct|class|enum|inline constexpr|    +k[A-Z]).*"),
      kName("^(?:struct|class|enum) (\\w+)(?= [{:])|\\b(k[A-Z]\\w*) *[={[]");
  std::map<std::string, std::string> where;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(DRAWINGS)) {
    if (entry.path().extension() != ".h") continue;
    std::ifstream header(entry.path());
    for (std::string line; std::getline(header, line);) {
      if (!std::regex_match(line, kTells)) continue;
      for (std::sregex_iterator at(line.begin(), line.end(), kName), end; at != end; ++at) {
        const std::string name = (*at)[1].matched ? (*at)[1] : (*at)[2];
        const auto [first, fresh] = where.emplace(name, entry.path().string());
        EXPECT_TRUE(fresh) << name << " stands in " << entry.path() << " and in " << first->second;
      }
    }
  }
  EXPECT_TRUE(where.contains("kSkin") && where.contains("Figure"));
}

}  // namespace
