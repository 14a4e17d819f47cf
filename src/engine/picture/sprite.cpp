#include "engine/picture/sprite.h"

#include <cstring>
#include <deque>
#include <stdexcept>
#include <string>
#include <unordered_map>

#include "engine/picture/cels.h"
#include "engine/picture/picture_format.h"

namespace {

constexpr int kUnknownSize = 16;

struct Source {
  const PakRecord* record = nullptr;  // none: not drawn yet
  std::unique_ptr<Unpacked> unpacked;
};

struct Registry {
  std::vector<Source> sources;  // by Picture::index
  std::unordered_map<std::string_view, Picture*> by_name;
};

// Filled before main() begins, by the names that code mentions.
Registry& registry() {
  static Registry all;
  return all;
}

std::size_t shape_size(const PictureHead& head) {
  return head.exact ? static_cast<std::size_t>((head.width + 7) / 8) * head.height : 0;
}

PictureHead read_head(const PakRecord& record) {
  PictureHead head{};
  bool sound = record.head.size() == sizeof head;
  if (sound) {
    std::memcpy(&head, record.head.data(), sizeof head);
    std::size_t pixels =
        std::size_t{head.width} * head.height * head.frames * head.density * head.density;
    sound = head.width > 0 && head.height > 0 && head.frames > 0 &&
            (head.density == 1 || head.density == 2) &&
            record.body_size == shape_size(head) + pixels * sizeof(std::uint32_t);
  }
  if (!sound) throw std::runtime_error("damaged picture: " + std::string(record.name));
  return head;
}

// Two colours and a cross tell at a glance that a drawing is missing, and how large it will be.
Unpacked placeholder(const Picture& picture) {
  constexpr std::uint32_t kFill = 0x80402040, kMark = 0xffe060e0;
  Unpacked result;
  for (int y = 0; y < picture.height; ++y) {
    int cross = y * picture.width / picture.height;
    for (int x = 0; x < picture.width; ++x) {
      bool rim = x == 0 || y == 0 || x == picture.width - 1 || y == picture.height - 1;
      bool marked = rim || x == cross || x == picture.width - 1 - cross;
      result.pixels.push_back(marked ? kMark : kFill);
    }
  }
  return result;
}

Unpacked unpack(const PakRecord& record) {
  PictureHead head = read_head(record);
  Bytes body = record.unpack();
  auto frames = body.begin() + static_cast<std::ptrdiff_t>(shape_size(head));
  Unpacked result{head.density, Bytes(body.begin(), frames), {}, {}};
  result.pixels.resize(static_cast<std::size_t>(body.end() - frames) / sizeof(std::uint32_t));
  std::memcpy(result.pixels.data(), &*frames, result.pixels.size() * sizeof(std::uint32_t));
  return result;
}

}  // namespace

bool detail::list_picture(Picture* picture) {
  Registry& all = registry();
  picture->index = static_cast<int>(all.sources.size());
  picture->width = picture->height = kUnknownSize;
  picture->box = {0, 0, kUnknownSize - 1, kUnknownSize - 1};
  all.sources.emplace_back();
  all.by_name[picture->name] = picture;
  return true;
}

void load_pictures(const std::vector<PakRecord>& records) {
  static std::deque<std::string> names;
  static std::deque<Picture> unmentioned;  // by code: level files name pictures too
  Registry& all = registry();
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
    all.sources[static_cast<std::size_t>(picture->index)] = {&record, nullptr};
  }
}

Unpacked& unpacked(const Picture& picture) {
  Source& source = registry().sources[static_cast<std::size_t>(picture.index)];
  if (!source.unpacked)
    source.unpacked =
        std::make_unique<Unpacked>(source.record ? unpack(*source.record) : placeholder(picture));
  return *source.unpacked;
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
  const Bytes& shape = unpacked(own).shape;
  return shape[static_cast<std::size_t>((own.width + 7) / 8 * y + x / 8)] >> (x % 8) & 1;
}

Sprite sprite_named(std::string_view name) {
  auto found = registry().by_name.find(name);
  return found == registry().by_name.end() ? Sprite() : Sprite(found->second);
}
