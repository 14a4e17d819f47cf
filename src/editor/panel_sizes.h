#pragma once

// How many pixels of the view the three panels around the level take, and how many with the tabs
// at their edges: what lies beyond those can be seen and reached.
inline constexpr double kLeftPanel = 54, kRightPanel = 35, kTopPanel = 34;
inline constexpr double kLeftCovered = kLeftPanel + 10, kRightCovered = kRightPanel + 7,
                        kTopCovered = kTopPanel + 10;
