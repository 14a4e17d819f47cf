#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <malloc.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <climits>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <map>
#include <thread>
#include <vector>

#include "tests/asset_file.h"

// `--apart` runs each suite in a process of its own, as many at once as the machine has cores, and
// those that go over all styles test by test, since they take longest. Their common start is made
// only once, and a test that crashes, as by asking something of somebody who is not there, takes no
// other with it. What they print is shown where they fail.

namespace {

constexpr unsigned kLongest = 600;  // seconds

struct Run {
  const testing::TestSuite* suite;
  int* test;  // the running one's number in it, seen by both processes
  int end;    // the number after the last one
  FILE* printed = nullptr;
};

std::string tests_of(const Run& run) {
  std::string all;
  for (int i = *run.test; i < run.end; ++i)
    all += std::string(run.suite->name()) + '.' + run.suite->GetTestInfo(i)->name() + ':';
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
  GTEST_FLAG_SET(filter, tests_of(run));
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

// Their numbers lie where both processes see them.
std::vector<Run> all_runs() {
  const auto& all = *testing::UnitTest::GetInstance();
  auto* test = static_cast<int*>(mmap(nullptr, sizeof(int) * all.total_test_count(),
                                      PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
  if (test == MAP_FAILED) std::perror("tests"), std::exit(1);
  std::vector<Run> runs;
  for (int i = 0; i < all.total_test_suite_count(); ++i) {
    const testing::TestSuite& suite = *all.GetTestSuite(i);
    const int count = suite.total_test_count();
    const int together = suite.GetTestInfo(0)->value_param() ? 1 : count;
    for (int first = 0; first < count; first += together) {
      *test = first;
      runs.push_back({&suite, test++, first + together});
    }
  }
  return runs;
}

// Returns how many of them failed.
int run_apart() {
  const std::size_t most = std::max(1u, std::thread::hardware_concurrency());
  std::map<pid_t, Run> running;
  int failures = 0;
  auto begin = [&running](Run run) {
    std::fflush(nullptr);
    run.printed = std::tmpfile();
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
    if (++*run.test < run.end) begin(run);
  };
  // The last ones go over all styles, and take longest: they begin first.
  std::vector<Run> runs = all_runs();
  for (; !runs.empty(); runs.pop_back()) {
    if (running.size() == most) wait_for_one();
    begin(runs.back());
  }
  while (!running.empty()) wait_for_one();
  std::printf("%d suites, %d failures\n",
              testing::UnitTest::GetInstance()->total_test_suite_count(), failures);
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
