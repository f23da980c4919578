/*
 * A rung is filled by Setup once the window has spawned it, then switched between four steps by
 * Show, while Clicked passes its button's clicks on to the window.
 */
#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "screens/rewards/reward_slot.h"

namespace Tarnwick::Pellaro::UI {

enum class LadderStep { Claimed, Waiting, Ready, Later };  // Waiting: the next reward, during the break after the previous one

// One reward on the ladder.
class AdsLadderRewardController final : public Engine::Component {
public:
    void Setup(const Rewards::RewardData& reward);
    void Show(LadderStep step);
    // Looks for the button on the rung's own object at each call, so the rung templates need one
    // there.
    Engine::Signal<>& Clicked() const { return GetObject().Get<Engine::Button>().clicked; }

private:
    Engine::Handle<Engine::Image> _bgImage;
    Engine::Sprite _claimedBg, _currentBg, _nextBg;
    Engine::Handle<Engine::Object> _claimedIndicator, _currentIndicator, _readyToClaimHolder;
    Engine::Handle<RewardSlot> _rewardHolder;
    Engine::Handle<Halvene::UI::Label> _rewardAmountText;

public:
    FIELDS(AdsLadderRewardController, _bgImage, _claimedBg, _currentBg, _nextBg, _claimedIndicator, _currentIndicator, _readyToClaimHolder,
           _rewardHolder, _rewardAmountText)
};

}  // namespace Tarnwick::Pellaro::UI
