/*
 * Shows or hides the mediation's banner on request, loads it when needed and retries after a
 * failed load, driven by the sdk's events.
 */
#pragma once
#include "engine/flows/task.h"
#include "publisher/ad_mechanisms/ad_loading.h"
#include "publisher/sdk/mediation_sdk.h"

namespace Dravendt::Vantaplay {

// The mediation's banner.
class IronSourceBanner final : public Engine::TaskOwner {
public:
    explicit IronSourceBanner(IMediationSdk& sdk);
    // LoadLater uses the members after its wait, so tasks must end before these are destroyed.
    ~IronSourceBanner() { EndTasks(); }

    void ShowBanner();  // as soon as there is one
    void HideBanner();
    Halvene::Event<> BannerShowEvent;

private:
    void LoadBanner();
    void OnLoaded();
    void OnLoadFailed() { LoadLater().Forget(); }
    Engine::Task<> LoadLater();

    IMediationSdk& sdk_;
    AdLoading loading_;
    bool isWanted_ = false, isLoaded_ = false;
};

}  // namespace Dravendt::Vantaplay
