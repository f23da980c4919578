/*
 * Declares a step of the season's track and the plain data it is drawn from. The window fills the
 * data for one index and passes it to Setup together with a listener, which later receives the
 * step itself and can ask it for Index.
 */
#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "screens/rewards/reward_slot.h"

namespace Tarnwick::Pellaro::UI {

struct SeasonPassRewardViewData {
    Rewards::RewardData Reward;
    bool HasEnoughPoints = false;
    bool IsFree = false;  // also for players without the season pass
    bool IsClaimed = false;
    bool IsNextToUnlock = false;
};

// One step of a season's track. Steps are reused, so Setup sets everything.
class SeasonPassRewardController final : public Engine::Component {
public:
    using Listener = Engine::Action<void(SeasonPassRewardController&)>;
    // Must run before the step can be clicked, since HandleClick calls the listener without
    // checking it.
    void Setup(int index, const SeasonPassRewardViewData& data, Listener clicked);
    int Index() const { return index_; }
    // Ends when the "Claim" clip has played, so the caller can wait before it redraws the step.
    Engine::Task<> ShowClaim();

    void OnCreated() override;

private:
    void HandleClick() { clicked_(*this); }

    int index_ = 0;
    Listener clicked_;

    Engine::Handle<Halvene::UI::Label> _index;
    Engine::Handle<RewardSlot> _rewardRoot;
    Engine::Handle<Engine::Object> _readyToCollect;
    Engine::Handle<Engine::Object> _freeLabel;
    Engine::Handle<Engine::Object> _claimedLabel;
    Engine::Handle<Engine::Object> _lock;
    Engine::Handle<Engine::Object> _darkOverlay;
    Engine::Handle<Engine::Object> _defaultBackground;
    Engine::Handle<Engine::Image> _toClaimBackground;

public:
    FIELDS(SeasonPassRewardController, _index, _rewardRoot, _readyToCollect, _freeLabel, _claimedLabel, _lock, _darkOverlay,
           _defaultBackground, _toClaimBackground)
};

}  // namespace Tarnwick::Pellaro::UI
