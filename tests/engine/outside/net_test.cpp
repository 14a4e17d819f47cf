/*
 * Sends requests to small servers run by the tests themselves and checks what comes back.
 * start_web_request takes a number, an address and either null for a GET or a body for a POST, and
 * does not wait for the server. The answers are picked up later through wait_for_answer, which
 * hands out whatever came next, so a test has to collect what it started or a later test receives
 * it.
 */
#include "engine/outside/net.h"

#include <gmock/gmock.h>

#include <atomic>
#include <chrono>
#include <thread>

#include "tests/engine/repeated.h"
#include "tests/web_server.h"

namespace {

using testing::HasSubstr;
using namespace std::chrono_literals;

// The next answer, whichever request it is for.
WebAnswer wait_for_answer() {
  // Kept between calls, as one take can bring several answers while a call hands out one. More are
  // fetched only when these are used up; after 60 seconds without any, a default WebAnswer is
  // returned, so that a test fails rather than hangs.
  static std::vector<WebAnswer> ready;
  for (auto end = std::chrono::steady_clock::now() + 60s;
       ready.empty() && std::chrono::steady_clock::now() < end; std::this_thread::sleep_for(1ms))
    ready = take_web_answers();
  if (ready.empty()) return {};
  WebAnswer first = ready.front();
  ready.erase(ready.begin());
  return first;
}

TEST(Web, AnswersComeWithTheirStatus) {
  WebServer server([](const std::string& request) {
    if (request.starts_with("GET /level ")) return web_response("200 OK", "nivel");
    if (request.starts_with("POST /login ")) return web_response("200 OK", request);
    return web_response("404 Not Found", "{}");
  });
  start_web_request(1, server.url("/level"), nullptr);
  WebAnswer level = wait_for_answer();
  EXPECT_TRUE(level.ok);
  EXPECT_EQ(level.request, 1);
  EXPECT_EQ(level.status, 200);
  EXPECT_EQ(level.text, "nivel");

  std::string body = "trv=" + std::string(2'000'000, 'a');
  start_web_request(2, server.url("/login"), &body);
  WebAnswer login = wait_for_answer();
  EXPECT_TRUE(login.text.ends_with("\r\n\r\n" + body));
  EXPECT_THAT(login.text.substr(0, 1000), HasSubstr("application/x-www-form-urlencoded"));

  start_web_request(3, server.url("/nowhere"), nullptr);
  WebAnswer nowhere = wait_for_answer();
  // A 404 is still ok: the flag tells that an answer arrived, the status what the server made of
  // the request.
  EXPECT_TRUE(nowhere.ok);
  EXPECT_EQ(nowhere.status, 404);
}

TEST(Web, SeveralRequestsRunAtOnce) {
  std::atomic<bool> second_came = false;
  WebServer server([&](const std::string& request) {
    if (request.starts_with("GET /second ")) second_came = true;
    // Holds the first request back, for 5000 sleeps at most, until the second has come. Were they
    // sent one after the other, the first would end with "alone".
    for (int i = 0; i < 5000 && !second_came; ++i) std::this_thread::sleep_for(1ms);
    return web_response("200 OK", second_came ? "both" : "alone");
  });
  start_web_request(1, server.url("/first"), nullptr);
  start_web_request(2, server.url("/second"), nullptr);
  EXPECT_EQ(wait_for_answer().text, "both");
  EXPECT_EQ(wait_for_answer().text, "both");
}

TEST(Web, FailuresAreToldAsSuch) {
  WebServer server([](const std::string& request) {
    if (request.starts_with("GET /huge "))
      return web_response("200 OK", std::string(40 << 20, 'x'));
    if (request.starts_with("GET /talk "))
      return "HTTP/1.1 200 OK\r\n" + repeated("X-More: and so on, and so on\r\n", 20'000) + "\r\n";
    if (request.starts_with("GET /cut ")) return web_response("200 OK", "whole").substr(0, 60);
    return std::string("HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\n\r\n");
  });
  std::string closed;
  {
    // The server ends with this block, so its address leads to where nobody listens any more.
    WebServer gone([](const std::string&) { return ""; });
    closed = gone.url("/");
  }
  int request = 0;
  for (const std::string& url :
       {server.url("/huge"), server.url("/talk"), server.url("/cut"), server.url("/redirect"),
        closed, std::string("file:///etc/hostname"), std::string("http://")}) {
    start_web_request(++request, url, nullptr);
    WebAnswer answer = wait_for_answer();
    EXPECT_EQ(answer.request, request) << url;
    EXPECT_FALSE(answer.ok) << url;
    EXPECT_EQ(answer.text, "") << url;
  }
}

TEST(Web, OnlyWhatIsFetchedFollowsARedirect) {
  WebServer server([](const std::string& request) {
    if (request.find(" /there ") != std::string::npos) return web_response("200 OK", "nivel");
    return std::string(
        "HTTP/1.1 307 -\r\nLocation: /there\r\nContent-Length: 0\r\nConnection: close\r\n\r\n");
  });
  start_web_request(1, server.url("/"), nullptr);
  EXPECT_EQ(wait_for_answer().text, "nivel");
  const std::string secret = "password=ana";
  start_web_request(2, server.url("/"), &secret);
  EXPECT_EQ(wait_for_answer().status, 307);
}

TEST(Web, AServerThatDripsIsGivenUp) {
  WebServer server(
      [](const std::string&) { return web_response("200 OK", std::string(1000, 'x')); }, 10ms);
  // The limit is a global that later tests use, too, so the old value is kept and put back; EXPECT
  // instead of ASSERT lets the test get that far after a failure.
  const auto patience = std::exchange(web_patience, 1s);
  start_web_request(1, server.url("/"), nullptr);
  EXPECT_FALSE(wait_for_answer().ok);
  web_patience = patience;
}

TEST(HostLookUp, AnswersAtOnceAndKnowsLater) {
  EXPECT_FALSE(look_up_host(""));
  EXPECT_FALSE(look_up_host("127.0.0.1")) << "nothing is known yet";
  bool found = false;
  // The first question starts the search and a later one sees its result. False stands for "not
  // known yet" as well as for "not found", hence the repeated asking.
  for (int i = 0; i < 3000 && !found; ++i) {
    std::this_thread::sleep_for(1ms);
    found = look_up_host("127.0.0.1");
  }
  EXPECT_TRUE(found);
  look_up_host("no.such.host.invalid");
  std::this_thread::sleep_for(100ms);
  EXPECT_FALSE(look_up_host("no.such.host.invalid"));
}

}  // namespace
