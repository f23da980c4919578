// Stand-ins for the game around a match, so that series of matches, samples and tests can do without it. They are bound in the project's
// container, which every scene searches last, so real modules in a scene take precedence. They are all in headers, so that tests of lower
// layers can use them.
#pragma once
#include "backend/remote_switches.h"
#include "engine/container/container.h"
#include "engine/flows/completion.h"
#include "engine/templates/data_files.h"
#include "match/flow/match_screens.h"
#include "match/kicks/shot_stage.h"
#include "match/records/current_match.h"
#include "match/records/ingame_state.h"
#include "meta/player/boosts/boosts_facade.h"
#include "meta/tournament/ingame_tournament.h"

#include <set>

namespace App::StandIns {

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;

// The remote switches as they are without a server, whatever the caller's default.
struct RemoteSwitches : RemoteConfig::IRemoteSwitches {
    using Keys = RemoteConfig::RemoteConfigKeys;
    bool IsInitialized() const override { return true; }
    bool GetAbBoolValue(Keys key, bool) const override { return on.contains(key); }
    std::set<Keys> on{Keys::OneLifeMode, Keys::ConeShotSystemEnabled};
};

// A match between fixed teams.
struct CurrentMatch : Ingame::CurrentMatch {
    CurrentMatch() { data = Engine::DataFiles::Current().Load<Ingame::IngameInitData>("Match/Teams/Friendly"); }
};

// A match without rules: it is always in progress, and the player's team leads.
struct IngameMatchFacade : Ingame::IIngameStateFacade {
    IngameMatchFacade()
    {
        healthA.ForceSetHealth(117);
        healthB.ForceSetHealth(64);
    }
    IReadOnlyObservableEvent<TeamId>& OnScored() const override { return scored; }
    IReadOnlyObservableProperty<bool>& IsGameInProgress() const override { return yes; }
    bool IsPartEnding() const override { return isPartEnding; }
    IReadOnlyObservableProperty<float>& DurationLeftInPart() const override { return durationLeft; }
    IReadOnlyObservableProperty<bool>& IsExtraTimeStarted() const override { return no; }
    IReadOnlyObservableProperty<float>& TotalTimePassed() const override { return timePassed; }
    IReadOnlyObservableProperty<TeamId>& CurrentlyWinningTeam() const override { return winningTeam; }
    IReadOnlyObservableEvent<TeamId>& OnHealthCreated() const override { return healthCreated; }
    Ingame::IngameTeamHealthData& GetTeamHealth(TeamId team) override { return team == TeamId::TeamA ? healthA : healthB; }

    ObservableEvent<TeamId> scored, healthCreated;
    ObservableProperty<bool> yes{true}, no;
    bool isPartEnding = false;
    ObservableProperty<float> durationLeft{std::numeric_limits<float>::max()}, timePassed;
    ObservableProperty<TeamId> winningTeam{TeamId::TeamA};
    Ingame::IngameTeamHealthData healthA{150}, healthB{140};
};

struct MatchScreens : Ingame::IMatchScreens, Ingame::ISuperShotTaps, Engine::TaskOwner {
    Engine::Task<> WaitUntilSeen() override { return Engine::CompletedTask(); }
    Engine::Task<> ShowTournamentTree() override { return Engine::CompletedTask(); }
    Engine::Task<> ChooseBoosts(bool) override { return Engine::CompletedTask(); }
    Engine::Task<> ShowAnimation(Ingame::MatchMoment moment, Engine::CancellationToken) override
    {
        if (moment == Ingame::MatchMoment::Start) hasStartBegun.SetValue(true);
        return Engine::CompletedTask();
    }
    Engine::Task<> ShowGoal(Ingame::GoalData, float, Engine::CancellationToken) override { return Engine::CompletedTask(); }
    Engine::Task<> HideGoal(Engine::CancellationToken) override { return Engine::CompletedTask(); }
    void ShowSummary() override {}
    void HidePause() override {}
    IReadOnlyObservableProperty<bool>& HasStartBegun() const override { return hasStartBegun; }
    Engine::Task<> Collect(ObservableProperty<float>&, float) override { return Engine::CompletedTask(); }
    ObservableProperty<bool> hasStartBegun;
};

// A cup without an end: the same teams play again and again.
struct IngameTournamentFacade : Tournament::IIngameTournament {
    explicit IngameTournamentFacade(Ingame::CurrentMatch& match) : match(match) {}
    bool IsFaked() const override { return isFaked; }
    int CountRounds() const override { return match.roundIndex + 1; }
    bool IsCurrentRoundFinal() const override { return isCurrentRoundFinal; }
    void ProceedWithTournament() override
    {
        ++match.roundIndex;
        match.OnEnterToIngame.Fire();
    }
    void FinishTournament() override {}
    Ingame::CurrentMatch& match;
    bool isFaked = true, isCurrentRoundFinal = false;
};

}  // namespace App::StandIns

namespace App {

inline void BindStandIns(Engine::Container& project)
{
    using namespace StandIns;
    project.Bind<StandIns::RemoteSwitches>().As<RemoteConfig::IRemoteSwitches>();
    project.Bind<StandIns::CurrentMatch>().As<Ingame::CurrentMatch>();
    project.Bind<StandIns::IngameMatchFacade>().As<Ingame::IIngameStateFacade>();
    project.Bind<StandIns::MatchScreens>().As<Ingame::IMatchScreens, Ingame::ISuperShotTaps>();
    project.Bind<StandIns::IngameTournamentFacade>().As<Tournament::IIngameTournament>();
    project.BindModule<Boosts::BoostsFacade>([](Engine::Container& module) {  // for matches without the player's modules
        module.Bind<Boosts::BoostsCatalog>().FromInstance(Engine::DataFiles::Current().Load<Boosts::BoostsCatalog>("Match/Boosts/Catalog"));
    });
}

}  // namespace App
