/*
 * Decides in each step which team attacks and who chases a loose ball. Step first notes when each
 * team last had the ball, then derives both roles from that, the ball's place and recent passes.
 */
#include "match/teams/ball_roles_system.h"

#include "match/character/team_members.h"

namespace Tarnwick::Pellaro::Ingame {

void IngameTeamBallRolesSystem::Step(float)
{
    // 0 means not drawn yet; the range excludes it, so the draw happens once.
    if (startDefenceAfterNotHavingBallDelay_ == 0) startDefenceAfterNotHavingBallDelay_ = steps_.Random().Between(0.6f, 0.85f);
    auto* ball = balls_.TryGetMainBall();
    for (auto& team : teams_)
        if (FindCarrier(team)) team.lastTimeHadBall = steps_.Now();
    for (auto& team : teams_) {
        team.closestToBall = ball ? FindClosestToBall(team, *ball) : nullptr;
        team.isAttacking = ShouldTeamBeInAttackingState(team, ball);
    }
}

// Nobody chases a ball that is held or has just been passed.
IngameCharacterFacade* IngameTeamBallRolesSystem::FindClosestToBall(const MatchTeam& team, const IngameBallFacade& ball) const
{
    constexpr double timeToTreatPassAsNotTaken = 0.5;
    auto* pass = kicks_.TryGetPassForBall(ball);
    // After a pass at 10.0, nobody gives chase until 10.5.
    if (ball.HasOwner().Value() || (pass && pass->CreateTime + timeToTreatPassAsNotTaken > steps_.Now())) return nullptr;
    return FindNearest(team, ball.Position(), [](auto& member) { return IsFieldPlayer(member) && !member.HasStun().Value(); });
}

bool IngameTeamBallRolesSystem::HasPassToTeam(const MatchTeam& team) const
{
    constexpr double validPassLifetime = 1.1;
    return std::ranges::any_of(team.members, [this](auto* member) {
        auto* pass = kicks_.TryGetPassToActor(member->ActorId());
        return pass && steps_.Now() - pass->CreateTime <= validPassLifetime;
    });
}

// For a moment, a loose ball still counts for the team that had it; then for the team that attacks that half.
bool IngameTeamBallRolesSystem::ShouldTeamBeInAttackingState(const MatchTeam& team, const IngameBallFacade* ball)
{
    auto& opponents = teams_.Opponent(team.data.ID);
    // The order matters: a carrier outweighs a pass under way, which outweighs a recent loss,
    // which outweighs the half. With a delay of 0.7, a team that loses the ball at 20 attacks
    // until 20.7. If both had it within that time, neither attacks.
    if (FindCarrier(opponents)) return false;
    if (FindCarrier(team) || HasPassToTeam(team)) return true;
    if (DidLoseBallWithinTime(opponents, startDefenceAfterNotHavingBallDelay_)) return false;
    // TeamA's half has negative z. Without a ball this is false, so the half holds neither team
    // back.
    bool isOnOwnHalf = ball && (ball->Position().z < 0) == (team.data.ID == TeamId::TeamA);
    return !isOnOwnHalf || DidLoseBallWithinTime(team, startDefenceAfterNotHavingBallDelay_);
}

}  // namespace Tarnwick::Pellaro::Ingame
