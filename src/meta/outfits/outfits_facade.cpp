/*
 * Answers questions about outfit pieces by joining two lists of OutfitsModel: the pieces that
 * exist and the items that the player owns. An item is matched to its piece by identifier, and it
 * is unseen while SeenItemIds lacks that identifier. Rarity settings and the team's clothes come
 * straight from the catalog.
 */
#include "meta/outfits/outfits_facade.h"

#include "engine/graphics/solids/paints.h"
#include "meta/game/catalogue.h"
#include "meta/outfits/dresser.h"
#include "toolkit/collections/sequences.h"

namespace Tarnwick::Pellaro::Outfits {

const OutfitFacade& OutfitsFacade::GetOutfit(std::string_view id) const
{
    if (auto* outfit = model_.FindOutfit(id)) return *outfit;
    Halvene::Log::ErrorFormat("There was no outfit with id: {0} in catalog. Returning first one", id);
    // Throws std::out_of_range if the model has no outfits at all.
    return model_.Outfits.at(0);
}

std::vector<OutfitFacade> OutfitsFacade::GetAllOutfits(OutfitType type) const
{
    std::vector<OutfitFacade> outfits;
    std::ranges::copy_if(model_.Outfits, std::back_inserter(outfits), [&](auto& outfit) { return outfit.OutfitType() == type; });
    return outfits;
}

std::vector<OutfitFacade> OutfitsFacade::GetUnlockedOutfits(OutfitType type) const
{
    // This is a copy, so locked pieces can be erased from it without changing the model.
    auto outfits = GetAllOutfits(type);
    std::erase_if(outfits, [&](auto& outfit) { return !IsUnlocked(outfit.Id()); });
    return outfits;
}

const OutfitRaritySettings& OutfitsFacade::GetRaritySettings(RarityType rarity) const
{
    return EntryOf(catalog_.RaritySettings, &OutfitRaritySettings::Rarity, rarity);
}

bool OutfitsFacade::IsEquipped(std::string_view id) const
{
    auto* item = model_.FindItem(id);
    // A piece that the player does not own counts as not equipped.
    return item && item->Equipped;
}

void OutfitsFacade::MarkAsSeen(const std::string& id)
{
    model_.SeenItemIds.insert(id);
    // Fires even if the piece had been seen before.
    model_.OnItemSetAsSeen.Fire();
}

bool OutfitsFacade::HasUnseenOutfitOfType(OutfitType type) const
{
    // OutfitHandleBackendDataSystem adds no item without a local outfit, so GetOutfit does not
    // fall back to the first one here.
    return std::ranges::any_of(model_.ItemsData,
                               [&](auto& item) { return !SeenItemIds().contains(item.Id) && GetOutfit(item.Id).OutfitType() == type; });
}

bool OutfitsFacade::HasAnyUnseenOutfit() const
{
    return std::ranges::any_of(model_.ItemsData, [&](auto& item) { return !SeenItemIds().contains(item.Id); });
}

OutfitPartsData OutfitsFacade::GetRandomHeroOutfit() const
{
    OutfitPartsData look;
    // Follows the order of HeroOutfitTypes, so the skin comes first and the feet last in the look.
    for (auto type : HeroOutfitTypes) std::ranges::move(GetRandom(GetAllOutfits(type)).OutfitParts(), std::back_inserter(look));
    return look;
}

namespace {
std::optional<Engine::Color> GetShirtColor(const Wearable& id)
{
    auto* piece = FindPiece(id);
    auto* paints = piece ? piece->Find<Engine::Paints>() : nullptr;
    if (!paints || !paints->All().contains("shirt")) return std::nullopt;
    return paints->All().at("shirt");
}
}  // namespace

const Wearable& OutfitsFacade::GetAwayClothsAgainst(const Wearable& shirt) const
{
    // Two pieces without a "shirt" paint are alike too, since empty optionals are equal. If just
    // one of them has the paint, they differ and the usual clothes are kept.
    bool isAlike = GetShirtColor(shirt) == GetShirtColor(catalog_.DefaultAwayCloths);
    return isAlike ? catalog_.SpareAwayCloths : catalog_.DefaultAwayCloths;
}

}  // namespace Tarnwick::Pellaro::Outfits
