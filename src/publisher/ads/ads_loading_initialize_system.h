#pragma once
#include "framework/core/core.h"
#include "meta/game/game_facade.h"
#include "meta/game/states.h"
#include "publisher/vantakit/vantakit.h"

namespace Tarnwick::Pellaro::Ads {

// Starts to load ads when the player first enters the menu, so that one is ready when needed.
class AdsLoadingInitializeSystem final : public Engine::IInitializable {
public:
    explicit AdsLoadingInitializeSystem(Game::GameFacade& game) : game_(game) {}
    void Initialize() override { game_.ActiveState().Subscribe({this, &AdsLoadingInitializeSystem::HandleStateChange}, withCall); }

private:
    void HandleStateChange(Halvene::States::IState* state)
    {
        auto* vantakit = Halvene::Core::GetService<Dravendt::Vantaplay::Vantakit>();
        if (firedInitialization_ || !vantakit || !dynamic_cast<Game::MenuState*>(state)) return;
        firedInitialization_ = true;
        vantakit->StartCachingInterstitial();
    }

    Game::GameFacade& game_;
    bool firedInitialization_ = false;
};

}  // namespace Tarnwick::Pellaro::Ads
