#include "items/blocks/block_rock.h"

#include "core/words/styles.h"
#include "items/blocks/theme_looks.h"

void Block_rock::create() {
  dress_as_rock(*this);
  shard = sprite == spr<"spr_madera"> ? spr<"spr_madera_shard"> : in_style<"rock_shard">();
}

void Block_ice::create() {
  sprite = ice_sprite();
  frame_speed = 0;
  shard = in_style<"ice_shard">();
}
