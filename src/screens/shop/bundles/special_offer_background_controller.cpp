/*
 * Fills the background of a bundle and replays its shine at random intervals. Setup prefers the
 * shop's icon and uses the character's own picture only where there is no icon. The shine runs
 * separately, from OnEnabled and OnUpdate, on unscaled time.
 */
#include "screens/shop/bundles/special_offer_background_controller.h"

#include "engine/time/clock.h"

namespace Tarnwick::Pellaro::UI {

void SpecialOfferBackgroundController::Setup(const Shop::ShopSpecialOfferFacade& offer)
{
    _timer->SetupLeftTicks(offer.GetTicksLeft());
    auto icon = shop_->GetSpecialOfferMainIcon(offer);
    _mainIcon->SetSprite(icon);
    _mainIcon->GetObject().SetActive(static_cast<bool>(icon));
    // Backgrounds without a character part skip the lookup, so only an icon can make their
    // container visible.
    auto character = _character ? CharacterOf(offer.FirstReward()) : nullptr;
    if (_character) ShowCharacter(character.get(), !icon);
    _mainIconContainer->SetActive(icon || character);
}

Characters::CharacterItem SpecialOfferBackgroundController::CharacterOf(const Rewards::RewardData& data) const
{
    auto reward = Rewards::RewardsFacade::GetRewardFromData(data);
    auto* known = dynamic_cast<const BackendModel::Rewards::CharacterItemReward*>(reward.get());
    return known ? characters_->CreateItem(known->CharacterId.value_or(""), known->Rarity) : nullptr;
}

void SpecialOfferBackgroundController::ShowCharacter(const Characters::CharacterItemFacade* character, bool withPicture)
{
    // If an icon is shown or there is no character, the figure's picture is taken instead.
    _character->Take(character && withPicture ? character->Icon() : Outfits::FigurePicture());
    _characterType->GetObject().SetActive(character != nullptr);
    if (character) _characterType->Setup(*character);
}

void SpecialOfferBackgroundController::OnEnabled()
{
    Shine().Pose("Shine", 0);
    nextShine_ = Engine::Clock::Current().UnscaledNow() + _shineDelay.GetRandom();
}

void SpecialOfferBackgroundController::OnUpdate()
{
    double now = Engine::Clock::Current().UnscaledNow();
    if (now < nextShine_) return;
    Shine().Restart("Shine");
    // The pause counts from the clip's end: at 10 s, with a clip of 1 s and a delay of 2 s, the
    // next shine starts at 13 s.
    nextShine_ = now + Shine().Length("Shine") + _shineDelay.GetRandom();
}

}  // namespace Tarnwick::Pellaro::UI
