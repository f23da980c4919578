// The subscribers of one notification, in the order in which they came.
#pragma once
#include "engine/actions/action.h"

#include <algorithm>
#include <stdexcept>
#include <vector>

namespace Tarnwick::inline Observable {

inline constexpr bool withCall = true;  // Subscribe({this, &Coins::Show}, withCall): also calls it at once
inline constexpr bool optional = true;  // Unsubscribe({this, &Coins::Show}, optional): no error when it is not subscribed

template <class... Arguments> class Subscribers {
public:
    using Subscriber = Engine::Action<void(Arguments...)>;

    void Add(Subscriber subscriber)
    {
        subscribers_.push_back(std::move(subscriber));
        ++changes_;
    }
    // Takes off the first equal one.
    void Remove(const Subscriber& subscriber, bool isOptional)
    {
        auto found = std::ranges::find(subscribers_, subscriber);
        if (found != subscribers_.end()) {
            subscribers_.erase(found);
            ++changes_;
        } else if (!isOptional && !wereCleared_)
            throw std::invalid_argument(
                "Given method to unsubscribe was not found on subscriber list! (Did you use lambda expression to subscribe?)");
    }
    void Clear()
    {
        subscribers_.clear();
        wereCleared_ = true;
        ++changes_;
    }
    bool Contains(const Subscriber& subscriber) const { return std::ranges::find(subscribers_, subscriber) != subscribers_.end(); }

    // Subscribers may come and go meanwhile. Newcomers are still called. When the one that is being called leaves, or one before it,
    // the next one moves into its place and misses this notification.
    void Notify(Arguments... arguments) const
    {
        for (std::size_t i = 0; i < subscribers_.size(); ++i) Call(i, arguments...);
    }
    // Raises an error when one comes or goes meanwhile.
    void NotifyUnchanged(Arguments... arguments) const
    {
        auto before = changes_;
        for (std::size_t i = 0; i < subscribers_.size(); ++i) {
            Call(i, arguments...);
            if (changes_ != before) throw std::logic_error("the subscribers of a collection changed while they were notified");
        }
    }

private:
    void Call(std::size_t place, Arguments... arguments) const
    {
        auto subscriber = subscribers_[place];  // stays alive when it takes itself off
        if (subscriber) subscriber(arguments...);
    }

    std::vector<Subscriber> subscribers_;
    unsigned changes_ = 0;
    bool wereCleared_ = false;  // then those who take themselves off later are right
};

}  // namespace Tarnwick::inline Observable
