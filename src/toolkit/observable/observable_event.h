// An event that its owner fires and others subscribe to through IReadOnlyObservableEvent. It may have arguments:
//     ObservableEvent<> OnAction;
//     ObservableEvent<GoalData> OnGoal;
#pragma once
#include "toolkit/observable/subscribers.h"

namespace Tarnwick::inline Observable {

// The subscriber lists are mutable so that a const reference, as IReadOnlyObservableEvent gives,
// can subscribe and unsubscribe but not fire.
template <class... Arguments> class ObservableEvent {
public:
    ObservableEvent() = default;
    ObservableEvent(const ObservableEvent&) = delete;
    ObservableEvent& operator=(const ObservableEvent&) = delete;

    // Subscribers without parameters are called first.
    void Fire(const Arguments&... arguments)
    {
        // Notify returns false if a subscriber destroyed this event; the second list is then gone
        // and must not be touched.
        if (plainSubscribers_.Notify()) subscribers_.Notify(arguments...);
    }

    void Subscribe(Subscriber<> subscriber, bool callNow = false) const
    {
        // Added as a copy because the subscriber may still be called below.
        plainSubscribers_.Add(subscriber);
        if (callNow) subscriber();
    }
    // There is no immediate call here, as the event keeps no arguments to pass.
    void Subscribe(Subscriber<const Arguments&...> subscriber) const { subscribers_.Add(std::move(subscriber)); }
    // Does nothing if it is not subscribed.
    void Unsubscribe(const Subscriber<>& subscriber) const { plainSubscribers_.Remove(subscriber, optional); }
    void Unsubscribe(const Subscriber<const Arguments&...>& subscriber) const { subscribers_.Remove(subscriber, optional); }
    bool HasSubscriber(const Subscriber<const Arguments&...>& subscriber) const { return subscribers_.Contains(subscriber); }

private:
    mutable Subscribers<> plainSubscribers_;
    mutable Subscribers<const Arguments&...> subscribers_;
};

// Without arguments both kinds of subscriber are the same type, and the general template would
// declare Unsubscribe twice with one signature. One list serves here.
template <> class ObservableEvent<> {
public:
    ObservableEvent() = default;
    ObservableEvent(const ObservableEvent&) = delete;
    ObservableEvent& operator=(const ObservableEvent&) = delete;

    // The result can be ignored because nothing of this event is used afterwards.
    void Fire() { subscribers_.Notify(); }

    void Subscribe(Subscriber<> subscriber, bool callNow = false) const
    {
        subscribers_.Add(subscriber);
        if (callNow) subscriber();
    }
    void Unsubscribe(const Subscriber<>& subscriber) const { subscribers_.Remove(subscriber, optional); }

private:
    mutable Subscribers<> subscribers_;
};

template <class... Arguments> using IObservableEvent = ObservableEvent<Arguments...>;
template <class... Arguments> using IReadOnlyObservableEvent = const ObservableEvent<Arguments...>;

}  // namespace Tarnwick::inline Observable
