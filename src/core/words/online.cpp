#include "core/words/online.h"

#include <array>
#include <tuple>

#include "core/program/persistent.h"
#include "core/words/global.h"
#include "engine/outside/platform.h"

namespace {

bool was_called(const std::string& name) {
  return !name.empty() && name.find('#') == name.npos &&
         online.old_names.find('#' + name + '#') != std::string::npos;
}

}  // namespace

bool is_player(const std::string& alias) {
  return alias == online.my1 || (!alias.empty() && alias == global.name_user) || was_called(alias);
}

bool take_name(const std::string& name) {
  const std::array before = {online.my1, global.name_user, online.old_names};
  for (const std::string& old : {online.my1, global.name_user}) {
    if (old.empty() || old == name || was_called(old)) continue;
    if (online.old_names.empty()) online.old_names = "#";
    online.old_names += old + '#';
  }
  online.my1 = global.name_user = name;
  if (first<Persistent>()->save_settings() || before[0].empty()) return true;
  std::tie(online.my1, global.name_user, online.old_names) =
      std::tie(before[0], before[1], before[2]);
  return false;
}

bool may_change(const std::string& author) { return is_player(author) || author == kGameAuthor; }

int ask_server(Instance& who, const std::string& path, const Fields& more) {
  std::string body =
      form({{"token", online.token}, {"discord_id", online.my2}, {"auth_code", online.my5}});
  for (const auto& [name, value] : more) body += '&' + form({{name, value}});
  return http_post(who, online.api_url + path, body);
}

int ask_about_stage(Instance& who, const std::string& code, const std::string& what,
                    const Fields& more) {
  return code.empty() ? 0 : ask_server(who, "stage/" + url_encoded(code) + '/' + what, more);
}

void report_to_stage(Instance& who, const char* what, const Fields& more) {
  if (!online.nm_play.empty())
    ask_about_stage(who, online.level_id, std::string("stats/") + what, more);
}
