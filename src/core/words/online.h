#pragma once
#include <string>
#include <utility>
#include <vector>

class Instance;
struct Room;

// Playing, verifying and publishing levels of the level-sharing server. Leaving for a menu starts
// it anew.
struct OnlineSession {
  int verpub = 0;  // 0 normal play, 1 verifying run, 2 its second half from the checkpoint
  std::string tag1_pub, tag2_pub;
  std::string author;
};

struct Online : OnlineSession {
  // The online level being played.
  std::string nm_play;  // its signed text; "" none
  bool is_played() const { return !nm_play.empty(); }
  std::string level_id, level_name;
  int level_like = 3;   // 0 liked, 1 disliked, 3 neither
  double nrecord = 0;   // best time in milliseconds; 0 none
  double ms_check = 0;  // time played up to the checkpoint

  // The browser.
  std::string map_consult;  // the last listing, as it came; "" none
  int pages_nm = 1, tabvalue = 2;
  // What the player did with a level since that listing came; its card shows this.
  std::string id_CR;
  int liked_CR = 0;
  bool complete_CR = false;

  // Who plays. Texts are empty and flags -1 while nobody is logged in.
  std::string my1;                             // alias
  std::string old_names;                       // that a guest had before, each between two '#'
  std::string my2;                             // user id
  std::string my5;                             // code of this log-in
  int my3 = -1, my4 = -1, my6 = -1, my7 = -1;  // admin, booster, role, moderator
  bool logged_in() const {
    return !my1.empty() && !my2.empty() && !my5.empty() && my3 != -1 && my4 != -1 && my6 != -1;
  }

  // The server, from its own settings file.
  std::string token, api_url, drez;
  std::string test_host;  // looked up to see whether there is a network
  // Web pages that the log-in screen leads to; "" none.
  std::string social_news, social_pictures, social_films, social_talk;
};
extern Online online;

const Room& level_list();  // in which the level being played was chosen

// The player, also under the name that he chose before he had an account, and as a guest under all
// that he had before.
bool is_player(const std::string& alias);
bool was_called(const std::string& name);  // as a guest, before
// Who made the levels that come with the game. Everybody may change those, and saves what he has
// made of them as a level of his own: theirs stay.
inline constexpr const char* kGameAuthor = "Trovuelo";
bool may_change(const std::string& author);

// The fields of a request, by name.
using Fields = std::vector<std::pair<std::string, std::string>>;
// Asks the server in the player's name. Returns the request, as http_post() does.
int ask_server(Instance& who, const std::string& path, const Fields& more = {});
// About one level: "stats/likes". Without a level nothing is sent, and no answer comes.
int ask_about_stage(Instance& who, const std::string& code, const std::string& what,
                    const Fields& more = {});
// Counts something for the online level that is played: "muertes", "intentos". Nobody waits for the
// server's answer.
void report_to_stage(Instance& who, const char* what, const Fields& more = {});
