#pragma once

// Who falls out of the level lands somewhere below it: so many frames later the ground shakes.
void shake_from_below(int frames);
