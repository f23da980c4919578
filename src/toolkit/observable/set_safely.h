#pragma once
#include "engine/log/guard.h"
#include "toolkit/observable/observable_property.h"

#include <type_traits>
#include <utility>

namespace Tarnwick::inline Observable {

// Sets the value. If a subscriber throws, the error is logged and the caller continues.
template <class T> void SetSafely(ObservableProperty<T>& property, std::type_identity_t<T> value)
{
    Engine::Guarded([&] { property.SetValue(std::move(value)); });
}

}  // namespace Tarnwick::inline Observable
