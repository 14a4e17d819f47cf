#pragma once
#include <SDL_keyboard.h>

// The virtual-key number of a key on the player's keyboard; 0: it has none.
int key_number(const SDL_Keysym& key);
