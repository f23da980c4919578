// What windows are given before they show.
#pragma once
#include "engine/flows/completion.h"

#include <utility>

namespace Tarnwick::Pellaro::UI {

struct WindowParameters {
    virtual ~WindowParameters() = default;

protected:
    WindowParameters() = default;
};

// The window completes it with its result, for which whoever showed it waits.
template <class T> struct WindowWithResultParameters : WindowParameters {
    explicit WindowWithResultParameters(Engine::Completion<T> tcs) : Tcs(std::move(tcs)) {}
    const Engine::Completion<T> Tcs;
};

template <class T> struct IWindowWithParameters {
    virtual ~IWindowWithParameters() = default;
    virtual void SetParameters(const T& parameters) = 0;
};

}  // namespace Tarnwick::Pellaro::UI
