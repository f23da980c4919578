// What happens between stretches of play: kick-offs, goal celebrations, the end. Each flow stops the play and replaces the one that is
// still running; all of them end with the pitch. They wait in real time.
#pragma once
#include "match/ball/balls_facade.h"
#include "match/character/ingame_characters_facade.h"
#include "match/flow/match_result_service.h"
#include "match/flow/match_screens.h"
#include "match/records/match_teams.h"
#include "meta/tournament/ingame_tournament.h"

namespace Tarnwick::Pellaro::Ingame {

class MatchFlowService : public Engine::TaskOwner, public Engine::IDisposable {
public:
    MatchFlowService(IngameMatchModel& model, MatchResultService& results, const CurrentMatch& match, MatchTeams& teams,
                     IngameCharactersFacade& characters, BallsFacade& balls, PitchFacade& pitch, IMatchScreens& screens,
                     Tournament::IIngameTournament& tournament);

    void DoBeginFlow(TeamId teamToBegin, bool isInitialGame);  // isInitialGame: the first match on this pitch
    void DoGoalFlow(const GoalData& goal);                     // a knock-out ends the match
    void DoExtraTimeBeginFlow(TeamId teamToBegin);
    void DoFinishFlow();  // once for regular time, and once for extra time
    bool IsFinishing() const { return isFinishing_; }

    void Dispose() override { EndFlow(); }

private:
    template <class... Parameters, class... Arguments>
    void Start(std::string_view lockKey, Engine::Task<> (MatchFlowService::*flow)(Parameters...), Arguments... arguments);
    void EndFlow();
    void StopAnimations();

    Engine::Task<> BeginFlowAsync(TeamId teamToBegin, bool isInitialGame);
    Engine::Task<> GoalFlowAsync(GoalData goal);
    Engine::Task<> ExtraTimeBeginFlowAsync(TeamId teamToBegin);
    Engine::Task<> FinishFlowAsync();

    // Both end when the player has seen the window or chosen, or when it fails. Played also cuts off an animation that takes too long.
    template <class... Parameters, class... Arguments>
    Engine::Task<> Seen(Engine::Task<> (IMatchScreens::*show)(Parameters...), Arguments... arguments);
    template <class... Parameters, class... Arguments>
    Engine::Task<> Played(Engine::Task<> (IMatchScreens::*show)(Parameters...), Arguments... arguments);
    void LeadOn(const std::function<void()>& lead);
    void SetupKickOff(TeamId teamToBegin);
    Engine::Task<> TurnAround(IngameCharacterFacade& character);
    Engine::Task<> BeginMatchAsync(TeamId teamToBegin);  // ends when play begins
    IngameCharacterFacade& GetKickingOff(TeamId team) const;

    IngameMatchModel& model_;
    MatchResultService& results_;
    const CurrentMatch& match_;
    MatchTeams& teams_;
    IngameCharactersFacade& characters_;
    BallsFacade& balls_;
    PitchFacade& pitch_;
    IMatchScreens& screens_;
    Tournament::IIngameTournament& tournament_;

    Engine::CancellationSource shown_;  // cancels the animations of the running flow
    std::string_view lockKey_;          // locks the figures; empty during play
    bool isFinishing_ = false;          // since the whistle or a knock-out
};

}  // namespace Tarnwick::Pellaro::Ingame
