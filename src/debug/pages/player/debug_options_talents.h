/*
 * Puts one button on the page, which asks the backend to unlock all skills and perks.
 */
#pragma once
#include "data/records/talents/talents_messages.h"
#include "debug/pages/player/player_page.h"

namespace Tarnwick::Pellaro::DebugOptions {

class DebugOptions_Talents final : public PlayerPage {
public:
    DebugOptions_Talents() : PlayerPage("Talents", In<Game::MenuState>())
    {
        Button("UnlockAllSkillsAndPerks", this, &DebugOptions_Talents::UnlockAll);
    }

private:
    Engine::Task<> UnlockAll()
    {
        // Ask drops the answer, so a failure shows only in the log.
        return Ask(BackendModel::Talents::TalentsConstants::DebugUnlockAllPerksAndSkillsMethodName, BackendModel::EmptyParameters(),
                   LockUi::Silent);
    }
};

}  // namespace Tarnwick::Pellaro::DebugOptions
