#pragma once
#include "debug/pages/player/player_page.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Shows who is playing, and can reset all progress.
class DebugOptions_Player final : public PlayerPage {
public:
    DebugOptions_Player();

private:
    Engine::Task<> ShowLevelUp();
    Engine::Task<> ResetProgressAndQuit();

    const Rewards::AllRewardsData levelUp_;
};

}  // namespace Tarnwick::Pellaro::DebugOptions
