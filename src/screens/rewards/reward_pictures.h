// Pictures of rewards, without their amounts. Views of rewards in all sizes contain one of these.
#pragma once
#include "screens/characters/character_item_controller.h"
#include "screens/rewards/reward_view.h"

namespace Tarnwick::Pellaro::UI {

// An icon, for everything that is counted.
class RewardIconView final : public Engine::Component, public Rewards::IRewardView {
public:
    void Inject(Engine::Optional<Rewards::RewardsFacade> rewards) { rewards_ = rewards ? &*rewards : nullptr; }
    void Setup(const RewardBase& reward) override;

    FIELDS(RewardIconView)

private:
    const Rewards::RewardsFacade* rewards_ = nullptr;  // null if no scene provides it
};

// An outfit, worn by a figure, in front of the color of its rarity.
class RewardOutfitView final : public Engine::Component, public Rewards::IRewardView {
public:
    void Inject(Engine::Optional<Outfits::OutfitsFacade> outfits) { outfits_ = outfits ? &*outfits : nullptr; }
    void Setup(const RewardBase& reward) override;

private:
    const Outfits::OutfitsFacade* outfits_ = nullptr;  // null if no scene provides it

    Engine::Handle<Outfits::Photo> _icon;
    Engine::Handle<Engine::Image> _background;

public:
    FIELDS(RewardOutfitView, _icon, _background)
};

// A card: of a known character, or of an unknown one with only a rarity and perhaps a position.
class RewardCharacterView final : public Engine::Component, public Rewards::IRewardView {
public:
    void Inject(Engine::Optional<Characters::CharactersFacade> characters) { characters_ = characters ? &*characters : nullptr; }

    void Setup(const RewardBase& reward) override;

private:
    const Characters::CharactersFacade* characters_ = nullptr;  // null if no scene provides it

    Engine::Handle<Engine::Image> _position;  // of an unknown character

public:
    FIELDS(RewardCharacterView, _position)
};

}  // namespace Tarnwick::Pellaro::UI
