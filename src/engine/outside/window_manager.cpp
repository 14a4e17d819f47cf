/*
 * Asks the X server, over the window's own connection, whether a window manager has announced
 * itself. Where SDL runs on another video system, was built without X11 or libX11 cannot be
 * loaded, the answer is yes.
 */
#include "engine/outside/window_manager.h"

#include <SDL_syswm.h>

#ifdef SDL_VIDEO_DRIVER_X11
#include <dlfcn.h>

// One that knows how to fill the screen leaves its mark on the root window.
bool has_window_manager(SDL_Window* window) {
  SDL_SysWMinfo info;
  SDL_VERSION(&info.version);
  if (SDL_GetWindowWMInfo(window, &info) == SDL_FALSE || info.subsystem != SDL_SYSWM_X11)
    return true;
  void* x11 = dlopen("libX11.so.6", RTLD_LAZY);
  if (x11 == nullptr) return true;
  const auto atom = reinterpret_cast<decltype(&XInternAtom)>(dlsym(x11, "XInternAtom"));
  const auto root =
      reinterpret_cast<decltype(&XDefaultRootWindow)>(dlsym(x11, "XDefaultRootWindow"));
  const auto read =
      reinterpret_cast<decltype(&XGetWindowProperty)>(dlsym(x11, "XGetWindowProperty"));
  const auto release = reinterpret_cast<decltype(&XFree)>(dlsym(x11, "XFree"));
  Display* display = info.info.x11.display;
  Atom type = 0;
  int format = 0;
  unsigned long count = 0, left = 0;
  unsigned char* mark = nullptr;
  // One item is enough, since only the presence of the property counts: where it is missing, count
  // comes back as 0.
  read(display, root(display), atom(display, "_NET_SUPPORTING_WM_CHECK", 0), 0, 1, 0,
       AnyPropertyType, &type, &format, &count, &left, &mark);
  if (mark != nullptr) release(mark);
  return count > 0;
}
#else
bool has_window_manager(SDL_Window*) { return true; }
#endif
