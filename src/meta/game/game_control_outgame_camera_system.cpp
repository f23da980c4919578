/*
 * Decides by the type of the active state whether the menu camera runs. A null state fails both
 * casts, so the camera is then on.
 */
#include "meta/game/game_control_outgame_camera_system.h"

#include "meta/game/states.h"

namespace Tarnwick::Pellaro::Game {

void GameControlOutgameCameraSystem::Switch(Halvene::States::IState* const& state)
{
    bool isPlaying = dynamic_cast<MatchGameState*>(state) || dynamic_cast<IngameTutorialState*>(state);
    if (camera_) camera_->SetActive(!isPlaying);
}

}  // namespace Tarnwick::Pellaro::Game
