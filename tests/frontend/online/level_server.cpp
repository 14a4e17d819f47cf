/*
 * Plays a level-sharing server from memory, with three accounts and 300 made-up levels. A request
 * enters as a whole HTTP message through respond() or directly through answer(), which gives level
 * texts to a fetch and passes a form with the right token to reply(). That picks the handler by
 * path, and record() puts a level into the JSON a client reads. The handlers share levels and
 * accounts, and mood spoils the answers at different depths. A client logs in first, then sends
 * the id and code he got with each deed that needs an account.
 */
#include "tests/frontend/online/level_server.h"

#include <algorithm>
#include <ctime>
#include <functional>

#include "engine/outside/codes.h"
#include "levels/own_levels.h"
#include "tests/web_server.h"

namespace {

constexpr std::size_t kPerPage = 8;
constexpr int kLevels = 300;
constexpr long kDay = 24 * 3600;

constexpr const char* kPlaces[] = {"Colina", "Cueva",  "Torre",   "Laguna", "Fábrica",
                                   "Selva",  "Ermita", "Muralla", "Isla",   "Mina"};
constexpr const char* kSorts[] = {"de la luna",
                                  "sin fondo",
                                  "al revés",
                                  "de hielo",
                                  "del abuelo",
                                  "imposible",
                                  "y la llave perdida que nadie quiso buscar"};
constexpr const char* kAuthors[] = {"Ana", "Beto", "Carmen la Grande", "Dani", "Eli"};
constexpr const char* kTagPairs[] = {"Tradicional,---", "---,Puzles", "Contrarreloj,Habilidad",
                                     "Tematico", "Música,Artístico"};

// The code travels inside the JSON. What reply() refuses goes out with HTTP status 200, so a
// client has to look into the text; only a wrong token gets a status of 403.
Json refusal(const char* message, const char* code) {
  return {{"message", message}, {"error_type", code}};
}
const Json kDone = {{"success", "Listo"}};

std::string decoded(std::string_view text) {
  std::string plain;
  for (std::size_t i = 0; i < text.size(); ++i) {
    if (text[i] == '%' && i + 2 < text.size()) {
      plain += static_cast<char>(std::stoi(std::string(text.substr(i + 1, 2)), nullptr, 16));
      // Together with the ++i of the loop this passes the whole escape, so %2541 becomes %41 and
      // is not decoded twice.
      i += 2;
    } else {
      plain += text[i] == '+' ? ' ' : text[i];
    }
  }
  return plain;
}

// Splits before it decodes, so an escaped & or = stays part of its value. From a=1&b come a with 1
// and b with an empty text; of a repeated name the last value stays.
std::map<std::string, std::string> read_form(std::string_view body) {
  std::map<std::string, std::string> form;
  while (!body.empty()) {
    const std::string_view field = body.substr(0, body.find('&'));
    const std::size_t sign = std::min(field.find('='), field.size());
    form[decoded(field.substr(0, sign))] = decoded(field.substr(std::min(sign + 1, field.size())));
    body.remove_prefix(std::min(field.size() + 1, body.size()));
  }
  return form;
}

std::string value(const std::map<std::string, std::string>& form, const char* name) {
  const auto field = form.find(name);
  return field == form.end() ? "" : field->second;
}

// Four groups of four letters or digits, the same for the same number.
std::string code_of(int number) {
  std::string code = sha1(std::to_string(number)).substr(0, 16);
  std::ranges::transform(code, code.begin(), [](char c) { return std::toupper(c); });
  // Each dash moves the rest along, so the later places count the dashes before them: 8 + 1 and 12
  // + 2.
  for (std::size_t at : {4, 9, 14}) code.insert(at, "-");
  return code;
}

std::string date(int days_old) {
  const std::time_t then = std::time(nullptr) - days_old * kDay;
  char text[16];
  return {text, std::strftime(text, sizeof text, "%d/%m/%Y", std::localtime(&then))};
}

// From 0 to 3 as fewer tries are won: 5 of 10 gives 1, and 1 of 10 gives 3, because a share
// exactly on a limit falls to the harder side. A level nobody has tried counts as won and gives 0.
int difficulty(const LevelServer::Level& level) {
  const double won = level.tries == 0 ? 1 : static_cast<double>(level.wins) / level.tries;
  return won > 0.6 ? 0 : won > 0.3 ? 1 : won > 0.1 ? 2 : 3;
}

}  // namespace

// All but the text and the date follows from i, so ids and counts are the same each time. At i =
// 10 there are 370 tries, 336 wins, 34 deaths and a record of 99,190 ms.
LevelServer::LevelServer(const std::vector<std::string>& texts, std::string address)
    : accounts{{"1001", "Ana", "ana", "a-code"},
               {"1002", "Beto", "beto", "b-code"},
               {"1003", "Jefa", "jefa", "j-code", true}},
      base(std::move(address)) {
  for (int i = 0; i < kLevels; ++i) {
    // Six levels share a day and the days grow with i, which keeps the newest first. upload() goes
    // on counting with made_, from 301.
    Level level{.id = code_of(++made_),
                .name = std::string(kPlaces[i % 10]) + ' ' + kSorts[i % 7],
                .author = kAuthors[i % 5],
                .tags = kTagPairs[i % 5],
                .text = texts.empty() ? "" : texts[static_cast<std::size_t>(i) % texts.size()],
                .style = i % 4,
                .theme = i % 12,
                .days_old = i / 6,
                .tries = i * 37 % 900,
                .promising = i % 9 == 0};
    level.wins = level.tries * (i % 11) / 11;
    level.deaths = level.tries - level.wins;
    // A record of 0 means that there is none; record() and about_level() rely on it.
    if (level.wins > 0) {
      level.record = 20'000 + i * 7919 % 90'000;
      level.record_alias = kAuthors[(i + 2) % 5];
    }
    for (int fan = 0; fan < i * 13 % 40; ++fan) level.liked.insert("fan " + std::to_string(fan));
    levels.push_back(std::move(level));
  }
}

// The pointer leads into levels and holds only until a level is inserted or erased. Null for an
// unknown id.
LevelServer::Level* LevelServer::find(const std::string& id) {
  const auto level = std::ranges::find(levels, id, &Level::id);
  return level == levels.end() ? nullptr : &*level;
}

// Both values must belong to the same account; log_in() hands them out. Null means that the sender
// is not logged in.
const LevelServer::Account* LevelServer::account(const Form& form) const {
  for (const Account& one : accounts)
    if (one.id == value(form, "discord_id") && one.code == value(form, "auth_code")) return &one;
  return nullptr;
}

// The order decides what a mood reaches: BROKEN and ENDLESS spoil fetched texts too, FLOODING only
// forms with the right token, REFUSING what reply() answers, LYING only records.
LevelServer::Answer LevelServer::answer(const std::string& url, const std::string* body) {
  if (!url.starts_with(base)) return {404, ""};
  const std::string path = decoded(url.substr(base.size()));
  if (mood == BROKEN) return {500, "<h1>Internal Server Error</h1>"};
  if (mood == ENDLESS) return {200, std::string(std::size_t{64} << 20, ' ')};
  if (body == nullptr) {
    const Level* level = path.starts_with("files/") ? find(path.substr(6)) : nullptr;
    return level != nullptr ? Answer{200, level->text} : Answer{404, "Error"};
  }
  const Form form = read_form(*body);
  if (value(form, "token") != token) return {403, refusal("Acceso denegado", "403").dump()};
  if (mood == FLOODING) {
    std::string records;
    // The {} after the loop ends the list without a comma, which keeps it valid JSON, with
    // 1,000,001 records.
    for (int i = 0; i < 1'000'000; ++i) records += "{},";
    return {200, R"({"pages":1,"result":[)" + records + "{}]}"};
  }
  return {200, reply(path, form).dump()};
}

// "POST /user/login HTTP/1.1" and its form.
std::string LevelServer::respond(const std::string& request) {
  // For "POST /user/login HTTP/1.1" from is 6 and end is 16, leaving user/login. The slash is
  // skipped because base brings its own.
  const std::size_t from = request.find('/') + 1, end = request.find(' ', from);
  const std::size_t head = request.find("\r\n\r\n");
  if (head == std::string::npos || end > head) return web_response("400 Bad Request", "");
  const std::string form = request.substr(head + 4);
  const Answer back = answer(base + request.substr(from, end - from),
                             request.starts_with("POST") ? &form : nullptr);
  return web_response(std::to_string(back.status) + " -", back.text);
}

Json LevelServer::reply(const std::string& path, const Form& form) {
  if (mood == REFUSING)
    return refusal("El servidor está en obras y no sabe cuándo termina, vuelve a intentarlo luego",
                   "503");
  if (path == "user/login") return log_in(form);
  if (path == "stages/detailed_search") return search(form);
  if (path == "stage/upload") {
    const Account* who = account(form);
    return who != nullptr ? upload(form, *who) : refusal("Inicia sesión otra vez", "401");
  }
  return path.starts_with("stage/") ? about_level(path.substr(6), form)
                                    : refusal("No existe", "404");
}

Json LevelServer::log_in(const Form& form) const {
  for (const Account& one : accounts)
    if (one.alias == value(form, "alias") && one.password == value(form, "password"))
      return {{"id", one.id},          {"alias", one.alias}, {"admin", one.admin},  {"booster", 0},
              {"auth_code", one.code}, {"dulm", 0},          {"mod", one.moderator}};
  return refusal("Usuario o contraseña incorrectos", "001");
}

Json LevelServer::record(const Level& level, const std::string& user) const {
  // 0 for liked, 1 for disliked, 3 for neither.
  const int liked = level.liked.contains(user) ? 0 : level.disliked.contains(user) ? 1 : 3;
  Json json = {{"id", level.id},
               {"name", level.name},
               {"author", level.author},
               {"date", date(level.days_old)},
               {"likes", level.liked.size()},
               {"dislikes", level.disliked.size()},
               {"intentos", level.tries},
               {"downloads", 0},
               {"victorias", std::to_string(level.wins)},
               {"muertes", std::to_string(level.deaths)},
               {"apariencia", std::to_string(level.style)},
               {"featured", level.promising ? "1" : "0"},
               {"archivo", base + "files/" + level.id},
               {"etiquetas", level.tags},
               {"record",
                {{"record", level.record > 0 ? "yes" : "no"},
                 {"alias", level.record_alias},
                 {"time", level.record}}},
               {"user_data",
                {{"completed", level.cleared.contains(user) ? "yes" : "no"}, {"liked", liked}}}};
  if (mood != LYING) return json;
  // Each record lies in another of its values.
  auto lie =
      std::next(json.begin(), static_cast<long>(level.tries) % static_cast<long>(json.size()));
  // A record has 16 values, so a level with 37 tries lies in the one at 37 % 16 = 5, counted from
  // 0. The name grows to 1 MiB; any other value becomes an array, which no true one is.
  if (lie.key() == "name")
    *lie = std::string(1 << 20, 'x');
  else
    *lie = Json::array({nullptr, "\x1b[31m#\n"});
  return json;
}

Json LevelServer::search(const Form& form) const {
  const auto has = [&form](const char* name) { return form.contains(name); };
  const auto number = [&form](const char* name) { return std::atoi(value(form, name).c_str()); };
  const std::string user = value(form, "discord_id");
  std::vector<const Level*> found;
  for (const Level& level : levels) {
    const bool cleared = level.cleared.contains(user);
    // Each line says when a level drops out, and only if its field was sent. last=1 keeps the
    // levels of day 0; historial=0 keeps those the user has cleared, another number those he has
    // not.
    if ((has("featured") && level.promising != (value(form, "featured") == "promising")) ||
        (has("last") && level.days_old >= number("last")) ||
        (has("liked") && !level.liked.contains(value(form, "liked"))) ||
        (has("disliked") && !level.disliked.contains(value(form, "disliked"))) ||
        (has("title") && level.name.find(value(form, "title")) == std::string::npos) ||
        (has("author") && level.author != value(form, "author")) ||
        (has("aparience") && level.style != number("aparience")) ||
        (has("entorno") && level.theme != number("entorno")) ||
        (has("dificultad") && difficulty(level) != number("dificultad")) ||
        (has("historial") && cleared != (number("historial") == 0)))
      continue;
    found.push_back(&level);
  }
  if (value(form, "sort") == "antiguos") std::ranges::reverse(found);
  // Stable, so levels with equally many likes stay newest first.
  if (value(form, "sort") == "popular")
    std::ranges::stable_sort(found, std::greater(), [](auto* one) { return one->liked.size(); });

  // Pages count from 1; a missing or smaller number means the first.
  const std::size_t page = static_cast<std::size_t>(std::max(1, number("page"))) - 1;
  Json result = Json::array();
  for (std::size_t i = page * kPerPage; i < std::min(found.size(), (page + 1) * kPerPage); ++i)
    result.push_back(record(*found[i], user));
  // Rounded up: 300 levels make 307 / 8 = 38 pages, the last with 4 levels. Nothing found makes 0
  // pages.
  return {{"num_rows", found.size()},
          {"rows_perpage", kPerPage},
          {"pages", (found.size() + kPerPage - 1) / kPerPage},
          {"result", result}};
}

// The author comes from the account, not from the form. Inserting at the front keeps the newest
// first but moves the other levels, so pointers from find() end here.
Json LevelServer::upload(const Form& form, const Account& who) {
  if (!is_signed(value(form, "trv"))) return refusal("El nivel está dañado", "422");
  levels.insert(levels.begin(), {.id = code_of(++made_),
                                 .name = value(form, "name"),
                                 .author = who.alias,
                                 .tags = value(form, "tags"),
                                 .text = value(form, "trv"),
                                 .style = std::atoi(value(form, "aparience").c_str()),
                                 .theme = std::atoi(value(form, "entorno").c_str())});
  return {{"success", "¡Nivel publicado!"}, {"id", levels.front().id}};
}

Json LevelServer::about_level(const std::string& path, const Form& form) {
  // CODE/stats/likes splits at the first slash into CODE and stats/likes. Without a slash the deed
  // is empty, and the level itself is the answer, even without an account.
  const std::string id = path.substr(0, path.find('/')),
                    deed = path.substr(std::min(id.size() + 1, path.size()));
  Level* level = find(id);
  if (level == nullptr) return refusal("El nivel no existe", "404");
  const Account* who = account(form);
  if (deed.empty()) return {{"result", record(*level, value(form, "discord_id"))}};
  if (who == nullptr) return refusal("Inicia sesión otra vez", "401");

  const bool keeper = who->admin || who->moderator;
  if (deed == "stats/intentos") return ++level->tries, kDone;
  if (deed == "stats/muertes") return ++level->deaths, kDone;
  if (deed == "stats/victorias") {
    const long time = std::atol(value(form, "tiempo").c_str());
    ++level->wins;
    level->cleared.insert(who->id);
    // The first winner replaces the 0 that stands for no record; later an equal time is not
    // enough.
    if (level->record == 0 || time < level->record) {
      level->record = time;
      level->record_alias = who->alias;
    }
    return kDone;
  }
  if (deed == "stats/likes" || deed == "stats/dislikes") {
    if (level->author == who->alias) return refusal("El nivel es tuyo", "403");
    // Leaving both sets first keeps a player in at most one: a like replaces his dislike, and a
    // second like counts once.
    level->liked.erase(who->id);
    level->disliked.erase(who->id);
    (deed == "stats/likes" ? level->liked : level->disliked).insert(who->id);
    return kDone;
  }
  if (deed == "delio") {
    if (!keeper && level->author != who->alias) return refusal("El nivel no es tuyo", "403");
    // Turns the pointer into a place in the vector; afterwards it no longer points to this level.
    levels.erase(levels.begin() + (level - levels.data()));
    return Json::object();
  }
  if (deed == "switch/promising") {
    if (!keeper) return refusal("No tienes permiso", "403");
    level->promising = !level->promising;
    return {{"type", level->promising ? "promising" : "notpromising"}};
  }
  return refusal("No existe", "404");
}

std::vector<std::string> texts_of_own_levels() {
  give_own_levels();
  std::vector<std::string> texts;
  for (const OwnLevel* level : own_levels())
    texts.push_back(verify_pub(level_path(file_of(*level))).value());
  return texts;
}
