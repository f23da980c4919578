/*
 * Fills a row with a quest and plays its claim and appearance. Setup stores the quest and the
 * listener, and a click passes the row to that listener, so Setup has to come before the first
 * click. A claim matches results to reward views by index: each result flies from its view, or is
 * unlocked at once if it has no view or there are no flights.
 */
#include "screens/daily_quests/daily_quest_controller.h"

#include "screens/common/views/placing.h"

namespace Tarnwick::Pellaro::UI {

using DailyQuests::DailyQuestDifficulty;

void DailyQuestRewardView::Setup(const Rewards::RewardIcon& icon, int amount)
{
    if (auto* sprite = std::get_if<Engine::Sprite>(&icon)) _iconImage->SetSprite(*sprite);
    _amountText->SetTextDirectly(std::to_string(amount));
    GetObject().SetActive(true);
}

void DailyQuestController::Inject(const Rewards::RewardsFacade& rewards, Engine::Optional<FlyingRewardsFacade> flights)
{
    rewards_ = &rewards;
    flights_ = flights ? &*flights : nullptr;
}

void DailyQuestController::OnCreated()
{
    // Joined once, but it reads the listener at the click, so a reused row calls the one from its
    // latest Setup.
    _button->clicked.Join([this] { clicked_(*this); });
}

void DailyQuestController::Setup(DailyQuests::DailyQuest quest, Listener clicked)
{
    quest_ = std::move(quest);
    clicked_ = std::move(clicked);
    _animation->Pose("Claim", 0);  // the last claim has closed it

    // Progress beyond the goal is cut off: 12 of 10 shows as 10.
    int progress = std::min(quest_->Progress(), quest_->Goal());
    _descriptionText->SetText(quest_->DisplayName(), quest_->Parameter());
    _progressNumberText->SetTextDirectly(std::to_string(progress));
    _goalNumberText->SetTextDirectly(std::to_string(quest_->Goal()));
    // 3 of 12 fills a quarter of the bar. A goal of 0 shows as full and avoids a division by zero.
    _progressBarImage->SetFillAmount(quest_->Goal() > 0 ? static_cast<float>(progress) / static_cast<float>(quest_->Goal()) : 1);
    bool isHard = quest_->Difficulty() == DailyQuestDifficulty::Hard || quest_->Difficulty() == DailyQuestDifficulty::Ultra;
    _difficultyIndicator->SetActive(isHard);

    // A reused row may have shown more rewards before; the views needed now switch themselves on
    // again in their Setup.
    for (auto& view : _rewardViews) view->GetObject().SetActive(false);
    auto rewards = Rewards::RewardsFacade::GetRewardsFromData(quest_->Rewards());
    if (rewards.size() > _rewardViews.size()) Halvene::Log::Error("There is more rewards than view can support");
    for (std::size_t index = 0; index < std::min(rewards.size(), _rewardViews.size()); ++index)
        _rewardViews[index]->Setup(rewards_->GetRewardIcon(*rewards[index]), rewards[index]->Amount);
}

Engine::Task<> DailyQuestController::ShowClaimAsync(std::vector<Rewards::RewardResult> results)
{
    std::vector<Engine::Task<>> shown;
    for (std::size_t index = 0; index < results.size(); ++index) {
        bool hasOrigin = index < _rewardViews.size();
        if (!hasOrigin) Halvene::Log::Error("not enough sources for rewards, flying ignored!");
        if (hasOrigin && flights_) shown.push_back(flights_->FlyAsync(results[index], _rewardViews[index]->GetTransform().Position()));
        else results[index].UnlockVisualQty(true);
    }
    // The clip is awaited together with the flights, so the task ends when the slowest of them has
    // finished.
    shown.push_back(Engine::PlayToEnd(_animation, "Claim"));
    co_await Engine::WhenAll(std::move(shown));
}

Engine::Task<> DailyQuestController::ShowOverAsync(Engine::Object& place)
{
    GetObject().SetParent(&place, Engine::Placement::KeepLocal);
    PlaceInMiddle(GetObject());
    co_await Engine::PlayToEnd(_animation, "ShowOver");
}

}  // namespace Tarnwick::Pellaro::UI
