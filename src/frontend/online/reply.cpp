#include "frontend/online/reply.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "core/words/texts.h"

namespace {

constexpr std::size_t kLongest = std::size_t{2} << 20;  // bytes; a page of levels takes some 20,000
constexpr int kMostValues = 20'000;
constexpr std::size_t kLongestShown = 400;           // bytes
constexpr int kMessageWidth = 400, kCodeWidth = 60;  // px; in lines they fit each screen
constexpr const char* kNoReason = "Ocurrio un error";
constexpr int kFirstError = 300;  // HTTP's; nothing follows a redirect

// The start of a text, without half a letter at its end.
std::string start_of(std::string text) {
  if (text.size() <= kLongestShown) return text;
  std::size_t end = kLongestShown;
  while (end > 0 && (text[end] & 0xc0) == 0x80) --end;
  text.resize(end);
  return text;
}

}  // namespace

std::optional<Json> read_body(const std::string& text) {
  std::optional<Json> body;
  if (text.size() <= kLongest) body = read_json(text, kMostValues);
  return body && body->is_object() ? std::move(body) : std::nullopt;
}

bool arrived(const Answer& answer) { return answer.ok && answer.status < kFirstError; }

// An error may still say why.
Reply read_reply(const Answer& answer) {
  Reply reply;
  std::optional<Json> body = read_body(answer.text);
  if (!body) {
    reply.kind = arrived(answer) ? Reply::UNREADABLE : Reply::LOST;
    return reply;
  }
  reply.body = std::move(*body);
  if (reply.body.contains("message")) {
    reply.kind = Reply::REFUSED;
    reply.message = start_of(text_in(reply.body, "message"));
    std::ranges::replace(reply.message, '#', ' ');
    reply.message = fitted(reply.message, kMessageWidth);
    if (reply.message.find_first_not_of(' ') == std::string::npos) reply.message = kNoReason;
    reply.code = fitted(name_in(reply.body, "error_type"), kCodeWidth);
  } else {
    reply.kind = arrived(answer) ? Reply::ANSWERED : Reply::LOST;
  }
  return reply;
}

std::string with_code(const std::string& message, const std::string& code) {
  return code.empty() ? message : message + " Código: " + code;
}

std::string text_in(const Json& object, const char* key, const std::string& missing) {
  const auto member = object.find(key);
  if (member == object.end()) return missing;
  if (member->is_string()) return without_controls(member->get_ref<const std::string&>());
  return member->is_number() ? member->dump() : missing;
}

std::string name_in(const Json& object, const char* key) {
  std::string name = start_of(text_in(object, key));
  std::erase(name, '#');  // the line break of drawn texts
  return name;
}

double number_in(const Json& object, const char* key, double missing) {
  const std::string text = text_in(object, key);
  double number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  const bool sound = error == std::errc() && end == text.data() + text.size();
  if (sound && std::isfinite(number)) return number;
  const auto member = object.find(key);
  return member != object.end() && member->is_boolean() ? member->get<bool>() : missing;
}

const Json& object_in(const Json& object, const char* key) {
  static const Json kNothing = Json::object();
  const auto member = object.find(key);
  return member != object.end() && member->is_object() ? *member : kNothing;
}
