/*
 * Answers questions about a figure from the state of the match at the moment of the call, and
 * changes nothing. Without the hero, pass or ball that a question is about, the answer is no.
 */
#include "match_ai/decisions/conditions.h"

#include "match/character/team_members.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

bool IsPassFromHero::IsMet(const Mind& mind) const
{
    auto* pass = mind.character.LastReceivedPass().Value();
    if (!pass || !mind.team.hero || pass->KickCharacterId != mind.team.hero->ActorId()) return false;
    return mind.Now() - mind.character.ReceiveBallTime().Value() < mind.variables.timeWindowToShotAfterReceivePassFromPlayer;
}

bool IsClosestTeamMemberToBall::IsMet(const Mind& mind) const
{
    auto* ball = mind.match.balls.TryGetMainBall();
    if (!ball) return false;
    return FindNearest(mind.team, ball->Position(), IsFieldPlayer) == &mind.character;
}

bool IsMyHeroCloserToOppGoal::IsMet(const Mind& mind) const
{
    auto goal = mind.AttackedGoal().Position();
    return mind.team.hero && glm::distance(mind.team.hero->Position(), goal) < glm::distance(mind.Position(), goal);
}

bool IsBallFree::IsMet(const Mind& mind) const
{
    constexpr double untilFree = 0.85;  // seconds
    // The later time counts, so either team having the ball restarts the wait. If they last had it
    // at 10 and 12 seconds, it is free from 12.85.
    auto lastTime = std::max(mind.team.lastTimeHadBall, mind.opponents.lastTimeHadBall);
    return mind.Now() >= lastTime + untilFree;
}

}  // namespace Tarnwick::Pellaro::Ingame
