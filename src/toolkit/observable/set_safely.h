#pragma once
#include "engine/log/guard.h"
#include "toolkit/observable/observable_property.h"

#include <type_traits>
#include <utility>

namespace Tarnwick::inline Observable {

// Sets the value. An error in a subscriber is logged, and the caller goes on.
template <class T> void SetSafely(ObservableProperty<T>& property, std::type_identity_t<T> value)
{
    Engine::Guarded([&] { property.SetValue(std::move(value)); });
}

}  // namespace Tarnwick::inline Observable
