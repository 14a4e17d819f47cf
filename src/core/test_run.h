#pragma once

// A level that is being tried in the editor goes back to it when an attempt ends.

// The editor's button answers this beside its Kind.
class PlaySwitch {
 public:
  virtual void request_toggle() = 0;  // from playing to editing, or back

 protected:
  ~PlaySwitch() = default;
};

bool end_test_run();  // false: this is no test run
