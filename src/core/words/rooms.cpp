#include "core/words/rooms.h"

namespace {
void nothing() {}
}  // namespace

const Room rm_title{"rm_title", kLevelWidth, kLevelHeight, nothing};
const Room rm_mundo_niveles{"rm_mundo_niveles", kScreenWidth, kScreenHeight, nothing};
const Room rm_niveles_mundiales{"rm_niveles_mundiales", kScreenWidth, kScreenHeight, nothing};
const Room rm_desafio_super_pelto{"rm_desafio_super_pelto", kScreenWidth, kScreenHeight, nothing};
const Room rm_gameover{"rm_gameover", kScreenWidth, kScreenHeight, nothing};
const Room rm_credito{"rm_credito", kScreenWidth, kScreenHeight, nothing};
