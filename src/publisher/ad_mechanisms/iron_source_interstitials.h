/*
 * Wraps the sdk's full-screen ads in one object that loads, shows and reports them: the public
 * methods ask the sdk, and its callbacks reach the private handlers, which raise the shared
 * events_.
 */
#pragma once
#include "engine/flows/task.h"
#include "publisher/ad_mechanisms/ad_loading.h"
#include "publisher/ad_mechanisms/interstitial_events.h"
#include "publisher/sdk/mediation_sdk.h"

namespace Dravendt::Vantaplay {

// The mediation's full-screen ads. After the first request, the next one is always loaded in advance.
class IronSourceInterstitials final : public Engine::TaskOwner {
public:
    IronSourceInterstitials(IMediationSdk& sdk, const InterstitialEvents& events);
    ~IronSourceInterstitials() { EndTasks(); }

    void StartCachingInterstitial();
    bool IsInterstitialReady(const std::string& placement);
    void ShowAdWithLocation(const std::string& placement);

private:
    void LoadInterstitial();
    void OnReady() { loading_.Succeed(); }
    void OnLoadFailed() { LoadLater().Forget(); }
    // The handler is given no placement, so it reports the one that ShowAdWithLocation stored.
    void OnOpened() { events_.InterstitialDisplayEvent.Raise(placement_); }
    void OnClicked() { events_.InterstitialClickEvent.Raise(); }
    void OnClosed() { End(events_.InterstitialCloseEvent); }
    void OnShowFailed() { End(events_.InterstitialFailEvent); }
    void End(const Halvene::Event<>& ending);
    Engine::Task<> LoadLater();

    IMediationSdk& sdk_;
    const InterstitialEvents& events_;
    std::string placement_;  // of the last one
    // Set from ShowAdWithLocation until End; a request made meanwhile returns without raising any
    // event.
    bool isAdShow_ = false;
    AdLoading loading_;
};

}  // namespace Dravendt::Vantaplay
