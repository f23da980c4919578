/*
 * Holds the state that OutfitsFacade reads: the outfits that exist, the items that the player
 * owns, and which of them were seen. The constructor fills the outfits, and
 * OutfitHandleBackendDataSystem then fills the items and fires OnNewItem.
 */
#pragma once
#include "data/records/vanity_items/vanity_items_balancing.h"
#include "data/records/vanity_items/vanity_items_user_data.h"
#include "meta/game/balancing/balancing_facade.h"
#include "meta/outfits/outfits_catalog.h"
#include "toolkit/observable/observable_event.h"

#include <set>

namespace Tarnwick::Pellaro::Outfits {

using BackendModel::VanityItems::VanityItemData;

// OutfitsModel passes this type to GetBalancing and gets rows with an Id and a RarityType.
struct VanityItemsBalancingProvider : BalancingProviderBase<BackendModel::VanityItems::VanityItemBalancingData> {
    static constexpr std::string_view Key = "VanityItemsBalancing";
};

// A piece that the player can own and the hero can wear.
class OutfitFacade {
public:
    OutfitFacade(const OutfitData& data, const OutfitRaritySettings& rarity) : data_(data), rarity_(rarity) {}

    const std::string& Id() const { return data_.Id; }
    const std::string& DisplayName() const { return data_.DisplayName; }
    Outfits::OutfitType OutfitType() const { return data_.OutfitType; }
    // A look of one piece, which can be appended to others to make a whole one.
    OutfitPartsData OutfitParts() const { return {data_.Id}; }
    // The slot serves as the name of the view: "headwear_r_03" gives the view "headwear" and that
    // single piece.
    FigurePicture Icon() const { return {SlotOf(data_.Id), OutfitParts()}; }
    RarityType Rarity() const { return rarity_.Rarity; }
    const Engine::Sprite& Background() const { return rarity_.Background; }
    const Engine::Sprite& TokenRewardBackground() const { return rarity_.TokenRewardBackground; }

private:
    // Both are copies, so a facade can be copied and kept without regard to the catalog.
    OutfitData data_;
    OutfitRaritySettings rarity_;
};

struct OutfitsModel {
    OutfitsModel(const OutfitsCatalog& catalog, const BalancingFacade& balancing);

    const OutfitFacade* FindOutfit(std::string_view id) const;  // or null
    // Not const, since the caller may update the item in place, as the backend system does with
    // Equipped.
    VanityItemData* FindItem(std::string_view id);

    std::vector<OutfitFacade> Outfits;      // in the order of the balancing table
    std::vector<VanityItemData> ItemsData;  // what the player owns, newest last
    std::set<std::string> SeenItemIds;      // in this run of the game
    ObservableEvent<> OnItemSetAsSeen;
    ObservableEvent<VanityItemData> OnNewItem;
};

}  // namespace Tarnwick::Pellaro::Outfits
