/*
 * Shows a bundle: its texts, its rewards in the template's fixed slots, and a background that the
 * shop chooses for the offer. Setup stores the offer first, because the methods that show rewards
 * and background read it from there. OnUpdate then switches the background by its place on the
 * screen.
 */
#include "screens/shop/bundles/special_offer_controller.h"

#include "engine/templates/templates.h"
#include "engine/window/screen.h"
#include "toolkit/canvas/rectangles.h"
#include "toolkit/text/numbers.h"

namespace Tarnwick::Pellaro::UI {

void SpecialOfferController::Setup(Shop::ShopSpecialOfferFacade& offer)
{
    offer_ = &offer;
    _label->SetText(offer.Name());
    _valueMultiplierContainer->SetActive(offer.DisplayPromotionValue() > 0);
    _valueMultiplierText->SetText("{0}x <size=84%>value</size>", ToDecimal(offer.DisplayPromotionValue()));
    ShowRewards();
    ShowBackground();
}

void SpecialOfferController::ShowRewards()
{
    auto rewards = Rewards::RewardsFacade::GetRewardsFromData(offer_->Rewards());
    // A mismatch is only logged: with 3 rewards and 4 slots the last slot is cleared, with 5
    // rewards the fifth isn't shown.
    if (rewards.size() != _slots.size())
        Halvene::Log::ErrorFormat("Wrong number of rewards ({0} and slots ({1}", rewards.size(), _slots.size());
    for (std::size_t i = 0; i < _slots.size(); ++i)
        if (i < rewards.size()) _slots[i]->ShowInBundle(*rewards[i]);
        else _slots[i]->Clear();
}

void SpecialOfferController::ShowBackground()
{
    // Offers may use different templates, so the old background goes back to the pool before
    // another is spawned.
    if (background_) pools_->ReleaseObject(background_);
    auto& background = pools_->SpawnObject(Engine::Templates::Current().Get(shop_->GetSpecialOfferBackground(*offer_)));
    background_ = background.Get<SpecialOfferBackgroundController>();
    background.SetParent(_backgroundContainer.Get(), Engine::Placement::KeepLocal);
    background_->Setup(*offer_);
}

// The animated background is switched off while the offer is outside the screen.
void SpecialOfferController::OnUpdate()
{
    if (!background_) return;
    auto place = GetWorldRect(*GetTransform().Rect());
    // Partly visible counts as seen: a tile from y = -50 to 150 keeps its background, one that
    // starts at the screen's height doesn't.
    bool isSeen = place.Top() > 0 && place.y < Engine::Screen::Current().Size().y;
    background_->GetObject().SetActive(isSeen);
}

}  // namespace Tarnwick::Pellaro::UI
