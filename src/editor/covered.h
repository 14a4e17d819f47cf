#pragma once

// Pulling the level's first or last ground takes away what it comes over, and what then lies beyond
// the level's end. That is no part of the level any more. But whoever only wanted to see how it
// would be shorter has it back as soon as he pulls them off its place again, even if he has saved
// the level and opened it meanwhile.
void before_pull();
void after_pull();                  // the grounds have cleared their place
void lay_covered(bool same_level);  // as it was left there, or saved
