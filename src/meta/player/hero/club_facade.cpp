/*
 * Keeps the worn pieces as a map from type to outfit id: the initial outfit comes first, then the
 * saved pieces that fit replace its entries. The set of types is fixed at construction, since
 * later changes go through at(), which replaces a value but adds no key.
 */
#include "meta/player/hero/club_facade.h"

namespace Tarnwick::Pellaro::Club {

// The save may be older than the catalogue, or damaged: the initial piece replaces one that does not fit.
ClubFacade::ClubFacade(Engine::Container& module, const HeroOutfitData& initialOutfit, const Outfits::OutfitsFacade& outfits,
                       StorageFacade& storage)
    : Kernel(module),
      outfits_(outfits),
      storage_(storage),
      outfit_(initialOutfit)
{
    if (auto saved = storage.GetData<HeroOutfitData>(SaveKey))
        for (auto& [type, outfitId] : saved->Pieces)
            if (Fits(type, outfitId)) outfit_.Pieces.at(type) = outfitId;
}

bool ClubFacade::Fits(OutfitType type, const Outfits::Wearable& outfitId) const
{
    // The first test keeps at() in the constructor from throwing; the second drops an id that the
    // catalogue lacks or lists under another type.
    return outfit_.Pieces.contains(type) &&
           std::ranges::any_of(outfits_.Outfits(), [&](auto& outfit) { return outfit.Id() == outfitId && outfit.OutfitType() == type; });
}

const Outfits::OutfitFacade& ClubFacade::GetSelectedOutfitDataForType(OutfitType type) const
{
    return outfits_.GetOutfit(outfit_.Pieces.at(type));
}

void ClubFacade::SetOutfit(OutfitType type, const Outfits::Wearable& outfitId)
{
    outfit_.Pieces.at(type) = outfitId;
    storage_.SaveData(SaveKey, outfit_);
    // Fired last, so a listener that asks for the outfit already gets the new piece.
    Engine::Guarded([&] { onOutfitChanged_.Fire(type); });
}

Outfits::OutfitPartsData ClubFacade::GetCurrentOutfitParts() const
{
    Outfits::OutfitPartsData look;
    for (auto type : Outfits::HeroOutfitTypes)
        std::ranges::move(GetSelectedOutfitDataForType(type).OutfitParts(), std::back_inserter(look));
    return look;
}

}  // namespace Tarnwick::Pellaro::Club
