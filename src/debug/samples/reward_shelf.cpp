/*
 * Fills the shelf with a view for each sample reward, in the one form that _form selects.
 * OnStarted gets each view from GetView, passes over a null one, attaches the view to its own
 * object and calls ShowSummaryIdle if the view has a RewardCardController.
 */
#include "debug/samples/reward_shelf.h"

#include "screens/rewards/reward_card_controller.h"

namespace Tarnwick::Pellaro {

void RewardShelf::OnStarted()
{
    for (auto& data : _samples->Rewards) {
        auto* view = GetView(data);
        if (!view) continue;
        view->SetParent(&GetObject(), Engine::Placement::KeepLocal);
        if (auto* card = view->Find<UI::RewardCardController>()) card->ShowSummaryIdle();
    }
}

Engine::Object* RewardShelf::GetView(const BackendModel::Rewards::RewardData& data)
{
    auto reward = rewards_->GetRewardFromData(data);
    // Some forms are made from the data itself, others from the reward looked up above. A value
    // without a case ends in the null that OnStarted skips.
    switch (_form) {
    case RewardForm::Simple:
        return rewards_->GetRewardSimpleInstance(data);
    case RewardForm::Offer:
        return rewards_->GetRewardSpecialOfferInstance(*reward);
    case RewardForm::SeasonPass:
        return rewards_->GetRewardSeasonPassInstance(data);
    case RewardForm::Token:
        return rewards_->GetRewardTokenInstance(*reward);
    case RewardForm::Card:
        return rewards_->GetRewardCardInstance(*reward);
    }
    return nullptr;
}

}  // namespace Tarnwick::Pellaro
