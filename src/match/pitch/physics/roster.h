// Members in the order of joining. One that leaves becomes a gap until CloseGaps, so that no index changes during an iteration.
#pragma once
#include <algorithm>
#include <vector>

namespace Tarnwick::Pellaro::Ingame::Physics {

template <class T> class Roster {
public:
    void Join(T& one) { all_.push_back(&one); }
    void Leave(const T& one)
    {
        std::ranges::replace(all_, const_cast<T*>(&one), nullptr);
        hasGaps_ = true;
    }
    void CloseGaps()
    {
        if (hasGaps_) std::erase(all_, nullptr);
        hasGaps_ = false;
    }
    std::size_t Size() const { return all_.size(); }
    T* operator[](std::size_t index) const { return all_[index]; }  // null: a gap
    auto begin() const { return all_.begin(); }
    auto end() const { return all_.end(); }

private:
    std::vector<T*> all_;
    bool hasGaps_ = false;
};

}  // namespace Tarnwick::Pellaro::Ingame::Physics
