#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/picture/canvas.h"
#include "engine/world/instance.h"

// Small routines that many types call.

// More than 32 px beyond the view. Inside a type, whose event has this name: ::outside_view.
bool outside_view(const Instance& thing);
bool insideview();  // the pointer

// The controller, the pointer and what leads and judges it. They go on whatever stands still.
bool is_machinery(const Instance& thing);

// 7 in 3 places is 007; longer ones stay whole.
std::string string_add_zeros(long number, int width);
std::vector<std::string> string_split(char separator, std::string_view text,
                                      bool drop_empty = false);
// A file name without its four-letter ending, cut to `kept` letters and "..." where it is too wide.
std::string add3points(std::string_view file_name, int most_width, int kept);
std::string addseparators(std::string code);  // a level's code in groups of four

bool has_internet();  // as of the last look; never waits

// The program's one short message. '#' starts a new line.
enum ToastIcon { kToastDone, kToastError };
void toast(ToastIcon icon, const std::string& text);

void init_shake(double strength);  // shakes the level's screen, unless it shakes already
void break_condition();            // what the level asks for can no longer be met
void lose_condition();             // the hero was hurt where he must not be

// A cloud that plays once and is gone; it may have another picture.
Instance& make_puff(double x, double y, Sprite look = {});
// The impact under the feet of a hero who comes down on something.
Instance& make_thump(const Instance& hero);
Instance& make_glitter(const Instance& thing, Sprite spark);  // somewhere on it
void make_dust(double x, double y);  // to both sides of who pounds the ground, in Kavra
void explode(Instance& thing);       // where it is, and it is gone

// A kept picture of the game image, in place of all that lies below.
void draw_over_view(Canvas& canvas, const Canvas& picture);
// Marks at the four corners of a button under the pointer.
void anim_hover(Canvas& canvas, const Instance& button, double x, double y, double frame,
                double lift);
// Fills a rectangle, both corners included, with tiles; one of them starts at xgrid, ygrid.
void draw_sprite_tiled_area_ext(Canvas& canvas, Sprite sprite, double frame, double xgrid,
                                double ygrid, const Box& area, const Look& look = {});
