// A list of subscribers, called in the order of subscribing. Whoever leaves while they are being called is passed over from then on;
// whoever joins meanwhile waits for the next time. The event may go away while it calls.
#pragma once
#include "engine/actions/action.h"

#include <vector>

namespace Halvene {

template <class... Arguments> class Event {
public:
    using Handler = Engine::Action<void(Arguments...)>;

    Event() = default;
    Event(const Event&) = delete;
    Event& operator=(const Event&) = delete;
    ~Event()
    {
        if (list_)
            for (auto& handler : list_->handlers) handler = nullptr;
    }

    void Subscribe(Handler handler)
    {
        if (!list_) list_ = std::make_shared<List>();
        list_->handlers.push_back(std::move(handler));
    }
    void Unsubscribe(const Handler& handler)  // the latest of equal ones; nothing when there is none
    {
        if (!list_) return;
        auto& handlers = list_->handlers;
        for (auto i = handlers.size(); i-- > 0;)
            if (handlers[i] && handlers[i] == handler) {
                handlers[i] = nullptr;
                if (!list_->calls) list_->RemoveGaps();
                return;
            }
    }
    bool HasSubscribers() const { return list_ && !list_->handlers.empty(); }

    void Raise(Arguments... arguments) const
    {
        if (!HasSubscribers()) return;
        Call call{list_};
        for (std::size_t i = 0, count = call.list->handlers.size(); i < count; ++i)
            if (Handler handler = call.list->handlers[i]) handler(arguments...);
    }

private:
    struct List {
        std::vector<Handler> handlers;
        int calls = 0;
        void RemoveGaps()
        {
            std::erase_if(handlers, [](const Handler& handler) { return !handler; });
        }
    };
    struct Call {
        explicit Call(std::shared_ptr<List> called) : list(std::move(called)) { ++list->calls; }
        Call(const Call&) = delete;
        ~Call()
        {
            if (--list->calls == 0) list->RemoveGaps();
        }
        std::shared_ptr<List> list;
    };
    std::shared_ptr<List> list_;
};

}  // namespace Halvene
