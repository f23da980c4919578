// Where characters stand on the pitch, by type and nature.
#pragma once
#include "data/records/characters/character_type.h"
#include "engine/values/random.h"
#include "framework/log/log.h"
#include "meta/characters/cards/behaviour_setup.h"

#include <memory>

namespace Tarnwick::Pellaro {

using BackendModel::Characters::CharacterNature;
using BackendModel::Characters::CharacterType;

// One entry for a pair of type and nature.
struct AiPitchPositionData {
    Pellaro::CharacterType CharacterType{};
    CharacterNature Nature{};
    std::shared_ptr<AiPitchGridPositions> GridPositions;  // null: the pitch's default positions
    FIELDS(AiPitchPositionData, CharacterType, Nature, GridPositions)
};

struct PitchPositionSettings {
    std::vector<AiPitchPositionData> Data;

    std::shared_ptr<AiPitchGridPositions> GetPositionsForCharacter(CharacterType type, CharacterNature nature) const
    {
        // The first match wins, so a second entry for the same pair is not reached here, although
        // the random choice below counts it.
        for (auto& entry : Data)
            if (entry.CharacterType == type && entry.Nature == nature) return entry.GridPositions;
        Halvene::Log::ErrorFormat("There is no entry for a character type {0} and nature {1}", Engine::TextOf(type),
                                  Engine::TextOf(nature));
        // Null here means a missing entry, which is logged; an entry without a grid also gives
        // null, but silently.
        return nullptr;
    }
    // Chosen among all natures.
    std::shared_ptr<AiPitchGridPositions> GetRandomGridForPosition(CharacterType type, Engine::Random& random) const
    {
        // Points into Data, which this const method leaves alone, so the pointers hold until the
        // return.
        std::vector<const AiPitchPositionData*> entries;
        for (auto& entry : Data)
            if (entry.CharacterType == type) entries.push_back(&entry);
        // The empty case is settled before a number is drawn, and without a log entry. A drawn
        // entry may itself have no grid, so null doesn't prove that the type has no entries.
        return entries.empty() ? nullptr
                               : entries[static_cast<std::size_t>(random.Below(0, static_cast<int>(entries.size())))]->GridPositions;
    }

    FIELDS(PitchPositionSettings, Data)
};

}  // namespace Tarnwick::Pellaro
