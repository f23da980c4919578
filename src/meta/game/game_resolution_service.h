#pragma once
#include "engine/container/hooks.h"
#include "meta/game/game_model.h"

namespace Tarnwick::Pellaro::Game {

// Applies the player's setting of how sharply scenes are drawn.
class GameResolutionService : public Engine::IInitializable {
public:
    explicit GameResolutionService(GameModel& model) : model_(model) {}
    void Initialize() override { model_.ResolutionQuality.Subscribe({this, &GameResolutionService::Apply}, withCall); }

private:
    void Apply(GameResolutionQuality quality);

    GameModel& model_;
};

}  // namespace Tarnwick::Pellaro::Game
