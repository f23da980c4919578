#pragma once
#include "engine/flows/completion.h"
#include "publisher/consent/consent_types.h"

namespace Halvene::Privacy {

// Asks the player for some kinds of consent. The configuration names its class; each request creates a new view.
struct IConsentView {
    virtual ~IConsentView() = default;
    virtual ConsentType SupportedConsentTypes() const = 0;
    virtual Engine::Task<ConsentViewResult> Show(std::vector<ConsentState> states) = 0;  // the answers so far
};

// Shows nothing: the device has already asked, in its own settings.
struct AdvertisingIdentifierConsentView final : IConsentView {
    ConsentType SupportedConsentTypes() const override { return ConsentType::AdvertisingIdentifier; }
    Engine::Task<ConsentViewResult> Show(std::vector<ConsentState> states) override
    {
        return Engine::CompletedTask(ConsentViewResult{"", std::move(states)});
    }
};

}  // namespace Halvene::Privacy
