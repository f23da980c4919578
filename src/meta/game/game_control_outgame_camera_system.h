#pragma once
#include "engine/container/hooks.h"
#include "engine/objects/object.h"
#include "meta/game/game_model.h"

namespace Tarnwick::Pellaro::Game {

// Switches off the camera for the scene behind the menus during matches and lessons, which have their own.
class GameControlOutgameCameraSystem : public Engine::IInitializable {
public:
    GameControlOutgameCameraSystem(Engine::Handle<Engine::Object> camera, GameModel& model) : camera_(std::move(camera)), model_(model) {}
    void Initialize() override { model_.ActiveState.Subscribe({this, &GameControlOutgameCameraSystem::Switch}); }

private:
    void Switch(Halvene::States::IState* const& state);

    Engine::Handle<Engine::Object> camera_;
    GameModel& model_;
};

}  // namespace Tarnwick::Pellaro::Game
