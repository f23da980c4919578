// Gives access to the game's states and to the player's settings on this device.
//
//     game.SwitchState<MenuState>();
//     if (game.IsIn<MatchGameState>()) …
//     game.AreVibrationsOn().Subscribe({this, &Haptics::Switch}, withCall);
#pragma once
#include "engine/container/kernel.h"
#include "meta/game/game_state_service.h"
#include "toolkit/audio/sound_switches.h"
#include "toolkit/storage/storage_facade.h"
#include "toolkit/view_pools/loading_screen.h"

namespace Tarnwick::Pellaro::Game {

class GameFacade final : public Engine::Kernel, public ILoadingScreen, public ISoundSwitches {
public:
    using Behaviour = GameStateService::Behaviour;

    GameFacade(Engine::Container& module, GameModel& model, GameStateService& states, StorageFacade& storage)
        : Kernel(module),
          model_(model),
          states_(states),
          storage_(storage)
    {
    }
    ~GameFacade() override { EndTasks(); }
    void Initialize() override { Begin().Forget(); }

    // One switch runs at a time: further calls are refused until it ends.
    template <class State> void SwitchState(Behaviour loadingWindow = Behaviour::Default)
    {
        states_.SwitchState(typeid(State), loadingWindow);
    }
    bool IsSwitchingState() const { return states_.IsSwitchingState(); }
    template <class State> bool IsIn() const  // false for all states during a switch
    {
        return !IsSwitchingState() && dynamic_cast<State*>(model_.ActiveState.Value());
    }
    IReadOnlyObservableProperty<Halvene::States::IState*>& ActiveState() const { return model_.ActiveState; }

    // All are off until the player's settings are loaded.
    IReadOnlyObservableProperty<bool>& AreNotificationsOn() const { return model_.AreNotificationsOn; }
    IReadOnlyObservableProperty<bool>& IsMusicOn() const override { return model_.IsMusicOn; }
    IReadOnlyObservableProperty<bool>& IsSfxOn() const override { return model_.IsSfxOn; }
    IReadOnlyObservableProperty<bool>& AreVibrationsOn() const { return model_.AreVibrationsOn; }
    IReadOnlyObservableProperty<GameResolutionQuality>& ResolutionQuality() const { return model_.ResolutionQuality; }
    void ToggleNotifications() { Set(model_.AreNotificationsOn, !AreNotificationsOn().Value()); }
    void ToggleMusic() { Set(model_.IsMusicOn, !IsMusicOn().Value()); }
    void ToggleSfx() { Set(model_.IsSfxOn, !IsSfxOn().Value()); }
    void ToggleVibrations() { Set(model_.AreVibrationsOn, !AreVibrationsOn().Value()); }
    void SetResolutionQuality(GameResolutionQuality quality) { Set(model_.ResolutionQuality, quality); }
    void Save();  // the settings; the functions above already do so

    // Loading, up to the first screen
    PreInitializationStepType CurrentPreInitializationStep() const { return model_.CurrentPreInitializationStep; }
    float GetNormalizedInitializationProgress() const;  // 0 to 1

    IReadOnlyObservableEvent<>& OnLoadingShown() const override { return model_.OnLoadingShown; }
    void CallLoadingShown() { model_.OnLoadingShown.Fire(); }  // called when the loading window is shown

    void OpenGameStorePage() const;

private:
    Engine::Task<> Begin();
    template <class T> void Set(ObservableProperty<T>& setting, T value)
    {
        if (setting.Value() == value) return;
        SetSafely(setting, value);
        Save();
    }

    GameModel& model_;
    GameStateService& states_;
    StorageFacade& storage_;
    GameSettings defaults_;
};

}  // namespace Tarnwick::Pellaro::Game
