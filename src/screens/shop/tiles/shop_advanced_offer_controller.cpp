/*
 * Shows a chest offer in one of two states, with its default price or with the alternative price
 * and a video option. SetupView picks the state from the offer's current cost, and OnUpdate calls
 * it again when a video becomes available. The buttons only pass the offer and the chosen cost to
 * the buy_ action from Setup.
 */
#include "screens/shop/tiles/shop_advanced_offer_controller.h"

#include "engine/animation/animation.h"
#include "screens/shop/offer_details_window.h"

namespace Tarnwick::Pellaro::UI {

void ShopAdvancedOfferController::OnCreated()
{
    // Players who can't pay may tap, too: they are led to what is missing.
    _defaultPriceButton->OnClicked().Join({this, &ShopAdvancedOfferController::PayDefaultPrice});
    _defaultPriceButton->OnNotInteractableClicked().Join({this, &ShopAdvancedOfferController::PayDefaultPrice});
    _alternativePriceButton->OnClicked().Join({this, &ShopAdvancedOfferController::PayAlternativePrice});
    _alternativePriceButton->OnNotInteractableClicked().Join({this, &ShopAdvancedOfferController::PayAlternativePrice});
    _videoPriceButton->OnClicked().Join({this, &ShopAdvancedOfferController::PayWithVideo});
    _infoButton->OnClicked().Join({this, &ShopAdvancedOfferController::ShowInfo});
}

void ShopAdvancedOfferController::Setup(Shop::ShopAdvancedOfferFacade& offer, Buy buy)
{
    offer_ = &offer;
    buy_ = std::move(buy);
    SetupView();
}

// The next video can be watched as soon as its timer has run out.
void ShopAdvancedOfferController::OnUpdate()
{
    // The placeholder's visibility serves as the state: SetupView hides it once a video can be
    // watched, so the view isn't rebuilt every frame. The offer is null until the first Setup.
    if (offer_ && _videoButtonNotActive->IsActive() && offer_->CanWatchRewardVideo()) SetupView();
}

void ShopAdvancedOfferController::SetupView()
{
    _title->SetText(offer_->Name());
    // Compares addresses, not values, so both getters have to return references to the same cost
    // object; an equal copy would count as the alternative.
    bool isDefault = &offer_->CurrentCost() == &offer_->DefaultCost();
    _defaultPriceButton->SetActive(isDefault);
    _alternativePriceButton->SetActive(!isDefault);
    // Beside the alternative price, exactly one of the video button and its placeholder is active.
    // With the default price, neither is.
    _videoPriceButton->SetActive(!isDefault && offer_->CanWatchRewardVideo());
    _videoButtonNotActive->SetActive(!isDefault && !offer_->CanWatchRewardVideo());
    if (isDefault) ShowDefaultPrice();
    else ShowAlternativePrice();
}

void ShopAdvancedOfferController::ShowDefaultPrice()
{
    auto price = offer_->DefaultCost().GetPrice();
    // Without an alternative cost, the default one is simply the price, so it is shown without the
    // player's amount and the tile stays idle.
    bool isReady = offer_->AlternativeCost() && price.IsValid();  // the player has the key
    if (isReady) _defaultPriceButton->SetupPriceWithCurrentAmount(price, inventory_->TryGetInventoryItem(price.ItemId)->Amount());
    else _defaultPriceButton->SetupPrice(price);
    GetObject().Get<Engine::Animation>().Play(isReady ? "ReadyToBuy" : "Idle");
}

void ShopAdvancedOfferController::ShowAlternativePrice()
{
    // Relies on SetupView coming here only when the current cost isn't the default one, as the
    // alternative is dereferenced unchecked.
    _alternativePriceButton->SetupPrice(offer_->AlternativeCost()->GetPrice());
    _videoTimer->SetupLeftTicks(offer_->GetVideoRewardCooldownTicksLeft());
    // Replaces "ReadyToBuy", which may still be playing from the default state.
    GetObject().Get<Engine::Animation>().Play("Idle");
}

void ShopAdvancedOfferController::ShowInfo()
{
    ui_->ShowWindow<OfferDetailsWindow>({.OfferName = offer_->Name(), .LootBoxRewardType = offer_->FirstReward().RewardId});
}

}  // namespace Tarnwick::Pellaro::UI
