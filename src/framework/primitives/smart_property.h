// A value that notifies its subscribers when it changes. Configuration values and stored properties are smart properties.
#pragma once
#include "engine/description/type.h"
#include "framework/primitives/event.h"

#include <any>
#include <concepts>

namespace Halvene {

// A smart property whose value type the caller does not know.
class ISmartProperty {
public:
    virtual ~ISmartProperty() = default;
    virtual std::any UntypedValue() const = 0;
    virtual void SetUntypedValue(const std::any& value) = 0;  // an empty std::any sets T{}; another type throws std::bad_any_cast
    virtual Event<ISmartProperty&>& SmartPropertyValueChanged() = 0;
    FIELDS(ISmartProperty)
};

template <class T> class SmartProperty : public ISmartProperty {
public:
    SmartProperty() = default;
    explicit SmartProperty(T value) : storedValue(std::move(value)) {}
    SmartProperty(const SmartProperty&) = delete;
    SmartProperty& operator=(const SmartProperty&) = delete;
    ~SmartProperty() override
    {
        if (events_) events_->isOver = true;
    }

    const T& Value() const { return storedValue; }
    operator const T&() const { return storedValue; }
    void SetValue(T value)  // an equal value notifies nobody
    {
        auto previous = std::move(storedValue);
        storedValue = std::move(value);
        if (!AreEqual(storedValue, previous)) SendUpdateEvent(previous);
    }

    // Raised in this order, after the value has changed.
    Event<const T&>& ValueChanged() { return Events().changed; }
    Event<const T&, const T&>& ValueChangedFrom() { return Events().changedFrom; }  // the new and the previous value
    Event<ISmartProperty&>& SmartPropertyValueChanged() override { return Events().untyped; }

    bool Update(T value)  // notifies nobody; returns whether the value has changed
    {
        std::swap(storedValue, value);
        return !AreEqual(storedValue, value);
    }
    void SendUpdateEvent(const T& previous)
    {
        ValueChange();
        if (!events_) return;
        auto events = events_;  // a subscriber may change the property again or destroy it
        const T current = storedValue;
        events->changed.Raise(current);
        if (!events->isOver) events->changedFrom.Raise(current, previous);
        if (!events->isOver) events->untyped.Raise(*this);
    }

    std::any UntypedValue() const override { return storedValue; }
    void SetUntypedValue(const std::any& value) override { SetValue(value.has_value() ? std::any_cast<const T&>(value) : T{}); }

protected:
    virtual void ValueChange() {}

private:
    struct Subscribers {
        Event<const T&> changed;
        Event<const T&, const T&> changedFrom;
        Event<ISmartProperty&> untyped;
        bool isOver = false;  // the property was destroyed
    };
    Subscribers& Events()
    {
        if (!events_) events_ = std::make_shared<Subscribers>();
        return *events_;
    }
    static bool AreEqual(const T& a, const T& b)
    {
        if constexpr (std::floating_point<T>) return a == b || (a != a && b != b);
        else if constexpr (std::equality_comparable<T>) return a == b;
        else return false;
    }

    T storedValue{};
    std::shared_ptr<Subscribers> events_;

public:
    FIELDS(SmartProperty, storedValue)
};

}  // namespace Halvene
