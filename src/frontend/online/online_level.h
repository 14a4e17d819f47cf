#pragma once
#include <array>
#include <optional>
#include <string>
#include <vector>

#include "core/words/global.h"
#include "frontend/online/reply.h"

// What the server tells of one of its levels.
struct OnlineLevel {
  std::string _id;  // its code
  std::string name, author, date;
  std::string archivo;  // the address of its text
  std::string likes, dislikes, intentos;
  double victorias = 0, muertes = 0;
  Style apariencia = PELK;
  bool featured = false;  // promising
  double nrecord = 0;     // best time in milliseconds; 0 none
  std::string record_name;
  bool completed = false;  // by the player
  int liked = 3;           // by him: 0 liked, 1 disliked, 3 neither
  std::array<std::string, 2> etiquetas;

  const std::string& tag() const;  // the one that is shown
  std::string record() const;      // the best time
  double porcentaje() const;       // how many win, of a hundred
};
OnlineLevel read_online_level(const Json& record);

struct Listing {
  int pages = 0;
  std::vector<OnlineLevel> result;
};
std::optional<Listing> read_listing(const Json& body);  // none: there is no list in it
