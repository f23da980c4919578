#pragma once
#include "engine/canvas/rect_transform.h"
#include "meta/economy/rewards/rewards_facade.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

using Rewards::RewardBase;
using Rewards::RewardId;

// What a reward is and how much of it: small on paper, in an offer, or as a season's prize. Where it stands is up to whoever asks for it:
//
//     auto* view = rewards_.GetRewardSimpleInstance(step.Reward);
//     if (view) view->Find<RewardView>()->SetParent(*_rewardHolder);
//     …
//     pools_.ReleaseObject(*view);
class RewardView final : public Engine::Component, public Rewards::IRewardView {
public:
    void Setup(const RewardBase& reward) override;  // also puts it back into the middle of its place, in its own size
    void SetupAmount(int amount);                   // shows it
    void HideAmount();
    void SetAmountColor(Engine::Color color);  // on another ground than paper, until it is set up anew
    void SetParent(Engine::Object& place) { GetObject().SetParent(&place, Engine::Placement::KeepLocal); }

    // For its owner, who may color what stands beside it
    Rewards::RewardId RewardId() const { return rewardId_; }
    RarityType Rarity() const { return rarity_; }  // of a character

private:
    Rewards::RewardId rewardId_{};
    RarityType rarity_ = RarityType::Common;
    std::optional<Engine::Color> ownAmountColor_;

    Engine::Handle<Rewards::IRewardView> _picture;
    Engine::Handle<Halvene::UI::Label> _amount;  // none: there is always one
    std::string _prefix;                         // "x"

public:
    FIELDS(RewardView, _picture, _amount, _prefix)
};

}  // namespace Tarnwick::Pellaro::UI
