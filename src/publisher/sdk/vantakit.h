// The publisher's part of the game: starts the services outside of it one after the other, as far as the player allows them, and shows
// their ads. Core::GetService<Vantakit>() finds it.
#pragma once
#include "engine/flows/latest_flow.h"
#include "framework/core/service_class.h"
#include "framework/neighbours/consent.h"
#include "publisher/sdk/apps_flyer_provider.h"
#include "publisher/sdk/sdk_parameters.h"

#include <optional>

namespace Dravendt::Vantaplay {

class Vantakit final : public Halvene::CoreService {
public:
    using RequiredServices = Halvene::ServiceTypes<>;
    static constexpr bool LastsThroughRestarts = true;  // what has started once keeps running

    Vantakit();
    ~Vantakit() override { EndTasks(); }

    const SdkParameters& Parameters() const { return parameters_; }

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    void OnCoreInitialization();
    void OnConsentStatusChanged(Halvene::Privacy::ConsentType, Halvene::Privacy::ConsentStatus) { CheckAndInitProviders(); }
    void CheckAndInitProviders();  // starts what the player's answers allow by now
    Engine::Task<> WaitBeforeInitAds();
    void InitAds();

    SdkParameters parameters_;
    bool isFirstSession_;                         // on this device
    std::optional<AppsFlyerProvider> appsFlyer_;  // once the player has answered whether he allows analytics
    Engine::LatestFlow waitingForAds_;
};

}  // namespace Dravendt::Vantaplay
