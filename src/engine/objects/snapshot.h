#pragma once
#include <memory>
#include <vector>

namespace Engine {

// A copy to walk over, since every hook may change the tree. What is destroyed meanwhile stays in memory until the frame is over.
template <class T> std::vector<T*> Snapshot(const std::vector<std::unique_ptr<T>>& owned)
{
    std::vector<T*> all;
    all.reserve(owned.size());
    for (auto& one : owned) all.push_back(one.get());
    return all;
}

}  // namespace Engine
