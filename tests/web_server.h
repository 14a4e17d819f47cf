#pragma once
#include <arpa/inet.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>
#include <cstdint>
#include <functional>
#include <stdexcept>
#include <string>
#include <thread>
#include <vector>

// A web server on this machine; `answer` gets a whole request and returns a whole response. It
// sends `pause` between two bytes, and listens at any port that is free unless told one.
class WebServer {
 public:
  explicit WebServer(std::function<std::string(const std::string&)> answer,
                     std::chrono::milliseconds pause = {}, std::uint16_t port = 0)
      : answer_(std::move(answer)), pause_(pause) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    address.sin_port = htons(port);
    const int again = 1;  // at once after the last one ended
    setsockopt(socket_, SOL_SOCKET, SO_REUSEADDR, &again, sizeof again);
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
  ~WebServer() {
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
      std::size_t size = pause_ > std::chrono::milliseconds{0} ? 1 : response.size() - sent;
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

inline std::string web_response(const std::string& status, const std::string& body) {
  return "HTTP/1.1 " + status + "\r\nContent-Length: " + std::to_string(body.size()) +
         "\r\nConnection: close\r\n\r\n" + body;
}
