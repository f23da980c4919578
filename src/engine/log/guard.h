// Runs a callback so that an error it raises is logged and the caller goes on.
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
