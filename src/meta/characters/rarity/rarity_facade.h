#pragma once
#include "data/records/characters/rarity_extensions.h"
#include "engine/container/kernel.h"
#include "engine/look/sprite.h"
#include "meta/game/catalogue.h"

namespace Tarnwick::Pellaro::Rarity {

// How one rarity looks.
struct RarityData {
    Pellaro::RarityType RarityType{};
    std::string DisplayName;
    Engine::Color Color;  // of texts and frames
    Engine::Sprite CharacterCardBackground;
    Engine::Sprite CharacterTypeBackground;  // behind the position
    Engine::Sprite LabelBackground;          // behind the name
    Engine::Sprite TierIcon;                 // empty for the first tier of a name

    FIELDS(RarityData, RarityType, DisplayName, Color, CharacterCardBackground, CharacterTypeBackground, LabelBackground, TierIcon)
};

struct RarityCatalog {
    std::vector<RarityData> RaritiesList;
    FIELDS(RarityCatalog, RaritiesList)
};

class RarityFacade : public Engine::Kernel {
public:
    RarityFacade(Engine::Container& module, const RarityCatalog& catalog) : Kernel(module), catalog_(catalog) {}

    // An invalid rarity looks like the lowest one.
    const RarityData& GetRarityData(RarityType type) const
    {
        return EntryOf(catalog_.RaritiesList, &RarityData::RarityType, RarityExtensions::AtPosition(RarityExtensions::PositionOf(type)));
    }

private:
    const RarityCatalog& catalog_;
};

}  // namespace Tarnwick::Pellaro::Rarity
