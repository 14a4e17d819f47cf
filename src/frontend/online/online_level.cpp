#include "frontend/online/online_level.h"

#include <algorithm>

#include "core/words/helpers.h"
#include "core/words/tags.h"
#include "core/words/texts.h"

namespace {

constexpr double kMost = 1e9;  // wins, deaths and milliseconds; more makes no sense
constexpr double kMostPages = 99'999;
constexpr std::size_t kMostListed = 100;  // levels on a page
constexpr int kDisliked = 1;

double held(double value, double most) { return std::clamp(value, 0.0, most); }

}  // namespace

OnlineLevel read_online_level(const Json& record) {
  OnlineLevel level;
  level._id = name_in(record, "id");
  level.name = name_in(record, "name");
  level.author = name_in(record, "author");
  level.date = name_in(record, "date");
  level.archivo = text_in(record, "archivo");
  level.likes = name_in(record, "likes");
  level.dislikes = name_in(record, "dislikes");
  level.intentos = name_in(record, "intentos");
  level.victorias = held(number_in(record, "victorias"), kMost);
  level.muertes = held(number_in(record, "muertes"), kMost);
  level.apariencia = static_cast<Style>(held(number_in(record, "apariencia", PELK), KAVRA));
  level.featured = number_in(record, "featured") == 1;

  const Json& best = object_in(record, "record");
  if (text_in(best, "record") == "yes") {
    level.record_name = name_in(best, "alias");
    level.nrecord = held(number_in(best, "time"), kMost);
  }
  const Json& user = object_in(record, "user_data");
  level.completed = text_in(user, "completed", "no") != "no";
  const double liked = number_in(user, "liked", level.liked);
  if (liked == 0 || liked == kDisliked) level.liked = static_cast<int>(liked);

  const std::vector<std::string> tags = string_split(',', name_in(record, "etiquetas"));
  std::copy_n(tags.begin(), std::min(tags.size(), level.etiquetas.size()), level.etiquetas.begin());
  return level;
}

const std::string& OnlineLevel::tag() const { return etiquetas[etiquetas[0] == tag_text(-1)]; }

std::string OnlineLevel::record() const { return time_text(static_cast<long>(nrecord)); }

double OnlineLevel::porcentaje() const {
  if (victorias <= 0) return 0;
  if (muertes <= 0) return 100;
  const double part = victorias / muertes * 100;
  return part > 100 ? 99 : part;
}

std::optional<Listing> read_listing(const Json& body) {
  const auto result = body.find("result");
  if (result == body.end() || !result->is_array()) return {};
  Listing listing;
  listing.pages = static_cast<int>(held(number_in(body, "pages"), kMostPages));
  for (const Json& record : *result)
    if (record.is_object() && listing.result.size() < kMostListed)
      listing.result.push_back(read_online_level(record));
  return listing;
}
