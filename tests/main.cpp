#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <malloc.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <climits>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <map>
#include <thread>

#include "tests/asset_file.h"

// `--apart` runs each suite in a process of its own, as many at once as the machine has cores.
// Their common start is made only once, and a suite that crashes takes no other with it. What they
// print is shown where they fail.

namespace {

constexpr unsigned kLongest = 600;  // seconds

struct Run {
  std::string suite;
  FILE* printed;
};

std::string tests_of(const testing::TestSuite& suite) { return suite.name() + std::string(".*"); }

pid_t start(const std::string& filter, FILE* printed) {
  const pid_t child = fork();
  if (child != 0) return child;
  alarm(kLongest);
  dup2(fileno(printed), STDOUT_FILENO);
  dup2(fileno(printed), STDERR_FILENO);
  GTEST_FLAG_SET(filter, filter);
  GTEST_FLAG_SET(brief, true);
  std::exit(RUN_ALL_TESTS());  // as the program ends: then leaks are told, too
}

void show(FILE* printed) {
  std::rewind(printed);
  char text[4096];
  for (std::size_t size; (size = std::fread(text, 1, sizeof text, printed)) > 0;)
    std::fwrite(text, 1, size, stdout);
}

// Returns how many suites failed.
int run_apart() {
  const auto& all = *testing::UnitTest::GetInstance();
  const std::size_t most = std::max(1u, std::thread::hardware_concurrency());
  std::map<pid_t, Run> running;
  int failures = 0;
  auto wait_for_one = [&] {
    int how = 0;
    const auto found = running.find(wait(&how));
    if (found == running.end()) return;
    if (how != 0) {
      ++failures;
      show(found->second.printed);
      if (WIFSIGNALED(how))
        std::printf("%s crashed: %s\n", found->second.suite.c_str(), strsignal(WTERMSIG(how)));
      std::printf("FAILED: %s\n", found->second.suite.c_str());
    }
    std::fclose(found->second.printed);
    running.erase(found);
  };
  // The last ones run once for each style, and longest: they begin first.
  for (int i = all.total_test_suite_count() - 1; i >= 0; --i) {
    const std::string suite = tests_of(*all.GetTestSuite(i));
    if (running.size() == most) wait_for_one();
    FILE* printed = std::tmpfile();
    if (printed == nullptr) return std::perror("tests"), 1;
    std::fflush(nullptr);
    running[start(suite, printed)] = {suite, printed};
  }
  while (!running.empty()) wait_for_one();
  std::printf("%d suites, %d failed\n", all.total_test_suite_count(), failures);
  return failures;
}

}  // namespace

int main(int argc, char** argv) {
  // Each stage has pictures of its own: to hand back their memory every time takes long.
  mallopt(M_MMAP_MAX, 0);
  mallopt(M_TRIM_THRESHOLD, INT_MAX);
  testing::InitGoogleMock(&argc, argv);
  if (argc < 2 || std::string_view(argv[1]) != "--apart") return RUN_ALL_TESTS();
  if (load_test_assets) load_test_assets();
  return run_apart() == 0 ? 0 : 1;
}
