// The subscribers to one notification, in the order in which they subscribed.
#pragma once
#include "engine/actions/action.h"

#include <algorithm>
#include <concepts>
#include <stdexcept>
#include <vector>

namespace Tarnwick::inline Observable {

inline constexpr bool withCall = true;  // Subscribe({this, &Coins::Show}, withCall): also calls it at once
inline constexpr bool optional = true;  // Unsubscribe({this, &Coins::Show}, optional): no error if it is not subscribed

// A callback. It is no longer called once its object, or the subscriptions that it names, have ended (engine/actions/subscriptions.h).
template <class... Arguments> class Subscriber : public Engine::Action<void(Arguments...)> {
    using Action = Engine::Action<void(Arguments...)>;

public:
    template <class... Called>
        requires std::constructible_from<Action, Called...>
    Subscriber(Called&&... called) : Action(std::forward<Called>(called)...)
    {
        static_assert(EndsInTime<std::decay_t<Called>...>,
                      "A subscribing class must derive from Engine::TaskOwner, or name its Engine::Subscriptions: {shown_, this, …}");
    }

private:
    template <class... Called> static constexpr bool EndsInTime = true;
    template <class Object, class Method> static constexpr bool EndsInTime<Object*, Method> = std::derived_from<Object, Engine::TaskOwner>;
};

// Most stay empty, so they need no more memory than a pointer until someone subscribes.
template <class... Arguments> class Subscribers {
public:
    using Subscriber = Observable::Subscriber<Arguments...>;

    Subscribers() = default;
    Subscribers(const Subscribers&) = delete;
    Subscribers& operator=(const Subscribers&) = delete;
    ~Subscribers()
    {
        if (list_) Walk::EndAll(list_->walk);
    }

    void Add(Subscriber subscriber)
    {
        auto& list = List();
        auto& all = list.subscribers;
        if (all.size() == all.capacity() && !list.walk) std::erase_if(all, [](auto& one) { return !one; });
        all.push_back(std::move(subscriber));
        ++list.changes;
    }
    // Removes the first equal subscriber.
    void Remove(const Subscriber& subscriber, bool isOptional)
    {
        if (list_ && list_->Remove(subscriber)) return;
        if (subscriber && !isOptional && !(list_ && list_->wasCleared))
            throw std::invalid_argument(
                "Given method to unsubscribe was not found on subscriber list! (Did you use lambda expression to subscribe?)");
    }
    void Clear()
    {
        auto& list = List();
        list.subscribers.clear();
        list.wasCleared = true;
        ++list.changes;
    }
    bool Contains(const Subscriber& subscriber) const { return list_ && list_->Find(subscriber) != list_->subscribers.end(); }

    // Subscribers may be added and removed meanwhile. New ones are still called. If the one being called, or one before it, is removed, the
    // next one moves into its place and misses this notification. Returns whether this list still exists: a subscriber may destroy its
    // owner.
    bool Notify(Arguments... arguments) const
    {
        return ForEach([&](const Subscriber& subscriber) { subscriber(arguments...); });
    }
    template <class Call> bool ForEach(Call call) const
    {
        if (!list_) return true;
        Walk walk(*list_);
        while (auto* next = walk.Next()) call(*next);
        return walk.IsOn();
    }
    // Throws if a subscriber is added or removed meanwhile.
    bool NotifyUnchanged(Arguments... arguments) const
    {
        if (!list_) return true;
        Walk walk(*list_);
        auto before = list_->changes;
        while (auto* next = walk.Next()) {
            (*next)(arguments...);
            if (walk.IsOn() && list_->changes != before)
                throw std::logic_error("the subscribers of a collection changed while they were notified");
        }
        return walk.IsOn();
    }

private:
    class Walk;
    struct Listed {
        std::vector<Subscriber> subscribers;
        Walk* walk = nullptr;  // the innermost notification that is under way
        unsigned changes = 0;
        bool wasCleared = false;  // then unsubscribing later is not an error

        auto Find(const Subscriber& subscriber) const
        {
            return std::ranges::find_if(subscribers, [&](auto& one) { return one && one == subscriber; });
        }
        bool Remove(const Subscriber& subscriber)
        {
            auto found = Find(subscriber);
            if (found == subscribers.end()) return false;
            subscribers.erase(found);
            ++changes;
            return true;
        }
    };

    class Walk {
    public:
        explicit Walk(Listed& list) : list_(&list), outer_(std::exchange(list.walk, this)) {}
        Walk(const Walk&) = delete;
        Walk& operator=(const Walk&) = delete;
        ~Walk()
        {
            if (list_) list_->walk = outer_;
        }
        bool IsOn() const { return list_ != nullptr; }
        const Subscriber* Next() { return list_ && place_ < list_->subscribers.size() ? &list_->subscribers[place_++] : nullptr; }
        static void EndAll(Walk* walk)
        {
            for (; walk; walk = walk->outer_) walk->list_ = nullptr;
        }

    private:
        Listed* list_;  // null once it is destroyed
        Walk* outer_;   // the notification during which a subscriber started this one
        std::size_t place_ = 0;
    };

    Listed& List()
    {
        if (!list_) list_ = std::make_unique<Listed>();
        return *list_;
    }

    std::unique_ptr<Listed> list_;  // null until it is needed
};

}  // namespace Tarnwick::inline Observable
