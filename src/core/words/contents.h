#pragma once
#include "core/words/global.h"

// One number space names all that can sit inside something: a block, a flying thrower's hand, a
// blaster, a checkpoint. Levels store these codes. The hero's forms (Form) are part of it.
enum Content : int {
  NO_CONTENT = 0,
  COIN = -1,
  ONEUP = -18,
  STAR = -21,
  KEY = -22,
  SPRING = -23,
  COIN_SWITCH = -25,
  VINE = -28,
  BLUE_TAILORBIRD = -31,
  RED_TAILORBIRD = -32,
  SPINY = -33,
  BEETLE = -34,
  FISH = -54,
  SCISSORS = -55,
  SMALL_SCISSORS = -56,
  COOKER = -57,
  HOT_COOKER = -58,
  HAMMER_THROWER = -59,
  NIGHTSHIRT = -60,
  MUNCHER = -61,
  BOBBLE = -62,
  PIPE_BITER = -63,
  MILK_JUG = -64,
  SHOCK_BLOCK = -65,
  SIDEWAYS_SPRING = -66,
  GOOSE = -67,
  RED_GOOSE = -68,
  EMPTY_BEETLE_SHELL = -69,
  EMPTY_SPINY_SHELL = -70,
  PIPE_SPITTER = -71,
  HEAVY_HAMMER_THROWER = -72,
  COAL = -73,
  GREEN_EGG = -74,
  RED_EGG = -75,
  PINK_COIN = -76,
  SECOND_FISH = -79,
  SAUCE_BOAT = -81,
  STRETCHED_NIGHTSHIRT = -83,
};
inline constexpr int kFirstCode = COSTUME, kLastCode = CAPE;

// Codes, pictures and things in the current style. What is not in a table gives no sprite, makes
// nothing, or reads as -1.
Sprite constant_get_sprite(int code);
KindId constant_get_kind(int code);
Instance* constant_make_object(double x, double y, int code);
Instance* sprite_make_object(double x, double y, Sprite image);
int sprite_get_constant(Sprite image);
int sprite_get_constant_res(Sprite image);        // of the picture that a placeholder shows
Sprite resources_get_sprite(KindId placeholder);  // the room it takes in the editor
int editor_powerup_value(int choice);             // the hero's form at the start, choice 0 to 7
