#pragma once
#include "engine/container/kernel.h"
#include "meta/outfits/outfits_model.h"

namespace Tarnwick::Pellaro::Outfits {

// All outfit pieces, and which of them the player owns. ClubFacade knows what the hero wears.
class OutfitsFacade : public Engine::Kernel {
public:
    OutfitsFacade(Engine::Container& module, OutfitsModel& model, const OutfitsCatalog& catalog)
        : Kernel(module),
          model_(model),
          catalog_(catalog)
    {
    }

    const std::vector<OutfitFacade>& Outfits() const { return model_.Outfits; }
    const OutfitFacade& GetOutfit(std::string_view id) const;  // the first one, and an error in the log, if there is no such piece
    std::vector<OutfitFacade> GetAllOutfits(OutfitType type) const;
    std::vector<OutfitFacade> GetUnlockedOutfits(OutfitType type) const;
    const OutfitRaritySettings& GetRaritySettings(RarityType rarity) const;
    const Engine::Sprite& GetBackground(RarityType rarity) const { return GetRaritySettings(rarity).Background; }
    const Engine::Sprite& GetTokenRewardBackground(RarityType rarity) const { return GetRaritySettings(rarity).TokenRewardBackground; }

    bool IsUnlocked(std::string_view id) const { return model_.FindItem(id) != nullptr; }  // the player owns it
    bool IsEquipped(std::string_view id) const;                                            // as the backend rules keep it
    IReadOnlyObservableEvent<VanityItemData>& OnNewItem() const { return model_.OnNewItem; }

    // New pieces that the player has not looked at yet get a dot. Those owned when the game starts count as seen.
    void MarkAsSeen(const std::string& id);
    const std::set<std::string>& SeenItemIds() const { return model_.SeenItemIds; }
    bool HasUnseenOutfitOfType(OutfitType type) const;
    bool HasAnyUnseenOutfit() const;
    IReadOnlyObservableEvent<>& OnItemSetAsSeen() const { return model_.OnItemSetAsSeen; }

    // For opponents, teammates and the coach
    OutfitPartsData GetRandomHeroOutfit() const;  // a piece of each type, owned or not
    const OutfitPartsData& GetCoachOutfit() const { return catalog_.CoachOutfit; }
    const Wearable& DefaultHomeCloths() const { return catalog_.DefaultHomeCloths; }
    const Wearable& DefaultAwayCloths() const { return catalog_.DefaultAwayCloths; }
    const Wearable& GetAwayClothsAgainst(const Wearable& shirt) const;  // the spare ones if `shirt` has the color of the usual ones

private:
    OutfitsModel& model_;
    const OutfitsCatalog& catalog_;
};

}  // namespace Tarnwick::Pellaro::Outfits
