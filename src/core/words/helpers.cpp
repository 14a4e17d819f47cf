#include "core/words/helpers.h"

#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/online.h"
#include "engine/outside/input.h"
#include "engine/outside/platform.h"
#include "engine/world/chance.h"

namespace {

constexpr double kNear = 32;        // still counts as seen
constexpr std::size_t kEnding = 4;  // letters of a level file's ending, with the dot

// The first letters of a text; one letter may be several bytes.
std::string_view first_letters(std::string_view text, int letters) {
  std::size_t end = 0;
  for (; end < text.size(); ++end)
    if ((text[end] & 0xc0) != 0x80 && letters-- == 0) break;
  return text.substr(0, end);
}

}  // namespace

bool outside_view(const Instance& thing) {
  const Box view = world.view();
  return thing.x < view.left - kNear || thing.x > view.right + 1 + kNear ||
         thing.y < view.top - kNear || thing.y > view.bottom + 1 + kNear;
}

bool insideview() {
  const Box view = world.view();
  return mouse.x > view.left && mouse.x < view.right && mouse.y > view.top && mouse.y < view.bottom;
}

bool is_machinery(const Instance& thing) {
  return thing.is<Persistent>() || thing.is<Steering>() || thing.is<Presses>() ||
         thing.is<Pointer>();
}

std::string string_add_zeros(long number, int width) {
  std::string text = std::to_string(number);
  std::size_t missing = std::max(0, width - static_cast<int>(text.size()));
  return std::string(missing, '0') + text;
}

std::vector<std::string> string_split(char separator, std::string_view text, bool drop_empty) {
  std::vector<std::string> pieces;
  for (std::size_t from = 0, end = 0; end != std::string_view::npos; from = end + 1) {
    end = text.find(separator, from);
    std::string_view piece = text.substr(from, end - from);
    if (!piece.empty() || !drop_empty) pieces.emplace_back(piece);
  }
  return pieces;
}

std::string add3points(std::string_view file_name, int most_width, int kept) {
  std::string_view name =
      file_name.substr(0, file_name.size() - std::min(file_name.size(), kEnding));
  if (global.font_ui.width(name) <= most_width) return std::string(name);
  return std::string(first_letters(name, kept)) + "...";
}

std::string addseparators(std::string code) {
  for (std::size_t at : {4, 9, 14})
    if (at < code.size() && code[at] != '-') code.insert(at, "-");
  return code;
}

bool has_internet() { return !online.test_host.empty() && host_found(online.test_host); }

void init_shake(double strength) {
  Levelmanager* manager = level();
  if (manager == nullptr || manager->shake_time != 0) return;
  manager->shake_long = strength;
  manager->alarm[Levelmanager::SHAKE] = 1;
}

void lose_condition() {
  if (global.condiciones && global.condiciones_count == 0 && global.condiciones_clear)
    break_condition();
}

void break_condition() {
  global.condiciones_clear = false;
  remove_all<Alert_condicion>();
  make_kind<Alert_condicion>(0, 0);  // it knows its place
}

Instance& make_puff(double x, double y, Sprite look) {
  Instance& puff = *make_kind<Smoke>(x, y);
  if (look) puff.sprite = look;
  return puff;
}

Instance& make_thump(const Instance& hero) {
  constexpr double kFeet = 22;  // below his place
  return *make_kind<Spinthump>(hero.x, hero.y + kFeet);
}

Instance& make_glitter(const Instance& thing, Sprite spark) {
  constexpr double kReach = 11;  // px from its middle
  const Box body = thing.box();
  return make_puff(body.xcentre() + chance.real(-kReach, kReach),
                   body.ycentre() + chance.real(-kReach, kReach), spark);
}

void explode(Instance& thing) {
  constexpr double kMiddle = 8;  // of an explosion, to the right of its place
  make_kind<Explosion>(thing.x - kMiddle, thing.y);
  remove(thing);
}

void make_dust(double x, double y) {
  for (int way : {1, -1}) {
    Instance& dust = make_puff(x, y, spr<"spr_KAVRA_smoke_groundpound">);
    dust.xscale = way;
    dust.frame_speed = 0.5;
    dust.depth = -10;
  }
}

void draw_over_view(Canvas& canvas, const Canvas& picture) {
  const Box view = world.view();
  canvas.blend = Blend::opaque;
  canvas.image(picture, view.left, view.top, view.width() / picture.pixel_width());
  canvas.blend = Blend::normal;
}

void anim_hover(Canvas& canvas, const Instance& button, double x, double y, double frame,
                double lift) {
  constexpr Sprite kMark = spr<"spr_nm_buttons_hover">;
  const double right = x + button.sprite->width(), bottom = y + button.sprite->height() - lift;
  canvas.sprite(kMark, frame, x, y);
  canvas.sprite(kMark, frame, right, y, {.angle = 270});
  canvas.sprite(kMark, frame, x, bottom, {.angle = 90});
  canvas.sprite(kMark, frame, right, bottom, {.angle = 180});
}

void draw_sprite_tiled_area_ext(Canvas& canvas, Sprite sprite, double frame, double xgrid,
                                double ygrid, const Box& area, const Look& look) {
  const double width = sprite.width(), height = sprite.height();
  if (width == 0 || height == 0) return;
  auto first = [](double from, double grid, double size) {
    return grid + std::floor((from - grid) / size) * size;
  };
  for (double top = first(area.top, ygrid, height); top <= area.bottom; top += height)
    for (double left = first(area.left, xgrid, width); left <= area.right; left += width) {
      const Box seen{std::max(left, area.left), std::max(top, area.top),
                     std::min(left + width - 1, area.right),
                     std::min(top + height - 1, area.bottom)};
      canvas.part(sprite, frame, seen.moved(-left, -top), seen.left, seen.top, look);
    }
}
