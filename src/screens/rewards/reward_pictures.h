// What a reward is, without its amount. Rewards in all sizes are made of these.
#pragma once
#include "screens/characters/character_item_controller.h"
#include "screens/rewards/reward_view.h"

namespace Tarnwick::Pellaro::UI {

// A drawn icon, of all that is counted.
class RewardIconView final : public Engine::Component, public Rewards::IRewardView {
public:
    void Inject(Engine::Optional<Rewards::RewardsFacade> rewards) { rewards_ = rewards ? &*rewards : nullptr; }
    void Setup(const RewardBase& reward) override;

    FIELDS(RewardIconView)

private:
    const Rewards::RewardsFacade* rewards_ = nullptr;  // none in designs
};

// A piece of clothing on somebody who wears it, before the color of its rarity.
class RewardOutfitView final : public Engine::Component, public Rewards::IRewardView {
public:
    void Inject(Engine::Optional<Outfits::OutfitsFacade> outfits) { outfits_ = outfits ? &*outfits : nullptr; }
    void Setup(const RewardBase& reward) override;

private:
    const Outfits::OutfitsFacade* outfits_ = nullptr;  // none in designs

    Engine::Handle<Outfits::Photo> _icon;
    Engine::Handle<Engine::Image> _background;

public:
    FIELDS(RewardOutfitView, _icon, _background)
};

// A card: of a character, or of somebody of whom only the rarity is known, and perhaps the position.
class RewardCharacterView final : public Engine::Component, public Rewards::IRewardView {
public:
    void Inject(Engine::Optional<Characters::CharactersFacade> characters) { characters_ = characters ? &*characters : nullptr; }

    void Setup(const RewardBase& reward) override;

private:
    const Characters::CharactersFacade* characters_ = nullptr;  // none in designs

    Engine::Handle<Engine::Image> _position;  // of somebody unknown

public:
    FIELDS(RewardCharacterView, _position)
};

}  // namespace Tarnwick::Pellaro::UI
