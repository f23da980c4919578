// Waits for observables, a linked copy of a property, and a property's text for logs.
#pragma once
#include "engine/flows/waits.h"
#include "toolkit/observable/observable_event.h"
#include "toolkit/observable/observable_property.h"

#include <fmt/format.h>

#include <memory>
#include <optional>
#include <string>

namespace Tarnwick::inline Observable {

// Resumes in the first frame after the next notification or after a cancellation, which is not an error.
template <class T> Engine::Task<> WaitForAnyChange(IReadOnlyObservableProperty<T>& property, Engine::CancellationToken cancellation)
{
    bool isWaiting = true;
    Engine::Subscriptions waiting;
    property.Subscribe({waiting, [&isWaiting] { isWaiting = false; }});
    while (isWaiting && !cancellation.IsCancelled()) co_await Engine::NextFrame{};
}
inline Engine::Task<> WaitForEvent(IReadOnlyObservableEvent<>& event, Engine::CancellationToken cancellation)
{
    bool isWaiting = true;
    Engine::Subscriptions waiting;
    event.Subscribe({waiting, [&isWaiting] { isWaiting = false; }});
    while (isWaiting && !cancellation.IsCancelled()) co_await Engine::NextFrame{};
}
// Returns the argument with which the event was last fired, or a default value after a cancellation.
template <class T> Engine::Task<T> WaitForEvent(IReadOnlyObservableEvent<T>& event, Engine::CancellationToken cancellation)
{
    std::optional<T> last;
    Engine::Subscriptions waiting;
    event.Subscribe({waiting, [&last](const T& argument) { last = argument; }});
    while (!last && !cancellation.IsCancelled()) co_await Engine::NextFrame{};
    co_return last.value_or(T{});
}

// A property that follows the source for as long as the source lives.
template <class T> std::shared_ptr<IReadOnlyObservableProperty<T>> AsNewLinkedObservable(IReadOnlyObservableProperty<T>& source)
{
    auto linked = std::make_shared<ObservableProperty<T>>();
    source.Subscribe([linked](const T& value) { linked->SetValue(value); }, withCall);
    return linked;
}

template <class T> std::string ToString(IReadOnlyObservableProperty<T>& property) { return fmt::format("Value = {}", property.Value()); }

}  // namespace Tarnwick::inline Observable
