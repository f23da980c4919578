/*
 * Holds the state that the game's facade and services share, and carries the settings between
 * storage and the observable properties. Setup copies a stored record into the properties, and
 * Settings copies them back into a new record for saving. Both go through ForEachSetting, so one
 * list of pairs serves both directions.
 */
#pragma once
#include "engine/description/names.h"
#include "framework/neighbours/states.h"
#include "toolkit/observable/observable_event.h"
#include "toolkit/observable/set_safely.h"
#include "toolkit/storage/save_data.h"

#include <vector>

namespace Tarnwick::Pellaro::Game {

// How sharply scenes are drawn. The numeric values are stored.
enum class GameResolutionQuality : std::int32_t { None = 0, Low = 89761, Medium = 56981, High = 79012 };
ENUMERATORS(GameResolutionQuality, None, Low, Medium, High)

// The steps from the start of the program to the first screen.
enum class PreInitializationStepType {
    // The values give no order: SwitchingState is 90421 but comes before Finished, 61661. The
    // order of progress is that of PreInitializationSteps.
    None = 0,
    SwitchingState = 90421,
    RemoteConfigInitializing = 42156,
    BackendInitializing = 53156,
    EnteringInit = 12451,
    Finished = 61661
};
ENUMERATORS(PreInitializationStepType, None, SwitchingState, RemoteConfigInitializing, BackendInitializing, EnteringInit, Finished)

// The player's settings on this device, as they are stored.
struct GameSettings : SaveDataBase {
    // These initial values apply when nothing is stored, since GameFacade passes a default
    // GameSettings as byDefault.
    bool _areNotificationsOn = false;
    bool _isMusicOn = true;
    bool _areVibrationsOn = false;
    bool _isSfxOn = true;
    GameResolutionQuality _resolutionQuality = GameResolutionQuality::Medium;
    FIELDS_OF(SaveDataBase, GameSettings, _areNotificationsOn, _isMusicOn, _areVibrationsOn, _isSfxOn, _resolutionQuality)
};

struct GameModel : ISaveConsumer<GameSettings> {
    static constexpr auto SaveKey = "GameModel";

    ObservableEvent<> OnLoadingShown;
    // GameStateService writes this when the framework reports a change.
    ObservableProperty<Halvene::States::IState*> ActiveState;

    // Off until the settings are loaded.
    ObservableProperty<bool> AreNotificationsOn, IsMusicOn, AreVibrationsOn, IsSfxOn;
    ObservableProperty<GameResolutionQuality> ResolutionQuality;

    // Progress is the position here divided by the size less one: the second of four steps gives 1
    // / 3. A step that is not listed gives 0.
    std::vector<PreInitializationStepType> PreInitializationSteps;  // those that the progress bar counts
    PreInitializationStepType CurrentPreInitializationStep{};

    void Setup(GameSettings* loaded, GameSettings& byDefault) override
    {
        // A null loaded record means that the defaults are used.
        auto& settings = loaded ? *loaded : byDefault;
        ForEachSetting([&](auto shown, auto stored) { SetSafely(this->*shown, settings.*stored); });
    }
    GameSettings Settings() const
    {
        // Members that ForEachSetting does not list keep their initial values in the saved record.
        GameSettings settings;
        ForEachSetting([&](auto shown, auto stored) { settings.*stored = (this->*shown).Value(); });
        return settings;
    }

private:
    // A new setting needs a pair here, or it is neither loaded nor saved. The callbacks take auto
    // because the pairs differ in type.
    template <class Do> static void ForEachSetting(Do act)
    {
        act(&GameModel::AreNotificationsOn, &GameSettings::_areNotificationsOn);
        act(&GameModel::IsMusicOn, &GameSettings::_isMusicOn);
        act(&GameModel::AreVibrationsOn, &GameSettings::_areVibrationsOn);
        act(&GameModel::IsSfxOn, &GameSettings::_isSfxOn);
        act(&GameModel::ResolutionQuality, &GameSettings::_resolutionQuality);
    }
};

}  // namespace Tarnwick::Pellaro::Game
