#include "frontend/menus/credits.h"

#include "core/words/game_title.h"
#include "core/words/global.h"
#include "core/words/rooms.h"
#include "engine/outside/input.h"

namespace {

constexpr double kFade = 0.015, kRoll = 0.4, kWholeWay = 780;  // in each frame
constexpr double kFirstLine = 26, kHeader = 24, kEntry = 12, kClosing = 32;
constexpr double kStride = 0.15;  // frames of their walk
constexpr Colour kGold = rgb(0xdfc58c), kDusk = rgb(0x707090);

// The whole house takes part. In each section the first line is its heading.
constexpr const char* kSections[][16] = {
    {"Programador", "Pelto, de noche"},
    {"Sonido/Música", "Brask", "Quib"},
    {"Spriters", "Quelo", "Dulm", "Gillig", "Hubbet", "Spiny", "Crawlum", "Tumbrek", "Zorbgiga",
     "Pibbet", "Pyrrot", "Thudda", "Cumbel", "Muncher", "Drovi", "Lirra"},
    {"Animación & Efectos", "El viento", "La lava", "Una cáscara de plátano"},
    {"Tipografía", "El abecedario"},
    {"Aportes Adicionales", "El robot de la biblioteca", "La lupa del editor", "La goma que salta",
     "El cohete", "La paloma del menú", "El reloj con prisa", "La primera moneda",
     "La última moneda", "El bloque de la estrella", "La masa que sube", "La nube que llora",
     "El foso del principio", "La bandera del final"},
    {"Agradecimientos Especiales", "A quien construye", "A quien prueba", "A quien se cae",
     "A quien vuelve a saltar", "A quien comparte su nivel", "A quien juega el de otro",
     "A quien busca arriba", "A quien espera abajo", "A quien guarda antes de salir",
     "A quien lee los créditos", "A tu familia", "A tus vecinos, por la música", "A ti"},
    {"Power by/Recursos", "SDL", "OpenAL Soft", "libcurl", "nlohmann/json"},
};
constexpr const char* kLastWord = "No va a estar el Multijugador >:|";

constexpr struct {
  Sprite walk;
  double x;
} kWalkers[] = {{spr<"spr_KAVRA_pelto_small_walk">, 240},
                {spr<"spr_brask">, 208},
                {spr<"spr_quib">, 176},
                {spr<"spr_lirra">, 144}};

void furnish() {
  world.backgrounds[0].image = spr<"bg_intro">;
  world.backgrounds[0].colour = kDusk;
  make<Cre_control>(0, 0);
  make<Ccred>(0, 0);
}

void leave() { world.enter(rm_title); }

}  // namespace

const Room rm_credito{"rm_credito", kScreenWidth, kScreenHeight, furnish};

void Cre_control::create() {
  init_globals();
  global.apariencia = PELK;
  snd<"snd_titlemusic_night">.song(*this);
}

void Cre_control::step() {
  ++index_;
  if (ready_ == appearing) {
    alpha_ += kFade;
    if (alpha_ <= 1) return;
    alpha_ = 1;
    ready_ = rolling;
  } else if (ready_ == rolling) {
    yy_ += kRoll;
    if (yy_ > kWholeWay) ready_ = fading;
  } else if (ready_ == fading) {
    alpha_ -= kFade;
    if (alpha_ >= 0) return;
    alpha_ = 0;
    ready_ = over;
    leave();
  }
}

void Cre_control::draw(Canvas& canvas) {
  double line = y + kFirstLine - yy_;
  auto write = [&](const char* text, Colour colour) {
    canvas.text(global.font_ui, kScreenWidth / 2.0, line, text, colour, alpha_, Align::centre);
  };
  write(kGameTitle, kWhite);
  for (const auto& section : kSections) {
    line += kHeader;
    write(section[0], kGold);
    for (const char* const* entry = section + 1; entry != std::end(section) && *entry; ++entry) {
      line += kEntry;
      write(*entry, kWhite);
    }
  }
  line += kHeader;
  for (const auto& [walk, x] : kWalkers)
    canvas.sprite(walk, index_ * kStride, x, line, {.alpha = alpha_});
  line += kClosing;
  write(kLastWord, kWhite);
}

void Ccred::create() {
  sprite = spr<"spr_expand_bg">;
  xscale = 1.0 * kScreenWidth / sprite->width();
  yscale = 1.0 * kScreenHeight / sprite->height();
}

void Ccred::mouse_press() { leave(); }

void Ccred::step() {
  if (keys.pressed(Keys::kEnter) || keys.pressed(Keys::kEscape)) leave();
}
