/*
 * Requests the league status during loading and keeps the answer, which LeagueFacade takes over in
 * its constructor.
 */
#pragma once
#include "framework/log/log.h"
#include "meta/league/league_calls.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::League {

// Fetches the player's league while the game is loading, before anything can show it.
class PreInitLeagueFacade : public Engine::Kernel {
public:
    PreInitLeagueFacade(Engine::Container& module, Backend::BackendFacade& backend) : Kernel(module), backend_(backend) {}
    // Ends the tasks while the members that RefreshLeagueStatus uses still exist; in the base
    // class's destructor they would already be gone.
    ~PreInitLeagueFacade() override { EndTasks(); }

    // Has to finish before LeagueFacade is constructed, as that reads InitStatus only there. An
    // error answer is logged and leaves initStatus_ as it was.
    Engine::Task<> RefreshLeagueStatus()
    {
        auto answer = co_await RefreshLeague(backend_);
        if (answer.IsError) Halvene::Log::Error("Error refreshing league status. Error: " + answer.Message.value_or(""));
        else initStatus_ = std::move(answer.Data);
    }
    const std::optional<RefreshLeagueStatusResponse>& InitStatus() const { return initStatus_; }  // empty if that failed

private:
    Backend::BackendFacade& backend_;
    std::optional<RefreshLeagueStatusResponse> initStatus_;
};

class PreInitLeagueFacadeInstaller : public SceneInstaller<PreInitLeagueFacade> {
    void Install(Engine::Container&) override {}
};

}  // namespace Tarnwick::Pellaro::League
