#include "sound/recipes.h"

static const Effects menus("menus", R"(
snd_aceptar : mallet G5 .06 C6 .25
)");
