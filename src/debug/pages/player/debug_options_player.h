#pragma once
#include "debug/pages/player/player_page.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Who plays, and his way back to the very beginning.
class DebugOptions_Player final : public PlayerPage {
public:
    DebugOptions_Player();

private:
    Engine::Task<> ShowLevelUp();
    Engine::Task<> ResetProgressAndQuit();

    const Rewards::AllRewardsData levelUp_;
};

}  // namespace Tarnwick::Pellaro::DebugOptions
