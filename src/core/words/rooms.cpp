#include "core/words/rooms.h"

namespace {
void nothing() {}
}  // namespace

const Room rm_mundo_niveles{"rm_mundo_niveles", kScreenWidth, kScreenHeight, nothing};
const Room rm_niveles_mundiales{"rm_niveles_mundiales", kScreenWidth, kScreenHeight, nothing};
const Room rm_desafio_super_pelto{"rm_desafio_super_pelto", kScreenWidth, kScreenHeight, nothing};
