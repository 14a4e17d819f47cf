#include "core/words/online.h"

#include "core/words/global.h"
#include "core/words/rooms.h"
#include "engine/outside/platform.h"

bool was_called(const std::string& name) {
  return !name.empty() && name.find('#') == name.npos &&
         online.old_names.find('#' + name + '#') != std::string::npos;
}

bool is_player(const std::string& alias) {
  return alias == online.my1 || (!alias.empty() && alias == global.name_user) || was_called(alias);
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

const Room& level_list() { return online.is_played() ? rm_niveles_mundiales : rm_biblioteca; }

void report_to_stage(Instance& who, const char* what, const Fields& more) {
  if (online.is_played()) ask_about_stage(who, online.level_id, std::string("stats/") + what, more);
}
