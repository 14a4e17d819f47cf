#pragma once
#include <array>

#include "core/parents/enemyparent.h"
#include "core/words/roles.h"

// A biter that has torn itself off its post: it hops along and drags the rest of its string behind,
// which hangs where it was a moment ago.
class Chain_vrask_free : public Kind<Chain_vrask_free, Enemyparent> {
 public:
  void create() override;
  void alarm10() override;  // sets off
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;

  bool fallow_vrask = true;  // its string follows

 protected:
  struct Size {
    Sprite (*look)();  // in this light
    std::array<Sprite, 4> links;
    double hop, swimming_hop;
    int closeness;  // frames between two links
  };
  virtual const Size& size() const;

 private:
  static constexpr int kLinks = 4, kMostFrames = 56;
  struct Place {
    double x, y;
  };
  const Place& link(int number) const;

  std::array<Place, kMostFrames> old{};  // where it was, a frame ago first
  bool sound = false;                    // was heard since it came into view
};

class Chain_vrask_free_b : public Kind<Chain_vrask_free_b, Chain_vrask_free> {
 protected:
  const Size& size() const override;
};
