// The subscribers of one notification, in the order in which they came.
#pragma once
#include "engine/actions/action.h"

#include <algorithm>
#include <concepts>
#include <stdexcept>
#include <vector>

namespace Tarnwick::inline Observable {

inline constexpr bool withCall = true;  // Subscribe({this, &Coins::Show}, withCall): also calls it at once
inline constexpr bool optional = true;  // Unsubscribe({this, &Coins::Show}, optional): no error when it is not subscribed

// Whom to tell. It is told no more once its object has ended, or the subscriptions that it names (engine/actions/subscriptions.h).
template <class... Arguments> class Subscriber : public Engine::Action<void(Arguments...)> {
    using Action = Engine::Action<void(Arguments...)>;

public:
    template <class... Called>
        requires std::constructible_from<Action, Called...>
    Subscriber(Called&&... called) : Action(std::forward<Called>(called)...)
    {
        static_assert(EndsInTime<std::decay_t<Called>...>,
                      "whose member functions subscribe derives from Engine::TaskOwner, or names Engine::Subscriptions: {shown_, this, …}");
    }

private:
    template <class... Called> static constexpr bool EndsInTime = true;
    template <class Object, class Method> static constexpr bool EndsInTime<Object*, Method> = std::derived_from<Object, Engine::TaskOwner>;
};

template <class... Arguments> class Subscribers {
public:
    using Subscriber = Observable::Subscriber<Arguments...>;

    Subscribers() = default;
    Subscribers(const Subscribers&) = delete;
    Subscribers& operator=(const Subscribers&) = delete;
    ~Subscribers() { Walk::EndAll(walk_); }

    void Add(Subscriber subscriber)
    {
        if (subscribers_.size() == subscribers_.capacity() && !walk_) std::erase_if(subscribers_, [](auto& one) { return !one; });
        subscribers_.push_back(std::move(subscriber));
        ++changes_;
    }
    // Takes off the first equal one.
    void Remove(const Subscriber& subscriber, bool isOptional)
    {
        auto found = Find(subscriber);
        if (found != subscribers_.end()) {
            subscribers_.erase(found);
            ++changes_;
        } else if (subscriber && !isOptional && !wereCleared_)
            throw std::invalid_argument(
                "Given method to unsubscribe was not found on subscriber list! (Did you use lambda expression to subscribe?)");
    }
    void Clear()
    {
        subscribers_.clear();
        wereCleared_ = true;
        ++changes_;
    }
    bool Contains(const Subscriber& subscriber) const { return Find(subscriber) != subscribers_.end(); }

    // Subscribers may come and go meanwhile. Newcomers are still called. When the one that is being called leaves, or one before it,
    // the next one moves into its place and misses this notification.
    // Answers whether this list is still there: a subscriber may end its owner.
    bool Notify(Arguments... arguments) const
    {
        return ForEach([&](const Subscriber& subscriber) { subscriber(arguments...); });
    }
    template <class Call> bool ForEach(Call call) const
    {
        Walk walk(*this);
        while (auto* next = walk.Next()) call(*next);
        return walk.IsOn();
    }
    // Raises an error when one comes or goes meanwhile.
    bool NotifyUnchanged(Arguments... arguments) const
    {
        Walk walk(*this);
        auto before = changes_;
        while (auto* next = walk.Next()) {
            (*next)(arguments...);
            if (walk.IsOn() && changes_ != before)
                throw std::logic_error("the subscribers of a collection changed while they were notified");
        }
        return walk.IsOn();
    }

private:
    class Walk {
    public:
        explicit Walk(const Subscribers& list) : list_(&list), outer_(std::exchange(list.walk_, this)) {}
        Walk(const Walk&) = delete;
        Walk& operator=(const Walk&) = delete;
        ~Walk()
        {
            if (list_) list_->walk_ = outer_;
        }
        bool IsOn() const { return list_ != nullptr; }
        const Subscriber* Next() { return list_ && place_ < list_->subscribers_.size() ? &list_->subscribers_[place_++] : nullptr; }
        static void EndAll(Walk* walk)
        {
            for (; walk; walk = walk->outer_) walk->list_ = nullptr;
        }

    private:
        const Subscribers* list_;  // none once it has ended
        Walk* outer_;              // the notification from which a subscriber has begun this one
        std::size_t place_ = 0;
    };

    auto Find(const Subscriber& subscriber) const
    {
        return std::ranges::find_if(subscribers_, [&](auto& one) { return one && one == subscriber; });
    }

    std::vector<Subscriber> subscribers_;
    mutable Walk* walk_ = nullptr;
    unsigned changes_ = 0;
    bool wereCleared_ = false;  // then those who take themselves off later are right
};

}  // namespace Tarnwick::inline Observable
