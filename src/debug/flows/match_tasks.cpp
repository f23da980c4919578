/*
 * Plays a match for an automated flow, mostly through the input of the local hero. Steer is the
 * shared path of the moving tasks: it asks a function for a direction once a frame, hands the
 * latest answer to the hero in the touch phase, and ends when the answer is empty. The hero is
 * looked up at each use and not kept over waits.
 */
#include "debug/flows/match_tasks.h"

#include "engine/flows/completion.h"
#include "engine/time/clock.h"
#include "engine/values/random.h"
#include "match/character/ingame_characters_facade.h"
#include "match/flow/ingame_match_facade.h"
#include "match/pitch/goals/ingame_goals_facade.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::FlowTests {

using Engine::CancellationToken;
using Engine::Task;
using Engine::Vector3;

Ingame::IngameCharacterFacade& LocalHeroFlowTestTask::GetLocalHero()
{
    for (auto* character : Resolve<Ingame::IngameCharactersFacade>("nobody is on a pitch").AllCharacters())
        if (character->IsLocalHero()) return *character;
    throw std::runtime_error("the player has no hero here");
}

Task<bool> LocalHeroFlowTestTask::Steer(std::function<Direction()> getDirection, float timeout, FlowTestResult& result,
                                        CancellationToken cancellation) const
{
    Direction direction;
    // Declared after the direction and so destroyed first, which ends the callback before the
    // value it refers to is gone.
    Engine::Subscriptions steering;
    auto steer = [&direction](float) { GetLocalHero().InputController().SetDirection(*direction); };
    auto isOver = [&] { return !(direction = getDirection()); };
    // The first answer has to come before the callback joins, since steer reads the direction
    // without checking that there is one.
    if (isOver()) co_return true;
    Resolve<Ingame::MatchSteps>("no match is played").Join(Ingame::MatchPhase::Touch, {steering, steer});
    co_return co_await WaitUntil(isOver, timeout, result, std::move(cancellation));
}

Task<> InputFireActionTask::Run(float, FlowTestResult&, CancellationToken) const
{
    // Runs within the call itself; if there is no hero, the exception still reaches the handler in
    // ExecuteAsync.
    GetLocalHero().InputController().FireAction();
    return Engine::CompletedTask();
}

Task<> InputSetDirectionForTimeTask::Run(float timeout, FlowTestResult& result, CancellationToken cancellation) const
{
    // The end is fixed when the function is made: starting at 10 with a duration of 2, it gives
    // the direction until 12 and then nothing.
    auto getDirection = [this, end = Engine::Clock::Current().Now() + _duration] {
        return Engine::Clock::Current().Now() < end ? Direction({_direction.x, 0, _direction.y}) : std::nullopt;
    };
    co_await Steer(getDirection, _duration + timeout, result, std::move(cancellation));  // takes longer only if the game pauses
}

Task<> RunTowardsGoalTask::Run(float timeout, FlowTestResult& result, CancellationToken cancellation) const
{
    struct Aim {
        Vector3 place;
        float distance;  // at which the hero has arrived
    };
    auto goal = Resolve<Ingame::IngameGoalsFacade>("there is no goal").GetGoalForTeam(TeamId::TeamB).Position();
    // The first place is at the hero's own height, so that height adds nothing to the distance at
    // the start.
    const Aim aims[] = {{{-3, GetLocalHero().Position().y, 0}, 1.5f}, {goal, 5}};
    for (auto& aim : aims) {
        auto getDirection = [aim]() -> Direction {
            constexpr float unsteadiness = 0.3f;
            auto way = aim.place - GetLocalHero().Position();
            if (glm::length(way) <= aim.distance) return std::nullopt;
            // The way is longer than the arrival distance here, so it can be normalized. Only x
            // wavers, anew at each call: a way straight along z gives an x between -0.3 and 0.3.
            return glm::normalize(way) + Vector3(Engine::Random::Current().Between(-unsteadiness, unsteadiness), 0, 0);
        };
        // Each aim has the full timeout, and the goal is not tried if the first place was not
        // reached.
        if (!co_await Steer(getDirection, timeout, result, cancellation)) co_return;
    }
}

Task<> FinishMatchCheatTask::Run(float, FlowTestResult&, CancellationToken) const
{
    auto& match = Resolve<Ingame::IngameMatchFacade>("no match is played");
    // Refuses to touch a part that is already ending, which the flow then logs as an error.
    if (match.IsPartEnding()) throw std::runtime_error("the match ends by itself");
    match.ForceTeamHealth(0, _loseTeam);
    match.ForceDurationLeft(0);
    return Engine::CompletedTask();
}

}  // namespace Tarnwick::Pellaro::FlowTests
