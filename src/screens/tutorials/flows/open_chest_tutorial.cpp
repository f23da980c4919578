/*
 * Waits until the shop is announced and the chest can be paid for, then points to the tab and the
 * chest's button until the rewards are visible.
 */
#include "screens/tutorials/flows/open_chest_tutorial.h"

#include "data/records/general/game_constants.h"
#include "screens/rewards/rewards_window.h"

namespace Tarnwick::Pellaro::Tutorial {

using enum TutorialTargetId;

Engine::Task<> OpenChestTutorial::Run()
{
    co_await WaitForTurn(TutorialId::ShopUnlock, ShopTab, [this] { return HasKey(); });
    co_await PointAt(ShopTab, [this] { return IsThere(ShopOpenChestButton); });
    TellStep(26);
    co_await PointAt(ShopOpenChestButton, [this] { return ui_.IsWindowVisible<UI::RewardsWindow>(); });
    Complete();
    TellStep(27);
}

bool OpenChestTutorial::HasKey() const
{
    auto offers = shop_.GetAdvancedOffers(Shop::ShopGroup::KeyPacks);
    auto chest = std::ranges::find(offers, BackendModel::GameConstants::TutorialShopOfferToOpenId, &Shop::ShopAdvancedOfferFacade::Id);
    // While the shop does not offer the chest, this is false and the lesson keeps waiting.
    return chest != offers.end() && (*chest)->DefaultCost().CanBeConsumed();
}

}  // namespace Tarnwick::Pellaro::Tutorial
