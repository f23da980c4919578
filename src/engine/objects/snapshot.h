#pragma once
#include <memory>
#include <vector>

namespace Engine {

// A copy to iterate over, since any hook may change the tree. Whatever is destroyed meanwhile stays in memory until the end of the frame.
template <class T> std::vector<T*> Snapshot(const std::vector<std::unique_ptr<T>>& owned)
{
    std::vector<T*> all;
    all.reserve(owned.size());
    for (auto& one : owned) all.push_back(one.get());
    return all;
}

}  // namespace Engine
