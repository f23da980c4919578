#pragma once
#include "engine/animation/animation.h"
#include "screens/rewards/reward_view.h"

namespace Tarnwick::Pellaro::UI {

// A large card for one reward, at the moment when it is won. The default clip shows it; the others are Idle, Hide and Summary.
class RewardCardController final : public Engine::Component, public Rewards::IRewardView {
public:
    void Inject(Engine::Optional<Rewards::RewardsFacade> rewards, Engine::Optional<Rarity::RarityFacade> rarities);

    void Setup(const RewardBase& reward) override;

    // Both also end if the card is put away in the meantime.
    Engine::Task<> ShowAsync(Engine::Object& cardParent, Engine::CancellationToken cancellation);  // if cancelled, it appears at once
    Engine::Task<> HideAsync(Engine::CancellationToken cancellation);
    void ShowSummaryIdle();  // small, among the others; the owner sets its position and scale

private:
    Engine::Animation& Clips() const { return GetObject().Get<Engine::Animation>(); }

    const Rewards::RewardsFacade* rewards_ = nullptr;  // null if no scene provides it
    const Rarity::RarityFacade* rarities_ = nullptr;

    Engine::Handle<Rewards::IRewardView> _picture;
    Engine::Handle<Halvene::UI::Label> _value;
    std::string _preValueSign = "+";
    Engine::Handle<Halvene::UI::Label> _name;
    Engine::Handle<Halvene::UI::Label> _rarity;  // only for characters, whose templates color it
    Engine::Vector2 _initialScale{1};
    float _blendHideDuration = 0.03f;  // seconds
    std::string _audioKey;             // a sound as long as the entrance

public:
    FIELDS(RewardCardController, _picture, _value, _preValueSign, _name, _rarity, _initialScale, _blendHideDuration, _audioKey)
};

}  // namespace Tarnwick::Pellaro::UI
