/*
 * Runs the scripted stretches of a match as coroutines, one at a time. The public Do methods
 * decide whether a flow may begin; Start then stops the former flow, locks the figures under a new
 * key and runs the next. Flows that lead to play pass through SetupKickOff and BeginMatchAsync,
 * which frees the figures again. isFinishing_ holds off goals and second endings until the next
 * beginning, and the finish flow leads on to the summary or the next round.
 */
#include "match/flow/match_flow_service.h"

#include "engine/flows/completion.h"
#include "engine/flows/waits.h"
#include "engine/time/clock.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/neighbours/states.h"
#include "match/records/lock_keys.h"
#include "meta/game/states.h"
#include "toolkit/observable/set_safely.h"

#include <cmath>

namespace Tarnwick::Pellaro::Ingame {

using Engine::Delay;
using Engine::Task;

namespace {
constexpr float goalAnimationDelay = 1;  // seconds in which the ball bursts and the pitch shakes
constexpr double pauseAfterGoal = 0.5;
constexpr double knockOutDuration = 1.25;
constexpr double lastKnockOutDuration = 2.25;
constexpr double exitDuration = 2.2;    // in which the winners run off
constexpr float longestAnimation = 10;  // one that takes longer has got stuck

// Time in which the game is in the background or waits for the player does not count.
Task<> WaitWhileSeen(float seconds)
{
    for (; seconds > 0; seconds -= Engine::Clock::Current().Delta()) co_await Engine::NextFrame{};
}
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
    if (isFinishing_) return;  // a subscriber to the goal has ended the match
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
    // The old value tells whether an ending is already under way: the first call gets false and
    // goes on, later ones return until a new beginning clears the flag.
    if (std::exchange(isFinishing_, true)) return;
    Start(FinishLockKey, &MatchFlowService::FinishFlowAsync);
}

template <class... Parameters, class... Arguments>
void MatchFlowService::Start(std::string_view lockKey, Task<> (MatchFlowService::*flow)(Parameters...), Arguments... arguments)
{
    // The former flow has to end before the keys change, or it could go on to unlock figures with
    // the key of the new one.
    EndFlow();
    characters_.UnlockAllCharacters(std::exchange(lockKey_, lockKey));  // first, since it may be the same key
    characters_.LockAllCharacters(lockKey);
    SetSafely(model_.IsGameInProgress, false);
    (this->*flow)(arguments...).Forget();
}

void MatchFlowService::EndFlow()
{
    EndTasks();
    StopAnimations();
}

void MatchFlowService::StopAnimations()
{
    // A fresh source takes the place of the old one before that is cancelled, so the next
    // animation gets a token that is not cancelled yet.
    Engine::Guarded([this] { std::exchange(shown_, {}).Cancel(); });
}

Task<> MatchFlowService::BeginFlowAsync(TeamId teamToBegin, bool isInitialGame)
{
    // Started here but awaited only after the pitch is set up; a faked cup shows no bracket.
    auto bracket = tournament_.IsFaked() ? Engine::CompletedTask() : Seen(&IMatchScreens::ShowTournamentTree);
    SetupKickOff(teamToBegin);  // behind the bracket
    co_await bracket;
    co_await Seen(&IMatchScreens::WaitUntilSeen);
    if (isInitialGame && match_.HasSkill("starting_boost")) co_await Seen(&IMatchScreens::ChooseBoosts, true);
    co_await Played(&IMatchScreens::ShowAnimation, MatchMoment::Start);
    co_await BeginMatchAsync(teamToBegin);
    SetSafely(model_.IsGameStarted, true);
}

// The goal is taken by value because the flow goes on after DoGoalFlow has returned. The pitch is
// set up between ShowGoal and HideGoal, while the goal is still on show.
Task<> MatchFlowService::GoalFlowAsync(GoalData goal)
{
    co_await Played(&IMatchScreens::ShowGoal, goal, goalAnimationDelay);
    SetupKickOff(goal.DamageTeam);
    co_await Played(&IMatchScreens::HideGoal);
    co_await Delay(pauseAfterGoal);
    co_await Played(&IMatchScreens::ShowAnimation, MatchMoment::Go);
    co_await BeginMatchAsync(goal.DamageTeam);
}

Task<> MatchFlowService::ExtraTimeBeginFlowAsync(TeamId teamToBegin)
{
    SetupKickOff(teamToBegin);
    co_await Played(&IMatchScreens::ShowAnimation, MatchMoment::ExtraTime);
    co_await BeginMatchAsync(teamToBegin);
}

Task<> MatchFlowService::FinishFlowAsync()
{
    // Taken once before the first wait, so the pauses, the animation and the next screen all rest
    // on the same result.
    auto result = results_.GetMatchResult();
    Engine::Guarded([this] { screens_.HidePause(); });  // nobody can give up any more
    SetSafely(model_.IsRegularTimeFinished, true);
    // Everything but a win ends the cup: a loss, a draw and a walkover. A knock-out won before the
    // final waits 1.25 seconds, other knock-outs 2.25.
    bool isTournamentFinished = result.Result != MatchResult::Win || tournament_.IsCurrentRoundFinal();
    if (result.Ko) co_await Delay(isTournamentFinished ? lastKnockOutDuration : knockOutDuration);
    // While extra time can still be bought, the result stays open, and
    // HandleExtraTimeGrantDecision or a failure in LeadOn settles it. Otherwise the subscribers
    // now hand out the rewards and may finish the cup.
    if (!results_.CanStartExtraTime()) SetSafely(model_.IsGameFinished, true);
    balls_.StopAllBalls();

    auto ending = Played(&IMatchScreens::ShowAnimation, result.Ko ? MatchMoment::KnockOut : MatchMoment::End);
    if (isTournamentFinished) {
        // The summary does not wait for the ending animation, which runs on beside it.
        std::move(ending).Forget();
        LeadOn([this] { screens_.ShowSummary(); });
        co_return;
    }
    co_await ending;
    if (result.Ko) co_await Delay(exitDuration);
    co_await Seen(&IMatchScreens::ChooseBoosts, false);
    LeadOn([this] { tournament_.ProceedWithTournament(); });
}

// If `lead` fails, the player goes back to the menu.
void MatchFlowService::LeadOn(const std::function<void()>& lead)
{
    try {
        lead();
    } catch (...) {
        Engine::ReportUnobservedError(std::current_exception());
        SetSafely(model_.IsGameFinished, true);  // extra time can no longer be offered
        if (auto* states = Halvene::Core::States()) states->SwitchState<Game::MenuState>();
    }
}

template <class... Parameters, class... Arguments>
Task<> MatchFlowService::Seen(Task<> (IMatchScreens::*show)(Parameters...), Arguments... arguments)
{
    // A screen that fails is reported and counts as seen, so the flow still reaches the kick-off
    // or the summary.
    try {
        co_await (screens_.*show)(arguments...);
    } catch (...) {
        Engine::ReportUnobservedError(std::current_exception());
    }
}

template <class... Parameters, class... Arguments>
Task<> MatchFlowService::Played(Task<> (IMatchScreens::*show)(Parameters...), Arguments... arguments)
{
    // The token goes in last, so a method played here needs a CancellationToken as its final
    // parameter. Seen catches the errors of the screen, so a failed animation counts as completed
    // below.
    auto animation = Seen(show, arguments..., shown_.Token());
    co_await Engine::WhenAny({animation, WaitWhileSeen(longestAnimation)});
    if (animation.IsCompleted()) co_return;
    Halvene::Log::Error("an animation of the match has got stuck, and is over now");
    StopAnimations();
}

void MatchFlowService::SetupKickOff(TeamId teamToBegin)
{
    balls_.DestroyAllBalls();
    for (auto* character : characters_.AllCharacters()) character->Reset();
    auto pose = pitch_.GetBeginningPose(teamToBegin);
    if (match_.tournamentIndex == 0) pose.FacingDirection = -pose.FacingDirection;  // beginners see their hero's face first
    GetKickingOff(teamToBegin).SetPose(pose);
    balls_.CreateBall(pitch_.GetCenterPosition());
}

// Done before the figure can be steered, or the first tap would kick towards its own goal.
Task<> MatchFlowService::TurnAround(IngameCharacterFacade& character)
{
    constexpr float duration = 0.3f, halfTurn = 3.14159265f;
    // side is from turned by a right angle: (0, 0, 1) gives (1, 0, 0). After 0.15 seconds the
    // angle is half of pi and the figure faces side; after 0.3 it is pi, which gives -from.
    auto from = character.FacingDirection(), side = Engine::Vector3(from.z, 0, -from.x);
    for (float time = 0; time < duration;) {
        co_await Engine::NextFrame{};
        // Capped at duration, so the last step lands on the half turn however long the frame was.
        time = std::min(time + Engine::Clock::Current().Delta(), duration);
        float angle = halfTurn * time / duration;
        character.ForceFacingDirection(from * std::cos(angle) + side * std::sin(angle));
    }
}

// Play begins with the first move of the figure that kicks off.
Task<> MatchFlowService::BeginMatchAsync(TeamId teamToBegin)
{
    auto& first = GetKickingOff(teamToBegin);
    for (auto* character : characters_.AllCharacters()) character->DoesBeginFromCenter = character == &first;
    pitch_.SetVerticalCollidersActive(true);
    if (match_.tournamentIndex == 0) co_await TurnAround(first);
    // The other figures keep their lock until this one has moved.
    first.Unlock(lockKey_);

    Engine::Completion<> moved;
    Engine::Subscriptions waiting;
    first.InputController().Direction().Subscribe({waiting, [moved](const Engine::Vector3& direction) {
                                                       if (direction != Engine::Vector3(0)) moved.Complete();
                                                   }});
    first.InputController().OnAction().Subscribe({waiting, [moved] { moved.Complete(); }});
    co_await moved.Task();

    // Written before IsGameInProgress rises, so its subscribers already find the new kick-off
    // time.
    model_.LastKickOffTime = model_.TotalTimePassed.Value();
    auto key = std::exchange(lockKey_, {});  // a subscriber to the kick-off may end the match, which sets another key
    SetSafely(model_.IsGameInProgress, true);
    for (auto* character : characters_.AllCharacters())
        if (character != &first) character->Unlock(key);
}

IngameCharacterFacade& MatchFlowService::GetKickingOff(TeamId team) const
{
    if (auto* hero = teams_.Get(team).hero) return *hero;
    // In SetupKickOff this ends the flow before a new ball is created.
    throw std::logic_error("nobody can kick off for " + Engine::TextOf(team));
}

}  // namespace Tarnwick::Pellaro::Ingame
