#pragma once
#include <cstdint>

class Instance;

// A kept reference. Reads as none once its thing is removed, for ever, and while it sleeps.
template <class T = Instance>
class Ref {
 public:
  Ref() = default;
  Ref(const T* thing);
  Ref(const T& thing) : Ref(&thing) {}
  T* get() const;
  T* even_asleep() const;  // to wake it, or to reach into it while it sleeps
  explicit operator bool() const { return get() != nullptr; }
  T* operator->() const { return get(); }
  T& operator*() const { return *get(); }
  bool operator==(const Ref&) const = default;
  bool operator==(const T* thing) const { return get() == thing; }

 private:
  std::uint32_t slot_ = 0;
  std::uint64_t id_ = 0;
};
