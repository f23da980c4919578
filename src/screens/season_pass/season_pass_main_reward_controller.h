/*
 * Declares the large display of a single reward and the color table that it uses. Setup may be
 * called again for another reward; the view in use is kept between calls so that it can be
 * released.
 */
#pragma once
#include "meta/characters/rarity/rarity_facade.h"
#include "screens/rewards/reward_view.h"

namespace Tarnwick::Pellaro::UI {

// One entry of the color table: the label color for one kind of reward.
struct SeasonPassMainRewardColor {
    Rewards::RewardId RewardId{};
    Engine::Color Color;
    FIELDS(SeasonPassMainRewardColor, RewardId, Color)
};

// The season's main prize: its last reward, shown large.
class SeasonPassMainRewardController final : public Engine::Component {
public:
    void Inject(Rewards::RewardsFacade& rewards, const Rarity::RarityFacade& rarities, ViewPoolFacade& pools);
    void Setup(const Rewards::RewardData& reward, int number);

private:
    Engine::Object& ContainerOf(Rewards::RewardId id) const;
    // Characters take their color from the rarity data, others from _textColors.
    Engine::Color ColorOf(const RewardView& view) const;

    Rewards::RewardsFacade* rewards_ = nullptr;
    const Rarity::RarityFacade* rarities_ = nullptr;
    ViewPoolFacade* pools_ = nullptr;
    // Null before the first Setup and after a reward that has no view.
    Engine::Handle<RewardView> view_;

    Engine::Handle<Halvene::UI::Label> _mainRewardLevelText;
    Engine::Handle<Halvene::UI::Label> _mainRewardLabelText;
    Engine::Handle<Engine::Object> _inventoryItemRewardContainer;
    Engine::Handle<Engine::Object> _characterRewardContainer;
    Engine::Handle<Engine::Object> _vanityRewardContainer;
    std::vector<SeasonPassMainRewardColor> _textColors;  // characters have the color of their rarity

public:
    FIELDS(SeasonPassMainRewardController, _mainRewardLevelText, _mainRewardLabelText, _inventoryItemRewardContainer,
           _characterRewardContainer, _vanityRewardContainer, _textColors)
};

}  // namespace Tarnwick::Pellaro::UI
