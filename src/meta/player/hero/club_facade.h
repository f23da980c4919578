#pragma once
#include "engine/container/kernel.h"
#include "meta/outfits/outfits_facade.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Pellaro::Club {

using Outfits::OutfitType;

// The pieces that the hero wears, one of each type. Saved on this device.
struct HeroOutfitData : SaveDataBase {
    std::map<OutfitType, Outfits::Wearable> Pieces;
    FIELDS_OF(SaveDataBase, HeroOutfitData, Pieces)
};

// What the hero wears, as the player has chosen.
class ClubFacade : public Engine::Kernel {
public:
    static constexpr auto SaveKey = "ClubModel";

    ClubFacade(Engine::Container& module, const HeroOutfitData& initialOutfit, const Outfits::OutfitsFacade& outfits,
               StorageFacade& storage);

    // The type must be one of the HeroOutfitTypes: others throw std::out_of_range.
    const Outfits::OutfitFacade& GetSelectedOutfitDataForType(OutfitType type) const;
    void SetOutfit(OutfitType type, const Outfits::Wearable& outfitId);
    IReadOnlyObservableEvent<OutfitType>& OnOutfitChanged() const { return onOutfitChanged_; }

    Outfits::OutfitPartsData GetCurrentOutfitParts() const;  // the hero's whole look

private:
    bool Fits(OutfitType type, const Outfits::Wearable& outfitId) const;

    const Outfits::OutfitsFacade& outfits_;
    StorageFacade& storage_;
    HeroOutfitData outfit_;
    ObservableEvent<OutfitType> onOutfitChanged_;
};

}  // namespace Tarnwick::Pellaro::Club
