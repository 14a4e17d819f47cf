#pragma once
#include <cstdint>

// A level has two forms: placeholders while it is edited, the things themselves while it is played.

void announce_condition();     // what the level asks for, if it asks for anything
void drift_backdrop(bool on);  // clouds, and what lies behind them
// Makes the level that its placeholders stand for, and lets them sleep. Where something stands high
// the view follows heights.
void edit_to_play();

// What was made since is gone after a test run, whatever it is; only the trail stays.
std::uint64_t newest_thing();
void remove_since(std::uint64_t thing);

void clear_level();  // nothing is placed any more, and the room is small again
