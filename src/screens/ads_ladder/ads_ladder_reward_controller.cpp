/*
 * Shows one step of the ad ladder: Setup fills in the reward, and Show sets background, indicators
 * and animation to match the step.
 */
#include "screens/ads_ladder/ads_ladder_reward_controller.h"

#include "toolkit/animation/clips.h"

namespace Tarnwick::Pellaro::UI {

void AdsLadderRewardController::Setup(const Rewards::RewardData& reward)
{
    _rewardHolder->ShowPicture(reward);
    _rewardAmountText->SetTextDirectly(std::to_string(reward.Amount));
}

void AdsLadderRewardController::Show(LadderStep step)
{
    bool isReady = step == LadderStep::Ready;
    // Any step other than Claimed and Later gets the current background.
    _bgImage->SetSprite(step == LadderStep::Claimed ? _claimedBg : step == LadderStep::Later ? _nextBg : _currentBg);
    _claimedIndicator->SetActive(step == LadderStep::Claimed);
    _currentIndicator->SetActive(isReady);
    _readyToClaimHolder->SetActive(isReady);

    auto& animation = GetObject().Get<Engine::Animation>();
    if (isReady) return animation.Play("ReadyToClaim");
    animation.Stop();
    // Stopping alone could leave the pose of a half-played clip, so it is put back to its start.
    SetAtStart(animation, "ReadyToClaim");
}

}  // namespace Tarnwick::Pellaro::UI
