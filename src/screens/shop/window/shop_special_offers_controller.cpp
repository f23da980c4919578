/*
 * Spawns a bundle from its own template for each special offer, and rebuilds them all once one is
 * over.
 */
#include "screens/shop/window/shop_special_offers_controller.h"

#include "engine/templates/templates.h"

namespace Tarnwick::Pellaro::UI {

void ShopSpecialOffersController::Setup()
{
    // `offers_` is emptied before the release, so it keeps no handle to a released bundle.
    for (auto& offer : std::exchange(offers_, {})) pools_->ReleaseObject(offer);
    for (auto* offer : Offers()) Engine::Guarded([&] { Add(*offer); });
    // Counts the bundles shown, not the offers: if none has a template, the section is hidden.
    GetObject().SetActive(!offers_.empty());
}

void ShopSpecialOffersController::Add(Shop::ShopSpecialOfferFacade& offer)
{
    auto path = shop_->GetSpecialOfferControllerTemplate(offer);
    if (path.empty()) return;
    auto& shown = pools_->SpawnObject(Engine::Templates::Current().Get(path));
    offers_.push_back(shown.Get<SpecialOfferController>());
    shown.SetParent(&GetObject(), Engine::Placement::KeepLocal);
    offers_.back()->Setup(offer);
}

void ShopSpecialOffersController::OnUpdate()
{
    if (std::ranges::any_of(offers_, [](auto& offer) { return offer && offer->IsOver(); })) Setup();
}

}  // namespace Tarnwick::Pellaro::UI
