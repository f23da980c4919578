/*
 * Lists the rarities a chest can contain, each with its probability, under the offer's name and
 * the chest's icon. The reward id is turned into a chest type, which selects both the balancing
 * and the icon.
 */
#include "screens/shop/offer_details_window.h"

#include "data/records/loot_boxes/loot_box_types.h"

namespace Tarnwick::Pellaro::UI {

namespace LootBoxTypes = BackendModel::LootBoxes::LootBoxTypes;
namespace LootBoxesHelper = BackendModel::LootBoxes::LootBoxesHelper;

void OfferDetailsWindow::Inject(const LootBoxes::LootBoxesFacade& lootBoxes, ViewPoolFacade& pools)
{
    lootBoxes_ = &lootBoxes;
    details_.emplace(pools, *_detailTemplate, *_detailsRoot);
}

void OfferDetailsWindow::Initialize()
{
    _exitButton->OnClicked().Join({this, &OfferDetailsWindow::Hide});
    // A tap on this button closes the window just as the exit button does.
    _bgButton->clicked.Join({this, &OfferDetailsWindow::Hide});
}

void OfferDetailsWindow::SetParameters(const OfferDetailsParameters& parameters)
{
    auto type = LootBoxTypes::RewardIdToLootBoxType(parameters.LootBoxRewardType);
    auto chances = lootBoxes_->GetBalancing(type);
    _title->SetText(parameters.OfferName);
    _chestIcon->SetSprite(lootBoxes_->GetSettings(type).LootBoxIcon);
    // The callback captures the chances by reference, so they have to stay alive until each row is
    // set up.
    details_->Fill(LootBoxesHelper::GetLootBoxRarities(chances), [&](OfferDetailController& detail, RarityType rarity) {
        detail.Setup(rarity, LootBoxesHelper::GetProbability(chances, rarity));
    });
}

}  // namespace Tarnwick::Pellaro::UI
