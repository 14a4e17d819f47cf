#include "core/words/online.h"

#include "engine/outside/platform.h"

void report_to_stage(Instance& who, const char* what) {
  if (online.nm_play.empty()) return;
  http_post(who, online.api_url + "stage/" + url_encoded(online.level_id) + "/stats/" + what,
            form({{"token", online.token}, {"discord_id", online.my2}, {"auth_code", online.my5}}));
}
