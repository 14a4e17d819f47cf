#pragma once
#include "editor/parent_resource.h"

// A cell of painted ground. It joins what lies around it, and sometimes something grows on it.
class Ground : public Kind<Ground, Parent_resource> {
 public:
  void removed() override;
  void alarm2() override;  // something may grow
  void draw(Canvas& canvas) override;

  const char* list() const override { return "SUELO"; }
  void record(Record& file) override;
  void build_for_play() override;
  void placed() override;

  void retile();
  bool grow();  // perhaps a decoration
  void arm_decoration();

 protected:
  void press() override {}  // never picked up

 private:
  int shown() const;  // the frame of its strip
};
