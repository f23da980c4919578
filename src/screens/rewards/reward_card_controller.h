#pragma once
#include "engine/animation/animation.h"
#include "screens/rewards/reward_view.h"

namespace Tarnwick::Pellaro::UI {

// One reward as large as the moment in which it is won. Its clips: the default one shows it, then come Idle, Hide and Summary.
class RewardCardController final : public Engine::Component, public Rewards::IRewardView {
public:
    void Inject(Engine::Optional<Rewards::RewardsFacade> rewards, Engine::Optional<Rarity::RarityFacade> rarities);

    void Setup(const RewardBase& reward) override;

    // These end also when the card is put away meanwhile.
    Engine::Task<> ShowAsync(Engine::Object& cardParent, Engine::CancellationToken cancellation);  // cancelled, it is there at once
    Engine::Task<> HideAsync(Engine::CancellationToken cancellation);
    void ShowSummaryIdle();  // small, among the others; its owner sets its place and scale

private:
    Engine::Animation& Clips() const { return *GetObject().Find<Engine::Animation>(); }

    const Rewards::RewardsFacade* rewards_ = nullptr;  // none in designs
    const Rarity::RarityFacade* rarities_ = nullptr;

    Engine::Handle<Rewards::IRewardView> _picture;
    Engine::Handle<Halvene::UI::Label> _value;
    std::string _preValueSign = "+";
    Engine::Handle<Halvene::UI::Label> _name;
    Engine::Handle<Halvene::UI::Label> _rarity;  // of characters, whose templates color it
    Engine::Vector2 _initialScale{1};
    float _blendHideDuration = 0.03f;  // seconds
    std::string _audioKey;             // as long as its entrance

public:
    FIELDS(RewardCardController, _picture, _value, _preValueSign, _name, _rarity, _initialScale, _blendHideDuration, _audioKey)
};

}  // namespace Tarnwick::Pellaro::UI
