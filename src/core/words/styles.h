#pragma once
#include <array>

#include "core/words/global.h"

// What exists once for each game style.

template <class T>
constexpr T by_style(T orvo, T tesk, T pelk, T kavra) {
  const T all[] = {orvo, tesk, pelk, kavra};
  return all[global.apariencia];
}

// The three older styles alike.
template <class T>
constexpr T by_style(T classic, T kavra) {
  return global.apariencia == KAVRA ? kavra : classic;
}

// styled<"mushroom"> are spr_ORVO_mushroom, spr_TESK_mushroom, spr_mushroom and spr_KAVRA_mushroom.
template <Name Thing>
inline constexpr std::array<Sprite, 4> styled = {
    spr<joined<"spr_ORVO_", Thing>()>, spr<joined<"spr_TESK_", Thing>()>,
    spr<joined<"spr_", Thing>()>, spr<joined<"spr_KAVRA_", Thing>()>};
template <Name Thing>
Sprite in_style() {
  return styled<Thing>[global.apariencia];
}
