/*
 * Fills one reused step of the season's track from its view data and hands clicks to the listener
 * given in Setup. The clips are reset before the parts are switched, so the pose of the previous
 * reward doesn't show through.
 */
#include "screens/season_pass/season_pass_reward_controller.h"

#include "screens/common/texts.h"
#include "toolkit/animation/clips.h"

namespace Tarnwick::Pellaro::UI {

void SeasonPassRewardController::OnCreated()
{
    GetObject().Get<Engine::Button>().clicked.Join({this, &SeasonPassRewardController::HandleClick});
}

void SeasonPassRewardController::Setup(int index, const SeasonPassRewardViewData& data, Listener clicked)
{
    index_ = index;
    clicked_ = std::move(clicked);
    _index->SetTextDirectly(LevelText(index));
    _rewardRoot->Show(data.Reward);

    // Undoes what an interrupted clip has moved.
    auto& clips = GetObject().Get<Engine::Animation>();
    clips.Stop();
    Play(clips, "Claim", true);
    SetAtStart(clips, "ToClaim");

    // A claimed step isn't ready even with enough points, so it gets the default background and no
    // "ToClaim" clip.
    bool isReady = data.HasEnoughPoints && !data.IsClaimed;
    if (isReady) clips.Play("ToClaim");
    _readyToCollect->SetActive(isReady);
    _toClaimBackground->SetEnabled(isReady);
    _defaultBackground->SetActive(!isReady);
    _freeLabel->SetActive(data.IsFree);
    _claimedLabel->SetActive(data.IsClaimed);
    _lock->SetActive(!data.HasEnoughPoints);
    // Claimed steps are dark. Of the locked ones, the next to unlock stays bright.
    _darkOverlay->SetActive(data.IsClaimed || (!data.HasEnoughPoints && !data.IsNextToUnlock));
}

Engine::Task<> SeasonPassRewardController::ShowClaim() { return Engine::PlayToEnd(GetObject().Get<Engine::Animation>(), "Claim"); }

}  // namespace Tarnwick::Pellaro::UI
