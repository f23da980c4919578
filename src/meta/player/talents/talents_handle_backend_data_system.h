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
        Follow(model_.Perks, changed.LastUnlockedPerkIndex);
        Follow(model_.Skills, changed.LastUnlockedSkillIndex);
    }
    template <class Talent> static void Follow(std::deque<Talent>& talents, int lastUnlocked)
    {
        for (auto& talent : talents) Engine::Guarded([&] { talent.SetUnlockedState(talent.Index() <= lastUnlocked); });  // whoever shows it
    }

    TalentsModel& model_;
};

}  // namespace Tarnwick::Pellaro::Talents
