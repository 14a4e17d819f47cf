/*
 * Checks how the JSON of a server becomes levels, replies and listings. One test fixes what is
 * shown for ordinary values, the other feeds in wrong types, huge texts and control characters and
 * checks that the results stay within bounds.
 */
#include "frontend/online/online_level.h"

#include <gtest/gtest.h>

#include "tests/stage.h"

namespace {

TEST(OnlineLevels, TellTimesAndHowManyWin) {
  const Stage stage;
  // The percentage sets wins against deaths, not against tries: 1 and 4 give 25. 3 and 2 would
  // give 150 and are shown as 99, while wins without any death give 100.
  const struct {
    const char *wins, *deaths;
    double percent;
  } kCases[] = {{"3", "2", 99},  {"1", "3", 100.0 / 3}, {"0", "5", 0}, {"3", "0", 100},
                {"2", "2", 100}, {"1", "4", 25},        {"0", "0", 0}};
  for (const auto& [wins, deaths, percent] : kCases) {
    const OnlineLevel level = read_online_level({{"victorias", wins}, {"muertes", deaths}});
    EXPECT_DOUBLE_EQ(level.porcentaje(), percent) << wins << ' ' << deaths;
  }
  // Minutes, seconds and milliseconds; there are no hours, so 6,000,000 ms are 100 minutes.
  for (const auto& [time, shown] :
       {std::pair(61234, "01:01:234"), {6'000'000, "100:00:000"}, {7, "00:00:007"}})
    EXPECT_EQ(read_online_level({{"record", {{"record", "yes"}, {"alias", "Ana"}, {"time", time}}}})
                  .record(),
              shown);
  for (const auto& [tags, shown] :
       {std::pair("Tradicional", "Tradicional"), {"---,Puzles", "Puzles"}, {"---", ""}})
    EXPECT_EQ(read_online_level({{"etiquetas", tags}}).tag(), shown);
}

// Every value of a record in every wrong type: nothing stops the reader, and nothing odd is shown.
TEST(OnlineLevels, AreReadWhateverTheServerSays) {
  const Stage stage;
  const Json kOdd[] = {nullptr,
                       true,
                       -1e300,
                       1e300,
                       7,
                       "\x1b[31m#\n",
                       std::string(1 << 20, 'x'),
                       Json::array({1}),
                       Json::object({{"a", 1}})};
  // One key at a time, 13 keys with 9 values each, so every record also lacks the other 12.
  for (const char* key : {"id", "name", "author", "date", "likes", "victorias", "muertes",
                          "apariencia", "featured", "archivo", "etiquetas", "record", "user_data"})
    for (const Json& value : kOdd) {
      const OnlineLevel level = read_online_level({{key, value}});
      EXPECT_LE(level.name.size(), 400u);
      EXPECT_LE(level._id.size(), 400u);
      EXPECT_EQ(level.name.find_first_of("#\n\x1b"), std::string::npos);
      EXPECT_TRUE(level.apariencia >= ORVO && level.apariencia <= KAVRA);
      EXPECT_TRUE(level.porcentaje() >= 0 && level.porcentaje() <= 100);
    }
  // The # has to become a space, and 9,000 letters have to be cut by their width on the screen.
  const Reply refusal = read_reply(
      {.ok = true, .status = 200, .text = R"({"message":"No#)" + std::string(9000, 'x') + "\"}"});
  EXPECT_LE(global.font_ui.width(refusal.message), 400) << "it has to fit a window";
  EXPECT_TRUE(refusal.message.starts_with("No x"));
  EXPECT_FALSE(read_listing({{"result", 5}}).has_value());
  // What is no record is left out, so Torre comes first.
  EXPECT_EQ(read_listing({{"result", {1, nullptr, {{"name", "Torre"}}}}})->result[0].name, "Torre");
}

}  // namespace
