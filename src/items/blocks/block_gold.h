#pragma once
#include "core/parents/blockparent.h"
#include "core/words/roles.h"

// Many coins, then a burst of them. A hero without a helmet who hits it from below wears it.
class Block_gold : public Kind<Block_gold, Blockparent>, public Struck, public CoinStore {
 public:
  void create() override;
  void alarm1() override;
  void alarm4() override { cointime = 2; }
  void release_contents() override;
  void struck(Hero& hero) override;

  int cointime = 0;  // 1 while the time runs, 2 after it
  int cont_coin = 0;

 private:
  void burst();
};
