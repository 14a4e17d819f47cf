#include "tests/frontend/reading.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <regex>

#include "core/level/levelmanager.h"
#include "editor/panels/card_item.h"
#include "engine/sound/heard.h"
#include "frontend/menus/endings.h"
#include "frontend/menus/start_card.h"
#include "frontend/menus/title.h"
#include "ui/sheet.h"

namespace {

struct Mark {
  std::string text;  // or the picture's name
  double x, y;
  double end = 0;  // of a text
  int frame = 0;   // of a picture
  double angle = 0;
};

// Pictures in which no frame tells anything.
bool is_cloth(const std::string& name) {
  constexpr std::string_view kCloths[] = {"superado_bg",      "expand_bg",  "letter",  "gb_button",
                                          "nm_buttons_hover", "bt_parent",  "bt_ok",   "box",
                                          "pausa_line",       "sid_inputs", "scrollb", "cover"};
  return std::ranges::any_of(
      kCloths, [&name](std::string_view part) { return name.find(part) != name.npos; });
}
bool is_font(const std::string& name) {
  return name == "spr_font_ui" || name.find("digits") != name.npos ||
         name.find("numbers") != name.npos;
}
std::string letter(const std::string& strip, double frame) {
  constexpr int kFirst = 32, kLetters = 224;
  const int place = static_cast<int>(frame);
  if (strip != "spr_font_ui") return place < 10 ? std::to_string(place) : ".";
  const int code = kFirst + place % kLetters;
  if (code < 128) return {static_cast<char>(code)};
  return {static_cast<char>(0xc0 | code >> 6), static_cast<char>(0x80 | (code & 63))};
}

// The uppermost window with what lies on it, or all that keeps its place on the view.
bool is_read(Instance& thing) {
  if (const auto* pinned = dynamic_cast<Pinned*>(&thing))
    return pinned == uppermost() || (in_reach(pinned->sheet.get()) && !thing.is<Card_item>());
  return thing.is<Title_controller>() || thing.is<Levelmanager>() || thing.is<Peltostart>() ||
         thing.is<Peltostart_m>() || thing.is<Game_over>();
}

std::vector<Mark> marks() {
  std::vector<Mark> all;
  std::string strip;
  double pen = 0;
  Colour ink{};
  Canvas canvas(World::kViewWidth, World::kViewHeight);
  const Box view = world.view();
  canvas.xcorner = view.left;
  canvas.ycorner = view.top;
  canvas.witness = [&](Sprite sprite, double frame, double x, double y, const Look& look) {
    constexpr double kWidestLetter = 16;
    const std::string name = sprite.name();
    x -= canvas.xcorner, y -= canvas.ycorner;
    if (!is_font(name)) {
      strip.clear();
      if (!is_cloth(name))
        all.push_back({name.substr(4) + (look.alpha < 1 ? " grey" : ""), x, y, 0,
                       static_cast<int>(frame), look.angle});
      return;
    }
    const bool goes_on = strip == name && ink == look.colour && all.back().y == y && x >= pen &&
                         x - pen <= kWidestLetter;
    if (!goes_on) all.push_back({"", x, y, x});
    all.back().text += letter(name, frame);
    strip = name, ink = look.colour, all.back().end = pen = x;
  };
  for (Instance* thing : world.all(kind<Instance>))
    if (thing->visible && is_read(*thing)) thing->draw(canvas);
  return all;
}

void expect_legible(const std::vector<Mark>& all) {
  constexpr double kHigh = 8;
  for (const Mark& one : all) {
    if (one.end == 0) continue;
    EXPECT_TRUE(one.x >= 0 && one.end < World::kViewWidth) << one.text << " is cut off";
    const auto over = std::ranges::find_if(all, [&one](const Mark& other) {
      return &one < &other && std::abs(one.y - other.y) < kHigh && one.x <= other.end &&
             other.x <= one.end;
    });
    EXPECT_TRUE(over == all.end()) << one.text << " lies over " << over->text;
  }
}

// What goes away within a moment says nothing.
bool tells(Mark& one, const std::vector<Mark>& later) {
  auto is_there = [&one, &later](bool alike) {
    return std::ranges::any_of(later, [&](const Mark& other) {
      return one.text == other.text && one.x == other.x && one.y == other.y &&
             (!alike || (one.frame == other.frame && one.angle == other.angle));
    });
  };
  if (one.end > 0) return is_there(true);
  if (!is_there(false)) return false;
  if (!is_there(true))
    one.text += " moves";
  else if (one.frame > 0)
    one.text += ' ' + std::to_string(one.frame);
  one.text = '<' + one.text + '>';
  return true;
}

}  // namespace

std::string read_screen(Stage& stage) {
  constexpr double kLine = 6;
  constexpr int kMoves = 7, kTune = 300;  // frames
  const std::vector<Mark> before = marks();
  stage.run(kMoves);
  const std::vector<Mark> later = marks();
  std::vector<Mark> all;
  for (Mark one : before)
    if (tells(one, later)) all.push_back(one);
  expect_legible(all);
  std::ranges::stable_sort(all, {}, &Mark::y);
  std::string text;
  for (auto line = all.begin(); line != all.end();) {
    const auto end = std::find_if(line, all.end(),
                                  [top = line->y](const Mark& one) { return one.y > top + kLine; });
    std::stable_sort(line, end, [](const Mark& a, const Mark& b) { return a.x < b.x; });
    text += '\n' + line->text;
    while (++line != end) text += "  " + line->text;
  }
  for (const Heard& one : heard_now())
    if (one.sound.frames() > kTune) text += "\n~ " + std::string(one.sound.name());
  static const std::regex kDate("[0-9]{2}[./][0-9]{2}[./]20[0-9]{2}"),
      kTime("[0-9]{2}[.][0-9]{2}(?!%)");
  return std::regex_replace(std::regex_replace(text, kDate, "DATE"), kTime, "TIME");
}
