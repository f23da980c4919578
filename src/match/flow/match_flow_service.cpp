#include "match/flow/match_flow_service.h"

#include "engine/flows/completion.h"
#include "engine/flows/waits.h"
#include "match/records/lock_keys.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Delay;
using Engine::Task;

namespace {
constexpr float goalAnimationDelay = 1;  // seconds in which the ball bursts and the pitch shakes
constexpr double pauseAfterGoal = 0.5;
constexpr double knockOutDuration = 1.25;
constexpr double lastKnockOutDuration = 2.25;
}  // namespace

MatchFlowService::MatchFlowService(IngameMatchModel& model, MatchResultService& results, const CurrentMatch& match, MatchTeams& teams,
                                   IngameCharactersFacade& characters, BallsFacade& balls, PitchFacade& pitch, IMatchScreens& screens,
                                   Tournament::IIngameTournament& tournament)
    : model_(model),
      results_(results),
      match_(match),
      teams_(teams),
      characters_(characters),
      balls_(balls),
      pitch_(pitch),
      screens_(screens),
      tournament_(tournament)
{
}

void MatchFlowService::DoBeginFlow(TeamId teamToBegin, bool isInitialGame)
{
    isFinishing_ = false;
    Start(InitialLockKey, &MatchFlowService::BeginFlowAsync, teamToBegin, isInitialGame);
}

void MatchFlowService::DoGoalFlow(const GoalData& goal)
{
    if (isFinishing_) return;  // whoever heard of the goal has ended the match
    if (goal.IsKo) DoFinishFlow();
    else Start(GoalLockKey, &MatchFlowService::GoalFlowAsync, goal);
}

void MatchFlowService::DoExtraTimeBeginFlow(TeamId teamToBegin)
{
    isFinishing_ = false;
    Start(PartFinishLockKey, &MatchFlowService::ExtraTimeBeginFlowAsync, teamToBegin);
}

void MatchFlowService::DoFinishFlow()
{
    if (std::exchange(isFinishing_, true)) return;
    Start(FinishLockKey, &MatchFlowService::FinishFlowAsync);
}

template <class... Parameters, class... Arguments>
void MatchFlowService::Start(std::string_view lockKey, Task<> (MatchFlowService::*flow)(Parameters...), Arguments... arguments)
{
    EndFlow();
    characters_.UnlockAllCharacters(std::exchange(lockKey_, lockKey));  // first, since it may be the same key
    characters_.LockAllCharacters(lockKey);
    model_.Set(model_.IsGameInProgress, false);
    (this->*flow)(arguments...).Forget();
}

void MatchFlowService::EndFlow()
{
    EndTasks();
    Engine::Guarded([this] { std::exchange(shown_, {}).Cancel(); });
}

Task<> MatchFlowService::BeginFlowAsync(TeamId teamToBegin, bool isInitialGame)
{
    auto bracket = tournament_.IsFaked() ? Engine::CompletedTask() : screens_.ShowTournamentTree();
    SetupKickOff(teamToBegin);  // behind it
    co_await Seen(bracket);
    if (isInitialGame && match_.HasSkill("starting_boost")) co_await Seen(screens_.ChooseBoosts(true));
    co_await Seen(screens_.ShowAnimation(MatchMoment::Start, shown_.Token()));
    co_await BeginMatchAsync(teamToBegin);
    model_.Set(model_.IsGameStarted, true);
}

Task<> MatchFlowService::GoalFlowAsync(GoalData goal)
{
    co_await Seen(screens_.ShowGoal(goal, goalAnimationDelay, shown_.Token()));
    SetupKickOff(goal.DamageTeam);
    co_await Seen(screens_.HideGoal(shown_.Token()));
    co_await Delay(pauseAfterGoal);
    co_await Seen(screens_.ShowAnimation(MatchMoment::Go, shown_.Token()));
    co_await BeginMatchAsync(goal.DamageTeam);
}

Task<> MatchFlowService::ExtraTimeBeginFlowAsync(TeamId teamToBegin)
{
    SetupKickOff(teamToBegin);
    co_await Seen(screens_.ShowAnimation(MatchMoment::ExtraTime, shown_.Token()));
    co_await BeginMatchAsync(teamToBegin);
}

Task<> MatchFlowService::FinishFlowAsync()
{
    auto result = results_.GetMatchResult();
    screens_.HidePause();  // nobody can give up any more
    model_.Set(model_.IsRegularTimeFinished, true);
    bool isTournamentFinished = result.Result != MatchResult::Win || tournament_.IsCurrentRoundFinal();
    if (result.Ko) co_await Delay(isTournamentFinished ? lastKnockOutDuration : knockOutDuration);
    if (!results_.CanStartExtraTime()) model_.Set(model_.IsGameFinished, true);
    balls_.StopAllBalls();

    auto ending = screens_.ShowAnimation(result.Ko ? MatchMoment::KnockOut : MatchMoment::End, shown_.Token());
    if (isTournamentFinished) {
        std::move(ending).Forget();
        screens_.ShowSummary();
        co_return;
    }
    co_await Seen(ending);
    co_await Seen(screens_.ChooseBoosts(false));
    tournament_.ProceedWithTournament();
}

// A window that fails does not hold up the match.
Task<> MatchFlowService::Seen(Task<> shown)
{
    try {
        co_await shown;
    } catch (...) {
        Engine::ReportUnobservedError(std::current_exception());
    }
}

void MatchFlowService::SetupKickOff(TeamId teamToBegin)
{
    balls_.DestroyAllBalls();
    for (auto* character : characters_.AllCharacters()) character->Reset();
    auto pose = pitch_.GetBeginningPose(teamToBegin);
    if (match_.tournamentIndex == 0) pose.FacingDirection = -pose.FacingDirection;  // a beginner sees his hero's face first
    GetKickingOff(teamToBegin).SetPose(pose);
    balls_.CreateBall(pitch_.GetCenterPosition());
}

// It begins with the first move of whoever kicks off.
Task<> MatchFlowService::BeginMatchAsync(TeamId teamToBegin)
{
    auto& first = GetKickingOff(teamToBegin);
    for (auto* character : characters_.AllCharacters()) character->DoesBeginFromCenter = character == &first;
    pitch_.SetVerticalCollidersActive(true);
    first.Unlock(lockKey_);

    Engine::Completion<> moved;
    Engine::Subscriptions waiting;
    first.InputController().Direction().Subscribe({waiting, [moved](const Engine::Vector3& direction) {
                                                       if (direction != Engine::Vector3(0)) moved.Complete();
                                                   }});
    first.InputController().OnAction().Subscribe({waiting, [moved] { moved.Complete(); }});
    co_await moved.Task();

    auto key = std::exchange(lockKey_, {});  // whoever hears of the kick-off may end the match, under another one
    model_.Set(model_.IsGameInProgress, true);
    for (auto* character : characters_.AllCharacters())
        if (character != &first) character->Unlock(key);
}

IngameCharacterFacade& MatchFlowService::GetKickingOff(TeamId team) const
{
    if (auto* hero = teams_.Get(team).hero) return *hero;
    throw std::logic_error("nobody can kick off for " + Engine::TextOf(team));
}

}  // namespace Tarnwick::Pellaro::Ingame
