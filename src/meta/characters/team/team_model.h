#pragma once
#include "meta/characters/cards/characters_model.h"
#include "toolkit/observable/set_safely.h"

#include <deque>

namespace Tarnwick::Pellaro::Team {

using Characters::CharacterItem;
using Characters::CharacterItemFacade;
using Characters::CharacterType;

// The level that a team reaches with a certain power.
struct TeamPowerData {
    int Level = 0;
    int PowerRequirement = 0;
    FIELDS(TeamPowerData, Level, PowerRequirement)
};

struct TeamSettings {
    std::vector<CharacterType> SlotTypes;  // in the order in which they are shown
    std::vector<TeamPowerData> PowerLevels;
    FIELDS(TeamSettings, SlotTypes, PowerLevels)
};

// A position in the player's team, and the card that fills it.
struct TeamSlot {
    explicit TeamSlot(Characters::CharacterType type) : CharacterType(type) {}

    const Characters::CharacterType CharacterType;
    ObservableProperty<CharacterItem> Card;  // owned by the player; null if the position is free
};

struct TeamModel {
    explicit TeamModel(const TeamSettings& settings) : Slots(settings.SlotTypes.begin(), settings.SlotTypes.end()) {}

    std::deque<TeamSlot> Slots;
    ObservableEvent<> OnSlotsContentChanged;
    ObservableEvent<CharacterItem> OnCharacterAssignedToSlot;  // fired after OnSlotsContentChanged
    ObservableProperty<int> TeamPower;                         // the sum of the cards' power
    ObservableProperty<bool> IsTeamManagementUnlocked;
};

}  // namespace Tarnwick::Pellaro::Team
