#include "art/picture.h"

#include <algorithm>
#include <atomic>
#include <cmath>
#include <cstring>
#include <map>
#include <stdexcept>
#include <thread>

#include "art/backdrops/scenery.h"
#include "art/bodies.h"
#include "art/recipe.h"
#include "engine/picture/picture_format.h"
#include "tools/job.h"

namespace art {

namespace {

Entries& entries() {
  static Entries all;
  return all;
}

Style style_of(const Entry& entry, int frame) {
  if (!entry.looks.empty()) return entry.looks[static_cast<std::size_t>(frame)];
  return entry.style_frames ? static_cast<Style>(frame % kStyles) : entry.style;
}

Role role_of(const Entry& entry, int frame) {
  return entry.roles ? entry.roles(style_of(entry, frame), frame)
                     : entry.role.value_or(Role::plain);
}

Figure drawn(const Entry& entry, int frame) {
  draw_backdrop(kBackdropWidth);  // whatever this thread has drawn before
  return entry.drawing(style_of(entry, frame), entry.style_frames ? frame / kStyles : frame);
}

std::string name_in(Style style, const std::string& thing) {
  static constexpr const char* kStarts[] = {"spr_ORVO_", "spr_TESK_", "spr_", "spr_KAVRA_"};
  return kStarts[style] + thing;
}

Box box_of(const Frame& frame) {
  bool whole = frame.box.right == -1 && frame.box.bottom == -1;
  return whole ? Box{0, 0, frame.width - 1.0, frame.height - 1.0} : frame.box;
}

// Each hand builds whoever stands on feet of his own.
Figure figure_of(const Entry& entry, int frame) {
  const Box box = box_of(entry.frame);
  const Figure figure = drawn(entry, frame);
  if (box.right < box.left || role_of(entry, frame) != Role::enemy) return figure;
  return built_by(style_of(entry, frame), figure, {(box.left + box.right + 1) / 2, box.bottom});
}

// The first frame's outline as it is drawn, before a style's hand cuts it: the rules are the same
// in all of them.
Bytes exact_shape(const Entry& entry) {
  Image image = render(drawn(entry, 0), PELK, entry.frame.width, entry.frame.height);
  std::size_t row = static_cast<std::size_t>(image.width + 7) / 8;
  Bytes bits(row * static_cast<std::size_t>(image.height));
  for (int y = 0; y < image.height; ++y)
    for (int x = 0; x < image.width; ++x)
      if (image.at(x, y) >> 24 != 0)
        bits[static_cast<std::size_t>(y) * row + static_cast<std::size_t>(x / 8)] |=
            static_cast<std::uint8_t>(1 << x % 8);
  return bits;
}

Image image_of(const Entry& entry, int frame, const Figure& figure) {
  const Style style = style_of(entry, frame);
  Image image = render(figure, style, entry.frame.width, entry.frame.height, role_of(entry, frame));
  if (entry.view) return before(entry.view(frame), image);
  return density(style) == density(entry) ? std::move(image) : enlarged(image, density(entry));
}

Baked bake(const Entry& entry) {
  const Frame& frame = entry.frame;
  Box box = box_of(frame);
  auto number = [](double v) { return static_cast<std::int16_t>(v); };
  PictureHead head{static_cast<std::uint16_t>(frame.width),
                   static_cast<std::uint16_t>(frame.height),
                   number(frame.xorigin),
                   number(frame.yorigin),
                   static_cast<std::uint16_t>(frame.frames),
                   static_cast<std::uint8_t>(density(entry)),
                   frame.exact,
                   number(box.left),
                   number(box.top),
                   number(box.right),
                   number(box.bottom)};
  Baked baked;
  baked.head.resize(sizeof head);
  std::memcpy(baked.head.data(), &head, sizeof head);
  if (frame.exact) baked.body = exact_shape(entry);
  std::string cut;
  for (int i = 0; i < frame.frames; ++i) {
    const Figure figure = figure_of(entry, i);
    const int lost =
        entry.role == Role::backdrop ? 0 : lost_pixels(figure, frame.width, frame.height);
    if (lost > 0) cut += " " + std::to_string(i) + " (" + std::to_string(lost) + " pixels)";
    const Image image = image_of(entry, i, figure);
    const auto* bytes = reinterpret_cast<const std::uint8_t*>(image.pixels.data());
    baked.body.insert(baked.body.end(), bytes, bytes + image.pixels.size() * 4);
  }
  if (!cut.empty())
    throw std::runtime_error("cut off by its frame; if that is meant, its drawing runs_on():" +
                             cut);
  return baked;
}

}  // namespace

Entries in_style(Style style, const std::string& name, const Frame& frame, const Drawing& drawing) {
  return {{name, frame, drawing, style}};
}

Entries in_all_styles(const std::array<std::string, kStyles>& names, const Frame& frame,
                      const Drawing& drawing) {
  Entries made;
  for (int i = 0; i < kStyles; ++i)
    made.push_back({names[static_cast<std::size_t>(i)], frame, drawing, static_cast<Style>(i)});
  if (frame.kavra_frames > 0) made[KAVRA].frame.frames = frame.kavra_frames;
  return made;
}

Entries in_all_styles(const std::string& name, const Frame& frame, const Drawing& drawing) {
  return in_all_styles(
      {name_in(ORVO, name), name_in(TESK, name), name_in(PELK, name), name_in(KAVRA, name)}, frame,
      drawing);
}

Entries in_styles(const std::vector<Style>& styles, const std::string& name, const Frame& frame,
                  const Drawing& drawing) {
  Entries made;
  for (Style style : styles) made += in_style(style, name_in(style, name), frame, drawing);
  return made;
}

Entries& operator+=(Entries& entries, const Entries& more) {
  entries.insert(entries.end(), more.begin(), more.end());
  return entries;
}

Entries one_sheet(const std::string& name, Frame frame, const Drawing& drawing) {
  frame.frames *= kStyles;
  return {{name, frame, drawing, KAVRA, true}};
}

Entries mixed_sheet(const std::string& name, const Frame& frame, const std::vector<Style>& looks,
                    const Drawing& drawing) {
  Entry sheet{name, frame, drawing, KAVRA};
  sheet.looks = looks;
  return {sheet};
}

Entries placeholder(const std::string& name, Frame frame, const Drawing& drawing, int dx, int dy) {
  frame.frames = 1;
  frame.xorigin -= dx;
  frame.yorigin -= dy;
  return one_sheet(name, frame, drawing);
}
Entries with_placeholder(const std::string& name, const Frame& frame, const Drawing& drawing,
                         int dx, int dy) {
  Entries all = in_all_styles(name, frame, drawing);
  return all += placeholder("spr_" + name + "_res", frame, drawing, dx, dy);
}

Entries as(Role role, Entries entries) {
  for (Entry& entry : entries) entry.role = role;
  return entries;
}

Pictures::Pictures(std::initializer_list<Entries> groups, std::source_location drawn) {
  const Role usual = role_in(drawn.file_name());
  for (const Entries& group : groups)
    for (Entry entry : group) {
      entry.role = entry.role.value_or(usual);
      entries().push_back(std::move(entry));
    }
}

const Entries& all_entries() { return entries(); }

const Entry* entry_named(const std::string& name) {
  static const auto all = [] {
    std::map<std::string, const Entry*> named;
    for (const Entry& entry : all_entries()) named.emplace(entry.name, &entry);
    return named;
  }();
  const auto found = all.find(name);
  return found == all.end() ? nullptr : found->second;
}

int density(const Entry& entry) { return density(entry.style); }

Image enlarged(const Image& small, int factor) {
  Image big{small.width * factor, small.height * factor, {}};
  big.pixels.resize(small.pixels.size() * static_cast<std::size_t>(factor * factor));
  for (int y = 0; y < big.height; ++y)
    for (int x = 0; x < big.width; ++x) big.at(x, y) = small.at(x / factor, y / factor);
  return big;
}

std::vector<Image> frames_of(const Entry& entry) {
  std::vector<Image> images;
  for (int i = 0; i < entry.frame.frames; ++i)
    images.push_back(image_of(entry, i, figure_of(entry, i)));
  return images;
}

std::uint64_t recipe_of(const Entry& entry) {
  const Frame& frame = entry.frame;
  Box box = box_of(frame);
  Recipe recipe;
  for (double v : {double(frame.width), double(frame.height), double(frame.xorigin),
                   double(frame.yorigin), double(frame.frames), double(frame.exact), box.left,
                   box.top, box.right, box.bottom, double(entry.style), double(entry.style_frames)})
    recipe.add(v);
  for (Style look : entry.looks) recipe.add(double(look));
  for (int i = 0; i < frame.frames; ++i) {
    const Role role = role_of(entry, i);
    recipe.add(renderer_recipe(role));
    recipe.add(made_by(style_of(entry, i), role, figure_of(entry, i)), frame.width, frame.height);
  }
  if (entry.view)
    for (int i = 0; i < frame.frames; ++i) add(recipe, entry.view(i), frame.width * density(entry));
  return recipe.value();
}

}  // namespace art

std::vector<Job> picture_jobs() {
  const art::Entries& entries = art::all_entries();
  std::vector<Job> jobs(entries.size());
  std::atomic<std::size_t> next = 0;
  auto work = [&] {
    for (std::size_t i; (i = next++) < jobs.size();) {
      const art::Entry& entry = entries[i];
      jobs[i] = {AssetKind::picture, entry.name, art::recipe_of(entry),
                 [&entry] { return art::bake(entry); }};
    }
  };
  std::vector<std::jthread> workers;
  for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
    workers.emplace_back(work);
  workers.clear();
  return jobs;
}
