// The controller's hands: pads and touch keys press the keys of the key map, so that the rest of
// the game knows keys only.
#include <algorithm>
#include <bitset>
#include <utility>

#include "core/program/persistent.h"
#include "core/words/global.h"
#include "core/words/rooms.h"
#include "engine/world/reals.h"

namespace {

constexpr double kStickPressed = 0.5;
constexpr double kTouchAlpha = 0.2;

// A key of the key map, or one that always stays the same.
class Key {
 public:
  constexpr Key(int Global::*mapped) : mapped_(mapped) {}
  constexpr Key(int code) : code_(code) {}
  operator int() const { return mapped_ ? global.*mapped_ : code_; }

 private:
  int Global::*mapped_ = nullptr;
  int code_ = 0;
};

struct PadKey {
  Pad::Button button;
  Key key;
  Key on_last_pad;
};
constexpr PadKey kPadKeys[] = {
    {Pad::up, &Global::arriba, &Global::arriba},
    {Pad::down, &Global::abajo, &Global::abajo},
    {Pad::left, &Global::izquierda, &Global::izquierda},
    {Pad::right, &Global::derecha, &Global::derecha},
    {Pad::left_shoulder, &Global::saltar_spin, &Global::saltar_spin},
    {Pad::left_trigger, &Global::saltar_spin, &Global::saltar_spin},
    {Pad::right_shoulder, &Global::saltar_spin, &Global::saltar_spin},
    {Pad::right_trigger, &Global::saltar_spin, &Global::saltar_spin},
    {Pad::bottom_face, &Global::saltar, &Global::lanzar_agarrar},
    {Pad::right_face, &Global::saltar, &Global::saltar},
    {Pad::left_face, &Global::lanzar_agarrar, &Global::saltar},
    {Pad::top_face, &Global::lanzar_agarrar, &Global::lanzar_agarrar},
    {Pad::select, Keys::kSpace, Keys::kSpace},
    {Pad::start, Keys::kEnter, Keys::kEnter},
};

// Where a touch key lies on the view, and its picture.
struct Touch {
  Key key;
  int x, y, width, height;
  Sprite image;
  double ximage = 0, yimage = 0;
};
constexpr std::size_t kMoveKeys = 4, kPauseKey = 7;
constexpr std::array<Touch, 9> kClassic = {{
    {&Global::arriba, 34, 102, 32, 48, {}},
    {&Global::abajo, 34, 158, 32, 48, {}},
    {&Global::izquierda, -6, 138, 48, 32, {}},
    {&Global::derecha, 59, 138, 48, 32, {}},
    {&Global::saltar, 300, 158, 32, 32, spr<"spr_nkey_a">, 300, 158},
    {&Global::saltar_spin, 340, 176, 32, 32, spr<"spr_nkey_z">, 340, 182},
    {&Global::lanzar_agarrar, 337, 35, 36, 51, spr<"spr_nkey_b">, 337, 51},
    {Keys::kEnter, 184, 193, 16, 16, spr<"spr_nkey_pause">, 184, 193},
    {&Global::lanzar_agarrar, 318, 118, 32, 32, {}},
}};
constexpr std::array<Touch, 9> kAlternative = {{
    {&Global::arriba, 32, 80, 32, 64, spr<"spr_keyup_vexa">, 32, 80},
    {&Global::abajo, 32, 178, 32, 64, spr<"spr_keydown_vexa">, 32, 178},
    {&Global::izquierda, -34, 144, 64, 32, spr<"spr_keyleft_vexa">, -34, 144},
    {&Global::derecha, 66, 144, 64, 32, spr<"spr_keyright_vexa">, 66, 144},
    {&Global::saltar, 320, 158, 64, 64, spr<"spr_key_a_vexa">, 320, 158},
    {&Global::saltar_spin, 320, 30, 64, 64, spr<"spr_key_al_vexa">, 320, 30},
    {&Global::lanzar_agarrar, 256, 158, 64, 64, spr<"spr_keyu_b_vexa">, 256, 158},
    {Keys::kEnter, 336, 0, 32, 32, spr<"spr_key_p_vexa">, 336, 0},
    {Keys::kCtrl, 320, 94, 64, 64, spr<"spr_key_br_vexa">, 320, 94},
}};
constexpr Sprite kPadImage = spr<"spr_pad_zkq">;  // one picture for the classic direction keys
constexpr double kPadX = 14, kPadY = 118;

const std::array<Touch, 9>& layout() { return global.vexa_style ? kAlternative : kClassic; }

// The editor has no pause key.
bool offered(std::size_t slot) { return slot != kPauseKey || !world.in(rm_editor); }

bool lit(const Touch& touch) {
  if (touch.key == Keys::kEnter) return false;
  bool run = touch.key == Keys::kCtrl || touch.key == global.lanzar_agarrar;
  return (run && global.key_br) || (touch.key != Keys::kCtrl && keys.held(touch.key));
}

}  // namespace

void Persistent::read_pads() {
  std::bitset<Keys::kCount> held;
  auto hold = [&held](bool down, int key) {
    if (down) held.set(static_cast<std::size_t>(key));
  };
  for (std::size_t slot = 0; slot < input.pads.size(); ++slot) {
    const Pad& pad = input.pads[slot];
    if (pad.connected) {
      hold(at_most(pad.yaxis, -kStickPressed), global.arriba);
      hold(at_least(pad.yaxis, kStickPressed), global.abajo);
      hold(at_most(pad.xaxis, -kStickPressed), global.izquierda);
      hold(at_least(pad.xaxis, kStickPressed), global.derecha);
    }
    bool last = slot + 1 == input.pads.size();
    for (const PadKey& entry : kPadKeys)
      hold(pad.held(entry.button), last ? entry.on_last_pad : entry.key);
  }
  // A key stays down as long as any stick, button or finger holds it.
  for (std::size_t i = 0; i < held.size(); ++i) {
    const int key = static_cast<int>(i);
    if (held[i])
      keys.press(key);
    else if (held_by_pads[i] && !keys.held_by_device(key))
      keys.release(key);
  }
  held_by_pads = held;
}

void Persistent::add_move_keys() {
  add_touch_keys(0, kMoveKeys);
  vk_movimientos = true;
}

void Persistent::add_action_keys() {
  add_touch_keys(kMoveKeys, mobile_keys.size());
  vk_saltos = true;
}

void Persistent::remove_move_keys() {
  remove_touch_keys(0, kMoveKeys);
  vk_movimientos = false;
}

void Persistent::remove_action_keys() {
  remove_touch_keys(kMoveKeys, mobile_keys.size());
  vk_saltos = false;
}

void offer_touch_keys(bool offered) {
  auto* controller = first<Persistent>();
  if (controller == nullptr || !controller->modo_android) return;
  if (offered && global.controles_tactiles) {
    controller->add_move_keys();
    controller->add_action_keys();
  } else {
    controller->remove_move_keys();
    controller->remove_action_keys();
  }
}

void Persistent::add_touch_keys(std::size_t from, std::size_t end) {
  remove_touch_keys(from, end);  // adding twice leaves one of each
  for (std::size_t slot = from; slot < end; ++slot) {
    if (!offered(slot)) continue;
    const Touch& touch = layout()[slot];
    Box area{1.0 * touch.x, 1.0 * touch.y, touch.x + touch.width - 1.0,
             touch.y + touch.height - 1.0};
    mobile_keys[slot] = input.add_touch_key({touch.key, area});
  }
}

void Persistent::remove_touch_keys(std::size_t from, std::size_t end) {
  for (std::size_t slot = from; slot < end; ++slot)
    if (offered(slot) && mobile_keys[slot] != 0)
      input.remove_touch_key(std::exchange(mobile_keys[slot], 0));
}

void Persistent::draw_touch_keys(Canvas& canvas) const {
  const Box view = world.view();
  const Look faint{.alpha = kTouchAlpha};
  if (vk_movimientos && !global.vexa_style) {
    bool held = std::any_of(kClassic.begin(), kClassic.begin() + kMoveKeys, lit);
    canvas.sprite(kPadImage, held, view.left + kPadX, view.top + kPadY, faint);
  }
  for (std::size_t slot = 0; slot < mobile_keys.size(); ++slot) {
    const Touch& touch = layout()[slot];
    bool there = slot < kMoveKeys ? vk_movimientos : vk_saltos;
    if (there && offered(slot) && touch.image)
      canvas.sprite(touch.image, lit(touch), view.left + touch.ximage, view.top + touch.yimage,
                    faint);
  }
}
