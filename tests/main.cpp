#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <malloc.h>
#include <sys/mman.h>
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
// Their common start is made only once, and a test that crashes, as by asking something of somebody
// who is not there, takes no other with it. What they print is shown where they fail.

namespace {

constexpr unsigned kLongest = 600;  // seconds

struct Run {
  const testing::TestSuite* suite;
  int* test;  // the running one's number in it, seen by both processes
  FILE* printed;
};

// The suite's tests from that one on.
std::string tests_of(const testing::TestSuite& suite, int from) {
  std::string all;
  for (int i = from; i < suite.total_test_count(); ++i)
    all += std::string(suite.name()) + '.' + suite.GetTestInfo(i)->name() + ':';
  return all;
}

class Progress : public testing::EmptyTestEventListener {
 public:
  explicit Progress(int& test) : test_(test) { --test_; }
  void OnTestStart(const testing::TestInfo&) override { ++test_; }

 private:
  int& test_;
};

pid_t start(const Run& run) {
  const pid_t child = fork();
  if (child != 0) return child;
  alarm(kLongest);
  dup2(fileno(run.printed), STDOUT_FILENO);
  dup2(fileno(run.printed), STDERR_FILENO);
  GTEST_FLAG_SET(filter, tests_of(*run.suite, *run.test));
  GTEST_FLAG_SET(brief, true);
  testing::UnitTest::GetInstance()->listeners().Append(new Progress(*run.test));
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
  auto* reached =
      static_cast<int*>(mmap(nullptr, sizeof(int) * all.total_test_suite_count(),
                             PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
  if (reached == MAP_FAILED) return std::perror("tests"), 1;
  const std::size_t most = std::max(1u, std::thread::hardware_concurrency());
  std::map<pid_t, Run> running;
  int failures = 0;
  auto begin = [&running](const Run& run) {
    std::fflush(nullptr);
    running[start(run)] = run;
  };
  auto wait_for_one = [&] {
    int how = 0;
    const auto found = running.find(wait(&how));
    if (found == running.end()) return;
    const Run run = found->second;
    running.erase(found);
    if (how != 0) {
      ++failures;
      show(run.printed);
      std::printf("FAILED: %s\n", run.suite->name());
    }
    std::fclose(run.printed);
    if (!WIFSIGNALED(how)) return;
    std::printf("%s.%s crashed: %s\n", run.suite->name(), run.suite->GetTestInfo(*run.test)->name(),
                strsignal(WTERMSIG(how)));
    if (++*run.test < run.suite->total_test_count()) begin({run.suite, run.test, std::tmpfile()});
  };
  // The last ones run once for each style, and longest: they begin first.
  for (int i = all.total_test_suite_count() - 1; i >= 0; --i) {
    if (running.size() == most) wait_for_one();
    begin({all.GetTestSuite(i), &reached[i], std::tmpfile()});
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
