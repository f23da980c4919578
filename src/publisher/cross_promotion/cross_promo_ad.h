// What the publisher's own ads have in common. Events notify the owner of an ad.
#pragma once
#include "engine/flows/task.h"
#include "publisher/cross_promotion/ad_data.h"
#include "publisher/cross_promotion/cross_promo_ads.h"

namespace Halvene::CrossPromo {

class CrossPromoAd : public IRewardedAd, public Engine::TaskOwner {
public:
    CrossPromoAd(AdUnit unit, AdData data) : unit_(unit), data_(std::move(data)) {}

    Event<>& Shown() override { return shown_; }
    Event<>& Hidden() override { return hidden_; }
    Event<>& ShowFailed() override { return showFailed_; }
    Event<>& Clicked() override { return clicked_; }
    bool GrantReward() const override { return false; }

    AdUnit Unit() const { return unit_; }
    const AdData& Data() const { return data_; }
    bool IsDestroyed() const { return isDestroyed_; }

protected:
    bool CanBeUsed() const;
    void ExecuteImpression() const;
    void GiveWay() const;           // to the next ad
    Engine::Task<> ExecuteClick();  // ends when the tap has been handled

    AdUnit unit_;
    AdData data_;
    bool isDestroyed_ = false;
    bool isClickRunning_ = false;
    Event<> shown_, hidden_, showFailed_, clicked_;
};

}  // namespace Halvene::CrossPromo
