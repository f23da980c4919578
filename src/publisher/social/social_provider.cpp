/*
 * Starts the social SDK in a task that the constructor launches, and passes on the player's
 * consent when that task ends and again whenever TellConsent is called.
 */
#include "publisher/social/social_provider.h"

#include "framework/core/core.h"
#include "framework/neighbours/consent.h"

namespace Dravendt::Vantaplay {

using namespace Halvene::Privacy;

SocialProvider::SocialProvider(Halvene::VantakitPlugins::ISocialSdk& sdk, std::string applicationIdentifier) : sdk_(sdk)
{
    Start(std::move(applicationIdentifier)).Forget();
}

Engine::Task<> SocialProvider::Start(std::string applicationIdentifier)
{
    co_await sdk_.Start({.applicationIdentifier = std::move(applicationIdentifier)});
    hasStarted_ = true;
    // Consent goes first, so that handlers of Started find the SDK already told.
    TellConsent();
    Started.Raise();
}

void SocialProvider::TellConsent()
{
    auto* consent = Halvene::Core::GetService<IConsentService>();
    // An answer given before the start has ended is not lost: Start calls this method again and
    // reads the status then.
    if (!hasStarted_ || !consent) return;
    if (!hasOptions_ && consent->GetConsentStatus(ConsentType::PrivacyPolicy) == ConsentStatus::Granted) {
        hasOptions_ = true;
        sdk_.SetDataProcessingOptions({});
    }
    auto tracking = consent->GetConsentStatus(ConsentType::AdvertisingIdentifier);
    if (tracking != ConsentStatus::Unknown) sdk_.SetAdvertiserTracking(tracking == ConsentStatus::Granted);
}

}  // namespace Dravendt::Vantaplay
