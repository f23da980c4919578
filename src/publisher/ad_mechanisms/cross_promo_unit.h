// The publisher's own ads of one kind, between those of others: remote values say how often, one is loaded in advance, and each is shown
// once.
#pragma once
#include "engine/flows/task.h"
#include "publisher/cross_promotion/cross_promo_ads.h"
#include "publisher/sdk/sdk_parameters.h"

namespace Dravendt::Vantaplay {

enum class AdEnding { Closed, Rewarded, Failed };  // Failed: it could not be shown

class CrossPromoUnit final : public Engine::TaskOwner {
public:
    CrossPromoUnit(const SdkParameters& parameters, Halvene::CrossPromo::AdUnit unit) : parameters_(parameters), unit_(unit) {}
    ~CrossPromoUnit() { EndTasks(); }

    void GetConfiguration();  // whenever there are new remote values
    void Deinitialize();      // when those end who have the ads

    bool IsOneDue() const { return interval_ > 0 && othersInARow_ + 1 >= interval_; }
    void CountOther() { ++othersInARow_; }  // an ad of somebody else is shown

    bool IsLoaded() const { return ad_ && !isShown_; }
    bool TryLoad();
    bool TryShow();
    Halvene::Event<> Shown, Clicked;
    Halvene::Event<AdEnding> Ended;  // once for each that is shown, in a later frame

    bool IsOffered = false;  // whether they count as available; until then they only stand in

private:
    void Drop();
    void OnShown() { Shown.Raise(); }
    void OnClicked() { Clicked.Raise(); }
    void OnHidden();
    void OnShowFailed() { End(AdEnding::Failed).Forget(); }
    Engine::Task<> End(AdEnding ending);

    const SdkParameters& parameters_;
    const Halvene::CrossPromo::AdUnit unit_;
    int interval_ = 0;  // every so many; 0: they only stand in; negative: there are none
    int othersInARow_ = 0;

    std::shared_ptr<Halvene::CrossPromo::IAd> ad_;  // loaded, or on the screen
    Engine::Subscriptions events_;
    bool isShown_ = false;  // until others know how it has ended
};

}  // namespace Dravendt::Vantaplay
