#pragma once

extern const char* const kAssetFile;

// Once in a program. Those without the game don't have it.
[[gnu::weak]] void load_test_assets();
