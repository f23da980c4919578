#pragma once
#include "engine/canvas/rect_transform.h"
#include "meta/economy/rewards/rewards_facade.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

using Rewards::RewardBase;
using Rewards::RewardId;

// A reward with its amount: small on paper, in an offer, or as a season's prize. The caller decides where it is placed:
//
//     auto* view = rewards_.GetRewardSimpleInstance(step.Reward);
//     if (view) view->Get<RewardView>().SetParent(*_rewardHolder);
//     …
//     pools_.ReleaseObject(*view);
class RewardView final : public Engine::Component, public Rewards::IRewardView {
public:
    void Setup(const RewardBase& reward) override;  // also resets its position and scale
    void SetupAmount(int amount);                   // also makes it visible
    void HideAmount();
    void SetAmountColor(Engine::Color color);  // for backgrounds other than paper, until the next Setup
    void SetParent(Engine::Object& place) { GetObject().SetParent(&place, Engine::Placement::KeepLocal); }

    // For the owner, which may color what is next to it.
    Rewards::RewardId RewardId() const { return rewardId_; }
    RarityType Rarity() const { return rarity_; }  // only of characters

private:
    Rewards::RewardId rewardId_{};
    RarityType rarity_ = RarityType::Common;
    std::optional<Engine::Color> ownAmountColor_;

    Engine::Handle<Rewards::IRewardView> _picture;
    Engine::Handle<Halvene::UI::Label> _amount;  // null where it is always 1
    std::string _prefix;                         // "x"

public:
    FIELDS(RewardView, _picture, _amount, _prefix)
};

}  // namespace Tarnwick::Pellaro::UI
