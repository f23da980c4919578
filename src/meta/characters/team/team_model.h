#pragma once
#include "meta/characters/cards/characters_model.h"
#include "toolkit/observable/set_safely.h"

#include <deque>

namespace Tarnwick::Pellaro::Team {

using Characters::CharacterItem;
using Characters::CharacterItemFacade;
using Characters::CharacterType;

// What the team's power is worth.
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

// A place in the player's team, and the card that he has put there.
struct TeamSlot {
    explicit TeamSlot(Characters::CharacterType type) : CharacterType(type) {}

    const Characters::CharacterType CharacterType;
    ObservableProperty<CharacterItem> Card;  // one that he owns; none when the place is free
};

struct TeamModel {
    explicit TeamModel(const TeamSettings& settings) : Slots(settings.SlotTypes.begin(), settings.SlotTypes.end()) {}

    std::deque<TeamSlot> Slots;
    ObservableEvent<> OnSlotsContentChanged;
    ObservableEvent<CharacterItem> OnCharacterAssignedToSlot;  // after this
    ObservableProperty<int> TeamPower;                         // of the cards together
    ObservableProperty<bool> IsTeamManagementUnlocked;
};

}  // namespace Tarnwick::Pellaro::Team
