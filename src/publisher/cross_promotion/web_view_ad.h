// A banner, an interstitial or a rewarded ad. The device shows it and notifies it of the outcome.
#pragma once
#include "publisher/cross_promotion/cross_promo_ad.h"

namespace Halvene::CrossPromo {

class WebViewAd final : public CrossPromoAd, public std::enable_shared_from_this<WebViewAd> {
public:
    using CrossPromoAd::CrossPromoAd;
    ~WebViewAd() override { EndTasks(); }

    void Show() override;
    void Click() override { FollowClick().Forget(); }
    void Hide() override;  // only a banner can be shown again
    void Destroy() override;
    void Impress() override;
    bool GrantReward() const override { return grantReward_; }

    void OnAdExecuted(bool success);    // it is on the screen, or cannot be shown
    void OnAdHidden(bool grantReward);  // the player has closed it
    void OnAdOverriden();               // another banner has taken its place

private:
    Engine::Task<> FollowClick();

    bool isSeen_ = false;
    bool grantReward_ = false;
};

}  // namespace Halvene::CrossPromo
