#pragma once
#include "meta/characters/cards/characters_facade.h"
#include "meta/characters/team/team_model.h"
#include "meta/game/tutorials.h"

namespace Tarnwick::Pellaro::Team {

// Keeps the team's power up to date as cards are upgraded, merged or replaced.
class TeamObserveTeamPowerSystem : public Engine::IInitializable {
public:
    TeamObserveTeamPowerSystem(TeamModel& model, const Characters::CharactersFacade& characters) : model_(model), characters_(characters) {}
    void Initialize() override
    {
        characters_.OnCharacterUpgraded().Subscribe({this, &TeamObserveTeamPowerSystem::Refresh});
        characters_.OnItemsMerged().Subscribe({this, &TeamObserveTeamPowerSystem::Refresh});
        model_.OnSlotsContentChanged.Subscribe({this, &TeamObserveTeamPowerSystem::Refresh}, withCall);
    }

private:
    void Refresh()
    {
        int power = 0;
        for (auto& slot : model_.Slots)
            if (auto& card = slot.Card.Value()) power += card->GetPower();
        SetSafely(model_.TeamPower, power);
    }

    TeamModel& model_;
    const Characters::CharactersFacade& characters_;
};

// Unlocks the team when the player gets a first card, or at once if lessons are disabled.
class TeamDefineManagementUnlockedSystem : public Engine::IInitializable {
public:
    TeamDefineManagementUnlockedSystem(TeamModel& model, const Characters::CharactersFacade& characters,
                                       Engine::Lazy<Tutorial::ITutorials> tutorials)
        : model_(model),
          characters_(characters),
          tutorials_(tutorials)
    {
    }
    void Initialize() override { characters_.OnNewItemCreated().Subscribe({this, &TeamDefineManagementUnlockedSystem::Refresh}, withCall); }

private:
    void Refresh()
    {
        if (model_.IsTeamManagementUnlocked.Value()) return;
        SetSafely(model_.IsTeamManagementUnlocked, tutorials_->IsTutorialDisabled() || !characters_.AllCharacterItems().empty());
    }

    TeamModel& model_;
    const Characters::CharactersFacade& characters_;
    Engine::Lazy<Tutorial::ITutorials> tutorials_;  // resolved late: lessons start matches, and matches need the team
};

}  // namespace Tarnwick::Pellaro::Team
