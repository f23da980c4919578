// A list that drops its oldest element when a new one would exceed its capacity.
#pragma once
#include <deque>
#include <stdexcept>
#include <utility>

namespace Tarnwick::inline Utilities {

template <class T> class LimitedCapacityList {
public:
    explicit LimitedCapacityList(int capacity) : capacity_(capacity)
    {
        if (capacity <= 0) throw std::invalid_argument("Capacity must be greater than zero.");
    }

    void Add(T item)
    {
        if (Count() >= capacity_) items_.pop_front();
        items_.push_back(std::move(item));
    }
    void Clear() { items_.clear(); }

    int Count() const { return static_cast<int>(items_.size()); }
    const T& operator[](int index) const  // 0 is the oldest
    {
        if (index < 0 || index >= Count()) throw std::out_of_range("Index is out of range.");
        return items_[index];
    }
    T& operator[](int index) { return const_cast<T&>(std::as_const(*this)[index]); }
    auto begin() const { return items_.begin(); }
    auto end() const { return items_.end(); }

private:
    int capacity_;
    std::deque<T> items_;
};

}  // namespace Tarnwick::inline Utilities
