#pragma once

// Lays it in the present room, in the theme, style and time of day that are set.
void lay_first_level();
