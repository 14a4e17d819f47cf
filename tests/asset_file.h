#pragma once

// Where the build has put the pictures and sounds. A text of its own, so that nothing else is
// compiled anew for another folder.
extern const char* const kAssetFile;
