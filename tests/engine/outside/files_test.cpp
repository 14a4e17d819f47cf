#include "engine/outside/files.h"

#include <gmock/gmock.h>
#include <unistd.h>

#include <fstream>

namespace {

namespace fs = std::filesystem;
using testing::ElementsAre;

struct FilesTest : testing::Test {
  void SetUp() override {
    outer = fs::temp_directory_path() / ("files_test." + std::to_string(getpid()));
    set_data_folder(outer / "data");
  }
  void TearDown() override { fs::remove_all(outer); }
  fs::path outer;
};

TEST_F(FilesTest, WritesReadsListsAndRemoves) {
  EXPECT_TRUE(write_file("b.trv", std::string("\0ñ\n", 4)));
  EXPECT_TRUE(write_file("a.trv", ""));
  EXPECT_TRUE(write_file("saved/c.txt", "c"));
  EXPECT_EQ(read_file("b.trv"), std::string("\0ñ\n", 4));
  EXPECT_EQ(read_file("a.trv"), "");
  EXPECT_EQ(read_file(data_folder() / "saved" / "c.txt"), "c");
  EXPECT_TRUE(write_file("A 2.trv", ""));
  EXPECT_THAT(list_files("", ".trv"), ElementsAre("a.trv", "A 2.trv", "b.trv"));
  EXPECT_TRUE(remove_file("a.trv"));
  EXPECT_FALSE(remove_file("a.trv"));
  EXPECT_EQ(read_file("a.trv"), std::nullopt);
  EXPECT_EQ(read_file("b.trv", 3), std::nullopt) << "larger than the limit";
  EXPECT_EQ(read_file("saved"), std::nullopt) << "a folder";
}

// Whoever runs the tests, root included, cannot create a file where a folder stands, nor write to
// a device that is always full.
TEST_F(FilesTest, AFailureKeepsTheOldFile) {
  ASSERT_TRUE(write_file("Settings.dat", "old"));
  fs::create_directory(data_folder() / "Settings.dat.new");
  EXPECT_FALSE(write_file("Settings.dat", "new"));
  EXPECT_EQ(read_file("Settings.dat"), "old");

  fs::remove(data_folder() / "Settings.dat.new");
  if (fs::exists("/dev/full")) {
    fs::create_symlink("/dev/full", data_folder() / "Settings.dat.new");
    EXPECT_FALSE(write_file("Settings.dat", "new"));
    EXPECT_EQ(read_file("Settings.dat"), "old");
  }
  EXPECT_TRUE(write_file("Settings.dat", "new")) << "the next attempt works";
  EXPECT_EQ(read_file("Settings.dat"), "new");
}

TEST_F(FilesTest, NothingIsWrittenOutsideTheDataFolder) {
  std::ofstream(outer / "other") << "kept";
  for (fs::path path : {fs::path("../other"), outer / "other", fs::path("x/../../other")}) {
    EXPECT_FALSE(write_file(path, "lost")) << path;
    EXPECT_FALSE(remove_file(path)) << path;
  }
  EXPECT_EQ(read_file("../other"), std::nullopt);
  EXPECT_EQ(read_file(outer / "other"), "kept") << "a path of the program's own may be read";
}

TEST(BareName, StaysInItsFolder) {
  for (const char* name : {"nivel.trv", "Mi nivel ñ.trv", "..nivel", "a..b"})
    EXPECT_TRUE(is_bare_name(name)) << name;
  for (const char* name : {"", ".", "..", "a/b", "/a", "a\\b", "a\nb", "a\x7f"})
    EXPECT_FALSE(is_bare_name(name)) << name;
  EXPECT_FALSE(is_bare_name(std::string(300, 'a')));
}

TEST(SplitLines, AcceptsBothLineEnds) {
  EXPECT_THAT(split_lines("a\r\n\nb"), ElementsAre("a", "", "b"));
  EXPECT_THAT(split_lines("a\n"), ElementsAre("a"));
  EXPECT_THAT(split_lines(""), ElementsAre());
}

}  // namespace
