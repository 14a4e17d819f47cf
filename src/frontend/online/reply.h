#pragma once
#include <string>

#include "engine/world/instance.h"
#include "levelfiles/level_file.h"

// What the level-sharing server answers, made safe to show and to keep: it may say anything.
struct Reply {
  enum Kind {
    LOST,        // nothing came, or only part of it, or an error
    UNREADABLE,  // counts as if nothing had come so far: the asker's patience ends it
    REFUSED,
    ANSWERED
  } kind = LOST;
  Json body = Json::object();
  std::string message, code;  // why it refused, for the player
};
Reply read_reply(const Answer& answer);
bool arrived(const Answer& answer);                      // whole, and no error
std::optional<Json> read_body(const std::string& text);  // none: no object, or far too much

// What went wrong, as the player reads it.
std::string with_code(const std::string& message, const std::string& code);

// A member of an object, whatever that really is. Numbers may come as texts and texts as numbers.
std::string text_in(const Json& object, const char* key, const std::string& missing = "");
// One that is shown: of a length that has room, on one line.
std::string name_in(const Json& object, const char* key);
double number_in(const Json& object, const char* key, double missing = 0);
const Json& object_in(const Json& object, const char* key);  // an empty one where it is missing
