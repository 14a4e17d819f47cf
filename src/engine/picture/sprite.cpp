#include "engine/picture/sprite.h"

#include <deque>
#include <string>
#include <unordered_map>

#include "engine/picture/cels.h"
#include "engine/picture/finer.h"

namespace {

constexpr int kUnknownSize = 16;

struct Registry {
  std::vector<const PakRecord*> records;  // by Picture::index; none: not drawn yet
  std::vector<const Picture*> twins;      // likewise; none: it has no finer one
  std::unordered_map<std::string_view, Picture*> by_name;
};

// Filled before main() begins, by the names that code mentions.
Registry& registry() {
  static Registry all;
  return all;
}

}  // namespace

bool detail::list_picture(Picture* picture) {
  Registry& all = registry();
  picture->index = static_cast<int>(all.records.size());
  picture->width = picture->height = kUnknownSize;
  picture->box = {0, 0, kUnknownSize - 1, kUnknownSize - 1};
  all.records.push_back(nullptr);
  all.by_name[picture->name] = picture;
  return true;
}

void load_pictures(const std::vector<PakRecord>& records) {
  static std::deque<std::string> names;
  static std::deque<Picture> unmentioned;  // by code: level files name pictures too
  Registry& all = registry();
  release_all_pictures();
  for (const PakRecord& record : records) {
    if (record.kind != AssetKind::picture) continue;
    PictureHead head = read_head(record);
    auto known = all.by_name.find(record.name);
    Picture* picture = known == all.by_name.end() ? &unmentioned.emplace_back() : known->second;
    if (known == all.by_name.end()) {
      picture->name = names.emplace_back(record.name).c_str();
      detail::list_picture(picture);
    }
    picture->width = head.width;
    picture->height = head.height;
    picture->xorigin = head.xorigin;
    picture->yorigin = head.yorigin;
    picture->frames = head.frames;
    picture->box = {double(head.left), double(head.top), double(head.right), double(head.bottom)};
    picture->exact = head.exact != 0;
    picture->drawn = true;
    all.records[static_cast<std::size_t>(picture->index)] = &record;
  }
  all.twins.assign(all.records.size(), nullptr);
  for (const auto& [name, picture] : all.by_name) {
    const auto twin = all.by_name.find(std::string(name).append(kFinerTwin));
    if (twin != all.by_name.end())
      all.twins[static_cast<std::size_t>(picture->index)] = twin->second;
  }
}

const Picture& as_shown(const Picture& picture) {
  const auto& twins = registry().twins;
  const auto index = static_cast<std::size_t>(picture.index);
  const Picture* twin = finer_pictures && index < twins.size() ? twins[index] : nullptr;
  return twin != nullptr ? *twin : picture;
}

const PakRecord* picture_record(const Picture& picture) {
  return registry().records[static_cast<std::size_t>(picture.index)];
}

const Picture& Sprite::picture() const {
  static const Picture none{.frames = 0};
  return picture_ ? *picture_ : none;
}

bool Sprite::covers(int x, int y) const {
  const Picture& own = picture();
  if (!own.exact)
    return x >= own.box.left && x <= own.box.right && y >= own.box.top && y <= own.box.bottom;
  if (x < 0 || y < 0 || x >= own.width || y >= own.height) return false;
  const std::uint8_t* shape = unpacked(own).body();
  return shape[static_cast<std::size_t>((own.width + 7) / 8 * y + x / 8)] >> (x % 8) & 1;
}

Sprite sprite_named(std::string_view name) {
  auto found = registry().by_name.find(name);
  return found == registry().by_name.end() ? Sprite() : Sprite(found->second);
}

std::vector<Sprite> all_pictures() {
  std::vector<Sprite> all;
  for (const auto& [name, picture] : registry().by_name) all.emplace_back(picture);
  return all;
}
