#pragma once
#include "core/words/online.h"
#include "frontend/online/online_level.h"
#include "ui/sheet.h"

// The levels of all players, page by page in five tabs. One of them holds a form to search with.
// The last page is kept, so that it stands there again when the player comes back from a level.
class Nivelesmundiales : public Kind<Nivelesmundiales, Instance, Sheet> {
 public:
  enum Query { PROMISING, POPULAR, NEWEST, FORM, LIKED, FOUND };

  void create() override;
  void alarm0() override;  // shows the page, or asks for it
  void alarm1() override;  // the server has had its time
  void answered(const Answer& answer) override;

  void open(Query what, int which_page);
  void search(const Fields& fields);
  void try_again();
  bool listens() const { return active && !loading; }

  Query type_consulta = NEWEST;
  int page = 1, pages = 0;
  bool active = false;  // takes presses
  bool loading = true;
  std::array<std::size_t, 7> filters{};  // the form's: which choice of each

 protected:
  void paint(Canvas& canvas) override;

 private:
  void clear_browser();
  void ask_for_page();
  void show(const Listing& listing);
  void fail(const std::string& message, const std::string& code);

  int request_ = 0;
  bool listed_ = false;  // a page has come since he entered
  Fields searched_;
  std::string message_;  // why there is no page; "" there is one
};

inline Nivelesmundiales* browser() { return first<Nivelesmundiales>(); }

// From the farthest to the nearest: the list slides below the covers.
enum BrowserDepth { LIST = kDeskDepth, COVERS = kDeskDepth - 10, TOOLS = kDeskDepth - 20 };
