#include <algorithm>
#include <condition_variable>
#include <cstdio>
#include <cstring>
#include <deque>
#include <map>
#include <mutex>
#include <stdexcept>
#include <thread>
#include <utility>

#include "engine/picture/cels.h"
#include "engine/picture/finer.h"

// When pixels come out of the asset file, and when they leave memory again.

namespace {

// More bytes of pixels stay only while they are in use, which ends so many drawn rooms later.
constexpr std::size_t kRoom = std::size_t{32} << 20;
constexpr long kInUse = 10;

std::size_t shape_bytes(const PictureHead& head) {
  return head.exact ? static_cast<std::size_t>((head.width + 7) / 8) * head.height : 0;
}
std::size_t pixel_count(const PictureHead& head) {
  return std::size_t{head.width} * head.height * head.frames * head.density * head.density;
}

std::unique_ptr<Unpacked> unpack(const PakRecord& record) {
  auto result = std::make_unique<Unpacked>(read_head(record));
  record.unpack(result->body());
  return result;
}

// Two colours and a cross tell at a glance that a drawing is missing, and how large it will be.
std::unique_ptr<Unpacked> placeholder(const Picture& picture) {
  constexpr std::uint32_t kFill = 0x80402040, kMark = 0xffe060e0;
  PictureHead head{};
  head.width = static_cast<std::uint16_t>(picture.width);
  head.height = static_cast<std::uint16_t>(picture.height);
  head.frames = static_cast<std::uint16_t>(picture.frames);
  head.density = 1;
  head.exact = picture.exact;
  auto result = std::make_unique<Unpacked>(head);
  std::fill_n(result->body(), result->shape_size, 0xff);
  std::uint32_t* pixel = result->pixels;
  for (int row = 0; row < picture.height * picture.frames; ++row) {
    int y = row % picture.height, cross = y * picture.width / picture.height;
    for (int x = 0; x < picture.width; ++x) {
      bool rim = x == 0 || y == 0 || x == picture.width - 1 || y == picture.height - 1;
      *pixel++ = rim || x == cross || x == picture.width - 1 - cross ? kMark : kFill;
    }
  }
  return result;
}

// Unpacks on a thread of its own what will soon be drawn.
class Ahead {
 public:
  ~Ahead() {
    if (!thread_.joinable()) return;
    {
      std::lock_guard lock(mutex_);
      closing_ = true;
    }
    wake_.notify_one();
    thread_.join();
  }

  void add(const Picture& picture, int density) {
    {
      std::lock_guard lock(mutex_);
      waiting_.push_back({&picture, picture, picture_record(picture), density});
    }
    if (!thread_.joinable()) thread_ = std::thread([this] { work(); });
    wake_.notify_one();
  }
  // None: nobody has begun it, and now nobody will.
  std::unique_ptr<Unpacked> take(const Picture& picture) {
    std::unique_lock lock(mutex_);
    auto is_it = [&picture](const Order& order) { return order.who == &picture; };
    if (std::erase_if(waiting_, is_it) > 0) return nullptr;
    finished_.wait(lock, [&] { return done_.contains(&picture); });
    return std::move(done_.extract(&picture).mapped());
  }
  std::vector<const Picture*> finished() {
    std::vector<const Picture*> list;
    std::lock_guard lock(mutex_);
    for (const auto& [picture, pixels] : done_) list.push_back(picture);
    return list;
  }

 private:
  struct Order {
    const Picture* who;
    Picture picture;  // as it is now: at the program's end it may be gone first
    const PakRecord* record;
    int density;
  };

  void work() {
    std::unique_lock lock(mutex_);
    for (;;) {
      wake_.wait(lock, [this] { return closing_ || !waiting_.empty(); });
      if (closing_) return;
      const Order order = waiting_.front();
      waiting_.pop_front();
      lock.unlock();
      std::unique_ptr<Unpacked> pixels;
      try {
        pixels = unpack(*order.record);
        cels(*pixels, order.picture, order.density);
      } catch (const std::runtime_error&) {
        pixels.reset();  // whoever takes it meets the same, and tells
      }
      lock.lock();
      done_[order.who] = std::move(pixels);
      finished_.notify_one();
    }
  }

  std::mutex mutex_;
  std::condition_variable wake_, finished_;
  std::deque<Order> waiting_;
  std::map<const Picture*, std::unique_ptr<Unpacked>> done_;
  bool closing_ = false;
  std::thread thread_;
};

struct Shelf {
  const Picture* picture = nullptr;
  std::unique_ptr<Unpacked> pixels;
  bool ordered = false;  // on the other thread
  bool damaged = false;
  long used = 0;  // the last room drawn with it
};

long rooms_drawn = 0;
bool grown = false;  // since memory was last looked at
Ahead ahead;

std::vector<Shelf> shelves;  // by Picture::index

Shelf& shelf(const Picture& picture) {
  auto index = static_cast<std::size_t>(picture.index);
  if (index >= shelves.size()) shelves.resize(index + 1);
  shelves[index].picture = &picture;
  return shelves[index];
}

}  // namespace

Unpacked::Unpacked(const PictureHead& head)
    : density(head.density),
      width(head.width * head.density),
      shape_size(shape_bytes(head)),
      count(pixel_count(head)),
      memory(std::make_unique_for_overwrite<std::uint32_t[]>((shape_size + 3) / 4 + count)),
      pixels(memory.get() + (shape_size + 3) / 4) {}

std::uint8_t* Unpacked::body() { return reinterpret_cast<std::uint8_t*>(pixels) - shape_size; }

std::size_t Unpacked::bytes() const {
  const std::size_t scaled = cels[0].scaled.size() + cels[1].scaled.size() + turned.scaled.size();
  return (count + scaled) * sizeof *pixels;
}

PictureHead read_head(const PakRecord& record) {
  PictureHead head{};
  bool sound = record.head.size() == sizeof head;
  if (sound) {
    std::memcpy(&head, record.head.data(), sizeof head);
    sound = head.width > 0 && head.height > 0 && head.frames > 0 &&
            (head.density == 1 || head.density == 2) &&
            record.body_size == shape_bytes(head) + pixel_count(head) * sizeof(std::uint32_t);
  }
  if (!sound) throw std::runtime_error("damaged picture: " + std::string(record.name));
  return head;
}

Unpacked& unpacked(const Picture& picture) {
  Shelf& own = shelf(picture);
  own.used = rooms_drawn;
  if (own.pixels) return *own.pixels;
  grown = true;
  if (std::exchange(own.ordered, false)) own.pixels = ahead.take(picture);
  const PakRecord* record = picture_record(picture);
  if (!own.pixels && record != nullptr && !own.damaged) try {
      own.pixels = unpack(*record);
    } catch (const std::runtime_error&) {
      own.damaged = true;
      std::fprintf(stderr,
                   "La imagen %s está dañada: en su lugar se ve un recuadro con una cruz.\n",
                   picture.name);
    }
  if (!own.pixels) own.pixels = placeholder(picture);
  return *own.pixels;
}

void prepare(Sprite sprite, int density) {
  if (!sprite || !sprite.picture().drawn) return;
  const Picture& shown = as_shown(sprite.picture());
  Shelf& own = shelf(shown);
  own.used = rooms_drawn;
  if (own.pixels || own.ordered || own.damaged) return;
  own.ordered = true;
  ahead.add(shown, density);
}

std::size_t unpacked_bytes() {
  std::size_t bytes = 0;
  for (const Shelf& one : shelves)
    if (one.pixels) bytes += one.pixels->bytes();
  return bytes;
}

void release_unused_pictures() {
  ++rooms_drawn;
  for (const Picture* picture : ahead.finished()) unpacked(*picture);
  if (!std::exchange(grown, false)) return;
  std::size_t bytes = unpacked_bytes();
  if (bytes <= kRoom) return;
  std::vector<Shelf*> unused;
  for (Shelf& one : shelves)
    if (one.pixels && one.used + kInUse < rooms_drawn) unused.push_back(&one);
  std::sort(unused.begin(), unused.end(),
            [](const Shelf* a, const Shelf* b) { return a->used < b->used; });
  for (Shelf* one : unused) {
    if (bytes <= kRoom) break;
    bytes -= one->pixels->bytes();
    one->pixels.reset();
  }
}

void release_all_pictures() {
  for (Shelf& one : shelves)
    if (one.ordered) ahead.take(*one.picture);
  shelves.clear();
}
