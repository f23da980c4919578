// A value that notifies its subscribers when it changes. A model owns it, its facade exposes it as IReadOnlyObservableProperty, and systems
// and screens subscribe:
//     player.Level().Subscribe({this, &LevelSystem::Follow}, withCall);
// An object's subscriptions end with the object. Screens that come and go end them earlier: see engine/actions/subscriptions.h.
#pragma once
#include "toolkit/collections/equality.h"
#include "toolkit/observable/subscribers.h"

#include <utility>

namespace Tarnwick::inline Observable {

inline constexpr struct AlwaysNotify {
} alwaysNotify;  // ObservableProperty<bool> isOpen{alwaysNotify}: also notifies when set to an equal value

template <class T> class ObservableProperty {
public:
    ObservableProperty() = default;
    explicit ObservableProperty(T value) : value_(std::move(value)) {}
    explicit ObservableProperty(AlwaysNotify) : alwaysNotify_(true) {}
    ObservableProperty(T value, AlwaysNotify) : value_(std::move(value)), alwaysNotify_(true) {}
    ObservableProperty(const ObservableProperty&) = delete;
    ObservableProperty& operator=(const ObservableProperty&) = delete;

    const T& Value() const { return value_; }
    const T& PreviousValue() const { return previousValue_; }  // what the last change replaced

    void SetValue(T value)
    {
        if (!alwaysNotify_ && EngineEqualityComparer::Equals(value_, value)) return;
        previousValue_ = std::exchange(value_, std::move(value));
        ForceNotifySubscribers();
    }
    void SetSilent(T value) { value_ = std::move(value); }
    // First calls the subscribers that take the value, then those that take nothing, then those that also take the previous value. Each
    // gets a copy, which does not change if the subscriber sets the property.
    void ForceNotifySubscribers()
    {
        subscribers_.ForEach([this](auto& subscriber) { subscriber(T(value_)); }) && plainSubscribers_.Notify() &&
            subscribersWithPrevious_.ForEach([this](auto& subscriber) { subscriber(T(value_), T(previousValue_)); });
    }

    void Subscribe(Subscriber<> subscriber, bool callNow = false) const
    {
        plainSubscribers_.Add(subscriber);
        if (callNow) subscriber();
    }
    void Subscribe(Subscriber<const T&> subscriber, bool callNow = false) const
    {
        subscribers_.Add(subscriber);
        if (callNow) subscriber(T(value_));
    }
    void Subscribe(Subscriber<const T&, const T&> subscriber, bool callNow = false) const
    {
        subscribersWithPrevious_.Add(subscriber);
        if (callNow) subscriber(T(value_), T(previousValue_));
    }
    void Unsubscribe(const Subscriber<>& subscriber, bool isOptional = false) const { plainSubscribers_.Remove(subscriber, isOptional); }
    void Unsubscribe(const Subscriber<const T&>& subscriber, bool isOptional = false) const { subscribers_.Remove(subscriber, isOptional); }
    void Unsubscribe(const Subscriber<const T&, const T&>& subscriber, bool isOptional = false) const
    {
        subscribersWithPrevious_.Remove(subscriber, isOptional);
    }
    void Dispose() const  // removes all subscribers; the value stays
    {
        plainSubscribers_.Clear();
        subscribersWithPrevious_.Clear();
        subscribers_.Clear();
    }

private:
    T value_{};
    T previousValue_{};
    bool alwaysNotify_ = false;
    mutable Subscribers<> plainSubscribers_;
    mutable Subscribers<const T&> subscribers_;
    mutable Subscribers<const T&, const T&> subscribersWithPrevious_;
};

template <class T> using IObservableProperty = ObservableProperty<T>;
template <class T> using IReadOnlyObservableProperty = const ObservableProperty<T>;

}  // namespace Tarnwick::inline Observable
