/*
 * Turns a bundle of rewards into pooled tokens, reveals them in turn, and lets the player leave or
 * double them with a video. ShowRewards clears the previous run and starts Show as a flow; both
 * work on the shared tokens_. Points, the rewards that doubling ignores, get their own parent and
 * appear first; then a clip plays and the others follow. After a watched video the doubled amounts
 * are requested and written onto the same tokens. Inject has to come before ShowRewards, since the
 * flow uses the injected services.
 */
#include "screens/rewards/reward_tokens_controller.h"

#include "data/records/loot_boxes/loot_box_types.h"
#include "engine/actions/at_end.h"
#include "toolkit/animation/clips.h"

namespace Tarnwick::Pellaro::UI {

using BackendModel::LootBoxes::LootBoxTypes::LootBoxTypeToRewardId;
using BackendModel::Rewards::LootBoxReward;
using Engine::PlayToEnd;
using Engine::Task;
using Engine::WhenAll;
using Rewards::RewardsFacade;

namespace {
// Sums the plain rewards of this id and counts each matching loot box as one: plain amounts of 20
// and 30 give 50, two boxes of one type give 2. An id that the bundle doesn't contain gives 0,
// which ShowDoubled takes as "no change".
int AmountIn(const Rewards::AllRewardsData& rewards, RewardId id)
{
    int amount = 0;
    for (auto& reward : rewards.PlainRewards)
        if (reward.RewardId == id) amount += reward.Amount;
    for (auto& box : rewards.LootBoxes)
        if (LootBoxTypeToRewardId(box.LootBoxType) == id) ++amount;
    return amount;
}
}  // namespace

void RewardTokensController::Inject(RewardsFacade& rewards, ViewPoolFacade& pools, UiFacade& ui, Ads::IRewardedVideos& videos)
{
    rewards_ = &rewards;
    pools_ = &pools;
    ui_ = &ui;
    videos_ = &videos;
}

Task<> RewardTokensController::ShowRewards(RewardTokensData data, bool doubleRewardsAvailable, const std::string& continueText,
                                           std::function<bool(const RewardBase&)> shouldSkip)
{
    // Comes first, so that an earlier flow can't go on with tokens that this run replaces.
    Reset();
    SetAtStart(Clips(), "ShowRewardsText");
    _continueButton->SetupText(continueText);
    Engine::Completion<> end;
    showing_.Start(this, &RewardTokensController::Show, std::move(data), doubleRewardsAvailable, std::move(shouldSkip), end);
    return end.Task();
}

Task<> RewardTokensController::Show(RewardTokensData data, bool canBeDoubled, std::function<bool(const RewardBase&)> shouldSkip,
                                    Engine::Completion<> end)
{
    // Completes the caller's task whichever way this coroutine is left, so that a window waiting
    // for it can close.
    Engine::AtEnd over([&] { end.Complete(); });
    AddTokens(data, shouldSkip);
    co_await ShowTokens(true);
    co_await PlayToEnd(Clips(), "ShowRewardsText");
    co_await ShowTokens(false);

    // Asked only after the tokens have appeared, so the answer is fresh when the buttons come in.
    // One failed condition is enough to leave just the confirm button.
    bool hasVideo =
        canBeDoubled && rewards_->CanDoubleRewards(data.RewardsId) && videos_->IsRewardedVideoAvailable(data.DoubleRewardsPlacement);
    Clips().Restart(hasVideo ? "ShowBothButtons" : "ShowConfirmButtonOnly");
    // The index follows the order of the list: 0 is the continue button and ends the flow, 1 goes
    // on to the video.
    auto choice = co_await Engine::WhenAny({_continueButton->WaitForInteractableClick({}), _doubleButton->WaitForInteractableClick({})});
    if (choice == 0) co_return;
    _continueButton->SetInteractable(false);
    _doubleButton->SetInteractable(false);
    auto doubling = co_await Double(data.DoubleRewardsPlacement, data.RewardsId);
    auto updates = doubling.Rewards ? ShowDoubled(*doubling.Rewards) : Engine::CompletedTask();
    if (doubling.Rewards || !doubling.IsWatched) co_await _continueButton->WaitForInteractableClick({});
    if (!data.LootBoxes.empty())
        co_await rewards_->ProvideJustLootBoxesWithView(data.LootBoxes, Rewards::RewardSources::LeagueSummary,
                                                        Rewards::AccrualType::Earned);
}

// Adds all tokens at once, still invisible, so that none of them moves when the next ones appear.
void RewardTokensController::AddTokens(const RewardTokensData& data, const std::function<bool(const RewardBase&)>& shouldSkip)
{
    for (auto& result : data.TokenRewards) {
        auto& reward = *result.Reward;
        // Points skip the caller's filter and need only an amount above 0. For other rewards the
        // filter decides, and without one they are all added.
        if (RewardsFacade::IsRewardIgnoredToDouble(reward) ? reward.Amount > 0 : !shouldSkip || !shouldSkip(reward)) Add(reward);
    }
    for (auto& box : data.LootBoxes) Add(LootBoxReward(LootBoxTypeToRewardId(box.LootBoxType), 1));
    _points->SetActive(std::ranges::any_of(tokens_, [](auto& token) { return IsPoints(*token); }));
}

// Rewards of one kind share a token.
void RewardTokensController::Add(const RewardBase& reward)
{
    auto id = reward.ToRewardData().RewardId;
    // Adds to the amount already on the token: 20 and then 30 of one kind leave a single token
    // with 50.
    for (auto& token : tokens_)
        if (token->RewardId() == id) return token->SetNewAmount(token->Amount() + reward.Amount);
    auto* view = rewards_->GetRewardTokenInstance(reward);
    // A reward without a token view is left out; the others still appear.
    if (!view) return;
    auto& token = *tokens_.emplace_back(view->Get<RewardTokenController>());
    if (IsPoints(token)) token.HideBackground();
    view->SetParent(IsPoints(token) ? _points.Get() : _rewards.Get(), Engine::Placement::KeepLocal);
    SetAtStart(view->Get<Engine::Animation>(), "Show");
}

Task<> RewardTokensController::ShowTokens(bool arePoints)
{
    std::vector<Task<>> shows;
    // Only tokens of the wanted kind count for the delay, so the other kind leaves no gaps. With
    // the default values they start after 0.15, 0.3 and 0.45 seconds.
    for (auto& token : tokens_)
        if (token && IsPoints(*token) == arePoints)
            shows.push_back(token->ShowWithDelay(_rewardsInitialDelay + _delayBetweenRewards * static_cast<float>(shows.size())));
    return WhenAll(std::move(shows));
}

// Continues even if this object is switched off: a player who has watched the video gets the rewards.
Task<RewardTokensController::Doubling> RewardTokensController::Double(std::string placement, Engine::Guid rewardsId)
{
    Doubling doubling;
    doubling.IsWatched = co_await videos_->TryPlayRewardedVideoAsync(placement, false);
    // Requested only after a watched video, so Rewards can be set only if IsWatched is true. Show
    // relies on this pair to tell the outcomes apart.
    if (doubling.IsWatched) doubling.Rewards = co_await rewards_->DoubleRewardsAsync(rewardsId);
    if (!doubling.IsWatched) ui_->ShowTooltipText("Ad not watched.");
    else if (!doubling.Rewards) ui_->ShowTooltipText("Sorry, internal server error.");
    co_return doubling;
}

// Not a coroutine itself: it reads all amounts before it returns, so `doubled` has to live only as
// long as the call.
Task<> RewardTokensController::ShowDoubled(const Rewards::AllRewardsData& doubled)
{
    Clips().Restart("ButtonsAfterDoubling");
    std::vector<Task<>> shows;
    float delay = 0;
    for (auto& token : tokens_) {
        if (!token || IsPoints(*token)) continue;
        int amount = AmountIn(doubled, token->RewardId());
        if (amount == 0) continue;
        shows.push_back(token->PlayAmountUpdateWithDelayAsync(delay, amount));
        // Grows only after a token that really changes, so the updates follow each other evenly:
        // 0, 0.15, 0.3 seconds by default.
        delay += _rewardsInitialDelay;
    }
    return WhenAll(std::move(shows));
}

void RewardTokensController::Reset()
{
    // The flow ends before its tokens go back to the pool; otherwise it could still animate a
    // token that already has another user.
    showing_.End();
    // tokens_ is emptied before the first release, so a second Reset finds nothing to release
    // again.
    for (auto& token : std::exchange(tokens_, {}))
        if (token) pools_->ReleaseObject(token->GetObject());
    _doubleButton->SetActive(false);
    _continueButton->SetActive(false);
}

}  // namespace Tarnwick::Pellaro::UI
