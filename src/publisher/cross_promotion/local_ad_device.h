// Shows ads in windows of the game, and never runs the page that comes with them.
#pragma once
#include "engine/flows/latest_flow.h"
#include "engine/window/links.h"
#include "publisher/cross_promotion/ad_device.h"

namespace Halvene::CrossPromo {

class LocalAdDevice final : public CoreService, public IAdDevice {
public:
    using RequiredServices = ServiceTypes<>;
    ~LocalAdDevice() override { EndTasks(); }

    void Show(std::shared_ptr<WebViewAd> ad) override;
    void Hide(WebViewAd& ad) override;
    bool HasApp(const std::string&) const override { return false; }  // the publisher's other games are for phones
    bool OpenLink(const std::string& address) override { return Engine::OpenLink(address); }

protected:
    void OnInitialize() override {}
    void OnDeinitialize() override { EndTasks(); }

private:
    Engine::Task<> Play(std::shared_ptr<WebViewAd> ad);
    Engine::Task<> ShowBanner(std::shared_ptr<WebViewAd> ad);

    std::shared_ptr<WebViewAd> playing_, banner_;  // what is on the screen
    Engine::LatestFlow showingBanner_;
    Engine::Subscriptions bannerTaps_;
};

}  // namespace Halvene::CrossPromo
