// What designers set up for the outfits.
#pragma once
#include "data/records/characters/rarity_type.h"
#include "engine/look/sprite.h"
#include "meta/outfits/wearable.h"

namespace Tarnwick::Pellaro::Outfits {

enum class OutfitType {
    None = 0,
    // HeroOutfitTypes leaves this out, so a random hero outfit has no kit.
    Kit = 76435,
    UpperBody = 36432,
    LowerBody = 63725,
    Feet = 87115,
    Headwear = 63256,
    Face = 67320,
    Skin = 91115
};
// Names all values of the enum, so it has to change together with it.
ENUMERATORS(OutfitType, None, Kit, UpperBody, LowerBody, Feet, Headwear, Face, Skin)

// What heroes wear, in the order in which it is put on.
inline constexpr OutfitType HeroOutfitTypes[] = {OutfitType::Skin,      OutfitType::Face,      OutfitType::Headwear,
                                                 OutfitType::UpperBody, OutfitType::LowerBody, OutfitType::Feet};

struct OutfitData {
    // Must equal the Id of a balancing row, or the piece does not get into OutfitsModel. The part
    // before the first underscore is its slot.
    std::string Id;
    std::string DisplayName;
    // Qualified, because the field hides the type of the same name.
    Outfits::OutfitType OutfitType{};
    FIELDS(OutfitData, Id, DisplayName, OutfitType)
};

struct OutfitRaritySettings {
    // OutfitsModel leaves out pieces whose rarity has no entry here.
    RarityType Rarity{};
    Engine::Sprite Background;
    Engine::Sprite TokenRewardBackground;
    FIELDS(OutfitRaritySettings, Rarity, Background, TokenRewardBackground)
};

struct OutfitsCatalog {
    std::vector<OutfitData> Outfits;
    std::vector<OutfitRaritySettings> RaritySettings;
    Wearable DefaultHomeCloths;  // of the player's team
    Wearable DefaultAwayCloths;
    Wearable SpareAwayCloths;
    OutfitPartsData CoachOutfit;
    FIELDS(OutfitsCatalog, Outfits, RaritySettings, DefaultHomeCloths, DefaultAwayCloths, SpareAwayCloths, CoachOutfit)
};

}  // namespace Tarnwick::Pellaro::Outfits
