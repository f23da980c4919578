#pragma once
#include "engine/flows/flow.h"
#include "publisher/consent/consent_types.h"

namespace Halvene::Privacy {

// Tells a service that collects data whether the player allows it: once there is an answer, and whenever it changes.
class AnalyticsConsent : public Engine::TaskOwner {
public:
    ~AnalyticsConsent() { EndTasks(); }
    void Follow(Engine::Action<void(bool)> tell);
    void Leave() { Retire(); }

private:
    void ReadStored();
    void Hear(ConsentType type, ConsentStatus status);

    Engine::Action<void(bool)> tell_;
    ConsentStatus told_{};
};

}  // namespace Halvene::Privacy
