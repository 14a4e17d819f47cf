#pragma once
#include <array>

#include "core/parents/enemyparent.h"
#include "core/words/roles.h"

// A toaster that has torn itself out of its socket: it hops along, and its cord with the plug flies
// behind. Destroyed, it leaves pieces of that where it was a moment ago.
class Chain_vrask_free : public Kind<Chain_vrask_free, Enemyparent> {
 public:
  void create() override;
  void alarm10() override;  // sets off
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;

  bool fallow_vrask = true;  // its cord follows

 protected:
  struct Size {
    Sprite (*look)();                    // in this light
    std::array<Sprite, 4> links, plugs;  // by style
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
  Sprite link_look(int number) const;

  std::array<Place, kMostFrames> old{};  // where it was, a frame ago first
  bool sound = false;                    // was heard since it came into view
};

class Chain_vrask_free_b : public Kind<Chain_vrask_free_b, Chain_vrask_free> {
 protected:
  const Size& size() const override;
};
