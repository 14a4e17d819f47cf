#include "levelfiles/level_file.h"

#include <regex>
#include <sstream>

#include "core/program/persistent.h"
#include "core/program/settings.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "editor/desk.h"
#include "editor/panels/load_window.h"
#include "editor/panels/save_window.h"
#include "editor/panels/theme_panel.h"
#include "editor/placeholders/resizable.h"
#include "editor/toast.h"
#include "engine/outside/codes.h"
#include "engine/outside/files.h"
#include "level/land/groundparent.h"
#include "levelfiles/reader.h"
#include "levelfiles/unsaved.h"
#include "tests/levelfiles/levels.h"

namespace {

std::string without_date(const std::string& json) {
  return std::regex_replace(json, std::regex(R"_("(date|time)":"[^"]*")_"), "");
}

std::vector<Parent_save*> all_placed() {
  std::vector<Parent_save*> all;
  world.wake_family(kind<Parent_save>);
  for (Instance* thing : world.all(kind<Parent_save>))
    all.push_back(static_cast<Parent_save*>(thing));
  std::ranges::sort(all, {}, [](const Parent_save* thing) {
    return std::tuple(thing->x.get(), thing->y.get(), thing->kind());
  });
  return all;
}

// All that is placed, as the desk shows it.
Canvas drawn() {
  Canvas canvas(static_cast<int>(world.room_width), kLevelHeight);
  canvas.clear(kWhite);
  for (Parent_save* thing : all_placed()) thing->draw(canvas);
  return canvas;
}

std::vector<std::string> described() {
  std::vector<std::string> all;
  for (const Parent_save* saved : all_placed()) {
    std::ostringstream text;
    text << kind_name(saved->kind()) << " at " << saved->x << ", " << saved->y;
    if (saved->is<Parent_resource>()) {
      const auto& thing = static_cast<const Parent_resource&>(*saved);
      text << ", holds " << thing.sprout << thing.progresivo << ", wears " << thing.wings
           << thing.paracaidas << thing.key << ", turned " << thing.rotacion << ", "
           << thing.direct_t << ", " << thing.inup << ", mirrored " << thing.s_scalex
           << thing.s_scaley << ", swims " << thing.modo_water;
    }
    all.push_back(text.str());
  }
  return all;
}

// Once as it is laid, and once with all that its window can add and another direction.
void place_one_of_all(bool changed) {
  constexpr double kApart = 96, kFirst = 160, kTop = 96;
  double x = kFirst, y = kTop;
  std::vector<KindId> kinds = placeable_kinds();
  for (KindId decoration :
       {kind<Decoracion_1>, kind<Decoracion_2>, kind<Decoracion_3>, kind<Decoracion_4>})
    kinds.push_back(decoration);
  for (KindId one : kinds) {
    if (is_full(one)) continue;
    Instance* placed = world.make(one, x, y);
    ASSERT_NE(placed, nullptr) << kind_name(one);
    if (std::string_view(static_cast<Parent_save*>(placed)->list()).empty()) {
      remove(*placed);  // another thing brings it
      continue;
    }
    if (changed && placed->is<Parent_resource>()) {
      auto& thing = static_cast<Parent_resource&>(*placed);
      const int extras = placeable(one)->buttons;
      thing.wings = extras & WITH_WINGS;
      thing.paracaidas = extras & WITH_PARACHUTE;
      thing.progresivo = extras & WITH_MUSHROOM;
      thing.key = placeable(one)->takes_key;
      if (thing.direct_t > 0) ++thing.direct_t;
      if (std::string_view(thing.list()) == "NIVEL") {  // the others store what they need
        thing.s_scaley = -1;
        thing.rotacion = 90;
        thing.modo_water = true;
      }
      if (thing.is<Qblock_res>() || thing.is<Block_res>()) thing.sprout = FIRE;
    }
    x += kApart;
    if (x < first<Ground3>()->x) continue;
    x = kFirst;
    y += kApart;
  }
}

TEST_F(Levels, KeepEverythingThatCanBePlacedInEveryStyle) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (bool changed : {false, true}) {
      SCOPED_TRACE(style);
      global.apariencia = style;
      global.last_level.clear();
      enter(rm_editor);
      world.room_width = 9216;
      first<Ground3>()->set_place(9216 - 160, 368);
      place_one_of_all(changed);
      global.instance_deactivate = false;  // all of them come to rest
      run(30);
      const std::string json = level_json(3, -1);
      const std::vector<std::string> things = described();
      const Canvas look = drawn();
      save();
      open();
      EXPECT_TRUE(is_level_saved());
      for (int i = 0; i < 150; ++i) run(1), keep_unsaved();
      EXPECT_FALSE(read_file("Unsaved 1.dat")) << "nobody has changed anything";
      EXPECT_EQ(described(), things);
      EXPECT_EQ(without_date(level_json(3, -1)), without_date(json));
      const Canvas again = drawn();
      ASSERT_EQ(again.pixel_width(), look.pixel_width());
      const std::size_t pixels = static_cast<std::size_t>(look.pixel_width()) *
                                 static_cast<std::size_t>(look.pixel_height());
      EXPECT_TRUE(std::equal(look.pixels(), look.pixels() + pixels, again.pixels()));
    }
}

TEST_F(Levels, KeepWhatIsSetForAll) {
  auto settings = [] {
    return std::vector<double>{double(global.apariencia),
                               double(global.bg_level.number()),
                               double(global.modo_noche),
                               double(global.autoavance),
                               double(global.sounds_level),
                               double(global.condiciones),
                               double(global.condiciones_count),
                               global.water_speed,
                               double(level()->leveltime),
                               level()->water_level,
                               level()->water_limit,
                               first<Ground2>()->y,
                               first<Ground3>()->x,
                               first<Ground3>()->y,
                               world.room_width};
  };
  const std::vector<double> fresh = settings();
  const Global before = global;
  global.apariencia = TESK;
  global.bg_level = "beach";
  global.modo_noche = true;
  global.autoavance = 1;
  global.sounds_level = true;
  global.condiciones = true;
  global.condiciones_count = 2;
  global.water_speed = 0.5;
  level()->leveltime = 200;
  level()->water_level = 256;
  level()->water_limit = 192;
  first<Ground2>()->set_place(0, 320);
  world.room_width = 1600;
  first<Ground3>()->set_place(1600 - 160, 304);
  const std::vector<double> set = settings();
  for (std::size_t i = 0; i < set.size(); ++i) EXPECT_NE(set[i], fresh[i]) << i;
  save();
  global = before;
  open();
  EXPECT_EQ(settings(), set);
}

TEST_F(Levels, WithFishInTheirWaterNeedNoSavingOnceOpened) {
  global.bg_level = "beach";
  redress_level();
  level()->water_level = level()->water_limit = 256;
  put<Gillig_res>(400, 320);
  save();
  open();
  EXPECT_TRUE(is_level_saved());
}

// --- The file --------------------------------------------------------------------------------

TEST_F(Levels, HaveBothPipesOfAPairHoweverFarFromTheView) {
  world.room_width = 2304;
  auto& pipe = put<Tuberia_res>(1600, 256);
  pipe.transform = 4;
  pipe.switch_variant();
  run(6);
  save();
  open();
  run(10);
  EXPECT_EQ(world.count(kind<Tuberia_res>, true), 2);
  toggle();
  EXPECT_EQ(world.count(kind<Tuberia>, true), 2);
}

TEST_F(Levels, AreOneSignedTextThatAnyChangeSpoils) {
  static_cast<Ground&>(put<Ground>(192, 320)).retile();
  save();
  const std::string bytes = read_file(level_path(kFile)).value();
  const std::string text = bytes.substr(0, bytes.size() - 1),
                    body = text.substr(0, text.size() - 40);
  EXPECT_EQ(bytes.back(), '\0');
  EXPECT_EQ(body.size() % 4, 0u);
  EXPECT_EQ(text.substr(body.size()), hmac_sha1(::online.drez, body));
  EXPECT_EQ(verify_pub(level_path(kFile)), text);
  const Json file = *LoadJSONFromFile(level_path(kFile));
  EXPECT_EQ(file["SUELO"].dump(), R"([{"x_pos":192,"y_pos":320,"index":44}])");
  for (const char* list : {"DECORACION", "NIVEL", "TUBERIAS", "CANNON", "PLATAFORMAS", "PUERTAS"})
    EXPECT_EQ(file[list].dump(), "[]") << list;
  EXPECT_EQ(file["AJUSTES"].size(), 1u);

  auto opens = [](const std::string& written) {
    write_file(level_path("otro.trv"), written);
    return LoadJSONFromFile(level_path("otro.trv")).has_value();
  };
  EXPECT_TRUE(opens(bytes)) << "under another name";
  EXPECT_TRUE(opens(text)) << "without the zero at its end";
  std::string changed = text, loud = text;
  changed[body.size() / 2] ^= 1;
  for (char& letter : loud)
    if (&letter >= loud.data() + body.size())
      letter = static_cast<char>(std::toupper(static_cast<unsigned char>(letter)));
  EXPECT_FALSE(opens(changed));
  EXPECT_FALSE(opens(loud));
  EXPECT_FALSE(opens(text.substr(0, 40)));
  EXPECT_FALSE(opens(""));
  EXPECT_FALSE(opens(sign_level("{}"))) << "signed, but no level";
  EXPECT_FALSE(opens(sign_level(std::string(100'000, '['))));
}

TEST_F(Levels, KeepNumbersAndNamesAsTheyAre) {
  ::online.my1 = R"(Ana ".000000" \ ñ)";
  global.water_speed = 0.5;
  const std::string json = level_json(-1, 14);
  EXPECT_NE(json.find(R"("water_level_speed":0.500000)"), json.npos) << json;
  EXPECT_NE(json.find(R"("etiqueta1":-1,"etiqueta2":14)"), json.npos);
  EXPECT_EQ(Json::parse(json)["MAIN"]["AJUSTES"][0]["user"], ::online.my1);
  ::online.my1.clear();
  EXPECT_NE(level_json(3, -1).find(R"("user":0,)"), json.npos);
}

// Other programs read levels, too.
TEST_F(Levels, TellTheSameOfAllThingsWithASize) {
  put<Firebar_res>(192, 320);
  put<Vine_res>(320, 256);
  const Json bar_and_vine = Json::parse(level_json(3, -1))["MAIN"]["PLATAFORMAS"];
  ASSERT_EQ(bar_and_vine.size(), 2u);
  for (const auto& [key, value] : bar_and_vine[0].items())
    EXPECT_TRUE(bar_and_vine[1].contains(key)) << key;
  EXPECT_EQ(bar_and_vine[0].size(), bar_and_vine[1].size());
}

// --- Reading ---------------------------------------------------------------------------------

TEST_F(Levels, HoldWhatTheFileSaysWithinWhatTheEditorCanMake) {
  put<Coin_res>(192, 320);
  const struct {
    const char *from, *to;
    double expected;
    std::function<double()> found;
  } kCases[] = {
      {R"("cronometro":300)", R"("cronometro":500)", 500, [] { return level()->leveltime; }},
      {R"("cronometro":300)", R"("cronometro":600)", 300, [] { return level()->leveltime; }},
      {R"("cronometro":300)", R"("cronometro":"x")", 300, [] { return level()->leveltime; }},
      {R"("size":2304)", R"("size":400)", 400, [] { return world.room_width; }},
      {R"("size":2304)", R"("size":200)", 496, [] { return world.room_width; }},
      {R"("size":2304)", R"("size":1e300)", 9216, [] { return world.room_width; }},
      {R"("autoavance":0)", R"("autoavance":4)", 0, [] { return global.autoavance; }},
      {R"("entorno":"ground")", R"("entorno":"volcano")", 0,
       [] { return global.bg_level.number(); }},
      {R"("water_level_speed":0.200000)", R"("water_level_speed":0.3)", 0.2,
       [] { return global.water_speed; }},
      {R"("water_level":416)", R"("water_level":-1e9)", 0, [] { return level()->water_level; }},
      {R"("condiciones_type":0)", R"("condiciones_type":1)", 0,
       [] { return global.condiciones_type; }},
      {R"("x_pos":192)", R"("x_pos":99999)", 0, [] { return count<Coin_res>(); }},
      {R"(obj_coin_res)", R"(obj_persistent)", 0, [] { return count<Coin_res>(); }},
  };
  const std::string json = level_json(3, -1);
  for (const auto& one : kCases) {
    SCOPED_TRACE(one.to);
    std::string changed = json;
    const std::size_t at = changed.find(one.from);
    ASSERT_NE(at, changed.npos) << json;
    keep(changed.replace(at, std::string_view(one.from).size(), one.to));
    open();
    ASSERT_TRUE(world.in(rm_editor));
    EXPECT_DOUBLE_EQ(one.found(), one.expected);
  }
}

TEST_F(Levels, ShowTheHeroOnTheFirstGround) {
  put<Coin_res>(192, 320);
  first<Ground2>()->set_place(0, 160);
  save();
  open();
  const auto& mark = *first<Pelto_editor>();
  EXPECT_EQ(mark.y, 160 - kCell);
  EXPECT_TRUE(world.view().touches(mark.box()));
}

// As many as the editor lets one place; but of pink coins all that there are.
TEST_F(Levels, KeepPlatformsThatWereDroppedOntoEachOther) {
  constexpr int kPile = 8;
  for (int i = 0; i < kPile; ++i) put<Semisolid_platform1>(640, 256);
  save();
  open();
  EXPECT_EQ(world.count(kind<Semisolid_platform1>, true), kPile);
}

TEST_F(Levels, ShowPlatformsOfWhichOnlyTheRightEndIsInView) {
  static_cast<Resizable&>(put<Platform_res>(800, 320)).size_x = 20;
  save();
  open();
  EXPECT_EQ(world.first(kind<Platform_res>, true)->right(), 800 + 20 * kCell - 1);
}

TEST_F(Levels, HoldNoMoreThanTheirLimits) {
  struct {
    const char* name;
    KindId kind;
    int kept;
  } cases[] = {{"checkpoint", kind<Checkpoint_res>, placeable(kind<Checkpoint_res>)->most},
               {"angrysun", kind<Angrysun_res>, placeable(kind<Angrysun_res>)->most},
               {"thudda", kind<Thudda_res>, placeable(kind<Thudda_res>)->most},
               {"vorgo", kind<Vorgo_res>, placeable(kind<Vorgo_res>)->most},
               {"vorgojr", kind<Vorgojr_res>, 0},  // counted with him
               {"pink_coin", kind<Pink_coin_res>, placeable(kind<Pink_coin_res>)->most + 2}};
  std::string things;
  int column = 10;
  for (const auto& one : cases)
    for (int i = 0; i < placeable(one.kind)->most + 2; ++i)
      things += std::string(things.empty() ? "" : ",") + R"({"object":"obj_)" + one.name +
                R"(_res","y_pos":64,"x_pos":)" + std::to_string(16 * (column += 4)) + "}";
  std::string json = level_json(3, -1);
  json.replace(json.find(R"("NIVEL":[])"), 10, R"("NIVEL":[)" + things + "]");
  keep(json);
  open();
  for (const auto& one : cases) EXPECT_EQ(world.count(one.kind, true), one.kept) << one.name;
}

TEST_F(Levels, OfOthersAndBrokenOnesAreLeftAlone) {
  put<Coin_res>(192, 320);
  save();
  ::online.my1 = "Otra";
  open();
  EXPECT_EQ(count<Coin_res>(), 0);
  EXPECT_FALSE(global.save_changes);
  EXPECT_EQ(first<Toast>()->texto, "No se puede cargar el nivel");

  write_file(level_path(kFile), "roto");
  open();
  EXPECT_TRUE(world.in(rm_biblioteca));
  ASSERT_TRUE(exists<Toast>());
  EXPECT_EQ(first<Toast>()->texto, "No se puede leer el nivel");
  EXPECT_EQ(global.last_level, "") << "or nobody could open the editor any more";
  enter(rm_editor);
  EXPECT_TRUE(world.in(rm_editor));
}

// --- Saving by hand --------------------------------------------------------------------------

class SavePanel : public Levels {
 protected:
  void open_panel() { tap(366, 86); }
  void save_as(const std::string& name) {
    if (!exists<Window_alert>()) {
      open_panel();
      tap(280, 66);
    }
    tap(192, 55, 1);
    keys.typed = name;
    run(1);
    accept();
  }
};

TEST_F(SavePanel, GivesTheLevelANameAndSavesItsChangesThere) {
  save_as("Mi nivel #1");
  EXPECT_EQ(message(), "Elige una o dos etiquetas") << "a tag is missing";
  tap(76, 95);   // the first
  tap(192, 95);  // and the second
  accept();
  EXPECT_EQ(message(), "No hay elementos para guardar");
  EXPECT_FALSE(level_exists("Mi nivel 1.trv"));
  put<Coin_res>(600, 320);
  run(10);
  accept();
  EXPECT_EQ(message(), "Nivel Guardado Corectamente");
  EXPECT_FALSE(exists<Window_alert>());
  EXPECT_EQ(global.etiqueta1, -1) << "the next level has tags of its own";
  ASSERT_TRUE(level_exists("Mi nivel 1.trv"));
  EXPECT_THAT(read_look(*LoadJSONFromFile(level_path("Mi nivel 1.trv"))).tags,
              testing::ElementsAre(0, 1));
  EXPECT_EQ(global.last_level, "Mi nivel 1.trv");
  EXPECT_THAT(read_file(data_folder() / "Settings.dat"),
              testing::Optional(testing::HasSubstr("Mi nivel 1.trv")));

  put<Coin_res>(632, 320);
  open_panel();
  tap(280, 94);
  EXPECT_EQ(message(), "Se han guardado los cambios");
  EXPECT_FALSE(exists<Panel_save_load>());
  const Json file = *LoadJSONFromFile(level_path("Mi nivel 1.trv"));
  EXPECT_EQ(file["NIVEL"].size(), 2u);
  EXPECT_EQ(level_settings(file)["etiqueta1"], 0);
  EXPECT_TRUE(is_pointer_free());
  open_panel();
  EXPECT_TRUE(exists<Panel_save_load>()) << "and once more";
}

// Letters of two bytes, and as narrow as there are.
TEST_F(SavePanel, TakesEveryNameThatCanBeTyped) {
  put<Coin_res>(600, 320);
  open_panel();
  tap(280, 66);
  tap(76, 95);
  std::string longest;
  for (int i = 0; i < 140; ++i) longest += "¡";
  save_as(longest);
  const std::string name = std::string(longest, 0, 200) + kLevelEnding;
  EXPECT_EQ(global.last_level, name);
  EXPECT_TRUE(level_exists(name));
  first<Persistent>()->save_settings();
  global.last_level.clear();
  read_settings(*first<Persistent>());
  EXPECT_EQ(global.last_level, name) << "it is opened at the next start, too";
}

TEST_F(SavePanel, HearsWhatIsTypedAfterATagWasChosen) {
  open_panel();
  tap(280, 66);
  tap(76, 95);
  input.device_text("Ana");
  run(1);
  EXPECT_EQ(first<Input>()->new_texto, "Ana");
  for (bool stays : {true, false}) {  // first out of the field
    input.device_key(Keys::kEscape, true);
    run(2);
    input.device_key(Keys::kEscape, false);
    run(10);
    EXPECT_EQ(exists<Window_alert>(), stays);
  }
}

TEST_F(SavePanel, SaysWhyItCannotSaveAndLosesNothing) {
  put<Coin_res>(192, 320);
  save();
  const std::string before = read_file(level_path(kFile)).value();
  open_panel();
  tap(280, 66);
  tap(76, 95);
  const std::pair<std::string, const char*> kNames[] = {
      {"", "Ingrese el nombre del nivel"},
      {"mi nivel", "El nivel ya existe"},
      {"../fuera", "El nombre no puede llevar / ni \\"},
      {".oculto", "Ese nombre no se puede usar"},
      {"   ", "Ese nombre no se puede usar"},
  };
  for (const auto& [name, why] : kNames) {
    save_as(name);
    EXPECT_EQ(message(), why) << name;
  }
  EXPECT_TRUE(exists<Window_alert>());
  EXPECT_EQ(list_files(data_folder(), ".trv").size(), 1u);

  // The disk is full, or the folder is not ours.
  set_data_folder("/proc");
  save_as("nuevo");
  set_data_folder(folder);
  EXPECT_EQ(message(), "No se puede guardar el nivel");
  EXPECT_EQ(global.last_level, "");
  EXPECT_FALSE(global.save_changes);
  EXPECT_EQ(read_file(level_path(kFile)).value(), before);

  put<Coin_res>(32, 380);  // where the hero starts
  save_as("nuevo");
  EXPECT_EQ(message(), "No se guarda: esto estorba al principio");
  EXPECT_EQ(first<Toast>()->thing, kind<Coin_res>);
}

TEST_F(SavePanel, WhatAnotherGameSavedMeanwhileIsNotReplaced) {
  put<Coin_res>(192, 320);
  open_panel();
  tap(280, 66);
  tap(76, 95);
  save_as("torre");
  ASSERT_EQ(global.last_level, "torre.trv");
  write_file(level_path("torre.trv"), "of the other game");
  put<Coin_res>(224, 320);
  open_panel();
  tap(280, 94);
  EXPECT_EQ(message(), "Otra ventana lo cambió: usa otro nombre");
  EXPECT_EQ(read_file(level_path("torre.trv")), "of the other game");
  tap(280, 66);
  tap(76, 95);
  save_as("torre 2");
  EXPECT_EQ(message(), "Nivel Guardado Corectamente");
}

TEST_F(SavePanel, EveryWayOutAsksBeforeWorkIsLost) {
  using Press = std::pair<double, double>;
  constexpr Press kMenu{362, 45};
  const struct {
    const char* name;
    std::vector<Press> presses;
    const Room& leads_to;
  } kWays[] = {
      {"library", {kMenu, {280, 155}}, rm_biblioteca},
      {"levels of others", {kMenu, {280, 120}}, rm_mundo_niveles},
      {"title", {kMenu, {362, 195}}, rm_title},
      {"log out", {kMenu, {305, 195}}, rm_title},
      {"credits", {kMenu, {281, 195}, {60, 199}}, rm_credito},
  };
  ::online.my2 = ::online.my5 = "1";
  ::online.api_url = "http://server.test/";
  for (const auto& way : kWays) {
    SCOPED_TRACE(way.name);
    ::online.my3 = ::online.my4 = ::online.my6 = 0;
    auto leave = [&] {
      for (const auto& [x, y] : way.presses) tap(x, y);
    };
    enter(rm_editor);
    put<Coin_res>(192, 320);
    leave();
    ASSERT_TRUE(exists<Alert_load>());
    tap(240, 145, 60);  // no
    EXPECT_TRUE(world.in(rm_editor) && exists<Coin_res>() && ::online.logged_in());
    close_sheets();
    run(20);
    leave();
    tap(140, 145, 100);  // yes
    EXPECT_TRUE(world.in(way.leads_to));
    ::online.my2 = ::online.my5 = "1";
  }
}

TEST_F(SavePanel, TheWindowAsksBeforeItCloses) {
  int raised = 0;
  bool seen = true;
  outside.raise_window = [&raised] { ++raised; };
  outside.is_window_seen = [&seen] { return seen; };
  enter(rm_editor);
  EXPECT_TRUE(may_close_window()) << "nothing was made yet";
  for (bool tried : {false, true}) {
    SCOPED_TRACE(tried);
    put<Coin_res>(1600 + 32 * tried, 320);
    tried ? toggle() : void(make<Alert_load>(0, 0));  // or another question lies there already
    raised = 0;
    EXPECT_FALSE(may_close_window() || may_close_window()) << "a double click";
    EXPECT_EQ(raised, 2) << "it may have been behind others";
    run(20);
    tap(240, 145);  // no
    EXPECT_EQ(exists<Pelto>(), tried);
    EXPECT_FALSE(closed || may_close_window());
    run(20);
    tap(140, 145);  // yes
    EXPECT_TRUE(std::exchange(closed, false));
    close_sheets();
  }
  toggle();
  EXPECT_EQ(world.count(kind<Coin_res>, true), 2);
  put<Coin_res>(1700, 320);
  EXPECT_FALSE(may_close_window());
  seen = false;  // put away in the task bar
  run(120);
  EXPECT_FALSE(may_close_window());
  seen = true;
  run(80);
  EXPECT_TRUE(may_close_window()) << "he has read it";

  close_sheets();
  put<Coin_res>(1800, 320);
  save();
  EXPECT_TRUE(may_close_window());
  toggle();
  EXPECT_TRUE(may_close_window());
}

TEST_F(SavePanel, LeadsToTheLibraryOnceOneAgrees) {
  open_panel();
  tap(280, 122);
  ASSERT_TRUE(exists<Alert_load>());
  tap(240, 145);
  EXPECT_FALSE(exists<Alert_load>());
  EXPECT_TRUE(is_pointer_free());
  open_panel();
  tap(280, 122);
  tap(140, 145, 70);
  EXPECT_TRUE(world.in(rm_biblioteca));
  EXPECT_TRUE(editing.press_load);
}

}  // namespace
