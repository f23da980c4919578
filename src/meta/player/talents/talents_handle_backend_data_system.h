/*
 * Takes the player's talents record and turns its two last-unlocked indexes into an unlocked flag
 * on each perk and skill of the model.
 */
#pragma once
#include "meta/game/backend_record.h"
#include "meta/player/talents/talents_model.h"

namespace Tarnwick::Pellaro::Talents {

// Keeps what the hero has learned in step with the player's state.
class TalentsHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::TalentsUserData> {
public:
    TalentsHandleBackendDataSystem(Backend::BackendFacade& backend, TalentsModel& model) : BackendRecordSystem(backend), model_(model) {}

private:
    void Take(const Data& changed) override
    {
        // An index of 2 unlocks perks 0, 1 and 2 and locks the rest, so a lower index also takes
        // perks back.
        for (auto& perk : model_.Perks) perk.SetUnlockedState(perk.Index() <= changed.LastUnlockedPerkIndex);
        for (auto& skill : model_.Skills) skill.SetUnlockedState(skill.Index() <= changed.LastUnlockedSkillIndex);
    }

    TalentsModel& model_;
};

}  // namespace Tarnwick::Pellaro::Talents
