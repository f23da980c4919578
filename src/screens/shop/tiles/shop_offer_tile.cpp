/*
 * Fills a tile with an offer's pictures and keeps its sold-out look in step with the number left
 * today.
 */
#include "screens/shop/tiles/shop_offer_tile.h"

#include "engine/canvas/controls/button.h"

namespace Tarnwick::Pellaro::UI {

void ShopOfferTile::OnCreated() { GetObject().Get<Engine::Button>().clicked.Join({this, &ShopOfferTile::HandleClick}); }

void ShopOfferTile::Setup(Shop::ShopOfferFacade& offer, Buy buy)
{
    offer_ = &offer;
    buy_ = std::move(buy);
    GetObject().Get<Engine::Image>().SetSprite(offer.Background());
    _icon->SetSprite(offer.GetIcon());
    ShowOffer(offer);
    // A tile may be set up again for another offer, so the earlier subscription ends first.
    followed_.End();
    offer.ToDayLeft().Subscribe({followed_, this, &ShopOfferTile::Follow}, withCall);
}

void ShopOfferTile::Follow()
{
    _icon->SetGrey(offer_->IsSoldOut());
    ShowWhatIsLeft(*offer_);
}

}  // namespace Tarnwick::Pellaro::UI
