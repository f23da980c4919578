// Tests the whole path of a call: the facade, the rule and the response.
#pragma once
#include "backend/backend_facade.h"
#include "backend/calls/backend_call_mock_service.h"
#include "backend/player_store.h"
#include "backend_rules/backend_rules.h"
#include "tests/support/module_test.h"

// The fixture itself plays the windows, the storage and the remote switches. It passes itself to
// the store and the facade, so a test can read the effects of a call from the fields below.
struct BackendTest : ModuleTest,
                     Tarnwick::Backend::IBackendWindows,
                     Tarnwick::Backend::IUserDataStorage,
                     Tarnwick::Pellaro::RemoteConfig::IRemoteSwitches {
    BackendTest() { model.StableCodeVersion = Tarnwick::Backend::BackendConstants::CodeVersion; }

    void ShowUiLockWindow() override { isLocked = true; }
    void HideUiLockWindow() override { isLocked = false; }
    void ShowTooltipText(const std::string& text) override { tooltip = text; }
    void SaveUserData(const std::shared_ptr<Tarnwick::Backend::UserData>&) override { ++saves; }
    bool IsInitialized() const override { return areSwitchesKnown; }
    bool GetAbBoolValue(Tarnwick::Pellaro::RemoteConfig::RemoteConfigKeys key, bool) const override
    {
        // Ignores the default value: this one switch is on and the others are off.
        return key == Tarnwick::Pellaro::RemoteConfig::RemoteConfigKeys::DisableMetaTutorial;
    }

    bool isLocked = false;
    std::string tooltip;
    int saves = 0;
    bool areSwitchesKnown = true;

    // The order of these members matters. Each is built from references to ones above it, and they
    // are destroyed in reverse, so none outlives what it uses.
    Tarnwick::Backend::BackendModel model;
    Tarnwick::Backend::PlayerStore store{model, *this};
    // The rules ask the test's clock anew whenever they need the time, so stepping the test moves
    // their time too.
    Tarnwick::Pellaro::BackendLogic::BackendRules rules{store, [this] { return time.UtcNow(); }};
    Tarnwick::Backend::BackendCallMockService host{rules.functions};
    Tarnwick::Backend::BackendCallService calls{model, host};
    Tarnwick::Backend::BackendFacade backend{container, model, calls, store, *this, *this};
};
