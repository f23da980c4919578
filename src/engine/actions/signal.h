// A list of listeners. They may join and leave at any time, also while the signal is raised; an error in one is logged and the others go
// on.
#pragma once
#include "engine/actions/action.h"
#include "engine/log/guard.h"

#include <algorithm>
#include <vector>

namespace Engine {

template <class... Arguments> class Signal {
public:
    using Listener = Action<void(Arguments...)>;

    void Join(Listener listener) { listeners_.push_back(std::move(listener)); }
    void Leave(const Listener& listener)
    {
        if (auto place = std::ranges::find(listeners_, listener); place != listeners_.end()) *place = nullptr;
    }
    void Raise(Arguments... arguments)
    {
        ++depth_;
        for (std::size_t i = 0; i < listeners_.size(); ++i)
            if (auto listener = listeners_[i]) Guarded([&] { listener(arguments...); });
        if (--depth_ == 0) std::erase(listeners_, nullptr);
    }

private:
    std::vector<Listener> listeners_;
    int depth_ = 0;
};

}  // namespace Engine
