/*
 * Shows a reward with its amount, which can count up on entry or change later with a bump. amount_
 * is the true value, while the label may lag behind it during delays and counting. The delayed
 * tasks share the token of showing_, and Rest cancels them all and brings the label back to
 * amount_.
 */
#include "screens/rewards/reward_token_controller.h"

#include "engine/flows/waits.h"
#include "toolkit/animation/clips.h"
#include "toolkit/animation/tween_task.h"

#include <cmath>

namespace Tarnwick::Pellaro::UI {

void RewardTokenController::Setup(const RewardBase& reward)
{
    auto id = reward.ToRewardData().RewardId;
    bool isCounted = id != RewardId::VanityItem;
    // Outfits have no count, so they are kept as None with amount 0.
    rewardId_ = isCounted ? id : RewardId::None;
    amount_ = isCounted ? reward.Amount : 0;
    _picture->Setup(reward);
    _background->SetActive(true);
    Rest();
}

void RewardTokenController::SetNewAmount(int amount) { Write(amount_ = amount); }

void RewardTokenController::Write(int amount) { _amount->SetText(_amountFormat, amount); }

Engine::Task<> RewardTokenController::ShowWithDelay(float delay, bool animateAmount)
{
    Rest();
    SetAtStart(Clips(), "Show");
    // Must follow Rest, which writes the whole amount.
    if (animateAmount) Write(0);
    return Show(*this, delay, animateAmount, showing_.Token());
}

Engine::Task<> RewardTokenController::Show(Self token, float delay, bool animateAmount, Engine::CancellationToken cancellation)
{
    co_await Engine::Delay(delay, cancellation);
    if (cancellation.IsCancelled()) co_return;
    co_await Engine::PlayToEnd(token->Clips(), "Show", 1, cancellation);
    // After a cancellation Rest has already written the whole amount, which counting would
    // overwrite.
    if (animateAmount && !cancellation.IsCancelled()) co_await GetTask(token->CountUp(), cancellation);
}

Engine::Tween RewardTokenController::CountUp()
{
    auto count = [this, shown = 0](float counted) mutable {
        int amount = static_cast<int>(std::nearbyint(counted));
        // Many frames round to the same number: 1.6 and 2.3 both give 2, which is written and
        // ticks once.
        if (amount == std::exchange(shown, amount)) return;
        Write(amount);
        ticking_.Tick(_tick, *this);
    };
    return Engine::TweenValue(*this, 0, static_cast<float>(amount_), _animateAmountDuration, count).Unscaled();
}

Engine::Task<> RewardTokenController::PlayAmountUpdateWithDelayAsync(float delay, int amount)
{
    amount_ = amount;
    return Update(*this, delay, showing_.Token());
}

Engine::Task<> RewardTokenController::Update(Self token, float delay, Engine::CancellationToken cancellation)
{
    co_await Engine::Delay(delay, cancellation);
    if (cancellation.IsCancelled()) co_return;
    // Reads the latest amount, not the one of this call: if 5 and then 8 are set during the delay,
    // both updates write 8.
    token->Write(token->amount_);
    co_await Engine::PlayToEnd(token->Clips(), "Bump", 1, cancellation);
}

void RewardTokenController::Rest()
{
    showing_.Cancel();
    // A fresh source, as tokens of the cancelled one would end the next animation at once.
    showing_ = {};
    Clips().Stop();
    for (auto* clip : {"Bump", "Show"}) Play(Clips(), clip, true);
    Write(amount_);
}

}  // namespace Tarnwick::Pellaro::UI
