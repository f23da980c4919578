// Parameters that windows receive before they show: plain structs, each named after its window.
//
//     struct LeagueUnlockWindowParameters {
//         std::string LeagueId;
//     };
//     class LeagueUnlockWindow final : public ModalWindow, public IWindowWithParameters<LeagueUnlockWindowParameters> { … };
#pragma once
#include "engine/flows/completion.h"

namespace Tarnwick::Pellaro::UI {

template <class T> struct IWindowWithParameters {
    using Parameters = T;
    virtual ~IWindowWithParameters() = default;
    virtual void SetParameters(const T& parameters) = 0;  // may also be called while it is visible
};

// For windows that return a result: they complete Tcs, and only the first result counts.
template <class T> struct WindowWithResultParameters {
    using Result = T;
    Engine::Completion<T> Tcs;
};

}  // namespace Tarnwick::Pellaro::UI
