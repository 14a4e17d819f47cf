#pragma once
#include "engine/world/world.h"

// Every room of the game. Each is defined where its first things are; core/words/rooms.cpp holds
// the empty ones of those that are not built yet.
extern const Room rm_logo;   // where the program starts
extern const Room rm_intro;  // the opening scene, then the log-in screen
extern const Room rm_title;
extern const Room rm_editor;             // levels are made and tried here
extern const Room rm_biblioteca;         // the player's own levels
extern const Room rm_biblioteca_play;    // a library or online level is played here
extern const Room rm_mundo_niveles;      // what one can do online
extern const Room rm_niveles_mundiales;  // the online levels
extern const Room rm_desafio_super_pelto;
extern const Room rm_gameover;
extern const Room rm_credito;

inline constexpr int kCell = 16;  // px: levels are built on a grid of these
inline constexpr int kScreenWidth = World::kViewWidth, kScreenHeight = World::kViewHeight;
// A level starts six screens wide and two high; it keeps its height and sets its own width.
inline constexpr int kLevelWidth = 6 * kScreenWidth, kLevelHeight = 2 * kScreenHeight;
