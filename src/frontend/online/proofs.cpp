#include "frontend/online/proofs.h"

#include <algorithm>
#include <optional>
#include <vector>

#include "core/words/online.h"
#include "engine/outside/codes.h"
#include "engine/outside/files.h"
#include "levelfiles/level_file.h"

namespace {

constexpr const char* kProofs = "Cleared.dat";  // one a line, the latest last
constexpr std::size_t kMostProofs = 500;

// Changes with each letter of the level; "" there is none.
std::string proof_of(const std::string& file) {
  const std::optional<std::string> text = verify_pub(level_path(file));
  return text ? hmac_sha1(online.drez, "superado" + *text) : "";
}

std::vector<std::string> read_proofs() { return split_lines(read_file(kProofs).value_or("")); }

void write_proofs(std::vector<std::string> proofs) {
  if (proofs.size() > kMostProofs) proofs.erase(proofs.begin());
  std::string text;
  for (const std::string& proof : proofs) text += proof + '\n';
  write_file(kProofs, text);
}

}  // namespace

void remember_cleared(const std::string& file) {
  if (is_cleared(file)) return;
  std::vector<std::string> proofs = read_proofs();
  proofs.push_back(proof_of(file));
  if (!proofs.back().empty()) write_proofs(std::move(proofs));
}

bool is_cleared(const std::string& file) {
  const std::string proof = proof_of(file);
  return !proof.empty() && std::ranges::count(read_proofs(), proof) > 0;
}

void forget_cleared(const std::string& file) {
  std::vector<std::string> proofs = read_proofs();
  if (std::erase(proofs, proof_of(file)) > 0) write_proofs(std::move(proofs));
}
