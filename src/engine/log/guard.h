// Calls a callback and logs any exception that it throws, so that the caller can go on.
#pragma once
#include "engine/log/console.h"

#include <utility>

namespace Engine {

template <class Callback> void Guarded(Callback&& callback)
{
    try {
        std::forward<Callback>(callback)();
    } catch (...) {
        Console::Error(DescribeError(std::current_exception()));
    }
}

}  // namespace Engine
