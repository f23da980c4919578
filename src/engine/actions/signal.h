// A list of listeners, called in the order in which they joined; an error in one is logged and the others are still called. They may join
// and leave at any time, even while the signal is being raised: one that leaves is no longer called, one that joins is called from the next
// time on. A listener may even destroy the signal.
#pragma once
#include "engine/actions/action.h"
#include "engine/log/guard.h"

#include <algorithm>
#include <vector>

namespace Engine {

template <class... Arguments> class Signal {
public:
    using Listener = Action<void(Arguments...)>;

    Signal() = default;
    Signal(const Signal&) = delete;
    Signal& operator=(const Signal&) = delete;
    ~Signal()
    {
        if (list_) std::ranges::fill(list_->listeners, nullptr);
    }

    void Join(Listener listener)
    {
        if (!list_) list_ = std::make_shared<List>();
        auto& listeners = list_->listeners;
        if (listeners.size() == listeners.capacity()) list_->Tidy();  // otherwise ended listeners would pile up until the next call
        listeners.push_back(std::move(listener));
    }
    void Leave(const Listener& listener)
    {
        if (!list_) return;
        auto& listeners = list_->listeners;
        auto place = std::ranges::find_if(listeners, [&](auto& other) { return other && other == listener; });
        if (place == listeners.end()) return;
        *place = nullptr;
        list_->Tidy();
    }
    bool IsHeard() const
    {
        return list_ && std::ranges::any_of(list_->listeners, [](auto& listener) { return bool{listener}; });
    }
    void Raise(Arguments... arguments) const
    {
        if (!list_) return;
        auto list = list_;
        ++list->calls;
        for (std::size_t i = 0, count = list->listeners.size(); i < count; ++i)
            if (auto listener = list->listeners[i]) Guarded([&] { listener(arguments...); });
        --list->calls;
        list->Tidy();
    }

private:
    struct List {
        std::vector<Listener> listeners;
        int calls = 0;
        void Tidy()
        {
            if (!calls) std::erase_if(listeners, [](auto& listener) { return !listener; });
        }
    };
    std::shared_ptr<List> list_;  // null until a listener joins
};

}  // namespace Engine
