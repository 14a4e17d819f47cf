#include "engine/outside/net.h"

#include <arpa/inet.h>
#include <gmock/gmock.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <chrono>
#include <functional>
#include <thread>

#include "tests/engine/repeated.h"

namespace {

using testing::HasSubstr;
using namespace std::chrono_literals;

// A web server on this machine; `answer` gets a whole request and returns a whole response.
class Server {
 public:
  explicit Server(std::function<std::string(const std::string&)> answer,
                  std::chrono::milliseconds pause = 0ms)
      : answer_(std::move(answer)), pause_(pause) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    auto* plain = reinterpret_cast<sockaddr*>(&address);
    if (bind(socket_, plain, size) != 0 || listen(socket_, 8) != 0)
      throw std::runtime_error("no port");
    getsockname(socket_, plain, &size);
    port_ = ntohs(address.sin_port);
    accepting_ = std::thread([this] {
      for (int client; (client = accept(socket_, nullptr, nullptr)) >= 0;)
        clients_.emplace_back([this, client] { serve(client); });
    });
  }
  ~Server() {
    shutdown(socket_, SHUT_RDWR);
    accepting_.join();
    for (std::thread& client : clients_) client.join();
    close(socket_);
  }
  std::string url(const std::string& path) const {
    return "http://127.0.0.1:" + std::to_string(port_) + path;
  }

 private:
  void serve(int client) {
    std::string request;
    char part[4096];
    std::size_t body = std::string::npos, expected = 0;
    while (body == std::string::npos || request.size() < body + expected) {
      ssize_t got = recv(client, part, sizeof part, 0);
      if (got <= 0) break;
      request.append(part, static_cast<std::size_t>(got));
      if (body != std::string::npos || (body = request.find("\r\n\r\n")) == std::string::npos)
        continue;
      body += 4;
      if (auto length = request.find("Content-Length: "); length != std::string::npos)
        expected = std::stoul(request.substr(length + 16));
    }
    std::string response = answer_(request);
    for (std::size_t sent = 0; sent < response.size();) {
      std::size_t size = pause_ > 0ms ? 1 : response.size() - sent;
      ssize_t done = send(client, response.data() + sent, size, MSG_NOSIGNAL);
      if (done <= 0) break;
      std::this_thread::sleep_for(pause_);
      sent += static_cast<std::size_t>(done);
    }
    close(client);
  }

  std::function<std::string(const std::string&)> answer_;
  std::chrono::milliseconds pause_;  // after each byte
  int socket_ = socket(AF_INET, SOCK_STREAM, 0);
  int port_ = 0;
  std::vector<std::thread> clients_;
  std::thread accepting_;
};

std::string response(const std::string& status, const std::string& body) {
  return "HTTP/1.1 " + status + "\r\nContent-Length: " + std::to_string(body.size()) +
         "\r\nConnection: close\r\n\r\n" + body;
}

// The next answer, whichever request it is for.
WebAnswer wait_for_answer() {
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
  Server server([](const std::string& request) {
    if (request.starts_with("GET /level ")) return response("200 OK", "nivel");
    if (request.starts_with("POST /login ")) return response("200 OK", request);
    return response("404 Not Found", "{}");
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
  EXPECT_TRUE(nowhere.ok);
  EXPECT_EQ(nowhere.status, 404);
}

TEST(Web, SeveralRequestsRunAtOnce) {
  std::atomic<bool> second_came = false;
  Server server([&](const std::string& request) {
    if (request.starts_with("GET /second ")) second_came = true;
    for (int i = 0; i < 5000 && !second_came; ++i) std::this_thread::sleep_for(1ms);
    return response("200 OK", second_came ? "both" : "alone");
  });
  start_web_request(1, server.url("/first"), nullptr);
  start_web_request(2, server.url("/second"), nullptr);
  EXPECT_EQ(wait_for_answer().text, "both");
  EXPECT_EQ(wait_for_answer().text, "both");
}

TEST(Web, FailuresAreToldAsSuch) {
  Server server([](const std::string& request) {
    if (request.starts_with("GET /huge ")) return response("200 OK", std::string(40 << 20, 'x'));
    if (request.starts_with("GET /talk "))
      return "HTTP/1.1 200 OK\r\n" + repeated("X-More: and so on, and so on\r\n", 20'000) + "\r\n";
    if (request.starts_with("GET /cut ")) return response("200 OK", "whole").substr(0, 60);
    return std::string("HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\n\r\n");
  });
  std::string closed;
  {
    Server gone([](const std::string&) { return ""; });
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

TEST(Web, AServerThatDripsIsGivenUp) {
  Server server([](const std::string&) { return response("200 OK", std::string(1000, 'x')); },
                10ms);
  const auto patience = std::exchange(web_patience, 1s);
  start_web_request(1, server.url("/"), nullptr);
  EXPECT_FALSE(wait_for_answer().ok);
  web_patience = patience;
}

TEST(HostLookUp, AnswersAtOnceAndKnowsLater) {
  EXPECT_FALSE(look_up_host(""));
  EXPECT_FALSE(look_up_host("127.0.0.1")) << "nothing is known yet";
  bool found = false;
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
