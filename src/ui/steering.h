#pragma once

// Menus without a mouse: the direction keys take the pointer from one control to the next, and the
// key for jumping presses what it is on. Pads press the same keys.
void steer_pointer();
