/*
 * Passes the analytics consent on to one callback as yes or no. Follow subscribes to changes and
 * also reads the stored status, at once or when the core has started; both ways end in Hear, which
 * filters out repeats.
 */
#include "publisher/consent/analytics_consent.h"

#include "framework/core/core.h"

namespace Halvene::Privacy {

void AnalyticsConsent::Follow(Engine::Action<void(bool)> tell)
{
    // Set before subscribing, because Hear calls it.
    tell_ = std::move(tell);
    if (auto* consent = Core::GetService<IConsentService>()) consent->ConsentStatusChanged().Subscribe({this, &AnalyticsConsent::Hear});
    if (Core::IsInitialized()) ReadStored();
    else Core::InitializationSucceeded().Join({this, &AnalyticsConsent::ReadStored});
}

void AnalyticsConsent::ReadStored()
{
    if (auto* consent = Core::GetService<IConsentService>())
        Hear(ConsentType::Analytics, consent->GetConsentStatus(ConsentType::Analytics));
}

void AnalyticsConsent::Hear(ConsentType type, ConsentStatus status)
{
    // Unknown is no answer and is not passed on. Granted, Granted, Denied leads to two calls:
    // true, then false.
    if (type != ConsentType::Analytics || status == ConsentStatus::Unknown || status == told_) return;
    told_ = status;
    tell_(status == ConsentStatus::Granted);
}

}  // namespace Halvene::Privacy
