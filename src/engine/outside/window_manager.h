#pragma once

struct SDL_Window;

// Whether somebody frames this window, and can make it fill the screen when it asks for that.
bool has_window_manager(SDL_Window* window);
