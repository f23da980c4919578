#pragma once
#include "engine/animation/animation.h"
#include "engine/animation/tween.h"
#include "screens/common/views/ticking.h"
#include "screens/rewards/reward_view.h"

namespace Tarnwick::Pellaro::UI {

// A reward of a match, a league or a level. It pops up, and bumps when its amount grows.
class RewardTokenController final : public Engine::Component, public Rewards::IRewardView {
public:
    void Setup(const RewardBase& reward) override;
    Rewards::RewardId RewardId() const { return rewardId_; }  // None for outfits: each has a token of its own
    int Amount() const { return amount_; }
    void SetNewAmount(int amount);
    void HideBackground() { _background->SetActive(false); }

    // Begin after `delay` seconds. Both end when the token is shown again or put away.
    Engine::Task<> ShowWithDelay(float delay, bool animateAmount = false);
    Engine::Task<> PlayAmountUpdateWithDelayAsync(float delay, int amount);

    void OnDisabled() override { Rest(); }
    void OnRemoved() override { showing_.Cancel(); }

private:
    using Self = Engine::Handle<RewardTokenController>;
    static Engine::Task<> Show(Self token, float delay, bool animateAmount, Engine::CancellationToken cancellation);
    static Engine::Task<> Update(Self token, float delay, Engine::CancellationToken cancellation);
    void Write(int amount);
    Engine::Tween CountUp();
    void Rest();  // ends all animations
    Engine::Animation& Clips() const { return GetObject().Get<Engine::Animation>(); }

    Rewards::RewardId rewardId_{};
    int amount_ = 0;
    Engine::CancellationSource showing_;
    Ticking ticking_;

    Engine::Handle<Rewards::IRewardView> _picture;
    Engine::Handle<Engine::Object> _background;
    Engine::Handle<Halvene::UI::Label> _amount;
    std::string _amountFormat = "{0}";
    float _animateAmountDuration = 0.8f;  // seconds
    std::string _tick;                    // the sound while it counts up

public:
    FIELDS(RewardTokenController, _picture, _background, _amount, _amountFormat, _animateAmountDuration, _tick)
};

}  // namespace Tarnwick::Pellaro::UI
