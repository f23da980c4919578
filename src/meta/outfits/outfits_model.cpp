/*
 * Builds the list of outfits by joining balancing rows with the catalog, and searches the model by
 * identifier.
 */
#include "meta/outfits/outfits_model.h"

#include "framework/log/log.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Outfits {

using Halvene::Log;

OutfitsModel::OutfitsModel(const OutfitsCatalog& catalog, const BalancingFacade& balancing)
{
    // The rows decide which pieces exist and in what order. A row without outfit data or rarity
    // settings is logged and skipped, and a catalog entry without a row is silently absent.
    for (auto& row : balancing.GetBalancing<VanityItemsBalancingProvider>()) {
        auto data = std::ranges::find(catalog.Outfits, row.Id, &OutfitData::Id);
        auto rarity = std::ranges::find(catalog.RaritySettings, row.RarityType, &OutfitRaritySettings::Rarity);
        if (data == catalog.Outfits.end()) Log::ErrorFormat("Couldn't find outfit data for item: {0}", row.Id);
        else if (rarity == catalog.RaritySettings.end())
            Log::ErrorFormat("Couldn't find rarity settings for: {0}", Engine::TextOf(row.RarityType));
        else Outfits.emplace_back(*data, *rarity);
    }
}

const OutfitFacade* OutfitsModel::FindOutfit(std::string_view id) const
{
    auto found = std::ranges::find(Outfits, id, &OutfitFacade::Id);
    return found == Outfits.end() ? nullptr : &*found;
}

VanityItemData* OutfitsModel::FindItem(std::string_view id)
{
    // The pointer leads into the vector, so it must not be kept while items are added.
    auto found = std::ranges::find(ItemsData, id, &VanityItemData::Id);
    return found == ItemsData.end() ? nullptr : &*found;
}

}  // namespace Tarnwick::Pellaro::Outfits
