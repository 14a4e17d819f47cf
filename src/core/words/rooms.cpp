#include "core/words/rooms.h"

namespace {
void nothing() {}
}  // namespace

const Room rm_desafio_super_pelto{"rm_desafio_super_pelto", kScreenWidth, kScreenHeight, nothing};
