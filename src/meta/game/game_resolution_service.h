#pragma once
#include "engine/container/hooks.h"
#include "meta/game/game_model.h"

namespace Tarnwick::Pellaro::Game {

// Draws scenes with fewer pixels when the player wants that.
class GameResolutionService : public Engine::IInitializable {
public:
    explicit GameResolutionService(GameModel& model) : model_(model) {}
    void Initialize() override { model_.ResolutionQuality.Subscribe({this, &GameResolutionService::Apply}, withCall); }

private:
    void Apply(GameResolutionQuality quality);

    GameModel& model_;
};

}  // namespace Tarnwick::Pellaro::Game
