// The publisher's own ads of one kind, shown between those of others. Remote values set how often. One ad is loaded in advance, and each is
// shown once.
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

    void GetConfiguration();  // call whenever there are new remote values
    void Deinitialize();      // call when the service with the ads ends

    bool IsOneDue() const { return interval_ > 0 && othersInARow_ + 1 >= interval_; }
    void CountOther() { ++othersInARow_; }  // call when another provider's ad is shown

    bool IsLoaded() const { return ad_ && !isShown_; }
    bool TryLoad();
    bool TryShow();
    Halvene::Event<> Shown, Clicked;
    Halvene::Event<AdEnding> Ended;  // once for each ad shown, in a later frame

    bool IsOffered = false;  // whether they count as available; if not, they can still replace missing ads

private:
    void Drop();
    void OnShown() { Shown.Raise(); }
    void OnClicked() { Clicked.Raise(); }
    void OnHidden();
    void OnShowFailed() { End(AdEnding::Failed).Forget(); }
    Engine::Task<> End(AdEnding ending);

    const SdkParameters& parameters_;
    const Halvene::CrossPromo::AdUnit unit_;
    int interval_ = 0;  // one ad in this many; 0: only to replace missing ads; negative: never
    int othersInARow_ = 0;

    std::shared_ptr<Halvene::CrossPromo::IAd> ad_;  // loaded, or on the screen
    Engine::Subscriptions events_;
    bool isShown_ = false;  // until Ended is raised
};

}  // namespace Dravendt::Vantaplay
