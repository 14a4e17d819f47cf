#include "frontend/online/hub.h"

#include <cmath>

#include "core/words/global.h"
#include "core/words/rooms.h"
#include "editor/panels/tools.h"
#include "frontend/menus/endings.h"
#include "ui/pointer.h"

namespace {

constexpr struct {
  double x, y;
  const char* text;
} kButtons[] = {{54, 49, "Explorar Niveles"},
                {191, 49, "?"},
                {54, 148, "Juego Local"},
                {191, 148, "Desafio Super PELTO"}};
constexpr double kLabelTop = 20;

constexpr double kRobotX = 286, kRobotY = 18, kRobotTurn = -1;
constexpr double kBob = 2, kBobPace = 0.04375;

void furnish() {
  world.backgrounds[0].image = spr<"bg_mundo_niveles">;
  world.backgrounds[0].hspeed = -0.5;
  make<Pointer>(0, 0);
  make<Nm_control>(0, 0);
}

}  // namespace

const Room rm_mundo_niveles{"rm_mundo_niveles", kScreenWidth, kScreenHeight, furnish};

void Nm_control::create() {
  snd<"snd_super_experto">.tune(*this);
  make<Menu_editor_ext>(0, 0);
  make<Button_back>(0, 0);
  for (int i = 0; i < 4; ++i) {
    auto& button = make<Nm_button_big>(0, 0);
    button.frame = i;
    button.disabled = i > 0;
    button.text = kButtons[i].text;
    button.place_at(kButtons[i].x, kButtons[i].y);
  }
}

void Nm_control::paint(Canvas& canvas) {
  canvas.sprite(spr<"spr_nm_planet_1">, 0, 12, 97);
  canvas.sprite(spr<"spr_nm_planet_2">, 0, 275, 61);
  canvas.sprite(spr<"spr_nm_planet_3">, 0, 109, 18);
  canvas.sprite(spr<"spr_nm_title">, 0, 118, 108);
  draw_robot(canvas, kRobotX, kRobotY, kRobotTurn);
}

void draw_robot(Canvas& canvas, double x, double y, double turn, double size) {
  const auto frames = static_cast<double>(world.clock());
  canvas.sprite(spr<"spr_nm_robot">, 0, x, y + kBob * std::sin(frames * kBobPace),
                {.xscale = size, .yscale = size, .angle = std::fmod(turn * frames, 360)});
}

void Nm_button_big::create() {
  depth = kDeskDepth;
  sprite = spr<"spr_nm_button_big">;
}

void Nm_button_big::press() {
  snd<"snd_aceptar">.play();
  snd<"snd_super_experto">.stop();
  world.enter(rm_niveles_mundiales);
}

void Nm_button_big::paint_face(Canvas& canvas) {
  canvas.sprite(sprite, frame, shown_x(), shown_y(), {.colour = look().colour});
  canvas.text(global.font_ui, shown_x() + sprite->width() / 2.0, shown_y() + kLabelTop, text,
              look().colour, 1, Align::centre);
}
