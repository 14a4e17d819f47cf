/*
 * Gives each web request and text question a number, remembers who asked, and passes the work on
 * through the replaceable functions in `outside`. The answer comes back to deliver(), which finds
 * the asker by the number, tells the world and forgets the request. run_frame() ties this to the
 * game's beat: web answers first, then input, the dialog, the world and the sounds.
 */
#include "engine/outside/platform.h"

#include <SDL.h>

#include <map>

#include "engine/outside/input.h"
#include "engine/outside/net.h"
#include "engine/outside/text_dialog.h"
#include "engine/sound/sound.h"

namespace {

int last_request = 0;
std::map<int, Ref<Instance>> askers;
std::string own_clipboard;  // while there is no window

int new_request(Instance& asker) {
  // Counted up before use, so the first number is 1 and 0 stays free.
  askers[++last_request] = asker;
  return last_request;
}

bool is_web_address(std::string_view url) {
  return url.starts_with("http://") || url.starts_with("https://");
}

int send(Instance& asker, const std::string& url, const std::string* body) {
  int request = new_request(asker);
  // Any other address fails at once: deliver() runs inside this call, before the caller has the
  // request's number.
  if (is_web_address(url))
    outside.http(request, url, body);
  else
    deliver(request, false, 0, "");
  return request;
}

bool has_window() { return SDL_WasInit(SDL_INIT_VIDEO) != 0; }

std::string system_clipboard() {
  if (!has_window()) return own_clipboard;
  // SDL hands over a string of its own making, which must go back through SDL_free() once copied.
  char* text = SDL_GetClipboardText();
  std::string copy = text;
  SDL_free(text);
  return copy;
}

void set_system_clipboard(const std::string& text) {
  if (has_window())
    SDL_SetClipboardText(text.c_str());
  else
    own_clipboard = text;
}

}  // namespace

// The entries must keep the order in which the struct declares its members.
Outside outside{
    .http = start_web_request,
    .dialog = [](int request, const std::string& question,
                 const std::string& proposal) { text_dialog.ask(request, question, proposal); },
    .host_found = look_up_host,
    .clipboard = system_clipboard,
    .set_clipboard = set_system_clipboard,
    .open_web_page = [](const std::string& url) { SDL_OpenURL(url.c_str()); },
    .close_window = close_system_window,
    .raise_window = raise_system_window,
    .is_window_seen = is_system_window_seen,
};

int http_get(Instance& asker, const std::string& url) { return send(asker, url, nullptr); }
int http_post(Instance& asker, const std::string& url, const std::string& body) {
  return send(asker, url, &body);
}

std::string url_encoded(std::string_view text) {
  constexpr const char* kDigits = "0123456789ABCDEF";
  auto plain = [](char letter) {
    return (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z') ||
           (letter >= '0' && letter <= '9') || letter == '-' || letter == '.' || letter == '_' ||
           letter == '~';
  };
  std::string encoded;
  encoded.reserve(text.size() + text.size() / 8);  // whole levels pass here
  for (char letter : text) {
    // A char may be negative; as an unsigned byte its halves are indexes from 0 to 15. Byte 0xC3
    // gives 12 and 3, so "%C3".
    const auto byte = static_cast<unsigned char>(letter);
    if (plain(letter))
      encoded += letter;
    else
      encoded.append({'%', kDigits[byte >> 4], kDigits[byte & 15]});
  }
  return encoded;
}

std::string form(std::initializer_list<std::pair<std::string_view, std::string_view>> fields) {
  std::string body;
  for (auto [name, value] : fields) {
    // Each pair adds at least its '=', so the body is empty only before the first. The pairs a, "1
    // 2" and b, "x&y" become a=1%202&b=x%26y.
    if (!body.empty()) body += '&';
    body += url_encoded(name) + '=' + url_encoded(value);
  }
  return body;
}

bool host_found(const std::string& host) { return outside.host_found(host); }

int ask_text(Instance& asker, const std::string& question, const std::string& proposal) {
  int request = new_request(asker);
  outside.dialog(request, question, proposal);
  return request;
}

std::string clipboard() { return outside.clipboard(); }
void set_clipboard(const std::string& text) { outside.set_clipboard(text); }

void open_web_page(const std::string& url) {
  // Other kinds of address are dropped, as the system might start some other program for them.
  if (is_web_address(url)) outside.open_web_page(url);
}

void close_window() { outside.close_window(); }
void raise_window() { outside.raise_window(); }
bool is_window_seen() { return outside.is_window_seen(); }

void deliver(int request, bool ok, int status, std::string text) {
  auto asker = askers.find(request);
  // Unknown or already answered numbers are ignored.
  if (asker == askers.end()) return;
  world.answer(asker->second, {request, ok, status, std::move(text)});
  // Erased after the call; requests that the asker starts meanwhile add entries without disturbing
  // this iterator.
  askers.erase(asker);
}

void run_frame() {
  for (WebAnswer& answer : take_web_answers())
    deliver(answer.request, answer.ok, answer.status, std::move(answer.text));
  // The dialog reads this frame's keys, so it follows begin_frame(); it lets go of them before the
  // world runs.
  input.begin_frame(world.view());
  text_dialog.frame();
  world.frame();
  sound_frame();
  input.end_frame();
}
