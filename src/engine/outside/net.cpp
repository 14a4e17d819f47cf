#include "engine/outside/net.h"

#include <curl/curl.h>
#include <netdb.h>
#include <sys/socket.h>

#include <chrono>
#include <map>
#include <memory>
#include <mutex>
#include <thread>
#include <utility>

namespace {

using Clock = std::chrono::steady_clock;

constexpr std::size_t kAnswerLimit = std::size_t{32} << 20;  // bytes; the largest levels take 5 MB
constexpr std::size_t kHeadLimit = std::size_t{256} << 10;
constexpr long kConnectLimit = 20;  // seconds
constexpr long kSilenceLimit = 60;  // seconds without a byte; a slow answer may take its time
constexpr long kRedirectLimit = 5;
constexpr int kPollPause = 1000;                        // ms; a new request ends it
constexpr int kLastPause = 50;                          // ms, once the program ends
constexpr auto kLastWords = std::chrono::seconds(2);    // for what was told the server until then
constexpr auto kLookUpLimit = std::chrono::seconds(3);  // a look-up that takes longer has failed
constexpr auto kLookUpOld = std::chrono::seconds(5);    // after that an answer is none
constexpr auto kLookUpPause = std::chrono::seconds(2);  // between two look-ups of a host

struct Transfer {
  WebAnswer answer;
  std::string url, body;
  bool post = false;
  std::chrono::seconds patience = web_patience;
  std::size_t head = 0;  // bytes
  CURL* handle = nullptr;
};

std::size_t receive(char* data, std::size_t, std::size_t size, void* transfer) {
  std::string& text = static_cast<Transfer*>(transfer)->answer.text;
  if (text.size() + size > kAnswerLimit) return 0;  // ends the transfer as failed
  text.append(data, size);
  return size;
}

std::size_t receive_head(char*, std::size_t, std::size_t size, void* transfer) {
  std::size_t& head = static_cast<Transfer*>(transfer)->head;
  return (head += size) > kHeadLimit ? 0 : size;
}

class Web {
 public:
  Web() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    multi_ = curl_multi_init();
    headers_ = curl_slist_append(nullptr, "Expect:");  // else a large body waits a second
    thread_ = std::thread([this] { work(); });
  }
  ~Web() {
    {
      std::lock_guard lock(mutex_);
      closing_ = true;
      end_ = Clock::now() + kLastWords;
    }
    curl_multi_wakeup(multi_);
    thread_.join();
    for (auto& [handle, transfer] : running_) release(handle);
    curl_slist_free_all(headers_);
    curl_multi_cleanup(multi_);
  }
  Web(const Web&) = delete;
  Web& operator=(const Web&) = delete;

  void start(std::unique_ptr<Transfer> transfer) {
    {
      std::lock_guard lock(mutex_);
      waiting_.push_back(std::move(transfer));
    }
    curl_multi_wakeup(multi_);
  }
  std::vector<WebAnswer> take() {
    std::lock_guard lock(mutex_);
    return std::exchange(answers_, {});
  }

 private:
  void work() {
    for (;;) {
      std::vector<std::unique_ptr<Transfer>> fresh;
      bool closing = false;
      {
        std::lock_guard lock(mutex_);
        closing = closing_;
        fresh.swap(waiting_);
      }
      for (auto& transfer : fresh) open(std::move(transfer));
      int active = 0;
      curl_multi_perform(multi_, &active);
      int left = 0;
      while (CURLMsg* message = curl_multi_info_read(multi_, &left))
        if (message->msg == CURLMSG_DONE) finish(message->easy_handle, message->data.result);
      if (closing && (!tells_something() || Clock::now() > end_)) return;
      curl_multi_poll(multi_, nullptr, 0, closing ? kLastPause : kPollPause, nullptr);
    }
  }

  // A heart, a victory: lost if it does not arrive. What is only fetched nobody waits for any more.
  bool tells_something() const {
    return std::ranges::any_of(running_, [](const auto& one) { return one.second->post; });
  }

  void open(std::unique_ptr<Transfer> transfer) {
    CURL* handle = transfer->handle = curl_easy_init();
    curl_easy_setopt(handle, CURLOPT_URL, transfer->url.c_str());
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    // A form may hold secrets: it goes to where it was sent, and nowhere else.
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, transfer->post ? 0L : 1L);
    curl_easy_setopt(handle, CURLOPT_MAXREDIRS, kRedirectLimit);
    curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1L);  // the program's end waits for no look-up
    curl_easy_setopt(handle, CURLOPT_ACCEPT_ENCODING, "");
    curl_easy_setopt(handle, CURLOPT_CONNECTTIMEOUT, kConnectLimit);
    curl_easy_setopt(handle, CURLOPT_TIMEOUT, static_cast<long>(transfer->patience.count()));
    curl_easy_setopt(handle, CURLOPT_LOW_SPEED_LIMIT, 1L);
    curl_easy_setopt(handle, CURLOPT_LOW_SPEED_TIME, kSilenceLimit);
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, receive);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, transfer.get());
    curl_easy_setopt(handle, CURLOPT_HEADERFUNCTION, receive_head);
    curl_easy_setopt(handle, CURLOPT_HEADERDATA, transfer.get());
    if (transfer->post) {
      curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE,
                       static_cast<curl_off_t>(transfer->body.size()));
      curl_easy_setopt(handle, CURLOPT_POSTFIELDS, transfer->body.data());
      curl_easy_setopt(handle, CURLOPT_HTTPHEADER, headers_);
    }
    curl_multi_add_handle(multi_, handle);
    running_[handle] = std::move(transfer);
  }

  void finish(CURL* handle, CURLcode result) {
    WebAnswer& answer = running_[handle]->answer;
    long status = 0;
    curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
    answer.ok = result == CURLE_OK;
    answer.status = static_cast<int>(status);
    if (!answer.ok) answer.text.clear();
    {
      std::lock_guard lock(mutex_);
      answers_.push_back(std::move(answer));
    }
    release(handle);
    running_.erase(handle);
  }

  void release(CURL* handle) {
    curl_multi_remove_handle(multi_, handle);
    curl_easy_cleanup(handle);
  }

  CURLM* multi_;
  curl_slist* headers_;
  std::map<CURL*, std::unique_ptr<Transfer>> running_;  // the thread's own
  std::mutex mutex_;
  std::vector<std::unique_ptr<Transfer>> waiting_;
  std::vector<WebAnswer> answers_;
  bool closing_ = false;
  Clock::time_point end_;  // of all waiting, then
  std::thread thread_;
};

std::unique_ptr<Web> web;  // from the first request on

struct LookUp {
  std::mutex mutex;
  bool found = false, running = false;
  Clock::time_point answered{};
  Clock::time_point started{};
};

}  // namespace

void start_web_request(int request, const std::string& url, const std::string* body) {
  auto transfer = std::make_unique<Transfer>();
  transfer->answer.request = request;
  transfer->url = url;
  transfer->post = body != nullptr;
  if (body != nullptr) transfer->body = *body;
  if (!web) web = std::make_unique<Web>();
  web->start(std::move(transfer));
}

std::vector<WebAnswer> take_web_answers() { return web ? web->take() : std::vector<WebAnswer>(); }

bool look_up_host(const std::string& host) {
  if (host.empty()) return false;
  static std::map<std::string, std::shared_ptr<LookUp>> hosts;
  std::shared_ptr<LookUp>& entry = hosts[host];
  if (!entry) entry = std::make_shared<LookUp>();
  std::lock_guard lock(entry->mutex);
  auto now = Clock::now();
  if (entry->running) {
    if (now - entry->started > kLookUpLimit) {
      entry->found = false;
      entry->answered = now;
    }
  } else if (entry->started == Clock::time_point{} || now - entry->started > kLookUpPause) {
    entry->running = true;
    entry->started = now;
    // The system cannot break off a look-up, so nobody waits for the thread.
    std::thread([host, state = entry] {
      addrinfo* addresses = nullptr;
      bool found = getaddrinfo(host.c_str(), nullptr, nullptr, &addresses) == 0;
      if (addresses != nullptr) freeaddrinfo(addresses);
      std::lock_guard done(state->mutex);
      state->found = found;
      state->answered = Clock::now();
      state->running = false;
    }).detach();
  }
  // That there was no network once tells nothing about now: whoever asks may try.
  const bool is_old = entry->answered != Clock::time_point{} && now - entry->answered > kLookUpOld;
  return entry->found || is_old;
}
