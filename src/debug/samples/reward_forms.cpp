/*
 * Creates the view of a reward in the wanted form and hangs it below a given object. ShowReward
 * leaves the choice of view to GetView and passes null on if there is none, without touching the
 * place.
 */
#include "debug/samples/reward_forms.h"

#include "screens/rewards/reward_card_controller.h"

namespace Tarnwick::Pellaro {

namespace {
Engine::Object* GetView(Rewards::RewardsFacade& rewards, const Rewards::RewardData& data, RewardForm form)
{
    // The reward is looked up even for the forms that take the raw data, so data without a reward
    // gives null for them too.
    auto reward = rewards.GetRewardFromData(data);
    if (!reward) return nullptr;
    switch (form) {
    case RewardForm::Simple:
        return rewards.GetRewardSimpleInstance(data);
    case RewardForm::Offer:
        return rewards.GetRewardSpecialOfferInstance(*reward);
    case RewardForm::SeasonPass:
        return rewards.GetRewardSeasonPassInstance(data);
    case RewardForm::Token:
        return rewards.GetRewardTokenInstance(*reward);
    case RewardForm::Card:
        return rewards.GetRewardCardInstance(*reward);
    }
    return nullptr;
}
}  // namespace

Engine::Object* ShowReward(Rewards::RewardsFacade& rewards, const Rewards::RewardData& data, RewardForm form, Engine::Object& place)
{
    auto* view = GetView(rewards, data, form);
    if (!view) return nullptr;
    view->SetParent(&place, Engine::Placement::KeepLocal);
    if (auto* card = view->Find<UI::RewardCardController>()) card->ShowSummaryIdle();
    return view;
}

}  // namespace Tarnwick::Pellaro
