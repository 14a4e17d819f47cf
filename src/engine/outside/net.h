#pragma once
#include <chrono>
#include <string>
#include <vector>

// Web requests and host look-ups, each on threads of its own: neither a slow server nor a slow
// look-up ever holds a frame.

struct WebAnswer {
  int request = 0;
  bool ok = false;  // arrived whole, whatever its status
  int status = 0;
  std::string text;
};

// A server that has not said all by then is given up, however busy it seems.
inline std::chrono::seconds web_patience{300};

// http and https only; a body makes it a POST of form fields, which follows no redirect. Bodies are
// written nowhere.
void start_web_request(int request, const std::string& url, const std::string* body);
std::vector<WebAnswer> take_web_answers();

// Whether the host's name leads to an address, by the last look-up; starts the next one.
bool look_up_host(const std::string& host);
