/*
 * Waits until the core is initialised and then sets up the publisher's services as far as the
 * player's consent is known. OnCoreInitialization subscribes to consent changes, fetches the
 * remote configuration, labels crash reports and calls CheckAndInitProviders, which runs again
 * when a consent status changes. Services that are not registered are skipped.
 */
#include "publisher/sdk/vantakit.h"

#include "engine/files/preferences.h"
#include "engine/flows/waits.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "publisher/remote/firebase_remote_config_service.h"
#include "publisher/remote/firebase_service.h"
#include "publisher/sdk/module_versions.h"

namespace Dravendt::Vantaplay {

using namespace Halvene;
using Privacy::ConsentStatus;
using Privacy::ConsentType;

namespace {
ConsentStatus Consent(ConsentType type)
{
    auto* service = Core::GetService<Privacy::IConsentService>();
    // Without a consent service the status is Unknown, as for a player who has not answered yet.
    return service ? service->GetConsentStatus(type) : ConsentStatus::Unknown;
}

bool IsFirstSession()
{
    constexpr auto key = "Vantakit_FIRST_SESSION";
    auto& preferences = Engine::Preferences::Current();
    // A missing number counts as 1: the first call returns true and stores 0, and later ones read
    // 0 and return false.
    bool isFirst = preferences.GetNumber(key).value_or(1) == 1;
    if (isFirst) {
        preferences.SetNumber(key, 0);
        preferences.FlushOnWorker().Forget();
    }
    return isFirst;
}
}  // namespace

Vantakit::Vantakit() : isFirstSession_(IsFirstSession()) {}

void Vantakit::OnInitialize() { Core::InitializationSucceeded().Join({this, &Vantakit::OnCoreInitialization}); }

void Vantakit::OnDeinitialize()
{
    Core::InitializationSucceeded().Leave({this, &Vantakit::OnCoreInitialization});
    // A wait that is still running ends here, so it cannot resume after deinitialisation.
    waitingForAds_.End();
}

void Vantakit::OnCoreInitialization()
{
    if (auto* consent = Core::GetService<Privacy::IConsentService>())
        consent->ConsentStatusChanged().Subscribe({this, &Vantakit::OnConsentStatusChanged});
    // The fetch is not awaited: the steps below do not depend on its values.
    if (auto* remote = Core::GetService<Firebase::FirebaseRemoteConfigService>()) remote->FetchRemoteConfig().Forget();
    if (auto* crashes = Core::GetService<Firebase::FirebaseCrashlyticsService>()) {
        crashes->SetCustomKey("Vantakit Version", std::string(sdkVersion));
        for (auto& [name, version] : ModuleVersions()) crashes->SetCustomKey(name, version);
    }
    CheckAndInitProviders();
}

void Vantakit::CheckAndInitProviders()
{
    auto analytics = Consent(ConsentType::Analytics);
    if (!appsFlyer_ && analytics != ConsentStatus::Unknown)
        appsFlyer_.emplace(AttributionStart{.applicationIdentifier = parameters_.GetLocalParameter("AppsFlyer_appId"),
                                            .developerKey = parameters_.GetLocalParameter("AppsFlyer_devKey"),
                                            .hasConsent = analytics == ConsentStatus::Granted});
    // Several consent changes in one frame share one wait, as it lasts until the end of that
    // frame.
    if (appsFlyer_ && !waitingForAds_.IsRunning()) waitingForAds_.Start(this, &Vantakit::WaitBeforeInitAds);
}

Engine::Task<> Vantakit::WaitBeforeInitAds()
{
    co_await Engine::EndOfFrame{};
    InitAds();
}

void Vantakit::InitAds() {}

}  // namespace Dravendt::Vantaplay
