#pragma once
#include <string>
#include <vector>

#include "engine/picture/canvas.h"

// Asks the player for a line of text, in a box over the finished picture. While it is open the
// keyboard, the mouse buttons and the pads are its own; the game goes on behind it.
class TextDialog {
 public:
  void ask(int request, const std::string& question, const std::string& proposal);
  bool open() const { return !questions_.empty(); }
  void frame();  // once the frame's input is known, before the game sees it
  void draw(Canvas& finished, const Font& font) const;

 private:
  struct Question {
    int request;
    std::string text, proposal;
  };
  void begin();
  void end(bool confirmed);
  std::vector<Question> questions_;  // the first is on screen
  std::string games_text_;           // what the game's own field had typed
};
extern TextDialog text_dialog;
