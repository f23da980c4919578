// What windows are given before they show: plain records, each named by its window.
//
//     struct OfferDetailsWindowParameters {
//         ShopOfferFacade* Offer = nullptr;
//     };
//     class OfferDetailsWindow final : public ModalWindow, public IWindowWithParameters<OfferDetailsWindowParameters> { … };
#pragma once
#include "engine/flows/completion.h"

namespace Tarnwick::Pellaro::UI {

template <class T> struct IWindowWithParameters {
    using Parameters = T;
    virtual ~IWindowWithParameters() = default;
    virtual void SetParameters(const T& parameters) = 0;  // also while it is visible
};

// For windows that answer something: they complete it, and only the first answer counts.
template <class T> struct WindowWithResultParameters {
    using Result = T;
    Engine::Completion<T> Tcs;
};

}  // namespace Tarnwick::Pellaro::UI
